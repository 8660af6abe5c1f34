/*
 * Builds the template of the play table: a canvas with a leaning bench, on which stand a row of
 * boxes, a row of holes and the basket. Make calls one helper for each part and hands the queues
 * they return, with the screw library, to the Desktop component. Below the bench, places are given
 * in model units, which its scale turns into design units; buttons, padlocks and timers go through
 * Facing, which turns them back to the player. The sprites of boxes and lids are painted here too,
 * from the same hole positions that the box models use.
 */
using Content.Painting;
using Game;
using Runtime;
using static Content.TableAnimations;

namespace Content;

/// <summary>
/// The play table as it lies under the board: 750 units wide and 290 high, its middle in the origin. It leans towards the
/// player a little and stays behind the plane of its canvas, on which its own buttons lie.
/// </summary>
static class TableTemplate
{
    // Design units to one unit of the models, and how far the bench leans.
    const float Size = 33;
    /// <summary>
    /// In degrees about the x axis. Facing takes the tangent of 90 + Lean, here 24 degrees or about
    /// 0.445, so a button at height 1.4 shifts by about -0.62 along z to appear in the middle of
    /// its parent. A Lean near 0 would bring that angle to 90 degrees, where the shift grows
    /// without bound.
    /// </summary>
    const float Lean = -66;
    /// <summary>
    /// Counted in design units, because the bench's own scale does not act on its position.
    /// </summary>
    const float Behind = 160;

    const int BoxSlots = 7;
    /// <summary>
    /// The timed hole and the revive hole come on top of these, which makes nine, the number given
    /// to the queue as _narrowCount.
    /// </summary>
    const int OrdinaryHoles = 7;

    /// <summary>The hole behind the open ones, which some boards lock.</summary>
    const int LockedHole = 5;
    /// <summary>
    /// Both rows are places along z of the bench, and through the lean a larger z appears higher:
    /// -1.45 × 33 × sin 66° is about 44 design units below the middle, and 2.35 about 71 above it.
    /// </summary>
    const float BoxRow = -1.45f;
    const float HoleRow = 2.35f;
    /// <summary>
    /// Scales the row with everything in it, so a button or padlock on a hole appears 1.4 times as
    /// large as one of the same size on a box.
    /// </summary>
    const float HoleSize = 1.4f;

    /// <summary>
    /// The opposite of the bench's turn: the two cancel, so this has to follow Lean.
    /// </summary>
    static readonly Quaternion s_toPlayer = Angles.FromEuler(-Lean, 0, 0);

    public static Template Make()
    {
        var table = SceneObject.Dormant("Desktop", RectTransform.At(0, 0, 750, 290));
        table.Add<Canvas>(canvas => canvas._sortsItself = true);
        var bench = table.AddChild("bench", new Transform { _position = new(0, 0, Behind), _rotation = Angles.FromEuler(Lean, 0, 0), _scale = new(Size) });
        AddModel(bench, "top", "bench", "#4A66CE", new(0, -0.06f, 0));
        var boxes = AddBoxes(bench);
        var holes = AddHoles(bench);
        // The queue of boxes needs a point inside the basket, so it is completed only when the
        // basket has been built.
        boxes._cleanScrewPoint = AddBasket(bench);
        table.Add<Desktop>(desktop => (desktop._boxQueue, desktop._holeQueue, desktop._screwLibrary) = (boxes, holes, Art.Once(MakeLibrary)));
        return new("Desktop", table);
    }

    static BoxQueue AddBoxes(SceneObject bench)
    {
        var row = bench.AddChild("boxes", Place(new(0, 0, BoxRow)));
        // The slots get no place of their own and start on one spot. The queue holds the
        // distances: 3.3 model units are about 109 design units, and the narrow 2.88 about 95.
        for (var i = 0; i < BoxSlots; i++)
            AddBox(row, $"box {i}");
        return row.Add<BoxQueue>(queue =>
        {
            (queue._space, queue._narrowSpace, queue._narrowCount) = (new(3.3f, 0, 0), new(2.88f, 0, 0), 5);
            (queue._moveInOffset, queue._moveInDuration, queue._moveInDelay) = (new(0, 8, 0), 0.3f, 0.08f);
            (queue._moveOutOffset, queue._moveOutDuration) = (new(0, 4, -15), 0.36f);
            queue._cleanScrewDuration = 0.4f;
            // Same list and order from which MakeLibrary numbers the screw types.
            queue._colorList = [.. ScrewColors.All];
        });
    }

