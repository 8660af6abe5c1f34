/*
 * Checks the flow operations that steer a flowchart: calling and asking methods by name, starting
 * and awaiting other flowcharts, messages, flags, pauses and waits. A test runs operations in a
 * flow and looks at whether the step completes, because a failed or waiting operation holds its
 * step. For operations that branch, Answer wires a "yes" and a "no" job behind the question and
 * returns the one that ran. Door offers methods of different shapes to be found by name.
 */
using Runtime;
using Toolbox;
using static Tests.Flows;
using static Toolbox.EWiredOption;

namespace Tests;

public class FlowControlTests
{
    /// <summary>
    /// Of these, just a method without parameters or result that the component's own class declares
    /// can be called. Knock takes a parameter and Ask returns a value, so both are refused; Destroy
    /// comes from the base class and isn't found at all.
    /// </summary>
    [Theory]
    [InlineData(nameof(Door.Open), true, "")]
    [InlineData(nameof(Door.Knock), false, "CallMethod: Can't not call special method Knock!!!")]
    [InlineData(nameof(Door.Ask), false, "CallMethod: Can't not call special method Ask!!!")]
    [InlineData(nameof(Component.Destroy), false, "CallMethod: Can't find method Destroy!!!")]
    [InlineData("", false, "CallMethod: Method is null!!!")]
    public void It_calls_what_a_component_itself_offers(string method, bool isDone, string error)
    {
        using var app = TestApp.New(out var log);
        var door = new SceneObject("door").Add<Door>();
        var call = new CallMethod { Target = door.Object, Component = door, Method = method };
        Assert.Equal((isDone, isDone), (Run(call).IsCompleted, door.IsOpen));
        // Every text ends with an empty string, so in the row without an error this counts all
        // error entries and expects none.
        Assert.Equal(error.Length == 0 ? 0 : 1, log.Count(entry => entry.Level == JournalLevel.Error && entry.Text.EndsWith(error, StringComparison.Ordinal)));
        Assert.Equal(isDone ? "Door.Open" : "<None>", call.GetMethodOption(door.Object, door, method));
    }

    [Fact]
    public void A_call_without_its_object_holds_the_step()
    {
        using var app = TestApp.New(out var log);
        var door = new SceneObject("door").Add<Door>();
        Assert.False(Run(new CallMethod { Component = door, Method = nameof(Door.Open) }).IsCompleted);
        Assert.False(Run(new IfCondition { Target = new("wall"), Component = door, Condition = "get_IsOpen" }).IsCompleted);
        // Cuts off the prefix of each entry, up to the first closing bracket and the blank after
        // it.
        Assert.Equal(
            ["CallMethod: Target is null!!!", "IfCondition: Component is from other GameObject!!!"],
            log.Where(entry => entry.Level == JournalLevel.Error).Select(entry => entry.Text[(entry.Text.IndexOf(']') + 2)..]));
    }

    /// <summary>
    /// A closed door answers "no", or "yes" when reversed. With the loop a "no" is held back and
    /// asked again, so there is no answer until the door opens. Ask can be used because it returns
    /// a bool; Count returns an int, so its step gives no answer and stays open.
    /// </summary>
    [Theory]
    [InlineData("get_IsOpen", false, false, "no")]
    [InlineData("get_IsOpen", true, false, "yes")]
    [InlineData("get_IsOpen", false, true, "")]
    [InlineData(nameof(Door.Ask), false, false, "yes")]
    [InlineData(nameof(Door.Count), false, false, "")]
    public void It_asks_a_method_or_a_property(string condition, bool isReverse, bool isLoop, string answer)
    {
        using var app = TestApp.New();
        var door = new SceneObject("door").Add<Door>();
        var question = new IfCondition { Target = door.Object, Component = door, Condition = condition, IsReverse = isReverse, IsLoop = isLoop };
        Assert.Equal(answer, Answer(app, question, out var flow));
        door.Open();
        app.Step();
        Assert.Equal(condition != nameof(Door.Count), flow.IsCompleted);
        Assert.Equal("Door.IsOpen", question.GetMethodOption(typeof(Door), "get_IsOpen"));
    }

