namespace Content;

/// <summary>How windows come and go, and what moves in them.</summary>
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

    /// <summary>The same for a popup that is built already: its title unfolds, and its close button comes last.</summary>
    public static AnimatorController Of(SceneObject popup)
    {
        const string ribbon = $"{WindowFrame.Panel}/{WindowFrame.Ribbon}", close = $"{WindowFrame.Panel}/{WindowFrame.Close}";
        var motions = OfPopups();
        var appear = motions._layers[0].Find("Appear")!.Clip!;
        if (popup.Find(ribbon) != null)
            appear.Stretch(ribbon, new(0.06f, new(0.4f, 0.85f, 1)), new(0.42f, Vector3.One, Ease.OutBack));
        if (popup.Find(close) != null)
            appear.Scale(close, new(0.26f, 0), new(0.52f, 1, Ease.OutBack));
        return motions;
    }

    public static AnimatorController OfPages() => new AnimatorController("page motions")
        .On("Appear", new AnimationClip("Appear").Fade("", new(0, 0), new(0.2f, 1)))
        .On("Hide", new AnimationClip("Hide").Fade("", new(0, 1), new(0.2f, 0)).KeepRest());

    /// <summary>Of what lies over a scene that goes in an instant.</summary>
    public static AnimatorController OfMenus() => new AnimatorController("menu motions")
        .On("Appear", new AnimationClip("Appear").Fade("", new(0, 0), new(0.2f, 1)))
        .On("Hide", new AnimationClip("Hide").Fade("", new ClipKey<float>(0, 0)).KeepRest());

    /// <summary>Of windows that follow one another on ground that stays dark.</summary>
    public static AnimatorController OfStages() => new AnimatorController("stage motions")
        .On("Appear", new AnimationClip("Appear").Scale(WindowFrame.Panel, new(0, 0.72f), new(0.34f, 1, Ease.OutBack)))
        .On("Hide", new AnimationClip("Hide").Fade("", new(0, 1), new(0.2f, 0)).KeepRest());

    public static AnimatorController OfRays() => new AnimatorController("ray motions")
        .State(new AnimationClip("Turn").Turn("", new(0, default), new(24, new(0, 0, -360), Ease.Linear)).Loop());

    // At rest afterwards: what moves for ever costs its canvas every frame.
    public static AnimatorController OfDots() => new AnimatorController("dot motions")
        .State(new AnimationClip("Appear").Scale("", new(0, 0), new(0.35f, 1, Ease.OutBack)));

    public static AnimatorController OfInvitations() => new AnimatorController("invitations")
        .State(new AnimationClip("Rest").Until(0.9f))
        .State(new AnimationClip("Invite").Scale("", new(0, 1), new(0.35f, 1.05f, Ease.InOutSine), new(0.7f, 1, Ease.InOutSine), new(1.05f, 1.05f, Ease.InOutSine), new(1.4f, 1, Ease.InOutSine)).Until(2.6f).Loop())
        .Go("Rest", "Invite");
}
