using System.Runtime.InteropServices;

namespace Content;

/// <summary>
/// A solid thing, made by <see cref="Solids"/>, that can be moved, turned, painted and joined (+) with others.
/// Every step gives a new shape, so that half-finished ones may be used again.
/// </summary>
public sealed class Shape
{
    readonly record struct Triangle(Vertex A, Vertex B, Vertex C, int Part)
    {
        public Vector3 Face => Vector3.Cross(B.Position - A.Position, C.Position - A.Position);

        /// <summary>Turned to the side its normals look to.</summary>
        public Triangle Facing() => Vector3.Dot(Face, A.Normal + B.Normal + C.Normal) < 0 ? this with { B = C, C = B } : this;
    }

    readonly Triangle[] _triangles;
    readonly Lazy<Bounds> _bounds;

    Shape(params Triangle[] triangles) => (_triangles, _bounds) = (triangles, new(Measure));

    /// <summary>Three corners a triangle, in any turn: the normals tell which side is out. Triangles without an area are left out.</summary>
    internal static Shape Of(IReadOnlyList<Vertex> corners)
    {
        var triangles = new List<Triangle>(corners.Count / 3);
        for (var i = 0; i + 2 < corners.Count; i += 3)
        {
            var triangle = new Triangle(corners[i], corners[i + 1], corners[i + 2], 0);
            if (triangle.Face.LengthSquared() > 1e-13f)
                triangles.Add(triangle.Facing());
        }
        return new([.. triangles]);
    }

    /// <summary>A surface through rows of points.</summary>
    internal static Shape OfRows(IReadOnlyList<IReadOnlyList<Vertex>> rows)
    {
        var corners = new List<Vertex>(rows.Count * rows[0].Count * 6);
        for (var i = 1; i < rows.Count; i++)
            for (var j = 1; j < rows[i].Count; j++)
                corners.AddRange([
                    rows[i - 1][j - 1], rows[i - 1][j], rows[i][j],
                    rows[i - 1][j - 1], rows[i][j], rows[i][j - 1]]);
        return Of(corners);
    }

    public static readonly Shape Nothing = new();

    public static Shape operator +(Shape a, Shape b) => new([.. a._triangles, .. b._triangles]);

    public static Shape Join(params IEnumerable<Shape> shapes) => new([.. shapes.SelectMany(shape => shape._triangles)]);

    /// <summary>What is left when the triangles go whose corners nobody can see.</summary>
    public Shape Without(Func<Vector3, bool> isHidden) =>
        new(Array.FindAll(_triangles, triangle => !(isHidden(triangle.A.Position) && isHidden(triangle.B.Position) && isHidden(triangle.C.Position))));

    /// <summary>Copies, the first in place and each further one changed once more.</summary>
    public Shape Repeat(int count, Func<Shape, Shape> next)
    {
        var copies = new List<Shape> { this };
        while (copies.Count < count)
            copies.Add(next(copies[^1]));
        return Join(copies);
    }

    public Shape Move(float x, float y, float z = 0) => Transform(Matrix4x4.CreateTranslation(x, y, z));

    /// <summary>Turns about x, then y, then z, in degrees.</summary>
    public Shape Turn(float x, float y, float z) => Transform(
        Matrix4x4.CreateRotationX(x * MathF.PI / 180) * Matrix4x4.CreateRotationY(y * MathF.PI / 180) * Matrix4x4.CreateRotationZ(z * MathF.PI / 180));

    /// <summary>Lays a plate down: the face that looked at the player looks up.</summary>
    public Shape FaceUp() => Turn(90, 0, 0);

    /// <summary>Tips a standing thing over: its top looks at the player.</summary>
    public Shape FacePlayer() => Turn(-90, 0, 0);

    public Shape Scale(float factor) => Scale(factor, factor, factor);

    /// <summary>A negative factor mirrors.</summary>
    public Shape Scale(float x, float y, float z) => Transform(Matrix4x4.CreateScale(x, y, z));

    /// <summary>This and its mirror image on the other side of x = 0.</summary>
    public Shape Both() => this + Scale(-1, 1, 1);

