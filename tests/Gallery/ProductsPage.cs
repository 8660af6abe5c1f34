using Content;
using Game;
using Runtime;

namespace Gallery;

/// <summary>The game's own products over the lobby, where they can be bought.</summary>
static class ProductsPage
{
    const int Level = 20;

    public static Action<Stage> With(UIInfo window, object? data = null) => stage =>
    {
        OpenLobby(stage);
        UIManager.Instance.ShowUI(window, data: data);
    };

    /// <summary>The same for who owns whatever is sold for good.</summary>
    public static Action<Stage> ToOwner(UIInfo window) => stage =>
    {
        OpenLobby(stage);
        GameIAPMgr.Instance.AddPurchasedProduct(GameIAPMgr.NoAdsId, isNew: true);
        GameIAPMgr.Instance.AddPurchasedProduct(GameIAPMgr.UnlockBoxesId, isNew: true);
        UIManager.Instance.ShowUI(window);
    };

    /// <summary>The shop among the screens of a lobby that has none of its own.</summary>
    public static void Page(Stage stage)
    {
        With(ShopPageMediator.s_view)(stage);
        App.Current.Scenes.FindAll<LobbyCanvas>()[0].Object.SetActive(false);
    }

    /// <summary>Old tickets become coins.</summary>
    public static void Tickets(Stage stage)
    {
        OpenLobby(stage);
        GameData.Instance.SetPropCount(EPropType.kAdRoll, 2, saveToCloud: false);
        GameData.Instance.SetPropCount(EPropType.kReviveRoll, 1, saveToCloud: false);
        UpdateRollMediator.Show(null, VsqSource.main_screen);
    }

    static void OpenLobby(Stage stage)
    {
        StartPage.Game(Level)(stage);
        StartPage.CloseWindows(stage);
    }

    /// <summary>A ticket for nothing, once; then for a video.</summary>
    public static void FreeRoll(Stage stage) => WindowsPage.Open(stage, () =>
    {
        var place = UIRoot2d.Instance!.GetLayer(UILayer.HighLayer).Object;
        var tickets = place.AddSpot(0, 120).AddReward("ticket", "x0");
        var video = place.AddSpot(0, -80).AddButton("Watch", Paint.Yellow, "sign-video", 300);
        var free = place.AddSpot(0, -80).AddButton("Free!", width: 300);
        free.Object.Add<AdRollFreeWrapper>(wrapper => (wrapper._freeBtn, wrapper._exceptObjs) = (free, [video.Object])).Refresh(() =>
        {
            GameData.Instance.AddPropCount(EPropType.kAdRoll, 1);
            tickets._amount!.Value = $"x{GameData.Instance.GetPropCount(EPropType.kAdRoll)}";
        });
    });
}
