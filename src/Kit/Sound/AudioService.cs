using Runtime;

namespace Kit;

/// <summary>Plays the sounds of the kit's templates, by themselves or by their addresses, as loud as the player wants effects.</summary>
public sealed class AudioService
{
    readonly List<(string Name, AudioSource Source, AudioClip Clip)> _loops = [];
    SceneObject? _holder;

    public static AudioService Instance => App.Current.State<AudioService>();

    static SoundMgr Player => SoundMgr.Instance;

    /// <summary>Sounds with a place are heard from this object from now on.</summary>
    public void SetAudioSourcesHolder(SceneObject? holder) => _holder = holder ?? _holder;

    public async Task Play(string id)
    {
        if (await AddressablesService.LoadAssetAsync<SoundInfo>(id) is { } sound)
            Play(sound, id);
        else
            VireoLogger.LogError($"Sound with id '{id}' failed to load!");
    }

    public void Play(SoundInfo? soundInfo)
    {
        if (soundInfo.Exists())
            Play(soundInfo, soundInfo.Name);
        else
            VireoLogger.LogError("Sound file is empty!");
    }

    public void PlayOneShot(string id) => Play(id).Forget();

    public void PlayOneShot(SoundInfo? soundInfo) => Play(soundInfo);

    /// <summary>Ends the loops of this name; other sounds end by themselves.</summary>
    public void Stop(string id)
    {
        foreach (var source in LoopsOf(id))
            source.Stop();
        _loops.RemoveAll(loop => loop.Name == id);
    }

    public void Stop(SoundInfo soundInfo) => Stop(soundInfo.Name);

    public void SetVolume(string id, float volume)
    {
        foreach (var source in LoopsOf(id))
            SoundMgr.SetVolume(source, volume);
    }

    public void SetVolume(SoundInfo soundInfo, float volume) => SetVolume(soundInfo.Name, volume);

    /// <summary>Goes on when it plays already, as loud as it was.</summary>
    public void PlayMusic(AudioClip clip, float volume = 1f) => Player.PlayBackgroundMusic(isLoop: true, clip, volume);

    public void StopMusic() => Player.StopBackgroundMusic();

    void Play(SoundInfo sound, string name)
    {
        var place = sound.Is3D ? _holder.OrNull() ?? Player.Object : null;
        if (Player.PlayAudio(sound.Clip, sound.Volume, sound.Loop, place: place) is { } source && sound.Loop)
            _loops.Add((name, source, sound.Clip!));
    }

    // What was stopped by others may play something else by now.
    IEnumerable<AudioSource> LoopsOf(string name) =>
        _loops.Where(loop => loop.Name == name && loop.Source.Exists() && loop.Source.IsLooping && loop.Source.Clip == loop.Clip).Select(loop => loop.Source);
}
