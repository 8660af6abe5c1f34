/*
 * Switches the gameplay canvas on at LevelStarted and off at HOME_START; the constructor
 * subscribes to both, and Dispose must run so that a discarded controller no longer drives the
 * canvas.
 */
using Runtime;

namespace Game;

/// <summary>Brings the level screen with each level, and takes it away in the lobby.</summary>
public sealed class GameplayUiController : IDisposable
{
    readonly GameplayCanvas _canvas;
    readonly GameplayContext _gameplayContext;

    public GameplayUiController(GameplayCanvas canvas, GameplayContext gameplayContext)
    {
        (_canvas, _gameplayContext) = (canvas, gameplayContext);
        gameplayContext.LevelStarted += OnLevelStart;
        CrossCtxEvtManager.AddEvtListener(CrossConst.HOME_START, OnHomeStart);
    }

    public void Dispose()
    {
        _gameplayContext.LevelStarted -= OnLevelStart;
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.HOME_START, OnHomeStart);
    }

    /// <summary>
    /// Switching on also plays the level view's appear animation, so it plays with each level.
    /// </summary>
    void OnLevelStart() => _canvas.SetState(true);
    void OnHomeStart(object? _) => _canvas.SetState(false);
}
