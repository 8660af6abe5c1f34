using Runtime;

namespace Game.ConfigTables;

/// <summary>A room that furniture fills.</summary>
public sealed record RoomDefine
{
    /// <summary>The lowest is the player's first room.</summary>
    public int Id { get; init; }

    public string Name { get; init; } = "";

    /// <summary>Its scene, in the bundle "Scenes".</summary>
    public string Value { get; init; } = "";
}

public sealed class RoomConfig : ConfigTable<RoomDefine>
{
    public RoomDefine? GetRoomByID(int id) => Find(id);
}
