using System.Globalization;
using Runtime;

namespace Game;

/// <summary>Knows the challenges of this month: one for each day, which were won, and which rewards were taken. Each month begins anew.</summary>
public sealed class ChallengeManager : Singleton<ChallengeManager>
{
    readonly StoredRecord<ChallengeCalendar> _calendar = new("challengeCalendar", static () => new());
    readonly List<ChallengeReward> _rewards = [];
    bool _began;

    /// <summary>The day whose challenge is played; 0 once the player is back at the calendar.</summary>
    int _challenge;

    ChallengeManager() { }

    ChallengeCalendar Calendar => _calendar.Value;
    static GameData Player => GameData.Instance;

    public void Begin()
    {
        if (_began)
            return;
        _began = true;
        ReadRewards();
        Refresh();
        CrossCtxEvtManager.AddEvtListener(CrossConst.DAY_CHANGED, _ => Refresh());
        // They open with a level.
        Player.CurIdChanged += _ => RefreshRedDot();
    }

    public string GetMonthChineseString() => Calendar.Month is >= 1 and <= 12 and var month ? CultureInfo.InvariantCulture.DateTimeFormat.GetMonthName(month) : "";

    /// <summary>"9 January"; empty while no challenge is played.</summary>
    public string NamePlayedDay() => _challenge == 0 ? "" : string.Create(CultureInfo.InvariantCulture, $"{_challenge} {GetMonthChineseString()}");

    /// <summary>The weekday on which the month begins; Sunday is 0.</summary>
    public int GetFirstDayOffsetOfWeek() => Calendar.Month == 0 ? 0 : (int)new DateOnly(Calendar.Year, Calendar.Month, 1).DayOfWeek;

    public int GetCurDayOfMonth() => Calendar.Day;
    public int GetMaxDayOfMonth() => Calendar.Max;
    public bool IsDayChallengeCompleted(int day) => day <= Calendar.Day && Calendar.Days.Contains(day);
    public int GetChallengeCompleteCount() => Calendar.Days.Count(day => day <= Calendar.Day);
    public IReadOnlyList<ChallengeReward> GetChallengeRewards() => _rewards;
    public bool IsChallengeRewarded(int index) => IsReward(index) && (Calendar.Reward & 1 << index) != 0;

    public void SetChallengeRewarded(int index)
    {
        if (IsReward(index))
            _calendar.Value = Calendar with { Reward = Calendar.Reward | 1 << index };
        RefreshRedDot();
    }

    /// <summary>
    /// The player looks at the calendar. Who comes from a challenge that was begun before the month ended finds that month
    /// once more, with the win in it.
    /// </summary>
    public void OnCalendarShown()
    {
        if (_challenge == 0)
            Refresh();
        _challenge = 0;
    }

    /// <summary>The challenge of a day, which keeps the one that it gets when it's first played.</summary>
    public void OnChallengeBegin(int day, out int level)
    {
        _challenge = day;
        var levels = Calendar.Levels;
        if (levels.Length < day)
            Array.Resize(ref levels, day);
        var slot = Math.Max(day - 1, 0);
        if (levels[slot] < 1)
            Preferences.Current.Together(() =>
            {
                Player.SetRecordChallengeId(Player.GetRecordChallengeId() + 1);
                levels = [.. levels];
                levels[slot] = Player.GetRecordChallengeId();
                _calendar.Value = Calendar with { Levels = levels };
            });
        level = levels[slot];
    }

    /// <summary>The challenge that was begun last is won.</summary>
    public void OnChallengeComplete()
    {
        if (_challenge > 0 && _challenge <= Calendar.Day && !Calendar.Days.Contains(_challenge))
            _calendar.Value = Calendar with { Days = [.. Calendar.Days, _challenge] };
        RefreshRedDot();
    }

    /// <summary>How often the challenge that was begun last was lost.</summary>
    public int GetFailCount() => Calendar.Fails.Count(day => day == _challenge);

    public void OnChallengeFailed() => _calendar.Value = Calendar with { Fails = [.. Calendar.Fails, _challenge] };

    bool IsReward(int index) => index >= 0 && index < _rewards.Count;

    void ReadRewards()
    {
        _rewards.Clear();
        foreach (var entry in (Player.GetGlobalStrValue(10018) ?? "").Split('#', StringSplitOptions.RemoveEmptyEntries))
            if (entry.Split(':') is [var percent, var type, var amount, ..] && TryRead(percent, out var share) && TryRead(type, out var kind) && TryRead(amount, out var count))
                _rewards.Add(new(_rewards.Count, share * 0.01f, RewardData.Create(kind, count)));
            else
                Log.Error("日历奖励配置错误！");

        static bool TryRead(string text, out int number) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);
    }

    void Refresh()
    {
        var today = App.Current.Clock.LocalNow;
        // A journey west leads back over midnight. What was won there stays, also on the first of a month.
        if (!IsThisMonth(today) && IsThisMonth(today.AddDays(1)))
            today = today.AddDays(1);
        var isSameMonth = IsThisMonth(today);
        if (!isSameMonth && _challenge > 0)
            return;
        var calendar = isSameMonth
            ? Calendar with { Day = today.Day }
            : new() { Year = today.Year, Month = today.Month, Day = today.Day, Max = DateTime.DaysInMonth(today.Year, today.Month) };
        // Won on days that are still far, after the clock was set back.
        if (calendar.Days.Any(day => day > today.Day + 1))
            calendar = calendar with { Days = [.. calendar.Days.Where(day => day <= today.Day + 1)] };
        if (calendar != Calendar)
        {
            Preferences.Current.Together(() =>
            {
                if (!isSameMonth)
                    GiveLeft();
                _calendar.Value = calendar;
            });
            CrossCtxEvtManager.PubEvt(CrossConst.CALENDAR_CHANGED, null);
        }
        RefreshRedDot();
    }

    bool IsThisMonth(DateTimeOffset day) => (Calendar.Year, Calendar.Month) == (day.Year, day.Month);

    // What the player has won in a month is theirs, though they didn't take it in time.
    void GiveLeft()
    {
        var left = FindWaiting().Select(static reward => reward.reward).ToArray();
        Player.AddRewards(left);
        LateRewards.Remember(left);
    }

    /// <summary>What the player has won and not taken yet.</summary>
    IEnumerable<ChallengeReward> FindWaiting()
    {
        var wins = GetChallengeCompleteCount();
        return _rewards.Where(reward => wins > 0 && wins >= reward.NeedCount(Calendar.Max) && !IsChallengeRewarded(reward.index));
    }

    void RefreshRedDot()
    {
        if (!ScopeRegistry.Instance.TryResolveInScope<INotificationRegistry>(ProjectInstaller.SCOPE_NAME, out var dots))
            return;
        if (Player.IsFuncUnlock(EFuncType.kChallenge) && (!IsDayChallengeCompleted(Calendar.Day) || FindWaiting().Any()))
            dots.AddNotification(NotificationConstants.NAVBAR_CHALLENGES, nameof(ChallengeManager));
        else
            dots.RemoveNotification(NotificationConstants.NAVBAR_CHALLENGES, nameof(ChallengeManager));
    }
}
