using Runtime;

namespace Toolbox;

/// <summary>
/// Shows and hides the pages of an interface, each by its class. It stands on the main canvas.
/// <code>
/// UIController.ShowPage&lt;ShopPage&gt;();
/// UIController.HidePage&lt;ShopPage&gt;(OpenNextLevel);
/// </code>
/// </summary>
public sealed class UIController : SingletonSceneBehavior<UIController>
{
    /// <summary>Inches across; and how much longer than wide a tablet is at most.</summary>
    const float SmallestTablet = 6.5f;
    const float SlimmestTablet = 1.7f;

    [Authored] internal UIPage[] _pages = [];
    [Authored] internal CurrencyCloud? _currencyCloud;
    [Authored] internal NotchSaveArea _notchSaveArea = new();

    public static event Action<UIPage, Type>? OnPageOpenedEvent
    {
        add => Told.Opened += value;
        remove => Told.Opened -= value;
    }

    public static event Action<UIPage, Type>? OnPageClosedEvent
    {
        add => Told.Closed += value;
        remove => Told.Closed -= value;
    }

    public static bool IsTablet => GetTabletStage();
    public static Canvas? MainCanvas => Instance?.Get<Canvas>();
    public static UIGame? GamePage => GetPage<UIGame>();

    static Listeners Told => App.Current.State<Listeners>();
    static Picture Picture => App.Current.State<Picture>();

    /// <summary>Fits the canvas to the device. Phones always show its whole width, tablets its whole height.</summary>
    public void Initialise()
    {
        Get<Canvas>()?.HeightShare = GetTabletStage() ? 1f : 0f;
        foreach (var page in _pages)
            page.CacheComponents();
    }

    public void InitialisePages()
    {
        foreach (var page in _pages)
        {
            page.Initialise();
            page.DisableCanvas();
        }
        _currencyCloud.OrNull()?.Initialise();
        RefreshSafeAreas();
    }

    public void RefreshSafeAreas() => _notchSaveArea.Refresh();

    public static T? GetPage<T>() where T : UIPage => Array.Find(Instance?._pages ?? [], static page => page is T) as T;

    public static void ShowPage<T>() where T : UIPage
    {
        if (GetPage<T>() is not { IsPageDisplayed: false } page)
            return;
        page.PlayShowAnimation();
        page.EnableCanvas();
        page.ReceivesTouches = true;
    }

    /// <param name="onPageClosed">Called when the page has closed; at once when it isn't shown.</param>
    public static void HidePage<T>(Action? onPageClosed = null) where T : UIPage
    {
        if (GetPage<T>() is not { IsPageDisplayed: true } page)
        {
            onPageClosed?.Invoke();
            return;
        }
        page.Closed += onPageClosed;
        page.ReceivesTouches = false;
        page.PlayHideAnimation();
    }

    /// <summary>A page calls it at the end of its show animation.</summary>
    public static void OnPageOpened(UIPage page) => Told.Opened?.Invoke(page, page.GetType());

    /// <summary>A page calls it at the end of its hide animation.</summary>
    public static void OnPageClosed(UIPage page)
    {
        page.DisableCanvas();
        Told.Closed?.Invoke(page, page.GetType());
        var closed = page.Closed;
        page.Closed = null;
        closed?.Invoke();
    }

    /// <summary>Hides everything at once.</summary>
    public static void ResetPages()
    {
        foreach (var page in Instance?._pages ?? [])
            if (page.IsPageDisplayed)
                page.Unload();
    }

    /// <summary>Whether the page over the running game can be touched.</summary>
    public static void SetGameUIInputState(bool state) => GamePage?.ReceivesTouches = state;

    public static float GetDeviceDiagonalSizeInInches() => Picture.ScreenSize.Length() / Picture.DotsPerInch;

    public static bool GetTabletStage()
    {
        var (width, height) = (Picture.ScreenSize.X, Picture.ScreenSize.Y);
        return GetDeviceDiagonalSizeInInches() > SmallestTablet && Math.Max(width, height) / Math.Min(width, height) < SlimmestTablet;
    }

    /// <summary>Where something of the world is on the screen, in pixels; what lies behind the camera is taken as just before it.</summary>
    public static Vector3 FixUIElementToWorld(Transform target, Vector3 offset)
    {
        if (Camera.Main is not { } camera)
            return Vector3.Zero;
        var (point, forward) = (target.Position + offset, camera.Transform.Forward);
        var behind = Vector3.Dot(forward, point - (camera.Transform.Position + forward));
        return camera.WorldToScreen(point - forward * Math.Min(0f, behind)) with { Z = 0f };
    }

    sealed class Listeners
    {
        public Action<UIPage, Type>? Opened { get; set; }
        public Action<UIPage, Type>? Closed { get; set; }
    }
}
