/*
 * Builds the album window for the Collections bundle: a title, a strip of pages that scrolls
 * sideways, marks and arrows for the pages, and two offers at the foot. AddPages makes a single
 * page of four cards and hands it to the PageList as its template. Album adds the CollectionsView
 * halfway through, and the steps after that fill its remaining fields. Both the cards and the
 * offers sell through products that Describe sets up.
 */
using Game;

namespace Content;

/// <summary>The album of the collections, two by two on each page.</summary>
sealed class CollectionWindow : IBundleAuthor
{
    /// <summary>
    /// MostPages is how many marks AddMarks makes in advance, whatever the number of pages. Raise
    /// it before the album grows past six pages.
    /// </summary>
    const int PerPage = 4, MostPages = 6;

    const float CardWidth = 336, CardHeight = 424;

    /// <summary>What lies below the pages: their marks, and what is sold together.</summary>
    const float Foot = 282;

    public void Pack(Package package) => package.Bundle("Collections").AddTemplate("collectionsView", Album());

    static SceneObject Album()
    {
        var window = WindowFrame.Page("collectionsView");
        window.AddBackground("background-level-dusk");
        var safe = window.AddChild("safe area", RectTransform.Filling());
        safe.Add<SafeArea>();
        var title = safe.AddFree(WindowFrame.Ribbon, RectTransform.At(Alignment.Upper, 34, -18, 470, 112));
        title.Add<Image>(image => image._sprite = Art.Sprite("ribbon-purple"));
        title.AddHeadline("Collections", 46, Paint.Purple.Edge(), RectTransform.Filling(80, 30, 80, 12));
        var back = safe.AddSpot(Alignment.UpperLeft, 62, -62).AddRoundButton("sign-back", Paint.Orange, 92);
        var pages = AddPages(safe);
        // The view has to exist before the marks do, since AddMarks adds to its _drops and _marks
        // lists. The offers and the confetti are assigned to it further down.
        var view = window.Add<CollectionsView>(v => (v._btn_back, v._pages) = (back, pages));
        AddMarks(view, safe.AddSpot(Alignment.Lower, 0, 226));
        var offers = safe.AddSpot(Alignment.Lower, 0, 92).AddRow(150, 32);
        view._btn_page = AddOffer(offers, "This page", Paint.Green, CollectionProducts.OfPage(1));
        view._btn_all = AddOffer(offers, "All of them", Paint.Purple, CollectionProducts.All);
        // As the last child of the window, the confetti comes after the safe area and all that it
        // holds. It is switched off in the template, so it does not fall until something turns it
        // on.
        view._fx = window.AddChild("confetti", RectTransform.Filling());
        view._fx.SetActive(false);
        view._fx.AddConfetti();
        return window;
    }

    static PageList AddPages(SceneObject safe)
    {
        // The frame ends at Foot, 282 from the bottom, to stay clear of the marks. Their arrows
        // are about 83 high around a height of 226, so they reach up to about 267.
        var frame = safe.AddChild("pages", RectTransform.Filling(0, Foot, 0, 136));
        frame.Add<Mask>();
        frame.Add<TouchArea>();
        var content = frame.AddChild("content", new RectTransform());
        var page = content.AddChild("collectionPage", RectTransform.At(0, 0, 750, 900));
        var grid = page.AddChild("layout", RectTransform.At(0, 0, 710, 880));
        // Two cards and a gap take 336 + 16 + 336 = 688 of the 710 across, and 424 + 18 + 424 =
        // 866 of the 880 down. A third column does not fit, which keeps the four cards two by two;
        // do these sums again when a card changes its size.
        grid.Add<GridLayout>(g => (g._cellSize, g._spacing, g._childAlignment) = (new(CardWidth, CardHeight), new(16, 18), Alignment.Center));
        // The range only counts: its numbers are dropped, and each step makes a new card in the
        // grid. _items gets them in the order in which the grid holds them.
        page.Add<CollectionPage>(p => p._items = [.. Enumerable.Range(0, PerPage).Select(_ => AddCard(grid))]);
        frame.Add<ScrollView>(view => (view._content, view._isHorizontal, view._isVertical) = ((RectTransform)content.Transform, true, false));
        return frame.Add<PageList>(list => list._template = page);
    }

