using Runtime;

namespace Game;

/// <summary>
/// The row of holes in which screws wait for a box of their colour. When none is free and no box is busy, the level is
/// lost. More holes come for coins, with the timed booster and after a revive.
/// </summary>
public sealed class HoleQueue : LayoutQueue
{
    // The timed hole stands before the revive hole and the button.
    const int LimitedHoleFromEnd = 4;
    const int MostHolesForOffer = 5;
    const int TryOutScrews = 3;
    const string Product = "Prop_Hole_Reward";

    static readonly RewardData[] s_reward = [new(ERewardType.kExtraHole, 1)];

    [Authored] internal SceneObject? _addHoleNode;
    [Authored] internal Button? _addHoleBtn;
    [Authored] internal Text? _addHoleCostTxt;

    /// <summary>The hole of the timed booster; its child "cube" is what one sees of it.</summary>
    [Authored] internal Transform? _limitedHolePoint;

    readonly List<Hole> _holes = [];
    readonly Dictionary<EScrewType, int> _counts = [];
    TableServices _services = null!;
    VsqPurchaseInfo? _offer;
    bool _isLimitedHoleActive;

    public IReadOnlyList<Hole> HoleList => _holes;
    public int ConfiguredHoleCount => _holes.Count > 0 ? _holes.Count : Transform.Children.Count(static child => child.Get<Hole>() != null);

    static int Price => AddHoleManager.Instance.Price;
    Hole? LimitedHole => _limitedHolePoint?.Get<Hole>();
    SceneObject? LimitedHoleBody => _limitedHolePoint?.ChildNamed("cube")?.Object;

    /// <param name="holeLock">That of one more hole behind the open ones, if there is one.</param>
    public void Init(int openCount, HoleLock? holeLock, TableServices services)
    {
        _services = services;
        _offer?.Construct(services.Context);
        CollectHoles();
        if (holeLock != null && _holes.ElementAtOrDefault(openCount) is { } extra && !IsSpecial(extra))
        {
            extra.Lock = holeLock;
            openCount++;
        }
        var hidden = _holes.Count - openCount;
        for (var i = _holes.Count - 1; i >= 0; i--)
        {
            var hole = _holes[i];
            hole.Construct(services.Context);
            (hole.HoleIndex, hole.PutScrewAudio) = (i, GameAudioType.PutInQueue);
            (hole.OnTakeCompleted, hole.OnPutCompleted, hole.OnEarned) = (OnTakeCompleted, OnPutCompleted, OnEarned);
            hole.InitLock();
            // Those with a lock stay and show it.
            hole.Object.SetActive(hidden < 1 || hole.IsHoleLocked || hole.IsCurLevelUnlocked);
            if (!hole.Object.IsActiveSelf)
                hidden--;
        }
        PlaceLimitedHole();
        if (RecordPlayDataMgr.Instance.GamePlayData is { } saved)
            Resume(saved);
        SetWaitingHole(show: false, tween: false);
        CheckHoleTip();
    }

    public void Clear()
    {
        _isLimitedHoleActive = false;
        foreach (var hole in _holes)
            hole.Clear();
    }

    /// <summary>Open holes that are empty or whose screw still moves: a loss waits until every flight has ended.</summary>
    public int FindEmptyCount() => _holes.Count(static hole => IsOpen(hole) && !hole.HasSettledScrew);

    /// <summary>Open holes that are neither the timed one nor one of a revive.</summary>
    public int FindUnlockCount() => _holes.Count(static hole => IsOpen(hole) && !IsSpecial(hole));

    public Hole? FindPutHole() => _holes.Find(static hole => IsOpen(hole) && hole.IsHoleEmpty && !hole.IsScrewPuting);

    /// <summary>A hole whose screw of this colour waits for a box.</summary>
    public Hole? FindScrewHole(EScrewType screwType) =>
        _holes.Find(hole => !hole.IsHoleLocked && hole.HasSettledScrew && !hole.IsTuScrew && hole.ScrewType == screwType);

    /// <summary>The colour that waits most; of several the one that reached the number first.</summary>
    public EScrewType FindTheMostScrew(out int screwCount)
    {
        _counts.Clear();
        var most = EScrewType.kNone;
        screwCount = 0;
        foreach (var hole in _holes)
        {
            if (hole.IsHoleLocked || hole.IsHoleEmpty || hole.IsScrewTaking || hole.IsTuScrew || hole.ScrewType == EScrewType.kNone)
                continue;
            var count = _counts[hole.ScrewType] = _counts.GetValueOrDefault(hole.ScrewType) + 1;
            if (count > screwCount)
                (most, screwCount) = (hole.ScrewType, count);
        }
        return most;
    }

