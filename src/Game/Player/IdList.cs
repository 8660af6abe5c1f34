using System.Globalization;

namespace Game;

/// <summary>Ids in a text, each between bars, as saved games hold them: |5|7|.</summary>
static class IdList
{
    public const string Empty = "|";

    public static bool Has(string list, int id) => list.Contains(Entry(id), StringComparison.Ordinal);

    public static string With(string list, int id) => Has(list, id) ? list : (list == "" ? Empty : list) + Entry(id)[1..];

    public static string Without(string list, int id) => list.Replace(Entry(id), Empty, StringComparison.Ordinal);

    static string Entry(int id) => string.Create(CultureInfo.InvariantCulture, $"|{id}|");
}
