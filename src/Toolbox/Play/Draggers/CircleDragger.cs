/*
 * Keeps a place within the distance from the centre that RadiusAt gives for its direction, so
 * overriding RadiusAt alone reshapes both dragging and random places.
 */
namespace Toolbox;

/// <summary>Drags inside a circle around itself.</summary>
public class CircleDragger : PanelDragger
{
    [Authored] internal float _radius = 0.5f;

    public override Vector3 ClosestPointInAreaByLocalPosition(Vector3 localPosition)
    {
        var flat = localPosition with { Y = 0f };
        var angle = Angles.Apart(flat, Vector3.UnitZ);
        // The angle between has no side, so x below 0 is mirrored: 90 degrees to the left becomes
        // 270.
        return flat.Unit() * Math.Min(flat.Length(), RadiusAt(flat.X < 0f ? 360f - angle : angle));
    }

    public override Vector3 RandomLocalPositionInArea()
    {
        var random = App.Current.Random;
        var angle = random.Between(0f, 360f);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        // Sin goes to x and cos to z, so 0 is forward and 90 is right, as RadiusAt counts.
        return new Vector3(sin, 0f, cos) * (RadiusAt(angle) * random.NextSingle());
    }

    /// <param name="angle">From the forward axis towards the right one, 0 to 360.</param>
    private protected virtual float RadiusAt(float angle) => _radius;
}
