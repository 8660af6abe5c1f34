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
        var sources = SoundMgr.Instance.Object.GetAllInChildren<AudioSource>().Where(source => source.IsPlaying).ToArray();

        service.SetVolume("hum", 1.5f);
        Assert.Equal([1f, 0.5f], sources.Select(source => source.Volume));
        service.Stop("ding");
        Assert.Equal([true, true], sources.Select(source => source.IsPlaying));
        service.Stop("hum");
        Assert.Equal([false, true], sources.Select(source => source.IsPlaying));

        service.Play((SoundInfo?)null);
        service.PlayOneShot("nothing");
        Assert.True(app.RunUntil(() => log.Any(entry => entry.Text.Contains("Sound with id 'nothing' failed to load!"))));
        Assert.Contains(log, entry => entry.Text.Contains("Sound file is empty!"));
    }

    static SoundInfo Sound(string name, AudioClip clip, bool loops) => new() { Name = name, _clip = clip, _loop = loops, _volume = 0.5f };
}
