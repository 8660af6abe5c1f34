/*
 * Builds the two windows of the theme maps and packs them into the bundle "Theme" as templates.
 * Menu lays out the bands, the home button and the progress bar with its rewards, then creates the
 * ThemeView and passes it to AddPlay, AddEvents and AddCollections, which build their corner of
 * the screen and write its controls into the view's fields. Tries builds the window for another
 * try and wires it to a TimesView in one step. Many texts start empty here and are reached through
 * those fields.
 */
using Game;
using Runtime;

namespace Content.Maps;

/// <summary>What lies over the maps: the menu with the rewards of the way, and the offer of another try.</summary>
sealed class ThemeWindows : IBundleAuthor
{
    /// <summary>
    /// EventSize is both the side of an event's card and a part of the scroll step that AddEvents
    /// gives to the view.
    /// </summary>
    const float BarWidth = 560, EventSize = 136;

    public void Pack(Package package)
    {
        var bundle = package.Bundle("Theme");
        bundle.AddTemplate("themeView", Menu());
        bundle.AddTemplate("timesView", Tries());
    }

    static SceneObject Menu()
    {
        var window = WindowFrame.Menu("themeView");
        var safe = window.AddChild("safe area", RectTransform.Filling());
        safe.Add<SafeArea>();
        // The bands come before the bar and the buttons, because later children lie over earlier
        // ones.
        AddBand(safe, atTop: true, 212);
        AddBand(safe, atTop: false, 290);
        var home = safe.AddSpot(Alignment.UpperLeft, 62, -62).AddRoundButton("sign-home", Paint.Orange, 92);
        var (fill, step) = safe.AddSpot(Alignment.Upper, 44, -62).AddBar(Paint.Pink, BarWidth, 54);
        // AddBar returns the moving fill, but the rewards must hang from the whole bar, which is
        // the fill's parent.
        var bar = fill.Transform.Parent!.Object;
        // The four rewards start at the same place, since AddReward gets no position. Their spread
        // along the bar is not set here.
        var rewards = Enumerable.Range(0, 4).Select(_ => AddReward(bar)).ToList();
        // The view must exist before the three calls below, which write into it.
        var view = window.Add<ThemeView>(v => (v._btn_home, v._progress, v._lbl_step, v._rewards) = (home, fill, step, rewards));
        AddPlay(view, safe);
        AddEvents(view, safe);
        AddCollections(view, safe);
        ThemeBundles.AddThemeOffer(safe.AddSpot(Alignment.LowerRight, -80, 112));
        return window;
    }

