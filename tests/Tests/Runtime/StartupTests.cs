/*
 * Starts the whole game from its first scene and checks entry, content updates, pausing, shutdown
 * and the cleanup after a new version. xUnit makes a new instance of the class for each case, so
 * each has its own app and log, disposed at the end. Start runs frames until the database is open,
 * and CountLevels proves with a query that it can be read.
 */
using Content;
using Game;
using Runtime;

namespace Tests;

public sealed class StartupTests : IDisposable
{
    readonly App _app;
    readonly List<JournalEntry> _log;

    public StartupTests() => _app = TestApp.New(out _log);

    public void Dispose() => _app.Dispose();

    [Fact]
    public void The_game_is_entered_once_when_all_that_it_needs_is_there()
    {
        var found = new List<string>();
        // The listener has to be in place before Start, because the game has been entered by the
        // time Start returns. It records what is ready at that moment: levels, a log file and the
        // audio bundle.
        CrossCtxEvtManager.AddNoArgEvtListener("EnterGameCommand", () => found.Add(
            $"{CountLevels()} levels, {Directory.GetFiles(PathHelper.DataPath + "logs").Length} log, {AssetBundleManager.Has("Audio", "bg")}"));
        Start();

        Assert.Matches(@"^[1-9]\d* levels, 1 log, True$", Assert.Single(found));
        Assert.DoesNotContain(_log, entry => entry.Level == JournalLevel.Error);
    }

    [Fact]
    public void A_build_that_renews_its_content_shows_how_far_it_is_and_then_the_game()
    {
        // The mode is switched on as the scene is loaded, before the frames that RunUntil runs; a
        // scene without GameApp is left alone.
        _app.Scenes.Loaded += static _ => GameApp.Instance?._isCdnMode = true;
        _app.Scenes.Load(StartScenes.First);
        Assert.True(_app.RunUntil(static () => UI.s_updateInfo.IsOpen, 5f));

        var eyes = _app.Scenes.FindAll<Canvas>().Select(canvas => canvas.Camera).OfType<Camera>().Distinct().ToArray();
        Assert.True(eyes.Length > 1);
        // The window camera needs the greatest depth of the canvas cameras to be drawn over the
        // others.
        Assert.Same(UIRoot2d.Instance!.UiCam, eyes.MaxBy(eye => eye.Depth));

        Assert.True(_app.RunUntil(static () => SwitchManager.Instance.GetSwitch((int)SwitchState.VALID) == 1));
    }

    [Fact]
    public void The_database_is_closed_while_paused_and_open_for_those_who_hear_of_it()
    {
        Start();
        var levels = CountLevels();
        var seen = new List<string>();
        // The query inside the listener shows the order: on a pause the listeners hear of it
        // before the database is closed, on return after it is open again. The exception shows
        // that a failing listener hinders neither, and the second round that it stays registered.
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

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Windows_may_read_from_the_database_until_the_program_has_ended(bool isPaused)
    {
        Start();
        var levels = CountLevels();
        var window = new SceneObject("window").Add<LastReader>();
        _app.SetPaused(isPaused);
        // The test's own Dispose calls this again, so the app has to bear being disposed twice. In
        // the paused case the database was closed before, yet it must be readable when the window
        // is destroyed.
        _app.Dispose();
        Assert.Equal(levels, window.Found);
    }

    [Fact]
    public void A_new_version_throws_old_downloads_away_and_keeps_what_the_player_saved()
    {
        // The leftovers are laid out before Start because the cleanup happens while the game
        // starts.
        Directory.CreateDirectory(PathHelper.PatchPath);
        File.WriteAllText(PathHelper.PatchPath + "old.txt", "");
        var oldBoards = Directory.CreateDirectory(Path.Combine(_app.Options.DataFolder, "content")) + "/old-boards.bundle";
        File.WriteAllText(oldBoards, "");
        Preferences.Current.SetInt("curLv", 7);
        Start();

        Assert.False(Directory.Exists(PathHelper.PatchPath) || File.Exists(oldBoards));
        Assert.Equal(7, Preferences.Current.GetInt("curLv"));
    }

    void Start()
    {
        // Fails the test if the database isn't open within 5 seconds.
        _app.Scenes.Load(StartScenes.First);
        Assert.True(_app.RunUntil(() => DataSqlite.DB != null, 5f));
    }

    sealed class LastReader : Component
    {
        public object? Found { get; private set; }

        protected override void OnDestroyed() => Found = CountLevels();
    }

    /// <summary>
    /// Needs an open database: without one it throws, which leaves LastReader.Found null.
    /// </summary>
    static object? CountLevels()
    {
        using var command = DataSqlite.DB!.CreateCommand();
        command.CommandText = "select count(*) from level";
        return command.ExecuteScalar();
    }
}
