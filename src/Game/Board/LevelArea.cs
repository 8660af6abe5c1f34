using System.Globalization;
using Runtime;

namespace Game;

/// <summary>
/// The board of one level, the root of its template: layers of plates, blocks that lie on them, chains and pairs between
/// their screws, and the boxes that the level asks for. Below it stand the nodes "blocks", "chains", "pairs" and "vcam".
/// </summary>
public sealed partial class LevelArea : Component
{
    [Authored] internal int _openBoxCount = 3;

    /// <summary>The rule set for which it was made; below 0 any.</summary>
    [Authored] internal int _block = -1;

    /// <summary>For each locked box, the share of the screws after which it opens.</summary>
    [Authored] internal List<float> _boxUnlockValues = [];

    /// <summary>One more waiting hole that has to be earned; none on most boards.</summary>
    [Authored] internal HoleLock? _holeLock;
    [Authored] internal List<AreaLayer> _areaLayers = [];

    /// <summary>From this layer on, each plate gets colours of its own, as mixed as they can be.</summary>
    [Authored] internal int _randomLayerId = 2;
    [Authored] internal List<BoxInfo> _boxInfos = [];
    [Authored] internal bool _isCustomQueue;

    /// <summary>The boxes that come first, one entry a box. The others follow by chance.</summary>
    [Authored] internal List<EScrewType> _customBoxQueue = [];
    [Authored] internal List<LimitInfo> _boxLimitInfos = [];

    /// <summary>The colour of locked plates, and then those that the layers are dealt.</summary>
    [Authored] internal List<Material> _areaMaterials = [];
    [Authored] internal SceneObject? _coverTemplate;
    [Authored] internal SceneObject? _iceTemplate;
    [Authored] internal AreaWrapper _areaWrapper = new();
    [Authored] internal List<TimeLimitedReward> _timeLimitedRewards = [];

    readonly List<Block> _areaBlocks = [];
    readonly List<Chain> _areaChains = [];
    readonly List<Pair> _areaPairs = [];
    readonly List<Pian> _areaPians = [];
    readonly List<Hole> _holeList = [];
    readonly List<AreaLayer> _unlockLayers = [];
    readonly List<Hole?> _unlockHoles = [];
    Material[] _layerMaterials = [];
    GameplayContext _context = null!;
    string _recordDataKey = "";
    bool _isInited;

    /// <summary>Boxes that are open at the start.</summary>
    public int OpenBoxCount => _openBoxCount;
    public IReadOnlyList<BoxInfo> BoxInfos => _boxInfos;
    public IReadOnlyList<LimitInfo> BoxLimitInfos => _boxLimitInfos;
    public IReadOnlyList<TimeLimitedReward> TimeLimitedRewards => _timeLimitedRewards;
    public SceneObject? CoverTemplate => _coverTemplate;
    public SceneObject? IceTemplate => _iceTemplate;

    /// <summary>The view of the board that its author chose.</summary>
    public CMCamera? CMCam { get; private set; }

    /// <summary>Every plate, layer by layer.</summary>
    public IReadOnlyList<Pian> Pians => _areaPians;
    public int PianCount => _areaPians.Count;

    /// <summary>Every hole that is in play, in the same order each time the board is built.</summary>
    public IReadOnlyList<Hole> HoleList => _holeList;
    public int OriginalHoleCount { get; private set; }

    public int BoxCount => _boxInfos.Sum(static info => info.boxCount);
    public int ColorCount => _boxInfos.Where(static info => info.boxCount > 0).DistinctBy(static info => info.screwType).Count();

    /// <summary>Screws of the level, and how many of them have left in full boxes.</summary>
    public int SumScrewCount { get; private set; }
    public int CurScrewCount { get; private set; }

    /// <summary>No screw is left on the board.</summary>
    public bool IsAllTakeCompleted { get; private set; }

    /// <summary>Takes the screw of a hole as if the player had tapped it; for pairs, which pull their second screw.</summary>
    public Func<Hole, bool>? TakeScrew { get; set; }

    /// <summary>How many screws must leave a plate before its ice is gone.</summary>
    internal int IceStages => _iceTemplate?.Get<Ice>()?.Stages ?? 0;

