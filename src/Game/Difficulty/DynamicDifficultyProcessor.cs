namespace Game;

/// <summary>Makes the boxes of a level harder or easier, as its play mode says.</summary>
public sealed class DynamicDifficultyProcessor
{
    public void Init() { }
    public void Process(EGamePlayMode difficulty, List<BoxInfo> boxInfos, List<LimitInfo> limitInfos) { }
}
