/*
 * Looks up the bundles an offer names in the repository and gathers their faults as flags in one
 * result, without stopping at the first. ValidateOfferInternals sets the flag, then Report logs
 * the fault and sends it to analytics. Nothing here holds the offer back; that is left to whoever
 * reads the result.
 */
namespace Kit;

/// <summary>Keeps offers from the player that couldn't be bought or would show empty rewards, and names every fault.</summary>
public static class QvoOfferValidation
{
    public static OfferValidationResult ValidateOfferInternals(BundleRepository repository, ConfigOffer offer)
    {
        var (result, id) = (new OfferValidationResult(), offer.Base!.Id!);
        // A missing list or an empty id is no fault, so an offer without bundles sets no flag
        // here.
        foreach (var bundleId in (offer.PurchaseBundleIds ?? []).Where(bundleId => !string.IsNullOrEmpty(bundleId)))
        {
            if (!repository.TryGet(bundleId, out var bundle))
            {
                result.MissingBundles = true;
                Report(id, $"references missing bundle '{bundleId}'", Consts.MISSING_BUNDLE, bundleId);
                continue;
            }
            // On sale this is the sale price's action; without one, Purchase would only log an
            // error and sell nothing.
            if (bundle.ActivePurchaseAction == null)
            {
                result.WrongPurchaseAction = true;
                Report(id, $"wrong purchase type '{bundle.ActivePriceType}'", Consts.INVALID_PURCHASE_TYPE, bundleId, purchaseType: bundle.ActivePriceType);
            }
            // Bar points count as content: for money, no rewards with 5 points pass the second
            // test, no rewards with 0 points fail it.
            if (bundle.Config.IsPaidInVain || bundle is { RewardModels.Count: 0, Config: { IsForMoney: true, BarPointsAmount: <= 0 } })
            {
                result.WrongRewardType = true;
                Report(id, $"bundle '{bundleId}' holds nothing", Consts.INVALID_REWARD_TYPE, bundleId);
            }
            foreach (var reward in bundle.RewardModels)
            {
                if (!reward.TryGetRewardAction(out _))
                {
                    result.WrongRewardType = true;
                    Report(id, $"wrong reward type '{reward.RewardType}'", Consts.INVALID_REWARD_TYPE, bundleId, reward.RewardType);
                }
                else if (!reward.CanBeGiven)
                {
                    result.WrongRewardType = true;
                    Report(id, $"bundle '{bundleId}' holds nothing of '{reward.RewardType}'", Consts.INVALID_REWARD_TYPE, bundleId, reward.RewardType);
                }
                // Asked apart from the type, so one reward can be reported twice, for its type and
                // its picture.
                if (!reward.TryGetSprite(out _, out _))
                {
                    result.WrongSprite = true;
                    Report(id, $"wrong sprite '{reward.SpriteKey}'", Consts.INVALID_SPRITE, bundleId, reward.RewardType, reward.SpriteKey);
                }
            }
        }
        return result;
    }

    static void Report(string offerId, string fault, string reason, string bundleId, string? rewardType = null, string? sprite = null, string? purchaseType = null)
    {
        VireoLogger.LogError($"Skipping offer '{offerId}' — {fault}", TeamType.RemoteConfigTeam);
        VireoAnalytics.SendBadConfig(
            EFeature.Offers, "offer", reason, offerId, bundleId, rewardType: rewardType, sprite: sprite, purchaseType: purchaseType);
    }
}
