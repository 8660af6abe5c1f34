/*
 * Starts the game through two small scenes, one with the InitLoader and one with the GameApp, and
 * checks the order of its steps and the life of its database. Start serves the scenes and runs the
 * first frames; a test that needs listeners for the start or a database has to set them up before
 * it. PackDatabase writes the file that the game opens, and CountLevels reads it through the
 * game's own connection.
 */
using System.Text.RegularExpressions;
using Microsoft.Data.Sqlite;
using Runtime;

namespace Tests.Startup;

public partial class StartupTests
{
    [Fact]
    public void Eleven_steps_in_order_and_then_the_game_is_entered_once()
    {
        using var app = TestApp.New(out var log);
        var entered = 0;
        CrossCtxEvtManager.AddNoArgEvtListener("EnterGameCommand", () => entered++);
        Start(app);

        Assert.Equal(
            ["screen", "paths", "language", "log", "workers", "core systems", "interface", "motion", "network", "bundles", "game"],
            log.Select(entry => StepLine().Match(entry.Text)).Where(match => match.Success).Select(match => match.Groups[1].Value));
        Assert.Equal(1, entered);
        Assert.DoesNotContain(log, entry => entry.Level == JournalLevel.Error);
    }

    [Fact]
    public void The_database_is_closed_while_paused_and_open_again_for_whoever_hears_of_the_end()
    {
        using var app = TestApp.New();
        PackDatabase("create table level(id); insert into level values (1), (2)");
        Start(app);
        var seen = new List<string>();
        // The count works only on an open connection, so the database must close after the
        // listeners have heard of the pause and open before they hear of its end. The exception
        // must hinder neither, in both rounds.
        CrossCtxEvtManager.AddEvtListener("applicationPause", paused =>
        {
            seen.Add($"{paused}: {CountLevels()}");
            throw new InvalidOperationException("a failing listener");
        });

        for (var round = 0; round < 2; round++)
        {
            app.SetPaused(true);
            Assert.Null(DataSqlite.DB);
            app.SetPaused(false);
            Assert.NotNull(DataSqlite.DB);
        }
        Assert.Equal(["True: 2", "False: 2", "True: 2", "False: 2"], seen);
    }

    static void Start(App app)
    {
        var start = SceneObject.Dormant("first");
        start.AddChild("loader").Add<InitLoader>();
        var init = SceneObject.Dormant("init");
        init.AddChild("app").Add<GameApp>();
        // Any name but "init" gets the loader's scene.
        app.Scenes.Source = name => Task.FromResult<Template?>(new(name, name == "init" ? init : start));
        app.Scenes.Load("first");
        app.Run(0.1f);
    }

    static void PackDatabase(string rows)
    {
        var path = PathHelper.DataPath + "Settings/config.db";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // Without pooling, the file is let go as soon as the connection is disposed.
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

    /// <summary>
    /// Takes the name up to the first colon: "Start 3/11, language:" gives "language". Other log
    /// lines don't match and are left out.
    /// </summary>
    [GeneratedRegex(@"Start \d+/11, (.+?):")]
    private static partial Regex StepLine();
}
