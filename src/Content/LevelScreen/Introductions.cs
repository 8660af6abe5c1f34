/*
 * Builds three windows and files each in a bundle of its own. NewBooster presents one of three
 * boosters and then points to its button, TimedBoosters shows three cards over the board with an
 * icon that can fly from each, and LookThrough shows a hint that blocks nothing. The trees carry
 * no logic: their views get references to the parts, and the animators get clips that are started
 * by state or trigger name.
 */
using Game;
using Runtime;

namespace Content;

/// <summary>What a level introduces before it is played: a new booster, the boosters that last for some time, the look through pieces.</summary>
sealed class Introductions : IBundleAuthor
{
    /// <summary>
    /// The name of a template is also the name given to its window.
    /// </summary>
    public void Pack(Package package)
    {
        package.Bundle("Level").AddTemplate("unlockPropView", NewBooster());
        package.Bundle("LimitedBoosters").AddTemplate("limitedPromptView", TimedBoosters());
        package.Bundle("Guide").AddTemplate("guideView", LookThrough());
    }

    static SceneObject NewBooster()
    {
        var window = WindowFrame.Popup("unlockPropView");
        var shade = window.AddBackdrop().Object;
        var free = window.AddPanel(600);
        free.AddRibbon("New booster!", Paint.Gold);
        // The three artworks all fill this stage and lie on top of each other, so just one of them
        // may be shown at a time. The view is given each group for that.
        var stage = free.AddPart("stage", 500, 320);
        stage.AddRays(560, Color.Hex("#FFD86B"));
        var (hammer, hammerIcon) = AddArtwork(stage, "hammer");
        var (shuffle, shuffleIcon) = AddArtwork(stage, "shuffle");
        var (broom, broomIcon) = AddArtwork(stage, "broom");
        AddWords(hammer, "Hammer", "Frees all screws of one piece");
        AddWords(shuffle, "Shuffle", "Mixes the colors of the screws");
        AddWords(broom, "Sweep", "Empties all waiting holes");
        var get = free.AddButton("Get it free", width: 330).Invite();

        var center = window.AddChild("Root", RectTransform.Filling());
        // Added after the panel and the middle part, so it lies over both. As it takes no touches,
        // the button that the hand points at can still be pressed.
        var tutorial = window.AddChild("tutorials", RectTransform.Filling());
        tutorial.Add<CanvasGroup>(group => group._blocksTouches = false);
        var hand = tutorial.AddHand();
        // From above: the buttons stand at the lower edge.
        hand.Transform.LocalAngles = new(0, 0, 165);
        // Over the copy of the button, which lies in the middle part.
        hand.Add<Canvas>(canvas => (canvas._sortsItself, canvas._sortingOrder, canvas._receivesTouches) = (true, 3, false));
        var tips = tutorial.AddSpot(Alignment.Lower, 0, 390);

        // Go by what is assigned and not by the field names: the "hole" fields take the hammer,
        // the "refresh" fields the shuffle and the "clean" fields the broom. The -1, 0 and 1 are
        // the places of their buttons from left to right and have to match the order in the level.
        window.Add<UnlockPropView>(view =>
        {
            (view._img_bg, view._center, view._pl_free, view._btn_get) = (shade, center.Transform, free, get);
            (view._pl_add_hole, view._img_icon_hole, view._img_hole_tip) = (hammer, hammerIcon, AddTip("Take it, then tap a piece", -1));
            (view._pl_refresh, view._img_icon_refresh, view._img_refresh_tip) = (shuffle, shuffleIcon, AddTip("Tap it to mix the colors", 0));
            (view._pl_clean_screws, view._img_icon_clean, view._img_clean_tip) = (broom, broomIcon, AddTip("Tap it to free the holes", 1));
            (view._pl_tu_use, view._tu_use_prop) = (tutorial, hand.Transform);
        });
        return window;

        // Its tail stands over the booster, too far aside for the middle of the bubble.
        SceneObject AddTip(string text, int place)
        {
            // The tooltip returns its text; the bubble around it is the parent.
            var tip = tips.AddTooltip(text, 420).Transform.Parent!.Object;
            // Bubble and tail each go half the way. The tail moves within the bubble, so the
            // halves add up: if the buttons were 200 apart, the bubble would move by 100 and its
            // tail would end up 200 aside, over the button.
            var (aside, tail) = (place * LevelControls.Apart / 2, (RectTransform)tip.Find("tail")!.Transform);
            ((RectTransform)tip.Transform)._anchoredPosition.X = tail._anchoredPosition.X = aside;
            return tip;
        }

        static (SceneObject Group, Image Icon) AddArtwork(SceneObject stage, string picture)
        {
            var group = stage.AddFree(picture, RectTransform.Filling());
            return (group, group.AddSpot(0, 48).AddPicture(picture, 200));
        }

        static void AddWords(SceneObject group, string name, string use)
        {
            group.AddHeadline(name, 40, Paints.Night, RectTransform.At(0, -86, 480, 54));
            group.AddSpot(0, -134).AddText(use, 28, 480);
        }
    }

