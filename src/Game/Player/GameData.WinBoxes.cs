namespace Game;

/// <summary>Boxes for main levels won in a row. They come in three kinds, called phases, after more and more wins; then the count begins anew.</summary>
public sealed partial class GameData
{
    const int Phases = 3;
    const int FirstPhaseRow = 10024;

    public int GetCurWinTimes() => Stored.GetInt("curWinTimes");

    public void ClearCurWinTimes() => SetCurWinTimes(0);

    public void SetCurWinTimes(int times)
    {
        times = Math.Max(0, times);
        var old = GetCurWinTimes();
        if (times == old)
            return;
        Stored.Together(() =>
        {
            SetFlyWinTimes(0);
            if (times > old)
                times = Earn(times);
            Stored.SetInt("curWinTimes", times);
        });
    }

    /// <summary>The count whose arrival was last shown.</summary>
    public int GetFlyWinTimes() => Stored.GetInt("flyWinTimes");
    public void SetFlyWinTimes(int times) => Stored.SetInt("flyWinTimes", times);

    /// <summary>The wins that it takes.</summary>
    public int GetWinBoxTimesByPhase(int phase) => GetGlobalIntValue(FirstPhaseRow + (phase is 1 or 2 ? phase : 0));

    public bool HasWinBox => Enumerable.Range(0, Phases).Any(phase => GetCurWinBoxCountByPhase(phase) > 0);

    /// <summary>Boxes earned and not opened yet.</summary>
    public int GetCurWinBoxCountByPhase(int phase) => Stored.GetInt(WinBoxKey(phase is 1 or 2 ? phase : 0));

    public void SetCurWinBoxCountByPhase(int phase, int count)
    {
        if (phase is >= 0 and < Phases)
            Stored.SetInt(WinBoxKey(phase), count);
    }

    /// <summary>What is in so many boxes. A skin or character is there once.</summary>
    public List<RewardData> GetCurWinRewards(int phase, int multi) => ParseStringRewards(GetGlobalStrValue(FirstPhaseRow + phase))
        .ConvertAll(reward => reward.type is ERewardType.kSkin or ERewardType.kCollect or ERewardType.kHouseRole
            ? reward : reward with { num = reward.num * multi });

    // Returns the count, which begins anew behind the last phase.
    int Earn(int times)
    {
        for (var phase = 0; phase < Phases; phase++)
            if (times == GetWinBoxTimesByPhase(phase))
            {
                SetCurWinBoxCountByPhase(phase, GetCurWinBoxCountByPhase(phase) + 1);
                break;
            }
        var last = GetWinBoxTimesByPhase(Phases - 1);
        return times > last && last > 0 ? (times - 1) % last + 1 : times;
    }

    static string WinBoxKey(int phase) => Key("curWinBox{0}", phase + 1);
}
