namespace Content;

/// <summary>What screws, plates and tools sound like: small, round and a little bit of toy.</summary>
static class ScrewSounds
{
    /// <summary>A soft blow, and the thread clicks while the screw turns.</summary>
    public static Sound IntoHole() =>
        Sound.Mix([Land(392) * 0.8f, .. new[] { 2100f, 2400, 2700, 3000 }.Select((pitch, i) => (Click(pitch) * (1 - i * 0.17f)).At(i * 0.038f))]);

    public static Sound IntoBox() => Land(523) + Click(2600) * 0.7f + (Instruments.Marimba(784) * 0.5f).At(0.045f);

    public static Sound IntoBasket() => Land(330) + (Instruments.Kalimba(659) * 0.3f).At(0.05f);

    /// <summary>Something firm holds the screw.</summary>
    public static Sound Stuck() => Knock(294) + (Knock(247) * 0.8f).At(0.085f);

    /// <summary>A hollow piece of plastic comes loose and clatters.</summary>
    public static Sound PlateFalls() => Sound.Mix(Knock(220), (Knock(277) * 0.5f).At(0.07f), (Knock(330) * 0.25f).At(0.115f));

    /// <summary>A link snaps, and the others run after it.</summary>
    public static Sound ChainBreaks() => Sound.Mix([
        Instruments.Metal(311) * 0.8f + Instruments.Noise(0.1f, 0.015f, 5).Band(_ => 2400, 0.8f),
        .. new[] { 1480f, 1870, 1320, 1660, 1250 }.Select((pitch, i) => (Instruments.Metal(pitch).Damp(0.05f) * (0.75f - i * 0.12f)).At(0.03f + i * 0.043f + i * i * 0.005f)),
    ]).LowPass(7000).Room(0.12f, 0.4f);

    public static Sound IceCracks()
    {
        var random = new Random(11);
        var shards = Enumerable.Range(0, 9).Select(i =>
            (Instruments.Bell(1400 + random.NextSingle() * 1700) * (0.1f + 0.12f * random.NextSingle())).Damp(0.09f).At(i * i * 0.006f));
        return Sound.Mix([.. shards, Instruments.Noise(0.25f, 0.035f, 8).Band(_ => 2300, 0.9f) * 0.9f, (Instruments.Noise(0.2f, 0.02f, 9).Band(_ => 3100, 1) * 0.6f).At(0.07f)])
            .LowPass(6500).Room(0.15f, 0.5f);
    }

    public static Sound Hammer() =>
        Instruments.Glide(190, 70, 0.18f) + Instruments.Marimba(262) * 0.6f + Instruments.Noise(0.2f, 0.025f, 4).LowPass(1800) * 0.9f
            + (Instruments.Noise(0.3f, 0.07f, 6).Band(_ => 1500, 1) * 0.25f).At(0.05f);

    static Sound Land(float pitch) =>
        Instruments.Marimba(pitch).Damp(0.12f) * 0.7f + Instruments.Glide(pitch * 0.7f, pitch * 0.4f, 0.07f) * 0.6f + Tick() * 0.5f;

    static Sound Knock(float pitch) =>
        Instruments.Marimba(pitch).Damp(0.06f) + Instruments.Marimba(pitch * 2.7f).Damp(0.03f) * 0.35f + Instruments.Noise(0.06f, 0.008f, seed: 5).Band(_ => 1300, 0.9f) * 0.9f;

    /// <summary>Metal on metal, too short for a tone.</summary>
    static Sound Click(float pitch) => Instruments.Metal(pitch).Damp(0.014f).LowPass(7500) * 0.5f;

    static Sound Tick() => Instruments.Noise(0.05f, 0.006f, seed: 1).Band(_ => 2600, 1.4f);
}
