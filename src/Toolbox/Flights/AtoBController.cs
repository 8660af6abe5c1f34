namespace Toolbox;

/// <summary>A thing on its way from A to B, moved by a <see cref="SplineAnimator"/>: its goal may move while it flies.</summary>
public sealed class AtoBController : Component
{
    [Authored] internal SplineAnimator? _splineAnimate;
    [Authored] internal SplineContainer? _spline;

    readonly PendingCall _end = new();
    readonly Passenger _passenger = new();

    /// <param name="completed">Called once: on arrival, or when the flight is taken away before.</param>
    public void Play(AtoBData data, Action? completed)
    {
        _passenger.Board(data.Source, _splineAnimate?.Transform ?? Transform);
        Play(data.StartPosition, data.EndPosition, data.InterpeterValue, data.Method, data.TargetScale, data.TargetRotation, completed);
    }

    /// <summary>Flies what the template carries.</summary>
    public void Play(Vector3 startPosition, Vector3 endPosition, float interpeterValue, AtoBMethod method, Vector3 targetScale, Quaternion targetRotaion, Action? completed)
    {
        _end.Expect(completed);
        _spline?.MoveKnot(0, startPosition);
        _spline?.MoveKnot(^1, endPosition);
        if (_splineAnimate is not { IsRunning: true } animator)
        {
            _end.Come();
            return;
        }
        (animator.TargetScale, animator.TargetRotation) = (targetScale, targetRotaion);
        if (method == AtoBMethod.Speed)
            (animator.AnimationMethod, animator.MaxSpeed) = (SplineAnimator.Method.Speed, interpeterValue);
        else
            (animator.AnimationMethod, animator.Duration) = (SplineAnimator.Method.Time, interpeterValue);
        animator.Restart(autoplay: true);
        if (!animator.IsPlaying)
            _end.Come();
    }

    /// <summary>Lets the flight land elsewhere, in the world or, with <paramref name="diferential"/> off, in the space of the path.</summary>
    /// <param name="completed">Called instead of what <see cref="Play(AtoBData, Action?)"/> was given; null changes nothing.</param>
    public void UpdateTarget(Vector3 newPosition, Action? completed = null, bool diferential = true)
    {
        if (_spline.Exists())
            _spline.MoveKnot(^1, diferential ? newPosition : _spline.Transform.Point(newPosition));
        if (completed != null)
            _end.Redirect(completed);
    }

    /// <summary>Ends the flight; what it carried goes back to where it came from.</summary>
    public void Clear()
    {
        _passenger.Leave();
        Object.Destroy();
    }

    protected override void OnCreated()
    {
        if (_splineAnimate != null)
            _splineAnimate.Completed += _end.Come;
    }

    protected override void OnDisabled() => _end.Come();
}
