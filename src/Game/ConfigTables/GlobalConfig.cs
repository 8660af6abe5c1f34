using Runtime;

namespace Game.ConfigTables;

/// <summary>One value that the whole game shares, found by its key.</summary>
public sealed record GlobalDefine
{
    public int Id { get; init; }
    public int IntValue { get; init; }
    public string StrValue { get; init; } = "";
}

public sealed class GlobalConfig : ConfigTable<GlobalDefine>
{
    public GlobalDefine? GetGlobalByID(int id) => Find(id);
}
