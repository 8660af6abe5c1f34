/*
 * Thins out a mesh by collapsing sides of triangles, cheapest first, until the next collapse would
 * cost more than Unseen. The constructor welds corners into points, gives them the planes of their
 * faces and borders, then queues the possible steps; each stage needs the one before. Lose takes
 * steps from the queue, checks them against the present triangles and carries them out, which
 * queues new ones, and ToMesh gathers what is left. Points and triangles refer to each other and
 * must be changed together. Corner numbers stay indices into the source mesh throughout, so
 * surviving corners keep their normals, colours and uvs unblended.
 */
namespace Content;

/// <summary>
/// A surface that loses its points one by one, always the one that is missed least. A point moves onto a neighbour, with
/// all that hangs on it; borders of colours, sharp edges and rims only move along themselves.
/// </summary>
sealed class SlimmingSurface
{
    // Far thinner than what is painted onto things.
    const float Unseen = 0.002f;

    // How much another colour counts beside the way to where it's found.
    const float ColorWeight = 0.5f;

    // Corners of one point that look nearly the same are the same.
    const float SameNormal = 0.97f;
    const float SameColor = 0.02f;
    const float SameUv = 0.002f;

    // How far a triangle may turn, as the cosine.
    const float MostTurned = 0.8f;

    readonly Mesh _mesh;
    readonly List<Point> _points = [];
    readonly List<Triangle> _triangles = [];
    /// <summary>
    /// Steps aren't taken out or repriced when a point changes; outdated ones stay until their turn
    /// comes and IsCurrent turns them down.
    /// </summary>
    readonly PriorityQueue<Step, float> _steps = new();

    SlimmingSurface(Mesh mesh)
    {
        _mesh = mesh;
        ReadTriangles();
        WeighFaces();
        WeighBorders();
        // Each point offers its own moves, so both directions of a side get in without queueing
        // the reverse ones too.
        foreach (var point in _points)
            Offer(point, onlyFrom: true);
    }

    /// <summary>The same surface in fewer triangles, as far as nobody sees a difference.</summary>
    public static Mesh Slim(Shape shape, string name) =>
        new Recipe("Modelling/SlimmingSurface.cs", "Modelling/Shape.cs", "../Engine/Graphics/Mesh.cs").With(shape).Make(name, () => Slimmed(shape.ToMesh(name)));

    static Mesh Slimmed(Mesh mesh)
    {
        var surface = new SlimmingSurface(mesh);
        surface.Lose();
        return surface.ToMesh();
    }

    void ReadTriangles()
    {
        var points = new Dictionary<Vector3, Point>();
        for (var part = 0; part < _mesh.PartCount; part++)
            foreach (var corners in _mesh.PartTriangles(part).ToArray().Chunk(3))
            {
                var triangle = new Triangle(part, Array.ConvertAll(corners, corner => EndAt(corner, points)));
                _triangles.Add(triangle);
                foreach (var (point, _) in triangle.Ends)
                    point.Triangles.Add(triangle);
            }
    }

    (Point, int) EndAt(int corner, Dictionary<Vector3, Point> points)
    {
        var place = _mesh._vertices[corner];
        // Parts that meet were computed each on its own; what lies closer together than this is one point.
        var snapped = new Vector3(MathF.Round(place.X, 4), MathF.Round(place.Y, 4), MathF.Round(place.Z, 4));
        // 0.12341 and 0.12344 both round to 0.1234 and share a point. It keeps the unrounded place
        // of the corner that came first; the rounded one is only the key.
        if (!points.TryGetValue(snapped, out var point))
        {
            points.Add(snapped, point = new(place));
            _points.Add(point);
        }
        // A corner that looks like an earlier one here is replaced by it, so that neighbours on a
        // smooth surface name the same corner. WeighBorders recognises shared sides by that.
        return (point, point.Join(corner, AreSame));
    }

