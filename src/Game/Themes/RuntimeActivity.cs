using System.Globalization;
using Runtime;
using Services;

namespace Game;

/// <summary>A themed event: a side road of levels with a map of its own, rewards on the way, and some tries a day.</summary>
public sealed class RuntimeActivity
{
    /// <summary>Videos that open a collection.</summary>
    const int VideosToOpen = 5;

    const int Seasonal = 1, Collection = 2;

    readonly ThemeAttributes _owner;
    readonly List<ThemeAreaDefine> _areas;
    readonly List<ThemeRewardDefine> _rewards;

    public RuntimeActivity(ThemeAttributes owner, ThemeActivityDefine config)
    {
        (_owner, Config) = (owner, config);
        _areas = [.. ConfigPool.Get<ThemeAreaConfig>().Datas.Where(area => area.Gp == config.Gp)];
        _rewards = [.. ConfigPool.Get<ThemeRewardConfig>().Datas.Where(reward => reward.Gp == config.Gp).OrderBy(reward => reward.Progress)];
        FindDates();
    }

    public ThemeActivityDefine Config { get; }

    public DateTimeOffset StartDate { get; private set; } = DateTimeOffset.MinValue;
    public DateTimeOffset EndDate { get; private set; } = DateTimeOffset.MaxValue;

    /// <summary>Comes back with the calendar, with everything still to do.</summary>
    public bool IsSeasonal => Config.OpenType == Seasonal;

    /// <summary>Closed until it's bought, or opened by videos.</summary>
    public bool IsCollection => Config.OpenType == Collection;

    /// <summary>Whether its days have come and aren't over.</summary>
    public bool IsInSeason => App.Current.Clock.UtcNow is var now && StartDate <= now && now <= EndDate;

    /// <summary>Tries of today that weren't won.</summary>
    public int GetChallengeCount() => Data.ChallengeCount;

    /// <summary>Levels won.</summary>
    public int GetCompleteCount() => Data.CompleteCount;

    /// <summary>Failures at the next level.</summary>
    public int GetFailCount() => Data.FailNum;

    public int GetRVCount() => Data.RvCount;
    public int GetRVMax() => VideosToOpen;
    public bool IsRVPurchased() => Data.RvCount >= VideosToOpen;
    public bool IsActivityPurchased() => Data.IsPurchased;

    /// <summary>Bought, or opened by videos.</summary>
    public bool IsOpened => IsActivityPurchased() || IsRVPurchased();

    public int GetAreaCount() => _areas.Count;

    /// <summary>All of its levels are won.</summary>
    public bool IsWon => GetCompleteCount() >= GetAreaCount();

    /// <summary>The level at an index. They begin again after the last one.</summary>
    public ThemeAreaDefine? GetAreaRecord(int index) => _areas.Count == 0 ? null : _areas[index % _areas.Count];

    /// <summary>What waits on the way, from the beginning to the end.</summary>
    public IReadOnlyList<ThemeRewardDefine> GetAllThemeRewards() => _rewards;

    /// <summary>Gives what the player has reached in a season that is over, and hasn't taken from its map.</summary>
    public IReadOnlyList<RewardData> TakeLeft()
    {
        FindDates();
        if (!IsSeasonal || Data.Date == "" || IsInSeason && !IsNewSeason)
            return [];
        return [.. _rewards.Where(reward => IsReached(reward, Data.CompleteCount) && _owner.Claim(reward)).Select(static reward => reward.ToReward()!)];
    }

    /// <summary>
    /// Begins a day with new tries, and a new season with everything still to do. Outside its season an event keeps its last
    /// day, by which the next season is told.
    /// </summary>
    /// <param name="date">Today, as yyyy-MM-dd.</param>
    public void SetOpenActivity(string date)
    {
        FindDates();
        if (Data.Date == date || !IsInSeason)
            return;
        if (IsNewSeason)
            _owner.SetGroupData(Data with { Date = date, ChallengeCount = 0, CompleteCount = 0, FailNum = 0 }, _rewards.Select(reward => reward.Id));
        else
            _owner.SetGroupData(Data with { Date = date, ChallengeCount = 0 });
    }

    /// <summary>A try begins.</summary>
    public void AddChallengeCount() => Change(Data with { ChallengeCount = Data.ChallengeCount + 1 });

    /// <summary>The try was won and doesn't count.</summary>
    public void SetChallengeFinish() =>
        Change(Data with { ChallengeCount = Math.Max(0, Data.ChallengeCount - 1), CompleteCount = Data.CompleteCount + 1, FailNum = 0 });

    /// <summary>The next level was lost.</summary>
    public void AddFail() => _owner.SetGroupData(Data with { FailNum = Data.FailNum + 1 });

    /// <summary>Leaves exactly one free try.</summary>
    public void RevertChallengeCount() => Change(Data with { ChallengeCount = Math.Max(0, _owner.GetMaxChallengeCount() - 1) });

    public void AddRVCount() => _owner.SetGroupData(Data with { RvCount = Data.RvCount + 1 });
    public void SetActivityPurchased() => _owner.SetGroupData(Data with { IsPurchased = true });

    /// <summary>Gives the characters that wait up to this number of won levels; returns the last one.</summary>
    public HouseRoleDefine? FindUnlockHouseRole(int value)
    {
        HouseRoleDefine? latest = null;
        foreach (var reward in _rewards)
            if (reward.ToReward() is { type: ERewardType.kHouseRole, num: var id }
                && IsReached(reward, value)
                && ConfigPool.Get<HouseRoleConfig>().GetHouseRoleByID(id) is { } role && _owner.Claim(reward))
                latest = role;
        return latest;
    }

    /// <summary>The time that is left; false when it's over.</summary>
    /// <param name="h">All hours, with those of whole days.</param>
    public bool CheckDeadline(out int h, out int m, out int s)
    {
        var left = (long)(EndDate - App.Current.Clock.UtcNow).TotalSeconds;
        (h, m, s) = left > 0 ? ((int)(left / 3600), (int)(left / 60 % 60), (int)(left % 60)) : (0, 0, 0);
        return left > 0;
    }

    GroupData Data => _owner.GetGroupData(Config.Gp);

    /// <summary>The player was here last before this season began.</summary>
    bool IsNewSeason => IsSeasonal && string.CompareOrdinal(Data.Date, DayOf(StartDate)) < 0;

    bool IsReached(ThemeRewardDefine reward, int won) => _areas.Count > 0 && won >= ThemeAttributes.CalculateNeedCount(reward.Progress, _areas.Count);

    // After the last season the first one comes again, also for players who never close the game.
    void FindDates()
    {
        if (IsSeasonal)
            (StartDate, EndDate) = (MomentOf(Config.StartDate), MomentOf(Config.EndDate));
    }

    void Change(GroupData data)
    {
        _owner.SetGroupData(data);
        CrossCtxEvtManager.PubEvt(CrossConst.THEME_CHALLENGE, null);
    }

    static string DayOf(DateTimeOffset moment) => App.Current.Clock.ToLocal(moment).ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    static DateTimeOffset MomentOf(string date) =>
        long.TryParse(EventCalendar.Current.Fill(date), NumberStyles.Integer, CultureInfo.InvariantCulture, out var moment) ? DateTimeOffset.FromUnixTimeSeconds(moment) : DateTimeOffset.UnixEpoch;
}
