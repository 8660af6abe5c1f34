namespace Game;

/// <summary>The boosters' names in the analytics.</summary>
public static class GameEnumExtensions
{
    /// <summary>Empty for what is no booster.</summary>
    public static string GetBoosterName(this EPropType type) => PropTerms.Of(type)?.ReportName ?? "";
}
