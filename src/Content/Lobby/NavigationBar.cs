/*
 * Makes the template of the tab bar and packs it into the lobby's bundle. Pack builds the bar's
 * body, has AddTab make a tab for challenges, home and shop, and hands them to a
 * NavigationBarView. A tooltip is added for the challenges tab, and it sits on the body outside
 * the tab. The clips move the body by its name while the bar itself, with the animator and the
 * view, stays in place.
 */
using Game;
using Runtime;
using Toolbox;

namespace Content;

/// <summary>The bar of tabs at the foot of the lobby.</summary>
sealed class NavigationBar : IBundleAuthor
{
    /// <summary>
    /// Below is how far the ground and the chosen tab's background go on under the bar, so that no
    /// gap opens there when it bounces.
    /// </summary>
    const float Height = LobbyScreen.BarHeight, Below = 300;

    public void Pack(Package package)
    {
        // It reaches below the screen, for a bounce and for the band that telephones keep free there.
        var place = RectTransform.At(Alignment.Lower, 0, 0, 0, Height);
        (place._anchorMin, place._anchorMax) = (Vector2.Zero, Vector2.UnitX);
        // The anchors run from the left corner to the right one, so the width of 0 means as wide
        // as the parent.
        var bar = SceneObject.Dormant("navigation-bar", place);
        bar.SetActive(false);
        var body = bar.AddChild("body", RectTransform.Filling());
        // Negative margins reach outwards, 30 past either side and 300 below, while 22 keeps the
        // ground's upper edge under the bar's own.
        body.AddChild("ground", RectTransform.Filling(-30, -Below, -30, 22)).Add<Image>(image => image._sprite = Art.Sprite("tab"));
        var tabs = body.AddChild("tabs", RectTransform.At(Alignment.Lower, 0, 0, 750, Height));
        var animator = bar.Add<Animator>(a => a._controller = Art.Once(Motions));
        var wrapper = bar.Add<AniWrapper>();
        // Made ahead of the list because AddTooltip reads this tab's position and the tab's view
        // then needs the tooltip's parts.
        var challenges = AddTab(tabs, ENavigationBarButtonId.Challenges, "calendar", "Challenges");
        (challenges._tooltip, challenges._tooltipText) = AddTooltip(body, challenges);
        bar.Add<NavigationBarView>(view => (view._aniWrapper, view._buttons) = (wrapper,
        [
            challenges,
            AddTab(tabs, ENavigationBarButtonId.Home, "home", "Home"),
            AddTab(tabs, ENavigationBarButtonId.Shop, "shop", "Shop"),
        ]));
        bar.SetLayers(UIRoot2d.RenderLayer);
        package.Bundle("lobby").AddTemplate("navigation-bar", bar, "lobby/navigation-bar");
    }

