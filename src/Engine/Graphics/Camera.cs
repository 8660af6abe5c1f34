namespace Engine;

public enum CameraClear { Color, Depth, Nothing }

/// <summary>An eye in the scene. It looks along its forward axis and draws the layers of its mask.</summary>
public sealed class Camera : Component
{
    [Authored] internal bool _isOrthographic;
    [Authored] internal float _fieldOfView = 60f;
    [Authored] internal float _orthographicSize = 5f;
    [Authored] internal float _near = 0.3f;
    [Authored] internal float _far = 1000f;
    [Authored] internal int _depth;
    [Authored] internal int _mask = -1;
    [Authored] internal Rect _viewport = new(0, 0, 1, 1);
    [Authored] internal CameraClear _clear;
    [Authored] internal Color _background = Color.Black;

    public bool IsOrthographic { get => _isOrthographic; set => _isOrthographic = value; }

    /// <summary>The upright angle of view in degrees.</summary>
    public float FieldOfView { get => _fieldOfView; set => _fieldOfView = value; }

    /// <summary>Half the height of what an orthographic camera sees.</summary>
    public float OrthographicSize { get => _orthographicSize; set => _orthographicSize = value; }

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

    /// <summary>Its part of the screen, in pixels.</summary>
    public Rect PixelArea
    {
        get
        {
            var screen = Picture.ScreenSize;
            return new(_viewport.X * screen.X, _viewport.Y * screen.Y, _viewport.Width * screen.X, _viewport.Height * screen.Y);
        }
    }

    public float Aspect => PixelArea.Width / Math.Max(1f, PixelArea.Height);

    /// <summary>From the world to what the camera sees: x right, y up, z ahead.</summary>
    public Matrix4x4 View => Matrix4x4.CreateLookToLeftHanded(Transform.Position, Transform.Forward, Transform.Up);

    /// <summary>From there to the square of the view, -1 to 1, with a depth of 0 to 1.</summary>
    public Matrix4x4 Projection => _isOrthographic
        ? Matrix4x4.CreateOrthographicLeftHanded(_orthographicSize * 2 * Aspect, _orthographicSize * 2, _near, _far)
        : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(_fieldOfView * MathF.PI / 180, Aspect, _near, _far);

    /// <summary>How high the view is at this distance.</summary>
    public float HeightAt(float distance) =>
        _isOrthographic ? _orthographicSize * 2 : 2 * distance * MathF.Tan(_fieldOfView * MathF.PI / 360);

    /// <summary>The pixel at which a point is seen, from the lower left corner of the screen; z is its distance ahead.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var share = WorldToViewport(point);
        var area = PixelArea;
        return new(area.X + share.X * area.Width, area.Y + share.Y * area.Height, share.Z);
    }

    /// <summary>The point seen at a pixel, as far ahead as z says.</summary>
    public Vector3 ScreenToWorld(Vector3 screen)
    {
        var area = PixelArea;
        return ViewportToWorld(new((screen.X - area.X) / area.Width, (screen.Y - area.Y) / area.Height, screen.Z));
    }

    /// <summary>Like <see cref="WorldToScreen"/>, in shares of the camera's own part of the screen.</summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        var seen = Vector3.Transform(point, View);
        var height = HeightAt(seen.Z);
        return height == 0 ? new(0.5f, 0.5f, 0) : new(seen.X / (height * Aspect) + 0.5f, seen.Y / height + 0.5f, seen.Z);
    }

    public Vector3 ViewportToWorld(Vector3 share)
    {
        var height = HeightAt(share.Z);
        return Transform.Position + Transform.Right * ((share.X - 0.5f) * height * Aspect)
            + Transform.Up * ((share.Y - 0.5f) * height) + Transform.Forward * share.Z;
    }

    /// <summary>What lies behind a pixel, from the near plane on.</summary>
    public Ray RayThrough(Vector2 screen)
    {
        var start = ScreenToWorld(new(screen, _near));
        return new(start, Vector3.Normalize(ScreenToWorld(new(screen, _near + 1)) - start));
    }

    static Picture Picture => App.Current.State<Picture>();

    protected override void OnEnabled() => Picture.Add(this);
    protected override void OnDisabled() => Picture.Remove(this);
}
