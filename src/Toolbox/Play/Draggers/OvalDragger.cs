namespace Toolbox;

/// <summary>Drags inside a round area whose radius changes on the way around it.</summary>
public sealed class OvalDragger : CircleDragger
{
    /// <summary>The share of the radius at each share of the full turn, from the forward axis towards the right one.</summary>
    [Authored] internal Curve _curve = new(new(0, 1), new(1, 1));

    private protected override float RadiusAt(float angle) => _radius * _curve.At(angle / 360f);
}
