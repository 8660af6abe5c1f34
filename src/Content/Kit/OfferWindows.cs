/*
 * Builds the views of offers and registers them as templates under two themes. A builder makes a
 * tree, lays out its parts and then gives them to a view component, whose fields are the only link
 * between the two. Pack passes each finished root to Add, which sets its layers and files it by
 * theme and view. Deal and BuyAll make cards inside a samples object, and the window's view takes
 * these as templates for the bundles it shows. AddTime also serves the season's button in
 * PassButton.
 */
using Kit;

namespace Content;

/// <summary>The usual looks of offers: in a window of their own, as a button, on the signs of other themes.</summary>
sealed class OfferWindows : IBundleAuthor
{
    public const string Theme = "offers-default";
    const string WeekendTheme = "offers-weekend";

    /// <summary>
    /// Each view is built afresh for each entry, so revive-box and revive-broom are two trees from
    /// one builder. The weekend theme gets only a window and a widget; the other views are
    /// registered under the default theme alone.
    /// </summary>
    public void Pack(Package package)
    {
        Add(package, Theme, "window", Window("chest-gold-open"));
        Add(package, Theme, "widget", Widget("chest-gold", "offer-gold"));
        Add(package, Theme, "sale-badge", SceneObject.Dormant("sale", RectTransform.At(0, 0, 0, 0)).MakeSaleBadge());
        Add(package, Theme, "point", Point());
        Add(package, Theme, "revive-box", Revive("extra-box"));
        Add(package, Theme, "revive-broom", Revive("broom"));
        // Its button stands beside others.
        Add(package, WeekendTheme, "window", Window("coin-bag"));
        Add(package, WeekendTheme, "widget", Widget("coin-bag", "offer-purple"));
    }

    /// <param name="theme">The bundle, which may be fetched by its own name.</param>
    public static void Add(Package package, string theme, string view, SceneObject root)
    {
        // Comes after the tree is complete, so that the children get the layer too. The address
        // joins theme and view: offers-default and window give offers-default/window, so a renamed
        // view changes its address as well.
        root.SetLayers(Runtime.UIRoot2d.RenderLayer);
        package.Bundle(theme).AddTemplate(view, root, $"{theme}/{view}", theme);
    }

