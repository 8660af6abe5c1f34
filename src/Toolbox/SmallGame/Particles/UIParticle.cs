namespace Toolbox;

/// <summary>One particle of an effect within the interface: an image that moves by itself.</summary>
public sealed class UIParticle : Component
{
    [Authored] internal Image _image = null!;

    readonly Random _random;
    double _spawnTime;
    float _lifetime;
    Color _startColor;
    Vector2 _startSize;
    Vector2 _velocity;
    float _angularVelocity;

    // Its own chance, so that a picture never changes what the rules draw.
    public UIParticle() => _random = new(Id);

    public UIParticleSettings Settings { get; private set; } = null!;

    public bool IsActive { get => Object.IsActive; set => Object.SetActive(value); }
    public Sprite? Sprite { get => _image.Sprite; set => _image.Sprite = value; }
    public Vector2 Size { get => _image.Rect.SizeDelta; set => _image.Rect.SizeDelta = value; }
    public Vector2 AnchoredPosition { get => _image.Rect.AnchoredPosition; set => _image.Rect.AnchoredPosition = value; }
    public Vector3 EulerAngles { get => _image.Rect.EulerAngles; set => _image.Rect.EulerAngles = value; }
    public Color Color { get => _image.Color; set => _image.Color = value; }

    /// <summary>Begins a life.</summary>
    /// <param name="timeSpend">How old it is already: effects bring forth several between two frames.</param>
    /// <param name="targetAnchoredPosition">Where it was born, seen from the middle of the effect.</param>
    public void Init(UIParticleSettings settings, float timeSpend, Vector2 targetAnchoredPosition, Vector2 normalizedVelocity)
    {
        Settings = settings;
        _spawnTime = App.Current.Clock.Now - timeSpend;
        _lifetime = settings._lifetime.Random(_random);
        _velocity = Velocity(targetAnchoredPosition, normalizedVelocity);
        _startColor = settings._startDuoColor.RandomBetween(_random);
        _angularVelocity = settings._rotationOverLifetime ? settings._angularSpeed.Random(_random) : 0f;
        _startSize = new(settings._startSize.Random(_random));
        Sprite = settings._sprite;
        AnchoredPosition = targetAnchoredPosition + _velocity * timeSpend;
        Show(0f);
    }

    /// <summary>Lives on for a frame; true when its life is over.</summary>
    public bool Tick()
    {
        var clock = App.Current.Clock;
        var age = (float)(clock.Now - _spawnTime);
        if (age >= _lifetime)
            return true;
        _velocity.Y -= Settings._gravityModifier * clock.Delta;
        AnchoredPosition += _velocity * clock.Delta;
        if (_angularVelocity != 0f)
            EulerAngles += new Vector3(0f, 0f, _angularVelocity * clock.Delta);
        Show(age / _lifetime);
        return false;
    }

    Vector2 Velocity(Vector2 place, Vector2 direction)
    {
        var velocity = Settings._speed3d
            ? Flat(Settings._speed3dValues.Random(_random))
            : Vector2.Transform(direction, Angles.Around(Vector3.UnitZ, Settings._angle.Random(_random))) * Settings._speed.Random(_random);
        var speed = velocity.Length();
        if (place.LengthSquared() < 1e-10f || speed == 0f)
            return velocity;
        return Vector2.Lerp(velocity / speed, Vector2.Normalize(place), Math.Clamp(Settings._spherizeDirection, 0f, 1f)) * speed;
    }

    static Vector2 Flat(Vector3 value) => new(value.X, value.Y);

    void Show(float share)
    {
        Size = _startSize * Settings._scaleCurve.At(share);
        Color = Settings._colorOverLifetime ? _startColor * Settings._colorOverLifetimeGradient.At(share) : _startColor;
    }
}
