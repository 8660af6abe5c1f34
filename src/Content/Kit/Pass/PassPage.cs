/*
 * Puts together the season's window. Make calls one helper for each area, and each gives back just
 * the parts that PassWindowView needs, which is added last, when all of them exist. The order of
 * the calls is also the order of drawing: head and foot lie over the track, and the bubble, the
 * tooltip and the bonus popup over those. The plates from AddTrackFrame serve both the view and
 * the opening animation. Head is the height of the upper strip and also where the track ends below
 * it, so changing it moves both.
 */
using Kit;

namespace Content;

/// <summary>The season's own window: its name and progress above, its milestones on a long track, and what can be had at once below.</summary>
static class PassPage
{
    /// <summary>Where the tiers' columns begin.</summary>
    const float Head = 368;

    public static SceneObject Make()
    {
        var window = WindowFrame.Page("season pass");
        var exit = window.AddBackground("background-pass").MakeExit();
        var (plates, track) = AddTrackFrame(window);
        var (pillar, bonus, singleBonus) = track.AddTrack();
        var head = AddHead(window);
        var foot = AddFoot(window);
        var (bubble, words) = AddBubble(window);
        var tooltip = window.AddRewardTooltip();
        var unlocked = AddUnlockedBonus(window);
        // Doesn't play by itself; the view gets it as _opening. The list is the order of
        // appearance: ribbon, bar, the signs of the free, premium and plus plates, then the
        // buttons. Each plate must have a child named "sign", or this line throws while the window
        // is being built.
        var opening = window.Add<PassWindowAnimation>(animation => (animation._autoplay, animation._order) = (false,
            [head.Ribbon, (RectTransform)head.Bar.Transform, .. plates.Select(plate => (RectTransform)plate.Object.Find("sign")!.Transform), (RectTransform)foot.Row.Transform]));
        window.Add<PassWindowView>(view =>
        {
            (view._headerTexts, view._subheaderTexts, view._closeButton, view._backgroundClose) = ([head.Title], [head.Words], head.Close, exit);
            (view._timeLeftObject, view._timeLeftTexts) = (head.Time, [head.Left]);
            (view._topBar, view._plates, view._pillar, view._infoButton) = (head.Bar, plates, pillar, head.Info);
            (view._bonusMilestoneView, view._bonusSingleMilestoneView, view._unlockBonusWindow) = (bonus, singleBonus, unlocked);
            (view._collectAllButton, view._buyAllButton, view._buyAllTexts) = (foot.Collect, foot.Buy, [foot.Price]);
            (view._bubble, view._bubbleText, view._tooltip) = (bubble, words, tooltip);
            (view._opening, view._premiumViewPopup) = (opening, Art.Once(PassSale.Make));
        });
        return window;
    }

    static (RectTransform Ribbon, Text Title, Text Words, SceneObject Time, Text Left, Button Close, Button Info, PassBarView Bar) AddHead(SceneObject window)
    {
        var head = window.AddChild("head", Strip(Alignment.Upper, 0, Head));
        // First in the head, so that the rays are drawn behind the ribbon and everything else
        // there.
        head.AddSpot(Alignment.Upper, 0, -150).AddRays(620, Color.Hex("#FFD98A").WithAlpha(0.55f));
        head.AddSpot(Alignment.UpperLeft, 130, -50).AddCoinCounter(plus: false);
        var close = head.AddFree(WindowFrame.Close, RectTransform.At(Alignment.UpperRight, -20, -14, 76, 80)).MakeRound("sign-close", Paint.Red);
        var info = head.AddFree("info", RectTransform.At(Alignment.UpperRight, -106, -14, 76, 80)).MakeRound("sign-info", Paint.Blue);
        var time = head.AddSpot(Alignment.Upper, 10, -52);
        var left = time.AddTimer(width: 200);

        var ribbon = head.AddFree(WindowFrame.Ribbon, RectTransform.At(Alignment.Upper, 0, -92, 600, 124));
        ribbon.Add<Image>(image => image._sprite = Art.Sprite("ribbon-gold"));
        // Keeps the title off the ends and folds of the ribbon: of its 600 by 124 units, 416 by 72
        // are left for the words.
        var title = ribbon.AddHeadline("", 54, Paint.Gold.Edge(), RectTransform.Filling(92, 38, 92, 14));
        // Beside the crown of the first tier that is sold.
        var words = head.AddHeadline("", 27, Paints.Night, RectTransform.At(Alignment.Upper, -96, -300, 500, 38));
        return ((RectTransform)ribbon.Transform, title, words, time, left, close, info, AddProgress(head));
    }

