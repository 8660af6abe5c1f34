/*
 * Plays a level in the running game and then follows its weekly progress through the window of the
 * weekly quests. The badge in the lobby opens the window, stars fill its bar, and each chest that
 * is reached opens a box which the player has to click. The badge's dot, the coins and the box
 * view are read between these steps, so the order of clicks and waiting times matters.
 */
using Bench;
using Game;
using Runtime;

namespace Tests;

public class WeeklyWindowTests
{
    [Fact]
    public void Stars_fly_to_the_chests_which_open_also_when_the_window_was_closed_before()
    {
        using var game = new RunningGame();
        game.GoTo(2);
        new BoardPlayer(game.App, game.Context).Play();
        game.AwaitLobby();
        UIManager.Instance.CloseAll();
        var weekly = RunningGame.Find<WeeklyManager>();
        Assert.Equal(1, weekly.GetAllTasks()[0].Num);
        Assert.InRange(weekly.GetAllTasks()[1].Num, 3, 50);
        weekly.AddTaskProgress(EWeeklyTaskType.kRemoveBox, 150);
        weekly.AddTaskProgress(EWeeklyTaskType.kUseAddHole, 3);
        var badge = RunningGame.Find<BadgesController>().GetBadgeData("Weekly-quests/badge")!;
        var dot = badge.GetComponentModelByType<BadgeNotificationComponentModel>()!;
        Assert.True(dot.Show);

        badge.Clicked!();
        game.App.Run(1f);
        // The window is closed after one second, before a box has opened. The dot must stay on,
        // and the next visit has to bring the box.
        Window._btn_close.Click();
        game.App.Run(3f);
        Assert.Equal((false, true), (OpenBoxMediator.s_view.IsOpen, dot.Show));

        var coins = GameData.Instance.GetPropCount(EPropType.kGold);
        badge.Clicked!();
        OpenBox();
        Assert.Equal("13/50", Window._stars._bar._amount!.Value);
        Assert.Equal((coins + Promised.Coins(weekly.Chests.All[0].Rewards), false), (GameData.Instance.GetPropCount(EPropType.kGold), OpenBoxMediator.s_view.IsOpen));

        // What happens while the player looks on is shown at once, over two chests.
        weekly.AddTaskProgress(EWeeklyTaskType.kCompleteLevel, 20);
        // Together with the levels these tasks lift the bar from 13 to 40 stars. Two chests lie
        // between, hence the two calls of OpenBox below.
        weekly.AddTaskProgress(EWeeklyTaskType.kContinueLogin, 5);
        weekly.AddTaskProgress(EWeeklyTaskType.kOnlineTime, 60);
        weekly.AddTaskProgress(EWeeklyTaskType.kUseCleanScrews, 3);
        game.App.Run(4f);
        Assert.Equal("40/50", Window._stars._bar._amount!.Value);
        OpenBox();
        OpenBox();
        Assert.False(OpenBoxMediator.s_view.IsOpen);
        Window._btn_close.Click();
        Assert.False(dot.Show);
        Assert.Empty(game.Faults);

        void OpenBox()
        {
            // A box takes the click only after its view has the focus and has run a while. Single
            // also proves that exactly one of the boxes is active.
            game.Await(static () => OpenBoxMediator.s_view.IsFocus);
            game.App.Run(1.5f);
            OpenBoxMediator.s_view.UIObj!.Get<OpenBoxView>()!._boxes.Single(static box => box.Object.IsActive)._btn!.Click();
            game.App.Run(3f);
        }
    }

    /// <summary>
    /// Looked up anew at each use; it fails while the window has no object, so open it by the badge
    /// first.
    /// </summary>
    static WeeklyView Window => WeeklyMediator.s_view.UIObj!.Get<WeeklyView>()!;
}
