namespace Toolbox;

/// <summary>
/// A thing on its way from A to B, moved by the clip of its template, which runs one second and ends with
/// <see cref="CompletedAnimationEvent"/>. The flight bends the ends of the path to where they have to be.
/// <code>
/// var flight = template.Copy(flights).Get&lt;AtoB&gt;()!;
/// flight.Transform.Position = gift.Position;
/// flight.Play(flight.Transform, gift.Position, counter.Position, 0.8f, Land);
/// </code>
/// </summary>
public sealed class AtoB : Component
{
    [Authored] internal SplineContainer? _spline;
    [Authored] internal Animator? _animator;

    /// <summary>What the clip moves; the flown thing rides on it.</summary>
    [Authored] internal Transform? _root;

    readonly PendingCall _end = new();
    readonly Passenger _passenger = new();

    /// <param name="objectRoot">What flies. The flight's own object stands for what the template carries anyway.</param>
    /// <param name="startPosition">In the world, as the end is.</param>
    /// <param name="endPosition">Null for the end that the template has.</param>
    /// <param name="completed">Called once: on arrival, or when the flight is taken away before.</param>
    public void Play(Transform objectRoot, Vector3 startPosition, Vector3? endPosition, float duration, Action? completed)
    {
        _end.Expect(completed);
        _spline?.MoveKnot(0, startPosition);
        if (endPosition is { } end)
            _spline?.MoveKnot(^1, end);
        _passenger.Board(objectRoot, _root ?? Transform);
        if (_animator is { IsRunning: true } && duration > 0f)
            _animator.Speed = 1f / duration;
        else
            _end.Come();
    }

    public void CompletedAnimationEvent() => _end.Come();

    /// <summary>Ends the flight; what it carried goes back to where it came from, if it is told to.</summary>
    public void Clear(bool reparentObject)
    {
        if (reparentObject)
            _passenger.Leave();
        Object.Destroy();
    }

    protected override void OnDisabled() => _end.Come();
}
