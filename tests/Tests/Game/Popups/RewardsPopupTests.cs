/*
 * Runs the rewards popup, its reward views and the registry of parked rewards on objects built in
 * code. The popup test opens a popup through TestPopups, closes it and moves the clock on to see
 * which counters hear that a reward landed. Views makes the reward template for the popup test and
 * the amounts test, and NoIcons fails at every icon lookup, so both also show that a reward
 * appears without its picture. The registry test works on the stored preferences alone.
 */
using Content;
using Game;
using Runtime;
using Toolbox;

namespace Tests;

public class RewardsPopupTests
{
    [Fact]
    public void Closing_sends_rewards_to_their_counters_once_and_lets_the_others_fade()
    {
        using var game = new TestPopups();
        var (counters, landed, closed) = (new AToBAggregator(), new List<string>(), 0);
        // One lies over the other.
        foreach (var key in new[] { "bank", "coins" })
        {
            // Both counters take the same rectangle, and "coins" is added last and so covers
            // "bank". That is why "bank" never lands below, although it is registered just like
            // "coins".
            var counter = UIRoot2d.Instance!.GetLayer(UILayer.MidLayer).Object.AddChild(key, RectTransform.At(0, 0, 10, 10));
            counter.Add<Image>();
            counter.Add<LandingEffect>();
            counters.RegisterTarget(key, counter.Transform);
        }
        counters.AToBCompleted += landed.Add;
        var popup = SceneObject.Dormant("rewards", RectTransform.Filling());
        popup.Add<Animator>(animator => animator._controller = WindowMotions.OfPopups());
        var holder = popup.AddChild("holder", RectTransform.Filling());
        // Two different trigger names let the animator tell which way of leaving was chosen:
        // "flying" if at least one reward has a counter in sight, "fading" if none has.
        popup.AddPopupView<RewardsPopup>(view =>
            (view._rewardsHolder, view._disappearTriggerSimple, view._disappearTriggerA2b) = (holder.Transform, "fading", "flying"));
        game.Templates["rewards"] = new("rewards", popup);

        // The second time with others, whose counter nobody sees.
        foreach (var (rewards, trigger) in new (RewardModel[], string)[] { ([new("booster_clean", 1), new("coins", 50), new("bank", 1)], "flying"), ([new("bank", 2)], "fading") })
        {
            Assert.True(game.App.Await(game.System.ShowPopup(new RewardsPopupData("rewards", _ => closed++, rewards, new(Views(), new NoIcons()), counters))));
            var view = game.App.Scenes.FindAll<RewardsPopup>().Single();
            Assert.Equal(rewards.Select(reward => reward.Key), view.Object.GetAllInChildren<RewardView>().Select(reward => reward.RewardKey));
            view.OnCloseButtonPressed();
            // The second press must change nothing. A repeated flight would put "coins" into
            // landed twice, and a repeated callback would raise closed above one for each popup.
            view.OnCloseButtonPressed();
            Assert.Equal(1f, view.Get<Animator>()!.GetNumber(trigger));
            // Views gives the fade 0.3 and the flight 0.6 seconds, so after 0.2 seconds the popup
            // must still be open in both rounds, and 1.5 seconds more must be enough for it to go.
            game.App.Run(0.2f);
            Assert.True(game.System.IsAnyPopupOpen());
            game.App.Run(1.5f);
            Assert.False(game.System.IsAnyPopupOpen());
        }
        Assert.Equal(["coins"], landed);
        Assert.Equal(2, closed);
    }

    /// <summary>
    /// Plain amounts get a thousands separator, and Plus and X put their sign in front. The 1 of
    /// booster_limited_box is one hour, so it reads "1h 0m" and the requested plus is left out.
    /// </summary>
    [Theory]
    [InlineData("coins", 1500, RewardViewFactory.EPrefix.None, "1,500")]
    [InlineData("coins", 5, RewardViewFactory.EPrefix.Plus, "+5")]
    [InlineData("booster_clean", 5, RewardViewFactory.EPrefix.X, "x5")]
    [InlineData("booster_limited_box", 1, RewardViewFactory.EPrefix.Plus, "1h 0m")]
    public void Amounts_have_a_sign_and_rewards_that_last_show_how_long(string key, int amount, RewardViewFactory.EPrefix prefix, string text)
    {
        using var app = TestApp.New();
        var factory = new RewardViewFactory(Views(), new NoIcons());
        var view = app.Await(factory.Get("", key, amount, prefix, new SceneObject("parent", new RectTransform()).Transform));
        Assert.Equal(text, view._amount!.Value);
        // An unknown variant has to fail with ArgumentException and must not fall back to "usual",
        // the one variant that Views offers.
        Assert.Throws<ArgumentException>(() => app.Await(factory.Get("unknown", key, amount, prefix, view.Transform)));
    }

    [Fact]
    public void Parked_rewards_outlast_the_program_and_a_damaged_text_is_kept()
    {
        using var app = TestApp.New();
        var registry = new RewardRegistry();
        registry.Register("a", new("sea", [new("coins", 5)], ["finalReward"]));
        registry.Register("b", new("", [], []));
        registry.Unregister("b");
        Assert.Equal("""{"a":{"Theme":"sea","Rewards":[{"reward_key":"coins","reward_amount":5}],"Flags":["finalReward"]}}""", Preferences.Current.GetText("reward_registry"));
        // A second registry knows only what the first one stored, just as after a new start. The
        // reward comes back equal by value, and "b" stays away because its removal was stored too.
        var again = new RewardRegistry();
        Assert.Equal([new("coins", 5)], again.Get("a")!.Rewards);
        Assert.False(again.HasEntry("b"));

        Preferences.Current.SetText("reward_registry", "{\"a\":");
        // The text breaks off in the middle. The registry must start empty instead of throwing,
        // and must put the text under a second key before anything can overwrite it.
        Assert.False(new RewardRegistry().HasEntry("a"));
        Assert.Equal("{\"a\":", Preferences.Current.GetText("reward_registry.damaged"));
    }

    static RewardViewVariantProvider Views()
    {
        var reward = SceneObject.Dormant("reward", RectTransform.At(0, 0, 100, 100));
        var (icon, amount) = (reward.AddChild("icon", new RectTransform()).Add<Image>(), reward.AddChild("amount", new RectTransform()).Add<Text>());
        var animator = reward.Add<Animator>();
        var way = reward.Add<SplineContainer>(spline => spline.Add(new(new Knot(default), new Knot(default))));
        reward.Add<RewardView>(view =>
        {
            (view._icon, view._amount, view._animator, view._spline) = (icon, amount, animator, way);
            (view._fadeCollectDuration, view._aToBCollectDuration) = (0.3f, 0.6f);
        });
        return new() { _rewardViews = new() { ["usual"] = new("reward", reward) } };
    }

    sealed class NoIcons : IRewardIconProvider
    {
        public void RegisterCusomValue(string key, string address) { }
        /// <summary>
        /// The failure lies in the task and not in the call, so it reaches whoever awaits the icon.
        /// </summary>
        public Task<Sprite?> GetRewardIconAsync(string? key) => Task.FromException<Sprite?>(new InvalidOperationException("There are none."));
        public void ReleaseAll() { }
    }
}
