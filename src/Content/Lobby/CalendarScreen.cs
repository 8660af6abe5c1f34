/*
 * Builds the calendar screen as a tree of scene objects and ties its parts to the CalendarView
 * that Fill returns. Fill lays out the panel, the grid of days, the bar with its rewards and the
 * foot with its buttons; AddDay, AddReward and AddVideo make the composite pieces and return them
 * already bound. The screen is made inactive, and nothing here fills in a real month: that is left
 * to whoever drives the view. Motions and RewardMotions animate children that they find by name.
 */
using Game;
using Toolbox;

namespace Content;

/// <summary>The lobby's screen of challenges: a page of the calendar, with the rewards for won days below it.</summary>
static class CalendarScreen
{
    const float CellWidth = 82, CellHeight = 77, Gap = 6;
    /// <summary>
    /// Six rows hold the longest case: 31 days beginning in the last column take 6 + 31 = 37 cells,
    /// more than the 35 of five rows.
    /// </summary>
    const int Weeks = 6, Days = 7, Markers = 6;
    /// <summary>
    /// These name both the children and the paths in the clips below, so the two must stay the same
    /// or a clip finds nothing to move.
    /// </summary>
    const string Panel = "panel", Shine = "shine";

    public static CalendarView Fill(SceneObject place, ScreenSlider slider)
    {
        var screen = place.AddChild("calendar screen", RectTransform.Filling());
        screen.SetActive(false);
        var page = screen.AddPage(slider, (int)ELobbyContentId.Challenges, Art.Once(Motions));
        // Raised by half the tab bar, 75, so that the panel is centred in the room above the bar
        // and not in the whole screen.
        var panel = screen.AddChild(Panel, RectTransform.At(0, LobbyScreen.BarHeight / 2, 700, 1010));
        panel.Add<Image>(image => image._sprite = Art.Sprite("panel"));
        var month = panel.AddRibbon("January");
        var close = panel.AddClose();

        // One row more than Weeks, for the weekday letters: (82 + 6) × 7 = 616 wide and (77 + 6) ×
        // 7 = 581 high. Seven cells need just 610 with the gaps between them, so the seventh stays
        // in its row.
        var days = panel.AddChild("days", RectTransform.At(Alignment.Upper, 0, -70, (CellWidth + Gap) * Days, (CellHeight + Gap) * (Weeks + 1)));
        days.Add<GridLayout>(grid => (grid._cellSize, grid._spacing, grid._childAlignment) = (new(CellWidth, CellHeight), new(Gap), Alignment.Upper));
        // The letters must be added before the days: the grid places its children in order, and
        // these seven fill its first row, beginning with Sunday.
        foreach (var name in "SMTWTFS")
            days.AddChild("weekday", new RectTransform()).AddSpot(0, -12).AddText(name.ToString(), 30, CellWidth, Paints.Ink.WithAlpha(0.65f));
        // ToList makes the 42 cells now and once. A bare Select would add new cells whenever
        // somebody went through it.
        var cells = Enumerable.Range(0, Weeks * Days).Select(_ => AddDay(days)).ToList();

        // The last gift stands on its end.
        var bar = panel.AddSpot(Alignment.Upper, -26, -744).AddBar(Paint.Yellow, 510, 44);
        // The markers hang on the bar's fill and begin at one and the same point of it; nothing
        // here spreads them along the bar.
        var markers = Enumerable.Range(0, Markers).Select(_ => AddReward(bar.Fill.Object)).ToList();

        var foot = panel.AddSpot(Alignment.Lower, 0, 96);
        // Start, video and complete share this spot and the size 320 by 112, so they cover one
        // another unless the view shows one at a time.
        var start = foot.AddButton("Play", width: 320, height: 112);
        var video = AddVideo(foot);
        var complete = foot.AddButton("Well done!", Paint.Grey, width: 320, height: 112);
        complete._interactable = false;
        // A child of the screen and not of the panel, so the panel's scaling in the clips leaves
        // it alone.
        var flight = screen.AddSpot(0, 0).AddReward(width: 130);
        return screen.Add<CalendarView>(view =>
        {
            (view._page, view._monthLabel, view._calendarItems, view._progressFill, view._calendarRewards) = (page, month, cells, bar.Fill, markers);
            (view._closeButton, view._startButton, view._videoButton, view._completeButton, view._flyReward) = (close, start, video, complete, flight);
            view._calendarTransitionFinished._calls.Add(new() { Target = slider, Method = nameof(ScreenSlider.GoToScreen) });
        });
    }

