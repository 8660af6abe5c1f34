using Newtonsoft.Json;
using Runtime;
using Services;

namespace Game;

/// <summary>The extra box and the extra hole that the player owns for some time.</summary>
public sealed class TimeLimitedBoostersManager : Singleton<TimeLimitedBoostersManager>
{
    const string SaveKey = "timeLimitedData";
    const int SecondsBetweenSaves = 6;

    readonly TimeLimitedConfig _config = new();

    // Boosters may be won before anything has begun.
    readonly StoredRecord<TimeLimitedData> _data = new(SaveKey, static () => new());
    bool _isBegan;
    int _unsavedSeconds;

    TimeLimitedBoostersManager() { }

    TimeLimitedData Data => _data.Value;

    /// <summary>The player got more time.</summary>
    public event Action? Added;

    static long Now => App.Current.Clock.UtcNow.ToUnixTimeSeconds();

    public void Begin()
    {
        if (_isBegan)
            return;
        _isBegan = true;
        foreach (var key in new[] { "TLBoosters_Flag", "TLBoosters_Config" })
            if (!TryMerge(Publisher.Config.GetConfigValue(key, "")))
                break;
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecondChanged);
    }

    /// <summary>Whether the player has come far enough for them.</summary>
    public bool IsTimeLimitedEnabled() => _config.IsEnabled && GameData.Instance.CurId >= _config.UnlockLevel;

    public bool IsTimeLimitedBoxEnabled() => GetLimitedBoosterLeftSeconds(EPropType.kTimeLimitedBox) > 0;
    public bool IsTimeLimitedHoleEnabled() => GetLimitedBoosterLeftSeconds(EPropType.kTimeLimitedHole) > 0;

    public long GetLimitedBoosterLeftSeconds(EPropType type) => type switch
    {
        EPropType.kTimeLimitedBox => Math.Max(0, Data.BoxEnd - Math.Max(Now, Data.BoxClock)),
        EPropType.kTimeLimitedHole => Math.Max(0, Data.HoleEnd - Math.Max(Now, Data.HoleClock)),
        _ => 0,
    };

    public int GetLimitedBoxLeftMinutes() => LeftMinutes(EPropType.kTimeLimitedBox);
    public int GetLimitedHoleLeftMinutes() => LeftMinutes(EPropType.kTimeLimitedHole);

    /// <summary>The minutes that one reward lasts.</summary>
    public int GetLimitedBoxDuration() => _config.BoxMinutes;
    public int GetLimitedHoleDuration() => _config.HoleMinutes;

    public void AddTimeLimitedBox(int num)
    {
        if (num <= 0)
            return;
        if (!IsTimeLimitedBoxEnabled())
            Data.BoxClock = Data.BoxEnd = Now;
        Data.BoxEnd += 60L * num * _config.BoxMinutes;
        Save();
        Added?.Invoke();
    }

    public void AddTimeLimitedHole(int num)
    {
        if (num <= 0)
            return;
        if (!IsTimeLimitedHoleEnabled())
            Data.HoleClock = Data.HoleEnd = Now;
        Data.HoleEnd += 60L * num * _config.HoleMinutes;
        Save();
        Added?.Invoke();
    }

    /// <summary>How long so many rewards last: "1d 2h ", each unit that counts with a space behind it.</summary>
    public string GetBoosterDurationTime(ERewardType type, int num)
    {
        var minutes = type switch
        {
            ERewardType.kTimeLimitedBox => num * _config.BoxMinutes,
            ERewardType.kTimeLimitedHole => num * _config.HoleMinutes,
            _ => 0,
        };
        return Unit(minutes / 1440, 'd') + Unit(minutes / 60 % 24, 'h') + Unit(minutes % 60, 'm');

        static string Unit(int count, char name) => count > 0 ? $"{count}{name} " : "";
    }

    /// <summary>For testers: the boosters are there, and the player has some of them.</summary>
    public void UseTestConfig()
    {
        _config.IsEnabled = true;
        AddTimeLimitedHole(1);
        AddTimeLimitedBox(2);
    }

    bool TryMerge(string text)
    {
        if (text == "")
            return false;
        try
        {
            JsonConvert.PopulateObject(text, _config);
            return true;
        }
        catch (JsonException exception)
        {
            Log.Error("解析 TimeLimited 配置失败：" + exception.Message);
            return false;
        }
    }

    // Setting the device's clock back gives nobody more time: these go on with the game.
    void OnSecondChanged()
    {
        Data.BoxClock++;
        Data.HoleClock++;
        // As long as there is none, the disk can rest.
        if (++_unsavedSeconds >= SecondsBetweenSaves && (IsTimeLimitedBoxEnabled() || IsTimeLimitedHoleEnabled()))
            Save();
    }

    void Save()
    {
        _unsavedSeconds = 0;
        _data.Save();
    }

    int LeftMinutes(EPropType type) => (int)Math.Round(GetLimitedBoosterLeftSeconds(type) / 60.0);
}
