/*
 * Builds the flights of won things to their goal, in two kinds. MakeFlight makes a single thing
 * that rides a spline: the flight object holds the path, the animator and AtoB, and below it a
 * carrier moves along while the thing inside it scales and turns. One, OneBooster and
 * AddBoosterFlight all start from it, and the booster ones then pass through ShowBooster.
 * AddCurrencyFlight is separate and sets up one icon as the pattern for a whole swarm. Clips find
 * their targets by child names, so names and paths must change together.
 */
using Game;
using Toolbox;

namespace Content;

/// <summary>How things fly from where they were won to where they are counted.</summary>
static class FlightTemplates
{
    /// <summary>
    /// These paths are used by the clip in Flying and by ShowBooster. MakeFlight must name its
    /// children to match, and it writes "thing" out itself.
    /// </summary>
    const string Carrier = "carrier";
    const string Thing = $"{Carrier}/thing";

    /// <summary>A single thing: it leaps up, swings out and dives into its goal, with sparkles behind it.</summary>
    public static Template One(string picture = "coin") => new($"{picture} flight", MakeFlight(SceneObject.Dormant("flight", RectTransform.At(0, 0, 0, 0)), picture));

    /// <summary>The same with the picture of a booster.</summary>
    public static Template OneBooster() => new("booster flight", ShowBooster(MakeFlight(SceneObject.Dormant("flight", RectTransform.At(0, 0, 0, 0)))));

    /// <summary>The same for one window, which shows it when it flies.</summary>
    public static AtoB AddBoosterFlight(this SceneObject parent)
    {
        var flight = ShowBooster(MakeFlight(parent.AddFree("flight", RectTransform.At(0, 0, 0, 0))));
        // Stays off until its owner wants the flight; the caller gets the AtoB to start it with.
        flight.SetActive(false);
        return flight.Get<AtoB>()!;
    }

    /// <summary>
    /// A handful of pictures that burst out and stream into a counter. Say from where, to where and how many, and play it:
    /// <see cref="UICurrencyCollect.PlayCurrencyFly"/>.
    /// </summary>
    public static UICurrencyCollect AddCurrencyFlight(this SceneObject parent, string picture = "coin", float size = 74)
    {
        var flight = parent.AddFree($"{picture} flight", RectTransform.At(0, 0, 0, 0));
        // Two levels, because two things move at once: the collector gets the outer icon to fly,
        // while the animator tumbles or rolls the picture inside it. On one object their changes
        // would mix.
        var icon = flight.AddChild("icon", RectTransform.At(0, 0, 0, 0));
        icon.AddChild("picture", RectTransform.At(0, 0, size, size)).Add<Image>(image =>
            (image._sprite, image._keepsAspect, image._isTouchable) = (Art.Sprite(picture), true, false));
        icon.Add<Animator>(animator => animator._controller = picture == "coin" ? Art.Once(Tumbling) : Art.Once(Rolling));
        return flight.Add<UICurrencyCollect>(collect =>
        {
            (collect._prefab, collect._cnt, collect._maxIcon) = (icon.Transform, 12, 15);
            (collect._currencyExpType, collect._range, collect._expTime, collect._timeToStop) = (UICurrencyCollect.CurrencyExpType.kExpo, 1.25f, 0.34f, 0.36f);
            // Pairs of time and value: the burst is at 0.86 of its way after 0.35, overshoots to
            // 1.05 at 0.6 and settles at 1. The flight curve further down dips to -0.25 first, so
            // the icons draw back before they set off.
            collect._expCurve = Curve.Through(0, 0, 0.35f, 0.86f, 0.6f, 1.05f, 1, 1);
            (collect._minTimeToCollect, collect._maxTimeToCollect, collect._randomBezierFac) = (0.45f, 0.95f, 3f);
            (collect._endScale, collect._flyCurve) = (0.62f, Curve.Through(0, 0, 0.3f, -0.25f, 1, 1));
        });
    }

    static SceneObject ShowBooster(SceneObject flight)
    {
        // Works only on what MakeFlight has built, since it looks for the icon by path and fails
        // on null without it. Both components get the same image, so the coin that MakeFlight puts
        // there by default can be replaced.
        var picture = flight.Find($"{Thing}/icon")!.Get<Image>()!;
        flight.Add<PropIconChanger>(changer => changer._image = picture);
        flight.Add<AddressableImage>(image => image._targetImage = picture);
        return flight;
    }

