namespace Runtime;

/// <summary>Plays the music and the effects, by the names of their clips or by the clips themselves.</summary>
public sealed class SoundMgr : SingletonSceneBehaviorAutoCreateNoDestroy<SoundMgr>
{
    const string AudioBundle = "Audio";

    readonly List<AudioSource> _players = [];
    readonly Dictionary<int, AudioSource> _loops = [];
    readonly Dictionary<string, AudioClip?> _clips = [];
    AudioSource _music = null!;
    bool _hasMusic = true;
    bool _hasEffects = true;

    /// <summary>Everything goes on unheard, and new effects are refused.</summary>
    public bool IsPause { get; private set; }

    /// <summary>Starts this music from its beginning, unless it plays already.</summary>
    public void PlayBackgroundMusic(bool isLoop, string clipName)
    {
        var clip = GetClip(clipName);
        if (_music.Clip == clip && _music.IsPlaying)
            return;
        (_music.Clip, _music.IsLooping) = (clip, isLoop);
        _music.Play();
    }

    public void StopBackgroundMusic() => _music.Clip = null;

    /// <summary>Lets the music be heard or not; it goes on all the same.</summary>
    public void SetBackgroundEffect(bool value)
    {
        _hasMusic = value;
        Mute();
    }

    public void SetSoundEffect(bool value)
    {
        _hasEffects = value;
        Mute();
    }

    /// <summary>The clip of this name; null, with a line in the log, when there is none.</summary>
    public AudioClip? GetClip(string clipName)
    {
        if (!_clips.TryGetValue(clipName, out var clip))
            _clips[clipName] = clip = AssetBundleManager.LoadResource<AudioClip>(AudioBundle, clipName);
        return clip;
    }

    public void PreloadMusic(string clipName) => GetClip(clipName);

    /// <summary>Plays an effect; null when effects are off or there is no such clip.</summary>
    public AudioSource? PlayAudio(string? clipName, float volume = 1f, bool isLoop = false) =>
        string.IsNullOrEmpty(clipName) ? null : PlayAudio(GetClip(clipName), volume, isLoop);

    public AudioSource? PlayAudio(AudioClip? clip, float volume = 1f, bool isLoop = false)
    {
        if (IsPause || !_hasEffects || clip == null)
            return null;
        var player = FreePlayer();
        (player.Clip, player.Volume, player.IsLooping) = (clip, volume, isLoop);
        player.Play();
        return player;
    }

    /// <summary>Plays an effect under a number, in the place of the loop that had it.</summary>
    public AudioSource? PlayAudioOnly(int id, string? clipName, float volume = 1f, bool isLoop = false)
    {
        RemoveAudioByid(id);
        var player = PlayAudio(clipName, volume, isLoop);
        if (player != null && isLoop)
            _loops[id] = player;
        return player;
    }

    public void RemoveAudioByid(int id)
    {
        if (_loops.Remove(id, out var player))
            player.Clip = null;
    }

    /// <summary>Ends every effect that plays this clip.</summary>
    public void StopAudio(string? clipName)
    {
        if (!string.IsNullOrEmpty(clipName))
            StopAudio(GetClip(clipName));
    }

    public void StopAudio(AudioClip? clip)
    {
        foreach (var player in _players)
            if (player.Clip == clip)
                player.Clip = null;
    }

    public void ClearSoundEffect()
    {
        _loops.Clear();
        foreach (var player in _players)
            player.Clip = null;
    }

    public void Pause()
    {
        IsPause = true;
        Mute();
    }

    public void Resume()
    {
        IsPause = false;
        Mute();
    }

    /// <summary>Looks for the clips anew, after other content came.</summary>
    public void Reset() => _clips.Clear();

    /// <summary>Starts the sound anew after something else, an advert say, had the device.</summary>
    public void ResetAudioSettings()
    {
        App.Current.State<Mixer>().Volume = 1f;
        if (_music.Clip != null)
            _music.Play();
    }

    protected override void Init()
    {
        _music = Object.AddChild("music").Add<AudioSource>();
        MainCtxEvtManager.AddEvtListener("pauseSound", Pause);
        MainCtxEvtManager.AddEvtListener("resumeSound", Resume);
    }

    protected override void OnDestroyed()
    {
        MainCtxEvtManager.RemoveEvtListener("pauseSound", Pause);
        MainCtxEvtManager.RemoveEvtListener("resumeSound", Resume);
    }

    AudioSource FreePlayer()
    {
        var player = _players.Find(static player => !player.IsPlaying);
        if (player == null)
            _players.Add(player = Object.AddChild("effect").Add<AudioSource>());
        return player;
    }

    void Mute()
    {
        _music.IsMuted = IsPause || !_hasMusic;
        foreach (var player in _players)
            player.IsMuted = IsPause || !_hasEffects;
    }
}