    /// <summary>
    /// The layers go from back to front: blue card, larger yellow card, number, pale sheet, check.
    /// The pale sheet has to come after the number to veil it.
    /// </summary>
    static CalendarItem AddDay(SceneObject days)
    {
        var cell = days.AddChild("day", RectTransform.At(0, 0, CellWidth, CellHeight));
        var face = cell.AddChild("btn_item", RectTransform.Filling());
        face.Add<TouchArea>();
        AddFace("card-blue");
        var chosen = AddFace("card-yellow", larger: 8);
        var number = face.AddHeadline("1", 36, Paints.Night, RectTransform.Filling(6, 12, 6, 6));
        var later = AddFace("panel-inner");
        later.Get<Image>()!._color = Color.White.WithAlpha(0.75f);
        var won = face.AddSpot(16, -14).AddPicture("check", 52).Object;
        var button = face.AddClick();
        return cell.Add<CalendarItem>(item => (item._btn_item, item._lbl_num, item._image_out, item._image_in, item._image_over) = (button, number, later, chosen, won));

        // Drawn smaller than it is made, for corners and edges that suit so small a card.
        SceneObject AddFace(string picture, float larger = 0)
        {
            const float scale = 0.72f;
            // Dividing by the scale keeps the final size: the yellow card is (82 + 8) / 0.72 = 125
            // wide, and drawn at 0.72 it takes 90 again.
            var place = RectTransform.At(0, 0, (CellWidth + larger) / scale, (CellHeight + larger) / scale);
            place._scale = new(scale);
            var card = face.AddChild(picture, place);
            card.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite(picture), false));
            return card;
        }
    }

    static CalendarReward AddReward(SceneObject fill)
    {
        // A point without size, from which the gift, its label below and its preview above are
        // measured, so moving the marker moves them together.
        var marker = fill.AddChild("reward", RectTransform.At(0, 0, 0, 0));
        var face = marker.AddChild("btn_reward", RectTransform.At(0, 4, 92, 92));
        face.Add<TouchArea>();
        // The animator sits on this inner object, so the gift and its glow swing while the check,
        // a child of the face, keeps still.
        var picture = face.AddChild("img_reward", RectTransform.Filling());
        picture.AddFree(Shine, RectTransform.At(0, 0, 168, 168)).Add<Image>(image => (image._sprite, image._color, image._isTouchable) = (Art.Sprite("glow"), Color.Hex("#FFAA1F"), false));
        picture.AddPicture("gift", 84);
        var motions = picture.Add<Animator>(a => a._controller = Art.Once(RewardMotions));
        var taken = face.AddSpot(22, -20).AddPicture("check", 50).Object;
        var button = face.AddClick();
        var wins = marker.AddHeadline("3 WINS", 25, Paints.Night, RectTransform.At(0, -62, 116, 34));
        var preview = marker.AddSpot(0, 130).AddReward(width: 118);
        preview.Object.Add<ShowTimer>();
        return marker.Add<CalendarReward>(reward =>
            (reward._btn_reward, reward._img_reward, reward._img_ck, reward._lbl_reward, reward._preview) = (button, motions, taken, wins, preview));
    }

    static IAPRVButton AddVideo(SceneObject foot)
    {
        var video = foot.AddVideoButton("Play", "monthly_challenge", width: 320, height: 112);
        // AddVideoButton must have put this component on the button, or the next line fails on
        // null.
        var info = video.Object.Get<VsqPurchaseInfo>()!;
        (info._triggeredBy, info._uiSource, info._uiName) = ("monthly_challenge", VsqSource.main_screen, "calendar");
        return video;
    }

    /// <summary>
    /// The empty path is the screen itself, whose CanvasGroup comes from AddPage; so the whole
    /// screen fades while the panel alone changes its size.
    /// </summary>
    static AnimatorController Motions() => new AnimatorController("calendar motions")
        .State(new AnimationClip("Idle"))
        .On("Appear", new AnimationClip("Appear")
            .Fade("", new(0, 0), new(0.15f, 1))
            .Scale(Panel, new(0, 0.8f), new(0.35f, 1, Ease.OutBack)))
        .On("Hide", new AnimationClip("Hide")
            .Fade("", new(0, 1), new(0.3f, 0))
            .Scale(Panel, new(0, 1), new(0.3f, 0.8f, Ease.InQuad))
            .KeepRest())
        .Go("", "Idle", "Idle");

    /// <summary>
    /// The swing is over at 0.44 s, and the keys at 1.3 s hold the gift still until the loop begins
    /// again. No transition joins the two states, so they have to be entered by name.
    /// </summary>
    static AnimatorController RewardMotions() => new AnimatorController("calendar reward")
        .State(new AnimationClip("img_reward_idle").Show(Shine, new ClipKey<bool>(0, false)))
        .State(new AnimationClip("img_reward_in")
            .Show(Shine, new ClipKey<bool>(0, true))
            .Turn("", new(0, default), new(0.1f, new(0, 0, 9)), new(0.22f, new(0, 0, -9)), new(0.34f, new(0, 0, 6)), new(0.44f, default), new(1.3f, default))
            .Scale("", new(0, 1), new(0.2f, 1.12f), new(0.44f, 1), new(1.3f, 1)).Loop());
}
