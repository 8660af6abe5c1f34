/*
 * Builds each sound anew on every call by layering notes, scaled with * and delayed with At, and
 * shaping the sum with Damp, Shape or Room. The seeds of the noise are fixed, so a recipe gives
 * the same samples each time. Only the volumes of the layers against each other matter, since
 * ToEffect scales the finished sound to a wanted loudness.
 */
namespace Content;

/// <summary>Buttons, windows and rewards.</summary>
static class InterfaceSounds
{
    public static Sound SoftClick() => Instruments.Glide(520, 780, 0.075f) + Instruments.Marimba(523).Damp(0.05f) * 0.25f;
    public static Sound Click() => Instruments.Glide(760, 560, 0.06f) + Instruments.Marimba(659).Damp(0.05f) * 0.3f;
    public static Sound ShortClick() => Instruments.Glide(620, 900, 0.05f);

    /// <summary>
    /// Damp comes before At, for it counts from the start of the whole sound: after At, the note at
    /// 0.09 s would begin at exp(-1.5), about 0.22 of its volume.
    /// </summary>
    public static Sound Popup() => Instruments.Glide(300, 640, 0.13f) + (Instruments.Marimba(784).Damp(0.06f) * 0.25f).At(0.09f);

    public static Sound Swoosh() =>
        Instruments.Noise(0.42f, 5, 2).Band(time => 500 + 1700 * MathF.Sin(MathF.PI * Math.Min(1, time / 0.42f)), 1.1f)
            .Shape(time => MathF.Pow(MathF.Sin(MathF.PI * Math.Min(1, time / 0.42f)), 2));

    /// <summary>
    /// Room comes after Damp, so that its tail isn't damped too.
    /// </summary>
    public static Sound Tip() => Notes.Play("E5 . A5", 0.075f, Instruments.Bell).Damp(0.3f).Room(0.2f);

    public static Sound Coin() => Notes.Play("B5 E6", 0.07f, pitch => Instruments.Bell(pitch) + Instruments.Metal(pitch * 3.1f) * 0.15f).Damp(0.2f);

    public static Sound ManyCoins()
    {
        string[] pitches = ["B5", "E6", "C6", "G5", "E6", "A5", "D6", "B5", "G5", "E6"];
        // The tenth note, i = 9, has volume 0.395 and starts at 0.558 s.
        return Sound.Mix([.. pitches.Select((pitch, i) =>
            (Instruments.Bell(Notes.Pitch(pitch)) * (0.8f - i * 0.045f)).Pan(i % 2 == 0 ? -0.2f : 0.2f).At(i * 0.062f))]).Room(0.15f);
    }

    public static Sound Star() => (Notes.Play("G5 C6 E6", 0.06f, Instruments.Bell) + Instruments.Glide(500, 1000, 0.15f) * 0.2f).Room(0.25f);

    /// <summary>Rubber on paper, and the table below it.</summary>
    public static Sound Stamp() =>
        Instruments.Glide(150, 62, 0.16f) + Instruments.Marimba(196).Damp(0.09f) * 0.5f + Instruments.Noise(0.16f, 0.022f, 3).LowPass(1500) * 0.8f;

    public static Sound Reward() =>
        (Notes.Play("C5 E5 G5 B5 C6", 0.08f, Instruments.Bell) + (Notes.Chord("C4 G4 E5", Instruments.Kalimba) * 0.6f).At(0.32f)).Room(0.3f, 1.1f);

    /// <summary>
    /// The bright chords enter with the last note, C6: step 7 × 0.11 = 0.77 s. Another step length
    /// has to move them too.
    /// </summary>
    public static Sound Win() =>
        (Notes.Play("G4 C5 E5 G5 . E5 G5 C6", 0.11f, pitch => Instruments.Marimba(pitch) + Instruments.Bell(pitch) * 0.4f)
            + (Notes.Chord("C4 E4 G4 C5", Instruments.Kalimba) * 0.5f + Notes.Chord("E5 G5 C6", Instruments.Bell) * 0.4f).At(0.77f)
            + (Notes.Chord("C4 E4 G4", pitch => Instruments.Pad(pitch, 0.9f)) * 0.25f).At(0.4f)).Room(0.3f, 1.2f);

    public static Sound Loss() =>
        (Notes.Play("E4 . D4 . C4 . . A3", 0.12f, pitch => Instruments.Marimba(pitch) + Instruments.Kalimba(pitch) * 0.4f)
            + (Notes.Chord("A2 C4 E4", pitch => Instruments.Pad(pitch, 0.6f)) * 0.3f).At(0.6f)).LowPass(3500).Room(0.3f, 1.1f);
}