    /// <summary>Which of the board's colours the layers were dealt, in their order.</summary>
    internal int[] LayerColors { get; private set; } = [];

    static Desktop? Table => Desktop.Instance.OrNull();

    public void Init(GameplayContext context, JointBodyPool joints, DynamicDifficultyProcessor difficulty, DynamicRulesProcessor rules)
    {
        _context = context;
        if (_isInited)
            return;
        _isInited = true;
        RecordPlayDataMgr.Instance.GetGamePlayData(LevelAreaRecordDataKey(), CountAuthoredHoles());
        difficulty.Init();
        rules.Init(this);
        var saved = ResumeDifficulty();
        if (saved == null && context.Mode == ELevelMode.kNormal && context.CurLevelPlayMode != EGamePlayMode.kNormal)
            difficulty.Process(context.CurLevelPlayMode, _boxInfos, _boxLimitInfos);
        Build(joints, saved);
        context.SetInitCamScaleIndex(saved?.camScaleIndex ?? -1);
        if (saved != null)
        {
            (SumScrewCount, CurScrewCount) = (saved.sumScrewCount, saved.curScrewCount);
        }
        else
        {
            SumScrewCount = GetLeftScrewCount();
            rules.Process();
        }
        RecordPosRot();
    }

    /// <summary>
    /// Gives screws to the holes of layers that just opened, and sees whether any screw is left. All layers open at once
    /// when the level begins; later calls only see to the end.
    /// </summary>
    public void Unlock()
    {
        CheckAllTakeCompleted();
        if (IsAllTakeCompleted)
            return;
        var random = false;
        foreach (var layer in _areaLayers)
        {
            if (layer.IsUnlock)
                continue;
            layer.Unlock(_unlockHoles);
            _unlockLayers.Add(layer);
            random |= layer.LayerId >= _randomLayerId;
        }
        CrossCtxEvtManager.PubEvt(CrossConst.SHOW_UNLOCK_TIP, new UnlockTipEvent());
        if (_unlockHoles.Count > 0 && RecordPlayDataMgr.Instance.IsSameLevel())
            RecordPlayDataMgr.Instance.SetSceneHoleData(_unlockHoles);
        else if (_unlockHoles.Count > 0)
            Table?.PopNextScrews(random, _unlockHoles);
        foreach (var layer in _unlockLayers)
            layer.CheckUnlock();
        // Lids are closed again in a level that goes on, and may lie on all that is left.
        if (_unlockLayers.Count > 0 && RecordPlayDataMgr.Instance.IsSameLevel())
            OpenFewestScrews();
        _unlockLayers.Clear();
        _unlockHoles.Clear();
    }

    /// <summary>Takes away what has no screw from the start: plates, blocks, chains that nobody could break, loose ropes.</summary>
    public void CheckBlockAreaLayerPianHole()
    {
        foreach (var block in _areaBlocks)
            block.CheckHideHole();
        foreach (var chain in _areaChains)
            chain.CheckHideHole();
        foreach (var pair in _areaPairs)
            pair.CheckHideHole();
        foreach (var layer in _areaLayers)
            layer.CheckHidePian();
    }

    /// <summary>Gives back what the board borrowed, before it is destroyed.</summary>
    public void Dispose()
    {
        if (!_isInited)
            return;
        foreach (var hole in _holeList)
            hole.OrNull()?.Clear();
        foreach (var layer in _areaLayers)
            layer.Dispose();
        // A broken chain has left the board.
        foreach (var chain in _areaChains)
            chain.OrNull()?.Object.Destroy();
        Falling.Clear();
    }

    /// <summary>Under this key the level's state is kept while it's unfinished: the board's name and the boxes it was made with.</summary>
    public string LevelAreaRecordDataKey()
    {
        if (_recordDataKey.Length == 0)
            _recordDataKey = string.Concat(_boxInfos.Select(info => string.Create(CultureInfo.InvariantCulture, $"_{info.screwType}_{info.boxCount}")).Prepend(Object.Name));
        return _recordDataKey;
    }

