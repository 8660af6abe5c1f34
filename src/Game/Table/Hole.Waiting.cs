using System.Globalization;
using Runtime;

namespace Game;

/// <summary>What a hole of the waiting row has besides: a lock that the player has to open, and a warning when it's the last free one.</summary>
public sealed partial class Hole
{
    [Authored] internal AniWrapper? _aniWrapper;
    [Authored] internal EUnlockType _unlockType;

    /// <summary>The main level from which a hole with a level lock is open.</summary>
    [Authored] internal int _unlockValue;
    [Authored] internal IAPRVButton? _btnRV;
    [Authored] internal SceneObject? _imgLock;
    [Authored] internal Text? _lblLock;
    [Authored] internal LimitedBoosterTimer? _limitedBoosterTimer;

    bool _isTipShown;

    /// <summary>How a waiting hole comes into play. Stored by number.</summary>
    public enum EUnlockType
    {
        kNone,

        /// <summary>By watching a video.</summary>
        kRV,

        /// <summary>By reaching a main level.</summary>
        kLevel,

        /// <summary>By the timed booster.</summary>
        kLimited,

        /// <summary>By a video after a loss.</summary>
        kRVRevive,
    }

    /// <summary>What the level's board asks for this hole, in place of its own lock.</summary>
    public HoleLock? Lock { get; set; }

    EUnlockType LockType => Lock?.type ?? _unlockType;

    public bool IsHoleLocked { get; private set; }

    /// <summary>Its level lock has opened with the level that is played.</summary>
    public bool IsCurLevelUnlocked { get; private set; }

    public bool IsLimitedHole => _unlockType == EUnlockType.kLimited;
    public bool IsRVReviveHole => _unlockType == EUnlockType.kRVRevive;

    public void ShowBtnRV(bool show)
    {
        _btnRV?.Object.SetActive(show);
        if (!show || _btnRV == null)
            return;
        IsHoleLocked = true;
        _btnRV.RemoveAllListeners();
        _btnRV.AddListener(OnClickRV);
    }

    /// <param name="level">The one that opens it.</param>
    public void ShowImgLock(bool show, int level = 0)
    {
        _lblLock?.Value = string.Create(CultureInfo.InvariantCulture, $"Level {level}");
        _imgLock?.SetActive(show);
        IsHoleLocked |= show;
    }

    /// <summary>The video has been watched.</summary>
    public void OnClickRV()
    {
        if (!IsHoleLocked)
            return;
        GameShakeMgr.Shake(GameShakeMgr.Light);
        RecordPlayDataMgr.Instance.Pay(Unlock);
        OnEarned?.Invoke(this);
    }

    internal void Unlock()
    {
        IsHoleLocked = false;
        ShowBtnRV(false);
        ShowImgLock(false);
    }

    /// <summary>Locks a waiting hole at the start of a level, if it has to be earned.</summary>
    public void InitLock()
    {
        SetTipActive(false, force: true);
        var level = GameData.Instance.CurId;
        var opensAt = Lock?.level ?? _unlockValue;
        if (LockType == EUnlockType.kRV)
            ShowBtnRV(true);
        else if (LockType == EUnlockType.kLevel && level < opensAt)
            ShowImgLock(true, opensAt);
        else if (LockType == EUnlockType.kLevel)
            IsCurLevelUnlocked = level == opensAt;
    }

    /// <summary>The red warning of the last free hole.</summary>
    public void SetTipActive(bool active, bool force = false)
    {
        if (active == _isTipShown && !force)
            return;
        _isTipShown = active;
        if (_aniWrapper == null)
            return;
        _aniWrapper.Play(active ? "hole_red" : "hole_normal");
        _aniWrapper.Get<Animator>()?.Advance(0f);
    }
}
