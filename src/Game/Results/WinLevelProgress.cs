namespace Game;

/// <summary>The step that a won level brings towards the next milestone. What waits there takes its place beside the other rewards.</summary>
public sealed class WinLevelProgress : Component
{
    [Authored] internal LevelSegmentedProgressBar _levelProgressBar = null!;

    /// <summary>Stands empty until the reward has landed.</summary>
    [Authored] internal RewardItem _progressBarReward = null!;
    [Authored] internal Animator _progressBarRewardAnimator = null!;
    [Authored] internal string _appearTrigger = "Appear";

    [Authored] internal float _progressBarAnimationDelay = 0.5f;

    LevelProgressBarManager _manager = null!;
    LevelProgressBarUIController _controller = null!;
    CancellationTokenSource _visit = new();

    public void Construct(LevelProgressBarManager manager, LevelProgressBarUIController controller) => (_manager, _controller) = (manager, controller);

    /// <param name="levels">0 for a level that doesn't count.</param>
    public void Show(int levels)
    {
        Leave();
        // Who sees the bar for the first time sees all that they have done already.
        _levelProgressBar.Show(levels > 0 && !_manager.IsTipCompleted ? GameData.Instance.CurId : levels);
        _progressBarReward.Object.SetActive(_levelProgressBar.IsFull);
        if (_levelProgressBar.IsFull)
            _progressBarReward.Show(_levelProgressBar.Reward!.ConvertToRewardData());
        Run(_visit.Token).Forget();
    }

    /// <summary>A reward that the player hasn't seen yet waits for the lobby or the next win.</summary>
    public void Leave()
    {
        _visit.Cancel();
        _visit = new();
    }

    protected override void OnDestroyed() => _visit.Cancel();

    async Task Run(CancellationToken visit)
    {
        await Frames.RealSeconds(_progressBarAnimationDelay, visit);
        await _levelProgressBar.Run();
        if (!visit.IsCancellationRequested)
            _controller.TryClaimReward(() => Land(visit));
    }

    void Land(CancellationToken visit)
    {
        if (!visit.IsCancellationRequested)
            _progressBarRewardAnimator.SetTrigger(_appearTrigger);
    }
}
