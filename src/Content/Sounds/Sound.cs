namespace Content;

/// <summary>
/// A sound in the making: two channels of samples that can be mixed (+), placed in time and filtered.
/// Every step gives a new sound.
/// </summary>
public sealed class Sound
{
    public const int Rate = 44100;

    readonly float[] _left;
    readonly float[] _right;

    /// <summary>Samples of silence before the first one; kept as a number, for a tune is made of hundreds of late notes.</summary>
    readonly int _start;

    Sound(float[] left, float[] right, int start = 0) => (_left, _right, _start) = (left, right, start);

    int End => _start + _left.Length;

    /// <summary>One value for each moment, given in seconds.</summary>
    public static Sound Of(float seconds, Func<double, double> value)
    {
        var samples = new float[(int)(seconds * Rate)];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (float)value(i / (double)Rate);
        return new(samples, samples);
    }

    public static Sound operator +(Sound a, Sound b) => Mix(a, b);
    public static Sound operator *(Sound sound, float volume) =>
        new(Array.ConvertAll(sound._left, sample => sample * volume), Array.ConvertAll(sound._right, sample => sample * volume), sound._start);

    public static Sound Mix(params IReadOnlyCollection<Sound> sounds)
    {
        var length = sounds.Max(sound => sound.End);
        var (left, right) = (new float[length], new float[length]);
        foreach (var sound in sounds)
            for (var i = 0; i < sound._left.Length; i++)
            {
                left[sound._start + i] += sound._left[i];
                right[sound._start + i] += sound._right[i];
            }
        return new(left, right);
    }

    /// <summary>Starts later.</summary>
    public Sound At(float seconds) => new(_left, _right, _start + (int)(seconds * Rate));

    /// <summary>−1 is left, 1 is right.</summary>
    public Sound Pan(float side) => new(
        Array.ConvertAll(_left, sample => sample * Math.Min(1, 1 - side)), Array.ConvertAll(_right, sample => sample * Math.Min(1, 1 + side)), _start);

    /// <summary>Follows a volume that changes with time.</summary>
    public Sound Shape(Func<float, float> volume) => Filter(channel =>
    {
        var result = new float[channel.Length];
        for (var i = 0; i < result.Length; i++)
            result[i] = channel[i] * volume(i / (float)Rate);
        return result;
    });

    /// <summary>A hand on the string: the sound dies within about three times this long.</summary>
    public Sound Damp(float seconds) => Shape(time => MathF.Exp(-time / seconds));

    public Sound LowPass(float frequency) => Filter(channel => Filters.LowPass(channel, _ => frequency));

    /// <summary>Keeps what lies around a frequency that may change with time; a higher focus keeps less.</summary>
    public Sound Band(Func<float, float> frequency, float focus) => Filter(channel => Filters.Band(channel, frequency, focus));

    /// <summary>Adds the echo of a small, soft room.</summary>
    public Sound Room(float amount, float seconds = 0.8f) =>
        Mix(this, new Sound(Reverb.Tail(_left, seconds, 0), Reverb.Tail(_right, seconds, 23), _start) * amount);

    /// <summary>
    /// Cuts the sound to a loop. What rings on past its end sounds at its start, so that the loop joins without a gap.
    /// </summary>
    public Sound Loop(float seconds)
    {
        var length = (int)(seconds * Rate);
        return Filter(channel =>
        {
            var result = new float[length];
            for (var i = 0; i < channel.Length; i++)
                result[i % length] += channel[i];
            return result;
        });
    }

    /// <summary>A short sound in one channel, heard as loud as this; see <see cref="Loudness"/>.</summary>
    public AudioClip ToEffect(string name, float loudness)
    {
        var both = Mix(this);
        var samples = both._left.Zip(both._right, (left, right) => left + right).ToArray();
        var silence = samples.Max(Math.Abs) * 0.003f;
        var end = Array.FindLastIndex(samples, sample => Math.Abs(sample) > silence) + 1;
        Array.Resize(ref samples, end);
        FadeOut(samples);
        return AudioClip.Of(name, Rate, 1, Rounded(samples, loudness - Loudness.OfEffect(samples)));
    }

    /// <summary>Music in two channels at half the rate; it has no high tones that would miss the rest.</summary>
    public AudioClip ToMusic(string name, float loudness)
    {
        var samples = new float[_left.Length / 2 * 2];
        for (var i = 0; i < samples.Length; i += 2)
            (samples[i], samples[i + 1]) = (_left[i], _right[i]);
        return AudioClip.Of(name, Rate / 2, 2, Rounded(samples, loudness - Loudness.OfMusic(_left, _right)));
    }

    static void FadeOut(float[] samples)
    {
        var length = Math.Min(samples.Length, Rate / 50);
        for (var i = 0; i < length; i++)
            samples[^(i + 1)] *= i / (float)length;
    }

    static short[] Rounded(float[] samples, float decibelsLouder)
    {
        var scale = MathF.Pow(10, decibelsLouder / 20) * short.MaxValue;
        return Array.ConvertAll(samples, sample => (short)MathF.Round(sample * scale));
    }

    Sound Filter(Func<float[], float[]> change)
    {
        if (_start > 0)
            return Mix(this).Filter(change);
        var left = change(_left);
        return new(left, ReferenceEquals(_left, _right) ? left : change(_right));
    }
}
