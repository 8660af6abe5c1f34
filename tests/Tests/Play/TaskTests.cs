/*
 * Checks that the tasks of the day and the week count just what the player keeps, even when the
 * game is killed. BeginTasks sets up a task for each colour and then one for coins, and Counted
 * gives their progress in that same order, so positions matter. Before each Kill the same settings
 * are written to LocalConfig.OwnFile, for the next game to have the same tasks.
 */
using Bench;
using Content.Boards;
using Game;
using Runtime;
using Services;

namespace Tests;

public class TaskTests
{
    /// <summary>
    /// The order counts: position plus one is cast to EScrewType, so red is 1 and dark_green 11.
    /// </summary>
    static readonly string[] s_colors = ["red", "orange", "yellow", "green", "teal", "blue", "pink", "purple", "maroon", "gray", "dark_green"];

    [Fact]
    public void The_tasks_of_the_day_count_every_screw_and_coin_of_a_level()
    {
        var game = new RunningGame();
        try
        {
            var tasks = BeginTasks();
            // Index comes before Skip, so the numbers are still those of the whole list: a board
            // at index 4 is level 5.
            game.GoTo(Road.Boards.Index().Skip(1).First(static board => board.Item.Swings).Index + 1);
            // Counted before the play, which empties the holes.
            var screws = game.Context.LevelArea!.HoleList.CountBy(static hole => hole.ScrewType).ToDictionary();
            var coins = game.Context.Reward;
            Assert.True(new BoardPlayer(game.App, game.Context).Play());
            // A colour that the board lacks must stand at 0. Take leaves out the coins, which come
            // last.
            Assert.Equal(s_colors.Select((_, color) => screws.GetValueOrDefault((EScrewType)(color + 1))), Counted().Take(s_colors.Length));

            // The coins of the win haven't flown in.
            File.WriteAllText(LocalConfig.OwnFile, $$"""{"DailyQuests_Config": {{tasks}}}""");
            game = game.Kill(seed: 2);
            Assert.Equal(coins, Counted().Last());
        }
        finally
        {
            game.Dispose();
        }
    }

    [Fact]
    public void What_a_crash_takes_back_has_not_been_counted()
    {
        var game = new RunningGame();
        try
        {
            var tasks = BeginTasks();
            game.GoTo(Road.Boards.Index().Skip(1).First(static board => board.Item.Swings).Index + 1);
            var screws = Left();
            // When the screw has landed, while it flies, and while it turns out.
            foreach (var moment in new[] { 1.5f, 0.4f, 0.1f })
            {
                PlayUntil(Left() - 1);
                game.App.Run(moment);
                Crash();
                // What the kill took back is on the board again, so both sides must agree whether
                // or not the last screw was kept: with 30 screws and 28 left, the tasks show 2.
                Assert.Equal(screws - Left(), Counted().Sum());
            }

            // The last box leaves, but the win hasn't come.
            PlayUntil(0);
            game.Await(() => Desktop.Instance!.BoxQueue.IsAllBoxFinished());
            Crash();
            // The new game has to end the level by itself, with no screw left to tap.
            game.Await(() => game.Context.IsOver);
            Assert.Equal((screws, screws / BoardPlan.ScrewsPerBox), (Counted().Sum(), CountedBoxes()));

            void PlayUntil(int left)
            {
                var player = new BoardPlayer(game.App, game.Context);
                while (Left() > left)
                    player.Move();
            }

            // Replaces the captured game, so that later steps and the finally block use the new
            // one.
            void Crash()
            {
                File.WriteAllText(LocalConfig.OwnFile, $$"""{"DailyQuests_Config": {{tasks}}}""");
                game = game.Kill(seed: 2);
            }

            int Left() => game.Context.LevelArea!.HoleList.Count(static hole => hole.ComingScrewType != EScrewType.kNone);
        }
        finally
        {
            game.Dispose();
        }
    }

    /// <summary>By the tasks of the week.</summary>
    static int CountedBoxes()
    {
        var task = ConfigPool.Get<Game.ConfigTables.WeeklyConfig>().Datas.Single(static row => row.Type == (int)EWeeklyTaskType.kRemoveBox);
        return RunningGame.Find<WeeklyManager>().GetAllTasks().Single(counted => counted.Id == task.Id).Num;
    }

    static IEnumerable<int> Counted() => RunningGame.Find<DailyQuestManager>().Handlers.Select(static handler => handler.GetTask().Current);

    /// <summary>One for each colour, and one for coins.</summary>
    static string BeginTasks()
    {
        // The goals are far beyond one level, so that no task is finished on the way.
        var tasks = s_colors.Select(static color => $$"""{"task_type": "unscrew", "task_properties": ["999", "{{color}}"]}""").Append("""{"task_type": "claim_coins", "task_properties": ["9999"]}""");
        // Asks for as many tasks as are listed, 11 colours and the coins, so that none is left
        // out.
        var settings = $$"""{"min_level": 1, "tasks_quantity": {{s_colors.Length + 1}}, "task_config": [{{string.Join(',', tasks)}}]}""";
        LocalConfig.Current.Set("DailyQuests_Config", settings);
        RunningGame.Find<DailyQuestManager>().Init();
        return settings;
    }
}
