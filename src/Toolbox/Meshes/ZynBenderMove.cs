using Runtime;

namespace Toolbox;

/// <summary>Bends its object while it is pulled sideways, like a pen over paper, and lets it spring back on release.</summary>
public sealed class ZynBenderMove : Component
{
    const float StraightenSeconds = 1f;

    [Authored] internal ZynBender? _zynBender;

    /// <summary>How far it is pulled sideways for the full bend.</summary>
    [Authored] internal float _intervalMax = 0.025f;
    [Authored] internal float _benderValueMax = 0.3f;

    /// <summary>Lets the object turn to where it is moved.</summary>
    [Authored] internal bool _isMoveTurning;

    Motion? _tweenPen;
    Vector3? _lastPosition;

    /// <summary>Bends by how far the object has come from a place, across its own direction.</summary>
    public void CheckSide(Vector3 lastPosition)
    {
        if (_zynBender.IsMissing())
            return;
        _tweenPen?.Stop();
        var (way, forward) = (lastPosition - Transform.Position, Transform.Forward);
        var pull = Math.Clamp((way.X * forward.Z - way.Z * forward.X) / _intervalMax, -1f, 1f);
        // A full pull bends fully at once, whichever way it was bent before.
        var bend = MathF.Abs(pull) < 1f ? _zynBender.BendValue + pull * _benderValueMax : pull * _benderValueMax;
        _zynBender.BendValue = Math.Clamp(bend, -_benderValueMax, _benderValueMax);
        _lastPosition = Transform.Position;
        if (_isMoveTurning)
            Object.GetOrAdd<MoveTurning>();
    }

    /// <summary>Lets it spring back.</summary>
    public void ResetPen()
    {
        _lastPosition = null;
        _tweenPen?.Stop();
        if (_zynBender is { IsDestroyed: false } bender)
            _tweenPen = Motion.Value(bender.BendValue, 0f, StraightenSeconds, value => bender.BendValue = MathF.Round(value * 100f) / 100f).Bind(bender);
    }

    protected override void OnFrame()
    {
        if (GameInputManager.IsTouchMoveing())
            CheckSide(_lastPosition ?? Transform.Position);
        if (GameInputManager.IsTouchEnd())
            ResetPen();
    }
}
