using System.Collections.Concurrent;
using System.Reflection;

namespace Runtime;

/// <summary>
/// The table that holds the records of one class. HouseRole, or HouseRoleDefine, lives in house_role, and each
/// property in the column of its name.
/// </summary>
sealed class RecordTable
{
    static readonly ConcurrentDictionary<Type, RecordTable> s_byType = new();

    readonly Type _type;

    RecordTable(Type type)
    {
        _type = type;
        const string suffix = "Define";
        var stem = type.Name.EndsWith(suffix, StringComparison.Ordinal) ? type.Name[..^suffix.Length] : type.Name;
        Name = StringHelper.Snake(stem).TrimStart('_');
        Columns = [.. type.GetProperties(BindingFlags.Instance | BindingFlags.Public).Where(p => p.CanWrite).Select(p => new RecordColumn(p))];
    }

    public static RecordTable Of(Type type) => s_byType.GetOrAdd(type, type => new(type));

    public string Name { get; }
    public IReadOnlyList<RecordColumn> Columns { get; }

    /// <summary>For each column of a result the one of the record; null where the record has none of that name.</summary>
    public RecordColumn?[] Match(IEnumerable<string> names) =>
        [.. names.Select(name => Columns.FirstOrDefault(column => column.Name.Equals(name, StringComparison.OrdinalIgnoreCase)))];

    public object NewRecord() => Activator.CreateInstance(_type)!;
}
