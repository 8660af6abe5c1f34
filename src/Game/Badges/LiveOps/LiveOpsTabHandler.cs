/*
 * Moves badge views between the lobby's columns and the tab by following the spawner's events.
 * Entering a level sends all spawned badges through the same check that later arrivals pass, and
 * returning to the lobby empties the tab into the holders of each badge's placement. The
 * subscriptions made in the constructor last until Dispose.
 */
namespace Game;

/// <summary>Brings badges into the tab for the time of a level, and back into their columns for the lobby.</summary>
public sealed class LiveOpsTabHandler : IDisposable
{
    readonly LiveOpsTab _liveopTab;
    readonly BadgeSpawner _badgeSpawner;
    bool _isInsideLevel;

    public LiveOpsTabHandler(LiveOpsTab liveOpsTab, BadgeSpawner badgeSpawner)
    {
        (_liveopTab, _badgeSpawner) = (liveOpsTab, badgeSpawner);
        badgeSpawner.BadgeViewAdded += OnBadgeViewAdded;
        badgeSpawner.BadgeViewRemoved += OnBadgeGone;
        badgeSpawner.BadgeDestroyed += OnBadgeGone;
        badgeSpawner.LevelEntered += OnLevelEntered;
        badgeSpawner.LobbyEntered += OnLobbyEntered;
    }

    public void Dispose()
    {
        _badgeSpawner.BadgeViewAdded -= OnBadgeViewAdded;
        _badgeSpawner.BadgeViewRemoved -= OnBadgeGone;
        _badgeSpawner.BadgeDestroyed -= OnBadgeGone;
        _badgeSpawner.LevelEntered -= OnLevelEntered;
        _badgeSpawner.LobbyEntered -= OnLobbyEntered;
    }

    void OnLevelEntered()
    {
        _isInsideLevel = true;
        foreach (var (id, badge) in _badgeSpawner.SpawnedBadgeData)
            OnBadgeViewAdded(badge, _badgeSpawner.SpawnedWidgets[id]);
    }

    void OnLobbyEntered()
    {
        _isInsideLevel = false;
        // Copied first, because RemoveBadge takes entries out of the dictionary whose keys are
        // walked here.
        foreach (var badge in _liveopTab.GetBadges().Keys.ToArray())
            if (_liveopTab.RemoveBadge(badge).OrNull() is { } view)
                BadgeSpawner.Move(view, _badgeSpawner.HolderOf(badge.Placement));
    }

    void OnBadgeViewAdded(BadgeData badge, BadgeView view)
    {
        // Without the HasBadge check, AddBadge would take the badge out and in again, and replay
        // its progress.
        if (_isInsideLevel && view.Exists() && !_liveopTab.HasBadge(badge) && badge.GetComponentModelByType<LiveOpContainerComponentModel>() != null)
            _liveopTab.AddBadge(badge, view);
    }

    /// <summary>
    /// Goes by id; one that isn't in the tab changes nothing.
    /// </summary>
    void OnBadgeGone(BadgeData badge) => _liveopTab.RemoveBadge(badge.Id);
}
