namespace Runtime;

/// <summary>The base of the game's proxies.</summary>
public abstract class GameProxy(string proxyName) : Proxy(proxyName);
