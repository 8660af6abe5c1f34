namespace Kit;

/// <summary>A sound, and how it is played.</summary>
public sealed class SoundInfo : Asset
{
    [Authored] internal AudioClip? _clip;

    /// <summary>Until somebody stops it.</summary>
    [Authored] internal bool _loop;

    [Authored] internal float _volume = 1f;

    public AudioClip? Clip => _clip;
    public bool Loop => _loop;
    public float Volume => _volume;
}
