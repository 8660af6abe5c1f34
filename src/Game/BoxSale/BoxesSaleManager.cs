using System.Globalization;
using Newtonsoft.Json;
using Runtime;

namespace Game;

/// <summary>
/// Sells packs of boxes on some days: two of the level's locked boxes open at once, for fewer coins than one by one. Each
/// offer stands for a while and has some packs; then there is a pause until the next.
/// </summary>
public sealed class BoxesSaleManager(ITimeProvider time, BadgesController badges, GameplayContext gameplayContext) : IDisposable
{
    /// <summary>The boxes in a pack.</summary>
    public const int BoxCount = 2;

    const string Address = "BoxSale/badge";

    readonly RemoteSettings<BoxesSaleConfig> _settings = new("boxesSaleConfig");
    FeatureBadge? _badge;
    SaleDays? _days;

    static GameData Player => GameData.Instance;

    public PriceData Price => Config.Price;

    BoxesSaleConfig Config => _settings.Value;

    DateTime Now => App.Current.Clock.ToLocal(time.UtcNow).DateTime;

    /// <summary>The pack that was bought last still holds, so that there is no other in its level.</summary>
    bool IsInEffect => Player.GetBoxPackActiveInfo() is { } offer && offer.UseLevel == Player.CurId && Now.Ticks <= offer.ExpirationTime;

    static bool HasBoxes => Desktop.Instance.OrNull()?.BoxQueue is { } boxes && !boxes.CheckIsUnlockBox() && boxes.HasLeft(BoxCount);

