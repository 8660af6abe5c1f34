namespace Engine;

/// <summary>
/// Something that cameras see. What stands free is drawn by the cameras that show its layer: solid things first, then
/// see-through ones by sorting order, and within one order from far to near. What stands in a canvas belongs to it: it is
/// drawn by the canvas' camera, whatever its layer, directly over the canvas and below the next one.
/// </summary>
public abstract class Renderer : Component
{
    [Authored] internal int _sortingOrder;

    /// <summary>Counted from the canvas around it, if there is one; a negative order lies below that canvas.</summary>
    public int SortingOrder
    {
        get => _sortingOrder;
        set => _sortingOrder = value;
    }

    public abstract Bounds WorldBounds { get; }

    /// <summary>The canvas in which it stands.</summary>
    internal virtual Canvas? Host => Transform.Enclosure.Canvas?.Sheet;

    /// <summary>Counted from the world.</summary>
    public int TotalOrder => _sortingOrder + (Host?.TotalOrder ?? 0);

    protected override void OnEnabled() => App.Current.State<Picture>().Add(this);
    protected override void OnDisabled() => App.Current.State<Picture>().Remove(this);

    internal virtual bool IsShownBy(Camera camera) => Host is { } host ? host.IsShownBy(camera) : (camera.Mask & 1 << Object.Layer) != 0;
}
