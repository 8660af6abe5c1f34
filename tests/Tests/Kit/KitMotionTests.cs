/*
 * Checks the kit's moving parts on an app whose clock the tests drive: tweens, built sequences,
 * popups, a button held down and a layout that wraps its children. Several tests measure inside
 * the condition they give to RunUntil, so that a peak between start and end is caught as well.
 * Others run for a set time and compare the place reached. Panel supplies the bare object that is
 * moved.
 */
using Kit;

namespace Tests;

public class KitMotionTests
{
    static RectTransform Panel() => (RectTransform)new SceneObject("panel", new RectTransform()).Transform;

    [Fact]
    public void Counting_shows_each_number_once_and_ends_on_the_last()
    {
        using var app = TestApp.New();
        var (text, shown) = (new SceneObject("text", new RectTransform()).Add<Text>(), new List<string>());
        VreTween.TweenText(0, 3, 10, 1f, EVreEase.Linear, "/", text);

        app.RunUntil(() =>
        {
            // Records a text only when it changes. The empty start value keeps a still empty text
            // out of the list, and 0/10 is not expected, as counting begins with the next number.
            if (shown.LastOrDefault("") != text.Value)
                shown.Add(text.Value);
            return text.Value == "3/10";
        });

        Assert.Equal(["1/10", "2/10", "3/10"], shown);
    }

    [Fact]
    public void A_counting_bar_is_full_at_its_maximum_and_tells_what_comes_beyond()
    {
        using var app = TestApp.New();
        var item = new SceneObject("bar", new RectTransform());
        // The parts are assigned in the callback of Add, as there is no template to bring them.
        var bar = item.Add<ProgressBarWithText>(bar => (bar._fill, bar._amount) = (Panel(), Panel().Object.Add<Text>()));

        // With a speed of 0 the bar is set at once: 7 of 10 gives a width of 70, so a full bar is
        // 100 wide.
        bar.SetProgress(3, 7, 10, speed: 0f);
        Assert.Equal(("7/10", 70f), (bar._amount!.Value, bar._fill!.SizeDelta.X));

        var (start, widest) = (app.Clock.Now, 0f);
        bar.SetProgress(7, 12, 10, speed: 0.5f);
        // Notes the greatest width on the way, so going past 100 would show even if it were
        // corrected by the end. The text may tell 12/10 while the bar stays full.
        Assert.True(app.RunUntil(() => (widest = Math.Max(widest, bar._fill.SizeDelta.X)) > 0f && bar._amount.Value == "12/10"));
        Assert.Equal((1.0, 100f), (Math.Round(app.Clock.Now - start, 1), widest));
    }

    [Fact]
    public void A_bow_leaves_the_way_to_its_side_and_ends_at_the_goal()
    {
        using var app = TestApp.New();
        var panel = Panel();
        var flight = VreTween.TweenGlobalPositionCurved(panel, new(4, 0, 0), 1f, EVreEase.Linear, 90f, Curve.Through(0, 0, 0.5f, 1, 1, 0), 2f);
        var highest = 0f;

        // The first half can't come true, since highest starts at 0 and only grows. It is there to
        // measure each time, and the run ends with the flight.
        app.RunUntil(() => (highest = Math.Max(highest, panel.Position.Y)) < 0f || !flight.IsRunning);

        // The curve reaches 1 halfway and the height given is 2, so the top lies near 2; the
        // tolerance covers a peak between two frames.
        Assert.Equal(2f, highest, 0.05f);
        Assert.Equal(new(4, 0, 0), panel.Position);
    }

    [Fact]
    public void A_built_sequence_plays_its_parts_in_order_and_tells_its_end()
    {
        using var app = TestApp.New();
        var (panel, start, end) = (Panel(), app.Clock.Now, 0.0);
        // The first move waits 0.5 and takes 1, so it ends at 1.5, with the scaling beside it. The
        // interval lasts until 2.0 and the last move until 3.0.
        TweenFactory.Create()
            .Append(TweenFactory.Create().SetDelay(0.5f).MoveX(panel, 4f, 1f))
            .Join(TweenFactory.Create().SetEase(Ease.OutBack).ScaleX(panel, 2f, 1f))
            .AppendInterval(0.5f)
            .Append(TweenFactory.Create().MoveY(panel, 3f, 1f))
            .OnComplete(() => end = app.Clock.Now - start);

        // At 1.9 the first two parts are done and the interval still runs, so Y must not have
        // moved yet.
        app.Run(1.9f);
        Assert.Equal((4f, 0f, 2f), (panel.Position.X, panel.Position.Y, panel.LocalScale.X));
        Assert.True(app.RunUntil(() => end > 0));
        Assert.Equal((3f, 3.0), (panel.Position.Y, Math.Round(end, 1)));
    }

