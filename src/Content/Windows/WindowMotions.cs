namespace Content;

/// <summary>How windows come and go.</summary>
static class WindowMotions
{
    /// <summary>A window with motions of its own goes on from here: what waits for <see cref="AnimatorCondition.Ended"/> lets it open first.</summary>
    public static AnimatorController OfPopups() => new AnimatorController("popup motions")
        .On("Appear", new AnimationClip("Appear")
            .Fade("", new(0, 0), new(0.12f, 1))
            .Scale(WindowFrame.Panel, new(0, 0.72f), new(0.34f, 1, Ease.OutBack)))
        .On("Hide", new AnimationClip("Hide")
            .Fade("", new(0, 1), new(0.13f, 0, Ease.InQuad))
            .Scale(WindowFrame.Panel, new(0, 1), new(0.13f, 0.86f, Ease.InQuad))
            .KeepRest());

    public static AnimatorController OfPages() => new AnimatorController("page motions")
        .On("Appear", new AnimationClip("Appear").Fade("", new(0, 0), new(0.2f, 1)))
        .On("Hide", new AnimationClip("Hide").Fade("", new(0, 1), new(0.2f, 0)).KeepRest());

    public static AnimatorController OfRays() => new AnimatorController("ray motions")
        .State(new AnimationClip("Turn").Turn("", new(0, default), new(24, new(0, 0, -360), Ease.Linear)).Loop());
}
