/*
 * Draws a polygon as a fan of triangles around the average of its corners and tests touches
 * against the same outline. Corners are shares of the rectangle, so drawing and touch both follow
 * its size. MakeMesh turns shares into positions, while Catches turns the touched point into a
 * share.
 */
namespace Engine;

/// <summary>Shows a sprite within a polygon, and catches touches only there.</summary>
public sealed class PolygonImage : Graphic
{
    [Authored] internal Sprite? _sprite;
    [Authored] internal Vector2[] _points = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)];

    public Sprite? Sprite { get => _sprite; set => Change(ref _sprite, value); }

    /// <summary>The corners as shares of the rectangle from its lower left; every one must be seen from the middle of them all.</summary>
    public Vector2[] Points { get => _points; set => Change(ref _points, value); }

    /// <summary>A circle, or an ellipse, that fills the rectangle.</summary>
    public static Vector2[] Round(int corners = 48)
    {
        var points = new Vector2[corners];
        for (var i = 0; i < corners; i++)
        {
            // Sine goes to x and cosine to y, so corner 0 is at the top and the rest follow
            // clockwise: with 48, corner 12 is at (1, 0.5).
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / corners);
            points[i] = new(0.5f + sin * 0.5f, 0.5f + cos * 0.5f);
        }
        return points;
    }

    public override bool Catches(Vector2 point)
    {
        var rect = Rect.Rect;
        var share = (point - rect.Min) / rect.Size;
        var isInside = false;
        // Starting with the last corner closes the outline.
        for (int i = 0, last = _points.Length - 1; i < _points.Length; last = i++)
        {
            var (a, b) = (_points[i], _points[last]);
            // Counts the edges to the right of the point; an odd count means inside. The first
            // test passes only if the edge's ends differ in height, so the division is never by
            // zero.
            if (a.Y > share.Y != b.Y > share.Y && share.X < (b.X - a.X) * (share.Y - a.Y) / (b.Y - a.Y) + a.X)
                isInside = !isInside;
        }
        return isInside;
    }

    protected override void MakeMesh(FlatMesh mesh, float pixelsPerUnit)
    {
        // Fewer than three corners enclose no area, so nothing is drawn.
        if (_points.Length < 3)
            return;
        mesh.Use(_sprite.OrNull()?.Texture);
        var (rect, uv) = (Rect.Rect, Image.UvOf(_sprite.OrNull()));
        var middle = Vector2.Zero;
        foreach (var point in _points)
            middle += point / _points.Length;
        var center = Add(middle);
        var first = Add(_points[0]);
        var last = first;
        for (var i = 1; i < _points.Length; i++)
        {
            var next = Add(_points[i]);
            mesh.AddTriangle(center, last, next);
            last = next;
        }
        // The loop stops at the last corner; this triangle closes the gap back to the first.
        mesh.AddTriangle(center, last, first);

        int Add(Vector2 share) =>
            mesh.AddVertex(rect.Min + rect.Size * share, new(uv.X + uv.Width * share.X, uv.Y + uv.Height * (1 - share.Y)), Color.White);
    }
}
