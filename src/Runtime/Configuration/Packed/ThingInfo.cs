using System.Globalization;

namespace Runtime;

/// <summary>
/// An amount of something, as the studio's tables write it: 3_1001:20 is 20 of the thing 1001 of kind 3, and more numbers
/// may follow, as in 3_1001:20,5,6. Lists have # between the things.
/// </summary>
/// <param name="Type">The kind; 0 for nothing.</param>
public sealed record ThingInfo(int Type, int Id, BigInteger Count, params int[] Extras)
{
    static readonly char[] s_marks = ['_', ':', ','];

    /// <summary>Reads one thing; a text without a count is nothing.</summary>
    public static ThingInfo Parse(string text)
    {
        var parts = text.Split(s_marks);
        return parts.Length < 3
            ? new(0, 0, 0)
            : new(Number(parts[0]), Number(parts[1]), BigInteger.Parse(parts[2], CultureInfo.InvariantCulture), [.. parts.Skip(3).Select(Number)]);
    }

    /// <summary>Reads a list, without what is nothing.</summary>
    public static IReadOnlyList<ThingInfo> ToThings(string text) => [.. text.Split('#').Select(Parse).Where(thing => thing.Type != 0)];

    public static string ToString(IEnumerable<ThingInfo> things) => string.Join('#', things);

    /// <summary>Each thing once, with all its amounts together and the further numbers of the first.</summary>
    public static IReadOnlyList<ThingInfo> Merge(IEnumerable<ThingInfo> things) =>
    [
        .. things.GroupBy(thing => (thing.Type, thing.Id))
            .Select(same => same.First() with { Count = same.Aggregate(BigInteger.Zero, (sum, thing) => sum + thing.Count) }),
    ];

    /// <summary>The thing so many times. Where the first further number isn't 0, that one is the amount.</summary>
    public ThingInfo Times(int factor) => Extras is [not 0 and var first, .. var others]
        ? this with { Extras = [first * factor, .. others] }
        : this with { Count = Count * factor };

    public override string ToString()
    {
        var extras = string.Concat(Extras.Select(extra => string.Create(CultureInfo.InvariantCulture, $",{extra}")));
        return string.Create(CultureInfo.InvariantCulture, $"{Type}_{Id}:{Count}{extras}");
    }

    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
