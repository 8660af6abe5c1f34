using Clipper2Lib;

namespace Toolbox;

/// <summary>Marks the outlines of what can be seen of the sprite on its object, for whoever lays paths along them.</summary>
public sealed class AdvancePathsCreator : Component
{
    const float MarkerScale = 0.02f;
    const float AlphaCutoff = 0.5f;

    /// <summary>Makes a child for each outline, holes included, with a numbered ball on each of its corners.</summary>
    public void CreatePaths()
    {
        if (Get<SpriteRenderer>()?.Sprite is not { Texture: { } texture } sprite)
        {
            Journal.Error("AdvancePathsCreator needs a sprite to trace.", this);
            return;
        }
        var outlines = Trace(new(sprite, texture, AlphaCutoff));
        var (ball, paint) = (MakeBall(), new Material("plastic", Color.White));
        for (var i = 0; i < outlines.Count; i++)
        {
            var spline = CreateSpline(i);
            for (var k = 0; k < outlines[i].Count; k++)
            {
                var corner = new Vector2(outlines[i][k].X, outlines[i][k].Y);
                var marker = spline.AddChild($"{k}");
                marker.Transform.Position = Transform.Position + new Vector3((corner / sprite.Size - sprite.Pivot) * sprite.WorldSize, 0f);
                marker.Transform.LocalScale = new(MarkerScale);
                marker.Add<MeshRenderer>(renderer => (renderer.Mesh, renderer.Material) = (ball, paint));
            }
        }
    }

    public SceneObject CreateSpline(int index) => Object.AddChild($"shape{index}");

    // An octahedron with more corners, all pushed out to the same distance: it is one unit wide.
    static Mesh MakeBall()
    {
        var octahedron = new Mesh { Name = "ball" };
        octahedron.Set(
            [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ],
            [0, 2, 4, 1, 4, 2, 0, 4, 3, 0, 5, 2, 1, 3, 4, 1, 2, 5, 0, 3, 5, 1, 5, 3]);
        var ball = new MeshRefinement(octahedron, static _ => true, longest: 0.5f).Refine();
        ball.SetVertices(Array.ConvertAll(ball.Vertices.ToArray(), static corner => Vector3.Normalize(corner) / 2f));
        ball.RecalculateNormals();
        return ball;
    }

    // Each row of neighbouring pixels is a box, and the boxes join to the shapes.
    static Paths64 Trace(SpriteMask mask)
    {
        var boxes = new Paths64();
        for (var y = 0; y < mask.Height; y++)
            for (var x = 0; x < mask.Width; x++)
            {
                var start = x;
                while (mask[x, y])
                    x++;
                if (x > start)
                    boxes.Add(Clipper.MakePath([start, y, x, y, x, y + 1, start, y + 1]));
            }
        var outlines = new Paths64();
        foreach (var outline in Clipper.Union(boxes, FillRule.NonZero))
            outlines.Add(Clipper.TrimCollinear(outline));
        return outlines;
    }
}
