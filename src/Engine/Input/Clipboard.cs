namespace Engine;

/// <summary>What was last copied. The window connects it with the system's; without one it is the application's own.</summary>
public sealed class Clipboard
{
    string _own = "";

    public static Clipboard Current => App.Current.State<Clipboard>();

    public string Text
    {
        get => Read?.Invoke() ?? _own;
        set
        {
            _own = value;
            Write?.Invoke(value);
        }
    }

    /// <summary>The way to the system's clipboard.</summary>
    internal Func<string?>? Read { get; set; }
    internal Action<string>? Write { get; set; }
}
