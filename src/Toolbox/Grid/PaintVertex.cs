using System.Runtime.InteropServices;

namespace Toolbox;

/// <summary>The paint on one vertex of a grid, with all that still grows there.</summary>
sealed class PaintVertex(int index, Color color)
{
    // Unpainted. It can't be seen, but where paint flows without rising it counts as painted.
    const float Tiny = float.Epsilon;

    readonly List<Painting> _paintings = [];

    public int Index => index;
    public float Height { get; set; } = Tiny;
    public Color Color { get; set; } = color;

    /// <summary>Whether its colour blends with those around it.</summary>
    public bool IsBlurred { get; set; }

    public bool IsGrowing => _paintings.Count > 0;

    public void Add(in Painting painting) => _paintings.Add(painting);

    /// <summary>
    /// Lets the paint grow, and gives the height that shows: on the way paint may rise above its end. Null while all of it
    /// still waits.
    /// </summary>
    public float? Grow(double now)
    {
        var (old, peak, hasBegun) = (Height, Height, false);
        // New paint mixes into the colour by the height that it adds.
        var (mix, weight) = (Hue(Color) * old, old);
        foreach (ref var painting in CollectionsMarshal.AsSpan(_paintings))
        {
            painting.Progress = painting.Speed * (float)(now - painting.Time);
            if (painting.Progress <= 0f)
                continue;
            hasBegun = true;
            var height = float.Lerp(painting.Start, painting.End, Math.Min(painting.Progress, 1f));
            var reached = Math.Clamp(height, 0f, Math.Max(painting.End, 0f));
            peak = Math.Max(peak, height);
            Height = Math.Max(Height, reached);
            var added = Math.Max(reached - painting.Value, 0f);
            painting.Value += added;
            mix += Hue(painting.Color) * added;
            weight += added;
        }
        if (weight > old)
            Color = new(mix.X / weight, mix.Y / weight, mix.Z / weight);
        _paintings.RemoveAll(static painting => painting.Progress >= 1f);
        return hasBegun ? peak : null;
    }

    /// <summary>Lets all paint reach its end at once.</summary>
    public void Finish()
    {
        foreach (var painting in _paintings)
            Height = Math.Max(Height, painting.End);
        Drop();
    }

    /// <summary>Gives up what still grows.</summary>
    public void Drop() => _paintings.Clear();

    public void Reset(float height, Color color) => (Height, Color, IsBlurred) = (Math.Max(height, Tiny), color, false);

    static Vector3 Hue(Color color) => new(color.R, color.G, color.B);

    /// <summary>The part of a stamp that grows here.</summary>
    public struct Painting
    {
        public Color Color;
        public float Start;
        public float End;
        public double Time;
        public float Speed;
        public float Progress;

        /// <summary>The height that already counts in the colour.</summary>
        public float Value;
    }
}
