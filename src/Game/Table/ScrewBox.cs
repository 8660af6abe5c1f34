using System.Globalization;
using Runtime;

namespace Game;

/// <summary>
/// One place of the box row. It shows a box that takes screws of its colour, or one that is locked: behind a video,
/// behind screws that must leave the board first, or behind a price.
/// </summary>
public sealed class ScrewBox : Component
{
    const string Product = "5th_box";

    static readonly RewardData[] s_reward = [new(ERewardType.kExtraBox, 1)];

    /// <summary>The part that slides in, with the box and all that lies in it.</summary>
    [Authored] internal Transform? _movePoint;
    [Authored] internal List<Hole> _putHoles = [];
    [Authored] internal SurfaceRenderer? _boxRenderer;
    [Authored] internal SurfaceRenderer? _coverRenderer;
    [Authored] internal AniWrapper? _aniWrapper;

    [Authored] internal Button? _btnRV;

    [Authored] internal SceneObject? _objLock;
    [Authored] internal Button? _btnLock;
    [Authored] internal AniWrapper? _aniLock;
    [Authored] internal Text? _txtScrew;
    [Authored] internal SceneObject? _fxLock;

    [Authored] internal SceneObject? _objExtraBox;
    [Authored] internal Button? _btnExtraBox;
    [Authored] internal Text? _txtExtraBox;

    [Authored] internal Particles? _unlockFx;
    [Authored] internal LimitedBoosterTimer? _limitedBoxTimer;

    BoxQueue _queue = null!;
    VsqPurchaseInfo? _offer;

    public IReadOnlyList<Hole> PutHoles => _putHoles;

    /// <summary>None while there is no open box.</summary>
    public EScrewType ScrewType { get; private set; }
    public EBoxState BoxState { get; private set; }

    /// <summary>It slides in, or its lock is opening.</summary>
    public bool IsMoving { get; private set; }

    public int BoxIndex { get; set; }
    public bool IsExtraBox { get; set; }
    public bool IsLimitedBox { get; set; }

    /// <summary>Screws that must still leave the board before the lock opens.</summary>
    public int LockCount { get; private set; }

    public void Init(BoxQueue queue, EBoxState state, BoxQueue.BoxData? box = null, int lockCount = 0)
    {
        Clear();
        (_queue, LockCount) = (queue, lockCount);
        foreach (var hole in _putHoles)
        {
            hole.Construct(queue.Services.Context);
            (hole.PutScrewAudio, hole.OnPutCompleted) = (GameAudioType.PutInBox, OnPutCompleted);
        }
        SetBoxState(state);
        _aniWrapper?.Play("box_idle");
        _aniLock?.Play("idle");
        _fxLock?.SetActive(false);
        if (box == null)
            return;
        SetScrewType(box.screwType);
        queue.Refill(_putHoles, box);
        if (IsLimitedBox)
            queue.Services.Blackboard.AddBoosterUsed(EPropType.kTimeLimitedBox);
    }

    public void Clear()
    {
        StopMoving();
        (ScrewType, BoxState) = (EScrewType.kNone, EBoxState.kNone);
        foreach (var hole in _putHoles)
            hole.Clear();
    }

    public void MoveIn(Vector3 offset, float delay, float duration, bool showFx)
    {
        StopMoving();
        IsMoving = true;
        // It grows out of next to nothing on its way. Overshooting, it would sink into the table.
        (_movePoint!.LocalPosition, _movePoint.LocalScale) = (offset, new(0.01f));
        _movePoint.ScaleTo(Vector3.One, duration).Delay(delay).Eased(Ease.OutBack);
        _movePoint.MoveLocalTo(Vector3.Zero, duration).Delay(delay).Eased(Ease.OutQuad).Then(OnMovedIn);
        if (showFx && _unlockFx != null)
        {
            _unlockFx.Tint = _queue.GetColorByScrewType(ScrewType);
            _unlockFx.Object.SetActive(false);
            _unlockFx.Object.SetActive(true);
        }
    }

