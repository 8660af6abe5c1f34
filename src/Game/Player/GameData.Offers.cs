using Runtime;
using Services;

namespace Game;

/// <summary>When adverts and offers may come by themselves, and what the player has bought.</summary>
public sealed partial class GameData
{
    const long HalfADay = 43_200;
    const int PurchasesKept = 3;
    const string LastPopupAds = "lastPopupAdsTimestamp";
    const string LastPopupOnetime = "lastPopupOnetimeTimestamp";
    const string FirstPurchase = "user_params_ftdDate";
    const string LastPurchase = "user_params_lastPurchaseDate";
    const string TotalPurchases = "user_params_totalPurchases";

    readonly StoredRecord<float[]> _lastThreeTimesPurchases = new("lastThreeTimesPurchases", static () => []);

    public int GetAdsFailCount() => Stored.GetInt("adsFailCount");
    public void SetAdsFailCount(int count) => Stored.SetInt("adsFailCount", count);

    public int GetAdsLastLv() => Stored.GetInt("adsLastLv");
    public void SetAdsLastLv(int level) => Stored.SetInt("adsLastLv", level);

    public bool IsShowAdsAtBegin() => CurId == 6 && GetAdsLastLv() != 6;

    /// <summary>How often the offer to play without adverts has opened since the last other one.</summary>
    public int GetNoAdsPopTimes() => Stored.GetInt("noAdsPopTimes");
    public void SetNoAdsPopTimes(int times) => Stored.SetInt("noAdsPopTimes", times);

    public bool IsCanPopupAds() => CurId >= 10 && HasHalfADayPassed(LastPopupAds);
    public void SetLastPopupAdsTimestamp() => SaveMoment(LastPopupAds, GetCurTimeSecond());

    /// <summary>Whether the pack for beginners may be offered.</summary>
    public bool IsCanPopupOnetime() =>
        CurId > 5 && HasHalfADayPassed(LastPopupOnetime) && !GameIAPMgr.BeginnerPacks.Any(GameIAPMgr.Instance.IsProductPurchased);

    public void SetLastPopupOnetimeTimestamp() => SaveMoment(LastPopupOnetime, GetCurTimeSecond());

    /// <summary>The box sale that runs for this player.</summary>
    public BoxPackActiveInfo? GetBoxPackActiveInfo() => _localData.Value.BoxPackActiveInfo;
    public void SetBoxPackActiveInfo(BoxPackActiveInfo? info) => _localData.Value = _localData.Value with { BoxPackActiveInfo = info };

    /// <summary>False while a tester has turned them off. Videos that the player asks for come all the same.</summary>
    public bool HasAdverts => AdSwitch > 0;

    /// <inheritdoc cref="IAdverts.NotifyVideoMissed"/>
    public void NotifyRewardedVideoOpportunityMissedAfterLevelEnd(Action callback)
    {
        // Members have paid for going on at once, and so have those who bought the adverts off on another device.
        if (!HasAdverts || GameIAPMgr.Instance.IsNoAdsPurchased()
            || ScopeRegistry.Instance.TryResolveInScope<GameAdManager>(EngagementFeaturesInstaller.SCOPE_NAME, out var adverts) && adverts.CheckIsNoAdsVIP())
            callback();
        else
            // The way on closes all windows, also an offer that the advert has brought.
            Publisher.Adverts.NotifyVideoMissed(() => ReviveMediator.GoOnAfter(callback));
    }

    /// <summary>Books a purchase for money.</summary>
    public void RecordProductPurchased(float price)
    {
        Stored.Together(() =>
        {
            if (Stored.GetText(FirstPurchase) == "")
                SaveDate(FirstPurchase, Today);
            SaveDate(LastPurchase, Today);
            Stored.SetInt(TotalPurchases, GetTotalPurchasses() + 1);
            _lastThreeTimesPurchases.Value = [.. _lastThreeTimesPurchases.Value.TakeLast(PurchasesKept - 1), price];
        });
        Report(() => VsqAnalyticsMgr.Instance.SyncUserParams());
    }

    /// <summary>The day of the first purchase; a day long ago when there was none.</summary>
    public string GetFtdDate() => Stored.GetText(FirstPurchase) is not "" and var date ? date : "2000-01-01";

    public int GetTotalPurchasses() => Stored.GetInt(TotalPurchases);

    public string GetDaysSinceLastPurchase() => Key("{0}", Today.DayNumber - (LoadDate(LastPurchase) ?? Today).DayNumber);

    /// <summary>Of the last three prices.</summary>
    public float GetAveragePurchase() => _lastThreeTimesPurchases.Value is { Length: > 0 } prices ? prices.Average() : 0f;

    /// <summary>The same, with the latest ones counting more.</summary>
    public float GetPurchaseByWeight() => _lastThreeTimesPurchases.Value switch
    {
        [var only] => only,
        [var older, var newer] => 0.4f * older + 0.6f * newer,
        [.., var oldest, var middle, var newest] => 0.1f * oldest + 0.3f * middle + 0.6f * newest,
        _ => 0f,
    };

    bool HasHalfADayPassed(string since) => GetCurTimeSecond() - LoadMoment(since) >= HalfADay;
}
