using Runtime;

namespace Game;

/// <summary>Drives a window over a level, which rests until the window has closed. When the level ends, the window goes too.</summary>
public abstract class PausingMediator<TView> : GameMediator<TView> where TView : GameView, new()
{
    readonly LevelRest _rest = new();

    /// <summary>The level below; null where there is none.</summary>
    protected GameplayContext? Level { get; private set; }

    protected override void InitData()
    {
        if (ScopeRegistry.Instance.TryResolveInScope<GameplayContext>(GameplayInstaller.SCOPE_NAME, out var level))
            Level = level;
    }

    // Only now that the window stands: one that failed on its way would leave the level at rest for ever.
    protected override void Start()
    {
        _rest.Begin();
        Level?.LevelOver += OnLevelOver;
    }

    protected override void WinClose()
    {
        _rest.End();
        Level?.LevelOver -= OnLevelOver;
    }

    /// <summary>A service of the level, or of what runs around it. The window goes on without one that isn't there.</summary>
    protected T? Find<T>(string scope = GameplayInstaller.SCOPE_NAME) where T : class
    {
        if (ScopeRegistry.Instance.TryResolveInScope<T>(scope, out var service))
            return service;
        Log.Error($"[{GetType().Name}] Failed to get {typeof(T).Name} from {scope} scope.");
        return null;
    }

    void OnLevelOver(bool isWon) => Close();
}
