/*
 * Makes the templates by which a reward is shown, in four looks and one thrown variant. Make
 * builds the common skeleton: an outer object with the animator and the RewardView, a spline, and
 * a body that rides on it. Each look only fills the body and hands back its icon and amount for
 * the view. The clips address the body by name, so they fit whatever a look puts inside.
 */
using Game;
using Toolbox;

namespace Content;

/// <summary>
/// The looks of rewards in windows. Each pops up, and goes by its own motion when it is collected, while the window
/// around it is fading already.
/// </summary>
static class RewardWidgets
{
    /// <summary>On dark ground, in their own light.</summary>
    public const string Shining = "shining";

    /// <summary>On cards, for white panels.</summary>
    public const string Cards = "cards";

    /// <summary>As small as it can be read, for tooltips.</summary>
    public const string Small = "small";

    /// <summary>The picture before the amount, for a line in a list or a sticker.</summary>
    public const string Line = "line";

    /// <summary>
    /// The clips scale, fade and move this child, never the root, so the root's own place and size
    /// stay free for a layout.
    /// </summary>
    const string Body = "body";

    public static RewardViewVariantProvider Variants() => new()
    {
        _rewardViews = new() { [Shining] = Art.Once(MakeShining), [Cards] = Art.Once(MakeCard), [Small] = Art.Once(MakeSmall), [Line] = Art.Once(MakeLine) },
    };

    static Template MakeShining() => Make("shining reward", new(200, 230), body =>
    {
        // The glow is added first so that it is drawn behind the icon and the amount.
        body.AddFree("glow", RectTransform.At(0, 22, 290, 290)).Add<Image>(glow =>
            (glow._sprite, glow._color, glow._isTouchable) = (Art.Sprite("glow"), Color.Hex("#FFE9A6").WithAlpha(0.75f), false));
        var icon = body.AddSpot(0, 26).AddPicture("coin", 168);
        return (icon, body.AddHeadline("1", 54, Paints.Night, RectTransform.At(0, -80, 200, 70)));
    });

    static Template MakeCard() => Make("reward card", new(150, 190), body =>
    {
        // The card is an image on the body itself, so it pops up and fades together with what lies
        // on it.
        body.Add<Image>(card => card._sprite = Art.Sprite("card-yellow"));
        var icon = body.AddSpot(0, 20).AddPicture("coin", 112);
        return (icon, body.AddHeadline("1", 36, Paints.Night, RectTransform.At(0, -58, 134, 46)));
    });

    static Template MakeSmall() => Make("small reward", new(92, 108), body =>
    {
        var icon = body.AddSpot(0, 12).AddPicture("coin", 80);
        return (icon, body.AddHeadline("x1", 30, Paints.Night, RectTransform.At(0, -36, 96, 40)));
    });

    /// <summary>Thrown out of a chest: up in a bow and gone.</summary>
    public static Template Thrown()
    {
        // This calls MakeSmall directly instead of taking the template from Variants, so the new
        // name and controller don't touch the small look used there.
        var reward = MakeSmall();
        reward.Root.Name = "thrown reward";
        // The body rides the spline from its lower end to its place in 0.35 s while it pops up,
        // holds, and fades between 0.65 and 0.9 s.
        reward.Root.Get<Animator>()!._controller = new AnimatorController("thrown reward")
            .State("Rest")
            .On("Fade", new AnimationClip("Fade")
                .Scale(Body, new(0, 0), new(0.25f, 1.15f, Ease.OutBack), new(0.4f, 1))
                .Track(Body, (SplineAnimable rider) => rider.Progress, new(0, 1), new(0.35f, 0, Ease.OutQuad))
                .Fade(Body, new(0.65f, 1), new(0.9f, 0)));
        return reward;
    }

    static Template MakeLine() => Make("reward line", new(148, 60), body =>
    {
        // The icon covers -73 to -19 and the amount -14 to 74, which is the right edge of the 148
        // wide line. A larger icon would run into the text.
        var icon = body.AddSpot(-46, 0).AddPicture("coin", 54);
        // Beside its own picture, not before the next one's.
        var amount = body.AddHeadline("+1", 34, Paints.Night, RectTransform.At(30, 0, 88, 48));
        amount._alignment = Alignment.Left;
        return (icon, amount);
    });

    static Template Make(string name, Vector2 size, Func<SceneObject, (Image Icon, Text Amount)> build)
    {
        var reward = SceneObject.Dormant(name, RectTransform.At(0, 0, size.X, size.Y));
        // This keeps the reward visible while a group around it fades. Its own fading is done by
        // the second group, on the body.
        reward.Add<CanvasGroup>(group => group._ignoresOuter = true);
        var animator = reward.Add<Animator>(a => (a._controller, a._isUnscaled) = (Art.Once(Motions), true));
        // The way starts at the reward's place, bows out to the right and ends 90 below. Progress
        // 0 is therefore the place itself and 1 the far end: Appear runs from 1 to 0, Fly from 0
        // to 1.
        var way = reward.AddChild("way").Add<SplineContainer>(w => w.Add(new(new Knot(default, @out: new(60, -40, 0)), new Knot(new(0, -90, 0), @in: new(0, -60, 0)))));
        var body = reward.AddChild(Body, RectTransform.Filling());
        body.Add<SplineAnimable>(rider => (rider._splineContainer, rider._progress) = (way, 0f));
        body.Add<CanvasGroup>();
        var (icon, amount) = build(body);
        // The state and trigger names must match those in Motions, and the durations of 0.4 and
        // 0.6 s are the times of the last keys in Fade and Fly.
        reward.Add<RewardView>(view =>
        {
            (view._icon, view._amount, view._animator, view._defaultStateName) = (icon, amount, animator, "Appear");
            // The view holds the very spline that the body rides, so new knots set through it
            // would bend the body's path.
            view._spline = way;
            (view._fadeCollectTrigger, view._fadeCollectDuration) = ("Fade", 0.4f);
            (view._aToBCollectTrigger, view._aToBCollectDuration) = ("Fly", 0.6f);
        });
        return new(name, reward);
    }

    static AnimatorController Motions() => new AnimatorController("reward motions")
        .State(new AnimationClip("Appear")
            .Scale(Body, new(0.15f, 0), new(0.5f, 1, Ease.OutBack))
            .Track(Body, (SplineAnimable rider) => rider.Progress, new(0.15f, 1), new(0.5f, 0, Ease.OutCubic)))
        .On("Fade", new AnimationClip("Fade")
            .Scale(Body, new(0, 1), new(0.14f, 1.18f, Ease.OutQuad), new(0.4f, 0.5f, Ease.InQuad))
            .Fade(Body, new(0.2f, 1), new(0.4f, 0)))
        .On("Fly", new AnimationClip("Fly")
            .Scale(Body, new(0, 1), new(0.14f, 1.18f, Ease.OutQuad), new(0.6f, 0.45f, Ease.InQuad))
            .Track(Body, (SplineAnimable rider) => rider.Progress, new(0.1f, 0), new(0.6f, 1, Ease.InOutSine))
            .Fade(Body, new(0.55f, 1), new(0.6f, 0)));
}
