/*
 * Packs a theme of three templates: a window, a widget and a badge for points. Window builds a
 * masked stage with places and arrows, and gives an OfferWindowView the hidden templates for
 * bundle and bar. An EndlessAnimation beside it gets that view, the parent of the bundles, the
 * places and the arrows. Places, arrows and the bundle template take their heights from YOf, so
 * they stay in line when Shown or Step changes.
 */
using Kit;

namespace Content;

/// <summary>The theme of offers that go on for ever: what is free opens what comes next, and points fill a bar.</summary>
sealed class EndlessOffers : IBundleAuthor
{
    const string Theme = "offers-endless";
    const int Shown = 3;
    const float Width = 592, Height = 196, Step = 222;

    public void Pack(Package package)
    {
        OfferWindows.Add(package, Theme, "window", Window());
        OfferWindows.Add(package, Theme, "widget", OfferWindows.Widget("chest-blue", "offer-blue"));
        OfferWindows.Add(package, Theme, "point", Point());
    }

    static SceneObject Window()
    {
        var window = WindowFrame.Popup("endless offer");
        var exit = window.AddBackdrop().MakeExit();
        var samples = window.AddSamples();
        var panel = window.AddPanel(690);
        var title = panel.AddRibbon("", Paint.Blue);
        var words = panel.AddText("", 30, 540);
        var time = panel.AddRow(54);
        var left = time.AddTimer();
        var bar = panel.AddPart("bar", 600, 96).Transform;

        // The next bundle waits below the edge until one has gone.
        var stage = panel.AddPart("stage", 620, Step * Shown + 6);
        // Negative padding widens the mask beyond the stage, so that what juts out over a card's
        // edge isn't cut off.
        stage.Add<Mask>(mask => mask._padding = new(-40, -40, -12, 0));
        var places = stage.AddChild("places", RectTransform.Filling());
        // One place more than is shown: they lie at 222, 0, -222 and -444. The top of the last is
        // at -346, while the stage ends at -336, so it is out of sight.
        var targets = Enumerable.Range(0, Shown + 1).Select(i => AddPlace(places, i)).ToArray();
        // Arrows stand only between shown places, so there is one fewer than Shown.
        var arrows = Enumerable.Range(0, Shown - 1).Select(i => AddArrow(places, i)).ToArray();
        // Added after the places, so the bundles are drawn over the arrows.
        var bundles = stage.AddChild("bundles", RectTransform.Filling()).Transform;
        var close = panel.AddClose();

        var view = window.Add<OfferWindowView>(view =>
        {
            (view._headerTexts, view._subheaderTexts, view._closeButton, view._backgroundClose) = ([title], [words], close, exit);
            (view._timeLeftObject, view._timeLeftTexts) = (time, [left]);
            (view._purchaseBundleViewTemplate, view._purchaseBundleParent, view._bundleAmountLimit) = (Bundle(samples), bundles, Shown);
            (view._barTemplate, view._barParent) = (Bar(samples), bar);
        });
        // It must get the same parent as the view, since the bundles are put there.
        window.Add<EndlessAnimation>(motion => (motion._view, motion._parent, motion._targets, motion._arrows) = (view, bundles, targets, arrows));
        return window;
    }

    /// <summary>
    /// Centres the shown places around zero, the first on top. With three, place 0 is at (1 - 0) *
    /// 222 = 222. Dividing by 2f keeps the half when Shown is even.
    /// </summary>
    static float YOf(int place) => ((Shown - 1) / 2f - place) * Step;

    static RectTransform AddPlace(SceneObject places, int index) =>
        (RectTransform)places.AddChild($"place {index + 1}", RectTransform.At(0, YOf(index), Width, Height)).Transform;

    static SceneObject AddArrow(SceneObject places, int index)
    {
        // Halfway to the next place: the first arrow is at 222 - 111 = 111.
        var arrow = places.AddSpot(0, YOf(index) - Step / 2);
        arrow.AddPicture("sign-arrow-down", 58)._color = Color.Hex("#FFC21F");
        return arrow;
    }

    static SceneObject Bundle(SceneObject samples)
    {
        // The template stands at the waiting place, -444, so a copy that keeps its position starts
        // below the edge.
        var card = samples.AddOfferCard(Width, Height, "offer-green");
        ((RectTransform)card.Transform)._anchoredPosition = new(0, YOf(Shown));
        var rewards = card.AddRewardRow(-120, 8, 300, 130, 16);
        var view = card.Sell(samples.AddRewardSample(112, 34), rewards, card.AddPrice(154, 3, 232, 100), view =>
            (view._readyToClaimBgSprite, view._lockedBgSprite) = (Art.Sprite("offer-green"), Art.Sprite("offer-navy")));
        // Nearly the same spot as the price, which it replaces.
        view.AddClaimed(160, 5);
        var padlock = card.AddSpot(282, 74);
        padlock.AddPicture("lock", 66);
        view._lock = padlock;
        // Only an empty spot for a badge; the badge is a template of its own, made by Point.
        view._barPointBadgeParent = card.AddSpot(Alignment.UpperLeft, 34, -26).Transform;
        return card;
    }

    /// <summary>
    /// It fills its parent, so a copy takes the size of the window's bar, 600 by 96. The bar spans
    /// -230 to 210, with the star centred on its left end and the reward over its right end.
    /// </summary>
    static SceneObject Bar(SceneObject samples)
    {
        var bar = samples.AddChild("bar", RectTransform.Filling());
        var (fill, label) = bar.AddSpot(-10, 0).AddBar(Paint.Yellow, 440, 52);
        var star = bar.AddSpot(-232, 2).AddPicture("star", 90);
        var rewards = bar.AddRewardRow(246, 4, 100, 92);
        var reward = samples.AddRewardSample(88, 28);
        bar.Add<BarView>(view =>
        {
            (view._barImage, view._barFill, view._barTexts) = (star, fill, [label]);
            (view._barRewardViewTemplate, view._barRewardParent) = (reward, rewards);
        });
        return bar;
    }

    static SceneObject Point()
    {
        var point = SceneObject.Dormant("points", RectTransform.At(0, 0, 84, 84));
        point.AddPicture("star", 84);
        var text = point.AddHeadline("", 26, Paints.Night, RectTransform.At(0, -4, 84, 40));
        point.Add<BarPointBadgeView>(view => view._texts = [text]);
        return point;
    }
}
