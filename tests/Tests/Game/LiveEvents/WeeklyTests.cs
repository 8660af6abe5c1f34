/*
 * Checks the weekly tasks at the level of their manager, without a window: counting, the change of
 * week, the chests, and which tasks a newcomer gets. Each test moves the clock with the TestPlayer
 * and takes its WeeklyManager from OpenScope. After a ComeBack the scope has to be opened again,
 * so that the test asks a manager built after the return and sees what was really kept. ProgressOf
 * then finds a task by its type, through the config table.
 */
using Autofac;
using Game;
using Game.ConfigTables;
using Kit;
using Runtime;

namespace Tests;

public sealed class WeeklyTests : IDisposable
{
    // It begins on a Monday at nine.
    readonly TestPlayer _player = new();

    public void Dispose() => _player.Dispose();

    static int Coins => GameData.Instance.GetPropCount(EPropType.kGold);

    [Fact]
    public void Tasks_count_what_the_player_does_until_the_week_is_over()
    {
        var weekly = OpenScope();
        // The starting value is kept and compared as boxes + 2 later, so the test doesn't rely on
        // the count beginning at zero.
        var boxes = ProgressOf(weekly, EWeeklyTaskType.kRemoveBox);
        GameData.Instance.RefreshDate();
        Assert.Equal(1, ProgressOf(weekly, EWeeklyTaskType.kContinueLogin));

        weekly.AddTaskProgress(EWeeklyTaskType.kRemoveBox, 2);
        // The count goes far past the goal and then one further. After the return it must read
        // WeeklyTask.Done, not 10,001.
        weekly.AddTaskProgress(EWeeklyTaskType.kUseAddHole, 10_000);
        weekly.AddTaskProgress(EWeeklyTaskType.kUseAddHole, 1);

        _player.ComeBack();
        weekly = OpenScope();
        Assert.Equal((boxes + 2, WeeklyTask.Done), (ProgressOf(weekly, EWeeklyTaskType.kRemoveBox), ProgressOf(weekly, EWeeklyTaskType.kUseAddHole)));

        _player.Wait(TimeSpan.FromDays(7));
        // The listener throws while the new week is announced. The reset must be whole all the
        // same: both counts at 0, and the login task at 1 for the new day.
        CrossCtxEvtManager.AddEvtListener(CrossConst.WEEKLY_PROGRESS, _ => throw new InvalidOperationException("broken window"));
        GameData.Instance.RefreshDate();
        _player.ComeBack();
        weekly = OpenScope();
        Assert.Equal((0, 0, 1), (ProgressOf(weekly, EWeeklyTaskType.kRemoveBox), ProgressOf(weekly, EWeeklyTaskType.kUseAddHole), ProgressOf(weekly, EWeeklyTaskType.kContinueLogin)));
    }

    [Fact]
    public void A_chest_that_was_reached_waits_for_the_player_into_the_next_week_and_is_given_once()
    {
        var weekly = OpenScope();
        weekly.AddTaskProgress(EWeeklyTaskType.kRemoveBox, 1000);
        // Eight stars reach no chest yet; the three holes added next bring the first one.
        Assert.Equal((8, false), (weekly.GetReachedStarCount(), weekly.Chests.AreWaiting));
        weekly.AddTaskProgress(EWeeklyTaskType.kUseAddHole, 3);
        weekly.SeeProgress();
        Assert.True(weekly.IsWeeklyRedPoint);

        _player.ComeBack(TimeSpan.FromDays(7));
        weekly = OpenScope();
        weekly.ResetTaskProgress();
        var coins = Coins;
        var chest = weekly.Chests.Open()!;
        // The rewards are replaced by the very object of the expected chest, so that the
        // comparison is about the other members. What was paid is checked below by the coins.
        Assert.Equal(weekly.Chests.All[0], chest with { Rewards = weekly.Chests.All[0].Rewards });
        Assert.Null(weekly.Chests.Open());
        Assert.Equal((coins + Promised.Coins(weekly.Chests.All[0].Rewards), false), (Coins, weekly.IsWeeklyRedPoint));
    }

    [Theory]
    [InlineData(0, 159)]
    [InlineData(158, 1)]
    [InlineData(159.5, 167.5)]
    public void The_week_ends_on_the_coming_monday(double hoursLater, double hoursLeft)
    {
        // The player starts on Monday at 9:00, so 7 * 24 - 9 = 159 hours are left. After 159.5
        // hours the new week is half an hour old, and 168 - 0.5 = 167.5 are left.
        _player.Wait(TimeSpan.FromHours(hoursLater));
        Assert.Equal(hoursLeft, OpenScope().Deadline.TotalHours, 0.01);
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void Five_days_in_a_row_are_no_task_for_a_new_player_who_comes_too_late_in_the_week(int day, bool isTask)
    {
        // Two days on it is Wednesday, and five days remain with Sunday. From Thursday on there
        // are four, too few for the task.
        _player.Wait(TimeSpan.FromDays(day));
        Assert.Equal(isTask, HasTask());
        GameData.Instance.SetAppFirstflag();

        // This leads to the Sunday of the same week, where the answer must still be that of the
        // first day. One day more is Monday, and the task is there for both.
        _player.ComeBack(TimeSpan.FromDays(6 - day));
        Assert.Equal(isTask, HasTask());
        _player.ComeBack(TimeSpan.FromDays(1));
        Assert.True(HasTask());

        static bool HasTask() => OpenScope().GetAllTasks().Any(static task => ConfigPool.Get<WeeklyConfig>().GetWeeklyByID(task.Id)!.Type == (int)EWeeklyTaskType.kContinueLogin);
    }

    /// <summary>
    /// Single throws when no task or more than one has the type, so ask just for types that are
    /// among the week's tasks.
    /// </summary>
    static int ProgressOf(WeeklyManager weekly, EWeeklyTaskType type) =>
        weekly.GetAllTasks().Single(task => ConfigPool.Get<WeeklyConfig>().GetWeeklyByID(task.Id)!.Type == (int)type).Num;

    /// <summary>
    /// Every call builds a new container and registers it under the engagement scope's name. A
    /// manager from an earlier call belongs to the older container.
    /// </summary>
    static WeeklyManager OpenScope()
    {
        KitRewards.Register(QuorvinVireo.Api);
        var services = new ContainerBuilder();
        services.Single<NotificationRegistry>().As<INotificationRegistry>();
        services.Single<RewardRegistry>().As<IRewardRegistry>();
        services.Single<EarnedRewards>();
        services.Single<BadgesController>();
        services.Single<GameplayContext>();
        services.Single<WeeklyManager>();
        var scope = services.Build();
        ScopeRegistry.Instance.RegisterScope(EngagementFeaturesInstaller.SCOPE_NAME, scope);
        return scope.Resolve<WeeklyManager>();
    }
}
