/*
 * Shows a text in a rectangle by reading it into letters, breaking these into lines and adding one
 * textured quad for each visible letter to a mesh. ReadLetters fills the letters and Arrange the
 * lines; both keep their results until the text or the room changes, so whatever uses the lines
 * calls Arrange first. Arrange also shrinks the text if that is allowed and evens out centred
 * lines. MakeMesh then takes pictures from the glyph atlas and adds shadow, outline and letters in
 * that order. Setters that affect the lines go through MarkTextChanged, which makes the kept
 * results invalid.
 */
namespace Engine;

/// <summary>Writes in its rectangle. Tags like &lt;color=#ff0000&gt; and &lt;size=30&gt; change the look of a part.</summary>
public sealed class Text : Graphic, ILayoutSize
{
    /// <summary>
    /// The room given to lines that must not wrap.
    /// </summary>
    const float Unlimited = 1e6f;

    [Authored] internal string _value = "";
    [Authored] internal Font? _font;
    [Authored] internal float _fontSize = 32f;
    [Authored] internal Alignment _alignment = Alignment.Center;
    [Authored] internal bool _wraps = true;
    [Authored] internal float _smallestSize;
    [Authored] internal float _lineSpacing = 1f;
    [Authored] internal bool _readsTags = true;
    [Authored] internal float _outline;
    [Authored] internal Color _outlineColor = Color.Black;
    [Authored] internal Vector2 _shadow;
    [Authored] internal Color _shadowColor = new(0, 0, 0, 0.5f);
    [Authored] internal TextLook? _look;

    readonly List<Letter> _letters = [];
    readonly TextLines _lines = new();
    /// <summary>
    /// Scratch lines for measuring. Preferred, Fits and Balance overwrite them, so nothing may rely
    /// on them after another call, while the shown lines change only in Arrange and Balance.
    /// </summary>
    readonly TextLines _trial = new();
    Matrix3x2[]? _moves;
    /// <summary>
    /// The room that the shown lines were made for; -1 means that they have to be made again.
    /// </summary>
    Vector2 _arrangedFor = new(-1);
    float _arrangedSize;
    bool _isRead;

    // A label lets touches through to what it stands on.
    public Text() => _isTouchable = false;

    public string Value
    {
        get => _value;
        set
        {
            // Null becomes empty before it is compared and stored, since IsVisible asks for the
            // length.
            value ??= "";
            if (_value == value)
                return;
            _value = value;
            MarkTextChanged();
        }
    }

    public Font? Font { get => _font; set => ChangeText(ref _font, value); }
    public float FontSize { get => _fontSize; set => ChangeText(ref _fontSize, value); }
    public Alignment Alignment { get => _alignment; set => ChangeText(ref _alignment, value); }

    /// <summary>Whether long lines go on in the next one.</summary>
    public bool Wraps { get => _wraps; set => ChangeText(ref _wraps, value); }

    /// <summary>Above 0, a text too large for its rectangle shrinks down to this size.</summary>
    public float SmallestSize { get => _smallestSize; set => ChangeText(ref _smallestSize, value); }

    /// <summary>The distance of the lines; 1 is the font's own.</summary>
    public float LineSpacing { get => _lineSpacing; set => ChangeText(ref _lineSpacing, value); }

    public bool ReadsTags { get => _readsTags; set => ChangeText(ref _readsTags, value); }

    /// <summary>How far the outline reaches out; 0 for none.</summary>
    public float Outline { get => _outline; set => Change(ref _outline, value); }
    /// <summary>
    /// Outline and shadow don't affect how lines break, so their setters avoid ChangeText, which
    /// would have the text read again and the moves of its letters dropped.
    /// </summary>
    public Color OutlineColor { get => _outlineColor; set => Change(ref _outlineColor, value); }

    /// <summary>Where the shadow lies, seen from the letters; zero for none.</summary>
    public Vector2 Shadow { get => _shadow; set => Change(ref _shadow, value); }
    public Color ShadowColor { get => _shadowColor; set => Change(ref _shadowColor, value); }

