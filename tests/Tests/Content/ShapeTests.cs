/*
 * Checks that generated shapes become sound meshes and stay so when SlimmingSurface reduces them.
 * The tests turn a Shape into a Mesh and measure it with the helpers here: VolumeOf for closed
 * solids, AreaOf for painted parts and IsHit for holes. VolumeOf also asserts as it goes, so
 * calling it is a test in itself. An app runs for as long as each test does.
 */
using Content;
using Content.Boards;

namespace Tests;

public sealed class ShapeTests : IDisposable
{
    readonly App _app = TestApp.New();

    public static TheoryData<string, Shape> Things => new()
    {
        { "plate", Solids.Plate(Outline.Rectangle(4, 2, 0.4f), 0.25f) },
        { "plate with holes", Solids.Plate(Outline.Rectangle(4, 2, 0.4f).Hole(1, 0, 0.3f).Hole(-1, 0, 0.3f), 0.25f) },
        { "plate with sharp tips", Solids.Plate(Outline.Star(5, 1, 0.4f), 0.3f, 0.1f) },
        { "joined outline", Solids.Plate(Outline.Circle(1) + Outline.Heart(1.5f).Move(1, 0.3f) + Outline.Line(0.2f, new(0, 0), new(2, 2)), 0.3f) },
        { "mirrored plate", Solids.Plate(Outline.Regular(3, 1, 0.2f), 0.2f).Scale(-1, 2, 1) },
        { "box", Solids.Box(2, 1, 3, 0.2f) },
        { "cylinder", Solids.Cylinder(1, 2) },
        { "rod", Solids.Tube(0.2f, new(0, 0, 0), new(0, 1, 0), new(1, 1, 1)) },
        { "ring", Solids.Loop(0.1f, new(1, 0, 0), new(0, 1, 0), new(-1, 0, 0), new(0, -1, 0)) },
    };

    public void Dispose() => _app.Dispose();

    [Theory, MemberData(nameof(Things))]
    public void A_solid_is_closed_and_lit_from_outside(string name, Shape shape)
    {
        var mesh = shape.ToMesh(name);
        // VolumeOf proves that normals and winding agree, but a solid with both turned inwards
        // would pass it. Its volume would then be negative, which the next line catches.
        var volume = VolumeOf(mesh);
        Assert.True(volume > 0, "The solid is inside out.");

        var slim = SlimmingSurface.Slim(shape, name);
        // Slimming may change the volume by one percent at most.
        Assert.Equal(1, VolumeOf(slim) / volume, 0.01);
        Assert.InRange((slim.Bounds.Size - mesh.Bounds.Size).Length(), 0, 0.01);
    }

    [Fact]
    public void What_is_painted_on_a_thing_keeps_its_outline_when_that_gets_slimmer()
    {
        // A red disc fills the hole of a white square, so the two colours meet along a circle.
        // Slimming must not move that border: the red area, about 3.14, may change by 0.02.
        var painted = Solids.Face(Outline.Triangulate(Outline.Circle(1).Loops), 0, -1).Paint("FF0000")
            + Solids.Face(Outline.Triangulate((Outline.Square(4) - Outline.Circle(1)).Loops), 0, -1).Paint("FFFFFF");
        var mesh = painted.ToMesh("dot");

        Assert.Equal(AreaOf(mesh, Color.Hex("FF0000")), AreaOf(SlimmingSurface.Slim(painted, "dot"), Color.Hex("FF0000")), 0.02);
    }

    [Fact]
    public void The_halves_of_a_hull_leave_no_pit_at_its_poles()
    {
        var half = Solids.Shell(180, 0.28f, Places.Ball(1.5f));
        var seen = new Surface((half + half.Turn(0, 180, 0)).ToMesh("hull"), Side.Top).Find(new(0.03f, 0.03f));

        // The wall is 0.28 thick around a radius of 1.5, so its outside lies at 1.5 + 0.14 = 1.64.
        // The point searched is just beside the pole, where the halves meet.
        Assert.Equal(1.64f, seen!.Value.Point.Y, 0.03f);
    }

