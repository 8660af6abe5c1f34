using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A sheet of the interface. One with a camera lies in front of it and fills its view, counted in units of the design;
/// one without stands in the world where it was put. A canvas inside another is drawn with it, unless it sorts itself;
/// then it lies over the other one, by an order that counts from there. Among canvases in front of a camera the order alone
/// decides: a solid thing hides parts of the canvas in which it stands, and of no other.
/// </summary>
public sealed class Canvas : BatchRenderer
{
    /// <summary>How fine texts are drawn on a canvas in the world, which may come near.</summary>
    const float WorldFineness = 2f;

    [Authored] internal Camera? _camera;
    [Authored] internal float _planeDistance = 100f;
    [Authored] internal Vector2 _designSize = new(750, 1334);
    [Authored] internal float? _heightShare;
    [Authored] internal bool _sortsItself;
    [Authored] internal bool _receivesTouches = true;

    static readonly VertexBatch s_nothing = new();

    readonly VertexBatch _batch = new();
    readonly List<Item> _items = [];
    Camera? _filledFor;
    ScreenView _view;
    bool _isTreeStale = true;
    bool _isStale = true;
    bool _isMasked;

    /// <summary>The camera whose view it fills; the canvases inside follow the outermost one.</summary>
    public Camera? Camera
    {
        get => Outer is { } outer ? outer.Camera : _camera.OrNull();
        set
        {
            _camera = value;
            FitScreen();
        }
    }

    /// <summary>How far in front of the camera it lies.</summary>
    public float PlaneDistance
    {
        get => _planeDistance;
        set
        {
            _planeDistance = value;
            FitScreen();
        }
    }

    /// <summary>The part of the canvas that every screen shows; longer or wider screens show more.</summary>
    public Vector2 DesignSize
    {
        get => _designSize;
        set
        {
            _designSize = value;
            FitScreen();
        }
    }

    /// <summary>
    /// Which side of the screen the design always fills: 0 its width, 1 its height, between them some of both.
    /// Null, as it is unless set, shows the whole design on every screen.
    /// </summary>
    public float? HeightShare
    {
        get => _heightShare;
        set
        {
            _heightShare = value;
            FitScreen();
        }
    }

    /// <summary>Whether it has its own place in the drawing order, though it lies in another canvas.</summary>
    public bool SortsItself
    {
        get => _sortsItself;
        set
        {
            if (_sortsItself == value)
                return;
            _sortsItself = value;
            MarkTreeChanged();
            Outer?.MarkTreeChanged();
        }
    }

    /// <summary>Off, touches pass through what lies in it; canvases in it decide for themselves.</summary>
    public bool ReceivesTouches { get => _receivesTouches; set => _receivesTouches = value; }

    public RectTransform Rect => (RectTransform)Transform;

    public Canvas Root => Outer?.Root ?? this;

    /// <summary>Pixels of the screen to one unit of the design; texts are drawn that fine.</summary>
    public float PixelsPerUnit => Outer is { } outer ? outer.PixelsPerUnit : _view.PixelsPerUnit > 0 ? _view.PixelsPerUnit : WorldFineness;

    // What lies in it may reach beyond its rectangle.
    public override Bounds WorldBounds => Bounds.Around(Transform.Position, new(1e5f));

    /// <summary>A canvas switched off hides everything in it.</summary>
    bool IsSwitchedOn => Enabled && Outer is null or { IsSwitchedOn: true };

    Canvas? Outer => Transform.Parent?.Enclosure.Canvas;

    internal bool IsDrawnAlone => _sortsItself || Outer == null;

    /// <summary>The canvas with which it is drawn.</summary>
    internal Canvas Sheet => IsDrawnAlone ? this : Outer!.Sheet;

    internal override Canvas? Host => Outer?.Sheet;

    /// <summary>How many canvases it lies over.</summary>
    internal int Level => Host is { } host ? host.Level + 1 : 0;

