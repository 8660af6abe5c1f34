/*
 * Holds a sound's samples with the rate and channel count needed to read them; a source takes its
 * length from here, a voice its samples.
 */
namespace Engine;

/// <summary>A sound: 16-bit samples, channels interleaved.</summary>
public sealed class AudioClip : Asset
{
    [Authored] internal int _sampleRate = 44100;
    [Authored] internal int _channels = 1;
    /// <summary>
    /// With two channels, frame 3 has its left sample at index 6 and its right one at 7.
    /// </summary>
    [Authored] internal short[] _samples = [];

    public int SampleRate => _sampleRate;
    public int Channels => _channels;
    public ReadOnlySpan<short> Samples => _samples;

    /// <summary>Length in seconds.</summary>
    public float Length => _samples.Length / (float)(_sampleRate * _channels);

    public static AudioClip Of(string name, int sampleRate, int channels, short[] samples) =>
        new() { Name = name, _sampleRate = sampleRate, _channels = channels, _samples = samples };
}
