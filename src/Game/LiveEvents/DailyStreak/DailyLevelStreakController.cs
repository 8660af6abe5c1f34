using Runtime;
using Services;

namespace Game;

/// <summary>
/// The rules of the daily streak. Once a day players may join, and win so many levels in a row before the day is over.
/// With each milestone fewer of the others are left, and all who get to the last one share the reward.
/// </summary>
public sealed class DailyLevelStreakController(ITimeProvider time)
{
    const string Name = "DailyLevelStreak";
    const string ConfigKey = "daily_level_streak_config";
    const string SaveKey = "daily_level_streak_state";

    readonly StoredRecord<StreakStateData> _stored = new(SaveKey, static () => new());
    StreakConfig _config = new();

    /// <summary>Something is other than before. Time that passes isn't told.</summary>
    public event Action? Changed;

    public EStreakPhase Phase => State.Phase;
    public ThemeConfig Theme => Config.Theme;

    /// <summary>The player has something to lose with the next level.</summary>
    public bool IsEventActiveForPlayer => Config.Enabled && Phase == EStreakPhase.OptedIn;

    public bool HasUnclaimedReward => Phase == EStreakPhase.Won && !State.RewardClaimed;

    /// <summary>The player has lost, and doesn't know it yet.</summary>
    public bool HasUnseenLoss => State.IsLossNotificationPending;

    /// <summary>The player's time has run out, and the next run isn't far.</summary>
    public bool IsCoolingDown => Phase == EStreakPhase.Lost && State is { LostFromTimeout: true, IsLossNotificationPending: false };

    public TimeSpan TimeLeft => Until(State.EndUnix);
    public TimeSpan CooldownLeft => Until(State.NextEventEarliestUnix);

    public StreakSnapshot Snapshot => new(
        State.PlayerMilestone, Config.MilestonesAmount, OthersAt(State.PlayerMilestone) + 1, Config.ParticipantsAmount, SharedBy(1), State.StartUnix);

    StreakStateData State => _stored.Value;

    StreakConfig Config => State.EventConfig ?? _config;

    long Now => time.UnixUtcSeconds;

    bool IsOver => Now > State.EndUnix;

    /// <summary>Reads the terms, and goes on where the player was.</summary>
    public void Initialize()
    {
        var config = RemoteRecord.Read<StreakConfig?>(ConfigKey, null) ?? RemoteRecord.ReadShipped(ConfigKey, _config);
        _config = config with
        {
            Enabled = Publisher.Config.GetConfigValue("daily_level_streak_enabled", config.Enabled),
            Theme = config.Theme.WithoutGaps(),
            FinalRewards = FindPrize(config),
        };
    }

    /// <summary>Ends what is over, and begins the next run for players who have come far enough.</summary>
    public void RefreshState(int playerLevel)
    {
        if (!Config.Enabled)
            return;
        var state = CheckTime();
        Enter(state.Phase == EStreakPhase.Inactive && _config.Enabled && playerLevel >= _config.MinLevel ? Begin() : state);
    }

    public void OptIn()
    {
        var state = CheckTime();
        Enter(state.Phase == EStreakPhase.Available ? state with { Phase = EStreakPhase.OptedIn, OptedIn = true } : state);
    }

    /// <summary>The last win counts however late it comes.</summary>
    public void LevelWon()
    {
        if (Phase != EStreakPhase.OptedIn)
            return;
        var state = State with { PlayerMilestone = State.PlayerMilestone + 1 };
        if (state.PlayerMilestone >= Config.MilestonesAmount)
            Enter(state with { Phase = EStreakPhase.Won, NextEventEarliestUnix = state.EndUnix });
        else
            Enter(IsOver ? Lose(state, fromTimeout: true) : state);
    }

    public void LevelFailed()
    {
        if (Phase == EStreakPhase.OptedIn)
            Enter(Lose(State, IsOver));
    }

    /// <summary>To be called as the player is told. Until then no other run begins.</summary>
    public void MarkLossSeen() => Enter(State with { IsLossNotificationPending = false });

    /// <summary>Null when nothing waits for the player.</summary>
    public StreakWinResult? GetUnclaimedWinResult() => HasUnclaimedReward ? new(SharedBy(Winners), Winners) : null;

