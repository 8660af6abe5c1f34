namespace Engine;

/// <summary>Ways from a start value to another, by the share of the way. A share beyond 1 goes on in the same direction.</summary>
public static class Course
{
    public static Func<float, float, float> To(float end) => (start, share) => float.Lerp(start, end, share);
    public static Func<Vector2, float, Vector2> To(Vector2 end) => (start, share) => Vector2.Lerp(start, end, share);
    public static Func<Vector3, float, Vector3> To(Vector3 end) => (start, share) => Vector3.Lerp(start, end, share);
    public static Func<Quaternion, float, Quaternion> To(Quaternion end) => (start, share) => share == 1f ? end : Quaternion.Slerp(start, end, share);

    public static Func<Quaternion, float, Quaternion> Turn(Vector3 angles, TurnKind kind) => kind switch
    {
        TurnKind.Full => (start, share) => Angles.FromEuler(Vector3.Lerp(start.ToEuler(), angles, share)),
        TurnKind.WorldAxes => (start, share) => Angles.FromEuler(angles * share) * start,
        TurnKind.OwnAxes => (start, share) => start * Angles.FromEuler(angles * share),
        _ => To(Angles.FromEuler(angles)),
    };

    public static Func<Color, float, Color> To(Color end) => (start, share) => new(
        float.Lerp(start.R, end.R, share), float.Lerp(start.G, end.G, share), float.Lerp(start.B, end.B, share), float.Lerp(start.A, end.A, share));

    public static Func<Vector2, float, Vector2> By(Vector2 way) => (start, share) => start + way * share;
    public static Func<Vector3, float, Vector3> By(Vector3 way) => (start, share) => start + way * share;

    /// <summary>
    /// Knocks the value out of its place and lets it swing back. <paramref name="vibrato"/> is the number of swings a second;
    /// with an elasticity of 0 it never swings past its place.
    /// </summary>
    public static Func<Vector3, float, Vector3> Punch(Vector3 punch, float seconds, int vibrato = 10, float elasticity = 1f)
    {
        var swings = Math.Max(2f, MathF.Round(vibrato * seconds));
        return (start, share) =>
        {
            var swing = share >= 1f ? 0f : MathF.Sin(share * swings * MathF.PI) * (1f - share);
            return start + punch * (swing < 0f ? swing * elasticity : swing);
        };
    }

    /// <summary>Trembles around the start, less and less or at full strength until the last swing.</summary>
    public static Func<Vector3, float, Vector3> Shake(Vector3 strength, float seconds, int vibrato = 10, bool fades = true)
    {
        var seed = App.Current.State<MotionLoop>().NextSeed();
        var places = Math.Max(2f, vibrato * seconds);
        return (start, share) =>
        {
            if (share is <= 0f or >= 1f)
                return start;
            var place = (int)(share * places);
            var between = Vector3.Lerp(Spot(seed, place), Spot(seed, place + 1), share * places - place);
            return start + strength * between * (fades ? 1f - share : Math.Min(1f, (1f - share) * places));
        };
    }

    /// <summary>Hops to the end. Each hop rises this high above the higher of its two ends.</summary>
    public static Func<Vector3, float, Vector3> Jump(Vector3 end, float height, int hops = 1) => (start, share) =>
    {
        var hop = MathF.Floor(share * hops);
        var (from, to) = (float.Lerp(start.Y, end.Y, hop / hops), float.Lerp(start.Y, end.Y, (hop + 1f) / hops));
        // 0 at the top, half-way, and 1 at both ends.
        var way = (share * hops - hop) * 2f - 1f;
        return Vector3.Lerp(start, end, share) with { Y = float.Lerp(Math.Max(from, to) + height, way < 0f ? from : to, way * way) };
    };

    /// <summary>Swings through the points to the last of them, at an even speed.</summary>
    public static Func<Vector3, float, Vector3> Through(params Vector3[] points)
    {
        // The way is laid when the start is known.
        Spline? way = null;
        return (start, share) =>
        {
            if (way == null || way[0].Position != start)
                way = Spline.Through([start, .. points]);
            return way.PositionAt(share);
        };
    }

    // The place of a trembling thing at one of its turns; the start itself at the first, so that nothing jumps.
    static Vector3 Spot(int seed, int turn) =>
        turn == 0 ? Vector3.Zero : new(Noise(seed, turn * 3), Noise(seed, turn * 3 + 1), Noise(seed, turn * 3 + 2));

    static float Noise(int seed, int index)
    {
        var bits = unchecked((uint)(seed + index * 0x9E3779B9L));
        bits = (bits ^ bits >> 16) * 0x45D9F3B;
        bits = (bits ^ bits >> 16) * 0x45D9F3B;
        return ((bits ^ bits >> 16) & 0xFFFF) / 32767.5f - 1f;
    }
}
