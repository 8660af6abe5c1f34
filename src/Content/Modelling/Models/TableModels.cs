using Content.Painting;
using static Content.Solids;

namespace Content;

/// <summary>The boxes and holes at the side of the board, where the screws go.</summary>
static class TableModels
{
    /// <summary>Where the screws sit in a box, seen from above.</summary>
    public static readonly Vector2[] BoxHoles = [new(-0.6f, -0.5f), new(0.6f, -0.5f), new(0, 0.54f)];

    public static readonly Color Recess = Color.Hex("20243A");

    /// <summary>The size of a box's top, over which its picture lies.</summary>
    public static readonly Vector2 BoxSize = new(2.6f, 2.5f);

    public const float BoxHoleRadius = 0.34f;

    static Outline BoxOutline => Outline.Rectangle(BoxSize.X, BoxSize.Y, 0.6f);

    public static Shape Box()
    {
        var holes = BoxHoles.Select(place => Outline.Circle(BoxHoleRadius).Move(place.X, place.Y)).Aggregate((a, b) => a + b);
        var top = Plate(BoxOutline - holes, 0.3f, 0.07f).Move(0, 0, 0.15f);
        var body = Plate(BoxOutline.Grow(-0.08f), 0.8f, 0.14f).Move(0, 0, 0.6f).Paint(new Color(0.86f, 0.86f, 0.86f));
        // Dark, with the slot of its screws; the dress of each colour paints them.
        var floors = Plate(holes.Grow(0.03f), 0.04f).Move(0, 0, 0.18f);
        // A darker seat, from which a screw of the same colour stands out.
        var seats = Shape.Join(BoxHoles.Select(place => Plate(Outline.Ring(0.57f, 0.35f), 0.02f, 0.008f).Move(place.X, place.Y, -0.004f))).Paint(new Color(0.78f, 0.78f, 0.78f));
        return (top + body + seats + floors).FitTexture().FaceUp();
    }

    /// <summary>Covers the heads of the three screws; its seat is the box's top.</summary>
    public static Shape BoxLid()
    {
        var lid = Plate(BoxOutline.Grow(0.04f), 0.5f, 0.2f).Move(0, 0, -0.25f);
        var panel = Plate(Outline.Rectangle(1.9f, 1.8f, 0.45f), 0.12f, 0.05f).Move(0, 0, -0.5f);
        return (lid + panel.Paint(new Color(0.84f, 0.84f, 0.84f))).FitTexture().FaceUp();
    }

    /// <summary>The emblem on the lid.</summary>
    public static Shape BoxStar() => Plate(Outline.Star(5, 0.72f, 0.42f, 0.12f), 0.2f, 0.08f).Move(0, -0.02f, -0.6f).FaceUp();

    /// <summary>The bench on which boxes and holes stand, with a groove for each row.</summary>
    public static Shape Bench()
    {
        var board = Plate(Outline.Rectangle(22.2f, 8.4f, 1.2f), 0.9f, 0.22f).Move(0, 0, 0.45f);
        var groove = Plate(Outline.Rectangle(21.2f, 4.3f, 0.9f), 0.06f, 0.03f).Move(0, -1.5f, 0).Paint(new Color(0.55f, 0.55f, 0.66f));
        return (board + groove).FaceUp();
    }

    /// <summary>The mark on the bench where a box belongs.</summary>
    public static Shape Socket() => Plate(BoxOutline.Grow(-0.12f), 0.06f, 0.03f).Paint(new Color(0.62f, 0.62f, 0.72f)).FaceUp();

    public static Shape WaitingHole()
    {
        var outline = Outline.Square(1.24f, 0.4f);
        var ring = Plate(outline - Outline.Circle(0.36f), 0.2f, 0.06f).Move(0, 0, 0.1f);
        var floor = Plate(outline.Grow(-0.1f), 0.08f).Move(0, 0, 0.16f).Paint(Recess);
        return (ring + floor).FaceUp();
    }

    /// <summary>It's only seen while it holds screws, of whatever colours.</summary>
    public static Shape Basket()
    {
        var (light, dark) = ("E8B878", "B97F45");
        var wall = Lathe(0.05f, new(0, 0), new(0.85f, 0), new(1.1f, 1), new(1, 1), new(0.78f, 0.1f), new(0, 0.1f)).Paint(light);
        var bands = Shape.Join(new[] { 0.2f, 0.5f, 0.8f }.Select(height => Torus(0.86f + height * 0.25f, 0.05f).Move(0, height))).Paint(dark);
        var staves = Capsule(0.05f, 0.95f).Turn(0, 0, -14).Move(0.98f, 0.5f).Repeat(12, stave => stave.Turn(0, 30, 0)).Paint(dark);
        var rim = Torus(1.06f, 0.09f).Move(0, 1).Paint(dark);
        var handle = Tube(0.07f, new(-1.05f, 1, 0), new(-0.8f, 1.7f, 0), new(0, 2.05f, 0), new(0.8f, 1.7f, 0), new(1.05f, 1, 0)).Paint(dark);
        var steel = Color.Hex("C9D3E4");
        var screw = ScrewModels.Screw(ScrewSlot.All[0].Outline).Repaint(tone => tone * steel).Scale(0.95f);
        var screws = screw.Turn(0, 20, 0).Move(0, 0.85f) + screw.Turn(0, 0, -24).Move(0.55f, 0.62f).Repeat(5, next => next.Turn(0, 72, 0));
        return wall + bands + staves + rim + handle + screws;
    }
}
