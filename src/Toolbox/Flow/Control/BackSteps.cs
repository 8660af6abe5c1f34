namespace Toolbox;

/// <summary>Starts its own step again, or with a higher count one of those before it.</summary>
[Operation("Flowchart/BackSteps")]
public sealed class BackSteps : StepOperation
{
    public int BackCount = 1;

    public override string Intro => "回退步骤";

    protected override void OnBegin() => Flowchart.Back(BackCount);
}
