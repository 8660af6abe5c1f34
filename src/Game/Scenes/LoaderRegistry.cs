/*
 * Keeps one list entry per reason given, and raises events just when the list gets its first entry
 * or loses its last.
 */
namespace Game;

public sealed class LoaderRegistry : ILoaderRegistry
{
    readonly List<string> _blockers = [];

    public event Action? LoaderStarted;
    public event Action? LoaderFinished;

    public bool IsLoading() => _blockers.Count > 0;

    public void AddBlocker(string id)
    {
        _blockers.Add(id);
        if (_blockers.Count == 1)
            App.Current.Journal.Tell(LoaderStarted, static started => started());
    }

    public void RemoveBlocker(string id)
    {
        // An unknown id removes nothing and so announces nothing.
        if (_blockers.Remove(id) && _blockers.Count == 0)
            App.Current.Journal.Tell(LoaderFinished, static finished => finished());
    }
}
