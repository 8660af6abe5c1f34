namespace Kit;

/// <summary>Lines of the debug panel below a title, which opens and closes them.</summary>
sealed class DebugSection(string title, Action changed)
{
    readonly List<Action<DebugLine>> _lines = [];

    public string Title => title;
    public bool IsOpen { get; set; }

    /// <param name="showIn">Fills whichever line of the screen comes to show it, each time anew.</param>
    public void Add(Action<DebugLine> showIn) => _lines.Add(showIn);

    /// <summary>Adds what there is to see of it now.</summary>
    public void List(List<Action<DebugLine>> seen)
    {
        seen.Add(ShowTitle);
        if (IsOpen)
            seen.AddRange(_lines);
    }

    void ShowTitle(DebugLine line) => line.ShowTitle(title, IsOpen, Turn);

    void Turn()
    {
        IsOpen = !IsOpen;
        changed();
    }
}
