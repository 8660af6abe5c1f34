/*
 * Packs a theme of two templates, a popup window and a widget. Window builds the panel's title,
 * words, timer and row for bundles, and hands them to an OfferWindowView together with one hidden
 * tile, the template for the bundles.
 */
using Kit;

namespace Content;

/// <summary>The theme of offers of which the player takes one: all lie side by side, so that the best is seen.</summary>
sealed class DecoyOffers : IBundleAuthor
{
    const string Theme = "offers-decoy";

    public void Pack(Package package)
    {
        OfferWindows.Add(package, Theme, "window", Window());
        OfferWindows.Add(package, Theme, "widget", OfferWindows.Widget("chest-gold", "offer-gold"));
    }

    static SceneObject Window()
    {
        var window = WindowFrame.Popup("decoy offer");
        var exit = window.AddBackdrop().MakeExit();
        var samples = window.AddSamples();
        var panel = window.AddPanel(712, picture: "panel-purple");
        var title = panel.AddRibbon("", Paint.Purple);
        var words = panel.AddText("", 32, 560);
        // The whole row is handed over as _timeLeftObject, so hiding it takes the timer along.
        var time = panel.AddRow(54);
        var left = time.AddTimer();
        // Three tiles of 204 with two gaps of 12 take 636 of the panel's 712; a fourth would not
        // fit.
        var bundles = panel.AddRow(330, 12).Transform;
        var close = panel.AddClose();
        window.Add<OfferWindowView>(view =>
        {
            (view._headerTexts, view._subheaderTexts, view._closeButton, view._backgroundClose) = ([title], [words], close, exit);
            (view._timeLeftObject, view._timeLeftTexts) = (time, [left]);
            (view._purchaseBundleViewTemplate, view._purchaseBundleParent) = (samples.AddTile<DecoyOfferRewardView>(204, 300, "offer-pink"), bundles);
        });
        return window;
    }
}
