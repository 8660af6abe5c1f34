/*
 * Places a text's letters in lines, left to right from 0, and works out the room they take.
 * Arrange walks the letters once, closing a line at a newline or when the next letter would pass
 * the room; Measure then adds the lines up. Each call refills the same two lists, so Letters and
 * Lines show only the latest arrangement.
 */
namespace Engine;

/// <summary>A letter in its place: the left end of its stretch of the line.</summary>
readonly record struct PlacedLetter(Glyph Glyph, float Size, float X, int Line, Color? Color)
{
    public float Width => Glyph.Advance * Size;
}

readonly record struct TextLine(float Width, float Ascent, float Descent);

/// <summary>Breaks letters into lines and measures them. It knows nothing of pixels, so a text takes the same room everywhere.</summary>
sealed class TextLines
{
    /// <summary>
    /// Slack for rounding in summed advances, so a text given just its own width as room stays on
    /// one line.
    /// </summary>
    const float Tolerance = 0.01f;

    readonly List<PlacedLetter> _letters = [];
    readonly List<TextLine> _lines = [];

    public IReadOnlyList<PlacedLetter> Letters => _letters;
    public IReadOnlyList<TextLine> Lines => _lines;
    public float Width { get; private set; }
    public float Height { get; private set; }

    /// <summary>Whether a single word was too long for its line.</summary>
    public bool HasBrokenWord { get; private set; }

    public void Arrange(List<Letter> letters, FontFace face, float fontSize, float lineSpacing, float room)
    {
        _letters.Clear();
        _lines.Clear();
        HasBrokenWord = false;
        var (start, lastBreak, x) = (0, -1, 0f);
        for (var i = 0; i < letters.Count; i++)
        {
            var letter = letters[i];
            if (letter.Code == '\n')
            {
                // The newline is stored too, which keeps _letters at the same indices as letters;
                // CloseLine and MoveDown count on that.
                _letters.Add(new(new(face, 0, 0), fontSize * letter.Scale, x, _lines.Count, null));
                CloseLine(start, i + 1, face, fontSize);
                (start, lastBreak, x) = (i + 1, -1, 0f);
                continue;
            }
            var glyph = face[letter.Code];
            var size = fontSize * letter.Scale;
            var width = glyph.Advance * size;
            // A space may hang past the edge, and a line takes at least one letter however narrow
            // the room.
            if (x + width > room + Tolerance && i > start && letter.Code != ' ')
            {
                HasBrokenWord |= lastBreak < 0;
                var next = lastBreak < 0 ? i : lastBreak;
                // Must come before MoveDown: it reads the old places, and the line it adds makes
                // _lines.Count the index of the next one. With letters 3 wide and a room of 10, "a
                // bcd" breaks at c: b moves from 6 to 0 and c lands at 3.
                CloseLine(start, next, face, fontSize);
                x = MoveDown(next, x);
                (start, lastBreak) = (next, -1);
            }
            _letters.Add(new(glyph, size, x, _lines.Count, letter.Color));
            x += width;
            if (BreaksAfter(letter.Code, i + 1 < letters.Count ? letters[i + 1].Code : 0))
                lastBreak = i + 1;
        }
        CloseLine(start, letters.Count, face, fontSize);
        Measure(lineSpacing);
    }

    // The letters of an unfinished word follow it to the next line.
    float MoveDown(int from, float end)
    {
        if (from == _letters.Count)
            return 0;
        var left = _letters[from].X;
        for (var i = from; i < _letters.Count; i++)
            _letters[i] = _letters[i] with { X = _letters[i].X - left, Line = _lines.Count };
        return end - left;
    }

    void CloseLine(int start, int end, FontFace face, float fontSize)
    {
        var (width, ascent, descent) = (0f, 0f, 0f);
        for (var i = start; i < end; i++)
        {
            var letter = _letters[i];
            ascent = Math.Max(ascent, face.Ascent * letter.Size);
            descent = Math.Max(descent, face.Descent * letter.Size);
            // Only visible letters widen the line, so trailing spaces don't count.
            if (letter.Width > 0 && !IsBlank(letter, face))
                width = letter.X + letter.Width;
        }
        // A line without letters, as in an empty text or after a final newline, gets its height
        // from the plain font size.
        if (ascent == 0)
            (ascent, descent) = (face.Ascent * fontSize, face.Descent * fontSize);
        _lines.Add(new(width, ascent, descent));
    }

    void Measure(float lineSpacing)
    {
        (Width, Height) = (0, 0);
        for (var i = 0; i < _lines.Count; i++)
        {
            var line = _lines[i];
            Width = Math.Max(Width, line.Width);
            Height += (line.Ascent + line.Descent) * (i + 1 < _lines.Count ? lineSpacing : 1f);
        }
    }

    static bool IsBlank(in PlacedLetter letter, FontFace face) => letter.Glyph == face[' '];

    /// <summary>
    /// An ideograph allows a break on either side, except before a closing mark, which stays with
    /// the ideograph it follows.
    /// </summary>
    static bool BreaksAfter(int code, int next) =>
        code is ' ' or '-' || IsIdeograph(code) && !IsClosing(next) || IsIdeograph(next) && !IsClosing(next);

    static bool IsIdeograph(int code) => code is >= 0x2E80 and <= 0x9FFF or >= 0xAC00 and <= 0xD7AF or >= 0xF900 and <= 0xFAFF or >= 0xFF00 and <= 0xFFEF or >= 0x20000;

    static bool IsClosing(int code) => code is 0x3001 or 0x3002 or 0xFF0C or 0xFF01 or 0xFF1F or 0xFF1A or 0xFF1B or 0xFF09 or 0x300D or 0x300F or 0x3011 or '.' or ',' or '!' or '?' or ')';
}