    /// <summary>The first free place for a screw, and how many there are.</summary>
    public Hole? FindPutHole(bool includeMovingBox, out int count)
    {
        count = 0;
        if (IsMoving && !includeMovingBox)
            return null;
        var first = default(Hole);
        foreach (var hole in _putHoles)
        {
            if (!hole.IsHoleEmpty || hole.IsScrewPuting)
                continue;
            first ??= hole;
            count++;
        }
        return first;
    }

    /// <summary>A screw is on its way into the open box.</summary>
    public bool IsHolePutting() => BoxState == EBoxState.kNormal && _putHoles.Exists(static hole => hole.IsScrewPuting);

    public int GetHoleScrewNum() => _putHoles.Count(static hole => !hole.IsHoleEmpty);

    /// <summary>Screws in the open box; those of a box that leaves don't count any more.</summary>
    public int FullHoleNum() => BoxState == EBoxState.kFinish ? 0 : GetHoleScrewNum();

    /// <summary>A screw has left the board.</summary>
    public void OnAreaScrewRemoved()
    {
        if (BoxState != EBoxState.kScrewLock || LockCount < 1)
            return;
        LockCount--;
        ShowTexts();
        if (LockCount > 0)
            return;
        _fxLock?.SetActive(false);
        _fxLock?.SetActive(true);
        IsMoving = true;
        if (_aniLock != null)
            _aniLock.Play("open", Unlock);
        else
            Unlock();

        void Unlock()
        {
            IsMoving = false;
            _queue.OnBoxUnlocked(this, isContinue: false, showFx: false, diffColor: false);
        }
    }

    public void OnClickRV()
    {
        if (BoxState != EBoxState.kRVLock || !HasNextBox())
            return;
        GameSoundMgr.PlayAudio(GameAudioType.UIClick);
        BoxMediator.Show(this);
    }

    public void OnClickExtraBox()
    {
        GameSoundMgr.PlayAudio(GameAudioType.UIClick);
        if (BoxState != EBoxState.kExtraLock || !HasNextBox())
            return;
        var price = AddBoxManager.Instance.Price;
        if (GameData.Instance.GetPropCount(EPropType.kGold) < price)
        {
            ShopMediator.Show();
            return;
        }
        RecordPlayDataMgr.Instance.Pay(() =>
        {
            GameData.Instance.AddPropCount(EPropType.kGold, -price);
            _queue.OnBoxUnlocked(this, isContinue: false, showFx: true, diffColor: true);
            _queue.GiveStamp(this, VsqPaymentCurrency.hc);
        });
        GameShakeMgr.Shake(GameShakeMgr.Light);
        _queue.Services.Blackboard.AddBoosterUsed(EPropType.kExtraBox);
        VsqAnalyticsMgr.Instance.ReportPurchase(_offer, Product, VsqPaymentCurrency.hc, price, s_reward);
    }

    /// <summary>Whether a box would come if this one were opened now; tells the player when none is left.</summary>
    internal bool HasNextBox()
    {
        if (_queue.HasLeft(1))
            return true;
        UIUtility.ShowToast("Not enough screw boxes", 1.5f);
        return false;
    }

    /// <summary>Opens the box for a player who pays for it.</summary>
    /// <param name="source">How it's paid, for the stamp that comes with it.</param>
    /// <param name="pay">Takes the price, in the same stored step; null for what was paid by a video.</param>
    internal void Unlock(string source, Action? pay = null)
    {
        GameShakeMgr.Shake(GameShakeMgr.Light);
        _queue.Services.Blackboard.AddBoosterUsed(EPropType.kUnlockBox);
        RecordPlayDataMgr.Instance.Pay(() =>
        {
            pay?.Invoke();
            _queue.OnBoxUnlocked(this, isContinue: false, showFx: true, diffColor: true);
            _queue.GiveStamp(this, source);
        });
    }

    /// <summary>Shows it as the extra box that can be had for coins.</summary>
    internal void Offer(BoxQueue queue)
    {
        Init(queue, EBoxState.kExtraLock);
        _offer?.Construct(queue.Services.Context);
        VsqAnalyticsMgr.Instance.ReportPromotionViewed(_offer, Product, VsqPaymentCurrency.hc, AddBoxManager.Instance.Price, s_reward, triggeredBy: "box_opened");
    }

