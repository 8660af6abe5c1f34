namespace Game;

/// <summary>A bar and its number.</summary>
/// <param name="playLerpProgress">Counts up from the value before the latest gain when the badge appears.</param>
/// <param name="playScale">Beats with each number on the way.</param>
public sealed class BadgeProgressComponentModel(Func<ProgressValue> progress, bool playLerpProgress, bool playScale, float lerpDuration, float playDelay) : BadgeComponentModel
{
    public event Action? ProgressUpdated;

    public Func<ProgressValue> ProgressFunc { get; } = progress;
    public bool PlayLerpProgress { get; } = playLerpProgress;
    public bool PlayScale { get; } = playScale;
    public float LerpDuration { get; } = lerpDuration;
    public float PlayDelay { get; } = playDelay;

    /// <summary>The numbers have changed.</summary>
    public void FireProgressUpdated() => ProgressUpdated?.Invoke();
}
