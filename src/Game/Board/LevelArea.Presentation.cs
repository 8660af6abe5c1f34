using Runtime;

namespace Game;

/// <summary>How the board is seen: its pieces appear, its middle is found, pieces fall out of it, and it celebrates the win.</summary>
public sealed partial class LevelArea
{
    const float VanishSeconds = 0.18f;

    /// <summary>Counts towards the board's middle as well.</summary>
    [Authored] internal Renderer? _overShowModel;

    // The show of a won level: back into place, a sound, an animation, an effect, a pause.
    [Authored] internal Transform? _overResetPoint;
    [Authored] internal float _overResetDuration = 0.3f;
    [Authored] internal string _overSoundName = "";
    [Authored] internal AniWrapper? _overAniWrapper;
    [Authored] internal string _overAniName = "";
    [Authored] internal string _overFxName = "";
    [Authored] internal float _overDelayDuration;

    /// <summary>The layer of falling pieces, which touch nothing.</summary>
    [Authored] internal int _dropBodyLayer = 14;

    FallingPieces? _fallingPieces;
    Vector3 _overResetPos;
    Quaternion _overResetRot;
    Vector3 _middle;
    double _growsUntil;

    /// <summary>The middle of what still stands, in the world.</summary>
    public Vector3 AreaAnchor => Transform.Point(_middle);

    FallingPieces Falling => _fallingPieces ??= new(Transform);

    /// <summary>Lets the plates grow into their places. Until all stand, the board's middle stays what it was.</summary>
    public void GrowPlates()
    {
        const float BlockSeconds = 0.3f;
        foreach (var block in _areaBlocks)
        {
            var size = block.Transform.LocalScale;
            block.Transform.LocalScale = Vector3.Zero;
            block.Transform.ScaleTo(size, BlockSeconds).Eased(Ease.OutBack);
        }
        foreach (var layer in _areaLayers)
            _growsUntil = Math.Max(_growsUntil, App.Current.Clock.Now + layer.Grow());
    }

    /// <summary>Finds the middle of the pieces that stand or hang.</summary>
    public void CalcAreaRange()
    {
        if (App.Current.Clock.Now < _growsUntil)
            return;
        var range = FindRange();
        if (range != null)
            Include(ref range, _overShowModel);
        _middle = range == null ? Vector3.Zero : Transform.InversePoint(range.Value.Center);
    }

    /// <summary>The room that standing and hanging pieces take up in the world; null when none is left.</summary>
    public Bounds? FindRange()
    {
        Bounds? range = null;
        foreach (var block in _areaBlocks)
            if (block.Exists() && block.Object.IsActive && block.Rigidbody.IsKinematic)
                Include(ref range, block.BlockRenderer);
        foreach (var plate in _areaPians)
            if (plate.Exists() && plate.Object.IsActive && plate.PianState != EPianState.kDrop)
                Include(ref range, plate.PainRenderer);
        return range;
    }

    public void HideAllAreaItems(bool hide)
    {
        SetAllHolesVisible(!hide);
        SetAllChainsVisible(!hide);
        SetAllPairsVisible(!hide);
    }

    /// <summary>Lets the screws pop up one shortly after another.</summary>
    public void PopScrewsUp()
    {
        const float All = 0.3f;
        var screws = ScrewHoles();
        for (var i = 0; i < screws.Count; i++)
        {
            var screw = screws[i].ScrewObj!;
            screw.LocalScale = Vector3.Zero;
            screw.ScaleTo(1f, 0.25f).Eased(Ease.OutBack).Delay(All * i / screws.Count);
        }
    }

    public void SetAllHolesVisible(bool visible)
    {
        foreach (var layer in _areaLayers)
            layer.SetAllHolesVisible(visible);
    }

    public void SetAllChainsVisible(bool visible) => _areaChains.ForEach(chain => chain.OrNull()?.Object.SetActive(visible));

    public void SetAllPairsVisible(bool visible) => _areaPairs.ForEach(pair => pair.OrNull()?.Object.SetActive(visible));

    /// <summary>Called before each step in which the board turns, so that its ropes keep their form on it.</summary>
    public void RecordRelativePositions() => ForEachRope(static (rope, board) => rope.Record(board));

    /// <summary>Called after that step.</summary>
    public void ApplyRelativePositions() => ForEachRope(static (rope, board) => rope.Apply(board));

    /// <summary>Remembers the pose to which the board returns when the level is won.</summary>
    public void RecordPosRot()
    {
        if (_overResetPoint != null)
            (_overResetPos, _overResetRot) = (_overResetPoint.Position, _overResetPoint.Rotation);
    }

    /// <summary>The show of a won level.</summary>
    public void PlayAreaOver(Action callback) => PlayAreaOver(callback, Life).Forget();

    /// <param name="skip">It vanishes where it is instead of falling.</param>
    internal void AddDropBody(SceneObject item, Rigidbody? body, Hole? lastHole = null, bool skip = false)
    {
        if (skip || body == null)
            item.Transform.ScaleTo(0.01f, VanishSeconds).Eased(Ease.InBack).Then(() => item.SetActive(false));
        else
            Falling.Add(body, _dropBodyLayer, lastHole);
    }

    static void Include(ref Bounds? range, Renderer? renderer)
    {
        if (renderer.Exists())
            range = range?.Include(renderer.WorldBounds) ?? renderer.WorldBounds;
    }

    async Task PlayAreaOver(Action callback, CancellationToken life)
    {
        Falling.FallOn();
        if (_overResetPoint != null)
        {
            _overResetPoint.StopMotions();
            _ = _overResetPoint.RotateTo(_overResetRot, _overResetDuration);
            await _overResetPoint.MoveTo(_overResetPos, _overResetDuration);
        }
        if (_overSoundName.Length > 0)
            GameSoundMgr.PlayAudio(_overSoundName);
        if (_overAniWrapper != null && _overAniName.Length > 0)
        {
            var played = new TaskCompletionSource();
            _overAniWrapper.Play(_overAniName, played.SetResult);
            await played.Task.WaitAsync(life);
        }
        if (_overFxName.Length > 0)
            CrossCtxEvtManager.PubEvt(CrossConst.PLAY_LEVEL_EFFECT, _overFxName);
        await Frames.RealSeconds(_overDelayDuration, life);
        callback();
    }

    void ForEachRope(Action<Rope, Transform> action)
    {
        foreach (var chain in _areaChains)
            if (chain.Exists() && chain.Object.IsActive && chain.Rope is { } rope)
                action(rope, Transform);
        foreach (var pair in _areaPairs)
            if (pair.Exists() && pair.Object.IsActive && pair.Rope is { } rope)
                action(rope, Transform);
    }
}
