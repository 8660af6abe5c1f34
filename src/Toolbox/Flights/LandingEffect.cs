using Runtime;

namespace Toolbox;

/// <summary>How a counter greets what lands on it: it gives a start, rings and throws sparks.</summary>
public sealed class LandingEffect : Component
{
    /// <summary>What gives the start.</summary>
    [Authored] internal Transform? _body;
    [Authored] internal float _punch = 0.22f;
    [Authored] internal Particles? _sparks;
    [Authored] internal AudioClip? _sound;

    public void Play()
    {
        if (!IsRunning)
            return;
        Punch(_body.OrNull() ?? Transform, _punch);
        _sparks.OrNull()?.Play();
        SoundMgr.Instance.PlayAudio(_sound.OrNull());
    }

    /// <summary>A short knock that makes it larger by this share.</summary>
    internal static void Punch(Transform body, float strength)
    {
        const float Seconds = 0.2f;
        // Those that land one after another each find it in its own size.
        body.StopMotions();
        body.LocalScale = Vector3.One;
        body.PunchScale(new(strength), Seconds);
    }
}
