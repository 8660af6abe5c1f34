/*
 * Checks in which order a notification reaches commands and mediators, and what registering and
 * removing does to it. The small Listener and Recorder classes write into one shared list when
 * they are called, so the order of its entries is the order of the calls. Lively counts frames
 * instead, for mediators that are registered globally and have no window.
 */
using Runtime;

namespace Tests;

public class NotificationTests
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so the list starts out empty.
    /// </summary>
    readonly List<string> _heard = [];

    [Fact]
    public void The_command_comes_first_then_the_mediators_newest_first()
    {
        using var app = TestApp.New();
        var facade = new Facade();
        facade.RegisterCommand("go", new Recorder(_heard));
        foreach (var name in (string[])["a", "b", "c"])
            facade.RegisterMediator(new Listener(name, _heard));

        facade.SendNotification("go");
        Assert.Equal(["command", "c", "b", "a"], _heard);
    }

    [Fact]
    public void Mediators_may_come_and_go_during_a_notification()
    {
        using var app = TestApp.New();
        var facade = new Facade();
        var a = new Listener("a", _heard);
        facade.RegisterMediator(a);
        facade.RegisterMediator(new Listener("b", _heard));
        // Being the newest, c is called first and changes the list of mediators while a and b
        // still wait for their turn.
        facade.RegisterMediator(new Listener("c", _heard)
        {
            Then = () =>
            {
                facade.RemoveMediator("c");
                facade.RemoveMediator(a);
                facade.RegisterMediator(new Listener("d", _heard));
            },
        });

        facade.SendNotification("go");
        // The removed a is skipped although its turn had not come, and d, which came during the
        // notification, has to wait for the next one.
        Assert.Equal(["c", "b"], _heard);
        _heard.Clear();
        facade.SendNotification("go");
        Assert.Equal(["d", "b"], _heard);
    }

    [Fact]
    public void A_closed_window_takes_its_own_mediator_along_though_another_has_the_same_name()
    {
        using var app = TestApp.New();
        var (old, young) = (new SceneObject("old"), new SceneObject("young"));
        AppFacade.Instance.RegisterMediator(new Listener("window", _heard, old));
        // Both listeners write the same name, so this one adds a word of its own to show which of
        // them is left.
        AppFacade.Instance.RegisterMediator(new Listener("window", _heard, young) { Then = () => _heard.Add("young") });

        AppFacade.Instance.RemoveView(old);
        AppFacade.Instance.SendNotification("go");
        Assert.Equal(["window", "young"], _heard);
    }

    [Fact]
    public void One_without_a_window_has_frames_until_it_is_removed_and_no_other_takes_its_place()
    {
        using var app = TestApp.New();
        var (first, second) = (new Lively(), new Lively());
        AppFacade.Instance.RegisterGlobalMediator(first);
        AppFacade.Instance.RegisterGlobalMediator(second);
        app.Step(0.1f);
        AppFacade.Instance.RemoveGlobalMediator(nameof(Lively));
        AppFacade.Instance.RemoveGlobalMediator(nameof(Lively));
        app.Step(0.1f);
        // The second was refused while the first was there: it got no frame in the first step, nor
        // after the first was removed.
        Assert.Equal((1, 0), (first.Frames, second.Frames));
    }

    sealed class Lively : GameMediator<Lively.Nothing>
    {
        public override bool IsOpenUpdate => true;
        public int Frames { get; private set; }

        protected internal override void Update() => Frames++;

        public sealed class Nothing : GameView;
    }

    sealed class Listener(string name, List<string> heard, SceneObject? view = null) : Mediator(name, view)
    {
        /// <summary>
        /// Runs inside the notification, after the name is noted.
        /// </summary>
        public Action? Then { get; init; }

        public override List<string> ListNotificationInterests() => ["go"];

        public override void HandleNotification(string name, object? body, string? type)
        {
            heard.Add(MediatorName);
            Then?.Invoke();
        }
    }

    sealed class Recorder(List<string> heard) : Command
    {
        public override void Execute(string name, object? body, string? type) => heard.Add("command");
    }
}
