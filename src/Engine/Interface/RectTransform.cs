namespace Engine;

/// <summary>
/// A rectangle of the interface. Its anchors are shares of the parent's rectangle: where they fall together it keeps
/// its size, where they lie apart it stretches with the parent.
/// </summary>
public sealed class RectTransform : Transform
{
    [Authored] internal Vector2 _anchorMin = new(0.5f);
    [Authored] internal Vector2 _anchorMax = new(0.5f);
    [Authored] internal Vector2 _pivot = new(0.5f);
    [Authored] internal Vector2 _anchoredPosition;
    [Authored] internal Vector2 _sizeDelta = new(100f);

    /// <summary>The square of a change in size that matters to those who arrange it.</summary>
    internal const float LeastResize = 1e-4f;

    Rect _rect;
    float _swell = 1f;

    public Vector2 AnchorMin { get => _anchorMin; set => Change(ref _anchorMin, value); }
    public Vector2 AnchorMax { get => _anchorMax; set => Change(ref _anchorMax, value); }

    /// <summary>The point that is placed, turned and scaled around, as a share of the rectangle.</summary>
    public Vector2 Pivot { get => _pivot; set => Change(ref _pivot, value); }

    /// <summary>Where the pivot lies, seen from its place between the anchors.</summary>
    public Vector2 AnchoredPosition { get => _anchoredPosition; set => Change(ref _anchoredPosition, value); }

