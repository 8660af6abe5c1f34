namespace Game;

/// <summary>Lets what lies behind the lobby come and go with it. Out of sight it costs nothing.</summary>
public sealed class BackgroundChanger : Component
{
    [Authored] internal CanvasGroup _group = null!;
    [Authored] internal float _fadeDuration = 0.2f;

    GameplayContext? _gameplayContext;
    ILevelPreview? _levelPreview;
    HomeManager? _homeManager;
    Motion? _fadeTween;

    public void Construct(GameplayContext gameplayContext, ILevelPreview levelPreview, HomeManager homeManager)
    {
        (_gameplayContext, _levelPreview, _homeManager) = (gameplayContext, levelPreview, homeManager);
        homeManager.EnteredHome += FadeIn;
        gameplayContext.LevelStartedLoading += OnLevelStartedLoading;
        gameplayContext.LevelStarted += Hide;
        levelPreview.PreviewLevelStarted += FadeOut;
    }

    protected override void OnDestroyed()
    {
        _homeManager?.EnteredHome -= FadeIn;
        _gameplayContext?.LevelStartedLoading -= OnLevelStartedLoading;
        _gameplayContext?.LevelStarted -= Hide;
        _levelPreview?.PreviewLevelStarted -= FadeOut;
    }

    void FadeIn() => Fade(0f, 1f);
    void FadeOut() => Fade(1f, 0f);

    // A board that is only made ready for the lobby leaves it as it is.
    void OnLevelStartedLoading()
    {
        if (_gameplayContext!.IsEntered)
            Hide();
    }

    void Hide()
    {
        _fadeTween?.Stop();
        Show(0f);
    }

    void Fade(float from, float to)
    {
        _fadeTween?.Stop();
        Show(from);
        _fadeTween = Motion.Value(from, to, _fadeDuration, Show).Bind(this);
    }

    void Show(float opacity)
    {
        _group.Opacity = opacity;
        _group.Object.SetActive(opacity > 0f);
    }
}
