namespace Game;

/// <summary>Stands in the play scene and opens the lobby in it, before the board of the next main level.</summary>
public sealed class HomeView : Component
{
    HomeManager? _homeManager;
    IGameModeController? _gameModeController;
    ILevelPreview? _levelPreview;

    public void Construct(HomeManager homeManager, IGameModeController gameModeController, ILevelPreview? levelPreview = null) =>
        (_homeManager, _gameModeController, _levelPreview) = (homeManager, gameModeController, levelPreview);

    protected override void OnFirstFrame()
    {
        _gameModeController!.GameModeUpdated += OnGameModeUpdated;
        ThemeMgr.Instance.ActiveChanged += OnMapChanged;
        _homeManager!.AttemptEnterHome();
        OnGameModeUpdated();
    }

    protected override void OnDestroyed()
    {
        _gameModeController?.GameModeUpdated -= OnGameModeUpdated;
        if (!App.Current.IsQuitting)
            ThemeMgr.Instance.ActiveChanged -= OnMapChanged;
    }

    void OnMapChanged(bool isMapShown) => OnGameModeUpdated();

    void OnGameModeUpdated() => _levelPreview?.Preview(_gameModeController!.CurrentGameMode == EGameMode.Area && !ThemeMgr.Instance.IsActived);
}