    public int GetLeftScrewCount() => _areaLayers.Sum(static layer => layer.GetLeftScrewCount());

    public float GetScrewProgress() => SumScrewCount < 1 ? 0f : (float)CurScrewCount / SumScrewCount;

    public HoleLock? HoleLock => _holeLock;

    /// <summary>For each locked box, after how many screws it opens.</summary>
    public List<int> GetBoxUnlockScrewCounts() => [.. _boxUnlockValues.Select(value => (int)(value * SumScrewCount))];

    /// <summary>The boxes with which the author lets the level begin.</summary>
    public List<EScrewType>? GetCustomBoxQueue() => _isCustomQueue ? [.. _customBoxQueue] : null;

    /// <summary>The colour of each box.</summary>
    public List<EScrewType> GetAllBoxScrewTypes() => [.. _boxInfos.SelectMany(static info => Enumerable.Repeat(info.screwType, info.boxCount))];

    /// <summary>A full box has left with this many screws.</summary>
    public void OnScrewTaked(int count) => CurScrewCount += count;

    public void UpdateSumScrewCount(int count) => SumScrewCount = count;

    public void OverrideBoxLimitInfos(IEnumerable<LimitInfo> overrides) => _boxLimitInfos = [.. overrides];

    public void RemoveHole(Hole hole)
    {
        hole.Object.SetActive(false);
        _holeList.Remove(hole);
    }

    public int GetAreaLayersCount() => _areaLayers.Count;

    public AreaLayer? GetAreaLayer(int layerId) => _areaLayers.Find(layer => layer.LayerId == layerId);

    /// <summary>Whether every plate up to this layer has fallen; else the first layer that still has one.</summary>
    public bool IsAllFrontLayerCompleted(int layerId, out int hasScrewLayerId)
    {
        var left = _areaLayers.Find(layer => layer.LayerId <= layerId && !layer.IsAllTakeCompleted());
        hasScrewLayerId = left?.LayerId ?? -1;
        return left == null;
    }

    public bool HasLayerNoZoomCompleted() => _areaLayers.Exists(static layer => !layer.IsZoomCompleted);

    /// <summary>Where the player's first tap can go.</summary>
    public Transform GetFirstScrewPoint() => (_areaLayers.Count > 0 ? _areaLayers[0].GetFirstScrewPoint() : null) ?? Transform;

    public List<Hole> FindAllHoles()
    {
        var holes = new List<Hole>();
        foreach (var layer in _areaLayers)
            layer.FindAllHoles(holes);
        return holes;
    }

    internal void FindCrossHoles(Block block, List<Hole> holes)
    {
        foreach (var layer in _areaLayers)
            layer.FindCrossHoles(block, holes);
    }

    /// <summary>The block that lies on this screw and still stands.</summary>
    internal Block? FindBindBlock(Hole hole) =>
        _areaBlocks.Find(block => block.Object.IsActiveSelf && block.Rigidbody.IsKinematic && hole.IsCrossBlock(block, true));

    internal bool HasPairs => _areaPairs.Count > 0;

    /// <summary>Whether a chain or a rope ties this hole's screw to another.</summary>
    internal bool IsTied(Hole hole) => _areaChains.Exists(chain => chain.Ties(hole)) || _areaPairs.Exists(pair => pair.Ties(hole));

    /// <summary>The first colour is that of locked plates; layers take the others in turn.</summary>
    internal Material? GetLayerMaterial(int layerId)
    {
        if (layerId < 0)
        {
            Log.Error($"未配置分层颜色：{layerId}");
            return null;
        }
        var count = _layerMaterials.Length;
        if (layerId < count)
            return _layerMaterials[layerId];
        return count > 1 ? _layerMaterials[(layerId - 1) % (count - 1) + 1] : _layerMaterials.FirstOrDefault();
    }

    internal void OnPianScrewRemoved()
    {
        Table?.OnAreaScrewRemoved();
        RecordPlayDataMgr.Instance.IsRecordData = true;
    }

    protected override void OnFrame() => Falling.Advance();

