/*
 * Builds tweens that move, turn and scale the Transform of a component. Most methods describe a
 * course, a function from the start value and the share of the way to a new value, and hand it to
 * Move, MoveLocal, Scale, Turn or TurnLocal, which read the start at the call, write each result
 * back and start the tween. DOCustomRotateConstant and DOCustomFollow have no course and change
 * the transform by the seconds of each step. What a course reads inside its lambda is read anew at
 * each step; what is read outside is fixed at the call.
 */
namespace Toolbox;

// Moves, turns and scales of a component's object.
public static partial class TweenExtensions
{
    public static TweenCase DOCustomMove(this Component item, Vector3 resultValue, TweenTime time) => Move(item, Course.To(resultValue), time);
    /// <summary>
    /// The wait is the Delay within the time. A plain number of seconds converts to a time without
    /// delay, and then this is the same as DOCustomMove.
    /// </summary>
    public static TweenCase DOCustomMoveDelay(this Component item, Vector3 resultValue, TweenTime time) => item.DOCustomMove(resultValue, time);
    /// <summary>
    /// The number fills all three parts of the vector, but only the picked axis is written: 5 gives
    /// (5, 5, 5), of which just X reaches the object.
    /// </summary>
    public static TweenCase DOCustomMoveX(this Component item, float resultValue, TweenTime time) => Move(item, Course.To(new Vector3(resultValue)), time, Axes.X);
    public static TweenCase DOCustomMoveY(this Component item, float resultValue, TweenTime time) => Move(item, Course.To(new Vector3(resultValue)), time, Axes.Y);
    public static TweenCase DOCustomMoveZ(this Component item, float resultValue, TweenTime time) => Move(item, Course.To(new Vector3(resultValue)), time, Axes.Z);

    /// <summary>
    /// The zero for Y is never written, because only X and Z are picked. The height stays free for
    /// another tween, such as a jump.
    /// </summary>
    public static TweenCase DOCustomMoveXZ(this Component item, float resultValueX, float resultValueZ, TweenTime time) =>
        Move(item, Course.To(new Vector3(resultValueX, 0f, resultValueZ)), time, Axes.X | Axes.Z);

    /// <summary>
    /// The end is relative to the parent, so the object still goes along when the parent moves
    /// meanwhile.
    /// </summary>
    public static TweenCase DOCustomLocalMove(this Component item, Vector3 resultValue, TweenTime time) => MoveLocal(item, resultValue, time);
    public static TweenCase DOCustomLocalMoveX(this Component item, float resultValue, TweenTime time) => MoveLocal(item, new(resultValue), time, Axes.X);
    public static TweenCase DOCustomLocalMoveY(this Component item, float resultValue, TweenTime time) => MoveLocal(item, new(resultValue), time, Axes.Y);
    public static TweenCase DOCustomLocalMoveZ(this Component item, float resultValue, TweenTime time) => MoveLocal(item, new(resultValue), time, Axes.Z);

    public static TweenCase DOCustomScale(this Component item, Vector3 resultValue, TweenTime time) => Scale(item, Course.To(resultValue), time);
    /// <summary>
    /// One number for all three axes, so an object with uneven scale ends up even.
    /// </summary>
    public static TweenCase DOCustomScale(this Component item, float resultValue, TweenTime time) => Scale(item, Course.To(new Vector3(resultValue)), time);
    public static TweenCase DOCustomScaleX(this Component item, float resultValue, TweenTime time) => Scale(item, Course.To(new Vector3(resultValue)), time, Axes.X);
    public static TweenCase DOCustomScaleY(this Component item, float resultValue, TweenTime time) => Scale(item, Course.To(new Vector3(resultValue)), time, Axes.Y);
    public static TweenCase DOCustomScaleZ(this Component item, float resultValue, TweenTime time) => Scale(item, Course.To(new Vector3(resultValue)), time, Axes.Z);

    /// <summary>Changes each angle on its own, so that 720 is two turns.</summary>
    public static TweenCase DOCustomRotate(this Component item, Vector3 resultValue, TweenTime time) =>
        Of(item.Transform, item.Transform.EulerAngles, static (item, value) => item.EulerAngles = value, Course.To(resultValue)).Start(time);