    [Fact]
    public void A_popup_that_is_hidden_while_it_opens_ends_hidden()
    {
        using var app = TestApp.New();
        var popup = new SceneObject("popup", new RectTransform()).Add<PopupAnimator>();
        popup.Transform.LocalScale = new(2f);
        var (ended, largest) = (new List<string>(), 0f);
        // The copy is made after the scale was set to 2, so it starts out with 2 as its own size.
        popup = popup.Object.Copy().Get<PopupAnimator>()!;

        popup.PlayShow(() => ended.Add("shown"));
        // Waits until the popup has grown past its own size of 2, which puts it in the midst of
        // opening.
        app.RunUntil(() => (largest = Math.Max(largest, popup.Transform.LocalScale.X)) > 2.05f);
        popup.PlayHide(() => ended.Add("hidden"));
        // Hiding has to finish although the game's time stands still from here on. The callback
        // for "shown" must not come any more.
        app.Clock.Scale = 0f;
        app.RunUntil(() => ended.Count > 0);

        Assert.Equal(["hidden"], ended);
        Assert.False(popup.Object.IsActiveSelf);
        Assert.Equal(1f, popup.Transform.LocalScale.X, 0.001f);
    }

    [Fact]
    public void What_has_no_duration_opens_and_closes_at_once()
    {
        using var app = TestApp.New();
        var log = new List<string>();
        var popup = new SceneObject("popup", new RectTransform()).Add<PopupAnimator>(popup => popup._duration = 0f);
        var info = new SceneObject("info", new RectTransform()).Add<InfoBubble>(info => (info._duration, info._bubble) = (0f, Panel()));
        app.Step();

        popup.PlayShow(() => log.Add($"shown at {popup.Transform.LocalScale.X}"));
        popup.PlayHide(() => log.Add($"hidden {!popup.Object.IsActive}"));
        info.CallClick();
        app.Step();

        // PlayShow has reached full size by the time it calls back, and the popup is already
        // inactive when "hidden" is told.
        Assert.Equal(["shown at 1", "hidden True"], log);
        Assert.Equal(Vector3.One, info._bubble!.LocalScale);
    }

    /// <summary>
    /// The height of 50 is added to the higher end: 100 + 50 gives 150 in either direction and also
    /// with two hops, while level ground gives 50.
    /// </summary>
    [Theory]
    [InlineData(0, 100, 1, 150)]
    [InlineData(100, 0, 1, 150)]
    [InlineData(0, 100, 2, 150)]
    [InlineData(0, 0, 1, 50)]
    public void A_jump_rises_above_the_higher_of_its_ends(float from, float to, int hops, float top)
    {
        using var app = TestApp.New();
        var panel = Panel();
        panel.Position = new(0, from, 0);
        var (jump, highest) = (QvoExtensions.Jump(panel, new(8, to, 0), 1f, 50f, hops), 0f);

        app.RunUntil(() => (highest = Math.Max(highest, panel.Position.Y)) < 0f || !jump.IsRunning);

        // The top may fall between two frames, hence the tolerance; the goal itself has to be met
        // exactly.
        Assert.Equal(top, highest, 0.5f);
        Assert.Equal(new(8, to, 0), panel.Position);
    }

    [Fact]
    public void A_sequence_stops_where_it_is_when_its_runner_is_switched_off()
    {
        using var app = TestApp.New();
        // DontDestroy is used here merely as a component on which the sequence can run.
        var (runner, panel, isOver) = (new SceneObject("runner").Add<DontDestroy>(), Panel(), false);
        var sequence = new UIAnimationSequence(runner);
        sequence.AddAnimation(panel, new UILocalMoveAnimation(default, new(5, 0, 0)), new MoveAnimationConfig { _duration = 1f });

        sequence.Play(() => isOver = true);
        app.Run(0.5f);
        runner.Object.SetActive(false);
        var place = panel.LocalPosition.X;
        app.Run(1f);

        // Half of a one-second move over 5 units lies around 2.5. Switching off the runner has to
        // freeze the panel there, and the end is not told.
        Assert.InRange(place, 2f, 3f);
        Assert.Equal((place, false), (panel.LocalPosition.X, isOver));
    }

