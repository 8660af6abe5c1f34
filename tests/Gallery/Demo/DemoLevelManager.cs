using Kit;
using Services;

namespace Gallery;

/// <summary>Counts levels that nobody plays. The label follows when the publisher has heard of them.</summary>
sealed class DemoLevelManager : Component
{
    [Authored] internal Text levelText = null!;

    public int CurrentLevel { get; private set; }

    public void IncreaseLevel()
    {
        CurrentLevel++;
        Publisher.Analytics.ReportLevel(LevelMilestone.Started, CurrentLevel, Complete);
        QvoCoreApi.NotifyLevel(QuorvinVireo.Api, "", CurrentLevel);
    }

    protected override void OnCreated() => ShowLevel();

    void Complete() => Publisher.Analytics.ReportLevel(LevelMilestone.Completed, CurrentLevel, ShowLevel);

    void ShowLevel() => levelText.Value = $"Level: {CurrentLevel}";
}
