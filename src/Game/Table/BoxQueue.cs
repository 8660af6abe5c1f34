using Runtime;

namespace Game;

/// <summary>
/// The row of boxes. A full one leaves and the next arrives; others stand locked until the player opens them. From left
/// to right: the extra box for coins, the boxes for a video, the timed box, and the ordinary ones.
/// </summary>
public sealed partial class BoxQueue : LayoutQueue
{
    // The extra box and the timed one.
    const int SpecialSlots = 2;
    const int FullRow = 6;

    [Authored] internal Vector3 _moveInOffset = new(-5, 0, 0);
    [Authored] internal float _moveInDelay = 0.1f;
    [Authored] internal float _moveInDuration = 0.3f;
    [Authored] internal Vector3 _moveOutOffset = new(0, 0, 3);
    [Authored] internal float _moveOutDuration = 0.3f;
    [Authored] internal int _holeCountInBox = 3;

    /// <summary>The size of the row, and its size when it is full.</summary>
    [Authored] internal float _scale = 1.5f;
    [Authored] internal float _fullScale = 1.2f;

    /// <summary>One for each screw colour.</summary>
    [Authored] internal List<Color> _colorList = [];

    readonly List<ScrewBox> _screwBoxes = [];
    readonly List<EScrewType> _openTypes = [];
    readonly List<(EScrewType Type, int Count)> _reachable = [];
    readonly List<SceneObject> _leaving = [];
    BoxOrder? _order;

    /// <summary>A box other than the timed one is full.</summary>
    public event Action<ScrewBox>? BoxCollected;

    public IReadOnlyList<ScrewBox> ScrewBoxList => _screwBoxes;
    public IReadOnlyList<BoxData> BoxQueueDataList => Order.Boxes;
    public IReadOnlyList<LimitInfo> BoxQueueLimitInfoList => Order.Limits;
    public int CollectedBoxesCount { get; set; }

    /// <summary>The timed box has been filled once in this level.</summary>
    public bool LimitedBoxUsed { get; set; }

    /// <summary>Boxes that stand open only because the player owns them all. They count as opened when the level is won.</summary>
    public int OwnedBoxes { get; private set; }

    internal static bool AreAllBoxesOwned => GameIAPMgr.Instance.IsProductPurchased(GameIAPMgr.UnlockBoxesId);

    internal TableServices Services { get; private set; } = null!;
    internal BoxOrder Order => _order ??= new(_holeCountInBox, App.Current.Random);

    public void Init(TableSetup setup, TableServices services)
    {
        Services = services;
        CollectedBoxesCount = 0;
        ClearLeaving();
        if (RecordPlayDataMgr.Instance.GamePlayData is { } saved)
            Resume(setup, saved);
        else
            Begin(setup);
        LayoutQueue(tween: false);
        services.Blackboard.OpenBoxes = _screwBoxes.Count(static box => box.BoxState == EBoxState.kNormal);
    }

    public void Clear()
    {
        foreach (var box in _screwBoxes)
            box.Clear();
        CleanScrewPoint = null;
        Order.Clear();
        CrossCtxEvtManager.PubEvt(CrossConst.UPDATE_BASKET, false);
        ClearLeaving();
    }

    public void LayoutQueue(bool tween)
    {
        var count = CountVisible();
        var scale = new Vector3(count < FullRow ? _scale : _fullScale * FullRow / count);
        Transform.StopMotions();
        if (tween)
            Transform.ScaleTo(scale, _duration);
        else
            Transform.LocalScale = scale;
        Layout(tween);
    }

    /// <summary>Slides every visible box in once more, when play starts.</summary>
    public void MoveInAgain()
    {
        var delay = 0f;
        foreach (var box in _screwBoxes)
            if (box.BoxState != EBoxState.kNone && !box.IsMoving)
                MoveIn(box, ref delay);
    }

    /// <summary>Colours for holes of the board; fewer when no more are left.</summary>
    public void PopNextScrews(int count, bool random, List<EScrewType> colors) => Order.PopScrews(count, random, colors);

    /// <summary>A free place in a box of this colour. Boxes that are nearly full come first.</summary>
    public Hole? FindPutHole(EScrewType screwType, bool includeMovingBox)
    {
        var (best, fewest) = (default(Hole), int.MaxValue);
        foreach (var box in _screwBoxes)
            if (box.BoxState == EBoxState.kNormal && box.ScrewType == screwType
                && box.FindPutHole(includeMovingBox, out var free) is { } hole && free < fewest)
                (best, fewest) = (hole, free);
        return best;
    }

    public void OnAreaScrewRemoved()
    {
        foreach (var box in _screwBoxes)
            box.OnAreaScrewRemoved();
    }

