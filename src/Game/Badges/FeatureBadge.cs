using Runtime;

namespace Game;

/// <summary>
/// The badge by which a feature is seen in the lobby, in the level, or in both. It goes while a level loads, and the
/// feature is asked anew what it wants to show when a level has started and when the lobby opens.
/// <code>
/// _badge = new(badges, gameplayContext, isInLevel => isInLevel ? null : new(Address, Address, order, Open, BadgePlacement.Right, []));
/// _badge.Update();
/// </code>
/// </summary>
public sealed class FeatureBadge : IDisposable
{
    readonly BadgesController _badges;
    readonly GameplayContext _gameplayContext;
    readonly Func<bool, BadgeData?> _make;

    /// <param name="make">Told whether the player is in a level; null shows no badge.</param>
    public FeatureBadge(BadgesController badges, GameplayContext gameplayContext, Func<bool, BadgeData?> make)
    {
        (_badges, _gameplayContext, _make) = (badges, gameplayContext, make);
        gameplayContext.LevelStartedLoading += OnLevelStartedLoading;
        gameplayContext.LevelStarted += OnLevelStarted;
        CrossCtxEvtManager.AddEvtListener(CrossConst.HOME_START, OnHomeStart);
    }

    public bool IsInLevel { get; private set; }

    /// <summary>What is shown now.</summary>
    public BadgeData? Current { get; private set; }

    /// <summary>Shows what the feature wants to show now.</summary>
    public void Update(bool instant = false)
    {
        var badge = _make(IsInLevel);
        Remove(instant);
        _badges.AddBadge(Current = badge);
    }

    public void Remove(bool instant = false)
    {
        _badges.RemoveBadge(Current, instant);
        Current = null;
    }

    public void Dispose()
    {
        _gameplayContext.LevelStartedLoading -= OnLevelStartedLoading;
        _gameplayContext.LevelStarted -= OnLevelStarted;
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.HOME_START, OnHomeStart);
        Remove();
    }

    void OnLevelStartedLoading()
    {
        if (!_gameplayContext.IsPreviewed)
            Remove(instant: true);
    }

    void OnLevelStarted() => Enter(isInLevel: true);

    void OnHomeStart(object? _) => Enter(isInLevel: false);

    void Enter(bool isInLevel)
    {
        IsInLevel = isInLevel;
        // The columns are out of sight: a farewell would be seen at the new place.
        Update(instant: true);
    }
}
