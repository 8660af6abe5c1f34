using Runtime;

namespace Game.ConfigTables;

/// <summary>A piece of furniture that a room gets as the player's level rises.</summary>
public sealed record CollectDefine
{
    public int Id { get; init; }
    public int UnlockLevel { get; init; }
    public int RoomId { get; init; }

    /// <summary>Its picture, in the set "rooms". The room's character has a name that begins with "role_".</summary>
    public string Icon { get; init; } = "";

    public string Name { get; init; } = "";
}

public sealed class CollectConfig : ConfigTable<CollectDefine>
{
    public CollectDefine? GetCollectByID(int id) => Find(id);
}
