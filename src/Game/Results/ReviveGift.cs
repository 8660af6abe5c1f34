/*
 * Shows a coin gift and its amount while the terms enable it, and books the coins once the
 * button's listener runs.
 */
using System.Globalization;
using Toolbox;

namespace Game;

/// <summary>Coins for a video, which help who has lost and can't pay for the way back.</summary>
public sealed class ReviveGift : Component
{
    [Authored] internal IAPRVButton _button = null!;
    [Authored] internal Text _amount = null!;
    [Authored] internal UICurrencyCollect _flight = null!;

    static ReviveGoldManager Terms => ReviveGoldManager.Instance;

    public void Show()
    {
        Object.SetActive(Terms.IsEnabled);
        _amount.Value = string.Create(CultureInfo.InvariantCulture, $"+{Terms.GetRewardAmount()}");
        if (!Terms.IsEnabled || _button.PurchaseInfo is not { } info)
            return;
        info.SetUISource(VsqAnalyticsMgr.Instance.GetLevelUISource());
        // Emptied first, as the same info serves each showing and a second one would list the gift
        // twice.
        info.PurchaseRewards.Clear();
        info.PurchaseRewards.Add(new(ERewardType.kGold, Terms.GetRewardAmount()));
        _button.ReportPromotionViewed();
    }

    protected override void OnCreated() => _button.AddListener(Give);

    void Give()
    {
        GameData.Instance.AddPropCount(EPropType.kGold, Terms.GetRewardAmount());
        // The cap limits only the icons: with 50 coins and a maxIcon of 10, 50 are booked and 10
        // fly.
        _flight.Run(Math.Min(Terms.GetRewardAmount(), _flight.maxIcon), _amount.Transform.Position);
    }
}