    /// <summary>An outline and a shadow that take the place of its own.</summary>
    public TextLook? Look { get => _look.OrNull(); set => Change(ref _look, value); }

    /// <summary>The room it takes with its present width.</summary>
    public Vector2 PreferredSize => new(Preferred(LayoutAxis.Horizontal), Preferred(LayoutAxis.Vertical));

    /// <summary>The size that is really used, after shrinking.</summary>
    public float ShownSize
    {
        get
        {
            Arrange();
            return _arrangedSize;
        }
    }

    public int LineCount
    {
        get
        {
            Arrange();
            return _lines.Lines.Count;
        }
    }

    /// <summary>The number of letters, blanks and line feeds; tags don't count.</summary>
    public int LetterCount
    {
        get
        {
            Arrange();
            return _lines.Letters.Count;
        }
    }

    internal override bool IsVisible => base.IsVisible && _value.Length > 0;

    /// <summary>
    /// Only the alpha of the text's colour is passed here; the mesh holds the rest. That is why
    /// OnColorChanged leaves the mesh alone when nothing but the alpha differs, as in a fade.
    /// </summary>
    private protected override Color Tint => new(1, 1, 1, _color.A);

    private protected override bool IsSnapped => true;

    /// <summary>
    /// A mesh refers to places in the atlas, and these become invalid when the atlas starts over
    /// and raises its generation.
    /// </summary>
    private protected override int MeshVersion => App.Current.State<GlyphAtlas>().Generation;

    FontFace Face => FontSet.Current.FaceOf(_font);

    /// <summary>Whether a letter can be seen, unlike a blank.</summary>
    public bool IsLetterVisible(int index)
    {
        Arrange();
        // One index serves both lists, so TextLines has to keep exactly one placed letter for each
        // letter read, in the same order.
        return _lines.Letters[index].Width > 0 && _letters[index].Code is not (' ' or '\n');
    }

    /// <summary>The room of a letter, seen from the pivot: its stretch of the line, as high as the line.</summary>
    public Rect LetterRect(int index)
    {
        Arrange();
        var letter = _lines.Letters[index];
        var pen = PenOf(letter);
        var line = _lines.Lines[letter.Line];
        return new(pen.X, pen.Y - line.Descent, letter.Width, line.Ascent + line.Descent);
    }

    /// <summary>Moves, turns or scales one letter, with its outline and shadow, until the text changes.</summary>
    public void MoveLetter(int index, Matrix3x2 move)
    {
        if (_moves == null || _moves.Length < LetterCount)
        {
            Array.Resize(ref _moves, LetterCount);
            // A new matrix is all zeros and would collapse its letter to a point, so the letters
            // that aren't moved need the identity.
            Array.Fill(_moves, Matrix3x2.Identity);
        }
        _moves[index] = move;
        MarkMeshChanged();
    }

    public float Minimum(LayoutAxis axis) => 0;

    /// <summary>
    /// Measures at the full font size, without shrinking. The height depends on the present width
    /// when the text wraps; the width is always that of unbroken lines.
    /// </summary>
    public float Preferred(LayoutAxis axis)
    {
        ReadLetters();
        var room = axis == LayoutAxis.Vertical && _wraps ? Rect.Size.X : Unlimited;
        _trial.Arrange(_letters, Face, _fontSize, _lineSpacing, room);
        // Rounded up, or the last word might not fit the very width that was measured for it.
        return MathF.Ceiling(axis == LayoutAxis.Horizontal ? _trial.Width : _trial.Height);
    }

    private protected override void OnColorChanged(Color old)
    {
        if (old.WithAlpha(1) != _color.WithAlpha(1))
            MarkMeshChanged();
    }

