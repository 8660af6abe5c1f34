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

    /// <summary>What the list shows. They change only together.</summary>
    readonly List<Line> _rows = [];

    /// <summary>How many messages have their rows.</summary>
    int _laidOut;
    bool _hasNews;

    /// <summary>The messages that its filters let through.</summary>
    internal string Copy() => string.Concat(_messages.Where(IsWanted).Select(static message => message.Text + "\n"));

    internal void Add(string text, MessageType type)
    {
        _messages.Add(new(text.Length > LongestMessage ? text[..LongestMessage] + "<message truncated>" : text, type));
        _hasNews = true;
        if (_messages.Count <= MostMessages)
            return;
        _messages.RemoveRange(0, MostMessages / 5);
        _laidOut = 0;
    }

    internal void Clear()
    {
        _messages.Clear();
        Refresh();
    }

    protected override void OnCreated()
    {
        foreach (var toggle in new[] { _normalToggle, _warningToggle, _errorToggle })
            toggle.Changed.Add(Refresh);
    }

    // Messages may come by the thousand; the list changes once a frame.
    protected override void OnFrame()
    {
        if (!_hasNews)
            return;
        _hasNews = false;
        var isAtEnd = _list.Count == 0 || _list.CellOf(_list.Count - 1) != null;
        if (_laidOut == 0)
            _rows.Clear();
        for (; _laidOut < _messages.Count; _laidOut++)
            if (IsWanted(_messages[_laidOut]))
                AddRows(_messages[_laidOut]);
        _list.Show(_rows.Count, ShowRow);
        if (isAtEnd)
            _list.JumpTo(Math.Max(0, _rows.Count - 1));
    }

    void Refresh()
    {
        (_laidOut, _hasNews) = (0, true);
        _list.Show(0, ShowRow);
    }

    bool IsWanted(Line message) => message.Type switch
    {
        MessageType.Normal or MessageType.Stopwatch => _normalToggle.IsOn,
        MessageType.Warning => _warningToggle.IsOn,
        _ => _errorToggle.IsOn,
    };

    void ShowRow(SceneObject cell, int i)
    {
        var text = cell.Get<Text>()!;
        (text.Value, text.Color) = (_rows[i].Text, ColorOf(_rows[i].Type));
    }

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