    // A level that is continued keeps the difficulty and the coins with which it began. One saved without it fits normal levels only.
    GamePlayData? ResumeDifficulty()
    {
        var resume = RecordPlayDataMgr.Instance;
        if (!resume.IsSameLevel())
            return null;
        var saved = resume.GamePlayData!;
        if (saved.areaDiffData is { } begun)
        {
            _context.SetCurGamePlayMode(begun.gameMode);
            _context.CurLevelPlayMode = begun.levelMode;
            _context.SetReward(begun.reward ?? _context.Reward);
            (_boxInfos, _boxLimitInfos) = ([.. begun.boxInfos], [.. begun.limitInfos]);
            return saved;
        }
        if (_context is { CurGamePlayMode: EGamePlayMode.kNormal, CurLevelPlayMode: EGamePlayMode.kNormal })
            return saved;
        resume.DeleteGamePlayData();
        return null;
    }

    int CountAuthoredHoles()
    {
        var records = _areaWrapper.layerWrappers.Where(record => _areaLayers.Exists(layer => layer.LayerId == record.id)).DistinctBy(record => record.id);
        var plates = _areaLayers.SelectMany(layer => layer.Transform.Children).Where(child => child.Get<Pian>() != null);
        return records.Sum(record => record.pws.Sum(plate => plate.hws.Count))
            + plates.Sum(plate => plate.ChildNamed("holes")?.Children.Count(child => child.Get<Hole>() != null) ?? 0);
    }

    void Build(JointBodyPool joints, GamePlayData? saved)
    {
        BoardLayers.SetTouching(_dropBodyLayer);
        Falling.Floor = _context.LevelConfig.DisappearY;
        _areaWrapper.Init();
        CMCam = Object.Find<CMCamera>("vcam");
        DealLayerMaterials(saved?.layerColors);
        foreach (var layer in _areaLayers)
            layer.Init(this, _areaWrapper.layerWrappers.Find(record => record.id == layer.LayerId), _areaPians, _context, joints);
        TakeGivenRewards();
        BuildBlocks();
        Gather("chains", _areaChains);
        Gather("pairs", _areaPairs);
        foreach (var chain in _areaChains)
            chain.Init();
        foreach (var pair in _areaPairs)
            pair.Init(this);
        Object.GetAllInChildren(_holeList);
        OriginalHoleCount = _holeList.Count;
        for (var i = 0; i < _holeList.Count; i++)
            _holeList[i].HoleIndex = i;
        BoardLayers.TakeIn(Object);
        CalcAreaRange();
    }

    // A board that is continued looks as it did.
    void DealLayerMaterials(int[]? dealt = null)
    {
        LayerColors = [.. Enumerable.Range(1, Math.Max(0, _areaMaterials.Count - 1))];
        if (dealt?.Order().SequenceEqual(LayerColors) == true)
            LayerColors = dealt;
        else
            GameUtil.Shuffle(LayerColors);
        _layerMaterials = [.. _areaMaterials.Take(1), .. LayerColors.Select(color => _areaMaterials[color])];
    }

    void BuildBlocks()
    {
        Gather("blocks", _areaBlocks);
        var parent = (Object.Find("blocks") ?? Object.AddChild("blocks")).Transform;
        foreach (var record in _areaWrapper.blockWrappers)
        {
            var item = record.Prefab!.Copy(parent);
            if (item.Get<Block>() is not { } block)
            {
                item.SetActive(false);
                continue;
            }
            item.Transform.PutAt(record.p, record.r, record.s);
            if (record.Mat != null && (block._blockRenderer ?? block.Get<SurfaceRenderer>()) is { } renderer)
                renderer.Material = record.Mat;
            _areaBlocks.Add(block);
        }
        foreach (var block in _areaBlocks)
            block.Init(this);
    }

    // Whatever else lies there is left over from the author's work.
    void Gather<T>(string node, List<T> found) where T : Component
    {
        foreach (var child in Object.Find(node)?.Transform.Children ?? [])
        {
            if (child.Get<T>() is { } item)
                found.Add(item);
            else
                child.Object.SetActive(false);
        }
    }

    void CheckAllTakeCompleted() => IsAllTakeCompleted |= !_areaLayers.Exists(static layer => layer.HasHoleNoTaked());
}
