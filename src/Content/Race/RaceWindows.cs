/*
 * Packs three windows of the level race into the bundle "Activity". Race builds the main one: five
 * lanes from AddLane under a podium with three prizes, of which the middle lane is the player's
 * and the others go to the bots. AddSky makes the framed night behind the invitation's rockets and
 * behind the lanes, and cuts off what reaches beyond it. The lanes' measures, the sky's size and
 * the distance to fly derive from the same constants, so they must change together.
 */
using Game;
using Runtime;

namespace Content;

/// <summary>The windows of the level race: the invitation, the rockets below their prizes, and the rules.</summary>
sealed class RaceWindows : IBundleAuthor
{
    const float SkyWidth = 590, SkyHeight = 900;
    /// <summary>
    /// Five lanes and four gaps leave a margin of 8 on each side: (590 - 16 - 24) / 5 = 110 for a
    /// lane.
    /// </summary>
    const float LaneHeight = 606, LaneGap = 6, LaneWidth = (SkyWidth - 16 - 4 * LaneGap) / 5;

    /// <summary>Who has finished stands across the line.</summary>
    const float Beyond = 34;

    /// <summary>The player's is in the middle.</summary>
    const int Player = 2;

    /// <summary>
    /// A color's index is its lane's, from left to right. There must be five, as LaneWidth and the
    /// offsets in AddLane count on it, and the player, at index 2, flies the green one.
    /// </summary>
    static readonly Paint[] s_rockets = [Paint.Red, Paint.Purple, Paint.Green, Paint.Orange, Paint.Blue];

    /// <summary>From the first place to the third, as they open later.</summary>
    static readonly (string Chest, float X, float Y)[] s_prizes = [("chest-purple", 0, -77), ("chest-gold", -182, -113), ("chest-blue", 182, -127)];

    public void Pack(Package package)
    {
        var bundle = package.Bundle("Activity");
        bundle.AddTemplate("rocketPopupView", Invitation());
        bundle.AddTemplate("rocketGameView", Race());
        bundle.AddTemplate("raceTipView", Rules());
    }

    static SceneObject Invitation()
    {
        var window = WindowFrame.Popup("rocketPopupView");
        window.AddBackdrop();
        var panel = window.AddPanel(picture: "panel-purple");
        // The title, like the words below, starts empty and is handed to the view.
        var title = panel.AddRibbon("");
        var close = panel.AddClose();
        var sky = AddSky(panel, 512, 370);
        sky.AddRays(820, Color.Hex("#FFE9A0").WithAlpha(0.7f));
        // The green rocket is added last and is the largest, so it stands before the two others.
        foreach (var (paint, x, y, size) in new[] { (Paint.Red, -160f, -50f, 190f), (Paint.Blue, 160f, -62f, 190f), (Paint.Green, 0f, -8f, 250f) })
            sky.AddSpot(x, y).AddPicture(paint.Of("racer"), size);
        // Each face sits 12 above its rocket's middle: -50 gives -38 and -62 gives -50.
        foreach (var (face, x, y, size) in new[] { ("avatar-fox", -160f, -38f, 76f), ("avatar-panda", 160f, -50f, 76f) })
            sky.AddSpot(x, y).AddPortrait(size).Picture._sprite = Art.Sprite(face);
        // The portrait in the middle is the player's own, so UIUserAvatar gets its images, while
        // the two others keep fixed faces.
        var (picture, frame) = sky.AddSpot(0, 8).AddPortrait(102);
        sky.Add<UIUserAvatar>(avatar => (avatar._img_avatar, avatar._img_frame) = (picture, frame));
        var words = panel.AddText("", 32, 500);
        var time = panel.AddRow(56).AddTimer(width: 200);
        var answers = panel.AddRow(120, 26);
        var tip = answers.AddRoundButton("sign-info", Paint.Blue, 104);
        var join = answers.AddButton("Join!", width: 330, height: 120).Invite();
        window.Add<RocketPopupView>(view =>
        {
            (view._lbl_rocket_title, view._lbl_rocket_desc, view._lbl_sky_time) = (title, words, time);
            (view._btn_close, view._btn_tip, view._btn_join) = (close, tip, join);
        });
        return window;
    }

