using System.Text;

namespace Kit;

public static class QvoExtensions
{
    /// <summary>"sale-badge" for SaleBadge.</summary>
    public static string ToKebabCase(Enum value)
    {
        var name = new StringBuilder();
        foreach (var letter in value.ToString())
        {
            if (char.IsUpper(letter) && name.Length > 0)
                name.Append('-');
            name.Append(char.ToLowerInvariant(letter));
        }
        return name.ToString();
    }

    /// <summary>The first of a key stays, and a second one is a mistake in the settings.</summary>
    public static bool TrySafeAdd<TKey, TValue>(IDictionary<TKey, TValue> map, TKey key, TValue value)
    {
        if (map.TryAdd(key, value))
            return true;
        VireoLogger.LogWarning($"Failed to add '{key}' because it's already exist. Duplication somewhere?");
        return false;
    }
}
