namespace Game;

/// <summary>Holds a screw until enough others of its plate have been taken.</summary>
public sealed class Ice : Component
{
    public bool IsOpened { get; private set; }

    public void Begin() { }
    public void Unblock() { }
    public void End() => IsOpened = true;
}