    /// <summary>
    /// The Animator sits on the slot, so the paths in BoxStates begin there: shell, body, lid and
    /// stars must keep their names and their nesting.
    /// </summary>
    static void AddBox(SceneObject row, string name)
    {
        var slot = row.AddChild(name);
        AddModel(slot, "socket", "socket", "#33489E", Vector3.Zero);
        // The shell is what the box component gets as its move point. What should travel with the
        // box hangs below it; socket, buttons and padlock hang on the slot and stay.
        var shell = slot.AddChild("shell");
        var body = AddModel(shell, "body", "box", "#F0F0F0", new(0, 0.98f, -0.35f));
        // The holes hang on the body and so follow its movement and its squashing. The plan of the
        // holes is flat, so its Y becomes z here. ToList matters because the Select creates
        // objects: left lazy, it would build none until read, and more at each further reading.
        var holes = TableModels.BoxHoles.Select((place, i) => AddHole(body.Object, $"hole {i}", new(place.X, 0, place.Y))).ToList();
        var lid = AddModel(body.Object, "lid", "box_lid", "#F4F4F4", Vector3.Zero);
        AddModel(lid.Object, "star", "box_star", "#FFD23E", Vector3.Zero);
        // Hidden from the start, as in box_idle; box_move brings the lid in.
        lid.Object.SetActive(false);
        AddStars(shell);

        var video = AddButton(slot, "video", "button-yellow", 84, 84);
        AddPicture(video.Object, "sign-video", 0, 6, 54, 44);
        var extra = AddButton(slot, "extra", "button-green", 92, 92);
        AddPicture(extra.Object, "sign-plus", 0, 18, 40, 40);
        var price = AddPrice(extra.Object, -18);
        extra.Object.Add<VsqPurchaseInfo>(info => (info._uiSource, info._uiName, info._isSingle, info._saleDescription, info._saleType) =
            (VsqSource.main_level, "5th_box", true, "5th_box", "discount"));
        var (padlock, tip, counter) = AddPadlock(slot);
        var burst = AddBurst(slot);

        slot.Add<Animator>(animator => animator._controller = Art.Once(BoxStates));
        var animations = slot.Add<AniWrapper>();
        slot.Add<ScrewBox>(box =>
        {
            (box._movePoint, box._putHoles, box._boxRenderer, box._coverRenderer, box._aniWrapper) = (shell.Transform, holes, body, lid, animations);
            (box._btnRV, box._btnExtraBox, box._objExtraBox, box._txtExtraBox) = (video, extra, extra.Object, price);
            (box._objLock, box._btnLock, box._aniLock, box._txtScrew) = (padlock.Object, tip, padlock, counter);
            (box._unlockFx, box._fxLock) = (burst, burst.Object);
            box._limitedBoxTimer = AddTimer(slot, EPropType.kTimeLimitedBox, 96);
        });
    }

    /// <summary>
    /// Both lock pictures stand on the same spot, and LockStates swaps them at 0.28, when the
    /// shaking ends. It finds them and the counter by name below the padlock, which carries the
    /// Animator.
    /// </summary>
    static (AniWrapper Padlock, Button Tip, Text Counter) AddPadlock(SceneObject slot)
    {
        var padlock = slot.AddChild("lock", Facing(1.4f));
        AddPicture(padlock, "glow", 0, 0, 150, 150);
        AddPicture(padlock, "lock", 0, 2, 78, 86);
        AddPicture(padlock, "lock-open", 0, 2, 78, 86);
        var counter = AddLabel(padlock, "count", "9", 0, -18, 60, 44, 40);
        // So many screws open it, of whatever colour.
        AddPicture(padlock, "screw", 36, -34, 34, 34);
        // AddPicture makes its images untouchable, so the padlock needs this area to be pressed at
        // all. It fills the 100 by 100 rectangle that Facing gives.
        var tip = padlock.AddChild("tip", RectTransform.Filling());
        tip.Add<TouchArea>();
        padlock.Add<Animator>(animator => animator._controller = Art.Once(LockStates));
        return (padlock.Add<AniWrapper>(), tip.Add<Button>(), counter);
    }