    static PassBarView AddProgress(SceneObject head)
    {
        var bar = head.AddFree("progress", RectTransform.At(Alignment.Upper, 0, -218, 560, 80));
        var (fill, amount) = bar.AddSpot(0, 0).AddBar(Paint.Yellow, 460, 58);
        // The bar is 460 wide, so its ends are at -230 and 230. The key at -232 and the marker at
        // 236 sit on them; a new width means moving both.
        var key = bar.AddSpot(-232, 2).AddPicture("key", 98);
        var next = bar.AddSpot(236, 2);
        // Number, gift and coins are made at the same spot and all left on. The view has each as a
        // marker object of its own and must leave only the fitting one showing.
        var (number, milestone) = AddNumber(next);
        var gift = next.AddPicture("gift", 92).Object;
        var coins = next.AddPicture("coin-pile", 92).Object;
        // The _id sets this bar apart from the one on the badge, which PassButton makes without
        // giving it any.
        return bar.Add<PassBarView>(view =>
        {
            (view._id, view._fill, view._barTexts, view._completedText) = ("window", fill, [amount], "All reached!");
            (view._keyTransform, view._markerRectTransform, view._markerTexts) = (key.Rect, (RectTransform)next.Transform, [milestone]);
            (view._normalMarkerObject, view._giftMarkerObject, view._coinsMarkerObject) = (number, gift, coins);
        });
    }

