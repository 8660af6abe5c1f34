using Toolbox;
using static Toolbox.StepParameter;

namespace Tests;

public class StepParameterTests
{
    [Fact]
    public void A_name_leads_to_the_first_value_of_its_type()
    {
        using var app = TestApp.New(out var log);
        var flow = Flow(new() { Name = "speed", Type = ParameterType.Float, FloatValue = 2 }, new() { Name = "speed", Type = ParameterType.Float, FloatValue = 3 });
        flow.SetFloatParameter("speed", 5);
        Assert.Equal([5f, 3f], flow.GetParameters(ParameterType.Float).Select(parameter => parameter.FloatValue));
        Assert.Equal(5f, flow.GetFloatParameter("speed"));
        Assert.Empty(log);

        Assert.True(flow.IsExistParameter("speed"));
        Assert.False(flow.IsExistParameter("speed", ParameterType.Integer));
        flow.SetIntegerParameter("speed", 7);
        Assert.Equal((0, Color.White, ""), (flow.GetIntegerParameter("speed"), flow.GetColorParameter("tint"), flow.GetStringParameter("Speed")));
        Assert.Equal(4, log.Count(entry => entry.Level == JournalLevel.Error && entry.Text.Contains("未获取到参数[", StringComparison.Ordinal)));
    }

    [Fact]
    public void An_operation_shares_a_value_or_has_its_own()
    {
        using var app = TestApp.New();
        var flow = Flow(new StepParameter { Name = "speed", Type = ParameterType.Float, FloatValue = 2 });
        var shared = new FloatParameter { ParameterName = "speed" };
        var own = new FloatParameter { ParameterName = "speed", IsCustomize = true, CustomValue = 9 };
        var unbound = new FloatParameter();
        foreach (var value in new[] { shared, own, unbound })
        {
            value.Bind(flow);
            value.SetValue(value.GetValue() + 1);
        }
        Assert.Equal((3f, 10f, 0f, 3f), (shared.GetValue(), own.GetValue(), unbound.GetValue(), flow.GetFloatParameter("speed")));

        shared.ParameterName = BindParameter<float>.Unbound;
        shared.Bind(flow);
        Assert.Equal(3f, shared.GetValue());
    }

    static StepFlowchart Flow(params StepParameter[] parameters) => new SceneObject("flow").Add<StepFlowchart>(flow => flow._parameters = [.. parameters]);
}
