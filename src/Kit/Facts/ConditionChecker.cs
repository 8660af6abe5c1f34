using System.Globalization;

namespace Kit;

/// <summary>
/// Decides a single comparison, like "level>5", by a list of texts. Nothing is trimmed. <see cref="IContext"/> decides
/// the conditions of triggers and events.
/// </summary>
public static class ConditionChecker
{
    // A condition is read by the first sign that parts it in two.
    static readonly (char Sign, Func<string, string, bool> Holds)[] s_operations =
    [
        ('=', (left, right) => left == right),
        ('>', (left, right) => Number(left) > Number(right)),
        ('<', (left, right) => Number(left) < Number(right)),
    ];

    /// <summary>False also for an unknown name, and for what is no comparison.</summary>
    public static bool CheckCondition(string condition, IReadOnlyDictionary<string, string> properties)
    {
        foreach (var (sign, holds) in s_operations)
            if (condition.Split(sign) is [var name, var value])
                return properties.TryGetValue(name, out var known) && holds(known, value);
        return false;
    }

    // What is no number is neither more nor less than any.
    static float? Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;
}
