namespace Toolbox;

/// <summary>How messages travel. The values are stored in templates.</summary>
public enum NetworkProtocol
{
    /// <summary>Over datagrams, resent early: quicker than the other where packets get lost.</summary>
    KCP = 0,

    TCP = 1,
}
