/*
 * Builds two dormant trees, the season's badge and the key that goes with its bar. Make takes the
 * face from BadgeLook, lays the parts for the locked and the open state over each other and hands
 * them to PassWidgetView in separate groups; Key prepares an amount and a burst of stars for
 * PassBarKeyView. Nothing here chooses a state: the components get the references and do the
 * switching.
 */
using Game;
using Kit;
using Toolbox;

namespace Content;

/// <summary>The season's button among the badges, and the keys that fly to it.</summary>
static class PassButton
{
    public static SceneObject Make()
    {
        var widget = SceneObject.Dormant("widget", RectTransform.At(0, 0, BadgeLook.Width, BadgeLook.Height));
        var (face, motions) = BadgeLook.AddFace(widget, "card-purple");
        var glow = face.AddFree("light", RectTransform.At(0, 10, 150, 150));
        glow.Add<Image>(image => (image._sprite, image._color, image._isTouchable) = (Art.Sprite("glow"), Color.Hex("#FFF3B8"), false));
        face.AddSpot(0, 14).AddPicture("pass", 88);
        var bar = face.AddSpot(0, -32);
        var (fill, amount) = bar.AddBar(Paint.Yellow, 104, 34);
        // The key covers the left end of the bar, so the text is moved in by 22 there, but only by
        // 6 at the right.
        amount.Rect.SetOffsets(new(22, 2), new(-6, 0));
        var key = bar.AddSpot(-42, 1).AddPicture("key", 44);
        var progress = bar.Add<PassBarView>(view => (view._fill, view._barTexts, view._keyTransform, view._completedText) = (fill, [amount], key.Rect, "Done!"));
        var open = widget.AddSpot(0, -49);
        var (time, left) = OfferWindows.AddTime(open, 0, 0, BadgeLook.Width);
        // Starts in colour. The event of BadgeLockedComponent below calls SetGrey on this
        // component by its name, and nameof makes a renamed method carry over.
        var grey = face.Add<ZynGrey>(g => g._isGrey = false);
        var padlock = face.AddSpot(0, 2);
        padlock.AddPicture("lock", 56);
        // Lies at 0, -49 like the time above. It is one of the lock objects and the time's parent
        // one of the unlock objects, so they take turns at that place.
        var foot = widget.AddFree("level", RectTransform.At(0, -49, BadgeLook.Width, 36));
        foot.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("resource-bar"), false));
        var level = foot.AddHeadline("", 23, Paints.Night, RectTransform.Filling(8, 4, 8, 2));
        var status = widget.AddFree("status", RectTransform.Filling());
        var ping = status.AddFree("news", RectTransform.At(Alignment.UpperRight, 2, 6, 46, 48));
        ping.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("badge"), false));
        var count = ping.AddHeadline("", 25, Color.Clear, RectTransform.Filling(5, 8, 5, 4));
        var info = widget.AddFree("info", RectTransform.At(Alignment.UpperLeft, -4, 2, 36, 38)).MakeRound("sign-info", Paint.Blue);
        // Comes before PassWidgetView, which asks the widget for its Button: this method adds none
        // itself and relies on BadgeLook for it.
        BadgeLook.AddView(widget, motions);
        // Tells players who come too early when to come again.
        widget.Add<BadgeLockedComponent>(part => part._lockedStateChangedEvents._calls.Add(new() { Target = grey, Method = nameof(ZynGrey.SetGrey) }));
        widget.Add<PassWidgetView>(view =>
        {
            (view._button, view._bar, view._barObjects, view._timeLeftObject, view._timeLeftTexts) = (widget.Get<Button>(), progress, [bar], time, [left]);
            (view._lockObjects, view._lockTexts, view._unlockObjects) = ([padlock, foot], [level], [open]);
            (view._infoButton, view._milestoneObjects) = (info, [status]);
            (view._glow, view._pingObject, view._pingAmountTexts) = (glow, ping, [count]);
        });
        return widget;
    }

    public static SceneObject Key()
    {
        var key = SceneObject.Dormant("key", RectTransform.At(0, 0, 130, 130));
        key.AddFree("glow", RectTransform.At(0, 0, 260, 260)).Add<Image>(image =>
            (image._sprite, image._color, image._isTouchable) = (Art.Sprite("glow"), Color.Hex("#FFF3B8"), false));
        // Added after the glow and before the key, so the stars are drawn between them and seem to
        // come out from behind the key.
        var stars = AddStars(key);
        key.AddPicture("key", 130);
        var words = key.AddFree("amount", RectTransform.At(64, -46, 140, 74));
        // A group just for the amount, so that it can fade while the key stays as it is.
        var group = words.Add<CanvasGroup>();
        var amount = words.AddHeadline("1", 54, Paints.Night, RectTransform.Filling());
        key.Add<PassBarKeyView>(view => (view._amountTexts, view._amountTextGroup, view._starEffect) = ([amount], group, stars));
        return key;
    }

    static SceneObject AddStars(SceneObject parent)
    {
        var stars = parent.AddSpot(0, 0);
        var star = stars.AddSpot(0, 0).AddPicture("particle-star", 40);
        star.Object.SetActive(false);
        // Going by these values, 10 stars reach 110 to 110 + 60 = 170 units out and take 0.6 to
        // 0.9. The effect is set to destroy itself at its end, so a key has one burst in it.
        stars.Add<StarEffect>(effect =>
        {
            (effect._starPrefab, effect._amount, effect._destroyOnComplete) = (star, 10, true);
            (effect._radius, effect._maxExtraRadius, effect._duration, effect._maxExtraDuration) = (110, 60, 0.6f, 0.3f);
            (effect._minScale, effect._maxScale) = (0.5f, 1.1f);
        });
        // The whole effect is off as well as its sample star; the view has it as _starEffect to
        // set it going.
        stars.SetActive(false);
        return stars;
    }
}
