namespace Engine;

public enum JournalLevel { Info, Warning, Error }

/// <param name="StackTrace">Where an error came from; empty for lesser entries.</param>
/// <param name="Context">The object that the entry is about, if it names one.</param>
public readonly record struct JournalEntry(
    DateTimeOffset Time, JournalLevel Level, string Text, Exception? Exception, string StackTrace, EngineObject? Context)
{
    public override string ToString() => $"{Level}: {Text}";
}

/// <summary>
/// The engine's log. Every line reaches the listeners, from any thread; the program decides where they end up.
/// </summary>
public sealed class Journal(TimeProvider time)
{
    public event Action<JournalEntry>? Written;

    public static void Info(string text, EngineObject? context = null) =>
        App.Current.Journal.Write(JournalLevel.Info, text, context: context);

    public static void Warn(string text, EngineObject? context = null) =>
        App.Current.Journal.Write(JournalLevel.Warning, text, context: context);

    public static void Error(string text, EngineObject? context = null) =>
        App.Current.Journal.Write(JournalLevel.Error, text, context: context);

    public static void Error(Exception exception, string? text = null, EngineObject? context = null) =>
        App.Current.Journal.Write(JournalLevel.Error, text ?? exception.Message, exception, context);

    public void Write(JournalLevel level, string text, Exception? exception = null, EngineObject? context = null)
    {
        var stackTrace = level == JournalLevel.Error ? exception?.StackTrace ?? Environment.StackTrace : "";
        Written?.Invoke(new(time.GetLocalNow(), level, text, exception, stackTrace, context));
    }

    /// <summary>Runs an action whose failure must not stop its caller. False when it failed.</summary>
    public bool Guard(Action action) => Guard(static action => action(), action);

    public bool Guard<T>(Action<T> action, T argument)
    {
        try
        {
            action(argument);
            return true;
        }
        catch (Exception exception)
        {
            Write(JournalLevel.Error, exception.Message, exception);
            return false;
        }
    }

    /// <summary>Calls every listener, though others fail. False when one did.</summary>
    public bool Tell<TListener>(TListener? listeners, Action<TListener> call) where TListener : Delegate
    {
        var isHeard = true;
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            isHeard &= Guard(call, listener);
        return isHeard;
    }
}
