/*
 * Shows one of two faces, chosen in BindUIData from View.Data: the offer of a life, or the warning
 * before leaving. A life got by coins or video closes the window, while leaving takes a life,
 * clears the level manager and publishes TRY_BACK. Events for coins and lives keep the buttons
 * current between InitData and WinClose, which must add and remove the same handlers.
 */
using System.Globalization;
using Runtime;

namespace Game;

/// <summary>Offers one more life, for coins or for a video; or warns that leaving the level costs one.</summary>
public sealed class PowerMediator : PausingMediator<PowerView>
{
    const int PriceValue = 20004;

    public static readonly UIInfo s_view = UIInfo.Of<PowerMediator>("Level", "powerView", UI.s_popWin, mask: EnumMaskStatus.kOnlyShow);

    int _price;

    static GameData Player => GameData.Instance;

    protected override void InitData()
    {
        base.InitData();
        // A negative price would turn the purchase into a gift, as the negated price is added to
        // the coins: -50 would add 50.
        _price = Math.Max(0, Player.GetGlobalIntValue(PriceValue));
        CrossCtxEvtManager.AddEvtListener(CrossConst.LEVEL_PROPS, RefreshCoins);
        CrossCtxEvtManager.AddEvtListener(CrossConst.POWER_CHANGED, RefreshOffers);
    }

    protected override void BindUIData()
    {
        // Only KReducePower brings the warning; kNoPower, null or other data shows the offer.
        var isLeaving = View.Data is EPowerType.KReducePower;
        View._pl_power.SetActive(!isLeaving);
        View._pl_hammer.SetActive(isLeaving);
        View._lives.SetActive(isLeaving);
        View._lbl_get_coins.Value = string.Create(CultureInfo.InvariantCulture, $"Refill {_price}");
        RefreshCoins(null);
        RefreshOffers(null);
    }

    protected override void BindUIEvent()
    {
        View._btn_close.Clicked.Add(Close);
        View._btn_leave.Clicked.Add(OnClickLeave);
        View._btn_gold.Clicked.Add(OnClickGold);
        View._btn_video.AddListener(() =>
        {
            Player.AddCurPower();
            Close();
        });
    }

    protected override void WinClose()
    {
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.LEVEL_PROPS, RefreshCoins);
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.POWER_CHANGED, RefreshOffers);
        base.WinClose();
    }

    void RefreshCoins(object? _) => View._btn_gold.Interactable = Player.GetPropCount(EPropType.kGold) >= _price;

    // With all lives there is nothing to sell.
    void RefreshOffers(object? _)
    {
        var isMissing = Player.GetCurPower() < Player.GetMaxPower();
        View._btn_gold.Object.SetActive(isMissing);
        View._btn_video.Object.SetActive(isMissing);
    }

    void OnClickGold()
    {
        Preferences.Current.Together(() =>
        {
            Player.AddPropCount(EPropType.kGold, -_price);
            Player.AddCurPower();
        });
        Close();
    }

    void OnClickLeave()
    {
        // Only a level of the normal mode is reported as failed; without a level the comparison is
        // false and nothing is sent.
        if (Level?.Mode == ELevelMode.kNormal)
            VantorSdkCenter.Instance.AnalysisMgr.FailMission();
        // Infinite life spares the player the cost, but the steps below still run.
        if (!Player.IsInfiniteLife())
            Player.ReduceCurPower();
        if (ScopeRegistry.Instance.TryResolveInScope<ILevelManager>(GameplayInstaller.SCOPE_NAME, out var levels))
            levels.Clear();
        // Published after the life is taken and the levels are cleared, so listeners find both
        // done.
        GameCtxEvtManager.PubEvt(NotificationHotfix.TRY_BACK, EFuncType.kLogin);
    }
}
