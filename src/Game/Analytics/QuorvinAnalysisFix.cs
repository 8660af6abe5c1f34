using Services;

namespace Game;

/// <summary>
/// Reports one milestone after the other, and pairs each start with exactly one end: a level that was never closed is
/// closed when the next one starts, and an end without its start is left out.
/// </summary>
public sealed class QuorvinAnalysisFix : QuorvinAnalysis
{
    /// <summary>A report whose arrival nobody confirms doesn't keep the others back for longer.</summary>
    const float Patience = 30f;

    readonly Queue<(LevelMilestone Milestone, int Level)> _reportLevels = [];
    bool _isReporting;

    /// <summary>The level that was started and hasn't ended, and the one that was lost and may go on.</summary>
    int? _current;
    int? _revive;

    protected override void Report(LevelMilestone milestone, int level)
    {
        if (milestone == LevelMilestone.Started && _current is { } open)
            _reportLevels.Enqueue((open < level ? LevelMilestone.Completed : LevelMilestone.Failed, open));
        else if (milestone != LevelMilestone.Started && level != (milestone == LevelMilestone.Revived ? _revive : _current))
            return;
        _current = milestone is LevelMilestone.Started or LevelMilestone.Revived ? level : null;
        _revive = milestone == LevelMilestone.Failed ? level : null;
        _reportLevels.Enqueue((milestone, level));
        if (!_isReporting)
            ReportAll().Forget();
    }

    async Task ReportAll()
    {
        _isReporting = true;
        try
        {
            while (_reportLevels.TryDequeue(out var report))
                await SendAndWait(report.Milestone, report.Level);
        }
        finally
        {
            _isReporting = false;
        }
    }

    async Task SendAndWait(LevelMilestone milestone, int level)
    {
        var isReceived = false;
        var end = App.Current.Clock.RealNow + Patience;
        Send(milestone, level, () => isReceived = true);
        await Frames.Until(() => isReceived || App.Current.Clock.RealNow >= end, Life);
    }
}
