namespace Toolbox;

/// <summary>Asks whether the flowchart of another object has ended, or waits until it has. The answer is no when there is none.</summary>
[Operation("Flowchart/IfFlowchartEnd")]
public sealed class IfFlowchartEnd : StepOperation
{
    public GameObjectParameter Target = new();
    public bool IsWaitForEnd = true;

    [NonSerialized] StepFlowchart? _target;

    public override string Intro => "检查流程是否已结束";
    public override bool Branch => true;

    protected override void OnInit() => Target.Bind(Flowchart);

    protected override void OnBegin()
    {
        _target = Target.Present?.Get<StepFlowchart>();
        Check();
    }

    protected override void OnUpdate() => Check();
    protected override void OnEnd() => _target = null;

    void Check()
    {
        // One that is destroyed on the way will never end.
        if (_target.IsMissing())
            End(true);
        else if (_target.IsCompleted || !IsWaitForEnd)
            End(!_target.IsCompleted);
    }
}
