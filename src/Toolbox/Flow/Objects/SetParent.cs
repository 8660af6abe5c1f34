namespace Toolbox;

/// <summary>Puts an object below another, or without one to the roots of its scene. It stays where it is in the world, but for what is fixed.</summary>
[Operation("GameObject/SetParent")]
public sealed class SetParent : StepOperation
{
    public GameObjectParameter Parent = new();
    public GameObjectParameter Target = new();
    public bool IsFixPosition;
    public Vector3 FixedPosition;
    public bool IsFixRotate;
    public Vector3 FixedRotate;
    public bool IsFixScale;
    public Vector3 FixedScale = Vector3.One;

    public override string Intro => "设置GameObject父节点";

    protected override void OnInit()
    {
        Parent.Bind(Flowchart);
        Target.Bind(Flowchart);
    }

    protected override void OnBegin()
    {
        if (Target.Present?.Transform is { } target)
            Place(target);
        End(false);
    }

    void Place(Transform target)
    {
        target.SetParent(Parent.Present?.Transform);
        if (IsFixPosition)
            target.LocalPosition = FixedPosition;
        if (IsFixRotate)
            target.LocalAngles = FixedRotate;
        if (IsFixScale)
            target.LocalScale = FixedScale;
    }
}
