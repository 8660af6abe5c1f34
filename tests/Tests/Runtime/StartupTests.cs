using System.Text.RegularExpressions;
using Content;
using Microsoft.Data.Sqlite;
using Runtime;

namespace Tests;

public sealed partial class StartupTests : IDisposable
{
    readonly DirectoryInfo _root = Directory.CreateTempSubdirectory("start");
    readonly App _app;
    readonly List<JournalEntry> _log;

    public StartupTests()
    {
        var content = Path.Combine(_root.FullName, "content");
        using (TestApp.New())
        {
            var package = new Package();
            new StartScenes().Pack(package);
            // Where the start leads to.
            package.Bundle("play").AddScene("area");
            package.Write(content, Path.Combine(_root.FullName, "server"));
        }
        _app = TestApp.New(out _log, new AppOptions { ContentFolder = content, DataFolder = Path.Combine(_root.FullName, "player") });
    }

    public void Dispose()
    {
        _app.Dispose();
        _root.Delete(recursive: true);
    }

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
        PackDatabase("create table level(id); insert into level values (1), (2)");
        Start();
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
        Assert.Equal(["True: 2", "False: 2", "True: 2", "False: 2"], seen);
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

    static void PackDatabase(string rows)
    {
        var path = PathHelper.AppContentPath + "Settings/config.db";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var connection = new SqliteConnection($"Data Source={path};Pooling=false");
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText = rows;
        command.ExecuteNonQuery();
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
