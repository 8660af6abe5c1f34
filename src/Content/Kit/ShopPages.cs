/*
 * Builds the shop window, its widget and the looks of offers as trees of objects, and hands them
 * to the package through OfferWindows. The window's view gets the page to fill and a section as
 * template; a section's view gets a title and a column for offers. Offer, Right and Tiles make
 * those offers from the same three things: a bundle template kept under the samples, a holder for
 * bundles, and an OfferWindowView that is given both. Texts made with "" are passed to the views,
 * which is where their words have to come from.
 */
using Kit;

namespace Content;

/// <summary>The shop: an awning over a long page of goods, and the looks that offers have on it.</summary>
sealed class ShopPages : IBundleAuthor
{
    /// <summary>
    /// The window and the widget are filed under this theme, the five looks of offers under
    /// OfferWindows.Theme.
    /// </summary>
    const string Theme = "shop-default";
    const float Width = ShopFrame.Width;

    public void Pack(Package package)
    {
        OfferWindows.Add(package, Theme, "window", Window());
        OfferWindows.Add(package, Theme, "widget", Widget());
        // The delegate type of the parameter picks the static Pack that takes a SceneObject, not
        // this method.
        OfferWindows.Add(package, OfferWindows.Theme, "card", Offer(Pack));
        OfferWindows.Add(package, OfferWindows.Theme, "shelf", Offer(Gift, isNamedOnCard: true));
        OfferWindows.Add(package, OfferWindows.Theme, "right", Right());
        OfferWindows.Add(package, OfferWindows.Theme, "grid", Tiles("offer-blue"));
        OfferWindows.Add(package, OfferWindows.Theme, "hero", Tiles("offer-pink"));
    }

    static SceneObject Window()
    {
        var window = WindowFrame.Page("shop");
        var (page, close, title) = window.AddShop();
        // The words and the time are added to the same content that the view gets as the parent of
        // sections, so they scroll along with the goods.
        var goods = page._content!.Object;
        var words = goods.AddChild("words", RectTransform.At(0, 0, Width, 46)).AddHeadline("", 32, Paints.Night, RectTransform.Filling());
        var time = goods.AddRow(54);
        var left = time.AddTimer();
        var samples = window.AddSamples();
        // Section and Restore run while the view is being filled, so the samples must exist by
        // then. Their results are templates and go under the samples, not on the page. The box
        // around the words is found as the text's parent; another level between the two would give
        // the view the wrong object to work on.
        window.Add<ShopWindowView>(view =>
        {
            (view._page, view._sectionParent, view._sectionTemplate, view._restorePurchaseTemplate) = (page, page._content!, Section(samples), Restore(samples));
            (view._headerTexts, view._subheaderTexts, view._closeButton) = ([title], [words], close);
            (view._timeLeftObject, view._timeLeftTexts, view._wordsObject) = (time, [left], words.Transform.Parent!.Object);
        });
        return window;
    }

    static SceneObject Section(SceneObject samples)
    {
        var (section, title) = samples.AddShopSection("");
        var offers = OfferWindows.AddColumn(section, "offers", Width, 26);
        section.Add<ShopSectionView>(view => (view._headerObject, view._headerTexts, view._parent) = (title.Transform.Parent!.Object, [title], offers));
        return section;
    }

    static SceneObject Restore(SceneObject samples)
    {
        var restore = samples.AddPart("restore", 380, 84);
        restore.AddButton("Restore purchases", Paint.Blue, width: 380, height: 80);
        return restore;
    }

