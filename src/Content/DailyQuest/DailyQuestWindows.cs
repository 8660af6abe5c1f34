/*
 * Packs the daily quests: the popup with the week's bar and the list of tasks, the popup that
 * explains them, and the texts, ticket and chests that go with them. Pack adds the loose assets
 * first, then AddTasks and AddExplanation each build one popup and hand its parts to a view.
 * AddWeek and AddTask supply the two larger pieces of the first popup. Texts and pictures of the
 * tasks come from QuestTasks, where both are keyed by the kind of task.
 */
using Game;

namespace Content;

/// <summary>The daily quests: the tasks of the day below the bar of the week, and how it all works.</summary>
sealed class DailyQuestWindows : IBundleAuthor
{
    /// <summary>
    /// Width is shared by the cards and the list, so they line up; a task is 24 narrower, 586.
    /// </summary>
    const float Width = 610, BarWidth = 412, RowHeight = 124, Gap = 8;

    /// <summary>
    /// Each colour names both the sprite and the address: "green" takes "chest-green" and is packed
    /// as "DailyQuest/green_chest".
    /// </summary>
    static readonly string[] s_chests = ["green", "red", "blue", "purple"];

    public void Pack(Package package)
    {
        var bundle = package.Bundle("DailyQuest");
        // The texts keep their {0} for the count. The entries for screws are made from the
        // colours: the second, "orange", gives the key "unscrew:orange", the text "Unscrew {0}
        // blue screws" and the picture "screw-2". A kind listed twice would throw here, while
        // packing.
        bundle.Add("descriptions", QuestTasks.Descriptions(), TaskDescriptions.Address);
        bundle.Add("daily_ticket", Art.Sprite("ticket"), "DailyQuest/daily_ticket");
        foreach (var color in s_chests)
            bundle.AddTemplate($"{color}_chest", MakeChest($"chest-{color}"), $"DailyQuest/{color}_chest");
        AddTasks(package);
        AddExplanation(package);
    }

    static void AddTasks(Package package)
    {
        var popup = WindowFrame.Popup("Popup");
        var panel = popup.AddPanel(690);
        var column = panel.Get<ColumnLayout>()!;
        (column._padding, column._spacing) = (new(40, 40, 96, 50), 16);
        panel.AddRibbon("Daily quests", Paint.Purple);
        panel.AddClose();
        var info = panel.AddFree("btn_info", RectTransform.At(Alignment.UpperLeft, -10, 42, 80, 85)).MakeRound("sign-info", Paint.Blue);
        var week = AddWeek(panel);
        var hint = panel.AddCard(Width, 110, "card-purple");
        hint.AddText("Finish tasks and earn rewards!", 30, 540);
        var timer = panel.AddRow(54).AddTimer("", 400);
        // Room for five whole tasks: 5 × 124 + 4 × 8 + 24 = 676. Further ones have to be scrolled
        // to.
        var rows = panel.AddScrollingRows(Width, 5 * RowHeight + 4 * Gap + 24, Gap);
        // The single row is a pattern. It goes to the popup as _taskView, together with the holder
        // for the rows.
        var row = AddTask(rows);
        package.AddPopup<DailyQuestPopup>("DailyQuest/Popup", popup, view =>
        {
            (view._rewardPopupAddress, view._dailyTimer, view._infoButton) = ("CoreGameplay/reward_screen", timer, info);
            (view._weeklyBarView, view._dailyDescription, view._holder, view._taskView) = (week, hint, rows.Transform, row);
        });
    }

    /// <summary>Chests on a bar; what the tasks bring flies to the ticket at its beginning.</summary>
    static WeeklyBarView AddWeek(SceneObject panel)
    {
        var card = panel.AddPart("week", Width, 238);
        card.Add<Image>(image => image._sprite = Art.Sprite("card-purple"));
        card.AddHeadline("Weekly chests", 34, Paint.Purple.Edge(), RectTransform.At(-142, 82, 280, 50));
        var time = card.AddSpot(150, 82).AddTimer("", 250);
        // The bar reaches from -174 to 238 on the card. That leaves room on its left for the
        // ticket, whose middle is at -174 - 46 = -220.
        var bar = card.AddSpot(32, -64).AddCountingBar(Paint.Yellow, BarWidth, 46);
        var ticket = bar.Object.AddSpot(Alignment.Left, -46, 38).AddPicture("ticket", 108);
        // The number moves from the bar to the ticket. With keepWorld false its position counts
        // from the new parent, so the next line can set it 58 below.
        bar._amount!.Transform.SetParent(ticket.Transform, keepWorld: false);
        bar._amount.Rect._anchoredPosition.Y = -58;
        // Left empty here and given to the view as the holder of the milestone chests. It fills
        // the bar, so places along it match places on the bar.
        var chests = bar.Object.AddFree("chests", RectTransform.Filling());
        // Makes the ticket the target of what flies under this key. It must come before the
        // subscriber is fetched below, which would otherwise be null.
        card.Receive(ticket.Object, DailyQuestWeeklyBar.DAILY_TICKET_KEY);
        // The one entry for scales is for four chests, as many as s_chests has colours.
        var view = card.Add<WeeklyBarView>(week =>
        {
            (week._weeklyTimer, week._progressBarWithText, week._milestoneChestHolder) = (time, bar, (RectTransform)chests.Transform);
            week._chestScaleByCount = [new() { ChestCount = 4, HighlightedScale = 0.98f, RegularScale = 0.8f }];
        });
        // When a flight has arrived, SyncBar is called by its name on the view. The bar thus moves
        // on with the landing; nameof keeps the name right if the method is renamed.
        ticket.Object.Get<AToBTargetSubscriber>()!._aToBCompleted._calls.Add(new() { Target = view, Method = nameof(WeeklyBarView.SyncBar) });
        return view;
    }

