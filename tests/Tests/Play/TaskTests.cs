using Bench;
using Content.Boards;
using Game;
using Services;

namespace Tests;

public class TaskTests
{
    static readonly string[] s_colors = ["red", "orange", "yellow", "green", "teal", "blue", "pink", "purple", "maroon", "gray", "dark_green"];

    [Fact]
    public void The_tasks_of_the_day_count_every_screw_and_coin_of_a_level()
    {
        var game = new RunningGame();
        try
        {
            var tasks = BeginTasks();
            game.GoTo(Road.Boards.Index().Skip(1).First(static board => board.Item.Swings).Index + 1);
            var screws = game.Context.LevelArea!.HoleList.CountBy(static hole => hole.ScrewType).ToDictionary();
            var coins = game.Context.Reward;
            Assert.True(new BoardPlayer(game.App, game.Context).Play());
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

    static IEnumerable<int> Counted() => RunningGame.Find<DailyQuestManager>().Handlers.Select(static handler => handler.GetTask().Current);

    /// <summary>One for each colour, and one for coins.</summary>
    static string BeginTasks()
    {
        var tasks = s_colors.Select(static color => $$"""{"task_type": "unscrew", "task_properties": ["999", "{{color}}"]}""").Append("""{"task_type": "claim_coins", "task_properties": ["9999"]}""");
        var settings = $$"""{"min_level": 1, "tasks_quantity": {{s_colors.Length + 1}}, "task_config": [{{string.Join(',', tasks)}}]}""";
        LocalConfig.Current.Set("DailyQuests_Config", settings);
        RunningGame.Find<DailyQuestManager>().Init();
        return settings;
    }
}
