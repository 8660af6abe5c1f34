/*
 * Turns the target in its parent's space, with relative and frozen angles both taken from its
 * present ones.
 */
namespace Toolbox;

[Operation("Motion/DOLocalRotate")]
public sealed class DOLocalRotate : TurnOperation
{
    public override string Intro => "Motion本地坐标旋转";

    protected override Motion Start(Transform target) =>
        target.RotateLocalTo(Goal(target.LocalAngles, target.LocalAngles), Duration, RMode);
}