    /// <summary>
    /// A quaternion holds a direction and not a number of turns, so 720 degrees can't be told from
    /// none. Use the overload with angles for whole turns.
    /// </summary>
    public static TweenCase DOCustomRotate(this Component item, Quaternion resultValue, TweenTime time) => Turn(item, Course.To(resultValue), time);

    public static TweenCase DOCustomLocalRotate(this Component item, Quaternion resultValue, TweenTime time) =>
        TurnLocal(item, Course.To(resultValue), time);

    /// <summary>Changes each angle on its own. It is over when the object is switched off.</summary>
    public static TweenCase DOCustomLocalRotate(this Component item, Vector3 resultValue, TweenTime time)
    {
        var target = item.Transform;
        // Built directly and not through Of, because EndsWhenHidden has to be set before Start
        // runs.
        return new TweenCaseFunction<Transform, Vector3>(
            target, target, target.LocalAngles, static (target, value) => target.LocalAngles = value, Course.To(resultValue)) { EndsWhenHidden = true }.Start(time);
    }

    /// <summary>Turns around its own axes, by these angles a second.</summary>
    public static TweenCase DOCustomRotateConstant(this Component item, Vector3 rotationVector, TweenTime time)
    {
        var target = item.Transform;
        // Each step adds to the rotation found at that moment, so there is no fixed end and turns
        // made by others are kept. With 90 a second, a step of 0.02 seconds turns by 1.8.
        // Multiplying on the right is what makes the axes the object's own.
        return new TweenCaseCondition(target, (_, seconds) => target.LocalRotation *= Angles.FromEuler(rotationVector * seconds)).Start(time);
    }

    /// <summary>Faces the point at the end, wherever it is itself by then.</summary>
    public static TweenCase DOCustomLookAt(this Component item, Vector3 point, TweenTime time) =>
        Turn(item, (start, share) => Quaternion.Slerp(start, Angles.Look(point - item.Transform.Position, Vector3.UnitY), share), time);

    /// <summary>
    /// Turns around one axis of the world until its front faces the point; around <see cref="LookAtType.Forward"/>, as flat things do, its upper side.
    /// </summary>
    public static TweenCase DOCustomLookAt2D(this Component item, Vector3 point, LookAtType lookAt, TweenTime time) =>
        Turn(item, Course.To(Facing(point - item.Transform.Position, lookAt)), time);

    /// <summary>Trembles more and more, until it is back in its place.</summary>
    public static TweenCase DOCustomShake(this Component item, float magnitude, TweenTime time)
    {
        // Seeded with the id, so the same object trembles in the same way on each call.
        var random = new Random(item.Id);
        // The offset is taken from the start and not from the last place, so it can't pile up. The
        // last step returns the start itself; without that case the object would stay displaced by
        // the largest offset.
        return Move(item, (start, share) => share == 1f ? start : start + random.Direction() * (magnitude * share), time);
    }

    /// <summary>Goes to one scale and from there to another.</summary>
    /// <param name="time">Only its delay and its clock count: both ways have their own length.</param>
    public static TweenCase DOCustomPushScale(
        this Component item, Vector3 firstScale, Vector3 secondScale, float firstScaleTime, float secondScaleTime,
        KvrEase.Type firstScaleEasing = KvrEase.Type.Linear, KvrEase.Type secondScaleEasing = KvrEase.Type.Linear, TweenTime time = default)
    {
        // Both lengths make up the Time of the tween, in place of the one passed in.
        var duration = firstScaleTime + secondScaleTime;
        return Scale(item, Push, time with { Time = duration });

        Vector3 Push(Vector3 start, float share)
        {
            // Seconds since the first way ended, negative while it still runs. With 0.2 and 0.3
            // seconds, a share of 0.2 gives 0.1 - 0.2 = -0.1, and 1 - 0.1 / 0.2 is half of the
            // first way; a share of 0.7 gives 0.15, half of the second.
            var late = share * duration - firstScaleTime;
            // The end comes first so that it is exact, and so that a second length of zero doesn't
            // divide zero by zero. A first length of zero is never divided by, as late is then not
            // negative.
            return share == 1f ? secondScale
                : late >= 0f ? Vector3.Lerp(firstScale, secondScale, KvrEase.Interpolate(late / secondScaleTime, secondScaleEasing))
                : Vector3.Lerp(start, firstScale, KvrEase.Interpolate(1f + late / firstScaleTime, firstScaleEasing));
        }
    }

