using Newtonsoft.Json;

namespace Game;

/// <summary>Counts the levels won in a row. After enough of them the player looks through pieces, until a level is lost.</summary>
public sealed class WinStreakManager : IAnalyticsEventStatsFiller
{
    readonly RemoteSettings<WinStreakConfig> _settings = new("WinStreak_Config");
    readonly RemoteSettings<WinStreakFlag> _flag = new("WinStreak_Flag");
    bool _began;

    /// <summary>The feature runs.</summary>
    public bool IsOn => _began && (_flag.Value.Enabled ?? _settings.Value.Enabled);

    /// <summary>A finger that rests on a piece looks through it.</summary>
    public bool XRayIsActive => IsOn && GetWinStreakStage() > 0;

    public bool StartXRay => XRayIsActive;

    static Preferences Stored => Preferences.Current;

    public void Begin()
    {
        if (_began)
            return;
        _began = true;
        _settings.Read();
        _flag.Read();
    }

    /// <summary>Wins since the last reset.</summary>
    public int GetWinStreakCount() => Stored.GetInt("winStreakCount");

    /// <summary>1 once there were enough wins.</summary>
    public int GetWinStreakStage() => Stored.GetInt("winStreakStage");

    /// <summary>The wins that it takes.</summary>
    public int GetWinStreakStageTotalCount() => _settings.Value.WinLevels;

    public int GetUnlockLevel() => _settings.Value.UnlockLevel;

    /// <summary>Whether wins of this level count.</summary>
    public bool CheckShowWinStreak(int curLevel) => IsOn && curLevel >= GetUnlockLevel();

    /// <summary>The streak still fills, or was filled by the last win.</summary>
    public bool CheckShowStar() => IsOn && (GetWinStreakStage() < 1 || GetWinStreakCount() <= GetWinStreakStageTotalCount());

    /// <summary>The last win was the one that filled it.</summary>
    public bool CheckShowReward() => XRayIsActive && GetWinStreakCount() == GetWinStreakStageTotalCount();

    /// <summary>The wins that are missing.</summary>
    public int GetXRayLevelCount() => Math.Max(0, GetWinStreakStageTotalCount() - GetWinStreakCount());

    /// <summary>The sprite of what a stage gives; empty for what is no stage.</summary>
    public static string GetBuffIcon(int stage) => stage switch
    {
        1 => "img_clean_shuffle",
        2 => "img_perspective",
        3 => "img_clean_gold",
        _ => "",
    };

    /// <summary>The player has something to lose.</summary>
    public bool CheckWinStreakResettable() => XRayIsActive;

    /// <summary>True once in the player's life: the look through pieces is new.</summary>
    public bool ShouldPopWinStreakTip()
    {
        if (!XRayIsActive || Stored.GetInt("isPopWinStreakTip", 1) == 0)
            return false;
        Stored.SetInt("isPopWinStreakTip", 0);
        return true;
    }

    public void AddWinStreak(int curLevel)
    {
        if (!CheckShowWinStreak(curLevel))
            return;
        var count = GetWinStreakCount() + 1;
        var isReached = GetWinStreakStage() == 0 && count >= GetWinStreakStageTotalCount();
        Stored.Together(() =>
        {
            Stored.SetInt("winStreakCount", count);
            Stored.SetInt("maxWinStreakCount", Math.Max(count, Stored.GetInt("maxWinStreakCount")));
            if (!isReached)
                return;
            Stored.SetInt("winStreakStage", 1);
            Stored.SetInt("totalWinStreakCount", Stored.GetInt("totalWinStreakCount") + 1);
        });
        if (isReached)
            VsqAnalyticsMgr.Instance.Collect(VsqTriggeredBy.direct_widget, VsqSource.win_streak, "booster", "xray", "single", hc: 0, softA: 0, softB: 0, "{xray:1}");
    }

    /// <summary>A level was lost. Who hasn't reached anything yet keeps their wins.</summary>
    public void ResetWinStreak()
    {
        if (!XRayIsActive)
            return;
        Stored.Together(static () =>
        {
            Stored.SetInt("winStreakStage", 0);
            Stored.SetInt("winStreakCount", 0);
        });
    }

    public void FillEventStats(IDictionary<string, object?> stats) => stats["core_win_streak"] = !IsOn ? null : new Dictionary<string, int>
    {
        ["current_streak"] = GetWinStreakCount(),
        ["total_streaks"] = Stored.GetInt("totalWinStreakCount"),
        ["current_streak_level_start"] = GetUnlockLevel(),
        ["max_win_streak"] = Stored.GetInt("maxWinStreakCount"),
        ["xray_start_streak_min"] = GetWinStreakStageTotalCount(),
        ["win_streak_cap"] = GetWinStreakStageTotalCount(),
    };

    sealed class WinStreakConfig
    {
        [JsonProperty("enabled")] public bool Enabled { get; set; } = true;
        [JsonProperty("unlock_level")] public int UnlockLevel { get; set; } = 3;

        /// <summary>Each is a step of a bar, and nobody comes further than the last of these.</summary>
        [JsonProperty("win_levels")] public int WinLevels { get; set => field = Math.Clamp(value, 1, 100); } = 5;
    }

    /// <summary>Decides alone, if it is there.</summary>
    sealed class WinStreakFlag
    {
        [JsonProperty("enabled")] public bool? Enabled { get; set; }
    }
}
