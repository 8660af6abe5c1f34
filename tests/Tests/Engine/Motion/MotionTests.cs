/*
 * Checks motions started from code: timing on the different clocks, loops, sequences, eases,
 * turns, and the ways a motion can end. Each test starts motions on fresh objects, runs the app
 * for a known time and compares positions with what a linear ease gives at that moment, mostly in
 * the middle of a motion and again after its end. Callbacks add to lists or counters, which show
 * both how often they ran and in what order. Tolerances and rounding leave room for time that
 * passes in whole frames.
 */
using Runtime;

namespace Tests;

public class MotionTests
{
    [Theory]
    [InlineData(MotionClock.Frame, false, 1f, 0.5f)]
    [InlineData(MotionClock.Late, false, 0.5f, 1f)]
    [InlineData(MotionClock.Frame, true, 0f, 0.5f)]
    [InlineData(MotionClock.Fixed, false, 1f, 0.5f)]
    public void A_move_arrives_in_its_time_and_says_so_once(MotionClock clock, bool isUnscaled, float timeScale, float realSeconds)
    {
        // Delay and move take 0.2 + 0.3 = 0.5 s on the motion's clock. At half speed that is 1 s
        // of real time, and an unscaled motion needs 0.5 s even when the scale is 0.
        using var app = TestApp.New();
        app.Clock.Scale = timeScale;
        var item = new SceneObject("item").Transform;
        var arrivals = 0;
        var move = item.MoveTo(new(10, 0, 0), 0.3f).Eased(Ease.Linear).Delay(0.2f).On(clock).Unscaled(isUnscaled).Then(() => arrivals++);

        app.Run(realSeconds * 0.7f);
        // At 70% of the time 0.35 s have passed, 0.15 of them in the move, so X is about 5. The
        // range allows for about 0.02 s either way.
        Assert.InRange(item.Position.X, 4.3f, 5.7f);
        Assert.Equal(0, arrivals);
        app.Run(realSeconds * 0.35f);
        Assert.Equal(new(10, 0, 0), item.Position);
        app.Run(1f);
        // Finishing a motion that has already arrived must not call back a second time.
        move.Finish();
        Assert.Equal(1, arrivals);
        Assert.False(move.IsRunning);
    }

    [Theory]
    [InlineData(3, LoopKind.Restart, 0.5f, 1f)]
    [InlineData(2, LoopKind.Yoyo, 0.5f, 0f)]
    [InlineData(3, LoopKind.Incremental, 2.5f, 3f)]
    public void A_repeated_move_ends_where_its_kind_says(int count, LoopKind kind, float inLastPass, float end)
    {
        using var app = TestApp.New();
        var item = new SceneObject("item").Transform;
        item.MoveTo(Vector3.UnitX, 1f).Eased(Ease.Linear).Loop(count, kind);

        // Stops half way through the last pass. Restart is at 0.5 again, Yoyo is on its way back,
        // and Incremental has two whole passes behind it, so 2.5.
        app.Run(count - 0.5f);
        Assert.Equal(inLastPass, item.Position.X, 0.001f);
        app.Run(0.6f);
        Assert.Equal(end, item.Position.X, 0.00001f);
    }

    [Fact]
    public void Stopping_leaves_things_where_they_are_and_finishing_takes_them_to_the_end()
    {
        using var app = TestApp.New(out var log);
        var (stopped, finished, gone) = (new SceneObject("stopped"), new SceneObject("finished"), new SceneObject("gone"));
        var steps = new List<string>();
        foreach (var item in new[] { stopped, finished, gone })
            Walk(item).Forget();

        app.Run(0.5f);
        // Stopping skips the arrival callback but lets the awaiting code go on; finishing does
        // both; after destruction the awaiting code doesn't go on at all.
        stopped.StopMotions();
        finished.Transform.FinishMotions();
        gone.Destroy();
        app.Run(2f);

        Assert.Equal(0.5f, stopped.Transform.Position.X, 0.02f);
        Assert.Equal(1f, finished.Transform.Position.X);
        // Sorted, with arrivals first and "stopped" before "finished", so the test doesn't depend
        // on which of the waiting methods goes on first.
        Assert.Equal(["finished arrived", "stopped went on", "finished went on"], steps.OrderBy(step => step.EndsWith("on")).ThenBy(step => step[0] == 'f').ToArray());
        Assert.Empty(log);

        async Task Walk(SceneObject item)
        {
            await item.Transform.MoveTo(Vector3.UnitX, 1f).Eased(Ease.Linear).Then(() => steps.Add($"{item.Name} arrived"));
            steps.Add($"{item.Name} went on");
        }
    }

