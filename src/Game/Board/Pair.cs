namespace Game;

/// <summary>Ties two screws: when one lands, the other is taken too.</summary>
public sealed class Pair : Component
{
    [Authored] internal Rope? _rope;
    [Authored] internal Hole? _bindHole1;
    [Authored] internal Hole? _bindHole2;

    public Rope? Rope => _rope;

    public void OnScrewCreated(Hole hole) { }
    public void OnScrewTaked(Hole hole) { }

    /// <param name="t">How far the screw has flown, from 0 to 1.</param>
    public void OnPairSync(Hole hole, Transform screw, float t) { }

    public void OnPairPulled(Hole hole) { }
}
