using SkiaSharp;

namespace Content;

/// <summary>Draws models side by side, lit like in the game, to judge their shapes without starting it.</summary>
static class ModelSheet
{
    const int Columns = 6;
    const int Fine = 2;

    static readonly Vector3 Light = Vector3.Normalize(new(-0.4f, 0.8f, -0.6f));
    static readonly Matrix4x4 View = Matrix4x4.CreateRotationY(0.45f) * Matrix4x4.CreateRotationX(-0.6f);
    static readonly Color[] PartColors = [Color.Hex("FF6B5E"), Color.Hex("5E9BFF"), Color.Hex("FFD04A"), Color.Hex("6CD97E")];

    /// <summary>Draws the models whose names contain one of the words; all without words. A few are drawn larger.</summary>
    public static void Write(string path, params string[] words) =>
        Write(path, [.. Models.All.Names.Where(name => words.Length == 0 || words.Any(name.Contains)).Select(name => Models.All[name])]);

    public static void Write(string path, IReadOnlyList<Mesh> all)
    {
        var columns = all.Count > Columns ? Columns : Math.Min(all.Count, Columns / 2);
        var tile = 1536 / columns;
        using var surface = SKSurface.Create(new SKImageInfo(columns * tile, (all.Count + columns - 1) / columns * tile));
        surface.Canvas.Clear(new SKColor(0xFFB9C9DD));
        using var font = new SKFont(SKTypeface.Default, 14);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        for (var i = 0; i < all.Count; i++)
        {
            var (x, y) = (i % columns * tile, i / columns * tile);
            using var picture = Draw(all[i], tile * Fine);
            surface.Canvas.DrawImage(picture, SKRect.Create(x, y, tile, tile), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            surface.Canvas.DrawText($"{all[i].Name}  {all[i].Triangles.Length / 3}", x + 8, y + tile - 8, SKTextAlign.Left, font, ink);
        }
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 90);
        using var file = File.Create(path);
        png.SaveTo(file);
    }

    static SKImage Draw(Mesh mesh, int size)
    {
        var pixels = new byte[size * size * 4];
        var depths = new float[size * size];
        Array.Fill(depths, float.MaxValue);
        var scale = size * 0.8f / mesh.Bounds.Size.Length();
        for (var part = 0; part < mesh.PartCount; part++)
        {
            var triangles = mesh.PartTriangles(part);
            for (var i = 0; i < triangles.Length; i += 3)
                Fill(triangles[i], triangles[i + 1], triangles[i + 2], PartColors[part % PartColors.Length]);
        }
        return SKImage.FromPixelCopy(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul), pixels);

        Vector3 Place(int vertex)
        {
            var place = Vector3.Transform(mesh.Vertices[vertex] - mesh.Bounds.Center, View) * scale;
            return new(size / 2 + place.X, size / 2 - place.Y, place.Z);
        }

        void Fill(int a, int b, int c, Color tint)
        {
            var (pa, pb, pc) = (Place(a), Place(b), Place(c));
            var area = (pb.X - pa.X) * (pc.Y - pa.Y) - (pb.Y - pa.Y) * (pc.X - pa.X);
            if (area <= 0)
                return;
            var (low, high) = (Vector3.Min(pa, Vector3.Min(pb, pc)), Vector3.Max(pa, Vector3.Max(pb, pc)));
            for (var y = Math.Max(0, (int)low.Y); y <= Math.Min(size - 1, high.Y); y++)
                for (var x = Math.Max(0, (int)low.X); x <= Math.Min(size - 1, high.X); x++)
                {
                    var u = ((pc.X - pb.X) * (y - pb.Y) - (pc.Y - pb.Y) * (x - pb.X)) / area;
                    var v = ((pa.X - pc.X) * (y - pc.Y) - (pa.Y - pc.Y) * (x - pc.X)) / area;
                    var w = 1 - u - v;
                    var depth = pa.Z * u + pb.Z * v + pc.Z * w;
                    if (u < 0 || v < 0 || w < 0 || depth >= depths[y * size + x])
                        continue;
                    depths[y * size + x] = depth;
                    var color = mesh.Colors.IsEmpty ? tint : Mix(mesh.Colors[a], mesh.Colors[b], mesh.Colors[c], u, v, w, tint);
                    Shade(pixels.AsSpan((y * size + x) * 4), color, mesh.Normals[a] * u + mesh.Normals[b] * v + mesh.Normals[c] * w);
                }
        }
    }

    /// <summary>Grey tones are meant to be tinted by the material, so the sheet tints them; painted parts keep their colour.</summary>
    static Color Mix(Color a, Color b, Color c, float u, float v, float w, Color tint)
    {
        var color = new Color(a.R * u + b.R * v + c.R * w, a.G * u + b.G * v + c.G * w, a.B * u + b.B * v + c.B * w);
        return Math.Abs(color.R - color.G) + Math.Abs(color.G - color.B) < 0.01f ? color * tint : color;
    }

    static void Shade(Span<byte> pixel, Color color, Vector3 normal)
    {
        normal = Vector3.Normalize(normal);
        var seen = Vector3.TransformNormal(normal, View);
        var light = 0.62f + 0.12f * normal.Y + 0.42f * Math.Max(0, Vector3.Dot(normal, Light));
        var gloss = 0.45f * MathF.Pow(Math.Max(0, Vector3.Dot(seen, Vector3.Normalize(new(-0.35f, 0.55f, -0.75f)))), 40);
        pixel[0] = Byte(color.R * light + gloss);
        pixel[1] = Byte(color.G * light + gloss);
        pixel[2] = Byte(color.B * light + gloss);
        pixel[3] = 255;
    }

    static byte Byte(float value) => (byte)Math.Clamp(value * 255, 0, 255);
}
