/*
 * Turns the names of registered effects into pooled copies and follows the ones that play.
 * Initialise, or other code through RegisterParticle, files a Pool under the hash of a name; Play
 * looks it up, takes a copy and lists it as a ParticleCase in _activeParticles. OnFrame sweeps
 * that list every few frames and drops what is over. Registering and playing go through Instance,
 * so both need a controller in place.
 */
using Runtime;

namespace Toolbox;

/// <summary>
/// Plays effects by their names.
/// <code>
/// ParticlesController.PlayParticle("sparks")?.SetPosition(box.Position);
/// </code>
/// </summary>
public sealed class ParticlesController : SingletonSceneBehavior<ParticlesController>
{
    /// <summary>Nobody sees whether an effect is put away some frames later.</summary>
    const int FramesBetweenSweeps = 5;

    [Authored] internal Particle[] _particles = [];
    [Authored] internal RingEffectController _ringEffectController = new();

    /// <summary>
    /// Keyed by GetHash, whose values differ between runs of the program, so a key must not be
    /// saved.
    /// </summary>
    readonly Dictionary<int, Pool> _pools = [];
    readonly List<ParticleCase> _activeParticles = [];

    public static RingEffectController? RingEffectController => Instance?._ringEffectController;

    public void Initialise()
    {
        foreach (var particle in _particles)
            RegisterParticle(particle);
        _ringEffectController.Initialise();
    }

    /// <summary>The key of an effect in this run.</summary>
    public static int GetHash(string name) => name.GetHashCode(StringComparison.Ordinal);

    /// <summary>Its key; -1 when the name is taken.</summary>
    public static int RegisterParticle(Particle particle)
    {
        var hash = GetHash(particle.ParticleName);
        // Size stays 0, so the first copy is made by the first Play; AutoSizeIncrement then adds
        // one whenever all are in use.
        var settings = new PoolSettings { Name = particle.ParticlePrefab?.Name ?? "", SinglePoolPrefab = particle.ParticlePrefab, AutoSizeIncrement = true };
        // Without an Instance the comparison is null == true, hence false, and the caller gets -1
        // as well.
        if (Instance?._pools.TryAdd(hash, new(settings)) == true)
            return hash;
        Log.Error($"[Particle Controller]: Particle with name {particle.ParticleName} already register!");
        return -1;
    }

    public static int RegisterParticle(string name, SceneObject prefab) => RegisterParticle(new(name, prefab));

    public static ParticleCase? PlayParticle(string name) => Play(GetHash(name), $"type {name}");

    public static ParticleCase? PlayParticle(int hash) => Play(hash, $"hash {hash}");

    /// <summary>Ends every effect at once.</summary>
    public static void ClearParticles()
    {
        var active = Instance?._activeParticles ?? [];
        active.ForEach(static effect => effect.OnDisable());
        active.Clear();
    }

    protected override void OnFrame()
    {
        if (_activeParticles.Count > 0 && App.Current.Clock.Frame % FramesBetweenSweeps == 0)
            Sweep();
    }

    static ParticleCase? Play(int hash, string name)
    {
        if (Instance is not { } controller || !controller._pools.TryGetValue(hash, out var pool))
        {
            Log.Error($"[Particles System]: Particle with {name} is missing!");
            return null;
        }
        // The pool grows on demand, so null means that its template is missing; nothing is listed
        // then.
        if (pool.GetPooledObject() is not { } effect)
            return null;
        var played = new ParticleCase(pool, effect);
        controller._activeParticles.Add(played);
        return played;
    }

    void Sweep()
    {
        // Backwards, because RemoveAt shifts only the entries that were already visited.
        for (var i = _activeParticles.Count - 1; i >= 0; i--)
        {
            var effect = _activeParticles[i];
            if (effect.IsForceDisabledRequired())
                effect.ParticleSystem.OrNull()?.Stop();
            if (!effect.IsOver)
                continue;
            effect.OnDisable();
            _activeParticles.RemoveAt(i);
        }
    }
}
