using System.Globalization;
using Services;

namespace Game;

/// <summary>Gives its reward once the player has watched the whole video, as often as the limits of its place allow.</summary>
public sealed class IAPRVButton : RewardedVideoButton
{
    // What it says: that there is a video, how many are left, or when there are new ones.
    [Authored] internal SceneObject? _objNormal;
    [Authored] internal SceneObject? _objLevel;
    [Authored] internal Text? _lblLevel;
    [Authored] internal SceneObject? _objTime;
    [Authored] internal Text? _lblTime;
    [Authored] internal Text? _lblTimeTip;

    /// <summary>Gives its reward at once, without a video.</summary>
    [Authored] internal bool _isNoAds;

    Action? _listeners;
    bool _isReportDue;

    /// <summary>What the analytics say of it.</summary>
    public VsqPurchaseInfo? PurchaseInfo => field ??= Get<VsqPurchaseInfo>();

    /// <summary>Whether it could be used if its place had no limit.</summary>
    public bool PrevInteractable { get; private set; } = true;

    /// <summary>The limits of its place neither hold for it nor count its videos.</summary>
    public bool IsReviveUnlockBox { get; set; }

    /// <summary>Asked before a video comes; null for a reward that can always be given.</summary>
    public Func<bool>? HasUse { get; set; }

    public void AddListener(Action listener) => _listeners += listener;
    public void RemoveAllListeners() => _listeners = null;

    public void RefreshRV()
    {
        if (_isNoAds)
        {
            Interactable = true;
            return;
        }
        var (cap, count, seconds, levels) = (default(RVCapData), 0, 0L, 0);
        var isLimited = !IsReviveUnlockBox && RVCapMgr.Instance.CheckRVLimited(PlacementName, out cap, out count, out seconds, out levels);
        Interactable = PrevInteractable && !isLimited;
        _objNormal?.SetActive(!isLimited);
        _objLevel?.SetActive(cap != null && !isLimited);
        _objTime?.SetActive(isLimited);
        if (cap == null)
            return;
        _lblLevel?.Value = string.Create(CultureInfo.InvariantCulture, $"{cap.Limit - count}/{cap.Limit}");
        _lblTime?.Value = cap.IsLimitLevel ? NameLevel(levels) : FormatTime(seconds);
        _lblTimeTip?.Value = cap.IsLimitLevel ? "Available" : "Available In";
    }

    /// <summary>The player sees what it offers. Counts once each time it's shown.</summary>
    public void ReportPromotionViewed()
    {
        if (!_isReportDue)
            return;
        _isReportDue = false;
        VsqAnalyticsMgr.Instance.ReportPromotionViewed(PurchaseInfo, PlacementName, VsqPaymentCurrency.rewarded_video, 0, PurchaseInfo?.PurchaseRewards ?? [], VsqScreenType.FULL_SCREEN);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _isReportDue = true;
    }

    protected override bool CheckAdClicked()
    {
        if (HasUse?.Invoke() == false)
            return false;
        if (_isNoAds)
            OnRVReward();
        else
            RewardedVideo.Expect(PlacementName, OnRVReward);
        return !_isNoAds;
    }

    protected override void OnInteractableChanged()
    {
        PrevInteractable = Interactable;
        RefreshRV();
    }

    void OnRVReward()
    {
        if (!IsReviveUnlockBox && RVCapMgr.Instance.OnRVRewarded(PlacementName))
            OnInteractableChanged();
        App.Current.Journal.Guard(Report);
        _listeners?.Invoke();
    }

    void Report()
    {
        if (ScopeRegistry.Instance.TryResolveInScope<GameplayAnalyticsBlackboard>(GameplayInstaller.SCOPE_NAME, out var blackboard))
            blackboard.AddRVWatch(PlacementName);
        VsqAnalyticsMgr.Instance.ReportPurchase(PurchaseInfo, PlacementName, VsqPaymentCurrency.rewarded_video, 0, PurchaseInfo?.PurchaseRewards ?? []);
    }

    static string NameLevel(int level) =>
        level - GameData.Instance.CurId >= 2 ? string.Create(CultureInfo.InvariantCulture, $"Level {level}") : "Next level";

    static string FormatTime(long seconds)
    {
        var minutes = Math.Max(1, seconds / 60);
        return string.Create(CultureInfo.InvariantCulture, $"{minutes / 60:D2}:{minutes % 60:D2}");
    }
}
