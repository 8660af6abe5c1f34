namespace Kit;

/// <summary>Turns as its configuration says, once each time it appears, or again and again.</summary>
public sealed class EndlessRotation : Component
{
    [Authored] internal bool _isEndless = true;
    [Authored] internal RotationAnimationConfig? _rotationAnimationConfig;

    readonly UIRotationAnimation _rotationAnimation = new();
    Motion? _turn;

    protected override void OnEnabled() => Turn();

    protected override void OnDisabled() => _turn?.Stop();

    void Turn() => _turn = _rotationAnimation.Play(Transform, _rotationAnimationConfig, onComplete: () =>
    {
        if (_isEndless && IsRunning)
            Turn();
    });
}