    public Shape Transform(Matrix4x4 matrix)
    {
        if (!Matrix4x4.Invert(matrix, out var inverse))
            throw new ArgumentException("A shape can't be squeezed flat.", nameof(matrix));
        var normals = Matrix4x4.Transpose(inverse);
        return Map(vertex => vertex with
        {
            Position = Vector3.Transform(vertex.Position, matrix),
            Normal = Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, normals)),
        });
    }

    /// <summary>Bends the surface: every point goes where <paramref name="place"/> says, and the light follows.</summary>
    public Shape Bend(Func<Vector3, Vector3> place) => Map(vertex =>
    {
        const float Near = 1e-3f;
        var side = Vector3.Normalize(Vector3.Cross(vertex.Normal, Math.Abs(vertex.Normal.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        var up = Vector3.Cross(vertex.Normal, side);
        var position = place(vertex.Position);
        var normal = Vector3.Cross(place(vertex.Position + side * Near) - position, place(vertex.Position + up * Near) - position);
        return vertex with { Position = position, Normal = Vector3.Normalize(normal) };
    });

    public Shape Paint(Color color) => Map(vertex => vertex with { Color = color });
    public Shape Paint(string hex) => Paint(Color.Hex(hex));

    /// <summary>Colours by place, for gradients and darker recesses.</summary>
    public Shape Paint(Func<Vector3, Color> color) => Map(vertex => vertex with { Color = color(vertex.Position) });

    /// <summary>Gives its colours in exchange for others.</summary>
    public Shape Repaint(Func<Color, Color> color) => Map(vertex => vertex with { Color = color(vertex.Color) });

    /// <summary>Gives the whole shape the material of this number.</summary>
    public Shape Part(int part) => new(Array.ConvertAll(_triangles, triangle => triangle with { Part = part }));

    /// <summary>Lays one copy of a texture over the front of the shape.</summary>
    public Shape FitTexture()
    {
        var bounds = Bounds;
        var size = Vector3.Max(bounds.Size, new(1e-5f));
        return Map(vertex => vertex with { Uv = new((vertex.Position.X - bounds.Min.X) / size.X, (bounds.Max.Y - vertex.Position.Y) / size.Y) });
    }

    /// <summary>They differ when anything of it does.</summary>
    internal ReadOnlySpan<byte> Bytes => MemoryMarshal.AsBytes<Triangle>(_triangles);

    public Bounds Bounds => _bounds.Value;

    Bounds Measure()
    {
        var bounds = new Bounds(new(float.MaxValue), new(float.MinValue));
        foreach (var triangle in _triangles)
            bounds = bounds.Include(triangle.A.Position).Include(triangle.B.Position).Include(triangle.C.Position);
        return _triangles.Length == 0 ? default : bounds;
    }

    public Mesh ToMesh(string name)
    {
        var places = new Dictionary<Vertex, int>();
        var triangles = new List<int>(_triangles.Length * 3);
        var partStarts = new int[_triangles.Length == 0 ? 1 : _triangles.Max(triangle => triangle.Part) + 1];
        for (var part = 0; part < partStarts.Length; part++)
        {
            partStarts[part] = triangles.Count;
            foreach (var triangle in _triangles)
                if (triangle.Part == part)
                    triangles.AddRange([Place(triangle.A), Place(triangle.B), Place(triangle.C)]);
        }
        var vertices = places.Keys;
        var isPainted = vertices.Any(vertex => vertex.Color != Color.White);
        var mesh = new Mesh { Name = name };
        mesh.Set(
            [.. vertices.Select(vertex => vertex.Position)], [.. triangles], [.. vertices.Select(vertex => vertex.Normal)],
            [.. vertices.Select(vertex => vertex.Uv)], isPainted ? [.. vertices.Select(vertex => vertex.Color)] : null, partStarts);
        return mesh;

        int Place(Vertex vertex)
        {
            if (!places.TryGetValue(vertex, out var place))
                places.Add(vertex, place = places.Count);
            return place;
        }
    }

    Shape Map(Func<Vertex, Vertex> change)
    {
        var changed = new Triangle[_triangles.Length];
        for (var i = 0; i < changed.Length; i++)
        {
            ref readonly var triangle = ref _triangles[i];
            changed[i] = new Triangle(change(triangle.A), change(triangle.B), change(triangle.C), triangle.Part).Facing();
        }
        return new(changed);
    }
}
