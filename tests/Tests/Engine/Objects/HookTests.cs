/*
 * Checks that hooks stay paired and ordered when they change the very objects being processed:
 * moving, destroying or adding neighbours, destroying themselves again, or showing what is about
 * to go. Counter counts its enabling and disabling and runs whatever action a test gives it, which
 * puts the disturbance inside the engine's own pass over the objects. Other components record the
 * order of first frame, fixed step and frame, or receive calls by method name. Most tests also
 * look at the log, since a hook that throws may show up only there.
 */
namespace Tests;

public class HookTests
{
    [Theory]
    [InlineData("moves away")]
    [InlineData("destroys itself")]
    [InlineData("destroys the one before")]
    [InlineData("brings another")]
    [InlineData("destroys its parent")]
    public void Neighbours_have_their_hooks_whatever_one_of_them_does(string deed)
    {
        using var app = TestApp.New(out var log);
        var parent = new SceneObject("parent");
        // Hidden while the children are added, so that all of them are enabled by one call below,
        // with the culprit second in line.
        parent.SetActive(false);
        var children = Enumerable.Range(0, 4).Select(i => parent.AddChild($"child {i}").Add<Counter>()).ToArray();
        var culprit = children[1];
        culprit.Enabling = culprit.Disabling = () =>
        {
            // Only the enabling side is cleared: the deed is done once on the way in, but again on
            // each way out.
            culprit.Enabling = null;
            switch (deed)
            {
                case "moves away":
                    culprit.Transform.SetParent(null);
                    break;
                case "destroys itself":
                    culprit.Object.DestroyNow();
                    break;
                case "destroys the one before":
                    children[0].Object.DestroyNow();
                    break;
                case "brings another":
                    // Going in front shifts the others up by one, so a pass that simply counted
                    // indexes would meet the culprit twice.
                    parent.AddChild("another").Transform.SiblingIndex = 0;
                    break;
                case "destroys its parent":
                    parent.DestroyNow();
                    break;
            }
        };

        parent.SetActive(true);
        // If the parent goes in the middle of the pass, the later children may never be enabled,
        // so no count is expected of them.
        if (deed != "destroys its parent")
            Assert.All(children[2..], child => Assert.Equal(1, child.On));
        parent.SetActive(false);

        // Each enabling has its disabling unless the child still runs, as the one that moved away
        // may: 1 on, 0 off, 1 running.
        Assert.All(children, child => Assert.Equal(child.On, child.Off + (child.IsRunning ? 1 : 0)));
        Assert.All(children[2..], child => Assert.False(child.IsRunning));
        Assert.Empty(log);
    }

    [Fact]
    public void One_that_destroys_itself_again_in_its_last_hook_ends_once()
    {
        using var app = TestApp.New(out var log);
        var item = new SceneObject("item");
        var ends = 0;
        // Both calls come while the destruction is already under way and must not start another
        // round of last hooks, or the count would pass 1.
        item.AddChild("child").Add<Counter>(c => c.Ending = () =>
        {
            ends++;
            c.DestroyNow();
            item.DestroyNow();
        });

        item.DestroyNow();

        Assert.Equal(1, ends);
        Assert.True(item.IsMissing());
        Assert.Empty(app.Scenes.Active.Roots);
        Assert.Empty(log);
    }

    [Fact]
    public void A_child_goes_with_its_parent_though_a_last_hook_would_save_it()
    {
        using var app = TestApp.New(out var log);
        var parent = new SceneObject("parent");
        var child = parent.AddChild("child");
        // The move is refused with a log entry, so the child isn't left behind as a root.
        parent.Add<Counter>(c => c.Ending = () => child.Transform.SetParent(null));

        parent.DestroyNow();

        Assert.True(child.IsMissing());
        Assert.Empty(app.Scenes.Active.Roots);
        Assert.Contains("being destroyed", Assert.Single(log).Text);
    }

    [Fact]
    public void A_component_that_shows_its_object_again_in_its_last_hook_is_gone_all_the_same()
    {
        using var app = TestApp.New();
        var component = new SceneObject("item").Add<Counter>();
        // Runs as part of the destruction. Hiding must not disable the component a second time,
        // and showing must not enable it again, so both counts stay at 1.
        component.Disabling = () =>
        {
            component.Object.SetActive(false);
            component.Object.SetActive(true);
        };

        component.Destroy();
        app.Step();

        Assert.Equal((1, 1, false), (component.On, component.Off, component.IsRunning));
    }

    [Fact]
    public void One_that_comes_in_a_fixed_step_has_its_first_frame_before_all_others()
    {
        using var app = TestApp.New();
        var calls = new List<string>();
        new SceneObject("maker").Add<Maker>(m => m.Calls = calls);

        app.Step(0.045f);

        // The object is made during a fixed step within this one app step, and still has its first
        // frame ahead of any fixed step or frame of its own.
        Assert.Equal(["first", "fixed", "frame"], calls);
    }

    [Fact]
    public void A_method_is_called_by_its_name_on_all_of_a_copy_that_have_it()
    {
        using var app = TestApp.New(out var log);
        var original = new SceneObject("original");
        // Has no method of that name. The call passes over it without a log entry and goes on to
        // the child.
        original.Add<Counter>();
        original.AddChild("child").Add<Listener>();

        var copy = original.Copy();
        copy.Call("Hear", 5);
        copy.Call("Hear", 2);

        // 5 + 2 = 7, on the copy alone; the original's listener isn't reached.
        Assert.Equal(7, copy.GetInChildren<Listener>()!.Heard);
        Assert.Equal(0, original.GetInChildren<Listener>()!.Heard);
        Assert.Empty(log);
    }

    sealed class Counter : Component
    {
        public Action? Enabling;
        public Action? Disabling;
        public Action? Ending;
        public int On;
        public int Off;

        protected override void OnEnabled()
        {
            On++;
            Enabling?.Invoke();
        }

        protected override void OnDisabled()
        {
            Off++;
            Disabling?.Invoke();
        }

        protected override void OnDestroyed() => Ending?.Invoke();
    }

    sealed class Maker : Component
    {
        public List<string> Calls = [];
        bool _isDone;

        protected override void OnFixedStep()
        {
            // Hands over its own list, so what the made object hears ends up in the list that the
            // test reads.
            if (!_isDone)
                new SceneObject("made").Add<Made>(m => m.Calls = Calls);
            _isDone = true;
        }
    }

    sealed class Made : Component
    {
        public List<string> Calls = [];

        protected override void OnFirstFrame() => Calls.Add("first");
        protected override void OnFixedStep() => Calls.Add("fixed");
        protected override void OnFrame() => Calls.Add("frame");
    }

    abstract class Hearing : Component
    {
        public int Heard { get; private set; }

        /// <summary>
        /// Declared in the base class, so finding it by name on a Listener has to include inherited
        /// methods.
        /// </summary>
        internal void Hear(int value) => Heard += value;
    }

    sealed class Listener : Hearing
    {
        // One with more parameters than a call by name can give isn't meant.
        internal void Hear(int value, int times) => throw new InvalidOperationException($"{value} {times}");
    }
}
