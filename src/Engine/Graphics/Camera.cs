namespace Engine;

public enum CameraClear { Color, Depth }

/// <summary>
/// An eye in the scene. It looks along its forward axis and draws the layers of its mask, onto the screen or into a texture.
/// Screen points are pixels from the lower left corner, viewport points shares of the camera's own area;
/// their z is the distance from the camera along its forward axis.
/// </summary>
public sealed class Camera : Component
{
    [Authored] internal bool _isMain;
    [Authored] internal bool _isOrthographic;
    [Authored] internal float _fieldOfView = 60f;
    [Authored] internal float _orthographicSize = 5f;
    [Authored] internal float _leastAspect;
    [Authored] internal float _near = 0.3f;
    [Authored] internal float _far = 1000f;
    [Authored] internal int _depth;
    [Authored] internal int _mask = -1;
    [Authored] internal Rect _viewport = new(0, 0, 1, 1);
    [Authored] internal CameraClear _clear;
    [Authored] internal Color _background = Color.Black;
    [Authored] internal Texture? _target;

    Matrix4x4? _ownProjection;

    /// <summary>The running camera that is marked as the main one; else the first that draws onto the screen.</summary>
    public static Camera? Main => Picture.MainCamera;

    /// <summary>The uppermost running camera that shows this layer on the screen.</summary>
    public static Camera? Showing(int layer)
    {
        var cameras = Picture.Cameras;
        for (var i = cameras.Count - 1; i >= 0; i--)
            if ((cameras[i]._mask & 1 << layer) != 0 && cameras[i].IsOnScreen)
                return cameras[i];
        return null;
    }

    public bool IsOrthographic { get => _isOrthographic; set => _isOrthographic = value; }

    /// <summary>The upright angle of view in degrees.</summary>
    public float FieldOfView { get => _fieldOfView; set => _fieldOfView = value; }

    /// <summary>Half the height of what an orthographic camera sees.</summary>
    public float OrthographicSize { get => _orthographicSize; set => _orthographicSize = value; }

    /// <summary>A slimmer view shows more above and below instead of less at its sides. 0 for a height that stays the same.</summary>
    public float LeastAspect { get => _leastAspect; set => _leastAspect = value; }

    public float Near { get => _near; set => _near = value; }
    public float Far { get => _far; set => _far = value; }
    public CameraClear Clear { get => _clear; set => _clear = value; }
    public Color Background { get => _background; set => _background = value; }

    /// <summary>Cameras draw from low to high depth, each over the ones before.</summary>
    public int Depth
    {
        get => _depth;
        set
        {
            _depth = value;
            if (!IsRunning)
                return;
            Picture.Remove(this);
            Picture.Add(this);
        }
    }

    /// <summary>One bit a layer.</summary>
    public int Mask { get => _mask; set => _mask = value; }

    /// <summary>The part of the screen it fills, as shares from the lower left corner.</summary>
    public Rect Viewport { get => _viewport; set => _viewport = value; }

    /// <summary>The texture it draws into, made by <see cref="Texture.Target"/>; the screen when null.</summary>
    public Texture? Target { get => _target; set => _target = value; }

    /// <summary>Asks whoever draws to keep how far away everything in its picture is. The window's own materials need none of it.</summary>
    public bool KeepsDepths { get; set; }

    /// <summary>Whether the player sees its picture where it is drawn, and so can touch what is in it.</summary>
    internal bool IsOnScreen => IsRunning && !_target.Exists();

    /// <summary>The pixels of the screen, or of the target texture.</summary>
    public Vector2 TargetSize => _target.Exists() ? new(_target.Width, _target.Height) : Picture.ScreenSize;

    /// <summary>The area it fills, in pixels from the lower left corner.</summary>
    public Rect PixelArea
    {
        get
        {
            var size = TargetSize;
            return new(_viewport.X * size.X, _viewport.Y * size.Y, _viewport.Width * size.X, _viewport.Height * size.Y);
        }
    }

    /// <summary>Width by height of its area.</summary>
    public float Aspect => PixelArea is { Height: > 0 } area ? area.Width / area.Height : 1f;

