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

    void OnLevelOver(bool isWon) => Close();
}
