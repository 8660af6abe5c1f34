/*
 * Builds two windows for the Weekly bundle: the tasks of the week, and the explanation behind the
 * info button. Tasks joins the week's card from AddWeek with a scrolling list, and gives
 * WeeklyView one row from AddTask as its pattern. AddWeek sets the chests on the bar that counts
 * the stars. Explanation stands alone and hands only its button to WeeklyTipView.
 */
using Game;
using Runtime;

namespace Content;

/// <summary>The tasks of the week below the chests that their stars open, and how it all works.</summary>
sealed class WeeklyWindows : IBundleAuthor
{
    const float Width = 610, BarWidth = 450, RowHeight = 90, Gap = 6;

    /// <summary>Rows that are seen at once: all of them, so far.</summary>
    const int Visible = 8;

    /// <summary>They look as they do when they open.</summary>
    static readonly string[] s_chests = ["chest-blue", "chest-gold", "chest-purple"];

    public void Pack(Package package)
    {
        var bundle = package.Bundle("Weekly");
        bundle.AddTemplate("weeklyView", Tasks());
        bundle.AddTemplate("weeklyTipView", Explanation());
    }

    static SceneObject Tasks()
    {
        var window = WindowFrame.Popup("weeklyView");
        var panel = window.AddPanel(690);
        // The column comes with the panel; only its padding and spacing are replaced. The larger
        // 96 makes room at the top for the ribbon.
        var column = panel.Get<ColumnLayout>()!;
        (column._padding, column._spacing) = (new(40, 40, 96, 50), 16);
        // Room for what the chests tell about themselves.
        ((RectTransform)panel.Transform)._anchoredPosition.Y -= 20;
        panel.AddRibbon("Weekly quests", Paint.Blue);
        var close = panel.AddClose();
        var info = panel.AddFree("btn_symbol", RectTransform.At(Alignment.UpperLeft, -10, 42, 80, 85)).MakeRound("sign-info", Paint.Blue);
        var (stars, time) = AddWeek(panel);
        // The list is as high as 8 rows of 90, 7 gaps of 6 and 24 to spare: 720 + 42 + 24 = 786. A
        // change to Visible or RowHeight changes the height of the whole panel.
        var row = AddTask(panel.AddScrollingRows(Width, Visible * RowHeight + (Visible - 1) * Gap + 24, Gap));
        // Over the rows from which they come.
        stars._flight = window.AddCurrencyFlight("star", 62);
        stars._flight.Object.Add<ZynAudio>(audio => audio._clip = Art.Clip("star"));
        stars._flight.Object.SetActive(false);
        window.Add<WeeklyView>(view => (view._btn_close, view._btn_symbol, view._lbl_time, view._stars, view._weeklyItem) = (close, info, time, stars, row));
        return window;
    }

    static (WeeklyStarBar Stars, Text Time) AddWeek(SceneObject panel)
    {
        var card = panel.AddPart("week", Width, 238);
        card.Add<Image>(image => image._sprite = Art.Sprite("card-blue"));
        var time = card.AddSpot(0, 84).AddTimer("", 300);
        var bar = card.AddSpot(40, -66).AddCountingBar(Paint.Yellow, BarWidth, 46);
        var star = bar.Object.AddSpot(Alignment.Left, -46, 4).AddPicture("star", 104);
        // The number moves from the bar onto the star, so the bar has to be one that has an
        // amount. With keepWorld false its position counts from its new parent, and -30 then sets
        // it low on the star.
        bar._amount!.Transform.SetParent(star.Transform, keepWorld: false);
        bar._amount.Rect._anchoredPosition.Y = -30;
        var places = bar.Object.AddFree("chests", RectTransform.Filling());
        // The order of s_chests is the order in which WeeklyStarBar gets its chests, so a new one
        // belongs at its place in that list.
        MilestoneChestView[] chests = [.. s_chests.Select(chest => AddChest(places, chest))];
        return (card.Add<WeeklyStarBar>(stars => (stars._bar, stars._chests) = (bar, chests)), time);
    }

    /// <summary>It stands on the bar, and gives a start when stars land on it.</summary>
    static MilestoneChestView AddChest(SceneObject bar, string picture)
    {
        var chest = Chests.MakeMilestone(picture);
        // The pivot set next lies at 3% of the height, so the chest is placed by its foot. It
        // stands on the bar, and grows upwards if it is scaled.
        chest.Transform.SetParent(bar.Transform, keepWorld: false);
        ((RectTransform)chest.Transform)._pivot = new(0.5f, 0.03f);
        chest.Receive(chest);
        return chest.Get<MilestoneChestView>()!;
    }

    static WeeklyItem AddTask(SceneObject rows)
    {
        // 610 - 24 leaves 586, which is 293 to each side of the middle. The star ends at 228 + 41
        // = 269 and the quest picture at -236 - 35 = -271, so a narrower row needs them moved
        // inwards.
        var row = rows.AddPart("task", Width - 24, RowHeight);
        // Switched off, because this row is the pattern that the view gets as _weeklyItem and not
        // a task of its own.
        row.SetActive(false);
        // The two cards fill the row and lie on each other, one for a task that is open and one
        // for a task that is done. The picture, words and bar are added to the row after them, so
        // they lie above both and stay when the cards are switched.
        var (waiting, done) = (AddState("card"), AddState("card-green"));
        waiting.AddSpot(228, 4).AddPicture("star", 82);
        var stars = waiting.AddHeadline("", 34, Paints.Night, RectTransform.At(228, 0, 70, 50));
        done.AddSpot(228, 2).AddPicture("check", 68);
        var picture = row.AddSpot(-236, 2).AddPicture("quest", 70);
        // The words are as wide as the bar below them. A long task shrinks from 26 down to 18 and
        // does not wrap, or it would run into the bar.
        var words = row.AddFree("words", RectTransform.At(-8, 20, 340, 40)).AddText("", 26, 340);
        (words._wraps, words._smallestSize) = (false, 18);
        var bar = row.AddSpot(-8, -19).AddCountingBar(Paint.Green, 340, 36);
        return row.Add<WeeklyItem>(item => (item._img_icon, item._lbl_des, item._task_pb, item._bg_star, item._lbl_no, item._img_tick) = (picture, words, bar, waiting, stars, done));

        // It uses row from the method around it, so it can only be called once row is set.
        SceneObject AddState(string card)
        {
            var state = row.AddChild(card, RectTransform.Filling());
            state.Add<Image>(image => image._sprite = Art.Sprite(card));
            return state;
        }
    }

    static SceneObject Explanation()
    {
        var window = WindowFrame.Popup("weeklyTipView");
        window.AddBackdrop();
        var panel = window.AddPanel();
        panel.AddRibbon("Weekly quests", Paint.Blue);
        panel.AddSteps(
            ("quest", "Each week has its tasks. Do them while you play."),
            ("star", "Every task that you finish brings stars."),
            ("chest-purple", "Stars open the chests of the week. It ends on Sunday!"));
        var start = panel.AddButton("Got it!");
        // There is no close button here as there is on the tasks, so this is the one control that
        // the view gets.
        window.Add<WeeklyTipView>(view => view._btn_start = start);
        return window;
    }
}
