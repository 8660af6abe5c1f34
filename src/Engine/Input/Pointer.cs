namespace Engine;

/// <summary>One finger, or the mouse, on its way over the interface.</summary>
public sealed class Pointer(int id)
{
    internal readonly List<SceneObject> Entered = [];

    public int Id => id;

    /// <summary>In pixels from the lower left corner of the screen.</summary>
    public Vector2 Position { get; internal set; }
    public Vector2 Delta { get; internal set; }
    public Vector2 PressPosition { get; internal set; }

    /// <summary>The uppermost thing below it, if any.</summary>
    public SceneObject? Hit { get; internal set; }

    /// <summary>The camera through which that is seen; while it is held down, the one through which it was pressed.</summary>
    public Camera? Camera { get => field.OrNull(); internal set; }

    public bool IsDragging { get; internal set; }

    /// <summary>What hears of the drag that is under way, or may become one.</summary>
    public SceneObject? Dragged { get => field.OrNull(); internal set; }

    /// <summary>Whether lifting it now counts as a click.</summary>
    public bool IsClick { get; set; }

    internal SceneObject? Pressed { get; set; }
    internal SceneObject? Clicked { get; set; }

    /// <summary>Where it was before its last step and where it is now, seen from a rectangle: what is dragged goes along.</summary>
    /// <param name="eye">Shows the rectangle, if another camera does than the one through which it was pressed.</param>
    public bool TryFollow(RectTransform sheet, out Vector2 before, out Vector2 now, Camera? eye = null)
    {
        (before, now) = (default, default);
        return (eye.OrNull() ?? Camera) is { } camera
            && sheet.TryFromScreen(camera, Position - Delta, out before) && sheet.TryFromScreen(camera, Position, out now);
    }
}
