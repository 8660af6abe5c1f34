using Runtime;

namespace Game.ConfigTables;

/// <summary>A decoration that a house gets as the player's level rises.</summary>
public sealed record DecorateDefine
{
    public int Id { get; init; }
    public int UnlockLevel { get; init; }

    /// <summary>That of its house.</summary>
    public int HouseOrder { get; init; }

    /// <summary>Its picture, in the set "rooms".</summary>
    public string Icon { get; init; } = "";

    public string Name { get; init; } = "";
}

public sealed class DecorateConfig : ConfigTable<DecorateDefine>
{
    public DecorateDefine? GetDecorateByID(int id) => Find(id);
}
