namespace Kit;

/// <summary>The kinds of lines by which the debug panel files its console.</summary>
public enum MessageType { Normal, Warning, Error, Stopwatch, CaughtException, UnhandledError }
