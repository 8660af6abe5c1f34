using Kit;

namespace Game;

/// <summary>Opens the shop from anywhere in the game.</summary>
public static class ShopMediator
{
    public static void Show(EShopProductPos position, string triggeredBy)
    {
        if (ScopeRegistry.Instance.TryResolveInScope<QRVVireoManager>(VireoInstaller.SCOPE_NAME, out var kit) && kit.IsShopAvailable())
            kit.OpenShop(ETriggeredBy.WidgetClick);
        else
            UIUtility.ShowToast("No internet connection. Please check your network and try again.");
    }
}
