namespace Services;

/// <summary>What the stand-ins share: they take their time, need a network, and fail when a test wants it.</summary>
public abstract class LocalService
{
    /// <summary>Seconds until an answer comes.</summary>
    public float Delay { get; set; } = 0.1f;

    /// <summary>While it is set every call fails, with this message.</summary>
    public string? Failure { get; set; }

    /// <summary>Waits as long as the way to a server and back takes.</summary>
    protected async Task Reach()
    {
        await Frames.RealSeconds(Delay);
        if (Failure != null)
            throw new ServiceException(Failure);
        if (!Network.Current.IsReachable)
            throw new ServiceException("There is no network.");
    }
}
