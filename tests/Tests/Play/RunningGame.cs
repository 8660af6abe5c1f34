using Game;
using Runtime;

namespace Tests.Play;

/// <summary>The whole game as it's shipped, from its first scene on, without a window and as fast as the machine can.</summary>
sealed class RunningGame : IDisposable
{
    readonly DirectoryInfo _player = Directory.CreateTempSubdirectory("player");

    public RunningGame(int seed = 1)
    {
        App = TestApp.New(out var log, new AppOptions { DataFolder = _player.FullName, Seed = seed });
        Log = log;
        App.Scenes.Load("first");
        Assert.True(App.RunUntil(() => ScopeRegistry.Instance.HasScope(GameplayInstaller.SCOPE_NAME), timeout: 60f), "The play scene doesn't open.");
        Assert.True(ScopeRegistry.Instance.TryResolveInScope<GameplayContext>(GameplayInstaller.SCOPE_NAME, out var context));
        Assert.True(ScopeRegistry.Instance.TryResolveInScope<ILevelManager>(GameplayInstaller.SCOPE_NAME, out var levels));
        (Context, Levels) = (context, levels);
        AwaitBoard();
    }

    public App App { get; }
    public List<JournalEntry> Log { get; }
    public GameplayContext Context { get; }
    public ILevelManager Levels { get; }

    /// <summary>Errors and warnings so far.</summary>
    public IEnumerable<string> Faults => Log.Where(entry => entry.Level != JournalLevel.Info).Select(entry => $"{entry.Level}: {entry.Text} {entry.Exception}");

    /// <summary>How many there are of each thing in the scenes, seen or not, but for what rests in a pool.</summary>
    public SortedDictionary<string, int> CountObjects()
    {
        var pool = PoolManager.Instance.Transform;
        return new(App.Scenes.FindAll<Transform>(includeInactive: true)
            .Where(node => node.Object.Name != "fixed end" && !IsBelow(node, pool))
            .GroupBy(node => node.Object.Name).ToDictionary(group => group.Key, group => group.Count()));

        static bool IsBelow(Transform? node, Transform parent) => node != null && (node == parent || IsBelow(node.Parent, parent));
    }

    /// <summary>Leaves whatever is played and begins this main level.</summary>
    public void GoTo(int level)
    {
        GameData.Instance.SetCurId(level, saveToCloud: false);
        GameData.Instance.SetFlowParams(level, ELevelMode.kNormal, VsqSource.main_level, triggeredBy: null);
        RecordPlayDataMgr.Instance.DeleteGamePlayData();
        Levels.Clear();
        Levels.Prepare();
        AwaitBoard();
    }

    /// <summary>Runs until a board can be played.</summary>
    public void AwaitBoard() =>
        Assert.True(App.RunUntil(() => Context is { IsStarted: true, IsOver: false } && Context.LevelConfig.DragRotator is { Enabled: true }, timeout: 30f), "No board comes.");

    public void Dispose()
    {
        App.Dispose();
        _player.Delete(recursive: true);
    }
}
