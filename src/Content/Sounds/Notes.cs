using System.Globalization;

namespace Content;

/// <summary>Reads melodies written as text, a word a step: "C4 E4 . G#4" is two notes, a rest and a third note. Bars (|) are for the eye.</summary>
static class Notes
{
    public static Sound Play(string melody, float step, Func<float, Sound> instrument) =>
        Sound.Mix([.. Words(melody).Index().Where(word => word.Item != ".").GroupBy(word => word.Item).SelectMany(notes =>
        {
            var sound = instrument(Pitch(notes.Key));
            return notes.Select(note => sound.At(note.Index * step));
        })]);

    public static Sound Chord(string notes, Func<float, Sound> instrument) => Play(notes, 0, instrument);

    /// <summary>The frequency of a note such as "A4" (440) or "F#3".</summary>
    public static float Pitch(string name)
    {
        var key = "C D EF G A B".IndexOf(name[0]) + (name[1] == '#' ? 1 : 0);
        var octave = int.Parse(name.AsSpan(name.Length - 1), CultureInfo.InvariantCulture);
        return 440 * MathF.Pow(2, (key - 9) / 12f + octave - 4);
    }

    public static IEnumerable<string> Words(string text) =>
        text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Where(word => word != "|");
}
