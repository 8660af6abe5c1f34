namespace Kit;

/// <summary>Makes its rectangle as large as its contents wish, within limits.</summary>
public sealed class ContentSizeFitterEx : SizeFitter
{
    [Authored] internal Vector2 _sizeMin;
    [Authored] internal Vector2 _sizeMax = new(1920f, 1080f);

    public override void Arrange(LayoutAxis axis)
    {
        base.Arrange(axis);
        var size = Rect.SizeDelta;
        Rect.SizeDelta = axis == LayoutAxis.Horizontal
            ? size with { X = Limit(size.X, _sizeMin.X, _sizeMax.X) }
            : size with { Y = Limit(size.Y, _sizeMin.Y, _sizeMax.Y) };
    }

    // Where the limits contradict each other, only what is below the lower one goes by that.
    static float Limit(float size, float min, float max) => size < min ? min : Math.Min(size, max);
}
