/*
 * Builds what the player touches during a level and stores the handles in the LevelView that is
 * passed in. LevelScreen.Make calls AddZoom and then AddBoosters while it is still filling that
 * view; nothing here reacts to input, it only creates objects and sets fields. AddBoosters makes
 * the row that the three boosters share, then the hammer's tip and the broom, which both start
 * hidden. All three boosters come from the same private method, so a change there alters each of
 * them.
 */
using Game;
using Toolbox;

namespace Content;

/// <summary>What the player uses in a level: three boosters and the zoom.</summary>
static class LevelControls
{
    /// <summary>From one booster to the next.</summary>
    public const float Apart = 172;

    public static void AddBoosters(LevelView view, SceneObject bottom, SceneObject messages)
    {
        // Has to exist before the three calls below, because the local AddBooster hangs each
        // button on it.
        view._plGroup = bottom.AddSpot(Alignment.Lower, 0, 100);
        view._addHole = AddBooster(-1, EPropType.kAddHole, "hammer", "Hammer", "Prop_Hole_Reward");
        view._refresh = AddBooster(0, EPropType.kRefresh, "shuffle", "Shuffle", "Prop_Refresh_Reward");
        view._cleanScrews = AddBooster(1, EPropType.kCleanScrews, "broom", "Sweep", "Prop_Clean_Reward");
        view._scaleOneHole = view._plGroup.AddChild("last hole", RectTransform.At(0, 0, 0, 0)).Add<PropScaleTutorial>(hint => hint._toScale = 1.12f);
        view._bgTryProp = messages.AddMessage("try", "Boosters clear screws out of your way!", "hint-bulb").Panel.Add<ShowTimer>();
        AddHammerTip(view, bottom);
        AddBroom(view, messages);

        // The place counts from the middle of the row: -1, 0 and 1 times 172 put the boosters at x
        // = -172, 0 and 172. As each body is 140 wide, 32 units stay free between neighbours.
        BoosterButton AddBooster(int place, EPropType type, string picture, string name, string product) =>
            LevelControls.AddBooster(view._plGroup.AddSpot(place * Apart, 0), type, picture, name, product);
    }

    public static void AddZoom(LevelView view, SceneObject side, SceneObject screen)
    {
        // Width of the bar before its turn by 90 degrees, and so its height on the screen. The
        // buttons are not children of the bar and do not turn with it; their places come from half
        // the length: 105 + 56 = 161 for plus, -161 for minus and -227 for the reset below it.
        const float length = 210;
        view._plZoom = side.AddFree("zoom", RectTransform.At(Alignment.Right, -3, 168, 54, 440));
        var bar = view._plZoom.AddChild("bar", new RectTransform { _sizeDelta = new(length, 26), _rotation = Angles.FromEuler(0, 0, 90) });
        view._sdrZoom = bar.AddSlider(length);
        view._btnBig = view._plZoom.AddSpot(0, length / 2 + 56).AddRoundButton("sign-plus", size: 54);
        view._btnSmall = view._plZoom.AddSpot(0, -length / 2 - 56).AddRoundButton("sign-minus", size: 54);
        view._btnMiddle = view._plZoom.AddSpot(0, -length / 2 - 122).AddRoundButton("sign-refresh", Paint.Purple, 54);

        var title = screen.AddFree("zoom title", RectTransform.At(0, 190, 0, 0)).AddChild("words", RectTransform.At(0, 0, 400, 80));
        title.SetActive(false);
        // The group lets touches through, so a drag that starts on the words still reaches what
        // lies beneath them.
        view._plZoomTit = title.Add<CanvasGroup>(group => group._blocksTouches = false);
        view._lblBigTit = title.AddTitle("Closest!", 60, 400).Object;
        view._lblSmallTit = title.AddTitle("Widest!", 60, 400).Object;
    }

