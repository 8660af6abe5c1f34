/*
 * Shows the token count while enabled, redrawing on each TokensUpdated; Construct must run before
 * the first enable, since OnEnabled uses the manager at once.
 */
using System.Globalization;

namespace Game;

/// <summary>Says how many of the event's tokens the player has.</summary>
public sealed class DecorationEventTokenCounter : Component
{
    [Authored] internal Text _amount = null!;
    [Authored] internal Image _icon = null!;

    DecorationEventManager _manager = null!;

    public void Construct(DecorationEventManager manager) => _manager = manager;

    protected override void OnEnabled()
    {
        _manager.TokensUpdated += Show;
        UIUtility.LoadAddressableSprite(_icon, _manager.TokenIconAddress);
        // Updates raised while disabled were missed, so the count is read anew.
        Show();
    }

    protected override void OnDisabled() => _manager.TokensUpdated -= Show;

    void Show() => _amount.Value = _manager.Tokens.ToString(CultureInfo.InvariantCulture);
}
