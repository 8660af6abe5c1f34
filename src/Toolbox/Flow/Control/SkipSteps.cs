namespace Toolbox;

/// <summary>Leaves out so many steps, its own first.</summary>
[Operation("Flowchart/SkipSteps")]
public sealed class SkipSteps : StepOperation
{
    public int SkipCount = 1;

    public override string Intro => "跳过步骤";

    protected override void OnBegin() => Flowchart.Skip(SkipCount);
}
