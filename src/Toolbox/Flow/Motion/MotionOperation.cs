namespace Toolbox;

/// <summary>Changes the place, turn or size of an object over some time. Frozen axes stay as they are, and free for others.</summary>
public abstract class MotionOperation : StepOperation
{
    public GameObjectParameter Target = new();

    /// <summary>Whether the value counts from what the object is like when the operation begins.</summary>
    public bool IsRelative;

    public bool IsFreezeX;
    public bool IsFreezeY;
    public bool IsFreezeZ;
    public Ease EaseType = Ease.Linear;
    public float Duration = 1f;

    [NonSerialized] Motion? _motion;

    protected Axes Axes => (IsFreezeX ? 0 : Axes.X) | (IsFreezeY ? 0 : Axes.Y) | (IsFreezeZ ? 0 : Axes.Z);

    protected override void OnInit() => Target.Bind(Flowchart);

    protected override void OnBegin()
    {
        // In a step that starts over it may still run, and would end this operation too early.
        _motion?.Stop();
        if (Axes == 0)
            End(false);
        else
            _motion = Start(Target.Required.Transform).Eased(EaseType).Then(() => End(false));
    }

    protected abstract Motion Start(Transform target);
}
