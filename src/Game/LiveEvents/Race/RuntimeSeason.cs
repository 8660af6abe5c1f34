using Runtime;

namespace Game;

/// <summary>
/// The rules of a season: its races follow each other, and in each the first three to win enough levels get a reward.
/// Opponents don't play; where they are follows from the time. Whoever changes a season saves its record.
/// </summary>
public sealed class RuntimeSeason
{
    const int Places = 3;

    readonly StoredRecord<SeasonData> _stored;
    readonly ITimeProvider _time;

    public RuntimeSeason(StoredRecord<SeasonData> stored, ITimeProvider time)
    {
        (_stored, _time) = (stored, time);
        RefreshTimeOut();
    }

    public SeasonData Data => _stored.Value;

    public LevelRaceEventConfig EventConfig => Data.EventConfig;

    public LevelRaceConfig CurRace => EventConfig.Races[Data.RaceIndex];

    /// <summary>The season's end has come once. A clock that is set back doesn't bring it back.</summary>
    public bool IsTimeOut { get; private set; }

    public TimeSpan TimeLeft => EventConfig.EndDate > _time.UtcNow ? EventConfig.EndDate - _time.UtcNow : TimeSpan.Zero;

    /// <summary>The player has won a place, and not taken what it brings.</summary>
    public bool IsRankRewardable => Data is { IsRaceBegan: true, IsRaceRewarded: false, RaceRankIndex: >= 1 and <= Places };

    /// <summary>Nothing comes any more.</summary>
    public bool IsOver => IsTimeOut || Data is { IsRaceBegan: true, IsRaceEnded: true } && Data.RaceIndex >= EventConfig.Races.Count - 1;

    long Now => _time.UtcNowMillis;

    /// <summary>A season that begins with its first race.</summary>
    public static SeasonData Begin(LevelRaceEventConfig config) => new() { EventConfig = config, BotDataList = BotRoster.Draw(config.Races[0]) };

    /// <summary>How many levels an opponent has won.</summary>
    /// <param name="y1">What those with an effort of 1 reach at <paramref name="x1"/>.</param>
    /// <param name="b">How the way there is bent.</param>
    /// <param name="a">The effort.</param>
    public static float GetBotLevelValue(float x0, float y0, float x1, float y1, float b, float a, float x)
    {
        // Without a bend the way is straight.
        var share = b == 0 ? (x - x0) / (x1 - x0) : (MathF.Exp((x - x0) * b) - 1) / (MathF.Exp((x1 - x0) * b) - 1);
        return (y1 * a - y0) * share + y0;
    }

    /// <returns>True when the end has just come.</returns>
    public bool RefreshTimeOut() => !IsTimeOut && (IsTimeOut = _time.UtcNow > EventConfig.EndDate);

    public void BeginRace()
    {
        if (Data.IsRaceBegan)
            return;
        (Data.IsRaceBegan, Data.IsRaceEnded) = (true, false);
        Data.RaceBeginTime = Data.RankUpdateTimestamp = Now;
        OnRacePopup();
    }

    /// <summary>Counts a main level that the player has finished: towards the race, or towards the next one.</summary>
    public void AddFinishLevelNum(bool win)
    {
        if (Data.IsRaceBegan && win)
            Data.PopupLevelNum++;
        if (!Data.IsRaceBegan || Data.IsRaceEnded)
        {
            if (win || !EventConfig.CooldownWinsOnly)
                Data.FinishRaceCooldownNum++;
        }
        else if (win)
        {
            Data.FinishLevelNum++;
            CheckEndRace(force: true);
        }
    }

    /// <summary>Lets the opponents go on to where they are by now, and ends the race once it is decided.</summary>
    /// <param name="force">Otherwise they rest for some minutes in between.</param>
    /// <returns>False when nothing has changed.</returns>
    public bool CheckEndRace(bool force)
    {
        if (!Data.IsRaceBegan || Data.IsRaceEnded || !force && Math.Abs(Now - Data.RankUpdateTimestamp) < CurRace.RaceMaximumIdleTime * 60 * 1000)
            return false;
        // The clock was wrong when the race began.
        Data.RaceBeginTime = Math.Min(Data.RaceBeginTime, Now);
        Data.RankUpdateTimestamp = Now;
        var finished = MoveRacers(CurRace);
        if (finished >= Places || IsTimeOut || !EventConfig.WaitForBotsToFinish && Data is { RaceRankIndex: > 0, IsRaceRewarded: true })
            (Data.IsRaceEnded, Data.FinishRaceCooldownNum) = (true, 0);
        return true;
    }

    /// <summary>The player's place if the race ended now; 0 before it has begun.</summary>
    public int CalcRealtimeRankIndex() =>
        !Data.IsRaceBegan ? 0 :
        Data.RaceRankIndex > 0 ? Data.RaceRankIndex :
        1 + Data.BotDataList.Count(bot => bot.RaceRankIndex > 0 || bot.FinishLevelNum > Data.FinishLevelNum);

