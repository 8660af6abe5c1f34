/*
 * Moves the target in world space, to a fixed place or to one counted from a start.
 */
namespace Toolbox;

/// <summary>Relative values count from the reference, if there is one.</summary>
[Operation("Motion/DOMove")]
public sealed class DOMove : MotionOperation
{
    public GameObjectParameter Reference = new();
    public Vector3 MoveValue;

    public override string Intro => "Motion世界坐标移动";

    protected override void OnInit()
    {
        base.OnInit();
        Reference.Bind(Flowchart);
    }

    protected override Motion Start(Transform target)
    {
        // With the reference at 10 a relative 2 leads to 12, wherever the target stands.
        var start = (Reference.Present?.Transform ?? target).Position;
        return target.MoveTo(IsRelative ? start + MoveValue : MoveValue, Duration, Axes);
    }
}
