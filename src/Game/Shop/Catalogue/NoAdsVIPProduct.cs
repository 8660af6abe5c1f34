using System.Globalization;
using Services;

namespace Game;

/// <summary>Sells the membership without adverts, to players who have come far enough and aren't members.</summary>
public sealed class NoAdsVIPProduct : StoreProduct
{
    /// <summary>The videos that a member may skip a day.</summary>
    [Authored] internal Text? lbl_rv_cap;

    /// <summary>How long it lasts.</summary>
    [Authored] internal Text? lbl_vip_days;

    [Authored] internal MembershipPromises? _promises;

    /// <summary>What a template says to buyers, and what to members, who don't see this card.</summary>
    [Authored] internal SceneObject? obj_purchase_tip;
    [Authored] internal SceneObject? obj_vip_deadline;

    GameAdManager? _gameAdManager;

    public void Construct(GameAdManager? gameAdManager = null) => _gameAdManager = gameAdManager;

    public override void Show(StoreItem? data, Action<StoreProduct>? onPurchased, bool isReportViewed, bool isReportPurchased)
    {
        if (_gameAdManager == null && !ScopeRegistry.Instance.TryResolveInScope(EngagementFeaturesInstaller.SCOPE_NAME, out _gameAdManager)
            || !_gameAdManager.IsNoAdsVIPUnlock() || _gameAdManager.CheckIsNoAdsVIP())
        {
            Object.SetActive(false);
            return;
        }
        obj_purchase_tip?.SetActive(true);
        obj_vip_deadline?.SetActive(false);
        lbl_rv_cap?.Value = _gameAdManager.GetVIPTotalRVSkipCount().ToString(CultureInfo.InvariantCulture);
        lbl_vip_days?.Value = _gameAdManager.GetVIPDays().ToString(CultureInfo.InvariantCulture);
        _promises?.Show();
        base.Show(data, onPurchased, isReportViewed, isReportPurchased);
    }
}
