using SkiaSharp;

namespace Content;

/// <summary>Draws models into a square picture, lit like in the game, without a screen.</summary>
sealed class ModelPainter
{
    static readonly Vector3 s_light = Vector3.Normalize(new(-0.45f, 0.8f, -0.6f));
    static readonly Vector3 s_gloss = Vector3.Normalize(new(-0.35f, 0.55f, -0.75f));

    readonly int _size;
    readonly byte[] _pixels;
    readonly float[] _depths;

    public ModelPainter(int size)
    {
        (_size, _pixels, _depths) = (size, new byte[size * size * 4], new float[size * size]);
        Array.Fill(_depths, float.MaxValue);
    }

    public SKImage Picture => SKImage.FromPixelCopy(new SKImageInfo(_size, _size, SKColorType.Rgba8888, SKAlphaType.Premul), _pixels);

    /// <param name="place">Lays the model before the eye, which looks along z to the middle of the picture; one unit is one pixel.</param>
    /// <param name="paint">Gives a part's corner its colour, from the one that it has.</param>
    public void Draw(Mesh mesh, Matrix4x4 place, Func<int, Color, Color> paint)
    {
        var corners = new (Vector3 Point, Vector3 Normal)[mesh.Vertices.Length];
        for (var i = 0; i < corners.Length; i++)
        {
            var point = Vector3.Transform(mesh.Vertices[i], place);
            corners[i] = (new(_size / 2f + point.X, _size / 2f - point.Y, point.Z), Vector3.Normalize(Vector3.TransformNormal(mesh.Normals[i], place)));
        }
        for (var part = 0; part < mesh.PartCount; part++)
        {
            var triangles = mesh.PartTriangles(part);
            for (var i = 0; i < triangles.Length; i += 3)
                Fill(CornerOf(triangles[i]), CornerOf(triangles[i + 1]), CornerOf(triangles[i + 2]));

            Corner CornerOf(int vertex) => new(corners[vertex].Point, corners[vertex].Normal, paint(part, mesh.Colors.IsEmpty ? Color.White : mesh.Colors[vertex]));
        }
    }

    void Fill(Corner a, Corner b, Corner c)
    {
        var area = Cross(a.Point, b.Point, c.Point.X, c.Point.Y);
        if (area <= 0)
            return;
        var (low, high) = (Vector3.Min(a.Point, Vector3.Min(b.Point, c.Point)), Vector3.Max(a.Point, Vector3.Max(b.Point, c.Point)));
        for (var y = Math.Max(0, (int)low.Y); y <= Math.Min(_size - 1, high.Y); y++)
            for (var x = Math.Max(0, (int)low.X); x <= Math.Min(_size - 1, high.X); x++)
            {
                var (u, v) = (Cross(b.Point, c.Point, x, y) / area, Cross(c.Point, a.Point, x, y) / area);
                var w = 1 - u - v;
                var depth = a.Point.Z * u + b.Point.Z * v + c.Point.Z * w;
                if (u < 0 || v < 0 || w < 0 || depth >= _depths[y * _size + x])
                    continue;
                _depths[y * _size + x] = depth;
                Shade(_pixels.AsSpan((y * _size + x) * 4), a.Colour * u + b.Colour * v + c.Colour * w, Vector3.Normalize(a.Normal * u + b.Normal * v + c.Normal * w));
            }
    }

    static float Cross(Vector3 from, Vector3 to, float x, float y) => (to.X - from.X) * (y - from.Y) - (to.Y - from.Y) * (x - from.X);

    static void Shade(Span<byte> pixel, Vector3 color, Vector3 normal)
    {
        // Colours are mixed as light, as in the game's own picture: otherwise a toy looked dull beside what the player took apart.
        var light = MathF.Sqrt(0.62f + 0.12f * normal.Y + 0.42f * Math.Max(0, Vector3.Dot(normal, s_light)));
        var gloss = 0.45f * MathF.Pow(Math.Max(0, Vector3.Dot(normal, s_gloss)), 40);
        for (var i = 0; i < 3; i++)
            pixel[i] = (byte)Math.Clamp((color[i] * light + gloss) * 255, 0, 255);
        pixel[3] = 255;
    }

    readonly struct Corner(Vector3 point, Vector3 normal, Color colour)
    {
        public readonly Vector3 Point = point, Normal = normal, Colour = new(colour.R, colour.G, colour.B);
    }
}
