/*
 * Describes craftable items and finds one by its id; Value and Materials are kept as plain text,
 * so whoever reads them must do the parsing.
 */
using Runtime;

namespace Game.ConfigTables;

/// <summary>A thing that can be made of others.</summary>
public sealed record ItemDefine
{
    public int Id { get; init; }
    public int Type { get; init; }
    public int UnlockType { get; init; }
    public int Unlock { get; init; }
    public string Value { get; init; } = "";
    public string Materials { get; init; } = "";
}

public sealed class ItemConfig : ConfigTable<ItemDefine>
{
    public ItemDefine? GetItemByID(int id) => Find(id);
}