    [Fact]
    public void A_sequence_plays_its_parts_in_order_and_can_start_over()
    {
        using var app = TestApp.New();
        var item = new SceneObject("item").Transform;
        var calls = new List<string>();
        // One pass lasts 2.5 s: move and scale start at 0, the call comes at 1, the wait ends at
        // 1.5, the second move ends at 2.5, and the inserted call falls at 2.1. Two passes make 5
        // s.
        Motion.Sequence()
            .Append(item.MoveTo(new(2, 0, 0), 1f).Eased(Ease.Linear))
            .Join(item.ScaleTo(3f, 0.5f).Eased(Ease.Linear))
            .Call(() => calls.Add("moved"))
            .Wait(0.5f)
            .Append(item.MoveTo(new(2, 4, 0), 1f).Eased(Ease.Linear))
            .Insert(2f, Motion.After(0.1f, () => calls.Add("inserted")))
            .Loop(2).Then(() => calls.Add("done"));

        app.Run(0.5f);
        Assert.Equal((new(1, 0, 0), 3f), (Rounded(item.Position), item.LocalScale.X));
        app.Run(0.75f);
        Assert.Equal(new(2, 0, 0), item.Position);
        app.Run(0.75f);
        Assert.Equal(new(2, 2, 0), Rounded(item.Position));
        app.Run(1f);
        // 3 s in all, so 0.5 s into the second pass. The first move starts from zero again and not
        // from (2, 4, 0), where the first pass ended.
        Assert.Equal(new(1, 0, 0), Rounded(item.Position));
        app.Run(2.1f);
        Assert.Equal(new(2, 4, 0), item.Position);
        Assert.Equal(["moved", "inserted", "moved", "inserted", "done"], calls);
    }

    [Fact]
    public void A_sequence_outlives_a_thing_that_it_has_already_moved()
    {
        using var app = TestApp.New();
        var (coin, counter) = (new SceneObject("coin"), new SceneObject("counter"));
        var calls = new List<string>();
        // The coin is destroyed once its own part is done, so the sequence goes on to its last
        // call at 0.7 s.
        Motion.Sequence().Append(coin.Transform.MoveTo(Vector3.UnitX, 0.2f)).Call(coin.Destroy).Wait(0.5f).Call(() => calls.Add("counted"));
        Motion.Sequence().Append(counter.Transform.ScaleTo(2f, 0.5f)).Call(() => calls.Add("never"));

        app.Run(0.3f);
        // At 0.3 s the counter is still being scaled, and losing the target of a running part ends
        // the whole sequence.
        counter.Destroy();
        app.Run(1f);
        Assert.Equal(["counted"], calls);
    }

