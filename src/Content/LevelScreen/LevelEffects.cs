/*
 * Builds the particle effects that can be shown over a level, one child for each name. Add puts
 * them under a common object and returns its transform, which LevelFlights stores in the view.
 * Each effect starts inactive, so nothing plays until one is switched on. Confetti is made
 * elsewhere, while fountains and drifts are two recipes that both go through AddParticles.
 */
namespace Content;

/// <summary>What boards can let the level screen show, by name.</summary>
static class LevelEffects
{
    public const string Confetti = "confetti", Hearts = "hearts", Stars = "stars", Petals = "petals", Snow = "snow", Bubbles = "bubbles";

    /// <summary>
    /// Nothing ties this list to the calls in Add: a new effect needs its constant, an entry here
    /// and a call there.
    /// </summary>
    public static IReadOnlyList<string> All { get; } = [Confetti, Hearts, Stars, Petals, Snow, Bubbles];

    public static Transform Add(SceneObject sky)
    {
        var effects = sky.AddChild("effects", RectTransform.Filling());
        AddEffect(Confetti).AddConfetti();
        AddFountain(Hearts, "particle-heart", "#FF4A66", "#FF8FB8", "#FFC1D6");
        AddFountain(Stars, "particle-star", "#FFD23E", "#FFF3B8", "#FF9E45");
        AddFountain(Petals, "particle-petal", "#FFB3D9", "#D9B8FF", "#FFF1B8");
        AddDrift(Snow, "particle-snow", fromAbove: true, "#FFFFFF", "#DDF1FF");
        AddDrift(Bubbles, "ring", fromAbove: false, "#FFFFFF", "#BFF0FF", "#E7D9FF");
        return effects.Transform;

        SceneObject AddEffect(string name)
        {
            var effect = effects.AddChild(name, RectTransform.Filling());
            effect.SetActive(false);
            return effect;
        }

        // From the middle of the board up and to all sides.
        void AddFountain(string name, string picture, params string[] colours) => AddParticles(name, RectTransform.At(0, 60, 0, 0), fx =>
        {
            (fx._duration, fx._bursts) = (0.3f, [new(0, 26), new(0.2f, 14)]);
            (fx._stray, fx._speed, fx._drag, fx._gravity) = (75, new(5, 12), 1.2f, new(0, -7, 0));
            (fx._life, fx._size, fx._angle, fx._spin) = (new(1, 1.7f), new(0.3f, 0.62f), new(-30, 30), new(-70, 70));
            (fx._sprites, fx._colors, fx._sizeOverLife) = ([Art.Sprite(picture)], Mix(colours), Curve.Through(0, 0.2f, 0.15f, 1, 0.75f, 1, 1, 0));
        });

        // The flag sets edge and direction together: snow starts 30 above the upper edge and moves
        // down, bubbles start 260 above the lower edge and move up.
        void AddDrift(string name, string picture, bool fromAbove, params string[] colours) => AddParticles(name, RectTransform.At(fromAbove ? Alignment.Upper : Alignment.Lower, 0, fromAbove ? 30 : 260, 0, 0), fx =>
        {
            (fx._duration, fx._bursts, fx._shape, fx._shapeSize) = (0.8f, [new(0, 14), new(0.35f, 12), new(0.7f, 12)], ParticleShape.Box, new(7.5f, 1.5f, 0));
            (fx._direction, fx._stray, fx._speed) = (new(0, fromAbove ? -1 : 1, 0), 16, new(4, 7.5f));
            (fx._life, fx._size, fx._angle, fx._spin) = (new(1.2f, 2), new(0.25f, 0.7f), new(0, 360), new(-60, 60));
            (fx._sprites, fx._colors, fx._sizeOverLife) = ([Art.Sprite(picture)], Mix(colours), Curve.Through(0, 0.3f, 0.15f, 1, 0.85f, 1, 1, 0));
        });

        void AddParticles(string name, RectTransform place, Action<Particles> setup)
        {
            // The recipes use small units; at this scale a box 7.5 wide spans 750 units of the
            // screen.
            place._scale = new(100);
            AddEffect(name).AddChild("particles", place).Add<Particles>(fx =>
            {
                fx._isFlat = true;
                setup(fx);
            });
        }
    }

    /// <summary>
    /// Spreads the colours evenly from 0 to 1: three get 0, 0.5 and 1. It needs at least two,
    /// because one alone would divide 0 by 0.
    /// </summary>
    static Gradient Mix(string[] colours) => new([.. colours.Select((colour, i) => new GradientKey(i / (colours.Length - 1f), Color.Hex(colour)))]);
}
