using System.Globalization;
using Runtime;

namespace Game;

/// <summary>
/// Tells its receivers how the main levels go, and remembers which were started before. The levels beside them and the
/// small ones within them are in the other part of the class.
/// </summary>
public sealed partial class AnalysisManager : Component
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

    /// <summary>Whether the studio's analytics take the levels for drawn ones.</summary>
    public LevelRandomType ToggleLevelRandom() => _analysesList.OfType<MorvaneAnalysis>().LastOrDefault()?.IsRandomLevel ?? LevelRandomType.kRandom;

    /// <param name="args">With "missionStartedType" and "missionName", which accompany the level to its end.</param>
    public void StartMission(int missionId, IReadOnlyDictionary<string, object> args)
    {
        (_missionStartedType, _missionName) = ((string)args["missionStartedType"], (string)args["missionName"]);
        _missionId = missionId;
        Preferences.Current.SetInt(MissionKey, missionId);
        ForgetMiniLevels();
        Tell(analysis => analysis.LevelStart(missionId, args));
        Preferences.Current.SetInt(StartedKey(missionId), 1);
    }

    public void FinishMission() => TellState(static (analysis, level, state) => analysis.LevelComplete(level, state));
    public void FailMission() => TellState(static (analysis, level, state) => analysis.LevelFailed(level, state));
    public void ReviveMission() => TellState(static (analysis, level, state) => analysis.LevelRevived(level, state));

    /// <summary>"new" or, for a level started before, "retry".</summary>
    public string GetMissionStartType(int missionId) => Preferences.Current.GetInt(StartedKey(missionId)) == 1 ? "retry" : "new";

    public void TrackEvt(string evt) => Tell(analysis => analysis.Track(evt));
    public void TrackWithArgs(string evt, IReadOnlyDictionary<string, object> args) => Tell(analysis => analysis.TrackWithArgs(evt, args));
    public void CustomEvent(string name, IReadOnlyDictionary<string, object> args) => Tell(analysis => analysis.CustomEvent(name, args));
    public void RewardVideoEnd(IReadOnlyDictionary<string, object> args) => Tell(analysis => analysis.RewardVideoEnd(args));

    public void WebPayHomepage() => Tell(static analysis => analysis.WebPayHomepage());
    public void WebPayImpression() => Tell(static analysis => analysis.WebPayImpression());
    public void WebPayWebPayClick() => Tell(static analysis => analysis.WebPayWebPayClick());
    public void WebPayRewardSuccess() => Tell(static analysis => analysis.WebPayRewardSuccess());
    public void WebPayImpressionFree() => Tell(static analysis => analysis.WebPayImpressionFree());
    public void WebPayWebPayClickFree() => Tell(static analysis => analysis.WebPayWebPayClickFree());
    public void WebPayRewardSuccessFree() => Tell(static analysis => analysis.WebPayRewardSuccessFree());

    public void RecordToMorvane(string className, EnumSameClassType kind, params ReadOnlySpan<object?> values)
    {
        foreach (var analysis in _analysesList.OfType<MorvaneAnalysis>())
            analysis.RecordToMorvane(className, kind, values);
    }

    void TellState(Action<BaseAnalysis, int, IReadOnlyDictionary<string, object>> tell)
    {
        var (level, state) = (MissionId, new Dictionary<string, object>
        {
            ["missionStartedType"] = _missionStartedType,
            ["balance"] = GetGoldNum(),
            ["missionName"] = _missionName,
            ["missionType"] = "regular",
        });
        Tell(analysis => tell(analysis, level, state));
    }

    // One that fails doesn't keep the others from hearing.
    void Tell(Action<BaseAnalysis> tell)
    {
        foreach (var analysis in _analysesList)
            App.Current.Journal.Guard(tell, analysis);
    }

    static int GetGoldNum() => GameData.Instance.GetPropCount(EPropType.kGold);

    static string StartedKey(int missionId) => string.Create(CultureInfo.InvariantCulture, $"MissionStartType_{missionId}");
}