    /// <summary>Behind the bar with its rewards, and behind the buttons at the foot: the map ends there, and nothing of it looks out between them. It reaches beyond the edges of the screen.</summary>
    static void AddBand(SceneObject safe, bool atTop, float height)
    {
        const float beyond = 300;
        var (edge, inwards) = atTop ? (1, -1) : (0, 1);
        // At the top, height 212 gives a size of 512 with its middle 44 above the edge, so the
        // band reaches from 300 outside to 212 inside. Sideways it grows by 600, which is 300
        // beyond either edge. The vertical scale of -1 mirrors the picture at the top, so that the
        // same sprite serves both ends.
        var band = safe.AddChild("band", new RectTransform { _anchorMin = new(0, edge), _anchorMax = new(1, edge), _anchoredPosition = new(0, inwards * (height - beyond) / 2), _sizeDelta = new(2 * beyond, height + beyond), _scale = new(1, inwards, 1) });
        band.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("tab"), false));
    }

    /// <summary>It hangs from its place on the bar.</summary>
    static ThemeReward AddReward(SceneObject bar)
    {
        // Anchored to the bar's lower left corner and held by its own upper middle: the card's top
        // lies 6 above the bar's lower edge and the rest hangs below. Only the horizontal position
        // has to change to move it along the bar.
        var slot = bar.AddFree("reward", new RectTransform { _anchorMin = new(0, 0), _anchorMax = new(0, 0), _pivot = new(0.5f, 1), _anchoredPosition = new(-20, 6), _sizeDelta = new(92, 112) });
        // The clips in RewardMotions find this child by the name "face", so both must be renamed
        // together. The button, the check mark, the burst and the tip belong to the slot instead
        // and keep still while the face swings.
        var face = slot.AddChild("face", RectTransform.Filling());
        face.Add<Image>(image => image._sprite = Art.Sprite("card"));
        // Added before the icon and the amount, so the yellow card covers the plain one but not
        // what is written on it.
        var ready = face.AddChild("ready", RectTransform.Filling());
        ready.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("card-yellow"), false));
        var icon = face.AddSpot(0, 12).AddPicture("coin", 66);
        var amount = face.AddHeadline("", 24, Paints.Night, RectTransform.At(0, -36, 90, 32));
        var button = slot.AddClick();
        slot.Add<TouchArea>();
        var taken = slot.AddSpot(26, 2).AddPicture("check", 48).Object;
        var burst = AddBurst(slot);
        var tip = slot.AddSpot(0, -126);
        // The tail is looked up by name beside the text, so this relies on AddTooltip making a
        // child called "tail". It is then moved to the upper edge and turned over, to point up at
        // the reward.
        var text = tip.AddTooltip("", 230);
        // It lies below the reward.
        var tail = (RectTransform)text.Object.Transform.Parent!.Object.Find("tail")!.Transform;
        (tail._anchorMin, tail._anchorMax, tail._anchoredPosition, tail._scale) = (new(0.5f, 1), new(0.5f, 1), new(0, 18), new(1, -1, 1));
        var animator = slot.Add<Animator>(a => a._controller = Art.Once(RewardMotions));
        return slot.Add<ThemeReward>(reward =>
        {
            (reward._btn_reward, reward._animator, reward._ready, reward._img_ck, reward._fx) = (button, animator, ready, taken, burst);
            (reward._img_unlocktip, reward._lbl_unlocktip, reward._tail) = (tip, text, tail);
            reward._reward = slot.Add<RewardItem>(item => (item._icon, item._amount) = (icon, amount));
        });
    }

    static SceneObject AddBurst(SceneObject slot)
    {
        // The place has no size, only a scale of 100, which brings the small particle numbers
        // below to the window's measure: a star of 0.16 to 0.42 becomes 16 to 42 wide.
        var place = RectTransform.At(0, 0, 0, 0);
        place._scale = new(100);
        var burst = slot.AddFree("burst", place);
        // The burst leaves here switched off and is handed on as _fx, so neither stars nor sound
        // belong to the window's resting state.
        burst.SetActive(false);
        burst.Add<ZynAudio>(audio => audio._clip = Art.Clip("reward"));
        burst.Add<Particles>(fx =>
        {
            (fx._duration, fx._bursts, fx._isFlat) = (0.2f, [new(0, 26)], true);
            (fx._stray, fx._speed, fx._drag, fx._gravity) = (180, new(3, 9), 2.2f, new(0, -7, 0));
            (fx._life, fx._size, fx._angle, fx._spin) = (new(0.7f, 1.4f), new(0.16f, 0.42f), new(0, 360), new(-260, 260));
            (fx._sprites, fx._sizeOverLife) = ([Art.Sprite("particle-star")], Curve.Line(0, 1, 1, 0));
            fx._colors = new(new(0, Color.Hex("#FFE14D")), new(0.5f, Color.Hex("#FFB02E")), new(1, Color.White));
        });
        return burst;
    }

    /// <summary>
    /// The idle clip has no curves and leaves the face alone. The taken clip swells it to 1.4 and
    /// lets it bounce back by 0.5. The looping one swings and swells until 0.5, then holds still
    /// until 1.4, which makes the pause between two calls.
    /// </summary>
    static AnimatorController RewardMotions() => new AnimatorController("theme reward")
        .State(new AnimationClip("img_reward_idle"))
        .State(new AnimationClip("img_reward_taken").Scale("face", new(0, 1), new(0.12f, 1.4f, Ease.OutQuad), new(0.5f, 1, Ease.OutBounce)))
        .State(new AnimationClip("img_reward_in")
            .Turn("face", new(0, default), new(0.1f, new(0, 0, 9)), new(0.25f, new(0, 0, -9)), new(0.4f, new(0, 0, 6)), new(0.5f, default), new(1.4f, default))
            .Scale("face", new(0, 1), new(0.25f, 1.14f, Ease.OutQuad), new(0.5f, 1), new(1.4f, 1)).Loop());

    static void AddPlay(ThemeView view, SceneObject safe)
    {
        var foot = safe.AddSpot(Alignment.Lower, 0, 120);
        var button = foot.AddPart("play", 420, 160);
        button.Add<Image>(image => image._sprite = Art.Sprite("button-green"));
        view._btn_challenge = button.AddClick();
        // This label, the number below it and the two grey messages share the button's area, and
        // none is hidden here. The view gets the objects of the three fixed texts, to switch them,
        // but the Text of the number, to write it.
        view._lbl_challenge = button.AddHeadline("Play", 62, Paint.Green.Edge(), RectTransform.At(0, 26, 380, 80)).Object;
        view._lbl_num_challenge = button.AddHeadline("", 32, Paint.Green.Edge(), RectTransform.At(0, -32, 380, 46));
        view._lbl_challenge_001 = button.AddHeadline("Come back tomorrow!", 36, Paint.Grey.Edge(), RectTransform.Filling(26, 26, 26, 12)).Object;
        view._lbl_challenge_002 = button.AddHeadline("All levels are won!", 36, Paint.Grey.Edge(), RectTransform.Filling(26, 26, 26, 12)).Object;
        view._bg_rv = button.AddVideoMark(RectTransform.At(Alignment.UpperRight, -10, -10, 70, 74));
        // The ribbon belongs to the foot and not to the button. With its middle at 108 and a
        // height of 80 it starts at 68, so it overlaps the top 12 of the button, which is 160
        // high.
        view._bg_day = foot.AddFree("level", RectTransform.At(0, 108, 260, 80));
        view._bg_day.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("ribbon-blue"), false));
        view._lbl_day = view._bg_day.AddHeadline("", 32, Paint.Blue.Edge(), RectTransform.Filling(46, 20, 46, 6));
    }

    static void AddCollections(ThemeView view, SceneObject safe)
    {
        var card = safe.AddSpot(Alignment.LowerLeft, 84, 104).AddPart("collections", 136, 132);
        card.Add<Image>(image => image._sprite = Art.Sprite("card-yellow"));
        foreach (var (picture, x, y) in new[] { ("theme-fruits", -28, 28), ("theme-music", 28, 30), ("theme-pets", 0, -4) })
            card.AddSpot(x, y).AddPicture(picture, 62);
        card.AddHeadline("Collections", 22, Paints.Night, RectTransform.At(0, -46, 124, 32));
        view._collections_red = card.AddDot();
        view._btn_collections = card.AddClick();
    }

    /// <summary>A drawer at the left edge with the other events.</summary>
    static void AddEvents(ThemeView view, SceneObject safe)
    {
        const float width = 168, edge = 12, space = 10;
        // Its right edge is pinned to the left edge of the safe area, so the drawer starts outside
        // and has to move right by its width of 168 to show fully.
        var drawer = safe.AddChild("events", new RectTransform { _anchorMin = new(0, 0.5f), _anchorMax = new(0, 0.5f), _pivot = new(1, 0.5f), _sizeDelta = new(width, 320) });
        view._pl_collections = (RectTransform)drawer.Transform;
        view._bg_collections = drawer.AddChild("list", RectTransform.Filling());
        view._bg_collections.Add<Image>(image => image._sprite = Art.Sprite("panel-dark"));
        var window = view._bg_collections.AddChild("window", RectTransform.Filling(8, edge, 8, edge));
        window.Add<Mask>();
        // Held at its top, so the list grows downwards as the fitter sets its height, and the mask
        // above cuts off what does not fit.
        var content = window.AddChild("content", new RectTransform { _anchorMin = new(0, 1), _anchorMax = new(1, 1), _pivot = new(0.5f, 1) });
        // Half a space above and below makes the height an exact multiple of the step: three
        // events take 3 * 136 + 2 * 10 + 10 = 438, which is 3 * 146.
        content.Add<ColumnLayout>(column => (column._spacing, column._padding, column._childAlignment) = (space, new(0, 0, space / 2, space / 2), Alignment.Upper));
        content.Add<SizeFitter>(fitter => fitter._height = SizeFit.Preferred);
        view._bg_collections.Add<ScrollView>(scroll => (scroll._viewport, scroll._content) = ((RectTransform)window.Transform, (RectTransform)content.Transform));
        // One item for each row of the table, in the table's order. The row itself is not passed
        // on, so only the position in the list links an item to its event. With the step of 146
        // and the frame of 24, two events need 316.
        view._items = [.. ConfigTables.ThemedEvents.Rows.Select(_ => AddEvent(content))];
        (view._itemHeight, view._frameHeight) = (EventSize + space, 2 * edge);
        // Both handles share one place beside the drawer, and neither is hidden here.
        view._btn_in = drawer.AddFree("open", RectTransform.At(Alignment.Right, 92, 0, 84, 90)).MakeRound("sign-next", Paint.Purple);
        view._btn_out = drawer.AddFree("close", RectTransform.At(Alignment.Right, 92, 0, 84, 90)).MakeRound("sign-back", Paint.Purple);
    }

    static ThemeItem AddEvent(SceneObject list)
    {
        var item = list.AddPart("event", EventSize, EventSize);
        item.Add<Image>(image => image._sprite = Art.Sprite("card-blue"));
        var selected = item.AddChild("selected", RectTransform.Filling());
        selected.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("card-yellow"), false));
        // The fruits are only the first picture; the view's item holds the image to change it.
        var picture = item.AddSpot(0, 4).AddPicture("theme-fruits", 108);
        var button = item.AddClick();
        return item.Add<ThemeItem>(i => (i._btn_collection, i._img_collection, i._bg_selected) = (button, picture, selected));
    }

    static SceneObject Tries()
    {
        var window = WindowFrame.Popup("timesView");
        var panel = window.AddPanel();
        panel.AddRibbon("One more try?");
        var close = panel.AddClose();
        var land = panel.AddPart("land", 420, 280).Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("area-village"), false));
        panel.AddText("Today's free tries are used up.");
        var row = panel.AddRow();
        var video = row.AddVideoButton("Free", "Theme_Try_Reward", width: 250);
        // Relies on AddVideoButton having put this component on the button; without it the next
        // line would fail on null.
        var info = video.Object.Get<VsqPurchaseInfo>()!;
        (info._uiSource, info._uiName, info._isSingle) = (VsqSource.main_screen, "theme_tries", true);
        var ticket = row.AddButton("Use", Paint.Blue, "ticket");
        var count = ticket.Object.AddBadge("0");
        // The video button goes to _btn_rv, while _btn_video_001 receives the ticket button, whose
        // badge is _lbl_ad_count.
        window.Add<TimesView>(view => (view._img_time, view._btn_close, view._btn_rv, view._btn_video_001, view._lbl_ad_count) = (land, close, video, ticket, count));
        return window;
    }
}
