using Runtime;

namespace Game;

/// <summary>Plays an effect where it is set up, on a copy that outlives the object.</summary>
public sealed class PlayParticle : Component
{
    [Authored] internal Particles? _particle;

    /// <summary>Returns the copy, which goes after this many seconds.</summary>
    public SceneObject? Play(float lifetime)
    {
        if (_particle.IsMissing())
            return null;
        var copy = _particle.Object.Copy();
        (copy.Transform.Position, copy.Transform.Rotation) = (_particle.Transform.Position, _particle.Transform.Rotation);
        copy.SetActive(true);
        copy.Get<Particles>()!.Play();
        ZynTimer.In(lifetime, copy.Destroy);
        return copy;
    }
}
