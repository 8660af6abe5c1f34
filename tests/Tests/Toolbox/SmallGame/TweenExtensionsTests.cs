/*
 * Checks tweens that are started through extension methods on transforms, images and animators,
 * and the fade component that plays by itself. Each test places objects on a Sheet, starts a
 * tween, runs the app for part of its time and looks at the value, then runs it past the end.
 * Values midway are compared within a range because they depend on the length of a frame and on
 * the ease; final values are mostly exact. Several tests change or destroy the target midway to
 * show which part of it a tween owns.
 */
using Toolbox;

namespace Tests;

public sealed class TweenExtensionsTests : IDisposable
{
    readonly Sheet _sheet = new();

    public void Dispose() => _sheet.Dispose();

    [Fact]
    public void A_tween_starts_from_where_its_target_was_when_it_was_made()
    {
        var item = _sheet.Add("item", 0, 0, 10, 10).Transform;
        item.DOCustomLocalMoveX(100f, new(1f, Delay: 0.5f));
        _sheet.App.Run(0.25f);
        // Moved during the delay, yet the tween keeps the start of 0 it read when it was made. One
        // second in, half of its own second is over after the delay of 0.5, so X is near 50. Only
        // X is written, which is why the 7 in Y stays.
        item.LocalPosition = new(-900f, 7f, 0f);
        _sheet.App.Run(0.75f);
        Assert.InRange(item.LocalPosition.X, 40f, 55f);
        _sheet.App.Run(1f);
        Assert.Equal(new(100f, 7f, 0f), item.LocalPosition);
    }

    [Fact]
    public void A_tween_is_finished_with_all_of_its_target_and_ends_quietly_when_that_is_destroyed()
    {
        var item = _sheet.Add("item", 0, 0, 10, 10);
        var isTold = false;
        item.Transform.DOCustomScale(3f, 1f).OnComplete(() => isTold = true);
        _sheet.App.Run(0.1f);
        // This sets the end value and calls OnComplete before it returns, with no frame in
        // between.
        item.Transform.FinishMotions();
        Assert.Equal((true, 3f), (isTold, item.Transform.LocalScale.X));
        isTold = false;
        var tween = item.Transform.DOCustomScale(2f, 1f).OnComplete(() => isTold = true);
        _sheet.App.Run(0.1f);
        item.DestroyNow();
        _sheet.App.Run(2f);
        // A tween whose target is gone is neither active nor completed, and its callback is not
        // called. Code that waits for completion alone would wait for ever here.
        Assert.Equal((false, false, false), (tween.IsActive, tween.IsCompleted, isTold));
    }

    [Fact]
    public void A_fade_leaves_the_colour_to_others()
    {
        var image = _sheet.Add("image", 0, 0, 10, 10).Add<Image>();
        image.DOCustomFade(0.5f, 0.2f);
        _sheet.App.Run(0.1f);
        // The fade writes the opacity alone, so the red set midway stays, while the opacity of 1
        // set with it is overwritten on the way to 0.5.
        image.Color = new(1f, 0f, 0f, 1f);
        _sheet.App.Run(0.2f);
        Assert.Equal(new(1f, 0f, 0f, 0.5f), image.Color);
    }

    [Fact]
    public void A_size_grows_by_a_factor_and_a_place_also_to_the_front()
    {
        var image = _sheet.Add("image", 5, 6, 30, 40).Add<Image>();
        // The factor applies to the size at the start: 30 by 40 becomes 60 by 80. The place below
        // is given as three numbers, of which the third ends up in the local Z.
        image.DOCustomSizeScale(2f, 0.1f);
        image.DOCustomAnchoredPosition(new Vector3(50f, 60f, -7f), 0.1f);
        _sheet.App.Run(0.2f);
        Assert.Equal((new(60f, 80f), new(50f, 60f), -7f), (image.Rect.SizeDelta, image.Rect.AnchoredPosition, image.Rect.LocalPosition.Z));
    }

    [Fact]
    public void A_push_goes_to_one_scale_and_then_to_another()
    {
        var item = _sheet.Add("item", 0, 0, 10, 10).Transform;
        item.LocalScale = Vector3.Zero;
        // Goes from 0 to 2 in 0.4 seconds and then to 1 in 0.2. The asserts look at the middle of
        // the first part, at its end and after the whole.
        item.DOCustomPushScale(2f, 1f, 0.4f, 0.2f);
        _sheet.App.Run(0.2f);
        Assert.InRange(item.LocalScale.X, 0.9f, 1.1f);
        _sheet.App.Run(0.2f);
        Assert.InRange(item.LocalScale.X, 1.8f, 2f);
        _sheet.App.Run(0.3f);
        Assert.Equal(Vector3.One, item.LocalScale);
    }

    [Fact]
    public void Flights_and_chases_find_a_target_that_moves()
    {
        var (goal, flyer, chaser) = (Thing(100f), Thing(0f), Thing(0f));
        flyer.DOCustomBezierFollow(goal, 30f, 0f, 1f);
        var chase = chaser.DOCustomFollow(goal, speed: 100f, minimumDistance: 10f);
        _sheet.App.Run(0.5f);
        // At 100 units a second the chaser has covered 50 of 100 and is still more than 10 away,
        // so it goes on. The flyer is on a bent path and well above the straight line.
        Assert.True(flyer.LocalPosition.Y > 15f && chase.IsActive);
        goal.LocalPosition = new(0f, 100f, 0f);
        _sheet.App.Run(2f);
        Assert.Equal(0f, Vector3.Distance(goal.LocalPosition, flyer.LocalPosition), 0.01f);
        // Both follow the goal to its new place, though it moved midway. The flyer lands on it,
        // whereas the chaser stops at its minimum distance of 10 and only then counts as
        // completed.
        Assert.Equal((10f, true), (MathF.Round(Vector3.Distance(goal.LocalPosition, chaser.LocalPosition), 2), chase.IsCompleted));

        static Transform Thing(float x)
        {
            var thing = new SceneObject("thing").Transform;
            thing.LocalPosition = new(x, 0f, 0f);
            return thing;
        }
    }