    public static TweenCase DOCustomPushScale(
        this Component item, float firstScale, float secondScale, float firstScaleTime, float secondScaleTime,
        KvrEase.Type firstScaleEasing = KvrEase.Type.Linear, KvrEase.Type secondScaleEasing = KvrEase.Type.Linear, TweenTime time = default) =>
        item.DOCustomPushScale(new Vector3(firstScale), new Vector3(secondScale), firstScaleTime, secondScaleTime, firstScaleEasing, secondScaleEasing, time);

    /// <summary>Grows from the smaller scale to the larger one in the first half of its time, and back in the second.</summary>
    public static TweenCase DOCustomPingPongScale(
        this Component item, float minValue, float maxValue, TweenTime time, KvrEase.Type positiveScaleEasing, KvrEase.Type negativeScaleEasing)
    {
        // The start is ignored: the first step jumps to about minValue, whatever the scale was
        // before.
        return Scale(item, (_, share) => new(float.Lerp(minValue, maxValue, Height(share))), time);

        // Maps the share to a height between 0 and 1. With linear easings, 0.25 gives 0.5 on the
        // way up, 0.5 gives 1, and 0.75 gives 0.5 on the way down.
        float Height(float share) => share < 0.5f
            ? KvrEase.Interpolate(share * 2f, positiveScaleEasing)
            : 1f - KvrEase.Interpolate(share * 2f - 1f, negativeScaleEasing);
    }

    /// <summary>Swings through the points to the last of them, at an even speed.</summary>
    public static TweenCase DOCustomPath(this Component item, Vector3[] points, TweenTime time) => Move(item, Course.Through(points), time);

    /// <summary>Runs after another until it is near enough, however long that takes.</summary>
    public static TweenCase DOCustomFollow(this Component item, Transform target, float speed, float minimumDistance, TweenTime time = default)
    {
        // The endless Time leaves the end to Follow. Of the time passed in, the delay, the clock
        // and the kind of step still count.
        return new TweenCaseCondition(item.Transform, Follow).Start(time with { Time = float.MaxValue });

        void Follow(TweenCase tween, float seconds)
        {
            if (target.IsMissing())
            {
                // Without a target the goal can't be reached, so the tween is killed and not
                // completed. The return keeps the lines below from reading the missing target.
                tween.Kill();
                return;
            }
            var way = target.Position - item.Transform.Position;
            // What is left up to the minimum distance. It is negative when the object is already
            // nearer; then it isn't pushed back, and the tween completes at once.
            var left = way.Length() - minimumDistance;
            // The step is capped so that it can't overshoot. With speed 10 and 0.1 seconds it is 1
            // long, but only 0.5 when just 0.5 is left.
            if (left > 0f)
                item.Transform.Position += way.Unit() * Math.Min(left, speed * seconds);
            // Here left is still the distance from before the move, so this asks whether the step
            // just made was long enough to arrive.
            if (left <= speed * seconds)
                tween.Complete();
        }
    }

    /// <summary>Flies in a bow that leaves the straight way upwards and to the right, as seen along it.</summary>
    public static TweenCase DOCustomBezierMove(this Component item, Vector3 point, float upOffset, float rightOffset, TweenTime time) =>
        Move(item, (start, share) => Bow(start, point, upOffset, rightOffset, share), time);

    public static TweenCase DOCustomBezierMove(this Component item, Vector3 point, float upOffset, TweenTime time) =>
        item.DOCustomBezierMove(point, upOffset, 0f, time);

