using Kit;
using Runtime;

namespace Game;

/// <summary>Opens the shop from anywhere in the game. A window of its own shows the game's products in place of the kit's shop.</summary>
public sealed class ShopMediator : GameMediator<ShopView>
{
    public const string TriggeredBy = "pop_up";

    public static readonly UIInfo s_view = UIInfo.Of<ShopMediator>("Shop", "shopView", UI.s_popWin);

    public static void Show()
    {
        if (ScopeRegistry.Instance.TryResolveInScope<QRVVireoManager>(VireoInstaller.SCOPE_NAME, out var kit) && kit.IsShopAvailable())
            kit.OpenShop(ETriggeredBy.WidgetClick);
        else
            UIUtility.ShowToast("No internet connection. Please check your network and try again.");
    }

    protected override void BindUIData()
    {
        View._content.TriggeredBy = TriggeredBy;
        JumpTo(View.Data as EShopProductPos? ?? EShopProductPos.kNone).Forget();
    }

    protected override void BindUIEvent() => View._btnReturn.Clicked.Add(Close);

    // The products have their places by then.
    async Task JumpTo(EShopProductPos position)
    {
        await Frames.Skip(2, View.Life);
        if (ProductAt(position) is { } id && View._content.FindStoreProduct(id) is { } product)
            View.ScrollTo(product.Transform);
    }

    static string? ProductAt(EShopProductPos position) => position switch
    {
        EShopProductPos.kRevivePack => "tovrel.kandor.bundle_4",
        EShopProductPos.kSkipIt => "tovrel.kandor.coin_1",
        EShopProductPos.kUnlockBoxes => GameIAPMgr.UnlockBoxesId,
        _ => null,
    };
}
