/*
 * Passes each text to the game's log by its level; whatever is neither error nor warning goes to
 * Log.Dev.
 */
namespace Runtime;

/// <summary>The game's own log.</summary>
public sealed class DebuggerTarget : LogTarget
{
    public override void WriteLog(LogLevel level, string text)
    {
        if (level == LogLevel.Error)
            Log.Error(text);
        else if (level == LogLevel.Warnning)
            Log.Warn(text);
        else
            Log.Dev(text);
    }
}
