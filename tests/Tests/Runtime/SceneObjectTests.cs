/*
 * Checks how BehaviourBinder passes the life of its scene object on to plain objects, and how a
 * tree of scene objects is printed. Passenger writes each call it receives into a shared list,
 * which the binder's own frame callback writes to as well, so one comparison covers both the calls
 * and their order.
 */
using Runtime;

namespace Tests;

public class SceneObjectTests
{
    [Fact]
    public void A_plain_object_lives_through_the_frames_of_the_one_that_carries_it()
    {
        using var app = TestApp.New();
        var heard = new List<string>();
        var binder = new SceneObject("carrier").Add<BehaviourBinder>();
        binder.updateCallback += () => heard.Add("frame");
        var passenger = binder.AddHotFixComponent(new Passenger(heard) { needUpdate = true });
        app.Step();
        Assert.Equal(["on", "start", "frame", "update"], heard);

        heard.Clear();
        // The passenger removes itself in the middle of the round of updates. It hears "end" at
        // once, without "off" before it, and the one behind it still gets its update in the same
        // frame.
        passenger.Updated = () => binder.RemoveHotFixComponent(passenger);
        binder.AddHotFixComponent(new Passenger(heard) { needUpdate = true });
        app.Step();
        app.Step();
        Assert.Equal(["on", "start", "frame", "update", "end", "update", "frame", "update"], heard);

        heard.Clear();
        binder.Object.SetActive(false);
        // The frame adds nothing to the list, because an inactive carrier updates neither its
        // callback nor its passengers.
        app.Step();
        binder.AddHotFixComponent(new Passenger(heard));
        binder.Object.SetActive(true);
        // No frame follows the activation, so these calls don't wait for one. "start" is heard
        // once, for the newcomer; the older passenger is enabled again but not started again.
        Assert.Equal(["off", "on", "start", "on"], heard);
    }

    sealed class Passenger(List<string> heard) : MonoLikeEntity
    {
        public Action? Updated { get; set; }

        public override void Start() => heard.Add("start");

        public override void OnEnable() => heard.Add("on");

        public override void OnDisable() => heard.Add("off");

        public override void Update()
        {
            heard.Add("update");
            Updated?.Invoke();
        }

        public override void OnDestroy() => heard.Add("end");
    }

    [Fact]
    public void The_printed_tree_shows_who_belongs_to_whom()
    {
        using var app = TestApp.New(out var log);
        var root = new SceneObject("root");
        root.AddChild("a").AddChild("b");
        root.AddChild("c");
        root.Add<PrintTemplate>().CreateZone();
        // The bar in front of "b" is there because "c" still follows "a" on the level above.
        Assert.Equal("root\n┣━ a\n┃  ┗━ b\n┗━ c\n", log[0].Text);
    }
}
