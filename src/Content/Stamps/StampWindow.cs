/*
 * Puts together the template of the stamp window: a column with ribbon, timer, text and places,
 * and below them the coupon with progress bar, reward and button. Card makes the parts first and
 * adds StampView after them, because the view takes references to nearly all of them. What the
 * window does when open is left to StampView, StampGrid and CountdownTimer.
 */
using Game;
using Toolbox;

namespace Content;

/// <summary>The stamp card: paper with places for stamps, and at its end the coins for a full one.</summary>
sealed class StampWindow : IBundleAuthor
{
    const float Width = 640, GridWidth = 500;

    /// <summary>The end of the card, below the line where it could be torn off.</summary>
    const float CouponHeight = 236;

    public void Pack(Package package) => package.Bundle("Stamp").AddTemplate("stampView", Card());

    static SceneObject Card()
    {
        var window = WindowFrame.Popup("stampView");
        // The frame has to bring an Animator of its own; the ! checks nothing.
        var motions = window.Get<Animator>()!;
        // Takes the place of the frame's controller and adds "Turn" to the motions of popups. The
        // panel narrows to 0.02 of its width at 0.2 s, just when ShowNext is called, so the card
        // changes while it is hardly visible; by 0.52 s it is back at full width.
        motions._controller = Art.Once(Motions);
        // Kept for the coin flight further down, which needs it.
        var counter = window.AddLevelCoins();
        var panel = window.AddPanel(Width, picture: "stamp-card");
        var column = panel.Get<ColumnLayout>()!;
        (column._padding, column._spacing) = (new(44, 44, 108, 48), 20);
        panel.AddRibbon("Stamp card");
        var close = panel.AddClose();
        var timer = panel.AddRow(54).AddTimer("", 220);
        panel.AddText("Open locked boxes in your levels and fill the card with stamps!", 28, 500, Color.Hex("#8A5A33"));
        var places = AddPlaces(panel);

        // The 88 are the column's two side paddings of 44, which leaves 552 for the coupon. A
        // change of the padding has to be made here too.
        var coupon = panel.AddPart("coupon", Width - 88, CouponHeight);
        var (fill, progress) = coupon.AddSpot(-52, 62).AddBar(Paint.Green, 400, 50);
        var reward = coupon.AddSpot(206, 72);
        var shine = AddShine(reward);
        reward.AddPicture("coin-pile", 136);
        var amount = reward.AddHeadline("", 40, Paints.Night, RectTransform.At(0, -46, 190, 54));
        var claim = coupon.AddSpot(0, -66).AddButton("Collect", width: 320).Invite();
        var grey = claim.Object.CanBeGrey();
        var flight = reward.AddCoinFlight(counter);

        window.Add<StampView>(view =>
        {
            (view._btn_close, view._pl_unlock, view._motions) = (close, places, motions);
            (view._slider_progress, view._lbl_progress, view._lbl_rewardNum, view._fx_star) = (fill, progress, amount, shine);
            (view._btn_claim, view._grey, view._currency_collect) = (claim, grey, flight);
            // The component goes onto the object of the text it writes to, and the view gets the
            // component, not the text.
            view._countdownTimer = timer.Object.Add<CountdownTimer>(countdown => countdown.uiText = timer);
        });
        return window;
    }

    static StampGrid AddPlaces(SceneObject panel)
    {
        var places = panel.AddPart("places", GridWidth, 350);
        var grid = places.Add<PatternGridLayoutGroup>(grid =>
        {
            grid._childAlignment = Alignment.Center;
            // The only pattern is for four children, in two lines of two; another number of stamps
            // needs a pattern of its own.
            grid._layoutPatterns = [new() { ChildCount = 4, LineCellCounts = [2, 2] }];
        });
        // One place is built, switched off and handed to StampGrid as its item, so the template
        // itself shows no stamps.
        var item = places.AddStampPlace();
        item.Object.SetActive(false);
        return places.Add<StampGrid>(view => (view._grid, view._size, view._item) = (grid, places.Get<LayoutElement>()!, item));
    }

    /// <summary>Sparks around the coins that can be taken.</summary>
    static SceneObject AddShine(SceneObject reward)
    {
        var place = RectTransform.At(0, 0, 0, 0);
        place._scale = new(100);
        var shine = reward.AddFree("shine", place);
        // The sparks loop without end, so they start switched off; StampView gets the object as
        // _fx_star.
        shine.SetActive(false);
        shine.Add<Particles>(fx =>
        {
            (fx._isLooping, fx._perSecond, fx._isFlat, fx._shape, fx._shapeSize) = (true, 9, true, ParticleShape.Disc, new(1f));
            (fx._speed, fx._life, fx._size, fx._angle, fx._spin) = (new(0, 0.3f), new(0.5f, 0.9f), new(0.2f, 0.5f), new(0, 90), new(-60, 60));
            (fx._sprites, fx._sizeOverLife) = ([Art.Sprite("sparkle")], Curve.Through(0, 0, 0.4f, 1, 1, 0));
        });
        return shine;
    }

    // The next card is on the back of this one.
    static AnimatorController Motions() => WindowMotions.OfPopups()
        .On("Turn", new AnimationClip("Turn")
            .Stretch(WindowFrame.Panel, new(0, Vector3.One), new(0.2f, new(0.02f, 1.06f, 1), Ease.InQuad), new(0.52f, Vector3.One, Ease.OutBack))
            .Call(0.2f, nameof(StampView.ShowNext)));
}
