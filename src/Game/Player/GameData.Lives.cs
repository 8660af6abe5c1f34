namespace Game;

/// <summary>Lives, which come back with time, and the time in which none is lost.</summary>
public sealed partial class GameData
{
    const string InfiniteLifeBegin = "infiniteLifeBegin";
    const string InfiniteLifeEnd = "infiniteLifeEnd";

    public int GetCurPower() => Math.Clamp(Stored.GetInt("_curPower"), 0, GetMaxPower());

    public int GetMaxPower() => Configured(10002, 5);

    /// <summary>Seconds until a life comes back.</summary>
    public int GetPowerInterval() => Math.Max(1, Configured(10003, 300));

    /// <summary>From when on the next life is counted, in Unix seconds.</summary>
    public long GetStartCalculateTime() => LoadMoment("_startCalculateTime");
    public void SetStartCalculateTime(long time) => SaveMoment("_startCalculateTime", time);

    public void ReduceCurPower() => SetCurPower(GetCurPower() - 1);
    public void AddCurPower() => SetCurPower(GetCurPower() + 1);

    public void SetCurPower(int power)
    {
        var old = GetCurPower();
        power = Math.Clamp(power, 0, GetMaxPower());
        if (power == old)
            return;
        Stored.Together(() =>
        {
            Stored.SetInt("_curPower", power);
            if (old == GetMaxPower())
                SetStartCalculateTime(GetCurTimeSecond());
        });
        if (old == GetMaxPower())
            Tell(CrossConst.POWER_TIMER);
        Tell(CrossConst.POWER_CHANGED);
    }

    /// <summary>Gives the lives that have come back since.</summary>
    public void RefreshPower()
    {
        var now = GetCurTimeSecond();
        KeepInfiniteLifeShort(now);
        if (GetCurPower() >= GetMaxPower())
            return;
        var (start, interval) = (GetStartCalculateTime(), GetPowerInterval());
        var count = (now - start) / interval;
        if (start > now)
            // The device's clock was set back.
            SetStartCalculateTime(now);
        else if (count > 0)
            Stored.Together(() =>
            {
                SetStartCalculateTime(start + count * interval);
                SetCurPower((int)Math.Min(GetCurPower() + count, GetMaxPower()));
            });
        Tell(CrossConst.POWER_TIMER);
    }

    /// <summary>Lengthens the time in which no life is lost, or begins one.</summary>
    public void AppendInfiniteLife(int seconds)
    {
        if (seconds <= 0)
            return;
        var now = GetCurTimeSecond();
        Stored.Together(() =>
        {
            if (GetInfiniteLeftSeconds() == 0)
                SaveMoment(InfiniteLifeBegin, now);
            SaveMoment(InfiniteLifeEnd, Math.Max(now, LoadMoment(InfiniteLifeEnd)) + seconds);
        });
    }

    /// <summary>Lives are never lost in this game, whatever time was won.</summary>
    public bool IsInfiniteLife() => true;

    public long GetInfiniteLeftSeconds() => Math.Max(0, LoadMoment(InfiniteLifeEnd) - GetCurTimeSecond());

    // An hour that began while the device's clock was a year ahead is an hour still.
    void KeepInfiniteLifeShort(long now)
    {
        var begin = LoadMoment(InfiniteLifeBegin);
        if (begin <= now)
            return;
        Stored.Together(() =>
        {
            SaveMoment(InfiniteLifeEnd, LoadMoment(InfiniteLifeEnd) - (begin - now));
            SaveMoment(InfiniteLifeBegin, now);
        });
    }
}
