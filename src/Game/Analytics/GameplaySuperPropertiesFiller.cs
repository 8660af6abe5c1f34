/*
 * Registers itself on construction and writes the board's name at each call, so a change of
 * LevelModel shows without registering again.
 */
namespace Game;

/// <summary>Tells the statistics which board is played.</summary>
public sealed class GameplaySuperPropertiesFiller : IAnalyticsEventStatsFiller
{
    readonly GameplayAnalyticsBlackboard _gameplay;

    /// <summary>
    /// The field is set before the registration, so a call to FillEventStats finds its blackboard.
    /// </summary>
    public GameplaySuperPropertiesFiller(GameplayAnalyticsBlackboard gameplay)
    {
        _gameplay = gameplay;
        VsqAnalyticsMgr.Instance.RegisterEventStatsFiller(this);
    }

    public void FillEventStats(IDictionary<string, object?> stats) => stats[VsqParams.LEVEL_MODEL] = _gameplay.LevelModel;
}
