using Runtime;

namespace Game;

/// <summary>How many videos each place may offer before the player has to play on or to wait.</summary>
public sealed class RVCapMgr : Singleton<RVCapMgr>
{
    RVCapMgr() { }

    public void Begin() { }

    /// <summary>The sum of the level's limits, and the limit of each place.</summary>
    public int GetCurrentLevelTotalRVCaps(out Dictionary<string, int> caps)
    {
        caps = [];
        return 0;
    }

    public bool OnRVRewarded(string placement) => false;
}
