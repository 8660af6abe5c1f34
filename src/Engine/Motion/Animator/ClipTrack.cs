namespace Engine;

/// <summary>The course of one property during a clip, as plain numbers: one a key for a float, three for a vector.</summary>
sealed class ClipTrack
{
    /// <summary>The way from the animator's object down to the one that carries the component.</summary>
    public string Path = "";

    /// <summary>The component's type; empty for the object itself.</summary>
    public string Component = "";

    public string Member = "";
    public int Width;
    public float[] Times = [];
    public float[] Values = [];
    public Ease[] Eases = [];

    /// <summary>Followed instead of the keys.</summary>
    public Curve? Curve;

    public float Length => Curve?.Length ?? (Times.Length == 0 ? 0f : Times[^1]);

    public void At(float time, Span<float> value)
    {
        if (Curve != null)
        {
            value[0] = Curve.At(time);
            return;
        }
        var next = 0;
        while (next < Times.Length && Times[next] <= time)
            next++;
        if (next == 0 || next == Times.Length)
        {
            Values.AsSpan(Math.Max(0, next - 1) * Width, Width).CopyTo(value);
            return;
        }
        var share = Eases[next].At((time - Times[next - 1]) / (Times[next] - Times[next - 1]));
        for (var i = 0; i < Width; i++)
            value[i] = float.Lerp(Values[(next - 1) * Width + i], Values[next * Width + i], share);
    }
}
