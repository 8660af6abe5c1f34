/*
 * Builds the popups of the shop bundle: four that offer a product and one that swaps tickets for
 * coins. Each method makes a window, fills a panel from top to bottom, and adds the view component
 * last, since that takes references to the parts made before. The offers give their view a product
 * and the buttons that refuse it. Revive and NoAds wrap the product through AddSlot, while AdsVip
 * passes its card directly.
 */
using Game;
using Toolbox;

namespace Content;

/// <summary>Windows that offer one product each, and the one that changes old tickets into coins.</summary>
sealed class OfferPopups : IBundleAuthor
{
    const float Card = 602;

    public void Pack(Package package)
    {
        // ShopWindows asks for a bundle of the same name, so keep the template names of both
        // apart.
        var bundle = package.Bundle("Shop");
        bundle.AddTemplate("adsVipView", AdsVip());
        bundle.AddTemplate("reviveView", Revive());
        // These two differ only in their view type and words; both sell the product without
        // adverts. The name is given twice, for the template and for the window, and the two
        // should stay the same.
        bundle.AddTemplate("coffeeView", NoAds<CoffeeView>("coffeeView", "Time for a break?", "Take a sip, and play on without adverts!", "Back to the game"));
        bundle.AddTemplate("noadsView", NoAds<NoadsView>("noadsView", "No adverts!", "Nothing between you and the next level.", "No, thanks"));
        bundle.AddTemplate("updateRollView", UpdateRoll());
    }

    static SceneObject AdsVip()
    {
        var window = WindowFrame.Popup("adsVipView");
        var panel = window.AddPanel(690, picture: "panel-purple");
        panel.AddCrest("crown", 210);
        panel.AddRibbon("Membership", Paint.Purple);
        var close = panel.AddClose();
        panel.AddText("All you need to play on!", 34, 560);
        var product = Membership.AddCard(panel, Card);
        var no = AddRefusal(panel, "No, thanks");
        // The cross and the button with words both count as refusals, so the view can treat them
        // alike.
        window.Add<AdsVipView>(view => (view._product, view._refusals) = (product, [close, no]));
        return window;
    }

    static SceneObject Revive()
    {
        var window = WindowFrame.Popup("reviveView");
        var panel = window.AddPanel(690, picture: "panel-purple");
        panel.AddCrest("chest-gold-open", 204);
        panel.AddRibbon("Power pack", Paint.Red);
        var close = panel.AddClose();
        panel.AddText("With more room and all the tools, no level is too hard!", 32, 560);
        // The slot is an object of its own around the card, because the wrapper goes on the slot
        // and the product on the card.
        var slot = OfferWindows.AddColumn(panel, "product", Card, 0).Object;
        var card = slot.AddOfferCard(Card, 400, "offer-gold");
        card.AddGleam(-160, 60, Card);
        var others = card.AddFree("others", RectTransform.At(110, 62, 330, 216));
        // The last row stands in the middle, however short it is.
        others.Add<PatternGridLayoutGroup>(grid => (grid._cellSize, grid._spacing, grid._childAlignment) = (new(98), new(12, 14), Alignment.Center));
        // The best item stands large on the left, and the others fill the grid on the right. Their
        // size of 98 matches the grid's cells, so change both together.
        var contents = card.AddContents(4, card.AddSpot(-170, 66).AddThing(180, 46), others.Transform, 98, 30);
        var buy = card.AddSpot(0, -122).AddButton("", width: 300, height: 100).Invite();
        // This is the product that the shop sells as its Power pack, so a change to its id or
        // price concerns both. SellProduct looks up the price while the window is built and throws
        // when the price list lacks the id.
        var product = card.SellProduct<StoreProduct>("tovrel.kandor.bundle_4", buy, sold => (sold._contents, sold.ui_name) = (contents, "revive"));
        var no = AddRefusal(panel, "No, thanks");
        window.Add<ReviveView>(view => (view._product, view._refusals) = (AddSlot(slot, product), [close, no]));
        return window;
    }

    /// <summary>
    /// TView only has to be a ProductOfferView, since nothing but the product and the refusals is
    /// set on it.
    /// </summary>
    static SceneObject NoAds<TView>(string name, string title, string words, string refusal) where TView : ProductOfferView, new()
    {
        var window = WindowFrame.Popup(name);
        var panel = window.AddPanel(690);
        panel.AddRibbon(title, Paint.Blue);
        var close = panel.AddClose();
        panel.AddShowcase(280).AddGoods("no-ads", 220);
        panel.AddText(words, 32, 540);
        var slot = OfferWindows.AddColumn(panel, "product", 340, 0).Object;
        // Here the product is no card but just the part around the button, as the picture and
        // words above already say what is sold.
        var buy = slot.AddPart("product", 340, 118);
        var product = buy.SellProduct<StoreProduct>(GameIAPMgr.NoAdsId, buy.AddButton("", width: 340, height: 118).Invite(), sold =>
            (sold.is_noads, sold.is_once, sold.is_single, sold.ui_name) = (true, true, true, "noads"));
        var no = AddRefusal(panel, refusal);
        window.Add<TView>(view => (view._product, view._refusals) = (AddSlot(slot, product), [close, no]));
        return window;
    }

    static SceneObject UpdateRoll()
    {
        var window = WindowFrame.Popup("updateRollView");
        window.AddBackdrop();
        // Made before the coin flight, which is built with this counter.
        var counter = window.AddSpot(Alignment.UpperLeft, 262, -62).AddCoinCounter(210, plus: false);
        var panel = window.AddPanel();
        panel.AddRibbon("Something new!", Paint.Blue);
        var close = panel.AddClose();
        panel.AddText("Video tickets are gone. We have changed yours into coins!", 32, 500);
        var exchange = panel.AddRow(198, 24);
        var tickets = exchange.AddReward("video", card: "card-blue");
        exchange.AddPicture("arrow", 84);
        var coins = exchange.AddReward("coin-pile", card: "card-yellow");
        var take = panel.AddButton("Take them", width: 320, height: 116).Invite();
        var flight = window.AddCoinFlight(counter);
        // This view has no product. It gets the amount texts of both rewards, which must therefore
        // be made with an amount, as the exclamation marks assume.
        window.Add<UpdateRollView>(view =>
        {
            (view._tickets, view._coins, view._take, view._flight) = (tickets._amount!, coins._amount!, take, flight);
            // Only the cross is listed here; the button that takes the coins has a field of its
            // own.
            view._refusals = [close];
        });
        return window;
    }

    static Button AddRefusal(SceneObject panel, string words) => panel.AddButton(words, Paint.Grey, width: 260, height: 84);

    /// <summary>
    /// The wrapper can list several variants, but gets just one here, whose node is the object that
    /// carries the product. Call it once the product exists.
    /// </summary>
    static StoreProductWrapper AddSlot(SceneObject slot, StoreProduct product) =>
        slot.Add<StoreProductWrapper>(wrapper => wrapper._variants = [new() { node = product.Object, product = product }]);
}