    static HoleQueue AddHoles(SceneObject bench)
    {
        var row = bench.AddChild("holes", Place(new(0, 0, HoleRow), HoleSize));
        for (var i = 0; i < OrdinaryHoles; i++)
        {
            // The index starts at 0, so the hole that gets the locks is the sixth of the seven.
            var hole = AddWaitingHole(row, $"hole {i}", "#FFF6E2", Hole.EUnlockType.kNone);
            if (i == LockedHole)
                AddLocks(hole);
        }
        var timed = AddWaitingHole(row, "timed hole", "#8FE3FF", Hole.EUnlockType.kLimited);
        // The ! relies on AddWaitingHole calling its model "cube"; a new name there has to be
        // carried over here and into the paths of HoleStates.
        timed._limitedBoosterTimer = AddTimer(timed.Object.Find("cube")!, EPropType.kTimeLimitedHole, 60);
        AddWaitingHole(row, "revive hole", "#FFD0E4", Hole.EUnlockType.kRVRevive);
        // The offer of another hole is a node with a button and no Hole component, and the queue
        // receives it apart from the holes.
        var place = row.AddChild("add hole");
        var offer = AddButton(place, "button", "button-small-green", 62, 62);
        AddPicture(offer.Object, "sign-plus", 0, 4, 36, 36);
        var price = AddPrice(offer.Object, -30);
        offer.Object.Add<VsqPurchaseInfo>(info => (info._uiSource, info._uiName, info._isSingle, info._saleDescription, info._saleType, info._itemType) =
            (VsqSource.main_level, "booster_extra_hole", true, "add a hole", "discount", "booster"));
        return row.Add<HoleQueue>(queue =>
        {
            (queue._space, queue._narrowSpace, queue._narrowCount) = (new(1.62f, 0, 0), new(1.5f, 0, 0), 9);
            (queue._limitedHolePoint, queue._addHoleNode, queue._addHoleBtn, queue._addHoleCostTxt) = (timed.Transform, place, offer, price);
        });
    }

    static Hole AddWaitingHole(SceneObject row, string name, string color, Hole.EUnlockType unlock)
    {
        var hole = AddHole(row, name, Vector3.Zero);
        var body = AddModel(hole.Object, "cube", "waiting_hole", color, new(0, 0.2f, 0));
        // The same mesh in red, raised by 0.015, because two surfaces at one height would flicker
        // through each other. It hangs below the cube under the name that HoleStates looks for,
        // and is off until hole_red shows it.
        AddModel(body.Object, "warning", "waiting_hole", "#FF3D4A", new(0, 0.015f, 0)).Object.SetActive(false);
        // AddHole leaves this point at the origin of the hole; here it rises by 0.2 to the height
        // of the cube.
        hole.ScrewPoint.LocalPosition = new(0, 0.2f, 0);
        hole.Object.Add<Animator>(animator => animator._controller = Art.Once(HoleStates));
        hole._aniWrapper = hole.Object.Add<AniWrapper>();
        hole._unlockType = unlock;
        var burst = AddBurst(hole.Object).Object;
        hole.Object.Add<HoleOpenEffect>(effect => (effect._openScaleValue, effect._openScaleTimes, effect._openScaleDuration, effect._openScaleFx) = (1.3f, 2, 0.16f, burst));
        return hole;
    }

