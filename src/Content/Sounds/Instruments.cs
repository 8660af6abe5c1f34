namespace Content;

/// <summary>One played note or blow each. Pitches are in hertz; see <see cref="Notes"/>.</summary>
static class Instruments
{
    /// <summary>A part of a struck thing's sound: its pitch against the lowest, its volume and its ring in seconds.</summary>
    readonly record struct Partial(float Ratio, float Volume, float Ring);

    static readonly Partial[] Wood = [new(1, 1, 0.17f), new(3.93f, 0.2f, 0.06f), new(9.6f, 0.05f, 0.03f)];
    static readonly Partial[] Glass = [new(1, 1, 0.45f), new(2.01f, 0.18f, 0.3f), new(3, 0.12f, 0.16f), new(5.4f, 0.05f, 0.1f)];
    static readonly Partial[] Thumb = [new(1, 1, 0.35f), new(2, 0.25f, 0.2f), new(5.3f, 0.1f, 0.06f), new(8.2f, 0.03f, 0.03f)];
    static readonly Partial[] Sheet = [new(1, 1, 0.13f), new(1.53f, 0.7f, 0.1f), new(2.42f, 0.5f, 0.08f), new(3.6f, 0.3f, 0.08f), new(5.1f, 0.15f, 0.05f)];

    public static Sound Marimba(float pitch) => Struck(pitch, Wood);
    public static Sound Bell(float pitch) => Struck(pitch, Glass);
    public static Sound Kalimba(float pitch) => Struck(pitch, Thumb);
    public static Sound Metal(float pitch) => Struck(pitch, Sheet);

    /// <summary>A soft low string.</summary>
    public static Sound Bass(float pitch, float seconds) => Sound.Of(seconds + 0.15f, time =>
    {
        var phase = Math.Tau * pitch * time;
        return (Math.Sin(phase) + 0.35f * Math.Sin(phase * 2) * Math.Exp(-time * 4) + 0.1f * Math.Sin(phase * 3) * Math.Exp(-time * 8))
            * Held(time, seconds, 0.012f, 0.15f) * Math.Exp(-time * 1.1f);
    });

    /// <summary>A warm, slowly moving choir of tones.</summary>
    public static Sound Pad(float pitch, float seconds)
    {
        return Voice(1.003f).Pan(-0.5f) + Voice(0.997f).Pan(0.5f);

        Sound Voice(float detune) => Sound.Of(seconds + 0.9f, time =>
        {
            var phase = Math.Tau * pitch * detune * time;
            return (Math.Sin(phase) + 0.28f * Math.Sin(phase * 2) + 0.12f * Math.Sin(phase * 3)) * Held(time, seconds, 0.5f, 0.9f) * 0.5f;
        });
    }

    /// <summary>A tone whose pitch glides; it swells and dies softly.</summary>
    public static Sound Glide(float from, float to, float seconds)
    {
        // The phase is the sum of all pitches so far.
        var rate = Math.Log(to / from) / seconds;
        return Sound.Of(seconds, time =>
        {
            var phase = Math.Tau * from * (Math.Exp(rate * time) - 1) / rate;
            return (Math.Sin(phase) + 0.15f * Math.Sin(phase * 2)) * Math.Min(1, time / 0.004f) * Math.Pow(1 - time / seconds, 1.6f);
        });
    }

    /// <summary>A breath of noise with a short ring; the same seed gives the same one.</summary>
    public static Sound Noise(float seconds, float ring, int seed)
    {
        var random = new Random(seed);
        return Sound.Of(seconds, time => (random.NextSingle() * 2 - 1) * Math.Min(1, time / 0.001f) * Math.Exp(-time / ring));
    }

    static Sound Struck(float pitch, Partial[] partials)
    {
        // Low things ring longer than high ones.
        var stretch = MathF.Pow(440 / pitch, 0.4f);
        var audible = partials.Where(partial => partial.Ratio * pitch < 12000).ToArray();
        var length = partials[0].Ring * stretch * 5;
        return Sound.Of(length, time =>
        {
            var sum = 0.0;
            foreach (var (ratio, volume, ring) in audible)
                sum += Math.Sin(Math.Tau * pitch * ratio * time) * volume * Math.Exp(-time / (ring * stretch));
            return sum * Math.Min(1, time / 0.002) * Math.Min(1, (length - time) / 0.05);
        });
    }

    static double Held(double time, float seconds, float attack, float release) =>
        Math.Min(1, time / attack) * Math.Clamp(1 - (time - seconds) / release, 0, 1);
}