    /// <summary>No box is open any more.</summary>
    public bool IsAllBoxFinished() => !_screwBoxes.Exists(static box => box.BoxState is EBoxState.kNormal or EBoxState.kFinish);

    /// <summary>The last box is out of sight, too.</summary>
    public bool IsLastBoxGone => _leaving.Count == 0 && IsAllBoxFinished();

    /// <summary>Something about the boxes still moves, so that room may come.</summary>
    public bool IsBoxBusy() => _leaving.Count > 0
        || _screwBoxes.Exists(static box => box.BoxState == EBoxState.kFinish || box.IsMoving || box.IsHolePutting());

    /// <summary>Whether a box for a video has been opened.</summary>
    public bool CheckIsUnlockBox() => _screwBoxes.Count(static box => box.BoxState == EBoxState.kRVLock) < 2;

    /// <summary>The locked box that opens next; null also when none would come into its place.</summary>
    public ScrewBox? FindRVLockBox() => HasLeft(1) ? _screwBoxes.FindLast(static box => box.BoxState == EBoxState.kRVLock) : null;

    public bool HasOtherRVLockBox(ScrewBox box) => _screwBoxes.Exists(other => other != box && other.BoxState == EBoxState.kRVLock);

    /// <summary>Whether so many boxes are still to come. Whoever sells some asks at the moment of payment.</summary>
    public bool HasLeft(int count) => Order.Boxes.Count >= count;

    /// <summary>Screws that lie in open boxes.</summary>
    public int BoxFullHoleNum() => _screwBoxes.Sum(static box => box.FullHoleNum());

    public Color GetColorByScrewType(EScrewType type) =>
        (int)type - 1 is >= 0 and var index && index < _colorList.Count ? _colorList[index] : Color.White;

    /// <summary>The colours of the open boxes, each once.</summary>
    public void FindScrewTypesInBoxes(List<EScrewType> types)
    {
        types.Clear();
        foreach (var box in _screwBoxes)
            if (box.BoxState == EBoxState.kNormal && !types.Contains(box.ScrewType))
                types.Add(box.ScrewType);
    }

    /// <summary>The colours of the boxes still to come, each once.</summary>
    public List<EScrewType> FindLeftBoxTypes() => [.. Order.Boxes.Select(static box => box.screwType).Distinct()];

    /// <summary>Opens a locked box.</summary>
    /// <param name="isContinue">After a revive: the colour that waits most, instead of the one most within reach.</param>
    /// <param name="diffColor">Rather a colour that no open box has.</param>
    public void OnBoxUnlocked(ScrewBox? box, bool isContinue, bool showFx, bool diffColor)
    {
        if (box is not { BoxState: EBoxState.kRVLock or EBoxState.kScrewLock or EBoxState.kExtraLock })
            return;
        var isPresent = box.BoxState != EBoxState.kScrewLock;
        var waiting = 0;
        var color = isContinue ? Desktop.Instance!.HoleQueue.FindTheMostScrew(out waiting) : FindReachableColor(diffColor);
        Unlock(box, color, waiting, showFx && isPresent);
        RecordPlayDataMgr.Instance.IsRecordData = true;
        RecordPlayDataMgr.Instance.Count(static () => CrossCtxEvtManager.PubEvt(CrossConst.REFRESH_BOX_PACK, null));
    }

    /// <summary>Opens as many boxes for a video as were bought.</summary>
    public void OnAllBoxUnlocked(bool showFx, bool diffColor, int count, string stampSource)
    {
        foreach (var box in _screwBoxes)
        {
            if (box.BoxState != EBoxState.kRVLock || count-- <= 0)
                continue;
            OnBoxUnlocked(box, isContinue: false, showFx, diffColor);
            GiveStamp(box, stampSource);
        }
    }

    /// <summary>Opens those that the player has come to own since the level was prepared, or left in its midst.</summary>
    public void OpenOwnedBoxes()
    {
        if (!AreAllBoxesOwned)
            return;
        foreach (var box in _screwBoxes)
        {
            if (box.BoxState != EBoxState.kRVLock)
                continue;
            Unlock(box, FindReachableColor(diffColor: false), waiting: 0, showFx: false);
            OwnedBoxes++;
        }
    }

    /// <summary>Whoever owns all boxes earns with them what others earn who open them, once for each level.</summary>
    public void CountOwnedBoxes()
    {
        for (var i = 0; i < OwnedBoxes; i++)
            CrossCtxEvtManager.PubEvt(CrossConst.REFRESH_BOX_PACK, null);
        if (OwnedBoxes > 0 && Services.Stamps?.CheckActivity() == true)
            Services.Stamps.OnStampCollected(OwnedBoxes, Transform.Position, VsqPaymentCurrency.real_money);
        OwnedBoxes = 0;
    }