    /// <summary>
    /// For normals of length one the dot product is the cosine between them, so 0.97 lets them
    /// differ by about 14 degrees.
    /// </summary>
    bool AreSame(int a, int b) =>
        Vector3.Dot(_mesh._normals[a], _mesh._normals[b]) > SameNormal
        && ColorDistance(a, b) < SameColor
        && (_mesh._uvs.Length == 0 || Vector2.Distance(_mesh._uvs[a], _mesh._uvs[b]) < SameUv);

    float ColorDistance(int a, int b)
    {
        if (_mesh._colors.Length == 0)
            return 0;
        var (one, other) = (_mesh._colors[a], _mesh._colors[b]);
        return new Vector4(one.R - other.R, one.G - other.G, one.B - other.B, one.A - other.A).Length();
    }

    void WeighFaces()
    {
        foreach (var triangle in _triangles)
        {
            // Area is the weight, so large faces hold a point more firmly than slivers. A triangle
            // without area has a zero normal and adds nothing.
            var (normal, area) = triangle.Face;
            foreach (var (point, _) in triangle.Ends)
                point.Planes.Add(normal, point.Place, area);
        }
    }

    // A side of a triangle that no other shares is a border; a wall on it keeps points from leaving it.
    void WeighBorders()
    {
        // Sides keep their direction, since neighbours wound the same way run along a shared side
        // in opposite directions. They are told by corners rather than points, so a sharp edge or
        // a change of colour counts as a border just as an open rim does.
        var sides = new HashSet<(int, int)>();
        foreach (var triangle in _triangles)
            for (var i = 0; i < 3; i++)
                sides.Add((triangle.Ends[i].Corner, triangle.Ends[(i + 1) % 3].Corner));
        foreach (var triangle in _triangles)
            for (var i = 0; i < 3; i++)
            {
                var (a, b) = (triangle.Ends[i], triangle.Ends[(i + 1) % 3]);
                if (sides.Contains((b.Corner, a.Corner)))
                    continue;
                var side = b.Point.Place - a.Point.Place;
                // The wall stands upright on the face and contains the side: sliding along the
                // border costs nothing, leaving it does. The squared length is a weight of the
                // same kind as the faces' areas.
                var wall = Vector3.Normalize(Vector3.Cross(side, triangle.Face.Normal));
                a.Point.Planes.Add(wall, a.Point.Place, side.LengthSquared());
                b.Point.Planes.Add(wall, a.Point.Place, side.LengthSquared());
            }
    }

    void Offer(Point point, bool onlyFrom = false)
    {
        foreach (var triangle in point.Triangles)
            foreach (var (other, _) in triangle.Ends)
            {
                if (other == point)
                    continue;
                // A side between two triangles is queued twice. That does no harm, as the second
                // step is outdated once the first is taken.
                _steps.Enqueue(new(point, other), Cost(point, other));
                if (!onlyFrom)
                    _steps.Enqueue(new(other, point), Cost(other, point));
            }
    }

    /// <summary>
    /// The planes of both points count, as the one that stays must answer for both. Colour adds to
    /// it: 0.1 apart over a way of 0.02 costs 0.1 * 0.5 * 0.02 = 0.001.
    /// </summary>
    float Cost(Point from, Point to) =>
        from.Planes.With(to.Planes).Distance(to.Place)
        + ColorDistance(from.AnyCorner, to.AnyCorner) * ColorWeight * Vector3.Distance(from.Place, to.Place);

    void Lose()
    {
        // The queue yields the cheapest step first, so the first one above the limit ends the
        // work. A refused step is dropped and returns only when a change to one of its ends offers
        // it anew.
        while (_steps.TryDequeue(out var step, out var cost) && cost <= Unseen)
            if (step.IsCurrent && Corners(step.From, step.To) is { } corners && !Folds(step.From, step.To, corners))
                Take(step.From, step.To, corners);
    }

    /// <summary>Which corner there takes the place of each one here; null when one would be left without.</summary>
    static Dictionary<int, int>? Corners(Point from, Point to)
    {
        var corners = new Dictionary<int, int>();
        // Only triangles that touch both points show which corners belong together. On a border of
        // two colours, a step along it finds a partner for both corners; a step into one colour
        // leaves the other corner without, and the result is null.
        foreach (var triangle in from.Triangles)
            if (triangle.CornerAt(to) is { } corner)
                corners[triangle.CornerAt(from)!.Value] = corner;
        return from.Triangles.TrueForAll(triangle => corners.ContainsKey(triangle.CornerAt(from)!.Value)) ? corners : null;
    }

