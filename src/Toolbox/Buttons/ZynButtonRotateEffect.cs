namespace Toolbox;

/// <summary>Wobbles for a moment every few seconds, to draw the eye.</summary>
public sealed class ZynButtonRotateEffect : Component
{
    const int SwingsInBurst = 5;

    // The angles of one side of the wobble, in degrees.
    [Authored] internal float x;
    [Authored] internal float y;
    [Authored] internal float z = 2f;
    [Authored] internal float time = 0.13f;

    /// <summary>The seconds of rest between two bursts.</summary>
    [Authored] internal float delay = 3f;

    Motion? _step;
    bool _wasJust;
    int _nums;

    public void ToJust()
    {
        _wasJust = true;
        Turn(new(x, y, z), ToCommon);
    }

    public void ToMinus()
    {
        _wasJust = false;
        _nums++;
        Turn(new(-x, -y, -z), ToCommon);
    }

    /// <summary>Comes back to rest, and goes on to the other side until the burst is over.</summary>
    public void ToCommon() => Turn(Vector3.Zero, _nums >= SwingsInBurst ? Rest : _wasJust ? ToMinus : ToJust);

    protected override void OnCreated() => ToJust();

    // It leaves its object straight.
    protected override void OnDestroyed() => Transform.LocalRotation = Quaternion.Identity;

    void Turn(Vector3 angles, Action next)
    {
        _step?.Stop();
        _step = Transform.RotateLocalTo(angles, time).Eased(Ease.OutQuad).Bind(this).Then(next);
    }

    void Rest()
    {
        _nums = 0;
        _step = Motion.After(delay, ToJust).Bind(this);
    }
}
