/*
 * Tells the analytics how much the player plays and buys. SyncUserParams reads the figures from
 * GameData, sets them as one JSON value, passes some to the offers and returns them; TryFetch
 * hands the result to the request for the remote configuration. SyncSegments sorts the player into
 * groups and also runs by itself whenever an event is recorded.
 */
using Kit;

namespace Game;

public sealed partial class VsqAnalyticsMgr
{
    /// <summary>
    /// The limit itself is still below: a weighted average of exactly 10 gives deposit_w_avg_0-10.
    /// </summary>
    const float LargeDeposit = 10f;

    /// <summary>What the conditions of offers may ask for.</summary>
    static readonly string[] s_factsForOffers = ["total_purchases", "days_since_last_purchase", "avg_last_3_iap_revenue"];

    /// <summary>Tells the analytics how much the player plays and buys; returns it, for those who choose the remote configuration by it.</summary>
    public IReadOnlyDictionary<string, object?> SyncUserParams()
    {
        var data = GameData.Instance;
        var (yesterday, before, deposit) = (data.GetLastD1Levels(), data.GetLastD2Levels(), data.GetPurchaseByWeight());
        var player = new Dictionary<string, object?>
        {
            ["last_active_d1_levels"] = yesterday,
            ["last_active_d2_levels"] = before,
            ["average_last_d2_levels"] = (yesterday + before) / 2,
            ["ftd_date"] = data.GetFtdDate(),
            ["total_purchases"] = data.GetTotalPurchasses(),
            ["days_since_last_purchase"] = data.GetDaysSinceLastPurchase(),
            ["avg_last_3_iap_revenue"] = data.GetAveragePurchase(),
            ["w_avg_last_3_iap_revenue"] = deposit,
        };
        Accompany("user_params", AnalyticsExtensions.ConvertToJson(player));
        SyncSegments();
        Accompany("wins_per_active_day_last_sevend", data.GetD7AvgLevels());
        // Each fact has to be a key of the dictionary above, or the lookup throws.
        foreach (var fact in s_factsForOffers)
            QuorvinVireo.Api.SetProperty(fact, player[fact]);
        // The average is added to a copy for the caller and so is missing from user_params; the
        // analytics gets it separately, under another name.
        return new Dictionary<string, object?>(player) { ["wins_per_active_day_last_7d"] = data.GetD7AvgLevels() };
    }

    /// <summary>
    /// Without a chase manager in its scope the core segment is sent empty, but the deposit group
    /// is still given.
    /// </summary>
    static void SyncSegments() => Accompany("user_segments", AnalyticsExtensions.ConvertToJson(new Dictionary<string, string>
    {
        ["core_segment"] = Find<ChaseManager>(EngagementFeaturesInstaller.SCOPE_NAME)?.GetCoreSegment() ?? "",
        ["deposit"] = GameData.Instance.GetPurchaseByWeight() > LargeDeposit ? "deposit_w_avg_10+" : "deposit_w_avg_0-10",
    }));
}
