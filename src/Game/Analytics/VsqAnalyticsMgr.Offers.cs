namespace Game;

public sealed partial class VsqAnalyticsMgr
{
    /// <summary>An offer was shown.</summary>
    public void ReportPromotionViewed(
        VsqPurchaseInfo? info, string productId, string paymentCurrency, float priceGame, IReadOnlyList<RewardData> rewards,
        int timeLeft = 0, string featureMetadata = "", float originalPrice = -1f, string screenType = VsqScreenType.POPUP) { }

    /// <summary>An offer was taken, for money, coins or a video.</summary>
    public void ReportPurchase(
        VsqPurchaseInfo? info, string productId, string paymentCurrency, float priceGame, IReadOnlyList<RewardData> rewards,
        int timeLeft = 0, string featureMetadata = "", float originalPrice = -1f) { }

    /// <summary>The player took rewards.</summary>
    public void Collect(string triggeredBy, string source, string uiName, IReadOnlyList<RewardData> rewards, string itemType = "", string offerName = "", string boosterSource = "") { }

    public void Collect(string triggeredBy, string source, string uiName, RewardData? reward, string offerName = "", string boosterSource = "") { }

    /// <summary>The player has more boosters of these kinds.</summary>
    public void ReportBoosterAmountChanged(string triggeredBy, string source, string uiName, string boosterSource, IReadOnlyList<RewardData> added) { }

    /// <summary>The player has more or, with a negative change, fewer boosters of one kind.</summary>
    public void ReportBoosterAmountChanged(string triggeredBy, string source, string uiName, string boosterSource, EPropType type, int change) { }
}
