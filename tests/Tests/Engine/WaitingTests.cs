/*
 * Checks how routines and awaited frame waits pass time, fail and end when a test moves the
 * application forward by hand. A test makes an app, hangs an Owner component on a scene object,
 * starts routines or tasks, then calls Run or Step and compares a counter or list that the waiting
 * code has written to. Code before the first yield has already run when StartRoutine returns; the
 * rest needs frames. The owner's being disabled or destroyed is what cuts waits short.
 */
using System.Collections;

namespace Tests;

public class WaitingTests
{
    [Fact]
    public void Routines_sleep_nest_and_end_with_their_owner()
    {
        using var app = TestApp.New();
        var steps = new List<string>();
        var owner = new SceneObject("owner").Add<Owner>();

        var routine = owner.StartRoutine(Outer(steps));
        Assert.Equal(["start"], steps);
        app.Run(0.5f);
        // The sleep ends and the nested routine begins within the same run, but Inner still waits
        // one frame, so "end" is missing until the Step below.
        Assert.Equal(["start", "slept", "inner"], steps);
        app.Step();
        Assert.Equal("end", steps[^1]);
        Assert.True(routine.IsDone);

        owner.StartRoutine(Outer(steps));
        // The routine is cut off in its sleep. Two seconds are four times what it needs, so a
        // routine that was still alive would have added "end".
        owner.Enabled = false;
        app.Run(2f);
        Assert.Equal("start", steps[^1]);
    }