    static float AreaOf(Mesh mesh, Color color)
    {
        var area = 0f;
        for (var i = 0; i < mesh.Triangles.Length; i += 3)
        {
            var (a, b, c) = (mesh.Triangles[i], mesh.Triangles[i + 1], mesh.Triangles[i + 2]);
            // A triangle counts by the colour of its first corner alone.
            if (mesh.Colors[a] == color)
                area += Vector3.Cross(mesh.Vertices[b] - mesh.Vertices[a], mesh.Vertices[c] - mesh.Vertices[a]).Length() / 2;
        }
        return area;
    }

    // Refuses surfaces that are open or lit from the wrong side.
    static float VolumeOf(Mesh mesh)
    {
        var edges = new Dictionary<(Vector3, Vector3), int>();
        var volume = 0f;
        for (var i = 0; i < mesh.Triangles.Length; i += 3)
        {
            var corners = mesh.Triangles.Slice(i, 3).ToArray();
            var (a, b, c) = (mesh.Vertices[corners[0]], mesh.Vertices[corners[1]], mesh.Vertices[corners[2]]);
            var face = Vector3.Cross(b - a, c - a);
            Assert.True(face.Length() > 0, "A triangle has no area.");
            foreach (var corner in corners)
                Assert.True(Vector3.Dot(face, mesh.Normals[corner]) > 0, "A normal looks inwards.");
            // Signed volume of the tetrahedron between the origin and this triangle. Parts outside
            // the solid cancel out in the sum, which is positive when the triangles wind outwards.
            volume += Vector3.Dot(a, face) / 6;
            foreach (var (from, to) in new[] { (a, b), (b, c), (c, a) })
            {
                // A triangle adds 1 in the direction it runs along an edge and takes 1 from the
                // opposite one. A neighbour that runs from q to p cancels one that runs from p to
                // q, so whatever is not zero at the end is an open or wrongly wound edge.
                edges[Edge(from, to)] = edges.GetValueOrDefault(Edge(from, to)) + 1;
                edges[Edge(to, from)] = edges.GetValueOrDefault(Edge(to, from)) - 1;
            }
        }
        Assert.DoesNotContain(edges, edge => edge.Value != 0);
        return volume;

        static (Vector3, Vector3) Edge(Vector3 from, Vector3 to) => (Snap(from), Snap(to));
        // Corners that differ by rounding alone must give the same key, or closed edges would look
        // open.
        static Vector3 Snap(Vector3 point) => new(MathF.Round(point.X, 3), MathF.Round(point.Y, 3), MathF.Round(point.Z, 3));
    }

    [Fact]
    public void A_hole_stays_open()
    {
        var mesh = Solids.Plate(Outline.Rectangle(4, 2, 0.4f).Hole(1, 0, 0.3f), 0.25f).ToMesh("plate");
        Assert.False(IsHit(mesh, new(1, 0)));
        // This point is about 0.22 from the centre of the hole, within its radius of 0.3, while
        // the next is 0.45 away and on the plate.
        Assert.False(IsHit(mesh, new(1.2f, 0.1f)));
        Assert.True(IsHit(mesh, new(1.45f, 0)));
        Assert.True(IsHit(mesh, new(-1, 0)));
    }

    /// <summary>
    /// Looks along Z and counts only triangles that run clockwise in X and Y, so one face of the
    /// plate is tested. A place exactly on an edge gives zero and is no hit.
    /// </summary>
    static bool IsHit(Mesh mesh, Vector2 place)
    {
        for (var i = 0; i < mesh.Triangles.Length; i += 3)
        {
            var (a, b, c) = (Flat(i), Flat(i + 1), Flat(i + 2));
            if (Side(a, b) < 0 && Side(b, c) < 0 && Side(c, a) < 0)
                return true;
        }
        return false;

        Vector2 Flat(int corner) => new(mesh.Vertices[mesh.Triangles[corner]].X, mesh.Vertices[mesh.Triangles[corner]].Y);
        float Side(Vector2 from, Vector2 to) => (to.X - from.X) * (place.Y - from.Y) - (to.Y - from.Y) * (place.X - from.X);
    }
}
