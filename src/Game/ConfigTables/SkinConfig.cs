using Runtime;

namespace Game.ConfigTables;

/// <summary>A look for the screws.</summary>
public sealed record SkinDefine
{
    public int Id { get; init; }

    /// <summary>0, or 1 without a value, is owned from the start; 8 comes at a level.</summary>
    public int UnlockType { get; init; }

    /// <summary>The level.</summary>
    public int UnlockValue { get; init; }

    public string Skinicon { get; init; } = "";

    /// <summary>The model; the first skin owned from the start is the usual one.</summary>
    public string Skinvalue { get; init; } = "";

    public string Name { get; init; } = "";
}

public sealed class SkinConfig : ConfigTable<SkinDefine>
{
    public SkinDefine? GetSkinByID(int id) => Find(id);
}
