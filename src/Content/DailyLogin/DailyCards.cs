/*
 * Builds the two kinds of gift card as scene objects, and the motions that play when one is
 * claimed. AddDay and AddWeekBox both start from AddBody, add a gift, a tick and a burst, and end
 * in AddItem, which attaches the animator and DailyItem and lets the caller's setup fill in the
 * rest. The claim clips reach the parts by path, so a part must keep its name and its place under
 * the body. Each claim clip also calls DailyItem.LetFly at a set moment: 0.45 s into the clip of a
 * day, 1.7 s into that of the chest.
 */
using Game;
using Runtime;

namespace Content;

/// <summary>The cards in the week of gifts, and what they do when a gift is taken.</summary>
static class DailyCards
{
    /// <summary>
    /// DailyWindow sizes its grid cells and the whole week from these, so a change here moves the
    /// window's layout too.
    /// </summary>
    public const float Width = 190, Height = 202;

    const float BoxHeight = 226;
    const int MostInBox = 4;

    /// <summary>
    /// Paths from the card, where the animator sits, down to the parts that the clips move. They
    /// must match the names given in AddBody, AddTick, AddBurst and AddThing; a part renamed in one
    /// place alone is no longer found by its clip.
    /// </summary>
    const string Body = "pl_anim", Tick = $"{Body}/img_tick", Burst = $"{Body}/PS_DailyComplete", Gift = $"{Body}/img_item";
    /// <summary>
    /// Only the week's chest has these parts. The names come from AddWeekBox: "chest" with "closed"
    /// and "open" inside it, and "contents" beside it.
    /// </summary>
    const string Chest = $"{Body}/chest", Closed = $"{Chest}/closed", Open = $"{Chest}/open", Contents = $"{Body}/contents";

    /// <summary>
    /// Glowing starts and ends on this colour, and the halo's image has it from the beginning, so
    /// the loop closes without a jump.
    /// </summary>
    static readonly Color s_halo = Color.Hex("#FFEF8A");

    public static DailyItem AddDay(this SceneObject days, GiftFlight flight)
    {
        var card = days.AddChild("day", RectTransform.At(0, 0, Width, Height));
        var (body, today) = card.AddBody("card-blue", glow: 400);
        // Added before the gift, the title and the tick, so that these stay visible on the green.
        // It goes to DailyItem in one list with the tick, as the two marks of a taken day.
        var taken = body.AddFace("card-green");
        var gift = body.AddThing(0, -14, 106, 36);
        // The height puts the title near the upper edge: 202 / 2 - 32 = 69 above the middle. The
        // text is empty until it is set through _lbl_title.
        var title = body.AddHeadline("", 31, Paints.Night, RectTransform.At(0, Height / 2 - 32, Width - 30, 42));
        var tick = body.AddTick(0, -6, 96);
        body.AddBurst(0.7f, 26);
        // A day has a single gift, so the picture on the card is also the whole of _contents. On
        // the chest the two differ.
        return card.AddItem("anim_dailyItem_claim", DayMotions, item =>
        {
            (item._lbl_title, item._img_item, item._contents, item._flight) = (title, gift, [gift], flight);
            (item._pl_daily_in, item._pl_daily_tick) = (today, [taken, tick]);
        });
    }

