namespace Toolbox;

/// <summary>Starts the flowchart of another object, and goes on without waiting for it. The answer is no when there is none.</summary>
[Operation("Flowchart/BeginFlowchart")]
public sealed class BeginFlowchart : StepOperation
{
    public GameObjectParameter Target = new();

    public override string Intro => "开启步骤流程";
    public override bool Branch => true;

    protected override void OnInit() => Target.Bind(Flowchart);

    protected override void OnBegin()
    {
        var other = Target.Present?.Get<StepFlowchart>();
        other?.Begin();
        End(other == null);
    }
}
