/*
 * Steps the clock by hand to check both ways of waiting: routines that yield, and tasks that await
 * Frames. Either kind hangs on an Owner component, and stops when that is disabled or its object
 * destroyed.
 */
using System.Collections;

namespace Tests.Time;

public class WaitingTests
{
    [Fact]
    public void Routines_sleep_nest_and_end_with_their_owner()
    {
        using var app = TestApp.New();
        var steps = new List<string>();
        var owner = new SceneObject("owner").Add<Owner>();

        var routine = owner.StartRoutine(Outer(steps));
        // A routine runs up to its first yield inside StartRoutine, before any frame.
        Assert.Equal(["start"], steps);
        app.Run(0.5f);
        Assert.Equal(["start", "slept", "inner"], steps);
        // Inner waits for one frame, after which Outer goes on and ends.
        app.Step();
        Assert.Equal("end", steps[^1]);
        Assert.True(routine.IsDone);

        owner.StartRoutine(Outer(steps));
        owner.Enabled = false;
        app.Run(2f);
        // Without the disabling, "slept" would have followed after half a second.
        Assert.Equal("start", steps[^1]);
    }

    [Fact]
    public void Awaiting_goes_on_inside_the_frame_and_ends_with_the_token()
    {
        using var app = TestApp.New(out var log);
        var owner = new SceneObject("owner").Add<Owner>();
        var reached = 0;
        Walk().Forget();

        // At scale 0 only real seconds pass, so Walk gets over its first wait and stands at the
        // second.
        app.Clock.Scale = 0;
        app.Run(1f);
        Assert.Equal(1, reached);
        app.Clock.Scale = 1;
        app.Run(0.6f);
        Assert.Equal(2, reached);
        owner.Object.Destroy();
        app.Run(1f);
        Assert.Equal(2, reached);

        Fail().Forget();
        // The exception comes from a pool thread at an unknown moment, so frames are stepped until
        // the log has it, for 5 seconds at most.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            app.Step();
            return log.Count > 0;
        }, 5000));
        Assert.Contains(log, entry => entry.Text == "lost");

        async Task Walk()
        {
            await Frames.RealSeconds(0.5f, owner.Life);
            reached = 1;
            await Frames.Seconds(0.5f, owner.Life);
            reached = 2;
            await Frames.Seconds(0.5f, owner.Life);
            reached = 3;
        }

        async Task Fail()
        {
            await Task.Run(() => { });
            throw new InvalidOperationException("lost");
        }
    }

    static IEnumerator Outer(List<string> steps)
    {
        steps.Add("start");
        yield return Wait.Seconds(0.5f);
        steps.Add("slept");
        yield return Inner(steps);
        steps.Add("end");
    }

    static IEnumerator Inner(List<string> steps)
    {
        steps.Add("inner");
        yield return null;
    }

    sealed class Owner : Component;
}
