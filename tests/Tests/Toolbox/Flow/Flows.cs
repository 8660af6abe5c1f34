using Toolbox;

namespace Tests;

static class Flows
{
    /// <summary>A flowchart that has begun, with these operations one after the other.</summary>
    public static StepFlowchart Run(params StepOperation[] operations) => Run([.. operations.Select(Step)]);

    public static StepFlowchart Run(params StepContent[] steps)
    {
        var flow = Make(steps);
        flow.Begin();
        return flow;
    }

    public static StepFlowchart Make(params StepContent[] steps) => new SceneObject("flow").Add<StepFlowchart>(flow => flow._contents = [.. steps]);

    public static StepContent Step(StepOperation operation) => new() { Operations = [operation], Wireds = [new(StepWired.Entry, 0)] };

    public static StringParameter Own(string text) => new() { IsCustomize = true, CustomValue = text };
}
