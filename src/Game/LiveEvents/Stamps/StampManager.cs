using Runtime;

namespace Game;

/// <summary>
/// The stamp card. Every locked box that the player opens earns a stamp; a full card pays coins, and the next one begins,
/// until all cycles are done or its days are over. What a full one owes by then is paid all the same.
/// </summary>
public sealed class StampManager(ITimeProvider time, BadgesController badges, GameplayContext gameplayContext) : IAnalyticsEventStatsFiller, IDisposable
{
    const string SaveKey = "stampLocalData";

    readonly RemoteSettings<StampConfig> _settings = new("stampCardConfig");
    readonly StoredRecord<StampLocalData> _stored = new(SaveKey, static () => new());
    (DateTime Start, DateTime End) _activityTime;
    StampBadge? _badge;

    /// <summary>Null while there is no card, or before <see cref="Begin"/>.</summary>
    public BoxesStampCardFeatureData? BoxesStamp => _badge == null ? null : _settings.Value.BoxesStampCardFeature;

    public string CurrentEventId => Data.currentEventId;

    /// <summary>Counted from 1.</summary>
    public int CurrentCircle => Data.currentCircle;
    public int CurrentNum => Data.currentNum;

    /// <summary>As many of them as this card has places for. The others count on the next.</summary>
    public int NumOnCard => Math.Min(CurrentNum, GetCurrentTotalStamp());

    /// <summary>The stamps that the player has seen on the card; the others come down when it's opened.</summary>
    internal int SeenNum { get; set; }

    static GameData Player => GameData.Instance;

    StampLocalData Data => _stored.Value;

    DateTime Now => App.Current.Clock.ToLocal(time.UtcNow).DateTime;

