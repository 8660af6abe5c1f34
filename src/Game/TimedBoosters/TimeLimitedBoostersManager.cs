using Runtime;

namespace Game;

/// <summary>The extra box and the extra hole that the player owns for some time.</summary>
public sealed class TimeLimitedBoostersManager : Singleton<TimeLimitedBoostersManager>
{
    TimeLimitedBoostersManager() { }

    public void Begin() { }
    public void AddTimeLimitedBox(int num) { }
    public void AddTimeLimitedHole(int num) { }

    /// <summary>Whether the player has come far enough for them.</summary>
    public bool IsTimeLimitedEnabled() => false;

    public bool IsTimeLimitedBoxEnabled() => false;
    public bool IsTimeLimitedHoleEnabled() => false;
    public long GetLimitedBoosterLeftSeconds(EPropType type) => 0;
    public int GetLimitedBoxLeftMinutes() => 0;
    public int GetLimitedHoleLeftMinutes() => 0;

    /// <summary>Minutes that one reward lasts.</summary>
    public int GetLimitedBoxDuration() => 60;
    public int GetLimitedHoleDuration() => 60;

    public string GetBoosterDurationTime(ERewardType type, int num) => "";
}
