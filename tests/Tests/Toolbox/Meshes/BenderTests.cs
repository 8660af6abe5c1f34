/*
 * Checks how a mesh is bent into an arc, first on single points, then on a pen dragged by its
 * object. In the second test a ZynBenderMove turns sideways movement into the BendValue of a
 * ZynBender, which reshapes the renderer's mesh. The input must be pressed before the pulling
 * starts, and its release lets the bend fall back to zero.
 */
using Toolbox;

namespace Tests;

public class BenderTests
{
    const float Quarter = MathF.PI / 2;

    [Theory]
    [InlineData(Axis.X, 0, 0, Quarter, -1, 0, 1)]
    [InlineData(Axis.Y, 0, Quarter, 0, -1, 1, 0)]
    [InlineData(Axis.Z, Quarter, 0, 0, 1, 0, -1)]
    [InlineData(Axis.Y, 1, Quarter, 0, -1, 2, 0)]
    [InlineData(Axis.Y, 0, -Quarter, 0, 0, -Quarter, 0)]
    public void A_line_becomes_an_arc(Axis axis, float x, float y, float z, float bentX, float bentY, float bentZ)
    {
        using var app = TestApp.New();
        var bender = new SceneObject("pen").Add<ZynBender>(b => b._bendDirection = axis);
        // For Axis.Y a bend of 1 puts the arc's centre at x = -1. A point at (0, π/2) goes a
        // quarter round it to (-1, 1), and one at x = 1, two units from the centre, comes to (-1,
        // 2). A point below zero stays where it is.
        Assert.Equal(0f, Vector3.Distance(new(bentX, bentY, bentZ), bender.BendVertex(new(x, y, z), 1)), 1e-5f);
        // A bend that can't be seen doesn't shake the mesh.
        Assert.Equal(0f, Vector3.Distance(new(x, y, z), bender.BendVertex(new(x, y, z), 1e-7f)), 1e-5f);
    }

    [Fact]
    public void A_pen_bends_while_it_is_pulled_sideways_and_springs_back()
    {
        using var app = TestApp.New();
        var pen = new SceneObject("pen");
        var mesh = new Mesh();
        mesh.Set([Vector3.Zero, Vector3.UnitY, new(0, Quarter, 0)], [0, 1, 2]);
        pen.Add<MeshRenderer>(r => r._mesh = mesh);
        var bender = pen.Add<ZynBender>(b => b._updateEveryFrame = true);
        pen.Add<ZynBenderMove>(m => m._zynBender = bender);
        Input.Current.Press();
        app.Run(0.1f);
        Assert.Equal(0f, bender.BendValue);

        Pull(-0.0125f);
        Assert.Equal(0.15f, bender.BendValue, 1e-4f);
        // The first pull gave 0.15 for 0.0125 units, 12 per unit, so 0.02 more would pass 0.3,
        // where the bend is capped in both directions.
        Pull(-0.02f);
        Assert.Equal(0.3f, bender.BendValue, 1e-4f);
        // A bend of 0.3 means a radius of 3.33; the tip turns by 0.47 radians and lands near X =
        // -0.36.
        Assert.True(pen.Get<MeshRenderer>()!.Mesh!.Vertices[2].X < -0.3f);
        Pull(0.5f);
        Assert.Equal(-0.3f, bender.BendValue, 1e-4f);

        Input.Current.Release();
        app.Run(0.5f);
        Assert.InRange(bender.BendValue, -0.1f, -0.05f);
        app.Run(0.6f);
        Assert.Equal(0f, bender.BendValue);
        Assert.Equal(Quarter, pen.Get<MeshRenderer>()!.Mesh!.Vertices[2].Y);

        void Pull(float way)
        {
            pen.Transform.Position += new Vector3(way, 0, 0);
            app.Step(0.02f);
            app.Step(0.02f);
        }
    }
}
