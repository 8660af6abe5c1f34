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

    /// <summary>Books side by side, their backs to the player, the first at the origin.</summary>
    public static Shape Books(float depth, params ReadOnlySpan<(float Width, float Height, string Colour)> books)
    {
        var (all, x) = (Shape.Nothing, 0f);
        foreach (var (width, height, colour) in books)
        {
            all += Box(width - 0.015f, height, depth, 0.03f).Paint(colour).Move(x + width / 2, height / 2)
                + Box(width * 0.9f, height * 0.1f, 0.02f, 0.01f).Paint(Cream).Move(x + width / 2, height * 0.78f, -depth / 2);
            x += width;
        }
        return all;
    }

    /// <summary>A leaf that grows from the origin away from the player and hangs down at its end.</summary>
    public static Shape Frond(float length, float width, float droop, string colour)
    {
        var blade = Outline.Curve(28, t =>
        {
            var (sin, cos) = MathF.SinCos(t * MathF.Tau);
            return new(sin * width / 2 * (1 - 0.35f * cos), (1 - cos) * length / 2);
        });
        var vein = Outline.Line(width * 0.06f, new(0, length * 0.06f), new(0, length * 0.9f));
        return (Plate(blade, 0.05f, 0.02f).Paint(colour) + Plate(vein, 0.03f, 0.01f).Move(0, 0, -0.03f).Repaint(_ => Color.Hex(colour) * new Color(1.25f, 1.2f, 1.15f))).FaceUp()
            .Bend(point => new(point.X, point.Y - droop * point.Z * point.Z / length + 0.5f * MathF.Abs(point.X) / width * width * 0.5f, point.Z * (1 - 0.12f * droop)));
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
