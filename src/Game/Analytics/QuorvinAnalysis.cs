using Runtime;
using Services;

namespace Game;

/// <summary>Hands on to the publisher's analytics how the main levels go, and brings the game's sound back after its adverts.</summary>
public class QuorvinAnalysis : BaseAnalysis
{
    public override bool IsReady => Publisher.Analytics.IsReady;

    public override void LevelStart(int level, IReadOnlyDictionary<string, object> args) => Report(LevelMilestone.Started, level);
    public override void LevelComplete(int level, IReadOnlyDictionary<string, object> args) => Report(LevelMilestone.Completed, level);
    public override void LevelFailed(int level, IReadOnlyDictionary<string, object> args) => Report(LevelMilestone.Failed, level);
    public override void LevelRevived(int level, IReadOnlyDictionary<string, object> args) => Report(LevelMilestone.Revived, level);

    protected override void OnCreated()
    {
        Publisher.Analytics.Start();
        Publisher.Adverts.Closed += OnAdClosed;
    }

    protected override void OnDestroyed() => Publisher.Adverts.Closed -= OnAdClosed;

    protected virtual void Report(LevelMilestone milestone, int level) => Publisher.Analytics.ReportLevel(milestone, level);

    static void OnAdClosed(AdUnit unit)
    {
        Log.Dev($"AdClosed: {unit}");
        SoundMgr.Instance.ResetAudioSettings();
    }
}
