namespace Game;

/// <summary>Places its visible children in a centred row, at once or by a short move.</summary>
public abstract class LayoutQueue : Component
{
    [Authored] internal Vector3 _space;

    /// <summary>From this many on they stand closer together; 0 is never.</summary>
    [Authored] internal int _narrowCount;
    [Authored] internal Vector3 _narrowSpace;
    [Authored] internal float _duration = 0.2f;

    public void Layout(bool tween) { }
}
