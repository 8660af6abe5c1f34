namespace Engine;

/// <summary>
/// Everything that sounds at the moment, as one stream. An output device takes the samples from its own thread;
/// without a device nobody does, and the sources keep the same time all the same.
/// </summary>
public sealed class Mixer
{
    readonly App _app = App.Current;
    readonly Lock _lock = new();
    readonly List<Voice> _voices = [];
    float _heard = 1f;

    /// <summary>The volume of everything.</summary>
    public float Volume { get; set; } = 1f;

    /// <summary>Set by the device that takes the samples.</summary>
    public bool HasOutput { get; set; }

    /// <summary>
    /// Fills in the next stereo samples, from -1 to 1. A paused application is silent; afterwards everything goes on
    /// where it was.
    /// </summary>
    public void Fill(Span<float> output, int sampleRate)
    {
        output.Clear();
        var isPaused = _app.IsPaused;
        if (isPaused && _heard == 0f)
            return;
        lock (_lock)
        {
            for (var i = _voices.Count - 1; i >= 0; i--)
                if (!_voices[i].Mix(output, sampleRate))
                    _voices.RemoveAt(i);
        }
        // Within these samples, since a leap is heard as a click.
        var wanted = isPaused ? 0f : Volume;
        var slope = (wanted - _heard) / output.Length;
        foreach (ref var sample in output)
            sample = Soften(sample * (_heard += slope));
        _heard = wanted;
    }

    internal void Start(Voice voice)
    {
        lock (_lock)
        {
            // The device may open after the music has begun. Whatever is short would be over by then.
            if (!HasOutput)
                _voices.RemoveAll(static voice => voice.IsStopped);
            if (HasOutput || voice.IsLooping)
                _voices.Add(voice);
        }
    }

    // Many sounds at once can be too much for the device. Cut off, they crackle; so what is loud is pressed together.
    static float Soften(float sample)
    {
        const float Loud = 0.6f;
        var above = MathF.Abs(sample) - Loud;
        return above <= 0f ? sample : MathF.CopySign(Loud + (1f - Loud) * MathF.Tanh(above / (1f - Loud)), sample);
    }
}
