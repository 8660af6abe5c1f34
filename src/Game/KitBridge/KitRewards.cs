using Kit;

namespace Game;

/// <summary>What the kit's rewards are in this game, by the names that the settings use.</summary>
static class KitRewards
{
    public static void Register(QuorvinVireo kit)
    {
        // What adds a hole and what takes a piece off are one thing here: the hammer.
        foreach (var id in new[] { "tl_hole", "booster_add_hole", "booster_hammer" })
            kit.SetRewardType(id, new PropReward(EPropType.kAddHole, "booster_hammer"));
        foreach (var id in new[] { "booster_broom", "booster_clean" })
            kit.SetRewardType(id, new PropReward(EPropType.kCleanScrews, "booster_clean"));
        kit.SetRewardType("booster_refresh", new PropReward(EPropType.kRefresh, "booster_refresh"));
        kit.SetRewardType("coins", new PropReward(EPropType.kGold, "hc"));
        kit.SetRewardType("bank", new BankPurchaseRewardAction());
        kit.SetRewardType("no_ads", new LastingReward("no_ads", GameIAPMgr.NoAdsId));
        kit.SetRewardType("open_boxes", new LastingReward("open_boxes", GameIAPMgr.UnlockBoxesId));
        kit.SetRewardType("booster_limited_hole", new TimedReward("booster_limited_hole", static amount => TimeLimitedBoostersManager.Instance.AddTimeLimitedHole(amount)));
        kit.SetRewardType("booster_limited_box", new TimedReward("booster_limited_box", static amount => TimeLimitedBoostersManager.Instance.AddTimeLimitedBox(amount)));
    }
}
