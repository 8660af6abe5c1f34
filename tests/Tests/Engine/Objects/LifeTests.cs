/*
 * Checks how scene objects live, die and move: the order of component hooks, deferred destruction,
 * and transforms that hold their world place. Apart from the round trip of angles, a test first
 * opens its own app with TestApp.New, since the objects are created inside it, and disposes it at
 * the end. Where hooks matter, the test drives time itself with Step and reads the list that a
 * Recorder has filled. Failing stands beside it as the component that throws.
 */
namespace Tests;

public class LifeTests
{
    [Fact]
    public void Hooks_come_in_their_order_and_only_on_active_objects()
    {
        using var app = TestApp.New();
        var calls = new List<string>();
        var parent = new SceneObject("parent");
        // Switched off before the child gets its component, so the first step meets a Recorder on
        // an inactive object. Even "created" has to wait until the parent is switched on.
        parent.SetActive(false);
        parent.AddChild("child").Add<Recorder>(r => r.Calls = calls);

        app.Step();
        Assert.Empty(calls);

        parent.SetActive(true);
        // The lengths of the two steps decide the expected list: 0.02 s is enough for one fixed
        // step, 0.001 s adds none, so "fixed" stands there once. Destroy comes between them, and
        // the second step still gives "frame" and "late" before "disabled" and "destroyed".
        app.Step(0.02f);
        parent.Destroy();
        app.Step(0.001f);

        Assert.Equal(["created", "enabled", "first", "fixed", "frame", "late", "frame", "late", "disabled", "destroyed"], calls);
    }

    [Fact]
    public void A_failing_component_leaves_the_others_running()
    {
        using var app = TestApp.New(out var log);
        var calls = new List<string>();
        new SceneObject("bad").Add<Failing>();
        new SceneObject("good").Add<Recorder>(r => r.Calls = calls);

        app.Step(0.001f);

        Assert.Contains("frame", calls);
        // The entry must name the object, "bad", and not only carry the text of the exception.
        Assert.Contains(log, entry => entry.Level == JournalLevel.Error && entry.Text.Contains("bad"));
    }

    [Fact]
    public void A_destroyed_object_tests_as_missing_wherever_it_is_held()
    {
        using var app = TestApp.New();
        var item = new SceneObject("item");
        var recorder = item.AddChild("child").Add<Recorder>();
        var life = recorder.Life;

        item.Destroy();
        // Destroy only marks the object; it goes during the next step, and its child and that
        // child's Life token go with it.
        Assert.True(item.Exists());
        app.Step();

        Assert.True(item.IsMissing());
        Assert.True(recorder.IsMissing());
        Assert.Null(recorder.OrNull());
        Assert.True(life.IsCancellationRequested);
    }

    [Fact]
    public void A_list_that_is_filled_anew_never_shows_its_old_entries()
    {
        using var app = TestApp.New();
        var list = new SceneObject("list").Transform;
        list.Object.AddChild("old");
        var drawn = "";
        // The names are collected in the Picture phase, inside the step, so the assertion is about
        // what would be drawn and not about the list right after DestroyChildren.
        app.Loop.Add(Phase.Picture, () => drawn = string.Join(" ", list.Children.Select(child => child.Object.Name)));

        list.DestroyChildren();
        list.Object.AddChild("new");
        app.Step();

        Assert.Equal("new", drawn);
    }

    [Fact]
    public void Reparenting_keeps_the_world_place_when_asked()
    {
        using var app = TestApp.New();
        var parent = new SceneObject("parent").Transform;
        parent.Position = new(1, 2, 3);
        parent.LocalAngles = new(10, 90, 0);
        parent.LocalScale = new(2, 2, 2);
        var child = new SceneObject("child").Transform;
        child.Position = new(5, 5, 5);

        // Without a further argument SetParent keeps the world place. Under a parent of scale 2
        // the child's world scale stays 1, so its local scale has to become 0.5.
        child.SetParent(parent);

        Assert.Equal(0, Vector3.Distance(new(5, 5, 5), child.Position), 4);
        Assert.Equal(1, child.WorldScale.X, 4);
        // The parent moves in world space, so the child goes from X 5 to 6, whatever the parent's
        // turn and scale are.
        parent.Position += Vector3.UnitX;
        Assert.Equal(0, Vector3.Distance(new(6, 5, 5), child.Position), 4);
    }

    [Fact]
    public void A_copy_can_lie_exactly_on_its_original_under_another_parent()
    {
        using var app = TestApp.New();
        // The two parents differ in size, scale and turn, so copying the local values alone would
        // put the copy elsewhere.
        var (window, badge) = (NewSheet("window", 400, 3), NewSheet("badge", 100, 0.5f));
        var icon = window.AddChild("icon", RectTransform.Filling(10, 20, 30, 40));
        icon.Transform.LocalAngles = new(0, 0, 30);

        var copy = icon.Copy(badge.Transform, keepWorld: true);

        var (expected, corners) = (new Vector3[4], new Vector3[4]);
        ((RectTransform)icon.Transform).GetWorldCorners(expected);
        ((RectTransform)copy.Transform).GetWorldCorners(corners);
        for (var i = 0; i < 4; i++)
            Assert.Equal(0, Vector3.Distance(expected[i], corners[i]), 2);

        static SceneObject NewSheet(string name, float size, float scale)
        {
            // The size serves as the turn about Y too: 400 comes to 40 degrees for the window, and
            // the badge gets 100.
            var sheet = new SceneObject(name, RectTransform.At(size, size, size, size));
            (sheet.Transform.LocalScale, sheet.Transform.LocalAngles) = (new(scale), new(0, size, 0));
            return sheet;
        }
    }

    [Theory]
    [InlineData(0, 90, 0)]
    [InlineData(30, 200, 45)]
    [InlineData(90, 40, 0)]
    [InlineData(350, 10, 270)]
    public void Angles_survive_the_way_through_a_rotation(float x, float y, float z)
    {
        var rotation = Angles.FromEuler(x, y, z);
        var back = Angles.FromEuler(rotation.ToEuler());
        // The rotations are compared, not the angles, because different angles can describe the
        // same turn, notably at X = 90. A quaternion and its negative are one rotation too, hence
        // the absolute value: a dot product of 1 or -1 means equal.
        Assert.Equal(1, Math.Abs(Quaternion.Dot(rotation, back)), 3);
    }

    sealed class Recorder : Component
    {
        /// <summary>
        /// Starts with a list of its own, so a Recorder that is added without being configured can
        /// still run its hooks.
        /// </summary>
        public List<string> Calls = [];
        protected override void OnCreated() => Calls.Add("created");
        protected override void OnEnabled() => Calls.Add("enabled");
        protected override void OnFirstFrame() => Calls.Add("first");
        protected override void OnFixedStep() => Calls.Add("fixed");
        protected override void OnFrame() => Calls.Add("frame");
        protected override void OnLateFrame() => Calls.Add("late");
        protected override void OnDisabled() => Calls.Add("disabled");
        protected override void OnDestroyed() => Calls.Add("destroyed");
    }

    sealed class Failing : Component
    {
        protected override void OnFrame() => throw new InvalidOperationException("broken");
    }
}