    public void Begin()
    {
        if (_badge != null)
            return;
        _settings.Read();
        _badge = new(this, badges, gameplayContext);
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.UPDATE_STAMP_STATE, _badge.Update);
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, CheckEnd);
        TakeCard();
        CheckEnd();
    }

    /// <summary>There is a card now, and something is left to be earned with it.</summary>
    public bool IsStampEnabled() =>
        BoxesStamp is { Enabled: true } card && _activityTime.Start <= Now && Now < _activityTime.End && Player.CurId >= card.UnlockLevel && !CheckFinishAll();

    /// <summary>The same, for those who go on with the card: its cycle has begun then.</summary>
    public bool CheckActivity()
    {
        if (!IsStampEnabled())
            return false;
        ReportCircleStarted();
        return true;
    }

    /// <summary>The card is full, and its coins wait for the player.</summary>
    public bool CheckFinishCircle() => CheckActivity() && CurrentNum >= GetCurrentTotalStamp();

    public bool CheckFinishAll() => CurrentCircle > GetTotalCircleNum();

    /// <summary>To be called after <see cref="CheckActivity"/>, and in one stored step with what opened the box.</summary>
    /// <param name="position">Of the box, in the world.</param>
    /// <param name="source">How the box was paid.</param>
    public void OnStampCollected(int deltaCount, Vector3 position, string source)
    {
        if (deltaCount < 1)
            return;
        Save(Data with { currentNum = CurrentNum + deltaCount });
        App.Current.Journal.Guard(() => VsqAnalyticsMgr.Instance.ReportStampCollected(StampReport.Describe(this, "stamp_collected"), source));
        _badge?.Collect(position);
    }

    /// <summary>Pays the full card and begins the next one.</summary>
    /// <returns>The coins; 0 when the card isn't full.</returns>
    public int ClaimCircle()
    {
        if (!CheckFinishCircle())
            return 0;
        var coins = GetCurrentRewardNum();
        Pay(coins);
        SeenNum = 0;
        ReportCircleStarted();
        return coins;
    }

    public int GetTotalCircleNum() => BoxesStamp?.ConfigurableValues.Cycles ?? 0;

    /// <summary>The stamps that this cycle takes; 0 after the last.</summary>
    public int GetCurrentTotalStamp() => GetTotalStamp(CurrentCircle);

    /// <summary>The coins of this cycle; 0 after the last.</summary>
    public int GetCurrentRewardNum() => GetReward(CurrentCircle);

    /// <summary>All stamps of this card, those of earlier cycles too.</summary>
    public int GetTotalStampCollected() => CurrentNum + Enumerable.Range(1, CurrentCircle - 1).Sum(GetTotalStamp);

    /// <summary>Until the last day of the card is over.</summary>
    public TimeSpan GetDeadline() => _badge == null ? TimeSpan.Zero : _activityTime.End - Now;

    /// <summary>For testers: there is a card today.</summary>
    public void UseTestConfig()
    {
        if (IsStampEnabled() || BoxesStamp is not { } card)
            return;
        _settings.Value = new() { BoxesStampCardFeature = card with { Enabled = true, UnlockLevel = 0 } };
        _activityTime = (Now.AddDays(-1), Now.AddDays(1));
        _badge!.Update();
    }

    public void FillEventStats(IDictionary<string, object?> stats) => stats["stamp_card"] = IsStampEnabled() ? StampReport.Summarize(this) : null;

    public void Dispose()
    {
        if (_badge == null)
            return;
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.UPDATE_STAMP_STATE, _badge.Update);
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, CheckEnd);
        _badge.Dispose();
    }

    // Settings that have failed to come say nothing about the card that the player has.
    void TakeCard()
    {
        if (BoxesStamp is not { } card || (!_settings.IsSent && CurrentEventId != "" && CurrentEventId != card.EventId))
            return;
        _activityTime = card.ReadDates();
        if (_activityTime == default)
            Log.Error($"[StampManager] Failed to parse date for stamps: from '{card.StartDate}' to '{card.EndDate}'");
        if (card.EventId != CurrentEventId)
            Preferences.Current.Together(() =>
            {
                PayOwed();
                Save(new() { currentEventId = card.EventId });
            });
        SeenNum = CurrentNum;
    }

    void PayOwed()
    {
        if (Data.owedCoins is not (> 0 and var coins))
            return;
        Pay(coins);
        LateRewards.Remember([new RewardData(ERewardType.kGold, coins)]);
    }

    void Pay(int coins) => Preferences.Current.Together(() =>
    {
        Player.AddPropCount(EPropType.kGold, coins);
        MoveNextCircle();
    });

    void MoveNextCircle() => Save(Data with
    {
        currentNum = Math.Max(0, CurrentNum - GetCurrentTotalStamp()),
        currentCircle = CurrentCircle + 1,
        startReported = false,
    });

    void ReportCircleStarted()
    {
        if (Data.startReported)
            return;
        Save(Data with { startReported = true });
        App.Current.Journal.Guard(() => VsqAnalyticsMgr.Instance.ReportStampStarted(StampReport.Describe(this, "stamp_card_cycle_started")));
    }

    // The badge goes with the last second of the card, and what a full one owes comes.
    void CheckEnd()
    {
        if (_activityTime == default || GetDeadline() > TimeSpan.Zero)
            return;
        PayOwed();
        if (_badge!.IsShown)
            _badge.Update();
    }

    // Without a place for a stamp a cycle would pay for nothing.
    int GetTotalStamp(int circle) => circle <= GetTotalCircleNum() ? Math.Max(1, BoxesStamp!.ConfigurableValues.StampsPerCycle[circle - 1]) : 0;

    int GetReward(int circle) => circle <= GetTotalCircleNum() ? Math.Max(0, BoxesStamp!.ConfigurableValues.CoinRewardsPerCycle[circle - 1]) : 0;

    void Save(StampLocalData data) => _stored.Value = data with
    {
        owedCoins = data.currentNum >= GetTotalStamp(data.currentCircle) ? GetReward(data.currentCircle) : 0,
    };
}