    /// <summary>
    /// Only the hole at LockedHole comes through here; the others leave _btnRV, _imgLock and
    /// _lblLock unset. The button is an IAPRVButton because it carries a placement.
    /// </summary>
    static void AddLocks(Hole hole)
    {
        var video = AddButton<IAPRVButton>(hole.Object, "video", "button-small-yellow", 62, 62);
        AddPicture(video.Object, "sign-video", 0, 3, 42, 34);
        video._placement = "Unlock_Hole_Reward";
        video.Object.Add<VsqPurchaseInfo>();
        var padlock = hole.Object.AddChild("lock", Facing(1.4f));
        AddPicture(padlock, "lock", 0, 12, 50, 56);
        (hole._btnRV, hole._imgLock, hole._lblLock) = (video, padlock, AddLabel(padlock, "level", "", 0, -26, 84, 30, 20));
    }

    /// <summary>A hole that takes screws briskly.</summary>
    static Hole AddHole(SceneObject parent, string name, Vector3 place)
    {
        var hole = parent.AddChild(name, Place(place));
        // A child of its own, so that the place of the screw can be raised without moving the
        // hole.
        var point = hole.AddChild("screw point").Transform;
        return hole.Add<Hole>(component =>
        {
            component._screwPoint = point;
            (component._rotOutDuration, component._moveDuration, component._rotInDuration) = (0.16f, 0.3f, 0.18f);
            (component._rotDistance, component._moveAngle) = (0.9f, 18);
        });
    }

    static Transform AddBasket(SceneObject bench)
    {
        // 9.4 × 33 is about 310 design units to the right of the middle, within the table's half
        // width of 375.
        var basket = bench.AddChild("basket", Place(new(9.4f, 0, 5.4f), 1.1f));
        // Turned up, so that the player sees its side as well.
        AddModel(basket, "model", "basket", "#FFFFFF", Vector3.Zero).Transform.LocalAngles = new(34, 0, 0);
        basket.Add<Animator>(animator => animator._controller = Art.Once(BasketStates));
        basket.Add<AniWrapper>();
        basket.Add<TableBasket>();
        // Beside the model and not below it: the clips shrink and hide the model, while this
        // point, the target for cleaned screws, keeps its place and size.
        return basket.AddChild("inside", Place(new(0, 0.3f, 0), 0.8f)).Transform;
    }

    static Particles AddBurst(SceneObject slot)
    {
        var burst = slot.AddChild("burst", Place(new(0, 1.6f, 0)));
        // Built switched off, so nothing flies until the owner turns it on. The whole burst of 26
        // leaves at time 0, and ParticleEnd.Hide switches it off again at the end.
        burst.SetActive(false);
        return burst.Add<Particles>(fx =>
        {
            (fx._duration, fx._bursts, fx._end) = (0.1f, [new(0, 26)], ParticleEnd.Hide);
            (fx._life, fx._speed, fx._size, fx._angle, fx._spin) = (new(0.35f, 0.7f), new(3, 7), new(0.2f, 0.55f), new(0, 360), new(-180, 180));
            (fx._gravity, fx._drag, fx._sprites) = (new(0, -6, 0), 1.5f, [Art.Sprite("particle-star"), Art.Sprite("sparkle")]);
            fx._sizeOverLife = Curve.Line(0, 1, 1, 0);
        });
    }

    /// <summary>What a full box leaves behind on its way out.</summary>
    static void AddStars(SceneObject shell)
    {
        // Part of the shell, so the stars go along with the leaving box. box_move turns them on at
        // 0.38, shortly before the lid and body come to rest at 0.4.
        var stars = shell.AddChild("stars", Place(new(0, 1.8f, 0)));
        stars.SetActive(false);
        stars.Add<Particles>(fx =>
        {
            (fx._duration, fx._bursts, fx._end) = (0.1f, [new(0, 22)], ParticleEnd.Hide);
            (fx._life, fx._speed, fx._size, fx._angle, fx._spin) = (new(0.2f, 0.36f), new(8, 18), new(0.4f, 0.9f), new(0, 360), new(-240, 240));
            (fx._gravity, fx._drag, fx._sprites) = (new(0, 0, -9), 2.5f, [Art.Sprite("particle-star")]);
            (fx._colors, fx._sizeOverLife) = (new(new(0, Color.Hex("#FFD23E")), new(1, Color.Hex("#FFF3B8"))), Curve.Line(0, 1, 1, 0));
        });
    }

