using System.Globalization;
using Runtime;
using Services;

namespace Game;

/// <summary>Decides whether the banner is shown, counts the adverts between levels and keeps the membership without adverts.</summary>
public sealed class GameAdManager(ITimeProvider time, BadgesController badgesController, GameplayContext gameplayContext) : IAnalyticsEventStatsFiller, IDisposable
{
    const string BADGE_ADDRESS = "Vip/badge";
    const string SaveKey = "noAdsVIPData";
    const string InterstitialsKey = "adInterstitialTimes";
    const long Day = 86_400_000;

    /// <summary>So many adverts between levels bring an offer.</summary>
    const int InterstitialsPerOffer = 3;

    // A purchase may be delivered before anything has begun.
    readonly StoredRecord<NoAdsVIPData> _vip = new(SaveKey, static () => new());
    NoAdsVIPConfig _config = new();
    FeatureBadge? _badge;

    NoAdsVIPData Vip => _vip.Value;

    static string Today => App.Current.Clock.LocalNow.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    public void Begin()
    {
        if (_badge != null)
            return;
        _config = RemoteRecord.Read("noads_vip", _config);
        Publisher.Adverts.Closed += OnAdClosed;
        gameplayContext.LevelStarted += OnLevelStarted;
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecondChanged);
        _badge = new(badgesController, gameplayContext, isInLevel =>
            isInLevel || !IsOffered ? null : new(BADGE_ADDRESS, BADGE_ADDRESS, BadgeOrderConsts.LOBBY_VIP_ORDER, OnClickVIP, BadgePlacement.Right, []));
        _badge.Update();
    }

    /// <summary>Members never see the banner, and neither do those who bought the adverts off, on whichever device.</summary>
    public void ShowBanner(bool show)
    {
        var visible = show && GameData.Instance.HasAdverts && GameABTestMgr.IsOn(EGameOption.kShowBannerAd) && !CheckIsNoAdsVIP() && !GameIAPMgr.Instance.IsNoAdsPurchased()
            && Publisher.Adverts.DisplayBanner();
        if (!visible)
            Publisher.Adverts.HideBanner();
        BannerAreaMgr.Instance?.OnBannerChanged(visible);
    }

    /// <summary>Whether the player has come far enough to be offered the membership.</summary>
    public bool IsNoAdsVIPUnlock() => GameData.Instance.CurId >= _config.MinActiveLevel;

    /// <summary>Who has paid for it is a member, whatever the settings say now.</summary>
    public bool CheckIsNoAdsVIP() => time.UtcNowMillis < Vip.End;

    /// <summary>The time that is left of the membership; zeros when it's over.</summary>
    /// <param name="h">All hours, with those of whole days.</param>
    public void CalculateNoAdsVIPDeadline(out int h, out int m, out int s)
    {
        var left = TimeSpan.FromMilliseconds(Math.Max(0, Vip.End - time.UtcNowMillis));
        (h, m, s) = ((int)left.TotalHours, left.Minutes, left.Seconds);
    }

    /// <summary>The player bought the adverts off: there is never a banner again.</summary>
    public void DestroyBanner()
    {
        ShowBanner(false);
        Publisher.Adverts.DestroyBanner();
    }

    /// <summary>Who has paid for something is offered other ways than videos, if the studio wants it so.</summary>
    public bool IsHideRVAfterIAP() => Publisher.Config.GetConfigValue("hideRVAfterIAP", false) && GameIAPMgr.Instance.HasProductPurchased();

    /// <summary>Videos that a member may skip a day, and how many of them are left today.</summary>
    public int GetVIPTotalRVSkipCount() => _config.SkipsPerDay;

    /// <summary>How long one purchase of it lasts.</summary>
    public int GetVIPDays() => _config.Days;

    public int GetVIPLeftRVSkipCount()
    {
        if (!CheckIsNoAdsVIP())
            return 0;
        if (Vip.SkipDate != Today)
        {
            (Vip.SkipDate, Vip.SkipsToday) = (Today, 0);
            Save();
        }
        return Math.Max(0, _config.SkipsPerDay - Vip.SkipsToday);
    }

    public void OnNoAdsRVSkipped(ELevelMode mode, int level)
    {
        Vip.SkipsToday++;
        if (mode == ELevelMode.kNormal)
            (Vip.SkipsInLevel, Vip.SkipLevel) = (level == Vip.SkipLevel ? Vip.SkipsInLevel + 1 : 1, level);
        Save();
    }

    /// <summary>Starts the membership, or makes a running one longer.</summary>
    public void OnNoAdsVIPReward()
    {
        if (Vip.End < time.UtcNowMillis)
            (Vip.End, Vip.TotalDays, Vip.SkipDate, Vip.SkipsToday) = (time.UtcNowMillis, 0, Today, 0);
        Vip.End += _config.Days * Day;
        Vip.TotalDays += _config.Days;
        Save();
        App.Current.Journal.Guard(() => ShowBanner(false));
    }

    public void FillEventStats(IDictionary<string, object?> stats)
    {
        var start = Vip.End - Vip.TotalDays * Day;
        stats["no_ads_vip"] = new Dictionary<string, object>
        {
            ["start_time"] = Text(start),
            ["end_time"] = Text(Vip.End),
            ["current_offer_day"] = Math.Min((time.UtcNowMillis - start) / Day + 1, Vip.TotalDays),
            ["total_offer_days"] = Vip.TotalDays,
            ["current_day_uses_balance"] = Math.Min(_config.SkipsPerDay, Vip.SkipsToday),
            ["total_daily_uses"] = _config.SkipsPerDay,
            ["current_level_uses"] = Vip.SkipLevel == GameData.Instance.CurId ? Vip.SkipsInLevel : 0,
        };

        static string Text(long milliseconds) =>
            DateTimeOffset.FromUnixTimeMilliseconds(milliseconds).ToString("dd-MM-yyyy H:mm", CultureInfo.InvariantCulture);
    }

    public void Dispose()
    {
        if (_badge == null)
            return;
        Publisher.Adverts.Closed -= OnAdClosed;
        gameplayContext.LevelStarted -= OnLevelStarted;
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecondChanged);
        _badge.Dispose();
    }

    bool IsOffered => IsNoAdsVIPUnlock() && !CheckIsNoAdsVIP();

    static void OnClickVIP() => UIManager.Instance.ShowUI(AdsVipMediator.s_view);

    void OnLevelStarted() => ShowBanner(true);

    // The membership may end in the lobby, or the player may get that far in it.
    void OnSecondChanged()
    {
        if (_badge is { IsInLevel: false } && _badge.Current != null != IsOffered)
            _badge.Update();
    }

    void OnAdClosed(AdUnit unit)
    {
        if (unit != AdUnit.Interstitial)
            return;
        Preferences.Current.SetInt(InterstitialsKey, Preferences.Current.GetInt(InterstitialsKey) + 1);
        if (ScopeRegistry.Instance.TryResolveInScope<GameplayAnalyticsBlackboard>(GameplayInstaller.SCOPE_NAME, out var blackboard))
            blackboard.AddRVWatch("Interstitial_Ad_Over");
        if (Preferences.Current.GetInt(InterstitialsKey) % InterstitialsPerOffer == 0)
            ReviveMediator.Show(null);
    }

    void Save()
    {
        _vip.Save();
        _badge?.Update();
        // What fails in others can't take back what the player got.
        CrossCtxEvtManager.PubEvt(CrossConst.NOADS_VIP_CHANGED, null);
    }
}