    /// <summary>Everything in it, from back to front.</summary>
    internal ReadOnlySpan<Item> Items
    {
        get
        {
            if (_isTreeStale)
                CollectItems();
            return CollectionsMarshal.AsSpan(_items);
        }
    }

    /// <summary>Brings all sizes and places up to date now instead of at the end of the frame.</summary>
    public static void UpdateAll() => CanvasSet.Current.Update();

    public override VertexBatch Batch(Camera camera)
    {
        if (!IsDrawnAlone || !IsShownBy(camera))
            return s_nothing;
        var items = Items;
        // Masks cut by the screen's pixels, and what stands in the world moves there with the camera.
        if (!_isStale && _filledFor == camera && !(_isMasked && Camera == null))
            return _batch;
        _batch.Clear();
        foreach (ref readonly var item in items)
            Draw(item, camera);
        (_isStale, _filledFor) = (false, camera);
        return _batch;
    }

    // One that fills a camera's view would stand as a huge sheet in the picture of any other.
    internal override bool IsShownBy(Camera camera) =>
        IsSwitchedOn && (Camera is { } own ? own == camera : (camera.Mask & 1 << Root.Object.Layer) != 0);

    /// <summary>The camera through which a touch reaches it.</summary>
    internal Camera? TouchCamera => Camera is { } own ? own.IsOnScreen ? own : null : Engine.Camera.Showing(Root.Object.Layer);

    /// <summary>The uppermost thing in it that catches a touch at this pixel.</summary>
    internal SceneObject? Find(Camera camera, Vector2 position)
    {
        if (!IsDrawnAlone || !camera.PixelArea.Contains(position))
            return null;
        var ray = camera.RayThrough(position);
        var items = Items;
        for (var i = items.Length - 1; i >= 0; i--)
        {
            ref readonly var item = ref items[i];
            var graphic = item.Graphic;
            if (graphic.IsTouchable && graphic.Canvas?._receivesTouches != false && item.Group?.CatchesTouches != false
                && graphic.IsMetBy(item.Control?.AtRest(ray) ?? ray) && item.Mask?.IsMetBy(ray) != false)
                return graphic.Object;
        }
        return null;
    }

    internal bool IsAbove(Canvas other)
    {
        var depth = (TouchCamera?.Depth ?? 0).CompareTo(other.TouchCamera?.Depth ?? 0);
        if (depth != 0)
            return depth > 0;
        var order = TotalOrder.CompareTo(other.TotalOrder);
        if (order != 0)
            return order > 0;
        var (root, otherRoot) = (Root, other.Root);
        return root._planeDistance != otherRoot._planeDistance ? root._planeDistance < otherRoot._planeDistance : Level > other.Level;
    }

    /// <summary>Moves a place by less than a pixel onto the grid of the screen, unless it is turned or scaled.</summary>
    internal Matrix4x4 SnapToPixels(Matrix4x4 place)
    {
        var root = Root;
        var sheet = root.Rect.ToWorld;
        var right = new Vector3(sheet.M11, sheet.M12, sheet.M13);
        var up = new Vector3(sheet.M21, sheet.M22, sheet.M23);
        var unit = right.LengthSquared();
        if (root._view.PixelsPerUnit <= 0 || unit == 0
            || Vector3.DistanceSquared(right, new(place.M11, place.M12, place.M13)) > unit * 1e-6f
            || Vector3.DistanceSquared(up, new(place.M21, place.M22, place.M23)) > unit * 1e-6f)
            return place;
        var offset = place.Translation - sheet.Translation;
        var pixel = new Vector2(Vector3.Dot(offset, right), Vector3.Dot(offset, up)) / unit * root._view.PixelsPerUnit + root._view.Pixels / 2;
        var slip = (new Vector2(MathF.Round(pixel.X), MathF.Round(pixel.Y)) - pixel) / root._view.PixelsPerUnit;
        place.Translation += right * slip.X + up * slip.Y;
        return place;
    }

