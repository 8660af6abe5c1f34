namespace Content.ConfigTables;

/// <summary>
/// What moves into the rooms, and after which level. A room is finished when its friend moves in.
/// The ids must differ from those of the skins, since players own both in one list.
/// </summary>
static class Furniture
{
    public static CollectDefine[] Rows { get; } =
    [
        Piece(2001, Rooms.Living, level: 2, "furniture-rug", "Rug"),
        Piece(2002, Rooms.Living, level: 4, "furniture-sofa", "Sofa"),
        Piece(2003, Rooms.Living, level: 6, "furniture-lamp", "Lamp"),
        Piece(2004, Rooms.Living, level: 9, "furniture-window", "Window"),
        Piece(2005, Rooms.Living, level: 12, "furniture-plant", "Plant"),
        Piece(2006, Rooms.Living, level: 15, "furniture-television", "Television"),
        Piece(2007, Rooms.Living, level: 18, "furniture-painting", "Painting"),
        Piece(2008, Rooms.Living, level: 21, "role_cat", "Cat"),

        Piece(2101, Rooms.Bedroom, level: 25, "furniture-bed", "Bed"),
        Piece(2102, Rooms.Bedroom, level: 29, "furniture-rug", "Rug"),
        Piece(2103, Rooms.Bedroom, level: 33, "furniture-window", "Window"),
        Piece(2104, Rooms.Bedroom, level: 37, "furniture-wardrobe", "Wardrobe"),
        Piece(2105, Rooms.Bedroom, level: 41, "furniture-armchair", "Armchair"),
        Piece(2106, Rooms.Bedroom, level: 45, "furniture-bookshelf", "Bookshelf"),
        Piece(2107, Rooms.Bedroom, level: 49, "furniture-lamp", "Lamp"),
        Piece(2108, Rooms.Bedroom, level: 53, "role_rabbit", "Rabbit"),

        Piece(2201, Rooms.Kitchen, level: 58, "furniture-stove", "Stove"),
        Piece(2202, Rooms.Kitchen, level: 63, "furniture-fridge", "Fridge"),
        Piece(2203, Rooms.Kitchen, level: 68, "furniture-table", "Table"),
        Piece(2204, Rooms.Kitchen, level: 73, "furniture-window", "Window"),
        Piece(2205, Rooms.Kitchen, level: 78, "furniture-clock", "Clock"),
        Piece(2206, Rooms.Kitchen, level: 83, "furniture-plant", "Plant"),
        Piece(2207, Rooms.Kitchen, level: 88, "furniture-painting", "Painting"),
        Piece(2208, Rooms.Kitchen, level: 93, "role_bear", "Bear"),
    ];

    static CollectDefine Piece(int id, int room, int level, string icon, string name) =>
        new() { Id = id, RoomId = room, UnlockLevel = level, Icon = icon, Name = name };
}
