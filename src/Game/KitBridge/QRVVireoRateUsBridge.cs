using Kit;

namespace Game;

/// <summary>Lets the kit ask for a rating before a level begins.</summary>
public sealed class QRVVireoRateUsBridge : IDisposable
{
    Action? _pendingFinishedCallback;
    bool _isDisposed;

    public bool Began { get; private set; }

    static QuorvinVireo Kit => QuorvinVireo.Api;

    public void Begin() => Began = true;

    /// <param name="onFinished">Comes at once, or when the player has closed the window; never after the end of the game.</param>
    public void ShowOnLevelStart(int level, Action onFinished)
    {
        // The level before may have ended below its question, which is still open.
        if (Began && (TryShow(level) || _pendingFinishedCallback != null))
            WaitForWindows(onFinished);
        else if (!_isDisposed)
            onFinished();
    }

    public void Dispose()
    {
        (_isDisposed, Began, _pendingFinishedCallback) = (true, false, null);
        Kit.RemoveOnStoppedShowingWindow(OnVireoWindowsClosed);
    }

    static bool TryShow(int level)
    {
        try
        {
            return Kit.RateUs().TryShowRateUs(level);
        }
        catch (Exception exception)
        {
            Journal.Error(exception, $"Something went wrong while trying to show RateUS {exception.Message}");
            return false;
        }
    }

    void WaitForWindows(Action onFinished)
    {
        _pendingFinishedCallback = onFinished;
        Kit.RemoveOnStoppedShowingWindow(OnVireoWindowsClosed);
        Kit.AddOnStoppedShowingWindow(OnVireoWindowsClosed);
    }

    void OnVireoWindowsClosed()
    {
        Kit.RemoveOnStoppedShowingWindow(OnVireoWindowsClosed);
        var finished = _pendingFinishedCallback;
        _pendingFinishedCallback = null;
        finished?.Invoke();
    }
}