    /// <summary>
    /// The Play button, the "All done!" sign and the prices share the foot of the card, at -126,
    /// -126 and -122. None of them is hidden here; CollectionItem gets a reference to each, so that
    /// they can be switched one by one.
    /// </summary>
    static CollectionItem AddCard(SceneObject grid)
    {
        var card = grid.AddOfferCard(CardWidth, CardHeight, "offer-blue");
        card.AddGleam(0, 84, CardWidth * 1.5f);
        var icon = card.AddSpot(0, 106).AddPicture("theme-fruits", 172);
        var name = card.AddHeadline("", 36, Paints.Night, RectTransform.At(0, -2, CardWidth - 50, 46));
        var levels = card.AddHeadline("", 27, Paints.Night, RectTransform.At(0, -37, CardWidth - 50, 36));
        var open = card.AddSpot(0, -126).AddButton("Play", width: 236, height: 100);
        var completed = card.AddFree("completed", RectTransform.At(0, -126, 280, 100));
        completed.AddSpot(-100, 4).AddPicture("check", 62);
        completed.AddHeadline("All done!", 36, Paints.Night, RectTransform.Filling(76, 20, 0, 20));
        var item = card.Add<CollectionItem>(i => (i._img_icon, i._lbl_name, i._lbl_levels, i._btn_open, i._completed) = (icon, name, levels, open, completed));
        AddPrices(item, card.AddFree("sale", RectTransform.At(0, -122, 290, 130)));
        return item;
    }

    /// <summary>Videos on the left, with how many of them were seen above; money on the right.</summary>
    static void AddPrices(CollectionItem item, SceneObject sale)
    {
        // The bar's own text is dropped. The count stands on the video button instead, "0/5" at
        // first, which is why _lbl_rv is set to that button's label.
        var (fill, _) = sale.AddSpot(0, 50).AddBar(Paint.Yellow, 284, 30);
        var video = sale.AddSpot(-74, -16).AddVideoButton("0/5", "Collection_Unlock", width: 140, height: 92);
        // AddVideoButton puts this component on the button's object, so it is found here and only
        // needs its values.
        var info = video.Object.Get<VsqPurchaseInfo>()!;
        (info._uiSource, info._uiName, info._isSingle) = (VsqSource.main_screen, "new_collection", true);
        var money = sale.AddFree("money", RectTransform.At(74, -16, 140, 92));
        (item._sale, item._btn_rv, item._pb_rv, item._lbl_rv) = (sale, video, fill, video.Label());
        item._btn_money = money.SellProduct<StoreProduct>(CollectionProducts.Of(2), money.AddButton("", width: 140, height: 92), sold => Describe(sold, isSingle: true));
    }

    /// <summary>
    /// Each page has a pair of pictures: "dot-off" below, and "dot-on" as its child on the same
    /// spot. Both lists are filled in the same step, so one index means the same page in both, and
    /// a drop that is switched off takes its mark along.
    /// </summary>
    static void AddMarks(CollectionsView view, SceneObject place)
    {
        var row = place.AddRow(36, 10);
        for (var i = 0; i < MostPages; i++)
        {
            var drop = row.AddPicture("dot-off", 34).Object;
            view._drops.Add(drop);
            view._marks.Add(drop.AddSpot(0, 0).AddPicture("dot-on", 34).Object);
        }
        view._btn_left = place.AddSpot(-150, 0).AddRoundButton("sign-back", Paint.Blue, 78);
        view._btn_right = place.AddSpot(150, 0).AddRoundButton("sign-next", Paint.Blue, 78);
        view._img_right_red = view._btn_right.Object.AddDot();
    }

    static StoreProduct AddOffer(SceneObject place, string name, Paint paint, string product)
    {
        const float width = 320;
        var offer = place.AddPart("offer", width, 150);
        var buy = offer.AddSpot(0, -14).AddButton("", paint, width: width, height: 112);
        var sign = offer.AddFree("name", RectTransform.At(Alignment.Upper, 0, 0, 210, 48));
        // The sign hangs over the upper edge of the button, so it must not take touches, or
        // presses there would miss the button.
        sign.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("resource-bar"), false));
        sign.AddHeadline(name, 28, Paints.Night, RectTransform.Filling(16, 4, 16, 4));
        return offer.SellProduct<StoreProduct>(product, buy, sold => Describe(sold, isSingle: false));
    }

    /// <summary>
    /// Shared by the price on a card and the two offers at the foot. They differ only in isSingle,
    /// which is true for one collection and false for several.
    /// </summary>
    static void Describe(StoreProduct sold, bool isSingle) =>
        (sold.is_once, sold.is_single, sold.ui_source, sold.ui_name) = (true, isSingle, VsqSource.main_screen, "new_collection");
}
