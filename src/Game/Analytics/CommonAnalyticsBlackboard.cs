namespace Game;

/// <summary>What the analytics need to know beyond a level.</summary>
public sealed class CommonAnalyticsBlackboard
{
    /// <summary>Where the player was before: a name of <see cref="SceneScreenTypes"/>, or the start.</summary>
    public string LastScreen { get; set; } = "preload";

    public void Reset() => LastScreen = "";
}
