namespace Game;

/// <summary>Counts the reasons for which the player has to wait. As long as there is one, a sheet covers the screen.</summary>
public interface ILoaderRegistry
{
    event Action? LoaderStarted;
    event Action? LoaderFinished;

    /// <summary>The same reason may be given several times, and is taken back as often.</summary>
    void AddBlocker(string id);

    void RemoveBlocker(string id);
    bool IsLoading();
}
