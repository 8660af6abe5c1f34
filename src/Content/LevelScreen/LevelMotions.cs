/*
 * Defines the motions of the level screen as animator controllers built in code. Clips address
 * parts by name: an empty name means the object that carries the animator, another one its child.
 * The screen's layers take their names from the constants here, which keeps them and the clips
 * together. Callers hand these methods to Art.Once instead of calling them.
 */
namespace Content;

/// <summary>How the parts of the level screen come, go and draw the eye.</summary>
static class LevelMotions
{
    // The parts that slide in from their edges.
    public const string Top = "top", Side = "side", Bottom = "bottom", Table = "table";

    /// <summary>
    /// Offsets count from the place of rest, so `default` is the final position. The top starts 190
    /// higher at once, while side and bottom set off 0.1 seconds later.
    /// </summary>
    public static AnimatorController OfScreen() => new AnimatorController("level screen motions")
        .State(new AnimationClip("Appear")
            .Slide(Top, new(0, new(0, 190)), new(0.45f, default, Ease.OutBack))
            .Slide(Side, new(0.1f, new(110, 0)), new(0.5f, default, Ease.OutBack))
            .Slide(Bottom, new(0.1f, new(0, -210)), new(0.55f, default, Ease.OutBack)))
        .State(new AnimationClip("Hide")
            .Slide(Top, new(0, default), new(0.25f, new(0, 190), Ease.InBack))
            .Slide(Side, new(0, default), new(0.25f, new(110, 0), Ease.InBack))
            .Slide(Bottom, new(0, default), new(0.25f, new(0, -210), Ease.InBack))
            .KeepRest());

    public static AnimatorController OfMessages() => new AnimatorController("message motions")
        .State(new AnimationClip("Appear")
            .Scale("", new(0, 0.5f), new(0.28f, 1, Ease.OutBack))
            .Fade("", new(0, 0), new(0.12f, 1)));

    /// <summary>
    /// Shrinks into place by 0.3, holds still until 1.65, then grows and fades out by 1.9 seconds.
    /// </summary>
    public static AnimatorController OfBanners() => new AnimatorController("banner motions")
        .State(new AnimationClip("Appear")
            .Scale("", new(0, 1.7f), new(0.3f, 1, Ease.OutBack), new(1.65f, 1), new(1.9f, 1.25f, Ease.InQuad))
            .Fade("", new(0, 0), new(0.2f, 1), new(1.65f, 1), new(1.9f, 0)));

    /// <summary>
    /// Ends at the size it starts with, so the loop has no jump.
    /// </summary>
    public static AnimatorController OfBreathing() => new AnimatorController("breathing")
        .State(new AnimationClip("Breathe").Scale("", new(0, 1), new(0.9f, 1.08f, Ease.InOutSine), new(1.8f, 1, Ease.InOutSine)).Loop());

    public static AnimatorController OfSwiping() => new AnimatorController("swiping")
        .State(new AnimationClip("Swipe").Slide("hand", new(0, new(-150, 0)), new(0.9f, new(150, 0), Ease.InOutCubic), new(1.8f, new(-150, 0), Ease.InOutCubic)).Loop());
}
