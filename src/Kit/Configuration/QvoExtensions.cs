/*
 * Looks up sprites, colours and reward handlers by name through the kit's Api, and adds small
 * helpers for labels, dictionaries, motion, screen tests and enum names. The methods hold no state
 * of their own, so what a lookup finds depends on what the Api knows at that moment. Most work
 * alone; the shorter GetOrAdd only passes a constructor call to the longer one.
 */
using System.Globalization;
using System.Text;

namespace Kit;

/// <summary>Turns the names in settings into what the game registered under them.</summary>
public static partial class QvoExtensions
{
    /// <summary>The values as texts, in their order.</summary>
    public static string[] ToArguments<T>(IReadOnlyDictionary<string, T> parameters) =>
        [.. parameters.Values.Select(value => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "")];

    /// <summary>
    /// The default serves two cases: an empty name, which isn't looked up, and a name for which the
    /// lookup gives null.
    /// </summary>
    public static Sprite? ToSprite(string? spriteName, Sprite? defaultSprite = null) =>
        string.IsNullOrEmpty(spriteName) ? defaultSprite : QuorvinVireo.Api.GetSprite(spriteName) ?? defaultSprite;

    public static Color ToColor(string name) => QuorvinVireo.Api.GetColor(name);

    public static IRewardHandler? ToRewardHandler(string? rewardId) => QuorvinVireo.Api.GetRewardHandler(rewardId);

    /// <summary>
    /// An empty text leaves the label as it was; the same label comes back for chaining.
    /// </summary>
    public static Text SetTextIfNotNullOrEmpty(Text textLabel, string? text)
    {
        if (!string.IsNullOrEmpty(text))
            textLabel.Value = text;
        return textLabel;
    }

    public static TValue GetOrAdd<TKey, TValue>(IDictionary<TKey, TValue> map, TKey key) where TValue : new() => GetOrAdd(map, key, () => new());

    public static TValue GetOrAdd<TKey, TValue>(IDictionary<TKey, TValue> map, TKey key, Func<TValue> creator)
    {
        // The creator runs only on a miss, and its result is stored, so later calls get the same
        // value. A stored null counts as present.
        if (!map.TryGetValue(key, out var value))
            map.Add(key, value = creator());
        return value;
    }

    /// <summary>The first of a key stays, and a second one is a mistake in the settings.</summary>
    public static bool TrySafeAdd<TKey, TValue>(IDictionary<TKey, TValue> map, TKey key, TValue value)
    {
        if (map.TryAdd(key, value))
            return true;
        VireoLogger.LogWarning($"Failed to add '{key}' because it's already exist. Duplication somewhere?");
        return false;
    }

    /// <summary>Hops through the world.</summary>
    public static Motion Jump(Transform target, Vector3 endValue, float duration, float height, int numJumps = 1, bool useUnscaledTime = true) =>
        target.JumpTo(endValue, height, duration, numJumps).Unscaled(useUnscaledTime);

    /// <summary>Whether any of the rectangle is seen.</summary>
    public static bool IsOnScreen(RectTransform transform, Camera cam)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        transform.GetWorldCorners(corners);
        // Two opposite corners are enough to span the rectangle, with 0 taken as the lowest and 2
        // as the highest.
        var (low, high) = (cam.WorldToScreen(corners[0]), cam.WorldToScreen(corners[2]));
        var size = cam.TargetSize;
        // A rectangle that only touches an edge, such as one with high.X at 0, doesn't count as
        // seen.
        return high.X > 0 && low.X < size.X && high.Y > 0 && low.Y < size.Y;
    }

    /// <summary>"sale-badge" for SaleBadge.</summary>
    public static string ToKebabCase(Enum value)
    {
        var name = new StringBuilder();
        foreach (var letter in value.ToString())
        {
            // Each capital but the first starts a new part, so a run of capitals is split: ABTest
            // becomes a-b-test.
            if (char.IsUpper(letter) && name.Length > 0)
                name.Append('-');
            name.Append(char.ToLowerInvariant(letter));
        }
        return name.ToString();
    }
}
