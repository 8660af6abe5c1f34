/*
 * Plays windows and buttons of events on a TestKit whose package holds one theme with a bare
 * window and a bare widget. Event builds a model from a config; ForcePop queues its window, while
 * SetWindowParent and SetContainer give the kit places to show windows and buttons in. Shown and
 * Buttons run the app for a second and then tell the ids on display, so asking also moves time on.
 * The classes at the end supply models whose controllers belong to the Offers feature.
 */
using Kit;

namespace Tests;

/// <summary>Windows and buttons of events, as the player sees them one after another.</summary>
public sealed class EventViewTests : IDisposable
{
    readonly TestKit _kit = new(pack: static package =>
    {
        // The sole bundle in the package. Events with the theme "sunken" find nothing here, which
        // is how the tests get a missing theme.
        var theme = package.Bundle("offers-default");
        theme.AddTemplate("window", Make<EventWindow>(), "offers-default/window");
        theme.AddTemplate("widget", Make<EventWidget>(), "offers-default/widget");
    });
    /// <summary>
    /// The kit doesn't know this canvas until a test passes it to SetWindowParent or puts a
    /// container on it.
    /// </summary>
    readonly Canvas _canvas = new SceneObject("screen", RectTransform.Filling()).Add<Canvas>();

    [Fact]
    public void Windows_wait_for_a_canvas_and_come_by_their_priority_each_counted_once()
    {
        // A lower number comes first. "lost" would stand between the other two, but its theme is
        // missing and it has no fallback.
        var (late, first, lost) = (Event("late", 5), Event("first", 0), Event("lost", 1, theme: "sunken"));
        var ends = 0;
        _kit.Api.AddOnStoppedShowingWindow(() => ends++);
        late.ForcePop();
        lost.ForcePop();
        first.ForcePop();
        // The same event is queued a second time and must be shown twice.
        late.ForcePop();
        Assert.Equal("", Shown());

        QvoCoreApi.SetWindowParent(_kit.Api, _canvas.Transform);

        foreach (var expected in new[] { "first", "late", "late" })
        {
            Assert.Equal(expected, Shown());
            var window = _kit.Api.WindowController.CurrentlyShownWindow!;
            // The second Hide has no effect: it must neither skip the next window in the queue nor
            // count as another end.
            window.Hide();
            window.Hide();
        }
        Assert.Equal("", Shown());
        // The callback comes once, when the queue has run empty, and not after each of the three
        // windows.
        Assert.Equal(1, ends);
        // Shows are counted when a window really appears, so "lost" stays at 0 although it was
        // popped.
        Assert.Equal([2, 1, 0], new[] { late, first, lost }.Select(model => model.SaveComponent.SaveObject.WindowShows.Values.Sum()));
    }

    [Fact]
    public void A_window_whose_theme_is_missing_wears_another()
    {
        QvoCoreApi.SetWindowParent(_kit.Api, _canvas.Transform);
        Event("sea", 0, theme: "sunken", fallbackTheme: "default").ForcePop();
        Assert.Equal("sea", Shown());
    }

    [Fact]
    public void A_window_goes_with_its_event_and_with_its_scene_and_lets_the_next_one_come()
    {
        QvoCoreApi.SetWindowParent(_kit.Api, _canvas.Transform);
        // Durations are in hours: "brief" runs out within the two hours that pass below.
        var (brief, lasting, own) = (Event("brief", 0, duration: 1), Event("lasting", 1), new SceneObject("own"));
        // Switched off at first, so that its turn in the queue can be seen by its becoming active.
        own.SetActive(false);
        brief.AddActivationDate("test", VireoTime.Now);
        brief.ForcePop();
        lasting.ForcePop();
        // Queued twice because the first showing is lost together with the canvas; the second one
        // appears on the next canvas.
        lasting.ForcePop();
        QvoCoreApi.Pop(_kit.Api, own, 2);
        Assert.Equal("brief", Shown());

        _kit.Pass(TimeSpan.FromHours(2));
        Assert.Equal("lasting", Shown());
        _canvas.Object.Destroy();
        Assert.Equal("", Shown());
        QvoCoreApi.SetWindowParent(_kit.Api, new SceneObject("next screen", RectTransform.Filling()).Add<Canvas>().Transform);
        Assert.Equal("lasting", Shown());
        Assert.False(own.IsActive);
        _kit.Api.WindowController.CurrentlyShownWindow!.Hide();
        // Called just for the second it runs, in which the queue reaches the game's own object
        // with priority 2.
        Shown();
        Assert.True(own.IsActive);
    }

