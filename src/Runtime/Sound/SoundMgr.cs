namespace Runtime;

/// <summary>Plays the music and any number of effects, by the names of the bundle "Audio", as loud as the player wants them.</summary>
public sealed class SoundMgr : SingletonSceneBehaviorAutoCreateNoDestroy<SoundMgr>
{
    const string Folder = "Audio";

    /// <summary>Two of a kind that begin within these seconds are only louder than one.</summary>
    const float AtOnce = 0.05f;

    /// <summary>In seconds: an effect that lasts so long is a little tune.</summary>
    const float TuneLength = 2f;

    const float FadeIn = 2f;

    readonly Dictionary<string, AudioClip?> _clips = [];
    SceneObject _clipHolder = null!;

    // One for each effect that was ever heard at the same time; those at their end play the next ones.
    readonly List<AudioSource> _effects = [];

    // They belong to their numbers until they are removed.
    readonly Dictionary<int, AudioSource> _numbered = [];
    AudioSource _music = null!;
    float _musicVolume = 1f;
    Motion? _fade;
    bool _isMusicOff;
    bool _areSpeakersLent;
    bool _areEffectsOff;

    /// <summary>Silent: what plays goes on unheard, and no new effect starts.</summary>
    public bool IsPause { get; private set; }

    /// <summary>Whether a little tune plays, into which nothing should sound that can do without.</summary>
    public bool PlaysTune => _effects.Exists(static source => source is { IsPlaying: true, IsLooping: false, Clip.Length: > TuneLength });

    static Volumes Loudness => App.Current.State<Volumes>();

    bool IsDeaf => IsPause || _areEffectsOff || Loudness.Effects <= 0f;

    /// <summary>Starts the music unless it plays already.</summary>
    public void PlayBackgroundMusic(bool isLoop, string clipName) => PlayBackgroundMusic(isLoop, GetClip(clipName));

    /// <param name="volume">A share of how loud the player wants the music.</param>
    public void PlayBackgroundMusic(bool isLoop, AudioClip? clip, float volume = 1f)
    {
        if (clip != null && _music.Clip == clip && _music.IsPlaying)
            return;
        _musicVolume = Math.Clamp(volume, 0f, 1f);
        (_music.Clip, _music.IsLooping, _music.Volume) = (clip, isLoop, Loudness.Music * _musicVolume);
        _music.Play();
    }

    public void StopBackgroundMusic() => _music.Stop();

    public void TurnBgAudio(bool muted)
    {
        _isMusicOff = muted;
        Mute();
    }

    /// <summary>Switches the effects on or off, those that play too.</summary>
    public void SetSoundEffect(bool isOn)
    {
        _areEffectsOff = !isOn;
        Mute();
    }

    /// <summary>The clip of this name; null, with one line in the log, when there is none.</summary>
    public AudioClip? GetClip(string name)
    {
        if (_clips.TryGetValue(name, out var known))
            return known;
        var clip = AssetBundleManager.Has(Folder, name) ? AssetBundleManager.LoadResource<AudioClip>(Folder, name, _clipHolder) : null;
        if (clip == null)
            Log.Warn($"Sound file {name} not found");
        return _clips[name] = clip;
    }

    /// <summary>Starts an effect, once if several ask for it at once; null when it can't be heard.</summary>
    public AudioSource? PlayAudio(string? clipName, float volume = 1f, bool isLoop = false, float pitch = 1f) =>
        IsDeaf || string.IsNullOrEmpty(clipName) ? null : PlayAudio(GetClip(clipName), volume, isLoop, pitch);

    /// <param name="place">The object from which it is heard; without one it sounds the same everywhere.</param>
    public AudioSource? PlayAudio(AudioClip? clip, float volume = 1f, bool isLoop = false, float pitch = 1f, SceneObject? place = null)
    {
        if (IsDeaf || clip.IsMissing())
            return null;
        if (!isLoop && FindStarted(clip) is { } started)
            return started;
        var source = FreeSource(place ?? Object);
        (source.Clip, source.Volume, source.IsLooping, source.Pitch) = (clip, volume * Loudness.Effects, isLoop, pitch);
        source.Placement = place == null ? 0f : 1f;
        source.Play();
        return source;
    }

    /// <summary>Makes a playing effect louder or softer, as a share of how loud the player wants effects.</summary>
    public static void SetVolume(AudioSource effect, float volume) => effect.Volume = Math.Clamp(volume, 0f, 1f) * Loudness.Effects;

