namespace Engine;

/// <summary>
/// A smooth line through knots. Places on it are given as shares of its length, from 0 to 1, so that an even change
/// of the share is an even speed.
/// </summary>
public sealed class Spline
{
    // Between two knots the way is measured at this many places.
    const int Steps = 16;

    readonly List<Knot> _knots = [];
    readonly bool _isClosed;
    float[]? _distances;

    public Spline(params ReadOnlySpan<Knot> knots) : this(false, knots)
    {
    }

    public Spline(bool isClosed, params ReadOnlySpan<Knot> knots)
    {
        _isClosed = isClosed;
        _knots.AddRange(knots);
    }

    public int Count => _knots.Count;

    /// <summary>Whether it leads from its last knot back to the first.</summary>
    public bool IsClosed => _isClosed;

    public float Length => Distances[^1];

    public Knot this[int index]
    {
        get => _knots[index];
        set
        {
            _knots[index] = value;
            OnChanged();
        }
    }

    int Curves => Math.Max(0, _isClosed ? _knots.Count : _knots.Count - 1);

    float[] Distances => _distances ??= Measure();

    /// <summary>The line that swings through all points, without corners.</summary>
    public static Spline Through(params ReadOnlySpan<Vector3> points)
    {
        var knots = new Knot[points.Length];
        for (var i = 0; i < knots.Length; i++)
        {
            var handle = (points[Math.Min(i + 1, knots.Length - 1)] - points[Math.Max(i - 1, 0)]) / 6f;
            knots[i] = new(points[i], -handle, handle);
        }
        return new(knots);
    }

    public void Add(Knot knot)
    {
        _knots.Add(knot);
        OnChanged();
    }

    public void RemoveAt(int index)
    {
        _knots.RemoveAt(index);
        OnChanged();
    }

    public Vector3 PositionAt(float share)
    {
        if (Curves == 0)
            return _knots.Count == 0 ? Vector3.Zero : _knots[0].Position;
        var (a, b, t) = Find(share);
        return Knot.Between(a, b, t);
    }

    /// <summary>The direction of the way; its length says how fast the curve runs there.</summary>
    public Vector3 TangentAt(float share)
    {
        if (Curves == 0)
            return Vector3.Zero;
        var (a, b, t) = Find(share);
        var u = 1f - t;
        var tangent = 3f * u * u * (a.Behind - a.Position) + 6f * u * t * (b.Before - a.Behind) + 3f * t * t * (b.Position - b.Before);
        // A knot without a handle stands still for a moment; the way from there is still known.
        return tangent.LengthSquared() > 1e-10f ? tangent : t < 0.5f ? b.Before - a.Position : b.Position - a.Behind;
    }

    /// <summary>The upward direction, led from knot to knot and square to the way.</summary>
    public Vector3 UpAt(float share)
    {
        if (Curves == 0)
            return Vector3.UnitY;
        var (a, b, t) = Find(share);
        var up = Vector3.Transform(Vector3.UnitY, Quaternion.Slerp(a.Rotation, b.Rotation, t));
        var tangent = TangentAt(share);
        var across = tangent.LengthSquared() < 1e-10f ? up : up - tangent * (Vector3.Dot(up, tangent) / tangent.LengthSquared());
        return across.LengthSquared() < 1e-8f ? up : Vector3.Normalize(across);
    }

    (Knot From, Knot To, float T) Find(float share)
    {
        var distances = Distances;
        var distance = Math.Clamp(share, 0f, 1f) * distances[^1];
        var index = Array.BinarySearch(distances, distance);
        index = Math.Min((index < 0 ? ~index : index + 1) - 1, distances.Length - 2);
        var span = distances[index + 1] - distances[index];
        var place = index % Steps + (span > 0f ? (distance - distances[index]) / span : 0f);
        var curve = index / Steps;
        return (_knots[curve], _knots[(curve + 1) % _knots.Count], place / Steps);
    }

    /// <summary>How far each of the measured places lies along the way.</summary>
    float[] Measure()
    {
        var distances = new float[Curves * Steps + 1];
        for (var i = 1; i < distances.Length; i++)
        {
            var (curve, step) = Math.DivRem(i - 1, Steps);
            var (a, b) = (_knots[curve], _knots[(curve + 1) % _knots.Count]);
            distances[i] = distances[i - 1] + Vector3.Distance(Knot.Between(a, b, step / (float)Steps), Knot.Between(a, b, (step + 1) / (float)Steps));
        }
        return distances;
    }

    void OnChanged()
    {
        _distances = null;
        if (App.IsRunning)
            App.Current.State<SplineNotice>().Tell(this);
    }
}
