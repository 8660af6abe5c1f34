namespace Game;

/// <summary>The bar of an offer, which runs out with its time.</summary>
public sealed class ControllerRVBoosterView : BadgeComponentView<BadgeTimerComponentModel>
{
    /// <summary>Its state goes by "IdleSpeed", so that it lasts as long as the offer.</summary>
    [Authored] internal Animator? _animator;

    [Authored] internal Image _targetImage = null!;
    [Authored] internal float _maxFill = 1f;

    /// <summary>The share of the time at which the player is to be hurried.</summary>
    [Authored] internal float _outOfTimeProgressThreshold = 0.2f;
    [Authored] internal BoundEvent _outOfTimeEvent = new();

    Motion? _running;

    protected override void Follow(BadgeTimerComponentModel model)
    {
        var seconds = (float)model.GetTime().TotalSeconds;
        if (seconds <= 0f)
            return;
        _animator?.SetNumber("IdleSpeed", 1f / seconds);
        _running = Motion.Value(1f, 0f, seconds, left => _targetImage.FillAmount = _maxFill * left).Bind(this);
        Motion.After(seconds * (1f - _outOfTimeProgressThreshold), _outOfTimeEvent.Raise).Bind(this);
    }

    protected override void Leave(BadgeTimerComponentModel model) => _running?.Stop();
}
