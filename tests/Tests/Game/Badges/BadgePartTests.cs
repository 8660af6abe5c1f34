/*
 * Checks the list of badges and the timer, progress and lock parts without a running game. A part
 * is given its scene objects by hand and then tied to a model through Init; after that the test
 * changes or fires the model and looks at the labels, bars and events. xUnit makes a new instance
 * for each test, so the app and its log start afresh and Dispose ends them.
 */
using Game;

namespace Tests;

/// <summary>What a badge and its parts do with what the feature tells them.</summary>
public sealed class BadgePartTests : IDisposable
{
    readonly List<JournalEntry> _log;
    readonly App _app;

    public BadgePartTests() => _app = TestApp.New(out _log);

    public void Dispose() => _app.Dispose();

    [Fact]
    public void Only_the_badge_that_is_shown_can_be_taken_away()
    {
        var (badges, told) = (new BadgesController(), new List<string>());
        badges.BadgeAdded += badge => told.Add($"+{badge.SortPriority}");
        badges.BadgeRemoved += (badge, _) => told.Add($"-{badge.SortPriority}");
        // Both share one id, so the priority tells in the notes which of them was added or
        // removed.
        var (first, second) = (New("bank", 1), New("bank", 2));
        badges.AddBadge(first);
        badges.AddBadge(second);
        badges.AddBadge(New("", 3));
        badges.RemoveBadge(second, instant: false);
        Assert.Same(first, badges.GetBadgeData("bank"));
        // Three calls are turned down: a taken id, an empty id and the removal of a badge that is
        // not the one shown. Only two errors are logged for them.
        Assert.Equal(2, _log.Count(static entry => entry.Level == JournalLevel.Error));

        badges.RemoveBadge(first, instant: false);
        badges.AddBadge(second);
        // The second badge now holds the id. Removing the first must leave it alone, so it is the
        // badge itself that counts and not its id.
        badges.RemoveBadge(first, instant: false);
        Assert.Equal(["+1", "-1", "+2"], told);
        Assert.True(badges.HasBadgeWithId("bank"));
        Assert.False(badges.HasBadgeWithId(""));
    }

    /// <summary>
    /// What is smaller than the second unit is dropped, not rounded: the 30 minutes after 1 day and
    /// 5 hours vanish. The second unit has two digits, the first has no leading zero, and less than
    /// a minute still shows 0m.
    /// </summary>
    [Theory]
    [InlineData(86400 + 5 * 3600 + 1800, "1d:05h")]
    [InlineData(86400, "1d:00h")]
    [InlineData(2 * 3600 + 420, "2h:07m")]
    [InlineData(3600, "1h:00m")]
    [InlineData(3599, "59m:59s")]
    [InlineData(249, "4m:09s")]
    [InlineData(0.5, "0m:00s")]
    public void Time_is_told_in_its_two_largest_units(double seconds, string text) =>
        Assert.Equal(text, BadgeTimerComponent.Format(TimeSpan.FromSeconds(seconds)));

    [Fact]
    public void Progress_counts_up_and_its_bar_goes_along()
    {
        var view = new SceneObject("badge");
        var (label, bar) = (view.AddChild("label", new RectTransform()).Add<Text>(), view.AddChild("bar", new RectTransform()).Add<Image>());
        var (full, completed) = (view.AddChild("full"), 0);
        full.SetActive(false);
        // A full bar covers only 0.5 of the image, so 3 of 10 fills 0.15 and 6 of 10 fills 0.3.
        var part = view.Add<BadgeProgressComponent>(p => (p._progress, p._sliderFill, p._fullGO, p._maxFillRange) = ([label], bar, full, 0.5f));
        part._progressBarComleted.Add(() => completed++);
        // Progress goes from 3 to 6 of 10. It waits 0.5 seconds and then takes 1, so nothing has
        // moved at 0.4 and all is done at 1.7.
        var value = new ProgressValue(3, 6, 10);
        var model = new BadgeProgressComponentModel(() => value, playLerpProgress: true, playScale: false, lerpDuration: 1f, playDelay: 0.5f);
        part.Init(model);
        Expect("3/10", 0.15f);
        _app.Run(0.4f);
        Expect("3/10", 0.15f);
        _app.Run(1.3f);
        Expect("6/10", 0.3f);

        // No frame runs after these updates, yet the end value must be in sight. Though the update
        // is fired twice, completion is told once.
        value = new(6, 10, 10);
        model.FireProgressUpdated();
        model.FireProgressUpdated();
        Expect("10/10", 0.5f);
        Assert.Equal((true, 1), (full.IsActive, completed));

        // A destroyed part must no longer answer its model, or the label would change to the new
        // value.
        view.DestroyNow();
        value = new(0, 2, 10);
        model.FireProgressUpdated();
        Assert.Equal("10/10", label.Value);

        void Expect(string text, float filled) => Assert.Equal((text, filled), (label.Value, MathF.Round(bar.FillAmount, 3)));
    }

    [Fact]
    public void Locked_and_new_badges_answer_each_in_their_own_way()
    {
        var view = new SceneObject("badge");
        var (padlock, said) = (view.AddChild("lock"), new List<string>());
        var part = view.Add<BadgeLockedComponent>(p => p._lockGO = padlock);
        part._lockedStateChangedEvents.Add(isLocked => said.Add(isLocked ? "grey" : "coloured"));
        part._lockedClicked.Add(() => said.Add("locked"));
        part._justUnlockedClicked.Add(() => said.Add("new"));
        var model = new BadgeLockedComponentModel(isLocked: true, isJustUnlocked: false, unlockedAfterLevel: 12);
        // Init already tells the state, which accounts for the first "grey". Setting the lock to
        // the value it has says nothing; only the change to false adds "coloured".
        part.Init(model);
        Assert.True(padlock.IsActive);
        model.FireLockedClicked();
        model.IsLocked = true;
        model.IsLocked = false;
        model.FireJustUnlockedClicked();
        Assert.False(padlock.IsActive);
        Assert.Equal(["grey", "locked", "coloured", "new"], said);
    }

    static BadgeData New(string id, uint priority) => new(id, id, priority, clicked: null, BadgePlacement.Left);
}
