using Content.Boards;
using static Content.Boards.Hues;
using static Content.Solids;

namespace Content.Rooms;

/// <summary>Small things of which larger ones are made, or that lie about on them.</summary>
static class Props
{
    /// <summary>A soft cushion that lies flat.</summary>
    public static Shape Cushion(float width, float height, float depth) =>
        Ball(1).Bend(point => new Vector3(Full(point.X) * width, point.Y * height, Full(point.Z) * depth) / 2);

    /// <summary>Two eyes, a smile and cheeks on the front of a shape of one colour.</summary>
    public static Shape Smiling(this Shape shape, string colour, float x, float y, float size) =>
        new Piece(Form.Of(shape), colour).Smile(x, y, size).Look;

    /// <summary>Pictures on the front of a shape of one colour, the later over the earlier ones.</summary>
    public static Shape Printed(this Shape shape, string colour, params ReadOnlySpan<(Outline Outline, string Colour)> prints)
    {
        var piece = new Piece(Form.Of(shape), colour);
        foreach (var (outline, print) in prints)
            piece.Print(outline, print);
        return piece.Look;
    }

    /// <summary>A small box, for which nobody looks at the corners.</summary>
    public static Shape Block(float width, float height, float depth) => Plate(Outline.Rectangle(width, height), depth, 0.02f);

    /// <summary>Something without thickness that lies on the floor, this high above it.</summary>
    public static Shape Flat(Outline outline, float height) => Face(Outline.Triangulate([.. outline.Loops]), 0, -1).FaceUp().Move(0, height);

    /// <summary>Places around the origin.</summary>
    public static (float X, float Y)[] Round(int count, float radius) =>
        [.. Enumerable.Range(0, count).Select(i => MathF.SinCos(i * MathF.Tau / count)).Select(turn => (turn.Sin * radius, turn.Cos * radius))];

    /// <summary>Books side by side, their backs to the player, the first at the origin.</summary>
    public static Shape Books(float depth, params ReadOnlySpan<(float Width, float Height, string Colour)> books)
    {
        var (all, x) = (Shape.Nothing, 0f);
        foreach (var (width, height, colour) in books)
        {
            all += Block(width - 0.015f, height, depth).Paint(colour).Move(x + width / 2, height / 2)
                + Face(Outline.Triangulate([.. Outline.Rectangle(width * 0.8f, height * 0.1f).Loops]), 0, -1).Paint(Cream).Move(x + width / 2, height * 0.78f, -depth / 2 - 0.01f);
            x += width;
        }
        return all;
    }

    /// <summary>A leaf that grows from the origin away from the player and hangs down at its end.</summary>
    public static Shape Frond(float length, float width, float droop, string colour)
    {
        const int Rows = 8, Columns = 4;
        var rows = Enumerable.Range(0, Rows + 1).Select(row => Enumerable.Range(0, Columns + 1).Select(column => At(row / (float)Rows, column / (float)Columns * 2 - 1)).ToArray()).ToArray();
        var vein = Color.Lerp(Color.Hex(colour), Color.White, 0.25f);
        // Both sides are seen.
        return Side(1) + Side(-1);

        Shape Side(int side) => Shape.OfRows([.. rows.Select((row, i) => row.Select((place, j) => new Vertex(place, NormalAt(i, j) * side, default, j == Columns / 2 ? vein : Color.Hex(colour))).ToArray())]);

        Vector3 At(float along, float across)
        {
            var wide = MathF.Pow(MathF.Sin(MathF.PI * MathF.Pow(along, 0.8f)), 0.8f) * width / 2;
            return new(across * wide, MathF.Abs(across) * wide * 0.35f - droop * along * along * length, along * length * (1 - 0.2f * droop * along));
        }

        Vector3 NormalAt(int row, int column)
        {
            var along = rows[Math.Min(row + 1, Rows)][column] - rows[Math.Max(row - 1, 0)][column];
            var across = At(Math.Clamp(row / (float)Rows, 0.1f, 0.9f), column / (float)Columns * 2 - 0.9f) - At(Math.Clamp(row / (float)Rows, 0.1f, 0.9f), column / (float)Columns * 2 - 1.1f);
            return Vector3.Normalize(Vector3.Cross(along, across));
        }
    }

    /// <summary>A pot that stands on the origin.</summary>
    public static Shape Pot(float radius, float height, string colour, string rim) =>
        Lathe(0.05f, new(0, 0), new(radius * 0.72f, 0), new(radius * 0.94f, height * 0.8f), new(0, height * 0.8f)).Paint(colour)
        + Lathe(0.04f, new(radius * 0.86f, height * 0.74f), new(radius, height * 0.74f), new(radius * 1.04f, height), new(radius * 0.84f, height), new(radius * 0.82f, height * 0.8f)).Paint(rim)
        + Cylinder(radius * 0.86f, 0.04f, 0.01f).Move(0, height * 0.84f).Paint(Cocoa);

    public static Shape Mug(string colour) =>
        Lathe(0.03f, new(0, 0), new(0.15f, 0), new(0.17f, 0.3f), new(0.14f, 0.3f), new(0.13f, 0.24f), new(0, 0.24f)).Paint(colour)
        + Torus(0.09f, 0.028f).FacePlayer().Move(0.2f, 0.16f).Paint(colour) + Cylinder(0.13f, 0.01f, 0.002f).Move(0, 0.25f).Paint(Cocoa);

    /// <summary>Squarer than a circle.</summary>
    static float Full(float value) => MathF.Sin(value * MathF.PI / 2);
}