    /// <summary>A button on which an offer waits, with its time below.</summary>
    public static SceneObject Widget(string picture, string frame)
    {
        var widget = SceneObject.Dormant("widget", RectTransform.At(0, 0, 128, 140));
        // Repeats the size of the rect above for a layout that the widget is put into. Change both
        // together, or the room kept for it no longer fits what is drawn.
        widget.Add<LayoutElement>(element => element._preferred = new(128, 140));
        widget.Add<TouchArea>();
        widget.AddFree("frame", RectTransform.At(0, 12, 116, 116)).Add<Image>(image => image._sprite = Art.Sprite(frame));
        widget.AddGleam(0, 14, 190);
        widget.AddSpot(0, 20).AddPicture(picture, 90);
        var (time, left) = AddTime(widget, 0, -50, 122);
        var progress = widget.AddFree("progress", RectTransform.At(Alignment.UpperRight, 6, 4, 62, 40));
        progress.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("badge"), false));
        var claims = progress.AddHeadline("", 22, Color.Clear, RectTransform.Filling(6, 8, 6, 4));
        var button = widget.AddClick();
        widget.Add<OfferWidgetView>(view =>
        {
            (view._button, view._timeLeftObject, view._timeLeftTexts) = (button, time, [left]);
            (view._claimsProgressObject, view._claimsProgressTexts) = (progress, [claims]);
        });
        return widget;
    }

    /// <summary>
    /// Gives back the pill and the text in it, since views take the object and the text as separate
    /// fields. The text keeps 12 units from each side: a width of 122 leaves it 98.
    /// </summary>
    public static (SceneObject Pill, Text Left) AddTime(SceneObject parent, float x, float y, float width)
    {
        var pill = parent.AddFree("time", RectTransform.At(x, y, width, 42));
        pill.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("resource-bar"), false));
        return (pill, pill.AddHeadline("", 22, Paints.Night, RectTransform.Filling(12, 6, 12, 4)));
    }

    static SceneObject Window(string crest)
    {
        var window = WindowFrame.Popup("offer");
        var exit = window.AddBackdrop().MakeExit();
        var samples = window.AddSamples();
        var panel = window.AddPanel(690, picture: "panel-purple");
        panel.AddCrest(crest, 204);
        // The panel must have its ColumnLayout by now. The ! takes that for granted, and without
        // one this line would throw.
        panel.Get<ColumnLayout>()!._spacing = 20;
        var title = panel.AddRibbon("", Paint.Red);
        // The panel is a column, so the order of these calls is the order on the screen: words,
        // time, bundles, and the button for all of them.
        var words = panel.AddText("", 32, 560);
        var time = panel.AddRow(54);
        var left = time.AddTimer();
        var bundles = AddColumn(panel, "bundles", 602, 22);
        var all = AddColumn(panel, "all", 602, 0);
        var close = panel.AddClose();
        // The cards are built here, in samples, while their parents are the columns in the panel.
        // Both cards are made 602 wide like the columns; keep the three numbers the same.
        window.Add<OfferWindowView>(view =>
        {
            (view._headerTexts, view._subheaderTexts, view._closeButton, view._backgroundClose) = ([title], [words], close, exit);
            (view._timeLeftObject, view._timeLeftTexts) = (time, [left]);
            (view._purchaseBundleViewTemplate, view._purchaseBundleParent) = (Deal(samples), bundles);
            (view._buyAllBundleViewTemplate, view._buyAllBundleViewParent) = (BuyAll(samples, 602), all);
        });
        return window;
    }

    /// <summary>Places bundles below each other and is as high as they are.</summary>
    public static Transform AddColumn(SceneObject parent, string name, float width, float spacing)
    {
        // Starts without height, and the fitter then takes the height that the layout asks for.
        // Three cards that ask for 282 each, 22 apart, make 3 * 282 + 2 * 22 = 890.
        var column = parent.AddChild(name, RectTransform.At(0, 0, width, 0));
        column.Add<ColumnLayout>(layout => (layout._spacing, layout._childAlignment) = (spacing, Alignment.Upper));
        column.Add<SizeFitter>(fitter => fitter._height = SizeFit.Preferred);
        return column.Transform;
    }

    /// <summary>All that is in it side by side, and the price below.</summary>
    static SceneObject Deal(SceneObject samples)
    {
        var card = samples.AddOfferCard(602, 282, "offer-gold");
        card.AddGleam(0, 40, 560);
        var rewards = card.AddRewardRow(0, 52, 570, 130, 12);
        var prices = card.AddFree("prices", RectTransform.At(0, -72, 570, 92));
        // The old price goes into this row as well, so it and the button stay centred together, 22
        // apart.
        prices.Add<RowLayout>(row => (row._spacing, row._childAlignment) = (22, Alignment.Center));
        // Sell makes the view, and the old price, the claimed mark, the corner and the praise are
        // added through it, so it has to come first.
        var view = card.Sell(samples.AddRewardSample(118, 36), rewards, prices.AddButton("", Paint.Green, "sign-video", 280, 92));
        view.AddOldPrice(prices, 32);
        view.AddClaimed(0, -72);
        view.AddSaleCorner(Alignment.UpperRight, -10, 10);
        view.AddPraise(240);
        return card;
    }

    /// <summary>The button below several bundles that buys them all at once.</summary>
    public static SceneObject BuyAll(SceneObject samples, float width)
    {
        var card = samples.AddOfferCard(width, 132, "offer-green");
        card.AddHeadline("Get all!", 42, Paint.Green.Edge(), RectTransform.At(Alignment.Left, 134, 24, 200, 60));
        var rewards = card.AddRewardRow(0, 0, 0, 0);
        // Counted from the card's middle, so that the price keeps its distance to the right edge
        // at any width. For 602 its middle is at 301 - 138 = 163 and its right end at 163 + 112 =
        // 275, 26 short of the edge.
        var view = card.Sell(samples.AddRewardSample(60, 20), rewards, card.AddPrice(width / 2 - 138, 5, 224, 90));
        // Kept at a fixed distance from the left edge instead: for 602 it is at 234 - 301 = -67,
        // which is 234 in from that edge.
        view.AddOldPrice(234 - width / 2, -24, 26);
        view.AddSaleCorner(Alignment.Left, 66, 4);
        view.AddClaimed(width / 2 - 138, 5);
        return card;
    }

    static SceneObject Point()
    {
        var point = SceneObject.Dormant("points", RectTransform.At(0, 0, 96, 96));
        point.AddPicture("star", 96);
        var text = point.AddHeadline("", 28, Paints.Night, RectTransform.At(0, -6, 90, 44));
        point.Add<BarPointBadgeView>(view => view._texts = [text]);
        return point;
    }

    /// <summary>In the place of the popup after a lost level where the way back into it is shown.</summary>
    static SceneObject Revive(string picture)
    {
        var offer = SceneObject.Dormant("offer", RectTransform.At(0, 0, 542, 236));
        offer.Add<LayoutElement>(element => element._preferred = new(542, 236));
        var samples = offer.AddSamples();
        var bundles = offer.AddChild("bundles", RectTransform.Filling()).Transform;
        var card = samples.AddOfferCard(542, 236, "offer-gold");
        card.AddGleam(-170, 10, 420);
        card.AddSpot(-170, 18).AddPicture(picture, 158);
        card.AddFree("plus", RectTransform.At(-74, 46, 52, 52)).AddPicture("sign-plus", 52);
        var rewards = card.AddRewardRow(96, 54, 300, 100, 16);
        var view = card.Sell(samples.AddRewardSample(84, 28), rewards, card.AddPrice(104, -44, 270, 88));
        view.AddClaimed(104, -44);
        view.AddSaleCorner(Alignment.UpperRight, -10, -10);
        // One card is as large as the whole offer, 542 by 236, so the limit of 1 keeps further
        // bundles from being placed where there is no room. This view gets no header, time or
        // close button, unlike the one in Window.
        offer.Add<OfferWindowView>(window => (window._purchaseBundleViewTemplate, window._purchaseBundleParent, window._bundleAmountLimit) = (card, bundles, 1));
        return offer;
    }
}
