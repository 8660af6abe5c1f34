using System.Globalization;
using Kit;

namespace Game;

/// <summary>A task in the list: its bar fills, a button takes its rewards, and then it's ticked off.</summary>
public sealed class DailyQuestTaskView : Component
{
    [Authored] internal string _rewardViewVariant = "";
    [Authored] internal Transform _rewardsHolder = null!;
    [Authored] internal Text _taskDescription = null!;

    /// <summary>What is to be done, as a picture, by the kinds of tasks.</summary>
    [Authored] internal Dictionary<string, Sprite> _pictures = [];
    [Authored] internal Image _picture = null!;

    [Authored] internal ProgressBarWithText _progressBarWithText = null!;

    /// <summary>Shares of the bar in a second.</summary>
    [Authored] internal float _chargeSpeed = 0.7f;

    [Authored] internal Button _claimButton = null!;
    [Authored] internal Animator _animator = null!;

    // One of them is seen.
    [Authored] internal SceneObject _onGoingRoot = null!;
    [Authored] internal SceneObject _readyToClaimRoot = null!;
    [Authored] internal SceneObject _claimedRoot = null!;

    ITaskHandler? _handler;
    Action<DailyTask>? _claimedCallback;
    int _currentProgressShown;
    Task _filling = Task.CompletedTask;

    /// <param name="delay">Seconds until the row appears, and its rewards with it.</param>
    public void Bind(ITaskHandler handler, RewardViewFactory rewardViewFactory, Action<DailyTask> claimedCallback, float delay)
    {
        var task = handler.GetTask();
        (_handler, _claimedCallback, _currentProgressShown) = (handler, claimedCallback, task.Current);
        _taskDescription.Value = string.Format(CultureInfo.InvariantCulture, task.Description, task.Target);
        _picture.Sprite = task.FindIn(_pictures);
        ShowRewards(task, rewardViewFactory).Forget();
        _rewardsHolder.Object.GetAllInChildren<RewardView>().ForEach(reward => reward.AppearAfter(delay));
        _filling = _progressBarWithText.SetProgress(task.Current, task.Current, Math.Max(1, task.Target), speed: 0f);
        ShowState(task.State);
    }

    /// <summary>Something may have happened to the task.</summary>
    public void UpdateState()
    {
        if (_handler != null && Object.IsActive)
            UpdateState(_handler).Forget();
    }

    public void PlayAppearAnimation() => _animator.SetTrigger("Appear");

    protected override void OnCreated() => _claimButton.Clicked.Add(() => _claimedCallback?.Invoke(_handler!.GetTask()));

    // The bar fills up first, also when the task is completed meanwhile.
    async Task UpdateState(ITaskHandler handler)
    {
        var task = handler.GetTask();
        var (start, goal) = (_currentProgressShown, task.Current);
        _currentProgressShown = goal;
        if (start != goal)
            _filling = _progressBarWithText.SetProgress(start, goal, Math.Max(1, task.Target), _chargeSpeed);
        await _filling;
        if (handler == _handler && goal == _currentProgressShown)
            ShowState(task.State);
    }

    void ShowState(EDailyTaskState state)
    {
        _onGoingRoot.SetActive(state == EDailyTaskState.InProgress);
        _readyToClaimRoot.SetActive(state == EDailyTaskState.Completed);
        _claimedRoot.SetActive(state == EDailyTaskState.Claimed);
        _rewardsHolder.Object.SetActive(state != EDailyTaskState.Claimed);
    }

    // Each reward takes its place at once; the pictures may follow.
    Task ShowRewards(DailyTask task, RewardViewFactory factory)
    {
        foreach (var old in _rewardsHolder.Children.ToArray())
            old.Object.DestroyNow();
        return Task.WhenAll(task.Rewards.Select(reward => factory.Get(_rewardViewVariant, reward, RewardViewFactory.EPrefix.X, _rewardsHolder)));
    }
}
