using Runtime;

namespace Game;

/// <summary>Holds a screw. Each other screw taken from the plate cracks it by one stage, and after the last stage it is gone.</summary>
public sealed class Ice : Component
{
    [Authored] internal AniWrapper? _aniWrapper;

    /// <summary>One entry a stage: the animation that cracks it, and the one that shows what is left of it.</summary>
    [Authored] internal List<AniName> _aniNames = [];

    int _cracked;

    public bool IsOpened { get; private set; }

    internal int Stages => _aniNames.Count;

    public void Begin() => Object.SetActive(true);

    /// <summary>A screw has left the plate.</summary>
    public void Unblock()
    {
        if (IsOpened || _cracked == _aniNames.Count)
            return;
        GameSoundMgr.PlayAudio(GameAudioType.IceBroken);
        GameShakeMgr.Shake(GameShakeMgr.Light);
        Play(_aniNames[_cracked++].closeName, ShowWhatIsLeft);
    }

    /// <summary>The screw left the plate before the ice was seen.</summary>
    internal void SkipStage()
    {
        if (_cracked >= _aniNames.Count)
            return;
        _cracked++;
        ShowWhatIsLeft();
    }

    public void End()
    {
        IsOpened = true;
        Object.SetActive(false);
    }

    void ShowWhatIsLeft()
    {
        if (_cracked < _aniNames.Count)
            Play(_aniNames[_cracked].openName);
        else
            End();
    }

    void Play(string animation, Action? then = null)
    {
        if (_aniWrapper.Exists())
            _aniWrapper.Play(animation, then);
        else
            then?.Invoke();
    }
}
