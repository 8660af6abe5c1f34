/*
 * Keeps facts in memory and in Preferences, and decides conditions by them. Set writes a value
 * under its key and its type under a second key, from which TryGetValue restores it in a later
 * run. IsConditionTrue parses a text into an Expression, which asks back through TryGetValue for
 * each fact it names.
 */
namespace Kit;

/// <summary>
/// Facts set by the game and its features. Plain ones are stored under their bare names, beside the player's progress:
/// a fact must not be called like anything that the game stores itself.
/// </summary>
public sealed class Context : IContext
{
    readonly Dictionary<string, object?> _context = [];
    /// <summary>
    /// Parsed conditions by their text. One that can't be parsed is not added, so it is parsed and
    /// logged again at each call.
    /// </summary>
    readonly Dictionary<string, Expression> _conditions = [];

    /// <summary>
    /// These numbers are stored, so a new order would misread the facts of earlier runs. None is -1
    /// because 0 already means Whole.
    /// </summary>
    enum StoredType { None = -1, Whole, Flag, Real, Text }

    public void Set(string key, object? value)
    {
        _context[key] = value;
        // Values of other types, null included, are kept for this run only.
        switch (value)
        {
            case int whole:
                Store(key, StoredType.Whole, stored => stored.SetInt(key, whole));
                break;
            case bool flag:
                Store(key, StoredType.Flag, stored => stored.SetInt(key, flag ? 1 : 0));
                break;
            case float real:
                Store(key, StoredType.Real, stored => stored.SetFloat(key, real));
                break;
            case double real:
                Store(key, StoredType.Real, stored => stored.SetFloat(key, (float)real));
                break;
            case string text:
                Store(key, StoredType.Text, stored => stored.SetText(key, text));
                break;
        }
    }

    /// <summary>Asks this run first, then what the publisher knows of the player, and at last the earlier runs.</summary>
    public bool TryGetValue(string key, out object? value)
    {
        if (_context.TryGetValue(key, out value))
            return true;
        // Not copied into _context, so the publisher is asked anew each time.
        if (Services.Publisher.PlayerData.Known.TryGetValue(key, out var known))
        {
            value = known;
            return true;
        }
        value = Restore(key);
        if (value == null)
            return false;
        // From here on the restored value comes before the publisher's.
        _context[key] = value;
        return true;
    }

    public bool IsConditionTrue(string? condition)
    {
        if (string.IsNullOrEmpty(condition))
            return true;
        try
        {
            if (!_conditions.TryGetValue(condition, out var expression))
                _conditions.Add(condition, expression = Expression.Parse(condition));
            // Only a real bool is an answer; a number, or even the text "true", ends in the
            // warning below.
            if (expression.Evaluate(this) is bool answer)
                return answer;
        }
        catch (FormatException exception)
        {
            VireoLogger.LogWarning($"Condition '{condition}' failed to evaluate: {exception.Message}");
            return false;
        }
        VireoLogger.LogWarning($"Condition '{condition}' failed to evaluate");
        return false;
    }

    static string TypeKey(string key) => key + "_type";

    static void Store(string key, StoredType type, Action<Preferences> store) => Preferences.Current.Together(() =>
    {
        Preferences.Current.SetInt(TypeKey(key), (int)type);
        store(Preferences.Current);
    });

    static object? Restore(string key)
    {
        var stored = Preferences.Current;
        return (StoredType)stored.GetInt(TypeKey(key), (int)StoredType.None) switch
        {
            StoredType.Whole => stored.GetInt(key),
            StoredType.Flag => stored.GetInt(key) == 1,
            StoredType.Real => stored.GetFloat(key),
            StoredType.Text => stored.GetText(key),
            _ => null,
        };
    }
}
