/*
 * Plays the rating window from settings to stars. Open merges a test's settings into a rating
 * event and starts the kit with a Store that counts requests; Ask requests the window for a level,
 * and Press acts on it. The tests then compare the stars in the analytics, the store's requests
 * and the next level at which the window comes. Open has to come first, as it creates the kit that
 * everything else uses.
 */
using Kit;
using Newtonsoft.Json.Linq;
using Services;

namespace Tests;

/// <summary>When players are asked for a rating, and what becomes of their stars.</summary>
public sealed class RatingTests : IDisposable
{
    /// <summary>
    /// Outlives restarts and a second Open within a test, so its count covers the whole test.
    /// </summary>
    readonly Store _store = new();
    readonly List<string> _stars = [];
    TestKit _kit = null!;

    /// <summary>
    /// Null without a window and also while a window of another type is shown.
    /// </summary>
    RateUSWindowView? Window => _kit.Api.WindowController.CurrentlyShownWindow as RateUSWindowView;

    public void Dispose() => _kit.Dispose();

    /// <summary>
    /// Presses are separated by spaces. By default 5 stars go to the store at once, while 2 wait
    /// for another star or for send, and then the pause lasts from level 1 to level 5. A nextLevel
    /// of 0 means that no level from 2 to 9 brings the window back, as after a store request or
    /// with 'block'. A passThreshold of 0 doesn't let 3 stars through.
    /// </summary>
    [Theory]
    [InlineData("{}", "5", "5", 1, 0)]
    [InlineData("{}", "2 5", "5", 1, 0)]
    [InlineData("{}", "2 send", "2", 0, 5)]
    [InlineData("{}", "3 1 send", "1", 0, 5)]
    [InlineData("{}", "close", "", 0, 5)]
    [InlineData("{}", "hover send", "", 0, 5)]
    [InlineData("{'passThreshold': 0}", "3 send", "3", 0, 5)]
    [InlineData("{'passThreshold': 2}", "2", "2", 1, 0)]
    [InlineData("{'cooldownInterval': 0}", "close", "", 0, 2)]
    [InlineData("{'negativeRatingBehavior': 'block'}", "3 send", "3", 0, 0)]
    public void Many_stars_lead_to_the_store_and_few_to_a_pause(string settings, string presses, string stars, int requests, int nextLevel)
    {
        Open(settings);
        Assert.True(Ask(1));
        foreach (var press in presses.Split(' '))
        {
            // Every press needs an open window, so this also proves that the presses before the
            // last one didn't close it.
            Assert.NotNull(Window);
            Press(press);
        }
        _kit.App.Run(0.5f);

        Assert.Null(Window);
        Assert.Equal((stars, requests), (string.Join(' ', _stars), _store.Requests));
        _kit.Restart();
        // The restart shows that the pause is stored. FirstOrDefault stops at the first level that
        // works, which matters because a successful Ask opens the window; without one it gives 0.
        Assert.Equal(nextLevel, Enumerable.Range(2, 8).FirstOrDefault(Ask));
    }

    [Fact]
    public void The_question_comes_once_in_a_level_from_where_it_is_due_and_never_over_another_window()
    {
        Open("{'minLevel': 3, 'cooldownInterval': 0}");
        _kit.Api.NotifyLevel(5);
        // Level 5 has been notified, yet levels -1 and 2 are refused: the level passed in decides,
        // not the one last notified.
        Assert.Equal([false, false, true], new[] { -1, 2, 3 }.Select(Ask));
        // Level 4 is refused only because the window for level 3 is still open; after closing, the
        // same level is accepted.
        Assert.False(Ask(4));
        Press("close");
        _kit.App.Run(0.5f);
        Assert.Equal([false, true], new[] { 3, 4 }.Select(Ask));

        _kit.Dispose();
        Open("{'autoShowOnLevelChange': true}");
        // With autoShowOnLevelChange on, asking directly is refused. The call is still needed,
        // because Ask sets the window's parent and reports the game ready.
        Assert.False(Ask(1));
        // Amid a game it waits.
        _kit.Api.HoldsWindows = true;
        _kit.Api.NotifyLevel(1);
        _kit.App.Run(1f);
        Assert.Null(Window);
        _kit.Api.HoldsWindows = false;
        Assert.True(_kit.App.RunUntil(() => Window != null));
    }

    [Fact]
    public void A_pause_in_seconds_holds_for_triggers_too_and_ends_whatever_the_clock_said()
    {
        Open("{'cooldownMetric': 'seconds', 'cooldownInterval': 3600}");
        Assert.True(Ask(1));
        Press("close");
        _kit.App.Run(0.5f);
        Assert.True(_kit.Api.TryGetModel("rating", out var rating));
        rating.SetTriggeredBy(ETriggeredBy.Trigger);

        // 59 minutes are 3540 of the 3600 seconds, so both ways to the window stay shut; one more
        // minute opens them.
        _kit.Pass(TimeSpan.FromMinutes(59));
        Assert.Equal((false, false), (Ask(2), rating.CanShowWindowOnTrigger));
        _kit.Pass(TimeSpan.FromMinutes(1));
        Assert.True(rating.CanShowWindowOnTrigger);

        // The device was a year ahead when the window closed.
        VireoTime.DebugOffsetPref = TimeSpan.FromDays(365);
        Assert.True(Ask(3));
        Press("close");
        // Seen from the true time, the window was closed a year in the future. Such a pause counts
        // as over, or it would last that year and an hour.
        VireoTime.DebugOffsetPref = default;
        Assert.True(rating.CanShowWindowOnTrigger);
    }

