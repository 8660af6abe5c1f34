/*
 * Builds the state machines for box, padlock, hole, basket and tooltip of the play table. Clips
 * reach their targets by path, counted from the object that carries the Animator, so the names
 * here must equal those that TableTemplate gives its children. TableTemplate passes each method to
 * Art.Once and hangs the result on an Animator, with an AniWrapper beside it.
 */
namespace Content;

/// <summary>How the things of the play table move by themselves. The rules wait for some of these to end.</summary>
static class TableAnimations
{
    /// <summary>A full box takes its lid, which presses it down, and is ready to leave, with the stars that it will scatter.</summary>
    public static AnimatorController BoxStates() => new AnimatorController("box")
        .State(new AnimationClip("box_idle")
            .Show("shell/body/lid", new ClipKey<bool>(0, false))
            .Show("shell/stars", new ClipKey<bool>(0, false))
            .Scale("shell/body", new ClipKey<float>(0, 1)))
        .State(new AnimationClip("box_move")
            .Show("shell/body/lid", new ClipKey<bool>(0, true))
            .Show("shell/stars", new(0, false), new(0.38f, true))
            .Scale("shell/body/lid", new(0, 0.2f), new(0.1f, 1, Ease.OutQuad))
            .Move("shell/body/lid", new(0, new(0, 2.6f, 1)), new(0.2f, Vector3.Zero, Ease.InQuad), new(0.4f, Vector3.Zero))
            .Turn("shell/body/lid", new(0, new(28, 0, -12)), new(0.2f, Vector3.Zero, Ease.InQuad))
            .Stretch("shell/body", new(0, Vector3.One), new(0.2f, Vector3.One), new(0.26f, new(1.1f, 0.8f, 1.1f), Ease.OutQuad), new(0.4f, Vector3.One, Ease.OutBack)));

    /// <summary>A padlock shakes, springs open and falls away.</summary>
    public static AnimatorController LockStates() => new AnimatorController("lock")
        .State(new AnimationClip("idle")
            .Show("lock", new ClipKey<bool>(0, true))
            .Show("lock-open", new ClipKey<bool>(0, false))
            .Show("count", new ClipKey<bool>(0, true)))
        .State(new AnimationClip("open")
            .Show("count", new ClipKey<bool>(0, false))
            .Turn("lock", new(0, Vector3.Zero), new(0.06f, new(0, 0, 14)), new(0.14f, new(0, 0, -14)), new(0.22f, new(0, 0, 8)), new(0.28f, Vector3.Zero))
            .Show("lock", new(0, true), new(0.28f, false))
            .Show("lock-open", new(0, false), new(0.28f, true))
            .Move("lock-open", new(0.28f, new(0, 2, 0)), new(0.42f, new(0, 30, 0), Ease.OutQuad), new(0.7f, new(0, -60, 0), Ease.InQuad))
            .Scale("lock-open", new(0.28f, 1.2f), new(0.42f, 1), new(0.7f, 0, Ease.InQuad)));

    /// <summary>
    /// The red state repeats: the warning swells to 1.09 at 0.4 and is back at 1 at 0.8, so the end
    /// meets the beginning without a jump. Going back to hole_normal hides it.
    /// </summary>
    public static AnimatorController HoleStates() => new AnimatorController("hole")
        .State(new AnimationClip("hole_normal").Show("cube/warning", new ClipKey<bool>(0, false)))
        .State(new AnimationClip("hole_red")
            .Show("cube/warning", new ClipKey<bool>(0, true))
            .Scale("cube/warning", new(0, 1), new(0.4f, 1.09f), new(0.8f, 1))
            .Loop());

    /// <summary>
    /// The clips touch the child "model" and leave the basket itself active, so its Animator can go
    /// on playing. "arrived" does not show the model and relies on "open" having done so. "close"
    /// hides it at 0.25, once it has shrunk to 0.1; hiding it earlier would cut the movement short.
    /// </summary>
    public static AnimatorController BasketStates() => new AnimatorController("basket")
        .State(new AnimationClip("hidden").Show("model", new ClipKey<bool>(0, false)))
        .State(new AnimationClip("open")
            .Show("model", new ClipKey<bool>(0, true))
            .Scale("model", new(0, 0.1f), new(0.3f, 1, Ease.OutBack)))
        .State(new AnimationClip("arrived").Scale("model", new(0, 1), new(0.08f, 1.18f), new(0.25f, 1, Ease.OutBack)))
        .State(new AnimationClip("close")
            .Scale("model", new(0, 1), new(0.25f, 0.1f, Ease.InBack))
            .Show("model", new(0, true), new(0.25f, false)));

    /// <summary>
    /// The empty path means the object with the Animator itself. The last key of the first clip
    /// changes no size; it stretches the clip to 3, while the second ends at 0.2.
    /// </summary>
    public static AnimatorController TipStates() => new AnimatorController("tip")
        .State(new AnimationClip("Tooltip_intro").Scale("", new(0, 0), new(0.2f, 1, Ease.OutBack), new(3, 1)))
        .State(new AnimationClip("Tooltip_3min-intro").Scale("", new(0, 0), new(0.2f, 1, Ease.OutBack)));
}
