namespace Engine;

public enum InputKind
{
    Any,
    Number,

    /// <summary>Shows dots in place of the letters.</summary>
    Password,
}

/// <summary>
/// A line in which the player types while it is selected. What stands there is marked at first, so that another text takes
/// its place; escape brings it back.
/// </summary>
public sealed class InputField : ValueControl<string>, ISelectable
{
    [Authored] internal Text? _text;

    /// <summary>Seen while nothing is written.</summary>
    [Authored] internal SceneObject? _hint;
    [Authored] internal InputKind _kind;

    /// <summary>The most letters it takes; 0 for any number.</summary>
    [Authored] internal int _limit;
    [Authored] internal BoundEvent _ended = new();

    Caret? _caret;
    int _place;
    bool _isMarked;
    string _before = "";
    double _typedAt;

    public InputField() => (_value, _pressedScale) = ("", 1f);

    /// <summary>The player pressed enter or went elsewhere.</summary>
    public BoundEvent Ended => _ended;

    public bool IsSelected { get; private set; }

    int Previous => _place - (_place > 1 && char.IsSurrogatePair(_value, _place - 2) ? 2 : 1);
    int Next => _place + (_place < _value.Length && char.IsSurrogatePair(_value, _place) ? 2 : 1);

    public override void SetSilently(string value)
    {
        _value = Shortened(value, _limit > 0 ? _limit : value.Length);
        _place = Math.Min(_place, _value.Length);
        ShowValue();
    }

    public void OnSelect()
    {
        if (!IsUsable || !_text.Exists())
            return;
        (IsSelected, _isMarked, _before, _place) = (true, true, _value, _value.Length);
        _caret ??= new(_text);
        _typedAt = App.Current.Clock.UnscaledNow;
        ShowValue();
    }

    /// <summary>Another touch takes the mark away.</summary>
    public override void OnPress(Pointer pointer)
    {
        base.OnPress(pointer);
        if (IsSelected && App.Current.Clock.UnscaledNow > _typedAt)
            MoveTo(_value.Length);
    }

    public void OnDeselect()
    {
        if (!IsSelected)
            return;
        IsSelected = false;
        ShowValue();
        _ended.Raise();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // One line of plain letters; a long one shrinks rather than leave the field.
        if (_text.Exists())
            (_text.Wraps, _text.ReadsTags, _text.SmallestSize) = (false, false, _text.FontSize / 2);
        ShowValue();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (!IsSelected)
            return;
        IsSelected = false;
        TouchDispatcher.Current.Select(null);
    }

    protected override void OnFrame()
    {
        if (!IsSelected || !IsUsable)
            return;
        var input = Input.Current;
        if (input.Typed.Length > 0)
            Insert(input.Typed);
        var isCommand = input.IsDown(Key.LeftControl) || input.IsDown(Key.RightControl);
        if (isCommand && input.WasPressed(Key.V))
            Insert(Device.Current.Clipboard.Text);
        if (isCommand && input.WasPressed(Key.A))
            Mark();
        if (isCommand && _isMarked && _kind != InputKind.Password && (input.WasPressed(Key.C) || input.WasPressed(Key.X)))
        {
            Device.Current.Clipboard.Text = _value;
            if (input.WasPressed(Key.X))
                Remove(0);
        }
        if (input.WasPressed(Key.Backspace) && _place > 0)
            Remove(Previous);
        if (input.WasPressed(Key.Delete) && (_isMarked || _place < _value.Length))
            Remove(_place);
        if (input.WasPressed(Key.Left))
            MoveTo(Previous);
        if (input.WasPressed(Key.Right))
            MoveTo(Next);
        if (input.WasPressed(Key.Home))
            MoveTo(0);
        if (input.WasPressed(Key.End))
            MoveTo(_value.Length);
        if (input.WasPressed(Key.Escape))
            Value = _before;
        if (input.WasPressed(Key.Enter) || input.WasPressed(Key.Escape))
            TouchDispatcher.Current.Select(null);
        _caret?.Blink(App.Current.Clock.UnscaledNow - _typedAt);
    }

    void Insert(string typed)
    {
        typed = string.Concat(typed.Where(Takes));
        if (typed == "")
            return;
        var (kept, place) = _isMarked ? ("", 0) : (_value, _place);
        if (_limit > 0)
            typed = Shortened(typed, Math.Max(0, _limit - kept.Length));
        Value = kept.Insert(place, typed);
        MoveTo(place + typed.Length);
    }

    bool Takes(char letter) => !char.IsControl(letter) && !Markup.IsInvisible(letter) && (_kind != InputKind.Number || char.IsAsciiDigit(letter) || letter == '-');

    // Some signs take two places in a text; half of one is none.
    static string Shortened(string text, int length) =>
        text.Length <= length ? text : text[..(length > 0 && char.IsSurrogatePair(text, length - 1) ? length - 1 : length)];

    void Remove(int place)
    {
        Value = _isMarked ? "" : _value.Remove(place, char.IsSurrogatePair(_value, place) ? 2 : 1);
        MoveTo(place);
    }

    void Mark()
    {
        MoveTo(_value.Length);
        _isMarked = true;
        ShowCaret();
    }

    void MoveTo(int place)
    {
        (_isMarked, _place) = (false, Math.Clamp(place, 0, _value.Length));
        _typedAt = App.Current.Clock.UnscaledNow;
        ShowCaret();
    }

    void ShowValue()
    {
        if (_text.Exists())
            _text.Value = _kind == InputKind.Password ? new('•', LettersIn(_value)) : _value;
        _hint.OrNull()?.SetActive(_value.Length == 0 && !IsSelected);
        ShowCaret();
    }

    void ShowCaret()
    {
        if (!_text.Exists())
            return;
        if (!IsSelected)
            _caret?.Hide();
        else if (_isMarked && _text.LetterCount > 0)
            _caret?.Mark();
        else
            _caret?.Show(LettersIn(_value.AsSpan(0, _place)));
    }

    static int LettersIn(ReadOnlySpan<char> text)
    {
        var letters = 0;
        foreach (var part in text)
            if (!char.IsLowSurrogate(part))
                letters++;
        return letters;
    }
}
