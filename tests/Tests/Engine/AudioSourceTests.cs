namespace Tests;

public class AudioSourceTests
{
    [Fact]
    public void A_sound_ends_when_its_clip_would_have_ended_whatever_the_time_scale()
    {
        using var app = TestApp.New();
        app.Clock.Scale = 0;
        var source = new SceneObject("source").Add<AudioSource>(s => (s._clip, s._playsWhenEnabled) = (Tone(0.5f), true));

        app.Run(0.3f);
        Assert.True(source.IsPlaying);
        Assert.Equal(0.3f, source.Time, 0.001f);
        source.Pause();
        app.Run(1f);
        source.Resume();
        source.Pitch = 2f;
        app.Run(0.08f);
        Assert.True(source.IsPlaying);
        app.Run(0.05f);
        Assert.False(source.IsPlaying);

        source.IsLooping = true;
        source.Play();
        app.Run(5.1f);
        Assert.True(source.IsPlaying);
        Assert.Equal(0.2f, source.Time, 0.01f);
        source.Object.SetActive(false);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void The_mixer_plays_what_the_sources_say()
    {
        using var app = TestApp.New();
        var mixer = app.State<Mixer>();
        mixer.HasOutput = true;
        var source = new SceneObject("source").Add<AudioSource>(s => (s._clip, s._volume) = (Tone(0.01f), 0.5f));

        source.Play();
        Assert.Equal(0.5f, Loudest(), 0.01f);
        Assert.Equal(0f, Loudest());

        source.IsLooping = true;
        source.Play();
        source.PlayOnce(Tone(0.01f), 0.5f);
        Assert.Equal(0.75f, Loudest(), 0.01f);
        Assert.Equal(0.5f, Loudest(), 0.01f);
        source.IsMuted = true;
        Loudest();
        Assert.Equal(0f, Loudest());
        source.IsMuted = false;
        Loudest();
        source.Stop();
        Loudest();
        Assert.Equal(0f, Loudest());

        float Loudest()
        {
            var output = new float[1024];
            mixer.Fill(output, 44100);
            return output.Max();
        }
    }

    static AudioClip Tone(float seconds)
    {
        var samples = new short[(int)(seconds * 44100)];
        Array.Fill(samples, short.MaxValue);
        return AudioClip.Of("tone", 44100, 1, samples);
    }
}