    /// <summary>Gives the player their share, once. What the game can't give stays theirs to claim until the next run is due.</summary>
    public bool GrantWinRewards()
    {
        if (GetUnclaimedWinResult() is not { } result)
            return false;
        if (!EarnedRewards.TryGiveWith(Name, [.. result.Rewards.Select(static reward => (reward.Type, reward.Arguments.ToArray()))], MarkClaimed))
        {
            if (CooldownLeft == TimeSpan.Zero)
                MarkClaimed();
            return false;
        }
        App.Current.Journal.Guard(() => TandrelStreakAnalytics.ReportRewards(State.PlayerMilestone, [.. result.Rewards.Select(static reward => new RewardModel(reward.Type, reward.Amount))]));
        return true;
    }

    // Whoever wins gets something.
    static IReadOnlyList<StreakReward> FindPrize(StreakConfig config)
    {
        StreakReward[] sound = [.. config.FinalRewards.Where(static reward => EarnedRewards.CanGive(Name, reward.Type, [.. reward.Arguments]))];
        if (sound.Length > 0)
            return sound;
        Log.Error($"'final_rewards' of '{ConfigKey}' hold nothing that the game can give. They are those that it came with.");
        return RemoteRecord.ReadShipped(ConfigKey, config).FinalRewards;
    }

    void MarkClaimed() => Enter(State with { RewardClaimed = true });

    int Winners => State.CompetitorsAtMilestone.LastOrDefault() + 1;

    int OthersAt(int milestone) => milestone < 1
        ? Math.Max(0, Config.ParticipantsAmount - 1)
        : State.CompetitorsAtMilestone.Take(milestone).LastOrDefault();

    IReadOnlyList<StreakReward> SharedBy(int winners) => [.. Config.FinalRewards.Select(reward => reward.ShareOf(winners))];

    TimeSpan Until(long end) => TimeSpan.FromSeconds(Math.Max(0, end - Now));

    StreakStateData Begin() => new()
    {
        Phase = EStreakPhase.Available,
        StartUnix = Now,
        EndUnix = Now + _config.DurationSeconds,
        CompetitorsAtMilestone = BotSimulator.Simulate(_config, App.Current.Random),
        EventConfig = _config,
    };

    StreakStateData Lose(StreakStateData state, bool fromTimeout) => state with
    {
        Phase = EStreakPhase.Lost,
        NextEventEarliestUnix = state.EndUnix + (fromTimeout ? Config.EventCooldownSeconds : 0),
        LostFromTimeout = fromTimeout,
        IsLossNotificationPending = true,
    };

    /// <summary>What has become of the run by now.</summary>
    StreakStateData CheckTime()
    {
        var state = State with
        {
            EndUnix = Deadlines.Within(Config.DurationSeconds, State.EndUnix, Now),
            NextEventEarliestUnix = Deadlines.Within(Config.DurationSeconds + Config.EventCooldownSeconds, State.NextEventEarliestUnix, Now),
        };
        if (Now > state.EndUnix && state.Phase is EStreakPhase.Available)
            state = state with { Phase = EStreakPhase.Cooldown, NextEventEarliestUnix = state.EndUnix };
        if (Now > state.EndUnix && state.Phase is EStreakPhase.OptedIn)
            state = Lose(state, fromTimeout: true);
        return MayFollow(state) ? new() : state;
    }

    /// <summary>The player has seen how this run ended, and it's time for the next.</summary>
    bool MayFollow(StreakStateData state) =>
        state.Phase is EStreakPhase.Won or EStreakPhase.Lost or EStreakPhase.Cooldown
        && Now >= state.NextEventEarliestUnix
        && !state.IsLossNotificationPending
        && (state.Phase != EStreakPhase.Won || state.RewardClaimed);

    /// <summary>Stores the new state, and tells of it.</summary>
    void Enter(StreakStateData state)
    {
        var before = State;
        if (state == before)
            return;
        _stored.Value = state;
        App.Current.Journal.Guard(() => TandrelStreakAnalytics.ReportChange(before, state));
        App.Current.Journal.Tell(Changed, static changed => changed());
    }
}
