namespace Game;

/// <summary>The difficulty that is reported for every level.</summary>
public static class Difficulties
{
    public const string Medium = "medium";
}