    /// <summary>How much larger it is than the stretch between its anchors.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set
        {
            var isResized = Vector2.DistanceSquared(_sizeDelta, value) > LeastResize;
            Change(ref _sizeDelta, value);
            if (isResized)
                TellArranger();
        }
    }

    /// <summary>From the lower anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => _anchoredPosition - _sizeDelta * _pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>From the upper anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => _anchoredPosition + _sizeDelta * (Vector2.One - _pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>The rectangle as seen from its own pivot.</summary>
    public Rect Rect
    {
        get
        {
            Settle();
            return _rect;
        }
    }

    /// <summary>The real size; setting it keeps the anchors.</summary>
    public Vector2 Size
    {
        get => Rect.Size;
        set => SizeDelta += value - Rect.Size;
    }

    public float Width { get => Size.X; set => Size = Size with { X = value }; }
    public float Height { get => Size.Y; set => Size = Size with { Y = value }; }

    internal Canvas? Canvas => Enclosure.Canvas;

    /// <summary>How many of its components arrange it or its children.</summary>
    internal int ArrangerCount { get; set; }
    internal bool AwaitsLayout { get; set; }
    internal bool AwaitsSizeCheck { get; set; }
    internal Vector2 ArrangedSize { get; set; }

    internal float CurrentSwell => _swell;

    private protected override float Swell => _swell;

    /// <summary>A rectangle of fixed size whose centre lies this far from the parent's centre.</summary>
    public static RectTransform At(float x, float y, float width, float height) =>
        new() { _anchoredPosition = new(x, y), _sizeDelta = new(width, height) };

    /// <summary>A rectangle of fixed size whose own point <paramref name="anchor"/> lies this far from the same point of the parent.</summary>
    public static RectTransform At(Alignment anchor, float x, float y, float width, float height)
    {
        var point = new Vector2(anchor.Share(LayoutAxis.Horizontal), 1f - anchor.Share(LayoutAxis.Vertical));
        return new() { _anchorMin = point, _anchorMax = point, _pivot = point, _anchoredPosition = new(x, y), _sizeDelta = new(width, height) };
    }

    /// <summary>A rectangle that fills its parent up to these margins.</summary>
    public static RectTransform Filling(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        var rect = new RectTransform { _anchorMin = Vector2.Zero, _anchorMax = Vector2.One };
        rect.SetOffsets(new(left, bottom), new(-right, -top));
        return rect;
    }

    public void SetAnchors(Vector2 min, Vector2 max)
    {
        AnchorMin = min;
        AnchorMax = max;
    }

    public void SetOffsets(Vector2 min, Vector2 max)
    {
        SizeDelta = max - min;
        AnchoredPosition = min + (max - min) * _pivot;
    }

    /// <summary>Lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var (rect, toWorld) = (Rect, ToWorld);
        corners[0] = Vector3.Transform(new(rect.X, rect.Y, 0), toWorld);
        corners[1] = Vector3.Transform(new(rect.X, rect.Max.Y, 0), toWorld);
        corners[2] = Vector3.Transform(new(rect.Max.X, rect.Max.Y, 0), toWorld);
        corners[3] = Vector3.Transform(new(rect.Max.X, rect.Y, 0), toWorld);
    }

    /// <summary>Where a ray meets the plane of this rectangle, seen from its pivot.</summary>
    public bool TryMeet(Ray ray, out Vector2 point)
    {
        point = default;
        var toLocal = ToLocal;
        var origin = Vector3.Transform(ray.Origin, toLocal);
        var direction = Vector3.TransformNormal(ray.Direction, toLocal);
        if (MathF.Abs(direction.Z) < 1e-8f || -origin.Z / direction.Z is not (>= 0f and var distance))
            return false;
        point = new(origin.X + direction.X * distance, origin.Y + direction.Y * distance);
        return true;
    }

    /// <summary>A quick no for rays that pass the rectangle by far.</summary>
    internal bool IsNear(Ray ray)
    {
        Settle();
        var toWorld = ToWorld;
        var way = toWorld.Translation - ray.Origin;
        var aside = way - ray.Direction * Vector3.Dot(way, ray.Direction);
        var reach = Vector2.Max(Vector2.Abs(_rect.Min), Vector2.Abs(_rect.Max)).LengthSquared();
        var scale = Math.Max(
            new Vector3(toWorld.M11, toWorld.M12, toWorld.M13).LengthSquared(),
            new Vector3(toWorld.M21, toWorld.M22, toWorld.M23).LengthSquared());
        return aside.LengthSquared() <= reach * scale * 1.01f;
    }

    /// <summary>Where a point of the screen, in pixels, lies on this rectangle as this camera sees it.</summary>
    public bool TryFromScreen(Camera camera, Vector2 screen, out Vector2 point) => TryMeet(camera.RayThrough(screen), out point);

    /// <summary>Arranges it and everything below at once, for those who need the sizes now.</summary>
    public void RebuildLayout() => LayoutPass.Current.RebuildAll(this);

    internal void SetSwell(float swell)
    {
        if (_swell == swell)
            return;
        _swell = swell;
        MarkStale();
    }

    /// <summary>Takes the place and size along one axis that its row or grid gives it.</summary>
    internal void Arrange(LayoutAxis axis, float position, float size)
    {
        // A row that heard of the size it gives itself would never come to rest.
        Change(ref _sizeDelta, _sizeDelta.With(axis, size));
        var corner = axis == LayoutAxis.Horizontal ? 0f : 1f;
        SetAnchors(_anchorMin.With(axis, corner), _anchorMax.With(axis, corner));
        var pivot = _pivot.On(axis);
        AnchoredPosition = _anchoredPosition.With(axis, axis == LayoutAxis.Horizontal ? position + size * pivot : -position - size * (1f - pivot));
    }

    protected override void OnEnabled() => TellCameOrWent();
    protected override void OnDisabled() => TellCameOrWent();

    private protected override void OnChildrenChanged()
    {
        base.OnChildrenChanged();
        if (IsRunning)
            LayoutPass.Current.Mark(this);
    }

    private protected override void OnMoved()
    {
        if (!IsRunning)
            return;
        Canvas?.MarkChanged();
        if (ArrangerCount > 0)
            LayoutPass.Current.CheckSize(this);
    }

    private protected override void OnPlaced()
    {
        var (corner, outer) = Surroundings();
        _anchoredPosition = new Vector2(_position.X, _position.Y) - corner
            - outer * (_anchorMin + (_anchorMax - _anchorMin) * _pivot);
    }

    private protected override void OnPlacing()
    {
        var (corner, outer) = Surroundings();
        var size = outer * (_anchorMax - _anchorMin) + _sizeDelta;
        var place = corner + outer * (_anchorMin + (_anchorMax - _anchorMin) * _pivot) + _anchoredPosition;
        _position = new(place, _position.Z);
        _rect = new(-size.X * _pivot.X, -size.Y * _pivot.Y, size.X, size.Y);
    }

    (Vector2 Corner, Vector2 Size) Surroundings() => Parent is RectTransform outer ? (outer.Rect.Min, outer.Rect.Size) : default;

    void TellCameOrWent()
    {
        Parent?.Enclosure.Canvas?.MarkTreeChanged();
        TellArranger();
    }

    void TellArranger()
    {
        if (Parent is RectTransform { ArrangerCount: > 0 } outer)
            LayoutPass.Current.Mark(outer);
    }

    void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        MarkStale();
    }
}
