/*
 * Builds the lobby's home screen and returns its LobbyView with two places that others fill, for
 * offers and for the shop's badge. Fill divides the screen into a top and a foot, which Motions
 * slides in from opposite edges, and puts the room's confetti and ribbon beside them. AddAvatar,
 * AddBoosters and AddStart make the larger pieces, binding their own components or returning what
 * the view needs. The screen is left inactive, and LobbyScreen calls Fill while it puts the lobby
 * together.
 */
using Game;
using Toolbox;

namespace Content;

/// <summary>The lobby's first screen: what the player has above, the way into the next level below, and the room between them.</summary>
static class HomeScreen
{
    /// <summary>
    /// The clips in Motions find the two halves by these names.
    /// </summary>
    const string Top = "top", Foot = "foot";

    /// <summary>
    /// The order decides the places: the first two go to the left of the start button and the third
    /// to the right, above the win streak.
    /// </summary>
    static readonly (EPropType Type, string Picture)[] s_boosters =
        [(EPropType.kAddHole, "hammer"), (EPropType.kCleanScrews, "broom"), (EPropType.kRefresh, "shuffle")];

    /// <returns>The view, and the places of what is sold, which come and go with it.</returns>
    public static (LobbyView View, Transform Offers, Transform ShopWidget) Fill(SceneObject place, ScreenSlider slider)
    {
        var screen = place.AddChild("home screen", RectTransform.Filling());
        screen.SetActive(false);
        var page = screen.AddPage(slider, (int)ELobbyContentId.Home, Art.Once(Motions));

        // Top and foot each fill the whole screen, so their contents keep to its edges while a
        // clip moves a half as one piece.
        var top = screen.AddChild(Top, RectTransform.Filling());
        AddAvatar(top);
        top.AddSpot(Alignment.UpperLeft, 262, -62).AddPropCounter(EPropType.kGold, "coin", 210);
        var settings = top.AddSpot(Alignment.UpperRight, -66, -64).AddRoundButton("sign-settings", Paint.Blue, 88);

        top.AddSpot(Alignment.Upper, 0, -166).AddThemeGate();

        // Badges have their face above their middle, and a dot on its corner.
        var shop = top.AddSpot(Alignment.UpperRight, -186, -76);
        // Anchor and pivot are both the upper left corner, so the scale shrinks or enlarges it
        // from there and the margin stays. A height of 430 takes three cells of 140, and a width
        // of 400 three columns of 128.
        var offers = top.AddChild("offers", new RectTransform { _anchorMin = new(0, 1), _anchorMax = new(0, 1), _pivot = new(0, 1), _anchoredPosition = new(2, BadgeColumns.LobbyLeftEnd), _sizeDelta = new(400, 430), _scale = new(BadgeColumns.LobbyScale) });
        // Like the badges above them: what finds no room begins another column.
        offers.Add<GridLayout>(grid => (grid._cellSize, grid._startAxis, grid._childAlignment) = (new(128, 140), LayoutAxis.Vertical, Alignment.UpperLeft));

        var foot = screen.AddChild(Foot, RectTransform.Filling());
        // The start buttons, the boosters and the level bar hang on this point, 150 + 106 = 256
        // above the lower edge, so they move together and stay clear of the tabs.
        var way = foot.AddSpot(Alignment.Lower, 0, LobbyScreen.BarHeight + 106);
        AddBoosters(way);
        var progress = way.AddSpot(0, 166).AddLevelBar(520, isClickable: true);
        var (start, startLabel) = AddStart(way, Paint.Green);
        // A holder in the same place as the green button, so the purple one covers it exactly.
        // Both are left active here; the view gets the holder to switch the purple button and its
        // ribbon as one.
        var hard = way.AddChild("hard", RectTransform.At(0, 0, 0, 0));
        var (hardStart, hardStartLabel) = AddStart(hard, Paint.Purple);
        var warning = hardStart.Object.AddFree("warning", RectTransform.At(Alignment.Upper, 0, 42, 210, 66));
        warning.Add<Image>(image => image._sprite = Art.Sprite("ribbon"));
        warning.AddHeadline("Hard", 30, Paint.Red.Edge(), RectTransform.Filling(40, 16, 40, 6));

        // Kept off until a room is finished. The ribbon is its child, so one switch brings both
        // the confetti and the words, and the ribbon's clip can't run out unseen before that.
        var confetti = screen.AddChild("room fx", RectTransform.Filling());
        confetti.SetActive(false);
        confetti.AddConfetti();
        var finished = AddCongratulation(confetti);
        var flights = foot.AddSpot(Alignment.Lower, 0, 620);
        // The three lie on one point until something moves them. ToList makes them at once, and
        // once only.
        var rewards = Enumerable.Range(0, 3).Select(i => flights.AddReward(width: 130)).ToList();
        var lobby = screen.Add<LobbyView>(view =>
        {
            (view._page, view._settingsButton, view._flyRewards) = (page, settings, rewards);
            (view._roomFx, view._finishedRoomLabel) = (confetti, finished);
            (view._startButton, view._startLevelLabel, view._levelProgressBar) = (start, startLabel, progress);
            (view._hardStartContainer, view._hardStartButton, view._hardStartLevelLabel) = (hard, hardStart, hardStartLabel);
        });
        // LobbyScreen gives the offers' place to the sheet as both its top left and its middle
        // left, so what is put in either shares this one grid.
        return (lobby, offers.Transform, shop.Transform);
    }

