namespace Kit;

/// <summary>Lets a repeating pattern flow through its picture.</summary>
public sealed class TiledPatternScroller : Component
{
    /// <summary>Pictures a second, to the left and downwards.</summary>
    [Authored] internal Vector2 _scrollSpeed = new(-0.1f, 0f);

    RawImage? _image;

    protected override void OnCreated() => _image = Get<RawImage>();

    protected override void OnFrame()
    {
        if (_image == null || _scrollSpeed == Vector2.Zero)
            return;
        var (part, way) = (_image.Part, _scrollSpeed * App.Current.Clock.Delta);
        _image.Part = part with { X = Fraction(part.X + way.X), Y = Fraction(part.Y - way.Y) };
    }

    static float Fraction(float value) => value - MathF.Floor(value);
}
