namespace Toolbox;

/// <summary>What a connection has to say.</summary>
/// <param name="Data">None for news about the connection itself.</param>
public readonly record struct MsgData(uint MsgID, Stream? Data);
