/*
 * Checks effects that are lent out, run for a time and put away for reuse: named particle effects,
 * a growing ring, and the particles and emitter of the interface. ParticlesController and
 * RingEffectController need Initialise before they can play anything. The tests move the clock
 * with App.Run and then look whether an object is active, since finished effects are switched off,
 * not destroyed. The UIParticle test calls Tick itself, without an emitter.
 */
using Toolbox;

namespace Tests;

public sealed class NamedParticleTests : IDisposable
{
    readonly Sheet _sheet = new();

    public void Dispose() => _sheet.Dispose();

    [Fact]
    public void An_effect_is_put_away_when_its_last_particle_is_gone()
    {
        var rain = SceneObject.Dormant("rain");
        rain.Add<Particles>(p => (p._isLooping, p._perSecond, p._life) = (true, 20f, 0.5f));
        new SceneObject("effects").Add<ParticlesController>(c => c._particles = [new("rain", rain), new("rain", null)]).Initialise();
        // The second entry with the same name is refused and logged. The first stays in force, or
        // else playing "rain" would meet a null prefab.
        Assert.Contains("name rain already register", _sheet.Log[^1].Text);
        Assert.Null(ParticlesController.PlayParticle("snow"));

        var cloud = new SceneObject("cloud").Transform;
        var (first, second) = (ParticlesController.PlayParticle("rain")!.SetDuration(1f).SetTarget(cloud, Vector3.UnitY), ParticlesController.PlayParticle("rain")!);
        Assert.NotSame(first.ParticleSystem, second.ParticleSystem);
        // The first effect stops bringing forth at 1 s, but its particles live 0.5 s longer. So it
        // is alive at 1.3 s and put away by 1.8 s, while the second has no duration and loops on.
        _sheet.App.Run(1.3f);
        Assert.Equal((true, cloud), (first.ParticleSystem!.IsAlive, first.ParticleSystem.Transform.Parent));
        _sheet.App.Run(0.5f);
        // Being put away also takes the effect off the cloud it followed, so it wouldn't go down
        // with its target.
        Assert.Equal((false, 0, true), (first.ParticleSystem.Object.IsActive, cloud.ChildCount, second.ParticleSystem!.IsAlive));
        // The next call gets the same system back, which shows that it is reused and not made
        // anew.
        Assert.Same(first.ParticleSystem, ParticlesController.PlayParticle("rain")!.ParticleSystem);
        ParticlesController.ClearParticles();
        Assert.False(second.ParticleSystem.Object.IsActive);
    }

    [Fact]
    public void A_ring_grows_changes_its_colour_and_is_used_again()
    {
        var ring = SceneObject.Dormant("ring");
        ring.Add<MeshRenderer>(r => r._materials = [new("unlit", Color.White)]);
        var rings = new RingEffectController { IsActive = true, RingEffectPrefab = ring, DefaultGradient = new(new(0, Color.White), new(1, Color.Clear)) };
        // Before Initialise there is nothing to take a ring from, so the call gives null instead
        // of throwing.
        Assert.Null(rings.SpawnEffect(Vector3.One, 4f, 1f, KvrEase.Type.Linear));
        rings.Initialise();
        rings.SpawnEffect(Vector3.One, 4f, 1f, KvrEase.Type.Linear);
        _sheet.App.Run(0.5f);
        var shown = _sheet.App.Scenes.FindAll<MeshRenderer>().Single();
        // Halfway through a linear second the ring has half its size, 4 / 2 = 2, and half its
        // opacity. The comparer adds both deviations and allows 0.2 for the length of the frames.
        Assert.Equal((2f, 0.5f), (shown.Transform.LocalScale.X, shown.Material!.Color.A), (a, b) => MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < 0.2f);
        _sheet.App.Run(0.6f);
        Assert.False(shown.Object.IsActive);
        rings.SpawnEffect(Vector3.One, 4f, 1f, KvrEase.Type.Linear);
        // The object found before is active again, so the second ring uses the same one.
        Assert.True(shown.Object.IsActive);
    }

    /// <summary>
    /// In half a second at speed 100 a particle covers 50. From (0, 10) along x that gives (50,
    /// 10). Fully spherized it flies away from the middle, up to (0, 60), whatever the angle;
    /// otherwise 90 degrees turn the x direction upwards with the same result.
    /// </summary>
    [Theory]
    [InlineData(0f, 0f, 50f, 10f)]
    [InlineData(1f, 0f, 0f, 60f)]
    [InlineData(1f, 90f, 0f, 60f)]
    [InlineData(0f, 90f, 0f, 60f)]
    public void A_particle_of_the_interface_flies_on_from_where_it_would_be_by_now(float spherized, float angle, float x, float y)
    {
        var particle = Spark(_sheet.Root);
        var settings = new UIParticleSettings
        {
            _speed = new(100f, 100f), _spherizeDirection = spherized, _angle = new(angle, angle),
            _rotationOverLifetime = true, _angularSpeed = new(600f, 600f),
            _colorOverLifetime = true, _colorOverLifetimeGradient = new(new(0, Color.White), new(1, Color.Clear)),
        };
        // The particle begins with 0.5 s already behind it, so Init must place it where it would
        // have flown by then.
        particle.Init(settings, 0.5f, new(0f, 10f), Vector2.UnitX);
        Assert.Equal(0f, Vector2.Distance(new(x, y), particle.AnchoredPosition), 0.01f);
        _sheet.App.Run(0.4f);
        Assert.False(particle.Tick());
        // Nothing else ticks this particle, so the turn is that of a single frame. The colour
        // follows the age instead: 0.5 + 0.4 = 0.9 of its life leaves an opacity of 0.1.
        Assert.Equal(600f * _sheet.App.Clock.Delta, particle.EulerAngles.Z, 0.01f);
        Assert.Equal(0.1f, particle.Color.A, 0.05f);
        var place = particle.AnchoredPosition;
        _sheet.App.Run(0.2f);
        // At an age of 1.1 the life of 1 s is over: Tick answers true and leaves the particle
        // where it was.
        Assert.True(particle.Tick());
        Assert.Equal(place, particle.AnchoredPosition);
    }

    [Fact]
    public void An_effect_of_the_interface_brings_forth_what_its_settings_say_at_any_frame_rate()
    {
        var spark = Spark(SceneObject.Dormant("template", new RectTransform())).Object;
        var settings = new UIParticleSettings { _uiParticlePrefab = spark, _emissionPerSecond = 40, _startDelay = 0.1f, _bursts = [new(5, 2, 0.2f, 0.1f)], _lifetime = new(1f, 1f) };
        var effect = _sheet.Root.AddChild("effect", new RectTransform()).Add<UIParticleEmitter>(e => e._settings = settings);
        // A frame of 0.07 s is longer than the 0.025 s between two particles, so several fall due
        // in one frame and none may be dropped.
        _sheet.App.Run(0.62f, frame: 0.07f);
        // About 0.52 s remain after the delay, which at 40 a second makes 21. Two bursts of five
        // add 10, and with a life of 1 s none has died yet.
        Assert.Equal(21 + 10, Living());
        effect.Stop();
        _sheet.App.Run(1f);
        // Stop ends the emission but lets living particles finish. The effect counts as alive
        // until the last is gone.
        Assert.Equal((0, false), (Living(), effect.IsAlive));

        int Living() => effect.Transform.Children.Count(child => child.Object.IsActive);
    }

    static UIParticle Spark(SceneObject parent)
    {
        var spark = parent.AddChild("spark", RectTransform.At(0, 0, 10, 10));
        return spark.Add<UIParticle>(p => p._image = spark.Add<Image>());
    }
}