    bool Folds(Point from, Point to, Dictionary<int, int> corners)
    {
        foreach (var triangle in from.Triangles)
        {
            // This one vanishes with the step, so its shape no longer matters.
            if (triangle.CornerAt(to) != null)
                continue;
            var (after, area) = triangle.FaceWith(from, to.Place);
            // The turn is measured from the triangle as it stands now, after earlier steps; 0.8
            // allows about 37 degrees. The area is tested first because a flat triangle has no
            // direction to compare.
            if (area < 1e-10f || Vector3.Dot(triangle.Face.Normal, after) < MostTurned)
                return true;
            // The face must also stay on the front side of the normals it will be lit with,
            // including those it takes over at the new point.
            foreach (var (point, corner) in triangle.Ends)
                if (Vector3.Dot(_mesh._normals[point == from ? corners[corner] : corner], after) <= 0)
                    return true;
        }
        return false;
    }

    void Take(Point from, Point to, Dictionary<int, int> corners)
    {
        foreach (var triangle in from.Triangles)
        {
            if (triangle.CornerAt(to) == null)
            {
                triangle.Replace(from, to, corners);
                to.Triangles.Add(triangle);
                continue;
            }
            triangle.IsGone = true;
            // The list of the leaving point is being walked here, so it is spared and emptied
            // afterwards.
            foreach (var (point, _) in triangle.Ends)
                if (point != from)
                    point.Triangles.Remove(triangle);
        }
        from.Triangles.Clear();
        // The sum remembers the surfaces of all points that ended here, so small errors can't
        // creep up unnoticed over many steps.
        to.Planes = to.Planes.With(from.Planes);
        // This must come before Offer, as a step notes the count when it is made. Neighbours keep
        // theirs: their planes and places are unchanged, so the costs of steps between them still
        // hold.
        to.Changes++;
        Offer(to);
    }

    Mesh ToMesh()
    {
        var corners = new Dictionary<int, int>();
        var triangles = new List<int>();
        var partStarts = new int[_mesh.PartCount];
        for (var part = 0; part < partStarts.Length; part++)
        {
            partStarts[part] = triangles.Count;
            foreach (var triangle in _triangles)
                if (triangle.Part == part && !triangle.IsGone)
                    triangles.AddRange(triangle.Ends.Select(end => Place(end.Corner)));
        }
        // Nothing is removed from the dictionary, so its keys come in the order of their new
        // numbers: corners 7, 3, 7 become 0, 1, 0, and 7, 3 are kept. It has to be filled by the
        // loop above first.
        int[] kept = [.. corners.Keys];
        var result = new Mesh { Name = _mesh.Name };
        result.Set(Array.ConvertAll(kept, corner => _mesh._vertices[corner]), [.. triangles], Pick(_mesh._normals), Pick(_mesh._uvs), Pick(_mesh._colors), partStarts);
        return result;

        int Place(int corner)
        {
            if (!corners.TryGetValue(corner, out var place))
                corners.Add(corner, place = corners.Count);
            return place;
        }

        T[]? Pick<T>(T[] all) => all.Length == 0 ? null : Array.ConvertAll(kept, i => all[i]);
    }

    sealed class Point(Vector3 place)
    {
        readonly List<int> _corners = [];

        public Vector3 Place => place;
        public List<Triangle> Triangles { get; } = [];
        /// <summary>
        /// A field on purpose: Add changes the struct in place, while a property would hand out a
        /// copy and lose the change.
        /// </summary>
        public Planes Planes;
        public int Changes;
        /// <summary>
        /// There is at least one, as EndAt joins a corner to each point it makes.
        /// </summary>
        public int AnyCorner => _corners[0];

        /// <summary>The first of the corners here that looks like this one.</summary>
        public int Join(int corner, Func<int, int, bool> areSame)
        {
            foreach (var known in _corners)
                if (known == corner || areSame(known, corner))
                    return known;
            _corners.Add(corner);
            return corner;
        }
    }

