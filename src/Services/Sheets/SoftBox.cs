/*
 * Builds the box from closed outlines with equal numbers of corners, joined by rings of triangles.
 * The shadow comes first, so that it lies beneath, then the white face as a fan around its center,
 * and last a thin rim that fades out and smooths the edge.
 */
namespace Services;

/// <summary>A plain box with round corners and, if wanted, a soft shadow. It needs no picture and is sharp in every size.</summary>
sealed class SoftBox : Graphic
{
    const int StepsPerCorner = 8;

    [Authored] internal float _corner = 16f;
    [Authored] internal float _shadow;

    protected override void MakeMesh(FlatMesh mesh, float pixelsPerUnit)
    {
        mesh.Use(null);
        // Half a pixel in the box's own units, 0.25 at two pixels per unit. The rim fades from
        // that far inside the edge to that far outside, one pixel in all.
        var soft = 0.5f / pixelsPerUnit;
        // The shadow fades from _shadow inside the edge to _shadow outside it, and lies a third of
        // that lower: 24 gives a drop of 8.
        if (_shadow > 0)
            AddRing(mesh, AddOutline(mesh, -_shadow, new(0, 0, 0, 0.28f), _shadow / 3), AddOutline(mesh, _shadow, Color.Clear, _shadow / 3));
        var center = mesh.AddVertex(Rect.Rect.Center, default, Color.White);
        var edge = AddOutline(mesh, -soft, Color.White, 0);
        for (var i = 0; i < OutlineLength; i++)
            mesh.AddTriangle(center, edge + i, edge + (i + 1) % OutlineLength);
        AddRing(mesh, edge, AddOutline(mesh, soft, new(1, 1, 1, 0), 0));
    }

    /// <summary>
    /// Both ends of each quarter circle count, so it is 4 * 9 = 36.
    /// </summary>
    static int OutlineLength => 4 * (StepsPerCorner + 1);

    /// <summary>
    /// Joins two outlines by two triangles for each piece. Both must come from AddOutline, since
    /// corner i of one is paired with corner i of the other, and the last with the first.
    /// </summary>
    static void AddRing(FlatMesh mesh, int inner, int outer)
    {
        for (var i = 0; i < OutlineLength; i++)
        {
            var next = (i + 1) % OutlineLength;
            mesh.AddTriangle(inner + i, outer + i, outer + next);
            mesh.AddTriangle(inner + i, outer + next, inner + next);
        }
    }

    // Clockwise from the left edge's upper end; gives the number of the first corner.
    int AddOutline(FlatMesh mesh, float grow, Color color, float drop)
    {
        var rect = Rect.Rect;
        // Rounder than half the shorter side isn't possible, or the corners would overlap.
        var corner = Math.Min(_corner, Math.Min(rect.Width, rect.Height) / 2);
        var radius = Math.Max(0, corner + grow);
        // Usually this is the corner itself, so all outlines share their centers. Where the radius
        // would fall below zero, the center moves in instead: corner 20 and grow -24 give radius 0
        // and inset 24, a sharp corner still 24 inside the edge.
        var inset = radius - grow;
        var first = -1;
        for (var i = 0; i < 4; i++)
        {
            var center = new Vector2(i is 0 or 3 ? rect.X + inset : rect.Max.X - inset, (i < 2 ? rect.Max.Y - inset : rect.Y + inset) - drop);
            for (var step = 0; step <= StepsPerCorner; step++)
            {
                // The angle counts from the top: corner 0 goes from -90 degrees, the left, to 0,
                // and each further corner starts where the last one ended.
                var (sin, cos) = MathF.SinCos((i + (float)step / StepsPerCorner - 1) * MathF.PI / 2);
                var vertex = mesh.AddVertex(center + new Vector2(sin, cos) * radius, default, color);
                first = first < 0 ? vertex : first;
            }
        }
        return first;
    }
}
