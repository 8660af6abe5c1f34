/*
 * Checks paper that is peeled back, rolled up or torn up beyond a line. Tear and Scroll set the
 * state of the control, and the following step of the app bends the vertices of its sheets. Strip
 * and AssertPlaces convert between world and local places, so that the tests can give world
 * positions even for a sheet that is turned and moved.
 */
using Toolbox;

namespace Tests;

public class PaperTests
{
    [Fact]
    public void A_sheet_is_peeled_back_about_the_line_and_lies_down_again()
    {
        using var app = TestApp.New();
        var control = new SceneObject("control", new Transform { _position = new(0, 3, 0) }).Add<TearControl>();
        // Turned and elsewhere: the line is the control's.
        var sheet = Strip(new Transform { _position = new(1, 3, 0), _rotation = Angles.FromEuler(0, 180, 0) }, 4.5f, 4f, 5f, 6f);
        control.AddMesh(sheet);
        control.Tear(1.5f);
        app.Step();
        // The line is at x = 5, and the turn grows with the distance from it. Half a unit away it
        // is 90 degrees, so 4.5 stands upright at (5, 3.5); a whole unit away it is 180, so 4 lies
        // at (6, 3).
        AssertPlaces(sheet, new(5, 3.5f, 0), new(6, 3, 0), new(5, 3, 0), new(6, 3, 0));

        control.Tear(0);
        app.Step();
        AssertPlaces(sheet, new(4.5f, 3, 0), new(4, 3, 0), new(5, 3, 0), new(6, 3, 0));
    }

    // With a bend of 90 degrees about a cylinder of radius 1, and with rolls whose first half turn is 2 high. The upper
    // face of thick paper lies inside.
    [Theory]
    [InlineData(EScrollMode.Tear, 0f, 0f, 0f, 0f)]
    [InlineData(EScrollMode.Scroll, MathF.PI / 2f, 0f, -1f, 1f)]
    [InlineData(EScrollMode.Scroll, MathF.PI / 2f, 0.001f, -0.5f, 1f)]
    [InlineData(EScrollMode.Scroll, MathF.PI, 0f, 0f, 2f)]
    [InlineData(EScrollMode.Scroll, MathF.PI * 1.25f, 0f, 0.5f, 1.5f)]
    [InlineData(EScrollMode.Scroll, MathF.PI * 1.5f, 0f, 0f, 1f)]
    [InlineData(EScrollMode.Tear, MathF.PI / 2f, 0f, 0f, MathF.PI / 2f)]
    [InlineData(EScrollMode.Tear, MathF.PI / 2f + 1f, 0f, 1f, MathF.PI / 2f)]
    [InlineData(EScrollMode.Tear, MathF.PI / 2f + 1f, 0.5f, 1f, MathF.PI / 2f - 0.5f)]
    public void Paper_is_rolled_up_or_torn_up_beyond_the_line(EScrollMode mode, float distance, float thickness, float x, float y)
    {
        using var app = TestApp.New();
        var sheet = Strip(new Transform(), -distance, 1f);
        sheet.Mesh!._vertices[0].Y = thickness;
        var control = new SceneObject("control").Add<PaperScrollControl>(c =>
            (c._scrollMode, c._tearAngle, c._scrollShrink, c._meshThickness, c._meshs) = (mode, 90f, 0.5f, thickness, [sheet]));
        // The step of -1 leaves the progress at 0, so the line stays at x = 0 and the distance is
        // the length of paper beyond it.
        control.Scroll(-1f, forward: true, direction: 0f);
        app.Step();
        // A roll of radius 1 puts π/2 of paper at (-1, 1) and π at (0, 2). From there the radius
        // shrinks to 0.5 about (0, 1.5), and another π/4 is a quarter turn to (0.5, 1.5). In the
        // Tear cases one more unit of paper shifts the edge from x = 0 to 1 at the same height.
        AssertPlaces(sheet, new(x, y, 0), new(1, 0, 0));
        Assert.Equal(0f, control.GetProgress());
    }

    static MeshRenderer Strip(Transform place, params float[] xs)
    {
        var sheet = new SceneObject("sheet", place);
        var mesh = new Mesh();
        mesh.Set([.. xs.Select(x => place.InversePoint(new(x, place.Position.Y, 0)))], []);
        return sheet.Add<MeshRenderer>(r => r._mesh = mesh);
    }

    static void AssertPlaces(MeshRenderer sheet, params Vector3[] expected)
    {
        for (var i = 0; i < expected.Length; i++)
            Assert.Equal(0f, Vector3.Distance(expected[i], sheet.Transform.Point(sheet.Mesh!.Vertices[i])), 1e-3f);
    }
}