    /// <summary>Takes world points into the eye's space: x right, y up, z forward.</summary>
    public Matrix4x4 View
    {
        get
        {
            var view = Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Transform.Rotation));
            view.Translation = -Vector3.TransformNormal(Transform.Position, view);
            return view;
        }
    }

    /// <summary>
    /// Takes the eye's space to the square of the view, -1 to 1, with a depth of 0 to 1. One that was set stays until
    /// <see cref="ResetProjection"/>, whatever the lens says.
    /// </summary>
    public Matrix4x4 Projection
    {
        get => _ownProjection ?? Lens(Aspect);
        set => _ownProjection = value;
    }

    /// <summary>What the window keeps for it.</summary>
    internal object? Upload { get; set; }

    static Picture Picture => App.Current.State<Picture>();

    public void ResetProjection() => _ownProjection = null;

    /// <summary>How high the view is at this distance.</summary>
    public float HeightAt(float distance) =>
        2 * Opening(Aspect) * (_isOrthographic ? 1 : distance);

    public Vector3 WorldToViewport(Vector3 point)
    {
        var eye = Vector3.Transform(point, View);
        var clip = Vector4.Transform(eye, Projection);
        // On the plane of the eye itself there is no picture; any large value serves.
        var w = MathF.Abs(clip.W) < 1e-6f ? 1e-6f : clip.W;
        return new((clip.X / w + 1) / 2, (clip.Y / w + 1) / 2, eye.Z);
    }

    public Vector3 ViewportToWorld(Vector3 point)
    {
        var projection = Projection;
        var w = point.Z * projection.M34 + projection.M44;
        var x = ((point.X * 2 - 1) * w - point.Z * projection.M31 - projection.M41) / projection.M11;
        var y = ((point.Y * 2 - 1) * w - point.Z * projection.M32 - projection.M42) / projection.M22;
        return Transform.Position + Vector3.Transform(new(x, y, point.Z), Transform.Rotation);
    }

    public Vector3 WorldToScreen(Vector3 point) => ViewportToScreen(WorldToViewport(point));

    public Vector3 ScreenToWorld(Vector3 point) => ViewportToWorld(ScreenToViewport(point));

    public Vector3 ViewportToScreen(Vector3 point)
    {
        var area = PixelArea;
        return new(area.X + point.X * area.Width, area.Y + point.Y * area.Height, point.Z);
    }

    public Vector3 ScreenToViewport(Vector3 point)
    {
        var area = PixelArea;
        return new((point.X - area.X) / area.Width, (point.Y - area.Y) / area.Height, point.Z);
    }

    /// <summary>What lies behind a pixel, from the near plane on.</summary>
    public Ray RayThrough(Vector2 screen) => RayThroughViewport(new Vector2(screen.X - PixelArea.X, screen.Y - PixelArea.Y) / PixelArea.Size);

    public Ray RayThroughViewport(Vector2 share)
    {
        var start = ViewportToWorld(new(share, _near));
        return new(start, Vector3.Normalize(ViewportToWorld(new(share, _far)) - start));
    }

    /// <summary>Draws its view now instead of in its turn. Without a window nothing is drawn.</summary>
    public void Draw() => Picture.Screen?.Draw(this);

    protected override void OnEnabled() => Picture.Add(this);
    protected override void OnDisabled() => Picture.Remove(this);

    Matrix4x4 Lens(float aspect)
    {
        var opening = Opening(aspect);
        return _isOrthographic
            ? Matrix4x4.CreateOrthographicLeftHanded(opening * 2 * aspect, opening * 2, _near, _far)
            : Matrix4x4.CreatePerspectiveLeftHanded(opening * 2 * aspect * _near, opening * 2 * _near, _near, _far);
    }

    /// <summary>Half the height of the view; with perspective that at a distance of 1.</summary>
    float Opening(float aspect) =>
        (_isOrthographic ? _orthographicSize : MathF.Tan(_fieldOfView * MathF.PI / 360)) * Math.Max(1, _leastAspect / Math.Max(aspect, 1e-3f));
}
