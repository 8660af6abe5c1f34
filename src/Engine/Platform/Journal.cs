namespace Engine;

public enum JournalLevel { Info, Warning, Error }

/// <param name="StackTrace">Where an error came from; empty for lesser entries.</param>
public readonly record struct JournalEntry(DateTimeOffset Time, JournalLevel Level, string Text, Exception? Exception, string StackTrace)
{
    public override string ToString() => $"{Level}: {Text}";
}

/// <summary>
/// The engine's log. Every line reaches the listeners, from any thread; the program decides where they end up.
/// </summary>
public sealed class Journal(TimeProvider time)
{
    public event Action<JournalEntry>? Written;

    public static void Info(string text) => App.Current.Journal.Write(JournalLevel.Info, text);
    public static void Warn(string text) => App.Current.Journal.Write(JournalLevel.Warning, text);
    public static void Error(string text) => App.Current.Journal.Write(JournalLevel.Error, text);
    public static void Error(Exception exception, string? text = null) =>
        App.Current.Journal.Write(JournalLevel.Error, text ?? exception.Message, exception);

    public void Write(JournalLevel level, string text, Exception? exception = null) =>
        Written?.Invoke(new(time.GetLocalNow(), level, text, exception, level == JournalLevel.Error ? exception?.StackTrace ?? Environment.StackTrace : ""));

    /// <summary>Runs an action whose failure must not stop its caller.</summary>
    public void Guard(Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            Write(JournalLevel.Error, exception.Message, exception);
        }
    }
}
