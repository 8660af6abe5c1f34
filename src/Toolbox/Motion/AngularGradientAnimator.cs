/*
 * Builds a fan of triangles around the middle of the rectangle, blending the colours over the
 * steps. MakeMesh takes each step's place on the border from Edge and its colour from ColorAt. The
 * colour properties go through Tint, which marks the mesh as changed only when the value differs.
 */
namespace Toolbox;

/// <summary>A picture coloured from one colour to another around its middle, clockwise from the top. Clips can drive both colours.</summary>
public sealed class AngularGradientAnimator : Graphic
{
    // A multiple of eight, so that the corners are met.
    const int Steps = 48;

    [Authored] internal Sprite? _sprite;
    [Authored] internal Color _startColor = Color.White;
    [Authored] internal Color _endColor = Color.Black;

    public Color StartColor { get => _startColor; set => Tint(ref _startColor, value); }
    public Color EndColor { get => _endColor; set => Tint(ref _endColor, value); }

    protected override void MakeMesh(FlatMesh mesh, float pixelsPerUnit)
    {
        var (place, uv) = (Rect.Rect, _sprite.OrNull()?.Uv ?? new(0, 0, 1, 1));
        mesh.Use(_sprite.OrNull()?.Texture);
        for (var i = 0; i < Steps; i++)
        {
            var (from, to) = (ColorAt(i), ColorAt(i + 1));
            // The middle takes the mean of both edge colours, so it is added anew for each
            // triangle.
            mesh.AddTriangle(Add(new(0.5f), Color.Lerp(from, to, 0.5f)), Add(Edge(i), from), Add(Edge(i + 1), to));
        }

        int Add(Vector2 share, Color color) =>
            mesh.AddVertex(place.Min + place.Size * share, new(uv.X + uv.Width * share.X, uv.Y + uv.Height * (1f - share.Y)), color);
    }

    static Vector2 Edge(int step)
    {
        var (sin, cos) = MathF.SinCos(step * MathF.Tau / Steps);
        // Dividing by the larger part pushes the circle out to the border: step 6 is 45 degrees,
        // both parts are 0.707, and the result is the corner (1, 1).
        return new Vector2(0.5f) + new Vector2(sin, cos) * (0.5f / Math.Max(MathF.Abs(sin), MathF.Abs(cos)));
    }

    Color ColorAt(int step) => Color.Lerp(_startColor, _endColor, step / (float)Steps);

    void Tint(ref Color color, Color value)
    {
        if (color == value)
            return;
        color = value;
        MarkMeshChanged();
    }
}
