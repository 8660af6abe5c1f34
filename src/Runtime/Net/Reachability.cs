namespace Runtime;

/// <summary>Logs when the device leaves a network or joins one, and tells who wants to know.</summary>
public sealed class Reachability
{
    NetworkReach _last = Network.Current.Reach;

    public Reachability() => Network.Current.Changed += OnChanged;

    public static Reachability Instance => App.Current.State<Reachability>();

    /// <summary>Gets the old and the new state.</summary>
    public event Action<NetworkReach, NetworkReach>? NetworkChanged;

    public NetworkReach CurNetStatus => Network.Current.Reach;

    void OnChanged(NetworkReach current)
    {
        var previous = _last;
        _last = current;
        Log.Dev($"NetStatusChange! From {previous} to {current}.");
        NetworkChanged?.Invoke(previous, current);
    }
}
