using Game;
using Runtime;
using Toolbox;

namespace Content;

/// <summary>The lobby's sheet: its screens side by side, and the places for what others put there.</summary>
static class LobbyScreen
{
    /// <summary>Over the level's screen and under all windows.</summary>
    const int Order = -5;

    /// <summary>Of the shop when it is opened in a level, over the popups that led there.</summary>
    const int ShopOrder = 1400;

    /// <summary>What the bar of tabs takes at the foot of every screen.</summary>
    public const float BarHeight = 150;

    public static (LobbyCanvas Lobby, Action<LobbyUiInstaller> Bind) Make()
    {
        var lobby = SceneObject.Dormant("lobby", new RectTransform());
        var canvas = lobby.Add<Canvas>(c => c._sortingOrder = Order);
        var safe = lobby.AddChild("safe area", RectTransform.Filling());
        safe.Add<SafeArea>();
        var screens = safe.AddChild("screens", RectTransform.Filling());
        var row = screens.AddChild("row", RectTransform.Filling());
        var slider = screens.Add<ScreenSlider>();
        RectTransform[] pages = [Page(row, "challenges"), Page(row, "home"), Page(row, "shop")];
        (slider._container, slider._screens) = ((RectTransform)row.Transform, pages);
        var home = HomeScreen.Fill(pages[1].Object, slider);
        var calendar = CalendarScreen.Fill(pages[0].Object, slider);
        var (spawner, tab) = BadgeColumns.Add(safe);
        var shop = lobby.AddChild("shop", RectTransform.Filling()).Add<Canvas>(c => c._sortingOrder = ShopOrder);
        lobby.SetLayers(UIRoot2d.RenderLayer);
        var sheet = lobby.Add<LobbyCanvas>(l =>
        {
            l._canvas = canvas;
            (l._topCenter, l._middleCenter) = (Place("top center", Alignment.Upper, 0, -170), Place("middle center", Alignment.Center, 0, 0));
            (l._topLeft, l._middleLeft, l._shopWidgetParent) = (home.Offers, home.Offers, home.ShopWidget);
            (l._offerParent, l._shopSheet, l._aToBsParent) = (Sheet("offers"), shop, Sheet("flights"));
        });
        return (sheet, installer =>
        {
            (installer._lobbyCanvas, installer._lobbyView, installer._calendarView) = (sheet, home.View, calendar);
            (installer._badgeSpawner, installer._liveOpsTab) = (spawner, tab);
        });

        Transform Place(string name, Alignment edge, float x, float y) => safe.AddChild(name, RectTransform.At(edge, x, y, 0, 0)).Transform;
        Transform Sheet(string name) => lobby.AddChild(name, RectTransform.Filling()).Transform;
    }

    static RectTransform Page(SceneObject row, string name)
    {
        var page = row.AddChild(name, RectTransform.Filling());
        return (RectTransform)page.Transform;
    }

    /// <summary>Makes a screen of an object, which slides in, or appears when the player comes into the lobby.</summary>
    public static LobbyPage AddPage(this SceneObject screen, ScreenSlider slider, int place, AnimatorController motions)
    {
        var (group, animator) = (screen.Add<CanvasGroup>(), screen.Add<Animator>(a => a._controller = motions));
        return screen.Add<LobbyPage>(page =>
        {
            (page._group, page._animator, page._place) = (group, animator, place);
            page._screenChanged._calls.Add(new() { Target = slider, Method = nameof(ScreenSlider.GoToScreen) });
        });
    }
}
