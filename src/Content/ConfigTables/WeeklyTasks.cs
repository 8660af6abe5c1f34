/*
 * Builds the weekly task rows once, when the class is first used, and hands out that same array on
 * every read.
 */
namespace Content.ConfigTables;

/// <summary>The tasks of every week. Their stars together open the three weekly chests.</summary>
static class WeeklyTasks
{
    const int GoOn = 1, UseHammer = 2, UseBroom = 4, LogIn = 5, PlayMinutes = 6, FillBoxes = 7, WinLevels = 8, Shuffle = 9;

    /// <summary>
    /// The stars add up to 3 × 8 + 6 + 4 × 5 = 50, so a changed row shifts what a full week can
    /// bring.
    /// </summary>
    public static WeeklyDefine[] Rows { get; } =
    [
        Task(1, WinLevels, 20, stars: 8, "task_levels", "Win {0} levels"),
        Task(2, FillBoxes, 150, stars: 8, "task_boxes", "Fill {0} boxes"),
        Task(3, LogIn, 5, stars: 8, "task_login", "Play {0} days in a row"),
        Task(4, PlayMinutes, 60, stars: 6, "task_time", "Play for {0} minutes"),
        Task(5, UseHammer, 3, stars: 5, "img_remove_block", "Use the hammer {0} times"),
        Task(6, UseBroom, 3, stars: 5, "img_clean_screws", "Sweep {0} times"),
        Task(7, Shuffle, 3, stars: 5, "img_shuffle", "Shuffle {0} times"),
        Task(8, GoOn, 2, stars: 5, "task_continue", "Use coins to go on {0} times"),
    ];

    /// <summary>
    /// The {0} stays unfilled here: Value carries its number, such as 20 for "Win {0} levels".
    /// </summary>
    static WeeklyDefine Task(int id, int kind, int count, int stars, string icon, string text) =>
        new() { Id = id, Type = kind, Value = count, Reward = stars, Icon = icon, Des = text };
}