    sealed class Triangle(int part, (Point Point, int Corner)[] ends)
    {
        public int Part => part;
        public (Point Point, int Corner)[] Ends => ends;
        public bool IsGone { get; set; }
        public (Vector3 Normal, float Area) Face => FaceWith(null, default);

        public int? CornerAt(Point point)
        {
            foreach (var end in ends)
                if (end.Point == point)
                    return end.Corner;
            return null;
        }

        /// <summary>
        /// With null for the moved point no end matches, which gives the face as it is.
        /// </summary>
        public (Vector3 Normal, float Area) FaceWith(Point? moved, Vector3 place)
        {
            var (a, b, c) = (At(0), At(1), At(2));
            var normal = Vector3.Cross(b - a, c - a);
            var length = normal.Length();
            return length > 0 ? (normal / length, length / 2) : default;

            Vector3 At(int i) => ends[i].Point == moved ? place : ends[i].Point.Place;
        }

        public void Replace(Point from, Point to, Dictionary<int, int> corners)
        {
            for (var i = 0; i < ends.Length; i++)
                if (ends[i].Point == from)
                    ends[i] = (to, corners[ends[i].Corner]);
        }
    }

    /// <summary>One point moving onto another, as long as neither has changed since.</summary>
    readonly record struct Step(Point From, Point To)
    {
        /// <summary>
        /// Counts only grow, so an equal sum later means that neither point has changed.
        /// </summary>
        readonly int _changes = From.Changes + To.Changes;

        public bool IsCurrent => From.Triangles.Count > 0 && To.Triangles.Count > 0 && From.Changes + To.Changes == _changes;
    }

    /// <summary>The planes in which a point should lie; tells how far from them a place is on the whole.</summary>
    struct Planes
    {
        /// <summary>
        /// The sums of a squared distance multiplied out, so that any number of planes takes the
        /// same room and two sets merge by adding. They are doubles because large terms nearly
        /// cancel out.
        /// </summary>
        double _xx, _xy, _xz, _yy, _yz, _zz, _x, _y, _z, _rest, _weight;

        public void Add(Vector3 normal, Vector3 on, double weight)
        {
            var (x, y, z) = ((double)normal.X, (double)normal.Y, (double)normal.Z);
            var offset = -(x * on.X + y * on.Y + z * on.Z);
            (_xx, _xy, _xz) = (_xx + weight * x * x, _xy + weight * x * y, _xz + weight * x * z);
            (_yy, _yz, _zz) = (_yy + weight * y * y, _yz + weight * y * z, _zz + weight * z * z);
            (_x, _y, _z) = (_x + weight * x * offset, _y + weight * y * offset, _z + weight * z * offset);
            (_rest, _weight) = (_rest + weight * offset * offset, _weight + weight);
        }

        public readonly Planes With(in Planes other) => new()
        {
            _xx = _xx + other._xx, _xy = _xy + other._xy, _xz = _xz + other._xz, _yy = _yy + other._yy, _yz = _yz + other._yz, _zz = _zz + other._zz,
            _x = _x + other._x, _y = _y + other._y, _z = _z + other._z, _rest = _rest + other._rest, _weight = _weight + other._weight,
        };

        public readonly float Distance(Vector3 place)
        {
            var (x, y, z) = ((double)place.X, (double)place.Y, (double)place.Z);
            // A plane y = 2 of weight 3 has _yy = 3, _y = -6 and _rest = 12. At y = 5 that gives
            // 75 - 60 + 12 = 27, and the root of 27 / 3 is the distance 3.
            var sum = _xx * x * x + _yy * y * y + _zz * z * z + 2 * (_xy * x * y + _xz * x * z + _yz * y * z + _x * x + _y * y + _z * z) + _rest;
            // Rounding can push the sum just below zero, and a point without planes has no weight;
            // the two limits keep the root and the division defined.
            return (float)Math.Sqrt(Math.Max(0, sum) / Math.Max(_weight, 1e-12));
        }
    }
}
