namespace Toolbox;

/// <summary>Gives way when it's pressed, and swings back a little too far.</summary>
public sealed class ZynScaleButton : Component, IHoverable, IPressable
{
    [Authored] internal float hoverScale = 1f;
    [Authored] internal float pressScale = 0.9f;
    [Authored] internal float upScale = 1.05f;
    [Authored] internal float upTime = 0.1f;
    [Authored] internal float finalTime = 0.05f;

    Vector3 _selfScale = Vector3.One;
    Motion? _tween;

    public void OnEnter(Pointer pointer) => Transform.LocalScale = _selfScale * hoverScale;
    public void OnExit(Pointer pointer) => Transform.LocalScale = _selfScale;

    public void OnPress(Pointer pointer)
    {
        // A quick second press must not be swung away by the first one.
        _tween?.Stop();
        Transform.LocalScale = _selfScale * pressScale;
    }

    public void OnRelease(Pointer pointer) => _tween = Transform.ScaleTo(_selfScale * upScale, upTime).Bind(this).Then(Settle);

    protected override void OnFirstFrame() => _selfScale = Transform.LocalScale;

    void Settle() => _tween = Transform.ScaleTo(_selfScale, finalTime).Bind(this);
}
