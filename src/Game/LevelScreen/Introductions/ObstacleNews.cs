namespace Game;

/// <summary>What holds screws back on a board, in a few words for the first time that the player meets it.</summary>
static class ObstacleNews
{
    static readonly (string Key, string Words, Predicate<LevelArea> IsOn)[] s_kinds =
    [
        ("met_ice", "Ice cracks as you take the screws beside it", static board => board.HoleList.Any(static hole => hole.HoleIce != null)),
        ("met_chain", "The screw at the chain's end opens the padlock", static board => board.HoleList.Any(static hole => hole.HasLockChain())),
        ("met_rope", "Screws on one rope leave together", static board => board.HasPairs),
        ("met_lid", "Lids open and close with each screw you take", static board => board.HoleList.Any(static hole => hole.HoleCover != null)),
    ];

    /// <summary>Told once; null when nothing here is new.</summary>
    public static string? Take(LevelArea board)
    {
        foreach (var (key, words, isOn) in s_kinds)
        {
            if (Preferences.Current.GetInt(key) > 0 || !isOn(board))
                continue;
            Preferences.Current.SetInt(key, 1);
            return words;
        }
        return null;
    }
}
