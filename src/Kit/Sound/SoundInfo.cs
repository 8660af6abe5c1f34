namespace Kit;

/// <summary>A sound, and how it is played.</summary>
public sealed class SoundInfo : Asset
{
    [Authored] internal AudioClip? _clip;

    /// <summary>Until somebody stops it.</summary>
    [Authored] internal bool _loop;

    /// <summary>Comes from a place in the world, instead of from everywhere.</summary>
    [Authored] internal bool _is3D;

    [Authored] internal float _volume = 1f;

    public AudioClip? Clip => _clip;
    public bool Loop => _loop;
    public bool Is3D => _is3D;
    public float Volume => _volume;
}
