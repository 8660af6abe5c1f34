/*
 * Checks the samples of the clips themselves, without playing them: the music must loop smoothly,
 * and effects must start and stop quietly.
 */
using Content;

namespace Tests;

public class SoundTests
{
    [Fact]
    public void The_music_starts_again_without_a_click()
    {
        using var app = TestApp.New();
        var clip = Art.Clip("bg");
        for (var channel = 0; channel < clip.Channels; channel++)
        {
            var largestStep = 0;
            // Channels are interleaved, so the previous sample of the same channel lies
            // clip.Channels back.
            for (var i = clip.Channels + channel; i < clip.Samples.Length; i += clip.Channels)
                largestStep = Math.Max(largestStep, Math.Abs(clip.Samples[i] - clip.Samples[i - clip.Channels]));
            // The last frame holds one sample per channel: in stereo, channel 0 is at ^2 and
            // channel 1 at ^1.
            var join = Math.Abs(clip.Samples[channel] - clip.Samples[^(clip.Channels - channel)]);
            Assert.InRange(join, 0, largestStep / 2);
        }
    }

    [Fact]
    public void Effects_begin_and_end_in_silence_and_stay_below_the_limit()
    {
        using var app = TestApp.New();
        foreach (var clip in Content.Sounds.All.Names.Where(name => !name.StartsWith("bg", StringComparison.Ordinal)).Select(Art.Clip))
        {
            var samples = clip.Samples.ToArray();
            // The cast to int matters, because Math.Abs throws on the lowest short.
            Assert.True(Math.Abs((int)samples[0]) < 400 && Math.Abs((int)samples[^1]) < 50, $"{clip.Name} clicks.");
            Assert.InRange(samples.Max(sample => Math.Abs((int)sample)), 6000, 26000);
            Assert.InRange(clip.Length, 0.03f, 5);
        }
    }
}
