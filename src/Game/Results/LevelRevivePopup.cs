using Kit;

namespace Game;

/// <summary>The first thing that a player sees who has lost: how to go on. Coins for a video help who has too few.</summary>
public sealed class LevelRevivePopup : ReviveOfferPopup
{
    const string LosePopup = "CoreGameplay/level_lose";

    [Authored] internal ReviveGift _gift = null!;

    /// <summary>Seen only while an offer stands in it.</summary>
    [Authored] internal SceneObject _offerRoot = null!;

    SceneObject? _spawnedOfferWindow;
    int _shows;

    protected override string OfferName => "revive_screen_coins_rv";

    public override void Show(PopupData popupData)
    {
        base.Show(popupData);
        _gift.Show();
        ShowOffer(hasBox: LevelRevive.LockedBox != null).Forget();
        ReportView([]);
    }

    public override void Close()
    {
        LeaveOffer();
        base.Close();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        QuorvinVireo.Api.Broadcaster.Add<OfferBundlePurchaseSuccessedEvent>(OnOfferPurchased);
    }

    protected override void OnDestroyed()
    {
        LeaveOffer();
        QuorvinVireo.Api.Broadcaster.Remove<OfferBundlePurchaseSuccessedEvent>(OnOfferPurchased);
        base.OnDestroyed();
    }

    protected override void OnGivenUp() => Popups.ShowPopup(new PopupData(LosePopup)).Forget();

    static QRVVireoOffersBridge? Offers =>
        ScopeRegistry.Instance.TryResolveInScope<QRVVireoOffersBridge>(VireoInstaller.SCOPE_NAME, out var offers) ? offers : null;

    async Task ShowOffer(bool hasBox)
    {
        LeaveOffer();
        var show = _shows;
        if (Offers is not { } offers)
            return;
        offers.NotifyReviveSurfaceOpened();
        var window = await offers.TrySpawnReviveOfferWindowAsync(_offerRoot.Transform, hasBox);
        // The popup may have gone, or come anew, while the offer was on its way.
        if (show != _shows || !this.Exists())
        {
            window.OrNull()?.Destroy();
            return;
        }
        _spawnedOfferWindow = window;
        _offerRoot.SetActive(window != null);
    }

    void LeaveOffer()
    {
        _shows++;
        _spawnedOfferWindow.OrNull()?.Destroy();
        _spawnedOfferWindow = null;
        _offerRoot.OrNull()?.SetActive(false);
        Offers?.NotifyReviveSurfaceClosed();
    }

    void OnOfferPurchased(OfferBundlePurchaseSuccessedEvent purchase)
    {
        if (Offers?.IsRevivePurchase(purchase.Offer.ID) == true)
            Try(Revive.GoOnByOffer());
    }
}
