namespace Game;

/// <summary>The boosters' names in the analytics.</summary>
public static class GameEnumExtensions
{
    /// <summary>Empty for what is no booster.</summary>
    public static string GetBoosterName(this EPropType type) => type switch
    {
        EPropType.kAddHole or EPropType.kRemoveBlock => "booster_hammer",
        EPropType.kCleanScrews => "booster_clean",
        EPropType.kRefresh => "booster_refresh",
        EPropType.kTimeLimitedBox => "booster_box_time_limited",
        EPropType.kTimeLimitedHole => "booster_add_hole_time_limited",
        EPropType.kUnlockBox => "booster_box",
        EPropType.kExtraHole => "booster_extra_hole",
        EPropType.kExtraBox => "booster_extra_box",
        _ => "",
    };
}
