/*
 * Packs three small templates and the interface root into a temporary folder, then starts a second
 * app on that folder and offers it to the window tests. The mediators below are the windows
 * themselves: each has a static UIInfo naming its template, layer and options, and most write
 * their callbacks into the list Heard, which they reach through the current app's state. Tests
 * open them through Manager, then compare TakeHeard with the expected order of calls. Since the
 * UIInfo objects are static, they outlive a single TestWindows.
 */
using Content;
using Runtime;

namespace Tests;

/// <summary>The interface's root with a few plain windows on it. What their mediators hear is written down.</summary>
sealed class TestWindows : IDisposable
{
    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("windows");

    public TestWindows()
    {
        // Packing happens in an app of its own, which is disposed before the app under test opens
        // the written bundles.
        using (TestApp.New())
        {
            var package = new Package();
            var page = SceneObject.Dormant("page", RectTransform.At(0, 0, 300, 400));
            page.Add<Image>();
            // The button's centre is at (100, 150) from the middle of the page, which is the point
            // that tests tap to close a window.
            page.AddChild("btn_close", RectTransform.At(100, 150, 50, 50)).Add<Image>().Object.Add<Button>();
            package.Bundle("Pages").AddTemplate("page", page);
            var moving = SceneObject.Dormant("moving", RectTransform.At(0, 0, 300, 400));
            moving.Add<Image>();
            // The Hide clip lasts half a second. A closed window with this template therefore
            // stays in the scene for that time, which the tests check after 0.3 and 0.6 seconds.
            moving.Add<Animator>(animator => animator._controller = new AnimatorController("moving").State("Rest").State(new AnimationClip("Hide").Until(0.5f)));
            package.Bundle("Pages").AddTemplate("moving", moving);
            var spark = SceneObject.Dormant("spark");
            spark.Add<Particles>();
            package.Bundle("Pages").AddTemplate("spark", spark);
            package.Bundle("Pages").AddTemplate("root", StartScenes.Interface());
            package.Write(_folder.FullName, _folder.FullName);
        }
        App = TestApp.New(out var log, new AppOptions { ContentFolder = _folder.FullName, DataFolder = _folder.FullName });
        Log = log;
        Pages = App.Content.Open("Pages")!;
        Pages.Load<Template>("root")!.Copy();
        // Has to happen before any window opens, because Note looks the list up in the app's
        // state.
        App.SetState(Heard);
        App.Step();
    }

    public App App { get; }
    public Bundle Pages { get; }
    public List<JournalEntry> Log { get; }
    public List<string> Heard { get; } = [];

    public static UIManager Manager => UIManager.Instance;

    /// <summary>What was heard since the last time.</summary>
    public string TakeHeard()
    {
        // Joins the notes with spaces and empties the list, so that the next call returns only
        // what came later.
        var heard = string.Join(' ', Heard);
        Heard.Clear();
        return heard;
    }

    /// <summary>Taps a point of the canvas, counted from its middle.</summary>
    public void Tap(float x, float y)
    {
        var canvas = UIRoot2d.Instance!.Canvas;
        var pixel = canvas.Camera!.WorldToScreen(canvas.Rect.Point(new(x, y, 0)));
        // Press and release each get a frame of their own. Without the steps between them, the
        // input would change twice before a frame could see it.
        App.Step();
        Input.Current.Move(new(pixel.X, pixel.Y));
        Input.Current.Press();
        App.Step();
        Input.Current.Release();
        App.Step();
    }

    public void Dispose()
    {
        // The app goes before the folder, since its content and its data both lie there.
        App.Dispose();
        _folder.Delete(recursive: true);
    }
}

sealed class PageView : GameView;

/// <summary>Writes down what it hears, with the first letter of its name.</summary>
abstract class Page : GameMediator<PageView>
{
    /// <summary>
    /// Data is appended to the word, so a window opened with 7 notes "init7" and one opened without
    /// data just "init".
    /// </summary>
    protected internal override void InitData() => Note($"init{View.Data}");
    protected internal override void BindUIData() => Note("data");
    protected internal override void BindUIEvent() => Note("event");
    protected internal override void Start() => Note("start");
    protected internal override void OpenAniEnd() => Note("opened");
    protected internal override void WinFocus() => Note("seen");
    protected internal override void WinClose() => Note("close");
    protected internal override void OnFocus() => Note("focus");
    protected internal override void OnBlur() => Note("blur");
    public override void OnRemove() => Note("remove");

