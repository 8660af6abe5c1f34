/*
 * Tests the static Tween scheduler and the easing functions of KvrEase. A test that needs time
 * creates an app, starts tweens or delayed calls and moves the clock with Step for one frame or
 * Run for some seconds; setting the scale of the clock separates game time from real time.
 * Callbacks write to captured locals, which the asserts read between the runs. Those checks keep
 * clear of the exact moment of a change, as it falls on a frame.
 */
using Engine.Storage;
using Toolbox;

namespace Tests;

public class TweenTests
{
    [Fact]
    public void Calls_come_after_their_time_and_wait_while_the_game_stands_still()
    {
        using var app = TestApp.New();
        var calls = "";
        // Without a delay the call is made at once and there is no tween to return, so a caller
        // must be ready for null.
        Assert.Null(Tween.DelayedCall(0f, () => calls += "now "));
        Tween.DelayedCall(0.5f, () => calls += "game ");
        Tween.DelayedCall(0.5f, () => calls += "real ", unscaledTime: true);
        // An offset of 2 means the second step from here: it is missing after the first and there
        // after the second.
        Tween.NextFrame(() => calls += "frames ", framesOffset: 2);
        app.Step();
        Assert.Equal("now ", calls);
        app.Step();
        Assert.Equal("now frames ", calls);
        app.Clock.Scale = 0f;
        // With the scale at 0 only the unscaled call comes due. The other keeps the time it had
        // gathered, so it still needs more than the next 0.4 seconds.
        app.Run(1f);
        Assert.Equal("now frames real ", calls);
        app.Clock.Scale = 1f;
        app.Run(0.4f);
        Assert.Equal("now frames real ", calls);
        app.Run(0.2f);
        Assert.Equal("now frames real game ", calls);
    }

    [Theory]
    [InlineData(TweenType.Update)]
    [InlineData(TweenType.FixedUpdate)]
    [InlineData(TweenType.LateUpdate)]
    public void A_value_gets_to_its_end_and_tells_of_it_once(TweenType type)
    {
        using var app = TestApp.New();
        var (value, ends) = (0f, 0);
        var tween = Tween.DoFloat(2f, 4f, 0.5f, next => value = next, delay: 0.5f, tweenType: type).OnComplete(() => ends++);
        app.Run(0.4f);
        // During the delay the setter is not called: the value is still 0, not the start of 2.
        Assert.Equal(0f, value);
        app.Run(0.4f);
        // After 0.8 seconds 0.3 of the 0.5 are over, which gives 2 + 2 × 0.6 = 3.2 on a straight
        // course.
        Assert.InRange(value, 2.8f, 3.4f);
        app.Run(0.4f);
        // A finished tween is no longer active, so KillActive has nothing to end and returns
        // false.
        Assert.Equal((4f, 1, true, false), (value, ends, tween.IsCompleted, tween.KillActive()));
    }

    [Theory]
    [InlineData(TweenType.Update)]
    [InlineData(TweenType.FixedUpdate)]
    [InlineData(TweenType.LateUpdate)]
    public void An_unscaled_tween_keeps_real_time_while_the_game_is_slow(TweenType type)
    {
        using var app = TestApp.New();
        var value = 0f;
        app.Clock.Scale = 0.5f;
        Tween.DoFloat(0f, 1f, 1f, next => value = next, unscaledTime: true, tweenType: type);
        app.Run(0.5f);
        // Half a real second gives half the way. Following the game's clock at half speed, it
        // would be only at a quarter.
        Assert.Equal(0.5f, value, 0.05f);
    }

    [Fact]
    public void A_paused_tween_can_be_completed_and_a_killed_one_stays_where_it_is()
    {
        using var app = TestApp.New();
        var (paused, killed, ends) = (0f, 0f, 0);
        var first = Tween.DoFloat(0f, 1f, 1f, value => paused = value).OnComplete(() => ends++);
        var second = Tween.DoFloat(0f, 1f, 1f, value => killed = value).OnComplete(() => ends++);
        app.Run(0.5f);
        first.Pause();
        // Killing a running tween returns true, leaves the value where it is and does not call
        // OnComplete.
        Assert.True(second.KillActive());
        var left = (paused, killed);
        app.Run(1f);
        Assert.Equal((left, 0), ((paused, killed), ends));
        // Completing works on a paused tween too, but takes effect in the next step: the end value
        // and the callback are both still missing right after the call.
        first.Complete();
        Assert.Equal(0, ends);
        app.Step();
        Assert.Equal((1f, left.killed, 1), (paused, killed, ends));
    }

    [Fact]
    public void All_of_a_type_are_held_and_ended_together()
    {
        using var app = TestApp.New();
        var (frames, late) = (0f, 0f);
        TweenCase[] tweens = [Run(), Run(), Run()];
        Tween.DoFloat(0f, 1f, 1f, value => late = value, tweenType: TweenType.LateUpdate);
        // One of the three is gone before the others are paused, resumed and removed, so these
        // must cope with a tween that has already ended.
        tweens[0].Kill();
        Tween.Pause(TweenType.Update);
        app.Run(0.5f);
        Assert.Equal(0f, frames);
        // Pausing one type leaves the others running: the late tween has gone half of its way.
        Assert.InRange(late, 0.4f, 0.6f);
        Tween.ResumeAll();
        app.Run(0.25f);
        // The pause does not count as time played, so only the last quarter of a second shows.
        Assert.InRange(frames, 0.2f, 0.3f);
        Tween.RemoveAll();
        Assert.All(tweens, tween => Assert.False(tween.IsActive));

        TweenCase Run() => Tween.DoFloat(0f, 1f, 1f, value => frames = value);
    }

