/*
 * Follows a level from its start to its end and keeps what events say about it: kind, id and
 * number of the attempt. The start methods lead to Start, which stores the level and counts the
 * attempt; those for an end or a failure lead to End, which lets only a matching mode with a
 * trigger through to GameplayEnd. Level, attempt and scores go both to the preferences and to the
 * values that accompany events, so RestoreLevel can bring them back in the next session. Booster
 * counters and a few single events are handled here too.
 */
using System.Globalization;
using Runtime;

namespace Game;

public sealed partial class VsqAnalyticsMgr
{
    /// <summary>How many levels before the present one are summed up, and under which names.</summary>
    static readonly (int Levels, string Stored, string Name)[] s_scores =
        [(20, "fwcTwenty", "fwc_twenty"), (10, "fwcTen", "fwc_ten"), (5, "fwcFive", "fwc_five"), (1, "fwcOne", "fwc_one")];

    /// <summary>
    /// For challenge 7 the kind is "challenge" and the id "challenge_7". Both outlast the end of
    /// the level, so later events still name it.
    /// </summary>
    string _gameType = "";
    string _levelId = "";
    int _attempt;

    /// <summary>What was started last, and whether that is still played.</summary>
    ELevelMode _mode;
    /// <summary>
    /// Set by Start and cleared by GameplayEnd. RestoreLevel leaves it false, so a level can be
    /// started anew after the game was closed in it.
    /// </summary>
    bool _isGamePlaying;

    /// <summary>The screws of the running level; without one removed an attempt doesn't count.</summary>
    public int TotalScrews { get; set; }
    public int TotalScrewsLeft { get; set; }

    // A start counts once until its level has ended, or another one begins. Without a trigger a failure ends nothing: the
    // level may go on.
    public void ReportLevelStarted(int level) => Start(ELevelMode.kNormal, VsqGameType.main, level);
    public void ReportLevelEnded() => End(ELevelMode.kNormal, VsqTriggeredBy.complete);
    public void ReportLevelFailed(string triggeredBy) => End(ELevelMode.kNormal, triggeredBy);

    public void ReportChallengeStarted(int challenge) => Start(ELevelMode.kChallenge, VsqGameType.challenge, challenge);
    public void ReportChallengeEnded() => End(ELevelMode.kChallenge, VsqTriggeredBy.complete);
    public void ReportChallengeFailed(string triggeredBy) => End(ELevelMode.kChallenge, triggeredBy);

    public void ReportThemeStarted(int theme, int group)
    {
        // An unknown group is logged but still played: theme 5 gets the id unknown_5, and its
        // progress isn't among those sent as progress_type.
        if (VsqGameType.OfTheme(group) == null)
            Log.Error("未定义游戏类型的参数！");
        Start(ELevelMode.kTheme, VsqGameType.OfTheme(group) ?? "unknown", theme);
    }

    public void ReportThemeEnded() => End(ELevelMode.kTheme, VsqTriggeredBy.complete);
    public void ReportThemeFailed(string triggeredBy) => End(ELevelMode.kTheme, triggeredBy);

    /// <summary>The level that is played has ended, whatever kind it is.</summary>
    public void GameplayEnd(string triggeredBy)
    {
        // A second report of the end finds the flag cleared, so it can't take back an attempt or
        // count a win twice.
        if (!_isGamePlaying)
            return;
        _isGamePlaying = false;
        var isWon = triggeredBy == VsqTriggeredBy.complete;
        // A failure with nothing removed is taken back: attempt 3 with 40 of 40 screws left
        // becomes 2, so the next start is number 3 again.
        if (!isWon && TotalScrewsLeft >= TotalScrews)
            SetAttempt(Math.Max(0, _attempt - 1));
        // Written after the correction, because Start takes the smaller of both stored numbers and
        // adds one. If the game is closed in attempt 4, the store holds 4 running and 3 ended, and
        // the next start is 4 again.
        Stored.SetInt(_levelId + "_attempt_ended", _attempt);
        (TotalScrews, TotalScrewsLeft) = (0, 0);
        if (isWon && _gameType == VsqGameType.main)
            GameData.Instance.SetLastD0Levels(GameData.Instance.GetLastD0Levels() + 1);
    }

    public void ReportBoosterUsed(int level, EPropType id)
    {
        // Booster 2 used in level 14 raises lv14_use_booster_2 and sum_use_booster_2. The number
        // of the enum value is part of the key, so renumbering EPropType would continue the wrong
        // counters.
        CountUp(string.Create(CultureInfo.InvariantCulture, $"lv{level}_use_booster_{(int)id}"));
        CountUp(string.Create(CultureInfo.InvariantCulture, $"sum_use_booster_{(int)id}"));
        // Without a blackboard in the gameplay scope only the stored counters go up.
        // ReportPurchase reads the same blackboard for boosters_json.
        Find<GameplayAnalyticsBlackboard>(GameplayInstaller.SCOPE_NAME)?.AddBoosterUsed(id);
    }

