/*
 * Holds what sets one season's windows apart, and puts up the panel they share. The four looks are
 * made once and used by all callers, which read the words and picture names straight from them.
 * AddPanel is the step that builds: it adds the drifting particles to the window first, then the
 * panel on a canvas of its own.
 */
using Content.ConfigTables;
using Game;

namespace Content;

/// <summary>How a season dresses its windows. Players meet it at any time of the year, so it names no feast.</summary>
/// <param name="Picture">The ending that its pictures share: "season-easter", "pack-easter".</param>
/// <param name="Falling">What drifts down behind its windows, tinted with the colours.</param>
sealed record ThemeLook(EThemeGroup Theme, string Picture, string Title, string Welcome, string Pack, string Promise, string Panel, Paint Ribbon, string Card, string Falling, params string[] Colors)
{
    public static ThemeLook Valentine { get; } = new(EThemeGroup.kVDay, "valentine", ThemedEvents.Hearts,
        "Love is in the air! Follow the hearts to your gifts.",
        "Hearts pack", "All this, with lots of love!",
        "panel-pink", Paint.Red, "offer-pink", "particle-heart", "#FF6F9F", "#FF4A66", "#FFC1D6");

    public static ThemeLook Clover { get; } = new(EThemeGroup.kPsd, "clover", ThemedEvents.Luck,
        "These are your lucky days! Follow the rainbow to its treasures.",
        "Lucky pack", "What luck! A pot of gold, and tools.",
        "panel-green", Paint.Gold, "offer-green", "particle-clover", "#5FD35F", "#A8EA79", "#2FA84F");

    public static ThemeLook Flowers { get; } = new(EThemeGroup.kWDay, "flowers", ThemedEvents.Blossoms,
        "Everything is in bloom! Pick your gifts along a road of flowers.",
        "Flower pack", "A fresh bouquet of coins and tools!",
        "panel-purple", Paint.Purple, "offer-purple", "particle-petal", "#FFB3D9", "#D9B8FF", "#FFF1B8");

    public static ThemeLook Easter { get; } = new(EThemeGroup.kEaster, "easter", ThemedEvents.Eggs,
        "The rabbit has hidden its gifts. Can you find them all?",
        "Basket pack", "A basket full of coins and tools!",
        "panel-gold", Paint.Blue, "offer-blue", "particle-egg", "#FFD93B", "#6FCBFF", "#FF9CCB", "#8FE07C");

    /// <summary>
    /// Static properties are set in the order in which they are written, so this list has to stay
    /// below the four looks. Above them it would be filled with nulls.
    /// </summary>
    public static IReadOnlyList<ThemeLook> All { get; } = [Valentine, Clover, Flowers, Easter];

    /// <summary>The panel of a window, behind which the season drifts down.</summary>
    public SceneObject AddPanel(SceneObject window, float width)
    {
        AddDrift(window);
        var panel = window.AddPanel(width, picture: Panel);
        // The panel sorts itself with order 1, apart from the rest of the window, so that the
        // particles drift behind its texts and buttons and not across them.
        panel.Add<Canvas>(canvas => (canvas._sortsItself, canvas._sortingOrder) = (true, 1));
        return panel;
    }

    /// <summary>
    /// The colours are spread evenly as gradient keys, at i / (count - 1): three of them lie at 0,
    /// 0.5 and 1, four at 0, 1/3, 2/3 and 1. A look needs at least two colours, since a single one
    /// would give 0 / 0, which is not a number.
    /// </summary>
    void AddDrift(SceneObject window)
    {
        var place = RectTransform.At(0, 80, 0, 0);
        // The values below are small because of this scale: a box of 9 by 13 covers 900 by 1300 in
        // the window, and a size of 0.26 to 0.56 becomes 26 to 56.
        place._scale = new(100);
        window.AddChild("drift", place).Add<Particles>(fx =>
        {
            (fx._isLooping, fx._bursts, fx._perSecond, fx._isFlat) = (true, [new(0, 14)], 3.5f, true);
            (fx._duration, fx._shape, fx._shapeSize) = (60, ParticleShape.Box, new(9, 13, 0));
            (fx._direction, fx._stray, fx._speed, fx._life) = (new(0, -1, 0), 14, new(0.5f, 1.1f), new(4, 7));
            (fx._size, fx._angle, fx._spin) = (new(0.26f, 0.56f), new(0, 360), new(-40, 40));
            // These are pairs of time and size. A particle grows from 0 to full size in the first
            // 12% of its life, keeps it until 85%, and shrinks to 0 at the end, so it neither pops
            // up nor vanishes at once.
            fx._sizeOverLife = Curve.Through(0, 0, 0.12f, 1, 0.85f, 1, 1, 0);
            (fx._sprites, fx._colors) = ([Art.Sprite(Falling)], new([.. Colors.Select((color, i) => new GradientKey(i / (Colors.Length - 1f), Color.Hex(color)))]));
        });
    }
}
