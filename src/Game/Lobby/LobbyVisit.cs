namespace Game;

/// <summary>The player's stay on one of the lobby's screens, which may be over before the screen has come.</summary>
sealed class LobbyVisit
{
    int _current;

    /// <param name="waitForDelay">Lets the lobby come to rest first.</param>
    public void Begin(bool waitForDelay, Action show) => Begin(++_current, waitForDelay, show).Forget();

    public void End() => _current++;

    async Task Begin(int visit, bool waitForDelay, Action show)
    {
        if (waitForDelay)
            await Frames.Skip(2);
        if (visit == _current)
            show();
    }
}
