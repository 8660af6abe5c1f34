/*
 * Ranks the lines of a Logger; LogTarget.LevelToString turns each level into its mark.
 */
namespace Runtime;

public enum LogLevel
{
    Debug,
    Info,
    Warnning,
    Error,
}
