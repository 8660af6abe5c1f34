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
/// its place; escape brings it back. A click puts the caret between two letters, and the mouse marks those that it is drawn over.
/// </summary>
public sealed class InputField : ValueControl<string>, ISelectable, IDraggable
{
    [Authored] internal Text? _text;

    /// <summary>Seen while nothing is written.</summary>
    [Authored] internal SceneObject? _hint;
    [Authored] internal InputKind _kind;

    /// <summary>The most letters it takes; 0 for any number.</summary>
    [Authored] internal int _limit;
    [Authored] internal BoundEvent _ended = new();

    Caret? _caret;

    /// <summary>Where the caret stands, and where the mark ends that begins there. Both are the same when nothing is marked.</summary>
    int _place;
    int _end;
    int _touched;
    string _before = "";
    double _typedAt;

    public InputField() => (_value, _pressedScale) = ("", 1f);

    /// <summary>The player pressed enter or went elsewhere.</summary>
    public BoundEvent Ended => _ended;

    public bool IsSelected { get; private set; }

    bool IsMarked => _place != _end;
    (int First, int End) Marked => (Math.Min(_place, _end), Math.Max(_place, _end));
    int Previous => _place == 0 ? 0 : _place - (_place > 1 && char.IsSurrogatePair(_value, _place - 2) ? 2 : 1);
    int Next => _place == _value.Length ? _place : _place + SizeAt(_place);

    public override void SetSilently(string value)
    {
        _value = Shortened(value, _limit > 0 ? _limit : value.Length);
        (_place, _end) = (Math.Min(_place, _value.Length), Math.Min(_end, _value.Length));
        ShowValue();
    }

    public void OnSelect()
    {
        if (!IsUsable || !_text.Exists())
            return;
        (IsSelected, _before, _end, _place) = (true, _value, 0, _value.Length);
        _caret ??= new(_text);
        _typedAt = App.Current.Clock.UnscaledNow;
        ShowValue();
    }

    /// <summary>The touch that selects it leaves all marked.</summary>
    public override void OnPress(Pointer pointer)
    {
        base.OnPress(pointer);
        _touched = PlaceAt(pointer);
        if (IsSelected && App.Current.Clock.UnscaledNow > _typedAt)
            MoveTo(_touched);
    }

    /// <summary>Other ways belong to the list in which it may lie.</summary>
    public bool Follows(Vector2 way) => Math.Abs(way.X) > Math.Abs(way.Y);

    public void OnDrag(Pointer pointer)
    {
        if (IsSelected)
            Mark(_touched, PlaceAt(pointer));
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
        // The system types nothing while Ctrl is held: a letter beside it came right after.
        if (input.Typed.Length > 0)
            Insert(input.Typed);
        else if (input.IsDown(Key.LeftControl) || input.IsDown(Key.RightControl))
            Obey(input);
        if (input.WasPressed(Key.Backspace))
            Remove(Previous);
        if (input.WasPressed(Key.Delete))
            Remove(Next);
        if (input.WasPressed(Key.Left))
            Go(IsMarked ? Marked.First : Previous, Previous);
        if (input.WasPressed(Key.Right))
            Go(IsMarked ? Marked.End : Next, Next);
        if (input.WasPressed(Key.Home))
            Go(0, 0);
        if (input.WasPressed(Key.End))
            Go(_value.Length, _value.Length);
        if (input.WasPressed(Key.Escape))
            Value = _before;
        if (input.WasPressed(Key.Enter) || input.WasPressed(Key.Escape))
            TouchDispatcher.Current.Select(null);
        _caret?.Blink(App.Current.Clock.UnscaledNow - _typedAt);
    }

    void Obey(Input input)
    {
        if (input.WasPressed(Key.V))
            Paste().Forget();
        if (input.WasPressed(Key.A))
            Mark(0, _value.Length);
        if (!IsMarked || _kind == InputKind.Password || !input.WasPressed(Key.C) && !input.WasPressed(Key.X))
            return;
        Device.Current.Clipboard.Text = _value[Marked.First..Marked.End];
        if (input.WasPressed(Key.X))
            Remove(_place);
    }

    async Task Paste()
    {
        var text = await Device.Current.Clipboard.Read();
        if (IsSelected && IsUsable)
            Insert(text);
    }

    void Insert(string typed)
    {
        typed = string.Concat(typed.Where(Takes));
        if (typed == "")
            return;
        var (first, end) = Marked;
        var kept = _value.Remove(first, end - first);
        if (_limit > 0)
            typed = Shortened(typed, Math.Max(0, _limit - kept.Length));
        Value = kept.Insert(first, typed);
        MoveTo(first + typed.Length);
    }

    bool Takes(char letter) => !char.IsControl(letter) && !Markup.IsInvisible(letter) && (_kind != InputKind.Number || char.IsAsciiDigit(letter) || letter == '-');

    // Some signs take two places in a text; half of one is none.
    static string Shortened(string text, int length) =>
        text.Length <= length ? text : text[..(length > 0 && char.IsSurrogatePair(text, length - 1) ? length - 1 : length)];

    int SizeAt(int place) => char.IsSurrogatePair(_value, place) ? 2 : 1;

    /// <summary>Removes what is marked or, when nothing is, what lies between the caret and this place.</summary>
    void Remove(int place)
    {
        var (first, end) = IsMarked ? Marked : (Math.Min(place, _place), Math.Max(place, _place));
        if (first == end)
            return;
        Value = _value.Remove(first, end - first);
        MoveTo(first);
    }

    /// <summary>Moves the caret. With the shift key held, the mark grows along.</summary>
    void Go(int place, int placeWithShift)
    {
        if (Input.Current.IsDown(Key.LeftShift) || Input.Current.IsDown(Key.RightShift))
            Mark(_end, placeWithShift);
        else
            MoveTo(place);
    }

    void MoveTo(int place) => Mark(place, place);

    /// <param name="place">Where the caret is then.</param>
    void Mark(int end, int place)
    {
        (_end, _place) = (Math.Clamp(end, 0, _value.Length), Math.Clamp(place, 0, _value.Length));
        _typedAt = App.Current.Clock.UnscaledNow;
        ShowCaret();
    }

    int PlaceAt(Pointer pointer)
    {
        if (!_text.Exists() || pointer.Camera is not { } camera || !_text.Rect.TryFromScreen(camera, pointer.Position, out var point))
            return _value.Length;
        var place = 0;
        for (var letter = 0; letter < _text.LetterCount && place < _value.Length && _text.LetterRect(letter).Center.X < point.X; letter++)
            place += SizeAt(place);
        return place;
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
        else if (IsMarked && _text.LetterCount > 0)
            _caret?.Mark(LettersIn(_value.AsSpan(0, Marked.First)), LettersIn(_value.AsSpan(0, Marked.End)));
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