    [Fact]
    public void More_tweens_than_foreseen_are_fine_but_noted()
    {
        using var app = TestApp.New(out var log);
        // There is room for two tweens in the update list, and it grows by 50 when full: the third
        // tween makes it 52 and the 53rd makes it 102, hence exactly two warnings.
        Tween.Init(2, 0, 0);
        var ends = 0;
        for (var i = 0; i < 53; i++)
            Tween.DoFloat(0f, 1f, 0.1f, _ => { }).OnComplete(() => ends++);
        app.Run(0.2f);
        Assert.Equal(53, ends);
        Assert.Equal(
            [
                "[Tween]: The amount of the tweens (update) was adjusted. Current size - 52. Change the default amount to prevent performance leak!",
                "[Tween]: The amount of the tweens (update) was adjusted. Current size - 102. Change the default amount to prevent performance leak!",
            ],
            log.Where(entry => entry.Level == JournalLevel.Warning).Select(entry => entry.Text));
    }

    [Fact]
    public void A_collection_gathers_what_starts_and_tells_when_all_have_ended()
    {
        using var app = TestApp.New();
        var isOver = false;
        var collection = Tween.BeginTweenCaseCollection();
        Tween.DoFloat(0f, 1f, 0.1f, _ => { });
        Tween.DelayedCall(0.3f, () => { });
        // Only what starts between the two calls belongs to the collection. The call of nine
        // seconds below comes after it and does not hold it up, so it is over once the 0.3 seconds
        // have passed.
        Tween.EndTweenCaseCollection();
        Tween.DelayedCall(9f, () => { });
        collection.OnComplete(() => isOver = true);
        app.Run(0.2f);
        Assert.False(collection.IsComplete() || isOver);
        app.Run(0.2f);
        Assert.True(collection.IsComplete() && isOver);
    }

    [Fact]
    public void Every_ease_begins_at_the_start_and_ends_at_the_end() =>
        Assert.All(Enum.GetValues<KvrEase.Type>(), type =>
        {
            Assert.Equal(0f, KvrEase.Interpolate(0f, type), 1e-5f);
            Assert.Equal(1f, KvrEase.Interpolate(1f, type), 1e-5f);
        });

    /// <summary>
    /// The expected shares can be worked out by hand: QuadOutIn at 0.25 is 2 × 0.25² = 0.125, and
    /// QuartOut at 0.5 is 1 - 0.5⁴ = 0.9375. The elastic and back eases leave the range from 0 to 1
    /// on their way, so a caller must not rely on it.
    /// </summary>
    [Theory]
    [InlineData(KvrEase.Type.QuadOutIn, 0.25f, 0.125f)]
    [InlineData(KvrEase.Type.QuartOut, 0.5f, 0.9375f)]
    [InlineData(KvrEase.Type.SineInOut, 0.25f, 0.1464466f)]
    [InlineData(KvrEase.Type.CircOut, 0.5f, 0.8660254f)]
    [InlineData(KvrEase.Type.ExpoInOut, 0.75f, 0.984375f)]
    [InlineData(KvrEase.Type.ElasticIn, 0.5f, -0.0220971f)]
    [InlineData(KvrEase.Type.ElasticOut, 0.25f, 0.9323507f)]
    [InlineData(KvrEase.Type.ElastinInOut, 0.25f, -0.0110485f)]
    [InlineData(KvrEase.Type.BackIn, 0.5f, -0.375f)]
    [InlineData(KvrEase.Type.BackOut, 0.5f, 1.375f)]
    [InlineData(KvrEase.Type.BackInOut, 0.75f, 1.1875f)]
    [InlineData(KvrEase.Type.BounceOut, 0.5f, 0.71875f)]
    [InlineData(KvrEase.Type.BounceOut, 0.8f, 0.9122431f)]
    [InlineData(KvrEase.Type.BounceInOut, 0.75f, 0.859375f)]
    public void Eases_have_their_own_swing(KvrEase.Type type, float time, float share) =>
        Assert.Equal(share, KvrEase.Interpolate(time, type), 1e-4f);

    [Fact]
    public void Of_two_stored_eases_with_one_name_the_first_counts()
    {
        using var app = TestApp.New();
        var drawn = new EasingSettings { _customEasingFunctions = [new("hop", Curve.Line(0, 0, 4, 2)), new("hop", Curve.Linear)] };
        // The settings are written and read back first, so the stored form of the curves is tested
        // too.
        KvrEase.Initialise((EasingSettings)AssetStore.Read("", "eases", AssetStore.Write(drawn, _ => default), (_, _) => null)!);
        // The time is stretched over the length of the curve: 0.5 of 4 is 2, where the line has
        // the value 1. The second "hop" would give 0.5.
        Assert.Equal(1f, KvrEase.GetCustomEasingFunction("hop").Interpolate(0.5f));
        Assert.Throws<KeyNotFoundException>(() => KvrEase.GetCustomEasingFunction("skip"));
    }
}