    /// <summary>Every box that the player opens earns a stamp while there is a card for them.</summary>
    internal void GiveStamp(ScrewBox box, string source)
    {
        if (Services.Stamps?.CheckActivity() == true)
            Services.Stamps.OnStampCollected(1, box.Transform.Position, source);
    }

    /// <summary>Offers the extra box once all ordinary ones are open.</summary>
    public void TryShowExtraBox()
    {
        const int OrdinaryBoxes = 4;
        if (!AddBoxManager.Instance.IsEnabled || Services?.Context.IsStarted != true
            || _screwBoxes.Find(static box => box.IsExtraBox) is not { BoxState: EBoxState.kNone } extra
            || _screwBoxes.Count(static box => !box.IsExtraBox && !box.IsLimitedBox && box.ScrewType != EScrewType.kNone) < OrdinaryBoxes)
            return;
        extra.Offer(this);
        LayoutQueue(tween: true);
    }

    /// <summary>Opens the timed box unless it stands there already; whoever calls lays the row out afterwards.</summary>
    public void UnlockLimitedBox()
    {
        if (LimitedBox is not { BoxState: EBoxState.kNone } box)
            return;
        Open(box, PopNextBox(EScrewType.kNone, 0));
        // It doesn't slide in, so nothing else calls the screws that wait for it.
        OnBoxMoved(box.ScrewType, box.PutHoles);
        if (box.BoxState == EBoxState.kNone)
            LayoutQueue(tween: true);
        RecordPlayDataMgr.Instance.IsRecordData = true;
    }

    /// <summary>Shows the place to which the timed box flies.</summary>
    public Transform? ShowLimitedBoxPoint()
    {
        LimitedBox?.Object.SetActive(true);
        return LimitedBox?.Transform;
    }

    public bool IsLimitedBoxUnlock() => LimitedBox?.BoxState == EBoxState.kNormal;

    ScrewBox? LimitedBox => _screwBoxes.Find(static box => box.IsLimitedBox);

    /// <summary>A box has slid in: the screws that waited for it move over.</summary>
    internal void OnBoxMoved(EScrewType screwType, IReadOnlyList<Hole> putHoles)
    {
        var hasMoved = false;
        foreach (var hole in putHoles)
        {
            if (!hole.IsHoleEmpty || hole.IsScrewPuting)
                continue;
            if (Desktop.Instance?.HoleQueue.FindScrewHole(screwType) is not { } waiting)
                break;
            hole.MoveScrewFrom(waiting, isRotTake: true);
            hasMoved = true;
        }
        if (hasMoved)
            GameShakeMgr.Shake(GameShakeMgr.Medium);
        TryShowExtraBox();
    }

    /// <summary>A full box has closed: it leaves, and the next one takes its place.</summary>
    internal void OnBoxCompleted(ScrewBox box)
    {
        CollectedBoxesCount++;
        RecordPlayDataMgr.Instance.IsRecordData = true;
        RecordPlayDataMgr.Instance.Count(() => GameData.Instance.OnBoxCompleted(box));
        SendAway(box);
        // The timed box comes once a level.
        LimitedBoxUsed |= box.IsLimitedBox;
        Bring(box, box.IsLimitedBox ? null : PopNextOrHardBox(), showFx: false);
        if (!box.IsLimitedBox)
            BoxCollected?.Invoke(box);
    }

    void Begin(TableSetup setup)
    {
        LimitedBoxUsed = false;
        OwnedBoxes = setup.OwnedBoxCount;
        CollectSlots(setup.OpenBoxCount + setup.VideoBoxCount + SpecialSlots);
        Order.Begin(setup.Boxes, setup.FirstBoxes, setup.HardBoxes);
        var delay = 0f;
        foreach (var box in _screwBoxes)
        {
            box.IsExtraBox = box.BoxIndex == 0;
            box.IsLimitedBox = box.BoxIndex == setup.VideoBoxCount + 1;
            if (box.IsExtraBox || box.IsLimitedBox)
                box.Init(this, EBoxState.kNone);
            else if (box.BoxIndex <= setup.VideoBoxCount)
                box.Init(this, EBoxState.kRVLock);
            else if (setup.LockCounts.ElementAtOrDefault(box.BoxIndex - setup.VideoBoxCount) is > 0 and var lockCount)
                box.Init(this, EBoxState.kScrewLock, lockCount: lockCount);
            else
                Open(box, PopNextBox(EScrewType.kNone, 0));
            if (box.BoxState != EBoxState.kNone)
                MoveIn(box, ref delay);
        }
    }

