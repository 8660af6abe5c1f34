namespace Engine;

/// <summary>One sound that is heard. The program sets its volume and pitch, the mixer moves it on.</summary>
sealed class Voice(AudioClip clip, Vector2 volume, float pitch, bool isLooping, float start)
{
    double _place = start * clip.SampleRate;
    Vector2 _heard = start > 0f ? default : volume;

    /// <summary>On the left and on the right.</summary>
    public Vector2 Volume { get; set; } = volume;

    public float Pitch { get; set; } = pitch;
    public bool IsLooping { get; set; } = isLooping;
    public bool IsPaused { get; set; }
    public bool IsStopped { get; set; }

    /// <summary>Adds itself to the stereo samples; false when nothing more will come.</summary>
    public bool Mix(Span<float> output, int sampleRate)
    {
        var samples = clip.Samples;
        var (frames, channels) = (samples.Length / clip.Channels, clip.Channels);
        // The volume glides to where it should be, since a leap is heard as a click.
        var wanted = IsStopped || IsPaused ? default : Volume;
        var slope = (wanted - _heard) / (output.Length / 2);
        if (IsPaused && _heard == default)
            return !IsStopped;
        var step = (double)Pitch * clip.SampleRate / sampleRate;
        for (var i = 0; i < output.Length; i += 2)
        {
            if (_place >= frames)
            {
                if (!IsLooping || frames == 0)
                    return false;
                _place %= frames;
            }
            var frame = (int)_place;
            var next = frame + 1 < frames ? frame + 1 : IsLooping ? 0 : frame;
            var share = (float)(_place - frame);
            var left = float.Lerp(samples[frame * channels], samples[next * channels], share);
            var right = channels == 1 ? left : float.Lerp(samples[frame * channels + 1], samples[next * channels + 1], share);
            _heard += slope;
            output[i] += left * _heard.X / short.MaxValue;
            output[i + 1] += right * _heard.Y / short.MaxValue;
            _place += step;
        }
        _heard = wanted;
        return !IsStopped;
    }
}
