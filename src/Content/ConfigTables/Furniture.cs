/*
 * Lists the furniture of every room for the config database, each piece tied to its room by number
 * and to the level that unlocks it. The rows run room by room in the order of the numbers in
 * Rooms, and the levels rise through the whole table, so one room is complete before the next one
 * gets its first piece.
 */
namespace Content.ConfigTables;

/// <summary>
/// What moves into the rooms, and after which level. A room is finished when its friend moves in.
/// The ids must differ from those of the skins, since players own both in one list.
/// </summary>
static class Furniture
{
    /// <summary>
    /// An id is 2000, plus 100 for each room before this one, plus the place in the room: 2203 is
    /// the third piece of the Kitchen, room 3. That keeps the ids unique and clear of the skins,
    /// which begin at 1001. The last row of each room is its friend, with a role name from
    /// Characters as its icon. A new piece needs a level between its neighbours', and the friend
    /// must keep the highest level of its room. The last level, 120, lies within the 200 of Levels.
    /// </summary>
    public static CollectDefine[] Rows { get; } =
    [
        Piece(2001, Rooms.Living, level: 1, "living-rug", "Rug"),
        Piece(2002, Rooms.Living, level: 2, "living-sofa", "Sofa"),
        Piece(2003, Rooms.Living, level: 4, "living-window", "Window"),
        Piece(2004, Rooms.Living, level: 6, "living-lamp", "Lamp"),
        Piece(2005, Rooms.Living, level: 8, "living-plant", "Plant"),
        Piece(2006, Rooms.Living, level: 10, "living-television", "Television"),
        Piece(2007, Rooms.Living, level: 12, "living-painting", "Painting"),
        Piece(2008, Rooms.Living, level: 15, "role_cat", "Cat"),

        Piece(2101, Rooms.Bedroom, level: 17, "bedroom-bed", "Bed"),
        Piece(2102, Rooms.Bedroom, level: 19, "bedroom-rug", "Rug"),
        Piece(2103, Rooms.Bedroom, level: 22, "bedroom-window", "Window"),
        Piece(2104, Rooms.Bedroom, level: 24, "bedroom-wardrobe", "Wardrobe"),
        Piece(2105, Rooms.Bedroom, level: 27, "bedroom-lamp", "Moon lamp"),
        Piece(2106, Rooms.Bedroom, level: 30, "bedroom-armchair", "Armchair"),
        Piece(2107, Rooms.Bedroom, level: 33, "bedroom-shelves", "Shelves"),
        Piece(2108, Rooms.Bedroom, level: 36, "role_rabbit", "Rabbit"),

        Piece(2201, Rooms.Kitchen, level: 38, "kitchen-stove", "Stove"),
        Piece(2202, Rooms.Kitchen, level: 41, "kitchen-fridge", "Fridge"),
        Piece(2203, Rooms.Kitchen, level: 44, "kitchen-table", "Table"),
        Piece(2204, Rooms.Kitchen, level: 47, "kitchen-window", "Window"),
        Piece(2205, Rooms.Kitchen, level: 50, "kitchen-clock", "Clock"),
        Piece(2206, Rooms.Kitchen, level: 53, "kitchen-plates", "Plates"),
        Piece(2207, Rooms.Kitchen, level: 56, "kitchen-plant", "Plant"),
        Piece(2208, Rooms.Kitchen, level: 60, "role_bear", "Bear"),

        Piece(2301, Rooms.Bathroom, level: 63, "bathroom-tub", "Bathtub"),
        Piece(2302, Rooms.Bathroom, level: 66, "bathroom-mat", "Mat"),
        Piece(2303, Rooms.Bathroom, level: 69, "bathroom-sink", "Sink"),
        Piece(2304, Rooms.Bathroom, level: 72, "bathroom-window", "Window"),
        Piece(2305, Rooms.Bathroom, level: 76, "bathroom-washer", "Washing machine"),
        Piece(2306, Rooms.Bathroom, level: 80, "bathroom-rack", "Rack"),
        Piece(2307, Rooms.Bathroom, level: 84, "bathroom-towels", "Towels"),
        Piece(2308, Rooms.Bathroom, level: 88, "role_panda", "Panda"),

        Piece(2401, Rooms.Garden, level: 91, "garden-blanket", "Picnic"),
        Piece(2402, Rooms.Garden, level: 94, "garden-tree", "Apple tree"),
        Piece(2403, Rooms.Garden, level: 98, "garden-swing", "Swing"),
        Piece(2404, Rooms.Garden, level: 102, "garden-flowers", "Flowers"),
        Piece(2405, Rooms.Garden, level: 106, "garden-pond", "Pond"),
        Piece(2406, Rooms.Garden, level: 110, "garden-lanterns", "Lanterns"),
        Piece(2407, Rooms.Garden, level: 115, "garden-kennel", "Kennel"),
        Piece(2408, Rooms.Garden, level: 120, "role_dog", "Dog"),
    ];

    /// <summary>
    /// Only copies its arguments, so nothing here checks that an id is unique or that a level fits
    /// the order of the table.
    /// </summary>
    static CollectDefine Piece(int id, int room, int level, string icon, string name) =>
        new() { Id = id, RoomId = room, UnlockLevel = level, Icon = icon, Name = name };
}
