/*
 * Turns the target in world space, to fixed angles or to ones counted from a start.
 */
namespace Toolbox;

/// <summary>Relative angles count from the reference, if there is one.</summary>
[Operation("Motion/DORotate")]
public sealed class DORotate : TurnOperation
{
    public GameObjectParameter Reference = new();

    public override string Intro => "Motion世界坐标旋转";

    protected override void OnInit()
    {
        base.OnInit();
        Reference.Bind(Flowchart);
    }

    /// <summary>
    /// Frozen angles come from the target itself, even when relative ones count from the reference.
    /// </summary>
    protected override Motion Start(Transform target) =>
        target.RotateTo(Goal(target.EulerAngles, (Reference.Present?.Transform ?? target).EulerAngles), Duration, RMode);
}
