namespace Game;

/// <summary>A lid over the screw of a board hole. While it is closed the screw can't be taken.</summary>
public sealed class Cover : Component
{
    public bool IsOpened { get; private set; }
    public bool IsClosed { get; private set; }

    public void Begin(bool opened) { }
    public void Open() { }
    public void Close() { }
    public void Switch() { }

    /// <summary>Its screw has been taken.</summary>
    public void End() { }
}
