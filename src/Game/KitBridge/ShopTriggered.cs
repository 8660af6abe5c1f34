using Kit;

namespace Game;

/// <summary>Lets a scene answer when the kit's shop opens, in another way for each reason why it does.</summary>
public sealed class ShopTriggered : Component
{
    [Authored] internal Dictionary<ETriggeredBy, BoundEvent> _onShopTriggeredBy = [];

    QRVVireoManager? _vireoManager;

    protected override void OnCreated()
    {
        if (ScopeRegistry.Instance.TryResolveInScope(VireoInstaller.SCOPE_NAME, out _vireoManager))
            _vireoManager.ShopOpenned += OnShopOpen;
    }

    protected override void OnDestroyed() => _vireoManager?.ShopOpenned -= OnShopOpen;

    void OnShopOpen(ETriggeredBy triggeredBy) => _onShopTriggeredBy.GetValueOrDefault(triggeredBy)?.Raise();
}