    static NavigationBarButtonView AddTab(SceneObject tabs, ENavigationBarButtonId id, string picture, string name)
    {
        // The number of the id decides the place, not the order of the calls: 0 gives -244, 1 the
        // middle, 2 gives 244. Tabs of 240 leave 4 between them, and three take 728 of the 750.
        var tab = tabs.AddChild(picture, RectTransform.At(((int)id - 1) * 244, 0, 240, Height));
        tab.Add<TouchArea>();
        var chosen = tab.AddChild("chosen", RectTransform.Filling(0, -Below, 0, 0)).Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("tab-selected"), false));
        // Icon and text are holders without size, which the view can shift and scale while their
        // contents keep their own offsets. The dot belongs to the icon and travels with it.
        var icon = tab.AddChild("icon", RectTransform.At(0, 0, 0, 0));
        icon.AddPicture(picture, 104);
        var text = tab.AddChild("text", RectTransform.At(0, 0, 0, 0));
        var label = text.AddHeadline(name, 28, Paint.Blue.Edge(), RectTransform.At(0, 0, 220, 40));
        var dot = icon.AddDot(RectTransform.At(42, 38, 44, 46));
        // The shop has no key to listen to. Whatever isn't home takes the challenges' key, so a
        // new tab needs a case of its own here.
        if (id != ENavigationBarButtonId.Shop)
            tab.Add<RedDotNotificationView>(view =>
                (view._key, view._redDot) = (id == ENavigationBarButtonId.Home ? NotificationConstants.NAVBAR_HOME : NotificationConstants.NAVBAR_CHALLENGES, dot));
        // On the tab and not in the icon's holder, so it doesn't rise or grow with the icon.
        var padlock = tab.AddChild("lock", RectTransform.At(36, -34, 62, 62));
        padlock.AddPicture("lock", 62);
        var shaking = padlock.Add<Animator>(a => a._controller = Art.Once(Locked));
        var grey = tab.Add<ZynGrey>(g => g._isGrey = false);
        // The button leaves its colours alone when disabled; greying a locked tab is left to the
        // ZynGrey above.
        var button = tab.Add<Button>(b => b._greysOut = false);
        return tab.Add<NavigationBarButtonView>(view =>
        {
            (view._id, view._select, view._label, view._selectedBackground, view._iconNotification) = (id, button, label, chosen, dot.Get<Image>()!);
            (view._ctrlIcon, view._ctrlText, view._lock, view._lockedGrey) = ((RectTransform)icon.Transform, (RectTransform)text.Transform, shaking, grey);
            // A chosen icon reaches 26 + 52 × 1.25 = 91 above the tab's middle, which is 16 over
            // the bar's upper edge at 75.
            view._iconLayout = new() { NormalPos = new(0, -12), SelectedPos = new(0, 26), SelectedScale = new(1.25f) };
            view._textLayout = new() { NormalPos = new(0, -70), SelectedPos = new(0, -48), SelectedScale = Vector3.One };
        });
    }

    /// <summary>Over the bar, where the tab's own grey doesn't reach.</summary>
    static (Animator Bubble, Text Words) AddTooltip(SceneObject body, NavigationBarButtonView tab)
    {
        // So far from the tab's middle towards the screen's that a narrow one doesn't cut it.
        const float aside = 36;
        // For a tab at -244 the bubble stands at -208, and its tail is moved back by the same 36
        // to point at the tab. The shift goes to the right, so it suits a tab left of the middle.
        var place = body.AddSpot(Alignment.Lower, ((RectTransform)tab.Transform)._anchoredPosition.X + aside, Height + 66);
        // It begins unseen and lets touches through, so it doesn't block what lies beneath it
        // while it rests or shows.
        place.Add<CanvasGroup>(group => (group._opacity, group._blocksTouches) = (0, false));
        var words = place.AddTooltip("Opens at level 10", 310);
        ((RectTransform)words.Transform.Parent!.Object.Find("tail")!.Transform)._anchoredPosition.X = -aside;
        return (place.Add<Animator>(animator => animator._controller = Art.Once(Saying)), words);
    }

    static AnimatorController Motions() => new AnimatorController("navigation bar")
        .State(new AnimationClip("CLIP_NavigationBar_Idle"))
        .State(new AnimationClip("CLIP_NavigationBar_Appear").Move("body", new(0, new(0, -260, 0)), new(0.4f, default, Ease.OutBack)))
        .State(new AnimationClip("CLIP_NavigationBar_Hide").Move("body", new(0, default), new(0.3f, new(0, -300, 0), Ease.InQuad)).KeepRest());

    /// <summary>
    /// One tap plays the whole course: visible by 0.12 s, held to 1.9 s and gone at 2.1 s, so
    /// nothing has to close it.
    /// </summary>
    static AnimatorController Saying() => new AnimatorController("tab's tooltip")
        .State(new AnimationClip("Rest"))
        .On("Tap", new AnimationClip("Tap")
            .Scale("", new(0, 0.5f), new(0.25f, 1, Ease.OutBack))
            .Fade("", new(0, 0), new(0.12f, 1), new(1.9f, 1), new(2.1f, 0)));

    /// <summary>
    /// The swings die away, 16, 16, 10 and 6 degrees, and end upright at 0.42 s, so the padlock can
    /// go back to rest without a jump.
    /// </summary>
    static AnimatorController Locked() => new AnimatorController("tab's padlock")
        .State(new AnimationClip("Rest"))
        .State(new AnimationClip("Anim_Lock_Shake").Turn("", new(0, default), new(0.06f, new(0, 0, 16)), new(0.16f, new(0, 0, -16)), new(0.26f, new(0, 0, 10)), new(0.34f, new(0, 0, -6)), new(0.42f, default)));
}