    /// <summary>The chest at the end of the week.</summary>
    public static DailyItem AddWeekBox(this SceneObject panel, float width, GiftFlight flight)
    {
        var card = panel.AddPart("dailyBox", width, BoxHeight);
        var (body, today) = card.AddBody("offer-blue", glow: 900);
        body.AddGleam(0, -10, 700);
        // Both pictures share this parent, so the clip can shake and stretch them as one while it
        // swaps closed for open at 0.5 s.
        var chest = body.AddFree("chest", RectTransform.At(0, -9, 200, 200));
        AddPicture("closed", "chest-gold");
        // It starts switched off, or both chests would show before the clip has ever run.
        AddPicture("open", "chest-gold-open").SetActive(false);
        body.AddSparkles(0, -16);
        var gift = body.AddThing(170, -24, 130, 36);
        var ribbon = body.AddFree("title", RectTransform.At(Alignment.Upper, 0, 36, 510, 80));
        ribbon.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("ribbon"), false));
        var title = ribbon.AddHeadline("", 33, Paint.Red.Edge(), RectTransform.Filling(78, 20, 40, 8));
        title._alignment = Alignment.Left;
        ribbon.AddHeadline("7", 54, Paint.Red.Edge(), RectTransform.At(-80, 7, 50, 66));
        var tick = body.AddTick(84, -50, 100);
        body.AddBurst(1.2f, 60);
        // Scaled to zero, the row is there but unseen. The clip grows it from 0.5 s to 0.85 s
        // while it rises to 150, and shrinks it again from 1.75 s, just after LetFly at 1.7 s.
        var contents = body.AddFree("contents", RectTransform.At(0, 0, width, 130));
        contents.Transform._scale = Vector3.Zero;
        contents.Add<RowLayout>(row => (row._spacing, row._childAlignment) = (24, Alignment.Center));
        // Four things of 116 with gaps of 24 take 4 × 116 + 3 × 24 = 536, which fits the 598 that
        // DailyWindow passes as width. ToArray builds them here and once; left lazy, the query
        // would add new things each time it is walked through.
        var things = Enumerable.Range(0, MostInBox).Select(_ => contents.AddThing(116, 40)).ToArray();
        return card.AddItem("anim_dailyBox_claim", BoxMotions, item =>
        {
            (item._lbl_title, item._img_item, item._contents, item._flight) = (title, gift, things, flight);
            (item._pl_daily_in, item._pl_daily_tick) = (today, [tick]);
        });

        SceneObject AddPicture(string name, string picture)
        {
            var part = chest.AddChild(name, RectTransform.Filling());
            part.Add<Image>(image => (image._sprite, image._keepsAspect, image._isTouchable) = (Art.Sprite(picture), true, false));
            return part;
        }
    }

    /// <summary>
    /// The claim name must be that of a state in the given motions, because it is handed to
    /// DailyItem as text and nothing here checks it. The setup runs last, on an item that already
    /// has its player.
    /// </summary>
    static DailyItem AddItem(this SceneObject card, string claim, Func<AnimatorController> motions, Action<DailyItem> setup)
    {
        card.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(motions), true));
        var player = card.Add<AniWrapper>();
        return card.Add<DailyItem>(item =>
        {
            (item._motions, item._claimMotion) = (player, claim);
            setup(item);
        });
    }

    /// <summary>The card as it is on other days, and the one that glows over it today.</summary>
    static (SceneObject Body, SceneObject Today) AddBody(this SceneObject card, string usual, float glow)
    {
        // The name is the root of the paths above. What a clip is to reach has to be added to this
        // object, not to the card.
        var body = card.AddChild(Body, RectTransform.Filling());
        body.AddFace(usual);
        // Negative insets let the gold card stand out 5 to 7 beyond the usual one, and the halo
        // another 26 beyond that. Halo, face and gleam are its children, so switching this one
        // object shows or hides the look of today.
        var today = body.AddChild("pl_daily_in", RectTransform.Filling(-5, -7, -5, -5));
        var halo = today.AddFree("halo", RectTransform.Filling(-26, -26, -26, -26));
        halo.Add<Image>(image => (image._sprite, image._color, image._isTouchable) = (Art.Sprite("halo"), s_halo, false));
        halo.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(Glowing), true));
        today.AddFace("offer-gold");
        today.AddGleam(0, 0, glow);
        return (body, today);
    }

    static SceneObject AddFace(this SceneObject parent, string picture)
    {
        var face = parent.AddChild(picture, RectTransform.Filling());
        face.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite(picture), false));
        return face;
    }

    // From bright to warm: fainter, it would turn grey on its ground.
    static AnimatorController Glowing() => new AnimatorController("glowing")
        .State(new AnimationClip("Glow").Tint("", new(0, s_halo), new(0.8f, Color.Hex("#FFB23E"), Ease.InOutSine), new(1.6f, s_halo, Ease.InOutSine)).Loop());

    /// <summary>
    /// Makes a named, placed square and leaves the rest to the AddThing that takes only a size and
    /// letters. That is another overload, so this does not call itself.
    /// </summary>
    static RewardItem AddThing(this SceneObject parent, float x, float y, float size, float letters)
    {
        var place = parent.AddFree("img_item", RectTransform.At(x, y, size, size));
        return place.AddThing(size, letters);
    }

    /// <summary>
    /// The shared name lets both claim clips use the same path. They hold the tick at zero scale
    /// until it is due, then bring it from 2.2 down to 1.
    /// </summary>
    static SceneObject AddTick(this SceneObject body, float x, float y, float size)
    {
        var tick = body.AddFree("img_tick", RectTransform.At(x, y, size, size));
        tick.Add<Image>(image => (image._sprite, image._keepsAspect, image._isTouchable) = (Art.Sprite("check"), true, false));
        return tick;
    }

    /// <summary>Stars and confetti, as soon as it is switched on.</summary>
    static void AddBurst(this SceneObject body, float width, int count)
    {
        var place = RectTransform.At(0, 0, 0, 0);
        // The burst is given in units of a hundred: pieces of 0.2 to 0.46 come out 20 to 46 wide
        // on the card.
        place._scale = new(100);
        var burst = body.AddFree("PS_DailyComplete", place);
        // Off until the claim clip shows it, at 0.18 s for a day and 0.5 s for the chest.
        burst.SetActive(false);
        // The whole count leaves at once, at time 0. A piece lives 1.3 s at most and shrinks over
        // the last 30% of its life, so a day's burst is over by 0.18 + 1.3 = 1.48 s, before its
        // clip ends at 1.7 s.
        burst.Add<Particles>(fx =>
        {
            (fx._duration, fx._bursts, fx._isFlat, fx._isUnscaled) = (0.1f, [new(0, count)], true, true);
            (fx._shape, fx._shapeSize, fx._stray, fx._speed) = (ParticleShape.Disc, new(width, 0.6f, 0), 180, new(2, 7));
            (fx._drag, fx._gravity, fx._life, fx._size) = (1.4f, new(0, -6, 0), new(0.7f, 1.3f), new(0.2f, 0.46f));
            (fx._angle, fx._spin, fx._sizeOverLife) = (new(0, 360), new(-240, 240), Curve.Through(0, 1, 0.7f, 1, 1, 0));
            (fx._sprites, fx._colors) = ([Art.Sprite("particle-star"), Art.Sprite("confetti"), Art.Sprite("confetti-round")], Festivity.Colors);
        });
    }

    /// <summary>The gift jumps up and is off, and a tick stamps its card.</summary>
    static AnimatorController DayMotions() => new AnimatorController("gift of a day")
        .State("Rest")
        .State(new AnimationClip("anim_dailyItem_claim")
            .Scale(Body, new(0, 1), new(0.1f, 0.92f, Ease.OutQuad), new(0.26f, 1.12f, Ease.OutQuad), new(0.5f, 1, Ease.InOutSine), new(0.72f, 1), new(0.78f, 0.95f), new(0.92f, 1, Ease.OutBack))
            .Scale(Gift, new(0, 1), new(0.1f, 0.9f), new(0.36f, 1.45f, Ease.OutBack), new(0.5f, 1.45f), new(0.6f, 1))
            .Scale(Tick, new(0, 0), new(0.55f, 0), new(0.56f, 2.2f), new(0.74f, 1, Ease.InQuad))
            .Show(Burst, new(0, false), new(0.18f, true))
            .Call(0.45f, nameof(DailyItem.LetFly))
            .Until(1.7f))
        .Go("anim_dailyItem_claim", "Rest");

    /// <summary>The chest shakes and opens, and what is in it rises over it before it is off.</summary>
    static AnimatorController BoxMotions() => new AnimatorController("gift of a week")
        .State("Rest")
        .State(new AnimationClip("anim_dailyBox_claim")
            .Turn(Chest, new(0, default), new(0.08f, new(0, 0, 6)), new(0.18f, new(0, 0, -6)), new(0.28f, new(0, 0, 6)), new(0.38f, new(0, 0, -5)), new(0.46f, default))
            .Stretch(Chest, new(0, Vector3.One), new(0.46f, new(1.15f, 0.82f, 1), Ease.InQuad), new(0.58f, new(0.95f, 1.2f, 1), Ease.OutQuad), new(0.76f, new(1.08f), Ease.InOutSine), new(2.1f, new(1.08f)), new(2.3f, Vector3.One))
            .Show(Closed, new(0, true), new(0.5f, false))
            .Show(Open, new(0, false), new(0.5f, true))
            .Show(Burst, new(0, false), new(0.5f, true))
            .Scale(Contents, new(0.5f, 0), new(0.85f, 1, Ease.OutBack), new(1.75f, 1), new(1.9f, 0, Ease.InBack))
            .Move(Contents, new(0.5f, new(0, -10, 0)), new(0.85f, new(0, 150, 0), Ease.OutBack))
            .Scale(Tick, new(0, 0), new(2.1f, 0), new(2.11f, 2.2f), new(2.3f, 1, Ease.InQuad))
            .Call(1.7f, nameof(DailyItem.LetFly))
            .Until(3.2f))
        .Go("anim_dailyBox_claim", "Rest");
}
