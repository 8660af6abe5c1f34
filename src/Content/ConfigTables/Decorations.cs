/*
 * Lists the decorations of each house for the config database, tied to their house by its number.
 */
namespace Content.ConfigTables;

/// <summary>What the houses are decorated with, and after which level.</summary>
static class Decorations
{
    /// <summary>
    /// Levels rise with the ids through both houses, so the Lodge begins at 35, after the Cottage's
    /// last at 20. The icons are also used by Furniture.
    /// </summary>
    public static DecorateDefine[] Rows { get; } =
    [
        new() { Id = 1, HouseOrder = Houses.Cottage, UnlockLevel = 5, Icon = "living-plant", Name = "Plant" },
        new() { Id = 2, HouseOrder = Houses.Cottage, UnlockLevel = 10, Icon = "living-window", Name = "Window" },
        new() { Id = 3, HouseOrder = Houses.Cottage, UnlockLevel = 20, Icon = "living-lamp", Name = "Lamp" },
        new() { Id = 4, HouseOrder = Houses.Lodge, UnlockLevel = 35, Icon = "bedroom-armchair", Name = "Armchair" },
        new() { Id = 5, HouseOrder = Houses.Lodge, UnlockLevel = 50, Icon = "living-painting", Name = "Painting" },
        new() { Id = 6, HouseOrder = Houses.Lodge, UnlockLevel = 70, Icon = "kitchen-clock", Name = "Clock" },
    ];
}
