namespace Game;

/// <summary>What belongs to each screw colour.</summary>
public sealed class ScrewLibrary : Asset
{
    [Authored] internal List<ScrewData> _screwDatas = [];
    [Authored] internal ChaseBoosterData _chaseBoosterData = new();

    public ScrewData? GetScrewData(EScrewType screwType) => _screwDatas.Find(data => data.screwType == screwType);
    public ChaseBoosterData GetChaseBooster() => _chaseBoosterData;
}