    [Fact]
    public void Every_ease_starts_at_0_and_ends_at_1()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal((0f, 1f), (ease.At(0f), ease.At(1f)));
            // Close to both ends the value must be close too, which catches an ease that only
            // meets 0 and 1 by a jump.
            Assert.Equal(0f, ease.At(0.0001f), 0.02f);
            Assert.Equal(1f, ease.At(0.9999f), 0.02f);
        }
        // 1 - 0.5² = 0.75. The two Back eases overshoot, one past the end and one below the start.
        Assert.Equal(0.75f, Ease.OutQuad.At(0.5f));
        Assert.True(Ease.OutBack.At(0.7f) > 1f);
        Assert.True(Ease.InBack.At(0.3f) < 0f);
    }

    [Fact]
    public void Punches_and_shakes_come_back_and_leave_other_axes_alone()
    {
        using var app = TestApp.New();
        var item = new SceneObject("item").Transform;
        item.MoveTo(new(0, 5, 0), 0.5f, Axes.Y);
        item.PunchScale(new(0.2f), 0.4f);
        item.ShakeRotation(new(0, 0, 20), 0.4f, fades: false);
        // Runs at the same time as the move on Y. Each writes its own axis only, so the 9s here
        // and the zeros there have no effect.
        item.MoveTo(new(3, 9, 9), 0.5f, Axes.X);

        app.Run(0.07f);
        Assert.NotEqual(Vector3.One, item.LocalScale);
        Assert.NotEqual(Quaternion.Identity, item.LocalRotation);
        app.Run(0.5f);
        // Exact equality: even the shake that doesn't fade has to end at the very rotation it
        // began with.
        Assert.Equal((new(3, 5, 0), Vector3.One, Quaternion.Identity), (item.Position, item.LocalScale, item.LocalRotation));
    }

    [Theory]
    [InlineData(TurnKind.Shortest, 0, 90, 45)]
    [InlineData(TurnKind.Full, 0, 450, 225)]
    [InlineData(TurnKind.WorldAxes, 90, 90, 45)]
    [InlineData(TurnKind.OwnAxes, 90, 90, 45)]
    public void A_turn_takes_the_way_that_it_is_told(TurnKind kind, float tilt, float turn, float halfway)
    {
        using var app = TestApp.New();
        var item = new SceneObject("item").Transform;
        item.LocalAngles = new(tilt, 0, 0);
        item.RotateTo(new(0, turn, 0), 1f, kind).Eased(Ease.Linear);

        app.Run(0.5f);
        // A thing that lies on its back shows which way "up" was meant.
        var up = kind == TurnKind.OwnAxes ? item.Up : Vector3.UnitY;
        var start = Angles.FromEuler(tilt, 0, 0);
        var expected = Vector3.Transform(Vector3.Transform(Vector3.UnitX, start), Angles.Around(up, halfway));
        // A distance of 0.05 between unit vectors is about 3 degrees.
        Assert.True(Vector3.Distance(expected, item.Right) < 0.05f, $"{item.Right}");
    }

    [Fact]
    public void Cleaning_up_happens_once_however_a_motion_ends()
    {
        using var app = TestApp.New();
        var items = new[] { "arrives", "stopped", "destroyed" }.Select(name => new SceneObject(name)).ToArray();
        var ends = new List<string>();
        var motions = items.Select(item => item.Transform.MoveTo(Vector3.One, 0.5f)).ToArray();
        // The target's name can still be read here, even for the motion whose object has been
        // destroyed.
        foreach (var motion in motions)
            motion.Finally(() => ends.Add($"{motion.Target!.Name} {motion.HasFinished}"));

        app.Run(0.2f);
        motions[1].Stop();
        items[2].DestroyNow();
        app.Run(0.5f);
        // In order of time: two end at 0.2 s without finishing, the third arrives at 0.5 s.
        Assert.Equal(["stopped False", "destroyed False", "arrives True"], ends);
    }

    [Fact]
    public void A_motion_that_its_own_callbacks_stop_ends_there_and_once()
    {
        using var app = TestApp.New();
        var item = new SceneObject("item").Transform;
        // The callback runs before the motion's first value is written. If the motion still wrote
        // after being stopped in it, the position would not stay at one.
        item.MoveTo(new(10, 0, 0), 1f).First(() =>
        {
            item.StopMotions();
            item.Position = Vector3.One;
        });
        app.Run(0.1f);
        Assert.Equal(Vector3.One, item.Position);

        var ends = 0;
        // Stopping the item's motions as the first part arrives ends the sequence with it: the
        // cleanup runs once and the second move never starts.
        Motion.Sequence().Append(item.MoveTo(Vector3.Zero, 0.1f).Then(item.StopMotions).Finally(() => ends++)).Append(item.MoveTo(Vector3.One, 1f));
        app.Run(0.5f);
        Assert.Equal((1, Vector3.Zero), (ends, item.Position));
    }

    [Fact]
    public void Running_motions_allocate_nothing()
    {
        using var app = TestApp.New();
        var item = new SceneObject("item").Transform;
        for (var i = 0; i < 1000; i++)
            item.MoveTo(new(i, 0, 0), 100f).Loop();
        Motion.Sequence().Append(item.ShakeRotation(Vector3.One, 50f)).Join(item.JumpTo(Vector3.One, 2f, 50f)).Loop();
        item.Object.Add<Animator>(a => a._controller = new AnimatorController("item")
            .State(new AnimationClip("Swing").Scale("", new(0, 1), new(100, 2)))
            .Go("Swing", "Swing", AnimatorCondition.Ended, "Again"));
        item.Object.Add<AniWrapper>().Play("Swing", app.Quit);
        // A warm-up, so that what is allocated once at the start isn't counted. The motions and
        // the clip last 50 s or longer, so measuring begins in the middle of them.
        app.Run(0.5f);

        Memory.AssertNoneTaken(() => app.Run(0.5f));
    }

    static Vector3 Rounded(Vector3 value) => new(MathF.Round(value.X, 2), MathF.Round(value.Y, 2), MathF.Round(value.Z, 2));
}
