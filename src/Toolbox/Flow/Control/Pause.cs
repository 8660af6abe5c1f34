namespace Toolbox;

/// <summary>Holds the flowchart until somebody sets its <see cref="StepFlowchart.Pause"/> back.</summary>
[Operation("Flowchart/Pause")]
public sealed class Pause : StepOperation
{
    public override string Intro => "暂停步骤流程";

    protected override void OnBegin() => Flowchart.Pause = true;

    protected override void OnUpdate()
    {
        // The round in which it began may still be under way.
        if (!Flowchart.Pause)
            End(false);
    }
}
