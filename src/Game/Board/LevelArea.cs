namespace Game;

/// <summary>The board of one level.</summary>
public sealed class LevelArea : Component
{
    [Authored] internal int _openBoxCount = 3;
    [Authored] internal List<float> _boxUnlockValues = [];
    [Authored] internal List<AreaLayer> _areaLayers = [];
    [Authored] internal int _randomLayerId = 2;
    [Authored] internal List<BoxInfo> _boxInfos = [];
    [Authored] internal bool _isCustomQueue;
    [Authored] internal List<EScrewType> _customBoxQueue = [];
    [Authored] internal List<LimitInfo> _boxLimitInfos = [];
    [Authored] internal List<Material> _areaMaterials = [];
    [Authored] internal AreaWrapper _areaWrapper = new();

    /// <summary>Boxes that are open at the start.</summary>
    public int OpenBoxCount => _openBoxCount;
    public IReadOnlyList<BoxInfo> BoxInfos => _boxInfos;
    public IReadOnlyList<LimitInfo> BoxLimitInfos => _boxLimitInfos;
    public IReadOnlyList<Pian> Pians { get; } = [];

    /// <summary>Every hole with a screw to come, in a fixed order.</summary>
    public IReadOnlyList<Hole> HoleList { get; } = [];
    public int OriginalHoleCount { get; private set; }

    public int SumScrewCount { get; private set; }
    public int CurScrewCount { get; private set; }

    /// <summary>No screw is left on the board.</summary>
    public bool IsAllTakeCompleted { get; private set; }
    public Vector3 AreaAnchor { get; private set; }

    public string LevelAreaRecordDataKey() => "";
    public float GetScrewProgress() => 0f;
    public List<int> GetBoxUnlockScrewCounts() => [];
    public List<EScrewType>? GetCustomBoxQueue() => null;

    public void Unlock() { }
    public void RemoveHole(Hole hole) { }
    public void OnScrewTaked(int count) { }

    public List<Hole> FindAllHoles() => [];
    public EScrewType FindTheMostScrew() => EScrewType.kNone;

    /// <summary>The screws within reach of each colour, the rarest colour first.</summary>
    public void FindTheLimitScrews(List<(EScrewType Type, int Count)> screws) { }

    public Transform GetFirstScrewPoint() => Transform;
    public bool IsAllFrontLayerCompleted(int layerId, out int hasScrewLayerId)
    {
        hasScrewLayerId = -1;
        return true;
    }

    public bool HasRefresheableColors() => false;
    public void RefreshScrew() { }
    public void PlayRefreshOnAllScrews() { }
    public void SwitchCovers() { }
    public void HideAllAreaItems(bool hide) { }
    public void SetAllHolesVisible(bool visible) { }
    public void SetAllChainsVisible(bool visible) { }
    public void SetAllPairsVisible(bool visible) { }

    /// <summary>Before and after the board is turned: ropes keep their form on it.</summary>
    public void RecordRelativePositions() { }
    public void ApplyRelativePositions() { }

    public void CalcAreaRange() { }
    public void PlayAreaOver(Action callback) => callback();
}
