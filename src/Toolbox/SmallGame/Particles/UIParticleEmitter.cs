/*
 * Emits pooled UIParticle images at a steady rate, in bursts, or both. Play resets the clock and
 * the counters; OnFrame first ages the living particles, then advances the clock and emits
 * whatever has fallen due. Stop only ends emission, while OnDisabled also removes what is still
 * visible.
 */
namespace Toolbox;

/// <summary>An effect within the interface, whose particles are images: masks cut them, and they lie between their neighbours.</summary>
public sealed class UIParticleEmitter : Component
{
    [Authored] internal UIParticleSettings? _settings;

    /// <summary>
    /// Whatever leaves this list must be switched off too, since the pool reuses only inactive
    /// copies.
    /// </summary>
    readonly List<UIParticle> _living = [];
    readonly Random _random;
    RuntimeGenericPool<UIParticle>? _particles;
    bool _isPlaying;
    float _time;
    int _emitted;
    int[] _burstsDone = [];

    // Its own chance, so that a picture never changes what the rules draw.
    public UIParticleEmitter() => _random = new(Id);

    /// <summary>Something of it is still to be seen.</summary>
    public bool IsAlive => _isPlaying || _living.Count > 0;

    /// <summary>Begins anew; what lives already plays out.</summary>
    public void Play()
    {
        if (_settings?._uiParticlePrefab?.Get<UIParticle>() is not { } template)
            return;
        // Made once with no copies in stock; later calls keep the pool and its first template. The
        // negative time below holds emission back until the start delay has passed.
        _particles ??= new(template, 0, Transform);
        (_isPlaying, _time, _emitted) = (true, -_settings._startDelay, 0);
        _burstsDone = new int[_settings._bursts.Length];
    }

    /// <summary>Lets nothing new come.</summary>
    public void Stop() => _isPlaying = false;

    protected override void OnEnabled()
    {
        if (_settings is { _playOnAwake: true })
            Play();
    }

    protected override void OnDisabled()
    {
        Stop();
        _living.ForEach(static particle => particle.IsActive = false);
        _living.Clear();
    }

    protected override void OnFrame()
    {
        // Runs before emission, because Init already moves a newborn by its age; a Tick in the
        // same frame would move it twice.
        for (var i = _living.Count - 1; i >= 0; i--)
            if (_living[i].Tick())
            {
                _living[i].IsActive = false;
                _living.RemoveAt(i);
            }
        if (!_isPlaying)
            return;
        _time += App.Current.Clock.Delta;
        EmitSteadily(_settings!._emissionPerSecond);
        EmitBursts(_settings._bursts);
    }

    void EmitSteadily(int perSecond)
    {
        // At 10 per second and _time 0.25, particles 0, 1 and 2 come out aged 0.25, 0.15 and 0.05;
        // then 3 exceeds 2.5.
        for (; perSecond > 0 && _emitted <= _time * perSecond; _emitted++)
            Emit(_time - (float)_emitted / perSecond);
    }

    void EmitBursts(UIParticleSettings.BurstSettings[] bursts)
    {
        // A steady rate keeps the emitter playing until Stop; with bursts alone it ends after
        // their last loop.
        var areAllDone = _settings!._emissionPerSecond <= 0;
        for (var i = 0; i < bursts.Length; i++)
        {
            for (; _burstsDone[i] < bursts[i].LoopsCount && Age(i) >= 0f; _burstsDone[i]++)
                for (var n = 0; n < bursts[i].Count; n++)
                    Emit(Age(i));
            areAllDone &= _burstsDone[i] >= bursts[i].LoopsCount;
        }
        _isPlaying = !areAllDone;

        // Delay 0.5 and Interval 1 at _time 1.6 give ages 1.1, then 0.1 once the first loop is
        // counted.
        float Age(int i) => _time - bursts[i].Delay - bursts[i].Interval * _burstsDone[i];
    }

    void Emit(float age)
    {
        var particle = _particles!.GetComponent();
        particle.Init(_settings!, age, Place(), Vector2.UnitY);
        _living.Add(particle);
    }

    Vector2 Place() => _settings!._shape switch
    {
        UIParticleSettings.Shape.Circle => _random.InCircle() * _settings._circleRadius,
        UIParticleSettings.Shape.Rect => new Vector2(_random.NextSingle() - 0.5f, _random.NextSingle() - 0.5f) * _settings._rectSize,
        _ => Vector2.Zero,
    };
}
