/*
 * Checks the windows, the bar and the button of the season pass with the settings that ship, but
 * without a whole game around them. The constructor starts the kit on a bare interface, replaces
 * the rewards with counters and switches the first season on; each test then adds keys and taps
 * what Open or ShowButton brings up. What was granted gathers in one dictionary, and Given and
 * Promised put it and the settings into the same words, so that they can be compared. Dispose
 * fails a test that left an error in the journal.
 */
using System.Globalization;
using Content;
using Game;
using Kit;
using Runtime;
using Services;

namespace Tests;

/// <summary>The season pass as it ships, in its own windows.</summary>
public sealed class PassWindowTests : IDisposable
{
    readonly App _app;
    readonly List<JournalEntry> _log;
    readonly PassFeatureModel _season;
    /// <summary>
    /// Filled by the Counted actions, one entry per reward type, and read by Given.
    /// </summary>
    readonly Dictionary<string, int> _given = [];

    public PassWindowTests()
    {
        _app = TestApp.New(out _log);
        _app.SetState(new LocalConfig());
        // The windows need the layers of the interface, which UIRoot2d.Instance offers below once
        // the copy exists.
        new Template("interface", StartScenes.Interface()).Copy();
        // These types must cover what the settings promise, since Given can only tell of rewards
        // that pass through a counter.
        foreach (var type in new[] { "coins", "booster_hammer", "booster_broom", "booster_refresh", "booster_limited_hole", "booster_limited_box", "no_ads", "open_boxes" })
            Api.SetRewardType(type, new Counted(_given, type));
        Api.SetPurchaseType("iap", new IAP_PurchaseAction());
        Api.SetProperty("level", 40);
        Api.SetWindowParentAsRectTransform(true);
        var start = QvoCoreApi.Initialize(Api);
        // The seasons below can be read only when the start is complete.
        Assert.True(_app.RunUntil(() => start.IsCompleted));
        Api.SetWindowParent(UIRoot2d.Instance!.GetLayer(UILayer.HighLayer));
        Api.SetGameAsReady();
        _season = Pass.Current.Seasons.First();
        // Switched on by hand, so that neither the date nor a trigger decides whether there is a
        // season.
        _season.AddActivationDate("test", VireoTime.Now);
        _season.TrySwitchActiveState();
    }

    static QuorvinVireo Api => QuorvinVireo.Api;

    public void Dispose()
    {
        // Selects the text and the exception, so that a failure says what went wrong. As it stands
        // in Dispose, it holds for each test of the class.
        Assert.Empty(_log.Where(entry => entry.Level == JournalLevel.Error).Select(entry => $"{entry.Text} {entry.Exception}"));
        _app.Dispose();
    }

    [Fact]
    public void Each_reward_in_reach_is_taken_by_a_tap_once_and_only_rows_in_sight_exist()
    {
        // Enough for nine milestones, with 3 keys towards the tenth.
        _season.AddPoints(60);
        var window = Open<PassWindowView>(_season);
        // The list has many more milestones than this; rows exist for those in sight and are used
        // again while scrolling.
        Assert.InRange(Rows(window).Length, 3, 8);

        var (free, premium) = (Slot(window, 1, 0), Slot(window, 1, 1));
        free._button.Click();
        // The second tap must grant nothing, as the next line compares the full sum.
        free._button.Click();
        Assert.Equal(Promised((1, 0)), Given());
        Assert.True(free._claimedObject.IsActive);

        // What isn't paid for leads to the shop of the pass, and can be had as soon as it is.
        premium._button.Click();
        var sale = window.Object.GetInChildren<PassPremiumPurchaseView>()!;
        Assert.Equal(Promised((1, 0)), Given());
        // Stands for a purchase made elsewhere while the sale is open; closing the sale must then
        // make the slot ready to be taken.
        _season.PremiumTier!.SetAsPurchased();
        sale._closeButton.Click();
        _app.Run(1f);
        // With the tier owned the button that sells it has to go from the window as well.
        Assert.Equal((true, false), (sale.IsDestroyed, window._buyAllButton.Object.IsActive));
        premium._button.Click();
        Assert.Equal(Promised((1, 0), (1, 1)), Given());

        // A row that has gone round shows its new milestone, not what became of the old one.
        window.Object.GetInChildren<ScrollView>()!.VerticalPosition = 0.5f;
        _app.Run(1f);
        Assert.All(Rows(window), row => Assert.False(row._slots[0]._claimedObject.IsActive));
        // These milestones lie beyond 60 keys, so the taps must leave what was given unchanged.
        foreach (var row in Rows(window))
            row._slots[0]._button.Click();
        Assert.Equal(Promised((1, 0), (1, 1)), Given());

        window._collectAllButton.Click();
        _app.Run(3f);
        Assert.False(window._collectAllButton.Object.IsActive);
        // Slot fails unless milestone 3 has a row, so this also shows that the list has come back
        // from the middle, where the test had scrolled it.
        Assert.True(Slot(window, 3, 1)._claimedObject.IsActive);
        Assert.Equal(0, _season.Milestones.ClaimableRewardsCount);
    }

