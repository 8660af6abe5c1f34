namespace Engine;

/// <summary>Shows in a text where the next letter will come, or which ones it will take the place of.</summary>
sealed class Caret(Text text)
{
    const float BlinkSeconds = 0.5f;
    const float Width = 3f;
    const float MarkOpacity = 0.25f;

    readonly Image _image = text.Object.AddChild("caret", RectTransform.At(0, 0, Width, text.FontSize * 1.1f))
        .Add<Image>(image => (image._color, image._isTouchable) = (text.Color, false));

    bool _isMark;

    public void Hide() => _image.Object.SetActive(false);

    /// <param name="letter">The one that it stands before.</param>
    public void Show(int letter)
    {
        _isMark = false;
        var (room, count) = (text.Rect.Rect, text.LetterCount);
        if (count == 0)
            Place(room.X + room.Width * text.Alignment.Share(LayoutAxis.Horizontal), room.Center.Y, Width);
        else if (letter < count)
            Place(text.LetterRect(letter).X, text.LetterRect(letter).Center.Y, Width);
        else
            Place(text.LetterRect(count - 1).Max.X, text.LetterRect(count - 1).Center.Y, Width);
    }

    /// <summary>Lies over the letters from the first one up to the end.</summary>
    public void Mark(int begin, int end)
    {
        _isMark = true;
        var (first, last) = (text.LetterRect(begin), text.LetterRect(end - 1));
        Place((first.X + last.Max.X) / 2, first.Center.Y, last.Max.X - first.X);
    }

    /// <param name="seconds">Since the player did something.</param>
    public void Blink(double seconds) =>
        _image.Opacity = _isMark ? MarkOpacity : seconds % (BlinkSeconds * 2) < BlinkSeconds ? 1f : 0f;

    void Place(float x, float y, float width)
    {
        _image.Object.SetActive(true);
        _image.Transform.LocalPosition = new(x, y, 0f);
        _image.Rect.SizeDelta = _image.Rect.SizeDelta with { X = width };
    }
}
