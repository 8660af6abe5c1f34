/*
 * Starts the whole game with outside services or features broken in turn and checks that it still
 * arrives at its main scene. Each test builds an app on its own data folder, spoils something in
 * it, and then calls Start, which copies the start scenes, constructs GameStart by hand and runs
 * frames until a scene is requested. RequestedScenes takes the place of real scene loading, so
 * arriving means that "area" was asked for. One test goes the real way instead, through the scene
 * "first", and waits for the level or the lobby.
 */
using Autofac;
using Content;
using Game;
using Microsoft.Data.Sqlite;
using Runtime;
using Services;

namespace Tests;

public sealed class GameStartTests : IDisposable
{
    /// <summary>Every wait of the start comes to its end in that time.</summary>
    const float LongestStart = 30f;

    /// <summary>Whom the game has to wait for tells what it goes without; the others don't matter to the start.</summary>
    static readonly Dictionary<string, string> s_awaited = new()
    {
        [nameof(IAnalytics)] = "the analytics",
        [nameof(IAccount)] = "the player's copy in the cloud",
        [nameof(ICloudSaves)] = "the player's copy in the cloud",
        [nameof(IRemoteConfig)] = "the studio's settings",
    };

    /// <summary>
    /// Break needs its type argument at compile time, while the theory passes names, so this table
    /// leads from one to the other. A service added here is tested with each kind of trouble and
    /// also falls silent in the test where nobody answers.
    /// </summary>
    static readonly Dictionary<string, Action<App, Trouble>> s_services = new()
    {
        [nameof(IRemoteConfig)] = Break<IRemoteConfig>,
        [nameof(IAnalytics)] = Break<IAnalytics>,
        [nameof(IAdverts)] = Break<IAdverts>,
        [nameof(IStore)] = Break<IStore>,
        [nameof(IAccount)] = Break<IAccount>,
        [nameof(ICloudSaves)] = Break<ICloudSaves>,
        [nameof(IPlayerData)] = Break<IPlayerData>,
        [nameof(IServerFunctions)] = Break<IServerFunctions>,
        [nameof(IRatingPrompt)] = Break<IRatingPrompt>,
        [nameof(IPrivacyWindow)] = Break<IPrivacyWindow>,
        [nameof(IServerClock)] = Break<IServerClock>,
        [nameof(IInvites)] = Break<IInvites>,
    };

    /// <summary>
    /// It outlives a single app, so a test can start a second one on what the first has kept.
    /// </summary>
    readonly string _folder = Directory.CreateTempSubdirectory("player-").FullName;
    readonly string _config;
    readonly List<JournalEntry> _log;
    readonly RequestedScenes _scenes = new();
    App _app;

    public GameStartTests()
    {
        _app = TestApp.New(out _log, new AppOptions { DataFolder = _folder });
        _config = TestPlayer.OpenConfig(_folder);
    }

    /// <summary>
    /// Twelve services with four troubles each make 48 cases.
    /// </summary>
    public static TheoryData<string, Trouble> Services => new(
        from service in s_services.Keys from trouble in Enum.GetValues<Trouble>() select (service, trouble));

    public static TheoryData<string> Features => new(FeatureOrder.All.Select(feature => feature.Name));

    /// <summary>
    /// Nothing is stored here: each use reads the log anew, so it also shows what came after an
    /// earlier look.
    /// </summary>
    IEnumerable<string> Troubles => _log.Where(entry => entry.Level != JournalLevel.Info).Select(entry => entry.Text);

    public void Dispose()
    {
        // The app goes first, because files it still holds open could keep the folder from being
        // deleted.
        _app.Dispose();
        Directory.Delete(_folder, recursive: true);
        // This folder lies beside the player's folder and not in it, so the recursive delete above
        // doesn't reach it.
        if (Directory.Exists(_folder + "-online"))
            Directory.Delete(_folder + "-online", recursive: true);
    }

    [Theory]
    [MemberData(nameof(Services))]
    public void The_game_arrives_whatever_becomes_of_an_outside_service(string service, Trouble trouble)
    {
        // The broken service has to be in place before Start copies the scenes whose scopes hand
        // the services out.
        s_services[service](_app, trouble);
        Start();

        Assert.Equal("area", _scenes.Main);
        // Each setting that makes no sense has its line.
        if (service == nameof(IRemoteConfig) && trouble == Trouble.Noise)
            Assert.All(_log, entry => Assert.Null(entry.Exception));
        else if (s_awaited.TryGetValue(service, out var missing) && trouble != Trouble.Noise)
            Assert.Contains(missing, Assert.Single(Troubles), StringComparison.OrdinalIgnoreCase);
        else
            Assert.True(Troubles.Count() <= 1, string.Join('\n', Troubles));
    }

