/*
 * Tests two widgets of event windows, a countdown and a reward chest, on bare scene objects. The
 * countdown is driven by running the app, the chest by refreshing it with a state and clicking its
 * button.
 */
using Game;
using Toolbox;

namespace Tests;

public sealed class EventWidgetTests : IDisposable
{
    readonly App _app = TestApp.New();

    public void Dispose() => _app.Dispose();

    [Theory]
    [InlineData(3_599f, "00:59:59")]
    [InlineData(86_399.9f, "23:59:59")]
    [InlineData(90_061f, "1d 1h")]
    [InlineData(-3f, "00:00:00")]
    public void A_countdown_tells_the_time_in_words_from_a_day_on(float seconds, string text) => Assert.Equal(text, CountdownTimer.Format(seconds));

    [Fact]
    public void A_countdown_ends_once_and_rests_while_it_is_paused()
    {
        var (timer, ends) = (new SceneObject("timer").Add<CountdownTimer>(), 0);
        timer.TimerEnded.Add(() => ends++);
        timer.StartTimer(2f);
        _app.Run(1.5f);
        timer.Pause();
        _app.Run(5f);
        // Half a second is left, and GetRemaining rounds it up to 1. The 5 seconds of pause don't
        // count.
        Assert.Equal((1f, 0), (timer.GetRemaining(), ends));
        timer.Resume();
        _app.Run(5f);
        Assert.Equal((0f, 1), (timer.GetRemaining(), ends));
    }

    [Fact]
    public void A_chest_can_be_opened_when_it_is_due_and_before_that_one_at_a_time_tells_what_is_in_it()
    {
        RewardData[] rewards = [new(ERewardType.kGold, 50), new(ERewardType.kPropAddHole, 1)];
        var claimed = new List<RewardData>();
        var (first, second) = (New(), New());
        Refresh(first, ERewardState.NotClaimable);
        Refresh(second, ERewardState.NotClaimable);
        first._btn_box.Click();
        second._btn_box.Click();
        second._btn_box.Click();
        // Opening the second tip closed the first, and another click on the same chest leaves its
        // tip open with one line per reward.
        Assert.Equal((false, true, 2), (first._obj_tip.IsActive, second._obj_tip.IsActive, second._obj_tip.Transform.Children.Count(static line => line.Object.IsActive)));

        Refresh(second, ERewardState.Claimable);
        second._btn_box.Click();
        Assert.Equal(rewards, claimed);
        Assert.False(second._obj_tip.IsActive);
        Refresh(second, ERewardState.Claimed);
        second._btn_box.Click();
        // The count stays at 2, the two rewards from the claimable click, so a claimed chest gives
        // nothing again.
        Assert.Equal((2, true), (claimed.Count, second._obj_tick.IsActive));

        void Refresh(RewardBox box, ERewardState state) => box.Refresh(-1, rewards, () => state, claimed.AddRange, tip: true);
    }

    /// <summary>
    /// Builds a chest with the parts its view refers to. The item line lies inside the tip, where
    /// the test counts the active lines.
    /// </summary>
    static RewardBox New()
    {
        var box = new SceneObject("box", new RectTransform());
        var tip = box.AddChild("tip", new RectTransform());
        return box.Add<RewardBox>(view =>
        {
            (view._btn_box, view._image_box, view._ani_reward) = (Child<Button>("button"), Child<Image>("picture"), Child<Animator>("motions"));
            (view._obj_tick, view._obj_tip, view._obj_item) = (box.AddChild("tick"), tip, tip.AddChild("item", new RectTransform()).Add<RewardItem>());
        });

        T Child<T>(string name) where T : Component, new() => box.AddChild(name, new RectTransform()).Add<T>();
    }
}
