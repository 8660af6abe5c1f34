using Runtime;

namespace Toolbox;

/// <summary>The connections of the application by their names.</summary>
public sealed class PeerMgr : SingletonSceneBehaviorAutoCreateNoDestroy<PeerMgr>
{
    readonly Dictionary<string, NetworkPeer> _peers = [];

    /// <summary>Made at the first call.</summary>
    public NetworkPeer Get(string name)
    {
        if (_peers.GetValueOrDefault(name).Exists())
            return _peers[name];
        var item = new SceneObject(name);
        item.Transform.SetParent(Transform, keepWorld: false);
        return _peers[name] = item.Add<NetworkPeer>();
    }
}