    /// <summary>
    /// Milestones take their keys one after the other. With 5 keys the first takes 3, and 2 of the
    /// 4 for the second remain: "2/4 to 2". After the last numbered milestone the marker is empty,
    /// and at the very end words replace the count.
    /// </summary>
    [Theory]
    [InlineData(0, 2, "2/3 to 1")]
    [InlineData(2, 5, "2/4 to 2")]
    [InlineData(0, 60, "3/8 to 10")]
    [InlineData(60, 230, "5/8 to ")]
    [InlineData(230, 500, "All reached! to ")]
    public void The_bar_goes_on_from_what_the_player_saw_last(int seen, int keys, string expected)
    {
        _season.AddPoints(seen);
        var window = Open<PassWindowView>(_season);
        // Gives the bar time to arrive at the first count, which is then what the player saw last.
        _app.Run(4f);
        window.Hide();
        _app.Run(1f);
        // AddPoints adds to what is there, so only the difference goes in: for 2 and 5 that is 3.
        _season.AddPoints(keys - seen);

        var bar = Open<PassWindowView>(_season)._topBar;
        _app.Run(4f);

        Assert.Equal(expected, $"{bar._barTexts[0].Value} to {bar._markerTexts[0].Value}");
    }

    [Fact]
    public void The_first_tap_on_the_button_explains_the_pass_before_its_window_comes()
    {
        var widget = ShowButton();

        widget._button!.Click();
        Assert.True(_app.RunUntil(() => Find<PassInfoView>() is { IsShown: true }));
        // The explanation has to come alone; the window of the pass waits until it is answered.
        Assert.Null(Find<PassWindowView>());
        Find<PassInfoView>()!._button.Click();
        Assert.True(_app.RunUntil(() => Find<PassWindowView>() is { IsShown: true }));
        Find<PassWindowView>()!.Hide();
        _app.Run(1f);

        widget._button.Click();
        _app.Run(1f);
        // The explanation was given once, so the second tap goes straight to the window.
        Assert.Equal((true, false), (Find<PassWindowView>() is { IsShown: true }, Find<PassInfoView>() is { IsShown: true }));
    }

    [Fact]
    public void Won_keys_wait_until_the_player_sees_the_button_and_fly_there_together()
    {
        var widget = ShowButton();
        Pass.Current.KeyParent = UIRoot2d.Instance!.GetLayer(UILayer.LowLayer);
        // Fills the highest layer and takes touches, and so covers the button the way a result
        // does.
        var result = new SceneObject("result", RectTransform.Filling());
        result.Transform.SetParent(UIRoot2d.Instance.GetLayer(UILayer.HighestLayer), keepWorld: false);
        result.Add<TouchArea>();

        _season.AddPoints(1);
        _app.Run(2f);
        _season.AddPoints(1);
        _app.Run(2f);
        // Two keys are won by now, but the bar still shows the state from before they were.
        Assert.Equal("0/3", widget.Bar._barTexts[0].Value);

        result.Destroy();
        // One flying key carries both, so its text is "2". Two keys with "1" each would let the
        // wait run out.
        Assert.True(_app.RunUntil(() => Find<PassBarKeyView>() is { } key && key._amountTexts[0].Value == "2"));
        _app.Run(4f);
        Assert.Equal("2/3", widget.Bar._barTexts[0].Value);
        // The key has to be gone once the bar has counted it.
        Assert.Null(Find<PassBarKeyView>());
    }

