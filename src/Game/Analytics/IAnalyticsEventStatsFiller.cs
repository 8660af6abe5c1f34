namespace Game;

/// <summary>Adds a feature's state to the statistics that accompany every analytics event.</summary>
public interface IAnalyticsEventStatsFiller
{
    void FillEventStats(IDictionary<string, object?> stats);
}
