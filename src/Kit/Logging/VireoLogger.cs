using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Kit;

/// <summary>
/// The log of the kit and of the features on it. Each line names the module that wrote it, errors also who has to mend them.
/// All lines reach the debug panel; the engine's log takes the lesser ones in development builds only.
/// </summary>
public static class VireoLogger
{
    /// <summary>By this the debug panel knows the lines that it was handed already.</summary>
    public const string Prefix = "[Vireo]";

    // In players' builds nobody reads the lesser lines, and to find out who writes one takes longer than all else about it.
    static bool IsRead => App.Current.Options.IsDevelopment || DebugPanel.Instance != null;

    [MethodImpl(MethodImplOptions.NoInlining)]
    public static void Log(object? message, EngineObject? context = null)
    {
        if (IsRead)
            Write(MessageType.Normal, $"{Prefix} [{MessageType.Normal}] [{Assembly()}] {message}", context: context);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    public static void LogWarning(object? message, EngineObject? context = null)
    {
        if (IsRead)
            Write(MessageType.Warning, $"{Prefix} [{MessageType.Warning}] [{Assembly()}] {message}", context: context);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    public static void LogError(object? message, TeamType ownership = TeamType.Unknown, EngineObject? context = null) =>
        Write(MessageType.Error, $"{Prefix} [{MessageType.Error}] [{Assembly()}] [{ownership}] {message}", ownership, context);

    [MethodImpl(MethodImplOptions.NoInlining)]
    public static void LogException(Exception exception, string message, TeamType ownership = TeamType.Unknown, EngineObject? context = null) =>
        Write(MessageType.CaughtException,
            $"{Prefix} [{MessageType.CaughtException}] [{Assembly()}] [{ownership}] {message}\n{exception}", ownership, context);

    [MethodImpl(MethodImplOptions.NoInlining)]
    public static void LogTimeTaken(object? message, TimeSpan taken)
    {
        if (IsRead)
            Write(MessageType.Stopwatch, $"{Prefix} [{MessageType.Normal}] [{Assembly()}] {message} {(long)taken.TotalMilliseconds} ms");
    }

    /// <summary>The module of a method on the way here, counted from this one; null where nobody knows.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    public static string? Assembly(int index = 2) =>
        new StackFrame(index).GetMethod()?.DeclaringType?.Assembly.GetName().Name;

    static void Write(MessageType type, string line, TeamType ownership = TeamType.Unknown, EngineObject? context = null)
    {
        var level = type switch
        {
            MessageType.Error or MessageType.CaughtException => JournalLevel.Error,
            MessageType.Warning => JournalLevel.Warning,
            _ => JournalLevel.Info,
        };
        if (level == JournalLevel.Error || App.Current.Options.IsDevelopment)
            App.Current.Journal.Write(level, line, context: context);
        if (DebugPanel.Instance is not { } panel)
            return;
        panel.CreateConsoleMessage(line, type);
        if (level == JournalLevel.Error && ownership == TeamType.GameDeveloper)
            panel.ShowBadIntegrationIndicator();
    }
}
