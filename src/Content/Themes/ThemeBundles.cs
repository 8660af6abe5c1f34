/*
 * Builds the pack windows of four seasons for the Login bundle, and the small card that leads to a
 * pack. Pack calls Offer once for each season; the ThemeLook brings the words, pictures and
 * colours, and TView the class that runs the window. AddThemeOffer puts the card on a place that
 * its caller names, with one entry for each look in ThemeLook.All.
 */
using Game;

namespace Content;

/// <summary>The packs of the seasons.</summary>
sealed class ThemeBundles : IBundleAuthor
{
    const float CardWidth = 602, CardHeight = 330;

    public void Pack(Package package)
    {
        var bundle = package.Bundle("Login");
        bundle.AddTemplate("valentineView", Offer<ValentineView>("valentineView", ThemeLook.Valentine, countsDown: true));
        bundle.AddTemplate("womensView", Offer<WomensView>("womensView", ThemeLook.Flowers, countsDown: true));
        bundle.AddTemplate("patrickView", Offer<PatrickView>("patrickView", ThemeLook.Clover, countsDown: false));
        bundle.AddTemplate("easterView", Offer<EasterView>("easterView", ThemeLook.Easter, countsDown: false));
    }

    /// <summary>The way from a map to the pack of its season.</summary>
    public static void AddThemeOffer(SceneObject place)
    {
        var card = place.AddPart("offer", 132, 148);
        card.Add<TouchArea>();
        card.AddFree("frame", RectTransform.At(0, 10, 128, 132)).Add<Image>(image => image._sprite = Art.Sprite("offer-gold"));
        card.AddGleam(0, 12, 210);
        var picture = card.AddSpot(0, 20).AddPicture("pack-valentine", 104);
        var (_, left) = OfferWindows.AddTime(card, 0, -54, 124);
        var button = card.AddClick();
        var entrance = card.Add<ThemeOfferEntrance>(offer =>
        {
            (offer._btn_entrance, offer._img_theme, offer._lbl_timer) = (button, picture, left);
            // A season added to ThemeLook.All gets its entry here by itself, but its window still
            // has to be added in Pack. The sprite's name is put together: "pack-" and "valentine"
            // give "pack-valentine", which the card also shows at the start.
            offer._offer_entrances = [.. ThemeLook.All.Select(look => new ThemeOfferEntrance.OfferEntrance { theme_group = look.Theme, theme_sprite = Art.Sprite("pack-" + look.Picture), purchase_once = true })];
        });
        place.Add<ThemeOffer>(offer => offer._entrance = entrance);
    }

    static SceneObject Offer<TView>(string name, ThemeLook look, bool countsDown) where TView : ThemeBundleView, new()
    {
        var window = WindowFrame.Popup(name);
        var panel = look.AddPanel(window, 690);
        panel.AddCrest("pack-" + look.Picture, 280);
        panel.AddRibbon(look.Pack, look.Ribbon);
        var close = panel.AddClose();
        panel.AddText(look.Promise, 32, 560);
        // Without a countdown no row is added and time stays null. The clover and Easter views
        // therefore get a null _lbl_love_time, and code that uses it must allow for that.
        var time = countsDown ? panel.AddRow(54).AddTimer() : null;
        var card = panel.AddOfferCard(CardWidth, CardHeight, look.Card);
        card.AddGleam(-176, 20, 560);
        card.AddSparkles(-176, 30);
        // Made before the product, because the same contents go to the product as what is sold and
        // to the view as what is shown.
        var contents = card.AddContents(5, card.AddSpot(-176, 22).AddThing(214, 52), card.AddRewardRow(124, 62, 320, 104, 8), 96, 32);
        var price = card.AddFree("price", RectTransform.At(124, -68, 290, 108));
        var buy = price.AddButton("", width: 290, height: 108).Invite();
        // Each look used here needs a product id for its theme; the "!" checks nothing at run
        // time.
        var product = price.SellProduct<StoreProduct>(GameIAPMgr.GetThemeProductId(look.Theme)!, buy, sold =>
            (sold._contents, sold.is_once, sold.ui_source, sold.ui_name, sold.sale_description) = (contents, true, VsqSource.main_screen, name, look.Pack));
        // It has the same place and size as the price, so that one can stand in for the other.
        // Move them together.
        var owned = card.AddFree("owned", RectTransform.At(124, -68, 290, 108));
        owned.AddSpot(-104, 4).AddPicture("check", 66);
        owned.AddHeadline("It's yours!", 40, Paints.Night, RectTransform.Filling(76, 20, 0, 20));
        window.Add<TView>(view =>
        {
            (view._refusals, view._product, view._contents) = ([close], product, contents);
            (view._owned, view._lbl_love_time) = (owned, time);
        });
        return window;
    }
}
