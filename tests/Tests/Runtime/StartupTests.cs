using System.Text.RegularExpressions;
using Content;
using Runtime;

namespace Tests;

public sealed partial class StartupTests : IDisposable
{
    readonly App _app;
    readonly List<JournalEntry> _log;

    public StartupTests() => _app = TestApp.New(out _log);

    public void Dispose() => _app.Dispose();

    [Fact]
    public void Eleven_steps_in_order_and_then_the_game_is_entered_once()
    {
        var entered = 0;
        CrossCtxEvtManager.AddNoArgEvtListener("EnterGameCommand", () => entered++);
        Start();

        Assert.Equal(
            ["screen", "paths", "language", "log", "workers", "core systems", "interface", "motion", "network", "bundles", "game"],
            _log.Select(entry => StepLine().Match(entry.Text)).Where(match => match.Success).Select(match => match.Groups[1].Value));
        Assert.Equal(1, entered);
        Assert.DoesNotContain(_log, entry => entry.Level == JournalLevel.Error);
    }

    [Fact]
    public void The_database_is_closed_while_paused_and_open_for_those_who_hear_of_it()
    {
        Start();
        var levels = CountLevels();
        var seen = new List<string>();
        CrossCtxEvtManager.AddEvtListener("applicationPause", paused =>
        {
            seen.Add($"{paused}: {CountLevels()}");
            throw new InvalidOperationException("a failing listener");
        });

        for (var round = 0; round < 2; round++)
        {
            _app.SetPaused(true);
            Assert.Null(DataSqlite.DB);
            _app.SetPaused(false);
            Assert.NotNull(DataSqlite.DB);
        }
        Assert.Equal([$"True: {levels}", $"False: {levels}", $"True: {levels}", $"False: {levels}"], seen);
    }

    [Fact]
    public void A_new_version_throws_old_downloads_away_and_keeps_what_the_player_saved()
    {
        Directory.CreateDirectory(PathHelper.PatchPath);
        File.WriteAllText(PathHelper.PatchPath + "old.txt", "");
        Preferences.Current.SetInt("curLv", 7);
        Start();

        Assert.False(Directory.Exists(PathHelper.PatchPath));
        Assert.Equal(7, Preferences.Current.GetInt("curLv"));
    }

    void Start()
    {
        _app.Scenes.Load(StartScenes.First);
        Assert.True(_app.RunUntil(() => _log.Exists(entry => entry.Text.Contains("11/11")), 5f));
    }

    static object? CountLevels()
    {
        using var command = DataSqlite.DB!.CreateCommand();
        command.CommandText = "select count(*) from level";
        return command.ExecuteScalar();
    }

    [GeneratedRegex(@"Start \d+/11, (.+?):")]
    private static partial Regex StepLine();
}
