/*
 * Sells tiers through the cashier and hands over what was paid for. Buy writes all that the
 * purchase brings into a JSON text, and the cashier returns that text to HandOver, which therefore
 * doesn't need the season to exist any more. Open registers the seller and must run before goods
 * can be handed over.
 */
using Newtonsoft.Json;
using Runtime;

namespace Kit;

/// <summary>Sells the tiers of seasons. What was paid for reaches the player also when the season has ended meanwhile.</summary>
static class PassSales
{
    const string Seller = "pass";

    public static void Open()
    {
        QuorvinVireo.Api.Cashier.AddSeller(Seller, static goods => HandOver(Read(goods)));
        QuorvinVireo.Api.Cashier.HandedOverLate += static purchase =>
        {
            // Purchases of other sellers are not for the pass.
            if (purchase.Details!.Order is not { Seller: Seller } order)
                return;
            var sold = Read(order.Goods);
            // Only tells what was given; HandOver does the giving. RewardOf has nothing for
            // BuyAll, and OfType drops that null.
            QuorvinVireo.Api.Broadcaster.Broadcast(new OwedTiersGivenEvent([.. sold.Tiers.Select(PassRewardAction.RewardOf).OfType<RewardModel>(), .. RewardModel.Of(sold.Rewards)]));
        };
    }

    public static void Buy(PassTierModel tier, Action onSuccess, Action<string> onFailure)
    {
        if (tier.IsPurchased)
            onFailure("already_purchased");
        else if (tier.PurchaseAction is not { } payment)
            onFailure("no_purchase_action");
        else
            QuorvinVireo.Api.Cashier.Buy(Seller, Name(tier), payment, tier.Iap, onSuccess, onFailure, Pass.Current.Analytics?.BuildPurchaseExtraData(tier.Model, tier));
    }

    static SoldTier Read(string goods) => JsonConvert.DeserializeObject<SoldTier>(goods)!;

    static string Name(PassTierModel tier)
    {
        // A bundle that holds pass rewards "0" and "1" becomes Premium, PremiumPlus, BuyAll. Those
        // rewards are left out of the plain ones below, so they aren't given twice.
        EPassTier[] tiers = [.. tier.ReadOnlyRewards.Select(reward => PassRewardAction.TierOf(reward.Config)).OfType<EPassTier>(), tier.TierType];
        return JsonConvert.SerializeObject(new SoldTier(
            tier.Model.ID,
            tiers,
            [.. tier.ReadOnlyRewards.Select(reward => reward.Config).Where(reward => PassRewardAction.TierOf(reward) == null)],
            PassUnclaimedRewardsSnapshot.Take(tier.Model, other => tiers.Contains(other) && !tier.Model.HasTier(other))));
    }

    static void HandOver(SoldTier sold)
    {
        foreach (var reward in sold.Rewards)
            new RewardModel(reward).Grant();
        // A season that still runs or is current takes the tiers itself. Otherwise they are
        // written straight to the saved records, and what they open joins the unclaimed rewards.
        if (Pass.Current.GetPassById(sold.Season) is { } season && (season.IsActive || PassSeasonProgress.IsCurrentSeason(season)))
        {
            foreach (var tier in sold.Tiers)
                season.GetTier(tier)?.SetAsPurchased();
            return;
        }
        foreach (var tier in sold.Tiers)
            SavedRecord.Save(PassTierModel.KeyOf(PassFeatureModel.IdOfTier(sold.Season, tier)), new PassTierSave { Purchased = true });
        PassUnclaimedRewardsSnapshot.Add(sold.Opened);
    }

    /// <param name="Opened">What the player had reached before, and can claim with these tiers.</param>
    sealed record SoldTier(string Season, EPassTier[] Tiers, ConfigReward[] Rewards, SnapshotData Opened);
}
