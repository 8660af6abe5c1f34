/*
 * Builds the screen with two banners, one for a level won and one for a level lost, and gives both
 * to QuickPlay. AddWon and AddLost fill a hidden banner from AddBanner, and Finish adds the
 * component that holds its button and its reward.
 */
using Game;
using Runtime;

namespace Content;

/// <summary>Tells how a level ended, until the results exist.</summary>
static class QuickPlayScreen
{
    public static SceneObject Make()
    {
        var screen = SceneObject.Dormant("quick play", new RectTransform());
        screen.Add<Canvas>(canvas => canvas._sortingOrder = -5);
        var (won, lost) = (AddWon(screen), AddLost(screen));
        screen.Add<QuickPlay>(play => (play._wonBanner, play._lostBanner) = (won, lost));
        // The layer is set last, when both banners with their contents already hang below the
        // screen.
        screen.SetLayers(UIRoot2d.RenderLayer);
        return screen;
    }

    static QuickBanner AddWon(SceneObject screen)
    {
        var banner = AddBanner(screen, "won");
        banner.AddSpot(0, 330).AddPrize("trophy", 250);
        banner.AddConfetti();
        var panel = banner.AddPanel(560);
        panel.AddRibbon("Well done!", Paint.Gold);
        // Only the amount's text is kept, since the banner has nothing else to change in the
        // reward.
        var reward = panel.AddReward(width: 170)._amount;
        return Finish(banner, panel.AddButton("Next"), reward);
    }

    static QuickBanner AddLost(SceneObject screen)
    {
        var banner = AddBanner(screen, "lost");
        var panel = banner.AddPanel(560, picture: "panel-purple");
        panel.AddRibbon("No holes left!", Paint.Purple);
        panel.AddPicture("extra-hole", 150);
        panel.AddText("Every waiting hole has its screw.", width: 460);
        // A lost level brings no reward, so the banner's text is null and its user must allow for
        // that.
        return Finish(banner, panel.AddButton("Try again", Paint.Yellow, width: 300), null);
    }

    static SceneObject AddBanner(SceneObject screen, string name)
    {
        var banner = WindowFrame.Popup(name);
        banner.SetActive(false);
        // Over the table, which has a canvas of its own.
        banner.Add<Canvas>(canvas => (canvas._sortsItself, canvas._sortingOrder) = (true, 5));
        // The banner keeps its local placement, so it fills its new parent as it was laid out.
        banner.Transform.SetParent(screen.Transform, keepWorld: false);
        banner.AddBackdrop(0.7f);
        return banner;
    }

    static QuickBanner Finish(SceneObject banner, Button next, Text? reward) =>
        banner.Add<QuickBanner>(b => (b._button, b._reward) = (next, reward));
}
