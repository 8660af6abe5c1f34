/*
 * Builds small upright models by joining plates, tubes and cylinders in their final colours;
 * unlike the table's plates they are not laid down with FaceUp, so their fronts keep looking
 * towards −z.
 */
using static Content.Solids;

namespace Content;

/// <summary>Small things that face the player: prizes, tools, tokens.</summary>
static class TokenModels
{
    const string Gold = "FFC933";
    const string DarkGold = "E89A1C";

    public static Shape Lock()
    {
        var body = Plate(Outline.Rectangle(1.1f, 0.9f, 0.22f), 0.42f, 0.12f).Move(0, -0.3f).Paint(Gold);
        // Both ends stop at y = 0, inside the body, whose top is at −0.3 + 0.45 = 0.15.
        var bow = Tube(0.1f, new(-0.32f, 0, 0), new(-0.32f, 0.35f, 0), new(-0.2f, 0.62f, 0), new(0, 0.7f, 0), new(0.2f, 0.62f, 0), new(0.32f, 0.35f, 0), new(0.32f, 0, 0)).Paint("C9D2E3");
        var keyhole = Outline.Circle(0.12f).Move(0, -0.2f) + Outline.Polygon(0.02f, new(-0.05f, -0.2f), new(-0.1f, -0.52f), new(0.1f, -0.52f), new(0.05f, -0.2f));
        return body + bow + Plate(keyhole, 0.04f, 0.01f).Move(0, 0, -0.21f).Paint("5A3A10");
    }

    public static Shape Key()
    {
        var bow = Outline.Ring(0.3f, 0.15f).Move(0, 0.5f);
        // The shaft's top, at 0.255, overlaps the ring (from 0.2) but stays below its opening
        // (from 0.35). Joining outlines before Plate gives one bevel round the whole key.
        var bit = Outline.Rectangle(0.13f, 0.95f, 0.05f).Move(0, -0.22f) + Outline.Rectangle(0.24f, 0.13f, 0.03f).Move(0.13f, -0.6f) + Outline.Rectangle(0.18f, 0.13f, 0.03f).Move(0.1f, -0.36f);
        return Plate(bow + bit, 0.16f, 0.05f).Paint(Gold);
    }

    public static Shape Hammer()
    {
        var handle = Capsule(0.1f, 1.5f).Move(0, -0.35f).Paint("D9964F");
        var grip = Capsule(0.13f, 0.6f).Move(0, -0.78f).Paint("3E4A6B");
        var head = Cylinder(0.24f, 0.62f, 0.04f).Turn(0, 0, 90).Paint("FF5A4E");
        // Moved aside before Both, which mirrors at x = 0; the other way round, both faces would
        // land on the same side.
        var faces = (Cylinder(0.3f, 0.24f, 0.07f).Turn(0, 0, 90).Move(0.4f, 0)).Both().Paint("E8ECF5");
        return handle + grip + (head + faces).Move(0, 0.42f);
    }

    public static Shape Star() => Plate(Outline.Star(5, 0.6f, 0.33f, 0.08f), 0.28f, 0.09f).Paint(Gold);

    public static Shape Coin()
    {
        var disc = Plate(Outline.Circle(0.47f), 0.14f, 0.04f).Paint(DarkGold);
        // Overlaps the disc between 0.4 and 0.47, so no gap shows.
        var rim = Plate(Outline.Ring(0.5f, 0.4f), 0.2f, 0.045f).Paint(Gold);
        var star = Plate(Outline.Star(5, 0.27f, 0.14f, 0.04f), 0.2f, 0.04f).Paint(Gold);
        return disc + rim + star;
    }
}