    [Fact]
    public void Buttons_stand_in_their_order_while_their_events_run()
    {
        var (second, first, over) = (Event("second", 0, place: 1), Event("first", 0, place: 0), Event("over", 0, place: 2, duration: 1));
        // Started 59 minutes ago with a duration of one hour, so it has one minute left and is
        // still active when the container is set.
        over.AddActivationDate("test", VireoTime.Now - TimeSpan.FromMinutes(59));
        over.TrySwitchActiveState();
        var place = _canvas.Object.AddChild("place", RectTransform.Filling()).Transform;
        QvoCoreApi.SetContainer(_kit.Api, "corner", place);
        // It ends while its button is on the way.
        ((ManualTime)_kit.App.Options.TimeProvider).Advance(TimeSpan.FromMinutes(2));
        // 61 minutes have gone by now, so this switches the event off before its button has
        // arrived. The button must not turn up afterwards.
        over.TrySwitchActiveState();

        Assert.Equal(["first", "second"], Buttons(place));

        // Ends the event at once; its button has to leave and the other one to stay.
        first.PureDuration = TimeSpan.Zero;
        _kit.Pass(TimeSpan.FromSeconds(2));
        Assert.Equal(["second"], Buttons(place));

        var elsewhere = _canvas.Object.AddChild("elsewhere", RectTransform.Filling()).Transform;
        place.Object.Destroy();
        _kit.App.Step();
        // The same container id with a new place, after the old place was destroyed. The button of
        // the running event has to be built there again.
        QvoCoreApi.SetContainer(_kit.Api, "corner", elsewhere);
        Assert.Equal(["second"], Buttons(elsewhere));
        Assert.Empty(_kit.Errors);
    }

    [Fact]
    public void Tapping_a_button_twice_brings_its_window_once()
    {
        QvoCoreApi.SetWindowParent(_kit.Api, _canvas.Transform);
        var place = _canvas.Object.AddChild("place", RectTransform.Filling()).Transform;
        Event("offer", 0, place: 0);
        QvoCoreApi.SetContainer(_kit.Api, "corner", place);
        _kit.App.Run(1f);
        var button = place.Children[0].Get<EventWidget>()!;
        // The second round shows that the button still works after its window was hidden. In each
        // round the extra click must not queue another window, so nothing is shown after Hide.
        for (var i = 0; i < 2; i++)
        {
            button.OnClick();
            button.OnClick();
            Assert.Equal("offer", Shown());
            _kit.Api.WindowController.CurrentlyShownWindow!.Hide();
            Assert.Equal("", Shown());
        }
    }

    public void Dispose() => _kit.Dispose();

    static SceneObject Make<T>() where T : BaseEventView, new()
    {
        var view = SceneObject.Dormant(typeof(T).Name, RectTransform.Filling());
        view.Add<T>();
        return view;
    }

    /// <summary>An endless event, unless it has a duration.</summary>
    static ShownEvent Event(string id, int priority, string theme = "default", int place = -1, float duration = -1, string? fallbackTheme = null) => new(new()
    {
        Base = new()
        {
            Id = id,
            Duration = duration,
            Theme = theme,
            FallbackTheme = fallbackTheme,
            Window = new() { Priority = priority },
            Widget = new() { WidgetParentIds = place < 0 ? [] : ["corner"], WidgetPriority = place },
        },
    });

    /// <summary>
    /// An empty text means either that no window is there or that the current one isn't fully
    /// shown. The second of running gives a window time to load and appear.
    /// </summary>
    string Shown()
    {
        _kit.App.Run(1f);
        return _kit.Api.WindowController.CurrentlyShownWindow is { IsShown: true } window ? window.Model!.ID : "";
    }

    /// <summary>
    /// Keeps the order of the children, which is what the player sees, and leaves out buttons that
    /// are not shown.
    /// </summary>
    IEnumerable<string> Buttons(Transform place)
    {
        _kit.App.Run(1f);
        return place.Children.Select(child => child.Get<EventWidget>()!).Where(view => view.IsShown).Select(view => view.Model!.ID);
    }
}

sealed class EventWindow : BaseEventWindowView;

sealed class EventWidget : BaseEventWidgetView;

/// <summary>
/// Uses the behaviour of the base model and replaces just the two controllers, which need a feature
/// to belong to.
/// </summary>
sealed class ShownEvent(BaseConfigEvent config) : BaseEventModel(config)
{
    public override BaseEventWindowController CreateWindowController() => new Window(this);
    public override BaseEventWidgetController CreateWidgetController() => new Widget(this);

    sealed class Window(BaseEventModel model) : BaseEventWindowController(model)
    {
        public override EFeature Feature => EFeature.Offers;
    }

    sealed class Widget(BaseEventModel model) : BaseEventWidgetController(model)
    {
        public override EFeature Feature => EFeature.Offers;
    }
}