    static SceneObject TimedBoosters()
    {
        var window = WindowFrame.Page("limitedPromptView");
        // Around the board, which can be played already where nothing is shown.
        window.AddChild("above", new RectTransform { _anchorMin = Vector2.UnitY, _anchorMax = Vector2.One, _pivot = new(0.5f, 1), _sizeDelta = new(0, LevelScreen.TopHeight) }).Add<TouchArea>();
        // The anchors span the whole width, so the 0 in the size means "as wide as the window".
        // The height is taken from the level screen, so this strip follows when the table there is
        // moved.
        window.AddChild("below", new RectTransform { _anchorMin = Vector2.Zero, _anchorMax = Vector2.UnitX, _pivot = new(0.5f, 0), _sizeDelta = new(0, LevelScreen.TableTop) }).Add<TouchArea>();
        // Lies 60 above the middle like the center with the cards, and is added before it to stay
        // behind them.
        var swipe = window.AddChild("fx_Swipe", new RectTransform { _anchorMin = new(0, 0.5f), _anchorMax = new(1, 0.5f), _anchoredPosition = new(0, 60), _sizeDelta = new(0, 300) });
        swipe.Add<Image>(image => image._color = UIRoot2d.Shade.WithAlpha(0.72f));
        swipe.Add<CanvasGroup>();
        var motions = swipe.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(Swipe), true));
        var center = window.AddChild("center", RectTransform.At(0, 60, 750, 400));
        // The cards stand at -226, 0 and 226; being 200 wide, they leave gaps of 26. The order
        // matters twice: it sets the places, and the view below takes the cards by index.
        var cards = new[] { (EPropType.kXRay, "X-ray", "xray-glasses"), (EPropType.kTimeLimitedBox, "Extra box", "timed-box"), (EPropType.kTimeLimitedHole, "Extra hole", "timed-hole") }
            .Select((card, i) => AddCard(center, (i - 1) * 226, card.Item1, card.Item2, card.Item3)).ToArray();
        window.Add<LimitedPromptView>(view => (view._pl_booster_xray, view._pl_booster_box, view._pl_booster_hole, view._fx_Swipe) = (cards[0], cards[1], cards[2], motions));
        return window;
    }

    static LimitedBoosterItem AddCard(SceneObject center, float x, EPropType type, string name, string picture)
    {
        // A sibling of the card and not its child, so the flight can still be seen when the card
        // shrinks to nothing or is switched off.
        var fly = AddFlight(center, picture);
        var card = center.AddChild(picture, RectTransform.At(x, 0, 200, 256));
        card.SetActive(false);
        card.Add<CanvasGroup>();
        card.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(Card), true));
        var player = card.Add<AniWrapper>();
        card.Add<Image>(image => image._sprite = Art.Sprite("card-yellow"));
        // Added before the name, the icon and the time, so it covers the card but not them.
        var grey = card.AddChild("bg_greyed", RectTransform.Filling()).Add<Image>(image => (image._sprite, image._color, image._isGrey) = (Art.Sprite("card"), new(0.66f, 0.7f, 0.8f), true));
        // Where the others have their time.
        grey.Object.AddSpot(0, -80).AddPicture("lock", 66);
        card.AddHeadline(name, 30, Paints.Night, RectTransform.At(0, 90, 180, 44));
        var icon = card.AddSpot(0, 10).AddPicture(picture, 128);
        // Nearly the same place as the lock, which is at -80, so only one of the two should show.
        // The item gets the timer's parent for switching and the text for the time itself.
        var time = card.AddSpot(0, -84).AddTimer("", 160);
        return card.Add<LimitedBoosterItem>(item =>
        {
            (item._propType, item._animation, item._fly) = (type, player, fly);
            (item._bg_greyed, item._img_icon, item._pl_time, item._lbl_time) = (grey, icon, time.Transform.Parent!.Object, time);
        });
    }

    /// <summary>
    /// Both bursts and the icon start at the same point. Only the icon is the node that flies,
    /// shrinking from 128 to 0.6 of that, about 77.
    /// </summary>
    static LimitedBoosterEffect AddFlight(SceneObject center, string picture)
    {
        var flight = center.AddChild($"{picture} flight", RectTransform.At(0, 0, 0, 0));
        flight.SetActive(false);
        var (trail, sparks) = (AddSparks("trail", 18, 1.2f), AddSparks("arrival", 34, 5));
        var icon = flight.AddChild("icon", RectTransform.At(0, 0, 128, 128));
        icon.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite(picture), false));
        return flight.Add<LimitedBoosterEffect>(effect =>
            (effect._fxActive, effect._fxObtain, effect._flyNode, effect._targetScale, effect._flyDuration) = (trail, sparks, icon.Transform, new(0.6f), 0.7f));

        Particles AddSparks(string name, int count, float speed)
        {
            var place = RectTransform.At(0, 0, 0, 0);
            // Particles are measured in small units: at a scale of 100, sizes of 0.15 to 0.4
            // become 15 to 40 on the screen.
            place._scale = new(100);
            return flight.AddChild(name, place).Add<Particles>(fx =>
            {
                (fx._duration, fx._bursts, fx._isFlat) = (0.1f, [new(0, count)], true);
                (fx._life, fx._speed, fx._size, fx._angle, fx._spin) = (new(0.35f, 0.7f), new(speed * 0.4f, speed), new(0.15f, 0.4f), new(0, 360), new(-180, 180));
                (fx._drag, fx._sprites, fx._sizeOverLife) = (1.5f, [Art.Sprite("particle-star"), Art.Sprite("sparkle")], Curve.Line(0, 1, 1, 0));
            });
        }
    }

    /// <summary>
    /// The band opens in height by itself, as "In" is the first state, and closes on "onExit". Its
    /// width stays 1 throughout.
    /// </summary>
    static AnimatorController Swipe() => new AnimatorController("swipe")
        .State(new AnimationClip("In").Stretch("", new(0, new(1, 0, 1)), new(0.22f, Vector3.One, Ease.OutCubic)))
        .On("onExit", new AnimationClip("Out").Stretch("", new(0, Vector3.One), new(0.25f, new(1, 0, 1), Ease.InCubic)).KeepRest());

    /// <summary>
    /// No transition joins these states, so they have to be played by name, and a new name must be
    /// changed wherever it is played. The last key of the first two repeats the value before it and
    /// just stretches the clip to 0.9 seconds. A card that is not active stops at 0.9 of its size.
    /// </summary>
    static AnimatorController Card() => new AnimatorController("timed booster card")
        .State(new AnimationClip("Anim_BoosterActive").Scale("", new(0, 0), new(0.22f, 1.15f, Ease.OutQuad), new(0.38f, 1), new(0.9f, 1)))
        .State(new AnimationClip("Anim_BoosterInactive").Scale("", new(0, 0), new(0.22f, 0.9f, Ease.OutQuad), new(0.9f, 0.9f)))
        .State(new AnimationClip("Anim_BoosterQuit").Scale("", new(0, 1), new(0.2f, 0, Ease.InBack)).KeepRest());

    /// <summary>Lets all touches through: it is learnt by doing.</summary>
    static SceneObject LookThrough()
    {
        var window = WindowFrame.Page("guideView");
        // The group comes with the page from WindowFrame. Set on the root, it holds for the hand
        // and the tooltip too.
        window.Get<CanvasGroup>()!._blocksTouches = false;
        var center = window.AddChild("center", RectTransform.Filling());
        center.AddSpot(0, 110).AddHand(190);
        center.AddSpot(0, 270).AddTooltip("Press and hold a piece to look through it", 470);
        window.Add<GuideView>();
        return window;
    }
}
