namespace Game;

/// <summary>What the analytics of a level need, counted while it is played.</summary>
public sealed class GameplayAnalyticsBlackboard
{
    public int OpenBoxes { get; set; }
    public int RevivesWithRV { get; set; }
    public int RevivesExtraHoles { get; set; }

    public void AddBoosterUsed(EPropType propType) { }
}