    static void AddAvatar(SceneObject top)
    {
        // The portrait below has the same 108 as this place, so that the picture and the area that
        // takes touches cover each other.
        var place = top.AddChild("avatar", RectTransform.At(Alignment.UpperLeft, 14, -12, 108, 108));
        place.Add<TouchArea>();
        var (picture, frame) = place.AddPortrait(108);
        var profile = place.AddClick();
        place.Add<UIUserAvatar>(avatar => (avatar._img_avatar, avatar._img_frame, avatar._btn_profit) = (picture, frame, profile));
    }

    /// <summary>What the player brings into the level, on both sides of the way there.</summary>
    static void AddBoosters(SceneObject way)
    {
        for (var i = 0; i < s_boosters.Length; i++)
        {
            // The type goes both to the reward keys and to the PropItem, so the slot that receives
            // a reward is also the one that counts it.
            var (type, picture) = s_boosters[i];
            var slot = AddSlot(i);
            var icon = slot.AddSpot(-18, 2).AddPicture(picture, 70);
            var count = slot.AddHeadline("0", 34, Paints.Night, RectTransform.At(32, 0, 44, 48));
            slot.Receive(icon.Object, RewardData.KeysOf(type));
            slot.Add<PropItem>(item => (item._propType, item._countTxt, item._propImg) = (type, count, icon));
        }
        // These are never counted: the player has them as long as they win.
        var streak = AddSlot(s_boosters.Length);
        // The streak takes the place after the last booster, number 3: on the right, below the
        // third.
        streak.AddSpot(-26, 2).AddPicture("xray-glasses", 58);
        var wins = streak.AddHeadline("", 25, Paints.Night, RectTransform.At(24, 0, 44, 48));
        // The check stands almost where the number of wins does, at 28 against 24, so the two are
        // not readable together.
        var active = streak.AddSpot(28, 0).AddPicture("check", 40).Object;
        streak.Add<WinStreakCounter>(counter => (counter._wins, counter._active) = (wins, active));

        SceneObject AddSlot(int i)
        {
            // Slots 0 and 1 stand on the left and the later ones on the right, even above odd: 0
            // is (-286, 42), 1 is (-286, -44), 2 is (286, 42), 3 is (286, -44). There is room for
            // four; number 4 would fall on number 2.
            var slot = way.AddSpot(i < 2 ? -286 : 286, i % 2 == 0 ? 42 : -44).AddPart("booster", 112, 82);
            slot.Add<Image>(image => image._sprite = Art.Sprite("resource-bar"));
            return slot;
        }
    }

    /// <summary>
    /// One paint chooses both the button's picture and the edge of its words, so the two starts
    /// differ in nothing else. The level's label is returned for the view to write in.
    /// </summary>
    static (Button Button, Text Level) AddStart(SceneObject place, Paint paint)
    {
        var button = place.AddPart("start", 400, 156);
        button.Add<Image>(image => image._sprite = Art.Sprite(paint.Of("button")));
        button.AddHeadline("Play", 64, paint.Edge(), RectTransform.At(0, 26, 360, 84));
        var level = button.AddHeadline("Level 1", 34, paint.Edge(), RectTransform.At(0, -30, 340, 48));
        return (button.AddClick().Invite(), level);
    }

    /// <summary>A ribbon over the room, which goes by itself.</summary>
    static Text AddCongratulation(SceneObject place)
    {
        var ribbon = place.AddFree("congratulation", RectTransform.At(Alignment.Upper, 0, -284, 536, 118));
        ribbon.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("ribbon-green"), false));
        ribbon.Add<Animator>(animator => animator._controller = Art.Once(Congratulation));
        return ribbon.AddHeadline("", 42, Paint.Green.Edge(), RectTransform.Filling(56, 34, 56, 14));
    }

    /// <summary>
    /// It grows for 0.35 s, stands until 3 s and has shrunk to a hundredth at 3.25 s. With a single
    /// state and no trigger, it plays as soon as the ribbon becomes active.
    /// </summary>
    static AnimatorController Congratulation() => new AnimatorController("finished room").State(new AnimationClip("shown")
        .Scale("", new(0, 0.01f), new(0.35f, 1, Ease.OutBack), new(3f, 1), new(3.25f, 0.01f, Ease.InBack)).KeepRest());

    /// <summary>
    /// On the way in, the foot's second key holds it 300 below for 0.1 s, so it follows the top. On
    /// the way out the fade ends at 0.25 s, before the halves stop at 0.3 s, so their last position
    /// isn't seen.
    /// </summary>
    static AnimatorController Motions() => new AnimatorController("home screen motions")
        .State(new AnimationClip("Idle"))
        .On("Appear", new AnimationClip("Appear")
            .Fade("", new(0, 0), new(0.2f, 1))
            .Move(Top, new(0, new(0, 180, 0)), new(0.4f, default, Ease.OutBack))
            .Move(Foot, new(0, new(0, -300, 0)), new(0.1f, new(0, -300, 0)), new(0.5f, default, Ease.OutBack)))
        .On("Hide", new AnimationClip("Hide")
            .Fade("", new(0, 1), new(0.25f, 0))
            .Move(Top, new(0, default), new(0.3f, new(0, 220, 0), Ease.InQuad))
            .Move(Foot, new(0, default), new(0.3f, new(0, -420, 0), Ease.InQuad))
            .KeepRest())
        .Go("", "Idle", "Idle");
}