    [Theory]
    [InlineData("default", "closes it")]
    [InlineData("default", "takes them")]
    [InlineData("chest", "closes it")]
    public void However_the_player_leaves_what_a_season_owes_they_get_it(string theme, string way)
    {
        // The first milestone takes 3 keys and the second 4, so 8 keys reach both and leave one
        // over.
        _season.AddPoints(8);
        var owed = new PassUnclaimedModel(new()
        {
            Base = new() { Id = "owed", Theme = theme, Duration = -1, Window = new(), Widget = new() }, PassID = _season.ID,
        });
        var window = Open<PassUnclaimedWindowView>(owed);

        (way == "closes it" ? window._closeButton! : window._ctaButton).Click();
        // Checked right after the tap, before any animation: the rewards must not depend on the
        // player watching it to the end.
        Assert.Equal(Promised((1, 0), (2, 0)), Given());
        _app.Run(1f);
        // Where a chest appears it waits for a tap of its own; where there is none the line does
        // nothing.
        Find<QvoChestAnimation>()?._openChestButton!.Click();

        Assert.True(_app.RunUntil(() => window.IsMissing() || window.IsCloseAnimationFinished, 20f));
        // The same sum again, since neither the chest nor the closing may grant a second time.
        Assert.Equal(Promised((1, 0), (2, 0)), Given());
        Assert.Null(Find<QvoChestAnimation>());
    }

    [Fact]
    public void Each_look_at_the_welcome_is_reported_and_the_season_begins_once()
    {
        var (looks, starts) = (0, 0);
        Api.Broadcaster.Add<PassPromotionViewedEvent>(_ => looks++);
        Api.Broadcaster.Add<PassSeasonStartedEvent>(_ => starts++);
        // The window is cached, so the second visit can meet the same one again and must still
        // report a look.
        var welcome = new PassStartModel(new()
        {
            Base = new() { Id = "welcome", Theme = "default", Duration = -1, Window = new() { IsWindowCached = true }, Widget = new() }, PassID = _season.ID,
        });

        for (var visit = 0; visit < 2; visit++)
        {
            Open<PassStartWindowView>(welcome).Hide();
            _app.Run(1f);
        }

        // Two looks, one beginning: the second visit finds the season started already.
        Assert.Equal((2, 1), (looks, starts));
    }

    [Fact]
    public void A_ring_closes_when_a_milestone_is_reached_and_its_words_change_where_the_fill_comes_to_them()
    {
        // A small ring is built by hand, with the same count in two texts, one for the empty part
        // and one for the filled part.
        var ring = new SceneObject("ring", RectTransform.At(0, 0, 100, 100));
        var (fill, marker) = (ring.AddChild("fill", RectTransform.Filling()).Add<Image>(), ring.AddChild("marker", RectTransform.Filling()).Transform);
        var (dark, light) = (ring.AddChild("dark", RectTransform.Filling()).Add<Text>(), ring.AddChild("light", RectTransform.Filling()).Add<Text>());
        var bar = ring.Add<PassBarView>(view =>
        {
            (view._isCircular, view._circularFill, view._markerRectTransform) = (true, fill, (RectTransform)marker);
            (view._barTexts, view._barFillTexts, view._barFillPercent) = ([dark, light], [light], 0.5f);
        });
        bar.Init(_season);
        // At 0 of 3 the ring still shows a fill of 0.1, which is short of the 0.5 where the light
        // text takes over.
        Assert.Equal(("0/3", 0.1f, true, false), (dark.Value, fill.FillAmount, dark.Object.IsActive, light.Object.IsActive));

        _season.AddPoints(5);
        var (count, fullest) = (bar.PlayBarAnimation(), 0f);
        // The condition is used to look at the fill on each step. The maximum starts at 0 and
        // can't fall below it, so the wait ends when the animation does, or when time runs out.
        _app.RunUntil(() => (fullest = Math.Max(fullest, fill.FillAmount)) < 0f || count.IsCompleted);

        // Five keys pass the first milestone, so the ring must have closed on its way, though it
        // ends at 2 of 4 = 0.5. That is just where the words change from dark to light.
        Assert.Equal(1f, fullest);
        Assert.Equal(("2/4", 0.5f, false, true), (light.Value, fill.FillAmount, dark.Object.IsActive, light.Object.IsActive));
    }