    /// <summary>It stands on the bar, with its number in it.</summary>
    static SceneObject MakeChest(string picture)
    {
        // The pivot is moved almost to the lower edge, so that the chest is placed and scaled from
        // its foot and does not sink into the bar.
        var chest = Chests.MakeMilestone(picture);
        ((RectTransform)chest.Transform)._pivot = new(0.5f, 0.03f);
        return chest;
    }

    static DailyQuestTaskView AddTask(SceneObject rows)
    {
        var row = rows.AddPart("task", Width - 24, RowHeight);
        // Switched off, so that the pattern itself does not show up as an empty task.
        row.SetActive(false);
        var animator = row.Add<Animator>(a => (a._controller, a._isUnscaled) = (Art.Once(RowMotions), true));
        // The fades of RowMotions act on the row as a whole, and this group carries the alpha for
        // it.
        row.Add<CanvasGroup>();
        // Three full-size backgrounds lie on one another, one for each state of a task. Picture,
        // words and rewards are added to the row afterwards, so they are shared by the states and
        // stand above them.
        var (onGoing, ready, claimed) = (AddState("card"), AddState("card-yellow"), AddState("card-green"));
        var (fill, claim) = (onGoing.AddSpot(-40, -28).AddCountingBar(Paint.Green, 290, 42), ready.AddSpot(-34, -24).AddButton("Claim", width: 210, height: 56).Invite());
        claimed.AddHeadline("Done!", 30, Paint.Green.Edge(), RectTransform.At(-40, -26, 290, 44));
        claimed.AddSpot(216, 2).AddPicture("check", 84);
        var picture = row.AddSpot(-238, 2).AddPicture("quest", 92);
        // The words reach from -170 to 106, between the picture, which ends at -192, and the
        // rewards, which begin at 130. Longer texts wrap and shrink from 27 to 18 at the least.
        var words = row.AddFree("words", RectTransform.At(-32, 28, 276, 56)).AddText("", 27, 276);
        (words._wraps, words._smallestSize) = (true, 18);
        var rewards = row.AddFree("rewards", RectTransform.At(204, 0, 148, RowHeight));
        rewards.Add<ColumnLayout>(column => column._childAlignment = Alignment.Center);
        return row.Add<DailyQuestTaskView>(view =>
        {
            (view._onGoingRoot, view._readyToClaimRoot, view._claimedRoot, view._animator) = (onGoing, ready, claimed, animator);
            (view._picture, view._pictures, view._taskDescription, view._progressBarWithText) = (picture, QuestTasks.Pictures(), words, fill);
            (view._claimButton, view._rewardsHolder, view._rewardViewVariant) = (claim, rewards.Transform, RewardWidgets.Line);
        });

        SceneObject AddState(string card)
        {
            var state = row.AddChild(card, RectTransform.Filling());
            state.Add<Image>(image => image._sprite = Art.Sprite(card));
            return state;
        }
    }

    static void AddExplanation(Package package)
    {
        var popup = WindowFrame.Popup("Info");
        var panel = popup.AddPanel();
        panel.AddRibbon("Daily quests", Paint.Purple);
        panel.AddSteps(
            ("target", "Each day brings new tasks. Do them while you play."),
            ("ticket", "Collect each task's rewards and tickets."),
            ("chest-purple", "Tickets fill the bar of the week and open its chests!"));
        var close = panel.AddButton("Got it!");
        package.AddPopup<SimpleMessagePopup>("DailyQuest/Info", popup, view => view._closeButton = close);
    }

    /// <summary>
    /// A row starts in "Away" with alpha 0, so it stays unseen until "Appear" is triggered. It then
    /// fades in within 0.16 s and grows from 0.8 to full size in 0.3 s.
    /// </summary>
    static AnimatorController RowMotions() => new AnimatorController("quest rows")
        .State(new AnimationClip("Away").Fade("", new ClipKey<float>(0, 0)))
        .On("Appear", new AnimationClip("Appear").Fade("", new(0, 0), new(0.16f, 1)).Scale("", new(0, 0.8f), new(0.3f, 1, Ease.OutBack)));
}