    /// <summary>The same to wherever the other is by then; if it is gone, to where it was last.</summary>
    public static TweenCase DOCustomBezierFollow(this Component item, Transform target, float upOffset, float rightOffset, TweenTime time)
    {
        // Kept outside the course and renewed by each step, so that the last known place outlives
        // the target.
        var end = target.Position;
        return Move(item, (start, share) => Bow(start, end = target.OrNull()?.Position ?? end, upOffset, rightOffset, share), time);
    }

    public static TweenCase DOCustomBezierFollow(this Component item, Transform target, float upOffset, TweenTime time) =>
        item.DOCustomBezierFollow(target, upOffset, 0f, time);

    /// <summary>
    /// The axes that aren't picked are filled from the position at the time of writing, not from
    /// the start. So tweens on different axes of one object can run side by side.
    /// </summary>
    static TweenCase Move(Component item, Func<Vector3, float, Vector3> course, TweenTime time, Axes axes = Axes.All) =>
        Of(item.Transform, item.Transform.Position, (item, value) => item.Position = axes.Pick(value, item.Position), course).Start(time);

    static TweenCase MoveLocal(Component item, Vector3 end, TweenTime time, Axes axes = Axes.All) =>
        Of(item.Transform, item.Transform.LocalPosition, (item, value) => item.LocalPosition = axes.Pick(value, item.LocalPosition), Course.To(end)).Start(time);

    static TweenCase Scale(Component item, Func<Vector3, float, Vector3> course, TweenTime time, Axes axes = Axes.All) =>
        Of(item.Transform, item.Transform.LocalScale, (item, value) => item.LocalScale = axes.Pick(value, item.LocalScale), course).Start(time);

    /// <summary>
    /// Writes the whole rotation, without a choice of axes, so two turns running on one object
    /// overwrite each other.
    /// </summary>
    static TweenCase Turn(Component item, Func<Quaternion, float, Quaternion> course, TweenTime time) =>
        Of(item.Transform, item.Transform.Rotation, static (item, value) => item.Rotation = value, course).Start(time);

    static TweenCase TurnLocal(Component item, Func<Quaternion, float, Quaternion> course, TweenTime time) =>
        Of(item.Transform, item.Transform.LocalRotation, static (item, value) => item.LocalRotation = value, course).Start(time);

    /// <summary>
    /// Gives the complete rotation around one world axis, which replaces any tilt the object had.
    /// The part of the way along the axis has no effect. If nothing else is left of the way, both
    /// arguments of Atan2 are 0 and the result is no rotation.
    /// </summary>
    static Quaternion Facing(Vector3 way, LookAtType lookAt)
    {
        // The axis to turn around, and the side that is to face the point. The two must be at
        // right angles for the angle below to hold.
        var (axis, face) = lookAt switch
        {
            LookAtType.Up => (Vector3.UnitY, Vector3.UnitZ),
            LookAtType.Right => (Vector3.UnitX, Vector3.UnitZ),
            _ => (Vector3.UnitZ, Vector3.UnitY),
        };
        // The signed angle from face to way, seen along the axis. For Up and a way of (1, 0, 0),
        // the cross product of Z and X is Y, so Atan2(1, 0) gives a quarter turn that brings Z
        // onto X.
        return Quaternion.CreateFromAxisAngle(axis, MathF.Atan2(Vector3.Dot(axis, Vector3.Cross(face, way)), Vector3.Dot(face, way)));
    }

    /// <summary>
    /// The straight way plus an offset that is zero at both ends and greatest in the middle, where
    /// 3 * 0.5 * 0.5 = 0.75. So an up of 2 lifts the path by 1.5 there, not by 2.
    /// </summary>
    static Vector3 Bow(Vector3 start, Vector3 end, float up, float right, float share)
    {
        // Level and square to the way: for a way along Z, the cross product of Y and Z is X, which
        // is to the right.
        var side = Vector3.Cross(Vector3.UnitY, end - start).Unit();
        // Both handles of the curve lie as far aside.
        return Vector3.Lerp(start, end, share) + (Vector3.UnitY * up + side * right) * (3f * share * (1f - share));
    }
}
