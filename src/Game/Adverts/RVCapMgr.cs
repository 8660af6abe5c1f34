using System.Globalization;
using Runtime;

namespace Game;

/// <summary>How many videos each place may offer before the player has to play on or to wait. Only main levels have limits.</summary>
public sealed class RVCapMgr : Singleton<RVCapMgr>
{
    static readonly string[] s_inLevel =
        ["Unlock_Box_Reward", .. PropTerms.Boosters.Select(static booster => booster.Placement!), "Result_Level_Revive"];

    readonly RemoteSettings<RVCapConfig> _settings = new("rv_caps");

    RVCapMgr() { }

    IReadOnlyList<RVCapData> Caps => _settings.Value.Caps;
    static Preferences Stored => Preferences.Current;
    static long Now => App.Current.Clock.UtcNow.ToUnixTimeSeconds();

    static bool IsMainLevel =>
        ScopeRegistry.Instance.TryResolveInScope<GameplayContext>(GameplayInstaller.SCOPE_NAME, out var context) && context.Mode == ELevelMode.kNormal;

    public void Begin() => _settings.Read();

    /// <summary>Whether a place has offered all its videos, and when there are new ones: at a level, or after some seconds.</summary>
    public bool CheckRVLimited(string placement, out RVCapData? cap, out int count, out long seconds, out int levels)
    {
        (count, seconds, levels) = (0, 0, 0);
        cap = FindActive(placement);
        if (cap == null)
            return false;
        if (Stored.GetInt(CountKey(placement)) >= 1)
        {
            if (cap.IsLimitLevel)
                levels = Stored.GetInt(LevelKey(placement), 1) + cap.Levels;
            else
                seconds = PeriodStart(placement) + (long)(cap.Hours * 3600) - Now;
            if (cap.IsLimitLevel ? GameData.Instance.CurId >= levels : seconds <= 0)
                Stored.SetInt(CountKey(placement), 0);
        }
        count = Stored.GetInt(CountKey(placement));
        return count >= cap.Limit;
    }

    /// <summary>Counts a video that was watched; false where there is no limit.</summary>
    public bool OnRVRewarded(string placement)
    {
        if (FindActive(placement) == null)
            return false;
        var count = Stored.GetInt(CountKey(placement));
        Stored.Together(() =>
        {
            Stored.SetInt(CountKey(placement), count + 1);
            if (count > 0)
                return;
            Stored.SetInt(LevelKey(placement), GameData.Instance.CurId);
            StartPeriod(placement);
        });
        return true;
    }

    /// <summary>A lost level gives back the videos that are counted by levels.</summary>
    public void ResetRVLimited()
    {
        if (!IsMainLevel)
            return;
        foreach (var cap in Caps)
            if (cap.Placement != "" && cap.IsLimitLevel)
                Stored.SetInt(CountKey(cap.Placement), 0);
    }

    /// <summary>The limits of the places in the running level, and their sum.</summary>
    public int GetCurrentLevelTotalRVCaps(out Dictionary<string, int> caps)
    {
        caps = [];
        if (!IsMainLevel)
            return 0;
        foreach (var cap in Caps)
            if (cap.IsEnabled && GameData.Instance.CurId >= cap.MinLevel && s_inLevel.Contains(cap.Placement))
                caps.TryAdd(cap.Placement, cap.Limit);
        return caps.Values.Sum();
    }

    RVCapData? FindActive(string placement)
    {
        var cap = IsMainLevel ? Caps.FirstOrDefault(cap => cap.Placement == placement) : null;
        return cap is { IsEnabled: true } && (cap.IsLimitLevel || cap.IsLimitTimed) && GameData.Instance.CurId >= cap.MinLevel ? cap : null;
    }

    static long PeriodStart(string placement)
    {
        if (!long.TryParse(Stored.GetText(TimeKey(placement)), CultureInfo.InvariantCulture, out var time) || time <= Now)
            return time;
        // The device's clock was set back.
        StartPeriod(placement);
        return Now;
    }

    static void StartPeriod(string placement) => Stored.SetText(TimeKey(placement), Now.ToString(CultureInfo.InvariantCulture));

    static string CountKey(string placement) => placement + "_reward_count";
    static string LevelKey(string placement) => placement + "_reward_level";
    static string TimeKey(string placement) => placement + "_reward_time";
}
