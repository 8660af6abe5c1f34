/*
 * Passes the milestones of the levels to Publisher.Analytics and lends the sound to adverts while
 * they are open. The four level methods all end in Report, which a subclass may override to decide
 * when and whether to Send. OnCreated starts the analytics and subscribes to the adverts;
 * OnDestroyed undoes the subscriptions.
 */
using Runtime;
using Services;

namespace Game;

/// <summary>Hands on to the publisher's analytics how the main levels go, and leaves the speakers to its adverts.</summary>
public class QuorvinAnalysis : BaseAnalysis
{
    public override bool IsReady => Publisher.Analytics.IsReady;

    /// <summary>
    /// Only the number of the level goes on; the arguments are dropped here and in the three
    /// methods below.
    /// </summary>
    public override void LevelStart(int level, IReadOnlyDictionary<string, object> args) => Report(LevelMilestone.Started, level);
    public override void LevelComplete(int level, IReadOnlyDictionary<string, object> args) => Report(LevelMilestone.Completed, level);
    public override void LevelFailed(int level, IReadOnlyDictionary<string, object> args) => Report(LevelMilestone.Failed, level);
    public override void LevelRevived(int level, IReadOnlyDictionary<string, object> args) => Report(LevelMilestone.Revived, level);

    // The publisher takes no single events; a developer sees them.
    public override void Track(string evt) => Note("===AAA  " + evt);
    public override void TrackWithArgs(string evt, IReadOnlyDictionary<string, object> args) => Track(evt);
    public override void CustomEvent(string name, IReadOnlyDictionary<string, object> args) => Note("=========Quorvin上报自定义事件: " + name);

    protected override void OnCreated()
    {
        Publisher.Analytics.Start();
        Publisher.Adverts.Opened += OnAdOpened;
        Publisher.Adverts.Closed += OnAdClosed;
    }

    /// <summary>
    /// Without this the static handlers would stay subscribed, and creating another instance would
    /// have each advert handled twice.
    /// </summary>
    protected override void OnDestroyed()
    {
        Publisher.Adverts.Opened -= OnAdOpened;
        Publisher.Adverts.Closed -= OnAdClosed;
    }

    /// <summary>
    /// QuorvinAnalysisFix replaces this with a queue that sends one milestone at a time.
    /// </summary>
    protected virtual void Report(LevelMilestone milestone, int level) => Send(milestone, level);

    /// <summary>
    /// The callback is handed to the publisher untouched; QuorvinAnalysisFix uses it to learn that
    /// a report has arrived.
    /// </summary>
    protected static void Send(LevelMilestone milestone, int level, Action? received = null)
    {
        // The words serve the log alone; the last arm stands for Revived.
        var what = milestone switch
        {
            LevelMilestone.Started => "开始",
            LevelMilestone.Completed => "完成",
            LevelMilestone.Failed => "失败",
            _ => "复活",
        };
        Log.Dev($"=========Quorvin上报关卡{what}  {level}");
        Publisher.Analytics.ReportLevel(milestone, level, received);
    }

    void Note(string text)
    {
        if (_toggle)
            Log.Dev(text);
    }

    // A banner is silent: the music plays on beside it.
    static void OnAdOpened(AdUnit unit)
    {
        // The condition must match the one in OnAdClosed, so that whatever lends the speakers also
        // brings the settings back.
        if (unit != AdUnit.Banner)
            SoundMgr.Instance.LendSpeakers();
    }

    static void OnAdClosed(AdUnit unit)
    {
        Log.Dev($"AdClosed: {unit}");
        if (unit != AdUnit.Banner)
            SoundMgr.Instance.ResetAudioSettings();
    }
}