    /// <summary>A copy of the box as it stands now, with the screws in it.</summary>
    internal SceneObject CopyOfBox(Transform? parent)
    {
        var copy = _movePoint!.Object.Copy(_movePoint.Parent);
        copy.Transform.SetParent(parent);
        return copy;
    }

    protected override void OnCreated()
    {
        _btnRV?.Clicked.Add(OnClickRV);
        _btnLock?.Clicked.Add(TellWhatOpens);
        _btnExtraBox?.Clicked.Add(OnClickExtraBox);
        _offer = _btnExtraBox?.Get<VsqPurchaseInfo>();
    }

    protected override void OnDisabled() => StopMoving();

    void SetBoxState(EBoxState state)
    {
        BoxState = state;
        Object.SetActive(state != EBoxState.kNone);
        _btnRV?.Object.SetActive(state == EBoxState.kRVLock);
        _objLock?.SetActive(state == EBoxState.kScrewLock);
        _objExtraBox?.SetActive(state == EBoxState.kExtraLock);
        _boxRenderer?.Object.SetActive(state is EBoxState.kNormal or EBoxState.kFinish);
        _limitedBoxTimer?.Object.SetActive(IsLimitedBox);
        ShowTexts();
    }

    void TellWhatOpens()
    {
        const float Seconds = 2.5f;
        if (LockCount > 0)
            UIUtility.ShowToast(LockCount == 1 ? "Opens after 1 more screw of any color" : string.Create(CultureInfo.InvariantCulture, $"Opens after {LockCount} more screws of any color"), Seconds);
    }

    void ShowTexts()
    {
        if (_txtScrew != null)
            _txtScrew.Value = LockCount.ToString(CultureInfo.InvariantCulture);
        if (_txtExtraBox != null)
            _txtExtraBox.Value = GameUtil.Grouped(AddBoxManager.Instance.Price);
    }

    void SetScrewType(EScrewType type)
    {
        ScrewType = type;
        if (Desktop.Instance?.ScrewLibrary.GetScrewData(type) is not { } data)
            return;
        Dress(_boxRenderer, data.boxIcon);
        Dress(_coverRenderer, data.coverIcon);
    }

    // A new material each time: the box that leaves keeps the old one.
    static void Dress(SurfaceRenderer? renderer, Sprite? picture)
    {
        if (renderer?.Material is not { } material || picture?.Texture is not { } texture)
            return;
        var dress = material.Copy();
        dress.Texture = texture;
        renderer.Material = dress;
    }

    void StopMoving()
    {
        IsMoving = false;
        if (_movePoint == null)
            return;
        _movePoint.StopMotions();
        (_movePoint.LocalPosition, _movePoint.LocalScale) = (Vector3.Zero, Vector3.One);
    }

    void OnMovedIn()
    {
        IsMoving = false;
        _queue.OnBoxMoved(ScrewType, _putHoles);
        CloseIfFull();
        _queue.Services.Level.OnPutFinish(isPutInHoleQueue: false);
    }

    void OnPutCompleted(Hole hole)
    {
        CloseIfFull();
        _queue.Services.Level.OnPutFinish(isPutInHoleQueue: false);
    }

    void CloseIfFull()
    {
        if (BoxState != EBoxState.kNormal || ScrewType == EScrewType.kNone || !_putHoles.TrueForAll(static hole => hole.HasSettledScrew))
            return;
        SetBoxState(EBoxState.kFinish);
        GameSoundMgr.PlayAudio(GameAudioType.CloseAndMoveBox);
        var taken = new ScrewTakedEvent { positions = [.. _putHoles.Select(static hole => hole.Transform.Position)] };
        if (_aniWrapper != null)
            _aniWrapper.Play("box_move", Leave);
        else
            Leave();

        void Leave()
        {
            // The player may have left the level meanwhile.
            if (BoxState != EBoxState.kFinish)
                return;
            _queue.Services.Context.LevelArea?.OnScrewTaked(taken.positions.Count);
            CrossCtxEvtManager.PubEvt(CrossConst.SCREW_TAKED, taken);
            _queue.OnBoxCompleted(this);
            CrossCtxEvtManager.PubEvt(CrossConst.SHOW_UNLOCK_SCREWS, 600);
        }
    }
}