    [Fact]
    public void A_sequence_ends_with_its_last_animation_whatever_becomes_of_the_others()
    {
        using var app = TestApp.New();
        var runner = new SceneObject("runner").Add<DontDestroy>();
        var (first, second, third) = (Panel(), Panel(), Panel());
        first.LocalAngles = new(0, 0, 30);
        var (log, start) = (new List<string>(), app.Clock.Now);
        var sequence = new UIAnimationSequence(runner);
        // The turn is added to the angle the panel has, so 30 and 90 make 120.
        sequence.AddAnimation(first, new UIRotationAnimation(), new RotationAnimationConfig { _rotationValue = new(0, 0, 90), _duration = 0.2f }, 0.2f, () => Tell("turned"));
        sequence.AddAnimation(second, new UIFadeAnimation(), new FadeAnimationConfig { _duration = 0.1f }, onComplete: () => Tell("faded"));
        sequence.AddAnimation(third, new UILocalMoveAnimation(default, new(5, 0, 0)), new MoveAnimationConfig { _duration = 5f }, 0.1f, () => Tell("moved"));

        sequence.Play(() => Tell("over"));
        app.RunUntil(() => log.Count > 0);
        // Destroyed right after the first animation has ended, so the five-second move can't be
        // played out and the sequence must not wait for it.
        third.Object.Destroy();
        app.RunUntil(() => log.Count > 1);

        // A delay of 0.2 and a turn of 0.2 make 0.4. Neither the fade nor the move reports its
        // end, and the sequence is over 0.1 later, which is the delay given to the third
        // animation.
        Assert.Equal(["turned at 0.4", "over at 0.5"], log);
        Assert.Equal(120f, first.LocalAngles.Z, 0.01f);

        // Rounds to tenths so that the length of a frame doesn't matter, with a decimal point in
        // any culture.
        void Tell(string what) => log.Add(FormattableString.Invariant($"{what} at {app.Clock.Now - start:0.0}"));
    }

    [Fact]
    public void A_held_button_repeats_faster_and_faster_until_it_is_let_go()
    {
        using var app = TestApp.New();
        var button = new SceneObject("button", new RectTransform()).Add<HoldClickableButton>();
        var log = new List<string>();
        button.OnHoldClicked.Add(() => log.Add("repeat"));
        button.OnClicked.Add(() => log.Add("click"));
        button.OnHoldReleased.Add(() => log.Add("release"));

        button.OnPress(null!);
        app.Step(0.02f);
        // The first repeat comes with the first frame and not after a waiting time.
        Assert.Equal(["repeat"], log);
        for (var i = 0; i < 200; i++)
            app.Step(0.02f);
        // Twenty in four seconds if it kept its pace.
        Assert.InRange(log.Count, 23, 40);
        button.OnRelease(null!);
        // Letting go tells the click first and then the release; after that no more repeats may
        // come.
        Assert.Equal(["click", "release"], log[^2..]);

        var count = log.Count;
        app.Step(0.5f);
        Assert.Equal(count, log.Count);
    }

    /// <summary>
    /// Cells of 40 by 30 stand 10 apart: two take 90 of the 100, a third would need 140 and wraps.
    /// Both lines are 70 high. Centred, this leaves 5 at the side and 30 above, and the single cell
    /// of the second line starts at (100 - 40) / 2 = 30.
    /// </summary>
    [Theory]
    [InlineData(Alignment.UpperLeft, "0,0 50,0 0,40")]
    [InlineData(Alignment.Center, "5,30 55,30 30,70")]
    [InlineData(Alignment.LowerRight, "10,60 60,60 60,100")]
    public void Children_flow_in_lines_like_words(Alignment alignment, string expected)
    {
        using var app = TestApp.New();
        var group = new SceneObject("group", RectTransform.At(0, 0, 100, 130)).Add<GridLayoutGroupWithVariableCellSize>(g => g._childAlignment = alignment);
        // The children start at 1 by 1, so the size of their cells can come only from the
        // preferred size.
        for (var i = 0; i < 3; i++)
            group.Object.AddChild($"{i}", RectTransform.At(0, 0, 1, 1)).Add<LayoutElement>(element => element._preferred = new(40, 30));

        group.Rect.RebuildLayout();

        // The upper left corner of the group. Places are told from here with Y turned round, so
        // that they count downwards as in the expected texts.
        var corner = new Vector3(group.Rect.Rect.X, group.Rect.Rect.Max.Y, 0);
        Assert.Equal(expected, string.Join(' ', group.Transform.Children.Cast<RectTransform>().Select(child =>
        {
            var place = child.LocalPosition + new Vector3(child.Rect.X, child.Rect.Max.Y, 0) - corner;
            return FormattableString.Invariant($"{(int)MathF.Round(place.X)},{(int)MathF.Round(-place.Y)}");
        })));
        Assert.Equal(70f, group.Preferred(LayoutAxis.Vertical));
    }
}
