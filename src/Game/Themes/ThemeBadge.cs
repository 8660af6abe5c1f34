/*
 * Keeps at most one badge in the lobby, for the open season. THEME_CHANGED makes Show swap the
 * badge for ThemeMgr's open season, and a level's start takes it away. A tap runs Enter, which
 * opens the map or has ThemeMgr look for the season again. Dispose ends both subscriptions.
 */
using Runtime;

namespace Game;

/// <summary>Leads from the lobby to the map of the season that runs.</summary>
public sealed class ThemeBadge : IDisposable
{
    readonly BadgesController _badgesController;
    readonly GameplayContext _gameplayContext;
    RuntimeActivity? _activity;
    BadgeData? _badge;

    public ThemeBadge(BadgesController badgesController, GameplayContext gameplayContext)
    {
        (_badgesController, _gameplayContext) = (badgesController, gameplayContext);
        CrossCtxEvtManager.AddEvtListener(CrossConst.THEME_CHANGED, OnThemeChanged);
        gameplayContext.LevelStarted += OnLevelStarted;
    }

    public void Dispose()
    {
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.THEME_CHANGED, OnThemeChanged);
        _gameplayContext.LevelStarted -= OnLevelStarted;
        Show(null);
    }

    void OnThemeChanged(object? _) => Show(ThemeMgr.Instance.OpenActivity);
    /// <summary>
    /// This clears _activity too, so the next THEME_CHANGED builds a badge even for the same
    /// season.
    /// </summary>
    void OnLevelStarted() => Show(null);

    void Show(RuntimeActivity? activity)
    {
        // Repeated events for the same season keep the badge as it is.
        if (activity == _activity)
            return;
        _activity = activity;
        _badgesController.RemoveBadge(_badge, instant: false);
        _badge = activity == null ? null : new("theme_badge", $"{activity.Config.GpIcon}/badge", BadgeOrderConsts.LOBBY_THEME_ORDER, () => Enter(activity), BadgePlacement.Left,
            [new BadgeTimerComponentModel(() => activity.EndDate - App.Current.Clock.UtcNow)]);
        _badgesController.AddBadge(_badge);
    }

    void Enter(RuntimeActivity activity)
    {
        // The player may tap it once more while it makes room for a level.
        if (_gameplayContext.IsEntered)
            return;
        // The season may have ended since the badge was made, so the dates are checked at the tap.
        if (activity.IsInSeason)
            ThemeMgr.Instance.Active(activity);
        else
            ThemeMgr.Instance.RefreshOpenActivity();
    }
}