    [Fact]
    public void A_store_that_fails_leaves_the_window_open_and_the_question_for_later()
    {
        Open("{'cooldownInterval': 0}");
        _store.Failure = new InvalidOperationException("no store");
        Assert.True(Ask(1));
        // The store's exception comes out through the click. The window is still there afterwards,
        // and closing it leaves level 2 free, whereas a request that succeeds ends the questions.
        Assert.Throws<InvalidOperationException>(() => Press("5"));
        _kit.App.Run(0.5f);
        Assert.NotNull(Window);
        Press("close");
        _kit.App.Run(0.5f);
        Assert.True(Ask(2));
    }

    void Open(string settings)
    {
        // Window shows by itself are off unless a test's settings turn them on, since Merge lets
        // those override these.
        var rating = JObject.Parse("{'base': {'id': 'rating', 'duration': -1}, 'autoShowOnLevelChange': false}");
        rating.Merge(JObject.Parse(settings));
        // The null entry and the one without an id come first, so each test also shows that they
        // don't keep the rating event from working.
        var events = new JArray(JValue.CreateNull(), JObject.Parse("{'base': {}}"), rating);
        _kit = new(new JObject { ["qvoRateUSEnabled"] = true, ["qvoRateUs"] = new JObject { ["events"] = events } }.ToString(), _ =>
        {
            App.Current.SetState<IRatingPrompt>(_store);
            LocalAnalytics.Current.Recorded += (name, values) =>
            {
                // Only cta_click carries the stars that count here. The statistics are themselves
                // JSON text and need parsing again.
                if (name == "cta_click")
                    _stars.Add($"{JObject.Parse((string)values["events_stats"]!)["stars_count"]}");
            };
        }, pack: static package => package.Bundle("rateus-default").AddTemplate("window", MakeWindow(), "rateus-default/window"));
    }

    /// <summary>Whether the window comes for this level.</summary>
    bool Ask(int level)
    {
        // A start leaves no canvas, so the screen is set up once per start, at the first question.
        if (_kit.App.Scenes.FindAll<Canvas>().Count == 0)
        {
            QvoCoreApi.SetWindowParent(_kit.Api, new SceneObject("screen", RectTransform.Filling()).Add<Canvas>().Transform);
            QvoCoreApi.SetGameAsReady(_kit.Api);
        }
        // False means refused. Once accepted, the window must really appear, or the test fails
        // here instead of returning false.
        if (!_kit.Api.RateUs().TryShowRateUs(level))
            return false;
        Assert.True(_kit.App.RunUntil(() => Window != null));
        return true;
    }

    /// <summary>
    /// Needs an open window. Stars are named from 1, so "5" releases the one at index 4; "hover"
    /// enters and leaves the fourth without a release and so chooses nothing.
    /// </summary>
    void Press(string what)
    {
        var (stars, finger) = (Window!.Object.GetAllInChildren<RateUsStarItem>(), new Pointer(0) { IsClick = true });
        switch (what)
        {
            case "send":
                Window._ctaButton.Click();
                break;
            case "close":
                Window._closeButton!.Click();
                break;
            case "hover":
                stars[3].OnEnter(finger);
                stars[3].OnExit(finger);
                break;
            default:
                stars[int.Parse(what) - 1].OnRelease(finger);
                break;
        }
    }

    static SceneObject MakeWindow()
    {
        var window = SceneObject.Dormant("rating", RectTransform.Filling());
        var stars = window.AddChild("stars", RectTransform.Filling()).Add<RateUsStarGroup>();
        // Five stars, because Press reaches up to index 4.
        for (var i = 0; i < 5; i++)
            stars.Object.AddChild("star", RectTransform.Filling()).Add<RateUsStarItem>();
        var (send, close) = (AddButton("send"), AddButton("close"));
        var label = send.Object.AddChild("label", RectTransform.Filling()).Add<Text>();
        window.Add<RateUSWindowView>(view => (view._ctaButton, view._ctaText, view._starGroup, view._closeButton) = (send, label, stars, close));
        return window;

        Button AddButton(string name) => window.AddChild(name, RectTransform.Filling()).Add<Button>();
    }

    sealed class Store : IRatingPrompt
    {
        public int Requests { get; private set; }
        public Exception? Failure { get; set; }

        public void Request()
        {
            // Throws before counting, so a failed request doesn't show in Requests.
            if (Failure != null)
                throw Failure;
            Requests++;
        }
    }
}
