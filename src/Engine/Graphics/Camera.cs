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

    static Picture Picture => App.Current.State<Picture>();

    protected override void OnEnabled() => Picture.Add(this);
    protected override void OnDisabled() => Picture.Remove(this);
}