    void Resume(TableSetup setup, GamePlayData saved)
    {
        var records = saved.boxQueuePlayData!.boxQueueDataArray;
        CollectSlots(records.Length);
        Order.Resume(saved.boxQueueDataList, saved.boxQueueLimitInfoList);
        LimitedBoxUsed = saved.limitedBoxUsed > 0;
        OwnedBoxes = saved.ownedBoxes;
        var delay = 0f;
        foreach (var box in _screwBoxes)
        {
            var record = records[box.BoxIndex];
            (box.IsExtraBox, box.IsLimitedBox) = (record.isExtraBox, record.isLimitedBox);
            if (record.boxState == EBoxState.kNormal)
                Open(box, record.boxData.screwType == EScrewType.kNone ? PopNextBox(EScrewType.kNone, 0) : record.boxData);
            else if (record is { boxState: EBoxState.kScrewLock, lockCount: < 1 })
                Open(box, PopNextBox(EScrewType.kNone, 0));
            else
                box.Init(this, record.boxState, lockCount: record.lockCount);
            if (box.BoxState != EBoxState.kNone)
                MoveIn(box, ref delay);
        }
        CollectedBoxesCount = setup.Boxes.Sum(static info => info.boxCount) - Order.Boxes.Count
            - _screwBoxes.Count(static box => box.BoxState == EBoxState.kNormal);
        CrossCtxEvtManager.PubEvt(CrossConst.UPDATE_BASKET, CheckHaveCleanScrew());
    }

    void Open(ScrewBox box, BoxData? data) => box.Init(this, data == null ? EBoxState.kNone : EBoxState.kNormal, data);

    void CollectSlots(int count)
    {
        if (_screwBoxes.Count == count)
            return;
        _screwBoxes.Clear();
        foreach (var child in Transform.Children)
        {
            if (child.Get<ScrewBox>() is not { } box)
                continue;
            child.Object.SetActive(_screwBoxes.Count < count);
            if (_screwBoxes.Count == count)
                continue;
            box.BoxIndex = _screwBoxes.Count;
            _screwBoxes.Add(box);
        }
    }

    void MoveIn(ScrewBox box, ref float delay)
    {
        box.MoveIn(_moveInOffset, delay, _moveInDuration, showFx: false);
        delay += _moveInDelay;
    }

    /// <summary>Lets a box slide into this place; false when none is left, and the row closes up.</summary>
    bool Bring(ScrewBox box, BoxData? next, bool showFx)
    {
        Open(box, next);
        if (next == null)
            LayoutQueue(tween: true);
        else
            // By then the box before it is out of the way.
            box.MoveIn(_moveInOffset, _moveInDelay, _moveInDuration, showFx);
        return next != null;
    }

    void Unlock(ScrewBox box, EScrewType color, int waiting, bool showFx)
    {
        if (Bring(box, PopNextBox(color, waiting), showFx))
            Services.Blackboard.OpenBoxes++;
    }

    BoxData? PopNextBox(EScrewType wanted, int waiting)
    {
        FindScrewTypesInBoxes(_openTypes);
        return Order.PopNext(wanted, waiting, _openTypes);
    }

    BoxData? PopNextOrHardBox()
    {
        var area = Services.Context.LevelArea;
        var progress = area?.GetScrewProgress() ?? 0f;
        var isHard = Order.DrawHardBox(progress, out var chance);
        if (chance != null)
            VsqAnalyticsMgr.Instance.RecordHardBoxLotteryDone(progress, chance.Value, isHard);
        _reachable.Clear();
        if (isHard)
            area?.FindTheLimitScrews(_reachable);
        if (_reachable.Count == 0)
            return PopNextBox(EScrewType.kNone, 0);
        FindScrewTypesInBoxes(_openTypes);
        return Order.PopHard(_reachable, _openTypes);
    }

    EScrewType FindReachableColor(bool diffColor)
    {
        var color = Services.Context.LevelArea?.FindTheMostScrew() ?? EScrewType.kNone;
        FindScrewTypesInBoxes(_openTypes);
        if (!diffColor || !_openTypes.Contains(color))
            return color;
        return Order.Boxes.FirstOrDefault(box => !_openTypes.Contains(box.screwType))?.screwType ?? color;
    }

    // What leaves is a copy, so that the place is free for the next box at once.
    void SendAway(ScrewBox box)
    {
        var copy = box.CopyOfBox(Transform.Parent);
        _leaving.Add(copy);
        copy.Transform.MoveLocalBy(_moveOutOffset, _moveOutDuration).Eased(Ease.InQuad).Then(() => OnBoxGone(copy));
    }

    void OnBoxGone(SceneObject copy)
    {
        // The player may have left the level in this very frame.
        if (!_leaving.Remove(copy))
            return;
        copy.Destroy();
        if (IsLastBoxGone)
            Services.Level.OnBoxFinish();
        else
            Services.Level.OnPutFinish(isPutInHoleQueue: false);
    }

    void ClearLeaving()
    {
        foreach (var copy in _leaving)
            copy.Destroy();
        _leaving.Clear();
    }
}
