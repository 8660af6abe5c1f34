/*
 * Checks how renderers share, own and swap their materials, and what mesh a line renderer builds
 * from its points. Thing makes a renderer with given materials for the first two tests. The line
 * tests set the points, call Prepare with a camera and only then read the surface.
 */
namespace Tests;

public class SurfaceTests
{
    [Fact]
    public void A_shared_material_stays_as_it_is_when_one_thing_changes_its_own()
    {
        using var app = TestApp.New();
        var shared = new Material("plastic", Color.White);
        var (first, second) = (Thing(shared), Thing(shared));

        first.OwnMaterial()!.Color = Color.Black;

        // The first call gave this thing a copy in place of the shared material; asking again must
        // return that copy and not make another.
        Assert.Same(first.Material, first.OwnMaterial());
        Assert.Equal((Color.Black, Color.White), (first.Material!.Color, second.Material!.Color));
    }

    [Fact]
    public void Old_looks_come_back_after_a_change_of_all_materials()
    {
        using var app = TestApp.New();
        var thing = Thing(new("plastic", Color.White), new("metal", Color.Black));
        // Neither the shorter list nor the single material set below may reach into this array, or
        // the old looks would be gone.
        var before = thing.Materials;

        thing.Materials = [new("xray", Color.White)];
        thing.Material = new("outline", Color.White);
        thing.Materials = before;

        Assert.Equal(["plastic", "metal"], thing.Materials.Select(material => material!.Shader));
    }

    [Theory]
    [InlineData(LineForm.Tube)]
    [InlineData(LineForm.Ribbon)]
    public void A_line_is_as_wide_as_it_says_reaches_its_ends_and_is_seen_from_outside(LineForm form)
    {
        using var app = TestApp.New();
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Transform.Position = new(0, 0, -10);
        var line = new SceneObject("line").Add<LineRenderer>(l => (l._form, l._startWidth, l._endWidth) = (form, 0.2f, 0.2f));

        line.SetPoints([new(-1, 0, 0), new(0, 0, 0), new(2, 0, 0)]);
        line.Prepare(camera);

        var size = line.WorldBounds.Size;
        // The points span 3 units. A tube goes half its width beyond either end, 3 + 2 * 0.1 =
        // 3.2, while a ribbon stops at its points.
        Assert.Equal(form == LineForm.Tube ? 3.2f : 3f, size.X, 1);
        Assert.Equal(0.2f, size.Y, 1);
        var mesh = line.Surface!;
        Assert.All(mesh.Triangles.ToArray().Chunk(3), corners =>
        {
            var (a, b, c) = (mesh._vertices[corners[0]], mesh._vertices[corners[1]], mesh._vertices[corners[2]]);
            // The winding must agree with the stored normals. The small tolerance lets through
            // triangles without area, whose cross product is zero.
            Assert.True(Vector3.Dot(Vector3.Cross(b - a, c - a), mesh._normals[corners[1]]) > -1e-6f);
        });
    }

    [Theory]
    [InlineData(LineForm.Tube)]
    [InlineData(LineForm.Ribbon)]
    public void A_line_is_whole_also_where_it_turns_back_or_runs_towards_the_eye(LineForm form)
    {
        using var app = TestApp.New();
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Transform.Position = new(0, 0, -10);
        var line = new SceneObject("line").Add<LineRenderer>(l => l._form = form);

        // The line turns by 135 degrees at its second point, and its last stretch runs straight
        // along the camera's line of sight, where a sideways direction taken from the two would
        // have no length.
        line.SetPoints([new(0, 0, 0), new(1, 0, 0), new(0, 0, 1), new(0, 0, 3)]);
        line.Prepare(camera);

        // A single NaN coordinate makes the whole length NaN, so one check covers all three.
        Assert.All(line.Surface!._vertices, vertex => Assert.False(float.IsNaN(vertex.Length())));
    }

    static MeshRenderer Thing(params Material[] materials) => new SceneObject("thing").Add<MeshRenderer>(r => r._materials = materials);
}
