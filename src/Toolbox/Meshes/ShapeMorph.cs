namespace Toolbox;

/// <summary>
/// The vertices of a mesh that goes from one shape to the next. Each has a progress of its own from 0 to 1, on every axis.
/// </summary>
sealed class ShapeMorph
{
    // What hardly has to move would otherwise be done last.
    const float MostGrowth = 5f;

    /// <summary>How far a vertex has to be, on any axis, before it goes on to the final shape.</summary>
    const float SettlingProgress = 0.9f;

    readonly IReadOnlyList<Mesh> _shapes;
    readonly Mesh? _final;
    readonly Vector3[] _progress;
    readonly float[] _growth;
    readonly bool[] _isSettling;

    /// <param name="final">What the finished parts settle into by themselves; none, and they stay.</param>
    public ShapeMorph(IReadOnlyList<Mesh> shapes, Mesh? final)
    {
        (_shapes, _final, Vertices) = (shapes, final, shapes[0].Vertices.ToArray());
        _progress = new Vector3[Vertices.Length];
        _isSettling = new bool[Vertices.Length];
        _growth = FindGrowth(shapes[0], shapes[^1]);
    }

    public Vector3[] Vertices { get; }

    /// <summary>How much of all is done, from 0 to 1.</summary>
    public float Progress
    {
        get
        {
            var sum = 0f;
            for (var i = 0; i < _progress.Length; i++)
                sum += ProgressOf(i);
            return Math.Clamp(sum / _progress.Length, 0f, 1f);
        }
    }

    /// <summary>Whether there are two shapes or more, all with the same number of vertices.</summary>
    public static bool CanMorph(IReadOnlyList<Mesh> shapes, Mesh? final)
    {
        var count = shapes.Count > 1 ? shapes[0].Vertices.Length : 0;
        return count > 0 && shapes.All(shape => shape.Vertices.Length == count) && (final.IsMissing() || final.Vertices.Length == count);
    }

    public float ProgressOf(int index) => (_progress[index].X + _progress[index].Y + _progress[index].Z) / 3f;

    /// <summary>Takes a vertex further on each axis; one that hasn't far to go makes larger steps.</summary>
    public void Advance(int index, Vector3 step)
    {
        _progress[index] = Vector3.Clamp(_progress[index] + step * _growth[index], Vector3.Zero, Vector3.One);
        Place(index);
    }

    /// <summary>Takes all vertices further alike; true when every one has arrived.</summary>
    public bool AdvanceAll(float step)
    {
        var haveArrived = true;
        for (var i = 0; i < Vertices.Length; i++)
        {
            _progress[i] += new Vector3(step);
            haveArrived &= Vector3.Min(_progress[i], Vector3.One) == Vector3.One;
            Place(i);
        }
        return haveArrived;
    }

    /// <summary>Takes finished parts nearer to the final shape by a share of their way; false when none has to move.</summary>
    public bool Settle(float share)
    {
        if (_final.IsMissing())
            return false;
        var hasMoved = false;
        for (var i = 0; i < Vertices.Length; i++)
        {
            if (!_isSettling[i] || Vector3.DistanceSquared(Vertices[i], _final.Vertices[i]) < 1e-10f)
                continue;
            Vertices[i] = Vector3.Lerp(Vertices[i], _final.Vertices[i], share);
            hasMoved = true;
        }
        return hasMoved;
    }

    /// <summary>Goes back to the first shape.</summary>
    public void Reset()
    {
        Array.Clear(_progress);
        Array.Clear(_isSettling);
        Take(_shapes[0]);
    }

    /// <summary>Puts all vertices where a shape has them.</summary>
    public void Take(Mesh shape) => shape.Vertices.CopyTo(Vertices);

    // One for what travels furthest, most for what travels least.
    static float[] FindGrowth(Mesh first, Mesh last)
    {
        var ways = new float[first.Vertices.Length];
        for (var i = 0; i < ways.Length; i++)
            ways[i] = Vector3.Distance(first.Vertices[i], last.Vertices[i]);
        var (least, most) = (ways.Min(), ways.Max());
        return Array.ConvertAll(ways, way => most > least ? float.Lerp(MostGrowth, 1f, (way - least) / (most - least)) : MostGrowth);
    }

    // Between two shapes, what has begun to settle goes its own way.
    void Place(int index)
    {
        var progress = _progress[index];
        if (!_isSettling[index] || _shapes.Count > 2)
            Vertices[index] = new(PlaceAt(index, progress.X).X, PlaceAt(index, progress.Y).Y, PlaceAt(index, progress.Z).Z);
        _isSettling[index] |= _final.Exists() && Math.Max(progress.X, Math.Max(progress.Y, progress.Z)) >= SettlingProgress;
    }

    Vector3 PlaceAt(int index, float progress)
    {
        var place = Math.Clamp(progress, 0f, 1f) * (_shapes.Count - 1);
        var from = Math.Min((int)place, _shapes.Count - 2);
        return Vector3.Lerp(_shapes[from].Vertices[index], _shapes[from + 1].Vertices[index], place - from);
    }
}
