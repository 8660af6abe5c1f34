/*
 * Builds the four greeting windows for the Level bundle. Pack calls Greet once for each season,
 * with a ThemeLook for the dress and a view class to run the window. Greet sets the picture above
 * the panel, then hands the close button, the start button and the timer to the view.
 */
using Game;

namespace Content;

/// <summary>The seasons' welcome: a picture that stands on its panel, and the way to the map below.</summary>
sealed class ThemeGreetings : IBundleAuthor
{
    const float Width = 650, PictureWidth = 690;

    public void Pack(Package package)
    {
        var bundle = package.Bundle("Level");
        bundle.AddTemplate("loveView", Greet<LoveView>("loveView", ThemeLook.Valentine));
        bundle.AddTemplate("girlView", Greet<GirlView>("girlView", ThemeLook.Flowers));
        bundle.AddTemplate("psdView", Greet<PsdView>("psdView", ThemeLook.Clover));
        bundle.AddTemplate("eggView", Greet<EggView>("eggView", ThemeLook.Easter));
    }

    static SceneObject Greet<TView>(string name, ThemeLook look) where TView : ThemeGreetingView, new()
    {
        var window = WindowFrame.Popup(name);
        var panel = look.AddPanel(window, Width);
        // The picture and the panel are centred together.
        const float high = PictureWidth * 440 / 600;
        ((RectTransform)panel.Transform)._anchoredPosition.Y -= high * 0.44f;
        // high is 690 * 440 / 600 = 506, so high * 0.44 is about 223. The panel has just moved
        // down by that much, and the dawn and the picture are raised by the same amount; change
        // all three together, or the pair is no longer centred.
        panel.AddDawn(high * 0.44f, 1150);
        panel.AddSpot(Alignment.Upper, 0, high * 0.44f).AddPicture("season-" + look.Picture, PictureWidth);
        panel.AddRibbon(look.Title, look.Ribbon);
        var close = panel.AddClose();
        ((RectTransform)close.Transform)._anchoredPosition = new(8, high * 0.78f);
        panel.AddText(look.Welcome, 33, 540);
        var time = panel.AddRow(56).AddTimer();
        var start = panel.AddButton("Let's go!", width: 340, height: 120).Invite();
        window.Add<TView>(view => (view._refusals, view._btn_start, view._lbl_love_time) = ([close], start, time));
        return window;
    }
}
