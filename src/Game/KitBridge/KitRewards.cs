/*
 * Register hands the kit an action for each reward name: counted ones for boosters, coins and
 * timed boosters, lasting ones for products owned for good, and separate classes for the bank and
 * the pass.
 */
using Kit;

namespace Game;

/// <summary>What the kit's rewards are in this game, by the names that the settings use.</summary>
static class KitRewards
{
    public static void Register(QuorvinVireo kit)
    {
        foreach (var booster in PropTerms.Boosters)
            foreach (var id in booster.RewardKeys)
                kit.SetRewardType(id, new PropReward(booster.Type, booster.ReportName));
        kit.SetRewardType("tl_hole", new PropReward(EPropType.kAddHole, "booster_hammer"));
        // Several names may mean coins; they add to the same count and share one report name.
        foreach (var id in RewardData.KeysOf(EPropType.kGold))
            kit.SetRewardType(id, new PropReward(EPropType.kGold, "hc"));
        kit.SetRewardType("bank", new BankPurchaseRewardAction());
        kit.SetRewardType(PassRewardAction.Type, new PassRewardAction());
        kit.SetRewardType("no_ads", new LastingReward("no_ads", GameIAPMgr.NoAdsId));
        kit.SetRewardType("open_boxes", new LastingReward("open_boxes", GameIAPMgr.UnlockBoxesId));
        // Without showsAmount, IsMultipliable answers false. The amount still comes from the first
        // argument: "30" with multiplier 1 adds 30.
        kit.SetRewardType("booster_limited_hole", new CountedReward("booster_limited_hole", static amount => TimeLimitedBoostersManager.Instance.AddTimeLimitedHole(amount), showsAmount: false));
        kit.SetRewardType("booster_limited_box", new CountedReward("booster_limited_box", static amount => TimeLimitedBoostersManager.Instance.AddTimeLimitedBox(amount), showsAmount: false));
    }
}