    /// <summary>Objects came, went or changed places.</summary>
    internal void MarkTreeChanged()
    {
        (_isTreeStale, _isStale) = (true, true);
        if (!IsDrawnAlone)
            Outer!.MarkTreeChanged();
    }

    /// <summary>Something in it looks different.</summary>
    internal void MarkChanged()
    {
        _isStale = true;
        if (!IsDrawnAlone)
            Outer!.MarkChanged();
    }

    /// <summary>Takes the place and size of the camera's view.</summary>
    internal void FitScreen()
    {
        if (Outer != null)
        {
            // Taken out again, it finds its place anew.
            _view = default;
            return;
        }
        if (!IsRunning || !_camera.Exists())
            return;
        var pixels = _camera.PixelArea.Size;
        if (pixels.X < 1 || pixels.Y < 1)
            return;
        var scale = ScaleFor(pixels);
        var view = new ScreenView(_camera.Transform.ToWorld, _planeDistance, pixels, _camera.HeightAt(_planeDistance), scale);
        if (view == _view)
            return;
        _view = view;
        Rect.Pivot = new(0.5f);
        Rect.SizeDelta = pixels / scale;
        var eye = _camera.Transform;
        Rect.Position = eye.Position + eye.Forward * _planeDistance;
        Rect.Rotation = eye.Rotation;
        Rect.LocalScale = new Vector3(view.Height / Rect.SizeDelta.Y) / (Rect.Parent?.WorldScale ?? Vector3.One);
        // Letters and masks go by the screen's pixels, also where nothing has moved.
        CanvasSet.Current.MarkBelow(Transform);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        CanvasSet.Current.Add(this);
        _view = default;
        FitScreen();
        Tell();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        CanvasSet.Current.Remove(this);
        Tell();
    }

    // Those in it are hidden with it.
    void Tell()
    {
        CanvasSet.Current.MarkTreesBelow(Transform);
        Outer?.MarkTreeChanged();
    }

    float ScaleFor(Vector2 pixels)
    {
        if (_designSize.X <= 0 || _designSize.Y <= 0)
            return 1f;
        var fits = pixels / _designSize;
        return _heightShare is { } share ? MathF.Pow(fits.X, 1f - share) * MathF.Pow(fits.Y, share) : Math.Min(fits.X, fits.Y);
    }

    void CollectItems()
    {
        _items.Clear();
        (_isTreeStale, _isMasked) = (false, false);
        if (IsDrawnAlone && IsSwitchedOn)
            Collect(Transform, Transform.Parent?.Enclosure.Mask, Control.Above(Transform));
    }

    void Collect(Transform node, Mask? mask, Control? control)
    {
        var enclosure = node.Enclosure;
        var components = node.Object.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is Control { IsRunning: true } found)
                (found.Outer, control) = (control, found);
        for (var i = 0; i < components.Count; i++)
            if (components[i] is Graphic { IsRunning: true } graphic)
                _items.Add(new(graphic, enclosure.Group, mask, control));
        _isMasked |= mask != null;
        var children = node.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i].Object.IsActive && children[i].Get<Canvas>() is null or { Enabled: true, _sortsItself: false })
                Collect(children[i], enclosure.Mask, control);
    }

    void Draw(in Item item, Camera camera)
    {
        var opacity = item.Group?.TotalOpacity ?? 1f;
        if (opacity <= 0.002f || !item.Graphic.IsVisible)
            return;
        var clip = default(Rect);
        if (item.Mask != null && !item.Mask.TryGetClip(camera, out clip))
            return;
        var look = item.Control?.LookTint ?? Color.White;
        item.Graphic.Draw(_batch, look with { A = look.A * opacity }, item.Control?.IsLookGrey ?? false, clip, item.Mask?.Shaped, this);
    }

    internal readonly record struct Item(Graphic Graphic, CanvasGroup? Group, Mask? Mask, Control? Control);

    readonly record struct ScreenView(Matrix4x4 Eye, float Distance, Vector2 Pixels, float Height, float PixelsPerUnit);
}
