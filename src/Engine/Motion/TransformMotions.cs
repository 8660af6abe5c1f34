namespace Engine;

/// <summary>Moves, turns and scales of scene objects.</summary>
public static class TransformMotions
{
    public static Motion MoveTo(this Transform item, Vector3 end, float seconds, Axes axes = Axes.All) => item.Move(Course.To(end), seconds, axes);
    public static Motion MoveBy(this Transform item, Vector3 way, float seconds, Axes axes = Axes.All) => item.Move(Course.By(way), seconds, axes);
    public static Motion MoveLocalTo(this Transform item, Vector3 end, float seconds, Axes axes = Axes.All) => item.MoveLocal(Course.To(end), seconds, axes);
    public static Motion MoveLocalBy(this Transform item, Vector3 way, float seconds, Axes axes = Axes.All) => item.MoveLocal(Course.By(way), seconds, axes);

    /// <summary>Ends where the other is by then, even if that moves.</summary>
    public static Motion MoveOnto(this Transform item, Transform goal, float seconds) =>
        item.Move((start, share) => Vector3.Lerp(start, goal.Position, share), seconds);

    public static Motion JumpTo(this Transform item, Vector3 end, float height, float seconds, int hops = 1) =>
        item.Move(Course.Jump(end, height, hops), seconds).Eased(Ease.Linear);

    /// <summary>Swings through the points to the last of them, at an even speed before easing.</summary>
    public static Motion MoveThrough(this Transform item, float seconds, params Vector3[] points) => item.Move(Course.Through(points), seconds);

    public static Motion RotateTo(this Transform item, Quaternion end, float seconds) => item.Rotate(Course.To(end), seconds);
    public static Motion RotateLocalTo(this Transform item, Quaternion end, float seconds) => item.RotateLocal(Course.To(end), seconds);

    public static Motion RotateTo(this Transform item, Vector3 angles, float seconds, TurnKind kind = TurnKind.Shortest) =>
        item.Rotate(Course.Turn(angles, kind), seconds);

    public static Motion RotateLocalTo(this Transform item, Vector3 angles, float seconds, TurnKind kind = TurnKind.Shortest) =>
        item.RotateLocal(Course.Turn(angles, kind), seconds);

    /// <summary>Turns around its own axes, by more than a full turn if the angles say so.</summary>
    public static Motion RotateBy(this Transform item, Vector3 angles, float seconds) => item.RotateLocalTo(angles, seconds, TurnKind.OwnAxes);

    public static Motion LookAt(this Transform item, Vector3 point, float seconds, Vector3? up = null) =>
        item.RotateTo(Angles.Look(point - item.Position, up ?? Vector3.UnitY), seconds);

    public static Motion ScaleTo(this Transform item, float end, float seconds) => item.ScaleTo(new Vector3(end), seconds);
    public static Motion ScaleTo(this Transform item, Vector3 end, float seconds, Axes axes = Axes.All) => item.Scale(Course.To(end), seconds, axes);

    /// <summary>A knock that swings out: ten swings a second, unless <paramref name="vibrato"/> says otherwise.</summary>
    public static Motion PunchScale(this Transform item, Vector3 punch, float seconds, int vibrato = 10, float elasticity = 1f) =>
        item.Scale(Course.Punch(punch, seconds, vibrato, elasticity), seconds).Eased(Ease.Linear);

    /// <summary>The same for a turn around its own axes.</summary>
    public static Motion PunchRotation(this Transform item, Vector3 punch, float seconds, int vibrato = 10, float elasticity = 1f) =>
        item.Turn(Course.Punch(punch, seconds, vibrato, elasticity), seconds).Eased(Ease.Linear);

    public static Motion ShakeRotation(this Transform item, Vector3 angles, float seconds, int vibrato = 10, bool fades = true) =>
        item.Turn(Course.Shake(angles, seconds, vibrato, fades), seconds).Eased(Ease.Linear);

    /// <summary>Moves it through the world on any course.</summary>
    public static Motion Move(this Transform item, Func<Vector3, float, Vector3> course, float seconds, Axes axes = Axes.All) =>
        Motion.Of(item, static item => item.Position, axes == Axes.All
            ? static (item, value) => item.Position = value
            : (item, value) => item.Position = axes.Pick(value, item.Position), course, seconds);

    /// <summary>Moves it below its parent on any course.</summary>
    public static Motion MoveLocal(this Transform item, Func<Vector3, float, Vector3> course, float seconds, Axes axes = Axes.All) =>
        Motion.Of(item, static item => item.LocalPosition, axes == Axes.All
            ? static (item, value) => item.LocalPosition = value
            : (item, value) => item.LocalPosition = axes.Pick(value, item.LocalPosition), course, seconds);

    static Motion Scale(this Transform item, Func<Vector3, float, Vector3> course, float seconds, Axes axes = Axes.All) =>
        Motion.Of(item, static item => item.LocalScale, axes == Axes.All
            ? static (item, value) => item.LocalScale = value
            : (item, value) => item.LocalScale = axes.Pick(value, item.LocalScale), course, seconds);

    static Motion Rotate(this Transform item, Func<Quaternion, float, Quaternion> course, float seconds) =>
        Motion.Of(item, static item => item.Rotation, static (item, value) => item.Rotation = value, course, seconds);

    static Motion RotateLocal(this Transform item, Func<Quaternion, float, Quaternion> course, float seconds) =>
        Motion.Of(item, static item => item.LocalRotation, static (item, value) => item.LocalRotation = value, course, seconds);

    /// <summary>Turns it away from its first rotation, by angles that start at zero.</summary>
    static Motion Turn(this Transform item, Func<Vector3, float, Vector3> course, float seconds) =>
        item.RotateLocal((start, share) => start * Angles.FromEuler(course(Vector3.Zero, share)), seconds);

    /// <summary>The value on these axes, the current one on the others.</summary>
    public static Vector3 Pick(this Axes axes, Vector3 value, Vector3 current) => new(
        (axes & Axes.X) != 0 ? value.X : current.X,
        (axes & Axes.Y) != 0 ? value.Y : current.Y,
        (axes & Axes.Z) != 0 ? value.Z : current.Z);
}