    /// <summary>
    /// The width sets the distances: 96 for a box puts the clock at (44, 40) and the tip at height
    /// 88, 60 for a hole puts them at (26, 22) and 70.
    /// </summary>
    static LimitedBoosterTimer AddTimer(SceneObject parent, EPropType booster, float width)
    {
        var timer = parent.AddChild("timer", Facing(1.6f));
        var button = timer.AddChild("clock", RectTransform.At(width / 2 - 4, width / 2 - 8, 34, 34));
        button.Add<Image>(image => image._sprite = Art.Sprite("clock"));
        var tip = timer.AddChild("tip", RectTransform.At(0, width / 2 + 40, 130, 54));
        tip.Add<Image>(image => image._sprite = Art.Sprite("tooltip"));
        tip.Add<Animator>(animator => animator._controller = Art.Once(TipStates));
        var label = AddLabel(tip, "time", "", 0, 0, 116, 40, 26);
        (label._color, label._outline) = (Color.Hex("#2B3A6B"), 0);
        return timer.Add<LimitedBoosterTimer>(component =>
            (component._propType, component._btnTimer, component._aniTimer, component._lblTimer) = (booster, button.Add<Button>(), tip.Add<AniWrapper>(), label));
    }

    /// <summary>
    /// Index i becomes screw type i + 1, the same count from 1 that ScrewTemplates.Skin uses.
    /// ScrewColors.All and ScrewSlot.OfColors are read with one index, so they must agree in order,
    /// and a colour without a slot would fail here.
    /// </summary>
    static ScrewLibrary MakeLibrary() => new()
    {
        _screwDatas = [.. ScrewColors.All.Select((color, i) => new ScrewData
        {
            screwType = (EScrewType)(i + 1),
            boxIcon = Dress($"box {i + 1}", color, 0, ScrewSlot.OfColors[i]),
            coverIcon = Dress($"lid {i + 1}", color, 0.05f),
        })],
        _chaseBoosterData = new() { boosterPrefab = Art.Once(Chase.ChaseThemes.Collectible).Root },
    };

    /// <summary>The surface of a box: its colour, lighter towards the top, and in the holes the slot of its screws.</summary>
    static Sprite Dress(string name, Color color, float light, ScrewSlot? slot = null)
    {
        // Without a slot, as for lids, just a gradient is painted and 64 pixels do; the shapes of
        // the slots get 160.
        var size = slot == null ? 64 : 160;
        // A lid with light 0.05 runs from 15 percent white at the top to 5 at the bottom, a box
        // with 0 from 10 percent to the pure colour.
        var (top, bottom) = (Color.Lerp(color, Color.White, light + 0.1f), Color.Lerp(color, Color.White, light));
        var paint = new Artwork(name, size, size, Paint, scale: 1, repeats: true);
        return Sprite.Of(Texture.FromPng(name, paint.Width, paint.Height, paint.ToPng(), paint.Repeats));

        void Paint(Painter p)
        {
            p.Fill(Shapes.Box(0, 0, size, size), top.ToSkia(), bottom.ToSkia());
            if (slot == null)
                return;
            // Pixels for one model unit, along each side of the box.
            var unit = new Vector2(size) / TableModels.BoxSize;
            foreach (var hole in TableModels.BoxHoles)
            {
                // Rows of an image count downwards, hence the minus for y. A hole at (0, 0) lands
                // at (80, 80).
                var (x, y) = (size / 2 + hole.X * unit.X, size / 2 - hole.Y * unit.Y);
                // The recess has to come first, as the slot is painted over it, mixed four fifths
                // of the way to the colour of the box.
                p.Fill(Shapes.Circle(x, y, TableModels.BoxHoleRadius * unit.X), TableModels.Recess.ToSkia());
                p.Fill(slot.Draw(x, y, unit.X * 0.78f), Color.Lerp(TableModels.Recess, color, 0.8f).ToSkia());
            }
        }
    }

