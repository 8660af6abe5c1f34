namespace Engine;

/// <summary>
/// Everything that sounds at the moment, as one stream. An output device takes the samples from its own thread;
/// without a device nobody does, and the sources keep the same time all the same.
/// </summary>
public sealed class Mixer
{
    readonly Lock _lock = new();
    readonly List<Voice> _voices = [];

    /// <summary>The volume of everything.</summary>
    public float Volume { get; set; } = 1f;

    /// <summary>Set by the device that takes the samples.</summary>
    public bool HasOutput { get; set; }

    /// <summary>Fills in the next stereo samples, from -1 to 1.</summary>
    public void Fill(Span<float> output, int sampleRate)
    {
        output.Clear();
        lock (_lock)
        {
            for (var i = _voices.Count - 1; i >= 0; i--)
                if (!_voices[i].Mix(output, sampleRate))
                    _voices.RemoveAt(i);
        }
        foreach (ref var sample in output)
            sample = Math.Clamp(sample * Volume, -1f, 1f);
    }

    internal void Start(Voice voice)
    {
        if (!HasOutput)
            return;
        lock (_lock)
            _voices.Add(voice);
    }
}