    public void ReportBoosterBuyed(int level, EPropType id)
    {
        CountUp(string.Create(CultureInfo.InvariantCulture, $"lv{level}_buy_booster_{(int)id}"));
        CountUp(string.Create(CultureInfo.InvariantCulture, $"sum_buy_booster_{(int)id}"));
    }

    public void ReportFeatureStepCompleted(int step) => ReportCustomEvent("feature_step_complete", new Dictionary<string, object?>
    {
        ["tutorial_step"] = step,
        ["feature_id"] = "FTUE",
    });

    /// <summary>It was drawn whether the next box is a hard one.</summary>
    public void RecordHardBoxLotteryDone(float progress, float probability, bool isLimitBox)
    {
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"Lottery for limit box done : progress ({progress}) : probability({probability}) completed with result ({isLimitBox})"));
        ReportCustomEvent("limit_box_lottery_completed", new Dictionary<string, object?>
        {
            ["progress"] = progress,
            ["probability"] = probability,
            ["is_limit_box"] = isLimitBox,
        });
    }

    void Start(ELevelMode mode, string gameType, int level)
    {
        // The kind is part of the id, so main_12 and challenge_12 count their attempts apart.
        var levelId = string.Create(CultureInfo.InvariantCulture, $"{gameType}_{level}");
        // Starting the running level again must not raise its attempt. Another id goes ahead even
        // if the former level never reported its end.
        if (_isGamePlaying && _levelId == levelId)
            return;
        (_mode, _isGamePlaying) = (mode, true);
        Remember("currentdiff", "currentdiff", (int)(Find<GameplayContext>(GameplayInstaller.SCOPE_NAME)?.CurGamePlayMode ?? EGamePlayMode.kNormal));
        foreach (var (levels, stored, name) in s_scores)
            Remember(stored, name, GameData.Instance.GetLevelScores(levels));
        // Has to come before the attempt is read and set, since those keys are built from
        // _levelId.
        SetLevel(gameType, levelId);
        Stored.SetInt(gameType + "_progress", level);
        // Read after the present progress is stored, so the map of all kinds already contains it.
        Accompany("progress_type", AnalyticsExtensions.ConvertToJson(s_gameTypes.ToDictionary(type => type, type => Stored.GetInt(type + "_progress"))));
        // An attempt that never ended, because the game was closed, has the number of the next one.
        SetAttempt(Math.Min(Stored.GetInt(_levelId + "_attempt"), Stored.GetInt(_levelId + "_attempt_ended")) + 1);
    }

    void End(ELevelMode mode, string triggeredBy)
    {
        // A late ReportLevelFailed does nothing once a theme was started, because the modes
        // differ.
        if (_mode == mode && triggeredBy != "")
            GameplayEnd(triggeredBy);
    }

    /// <summary>
    /// Runs at Begin before the configuration is fetched, so events sent before the first start
    /// already carry the last level.
    /// </summary>
    void RestoreLevel()
    {
        if (Stored.GetText(LevelIdKey) is { Length: > 0 } levelId)
        {
            SetLevel(Stored.GetText(GameTypeKey), levelId);
            // Taken over without adding one, for restoring is no new attempt.
            SetAttempt(Stored.GetInt(levelId + "_attempt"));
        }
        Remember("currentdiff", "currentdiff", Stored.GetInt("currentdiff", (int)EGamePlayMode.kNormal));
        foreach (var (_, stored, name) in s_scores)
            Remember(stored, name, Stored.GetInt(stored));
    }

    void SetLevel(string gameType, string levelId)
    {
        (_gameType, _levelId) = (gameType, levelId);
        Stored.SetText(GameTypeKey, gameType);
        Stored.SetText(LevelIdKey, levelId);
        Accompany("game_type", gameType);
        Accompany("level_id", levelId);
    }

    void SetAttempt(int attempt)
    {
        _attempt = attempt;
        Stored.SetInt(_levelId + "_attempt", attempt);
        Accompany("attempt", attempt);
    }

    /// <summary>
    /// The two names may differ: fwcTen is the key in the preferences, fwc_ten the name that the
    /// analytics gets.
    /// </summary>
    static void Remember(string stored, string name, int value)
    {
        Stored.SetInt(stored, value);
        Accompany(name, value);
    }
}