    /// <summary>No hole is free, and no screw in them, or on its way there, can move on.</summary>
    public bool IsFullFilling() => _holes.TrueForAll(static hole => !IsOpen(hole)
        || (hole.ComingScrewType is not EScrewType.kNone and var type && Desktop.Instance!.FindPutHole(type, includeHoleQueue: false) == null));

    public int FullHoleNum() => _holes.Count(static hole => !hole.IsHoleEmpty);
    public int GetPutableHoleCount() => _holes.Count(static hole => hole.CanAcceptScrew);

    /// <summary>No further hole can be bought.</summary>
    public bool IsMaxed() => HiddenHole == null;

    public bool HasRvReviveHole() => HiddenReviveHole != null;
    public bool HasCurLevelUnlockHole() => _holes.Exists(static hole => hole.Object.IsActiveSelf && hole.IsCurLevelUnlocked);
    public bool IsLimitedHoleUnlock() => _limitedHolePoint?.Object.IsActiveSelf == true;
    public bool HasCleaneableHoles() => _holes.Exists(IsCleanableHole);

    public bool IsCleanableHole(Hole? hole) =>
        hole is { IsHoleLocked: false, IsScrewTaking: false, IsScrewPuting: false } && hole.ScrewType != EScrewType.kNone;

    public Hole? GetHoleAt(int childIndex) => Transform.Children.ElementAtOrDefault(childIndex)?.Get<Hole>();

    /// <summary>Opens one more hole; false when there is none left.</summary>
    public bool AddHole() => Open(HiddenHole);

    /// <summary>Opens a hole for a player who watched a video after a loss.</summary>
    public bool AddRvReviveHole()
    {
        if (!Open(HiddenReviveHole))
            return false;
        _services.Blackboard.RevivesWithRV++;
        _services.Blackboard.RevivesExtraHoles++;
        return true;
    }

    /// <summary>Makes room for the timed hole, which flies here.</summary>
    public Transform? ShowLimitedHolePoint()
    {
        _services.Blackboard.AddBoosterUsed(EPropType.kTimeLimitedHole);
        _limitedHolePoint?.Object.SetActive(true);
        if (LimitedHoleBody is { } body)
            body.SetActive(false);
        else
            Log.Error("Timed slot node not found");
        return _limitedHolePoint;
    }

    public void AddLimitedHole()
    {
        _isLimitedHoleActive = true;
        LimitedHoleBody?.SetActive(true);
        RecordPlayDataMgr.Instance.IsRecordData = true;
    }

    /// <summary>The time of the booster is over. Nobody loses a screw by it, nor the level.</summary>
    public void RemoveLimitedHole()
    {
        _isLimitedHoleActive = false;
        if (LimitedHole is not { } hole)
            return;
        if (IsCleanableHole(hole))
            Clean(hole);
        else
            HideLimitedHole();
    }

    public void ClearLastOccupiedHole()
    {
        if (_holes.FindLast(static hole => hole.CanBeCleared) is { } hole)
            Clean(hole);
    }

    /// <summary>Shows or hides the offer of one more hole, as far as there is one to sell.</summary>
    public void SetWaitingHole(bool show, bool tween)
    {
        var isOffered = show && FindUnlockCount() <= MostHolesForOffer && AddHoleManager.Instance.IsEnabled && !IsMaxed();
        if (isOffered && _addHoleNode?.IsActiveSelf == false)
        {
            _addHoleNode.Transform.LocalPosition = EndOfRow;
            VsqAnalyticsMgr.Instance.ReportPromotionViewed(_offer, Product, VsqPaymentCurrency.hc, Price, s_reward, triggeredBy: VsqTriggeredBy.autospawn);
        }
        _addHoleNode?.SetActive(isOffered);
        Layout(tween);
    }

    /// <summary>Warns of the last free hole.</summary>
    public void CheckHoleTip()
    {
        var isLast = _holes.Count(IsFree) == 1;
        foreach (var hole in _holes)
            if (hole.Object.IsActiveSelf)
                hole.SetTipActive(isLast && IsFree(hole));
        if (isLast)
            SetWaitingHole(show: true, tween: true);
    }

    /// <summary>The broom: every screw that rests here goes to a box or into the basket.</summary>
    public void CleanScrews(float delay) =>
        Desktop.Instance!.BoxQueue.OnCleanScrews(_holes.FindAll(IsCleanableHole), isFromHammer: false, isRotTake: true, delay);

    /// <summary>Fills a few holes with screws on which the player may try the broom.</summary>
    public void FillCleanScrews()
    {
        var left = TryOutScrews;
        foreach (var hole in _holes)
        {
            if (left == 0 || !IsOpen(hole) || !hole.CanAcceptScrew)
                continue;
            hole.CreateScrew((EScrewType)App.Current.Random.Next((int)EScrewType.kColor1, (int)EScrewType.kColor10));
            hole.IsTuScrew = true;
            left--;
        }
    }

