/*
 * Renders the background tune as one loop of 32 bars. Written melodies and figures worked out from
 * a string of chords share a grid of eight steps a bar; Finish mixes them, adds room, filters them
 * and cuts the loop. The harmony string sets the length, so each figure needs eight words, and the
 * melodies as many bars as the half they play over.
 */
namespace Content;

/// <summary>The tune that plays for hours: calm, and without a place where one hears it start again.</summary>
static class Music
{
    /// <summary>The bass and the three notes above it.</summary>
    static readonly Dictionary<string, string[]> Chords = new()
    {
        ["C"] = ["C3", "C4", "E4", "G4"], ["Dm"] = ["D3", "D4", "F4", "A4"], ["Em"] = ["E3", "B3", "E4", "G4"],
        ["F"] = ["F2", "C4", "F4", "A4"], ["G"] = ["G2", "B3", "D4", "G4"], ["Am"] = ["A2", "C4", "E4", "A4"],
    };

    /// <summary>A lively half and a quiet one, each of sixteen bars.</summary>
    public static Sound Board()
    {
        // In seconds: a bar of eight steps lasts 2.592 s, the whole loop 82.944 s.
        const float Step = 0.324f;
        const string Lively = "C Am F G | C Am Dm G | F G Em Am | F C Dm G";
        const string Quiet = "Am F C G | Am F C Em | Dm G Em Am | F C Dm G";
        const string Harmony = Lively + " | " + Quiet;
        // Plays over the lively half. Time is counted in words and the bar lines are dropped, so
        // one word too few or too many shifts all later notes against the chords.
        var melody = Notes.Play("""
            E5 . G5 . E5 . D5 C5 | E5 . . . C5 . D5 .  | C5 . A4 . C5 . F5 . | D5 . . . . . G4 A4
            C5 . E5 . G5 . E5 .  | A5 . G5 . E5 . C5 . | D5 . F5 . E5 . D5 . | B4 . D5 . G4 . . .
            A5 . . F5 . . A5 .   | B5 . A5 . G5 . . .  | G5 . . E5 . . G5 .  | A5 . G5 . E5 . . .
            F5 . E5 . D5 . C5 .  | E5 . . . G4 . C5 .  | D5 . E5 . F5 . A5 . | G5 . . . . . D5 .
            """, Step, pitch => Instruments.Marimba(pitch) * 0.8f + Instruments.Bell(pitch) * 0.16f);
        var answer = Notes.Play("""
            A4 . . C5 . . E5 .   | F5 . E5 . C5 . . .  | G4 . . C5 . . E5 .  | D5 . . . B4 . . .
            A4 . . C5 . . E5 .   | A5 . G5 . F5 . . .  | E5 . . G5 . . E5 .  | B4 . . . G4 . . .
            F5 . E5 . D5 . A4 .  | B4 . D5 . G5 . . .  | G5 . . E5 . . B4 .  | C5 . E5 . A4 . . .
            A4 . C5 . F5 . . .   | E5 . . . C5 . G4 .  | D5 . F5 . A5 . F5 . | G5 . . . B4 . D5 .
            """, Step, pitch => Instruments.Kalimba(pitch) * 0.5f + Instruments.Bell(pitch) * 0.12f);
        // The answer waits for sixteen bars, 41.472 s, and the two parts that get only Lively are
        // silent from there on. Those two ignore the pitch: their 0 just marks when to strike.
        return Finish(Harmony, Step,
            melody, answer.At(Seconds(Lively, Step)),
            Accompany(Harmony, "1 3 2 3 1 3 2 3", Step, Instruments.Kalimba).Pan(-0.35f) * 0.18f,
            Accompany(Harmony, "0 . . 0 0 . . .", Step, pitch => Instruments.Bass(pitch, Step * 2.5f)) * 0.42f,
            Carpet(Harmony, Step) * 0.07f,
            Accompany(Lively, ". 0 . 0 . 0 . 0", Step, _ => Instruments.Noise(0.09f, 0.02f, seed: 3).Band(_ => 5200, 1.2f)).Pan(0.4f) * 0.035f,
            Accompany(Lively, ". . 0 . . . 0 .", Step, _ => Instruments.Marimba(196)) * 0.1f);
    }

    static float Seconds(string harmony, float step) => Notes.Words(harmony).Count() * 8 * step;

    /// <summary>
    /// Loop comes last, so that the tail of the room is folded onto the start as well. The low
    /// passes must cut high tones hard, because ToMusic keeps every second sample, and what lies
    /// above 11025 Hz would come back as false lower tones.
    /// </summary>
    static Sound Finish(string harmony, float step, params Sound[] voices) =>
        Sound.Mix(voices).Room(0.22f, 1.3f).LowPass(7000).LowPass(8500).Loop(Seconds(harmony, step));

    /// <summary>Repeats a figure in every bar; its numbers pick notes of the bar's chord, 0 the bass.</summary>
    static Sound Accompany(string harmony, string figure, float step, Func<float, Sound> instrument) =>
        Notes.Play(string.Join(' ', Notes.Words(harmony).SelectMany(chord =>
            Notes.Words(figure).Select(word => word == "." ? word : Chords[chord][word[0] - '0']))), step, instrument);

    /// <summary>
    /// Holds the three upper notes of each chord for a bar. In a bar of C, the first pass plays C4
    /// and seven rests. A pad fades for 0.9 s past its bar, so neighbouring chords overlap.
    /// </summary>
    static Sound Carpet(string harmony, float step) => Sound.Mix([.. new[] { "1", "2", "3" }.Select(note =>
        Accompany(harmony, note + " . . . . . . .", step, pitch => Instruments.Pad(pitch, step * 8)))]);
}
