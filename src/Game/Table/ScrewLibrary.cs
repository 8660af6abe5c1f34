using Runtime;

namespace Game;

/// <summary>What belongs to each screw colour.</summary>
public sealed class ScrewLibrary : Asset
{
    [Authored] internal List<ScrewData> _screwDatas = [];
    [Authored] internal ChaseBoosterData _chaseBoosterData = new();

    /// <summary>The pictures for this colour; null, with an error in the log, when there are none.</summary>
    public ScrewData? GetScrewData(EScrewType screwType)
    {
        var found = _screwDatas.Find(data => data.screwType == screwType);
        if (found == null)
            Log.Error($"No screws configured：{screwType}");
        return found;
    }

    public ChaseBoosterData GetChaseBooster() => _chaseBoosterData;
}
