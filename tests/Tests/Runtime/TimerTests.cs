/*
 * Drives timers, run loop observers and queued routines by stepping the app's clock and compares
 * when and how often callbacks ran. ZynTimer.In starts a timer and returns a handle for pausing,
 * canceling and reading times; observers and queued actions are run by the app's frames. Callbacks
 * report through local variables or through _count, which starts at 0 in each test because xUnit
 * makes a new instance.
 */
using Runtime;

namespace Tests;

public class TimerTests
{
    int _count;

    /// <summary>
    /// Without an interval the delay is used again, giving 2, 4, 6. Zero iterations means without
    /// end: 2, then 2.5 later each time, and the handle is still active after 10 seconds.
    /// </summary>
    [Theory]
    [InlineData(1, null, "2")]
    [InlineData(3, null, "2 4 6")]
    [InlineData(3, 0.5f, "2 2.5 3")]
    [InlineData(0, 2.5f, "2 4.5 7 9.5")]
    public void Runs_after_the_delay_and_then_at_the_interval(int iterations, float? interval, string expected)
    {
        using var app = TestApp.New();
        var times = new List<double>();
        var handle = ZynTimer.In(2f, () => times.Add(Math.Round(app.Clock.Now, 1)), iterations, interval);
        app.Run(10f, 0.1f);

        Assert.Equal(expected, string.Join(" ", times));
        Assert.Equal(iterations == 0, handle.Active);
    }

    [Fact]
    public void A_pause_keeps_the_remaining_time()
    {
        using var app = TestApp.New();
        var ran = false;
        var handle = ZynTimer.In(2f, () => ran = true);
        app.Run(1f, 0.1f);
        handle.Paused = true;
        app.Run(5f, 0.1f);
        Assert.Equal(1f, handle.TimeUntilNextIteration, 0.01f);
        // Six seconds have passed since the start, but the five paused ones don't count.
        Assert.Equal(1f, handle.Duration, 0.01f);

        handle.Paused = false;
        app.Run(0.9f, 0.1f);
        Assert.False(ran);
        app.Run(0.2f, 0.1f);
        Assert.True(ran);
    }

    [Fact]
    public void A_handle_holds_one_timer_at_a_time()
    {
        using var app = TestApp.New();
        var calls = "";
        var handle = ZynTimer.In(1f, () => calls += "first ");
        // Giving a used handle to a new timer cancels the one it held, so "first" never runs.
        ZynTimer.In(1f, () => calls += "second ", handle: handle);
        ZynTimer.In(1f, () => calls += "cancelled ").Cancel();
        app.Run(2f, 0.1f);
        Assert.Equal("second ", calls);

        // An endless timer cancels itself from within its own callback.
        ZynTimer.In(1f, () => handle.Cancel(), iterations: 0, handle: handle);
        app.Run(2f, 0.1f);
        Assert.False(handle.Active);
    }

    [Fact]
    public void Timers_are_cancelled_by_the_name_of_what_they_call()
    {
        using var app = TestApp.New();
        app.Run(1f, 0.1f);
        var named = ZynTimer.In(2f, CountTen, iterations: 3, interval: 1f);
        ZynTimer.In(2f, () => _count++);
        // The clock stood at 1 when the timer was made: the first call is due at 1 + 2 = 3 and the
        // last of three at 3 + 2 * 1 = 5.
        Assert.Equal([1, 3, 3, 5], new[] { named.TimeOfInitiation, named.TimeOfFirstIteration, named.TimeOfNextIteration, named.TimeOfLastIteration }.Select(time => Math.Round(time, 3)));

        // Lambdas go by the name "delegate", so this cancels the second timer and leaves CountTen.
        // Of the two timers made, one is still waiting.
        ZynTimer.CancelAll("delegate");
        Assert.Equal(new(2, 1, 1), ZynTimer.EditorGetStats());
        app.Run(2.5f, 0.1f);
        // At 3.5 seconds CountTen has run once; the canceled lambda would have made it 11.
        Assert.Equal(10, _count);
        ZynTimer.CancelAll(nameof(CountTen));
        Assert.False(named.Active);
    }

