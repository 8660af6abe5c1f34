namespace Engine;

/// <summary>Everything there is to see: the running cameras and renderers. The window draws it; without one nobody asks.</summary>
public sealed class Picture
{
    readonly List<Renderer> _renderers = [];
    readonly List<Camera> _cameras = [];

    public IReadOnlyList<Renderer> Renderers => _renderers;

    /// <summary>In drawing order: lower depth first.</summary>
    public IReadOnlyList<Camera> Cameras => _cameras;

    /// <summary>The drawing area in pixels. A test without a window sets it.</summary>
    public Vector2 ScreenSize { get; set; } = new(750, 1334);

    /// <summary>What no notch or rounded corner covers, as shares of the screen from its lower left corner.</summary>
    public Rect SafeArea { get; set; } = new(0, 0, 1, 1);

    internal void Add(Renderer renderer) => _renderers.Add(renderer);
    internal void Remove(Renderer renderer) => _renderers.Remove(renderer);

    internal void Add(Camera camera)
    {
        var index = _cameras.FindIndex(other => other.Depth > camera.Depth);
        _cameras.Insert(index < 0 ? _cameras.Count : index, camera);
    }

    internal void Remove(Camera camera) => _cameras.Remove(camera);
}
