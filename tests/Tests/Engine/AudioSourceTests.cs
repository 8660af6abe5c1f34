/*
 * Checks how an AudioSource keeps its time and what the Mixer makes of it. The first test steps
 * the app and reads the state of the source. The others set HasOutput, call Fill by hand in place
 * of a sound device and look at the samples. Their clips come from Tone, whose constant samples
 * make the output level equal to the volume. A change of volume glides in over one buffer, so they
 * often discard one before they measure.
 */
namespace Tests;

public class AudioSourceTests
{
    [Fact]
    public void A_sound_ends_when_its_clip_would_have_ended_whatever_the_time_scale()
    {
        using var app = TestApp.New();
        // With the clock at a standstill, progress can only come from time that is not scaled.
        app.Clock.Scale = 0;
        var source = new SceneObject("source").Add<AudioSource>(s => (s._clip, s._playsWhenEnabled) = (Tone(0.5f), true));

        app.Run(0.3f);
        Assert.True(source.IsPlaying);
        Assert.Equal(0.3f, source.Time, 0.001f);
        source.Pause();
        app.Run(1f);
        source.Resume();
        // After 0.3 of 0.5 seconds, 0.2 are left, which take 0.1 at double pitch. The source must
        // therefore still play after 0.08 and have ended after 0.13.
        source.Pitch = 2f;
        app.Run(0.08f);
        Assert.True(source.IsPlaying);
        app.Run(0.05f);
        Assert.False(source.IsPlaying);

        source.IsLooping = true;
        source.Play();
        app.Run(5.1f);
        Assert.True(source.IsPlaying);
        // At double pitch 5.1 seconds cover 10.2 seconds of clip: twenty rounds of 0.5 and 0.2
        // into the next.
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
        // A buffer holds 512 stereo frames and the clip about 441, so it ended within the first
        // one.
        Assert.Equal(0f, Loudest());

        source.IsLooping = true;
        source.Play();
        Assert.Equal(0.5f, Loudest(), 0.01f);
        Assert.Equal(0.5f, Loudest(), 0.01f);
        source.IsMuted = true;
        // This buffer still carries the glide down to silence, so its level is not checked.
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

    [Fact]
    public void Music_that_began_before_the_device_opened_is_heard()
    {
        using var app = TestApp.New();
        var mixer = app.State<Mixer>();
        Play(0.5f, isLooping: true);
        Play(0.2f, isLooping: true).Stop();
        Play(0.1f, isLooping: false);

        mixer.HasOutput = true;
        var output = new float[1024];
        mixer.Fill(output, 44100);
        mixer.Fill(output, 44100);
        // The looping source alone may be heard. The stopped one would add 0.2 and the short one
        // 0.1, whose clip of 4410 frames would not be over yet after these 1024.
        Assert.Equal(0.5f, output[^1], 0.01f);

        static AudioSource Play(float volume, bool isLooping) => new SceneObject("source")
            .Add<AudioSource>(s => (s._clip, s._volume, s._isLooping, s._playsWhenEnabled) = (Tone(0.1f), volume, isLooping, true));
    }

    [Fact]
    public void A_paused_program_is_silent_and_its_sounds_go_on_where_they_were()
    {
        using var app = TestApp.New();
        var mixer = app.State<Mixer>();
        mixer.HasOutput = true;
        new SceneObject("source").Add<AudioSource>(s => (s._clip, s._volume, s._playsWhenEnabled) = (Tone(0.1f), 0.5f, true));
        Assert.Equal(0.5f, Last(), 0.01f);

        app.SetPaused(true);
        Last();
        // Twenty buffers are 10240 frames, more than the 4410 of the clip. Had it gone on during
        // the pause, nothing would be left to hear afterwards.
        for (var i = 0; i < 20; i++)
            Assert.Equal(0f, Last());
        app.SetPaused(false);
        Last();
        Assert.Equal(0.5f, Last(), 0.01f);

        float Last()
        {
            var output = new float[1024];
            mixer.Fill(output, 44100);
            return output[^1];
        }
    }

    [Fact]
    public void A_placed_sound_is_quieter_from_afar_and_comes_from_its_side()
    {
        using var app = TestApp.New();
        var mixer = app.State<Mixer>();
        mixer.HasOutput = true;
        new SceneObject("camera").Add<Camera>();
        var source = new SceneObject("source").Add<AudioSource>(s => (s._clip, s._volume, s._isLooping, s._placement) = (Tone(0.01f), 0.5f, true, 1f));

        source.Play();
        var near = Heard();
        Assert.Equal((0.5f, 0.5f), near);
        // Moves the source to the right of the camera, which stays at the origin, so the right
        // channel must be the louder one.
        source.Transform.Position = new(30, 0, 0);
        app.Step();
        var (left, right) = Heard();
        Assert.Equal(0.25f, right, 0.01f);
        Assert.InRange(left, 0.05f, 0.15f);
        source.Placement = 0f;
        Assert.Equal((0.5f, 0.5f), Heard());

        (float, float) Heard()
        {
            // The volume glides there during the first.
            var output = new float[1024];
            mixer.Fill(output, 44100);
            mixer.Fill(output, 44100);
            return (output[^2], output[^1]);
        }
    }

    static AudioClip Tone(float seconds)
    {
        var samples = new short[(int)(seconds * 44100)];
        Array.Fill(samples, short.MaxValue);
        return AudioClip.Of("tone", 44100, 1, samples);
    }
}
