namespace Runtime;

/// <summary>Sounds when the button on its object is clicked or, without a button, whenever the object appears.</summary>
public sealed class ZynAudio : Component
{
    [Authored] internal AudioClip? _clip;

    /// <summary>Stays silent while a little tune plays.</summary>
    [Authored] internal bool _givesWay;

    bool _isAppearing;

    protected override void OnEnabled()
    {
        if (Get<Button>() is { } button)
            button.Clicking += Play;
        else if (!_isAppearing)
            Appear().Forget();
    }

    protected override void OnDisabled()
    {
        if (Get<Button>() is { } button)
            button.Clicking -= Play;
    }

    // What is hidden again before anybody could see it isn't heard.
    async Task Appear()
    {
        _isAppearing = true;
        await Frames.EndOfFrame(Life);
        _isAppearing = false;
        if (IsRunning)
            Play();
    }

    void Play()
    {
        if (!_givesWay || !SoundMgr.Instance.PlaysTune)
            SoundMgr.Instance.PlayAudio(_clip.OrNull());
    }
}
