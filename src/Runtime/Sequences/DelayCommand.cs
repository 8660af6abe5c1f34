namespace Runtime;

public sealed class DelayCommand : ISequenceCommand
{
    public float DelayInSeconds = 1f;

    /// <summary>Goes on while game time stands still.</summary>
    public bool IgnoreTimeScale;

    public Task ExecuteAsync(CancellationToken token) =>
        IgnoreTimeScale ? Frames.RealSeconds(DelayInSeconds, token) : Frames.Seconds(DelayInSeconds, token);
}