    public void OnClickAddHole()
    {
        GameSoundMgr.PlayAudio(GameAudioType.UIClick);
        if (FindEmptyCount() < 1)
            return;
        if (GameData.Instance.GetPropCount(EPropType.kGold) < Price)
        {
            ShopMediator.Show();
            return;
        }
        // The next offer comes when again only one hole is free.
        _addHoleNode?.SetActive(false);
        // Paid only for a hole that was there to open.
        if (!AddHole())
            return;
        RecordPlayDataMgr.Instance.Pay(static () => GameData.Instance.AddPropCount(EPropType.kGold, -Price));
        _services.Blackboard.AddBoosterUsed(EPropType.kExtraHole);
        VsqAnalyticsMgr.Instance.ReportPurchase(_offer, Product, VsqPaymentCurrency.hc, Price, s_reward);
    }

    protected override void OnCreated()
    {
        _offer = _addHoleBtn?.Get<VsqPurchaseInfo>();
        _addHoleBtn?.Clicked.Add(OnClickAddHole);
        if (_addHoleCostTxt != null)
            _addHoleCostTxt.Value = GameUtil.Grouped(Price);
    }

    protected override void OnFrame()
    {
        // A screw that is on its way lands first.
        if (_isLimitedHoleActive && LimitedHole is not ({ IsScrewPuting: true } or { IsScrewTaking: true })
            && !TimeLimitedBoostersManager.Instance.IsTimeLimitedHoleEnabled())
            RemoveLimitedHole();
    }

    Vector3 EndOfRow => _space * (0.5f * (CountVisible() + 1));
    Hole? HiddenHole => _holes.Find(static hole => !hole.Object.IsActiveSelf && !IsSpecial(hole));
    Hole? HiddenReviveHole => _holes.Find(static hole => !hole.Object.IsActiveSelf && hole.IsRVReviveHole);

    static bool IsOpen(Hole hole) => hole.Object.IsActiveSelf && !hole.IsHoleLocked;
    static bool IsFree(Hole hole) => IsOpen(hole) && hole.ScrewType == EScrewType.kNone;
    static bool IsSpecial(Hole hole) => hole.IsLimitedHole || hole.IsRVReviveHole;

    void CollectHoles()
    {
        if (_holes.Count > 0)
            return;
        foreach (var child in Transform.Children)
            if (child.Get<Hole>() is { } hole)
                _holes.Add(hole);
    }

    void PlaceLimitedHole()
    {
        if (_limitedHolePoint == null)
            return;
        _limitedHolePoint.SiblingIndex = Transform.ChildCount - LimitedHoleFromEnd;
        _limitedHolePoint.Object.SetActive(false);
    }

    void Resume(GamePlayData saved)
    {
        foreach (var hole in _holes)
        {
            var record = saved.holeQueuePlayData!.holeQueueDataArray[hole.HoleIndex];
            hole.Object.SetActive(record.isUnlock);
            if (!record.isLocked)
                hole.Unlock();
            if (record.screwType != EScrewType.kNone)
                hole.CreateScrew(record.screwType);
            if (!hole.IsLimitedHole || !record.isUnlock)
                continue;
            AddLimitedHole();
            _services.Blackboard.AddBoosterUsed(EPropType.kTimeLimitedHole);
        }
    }

    void OnTakeCompleted(Hole hole)
    {
        if (hole == LimitedHole && !_isLimitedHoleActive)
            HideLimitedHole();
        CheckHoleTip();
    }

    void HideLimitedHole()
    {
        _limitedHolePoint!.Object.SetActive(false);
        Layout(tween: true);
        if (GetPutableHoleCount() == 0)
            ClearLastOccupiedHole();
    }

    void OnPutCompleted(Hole hole)
    {
        CheckHoleTip();
        // Its box may have come while it was flying.
        if (hole.HasSettledScrew && Desktop.Instance!.FindPutHole(hole.ScrewType, includeHoleQueue: false) is { } target)
        {
            target.MoveScrewFrom(hole, isRotTake: true);
            GameShakeMgr.Shake(GameShakeMgr.Medium);
        }
        _services.Level.OnPutFinish(isPutInHoleQueue: true);
    }

    bool Open(Hole? hole)
    {
        if (hole == null)
            return false;
        hole.Object.SetActive(true);
        Layout(tween: true);
        OnEarned(hole);
        return true;
    }

    void OnEarned(Hole hole)
    {
        hole.Get<HoleOpenEffect>()?.Play();
        CheckHoleTip();
    }

    static void Clean(Hole hole) =>
        Desktop.Instance!.BoxQueue.OnCleanScrews([hole], isFromHammer: false, isRotTake: false, delay: 0f);
}
