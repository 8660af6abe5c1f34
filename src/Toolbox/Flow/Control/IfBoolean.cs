namespace Toolbox;

/// <summary>Asks whether a flag is set, or waits until it is.</summary>
[Operation("Flowchart/IfBoolean")]
public sealed class IfBoolean : StepOperation
{
    public BoolParameter Parameter = new();
    public bool IsReverse;

    /// <summary>Whether it waits for a yes.</summary>
    public bool IsLoop;

    public override string Intro => "检查布尔参数";
    public override bool Branch => true;

    protected override void OnInit() => Parameter.Bind(Flowchart);

    protected override void OnUpdate()
    {
        var isTrue = Parameter.GetValue() != IsReverse;
        if (isTrue || !IsLoop)
            End(!isTrue);
    }
}