    public void Begin()
    {
        if (_badge != null)
            return;
        _settings.Read();
        _days = new(Config);
        gameplayContext.LevelStarted += OnLevelStarted;
        _badge = new(badges, gameplayContext, MakeBadge);
        CrossCtxEvtManager.AddEvtListener(CrossConst.REFRESH_BOX_PACK, Refresh);
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecondChanged);
        if (!CheckActivity())
            Player.SetBoxPackActiveInfo(null);
    }

    /// <summary>There is a sale now, and the player has come far enough for it.</summary>
    public bool CheckActivity() => Config.IsEnabled && Player.CurId >= Config.FirstLevel && _days?.Contains(Now) == true;

    /// <summary>The running level has boxes for a pack, and a pack is left.</summary>
    public bool CheckUnlockBoxPack() =>
        CheckActivity() && gameplayContext is { IsStarted: true, IsOver: false } && HasBoxes && !IsInEffect && IsRunning(GetOffer());

    public TimeSpan GetTimeLeft() =>
        new(Math.Max(0, (Player.GetBoxPackActiveInfo()?.EndDateTicks ?? 0) - Now.Ticks));

    public int GetAvailableCount() => Player.GetBoxPackActiveInfo()?.AvailableCount ?? 0;
    public int GetAvailableClaims() => Config.Claims;

    /// <summary>Takes the coins and opens the boxes. False, and nothing happens, when there is no pack to be had any more.</summary>
    public bool BuyBoxPack()
    {
        if (!CheckUnlockBoxPack())
            return false;
        RecordPlayDataMgr.Instance.Pay(() =>
        {
            Player.AddPropCount(EPropType.kGold, -Price.NewPrice);
            Player.SetBoxPackActiveInfo(TakePack(GetOffer()));
            Desktop.Instance!.BoxQueue.OnAllBoxUnlocked(showFx: true, diffColor: true, BoxCount, VsqPaymentCurrency.hc);
        });
        return true;
    }

    /// <summary>What the analytics want to know of the sale.</summary>
    public string GetFeatureMetaData() => JsonConvert.SerializeObject(new Dictionary<string, object>
    {
        ["offer_time_duration"] = Config.PackDuration,
        ["discount_value"] = Config.Price.DiscountValue / 100f,
    });

    /// <summary>For testers: there is a sale today.</summary>
    public void UseTestConfig()
    {
        if (CheckActivity())
            return;
        var today = DateOnly.FromDateTime(Now);
        _settings.Value = Config with { IsEnabled = true, FirstLevel = 0, StartTime = "", EndTime = "", Schedules = [new() { StartDate = Text(today.AddDays(-1)), EndDate = Text(today.AddDays(1)) }] };
        _days = new(Config);
        _badge?.Update();

        static string Text(DateOnly date) => date.ToString(SaleDays.DateFormat, CultureInfo.InvariantCulture);
    }

    public void Dispose()
    {
        if (_badge == null)
            return;
        _badge.Dispose();
        gameplayContext.LevelStarted -= OnLevelStarted;
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.REFRESH_BOX_PACK, Refresh);
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecondChanged);
    }

    // A level that begins anew has all its boxes locked again.
    void OnLevelStarted()
    {
        if (!RecordPlayDataMgr.Instance.IsSameLevel() && Player.GetBoxPackActiveInfo() is { UseLevel: > 0 } offer)
            Player.SetBoxPackActiveInfo(offer with { UseLevel = 0 });
    }

    void OnSecondChanged()
    {
        if (_badge!.Current != null && GetTimeLeft() < TimeSpan.FromSeconds(1))
            _badge.Update();
    }

    void Refresh(object? _) => _badge!.Update();

    BadgeData? MakeBadge(bool isInLevel)
    {
        if (!isInLevel || gameplayContext.Mode != ELevelMode.kNormal || !CheckActivity() || !IsRunning(GetOffer()))
            return null;
        var timer = new BadgeTimerComponentModel(GetTimeLeft);
        if (CheckUnlockBoxPack())
            return new(Address, Address, BadgeOrderConsts.LEVEL_BOXES_SALE_ORDER, Open, BadgePlacement.Right, [timer]);
        var locked = new BadgeLockedComponentModel(isLocked: true, isJustUnlocked: false, unlockedAfterLevel: 0);
        return new(Address, Address, BadgeOrderConsts.LEVEL_BOXES_SALE_ORDER, locked.FireLockedClicked, BadgePlacement.Right, [timer, locked]);
    }

    void Open()
    {
        GameShakeMgr.Shake(GameShakeMgr.Selection);
        if (CheckUnlockBoxPack())
        {
            UIManager.Instance.ShowUI(BoxBonanzaMediator.s_view, data: this);
            return;
        }
        // The last boxes have come since the badge was made.
        UIUtility.ShowToast("Not enough screw boxes", 1.5f);
        _badge!.Update();
    }

    /// <summary>The latest offer, or the next one once its time has come. One from a time that is still to come was made by a wrong clock.</summary>
    BoxPackActiveInfo GetOffer()
    {
        var now = Now;
        if (Player.GetBoxPackActiveInfo() is { } latest && latest.StartDateTicks <= now.Ticks && now.Ticks <= latest.NextDateTicks)
            return latest;
        var end = now + ReadDuration(Config.Duration, @"hh\:mm");
        var offer = new BoxPackActiveInfo(Config.Claims, now.Ticks, end.Ticks, end.AddMinutes(Config.CooldownMinutes).Ticks, UseLevel: 0, ExpirationTime: 0);
        Player.SetBoxPackActiveInfo(offer);
        return offer;
    }

    bool IsRunning(BoxPackActiveInfo offer) => offer.AvailableCount > 0 && Now.Ticks <= offer.EndDateTicks;

    BoxPackActiveInfo TakePack(BoxPackActiveInfo offer) => offer with
    {
        AvailableCount = offer.AvailableCount - 1,
        UseLevel = Player.CurId,
        ExpirationTime = (Now + ReadDuration(Config.PackDuration, @"mm\:ss")).Ticks,
        NextDateTicks = offer.AvailableCount > 1 ? offer.NextDateTicks : Now.AddMinutes(Config.CooldownMinutes).Ticks,
    };

    static TimeSpan ReadDuration(string text, string format)
    {
        if (TimeSpan.TryParseExact(text, format, CultureInfo.InvariantCulture, out var duration))
            return duration;
        Log.Warn($"[BoxesSaleManager] The duration '{text}' can't be read and counts as none.");
        return TimeSpan.Zero;
    }
}
