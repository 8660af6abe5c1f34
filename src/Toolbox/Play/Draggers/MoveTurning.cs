namespace Toolbox;

/// <summary>Turns an object to where it goes, however it is moved.</summary>
public sealed class MoveTurning : Component
{
    /// <summary>It turns each time it has gone this far.</summary>
    [Authored] internal float _moveDistance = 0.01f;

    /// <summary>Whether it may go backwards instead of turning about.</summary>
    [Authored] internal bool _isTwoSide;
    [Authored] internal bool _isTurnLerp;

    /// <summary>The share of the turn that is made up in a second.</summary>
    [Authored] internal float _lerpSpeed = 5f;

    Vector3 _position;

    /// <summary>Told after each turn how far it went; below 0 when that was backwards.</summary>
    public Action<float>? OnForwardMoved { get; set; }

    protected override void OnEnabled() => _position = Transform.Position;

    protected override void OnLateFrame()
    {
        var way = Transform.Position - _position;
        var distance = way.Length();
        if (distance < _moveDistance)
            return;
        var ahead = Transform.InverseDirection(way) with { Y = 0f };
        var yaw = MathF.CopySign(Angles.Apart(ahead, Vector3.UnitZ), ahead.X);
        var isBackwards = _isTwoSide && MathF.Abs(yaw) > 90f;
        if (isBackwards)
            yaw -= MathF.CopySign(180f, yaw);
        if (_isTurnLerp)
            yaw *= Math.Min(1f, _lerpSpeed * App.Current.Clock.Delta);
        Transform.LocalRotation *= Angles.Around(Vector3.UnitY, yaw);
        _position = Transform.Position;
        OnForwardMoved?.Invoke(isBackwards ? -distance : distance);
    }
}
