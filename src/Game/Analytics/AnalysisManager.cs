namespace Game;

/// <summary>Tells the analysis back ends how the main levels go.</summary>
public sealed class AnalysisManager : Component
{
    /// <summary>The share of the back ends that are ready.</summary>
    public float InitProgress() => 1f;

    public void StartMission(int missionId, IReadOnlyDictionary<string, object> args) { }
    public void FinishMission() { }
    public void FailMission() { }
    public void ReviveMission() { }

    /// <summary>"new" or, for a level started before, "retry".</summary>
    public string GetMissionStartType(int missionId) => "new";
}
