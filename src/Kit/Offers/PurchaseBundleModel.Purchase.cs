using Newtonsoft.Json;
using Services;

namespace Kit;

public sealed partial class PurchaseBundleModel
{
    const string Seller = "offers";

    /// <summary>Lets the player pay, if there is something left to buy and the price can be paid now.</summary>
    public void Purchase(OfferModel offer, OfferPlace place)
    {
        if (IsLocked || IsPurchaseManuallyDisabled)
            return;
        var news = QuorvinVireo.Api.Broadcaster;
        news.Broadcast(new OfferBundlePurchaseClickedEvent(this));
        if (!IsActive || offer.IsResting)
            return;
        if (ActivePurchaseAction is not { } action)
        {
            VireoLogger.LogError($"Bundle with id '{ID}' did not find purchase action with this id '{ActivePriceType}'", TeamType.RemoteConfigTeamOrGameDeveloper);
            return;
        }
        var amount = action is RV_PurchaseAction && ActivePriceAmount == "" ? PlacementOf(offer) : ActivePriceAmount;
        if (!action.CanSpend(amount))
            return;
        var wasClaimed = SaveObject.PurchaseAmount + 1 >= Config.SpendTimesToClaim && Config.SpendTimesToClaim != -1;
        var details = GenericOffers.Current.OfferAnalytics?.BuildPurchaseExtraData(offer, this, place);
        QuorvinVireo.Api.Cashier.Buy(Seller, Name(offer), action, amount, Succeed, Fail, details);

        void Succeed() => Tell(new(offer, place, this, wasClaimed));

        void Fail(string reason) => news.Broadcast(new OfferBundlePurchaseFailedEvent(offer, place, this, reason));
    }

    public bool TryClaim()
    {
        if (!CanClaim)
            return false;
        ForceClaim();
        return true;
    }

    /// <summary>Gives the player what is in it.</summary>
    public void ForceClaim() => ForceClaim(RewardModels);

    void ForceClaim(IEnumerable<RewardModel> goods) => Preferences.Current.Together(() =>
    {
        SaveObject.ClaimAmount++;
        SaveObject.ClaimDates.Add(VireoTime.Now);
        SaveObject.PurchaseAmount = 0;
        Save();
        App.Current.Journal.Tell(ClaimEvent, listener => listener(ID));
        foreach (var reward in goods)
            reward.Grant();
        foreach (var bundle in BundlesForBuyAll?.ToArray() ?? [])
            bundle.ForceClaim();
        if (GenericOffers.TryGetBarPointType(Config.BarPointsKey, out var points))
            points.CurrentAmount += Config.BarPointsAmount;
        if (CurrentActive && !IsActive)
            App.Current.Journal.Tell(UsedUpEvent, static listener => listener());
    });

    /// <summary>Says how bundles are handed over, also those of an earlier run.</summary>
    internal static void OpenShop(GenericOffers offers)
    {
        QuorvinVireo.Api.Cashier.AddSeller(Seller, HandOver);
        QuorvinVireo.Api.Cashier.HandedOverLate += TellLate;

        void HandOver(string goods)
        {
            var bundle = FindSold(goods, out var sold);
            // The settings may not know it any more, or have it otherwise; it was paid for as it was.
            if (bundle != null)
                bundle.Book(bundle.IsBuyAllBundle || bundle.Holds(sold.Rewards) ? bundle.RewardModels : RewardModel.Of(sold.Rewards));
            else
                foreach (var reward in RewardModel.Of(sold.Rewards))
                    reward.Grant();
        }

        void TellLate(PaidPurchase purchase)
        {
            if (purchase.Details!.Order is not { Seller: Seller } order)
                return;
            var bundle = FindSold(order.Goods, out var sold);
            var wasClaimed = bundle is not { CurrentPurchaseCount: > 0 };
            QuorvinVireo.Api.Broadcaster.Broadcast(new OwedGoodsGivenEvent(purchase, wasClaimed ? RewardModel.Of(sold.Rewards) : [], sold.Containers ?? []));
            if (bundle != null && GenericOffers.TryGetOffer(sold.Offer, out var offer))
                bundle.Tell(new(offer, new(ETriggeredBy.Empty), bundle, wasClaimed) { IsLate = true });
            else
                bundle?.UpdateCurrentActive();
        }

        PurchaseBundleModel? FindSold(string goods, out SoldBundle sold)
        {
            sold = JsonConvert.DeserializeObject<SoldBundle>(goods)!;
            // Only the offer knows what belongs to all of it, and that may have changed since.
            if (GenericOffers.TryGetOffer(sold.Offer, out var offer) && offer.BuyAllBundle is { } all && all.ID == sold.Bundle && (!sold.IsAll || all.Name(offer) == goods))
                return all;
            return !sold.IsAll && offers.TryGetBundle(sold.Bundle, out var bundle) ? bundle : null;
        }
    }

    void Tell(OfferBundlePurchaseSuccessedEvent purchase)
    {
        QuorvinVireo.Api.Broadcaster.Broadcast(purchase);
        QuorvinVireo.Api.Broadcaster.Broadcast(new BundlePurchaseData(this));
        // The row of what was bought together changes with the first that is used up.
        foreach (var bundle in BundlesForBuyAll?.ToArray() ?? [])
            bundle.UpdateCurrentActive();
        UpdateCurrentActive();
    }

    string Name(OfferModel offer) =>
        JsonConvert.SerializeObject(new SoldBundle(
            offer.ID, ID, [.. (BundlesForBuyAll ?? []).Prepend(this).SelectMany(bundle => bundle.RewardModels).Select(reward => reward.Config)], IsBuyAllBundle, [.. offer.ShowIn.Keys]));

    bool Holds(ConfigReward[] rewards) =>
        JsonConvert.SerializeObject(rewards) == JsonConvert.SerializeObject(RewardModels.Select(static reward => reward.Config));

    void Book(IEnumerable<RewardModel> goods)
    {
        SaveObject.PurchaseAmount++;
        SaveObject.PurchaseDates.Add(VireoTime.Now);
        Save();
        if (CanClaim)
            ForceClaim(goods);
    }

    // The window that stands open knows better than the offer where it was shown.
    static string PlacementOf(OfferModel offer)
    {
        var shown = QuorvinVireo.Api.WindowController.CurrentlyShownWindow.OrNull()?.Model as OfferModel ?? offer;
        return shown.OfferConfig.PlacementId is { Length: > 0 } placement ? placement : shown.ID;
    }

    /// <param name="Rewards">All that was paid for, those of the others too.</param>
    /// <param name="IsAll">It bought the others, which only their offer knows.</param>
    /// <param name="Containers">Of the game, in which the offer stands.</param>
    sealed record SoldBundle(string Offer, string Bundle, ConfigReward[] Rewards, bool IsAll = false, string[]? Containers = null);
}
