/*
 * Checks AudioService by looking at the audio sources it sets playing, either under SoundMgr or on
 * a holder object. Loops, single sounds and music follow different rules for stopping and volume,
 * so each test plays one kind beside another or changes the settings in between. Clips are silent
 * samples at 1000 per second, so 500 of them last half a second.
 */
using Kit;
using Runtime;

namespace Tests;

public class AudioServiceTests
{
    [Fact]
    public void Loops_play_until_they_are_stopped_by_name_and_other_sounds_to_their_end()
    {
        using var app = TestApp.New(out var log);
        var clip = AudioClip.Of("clip", 1000, 1, new short[500]);
        var (hum, ding) = (Sound("hum", clip, loops: true), Sound("ding", clip, loops: false));
        var service = AudioService.Instance;
        service.Play(hum);
        service.Play(ding);
        // Turned into an array now, because a later query for playing sources would lose those
        // that have been stopped.
        var sources = SoundMgr.Instance.Object.GetAllInChildren<AudioSource>().Where(source => source.IsPlaying).ToArray();

        service.SetVolume("hum", 1.5f);
        // The volume 1.5 is cut to 1, and the other sound keeps its 0.5.
        Assert.Equal([1f, 0.5f], sources.Select(source => source.Volume));
        // Stopping by name works on loops only; a sound that plays once goes on to its end.
        service.Stop("ding");
        Assert.Equal([true, true], sources.Select(source => source.IsPlaying));
        service.Stop("hum");
        Assert.Equal([false, true], sources.Select(source => source.IsPlaying));

        service.Play((SoundInfo?)null);
        service.PlayOneShot("nothing");
        // Loading by name takes some frames, so the failure shows up in the log later and not as
        // an exception.
        Assert.True(app.RunUntil(() => log.Any(entry => entry.Text.Contains("Sound with id 'nothing' failed to load!"))));
        Assert.Contains(log, entry => entry.Text.Contains("Sound file is empty!"));
    }

    [Fact]
    public void A_sound_with_a_place_is_heard_from_its_holder_as_long_as_that_is_there()
    {
        using var app = TestApp.New();
        var (clip, holder) = (AudioClip.Of("clip", 1000, 1, new short[500]), new SceneObject("radio"));
        var (near, everywhere) = (Sound("near", clip, loops: true), Sound("everywhere", clip, loops: true));
        near._is3D = true;
        AudioService.Instance.SetAudioSourcesHolder(holder);

        AudioService.Instance.Play(near);
        AudioService.Instance.Play(everywhere);
        Assert.Equal([("radio", 1f), (SoundMgr.Instance.Name, 0f)], Playing());
        holder.DestroyNow();
        AudioService.Instance.Play(near);
        // Without the holder, the sound with a place moves to SoundMgr but keeps its placement of
        // 1. The source on the radio went with it.
        Assert.Equal([(SoundMgr.Instance.Name, 0f), (SoundMgr.Instance.Name, 1f)], Playing());

        (string, float)[] Playing() => [.. app.Scenes.FindAll<AudioSource>().Where(source => source.IsPlaying).Select(source => (source.Name, source.Placement)).OrderByDescending(source => source.Name == "radio").ThenBy(source => source.Placement)];
    }

    [Fact]
    public void Music_keeps_its_share_of_the_volume_that_the_player_wants()
    {
        using var app = TestApp.New();
        var (first, second) = (AudioClip.Of("first", 1000, 1, new short[5000]), AudioClip.Of("second", 1000, 1, new short[5000]));
        AudioService.Instance.PlayMusic(first, 0.5f);
        // The same clip is already playing, so this call changes nothing, not even the volume.
        AudioService.Instance.PlayMusic(first, 1f);
        var music = SoundMgr.Instance.Object.GetAllInChildren<AudioSource>().Single(source => source.IsPlaying);
        Assert.Equal(0.5f, music.Volume);

        GameCtxEvtManager.PubEvt(BaseGameData.LOCAL_PREFERENCE_NOTIFY, new LocalPreferenceData { MusicVolume = 0.5, EffectVolume = 1 });
        // The clip's own 0.5 times the player's 0.5 gives 0.25. The next clip starts at full
        // volume and so ends at 0.5.
        Assert.Equal(0.25f, music.Volume);
        AudioService.Instance.PlayMusic(second);
        Assert.Equal(0.5f, music.Volume);
    }

    static SoundInfo Sound(string name, AudioClip clip, bool loops) => new() { Name = name, _clip = clip, _loop = loops, _volume = 0.5f };
}
