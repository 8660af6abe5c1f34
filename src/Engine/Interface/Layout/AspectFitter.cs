namespace Engine;

public enum AspectFit { WidthLeads, HeightLeads, InsideParent, CoversParent }

/// <summary>Keeps its rectangle in one proportion of width to height.</summary>
public sealed class AspectFitter : Arranger
{
    [Authored] internal AspectFit _fit;
    [Authored] internal float _aspect = 1f;

    public AspectFit Fit { get => _fit; set => Change(ref _fit, value); }
    public float Aspect { get => _aspect; set => Change(ref _aspect, value); }

    public override void Arrange(LayoutAxis axis)
    {
        if (_aspect <= 0 || axis == LayoutAxis.Horizontal && _fit == AspectFit.WidthLeads)
            return;
        var size = Rect.Size;
        if (_fit is AspectFit.InsideParent or AspectFit.CoversParent && Rect.Parent is RectTransform outer)
        {
            // Stretched, so that a new size of the parent is a new size of its own.
            Rect.SetAnchors(Vector2.Zero, Vector2.One);
            Rect.AnchoredPosition = Vector2.Zero;
            var room = outer.Size;
            var isWide = room.X / Math.Max(1e-3f, room.Y) > _aspect;
            Rect.Size = isWide == (_fit == AspectFit.InsideParent) ? new(room.Y * _aspect, room.Y) : new(room.X, room.X / _aspect);
        }
        else
        {
            Rect.Size = _fit == AspectFit.HeightLeads ? size with { X = size.Y * _aspect } : size with { Y = size.X / _aspect };
        }
    }
}