    [Fact]
    public void It_starts_another_flowchart_and_waits_for_its_end()
    {
        using var app = TestApp.New();
        var other = Make(Step(new WaitSeconds { WaitTime = 0.5f }));
        var wall = new SceneObject("wall");
        // An object without a flowchart answers "no" to both questions instead of holding the
        // step.
        Assert.Equal("no", Answer(app, new BeginFlowchart { Target = wall }, out _));
        Assert.Equal("no", Answer(app, new IfFlowchartEnd { Target = wall }, out _));
        Assert.Equal("yes", Answer(app, new BeginFlowchart { Target = other.Object }, out _));
        Assert.Equal("no", Answer(app, new IfFlowchartEnd { Target = other.Object, IsWaitForEnd = false }, out _));
        // The other flowchart still has most of its half second to go. With waiting left on, the
        // question stays silent until that end, where the one before it said "no" at once.
        Assert.Equal("", Answer(app, new IfFlowchartEnd { Target = other.Object }, out var waiting));
        app.Run(0.6f);
        Assert.Equal((true, true), (other.IsCompleted, waiting.IsCompleted));
        Assert.Equal("yes", Answer(app, new BeginFlowchart { Target = other.Object }, out _));
        // Beginning a finished flowchart is answered with "yes" but does not start it over: its
        // wait of 0.5 seconds would otherwise leave it incomplete here.
        Assert.True(other.IsCompleted);
    }

    [Fact]
    public void A_message_reaches_those_who_wait_for_it()
    {
        using var app = TestApp.New();
        var (early, late) = (Receive("shout"), Receive("shout"));
        var waiting = Run(early);
        Run(new SendMessage { Message = Own("shout"), Content = Own("hello") });
        // This receiver starts listening after the message was sent. Messages are not kept for
        // latecomers, so it goes on waiting.
        var missed = Run(late);
        app.Step();
        Assert.Equal(("hello", true, false), (early.Content.GetValue(), waiting.IsCompleted, missed.IsCompleted));

        missed.Object.DestroyNow();
        // The one remaining listener was destroyed, so publishing finds nobody and returns false.
        Assert.False(CrossCtxEvtManager.PubEvt("shout", 3));
        Assert.True(Run(Receive("")).IsCompleted);

        static ReceiveMessage Receive(string message) => new() { Message = Own(message), Content = Own("") };
    }

    [Fact]
    public void A_flag_holds_the_flow_until_it_is_turned()
    {
        using var app = TestApp.New(out var log);
        var flag = new BoolParameter { ParameterName = "closed" };
        // The first step sets the flag to true by reversing the default, the second loops until
        // the flag is false, and the third logs. Index 1 below is therefore the waiting step.
        var flow = Make(
            Step(new SetBoolean { Parameter = flag, IsReverse = true }),
            Step(new IfBoolean { Parameter = flag, IsReverse = true, IsLoop = true }),
            Step(new DebugLog { Name = "Door", LogType = DebugLog.ELogType.Warning, LogMessage = Own("open") }));
        // The operations refer to the flag by name, so the flowchart has to declare it before it
        // begins.
        flow._parameters = [new() { Name = "closed", Type = StepParameter.ParameterType.Boolean }];
        flow.Begin();
        app.Step();
        Assert.Equal((1, true), (flow.StepIndex, flow.GetBooleanParameter("closed")));
        flow.SetBooleanParameter("closed", false);
        app.Step();
        Assert.Contains(log, entry => entry is { Level: JournalLevel.Warning, Text: "Door: open" });
    }

    [Fact]
    public void A_pause_lasts_until_somebody_ends_it()
    {
        using var app = TestApp.New();
        var flow = Run(new Pause());
        app.Run(0.1f);
        Assert.Equal((true, false), (flow.Pause, flow.IsCompleted));
        flow.Pause = false;
        app.Step();
        Assert.True(flow.IsCompleted);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void A_wait_may_go_on_while_the_game_stands_still(bool ignoresTimeScale, bool isDone)
    {
        using var app = TestApp.New();
        var flow = Run(new WaitSeconds { WaitTime = 0.2f, IgnoreTimeScale = ignoresTimeScale });
        // The clock stops after the wait has begun and before any time has passed. In 0.25 seconds
        // a wait of 0.2 can then end if it ignores the time scale, and not otherwise.
        app.Clock.Scale = 0;
        app.Run(0.25f);
        Assert.Equal(isDone, flow.IsCompleted);
    }

    /// <summary>
    /// Runs the question as operation 0, with "yes" wired to its true exit and "no" to its false
    /// one. After a single step it returns the first entry of the diary, or an empty string if the
    /// question has not been decided yet.
    /// </summary>
    static string Answer(App app, StepOperation question, out StepFlowchart flow)
    {
        var diary = new List<string>();
        flow = Run(new StepContent
        {
            Operations = [question, new Job { Name = "yes", Diary = diary }, new Job { Name = "no", Diary = diary }],
            Wireds = [new(StepWired.Entry, 0), new(0, 1, kTrue), new(0, 2, kFalse)],
        });
        app.Step();
        return diary.FirstOrDefault("");
    }

    public sealed class Door : Component
    {
        public bool IsOpen { get; private set; }

        public void Open() => IsOpen = true;
        public void Knock(int times) => IsOpen = times > 3;
        public bool Ask() => true;
        public int Count() => 1;
    }
}
