/*
 * Reports VIP levels, optional levels and the small levels within a level, as custom events sent
 * through the other part of the class. A small level's start stores its number, name and start
 * type, and its end sends these stored values again, so the start has to come first. While a VIP
 * level runs, the small levels of main missions are still counted by name but not told.
 * StartMission and OptionalMissionStarted both reset the count.
 */
using System.Globalization;
using Runtime;

namespace Game;

public sealed partial class AnalysisManager
{
    string _levelType = "";
    string _levelName = "";
    string _miniMissionStartType = "";
    int _miniMissionIdMax;
    bool _isVipLevel;

    /// <summary>The number of the small level within the running one.</summary>
    public int MiniMissionId { get; set; } = 1;

    public string MiniMissionName { get; private set; } = "step";
    public int VipId { get; private set; }

    /// <summary>Until it's finished no small levels are told.</summary>
    public void StartVIP(int vipId)
    {
        (VipId, _isVipLevel) = (vipId, true);
        CustomEvent("VIPLevelStarted", LastMission());
    }

    public void FinishVIP()
    {
        _isVipLevel = false;
        CustomEvent("VIPLevelCompleted", LastMission());
    }

    public void StartMiniLevel(string name)
    {
        // The number goes up inside the log text, so the call below depends on this line.
        Log.Dev($"StartMiniLevel MiniMissionId: {++MiniMissionId}");
        StartMiniLevel(MiniMissionId, name, GetGoldNum());
        // Raised after the telling, which has to compare with the highest number reached before.
        _miniMissionIdMax = Math.Max(_miniMissionIdMax, MiniMissionId);
    }

    /// <summary>
    /// Takes the number as given and leaves the highest one alone.
    /// </summary>
    public void StartMiniLevel(int id, string name, int gold)
    {
        if (!_isVipLevel)
            TellMiniStart("miniLevelStarted", id, name, gold);
    }

    public void FinishMiniLevel()
    {
        if (!_isVipLevel)
            TellMiniEnd("miniLevelCompleted");
    }

    /// <summary>The next one to start is the one before this.</summary>
    public void BackMiniLevel() => MiniMissionId -= 2;

    /// <summary>A level beside the main ones begins.</summary>
    public void OptionalMissionStarted(string levelType, string levelName)
    {
        (_levelType, _levelName) = (levelType, levelName);
        ForgetMiniLevels();
        CustomEvent("optionalMissionStarted", OptionalLevel());
    }

    public void OptionalLevelCompleted() => CustomEvent("optionalLevelCompleted", OptionalLevel());

    public void OptionalStartMiniLevel(string name)
    {
        Log.Dev($"optionalStartMiniLevel MiniMissionId: {++MiniMissionId}");
        OptionalStartMiniLevel(MiniMissionId, name, GetGoldNum());
        _miniMissionIdMax = Math.Max(_miniMissionIdMax, MiniMissionId);
    }

    public void OptionalStartMiniLevel(int id, string name, int gold) => TellMiniStart("optionalMiniLevelStarted", id, name, gold);

    public void OptionalFinishMiniLevel() => TellMiniEnd("optionalMiniLevelCompleted");

    void TellMiniStart(string eventName, int id, string name, int gold)
    {
        (MiniMissionId, MiniMissionName) = (id, name);
        // After small levels 1 to 3, BackMiniLevel leaves 1, the next start by name is 2, and 2 <
        // 3 gives "replay". A number equal to the highest gives "new".
        _miniMissionStartType = id < _miniMissionIdMax ? "replay" : "new";
        CustomEvent(eventName, MiniLevel(gold));
    }

    // The balance is a number at the start and a text at the end; the receivers know it so.
    void TellMiniEnd(string eventName) => CustomEvent(eventName, MiniLevel(GetGoldNum().ToString(CultureInfo.InvariantCulture)));

    /// <summary>
    /// Zero, because a start by name adds one first: the next small level is 1.
    /// </summary>
    void ForgetMiniLevels() => (MiniMissionId, _miniMissionIdMax, _miniMissionStartType) = (0, 0, "");

    Dictionary<string, object> LastMission() => new() { ["lastMissionID"] = MissionId };

    /// <summary>
    /// The mission number here is still that of the last main level.
    /// </summary>
    Dictionary<string, object> OptionalLevel() => new(LastMission()) { ["optionalLevelName"] = _levelName, ["optionalLevelType"] = _levelType };

    Dictionary<string, object> MiniLevel(object balance) => new()
    {
        ["missionID"] = MissionId,
        ["miniMissionID"] = MiniMissionId,
        ["miniMissionName"] = MiniMissionName,
        ["balance"] = balance,
        ["miniMissionStartedType"] = _miniMissionStartType,
    };
}