    static BoosterButton AddBooster(SceneObject place, EPropType type, string picture, string name, string product)
    {
        // What pulses; a press moves the button in it.
        var body = place.AddPart("booster", 140, 140);
        // Sits on the body rather than on the button, so the lock, the name and the marks in the
        // corner pulse along with it.
        var hint = body.Add<PropScaleTutorial>();
        var item = body.AddPart("button", 128, 122);
        item.Add<Image>(image => image._sprite = Art.Sprite("button-blue"));
        // Holds the picture of the usable booster, as the group "lock" below holds that of the
        // locked one. Both are built active and go to PropUnlockWrapper as a pair.
        var normal = item.AddFree("normal", RectTransform.Filling());
        var icon = normal.AddSpot(0, 8).AddPicture(picture, 92);
        var button = item.AddClick();
        item.Add<VsqPurchaseInfo>(info => (info._uiSource, info._uiName, info._isSingle, info._saleDescription, info._itemType) =
            (VsqSource.main_level, product, true, product, "booster"));

        var locked = body.AddFree("lock", RectTransform.Filling());
        locked.AddSpot(0, 10).AddPicture("lock", 74);
        // Has the same place, y = -68, as the booster's name in the next line, so the two cover
        // each other when both show. The name is a child of the body and not of "normal"; hiding
        // that group leaves it visible.
        var level = locked.AddHeadline("", 24, Paints.Night, RectTransform.At(0, -68, 140, 34));
        var label = body.AddHeadline(name, 26, Paints.Night, RectTransform.At(0, -68, 140, 36)).Object;
        // The ring with the number, the empty mark and the plus share the corner at (46, 44).
        // BoosterButton gets all three as separate objects, so each can be switched alone.
        var (ring, number) = AddMark("button-round-green", "");
        var (empty, _) = AddMark("badge", "!");
        var plus = body.AddFree("more", RectTransform.At(46, 44, 52, 55));
        plus.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("button-round-green"), false));
        plus.AddSpot(0, 2).AddPicture("sign-plus", 38);
        var video = body.AddSpot(0, -64).AddPicture("sign-video", 46).Object;

        // The picture is where things meant for this booster arrive. The first key joins the enum
        // value as text, for instance "kRefresh", so renaming a value of EPropType changes the
        // key.
        body.Receive(icon.Object, [PropViewPopup.TargetId + type, .. RewardData.KeysOf(type)]);
        var wrapper = place.Add<PropUnlockWrapper>(w =>
            (w._propType, w._btnProp, w._propIcon, w._objNormal, w._objLock, w._lblUnlockLv) = (type, button, icon, normal, locked, level));
        return place.Add<BoosterButton>(b =>
        {
            (b._unlock, b._hint, b._ring, b._number) = (wrapper, hint, ring, number);
            (b._emptyMark, b._buyMark, b._name, b._video) = (empty, plus, label, video);
        });

        (SceneObject Mark, Text Number) AddMark(string sprite, string text)
        {
            var mark = body.AddFree("mark", RectTransform.At(46, 44, 54, 57));
            mark.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite(sprite), false));
            return (mark, mark.AddHeadline(text, 29, Paint.Green.Edge(), RectTransform.Filling(4, 10, 4, 4)));
        }
    }

    /// <summary>In place of the boosters, while the hammer waits for its piece.</summary>
    static void AddHammerTip(LevelView view, SceneObject bottom)
    {
        var tip = view._bgTitHammer = bottom.AddFree("hammer", RectTransform.At(Alignment.Lower, 0, 46, 640, 118));
        tip.SetActive(false);
        // The group in the next line goes with the fade of these motions, as in
        // LevelScreen.AddMessage. Unlike there it keeps its default for touches, since the tip has
        // a button to press.
        tip.Add<Animator>(animator => animator._controller = Art.Once(LevelMotions.OfMessages));
        tip.Add<CanvasGroup>();
        tip.Add<Image>(image => image._sprite = Art.Sprite("card-yellow"));
        tip.AddSpot(Alignment.Left, 70, 6).AddPicture("hammer", 116).Object.Add<Animator>(animator => animator._controller = Art.Once(LevelMotions.OfBreathing));
        var text = tip.AddChild("text", RectTransform.Filling(140, 16, 110, 8)).AddText("Pick a piece to unscrew", 32, 380);
        text.Rect._sizeDelta = new(390, 90);
        view._btnCloseHammer = tip.AddSpot(Alignment.Right, -58, 5).AddRoundButton("sign-close", Paint.Red, 80);
    }

    static void AddBroom(LevelView view, SceneObject messages)
    {
        var broom = messages.AddFree("sweep", RectTransform.At(-600, -72, 190, 190));
        broom.SetActive(false);
        // Lifts the broom over the play table, which would otherwise cover it during the sweep.
        broom.AddCanvasOverTable();
        broom.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("broom"), false));
        view._plCleanScrews = (RectTransform)broom.Transform;
    }
}