    protected override void MakeMesh(FlatMesh mesh, float pixelsPerUnit)
    {
        Arrange();
        // A look gives its outline and shadow as shares of the used size, so they shrink with the
        // text: 0.1 at size 30 reaches out 3. The text's own values are taken as they are.
        if (Look is { } look)
            AddEdges(mesh, pixelsPerUnit, look.Outline * _arrangedSize, look.OutlineColor, look.Shadow * _arrangedSize, look.ShadowColor);
        else
            AddEdges(mesh, pixelsPerUnit, _outline, _outlineColor, _shadow, _shadowColor);
        AddLetters(mesh, pixelsPerUnit, 0, default, null);
    }

    void AddEdges(FlatMesh mesh, float pixelsPerUnit, float outline, Color outlineColor, Vector2 shadow, Color shadowColor)
    {
        // The shadow is as fat as the outlined letter, or the outline would hide more of it.
        if (shadow != Vector2.Zero)
            AddLetters(mesh, pixelsPerUnit, outline, shadow, shadowColor);
        if (outline > 0)
            AddLetters(mesh, pixelsPerUnit, outline, default, outlineColor);
    }

    void AddLetters(FlatMesh mesh, float pixelsPerUnit, float outline, Vector2 offset, Color? color)
    {
        var atlas = App.Current.State<GlyphAtlas>();
        var (letters, unit) = (_lines.Letters, 1f / pixelsPerUnit);
        for (var i = 0; i < letters.Count; i++)
        {
            var letter = letters[i];
            // Skipped letters still count in i, which keeps the moves with their letters.
            if (letter.Width <= 0)
                continue;
            var pen = (PenOf(letter) + offset) * pixelsPerUnit;
            // The pen snaps to quarters of a pixel across and to whole pixels upwards. At 10.3 it
            // gets 41 steps, which is pixel 10 and step 1. Rounding down keeps the step between 0
            // and 3 left of the pivot too: -0.3 gives -1 step, which is pixel -1 and step 3.
            var steps = (int)MathF.Round(pen.X * GlyphAtlas.StepsPerPixel);
            var pixel = (int)MathF.Floor((float)steps / GlyphAtlas.StepsPerPixel);
            var picture = atlas.Find(letter.Glyph, letter.Size * pixelsPerUnit, outline * pixelsPerUnit, steps - pixel * GlyphAtlas.StepsPerPixel, out var scale);
            if (picture.Texture == null)
                continue;
            // The atlas draws very large letters smaller and returns the factor in scale, so both
            // offset and size have to be multiplied by it.
            var corner = new Vector2(pixel, MathF.Round(pen.Y)) + picture.Offset * scale;
            var place = new Rect(corner.X * unit, corner.Y * unit, picture.Size.X * scale * unit, picture.Size.Y * scale * unit);
            mesh.Use(picture.Texture);
            // Shadow and outline have one colour for all letters. Otherwise a tag's colour keeps
            // its own alpha, and the text's colour goes in opaque because Tint already carries its
            // alpha.
            AddLetter(mesh, place, picture.Uv, color ?? (letter.Color ?? _color).WithAlpha(letter.Color?.A ?? 1), _moves == null ? Matrix3x2.Identity : _moves[i]);
        }
    }

    static void AddLetter(FlatMesh mesh, Rect place, Rect uv, Color color, in Matrix3x2 move)
    {
        if (move.IsIdentity)
        {
            mesh.AddRect(place, uv, color);
            return;
        }
        // Corners run from the lower left over the top to the lower right. Rows of the texture
        // count downwards while the rectangle's Y grows upwards, so the lower corners take the
        // larger V.
        mesh.AddQuad(
            new(Vector2.Transform(place.Min, move), new(uv.X, uv.Max.Y), color),
            new(Vector2.Transform(new(place.X, place.Max.Y), move), uv.Min, color),
            new(Vector2.Transform(place.Max, move), new(uv.Max.X, uv.Y), color),
            new(Vector2.Transform(new(place.Max.X, place.Y), move), uv.Max, color));
    }

