namespace Game;

/// <summary>Locks the screw of one hole until the screw of another has been taken.</summary>
public sealed class Chain : Component
{
    [Authored] internal Rope? _rope;
    [Authored] internal Hole? _lockHole;
    [Authored] internal Hole? _linkHole;

    public Rope? Rope => _rope;

    public void OnScrewCreated(Hole hole) { }
    public void OnScrewTaked(Transform? screw) { }

    /// <param name="t">How far the screw has flown, from 0 to 1.</param>
    public void OnChainSync(Transform screw, float t) { }
}
