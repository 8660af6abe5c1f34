/*
 * Sets its own rectangle, one axis at a time, to the minimum or preferred size that Wishes finds
 * among the components on that same rectangle.
 */
namespace Engine;

public enum SizeFit { Keep, Minimum, Preferred }

/// <summary>Makes its rectangle as large as its contents wish.</summary>
public class SizeFitter : Arranger
{
    [Authored] internal SizeFit _width;
    [Authored] internal SizeFit _height;

    public SizeFit Width { get => _width; set => Change(ref _width, value); }
    public SizeFit Height { get => _height; set => Change(ref _height, value); }

    public override void Arrange(LayoutAxis axis)
    {
        var fit = axis == LayoutAxis.Horizontal ? _width : _height;
        // Keep leaves the size on this axis untouched.
        if (fit != SizeFit.Keep)
            Rect.Size = Rect.Size.With(axis, fit == SizeFit.Minimum ? Wishes.Minimum(Rect, axis) : Wishes.Preferred(Rect, axis));
    }
}
