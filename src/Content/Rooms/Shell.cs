using static Content.Solids;

namespace Content.Rooms;

/// <summary>
/// The empty room, cut open like a doll's house: a floor around the origin, a wall behind it (at +z) and one at its right
/// (at +x). The player looks at the corner between them.
/// </summary>
static class Shell
{
    /// <summary>From the middle of the floor to a wall.</summary>
    public const float Reach = 4.5f;

    public const float Height = 6.8f;

    const float Thickness = 0.36f;

    /// <param name="paper">The wallpaper's stripes, in turn.</param>
    /// <param name="panel">The colour of the panels below it.</param>
    public static Model Room(Shape floor, string[] paper, string panel)
    {
        var room = new Model();
        room.Toy(Box(Reach * 2 + Thickness + 0.3f, 0.7f, Reach * 2 + Thickness + 0.3f, 0.16f).Paint("E8B98A").Move(Thickness / 2, -0.42f, Thickness / 2));
        room.Cloth(floor);
        var wall = Wall(paper, panel);
        room.Wall(wall.Move(0, 0, Reach));
        // The other one is its mirror image.
        room.Wall(wall.Scale(-1, 1, 1).Turn(0, 90, 0).Move(Reach, 0, 0));
        return room;
    }

    static Shape Wall(string[] paper, string panel)
    {
        const int Strips = 12, Panels = 6;
        const float PanelHeight = 1.5f;
        var wall = Box(Reach * 2 + Thickness, Height + 0.2f, Thickness, 0.1f).Paint("FFF6E6").Move(Thickness / 2, Height / 2 - 0.1f, Thickness / 2 + 0.02f);
        for (var i = 0; i < Strips; i++)
            wall += Sheet(Across(i / (float)Strips, PanelHeight), Across((i + 1f) / Strips, Height - 0.12f), 3, 10, Color.Hex(paper[i % paper.Length]));
        wall += Sheet(Across(0, 0), Across(1, PanelHeight), 24, 5, Color.Hex(panel));
        var field = Outline.Rectangle(Reach * 2 / Panels - 0.24f, PanelHeight - 0.72f);
        for (var i = 0; i < Panels; i++)
            wall += Plate(field - field.Grow(-0.07f), 0.05f, 0).Paint(panel).Move(Across((i + 0.5f) / Panels, 0).X, PanelHeight / 2 + 0.16f);
        return wall + (Box(Reach * 2, 0.12f, 0.14f, 0.05f).Move(0, PanelHeight, -0.03f) + Box(Reach * 2, 0.34f, 0.12f, 0.04f).Move(0, 0.16f, -0.03f)).Paint(panel);

        static Vector2 Across(float share, float height) => new(Reach * (share * 2 - 1), height);
    }

    /// <summary>A part of a wall, darker towards the floor and the corner, where less light comes.</summary>
    static Shape Sheet(Vector2 from, Vector2 to, int columns, int rows, Color color) =>
        Shape.OfRows([.. Enumerable.Range(0, rows + 1).Select(row => Enumerable.Range(0, columns + 1).Select(column =>
        {
            var place = from + (to - from) * new Vector2(column / (float)columns, row / (float)rows);
            return new Vertex(new(place, 0), -Vector3.UnitZ, default, color * Shading(place.Y, Reach - place.X));
        }).ToArray())]);

    public static Color Shading(float fromFloor, float fromCorner)
    {
        var shade = 1 - 0.2f * MathF.Exp(-fromFloor / 0.9f) - 0.22f * MathF.Exp(-fromCorner / 1.1f);
        return new(shade, MathF.Pow(shade, 1.25f), MathF.Pow(shade, 1.2f));
    }

    /// <summary>Boards of wood in these tones.</summary>
    public static Shape Boards(params string[] tones)
    {
        const int Rows = 8;
        const float Length = 3.4f;
        var width = Reach * 2 / Rows;
        return Shape.Join(Enumerable.Range(0, Rows).SelectMany(row => Row(row).Select((board, i) =>
            Slab(board.To - board.From, width, tones[(row * 3 + i * 2) % tones.Length]).Move((board.From + board.To) / 2, 0, width * (row + 0.5f) - Reach))));

        static IEnumerable<(float From, float To)> Row(int row)
        {
            var from = -Reach;
            for (var cut = 1.6f + row * 2.3f % Length - Reach; from < Reach; cut += Length)
                yield return (from, from = Math.Min(cut, Reach));
        }
    }

    /// <summary>Square tiles in two colours.</summary>
    public static Shape Tiles(string one, string other)
    {
        const int Count = 9;
        var size = Reach * 2 / Count;
        return Shape.Join(
            from x in Enumerable.Range(0, Count)
            from z in Enumerable.Range(0, Count)
            select Slab(size, size, (x + z) % 2 == 0 ? one : other).Move(size * (x + 0.5f) - Reach, 0, size * (z + 0.5f) - Reach));
    }

    /// <summary>A part of the floor with a groove around it.</summary>
    static Shape Slab(float width, float depth, string colour)
    {
        const float Groove = 0.035f;
        var half = new Vector2(width, depth) / 2;
        var slab = Quad(Vector3.UnitY, At(-1, -1, Groove), At(1, -1, Groove), At(1, 1, Groove), At(-1, 1, Groove)).Paint(colour);
        var shaded = Color.Lerp(Color.Hex(colour), Color.Hex("6A3B2A"), 0.45f);
        foreach (var (from, to) in new[] { ((-1, -1), (1, -1)), ((1, -1), (1, 1)), ((1, 1), (-1, 1)), ((-1, 1), (-1, -1)) })
        {
            var outwards = new Vector3(from.Item1 + to.Item1, 2, from.Item2 + to.Item2);
            slab += Quad(Vector3.Normalize(outwards), At(from.Item1, from.Item2, Groove), At(to.Item1, to.Item2, Groove), At(to.Item1, to.Item2, 0), At(from.Item1, from.Item2, 0)).Paint(shaded);
        }
        return slab;

        Vector3 At(int x, int z, float inwards) => new(x * (half.X - inwards), inwards > 0 ? 0 : -Groove, z * (half.Y - inwards));

        static Shape Quad(Vector3 normal, Vector3 a, Vector3 b, Vector3 c, Vector3 d) =>
            Shape.Of([new(a, normal), new(b, normal), new(c, normal), new(a, normal), new(c, normal), new(d, normal)]);
    }
}
