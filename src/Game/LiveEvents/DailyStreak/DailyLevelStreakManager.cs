using Runtime;

namespace Game;

/// <summary>Lets the game's levels count in the daily streak, and shows players how they fare.</summary>
public sealed class DailyLevelStreakManager(ITimeProvider time, BadgesController badges, GameplayContext gameplayContext) : IAnalyticsEventStatsFiller, IDisposable
{
    readonly DailyLevelStreakController _controller = new(time);
    TandrelDailyLevelStreakPresenter? _presenter;

    /// <summary>The player is in the lobby, and no window waits for its turn there.</summary>
    bool _isLobbyAtRest;

    /// <summary>The player has a streak to lose.</summary>
    public bool IsEventActiveForPlayer => _controller.IsEventActiveForPlayer;

    static int Level => GameData.Instance.CurId;

    public void Begin()
    {
        if (_presenter != null)
            return;
        _controller.Initialize();
        CrossCtxEvtManager.AddEvtListener(CrossConst.HOME_START, OnHomeStart);
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.LOBBY_AUTOPOPUP_QUEUE_COMPLETED, OnQueueCompleted);
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecondChanged);
        _presenter = new(_controller, badges, gameplayContext);
    }

    /// <summary>To be called in the same stored step as the win itself.</summary>
    public void OnLevelWon() => _controller.LevelWon();

    public void OnLevelFailed() => _controller.LevelFailed();

    /// <summary>Shows what the level that has just ended means for the streak.</summary>
    /// <param name="onClosed">Called once, when the player has seen it.</param>
    /// <returns>False when it means nothing. Nobody is called then.</returns>
    public bool TryShowMainPopupForLevelResult(bool won, Action onClosed) => _presenter?.TryShowMainPopupForLevelResult(won, onClosed) == true;

    /// <summary>Tells players who ran out of time, or who gave a level up, that they are out.</summary>
    /// <inheritdoc cref="TryShowMainPopupForLevelResult"/>
    public bool TryShowPendingLosePopup(Action? onClosed)
    {
        _controller.RefreshState(Level);
        return _presenter?.TryShowLoss(onClosed) == true;
    }

    /// <summary>Hands out a reward that the player has won and not seen.</summary>
    /// <inheritdoc cref="TryShowMainPopupForLevelResult"/>
    public bool TryShowPendingWinPopup(Action onClosed) => _presenter?.TryShowUnclaimedWinPopup(onClosed) == true;

    public void FillEventStats(IDictionary<string, object?> stats) =>
        stats["daily_streak"] = _controller.Phase == EStreakPhase.Inactive ? null : TandrelStreakAnalytics.Summarize(_controller.Snapshot);

    public void Dispose()
    {
        if (_presenter == null)
            return;
        _presenter.Dispose();
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.HOME_START, OnHomeStart);
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.LOBBY_AUTOPOPUP_QUEUE_COMPLETED, OnQueueCompleted);
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecondChanged);
    }

    void OnHomeStart(object? _)
    {
        _isLobbyAtRest = false;
        _controller.RefreshState(Level);
    }

    void OnQueueCompleted() => _isLobbyAtRest = true;

    // A run may end, or the next begin, while the player looks on. After a level the lobby has to come to rest anew.
    void OnSecondChanged()
    {
        _isLobbyAtRest &= !gameplayContext.IsEntered;
        if (_isLobbyAtRest)
            TryShowPendingLosePopup(null);
    }
}
