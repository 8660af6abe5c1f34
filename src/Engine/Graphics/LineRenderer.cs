/*
 * Turns a row of points into a mesh, but only when the mesh is asked for. Changes to the points,
 * form, widths, colours or eye merely mark it stale, and the next read of Surface rebuilds it.
 * Both forms size the shared arrays with MakeRoom, fill them through Set while adding up the
 * length, and let FinishTexture turn lengths into texture coordinates. A ribbon also depends on
 * the camera, so Prepare has to run before Surface is read for that camera.
 */
namespace Engine;

public enum LineForm
{
    /// <summary>A round rod with round ends.</summary>
    Tube,

    /// <summary>A ribbon that turns its face to the camera.</summary>
    Ribbon,
}

/// <summary>Shows a line through points: a rope, a flight path, a trail. Its texture runs along it.</summary>
public sealed class LineRenderer : SurfaceRenderer
{
    const int TubeSides = 10;
    const int EndRings = 3;

    /// <summary>
    /// Shared by the meshes of all lines, so nobody may write into it.
    /// </summary>
    static readonly int[] s_onePart = [0];

    [Authored] internal Vector3[] _points = [];
    [Authored] internal LineForm _form;
    [Authored] internal float _startWidth = 0.1f;
    [Authored] internal float _endWidth = 0.1f;
    [Authored] internal Color _startColor = Color.White;
    [Authored] internal Color _endColor = Color.White;
    [Authored] internal float _textureLength;
    [Authored] internal bool _isInWorld;

    readonly Mesh _mesh = new() { Name = "line" };
    Vector3[] _vertices = [];
    Vector3[] _normals = [];
    Vector2[] _uvs = [];
    Color[] _colors = [];
    int[] _triangles = [];
    Vector3 _eye;
    /// <summary>
    /// Starts true because authored points reach the fields without passing a setter.
    /// </summary>
    bool _isStale = true;

    public ReadOnlySpan<Vector3> Points => _points;

    public LineForm Form { get => _form; set => Change(ref _form, value); }
    public float StartWidth { get => _startWidth; set => Change(ref _startWidth, value); }
    public float EndWidth { get => _endWidth; set => Change(ref _endWidth, value); }
    public Color StartColor { get => _startColor; set => Change(ref _startColor, value); }
    public Color EndColor { get => _endColor; set => Change(ref _endColor, value); }

    /// <summary>The length of line that one copy of the texture covers; 0 stretches one over the whole line.</summary>
    public float TextureLength { get => _textureLength; set => Change(ref _textureLength, value); }

    /// <summary>Whether the points count from the world's origin instead of the object's place.</summary>
    public bool IsInWorld { get => _isInWorld; set => Change(ref _isInWorld, value); }

    internal override Mesh? Surface
    {
        get
        {
            if (_isStale)
                Build();
            // One point gives no direction, and would make Set divide by zero.
            return _points.Length < 2 ? null : _mesh;
        }
    }

    internal override Matrix4x4 SurfaceToWorld => _isInWorld ? Matrix4x4.Identity : Transform.ToWorld;

    /// <summary>Takes a copy of the points.</summary>
    public void SetPoints(ReadOnlySpan<Vector3> points)
    {
        if (points.SequenceEqual(_points))
            return;
        if (points.Length != _points.Length)
            _points = new Vector3[points.Length];
        points.CopyTo(_points);
        _isStale = true;
    }

    internal override void Prepare(Camera camera)
    {
        if (_form != LineForm.Ribbon)
            return;
        // The eye is brought into the space of the points, so a ribbon is rebuilt when either the
        // camera or its own object moves.
        var eye = _isInWorld ? camera.Transform.Position : Transform.InversePoint(camera.Transform.Position);
        Change(ref _eye, eye);
    }

    void Build()
    {
        // Cleared before the early return, so that a line too short to build isn't tried again
        // until something changes.
        _isStale = false;
        if (_points.Length < 2)
            return;
        if (_form == LineForm.Tube)
            BuildTube();
        else
            BuildRibbon();
        // The mesh keeps these very arrays, and later builds write into them again; this call
        // raises its revision even when the arrays are the same.
        _mesh.Set(_vertices, _triangles, _normals, _uvs, _colors, s_onePart);
    }

    void BuildRibbon()
    {
        MakeRoom(_points.Length, 2);
        var length = 0f;
        for (var i = 0; i < _points.Length; i++)
        {
            length += i == 0 ? 0 : Vector3.Distance(_points[i - 1], _points[i]);
            var toEye = (_eye - _points[i]).Unit();
            var side = Across(Vector3.Cross(toEye, Along(i)), Along(i));
            // Lit like the front of a tube.
            Set(i * 2, i, side, side + toEye, length, 0);
            Set(i * 2 + 1, i, -side, toEye - side, length, 1);
        }
        FinishTexture(length);
    }

