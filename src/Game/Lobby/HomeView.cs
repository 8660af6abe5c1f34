namespace Game;

/// <summary>Stands in the play scene and opens the lobby in it, before the board of the next main level.</summary>
public sealed class HomeView : Component
{
    // The page of another tab slides over the room, which goes when nobody sees it any more.
    internal const float PageComes = 0.35f;

    HomeManager? _homeManager;
    IGameModeController? _gameModeController;
    ILevelPreview? _levelPreview;
    Motion? _leaving;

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

    void OnGameModeUpdated()
    {
        _leaving?.Stop();
        if (ThemeMgr.Instance.IsActived)
            _levelPreview?.Preview(false);
        else if (_gameModeController!.CurrentGameMode == EGameMode.Area)
            _levelPreview?.Preview(true);
        else
            _leaving = Motion.After(PageComes, () => _levelPreview?.Preview(false)).Bind(this);
    }
}
