using Runtime;
using Services;

namespace Game;

/// <summary>The game's reports to the publisher's analytics, and the values that accompany them.</summary>
public sealed partial class VsqAnalyticsMgr : Singleton<VsqAnalyticsMgr>
{
    readonly List<IAnalyticsEventStatsFiller> _fillers = [];

    VsqAnalyticsMgr() { }

    public bool IsBegan { get; private set; }

    /// <summary>Restores what accompanies the events and fetches the remote configuration; calls back when that is over.</summary>
    public void Begin(Action? callback) => callback?.Invoke();

    public void RegisterEventStatsFiller(IAnalyticsEventStatsFiller filler)
    {
        if (!_fillers.Contains(filler))
            _fillers.Add(filler);
    }

    /// <summary>Tells the analytics where every live feature stands.</summary>
    public void SyncEventStats() { }

    /// <summary>Tells the analytics the player's coins and tickets.</summary>
    public void SyncBalanceSoft() { }

    /// <summary>Tells the analytics the player's boosters.</summary>
    public void SyncBooster() { }

    /// <summary>Tells the analytics how much the player plays and buys.</summary>
    public void SyncUserParams() { }

    /// <summary>Where the player is: in the lobby or in which kind of level.</summary>
    public string GetLevelUISource() => VsqSource.main_screen;

    public void ReportCustomEvent(string eventName, IReadOnlyDictionary<string, object?> eventParams) =>
        PublisherAnalytics.Current.RecordCustomEvent(eventName, eventParams);
}
