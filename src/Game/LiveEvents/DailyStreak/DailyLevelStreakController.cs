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
    const string SaveKey = "daily_level_streak_state";

    StreakConfig _config = new();
    StreakStateData _state = new();

    /// <summary>Something is other than before. Time that passes isn't told.</summary>
    public event Action? Changed;

    public EStreakPhase Phase => _state.Phase;
    public ThemeConfig Theme => Config.Theme;

    /// <summary>The player has something to lose with the next level.</summary>
    public bool IsEventActiveForPlayer => Config.Enabled && Phase == EStreakPhase.OptedIn;

    public bool HasUnclaimedReward => Phase == EStreakPhase.Won && !_state.RewardClaimed;

    /// <summary>The player has lost, and doesn't know it yet.</summary>
    public bool HasUnseenLoss => _state.IsLossNotificationPending;

    /// <summary>The player's time has run out, and the next run isn't far.</summary>
    public bool IsCoolingDown => Phase == EStreakPhase.Lost && _state is { LostFromTimeout: true, IsLossNotificationPending: false };

    public TimeSpan TimeLeft => Until(_state.EndUnix);
    public TimeSpan CooldownLeft => Until(_state.NextEventEarliestUnix);

    public StreakSnapshot Snapshot => new(
        _state.PlayerMilestone, Config.MilestonesAmount, OthersAt(_state.PlayerMilestone) + 1, Config.ParticipantsAmount, SharedBy(1), _state.StartUnix);

    StreakConfig Config => _state.EventConfig ?? _config;

    long Now => time.UnixUtcSeconds;

    bool IsOver => Now > _state.EndUnix;

    /// <summary>Reads the terms, and goes on where the player was.</summary>
    public void Initialize()
    {
        var config = RemoteRecord.Read("daily_level_streak_config", _config);
        _config = config with { Enabled = Publisher.Config.GetConfigValue("daily_level_streak_enabled", config.Enabled) };
        _state = SavedRecord.Load(SaveKey, static () => new StreakStateData());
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
        var state = _state with { PlayerMilestone = _state.PlayerMilestone + 1 };
        if (state.PlayerMilestone >= Config.MilestonesAmount)
            Enter(state with { Phase = EStreakPhase.Won, NextEventEarliestUnix = state.EndUnix });
        else
            Enter(IsOver ? Lose(state, fromTimeout: true) : state);
    }

    public void LevelFailed()
    {
        if (Phase == EStreakPhase.OptedIn)
            Enter(Lose(_state, IsOver));
    }

    /// <summary>To be called as the player is told. Until then no other run begins.</summary>
    public void MarkLossSeen() => Enter(_state with { IsLossNotificationPending = false });

    /// <summary>Null when nothing waits for the player.</summary>
    public StreakWinResult? GetUnclaimedWinResult() => HasUnclaimedReward ? new(SharedBy(Winners), Winners) : null;

    /// <summary>Gives the player their share, once. What the game can't give stays theirs to claim until the next run is due.</summary>
    public bool GrantWinRewards()
    {
        if (GetUnclaimedWinResult() is not { } result)
            return false;
        var rewards = result.Rewards.Select(static reward => new RewardModel(reward.Type, reward.Amount)).ToArray();
        if (!EarnedRewards.TryGive(Name, rewards, MarkClaimed))
        {
            if (CooldownLeft == TimeSpan.Zero)
                MarkClaimed();
            return false;
        }
        App.Current.Journal.Guard(() => TandrelStreakAnalytics.ReportRewards(_state.PlayerMilestone, rewards));
        return true;
    }

    void MarkClaimed() => Enter(_state with { RewardClaimed = true });

    int Winners => _state.CompetitorsAtMilestone.LastOrDefault() + 1;

    int OthersAt(int milestone) => milestone < 1
        ? Math.Max(0, Config.ParticipantsAmount - 1)
        : _state.CompetitorsAtMilestone.Take(milestone).LastOrDefault();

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
        var state = _state with
        {
            EndUnix = Deadlines.Within(Config.DurationSeconds, _state.EndUnix, Now),
            NextEventEarliestUnix = Deadlines.Within(Config.DurationSeconds + Config.EventCooldownSeconds, _state.NextEventEarliestUnix, Now),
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
        var before = _state;
        if (state == before)
            return;
        _state = state;
        SavedRecord.Save(SaveKey, state);
        App.Current.Journal.Guard(() => TandrelStreakAnalytics.ReportChange(before, state));
        App.Current.Journal.Tell(Changed, static changed => changed());
    }
}
