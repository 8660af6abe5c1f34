namespace Game;

/// <summary>Tells the statistics which board is played.</summary>
public sealed class GameplaySuperPropertiesFiller : IAnalyticsEventStatsFiller, IDisposable
{
    readonly GameplayAnalyticsBlackboard _gameplay;

    public GameplaySuperPropertiesFiller(GameplayAnalyticsBlackboard gameplay)
    {
        _gameplay = gameplay;
        VsqAnalyticsMgr.Instance.RegisterEventStatsFiller(this);
    }

    public void Dispose() => VsqAnalyticsMgr.Instance.UnregisterEventStatsFiller(this);

    public void FillEventStats(IDictionary<string, object?> stats) => stats[VsqParams.LEVEL_MODEL] = _gameplay.LevelModel;
}
