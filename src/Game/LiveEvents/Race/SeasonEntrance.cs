/*
 * Keeps a lobby badge in step with the season: each SEASON_CHANGED runs Refresh, which sets the
 * reward mark and calls for an update only when the badge should appear or go.
 */
using Runtime;

namespace Game;

/// <summary>Leads from the lobby to the race, with the time that the season has left.</summary>
sealed class SeasonEntrance : IDisposable
{
    const string Address = "LevelRace/badge";

    readonly SeasonManager _seasons;
    readonly FeatureBadge _badge;
    /// <summary>
    /// Shared by the badges that Make returns, so Refresh can switch the mark without a new badge.
    /// </summary>
    readonly BadgeNotificationComponentModel _reward = new(showNotification: false);

    public SeasonEntrance(SeasonManager seasons, BadgesController badges, GameplayContext gameplayContext)
    {
        _seasons = seasons;
        _badge = new(badges, gameplayContext, Make);
        CrossCtxEvtManager.AddEvtListener(CrossConst.SEASON_CHANGED, Refresh);
    }

    /// <summary>
    /// Without a season the left side is null, and the comparison gives false.
    /// </summary>
    bool IsOpen => !_badge.IsInLevel && _seasons.Current?.TimeLeft > TimeSpan.Zero;

    public void Dispose()
    {
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.SEASON_CHANGED, Refresh);
        _badge.Dispose();
    }

    /// <summary>
    /// The timer asks for the current season on each call, and gets zero once that is gone.
    /// </summary>
    BadgeData? Make(bool isInLevel) => !IsOpen ? null : new(Address, Address, BadgeOrderConsts.LOBBY_RACE_ORDER, Open, BadgePlacement.Left,
        [new BadgeTimerComponentModel(() => _seasons.Current?.TimeLeft ?? TimeSpan.Zero), _reward, new LiveOpContainerComponentModel()]);

    void Refresh(object? _)
    {
        _reward.Show = _seasons.Current is { IsRankRewardable: true };
        if (IsOpen != (_badge.Current != null))
            _badge.Update();
    }

    void Open()
    {
        RocketGameMediator.Show(_seasons);
        SeasonManager.Report(VsqTriggeredBy.direct_widget);
    }
}
