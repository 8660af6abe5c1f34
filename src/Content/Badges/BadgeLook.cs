using Game;
using Toolbox;

namespace Content;

/// <summary>
/// What badges are made of: a picture on a card, which shows whatever models its feature gives it.
/// <code>
/// package.Bundle("badges").AddTemplate("bank", BadgeLook.Make("piggy-bank", "card-pink", counts: true), "Bank/badge");
/// </code>
/// </summary>
static class BadgeLook
{
    public const float Width = 112, Height = 134;

    const float FarewellSeconds = 0.2f;

    /// <summary>A booster for a short while: a bar runs out with the time, and the booster flies to its button.</summary>
    public static SceneObject MakeBoosterOffer()
    {
        var badge = SceneObject.Dormant("badge", RectTransform.At(0, 0, Width, Height));
        badge.Layer = Runtime.UIRoot2d.RenderLayer;
        var (face, motions) = AddFace(badge, "card-green");
        var icon = face.AddSpot(0, 14).AddPicture("hammer", 84);
        icon.Object.Add<PropIconChanger>(changer => changer._image = icon);
        face.AddVideoMark(RectTransform.At(Alignment.UpperRight, -4, -4, 52, 55));
        var (fill, _) = face.AddSpot(0, -38).AddBar(Paint.Green, 104, 30);
        var time = fill.Object.Add<Animator>(animator => animator._controller = Art.Once(RunningOut));
        badge.Add<ControllerRVBoosterView>(view => (view._targetImage, view._animator) = (fill, time));
        badge.Add<BoosterOfferPicture>(view => view._picture = icon.Object.Get<PropIconChanger>()!);
        badge.Add<BadgeAToBCollectComponent>(view => (view._atoBPrefab, view._targetId) = (FlightTemplates.OneBooster(), "booster"));
        AddView(badge, motions);
        return badge;
    }

    /// <param name="counts">It has a bar, for a <see cref="BadgeProgressComponentModel"/>.</param>
    /// <param name="closed">Why it can't be had now, for one that doesn't open with a level.</param>
    public static SceneObject Make(string picture, string card = "card", bool counts = false, string? closed = null)
    {
        var badge = SceneObject.Dormant("badge", RectTransform.At(0, 0, Width, Height));
        badge.Layer = Runtime.UIRoot2d.RenderLayer;
        var (face, motions) = AddFace(badge, card);
        var icon = face.AddSpot(0, counts ? 14 : 8).AddPicture(picture, counts ? 80 : 92);
        var grey = face.Add<ZynGrey>(g => g._isGrey = false);

        if (counts)
            AddProgress(badge, face, icon);
        var (plate, overlay) = AddFoot(badge, "text");
        badge.Add<BadgeTextOverlayComponent>(part => (part._plate, part._label) = (plate, overlay));
        var (timer, time) = AddFoot(badge, "timer");
        badge.Add<BadgeTimerComponent>(part => (part._timerGO, part._timerText) = (timer, time));
        AddLock(badge, face, grey, closed);
        var dot = face.AddDot();
        badge.Add<BadgeNotificationComponent>(part => part._notificationActive._calls.Add(new() { Target = dot, Method = nameof(SceneObject.SetActive) }));
        badge.Add<BadgeAnimationTriggerComponent>(part => part._animator = motions);
        AddView(badge, motions);
        return badge;
    }

