/*
 * Numbers the rooms and gives each its name and picture.
 */
namespace Content.ConfigTables;

/// <summary>The rooms that players furnish, one after the other.</summary>
static class Rooms
{
    /// <summary>
    /// Furniture stores these as RoomId and builds its ids on the same order, so renumbering a room
    /// means changing its pieces too.
    /// </summary>
    public const int Living = 1, Bedroom = 2, Kitchen = 3, Bathroom = 4, Garden = 5;

    public static RoomDefine[] Rows { get; } =
    [
        new() { Id = Living, Name = "Living room", Value = "room-living" },
        new() { Id = Bedroom, Name = "Bedroom", Value = "room-bedroom" },
        new() { Id = Kitchen, Name = "Kitchen", Value = "room-kitchen" },
        new() { Id = Bathroom, Name = "Bathroom", Value = "room-bathroom" },
        new() { Id = Garden, Name = "Garden", Value = "room-garden" },
    ];
}
