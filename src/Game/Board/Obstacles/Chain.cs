namespace Game;

/// <summary>
/// Locks the screw of one hole until the screw of another has been taken: its rope goes along with that screw and breaks.
/// </summary>
public sealed class Chain : Component
{
    const float BreakAt = 0.1f;
    const float SecondsToFall = 1f;

    /// <summary>Pinned to both holes.</summary>
    [Authored] internal Rope? _rope;

    /// <summary>Seen on the locked hole.</summary>
    [Authored] internal SceneObject? _locker;
    [Authored] internal Hole? _lockHole;
    [Authored] internal Hole? _linkHole;

    FlyingEnd? _end;
    RopePin? _linkPin;

    public Rope? Rope => _rope;
    internal Transform? Locker => _locker?.Transform;

    internal void Init()
    {
        Object.SetActive(true);
        _end = new(Transform);
        _linkPin = _rope?.PinAt(_linkHole?.Transform);
        _lockHole?.AddLockChain(this);
        _linkHole?.AddLinkChain(this);
        ShowRope();
    }

    internal bool Ties(Hole hole) => hole == _lockHole || hole == _linkHole;

    /// <summary>Goes when one of the screws isn't there: nothing would break it, or there is nothing to lock.</summary>
    internal void CheckHideHole()
    {
        if (_linkHole?.ScrewObj != null && _lockHole?.ScrewObj != null)
            return;
        Release();
        Object.Destroy();
    }

    public void OnScrewCreated(Hole hole) => ShowRope();

    /// <summary>The screw of the link hole begins to come out.</summary>
    public void OnScrewTaked(Transform? screw)
    {
        if (screw != null)
            _linkPin?.MoveTo(screw);
    }

    /// <summary>The hammer takes locked screws, too. Then there is nothing left to lock.</summary>
    internal void OnLockedScrewTaked() => Break();

    /// <param name="t">How far the screw has flown, from 0 to 1.</param>
    public void OnChainSync(Transform screw, float t)
    {
        if (_lockHole == null || _linkPin == null)
            return;
        _end?.Follow(_linkPin, screw, t);
        if (t > BreakAt)
            Break();
    }

    void ShowRope() => _rope?.Object.SetActive(_lockHole?.ScrewObj != null || _linkHole?.ScrewObj != null);

    void Break()
    {
        GameSoundMgr.PlayAudio(GameAudioType.ChainBroken);
        GameShakeMgr.Shake(GameShakeMgr.Light);
        Release();
        // It falls where it is, however the board is turned meanwhile.
        Transform.SetParent(null);
        _rope?.LetFall();
        _locker?.Transform.MoveBy(Physics.Gravity * (SecondsToFall * SecondsToFall), SecondsToFall).Eased(Ease.InQuad).Unscaled();
        Motion.After(SecondsToFall, Object.Destroy).Unscaled().Bind(this);
    }

    void Release()
    {
        _lockHole?.RemoveLockChain(this);
        _linkHole?.RemoveLinkChain(this);
        (_lockHole, _linkHole) = (null, null);
    }
}