    [Theory]
    [MemberData(nameof(Features))]
    public void The_game_arrives_without_a_feature_that_cannot_begin(string name)
    {
        // The copy made by "with" changes Begin for the named feature alone and leaves
        // FeatureOrder.All as it was for the other cases.
        Start(start => start.Features = [.. FeatureOrder.All.Select(feature =>
            feature.Name == name ? feature with { Begin = _ => throw new InvalidOperationException("out of order") } : feature)]);

        Assert.Equal("area", _scenes.Main);
        Assert.Equal($"{name} could not begin, and the game starts without: out of order", Assert.Single(Troubles));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void New_players_get_their_level_and_others_the_lobby_though_nobody_outside_answers(int level)
    {
        // Silence is the hardest case here, since a wait without a limit of its own would never
        // end.
        foreach (var silence in s_services.Values)
            silence(_app, Trouble.Silence);
        Preferences.Current.SetInt("curId", level);
        _app.Scenes.Load("first");

        // Content comes beside the frames, in its own time.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            _app.Step();
            // Level 2 leads into the level itself and level 3 into the lobby; the loading view
            // must be closed in both cases.
            return (level < 3 ? IsInLevel() : IsInLobby()) && !LoadingMediator.s_view.IsOpen;
        }, TimeSpan.FromSeconds(60)), string.Join('\n', Troubles));
        Assert.DoesNotContain(_log, entry => entry.Level == JournalLevel.Error);

        bool IsInLevel() => Find<GameplayContext>(GameplayInstaller.SCOPE_NAME) is { IsStarted: true } context && context.Id == level;
        static bool IsInLobby() => Find<HomeManager>(LobbyUiInstaller.SCOPE_NAME) is { IsEntered: true };
    }

    [Fact]
    public void A_copy_of_the_game_in_the_cloud_that_comes_after_the_start_waits_for_the_next_one()
    {
        // The second that follows lets this save finish before the delay is set, so the copy is
        // surely there when the game asks for it.
        LocalCloudSaves.Current.Save("cloudGameData", """{"game":{"lv":40}}""").Forget();
        _app.Run(1f);
        LocalCloudSaves.Current.Delay = 8f;
        Start();
        // Twenty seconds are well beyond the delay of eight, so the copy has come by now and still
        // must not change the running game.
        _app.Run(20f);
        Assert.Equal(1, GameData.Instance.CurId);

        _app.Dispose();
        // The folder is the same, but the new log is dropped: _log and Troubles still show the
        // first app.
        _app = TestApp.New(out _, new AppOptions { DataFolder = _folder });
        TestPlayer.OpenConfig(_folder);
        // The cloud is as slow as before, so level 40 has to come from what the first run kept and
        // not from a quick answer.
        LocalCloudSaves.Current.Delay = 8f;
        Start();
        _app.Run(1f);
        Assert.Equal(40, GameData.Instance.CurId);
    }

    [Fact]
    public void A_build_that_is_not_valid_stays_at_its_start_picture()
    {
        // The game's connection is closed before the file is changed, and the change is made
        // without pooling, so that no hidden connection keeps the file open afterwards.
        DataSqlite.Close();
        using (var database = new SqliteConnection($"Data Source={_config};Pooling=False"))
        {
            database.Open();
            using var change = database.CreateCommand();
            change.CommandText = "update func_switch set state = 0 where module = 'Valid build'";
            // If no row matched, the build would still be valid and the test would check something
            // else.
            Assert.Equal(1, change.ExecuteNonQuery());
        }
        DataSqlite.Init(_config);
        // No scene is ever asked for here, so this runs for the whole LongestStart.
        Start();

        Assert.Null(_scenes.Main);
        Assert.Contains(_log, entry => entry.Text.EndsWith("Toggle Game Access Permission Status : Off"));
    }

    static T? Find<T>(string scope) where T : class => ScopeRegistry.Instance.TryResolveInScope<T>(scope, out var service) ? service : null;

    static void Break<T>(App app, Trouble trouble) where T : class => app.SetState(TroubledService.New<T>(trouble));

    /// <summary>
    /// The copied scenes bring the scopes to life, so they come before the scope is looked up. The
    /// prepare step runs after Construct and before the first frame that follows, early enough to
    /// replace the features.
    /// </summary>
    void Start(Action<GameStart>? prepare = null)
    {
        new Template("interface", StartScenes.Interface()).Copy();
        new Template("services", StartScenes.Services()).Copy();
        new Template("receivers", StartScenes.Receivers()).Copy();
        ScopeRegistry.Instance.TryGetScope(EngagementFeaturesInstaller.SCOPE_NAME, out var services);
        var start = new SceneObject("start").Add<GameStart>();
        start.Construct(services!, _scenes, services!.Resolve<StopwatchRegistry>());
        prepare?.Invoke(start);
        _app.RunUntil(() => _scenes.Main != null, LongestStart);
    }

    /// <summary>Remembers what is asked for.</summary>
    sealed class RequestedScenes : ISceneLoadingService
    {
        public string? Main { get; private set; }

        public void Prepare(string sceneKey) { }
        public Task LoadPersistentSceneAsync(string sceneKey) => Task.CompletedTask;
        public Task UnloadPersistentSceneAsync(string sceneKey) => Task.CompletedTask;
        /// <summary>
        /// Persistent scenes count as loaded and their tasks are already finished, so the start
        /// never waits for one.
        /// </summary>
        public bool HasPersistentSceneLoaded(string sceneKey) => true;
        /// <summary>
        /// The callback isn't called, so whatever would follow a finished load doesn't happen in
        /// these tests.
        /// </summary>
        public void LoadScene(string key, Action? completedCallback = null) => Main = key;
        public void UnloadScene(string key) { }
    }
}
