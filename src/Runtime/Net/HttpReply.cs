namespace Runtime;

/// <summary>What came back: a text, or why there is none. A connection that broke off may leave both.</summary>
public readonly record struct HttpReply(string? Text, Error? Error);
