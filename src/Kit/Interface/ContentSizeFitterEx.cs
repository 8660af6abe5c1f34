namespace Kit;

/// <summary>Makes its rectangle as large as its contents wish, within limits.</summary>
public sealed class ContentSizeFitterEx : SizeFitter
{
    [Authored] internal Vector2 _sizeMin;
    [Authored] internal Vector2 _sizeMax = new(1920f, 1080f);

    public override void Arrange(LayoutAxis axis)
    {
        base.Arrange(axis);
        var size = Vector2.Max(_sizeMin, Vector2.Min(_sizeMax, Rect.SizeDelta));
        Rect.SizeDelta = axis == LayoutAxis.Horizontal ? Rect.SizeDelta with { X = size.X } : Rect.SizeDelta with { Y = size.Y };
    }
}
