namespace Runtime;

/// <summary>Where the lines of a <see cref="Logger"/> go.</summary>
public abstract class LogTarget
{
    public abstract void WriteLog(LogLevel level, string text);

    /// <summary>The mark of a level in a line of text.</summary>
    public static string LevelToString(LogLevel level) => level switch
    {
        LogLevel.Debug => " [Debug] ",
        LogLevel.Info => " [Info] ",
        LogLevel.Warnning => " [Warn] ",
        LogLevel.Error => " [Error] ",
        _ => " [Unknown] ",
    };
}
