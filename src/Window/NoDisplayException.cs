namespace Window;

/// <summary>There is no screen on which a window could open; the message says why in one line.</summary>
public sealed class NoDisplayException(string message) : Exception(message);