    /// <summary>The card that carries the picture, with the motions of a badge.</summary>
    public static (SceneObject Face, Animator Motions) AddFace(SceneObject badge, string card)
    {
        var motions = badge.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(Motions), true));
        badge.Add<TouchArea>();
        var face = badge.AddChild("face", RectTransform.At(0, 12, 104, 108));
        face.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite(card), false));
        return (face, motions);
    }

    /// <summary>Makes it a badge. It needs its parts before.</summary>
    public static void AddView(SceneObject badge, Animator motions)
    {
        var button = badge.AddClick();
        badge.Add<BadgeView>(view =>
        {
            (view._button, view._destroyDelay) = (button, FarewellSeconds);
            view._destroyCalled._calls.Add(new() { Target = motions, Method = nameof(Animator.SetTrigger), Argument = "Leave" });
        });
    }

    /// <summary>Lets coins pour into it as soon as it appears, for a <see cref="BadgeCollectComponentModel"/>.</summary>
    public static SceneObject CollectCoins(this SceneObject badge)
    {
        var coins = badge.AddSpot(320, 0).AddCurrencyFlight(size: 60);
        coins._collectTarget = badge.Find("face")!.Transform;
        badge.Add<BadgeCurencyCollectComponent>(part => part._fx = coins);
        return badge;
    }

    /// <summary>Lets things of an event fly into it, for a <see cref="BadgeCollectComponentModel"/>.</summary>
    public static SceneObject Collect(this SceneObject badge, string picture)
    {
        badge.Add<BadgeAToBCollectComponent>(part => (part._atoBPrefab, part._targetId) = (FlightTemplates.One(picture), picture));
        return badge;
    }

    static void AddProgress(SceneObject badge, SceneObject face, Image icon)
    {
        var bar = face.AddSpot(0, -32);
        var (fill, label) = bar.AddBar(Paint.Green, 104, 34);
        fill._fillAmount = 0;
        label.Rect.SetOffsets(new(6, 2), new(-6, 0));
        bar.SetActive(false);
        badge.Add<BadgeProgressComponent>(part => (part._inProgressGO, part._sliderFill, part._progress, part._scaleObject) = (bar, fill, [label], icon.Transform));
    }

    static void AddLock(SceneObject badge, SceneObject face, ZynGrey grey, string? closed)
    {
        var (foot, level) = AddFoot(badge, "lock");
        var padlock = face.AddSpot(0, 2);
        padlock.SetActive(false);
        padlock.AddPicture("lock", 56);
        var news = face.AddFree("new", RectTransform.At(0, -47, 112, 42));
        news.SetActive(false);
        news.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("button-small-green"), false));
        news.AddHeadline("New!", 24, Paint.Green.Edge(), RectTransform.Filling(8, 8, 8, 2));
        badge.Add<BadgeLockedComponent>(part =>
        {
            (part._lockGO, part._justUnlockedGO) = (padlock, news);
            part._lockedStateChangedEvents._calls.Add(new() { Target = grey, Method = nameof(ZynGrey.SetGrey) });
            if (closed != null)
            {
                part._toastTextFormat = closed;
                return;
            }
            part._unlockLevelText = [new() { TextFormat = "Level {0}", TextComponent = level }];
            part._lockedStateChangedEvents._calls.Add(new() { Target = foot, Method = nameof(SceneObject.SetActive) });
        });
    }

    /// <summary>A dark pill below the picture, which only shows when there is something to say.</summary>
    static (SceneObject Foot, Text Text) AddFoot(SceneObject badge, string name)
    {
        var foot = badge.AddFree(name, RectTransform.At(0, -49, Width, 36));
        foot.SetActive(false);
        foot.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("resource-bar"), false));
        return (foot, foot.AddHeadline("", 23, Paints.Night, RectTransform.Filling(8, 4, 8, 2)));
    }

    // One second long, which the offer stretches to its own time.
    static AnimatorController RunningOut() => new AnimatorController("running out")
        .State(new AnimationClip("Idle").Tint("", new(0, Color.White), new(0.6f, Color.Hex("#FFE07A")), new(1, Color.Hex("#FF7A5C"))).KeepRest(), speedNumber: "IdleSpeed");

    // At rest in between: many of them are seen at once.
    static AnimatorController Motions() => new AnimatorController("badge motions")
        .State(new AnimationClip("Appear").Scale("", new(0, 0), new(0.35f, 1, Ease.OutBack)))
        .On("Leave", new AnimationClip("Leave").Scale("", new(0, 1), new(FarewellSeconds, 0, Ease.InBack)).KeepRest())
        .On("Jump", new AnimationClip("Jump")
            .Slide("face", new(0, new(0, 12)), new(0.16f, new(0, 34), Ease.OutQuad), new(0.34f, new(0, 12), Ease.InQuad), new(0.44f, new(0, 18), Ease.OutQuad), new(0.54f, new(0, 12), Ease.InQuad)))
        .On("SmallProgress", new AnimationClip("SmallProgress").Scale("face", new(0, 1), new(0.14f, 1.12f, Ease.OutQuad), new(0.4f, 1, Ease.OutBounce)))
        .On("Progress", new AnimationClip("Progress")
            .Scale("face", new(0, 1), new(0.2f, 1.3f, Ease.OutQuad), new(0.9f, 1.3f), new(1.2f, 1, Ease.OutBounce))
            .Turn("face", new(0.2f, default), new(0.32f, new(0, 0, 9)), new(0.5f, new(0, 0, -9)), new(0.68f, new(0, 0, 6)), new(0.84f, default)));
}
