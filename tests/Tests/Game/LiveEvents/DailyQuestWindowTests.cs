/*
 * Plays the daily quests in a running game and checks what the player sees of them: the badge's
 * animation, the window with its tasks, and the way of a claimed reward to the weekly bar. Each
 * test starts its own RunningGame, goes to level 12 and publishes LEVEL_ID_INCREASE before it uses
 * the badge. Then it publishes game events or moves the clock, and runs the app for some seconds
 * so that the views can follow. At the end it checks that the game recorded no faults.
 */
using Bench;
using Game;
using Runtime;

namespace Tests;

public class DailyQuestWindowTests
{
    [Fact]
    public void The_badge_moves_now_and_then_and_what_a_result_brings_is_seen_in_the_next_level()
    {
        using var game = new RunningGame();
        var seen = new List<string>();
        // Subscribed before the level is entered, because the handler only hears of badges added
        // later. A trigger set while the badge has no widget view is noted as "unseen", which
        // would fail the checks below.
        RunningGame.Find<BadgesController>().BadgeAdded += badge => badge.GetComponentModelByType<BadgeAnimationTriggerComponentModel>()?.TriggerSet += trigger =>
            seen.Add(RunningGame.Find<BadgeSpawner>().TryGetWidgetView(badge.Id, out _) ? trigger : "unseen");
        game.GoTo(12);
        CrossCtxEvtManager.PubEvt(CrossConst.LEVEL_ID_INCREASE, null);
        game.App.Run(1f);
        // Three unscrewed screws within 66 seconds set only two triggers, so not every result
        // moves the badge.
        foreach (var seconds in new[] { 10f, 25f, 31f })
        {
            CrossCtxEvtManager.PubEvt(CrossConst.SCREW_UNSCREWED, new Dictionary<EScrewType, int> { [EScrewType.kColor1] = 1 });
            game.App.Run(seconds);
        }
        Assert.Equal(["SmallProgress", "SmallProgress"], seen);
        game.Levels.Over(success: true);
        game.App.Run(3f);
        // The win sets no trigger in its first three seconds; the third one comes once the next
        // board is there.
        Assert.Equal(2, seen.Count);
        game.AwaitBoard();
        game.App.Run(1f);
        Assert.EndsWith("Progress", Assert.Single(seen[2..]), StringComparison.Ordinal);
        Assert.Empty(game.Faults);
    }

    [Fact]
    public void An_open_window_goes_with_the_week_and_shows_the_new_tasks_of_each_noon()
    {
        using var game = new RunningGame();
        game.GoTo(12);
        CrossCtxEvtManager.PubEvt(CrossConst.LEVEL_ID_INCREASE, null);
        Open();
        // It is Monday morning.
        Pass(TimeSpan.FromHours(3));
        Assert.Empty(game.App.Scenes.FindAll<DailyQuestPopup>());
        Assert.Null(FindBadge());
        Pass(TimeSpan.FromMinutes(61));
        Open();
        var tasks = ReadTasks();
        Pass(TimeSpan.FromHours(23));
        // Except leaves the distinct texts that were not in the first list, so five different new
        // tasks are needed. The window was not opened again in between: its rows must have been
        // renewed.
        Assert.Equal(5, ReadTasks().Except(tasks).Count());
        Assert.Empty(game.Faults);

        void Open()
        {
            FindBadge()!.Clicked!();
            game.Await<DailyQuestPopup>();
        }

        // The clock jumps at once, and the two seconds of running let the game notice it.
        void Pass(TimeSpan time)
        {
            ((ManualTime)game.App.Options.TimeProvider).Advance(time);
            game.App.Run(2f);
        }

        string[] ReadTasks() => [.. game.App.Scenes.FindAll<DailyQuestTaskView>().Select(static row => row._taskDescription.Value)];

        static BadgeData? FindBadge() => RunningGame.Find<BadgesController>().GetBadgeData("DailyQuest/Badge");
    }

    [Fact]
    public void A_claimed_task_sends_its_tickets_to_the_bar_where_they_open_a_chest()
    {
        using var game = new RunningGame();
        game.GoTo(12);
        CrossCtxEvtManager.PubEvt(CrossConst.LEVEL_ID_INCREASE, null);
        var quests = RunningGame.Find<DailyQuestManager>();
        // Eight tickets now and ten at the end mean that the claimed task brings the two that are
        // missing.
        EarnedRewards.TryGive("test", [new(DailyQuestWeeklyBar.DAILY_TICKET_KEY, 8)]);
        var badge = RunningGame.Find<BadgesController>().GetBadgeData("DailyQuest/Badge")!;
        badge.Clicked!();
        var popup = Await<DailyQuestPopup>();
        Assert.True(game.Context.IsPause);
        CrossCtxEvtManager.PubEvt(CrossConst.SCREW_UNSCREWED, new Dictionary<EScrewType, int> { [EScrewType.kColor1] = 50 });
        Assert.True(badge.GetComponentModelByType<BadgeNotificationComponentModel>()!.Show);
        // The badge shows its notice at once, while the row turns claimable only between 0.5 and
        // 2.5 seconds later.
        game.App.Run(0.5f);
        Assert.Empty(FindCompleted());
        game.App.Run(2f);
        var row = FindCompleted().Single();
        row._claimButton.Click();
        var rewards = Await<RewardsPopup>();
        Assert.Equal(["coins", "daily_ticket"], rewards._rewardsHolder!.Object.GetAllInChildren<RewardView>().Select(static reward => reward.RewardKey));
        rewards._closeButton!.Click();
        // Without this wait the next Await could find the first rewards popup again instead of the
        // chest's.
        game.Await(() => !rewards.Object.IsActive);
        // The bar has counted them, and the first chest opens by itself.
        Assert.Equal(["coins", "booster_refresh"], Await<RewardsPopup>()._rewardsHolder!.Object.GetAllInChildren<RewardView>().Select(static reward => reward.RewardKey));
        Assert.Equal(10, quests.AccumulatedDailyTickets);
        // Null, because the chest that ten tickets open has already been handed out.
        Assert.Null(quests.WeeklyBar!.HandOutChest());
        Assert.True(row._claimedRoot.IsActive);
        RunningGame.Find<IPopupSystem>().CloseAllPopups();
        game.App.Run(1f);
        Assert.False(game.Context.IsPause);
        Assert.Empty(game.Faults);

        IEnumerable<DailyQuestTaskView> FindCompleted() =>
            popup._holder.Object.GetAllInChildren<DailyQuestTaskView>().Where(static row => row._readyToClaimRoot.IsActive);

        T Await<T>() where T : PopupView
        {
            var popup = game.Await<T>();
            game.App.Run(1f);
            return popup;
        }
    }
}
