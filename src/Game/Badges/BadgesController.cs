using Runtime;

namespace Game;

/// <summary>
/// The badges that features want to be seen. A feature keeps the one that it added; to change it, it removes that one and
/// adds another with the same id.
/// <code>
/// badges.RemoveBadge(_badge, instant: false);
/// badges.AddBadge(_badge = new("Bank/badge", "Bank/badge", BadgeOrderConsts.LOBBY_BANK_ORDER, Open, BadgePlacement.Left, [timer]));
/// </code>
/// </summary>
public sealed class BadgesController
{
    readonly Dictionary<string, BadgeData> _badgesData = [];

    public event Action<BadgeData>? BadgeAdded;

    /// <summary>Tells whether its view has to go at once.</summary>
    public event Action<BadgeData, bool>? BadgeRemoved;

    public void AddBadge(BadgeData? badgeData)
    {
        if (badgeData == null)
            return;
        if (string.IsNullOrEmpty(badgeData.Id))
            Log.Error("[BadgesController] Tried to add a badge with a null or empty id.");
        else if (!_badgesData.TryAdd(badgeData.Id, badgeData))
            Log.Error($"[BadgesController] Duplicate badge id '{badgeData.Id}' detected.");
        else
            App.Current.Journal.Tell(BadgeAdded, listener => listener(badgeData));
    }

    /// <summary>Removes this very badge; a newer one with its id stays.</summary>
    public void RemoveBadge(BadgeData? badgeData, bool instant)
    {
        if (badgeData == null)
            return;
        if (string.IsNullOrEmpty(badgeData.Id))
        {
            Log.Info("[BadgesController] Tried to remove a badge with a null or empty id.");
            return;
        }
        if (GetBadgeData(badgeData.Id) != badgeData)
            return;
        _badgesData.Remove(badgeData.Id);
        App.Current.Journal.Tell(BadgeRemoved, listener => listener(badgeData, instant));
    }

    public bool HasBadgeWithId(string? id) => GetBadgeData(id) != null;
    public BadgeData? GetBadgeData(string? badgeId) => string.IsNullOrEmpty(badgeId) ? null : _badgesData.GetValueOrDefault(badgeId);
    public List<BadgeData> GetAllBadgesData() => [.. _badgesData.Values];
}
