/*
 * A press starts the hold, OnFrame raises the repeats and shortens the pause between them, and
 * release or disabling ends the hold and restores the first pause. Two timers run meanwhile: one
 * towards the next repeat, one towards the next shortening.
 */
namespace Kit;

/// <summary>Repeats its click while it is held, faster and faster.</summary>
public sealed class HoldClickableButton : Control
{
    // The first repeat comes with the next frame.
    const float Soon = 0.001f;

    /// <summary>Between two repeats at first.</summary>
    [Authored] internal float _holdDuration = 0.2f;

    /// <summary>
    /// The pause between repeats gets no shorter than this by shrinking.
    /// </summary>
    [Authored] internal float _holdDecreaseMin = 0.01f;
    [Authored] internal float _timeToDecrease = 0.5f;
    [Authored] internal float _decreaseStep = 0.01f;

    /// <summary>The press has ended.</summary>
    [Authored] internal BoundEvent _onClicked = new();
    [Authored] internal BoundEvent _onHoldClicked = new();
    [Authored] internal BoundEvent _onHoldReleased = new();

    bool _isHoldingButton;
    float _elapsedTime;
    float _currentHoldDuration;
    float _elapsedTimeToDecrease;

    public BoundEvent OnClicked => _onClicked;
    public BoundEvent OnHoldClicked => _onHoldClicked;
    public BoundEvent OnHoldReleased => _onHoldReleased;

    /// <summary>
    /// Starts the timer just short of the pause: at 0.2 it stands at 0.199, and a frame of 0.016
    /// seconds takes it past.
    /// </summary>
    public void ToggleHoldingButton(bool isPointerDown)
    {
        _isHoldingButton = isPointerDown;
        if (isPointerDown)
            _elapsedTime = _holdDuration - Soon;
    }

    public override void OnPress(Pointer pointer)
    {
        base.OnPress(pointer);
        if (IsUsable)
            ToggleHoldingButton(true);
    }

    public override void OnRelease(Pointer pointer)
    {
        base.OnRelease(pointer);
        // A hold that was ended before, as by disabling, raises no click here, only the release
        // below.
        if (_isHoldingButton)
            _onClicked.Raise();
        LetGo();
        _onHoldReleased.Raise();
    }

    protected override void OnCreated() => _currentHoldDuration = _holdDuration;

    protected override void OnFrame()
    {
        if (!_isHoldingButton)
            return;
        var seconds = App.Current.Clock.Delta;
        _elapsedTimeToDecrease += seconds;
        // With the defaults, the pause goes from 0.2 to 0.19 after half a second of holding, and
        // so on.
        if (_elapsedTimeToDecrease > _timeToDecrease)
            (_elapsedTimeToDecrease, _currentHoldDuration) = (0f, Math.Max(_currentHoldDuration - _decreaseStep, _holdDecreaseMin));
        _elapsedTime += seconds;
        if (_elapsedTime <= _currentHoldDuration)
            return;
        // Drops what is left over, so a long frame brings one repeat and not several.
        _elapsedTime = 0f;
        _onHoldClicked.Raise();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        LetGo();
    }

    /// <summary>
    /// Raises no event itself, so a hold cut short by disabling ends without a click.
    /// </summary>
    void LetGo() => (_isHoldingButton, _currentHoldDuration) = (false, _holdDuration);
}