    /// <summary>
    /// Finds where a letter stands on its baseline. The alignment shares out the space left over: a
    /// line of 120 in a width of 200 begins 40 further right when centred. If the text is higher
    /// than its rectangle, that space is negative and a centred text sticks out equally above and
    /// below.
    /// </summary>
    Vector2 PenOf(in PlacedLetter letter)
    {
        var rect = Rect.Rect;
        var line = _lines.Lines[letter.Line];
        var left = rect.X + (rect.Width - line.Width) * _alignment.Share(LayoutAxis.Horizontal);
        var top = rect.Max.Y - (rect.Height - _lines.Height) * _alignment.Share(LayoutAxis.Vertical);
        for (var i = 0; i < letter.Line; i++)
            top -= (_lines.Lines[i].Ascent + _lines.Lines[i].Descent) * _lineSpacing;
        return new(left + letter.X, top - line.Ascent);
    }

    void Arrange()
    {
        var room = Rect.Size;
        if (_isRead && room == _arrangedFor)
            return;
        ReadLetters();
        _arrangedFor = room;
        _arrangedSize = _smallestSize > 0 ? LargestFitting(room) : _fontSize;
        Break(_lines, _arrangedSize, room.X);
        // Left or right alignment keeps its lines as they broke, and a word already broken leaves
        // no narrower width worth trying.
        if (_wraps && _lines is { Lines.Count: > 1, HasBrokenWord: false } && _alignment.Share(LayoutAxis.Horizontal) == 0.5f)
            Balance();
    }

    // Centred lines are about equally long, so that no word stands alone below the others.
    void Balance()
    {
        var (tooNarrow, fits) = (_lines.Width / 2, _lines.Width);
        while (fits - tooNarrow > _arrangedSize / 4)
        {
            var middle = (tooNarrow + fits) / 2;
            Break(_trial, _arrangedSize, middle);
            if (_trial.Lines.Count == _lines.Lines.Count && !_trial.HasBrokenWord)
                fits = middle;
            else
                tooNarrow = middle;
        }
        // The last trial may have been a refused width, so the lines are made again with the one
        // that fits.
        Break(_lines, _arrangedSize, fits);
    }

    float LargestFitting(Vector2 room)
    {
        if (Fits(_fontSize, room))
            return _fontSize;
        // The smallest size is never tested and is returned even if the text is still too large
        // for it. Min covers a smallest size above the font size: the loop is then skipped and the
        // font size stays. From 16 to 32 it takes five tries to come within 0.5.
        var (fits, tooLarge) = (Math.Min(_smallestSize, _fontSize), _fontSize);
        while (tooLarge - fits > 0.5f)
        {
            var middle = (fits + tooLarge) / 2;
            if (Fits(middle, room))
                fits = middle;
            else
                tooLarge = middle;
        }
        return fits;
    }

    bool Fits(float size, Vector2 room)
    {
        Break(_trial, size, room.X);
        // Half a unit of tolerance keeps small differences in measuring from shrinking a text that
        // fits.
        return _trial.Height <= room.Y + 0.5f && _trial.Width <= room.X + 0.5f && !_trial.HasBrokenWord;
    }

    void Break(TextLines lines, float size, float room) =>
        lines.Arrange(_letters, Face, size, _lineSpacing, _wraps ? room : Unlimited);

    void ReadLetters()
    {
        if (_isRead)
            return;
        Markup.Read(_value, _fontSize, _readsTags, _letters);
        _isRead = true;
        // Preferred may read a changed text before Arrange does. Without this, Arrange would find
        // the text read and the room unchanged, and keep the lines of the old text.
        _arrangedFor = new(-1);
    }

    void ChangeText<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkTextChanged();
    }

    void MarkTextChanged()
    {
        _isRead = false;
        // Moves belong to letters by index, and the indices may mean other letters now.
        _moves = null;
        MarkMeshChanged();
        if (IsRunning)
            LayoutPass.Current.Mark(Rect);
    }
}
