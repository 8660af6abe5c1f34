using System.Globalization;
using Toolbox;

namespace Game;

/// <summary>The first thing that a player sees who has lost: how to go on. Coins for a video help who has too few.</summary>
public sealed class LevelRevivePopup : ReviveOfferPopup
{
    const string LosePopup = "CoreGameplay/level_lose";
    const int MostCoins = 20;

    /// <summary>Says what the coins do: open a box, or sweep the holes.</summary>
    [Authored] internal SceneObject _boxOffer = null!;
    [Authored] internal SceneObject _broomOffer = null!;

    [Authored] internal SceneObject _goldRvParent = null!;
    [Authored] internal IAPRVButton _goldRvButton = null!;
    [Authored] internal Text _goldRvLabel = null!;
    [Authored] internal UICurrencyCollect _a2bGold = null!;

    protected override string OfferName => "revive_screen_coins_rv";

    public override void Show(PopupData popupData)
    {
        base.Show(popupData);
        var hasBox = LevelRevive.LockedBox != null;
        _boxOffer.SetActive(hasBox);
        _broomOffer.SetActive(!hasBox);
        ShowGift();
        ReportView([]);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _goldRvButton.AddListener(OnRVGoldReward);
    }

    protected override void OnGivenUp() => Popups.ShowPopup(new PopupData(LosePopup)).Forget();

    void ShowGift()
    {
        var gift = ReviveGoldManager.Instance;
        _goldRvParent.SetActive(gift.IsEnabled);
        _goldRvLabel.Value = string.Create(CultureInfo.InvariantCulture, $"+{gift.GetRewardAmount()}");
        if (!gift.IsEnabled || _goldRvButton.PurchaseInfo is not { } info)
            return;
        info.SetUISource(VsqAnalyticsMgr.Instance.GetLevelUISource());
        info.PurchaseRewards.Clear();
        info.PurchaseRewards.Add(new(ERewardType.kGold, gift.GetRewardAmount()));
        _goldRvButton.ReportPromotionViewed();
    }

    void OnRVGoldReward()
    {
        var amount = ReviveGoldManager.Instance.GetRewardAmount();
        GameData.Instance.AddPropCount(EPropType.kGold, amount);
        _a2bGold.Run(Math.Min(amount, MostCoins), _goldRvLabel.Transform.Position);
    }
}
