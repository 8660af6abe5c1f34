namespace Game;

/// <summary>The difficulty with which the level was set up.</summary>
public sealed class AreaDiffData
{
    public EGamePlayMode gameMode = EGamePlayMode.kNormal;
    public EGamePlayMode levelMode = EGamePlayMode.kNormal;

    /// <summary>The coins for it. Older records don't say.</summary>
    public int? reward;

    public List<BoxInfo> boxInfos = [];
    public List<LimitInfo> limitInfos = [];
}