    static (SceneObject Sign, Text Number) AddNumber(SceneObject parent)
    {
        var sign = parent.AddPart("number", 86, 90);
        sign.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("button-round-blue"), false));
        return (sign, sign.AddHeadline("", 40, Paints.Night, RectTransform.Filling(10, 16, 10, 10)));
    }

    static (PassPlateView[] Plates, SceneObject Track) AddTrackFrame(SceneObject window)
    {
        // Stretches with the window's height, and the offsets set right after replace the size
        // given here. It runs from 60 below the window's lower edge up to 368 below its upper
        // edge: a window of 1280 gives 1280 - 368 + 60 = 972. The width is 718 + 12 = 730, 6 more
        // than the columns at each side.
        var frame = window.AddChild("track", new RectTransform { _anchorMin = new(0.5f, 0), _anchorMax = new(0.5f, 1), _sizeDelta = new(PassColumns.Width + 12, 0) });
        ((RectTransform)frame.Transform).SetOffsets(new(-PassColumns.Width / 2 - 6, -60), new(PassColumns.Width / 2 + 6, -Head));
        var lanes = frame.AddChild("lanes", RectTransform.Filling());
        lanes.AddColumns();
        var free = AddLane(EPassTier.Free, "offer-blue", "ribbon-blue", Paint.Blue);
        // The row places its children in the order they are added, so this has to stay between the
        // free lane and the premium one.
        lanes.AddMiddle("middle");
        var premium = AddLane(EPassTier.Premium, "offer-gold", "ribbon-gold", Paint.Gold);
        var plus = AddLane(EPassTier.PremiumPlus, "offer-purple", "ribbon-purple", Paint.Purple);
        // The plates are listed in the order of the lanes. The rows are set in by 6 at each side,
        // which brings them back to PassColumns.Width: 730 - 12 = 718.
        return ([free, premium, plus], frame.AddChild("rows", RectTransform.Filling(6, 60, 6, 84)));

        PassPlateView AddLane(EPassTier tier, string picture, string ribbon, Paint paint)
        {
            var lane = lanes.AddColumn(tier.ToString());
            lane.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite(picture), false));
            return PassSale.AddPlate(lane, tier, ribbon, paint);
        }
    }

    static (SceneObject Row, Button Collect, Button Buy, Text Price) AddFoot(SceneObject window)
    {
        // Added before the buttons, to lie beneath them. It can't be touched, so the part of the
        // track that it darkens still can. Its 190 reach above the row, which ends at 22 + 122 =
        // 144.
        var shade = window.AddChild("foot shade", Strip(Alignment.Lower, 0, 190));
        shade.Add<Image>(image => (image._sprite, image._color, image._isTouchable) = (Art.Sprite("shade-below"), Color.White, false));
        var row = window.AddChild("foot", RectTransform.At(Alignment.Lower, 0, 22, 720, 122));
        row.Add<RowLayout>(line => (line._spacing, line._childAlignment) = (20, Alignment.Center));
        var collect = row.AddButton("Collect all", Paint.Blue, width: 300, height: 116);
        // Has no label of its own, as crown, words and price are placed on it one by one. Both
        // buttons and the gap take 300 + 20 + 384 = 704 of the row's 720, so there is little room
        // to widen them.
        var buy = row.AddButton("", Paint.Green, width: 384, height: 116);
        buy.Object.AddSpot(Alignment.Left, 58, 6).AddPicture("crown", 86);
        buy.Object.AddHeadline("Get premium!", 38, Paint.Green.Edge(), RectTransform.At(44, 20, 260, 54));
        var price = buy.Object.AddHeadline("", 29, Paint.Green.Edge(), RectTransform.At(44, -20, 250, 40));
        return (row, collect, buy.Invite(), price);
    }

    static (InfoBubble Bubble, Text Words) AddBubble(SceneObject window)
    {
        // A point without size from which the bubble hangs, so moving this one object moves all of
        // it.
        var foot = window.AddFree("hint", RectTransform.At(0, 0, 0, 0));
        var place = foot.AddFree("bubble", RectTransform.At(0, 30, 0, 0));
        var words = place.AddTooltip("", 300);
        // AddTooltip gives back only the text, so the box around it is reached through the parent;
        // this holds as long as the text is its direct child. With the pivot at its lower middle,
        // a longer text makes the box grow upwards and not down over the point.
        var bubble = (RectTransform)words.Transform.Parent!;
        (bubble._pivot, bubble._anchoredPosition) = (new(0.5f, 0), new(0, 16));
        return (foot.Add<InfoBubble>(info => info._bubble = (RectTransform)place.Transform), words);
    }

    static PassUnlockedBonusView AddUnlockedBonus(SceneObject window)
    {
        // Fills the window as one of its children, with its own backdrop to cover the page. No
        // exit is made of that backdrop: the view gets just the two buttons.
        var popup = window.AddChild("unlocked bonus", RectTransform.Filling());
        popup.AddBackdrop();
        var panel = popup.AddPanel(600, picture: "panel-purple");
        panel.AddCrest("piggy-bank", 230);
        var words = panel.AddText("", 36, 480);
        var go = panel.AddButton("Great!", width: 300).Invite();
        var close = panel.AddClose();
        // Hidden until it is needed; the window's view has it as _unlockBonusWindow.
        popup.SetActive(false);
        return popup.Add<PassUnlockedBonusView>(view => (view._headerTexts, view._ctaButton, view._closeButton) = ([words], go, close));
    }

    /// <summary>As wide as the window, at its upper or lower edge.</summary>
    static RectTransform Strip(Alignment edge, float y, float height)
    {
        // The width of 0 is taken between the anchors, which are then pulled apart to the window's
        // sides, so it comes to mean "no wider or narrower than the window". Upper gives anchors
        // from (0, 1) to (1, 1); any other edge counts as the lower one, from (0, 0) to (1, 0).
        var strip = RectTransform.At(edge, 0, y, 0, height);
        (strip._anchorMin, strip._anchorMax) = edge == Alignment.Upper ? (Vector2.UnitY, Vector2.One) : (Vector2.Zero, Vector2.UnitX);
        return strip;
    }
}