    /// <summary>Starts an effect in the place of the loop of this number, which ends even if the new one can't be heard.</summary>
    public AudioSource? PlayAudioOnly(int id, string? clipName, float volume = 1f, bool isLoop = false)
    {
        RemoveAudioByid(id);
        var source = PlayAudio(clipName, volume, isLoop);
        if (source != null && isLoop)
            _numbered[id] = source;
        return source;
    }

    public void RemoveAudioByid(int id)
    {
        if (_numbered.Remove(id, out var source))
            source.Stop();
    }

    /// <summary>Ends every effect of this name, but for the loops with a number.</summary>
    public void StopAudio(string clipName)
    {
        if (_clips.TryGetValue(clipName, out var clip) && clip != null)
            StopAudio(clip);
    }

    public void StopAudio(AudioClip clip)
    {
        foreach (var source in _effects)
            if (source.Clip == clip && !_numbered.ContainsValue(source))
                source.Stop();
    }

    public void ClearSoundEffect()
    {
        _numbered.Clear();
        foreach (var source in _effects)
            source.Stop();
    }

    /// <summary>Takes the clips of new content from now on.</summary>
    public void Reset()
    {
        var music = _music.IsPlaying ? _music.Clip!.Name : null;
        ClearSoundEffect();
        _clipHolder.Destroy();
        _clipHolder = Object.AddChild("clips");
        _clips.Clear();
        if (music != null)
            PlayBackgroundMusic(_music.IsLooping, GetClip(music), _musicVolume);
    }

    /// <summary>Silences the music while somebody else, an advert say, has the speakers.</summary>
    public void LendSpeakers()
    {
        _areSpeakersLent = true;
        Mute();
    }

    /// <summary>Begins the music anew, softly, after somebody else had the speakers.</summary>
    public void ResetAudioSettings()
    {
        _areSpeakersLent = false;
        Mute();
        if (!_music.IsPlaying)
            return;
        _fade?.Stop();
        _music.Volume = 0f;
        _music.Play();
        _fade = Motion.Value(0f, 1f, FadeIn, share => _music.Volume = Loudness.Music * _musicVolume * share).Unscaled().Bind(this);
    }

    public void Pause() => Silence(true);

    public void Resume() => Silence(false);

    protected override void Init()
    {
        _music = Object.Add<AudioSource>(source => source.Volume = Loudness.Music);
        _clipHolder = Object.AddChild("clips");
        MainCtxEvtManager.AddEvtListener("pauseSound", Pause);
        MainCtxEvtManager.AddEvtListener("resumeSound", Resume);
        GameCtxEvtManager.AddEvtListener(BaseGameData.LOCAL_PREFERENCE_NOTIFY, OnPreferenceChanged);
    }

    protected override void OnDestroyed()
    {
        MainCtxEvtManager.RemoveEvtListener("pauseSound", Pause);
        MainCtxEvtManager.RemoveEvtListener("resumeSound", Resume);
        GameCtxEvtManager.RemoveEvtListener(BaseGameData.LOCAL_PREFERENCE_NOTIFY, OnPreferenceChanged);
    }

    // The player's settings may be read before the first sound is played.
    [StartHook]
    internal static void FollowPreference()
    {
        var volumes = Loudness;
        GameCtxEvtManager.AddEvtListener(BaseGameData.LOCAL_PREFERENCE_NOTIFY, data =>
            (volumes.Music, volumes.Effects) = ((float)((LocalPreferenceData)data!).MusicVolume, (float)((LocalPreferenceData)data).EffectVolume));
    }

    void OnPreferenceChanged(object? data)
    {
        _fade?.Stop();
        _music.Volume = Loudness.Music * _musicVolume;
        Mute();
    }

    void Silence(bool silent)
    {
        IsPause = silent;
        Mute();
    }

    void Mute()
    {
        _music.IsMuted = IsPause || _isMusicOff || _areSpeakersLent;
        foreach (var source in _effects)
            source.IsMuted = IsDeaf;
    }

    AudioSource? FindStarted(AudioClip clip)
    {
        foreach (var source in _effects)
            if (source.Clip == clip && source is { IsPlaying: true, IsLooping: false, Time: < AtOnce })
                return source;
        return null;
    }

    AudioSource FreeSource(SceneObject holder)
    {
        // Some may have gone with the scene in which they stood.
        _effects.RemoveAll(static source => source.IsMissing());
        foreach (var source in _effects)
            if (!source.IsPlaying && source.Object == holder && !_numbered.ContainsValue(source))
                return source;
        _effects.Add(holder.Add<AudioSource>());
        return _effects[^1];
    }

    sealed class Volumes
    {
        public float Music = 1f;
        public float Effects = 1f;
    }
}
