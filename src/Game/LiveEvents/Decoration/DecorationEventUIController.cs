/*
 * Offers a lobby badge that opens the event's popup. Make decides whether there is a badge: none
 * in a level, before the manager is inited, or until the current theme is loaded. In that last
 * case it starts Load, which records the theme and updates the badge when done. Dispose must run
 * to detach from the manager's events.
 */
namespace Game;

/// <summary>Leads from the lobby to the event's room, by a badge that comes once everything for the room is there.</summary>
public sealed class DecorationEventUIController : IDisposable
{
    readonly DecorationEventManager _manager;
    readonly IPopupSystem _popups;
    readonly FeatureBadge _badge;
    /// <summary>
    /// Kept as one instance, so a token update can switch the mark without making a new badge.
    /// </summary>
    readonly BadgeNotificationComponentModel _news = new(showNotification: false);
    string _loadedTheme = "";
    Task? _loading;

    public DecorationEventUIController(DecorationEventManager manager, IPopupSystem popups, BadgesController badges, GameplayContext gameplayContext)
    {
        (_manager, _popups) = (manager, popups);
        _badge = new(badges, gameplayContext, Make);
        manager.Expired += OnExpired;
        manager.TokensUpdated += OnTokensUpdated;
    }

    public void Dispose()
    {
        _manager.Expired -= OnExpired;
        _manager.TokensUpdated -= OnTokensUpdated;
        _badge.Dispose();
    }

    BadgeData? Make(bool isInLevel)
    {
        if (isInLevel || !_manager.IsInited)
            return null;
        if (_loadedTheme != _manager.ThemeId)
        {
            // A running load is left alone, even if the theme has changed since; a finished one,
            // successful or not, makes way for a new try.
            if (_loading is not { IsCompleted: false })
                (_loading = Load(_manager.ThemeId)).Forget();
            return null;
        }
        _news.Show = _manager.CanBuyAnything();
        var address = $"{_manager.ThemeId}/badge";
        return new(address, address, BadgeOrderConsts.LOBBY_DECORATION_ORDER, Open, BadgePlacement.Right,
            [new BadgeTimerComponentModel(() => _manager.Deadline), _news, new LiveOpContainerComponentModel()]);
    }

    // The room opens at once then. Without some of its things there is no badge; the next visit to the lobby tries again.
    async Task Load(string theme)
    {
        var content = App.Current.Content;
        if (await content.LoadInBackground<DecorationEventIconsContainer>(DecorationEventIconsContainer.AddressOf(theme)) is not { } looks)
            return;
        // ToArray starts all loads now; a lazy query would start each only when the loop below
        // awaits it.
        var pictures = looks.Info.Values.Select(look => look.Icon).Append(_manager.TokenIconAddress).Select(address => content.LoadInBackground<Sprite>(address)).ToArray();
        var models = looks.Info.Values.Select(look => content.LoadInBackground<Template>(look.SlotGameobject)).ToArray();
        foreach (var picture in pictures)
            if (await picture == null)
                return;
        foreach (var model in models)
            if (await model == null)
                return;
        // Set only after every asset has arrived, because Make takes a matching theme as proof
        // that all are there.
        _loadedTheme = theme;
        if (!_badge.IsInLevel)
            _badge.Update();
    }

    void Open() => _popups.ShowPopup(new($"{_manager.ThemeId}/main_popup")).Forget();

    void OnExpired() => _badge.Remove();

    void OnTokensUpdated() => _news.Show = _manager.CanBuyAnything();
}
