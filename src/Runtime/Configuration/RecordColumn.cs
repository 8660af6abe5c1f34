/*
 * Ties one property of a record to one database column and converts its values both ways.
 * RecordTable makes one for each writable public property. SQLiteService uses the name, type and
 * Store to create and fill tables, and TableQueryCustom calls Load for the fields of each row it
 * reads.
 */
using System.Globalization;
using System.Reflection;

namespace Runtime;

/// <summary>A whole number, a text, or a list of either, which is stored as one text with # between the items.</summary>
sealed class RecordColumn(PropertyInfo property)
{
    const char Separator = '#';

    /// <summary>
    /// Only the first letter changes: ItemId becomes itemId.
    /// </summary>
    public string Name { get; } = char.ToLowerInvariant(property.Name[0]) + property.Name[1..];
    public string SqlType => property.PropertyType == typeof(int) ? "integer" : "text";

    /// <summary>
    /// The list [1, 2] becomes 1#2, and null becomes DBNull, which Load skips.
    /// </summary>
    public object Store(object record) => property.GetValue(record) switch
    {
        IReadOnlyList<int> numbers => string.Join(Separator, numbers.Select(number => number.ToString(CultureInfo.InvariantCulture))),
        IReadOnlyList<string> texts => string.Join(Separator, texts),
        var value => value ?? DBNull.Value,
    };

    /// <summary>Fills the property; an empty field leaves its default.</summary>
    public void Load(object record, object value)
    {
        if (value is DBNull)
            return;
        var text = Convert.ToString(value, CultureInfo.InvariantCulture)!;
        // SQLite hands out integers as long, so those are cast; a number kept as text is parsed
        // instead.
        property.SetValue(record, property.PropertyType switch
        {
            var type when type == typeof(int) => value is long number ? (int)number : Number(text),
            var type when type == typeof(string) => text,
            var type when type == typeof(IReadOnlyList<int>) => text.Split(Separator).Select(Number).ToArray(),
            var type when type == typeof(IReadOnlyList<string>) => text.Split(Separator),
            var type => throw new NotSupportedException($"{property.DeclaringType}.{property.Name} can't be a {type}."),
        });
    }

    static int Number(string text)
    {
        // TryParse leaves 0 in number when it fails, overflow included, so loading goes on after
        // the error.
        if (!int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number))
            Log.Error($"The configuration has no number here, so 0 is taken: \"{text}\"");
        return number;
    }
}
