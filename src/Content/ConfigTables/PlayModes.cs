namespace Content.ConfigTables;

/// <summary>
/// How hard the next board is, judged by how the last ones went: 0 easy, 1 normal, 2 hard, 3 and 4 harder still.
/// </summary>
static class PlayModes
{
    /// <summary>For each play mode the one that follows the first, second… sixth failure.</summary>
    public static FailDifficultyDefine[] AfterFailures { get; } =
    [
        new() { Id = 0, Fail1 = 0, Fail2 = 0, Fail3 = 0, Fail4 = 0, Fail5 = 0, Fail6 = 0 },
        new() { Id = 1, Fail1 = 1, Fail2 = 1, Fail3 = 1, Fail4 = 1, Fail5 = 1, Fail6 = 1 },
        new() { Id = 2, Fail1 = 2, Fail2 = 2, Fail3 = 2, Fail4 = 2, Fail5 = 1, Fail6 = 1 },
        new() { Id = 3, Fail1 = 3, Fail2 = 3, Fail3 = 3, Fail4 = 3, Fail5 = 2, Fail6 = 1 },
        new() { Id = 4, Fail1 = 4, Fail2 = 4, Fail3 = 3, Fail4 = 3, Fail5 = 2, Fail6 = 1 },
    ];

    /// <summary>How many of the last levels must have been won at once for each play mode.</summary>
    public static SuccessDifficultyDefine[] AfterSuccesses { get; } =
    [
        new() { Id = 10001, Lvid = 5, Monitor = -1 },
        new() { Id = 10002, Lvid = 20, Monitor = 5, Easy = 1, Normal = 4, Hard = 5, Superhard = 6 },
        new() { Id = 10003, Lvid = 99999, Monitor = 20, Easy = 12, Normal = 17, Hard = 19, Superhard = 20 },
    ];
}
