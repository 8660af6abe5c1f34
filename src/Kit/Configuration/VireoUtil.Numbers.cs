using System.Globalization;

namespace Kit;

public static partial class VireoUtil
{
    /// <summary>"1,2,3".</summary>
    public static string ToStringFull(IEnumerable<int> values) =>
        string.Join(',', values.Select(value => value.ToString(CultureInfo.InvariantCulture)));

    /// <summary>What <see cref="ToStringFull"/> has written; anything but numbers in it throws.</summary>
    public static List<int> ToIntArray(string? text) =>
        string.IsNullOrEmpty(text) ? [] : [.. text.Split(',').Select(number => int.Parse(number, CultureInfo.InvariantCulture))];
}
