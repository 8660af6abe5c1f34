using System.Net.NetworkInformation;

namespace Engine;

/// <summary>Whether the machine is on a network. The system tells when that changes, unless the options fixed it.</summary>
public sealed class Network : IDisposable
{
    readonly App _app = App.Current;
    readonly bool _followsSystem;
    NetworkReach _reach;

    public Network()
    {
        _followsSystem = _app.Options.Network == null;
        _reach = _app.Options.Network ?? ReadSystem();
        if (_followsSystem)
            NetworkChange.NetworkAvailabilityChanged += OnSystemChanged;
    }

    public static Network Current => App.Current.State<Network>();

    /// <summary>Tells the new state, on the main thread.</summary>
    public event Action<NetworkReach>? Changed;

    /// <summary>A test sets it to play a lost connection.</summary>
    public NetworkReach Reach
    {
        get => _reach;
        set
        {
            if (_reach == value)
                return;
            _reach = value;
            Changed?.Invoke(value);
        }
    }

    public bool IsReachable => _reach != NetworkReach.None;

    public void Dispose()
    {
        if (_followsSystem)
            NetworkChange.NetworkAvailabilityChanged -= OnSystemChanged;
    }

    static NetworkReach ReadSystem() => NetworkInterface.GetIsNetworkAvailable() ? NetworkReach.Local : NetworkReach.None;

    void OnSystemChanged(object? sender, NetworkAvailabilityEventArgs change) =>
        _app.MainThread.Post(() => Reach = change.IsAvailable ? NetworkReach.Local : NetworkReach.None);
}