    static SceneObject Widget()
    {
        var widget = SceneObject.Dormant("widget", RectTransform.At(0, 0, 116, 116));
        // The same 116 as the size of the root, so that a layout group which places the widget
        // keeps it square.
        widget.Add<LayoutElement>(element => element._preferred = new(116));
        widget.Add<Image>(image => image._sprite = Art.Sprite("offer-gold"));
        widget.AddSpot(0, 6).AddPicture("shop", 92);
        var news = widget.AddFree("news", RectTransform.At(Alignment.UpperRight, 10, 10, 44, 46));
        news.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("badge"), false));
        news.AddHeadline("!", 26, Color.Clear, RectTransform.Filling(6, 8, 6, 4));
        var (time, left) = OfferWindows.AddTime(widget, 0, -50, 116);
        var button = widget.AddClick();
        widget.Add<ShopWidgetView>(view => (view._button, view._indicator, view._timeLeftObject, view._timeLeftTexts) = (button, news, time, [left]));
        return widget;
    }

    /// <summary>An offer on the page: its bundles below each other, and its name on them.</summary>
    static SceneObject Offer(Func<SceneObject, SceneObject> bundle, bool isNamedOnCard = false)
    {
        // The height of 100 is only a start. The fitter below replaces it with what the column
        // needs, so the offer grows with its bundles.
        var offer = SceneObject.Dormant("offer", RectTransform.At(0, 0, Width, 100));
        // The name takes no room in the column, so the padding of 28 keeps room for the ribbon. A
        // name that lies on the card needs none.
        offer.Add<ColumnLayout>(column => (column._childAlignment, column._padding) = (Alignment.Upper, new(0, 0, isNamedOnCard ? 0 : 28, 0)));
        offer.Add<SizeFitter>(fitter => fitter._height = SizeFit.Preferred);
        var samples = offer.AddSamples();
        var bundles = OfferWindows.AddColumn(offer, "bundles", Width, 18);
        var name = isNamedOnCard
            ? offer.AddHeadline("", 40, Paint.Green.Edge(), RectTransform.At(Alignment.Upper, -30, -22, 252, 56))
            : offer.AddNameRibbon("");
        // Otherwise the column would stack the name as one more row and count its height.
        name.Object.Add<LayoutElement>(element => element._ignoresLayout = true);
        var (time, left) = OfferWindows.AddTime(offer, 0, 0, 150);
        // Both anchors at (1, 1) pin the time to the upper right corner, 110 to the left and 2 up,
        // wherever that corner goes as the offer grows.
        var corner = (RectTransform)time.Transform;
        (corner._anchorMin, corner._anchorMax, corner._anchoredPosition) = (new(1, 1), new(1, 1), new(-110, 2));
        offer.Add<OfferWindowView>(view =>
        {
            (view._purchaseBundleViewTemplate, view._purchaseBundleParent, view._headerTexts) = (bundle(samples), bundles, [name]);
            (view._timeLeftObject, view._timeLeftTexts) = (time, [left]);
        });
        return offer;
    }

    /// <summary>The best of it large on the left, and what comes along beside it.</summary>
    static SceneObject Pack(SceneObject samples)
    {
        var card = samples.AddOfferCard(Width, 316, "offer-purple");
        card.AddGleam(-196, 0, 520);
        // The two rows touch: this one reaches from -326 to -66, the one for the others from -66
        // to 334. Widen one and the other has to give way.
        var best = card.AddRewardRow(-196, 0, 260, 220);
        var others = card.AddRewardRow(134, 28, 400, 112, 6);
        // The 1 splits the rewards: the first goes into the large row and the rest into the small
        // one, each with a sample of its own size. Of three rewards, two stand beside the best.
        var view = card.Sell(samples.AddRewardSample(206, 50, isWordBelow: true), best, card.AddPrice(186, -76, 270, 100), view =>
            (view._afterAmountRewardsUseExtra, view._extraRewardParent, view._extraRewardViewTemplate) = (1, others, samples.AddRewardSample(92, 30)));
        view.AddOldPrice(-30, -76, 27);
        // The same place as the price, so the two have to be moved together.
        view.AddClaimed(186, -76);
        view.AddSaleCorner(Alignment.UpperLeft, 60, -56);
        return card;
    }

    /// <summary>Something for nothing, which shines.</summary>
    static SceneObject Gift(SceneObject samples)
    {
        var card = samples.AddOfferCard(Width, 196, "offer-green");
        card.AddGleam(-240, 0, 460);
        // Reaches from -334 to -154, where the row of the others begins.
        var best = card.AddRewardRow(-244, 8, 180, 150);
        var others = card.AddRewardRow(-14, -24, 280, 84, 14);
        var view = card.Sell(samples.AddRewardSample(144, 40), best, card.AddPrice(212, 5, 230, 108), view =>
            (view._afterAmountRewardsUseExtra, view._extraRewardParent, view._extraRewardViewTemplate) = (1, others, samples.AddRewardSample(78, 26)));
        view.AddClaimed(212, 5);
        card.AddSparkles(-240, 0);
        // The button is taken from the view, so this has to come after Sell.
        view._buyButton!.Invite();
        return card;
    }

    /// <summary>Something that is owned for good, in a picture and words.</summary>
    static SceneObject Right()
    {
        // The offer, its layout element and the card share this height. There is no column and no
        // fitter here, so the layout element is what tells the page how much room to leave.
        const float height = 216;
        var offer = SceneObject.Dormant("offer", RectTransform.At(0, 0, Width, height));
        offer.Add<LayoutElement>(element => element._preferred = new(Width, height));
        var samples = offer.AddSamples();
        var bundles = offer.AddChild("bundles", RectTransform.Filling());
        var card = samples.AddOfferCard(Width, height, "offer-green");
        card.AddGleam(-246, 6, 460);
        // The reward is a template of its own with just a picture. The view holds on to that
        // picture, so "gift" can be replaced by what is sold.
        var reward = samples.AddPart("reward", 150, 150);
        var picture = reward.AddPicture("gift", 150);
        reward.Add<OfferRewardView>(view => view._image = picture);
        card.Sell(reward, card.AddSpot(-246, 8).Transform, card.AddPrice(220, 6, 214, 104));
        // Name and words belong to the offer and not to the card. They are added after the holder
        // of the bundles and therefore lie over the card that is put into it.
        var name = offer.AddHeadline("", 38, Paints.Night, RectTransform.At(-24, 44, 290, 54));
        var words = offer.AddSpot(-24, -22).AddText("", 26, 240, Color.White);
        offer.Add<OfferWindowView>(view =>
        {
            (view._purchaseBundleViewTemplate, view._purchaseBundleParent) = (card, bundles.Transform);
            (view._headerTexts, view._subheaderTexts) = ([name], [words]);
        });
        return offer;
    }

    /// <summary>Bundles side by side, and below them the price of all at once, if there is one.</summary>
    static SceneObject Tiles(string frame)
    {
        var offer = SceneObject.Dormant("offer", RectTransform.At(0, 0, Width, 100));
        offer.Add<ColumnLayout>(column => (column._spacing, column._childAlignment, column._padding) = (16, Alignment.Upper, new(0, 0, 18, 0)));
        offer.Add<SizeFitter>(fitter => fitter._height = SizeFit.Preferred);
        var samples = offer.AddSamples();
        var bundles = offer.AddChild("bundles", RectTransform.At(0, 0, Width, 0));
        // Three cells and two gaps are 3 * 224 + 2 * 14 = 700 wide. Five bundles make two rows, 2
        // * 292 + 30 = 614 high, and the fitter below stretches the holder from 0 to that. The
        // tile template has the same 224 by 292 and has to change along with the cell.
        bundles.Add<GridLayout>(grid =>
        {
            (grid._cellSize, grid._spacing, grid._childAlignment) = (new(224, 292), new(14, 30), Alignment.Upper);
            (grid._constraint, grid._constraintCount) = (GridConstraint.Columns, 3);
        });
        bundles.Add<SizeFitter>(fitter => fitter._height = SizeFit.Preferred);
        // Stands below the grid because it is added after it, and is there even if the offer has
        // no price for all.
        var all = OfferWindows.AddColumn(offer, "all", Width, 0);
        offer.Add<OfferWindowView>(view =>
        {
            (view._purchaseBundleViewTemplate, view._purchaseBundleParent) = (samples.AddTile<OfferRewardView>(224, 292, frame), bundles.Transform);
            (view._buyAllBundleViewTemplate, view._buyAllBundleViewParent) = (OfferWindows.BuyAll(samples, Width), all);
        });
        return offer;
    }
}
