using static Content.Solids;

namespace Content;

/// <summary>The boxes and holes at the side of the board, where the screws go.</summary>
static class TableModels
{
    /// <summary>The box's put-holes stand in a row along x, the middle one in the origin.</summary>
    public const float BoxHoleDistance = 1.14f;

    static readonly Color Recess = Color.Hex("2B3046");

    static Outline BoxOutline => Outline.Rectangle(BoxHoleDistance * 3 + 0.36f, 1.5f, 0.4f);

    public static Shape Box()
    {
        var outline = BoxOutline;
        var holes = Outline.Circle(0.34f) + Outline.Circle(0.34f).Move(BoxHoleDistance, 0).Both();
        var top = Plate(outline - holes, 0.3f, 0.05f).Move(0, 0, 0.15f);
        var body = Plate(outline.Grow(-0.07f), 0.62f, 0.12f).Move(0, 0, 0.5f).Paint(new Color(0.86f, 0.86f, 0.86f));
        var floors = Plate(holes.Grow(0.03f), 0.04f).Move(0, 0, 0.18f).Paint(Recess);
        return (top + body).FitTexture().FaceUp() + floors.FaceUp();
    }

    /// <summary>Covers the heads of the three screws; its seat is the box's top.</summary>
    public static Shape BoxLid()
    {
        var lid = Plate(BoxOutline.Grow(0.03f), 0.5f, 0.16f).Move(0, 0, -0.25f);
        var panel = Plate(Outline.Rectangle(3.1f, 0.94f, 0.28f), 0.12f, 0.05f).Move(0, 0, -0.5f);
        var stars = Plate(Outline.Star(5, 0.3f, 0.17f, 0.06f), 0.12f, 0.05f).Repeat(3, star => star.Move(BoxHoleDistance * 0.8f, 0)).Move(-BoxHoleDistance * 0.8f, 0, -0.56f);
        return (lid + panel.Paint(new Color(0.9f, 0.9f, 0.9f)) + stars).FitTexture().FaceUp();
    }

    public static Shape WaitingHole()
    {
        var outline = Outline.Square(1.24f, 0.4f);
        var ring = Plate(outline - Outline.Circle(0.36f), 0.2f, 0.06f).Move(0, 0, 0.1f);
        var floor = Plate(outline.Grow(-0.1f), 0.08f).Move(0, 0, 0.16f).Paint(Recess);
        return (ring + floor).FaceUp();
    }

    public static Shape Basket()
    {
        var (light, dark) = ("E8B878", "B97F45");
        var wall = Lathe(0.05f, new(0, 0), new(0.85f, 0), new(1.1f, 1), new(1, 1), new(0.78f, 0.1f), new(0, 0.1f)).Paint(light);
        var bands = Shape.Join(new[] { 0.2f, 0.5f, 0.8f }.Select(height => Torus(0.86f + height * 0.25f, 0.05f).Move(0, height))).Paint(dark);
        var staves = Capsule(0.05f, 0.95f).Turn(0, 0, -14).Move(0.98f, 0.5f).Repeat(12, stave => stave.Turn(0, 30, 0)).Paint(dark);
        var rim = Torus(1.06f, 0.09f).Move(0, 1).Paint(dark);
        var handle = Tube(0.07f, new(-1.05f, 1, 0), new(-0.8f, 1.7f, 0), new(0, 2.05f, 0), new(0.8f, 1.7f, 0), new(1.05f, 1, 0)).Paint(dark);
        return wall + bands + staves + rim + handle;
    }
}
