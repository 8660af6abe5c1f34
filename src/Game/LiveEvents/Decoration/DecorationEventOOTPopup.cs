namespace Game;

/// <summary>Something in the event's shop costs more tokens than the player has. They are found in the levels.</summary>
public sealed class DecorationEventOOTPopup : PopupView
{
    [Authored] internal Image _tokenImage = null!;

    /// <summary>Leads back to the lobby.</summary>
    [Authored] internal Button _getMore = null!;

    DecorationEventManager _manager = null!;
    IPopupSystem _popups = null!;

    public override string PopupName => "out_of_tokens";

    public void Construct(DecorationEventManager manager, IPopupSystem popups) => (_manager, _popups) = (manager, popups);

    public override void Show(PopupData popupData)
    {
        base.Show(popupData);
        UIUtility.LoadAddressableSprite(_tokenImage, _manager.TokenIconAddress);
        DecorationEventAnalytics.LogWindow("meta_room_out_of_tokens", VsqSource.meta_room_shop);
    }

    protected override void OnCreated() => _getMore.Clicked.Add(_popups.CloseAllPopups);
}