    /// <summary>
    /// Each call makes a material of its own, so a change to one model's material does not reach
    /// the others.
    /// </summary>
    static MeshRenderer AddModel(SceneObject parent, string name, string mesh, string color, Vector3 place) =>
        parent.AddChild(name, Place(place)).Add<MeshRenderer>(r => (r._mesh, r._materials) = (Art.Mesh(mesh), [Plastic(color)]));

    // The flat tops all mirror the same spot of the room; a full shine would bleach them.
    static Material Plastic(string color)
    {
        var plastic = new Material("plastic", Color.Hex(color));
        plastic.Set("shine", 0f);
        plastic.Set("rim", 1.6f);
        return plastic;
    }

    /// <summary>
    /// A rectangle of the interface, counted in design units. It looks straight at the player, high enough to be clear of
    /// the bench, and is seen in the middle of its parent.
    /// </summary>
    static RectTransform Facing(float height) => new()
    {
        _anchoredPosition = new(0, height),
        _position = new(0, height, -height * MathF.Tan((90 + Lean) * MathF.PI / 180)),
        _rotation = s_toPlayer,
        _scale = new(1 / (Size * 1.5f)),
        _sizeDelta = new(100),
    };

    static Button AddButton(SceneObject parent, string name, string picture, float width, float height) => AddButton<Button>(parent, name, picture, width, height);

    /// <summary>
    /// The type parameter lets AddLocks ask for an IAPRVButton with the same layout. Facing scales
    /// by 1 / (33 × 1.5) below a bench scaled by 33, so sizes appear at two thirds: a width of 84
    /// on a box shows as 56 design units.
    /// </summary>
    static T AddButton<T>(SceneObject parent, string name, string picture, float width, float height) where T : Button, new()
    {
        var place = Facing(1.4f);
        place._sizeDelta = new(width, height);
        var button = parent.AddChild(name, place);
        button.Add<Image>(image => image._sprite = Art.Sprite(picture));
        return button.Add<T>();
    }

    /// <summary>
    /// The child takes the name of its picture, and LockStates finds "lock" and "lock-open" that
    /// way, so renaming a picture breaks those paths. Being untouchable, it leaves the touch to the
    /// button below it.
    /// </summary>
    static void AddPicture(SceneObject parent, string picture, float x, float y, float width, float height) =>
        parent.AddChild(picture, RectTransform.At(x, y, width, height)).Add<Image>(image => (image._sprite, image._keepsAspect, image._isTouchable) = (Art.Sprite(picture), true, false));

    /// <summary>
    /// Coin and number together reach from -36 to 42, about the middle of the button. The label is
    /// returned so that the queue or box can hold it as its price text.
    /// </summary>
    static Text AddPrice(SceneObject parent, float y)
    {
        AddPicture(parent, "coin", -22, y, 28, 28);
        return AddLabel(parent, "price", "100", 14, y, 56, 32, 26);
    }

    /// <summary>
    /// Wrapping is off, so a text too long for its width has only the room between its size and 14
    /// to shrink.
    /// </summary>
    static Text AddLabel(SceneObject parent, string name, string text, float x, float y, float width, float height, float size) =>
        parent.AddChild(name, RectTransform.At(x, y, width, height)).Add<Text>(label =>
        {
            (label._value, label._font, label._fontSize, label._smallestSize, label._wraps) = (text, Art.Font("heavy"), size, 14, false);
            (label._outline, label._outlineColor) = (3, Color.Hex("#22305C"));
        });

    /// <summary>
    /// Sets no rotation, so whatever is placed with it leans along with the bench; rectangles meant
    /// to be read take Facing instead.
    /// </summary>
    static Transform Place(Vector3 position, float scale = 1) => new() { _position = position, _scale = new(scale) };
}
