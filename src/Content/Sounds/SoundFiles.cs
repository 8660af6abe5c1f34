/*
 * Writes each clip of the catalogue as a WAV file, a header of 44 bytes and then the 16-bit
 * samples in the clip's own order, replacing a file of the same name.
 */
namespace Content;

/// <summary>Writes the sounds as files that any player opens, to listen to them without starting the game.</summary>
static class SoundFiles
{
    public static void Write(string folder)
    {
        Directory.CreateDirectory(folder);
        foreach (var name in Sounds.All.Names)
            Write(Path.Combine(folder, name + ".wav"), Sounds.All[name]);
    }

    static void Write(string path, AudioClip clip)
    {
        const int BytesInSample = 2;
        var size = clip.Samples.Length * BytesInSample;
        using var file = new BinaryWriter(File.Create(path));
        file.Write("RIFF"u8);
        // Counts the bytes after this number: the other 36 of the header, and the samples.
        file.Write(36 + size);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        // 1 stands for uncompressed samples. The casts matter, since the type decides whether two
        // or four bytes are written.
        file.Write((short)1);
        file.Write((short)clip.Channels);
        file.Write(clip.SampleRate);
        file.Write(clip.SampleRate * clip.Channels * BytesInSample);
        file.Write((short)(clip.Channels * BytesInSample));
        file.Write((short)(BytesInSample * 8));
        file.Write("data"u8);
        file.Write(size);
        foreach (var sample in clip.Samples)
            file.Write(sample);
    }
}
