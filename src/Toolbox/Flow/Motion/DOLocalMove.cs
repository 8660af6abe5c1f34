/*
 * Moves the target in its parent's space: from 2, a relative 3 leads to 5.
 */
namespace Toolbox;

[Operation("Motion/DOLocalMove")]
public sealed class DOLocalMove : MotionOperation
{
    public Vector3 MoveValue;

    public override string Intro => "Motion本地坐标移动";

    protected override Motion Start(Transform target) =>
        target.MoveLocalTo(IsRelative ? target.LocalPosition + MoveValue : MoveValue, Duration, Axes);
}
