namespace Kit;

/// <summary>The log in the debug panel: the oldest message first, each as long as it is. It follows its end unless somebody has scrolled back.</summary>
public sealed class DebugConsole : Component
{
    const int LongestMessage = 98_000;

    /// <summary>A game that fails in every frame of a night still needs its memory in the morning.</summary>
    const int MostMessages = 5_000;

    /// <summary>What fits into a row. Rows of broad letters shrink a little.</summary>
    const int Columns = 50;

    [Authored] internal RecyclingGrid _list = null!;

    /// <summary>Which messages are shown and copied.</summary>
    [Authored] internal Toggle _normalToggle = null!;
    [Authored] internal Toggle _warningToggle = null!;
    [Authored] internal Toggle _errorToggle = null!;

    readonly List<Line> _messages = [];
    readonly List<Line> _rows = [];

    /// <summary>The messages that its filters let through.</summary>
    internal string Copy() => string.Concat(_messages.Where(IsWanted).Select(static message => message.Text + "\n"));

    internal void Add(string text, MessageType type)
    {
        var message = new Line(text.Length > LongestMessage ? text[..LongestMessage] + "<message truncated>" : text, type);
        _messages.Add(message);
        var isFull = _messages.Count > MostMessages;
        if (isFull)
            _messages.RemoveRange(0, MostMessages / 5);
        if (!IsRunning)
            return;
        if (isFull)
            Refresh();
        else if (IsWanted(message))
            Show(message);
    }

    internal void Clear()
    {
        _messages.Clear();
        Refresh();
    }

    /// <summary>Shows what has come while nobody could see it.</summary>
    internal void Refresh()
    {
        if (!IsRunning)
            return;
        _rows.Clear();
        foreach (var message in _messages)
            if (IsWanted(message))
                AddRows(message);
        ShowRows();
        ShowEnd();
    }

    protected override void OnCreated()
    {
        foreach (var toggle in new[] { _normalToggle, _warningToggle, _errorToggle })
            toggle.Changed.Add(Refresh);
    }

    bool IsWanted(Line message) => message.Type switch
    {
        MessageType.Normal or MessageType.Stopwatch => _normalToggle.IsOn,
        MessageType.Warning => _warningToggle.IsOn,
        _ => _errorToggle.IsOn,
    };

    void Show(Line message)
    {
        var isAtEnd = _rows.Count == 0 || _list.CellOf(_rows.Count - 1) != null;
        AddRows(message);
        ShowRows();
        if (isAtEnd)
            ShowEnd();
    }

    void ShowRows() => _list.Show(_rows.Count, (cell, i) =>
    {
        var text = cell.Get<Text>()!;
        (text.Value, text.Color) = (_rows[i].Text, ColorOf(_rows[i].Type));
    });

    void ShowEnd() => _list.JumpTo(Math.Max(0, _rows.Count - 1));

    void AddRows(Line message)
    {
        for (int start = 0, length; start < message.Text.Length; start += length)
        {
            length = LengthOfRow(message.Text.AsSpan(start));
            _rows.Add(message with { Text = message.Text.Substring(start, length).TrimEnd() });
        }
    }

    static int LengthOfRow(ReadOnlySpan<char> text)
    {
        var row = text[..Math.Min(text.Length, Columns + 1)];
        if (row.IndexOf('\n') is >= 0 and var end)
            return end + 1;
        if (text.Length <= Columns)
            return text.Length;
        // A long word is rather cut than left alone below half a row.
        return row.LastIndexOf(' ') is > Columns / 2 and var blank ? blank + 1 : Columns;
    }

    static Color ColorOf(MessageType type) => type switch
    {
        MessageType.Normal => Color.White,
        MessageType.Stopwatch => DebugColors.Green,
        MessageType.Warning => DebugColors.Yellow,
        _ => DebugColors.Red,
    };

    readonly record struct Line(string Text, MessageType Type);
}
