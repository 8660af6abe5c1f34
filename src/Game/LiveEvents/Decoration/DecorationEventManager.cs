using Kit;
using Runtime;

namespace Game;

/// <summary>
/// For some days players furnish a room: levels bring them tokens, for which they buy its things, tier after tier. Each
/// tier has a reward, and so has the whole room.
/// </summary>
public sealed partial class DecorationEventManager : IAnalyticsEventStatsFiller, IDisposable
{
    const string PREFS_KEY = "decorative_event_user_data";
    const string TIMER_KEY = "decoration_event_timer";

    readonly ITimeProvider _timeProvider;
    readonly ITimerService _timerService;
    readonly EarnedRewards _earnedRewards;
    readonly IRewardRegistry _rewardRegistry;
    readonly StoredRecord<DecorationEventUserData> _stored = new(PREFS_KEY, static () => new());
    DecorationEventConfig _config = new();

    public DecorationEventManager(ITimeProvider timeProvider, ITimerService timerService, EarnedRewards earnedRewards, IRewardRegistry rewardRegistry)
    {
        (_timeProvider, _timerService, _earnedRewards, _rewardRegistry) = (timeProvider, timerService, earnedRewards, rewardRegistry);
        CrossCtxEvtManager.AddEvtListener(CrossConst.HOME_START, OnPlayerAdvanced);
        CrossCtxEvtManager.AddEvtListener(CrossConst.LEVEL_ID_INCREASE, OnPlayerAdvanced);
    }

    /// <summary>The player has more or fewer tokens.</summary>
    public event Action? TokensUpdated;

    /// <summary>The event's time is over.</summary>
    public event Action? Expired;

    /// <summary>The event runs, and the player has come far enough for it.</summary>
    public bool IsInited { get; private set; }

    public DateTimeOffset StartDate => _config.StartDate;
    public TimeSpan Deadline => _config.EndDate - _timeProvider.UtcNow;
    public string ThemeId => _config.ThemeId;
    public string MetaCurrencyId => _config.MetaCurrencyId;
    public string TokenIconAddress => _config.TokenIconAddress;
    public IReadOnlyList<DecorationEventCurrencySpawnWeight> SpawnWeights => _config.CurrencySpawnWeights;
    public int Tokens => Data.Tokens;

    DecorationEventUserData Data => _stored.Value;

    /// <summary>Looks whether there is an event for the player now. While one runs, there is nothing to find out.</summary>
    public void Init()
    {
        if (IsInited || DecorationEventConfigResolver.Resolve(_timeProvider.UtcNow < Data.EndDate ? Data.StartDate : default) is not { } config)
            return;
        _config = config;
        // The settings may speak of the next event already, whose days are still to come.
        if (Deadline <= TimeSpan.Zero || Data.StartDate != config.StartDate)
            HandOutRest();
        if (Deadline <= TimeSpan.Zero || _timeProvider.UtcNow < config.StartDate || GameData.Instance.CurId < config.LevelUnlock)
            return;
        QuorvinVireo.Api.SetRewardType(MetaCurrencyId, new DecorationEventTokenReward(MetaCurrencyId, GrantTokens));
        IsInited = true;
        AwaitEnd();
        if (Data.StartDate == config.StartDate)
        {
            if (Data.EndDate != config.EndDate)
                _stored.Value = Data with { EndDate = config.EndDate };
            return;
        }
        _stored.Value = new() { StartDate = config.StartDate, EndDate = config.EndDate };
        App.Current.Journal.Guard(DecorationEventAnalytics.LogEventStart, config);
    }

    public void GrantTokens(int amount)
    {
        _stored.Value = Data with { Tokens = (int)Math.Min(int.MaxValue, (long)Data.Tokens + amount) };
        TokensUpdated?.Invoke();
    }

    public void FillEventStats(IDictionary<string, object?> stats)
    {
        // After a long sleep of the device the countdown hasn't told of the end yet.
        if (!IsInited || Deadline <= TimeSpan.Zero)
        {
            stats["meta_room"] = null;
            return;
        }
        var next = _config.Items.FirstOrDefault(item => CanBuyDecoration(item.ItemId, out _));
        var tier = next == null ? _config.Tiers.Count : _config.FindTierOf(next.ItemId)!.EventTier;
        stats["meta_room"] = DecorationEventAnalytics.Describe(_config, Data, tier);
    }

    public void Dispose()
    {
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.HOME_START, OnPlayerAdvanced);
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.LEVEL_ID_INCREASE, OnPlayerAdvanced);
    }

    void OnPlayerAdvanced(object? _) => Init();

    // A countdown that was restored with the program tells nobody, so there is a new one for each run.
    void AwaitEnd()
    {
        _timerService.RemoveTimer(TIMER_KEY);
        _timerService.MakeTimer(TIMER_KEY, _config.StartDate.ToUnixTimeSeconds(), _config.EndDate.ToUnixTimeSeconds()).Expired += OnTimerExpire;
    }

    void OnTimerExpire()
    {
        IsInited = false;
        Expired?.Invoke();
    }

    // The room can't be opened any more, which would have shown them.
    void HandOutRest() => Preferences.Current.Together(() =>
    {
        while (ClaimReward() is { } reward)
            LateRewards.Remember(reward.Rewards);
    });
}