    static SceneObject MakeFlight(SceneObject flight, string picture = "coin")
    {
        // From (0, 0) to (0, 500), leaving to the left and arriving from the right, since the
        // tangents have opposite x; that gives an S instead of a straight line.
        var way = flight.Add<SplineContainer>(w => w.Add(new(new Knot(default, @out: new(-150, 260, 0)), new Knot(new(0, 500, 0), @in: new(90, -260, 0)))));
        var carrier = flight.AddChild(Carrier, RectTransform.At(0, 0, 0, 0));
        carrier.Add<SplineAnimable>(rider => (rider._splineContainer, rider._progress) = (way, 0));
        // On the carrier and not on the thing, so the sparks follow the path but aren't scaled or
        // spun with the picture.
        carrier.AddTrail();
        var thing = carrier.AddChild("thing", RectTransform.At(0, 0, 0, 0));
        // Added before the icon, so that it is drawn behind it.
        AddPicture("glow", "glow", 210, Color.Hex("#FFE9A6").WithAlpha(0.8f));
        AddPicture("icon", picture, 120, Color.White);
        var animator = flight.Add<Animator>(a => a._controller = Art.Once(Flying));
        flight.Add<AtoB>(f => (f._spline, f._animator, f._root) = (way, animator, carrier.Transform));
        return flight;

        void AddPicture(string name, string picture, float size, Color color) => thing.AddChild(name, RectTransform.At(0, 0, size, size)).Add<Image>(image =>
            (image._sprite, image._keepsAspect, image._color, image._isTouchable) = (Art.Sprite(picture), true, color, false));
    }

    /// <summary>Sparks that stay behind what flies.</summary>
    internal static void AddTrail(this SceneObject carrier)
    {
        var place = RectTransform.At(0, 0, 0, 0);
        // The particle numbers below are in hundreds of the canvas's units: a size of 0.14 to 0.42
        // comes out as 14 to 42, and the disc of 0.7 as 70.
        place._scale = new(100);
        carrier.AddChild("trail", place).Add<Particles>(fx =>
        {
            (fx._isLooping, fx._perSecond, fx._isFlat, fx._shape, fx._shapeSize) = (true, 45, true, ParticleShape.Disc, new(0.7f));
            (fx._speed, fx._gravity, fx._life, fx._size) = (new(0, 0.5f), new(0, -1.5f, 0), new(0.3f, 0.6f), new(0.14f, 0.42f));
            (fx._angle, fx._spin, fx._sizeOverLife) = (new(0, 90), new(-90, 90), Curve.Through(0, 0.3f, 0.2f, 1, 1, 0));
            (fx._sprites, fx._isGlowing) = ([Art.Sprite("sparkle")], true);
            fx._colors = new([new(0, Color.White), new(1, Color.Hex("#FFD75E"))]);
        });
    }

    /// <summary>
    /// One second in all. The carrier waits for the first 0.16 while the thing pops up to 1.3, then
    /// rides to the end of the spline as the thing shrinks back to 0.55. The call at 1 tells AtoB
    /// that the flight is over; it is found by name, so AtoB must stay on the same object as the
    /// animator. Move it along with the last keys if the length changes.
    /// </summary>
    static AnimatorController Flying() => new AnimatorController("flight").State(new AnimationClip("Fly")
        .Track(Carrier, (SplineAnimable rider) => rider.Progress, new(0.16f, 0), new(1, 1, Ease.InOutQuad))
        .Scale(Thing, new(0, 0.55f), new(0.2f, 1.3f, Ease.OutBack), new(0.55f, 1.15f, Ease.InOutSine), new(1, 0.55f, Ease.InQuad))
        .Turn(Thing, new(0, default), new(0.2f, new(0, 0, 14), Ease.OutQuad), new(1, new(0, 0, -360), Ease.InOutSine))
        .Call(1, nameof(AtoB.CompletedAnimationEvent)));

    // A coin that turns over is narrow for a moment.
    static AnimatorController Tumbling() => new AnimatorController("tumbling").State(new AnimationClip("Tumble")
        .Stretch("picture", new(0, Vector3.One), new(0.22f, new(0.12f, 1, 1), Ease.InOutSine), new(0.44f, Vector3.One, Ease.InOutSine))
        .Loop());

    // Anything else would look squeezed.
    static AnimatorController Rolling() => new AnimatorController("rolling").State(new AnimationClip("Roll")
        .Turn("picture", new(0, default), new(0.9f, new(0, 0, -360)))
        .Loop());
}
