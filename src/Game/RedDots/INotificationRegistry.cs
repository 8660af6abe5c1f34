namespace Game;

/// <summary>
/// Which red dots are lit. A dot has a key, and shines while at least one feature has something for the player there.
/// </summary>
public interface INotificationRegistry
{
    /// <param name="source">The feature, by its own name.</param>
    void AddNotification(string key, string source);

    void RemoveNotification(string key, string source);
    bool HasNotification(string key);
    IReadOnlyCollection<string> GetSources(string key);

    /// <summary>A dot is lit; the listener looks whether it is its own.</summary>
    event Action? NotifcationAdded;

    event Action? NotifcationRemoved;
}
