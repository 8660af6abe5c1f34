using System.Globalization;

namespace Game;

/// <summary>Tells its receivers how the main levels go, and remembers which were started before.</summary>
public sealed class AnalysisManager : Component
{
    const string MissionKey = "mrv_mission_id";

    [Authored] internal List<BaseAnalysis> _analysesList = [];

    int _missionId;
    string _missionStartedType = "";
    string _missionName = "";

    /// <summary>The main level that was started last, perhaps in an earlier run.</summary>
    public int MissionId => _missionId > 0 ? _missionId : _missionId = Preferences.Current.GetInt(MissionKey);

    /// <summary>The share of the receivers that are ready.</summary>
    public float InitProgress() =>
        _analysesList.Count == 0 ? 1f : _analysesList.Count(analysis => analysis.IsReady) / (float)_analysesList.Count;

    /// <param name="args">With "missionStartedType" and "missionName", which accompany the level to its end.</param>
    public void StartMission(int missionId, IReadOnlyDictionary<string, object> args)
    {
        (_missionStartedType, _missionName) = ((string)args["missionStartedType"], (string)args["missionName"]);
        _missionId = missionId;
        Preferences.Current.SetInt(MissionKey, missionId);
        foreach (var analysis in _analysesList)
            analysis.LevelStart(missionId, args);
        Preferences.Current.SetInt(StartedKey(missionId), 1);
    }

    public void FinishMission()
    {
        foreach (var analysis in _analysesList)
            analysis.LevelComplete(MissionId, State());
    }

    public void FailMission()
    {
        foreach (var analysis in _analysesList)
            analysis.LevelFailed(MissionId, State());
    }

    public void ReviveMission()
    {
        foreach (var analysis in _analysesList)
            analysis.LevelRevived(MissionId, State());
    }

    /// <summary>"new" or, for a level started before, "retry".</summary>
    public string GetMissionStartType(int missionId) => Preferences.Current.GetInt(StartedKey(missionId)) == 1 ? "retry" : "new";

    Dictionary<string, object> State() => new()
    {
        ["missionStartedType"] = _missionStartedType,
        ["balance"] = GameData.Instance.GetPropCount(EPropType.kGold),
        ["missionName"] = _missionName,
        ["missionType"] = "regular",
    };

    static string StartedKey(int missionId) => string.Create(CultureInfo.InvariantCulture, $"MissionStartType_{missionId}");
}