    static SceneObject Race()
    {
        var window = WindowFrame.Popup("rocketGameView");
        window.AddBackdrop();
        var panel = window.AddPanel(680, picture: "panel-purple");
        panel.Get<ColumnLayout>()!._spacing = 18;
        // So tall that its ribbon would touch the upper edge of the screen.
        ((RectTransform)panel.Transform)._anchoredPosition.Y -= 24;
        panel.AddRibbon("Level Race");
        var close = panel.AddClose();
        var tip = panel.AddFree("info", RectTransform.At(Alignment.UpperLeft, -10, 42, 80, 85)).MakeRound("sign-info", Paint.Blue);
        // The additions make up for the recess's border, 11 + 11 across and 12 + 11 in height, so
        // the inside measures just 590 by 900.
        var sky = AddSky(panel, SkyWidth + 22, SkyHeight + 23);
        sky.AddFree("podium", RectTransform.At(Alignment.Upper, 0, -96, 560, 128)).Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("race-podium"), false));
        sky.AddFree("finish", RectTransform.At(Alignment.Lower, 0, LaneHeight + 28, SkyWidth, 42)).Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("race-finish"), false));
        var lanes = s_rockets.Select((color, i) => AddLane(sky, color, i)).ToArray();
        // Beside the sky, which would cut off what they tell.
        var prizes = sky.Transform.Parent!.Object;
        // The order of s_prizes becomes the order of the boxes, so the first box is the winner's.
        RewardBox[] boxes = [.. s_prizes.Select(prize => prizes.AddSpot(Alignment.Upper, prize.X, prize.Y).AddRewardBox(prize.Chest, 112))];
        var words = panel.AddChild("words", RectTransform.At(0, 0, 570, 44));
        // The strip asks for a height of 44 itself, since its two texts lie in the same place and
        // do not stack.
        words.Add<LayoutElement>(element => element._preferred = new(-1, 44));
        var description = words.AddText("", 30, 570);
        var end = words.AddTitle("This race is over!", 36, 570, Paint.Purple.Edge()).Object;
        var clock = panel.AddRow(56);
        var time = clock.AddTimer(width: 200);
        // The confetti has a parent of its own, so the view can handle it as one object.
        var confetti = window.AddChild("place fx", RectTransform.Filling());
        confetti.AddConfetti();
        // The bots are the lanes 0, 1, 3 and 4 in this order. The distance is the lane's own plus
        // 34, which carries a finished rocket across the line.
        window.Add<RocketGameView>(view =>
        {
            (view._btn_close, view._btn_tip, view._boxes) = (close, tip, boxes);
            (view._player, view._bots, view._distance) = (lanes[Player], [.. lanes.Where((_, i) => i != Player)], RocketLanes.Distance(LaneHeight) + Beyond);
            (view._lbl_level_desc, view._img_end_tip, view._clock, view._lbl_end_time, view._fx_place) = (description, end, clock, time, confetti);
        });
        return window;
    }

    static RocketItem AddLane(SceneObject sky, Paint color, int index)
    {
        // The place has no size and marks the lane's middle. The offsets are (index - 2) * 116,
        // thus -232, -116, 0, 116 and 232, and the height is 44 + 303 = 347 above the sky's lower
        // edge.
        var place = sky.AddFree("place", RectTransform.At(Alignment.Lower, (index - 2) * (LaneWidth + LaneGap), 44 + LaneHeight / 2, 0, 0));
        var lane = place.AddRocketLane(color, LaneWidth, LaneHeight);
        // Bots keep the lane as it was made; only the player's gets the lighter ground, the green
        // name, the timing and the sound below.
        if (index != Player)
            return lane;
        lane.Object.Get<Image>()!._color = Color.White.WithAlpha(0.3f);
        lane.nameTxt._color = Color.Hex("#66FF4D");
        (lane._delay, lane._flySeconds) = (0.7f, 1.5f);
        lane._fire.Add<ZynAudio>(audio => audio._clip = Art.Clip("swoosh"));
        return lane;
    }

    /// <summary>A recess through which the night is seen.</summary>
    static SceneObject AddSky(SceneObject panel, float width, float height)
    {
        var frame = panel.AddPart("sky", width, height);
        frame.Add<Image>(image => image._sprite = Art.Sprite("panel-stage"));
        var window = frame.AddChild("window", RectTransform.Filling(11, 12, 11, 11));
        // The mask cuts off the night and all that callers add, since they receive this inner
        // window and not the frame.
        window.Add<Mask>();
        // The picture stands on the lower edge and keeps its proportion: at a width of 512 it is
        // about 1108 high, so a recess of 370 shows only its lowest part.
        window.AddChild("night", RectTransform.At(Alignment.Lower, 0, 0, width, width * 2.165f)).Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("background-night"), false));
        return window;
    }

    static SceneObject Rules()
    {
        var window = WindowFrame.Popup("raceTipView");
        window.AddBackdrop();
        var panel = window.AddPanel();
        panel.AddRibbon("How it works", Paint.Blue);
        // The returned list is not needed, because each step names its picture.
        panel.AddSteps(
            ("rocket", "Each main level that you win lifts your rocket."),
            ("target", "Get to the finish before the others do."),
            ("chest-purple", "The first three win a chest!"));
        var start = panel.AddButton("Got it!");
        window.Add<RaceTipView>(view => view._btn_start = start);
        return window;
    }
}
