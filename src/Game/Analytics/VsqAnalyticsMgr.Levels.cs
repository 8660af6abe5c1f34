namespace Game;

public sealed partial class VsqAnalyticsMgr
{
    public int TotalScrews { get; set; }
    public int TotalScrewsLeft { get; set; }

    public void ReportLevelStarted(int level, string source, string triggeredBy) { }
    public void ReportLevelEnded(float currency) { }
    public void ReportLevelFailed(float currency, string triggeredBy) { }
    public void ReportChallengeStarted(int challenge, string source) { }
    public void ReportChallengeEnded(float currency) { }
    public void ReportChallengeFailed(float currency, string triggeredBy) { }
    public void ReportThemeStarted(int theme, int group, string source) { }
    public void ReportThemeEnded(float currency) { }
    public void ReportThemeFailed(float currency, string triggeredBy) { }

    /// <summary>A lost level goes on.</summary>
    public void ResetStarted() { }

    public void ReportBoosterUsed(int level, EPropType id) { }
    public void ReportBoosterBuyed(int level, EPropType id) { }
    public void ReportFeatureStepCompleted(int step) { }

    /// <summary>In milliseconds; -1 for what was never measured.</summary>
    public void ReportStartupTimes(long total, long auth, long levelFetch, long systemsBegin, long analytics) { }

    /// <summary>It was drawn whether the next box is a hard one.</summary>
    public void RecordHardBoxLotteryDone(float progress, float probability, bool isLimitBox) { }
}
