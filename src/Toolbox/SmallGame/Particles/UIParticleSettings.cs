namespace Toolbox;

/// <summary>How an effect of the interface brings forth its particles, and what becomes of them.</summary>
public sealed class UIParticleSettings : Asset
{
    public enum Shape { Point, Circle, Rect }

    /// <summary>Some particles at once, again and again.</summary>
    /// <param name="LoopsCount">How often.</param>
    /// <param name="Interval">Seconds from one time to the next.</param>
    /// <param name="Delay">Seconds before the first time.</param>
    public readonly record struct BurstSettings(int Count, int LoopsCount, float Interval, float Delay);

    [Authored] internal SceneObject? _uiParticlePrefab;
    [Authored] internal Sprite? _sprite;
    [Authored] internal bool _playOnAwake = true;
    [Authored] internal float _startDelay;

    /// <summary>Particles are square.</summary>
    [Authored] internal DuoFloat _startSize = new(20f, 20f);
    [Authored] internal DuoColor _startDuoColor = new(Color.White, Color.White);
    [Authored] internal float _gravityModifier;

    [Authored] internal Shape _shape;
    [Authored] internal float _circleRadius;
    [Authored] internal Vector2 _rectSize;

    /// <summary>0 leaves each particle its own way, 1 sends it away from the middle.</summary>
    [Authored] internal float _spherizeDirection;

    [Authored] internal DuoFloat _lifetime = new(1f, 1f);
    [Authored] internal int _emissionPerSecond;
    [Authored] internal BurstSettings[] _bursts = [];

    /// <summary>Degrees from the way up.</summary>
    [Authored] internal DuoFloat _angle;

    /// <summary>Takes the velocity from <see cref="_speed3dValues"/> instead of an angle and a speed.</summary>
    [Authored] internal bool _speed3d;
    [Authored] internal DuoFloat _speed;
    [Authored] internal DuoVector3 _speed3dValues;

    [Authored] internal Curve _scaleCurve = Curve.Constant(1f);
    [Authored] internal bool _rotationOverLifetime;

    /// <summary>Degrees a second.</summary>
    [Authored] internal DuoFloat _angularSpeed;
    [Authored] internal bool _colorOverLifetime;
    [Authored] internal Gradient _colorOverLifetimeGradient = new();
}