    [Fact]
    public void Things_turn_at_a_speed_or_to_a_point()
    {
        var (wheel, arrow) = (_sheet.Add("wheel", 0, 0, 10, 10).Transform, _sheet.Add("arrow", 0, 0, 10, 10).Transform);
        // Thirty degrees a second make a quarter turn in three seconds, which carries the right
        // side of the wheel from X to Y. The largest float keeps the turning from ending within
        // the test.
        wheel.DOCustomRotateConstant(new(0f, 0f, 30f), float.MaxValue);
        arrow.DOCustomLookAt2D(arrow.Position + Vector3.UnitX, LookAtType.Forward, 1f);
        _sheet.App.Run(3f);
        Assert.Equal(0f, Vector3.Distance(Vector3.UnitY, wheel.Right), 0.02f);
        // With LookAtType.Forward it is the upper side of the arrow that points to the target, not
        // its right side.
        Assert.Equal(0f, Vector3.Distance(Vector3.UnitX, arrow.Up), 1e-4f);
    }

    [Fact]
    public void Waits_end_with_what_they_wait_for()
    {
        var told = "";
        var animator = new SceneObject("dancer").Add<Animator>(dancer =>
            dancer._controller = new AnimatorController("dance").State(Clip("Spin").Loop()).State(Clip("Bow")));
        animator.WaitForEnd().OnComplete(() => told += "danced ");
        // This wait does not follow the game's clock, so it ends while the scale is 0. The wait
        // for the animator stands still meanwhile.
        Motion.After(0.5f, () => { }).Unscaled().OnCompleted(() => told += "loaded ");
        _sheet.App.Clock.Scale = 0f;
        _sheet.App.Run(1f);
        _sheet.App.Clock.Scale = 1f;
        _sheet.App.Run(3f);
        // Spin loops, so three seconds of it did not end the wait. Bow does not loop: after half a
        // second it is still playing, and after one and a half it is over.
        animator.Play("Bow");
        _sheet.App.Run(0.5f);
        Assert.Equal("loaded ", told);
        _sheet.App.Run(1f);
        Assert.Equal("loaded danced ", told);

        static AnimationClip Clip(string name) => new AnimationClip(name).Scale("", new(0f, 1f), new(1f, 2f));
    }

    /// <summary>
    /// Each loop takes one second between 0 and 0.4, and middles are the values at half of each
    /// loop. Yoyo returns to 0 in its second loop. Increment adds another 0.4, so the second loop
    /// passes 0.6 and ends at 0.8. From runs backwards, from 0.4 to 0.
    /// </summary>
    [Theory]
    [InlineData(LoopType.Repeat, TweenTargetType.To, 3, new[] { 0.2f, 0.2f, 0.2f }, 0.4f)]
    [InlineData(LoopType.Yoyo, TweenTargetType.To, 2, new[] { 0.2f, 0.2f }, 0f)]
    [InlineData(LoopType.Increment, TweenTargetType.To, 2, new[] { 0.2f, 0.6f }, 0.8f)]
    [InlineData(LoopType.Repeat, TweenTargetType.From, 1, new[] { 0.2f }, 0f)]
    public void A_component_plays_its_loops_and_rests_at_the_end(LoopType kind, TweenTargetType type, int loops, float[] middles, float end)
    {
        var group = Faded(loops, kind, type).Get<CanvasGroup>()!;
        _sheet.App.Run(0.5f);
        foreach (var middle in middles)
        {
            Assert.Equal(middle, group.Opacity, 0.05f);
            _sheet.App.Run(1f);
        }
        Assert.Equal(end, group.Opacity, 1e-5f);
    }

    [Fact]
    public void A_hidden_component_stops_and_begins_anew_when_it_is_shown()
    {
        var item = Faded(loops: 0, LoopType.Repeat, TweenTargetType.To);
        var group = item.Get<CanvasGroup>()!;
        // With a loop amount of 0 the fade is still running in its eighth second. Hiding keeps the
        // opacity it had reached; showing starts from 0 at once, before any frame.
        _sheet.App.Run(7.5f);
        item.SetActive(false);
        var left = group.Opacity;
        _sheet.App.Run(1f);
        Assert.Equal((true, left), (left > 0.1f, group.Opacity));
        item.SetActive(true);
        Assert.Equal(0f, group.Opacity);
    }

    SceneObject Faded(int loops, LoopType kind, TweenTargetType type)
    {
        var item = _sheet.Add("item", 0, 0, 10, 10);
        // The opacity is set before the tween is added, because the value found on the group is
        // the other end of the fade.
        item.Add<CanvasGroup>().Opacity = 0f;
        item.Add<DoFadeTween>(tween => (tween._duration, tween._target, tween._loopAmount, tween._loopType, tween._type) = (1f, 0.4f, loops, kind, type));
        return item;
    }
}
