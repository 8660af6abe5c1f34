/*
 * Starts an app with the interface, a button over the whole screen and the popup canvas above it,
 * and serves the popup manager as its source of templates. Show asks the popup system for a popup,
 * and the request comes back here as LoadPrefabAsync. That answers at once with what Make builds
 * or, if slow, with a task that waits for Arrive. Taps go through the shared input, and the
 * button's counter tells whether one got past the popups.
 */
using Content;
using Game;
using Kit;
using Runtime;

namespace Tests;

/// <summary>The popups' canvas over something that can be tapped. Templates come when the test says so, unless it lets them all come at once.</summary>
sealed class TestPopups : IPrefabProvider, IDisposable
{
    readonly bool _isSlow;
    /// <summary>
    /// Holds one load for each address, made by whichever comes first, the request or Arrive. Loads
    /// stay here once finished, so a later request for the address gets the same template at once,
    /// and a second Arrive for it throws.
    /// </summary>
    readonly Dictionary<string, TaskCompletionSource<Template?>> _loads = [];
    readonly PopupViewManager _manager;
    int _taps;

    public TestPopups(bool isSlow = false)
    {
        App = TestApp.New(out var log);
        Log = log;
        // The interface has to stand first, as the next line already needs UIRoot2d.Instance.
        new Template("interface", StartScenes.Interface()).Copy();
        var below = UIRoot2d.Instance!.GetLayer(UILayer.MidLayer).Object.AddChild("below", RectTransform.Filling());
        below.Add<Image>();
        below.Add<Button>().Clicked.Add(() => _taps++);
        _manager = new Template("popups", PopupCanvas.Make()).Copy().Get<PopupViewManager>()!;
        (_manager._templates, _isSlow) = (this, isSlow);
        Assert.True(ScopeRegistry.Instance.TryResolveInScope<IPopupSystem>("PopupSystem", out var system));
        System = system;
        App.Step();
    }

    public App App { get; }
    public List<JournalEntry> Log { get; }
    public IPopupSystem System { get; }

    /// <summary>The popups on the screen, from back to front, and "~" for the dark sheet.</summary>
    public string Seen
    {
        get
        {
            // Reading this moves the game on by a second, so that popups finish coming and going.
            // A popup made from "bare" has no view and therefore also reads as "~".
            App.Run(1f);
            return string.Join(' ', _manager.Transform.Children.Where(child => child.Object.IsActive)
                .Select(child => child.Get<MockPopupView>()?.PopupName ?? "~"));
        }
    }

    /// <summary>Whether a tap reaches what lies below the popups.</summary>
    public bool IsFreeBelow
    {
        get
        {
            var before = _taps;
            // This is a real tap, near a corner and away from the close button that TapClose aims
            // at, so it shows whether something covers the whole screen.
            Tap(new(5, 5));
            return _taps > before;
        }
    }

    /// <summary>Templates that a test made itself.</summary>
    public Dictionary<string, Template> Templates { get; } = [];

    public MockPopupView View(string name) => _manager.Object.GetAllInChildren<MockPopupView>(includeInactive: true).Single(view => view.PopupName == name);

    public void Show(string address, int priority = 0) => System.ShowPopup(new(address), priority).Forget();

    /// <summary>The template comes, or the news that there is none.</summary>
    public void Arrive(string address) => LoadOf(address).SetResult(Make(address));

    public void TapClose() => Tap(new(375, 667));

    public void Dispose() => App.Dispose();

    T? IPrefabProvider.LoadPrefab<T>(string path) where T : class => null;

    /// <summary>
    /// The cast by way of object compiles for any T but succeeds only if T is Template; another
    /// type throws InvalidCastException.
    /// </summary>
    Task<T?> IPrefabProvider.LoadPrefabAsync<T>(string path, string? backupPath) where T : class =>
        (Task<T?>)(object)(_isSlow ? LoadOf(path).Task : Task.FromResult(Make(path)));

    TaskCompletionSource<Template?> LoadOf(string address) =>
        _loads.TryGetValue(address, out var load) ? load : _loads[address] = new();

    void Tap(Vector2 pixel)
    {
        App.Step();
        Input.Current.Move(pixel);
        Input.Current.Press();
        // Press and release each get a step of their own, so that the app sees the finger go down
        // before it goes up.
        App.Step();
        Input.Current.Release();
        App.Step();
    }

    Template? Make(string address)
    {
        // Templates of the test win over the built ones, even for the special names "missing" and
        // "bare".
        if (Templates.TryGetValue(address, out var own))
            return own;
        if (address == "missing")
            return null;
        var popup = SceneObject.Dormant(address, RectTransform.Filling());
        var button = popup.AddChild(WindowFrame.Panel, RectTransform.At(0, 0, 200, 200)).AddChild(WindowFrame.Close, RectTransform.Filling());
        button.Add<Image>();
        button.Add<Button>();
        popup.Add<Animator>(animator => animator._controller = WindowMotions.OfPopups());
        if (address != "bare")
            popup.AddPopupView<MockPopupView>(view => view._popupName = address);
        return new(address, popup);
    }
}
