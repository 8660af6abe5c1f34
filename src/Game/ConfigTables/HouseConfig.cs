/*
 * Describes houses as rows with a scene, a room prefab and an unlock condition, and finds one by
 * its id. The result is nullable, so a caller must handle an id without a house.
 */
using Runtime;

namespace Game.ConfigTables;

/// <summary>A house that decorations are put in.</summary>
public sealed record HouseDefine
{
    public int Id { get; init; }
    public string Name { get; init; } = "";
    public string Scene { get; init; } = "";
    public string Icon { get; init; } = "";
    public int UnlockType { get; init; }
    public int UnlockValue { get; init; }
    public string RoomPrefab { get; init; } = "";
    public int RoomOrder { get; init; }
}

public sealed class HouseConfig : ConfigTable<HouseDefine>
{
    public HouseDefine? GetHouseByID(int id) => Find(id);
}
