namespace Toolbox;

/// <summary>Lets a view follow an object, from where it stands or at an offset of its own.</summary>
[Operation("Camera/SetFollowTarget")]
public sealed class SetFollowTarget : StepOperation
{
    public VirtualCamera? Camera;
    public GameObjectParameter Target = new();
    public bool IsFixOffset;
    public Vector3 FixedOffset;

    public override string Intro => "设置跟随目标";

    protected override void OnInit() => Target.Bind(Flowchart);

    protected override void OnBegin()
    {
        var view = Camera.OrNull() ?? throw new InvalidOperationException("There is no camera to follow with.");
        var target = Target.Present?.Transform;
        if (IsFixOffset)
            view.FollowOffset = FixedOffset;
        else if (target != null)
            view.FollowOffset = view.Transform.Position - target.Position;
        view.Follow = target;
        End(false);
    }
}