    void BuildTube()
    {
        // The last corner lies on the first but has 1 instead of 0 across the texture, which
        // closes the seam.
        const int Corners = TubeSides + 1;
        // Three points give 9 rows: 0 to 2 round off the start, 3 to 5 lie at the points, 6 to 8
        // round off the end.
        MakeRoom(_points.Length + EndRings * 2, Corners);
        var along = Along(0);
        // Zero makes Across pick a direction for the first ring.
        var side = Vector3.Zero;
        var length = 0f;
        for (var row = 0; row < _points.Length + EndRings * 2; row++)
        {
            var point = Math.Clamp(row - EndRings, 0, _points.Length - 1);
            if (row > EndRings && row - EndRings < _points.Length)
                length += Vector3.Distance(_points[point - 1], _points[point]);
            along = Along(point);
            // The sideways direction is carried on from ring to ring, so that the tube doesn't twist.
            side = Across(side - along * Vector3.Dot(side, along), along);
            var up = Vector3.Cross(along, side);
            // With three points this runs -3, -2, -1, 0, 0, 0, 1, 2, 3. At 3 the lean is a quarter
            // turn: the ring shrinks to a tip half a width beyond the last point.
            var beyond = row < EndRings ? row - EndRings : Math.Max(row - EndRings - _points.Length + 1, 0);
            var (sinLean, cosLean) = MathF.SinCos(MathF.PI / 2 * beyond / EndRings);
            for (var corner = 0; corner < Corners; corner++)
            {
                var (sin, cos) = MathF.SinCos(corner % TubeSides * MathF.Tau / TubeSides);
                var outwards = (side * cos + up * sin) * cosLean + along * sinLean;
                Set(row * Corners + corner, point, outwards, outwards, length, corner / (float)TubeSides);
            }
        }
        FinishTexture(length);
    }

    /// <summary>
    /// Width and colour go by the point's index, not by length: the middle one of three points has
    /// share 0.5 however unevenly they are spaced.
    /// </summary>
    void Set(int index, int point, Vector3 outwards, Vector3 normal, float length, float across)
    {
        var share = point / (_points.Length - 1f);
        _vertices[index] = _points[point] + outwards * (float.Lerp(_startWidth, _endWidth, share) / 2);
        _normals[index] = normal;
        _uvs[index] = new(length, across);
        _colors[index] = Color.Lerp(_startColor, _endColor, share);
    }

    void FinishTexture(float length)
    {
        var scale = 1 / Math.Max(_textureLength > 0 ? _textureLength : length, 1e-6f);
        for (var i = 0; i < _uvs.Length; i++)
            _uvs[i].X *= scale;
    }

    Vector3 Along(int point)
    {
        // Inner points take the direction between their two neighbours, which halves the bend
        // there; end points have just one neighbour.
        var way = _points[Math.Min(point + 1, _points.Length - 1)] - _points[Math.Max(point - 1, 0)];
        return way.LengthSquared() > 1e-12f ? Vector3.Normalize(way) : Vector3.UnitY;
    }

    // A line that turns off sideways, or straight towards the eye, leaves no direction across it; any will do.
    static Vector3 Across(Vector3 side, Vector3 along) =>
        Vector3.Normalize(side.LengthSquared() > 1e-10f ? side : Vector3.Cross(along, MathF.Abs(along.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));

    /// <summary>Rows of corners, neighbours joined by triangles.</summary>
    void MakeRoom(int rows, int corners)
    {
        var triangleCorners = (rows - 1) * (corners - 1) * 6;
        // Both counts matter: a tube of 2 points and a ribbon of 44 each have 88 vertices, but 420
        // and 258 triangle corners.
        if (_vertices.Length == rows * corners && _triangles.Length == triangleCorners)
            return;
        _vertices = new Vector3[rows * corners];
        _normals = new Vector3[rows * corners];
        _uvs = new Vector2[rows * corners];
        _colors = new Color[rows * corners];
        _triangles = new int[triangleCorners];
        var next = 0;
        for (var row = 0; row < rows - 1; row++)
            for (var corner = 0; corner < corners - 1; corner++)
            {
                var first = row * corners + corner;
                // Both triangles turn the same way round; another order would flip the side they
                // face.
                ReadOnlySpan<int> two = [first, first + 1, first + corners, first + 1, first + corners + 1, first + corners];
                two.CopyTo(_triangles.AsSpan(next));
                next += 6;
            }
    }

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _isStale = true;
    }
}