    /// <summary>The player has seen where everybody is.</summary>
    public void SyncShowRank()
    {
        (Data.ShowLevelNum, Data.ShowRankIndex) = (Data.FinishLevelNum, Data.RaceRankIndex);
        foreach (var bot in Data.BotDataList)
            (bot.ShowLevelNum, bot.ShowRankIndex) = (bot.FinishLevelNum, bot.RaceRankIndex);
    }

    /// <summary>Goes on to the next race, once this one has ended and the player has rested and taken what they won.</summary>
    public bool MoveNext()
    {
        if (!Data.IsRaceEnded || IsRankRewardable || Data.FinishRaceCooldownNum < EventConfig.RaceCooldown || Data.RaceIndex + 1 >= EventConfig.Races.Count)
            return false;
        Data.RaceIndex++;
        (Data.IsRaceBegan, Data.IsRaceEnded, Data.IsRaceRewarded) = (false, false, false);
        (Data.FinishLevelNum, Data.RaceRankIndex, Data.ShowLevelNum, Data.ShowRankIndex, Data.FinishRaceCooldownNum) = (0, 0, 0, 0, 0);
        Data.BotDataList = BotRoster.Draw(CurRace);
        OnRacePopup();
        return true;
    }

    /// <summary>What waits for who comes in at this place.</summary>
    public IReadOnlyList<RewardData> GetRankRewards(int place) => [.. CurRace.RewardsOf(place).Select(static reward => reward.ConvertToData()).OfType<RewardData>()];

    /// <summary>Marks the reward of the player's place as given. To be called in one stored step with giving it.</summary>
    public void OnRaceRewarded()
    {
        Data.IsRaceRewarded = true;
        CheckEndRace(force: false);
    }

    /// <summary>It is time to remind the player of the race.</summary>
    public bool CanPopupRace() =>
        Data.IsRaceBegan && (Data.PopupLevelNum >= EventConfig.PopUpEveryLevels || Math.Abs(Now - Data.PopupTimestamp) >= EventConfig.PopUpCooldown * 60_000L);

    /// <summary>The player looks at the race.</summary>
    public void OnRacePopup() => (Data.PopupLevelNum, Data.PopupTimestamp) = (0, Now);

    /// <summary>The studio may change the rewards of a season that runs, and nothing else.</summary>
    public void MergeEventConfig(LevelRaceEventConfig newer)
    {
        if (newer.RaceEventId == "" || newer.RaceEventId != EventConfig.RaceEventId)
            return;
        Data.EventConfig = EventConfig with
        {
            Races = [.. EventConfig.Races.Select(race => newer.Races.FirstOrDefault(other => other.LevelTarget == race.LevelTarget) is { } match ? race.WithRewardsOf(match) : race)],
        };
    }

    public Dictionary<string, object?> Describe() => new()
    {
        ["race_id"] = FormattableString.Invariant($"{EventDate.Read(EventConfig.StartDate) ?? _time.UtcNow:yyyy_MM_dd}_{EventConfig.EndDate.UtcDateTime:yyyy_MM_dd}"),
        ["user_placement"] = CalcRealtimeRankIndex(),
        ["user_level_complete"] = Math.Min(Data.FinishLevelNum, CurRace.LevelTarget),
        ["levels_target"] = CurRace.LevelTarget,
        ["bots_status"] = Data.BotDataList.ToDictionary(static bot => FormattableString.Invariant($"bot_{bot.BotIndex + 1}"), static bot => bot.FinishLevelNum),
    };

    /// <returns>How many have finished.</returns>
    int MoveRacers(LevelRaceConfig race)
    {
        var hours = (Now - Data.RaceBeginTime) * 0.001f / 3600;
        var running = Data.BotDataList.Where(static bot => bot.RaceRankIndex == 0).ToList();
        var finished = Data.BotDataList.Count - running.Count;
        foreach (var bot in running)
            bot.CalcLevelNum = GetBotLevelValue(0, 0, race.TimeLimit, race.LevelTarget, bot.FunctionModifier, bot.LevelTargetMultiplier, hours);
        // The player comes in before all who do so at the same moment.
        if (Data.RaceRankIndex > 0)
            finished++;
        else if (finished < Places && Data.FinishLevelNum >= race.LevelTarget)
            Data.RaceRankIndex = ++finished;
        return finished < Places ? MoveBots(race.LevelTarget, running, finished) : finished;
    }

    static int MoveBots(int target, List<BotData> running, int finished)
    {
        running.Sort(static (one, other) => other.CalcLevelNum.CompareTo(one.CalcLevelNum));
        // How far the race had come when its last place was taken.
        var end = 1f;
        foreach (var bot in running)
            if (finished == Places)
                bot.FinishLevelNum = Math.Max(Math.Min(Whole(end * bot.CalcLevelNum), target - 1), bot.CalcLevelNum > bot.FinishLevelNum ? bot.FinishLevelNum : 0);
            else if (bot.CalcLevelNum >= target)
                (bot.RaceRankIndex, bot.FinishLevelNum, end) = (++finished, target, target / bot.CalcLevelNum);
            else
                bot.FinishLevelNum = Whole(bot.CalcLevelNum);
        return finished;
    }

    static int Whole(float levels) => float.IsFinite(levels) ? Math.Max(0, (int)levels) : 0;
}