    /// <summary>
    /// Leaves out what is inactive, so a cached window that was hidden doesn't count as found.
    /// </summary>
    static T? Find<T>() where T : Component => App.Current.Scenes.FindAll<T>(includeInactive: false).FirstOrDefault();

    static PassRowView[] Rows(PassWindowView window) => [.. window.Object.GetAllInChildren<PassRowView>()];

    /// <summary>
    /// Finds the row by the number on its marker, counted from 1, because rows are used again and
    /// their place says nothing. Tier 0 is the free slot and 1 the paid one. Throws if the
    /// milestone has no row at the moment.
    /// </summary>
    static PassRewardSlotView Slot(PassWindowView window, int milestone, int tier) => Rows(window)
        .Single(row => row.Marker._texts[0].Value == milestone.ToString(CultureInfo.InvariantCulture))._slots[tier];

    T Open<T>(BaseEventModel model) where T : BaseEventWindowView
    {
        model.ForcePop();
        Assert.True(_app.RunUntil(() => Find<T>() is { IsShown: true }));
        // Half a second more, so that what moves after the opening has settled before a test taps.
        _app.Run(0.5f);
        return Find<T>()!;
    }

    PassWidgetView ShowButton()
    {
        var place = new SceneObject("place", RectTransform.At(0, 0, 200, 200));
        place.Transform.SetParent(UIRoot2d.Instance!.GetLayer(UILayer.LowLayer), keepWorld: false);
        // The kit puts the button into the container registered under the season's first parent,
        // so the place must have its layer before it is registered.
        Api.SetContainer(_season.ParentIDs![0], place.Transform);
        Assert.True(_app.RunUntil(() => Find<PassWidgetView>() is { IsShown: true }));
        return Find<PassWidgetView>()!;
    }

    string Given() => Describe(_given.Select(reward => (reward.Key, reward.Value)));

    /// <summary>What the settings have at these milestones.</summary>
    string Promised(params (int Milestone, int Tier)[] slots) => Describe(
        from slot in slots
        from reward in _season.Milestones.Milestones[slot.Milestone - 1].GetMilestoneRewards(PassMilestoneModel.Rows[slot.Tier])
        group reward.GetIntegerValue() by reward.RewardType into same
        select (same.Key, same.Sum()));

    /// <summary>
    /// Sorted by type, so that the order of granting doesn't matter and two equal sums give equal
    /// texts.
    /// </summary>
    static string Describe(IEnumerable<(string Type, int Amount)> rewards) =>
        string.Join(", ", rewards.OrderBy(reward => reward.Type).Select(reward => $"{reward.Type} {reward.Amount}"));

    /// <summary>
    /// Takes the place of a real reward: it adds the amount to the shared dictionary and changes
    /// nothing in the game.
    /// </summary>
    sealed class Counted(Dictionary<string, int> given, string type) : IRewardAction
    {
        public string AnalyticalPropertyKey => type;
        /// <summary>
        /// Answers no even for goods like no_ads, so a reward is not held back as a thing the
        /// player has already.
        /// </summary>
        public bool IsOwned() => false;
        public bool IsMultipliable() => true;
        public int GetValue(string[] arguments) => int.Parse(arguments[0], CultureInfo.InvariantCulture);
        public bool Grant(string[] arguments, int multiplier)
        {
            given[type] = given.GetValueOrDefault(type) + GetValue(arguments);
            return true;
        }
    }
}
