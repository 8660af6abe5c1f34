namespace Engine;

/// <summary>
/// Shows of what lies below it only the part within its rectangle, or within the shape of a picture on it: a round
/// portrait, a gleam that runs over an icon. The picture may be turned; a rectangle alone must stand upright on the screen.
/// </summary>
public sealed class Mask : Component
{
    [Authored] internal Padding _padding;
    [Authored] internal Sprite? _sprite;

    /// <summary>Cuts that much more away at each edge; negative values let more be seen.</summary>
    public Padding Padding
    {
        get => _padding;
        set
        {
            _padding = value;
            MarkChanged();
        }
    }

    /// <summary>
    /// The picture, stretched over the rectangle, whose opaque parts let things be seen. It cuts graphics and effects; of
    /// several such masks around one thing the nearest counts, with the rectangles of the others.
    /// </summary>
    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            if (_sprite == value)
                return;
            _sprite = value;
            MarkChanged();
        }
    }

    /// <summary>The nearest mask, from this one upwards, that has the shape of a picture.</summary>
    internal Mask? Shaped => Enabled && _sprite.Exists() ? this : Outer?.Shaped;

    Mask? Outer => Transform.Parent?.Enclosure.Mask;

    RectTransform Rect => (RectTransform)Transform;

    /// <summary>Takes a place in the world to one on the picture: shares of its width, and of its height from the top.</summary>
    internal (Vector4 X, Vector4 Y) ToShape
    {
        get
        {
            var (rect, toLocal) = (Rect.Rect, Rect.ToLocal);
            var (width, height) = (Math.Max(rect.Width, 1e-3f), Math.Max(rect.Height, 1e-3f));
            return (new Vector4(toLocal.M11, toLocal.M21, toLocal.M31, toLocal.M41 - rect.X) / width,
                new Vector4(-toLocal.M12, -toLocal.M22, -toLocal.M32, rect.Max.Y - toLocal.M42) / height);
        }
    }

    /// <summary>The visible part of the screen in pixels, or nothing at all when all is; false when nothing is left of it.</summary>
    internal bool TryGetClip(Camera camera, out Rect clip)
    {
        clip = default;
        if (Outer?.TryGetClip(camera, out clip) == false)
            return false;
        if (!Enabled)
            return true;
        var (rect, toWorld) = (Rect.Rect, Rect.ToWorld);
        var (left, right) = (rect.X + _padding.Left, rect.Max.X - _padding.Right);
        var (bottom, top) = (rect.Y + _padding.Bottom, rect.Max.Y - _padding.Top);
        var (a, b, c, d) = (Seen(left, bottom), Seen(right, top), Seen(left, top), Seen(right, bottom));
        var min = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        var max = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        if (clip != default)
            (min, max) = (Vector2.Max(min, clip.Min), Vector2.Min(max, clip.Max));
        clip = Engine.Rect.FromMinMax(min, max);
        return left < right && bottom < top && clip.Width > 0 && clip.Height > 0;

        Vector2 Seen(float x, float y)
        {
            var point = camera.WorldToScreen(Vector3.Transform(new Vector3(x, y, 0), toWorld));
            return new(point.X, point.Y);
        }
    }

    internal bool IsMetBy(Ray ray)
    {
        if (Outer?.IsMetBy(ray) == false)
            return false;
        var rect = Rect.Rect;
        return !Enabled || Rect.TryMeet(ray, out var point)
            && point.X >= rect.X + _padding.Left && point.X < rect.Max.X - _padding.Right
            && point.Y >= rect.Y + _padding.Bottom && point.Y < rect.Max.Y - _padding.Top;
    }

    protected override void OnEnabled() => MarkChanged();
    protected override void OnDisabled() => MarkChanged();

    void MarkChanged()
    {
        if (!Object.IsActive)
            return;
        Rect.Canvas?.MarkChanged();
        CanvasSet.Current.MarkBelow(Transform);
    }
}
