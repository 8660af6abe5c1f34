namespace Game;

/// <summary>Shows after a win how many there are in a row. When the last one fills the bar, the player takes the prize.</summary>
public sealed class WinStreakBannerUIController : Component
{
    [Authored] internal WinStreakSegmentedBarView _bar = null!;
    [Authored] internal Button _confirmClaim = null!;

    /// <summary>Shrinks until the prize is taken by itself.</summary>
    [Authored] internal RectTransform _claimDelayImage = null!;

    [Authored] internal Animator _animatorWinStreakBanner = null!;
    [Authored] internal string _progressTrigger = "Progress";
    [Authored] internal string _completeTrigger = "Complete";
    [Authored] internal string _claimTrigger = "Claim";
    [Authored] internal string _hideTrigger = "Hide";
    [Authored] internal string _instantHideTrigger = "InstantHide";

    [Authored] internal float _duration = 0.35f;
    [Authored] internal float _completeEventDelay = 0.5f;
    [Authored] internal float _winStreakCompletedDelay = 5f;

    float _claimDelayInitialWidth;
    Motion? _claimDelayTween;
    bool _completedFired;

    /// <summary>Once for each start.</summary>
    public event Action? Completed;

    /// <summary>Goes from the steps before the win to those after it.</summary>
    public void Init(int stepsNumber, int previousProgress, int currentProgress)
    {
        Begin(stepsNumber, previousProgress);
        PlayProgress(Math.Clamp(previousProgress, 0, stepsNumber), Math.Clamp(currentProgress, 0, stepsNumber)).Forget();
    }

    /// <summary>The bar was full before: there is nothing new to tell.</summary>
    public void InitFull(int stepsNumber)
    {
        Begin(stepsNumber, stepsNumber);
        End();
    }

    public void SkipInstant()
    {
        _completedFired = false;
        End();
    }

    public void Hide() => _animatorWinStreakBanner.SetTrigger(_hideTrigger);

    protected override void OnCreated()
    {
        _claimDelayInitialWidth = _claimDelayImage.SizeDelta.X;
        _confirmClaim.Clicked.Add(Claim);
    }

    void Begin(int stepsNumber, int step)
    {
        _claimDelayTween?.Stop();
        _completedFired = false;
        SetDelayWidth(_claimDelayInitialWidth);
        _bar.Setup(stepsNumber);
        _bar.SetStepInstant(step);
    }

    async Task PlayProgress(int previous, int target)
    {
        if (previous == target)
        {
            End();
            return;
        }
        var isComplete = target >= _bar.StepsNumber;
        _animatorWinStreakBanner.SetTrigger(isComplete ? _completeTrigger : _progressTrigger);
        await _bar.RunTo(target, _duration);
        await Frames.RealSeconds(_completeEventDelay, Life);
        // The player may have taken the prize already.
        if (isComplete && !_completedFired)
            _claimDelayTween = Motion.Value(_claimDelayInitialWidth, 0f, _winStreakCompletedDelay, SetDelayWidth).Unscaled().Bind(this).Then(Claim);
        else
            FireCompleted();
    }

    void Claim()
    {
        if (_completedFired)
            return;
        _animatorWinStreakBanner.SetTrigger(_claimTrigger);
        SetDelayWidth(0f);
        FireCompleted();
    }

    void End()
    {
        _animatorWinStreakBanner.SetTrigger(_instantHideTrigger);
        FireCompleted();
    }

    void FireCompleted()
    {
        if (_completedFired)
            return;
        _completedFired = true;
        _claimDelayTween?.Stop();
        Completed?.Invoke();
    }

    void SetDelayWidth(float width) => _claimDelayImage.SizeDelta = _claimDelayImage.SizeDelta with { X = Math.Max(0f, width) };
}
