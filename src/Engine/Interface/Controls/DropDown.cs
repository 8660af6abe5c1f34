namespace Engine;

/// <summary>Shows the chosen option, whose number is its value; a click opens the list of all.</summary>
public sealed class DropDown : ValueControl<int>, IClickable, ISelectable
{
    [Authored] internal List<string> _options = [];
    [Authored] internal Text? _caption;

    /// <summary>The list below it, closed at first; its row is copied for each option.</summary>
    [Authored] internal SceneObject? _list;

    /// <summary>A button with a text somewhere in it, in the list.</summary>
    [Authored] internal SceneObject? _row;

    readonly List<SceneObject> _rows = [];

    public IReadOnlyList<string> Options => _options;

    public bool IsOpen => _list.Exists() && _list.IsActiveSelf;

    public override void SetSilently(int value)
    {
        _value = Math.Clamp(value, 0, Math.Max(0, _options.Count - 1));
        ShowValue();
    }

    public void OnClick(Pointer pointer)
    {
        if (IsUsable && !IsOpen)
            Open();
        else
            Close();
    }

    public void OnDeselect() => Close();

    public void Open()
    {
        if (!_list.Exists() || !_row.Exists())
            return;
        // So that it hears of a touch elsewhere, whoever opened it.
        TouchDispatcher.Current.Select(Object);
        _list.SetActive(true);
        FillList();
        // Above all that comes later in the window.
        var canvas = _list.GetOrAdd<Canvas>();
        (canvas.SortsItself, canvas.SortingOrder) = (true, 1);
    }

    public void Close() => _list.OrNull()?.SetActive(false);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Close();
        ShowValue();
    }

    void ShowValue()
    {
        if (_caption.Exists())
            _caption.Value = _value < _options.Count ? _options[_value] : "";
    }

    void FillList()
    {
        _row!.SetActive(false);
        while (_rows.Count < _options.Count)
            _rows.Add(MakeRow(_rows.Count));
        for (var i = 0; i < _rows.Count; i++)
        {
            _rows[i].SetActive(i < _options.Count);
            if (i < _options.Count && _rows[i].GetInChildren<Text>() is { } text)
                text.Value = _options[i];
        }
    }

    SceneObject MakeRow(int index)
    {
        var row = _row!.Copy(_row.Transform.Parent);
        row.SetActive(true);
        row.GetInChildren<Button>()?.Clicked.Add(() =>
        {
            Value = index;
            Close();
        });
        return row;
    }
}
