/*
 * Builds the win streak banner and the segmented bar inside it. AddBanner lays out the card, has
 * AddBar make the bar, adds the claim button and hands these parts, with the animator, to the
 * controller that drives them later. Motions supplies the clips, which find their targets by
 * object path, so the names "card", "track" and "claim" given here must match the paths written
 * there.
 */
using Game;

namespace Content;

/// <summary>The wins in a row, and the look through pieces at their end.</summary>
static class WinStreakBar
{
    public static WinStreakBannerUIController AddBanner(SceneObject place)
    {
        // At scale zero the banner is unseen until the Progress or Complete clip scales it up from
        // there.
        place.Transform._scale = Vector3.Zero;
        var motions = place.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(Motions), true));
        var card = place.AddChild("card", RectTransform.At(0, 40, 620, 190));
        card.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("card-purple"), false));
        card.AddHeadline("Win streak", 42, Paint.Purple.Edge(), RectTransform.At(0, 54, 520, 56));
        var bar = AddBar(card, -22);
        var claim = place.AddChild("claim", RectTransform.At(0, -128, 300, 116));
        // Of the clips, only Complete scales the claim button, from 0 at 0.6 to 1 at 0.9, so a
        // banner that plays Progress shows no button.
        claim.Transform._scale = Vector3.Zero;
        var button = claim.AddButton("Claim", width: 300, height: 116).Invite();
        var delay = button.Object.AddFree("delay", RectTransform.At(Alignment.Lower, 0, 18, 180, 8));
        delay.Add<Image>(image => (image._sprite, image._color, image._isTouchable) = (Art.Sprite("white-round"), Color.White.WithAlpha(0.7f), false));
        return place.Add<WinStreakBannerUIController>(view =>
            (view._bar, view._confirmClaim, view._claimDelayImage, view._animatorWinStreakBanner) = (bar, button, (RectTransform)delay.Transform, motions));
    }

    public static WinStreakSegmentedBarView AddBar(SceneObject card, float y, float width = 470)
    {
        var track = card.AddFree("track", RectTransform.At(-26, y, width, 50));
        track.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("bar-track"), false));
        // The fill is anchored to the left edge with its pivot there, so a greater width grows it
        // to the right. It starts with no width, and -16 leaves it 34 high in a track of 50.
        var fill = track.AddChild("fill", new RectTransform { _anchorMin = new(0, 0), _anchorMax = new(0, 1), _pivot = new(0, 0.5f), _anchoredPosition = new(7, 1), _sizeDelta = new(0, -16) });
        fill.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("bar-fill-purple"), false));
        var dividers = track.AddChild("dividers", RectTransform.Filling(7, 10, 7, 8));
        var divider = track.AddChild("divider", RectTransform.At(0, 0, 5, 0));
        // The divider is a pattern for the view to copy, at the start as in the middle, so it is
        // switched off itself.
        divider.SetActive(false);
        divider.Add<Image>(image => (image._color, image._isTouchable) = (Paints.Night.WithAlpha(0.55f), false));
        var amount = track.AddHeadline("", 30, Paints.Night, RectTransform.Filling(20, 4, 20, 2));
        track.AddSpot(Alignment.Right, 22, 4).AddPicture("xray-glasses", 108);
        // The full width leaves out 7 at either end, the same 7 at which the fill starts: a track
        // of 470 gives 456.
        return track.Add<WinStreakSegmentedBarView>(bar =>
        {
            (bar._width, bar._fill, bar._progressAmount) = (width - 14, (RectTransform)fill.Transform, amount);
            (bar._dividersParent, bar._startDividerPrefab, bar._middleDividerPrefab) = (dividers.Transform, divider, divider);
        });
    }

    /// <summary>
    /// Progress can go on to Hide, and Complete to Claim. In Complete the banner is up by 0.3, the
    /// glasses swell from 0.4 to 0.9, and the button follows from 0.6.
    /// </summary>
    static AnimatorController Motions()
    {
        var come = new ClipKey<float>[] { new(0, 0), new(0.3f, 1, Ease.OutBack) };
        return new AnimatorController("streak motions")
            .State("Rest")
            .On("Progress", new AnimationClip("Progress").Scale("", come))
            .On("Complete", new AnimationClip("Complete")
                .Scale("", come)
                .Scale("card/track/spot", new(0.4f, 1), new(0.6f, 1.5f, Ease.OutQuad), new(0.9f, 1, Ease.OutBounce))
                .Scale("claim", new(0.6f, 0), new(0.9f, 1, Ease.OutBack)))
            .State(new AnimationClip("Hide").Scale("", new(0, 1), new(0.2f, 0, Ease.InBack)).KeepRest())
            .Go("Progress", "Hide", "Hide")
            .State(new AnimationClip("Claim")
                .Scale("card/track/spot", new(0, 1), new(0.12f, 1.8f, Ease.OutQuad))
                .Scale("", new(0, 1), new(0.1f, 1.06f, Ease.OutQuad), new(0.28f, 0, Ease.InBack))
                .KeepRest())
            .Go("Complete", "Claim", "Claim")
            .On("InstantHide", new AnimationClip("InstantHide").Scale("", new ClipKey<float>(0, 0)));
    }
}
