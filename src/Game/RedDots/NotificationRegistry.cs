/*
 * Keeps, for each key, the set of features that want its dot lit. A key is in the dictionary only
 * while its set has at least one source, so being there means being lit. Listeners hear of changes
 * between lit and dark, not of each source.
 */
namespace Game;

public sealed class NotificationRegistry : INotificationRegistry
{
    /// <summary>The features behind each lit dot.</summary>
    readonly Dictionary<string, HashSet<string>> _notifiersFlag = [];

    public event Action? NotifcationAdded;
    public event Action? NotifcationRemoved;

    public void AddNotification(string key, string source)
    {
        if (_notifiersFlag.TryGetValue(key, out var sources))
        {
            sources.Add(source);
            return;
        }
        _notifiersFlag[key] = [source];
        Tell(NotifcationAdded);
    }

    public void RemoveNotification(string key, string source)
    {
        // With two sources on a key, removing the first ends here; removing the second darkens the
        // dot. An unknown key or source changes nothing.
        if (!_notifiersFlag.TryGetValue(key, out var sources) || !sources.Remove(source) || sources.Count > 0)
            return;
        _notifiersFlag.Remove(key);
        Tell(NotifcationRemoved);
    }

    public bool HasNotification(string key) => _notifiersFlag.ContainsKey(key);

    public IReadOnlyCollection<string> GetSources(string key) => _notifiersFlag.TryGetValue(key, out var sources) ? sources : [];

    static void Tell(Action? listeners) => App.Current.Journal.Tell(listeners, static listener => listener());
}