    [Fact]
    public void Testers_read_what_timers_call_until_all_are_forgotten()
    {
        using var app = TestApp.New();
        app.Clock.Scale = 0f;
        ZynTimer.In(1f, CountTen);
        // The switch counts for timers made from here on. The first one stays bound to the stopped
        // clock and never runs.
        ZynTimeUtility.ignoreTimeScale = true;
        ZynTimer.In(1f, Count, new[] { 2, 3 });
        // Destroys the timers from inside a callback, so the one behind it, due at the same
        // moment, must not run any more.
        ZynTimer.In(1f, ZynTimer.DestroyAll);
        ZynTimer.In(1f, CountTen);
        // Ids count from 1, so index 3 has id 4; there is no timer at index 4, and its id is 0.
        Assert.Equal(("CountTen()", "Count(2, 3)", 4, 0), (ZynTimer.EditorGetMethodInfo(0), ZynTimer.EditorGetMethodInfo(1), ZynTimer.EditorGetMethodId(3), ZynTimer.EditorGetMethodId(4)));

        app.Run(1.5f, 0.1f);
        Assert.Equal((2, new(0, 0, 0)), (_count, ZynTimer.EditorGetStats()));
    }

    [Fact]
    public void A_failing_callback_is_logged_and_holds_nobody_up()
    {
        using var app = TestApp.New(out var log);
        var reached = 0;
        ZynTimer.In(0f, () => throw new InvalidOperationException("broken timer"));
        ZynTimer.In(0f, () => reached++);
        Runloop.Add(new Failing());
        Runloop.Add(new Counting { Count = () => reached++ });
        app.Step();
        app.Step();

        // One call from the timer and one from the observer: an observer runs in a single frame,
        // or two steps would have given 3. The log shows that observers come before timers.
        Assert.Equal(2, reached);
        Assert.Equal(["broken observer", "broken timer"], log.Select(entry => entry.Text));
    }

    [Fact]
    public void A_worker_s_observer_runs_on_the_main_thread_and_is_used_again()
    {
        using var app = TestApp.New();
        var thread = 0;
        var observer = Runloop.Create<Counting>();
        observer.Count = () => thread = Environment.CurrentManagedThreadId;
        var worker = new Thread(() => Runloop.Add(observer));
        worker.Start();
        // Waiting for the worker makes sure that the observer was added, and the 0 that it didn't
        // run there.
        worker.Join();
        Assert.Equal(0, thread);
        app.Step();

        Assert.Equal(Environment.CurrentManagedThreadId, thread);
        Assert.Same(observer, Runloop.Create<Counting>());
        // After its run the observer went through Reset and back into stock, so Create hands it
        // out again without its old callback.
        Assert.Null(observer.Count);
    }

    [Fact]
    public void Queued_work_runs_one_piece_a_frame_and_waiting_goes_on_while_the_game_stands()
    {
        using var app = TestApp.New(out var log);
        var done = 0;
        RoutineTool.ExecAction(() => throw new InvalidOperationException("broken"));
        RoutineTool.ExecAction(() => done++, () => done++);
        // The two pieces queued so far survive this call.
        RoutineTool.StopAllRoutines();
        RoutineTool.ExecAction(() => done++);
        app.Step();
        Assert.Single(log);
        // The failing piece used up this frame. The two actions given together form one piece and
        // run together in the next.
        Assert.Equal(0, done);
        app.Step();
        Assert.Equal(2, done);
        app.Step();
        Assert.Equal(3, done);

        // Neither the stopped clock nor the unloaded scene keeps the waiting action from running.
        app.Clock.Scale = 0;
        RoutineTool.WaitingForExec(0.5f, () => done = 10);
        app.Scenes.Unload(app.Scenes.Active);
        app.Run(0.6f);
        Assert.Equal(10, done);
    }

    void CountTen() => _count += 10;

    /// <summary>
    /// The array arrives whole as one argument, so { 2, 3 } adds its length, 2.
    /// </summary>
    void Count(object? things) => _count += ((int[])things!).Length;

    sealed class Failing : RunloopObserver
    {
        protected internal override void Operate() => throw new InvalidOperationException("broken observer");
    }

    sealed class Counting : RunloopObserver
    {
        public Action? Count { get; set; }
        protected internal override void Operate() => Count!();
        protected internal override void Reset() => Count = null;
    }
}
