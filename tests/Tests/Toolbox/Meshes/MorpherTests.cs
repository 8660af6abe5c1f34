/*
 * Checks a morpher that carries the vertices of a mesh through a list of shapes where a tool rubs
 * over them. Nail sets up three vertices ten units apart and a tool with a radius of 3, so that a
 * stroke reaches a single vertex. The tool works by the input, or through direct calls of
 * Manipulate when _isNotMouse is set. Progress is the share of the whole work, a third for each
 * finished vertex, and is followed through the morpher's events.
 */
using Toolbox;

namespace Tests;

public class MorpherTests
{
    [Fact]
    public void The_tool_morphs_what_it_passes_and_the_rest_completes_itself()
    {
        using var app = TestApp.New();
        var (morpher, tool) = Nail(3);
        var told = new List<string>();
        morpher.Finished += _ => told.Add("finished");
        morpher.OperationStatusChange += status => told.Add($"{status}");
        var progress = 0f;
        morpher.ProgressChanged += value => progress = value;
        app.Run(0.1f);

        // Over the first vertex only; a tool that rests does nothing.
        Input.Current.Press();
        app.Run(0.2f);
        Assert.Equal(0f, progress);
        Stroke(0f, until: 1 / 3f);
        Assert.Equal(["True"], told);
        Assert.Equal((0f, 2f), (Height(1), Height(0)));

        Input.Current.Release();
        app.Run(0.1f);
        Assert.Equal(["True", "False"], told);
        Input.Current.Press();
        app.Run(0.1f);
        Stroke(10f, until: 2 / 3f);
        // Stops short of the end on purpose: the remaining tenth has to complete itself, and
        // Finished must be told before the status turns to False.
        Stroke(20f, until: 0.9f);
        app.Run(0.1f);
        Input.Current.Release();
        app.Run(1.1f);
        Assert.Equal(["True", "False", "True", "finished", "False"], told);
        Assert.Equal((1f, 2f, 2f, 2f), (progress, Height(0), Height(1), Height(2)));

        morpher.Reset();
        Assert.Equal((0f, 0f), (Height(0), morpher.CurrentProgress));
        Input.Current.Press();
        // Asks for no progress and so makes just the two steps that Stroke takes at least. After
        // the reset they must leave the first vertex at 0.
        Stroke(0f, until: 0f);
        app.Run(0.2f);
        Assert.Equal(0f, Height(0));

        float Height(int vertex) => morpher.Get<MeshRenderer>()!.Mesh!.Vertices[vertex].Y;

        void Stroke(float x, float until)
        {
            // The limit of 200 steps ends the loop when progress stalls, so that a failure shows
            // up in the assertions.
            for (var i = 0; i < 200 && (i < 2 || progress < until); i++)
            {
                // Jumps between x and x + 0.2 from step to step, because a resting tool has no
                // effect.
                tool.Position = new(x + i % 2 * 0.2f, 0, 0);
                app.Step(0.02f);
            }
        }
    }

    [Fact]
    public void Finished_parts_settle_into_the_final_shape()
    {
        using var app = TestApp.New();
        var (morpher, tool) = Nail(2, m => (m._finalMesh, m._retractionSpeed, m._isNotMouse) = (Shape(0.5f), 10f, true));
        for (var i = 0; i < 100; i++)
        {
            tool.Position = new(i % 2 * 0.2f, 0, 0);
            morpher.Manipulate();
            app.Step(0.02f);
        }
        var vertices = morpher.Get<MeshRenderer>()!.Mesh!.Vertices;
        // The first vertex rises to 1 under the tool and then settles at the final 0.5; the second
        // was never touched and must not be drawn to the final shape.
        Assert.Equal(0.5f, vertices[0].Y, 1e-3f);
        Assert.Equal(0f, vertices[1].Y);
    }

    [Fact]
    public void What_hardly_has_to_move_goes_ahead_of_the_rest()
    {
        using var app = TestApp.New();
        // Vertex 0 has to rise by 10 and vertex 1 by 1. The huge radius makes the ten units
        // between them negligible.
        var (morpher, tool) = Nail(2, m => (m._interpolatedMeshes[1]._vertices[0].Y, m._radius, m._isNotMouse) = (10f, 1000f, true));
        morpher.Manipulate();
        tool.Position = new(0.1f, 0, 0);
        morpher.Manipulate();
        // The tool is as strong on both, and one has a tenth of the other's way.
        var vertices = morpher.Get<MeshRenderer>()!.Mesh!.Vertices;
        // Compares shares of the way, not heights: vertex 1 must be five times as far along as
        // vertex 0.
        Assert.Equal(5f, vertices[1].Y / (vertices[0].Y / 10f), 0.1f);

        var collider = morpher.Object.Add<MeshCollider>();
        morpher.CompleteNail();
        Assert.Equal(10f, collider.Mesh!.Vertices[0].Y);
    }

    [Fact]
    public void Shapes_that_do_not_fit_together_are_reported()
    {
        using var app = TestApp.New(out var log);
        var odd = new Mesh();
        odd.Set([Vector3.Zero], []);
        var (morpher, _) = Nail(2, m => m._interpolatedMeshes[1] = odd);
        morpher.Reset();
        app.Run(0.1f);
        // One vertex against three is an error, to be logged once in spite of the reset and the
        // frames that follow.
        Assert.Single(log, entry => entry.Level == JournalLevel.Error);
    }

    // Three vertices far apart, which rise from 0 over 1 to 2, or straight to 1.
    static (ShapesMorpher Morpher, Transform Tool) Nail(int shapes, Action<ShapesMorpher>? setup = null)
    {
        var tool = new SceneObject("tool").Transform;
        var nail = new SceneObject("nail");
        // Starts without a mesh; what the tests read from the renderer later was put there by the
        // morpher.
        nail.Add<MeshRenderer>();
        return (nail.Add<ShapesMorpher>(m =>
        {
            m._interpolatedMeshes.AddRange(Enumerable.Range(0, shapes).Select(i => Shape(i)));
            (m._toolRaycastPoint, m._radius) = (tool, 3f);
            // Comes last, as some setups replace or change a shape that was added above.
            setup?.Invoke(m);
        }), tool);
    }

    static Mesh Shape(float height)
    {
        var mesh = new Mesh();
        mesh.Set([new(0, height, 0), new(10, height, 0), new(20, height, 0)], [0, 1, 2]);
        return mesh;
    }
}
