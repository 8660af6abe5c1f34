using Runtime;

namespace Game.ConfigTables;

/// <summary>Whether a feature is on from the start.</summary>
public sealed record FuncSwitchDefine
{
    public int Id { get; init; }

    /// <summary>The switch; a later row for the same one wins.</summary>
    public int EnumType { get; init; }

    /// <summary>The feature, for the reader.</summary>
    public string Module { get; init; } = "";

    public int State { get; init; }
}

public sealed class FuncSwitchConfig : ConfigTable<FuncSwitchDefine>
{
    public FuncSwitchDefine? GetFuncSwitchByID(int id) => Find(id);
}
