using System.Globalization;
using Kit;
using Runtime;

namespace Game;

/// <summary>The way to the milestone ahead, one step for each level, with what waits there and beyond. It hides while there is none.</summary>
public sealed class LevelSegmentedProgressBar : Component
{
    const float FlightSeconds = 0.55f;

    [Authored] internal SegmentedProgressBar _bar = null!;
    [Authored] internal Text _currentLevelText = null!;
    [Authored] internal Text _targetLevelText = null!;
    [Authored] internal RewardItem _reward = null!;
    [Authored] internal RewardItem _nextReward = null!;

    /// <summary>Explains the bar; null where the player has other things to do.</summary>
    [Authored] internal Button? _progressButton;

    /// <summary>Where the reward goes when the player sees the bar fill up.</summary>
    [Authored] internal Transform? _rewardTarget;

    /// <summary>Plays while the bar fills, and shakes the reward while it's full.</summary>
    [Authored] internal Animator _progressBarAnimator = null!;
    [Authored] internal string _progressTrigger = "Progress";
    [Authored] internal string _isLastStepBool = "IsLastStep";

    [Authored] internal float _fillDuration = 0.5f;
    [Authored] internal float _resetDuration = 0.5f;

    LevelProgressBarUIController? _controller;
    ProgressBarPresentationInfo _shown;

    /// <summary>The player has come to the milestone.</summary>
    public bool IsFull => Object.IsActive && _shown.CurrentLevel >= _shown.EndLevel;

    public ProgressReward? Reward => _shown.Reward;

    public void Construct(LevelProgressBarUIController? controller = null) => _controller = controller;

    /// <summary>Shows how far the player has come or, before a <see cref="Run"/>, how far they were some levels ago.</summary>
    public void Show(int levelsAgo = 0)
    {
        var shown = _controller?.GetPresentation(levelsAgo);
        Object.SetActive(shown != null);
        if (shown is not { } info)
            return;
        if ((info.StartLevel, info.EndLevel) != (_shown.StartLevel, _shown.EndLevel))
            _bar.Setup(info.EndLevel - info.StartLevel);
        _shown = info;
        _targetLevelText.Value = info.EndLevel.ToString(CultureInfo.InvariantCulture);
        Paint(_reward, info.Reward);
        Paint(_nextReward, info.NextReward);
        _bar.SetStepInstant(info.PreviousLevel - info.StartLevel);
        Arrive(info.PreviousLevel);
    }

    /// <summary>Fills up to where the player is now. Ends in any case, also when the bar has gone meanwhile.</summary>
    public async Task Run()
    {
        if (_shown.PreviousLevel >= _shown.CurrentLevel)
            return;
        _progressBarAnimator.SetTrigger(_progressTrigger);
        await FillTo((float)(_shown.CurrentLevel - _shown.StartLevel) / _bar.StepsNumber, _fillDuration);
        if (this.Exists())
            Arrive(_shown.CurrentLevel);
    }

    /// <summary>Shows what has changed. A full bar runs empty before the next way begins.</summary>
    public async Task Refresh()
    {
        if (_bar.Progress >= 1f)
            await FillTo(0f, _resetDuration);
        if (this.Exists())
            Show();
    }

    /// <summary>The reward flies to its place in the window. Ends in any case.</summary>
    public async Task PlayRewardClaimAnimation()
    {
        if (_rewardTarget.IsMissing())
            return;
        var (reward, landed) = (_reward.Transform, new TaskCompletionSource());
        var home = reward.LocalPosition;
        _ = reward.MoveTo(_rewardTarget.Position, FlightSeconds).Eased(Ease.InOutSine).Unscaled().Finally(landed.SetResult);
        await landed.Task;
        if (!this.Exists())
            return;
        // The next one comes to light there.
        reward.Object.SetActive(false);
        reward.LocalPosition = home;
    }

    protected override void OnCreated() => _progressButton?.Clicked.Add(static () => UIManager.Instance.ShowUI(PbTipMediator.s_view));

    protected override void OnEnabled() => _controller?.Register(this);
    protected override void OnDisabled() => _controller?.Unregister(this);

    Task FillTo(float progress, float seconds) => _bar.SetProgress(progress, Math.Abs(progress - _bar.Progress) / seconds);

    void Arrive(int level)
    {
        _currentLevelText.Value = string.Create(CultureInfo.InvariantCulture, $"LV.{level}");
        _progressBarAnimator.SetFlag(_isLastStepBool, level >= _shown.EndLevel);
    }

    static void Paint(RewardItem item, ProgressReward? reward)
    {
        item.Object.SetActive(reward != null);
        if (reward != null)
            item.Show(reward.ConvertToRewardData());
    }
}
