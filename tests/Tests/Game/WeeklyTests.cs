/*
 * Follows weekly task counts through play, a restart and the end of the week. A TestPlayer holds
 * the stored state and the clock, while OpenScope builds a new WeeklyManager, so after ComeBack
 * the counts have to come from storage. RefreshDate counts the login and, once seven days have
 * passed, starts the counts afresh.
 */
using Autofac;
using Game;
using Game.ConfigTables;
using Runtime;

namespace Tests;

public sealed class WeeklyTests : IDisposable
{
    readonly TestPlayer _player = new();

    public void Dispose() => _player.Dispose();

    [Fact]
    public void Tasks_count_what_the_player_does_until_the_week_is_over()
    {
        var weekly = OpenScope();
        // Kept as a starting value, so that the later check is about the 2 added and not about an
        // assumed zero.
        var boxes = ProgressOf(weekly, EWeeklyTaskType.kRemoveBox);
        GameData.Instance.RefreshDate();
        Assert.Equal(1, ProgressOf(weekly, EWeeklyTaskType.kContinueLogin));

        weekly.AddTaskProgress(EWeeklyTaskType.kRemoveBox, 2);
        weekly.AddTaskProgress(EWeeklyTaskType.kUseAddHole, 10_000);
        // The 10,000 before have already completed the task, so one more must leave it at Done.
        weekly.AddTaskProgress(EWeeklyTaskType.kUseAddHole, 1);

        _player.ComeBack();
        weekly = OpenScope();
        Assert.Equal((boxes + 2, WeeklyTask.Done), (ProgressOf(weekly, EWeeklyTaskType.kRemoveBox), ProgressOf(weekly, EWeeklyTaskType.kUseAddHole)));

        _player.Wait(TimeSpan.FromDays(7));
        // A listener that throws must not keep the new week from being counted and stored.
        CrossCtxEvtManager.AddEvtListener(CrossConst.WEEKLY_PROGRESS, _ => throw new InvalidOperationException("broken window"));
        GameData.Instance.RefreshDate();
        _player.ComeBack();
        weekly = OpenScope();
        Assert.Equal((0, 0, 1), (ProgressOf(weekly, EWeeklyTaskType.kRemoveBox), ProgressOf(weekly, EWeeklyTaskType.kUseAddHole), ProgressOf(weekly, EWeeklyTaskType.kContinueLogin)));
    }

    static int ProgressOf(WeeklyManager weekly, EWeeklyTaskType type) =>
        weekly.GetAllTasks().Single(task => ConfigPool.Get<WeeklyConfig>().GetWeeklyByID(task.Id)!.Type == (int)type).Num;

    /// <summary>
    /// The scope is registered under the name by which game code looks it up, so RefreshDate
    /// reaches the same manager that the test reads.
    /// </summary>
    static WeeklyManager OpenScope()
    {
        var services = new ContainerBuilder();
        services.RegisterType<WeeklyManager>().SingleInstance();
        var scope = services.Build();
        ScopeRegistry.Instance.RegisterScope(EngagementFeaturesInstaller.SCOPE_NAME, scope);
        return scope.Resolve<WeeklyManager>();
    }
}
