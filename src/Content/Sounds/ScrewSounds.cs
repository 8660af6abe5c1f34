namespace Content;

/// <summary>What screws, plates and tools sound like: small, round and a little bit of toy.</summary>
static class ScrewSounds
{
    public static Sound IntoHole() => Land(392) + Instruments.Metal(1180) * 0.12f;

    public static Sound IntoBox() => Land(523) + (Instruments.Marimba(784) * 0.5f).At(0.045f);

    public static Sound IntoBasket() => Land(330) + (Instruments.Kalimba(659) * 0.3f).At(0.05f);

    public static Sound PlateFalls() =>
        (Instruments.Metal(208) + Instruments.Metal(311) * 0.5f + Instruments.Noise(0.2f, 0.03f, 5).LowPass(1400) * 0.8f
            + (Instruments.Metal(220) * 0.35f).At(0.13f)).LowPass(3200).Room(0.2f, 0.5f);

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

    static Sound Tick() => Instruments.Noise(0.05f, 0.006f, seed: 1).Band(_ => 2600, 1.4f);
}
