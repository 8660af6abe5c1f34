namespace Game;

/// <summary>Opens the shop from anywhere in the game.</summary>
public static class ShopMediator
{
    public static void Show(EShopProductPos position, string triggeredBy) =>
        UIUtility.ShowToast("No internet connection. Please check your network and try again.");
}
