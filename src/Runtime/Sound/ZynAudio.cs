namespace Runtime;

/// <summary>Sounds when the button on its object is clicked or, without a button, whenever the object appears.</summary>
public sealed class ZynAudio : Component
{
    [Authored] internal AudioClip? _clip;

    protected override void OnEnabled()
    {
        if (Get<Button>() is { } button)
            button.Clicking += Play;
        else
            Play();
    }

    protected override void OnDisabled()
    {
        if (Get<Button>() is { } button)
            button.Clicking -= Play;
    }

    void Play() => SoundMgr.Instance.PlayAudio(_clip.OrNull());
}
