namespace Content.Rooms;

/// <summary>Shade and light with soft edges, which lie on the ground or on a wall.</summary>
static class Soft
{
    const int Rings = 6;

    /// <summary>The colour of shade: warm, as in a lit room.</summary>
    static readonly Color s_shade = Color.Hex("4A2A3A");

    /// <summary>A patch that's full within an outline without sharp corners, and fades out around it. It faces the player.</summary>
    public static Shape Patch(Outline outline, float fade, Color color)
    {
        var inner = outline.Grow(-fade * 0.4f);
        return Solids.Face(Outline.Triangulate([.. inner.Loops]), 0, -1).Paint(color) + Shape.Join(inner.Loops.Select(loop => Rim(EdgePoint.Trace(loop, closed: true))));

        Shape Rim(EdgePoint[] edge) => Shape.OfRows([.. Enumerable.Range(0, Rings + 1).Select(ring => edge.Select(point =>
            new Vertex(new(point.Moved(fade * ring / Rings), 0), -Vector3.UnitZ, default, color.WithAlpha(color.A * Opacity(ring)))).ToArray())]);
    }

    /// <summary>The shade below something that stands on the ground.</summary>
    public static Shape Shade(Outline outline, float fade = 0.6f, float strength = 0.38f) => Patch(outline, fade, s_shade.WithAlpha(strength)).FaceUp();

    /// <summary>The shade around something that hangs on a wall.</summary>
    public static Shape WallShade(Outline outline, float fade = 0.4f, float strength = 0.3f) => Patch(outline, fade, s_shade.WithAlpha(strength));

    static float Opacity(int ring)
    {
        var way = 1 - ring / (float)Rings;
        return way * way * (3 - 2 * way);
    }
}
