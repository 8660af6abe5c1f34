namespace Toolbox;

/// <summary>A trail that shoots from somewhere to its own place, and goes out there.</summary>
public sealed class TailEffect : Component
{
    const float FlightSeconds = 0.5f;
    const float AfterglowSeconds = 0.5f;

    Motion? _afterglow;

    /// <param name="callBack">Called once: when it's there, or when it's hidden before.</param>
    public void Fly(Vector3 start, Action? callBack)
    {
        KillTween();
        Transform.Position = start;
        Transform.MoveLocalTo(Vector3.Zero, FlightSeconds).Eased(Ease.Linear)
            .Then(() => _afterglow = Motion.After(AfterglowSeconds, () => Object.SetActive(false)).Unscaled().Bind(this))
            .Finally(() => callBack?.Invoke());
    }

    public void KillTween()
    {
        Transform.StopMotions();
        _afterglow?.Stop();
    }

    protected override void OnDisabled() => KillTween();
}
