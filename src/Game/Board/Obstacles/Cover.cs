using Runtime;

namespace Game;

/// <summary>A lid over the screw of a board hole. While it is closed the screw can't be taken.</summary>
public sealed class Cover : Component
{
    [Authored] internal AniWrapper? _aniWrapper;
    [Authored] internal string _openAni = "open";
    [Authored] internal string _openIdleAni = "open_idle";
    [Authored] internal string _closeAni = "close";
    [Authored] internal string _closeIdleAni = "close_idle";

    bool _isBegan;

    public bool IsOpened { get; private set; }
    public bool IsClosed { get; private set; }

    public void Begin(bool opened)
    {
        if (_isBegan)
            return;
        _isBegan = true;
        Object.SetActive(true);
        if (opened)
            OpenIdle();
        else
            CloseIdle();
    }

    /// <summary>The screw can be taken from now on, while the lid is still moving.</summary>
    public void Open()
    {
        if (!IsClosed)
            return;
        SetOpened(true);
        Play(_openAni, OpenIdle);
    }

    public void Close()
    {
        if (IsClosed)
            return;
        SetOpened(false);
        Play(_closeAni, CloseIdle);
    }

    public void Switch()
    {
        if (IsClosed)
            Open();
        else
            Close();
    }

    public void OpenIdle()
    {
        SetOpened(true);
        _aniWrapper?.Play(_openIdleAni);
    }

    public void CloseIdle()
    {
        SetOpened(false);
        _aniWrapper?.Play(_closeIdleAni);
    }

    /// <summary>Its screw has been taken.</summary>
    public void End()
    {
        SetOpened(true);
        Object.SetActive(false);
    }

    // An animator starts anew when it is switched on.
    protected override void OnEnabled()
    {
        if (_isBegan)
            _aniWrapper?.Play(IsOpened ? _openIdleAni : _closeIdleAni);
    }

    void SetOpened(bool opened) => (IsOpened, IsClosed) = (opened, !opened);

    void Play(string animation, Action rest)
    {
        if (_aniWrapper != null)
            _aniWrapper.Play(animation, rest);
        else
            rest();
    }
}
