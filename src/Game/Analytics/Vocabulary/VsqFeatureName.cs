namespace Game;

/// <summary>Features by the names of the analytics.</summary>
public static class VsqFeatureName
{
    public const string level_race = "level_race";
}
