namespace Toolbox;

/// <summary>Things that fly to a goal of the interface, wherever that is by then.</summary>
public static class FlightMotions
{
    /// <param name="course">The place after a share of the time, from the start and the goal as the thing's parent sees them.</param>
    public static Motion FlyTo(this Transform thing, Transform goal, float seconds, Func<Vector3, Vector3, float, Vector3> course)
    {
        var end = goal.Position;
        return thing.MoveLocal((start, share) =>
        {
            if (goal.Exists())
                end = goal.Position;
            // It stays in its own sheet, though the goal may lie in one behind.
            return course(start, thing.Parent?.InversePoint(end) ?? end, share) with { Z = start.Z };
        }, seconds).Eased(Ease.Linear);
    }

    /// <summary>Comes nearer on each axis as its own curve says, so that the way is bent.</summary>
    public static Func<Vector3, Vector3, float, Vector3> Curved(Func<float, float> x, Func<float, float> y) => (start, goal, share) =>
        start + (goal - start) * new Vector3(Math.Clamp(x(share), 0f, 1f), Math.Clamp(y(share), 0f, 1f), 0f);
}
