/*
 * Lists the switches with their starting states for the config database.
 */
namespace Content.ConfigTables;

/// <summary>What is on when the game starts.</summary>
static class Switches
{
    /// <summary>
    /// State 1 is on and 0 off, so logging and kit analytics start off. Id and EnumType are the
    /// same number in each row.
    /// </summary>
    public static FuncSwitchDefine[] Rows { get; } =
    [
        new() { Id = 1, EnumType = 1, Module = "Log", State = 0 },
        new() { Id = 2, EnumType = 2, Module = "Adverts", State = 1 },
        new() { Id = 3, EnumType = 3, Module = "Valid build", State = 1 },
        new() { Id = 4, EnumType = 4, Module = "Purchases", State = 1 },
        new() { Id = 5, EnumType = 5, Module = "Feedback", State = 1 },
        new() { Id = 6, EnumType = 6, Module = "Kit analytics", State = 0 },
    ];
}
