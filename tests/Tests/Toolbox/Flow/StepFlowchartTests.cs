using Engine.Storage;
using Toolbox;
using static Tests.Flows;
using static Toolbox.EWiredOption;

namespace Tests;

public class StepFlowchartTests
{
    readonly List<string> _diary = [];

    string Diary => string.Join(' ', _diary);

    [Theory]
    [InlineData(false, false, "a /a b /b")]
    [InlineData(false, true, "a /a")]
    [InlineData(true, false, "a /a yes /yes b /b")]
    [InlineData(true, true, "a /a no /no")]
    public void The_outcome_of_an_operation_chooses_the_wires_that_are_followed(bool asks, bool breaks, string expected)
    {
        using var app = TestApp.New();
        var flow = Run(new StepContent
        {
            Operations = [new Job { Name = "a", Asks = asks, Breaks = breaks, Diary = _diary }, Job("b"), Job("yes"), Job("no")],
            Wireds = [new(StepWired.Entry, 0), new(0, 1), new(0, 2, kTrue), new(0, 3, kFalse)],
        });
        Assert.Equal((expected, true), (Diary, flow.IsCompleted));
    }

    [Fact]
    public void A_step_lasts_as_long_as_its_longest_way_and_those_that_take_no_time_share_a_frame()
    {
        using var app = TestApp.New(out var log);
        var flow = Make(
            new StepContent { Operations = [Job("never wired"), null!], Wireds = [new(StepWired.Entry, 1)] },
            new StepContent { Operations = [Job("a", 3), Job("b", 1), Job("c")], Wireds = [new(StepWired.Entry, 0), new(StepWired.Entry, 1), new(1, 2)] },
            Step(Job("d")));
        flow.Begin();
        Assert.Equal((1, "a b", 0), (flow.StepIndex, Diary, flow.StepContent!.GetPlayingIndex()));
        app.Step();
        Assert.Equal((1, "a b /b c /c"), (flow.StepIndex, Diary));
        app.Run(0.1f);
        Assert.Equal(("a b /b c /c /a d /d", true), (Diary, flow.IsCompleted));
        Assert.Single(log, entry => entry.Text.EndsWith("步骤流程：所有步骤已完成 ", StringComparison.Ordinal));
        flow.Begin();
        Assert.Null(flow.StepContent);
    }

    [Theory]
    [InlineData(-1, 1, "/b b")]
    [InlineData(-3, 0, "/b a")]
    [InlineData(0, 1, "")]
    [InlineData(1, 2, "/b c")]
    [InlineData(2, 3, "/b -c d")]
    [InlineData(9, 4, "/b -c -d")]
    public void It_goes_back_and_skips_steps(int count, int index, string expected)
    {
        using var app = TestApp.New();
        var flow = Run(Step(Job("a", 1)), Step(Job("b", 9)), Step(Job("c", 9)), Step(Job("d", 9)));
        app.Step();
        _diary.Clear();
        if (count < 0)
            flow.Back(-count);
        else
            flow.Skip(count);
        Assert.Equal((index, expected, index == 4), (flow.StepIndex, Diary, flow.IsCompleted));
    }

    [Fact]
    public void An_operation_that_takes_the_flow_back_leaves_nothing_of_the_old_round_behind()
    {
        using var app = TestApp.New();
        Run(Step(Job("a", 1)), new StepContent
        {
            Operations = [Job("b", 1), new BackSteps { BackCount = 2 }, Job("c")],
            Wireds = [new(StepWired.Entry, 0), new(0, 1), new(0, 2)],
        });
        app.Run(0.1f);
        Assert.StartsWith("a /a b /b a /a b /b a", Diary);
        Assert.DoesNotContain("c", _diary);
    }

    // Without a limit, the steps would call each other until the stack is full.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Steps_that_ask_again_and_again_let_the_frames_go_on(bool isSkipped)
    {
        using var app = TestApp.New();
        var flow = Make(new StepContent
        {
            Operations = [new IfBoolean { Parameter = new() { ParameterName = "ready" } }, new BackSteps()],
            Wireds = [new(StepWired.Entry, 0), new(0, 1, kFalse)],
        }, Step(Job("go")));
        flow._parameters = [new() { Name = "ready", Type = StepParameter.ParameterType.Boolean }];
        flow.Begin();
        app.Run(0.1f);
        Assert.Equal((false, ""), (flow.IsCompleted, Diary));
        if (isSkipped)
            flow.Skip(1);
        else
            flow.SetBooleanParameter("ready", true);
        app.Step();
        Assert.Equal((true, "go /go"), (flow.IsCompleted, Diary));
    }

    [Fact]
    public void A_failure_says_where_it_happened()
    {
        using var app = TestApp.New(out var log);
        var step = Step(new DOLocalMove());
        step.Name = "Arrive";
        var flow = Make(Step(Job("a")), step, Step(Job("b")));
        flow._isAutoStartUp = true;
        app.Run(0.1f);
        var error = Assert.Single(log, entry => entry.Level == JournalLevel.Error);
        Assert.Contains("1.Arrive:DOLocalMove - Motion本地坐标移动", error.Text);
        Assert.NotNull(error.Exception!.InnerException);
    }

    [Fact]
    public void Each_copy_of_a_stored_flow_works_on_its_own_objects_from_the_start()
    {
        using var app = TestApp.New();
        var toy = SceneObject.Dormant("toy");
        var ball = toy.AddChild("ball");
        toy.Add<StepFlowchart>(flow => (flow._isAutoStartUp, flow._contents) = (true, [Step(new DOLocalMove { Target = ball, MoveValue = new(4, 0, 0), Duration = 0.2f })]));
        var template = (Template)AssetStore.Read("", "toy", AssetStore.Write(new Template("toy", toy), static _ => default), static (_, _) => null)!;
        var first = template.Copy();
        app.Run(0.1f);
        var second = first.Copy();
        app.Run(0.15f);
        Assert.Equal((4f, 0f), (first.Find("ball")!.Transform.LocalPosition.X, template.Root.Find("ball")!.Transform.LocalPosition.X));
        Assert.False(second.Get<StepFlowchart>()!.IsCompleted);
        app.Run(0.1f);
        Assert.True(second.Get<StepFlowchart>()!.IsCompleted);
    }

    Job Job(string name, int updates = 0) => new() { Name = name, Updates = updates, Diary = _diary };
}
