using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Runtime;

/// <summary>
/// The log of everything above the engine: lines with a channel and a time. They go to the engine's journal and, once
/// <see cref="Init"/> has run, to the file of the day as well. Any thread may write.
/// </summary>
public static class Log
{
    const string Separator = "   ";

    /// <summary>Opens the file of the day in this folder. A log that can't be written never stops the game.</summary>
    public static void Init(string folder)
    {
        var path = Path.Combine(folder, string.Create(CultureInfo.InvariantCulture, $"KEM-{App.Current.Clock.LocalNow:yyyy-MM-dd}.log"));
        try
        {
            App.Current.State<DayFile>().Open(path);
            Journal.Info(path);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Journal.Warn($"The log file {path} can't be opened: {exception.Message}");
        }
    }

    public static void Info(params ReadOnlySpan<string?> parts) => Write(JournalLevel.Info, "INFO", parts);

    public static void InfoFormat([StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params ReadOnlySpan<object?> values) =>
        Info(Format(format, values));

    /// <summary>For the developers: what a player's report needs, but nobody else.</summary>
    public static void Dev(params ReadOnlySpan<string?> parts) => Write(JournalLevel.Info, "DEV", parts);

    public static void Warn(params ReadOnlySpan<string?> parts) => Write(JournalLevel.Warning, "WARN", parts);

    public static void WarnFormat([StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params ReadOnlySpan<object?> values) =>
        Warn(Format(format, values));

    public static void Error(params ReadOnlySpan<string?> parts) => Write(JournalLevel.Error, "ERROR", parts);

    public static void ErrorFormat([StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params ReadOnlySpan<object?> values) =>
        Error(Format(format, values));

    /// <summary>Goes to the file only.</summary>
    public static void Exception(params ReadOnlySpan<string?> parts) =>
        App.Current.State<DayFile>().WriteLine(Line("Exception", parts));

    static void Write(JournalLevel level, string channel, ReadOnlySpan<string?> parts)
    {
        var line = Line(channel, parts);
        App.Current.Journal.Write(level, line);
        App.Current.State<DayFile>().WriteLine(line);
    }

    static string Line(string channel, ReadOnlySpan<string?> parts) => string.Create(
        CultureInfo.InvariantCulture, $"[{channel} {App.Current.Clock.LocalNow:HH:mm:ss.fff}] {string.Join(Separator, parts)}");

    static string Format(string format, ReadOnlySpan<object?> values) =>
        string.Format(CultureInfo.InvariantCulture, format, values);

    sealed class DayFile : IDisposable
    {
        readonly Lock _lock = new();
        StreamWriter? _writer;

        // A second run of the same day, and a second window of the game, go on below what is there.
        public void Open(string path)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            var file = new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete);
            lock (_lock)
            {
                _writer?.Dispose();
                _writer = new(file) { AutoFlush = true };
            }
        }

        public void WriteLine(string line)
        {
            lock (_lock)
            {
                try
                {
                    _writer?.WriteLine(line);
                }
                catch (IOException)
                {
                    // The disk is full; the journal has the line.
                }
            }
        }

        public void Dispose()
        {
            lock (_lock)
            {
                _writer?.Dispose();
                _writer = null;
            }
        }
    }
}