    [Fact]
    public void Awaiting_goes_on_inside_the_frame_and_ends_with_the_token()
    {
        using var app = TestApp.New(out var log);
        var owner = new SceneObject("owner").Add<Owner>();
        var reached = 0;
        Walk().Forget();

        // With the game clock at a standstill only the wait in real seconds can finish: one second
        // takes Walk to 1 and leaves it hanging in the scaled wait.
        app.Clock.Scale = 0;
        app.Run(1f);
        Assert.Equal(1, reached);
        app.Clock.Scale = 1;
        app.Run(0.6f);
        Assert.Equal(2, reached);
        // Walk is about 0.1 seconds into its third wait, so the second that follows would be
        // enough to reach 3 if the owner's token did not end it.
        owner.Object.Destroy();
        app.Run(1f);
        Assert.Equal(2, reached);

        Fail().Forget();
        // The task finishes on a pool thread at a moment that no number of frames can foretell, so
        // the app is stepped until something is logged, for a minute at most.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            app.Step();
            return log.Count > 0;
        }, TimeSpan.FromMinutes(1)));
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

    [Fact]
    public void A_routine_may_end_itself_in_any_step_and_clears_up_once()
    {
        using var app = TestApp.New(out var log);
        var owner = new SceneObject("owner").Add<Owner>();
        var cleared = 0;

        owner.StartRoutine(SwitchOff());
        app.Run(0.1f);

        Assert.False(owner.Enabled);
        Assert.Equal(1, cleared);
        Assert.Empty(log);

        IEnumerator SwitchOff()
        {
            yield return null;
            try
            {
                owner.Enabled = false;
                // The routine ends itself while its own body is running. The body still goes on to
                // the end of the try block, so the clearing up comes after this line and not from
                // inside the setter.
                Assert.Equal(0, cleared);
            }
            finally
            {
                cleared++;
            }
        }
    }

    [Fact]
    public void Whoever_waits_for_a_routine_goes_on_in_the_frame_of_its_end()
    {
        using var app = TestApp.New();
        var owner = new SceneObject("owner").Add<Owner>();
        var (ended, wentOn) = (0, 0);

        owner.StartRoutine(Outside());
        app.Run(0.2f);

        // If neither routine reached its end, both frame numbers would be zero and the comparison
        // below would hold for nothing.
        Assert.True(ended > 0);
        Assert.Equal(ended, wentOn);

        IEnumerator Outside()
        {
            yield return owner.StartRoutine(Inside());
            wentOn = app.Clock.Frame;
        }

        IEnumerator Inside()
        {
            yield return null;
            yield return null;
            ended = app.Clock.Frame;
        }
    }

    [Fact]
    public void Routines_that_are_stopped_together_wake_none_of_each_other()
    {
        using var app = TestApp.New();
        var owner = new SceneObject("owner").Add<Owner>();
        var steps = 0;
        Routine? successor = null;
        var sleeper = owner.StartRoutine(Sleep());
        owner.StartRoutine(WaitForSleeper());
        owner.StartRoutine(Count());

        owner.StopRoutines();
        steps = 0;
        app.Run(0.1f);
        Assert.Equal(0, steps);

        // What the end of one began belongs to the owner as well.
        Assert.False(successor!.IsDone);
        owner.Enabled = false;
        Assert.True(successor.IsDone);

        IEnumerator Sleep()
        {
            try
            {
                yield return Wait.Seconds(10);
            }
            finally
            {
                // This block runs while StopRoutines is ending the sleeper, so a routine is
                // started in the middle of the stopping and must outlive it. Its sleep of 0.5
                // seconds is longer than the run of 0.1, so it cannot be done by itself when the
                // test looks.
                successor = owner.StartRoutine(Outer([]));
            }
        }

        IEnumerator WaitForSleeper()
        {
            yield return sleeper;
            steps++;
        }

        IEnumerator Count()
        {
            for (; ; steps++)
                yield return null;
        }
    }

    [Fact]
    public void A_condition_that_fails_ends_its_own_wait_and_no_other()
    {
        using var app = TestApp.New(out var log);
        var owner = new SceneObject("owner").Add<Owner>();
        var steps = 0;
        var isBroken = false;
        owner.StartRoutine(Count());
        var routine = owner.StartRoutine(WaitFor(Wait.Until(Broken)));
        // The same condition is watched in two ways, by a routine directly and through a task that
        // another routine waits for.
        var task = Frames.Until(Broken, owner.Life);
        var waiting = owner.StartRoutine(WaitFor(task));
        owner.StartRoutine(Count());

        isBroken = true;
        app.Step();
        app.Step();

        // One counter was started before the failing waits and one after them. Two counters times
        // two steps make 4; a failure that cut a frame's round short would give less.
        Assert.Equal(4, steps);
        Assert.True(routine.IsDone && waiting.IsDone);
        Assert.Equal("broken", task.Exception?.InnerException?.Message);
        Assert.Equal(["broken", "broken"], log.Select(entry => entry.Text));

        bool Broken() => isBroken ? throw new InvalidOperationException("broken") : false;

        IEnumerator WaitFor(object wait)
        {
            yield return wait;
        }

        IEnumerator Count()
        {
            for (; ; steps++)
                yield return null;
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

    [Fact]
    public void Frames_go_on_while_the_window_opens_and_are_this_threads_afterwards()
    {
        using var app = TestApp.New();
        var opened = new TaskCompletionSource();
        var here = Environment.CurrentManagedThreadId;
        var isReady = false;
        Begin().Forget();
        // The action blocks until Begin has got past its first frame, so it can only return if
        // frames run meanwhile. Its exception must still reach the caller.
        Assert.Throws<IOException>(() => app.StepDuring(() =>
        {
            // The application's frames alone can let this go on.
            Assert.True(opened.Task.Wait(TimeSpan.FromSeconds(30)));
            throw new IOException("No screen.");
        }));
        Assert.False(isReady);
        app.Step();
        Assert.True(isReady);

        async Task Begin()
        {
            await Frames.Next();
            opened.SetResult();
            // Both halves matter: the thread must be the test's own and the app must regard it as
            // its main one. That is not so while the window opens, hence isReady turns true only
            // with the Step afterwards.
            await Frames.Until(() => app.IsMainThread && Environment.CurrentManagedThreadId == here);
            isReady = true;
        }
    }
}
