namespace Engine;

/// <summary>Everything there is to see: the running cameras, renderers and lights. The window draws it; without one nobody asks.</summary>
public sealed class Picture
{
    readonly List<Renderer> _renderers = [];
    readonly List<Camera> _cameras = [];
    readonly List<Light> _lights = [];
    readonly List<SkyLight> _skies = [];

    public IReadOnlyList<Renderer> Renderers => _renderers;

    /// <summary>In drawing order: lower depth first.</summary>
    public IReadOnlyList<Camera> Cameras => _cameras;

    /// <summary>The light that counts: the latest that shines.</summary>
    public Light? KeyLight => _lights.Count > 0 ? _lights[^1] : null;

    public SkyLight? Sky => _skies.Count > 0 ? _skies[^1] : null;

    public Camera? MainCamera
    {
        get
        {
            foreach (var camera in _cameras)
                if (camera._isMain)
                    return camera;
            foreach (var camera in _cameras)
                if (camera.Target == null)
                    return camera;
            return null;
        }
    }

    /// <summary>The drawing area in pixels. A test without a window sets it.</summary>
    public Vector2 ScreenSize { get; set; } = new(750, 1334);

    /// <summary>What no notch or rounded corner covers, as shares of the screen from its lower left corner.</summary>
    public Rect SafeArea
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            SafeAreaChanged?.Invoke();
        }
    } = new(0, 0, 1, 1);

    internal event Action? SafeAreaChanged;

    /// <summary>The most frames a second, where the player's screen shows as many; 0 for all that it shows.</summary>
    public int FrameRate { get; set; } = 60;

    /// <summary>How fine the player's screen is. Windows tell it where they know.</summary>
    public float DotsPerInch { get; set; } = 96;

    /// <summary>The window's screen; null where nothing is drawn.</summary>
    public IScreen? Screen { get; set; }

    /// <summary>
    /// Copies a part of the screen, in pixels from the lower left corner, into a texture. Call it at the end of a frame,
    /// when the picture is complete. Without a window the copy is clear.
    /// </summary>
    public Texture Capture(Rect area) => Copy("screen", null, area);

    /// <summary>Copies what cameras drew into a target texture, or a part of it, in pixels from the lower left corner.</summary>
    public Texture Capture(Texture target, Rect? area = null) => Copy(target.Name, target, area ?? new(0, 0, target.Width, target.Height));

    internal void Add(Renderer renderer) => _renderers.Add(renderer);
    internal void Remove(Renderer renderer) => _renderers.Remove(renderer);

    internal void Add(Light light) => _lights.Add(light);
    internal void Remove(Light light) => _lights.Remove(light);

    internal void Add(SkyLight sky) => _skies.Add(sky);
    internal void Remove(SkyLight sky) => _skies.Remove(sky);

    internal void Add(Camera camera)
    {
        var index = _cameras.FindIndex(other => other.Depth > camera.Depth);
        _cameras.Insert(index < 0 ? _cameras.Count : index, camera);
    }

    internal void Remove(Camera camera) => _cameras.Remove(camera);

    Texture Copy(string name, Texture? target, Rect area)
    {
        var (width, height) = ((int)area.Width, (int)area.Height);
        var pixels = Screen?.Read(target, area) ?? new byte[width * height * 4];
        return Texture.FromPixels(name, width, height, pixels);
    }
}