    /// <summary>
    /// The letter keeps the notes of several windows apart in the one shared list, as in "L:blur
    /// U:focus". The names of windows that are open together must therefore begin differently.
    /// </summary>
    protected void Note(string what) => App.Current.State<List<string>>().Add($"{MediatorName[0]}:{what}");
}

sealed class Lower : Page
{
    /// <summary>
    /// With this mask a tap beside the window leaves it open.
    /// </summary>
    public static readonly UIInfo s_view = UIInfo.Of<Lower>("Pages", "page", UI.s_popWin, mask: EnumMaskStatus.kOnlyShow);
}

sealed class Upper : Page
{
    /// <summary>
    /// A tap on the mask beside the window closes it. Because of needAni, "opened" is heard some
    /// time after "start".
    /// </summary>
    public static readonly UIInfo s_view = UIInfo.Of<Upper>("Pages", "page", UI.s_popWin, needAni: true, mask: EnumMaskStatus.kTouchClose);
}

/// <summary>Lies below the popups, covers the screen and takes the place of others like it.</summary>
sealed class Full : Page
{
    public static readonly UIInfo s_view = UIInfo.Of<Full>("Pages", "page", UI.s_fullWindow, fullScreen: true);
}

sealed class Other : Page
{
    /// <summary>
    /// Lower is linked to this window: it opens before this one and closes together with it.
    /// </summary>
    public static readonly UIInfo s_view = UIInfo.Of<Other>("Pages", "page", UI.s_fullWindow, linked: Lower.s_view);
}

/// <summary>Is kept when it is closed.</summary>
sealed class Kept : Page
{
    /// <summary>
    /// It keeps its object when closed, so "init" is heard only for the first opening, and CloseAll
    /// is what finally removes it.
    /// </summary>
    public static readonly UIInfo s_view = UIInfo.Of<Kept>("Pages", "page", UI.s_loading, needAni: true);
}

/// <summary>Closes itself at the moment that it is told.</summary>
sealed class Shy : Page
{
    public static readonly UIInfo s_view = UIInfo.Of<Shy>("Pages", "moving", UI.s_popWin, mask: EnumMaskStatus.kOnlyShow);

    /// <summary>
    /// Replaces the note of the base class, so Shy writes neither "data" nor "seen".
    /// </summary>
    protected internal override void BindUIData() => CloseAt("data");
    protected internal override void WinFocus() => CloseAt("seen");

    void CloseAt(string moment)
    {
        // Data is an object, so Equals compares the text itself, and a window opened without data
        // doesn't close itself.
        if (Equals(View.Data, moment))
            Close();
    }
}

/// <summary>Has a motion for its end, and breaks where it is told to.</summary>
sealed class Fragile : Page
{
    public static readonly UIInfo s_view = UIInfo.Of<Fragile>("Pages", "moving", UI.s_popWin, mask: EnumMaskStatus.kOnlyShow);

    /// <summary>
    /// Asks for Update to be called while the window is open. Its notes would betray a closed
    /// window that is still being updated.
    /// </summary>
    public override bool IsOpenUpdate => true;

    protected internal override void BindUIEvent() => Break("event");
    protected internal override void Update() => Note("update");
    protected internal override void WinClose() => Break("close");
    protected internal override void OnBlur() => Break("blur");
    public override void OnRemove() => Break("remove");

    void Break(string where)
    {
        // The data may name several moments: "close blur remove" breaks in three callbacks, while
        // no data breaks in none. The cast demands that the data is text or null.
        if (((string?)View.Data)?.Contains(where) == true)
            throw new InvalidOperationException(where);
    }
}

sealed class Missing : Page
{
    /// <summary>
    /// The bundle exists but has no template called "nothing", so opening this window fails while
    /// loading.
    /// </summary>
    public static readonly UIInfo s_view = UIInfo.Of<Missing>("Pages", "nothing", UI.s_popWin);
}

/// <summary>Opens itself again when it closes, as a window does that shows one reward after the other.</summary>
sealed class Again : Page
{
    public static readonly UIInfo s_view = UIInfo.Of<Again>("Pages", "page", UI.s_popWin);

    protected internal override void WinClose()
    {
        base.WinClose();
        // Only a positive int opens the next window, which ends the chain: data 1 opens a window
        // with 0, and closing that one opens nothing. ShowUI runs here while the manager is still
        // closing the old window.
        if (View.Data is > 0 and int left)
            UIManager.Instance.ShowUI(s_view, data: left - 1);
    }
}
