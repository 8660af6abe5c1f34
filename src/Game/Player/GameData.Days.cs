using Runtime;

namespace Game;

/// <summary>The game's clock of seconds, and the days on which the player was there.</summary>
public sealed partial class GameData
{
    const string LastDate = "lastDate";
    const string LoginDays = "loginDays";
    const string OnlineSeconds = "onlineSeconds";
    const string LastOnline = "lastOnlineTimestamp";

    const int SecondsBetweenWrites = 60;

    int _clock;
    int _onlineSeconds;
    DateOnly? _curDate;
    long _prevOnlineTimestamp;
    bool _isFirstEnterForToday;
    DateTimeOffset _beginTime;
    DateTimeOffset _overTime;

    /// <summary>Whether the lobby may open windows by itself.</summary>
    public bool IsLoginPopUpEnabled { get; set; } = true;

    /// <summary>Whether time is being taken.</summary>
    public bool IsStarted { get; private set; }

    /// <summary>Starts the clock: every second of real time the lives are counted and others hear of it.</summary>
    public void OnSecondTimer() => RunClock(++_clock).Forget();

    /// <summary>The local date as yyyy-MM-dd; empty before the clock runs.</summary>
    public string GetCurDate() => _curDate is { } date ? TextOf(date) : "";

    /// <summary>Unix seconds.</summary>
    public long GetCurTimeSecond() => App.Current.Clock.UtcNow.ToUnixTimeSeconds();

    /// <summary>Counts a second, and the day when it's a new one. Days and seconds are those of the week.</summary>
    public void RefreshDate()
    {
        var today = Today;
        if (_curDate != today)
        {
            _curDate = today;
            Tell(CrossConst.DAY_CHANGED);
        }
        _onlineSeconds++;
        var lastDate = LoadDate(LastDate);
        // A journey west brings yesterday back, which was counted.
        if (lastDate != today && lastDate != today.AddDays(1))
            CountDay(lastDate, today);
        else if (_onlineSeconds % SecondsBetweenWrites == 0)
            SaveSeconds();
        Weekly?.OnLoginChanged(Stored.GetInt(LoginDays), _onlineSeconds);
        CrossCtxEvtManager.PubNoArgEvt(CrossConst.SECOND_CHANGED);
    }

    /// <summary>True once, when the game has never run here.</summary>
    public bool IsFirstRunGame()
    {
        if (Stored.Has("firstRunGame"))
            return false;
        Stored.SetText("firstRunGame", "true");
        return true;
    }

    /// <summary>How often the game has started and got as far as its first screen.</summary>
    public int GetAppFirstflag() => Stored.GetInt("appFirstflag");
    public void SetAppFirstflag() => Stored.SetInt("appFirstflag", GetAppFirstflag() + 1);

    public bool IsDaysPassedFromFirst(int days) => Today.DayNumber - (LoadDate("firstEnterDate") ?? Today).DayNumber >= days;

    /// <summary>Whether this is the first start of the day.</summary>
    public bool IsFirstEnterForToday() => _isFirstEnterForToday;

    /// <summary>Whether the player was away for so long before this start.</summary>
    public bool HasPassSecondsFromLastOnline(long seconds)
    {
        var away = GetCurTimeSecond() - _prevOnlineTimestamp;
        Log.Info($"Pass Online Seconds: {away}");
        return away >= seconds;
    }

    public void RecordBeginTime() => (IsStarted, _beginTime) = (true, App.Current.Clock.UtcNow);
    public void RecordOverTime() => (IsStarted, _overTime) = (false, App.Current.Clock.UtcNow);
    public TimeSpan GetIntervalTime() => _overTime - _beginTime;

    public void OnBoxCompleted(ScrewBox box) => Weekly?.OnBoxCompleted();

    static WeeklyManager? Weekly =>
        ScopeRegistry.Instance.TryResolveInScope<WeeklyManager>(EngagementFeaturesInstaller.SCOPE_NAME, out var weekly) ? weekly : null;

    // A new call takes the clock over. One bad second doesn't stop it.
    async Task RunClock(int clock)
    {
        while (clock == _clock)
        {
            Report(RefreshDate);
            Report(RefreshPower);
            await Frames.RealSeconds(Clock.UntilNextSecond(App.Current.Clock.UtcNow));
        }
    }

    void BeginDay()
    {
        _onlineSeconds = Stored.GetInt(OnlineSeconds);
        _prevOnlineTimestamp = LoadMoment(LastOnline);
        // The seconds of a short visit count too.
        CrossCtxEvtManager.AddNoArgEvtListener(CommonConst.APPLICATION_QUIT, SaveSeconds);
        if (GetAppFirstflag() == 0)
            SaveDate("firstEnterDate", Today);
        var last = Stored.GetText("lastEnterDate");
        if (last == TextOf(Today))
            return;
        _isFirstEnterForToday = true;
        Stored.Together(() =>
        {
            SaveDate("lastEnterDate", Today);
            RotateDays(hasPlayedBefore: last != "");
        });
    }

    void SaveSeconds() => Stored.Together(() =>
    {
        Stored.SetInt(OnlineSeconds, _onlineSeconds);
        SaveMoment(LastOnline, GetCurTimeSecond());
    });

    // Days in a row count from Monday on.
    void CountDay(DateOnly? last, DateOnly today) => Stored.Together(() =>
    {
        var loginDays = Stored.GetInt(LoginDays);
        if (last is not { } date)
            loginDays++;
        else
        {
            var passed = today.DayNumber - date.DayNumber;
            if (passed == 1)
                loginDays++;
            if (passed >= 1 && passed + WeekdayOf(date) > 7)
            {
                (loginDays, _onlineSeconds) = (1, 0);
                Weekly?.ResetTaskProgress();
            }
        }
        SaveDate(LastDate, today);
        Stored.SetInt(LoginDays, loginDays);
        SaveSeconds();
    });

    // Monday is 1, Sunday 7.
    static int WeekdayOf(DateOnly date) => ((int)date.DayOfWeek + 6) % 7 + 1;
}
