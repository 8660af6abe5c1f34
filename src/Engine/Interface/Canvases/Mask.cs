namespace Engine;

/// <summary>Shows of what lies below it only the part within its rectangle. The rectangle must stand upright on the screen.</summary>
public sealed class Mask : Component
{
    [Authored] internal Padding _padding;

    /// <summary>Cuts that much more away at each edge; negative values let more be seen.</summary>
    public Padding Padding
    {
        get => _padding;
        set
        {
            _padding = value;
            Rect.Canvas?.MarkChanged();
        }
    }

    internal Mask? Outer { get; set; }

    RectTransform Rect => (RectTransform)Transform;

    /// <summary>The visible part of the screen in pixels; false when nothing is left of it.</summary>
    internal bool TryGetClip(Camera camera, out Rect clip)
    {
        var (rect, toWorld) = (Rect.Rect, Rect.ToWorld);
        var a = Seen(rect.X + _padding.Left, rect.Y + _padding.Bottom);
        var b = Seen(rect.Max.X - _padding.Right, rect.Max.Y - _padding.Top);
        var (min, max) = (Vector2.Min(a, b), Vector2.Max(a, b));
        if (Outer != null)
        {
            if (!Outer.TryGetClip(camera, out var outer))
            {
                clip = default;
                return false;
            }
            (min, max) = (Vector2.Max(min, outer.Min), Vector2.Min(max, outer.Max));
        }
        clip = Engine.Rect.FromMinMax(min, max);
        return clip.Width > 0 && clip.Height > 0;

        Vector2 Seen(float x, float y)
        {
            var point = camera.WorldToScreen(Vector3.Transform(new Vector3(x, y, 0), toWorld));
            return new(point.X, point.Y);
        }
    }

    internal bool IsMetBy(Ray ray)
    {
        var rect = Rect.Rect;
        return Rect.TryMeet(ray, out var point)
            && point.X >= rect.X + _padding.Left && point.X < rect.Max.X - _padding.Right
            && point.Y >= rect.Y + _padding.Bottom && point.Y < rect.Max.Y - _padding.Top
            && Outer?.IsMetBy(ray) != false;
    }

    protected override void OnEnabled() => Rect.Canvas?.MarkTreeChanged();
    protected override void OnDisabled() => Rect.Canvas?.MarkTreeChanged();
}
