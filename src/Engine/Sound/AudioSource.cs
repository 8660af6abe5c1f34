namespace Engine;

/// <summary>Plays clips. It keeps time by the program's real time, so it behaves the same with and without a sound device.</summary>
public sealed class AudioSource : Component
{
    [Authored] internal AudioClip? _clip;
    [Authored] internal float _volume = 1f;
    [Authored] internal float _pitch = 1f;
    [Authored] internal bool _isLooping;
    [Authored] internal bool _isMuted;
    [Authored] internal bool _playsWhenEnabled;
    [Authored] internal float _placement;

    Voice? _voice;
    bool _isPlaying;
    bool _isPaused;
    double _place;
    double _countedAt;

    public AudioClip? Clip
    {
        get => _clip;
        set
        {
            if (_clip == value)
                return;
            Stop();
            _clip = value;
        }
    }

    public float Volume
    {
        get => _volume;
        set
        {
            _volume = Math.Clamp(value, 0f, 1f);
            Tune();
        }
    }

    /// <summary>2 plays twice as fast and an octave higher.</summary>
    public float Pitch
    {
        get => _pitch;
        set
        {
            Count();
            _pitch = Math.Max(0f, value);
            Tune();
        }
    }

    public bool IsLooping
    {
        get => _isLooping;
        set
        {
            Count();
            _isLooping = value;
            Tune();
        }
    }

    /// <summary>A muted source goes on, unheard.</summary>
    public bool IsMuted
    {
        get => _isMuted;
        set
        {
            _isMuted = value;
            Tune();
        }
    }

    /// <summary>0 sounds the same from everywhere, 1 comes from where its object stands.</summary>
    public float Placement
    {
        get => _placement;
        set
        {
            _placement = Math.Clamp(value, 0f, 1f);
            if (_voice != null && _placement > 0f)
                App.Current.State<Ears>().Follow(this);
            Tune();
        }
    }

    /// <summary>Started and not yet at its end; a paused one doesn't play.</summary>
    public bool IsPlaying
    {
        get
        {
            Count();
            return _isPlaying && !_isPaused;
        }
    }

    /// <summary>The place in the clip, in seconds.</summary>
    public float Time
    {
        get
        {
            Count();
            return (float)_place;
        }
        set
        {
            Count();
            _place = Math.Clamp(value, 0f, _clip?.Length ?? 0f);
            if (_isPlaying)
                Sound();
        }
    }

    /// <summary>Starts the clip from its beginning.</summary>
    public void Play()
    {
        Stop();
        if (_clip == null || !IsRunning)
            return;
        (_isPlaying, _isPaused, _countedAt) = (true, false, Now);
        Sound();
    }

    public void Stop()
    {
        Silence();
        (_isPlaying, _isPaused, _place) = (false, false, 0);
    }

    public void Pause()
    {
        Count();
        _isPaused = _isPlaying;
        Tune();
    }

    public void Resume()
    {
        Count();
        _isPaused = false;
        Tune();
    }

    protected override void OnEnabled()
    {
        if (_playsWhenEnabled)
            Play();
    }

    protected override void OnDisabled() => Stop();

    /// <summary>Follows its own and the listener's moves; false when nothing is heard of it any more.</summary>
    internal bool Move()
    {
        Count();
        Tune();
        return _voice != null && _placement > 0f;
    }

    static double Now => App.Current.Clock.RealNow;

    Vector2 Loudness => _isMuted ? default
        : _placement > 0f ? Vector2.Lerp(Vector2.One, Ears.Hear(Transform.Position), _placement) * _volume
        : new(_volume);

    // The place is only worked out when somebody asks or changes something: a playing source costs no frame time.
    void Count()
    {
        if (!_isPlaying)
            return;
        if (!_isPaused)
            _place += (Now - _countedAt) * _pitch;
        _countedAt = Now;
        if (_clip.IsMissing())
            Stop();
        else if (_isLooping && _clip.Length > 0f)
            _place %= _clip.Length;
        else if (_place > _clip.Length - 1e-6)
            (_isPlaying, _place, _voice) = (false, 0, null);
    }

    void Sound()
    {
        Silence();
        _voice = new(_clip!, Loudness, _pitch, _isLooping, (float)_place) { IsPaused = _isPaused };
        App.Current.State<Mixer>().Start(_voice);
        if (_placement > 0f)
            App.Current.State<Ears>().Follow(this);
    }

    void Silence()
    {
        if (_voice != null)
            _voice.IsStopped = true;
        _voice = null;
    }

    void Tune()
    {
        if (_voice == null)
            return;
        (_voice.Volume, _voice.Pitch) = (Loudness, _pitch);
        (_voice.IsLooping, _voice.IsPaused) = (_isLooping, _isPaused);
    }
}
