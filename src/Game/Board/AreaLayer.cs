namespace Game;

/// <summary>One depth of the board: the plates below this node. Once unlocked it stays so.</summary>
public sealed class AreaLayer : Component
{
    [Authored] internal int _layerId = 1;

    // Plates appear one after another, from the lowest height to the highest.
    [Authored] internal float _remapInMinY = -10f;
    [Authored] internal float _remapInMaxY = 10f;
    [Authored] internal float _remapOutDelayMin;
    [Authored] internal float _remapOutDelayMax = 0.75f;
    [Authored] internal float _baseScaleDuration = 0.4f;

    readonly List<Pian> _pians = [];

    /// <summary>Selects the layer's plate records and its colour.</summary>
    public int LayerId { get => _layerId; internal set => _layerId = value; }

    public LevelArea Area { get; private set; } = null!;
    public bool IsUnlock { get; private set; }

    /// <summary>Every plate of the layer has fallen.</summary>
    public bool IsZoomCompleted { get; private set; }

    /// <summary>The plates that still count.</summary>
    public IReadOnlyList<Pian> UsePians => _pians;

    internal void Init(LevelArea area, LayerWrapper? wrapper, List<Pian> pians, GameplayContext context, JointBodyPool joints)
    {
        Area = area;
        IsUnlock = IsZoomCompleted = false;
        _pians.Clear();
        foreach (var child in Transform.Children.ToArray())
            AddPlate(child.Object, null, context, joints);
        foreach (var record in wrapper?.pws ?? [])
        {
            var plate = record.Prefab!.Copy(Transform);
            plate.Transform.PutAt(record.p, record.r, record.s);
            AddPlate(plate, record, context, joints);
        }
        pians.AddRange(_pians);
    }

    /// <summary>Lets the plates grow from nothing into their places.</summary>
    /// <returns>The seconds until all stand.</returns>
    internal float Grow()
    {
        var longest = 0f;
        foreach (var plate in _pians)
        {
            var (node, scale) = (plate.Transform, plate.Transform.LocalScale);
            var delay = DelayAt(node.LocalPosition.Y);
            // One that hangs on a single screw swings already, and can only show up in its turn.
            if (plate.Rigidbody is not { IsKinematic: true })
            {
                plate.PainRenderer?.Enabled = false;
                Motion.After(delay + _baseScaleDuration / 2f, () => plate.PainRenderer?.Enabled = true).Bind(plate);
                plate.GrowHoles(delay + _baseScaleDuration / 2f);
                continue;
            }
            node.LocalScale = Vector3.Zero;
            node.ScaleTo(scale, _baseScaleDuration).Eased(Ease.OutBack).Delay(delay);
            longest = Math.Max(longest, delay + _baseScaleDuration);
        }
        return longest;
    }

    /// <summary>Collects the holes that wait for screws, plate by plate, with a gap after each plate.</summary>
    internal void Unlock(List<Hole?> holes)
    {
        if (IsUnlock)
            return;
        IsUnlock = true;
        foreach (var plate in _pians)
        {
            plate.Unlock(holes);
            holes.Add(null);
        }
    }

    /// <summary>Lets go of the holes that got no screw.</summary>
    internal void CheckUnlock()
    {
        if (!IsUnlock)
            return;
        foreach (var plate in _pians)
            plate.CheckUnlock();
    }

    internal void CheckHidePian()
    {
        for (var i = _pians.Count - 1; i >= 0; i--)
        {
            _pians[i].CheckHideHole();
            if (!_pians[i].Object.IsActiveSelf)
                _pians.RemoveAt(i);
        }
    }

    internal void CheckCamScale() => IsZoomCompleted |= IsAllTakeCompleted();

    internal void Dispose()
    {
        foreach (var plate in _pians)
            if (plate.Exists())
                plate.Object.Destroy();
        _pians.Clear();
    }

    internal void FindUnlockScrews(Dictionary<EScrewType, int> counts)
    {
        if (!IsUnlock)
            return;
        foreach (var plate in _pians)
            plate.FindUnlockScrews(counts);
    }

    internal void FindScrewHoles(List<Hole> holes)
    {
        if (!IsUnlock)
            return;
        foreach (var plate in _pians)
            plate.FindScrewHoles(holes);
    }

    internal void FindAllHoles(List<Hole> holes)
    {
        foreach (var plate in _pians)
            plate.FindAllHoles(holes);
    }

    internal void FindCrossHoles(Block block, List<Hole> holes)
    {
        foreach (var plate in _pians)
            plate.FindCrossHoles(block, holes);
    }

    internal void SetAllHolesVisible(bool visible)
    {
        foreach (var plate in _pians)
            plate.SetAllHolesVisible(visible);
    }

    /// <summary>Screws are left, or still to come.</summary>
    public bool HasHoleNoTaked() => !IsUnlock || _pians.Exists(static plate => plate.HasHoleNoTaked());

    public bool HasHoleTakeCompleted() => IsUnlock && _pians.Exists(static plate => plate.HasHoleTakeCompleted());

    public bool IsAllTakeCompleted() => IsUnlock && _pians.TrueForAll(static plate => plate.PianState == EPianState.kDrop);

    public int GetLeftScrewCount()
    {
        var count = 0;
        foreach (var plate in _pians)
            count += plate.HoleCount;
        return count;
    }

    public Transform? GetFirstScrewPoint() => _pians.Count > 0 ? _pians[0].GetFirstScrewPoint() : null;

    void AddPlate(SceneObject item, PianWrapper? record, GameplayContext context, JointBodyPool joints)
    {
        if (item.Get<Pian>() is not { } plate)
        {
            item.SetActive(false);
            return;
        }
        plate.Init(this, record, context, joints);
        _pians.Add(plate);
    }

    float DelayAt(float height) => MathUtility.Remap(height, _remapInMinY, _remapInMaxY, _remapOutDelayMin, _remapOutDelayMax);
}
