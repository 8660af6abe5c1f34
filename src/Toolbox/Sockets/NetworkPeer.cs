using System.Globalization;
using Runtime;

namespace Toolbox;

/// <summary>Publishes what a server says on the bus of the application, each message under its number.</summary>
public sealed class NetworkPeer : NetworkPeerBase
{
    protected override void ProcessStream(uint msgid, Stream? stream) =>
        CrossCtxEvtManager.PubEvt(msgid.ToString(CultureInfo.InvariantCulture), stream);
}
