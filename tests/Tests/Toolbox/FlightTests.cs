/*
 * Checks that a thing flies from one place of the world to another and that whoever waits for the
 * flight is told of its end once. Two kinds of flight pass the same tests: ClipFlight moves a
 * carrier by an animation clip under AtoB, FollowerFlight by a SplineAnimator under
 * AtoBController. Both build on Way, which makes the flight object with its spline and carrier,
 * and Template makes the copies that are played. Fly starts whichever of the two components the
 * object has.
 */
using Toolbox;

namespace Tests;

public class FlightTests
{
    static readonly Vector3 s_from = new(-2, 1, 0);
    static readonly Vector3 s_to = new(3, 4, 0);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_thing_flies_between_two_places_of_the_world_whatever_the_size_of_the_interface(bool isClip)
    {
        using var app = TestApp.New();
        var template = new Template("flight", isClip ? ClipFlight() : FollowerFlight());
        // The flights are copied below a canvas that is shrunk to a hundredth and shifted by (1,
        // 1), yet the gift's path is checked in world coordinates. A flight that mixed up local
        // and world places would miss them.
        var (canvas, gift, arrived) = (new SceneObject("canvas"), new SceneObject("gift").Transform, 0);
        (canvas.Transform.LocalScale, canvas.Transform.Position) = (new(0.01f), new(1, 1, 0));
        var flight = Fly(template.Copy(canvas.Transform), gift, () => arrived++);
        // A second copy of the same template flies to another goal at the same time. The first one
        // must still reach its own, so copies may not share their path.
        Fly(template.Copy(canvas.Transform), new SceneObject("other").Transform, null, Vector3.Zero);

        app.Run(0.05f);
        Assert.Equal(0f, Vector3.Distance(s_from, gift.Position), 0.6f);
        app.Run(0.45f);
        Assert.InRange(gift.Position.X, -1f, 2f);
        Assert.Equal(0, arrived);
        app.Run(0.6f);
        Assert.Equal((1, 0f), (arrived, Vector3.Distance(s_to, gift.Position)), (a, b) => a.Item1 == b.Item1 && MathF.Abs(a.Item2 - b.Item2) < 1e-3f);

        // The gift goes down with its flight, and its arrival is not told a second time.
        flight.Destroy();
        app.Step();
        Assert.Equal((1, true), (arrived, gift.IsDestroyed));
    }

    [Fact]
    public void Who_waits_for_a_flight_hears_of_its_end_though_it_never_comes()
    {
        using var app = TestApp.New();
        var ended = new List<string>();
        foreach (var make in new[] { ClipFlight, FollowerFlight })
        {
            Play(make(), "hidden").SetActive(false);
            Play(make(), "destroyed").DestroyNow();
            // Playing again on a busy flight ends the first wait at once, which is why "replaced"
            // comes before "last". The latter has to fly its whole second.
            var reused = Play(make(), "replaced");
            Fly(reused, reused.Transform, () => ended.Add("last"));
            app.Run(1.1f);
            Assert.Equal(["hidden", "destroyed", "replaced", "last"], ended);
            ended.Clear();
        }
        Play(SceneObject.Dormant("bare").With<AtoB>(), "without a clip");
        Play(SceneObject.Dormant("bare").With<AtoBController>(), "without a way");
        // No step has run since these two were played, so a flight that lacks its parts tells its
        // end from within Play.
        Assert.Equal(["without a clip", "without a way"], ended);

        SceneObject Play(SceneObject made, string name)
        {
            var flight = new Template(name, made).Copy();
            Fly(flight, flight.Transform, () => ended.Add(name));
            return flight;
        }
    }

    [Fact]
    public void The_goal_may_move_and_the_thing_goes_home_when_the_flight_is_cleared()
    {
        using var app = TestApp.New();
        var flight = new Template("flight", FollowerFlight()).Copy().Get<AtoBController>()!;
        var (home, gift, calls) = (new SceneObject("home"), new SceneObject("gift").Transform, "");
        gift.SetParent(home.Transform);
        // The way is about 5.83 units long, so at a speed of 5 it takes more than a second and the
        // new goal arrives in mid-flight. The new callback takes the place of the first, which is
        // not called any more.
        flight.Play(new(gift, s_from, s_to, default, new(0.5f), AtoBMethod.Speed, 5f), () => calls += "first");
        app.Run(0.3f);
        flight.UpdateTarget(Vector3.Zero, () => calls += "second");
        app.Run(2f);
        Assert.Equal(("second", Vector3.Zero, 0.5f), (calls, gift.Position, gift.WorldScale.X));
        // Unlike destroying the flight, clearing it gives the thing back to the parent it had
        // before.
        flight.Clear();
        app.Step();
        Assert.Equal((home.Transform, false), (gift.Parent, gift.IsDestroyed));
    }

    static SceneObject Fly(SceneObject flight, Transform thing, Action? arrived, Vector3? to = null)
    {
        flight.Get<AtoB>()?.Play(thing, s_from, to ?? s_to, 1f, arrived);
        flight.Get<AtoBController>()?.Play(new(thing, s_from, to ?? s_to, default, Vector3.One, AtoBMethod.Time, 1f), arrived);
        return flight;
    }

    static SceneObject ClipFlight()
    {
        var (flight, way, carrier) = Way();
        carrier.Add<SplineAnimable>(a => a._splineContainer = way);
        // The clip takes the carrier along the spline within one second, and its event at the end
        // tells AtoB that the flight is complete.
        var clip = new AnimationClip("Fly").Track("carrier", (SplineAnimable a) => a.Progress, new(0, 0), new(1, 1, Ease.Linear)).Call(1, nameof(AtoB.CompletedAnimationEvent));
        var animator = flight.Add<Animator>(a => a._controller = new AnimatorController("flight").State(clip));
        flight.Add<AtoB>(f => (f._spline, f._animator, f._root) = (way, animator, carrier.Transform));
        return flight;
    }

    static SceneObject FollowerFlight()
    {
        var (flight, way, carrier) = Way();
        var follower = carrier.Add<SplineAnimator>(a => (a._container, a._loop, a._playOnAwake, a._alignment) = (way, SplineAnimator.LoopMode.Once, false, SplineAnimator.AlignmentMode.None));
        carrier.Add<SplineAnimatorScale>();
        flight.Add<AtoBController>(f => (f._spline, f._splineAnimate) = (way, follower));
        return flight;
    }

    static (SceneObject Flight, SplineContainer Way, SceneObject Carrier) Way()
    {
        var flight = SceneObject.Dormant("flight");
        // The knots merely give the spline two ends to begin with. Where a flight starts and lands
        // comes from what is passed to Play.
        return (flight, flight.Add<SplineContainer>(w => w.Add(new(new Knot(Vector3.Zero), new Knot(Vector3.One)))), flight.AddChild("carrier"));
    }
}

static class Making
{
    /// <summary>
    /// Hands back the object and not the new component, so that a test can make and equip one
    /// within a single expression.
    /// </summary>
    public static SceneObject With<T>(this SceneObject item) where T : Component, new()
    {
        item.Add<T>();
        return item;
    }
}
