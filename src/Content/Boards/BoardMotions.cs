/*
 * Builds the animators for bursting pieces and for surprises. Both begin in a state without a clip
 * that no transition leaves, so "drop" and "appears" have to be started from outside. The model
 * and its holes shrink with equal keys, to stay together. A surprise arrives within 0.5 seconds
 * and passes on to a dance of 0.8 seconds, which loops; it begins and ends in the pose where the
 * arrival stops, so nothing jumps.
 */
namespace Content.Boards;

/// <summary>How pieces and what they hid move by themselves.</summary>
static class BoardMotions
{
    /// <summary>
    /// Names both the clip and the start of the only transition; whoever reveals a surprise plays
    /// this state.
    /// </summary>
    public const string Appears = "appears";

    /// <summary>A piece swells and is gone.</summary>
    public static AnimatorController OfBursting() => new AnimatorController("bursting")
        .State("whole")
        .State(new AnimationClip("drop")
            .Scale("model", new(0, 1), new(0.1f, 1.22f, Ease.OutQuad), new(0.17f, 0.01f, Ease.InQuad))
            .Scale("holes", new(0, 1), new(0.1f, 1.22f, Ease.OutQuad), new(0.17f, 0.01f, Ease.InQuad)));

    /// <summary>Somebody hops out of nowhere, lands, and dances until the level is left.</summary>
    public static AnimatorController OfSurprises() => new AnimatorController("surprise")
        .State("hidden")
        .State(new AnimationClip(Appears)
            .Show("figure", new ClipKey<bool>(0, true))
            .Scale("figure", new(0, 0.01f), new(0.3f, 1.1f, Ease.OutQuad), new(0.5f, 1))
            .Turn("figure", new(0, new(0, -300, 0)), new(0.5f, Vector3.Zero, Ease.OutQuad))
            .Move("figure", new(0, new(0, -0.8f, 0)), new(0.25f, new(0, 1, 0), Ease.OutQuad), new(0.5f, Vector3.Zero, Ease.InQuad)))
        .State(new AnimationClip("dances")
            .Show("figure", new ClipKey<bool>(0, true))
            .Turn("figure", new(0, Vector3.Zero), new(0.2f, new(0, 0, 12), Ease.InOutSine), new(0.6f, new(0, 0, -12), Ease.InOutSine), new(0.8f, Vector3.Zero, Ease.InOutSine))
            .Move("figure", new(0, Vector3.Zero), new(0.2f, new(0, 0.45f, 0), Ease.OutQuad), new(0.4f, Vector3.Zero, Ease.InQuad), new(0.6f, new(0, 0.45f, 0), Ease.OutQuad), new(0.8f, Vector3.Zero, Ease.InQuad))
            .Loop())
        .Go(Appears, "dances");
}
