/*
 * Builds the shapes that block a screw: ice in three stages, a hinged cover, and a chain's link
 * with its anchor. Ice and the anchor's plate are drawn in x and y and then turned with FaceUp,
 * while the cover is modelled upright from the start. Cover joins CoverFrame and CoverLid at
 * CoverHinge, which the frame, the lid and their assembly share, so it can be moved in one place.
 */
using static Content.Solids;

namespace Content;

/// <summary>What keeps the player from a screw.</summary>
static class ObstacleModels
{
    /// <summary>Where the cover's lid turns, about x.</summary>
    public static readonly Vector3 CoverHinge = new(0, 0.1f, 0.7f);

    /// <summary>
    /// In degrees, as Turn takes it; 0 is the closed lid.
    /// </summary>
    public const float CoverOpenAngle = 100;

    static readonly Color IceTone = new(0.6f, 0.88f, 1, 0.5f);
    static readonly Color FrostTone = new(0.93f, 0.99f, 1, 0.62f);
    static readonly Color CrackTone = new(0.97f, 1, 1, 0.95f);

    /// <summary>A block of ice around a screw; later stages are cracked and chipped.</summary>
    public static Shape Ice(int stage)
    {
        var block = Outline.Square(1.3f, 0.34f);
        // The cut reaches to 0.7, past the block's edge at 0.65, so it opens to the outside
        // instead of leaving a hole. Stage 3 keeps this cut and adds one at the lower left corner.
        if (stage > 1)
            block -= Outline.Polygon(0, new(0.7f, 0.12f), new(0.48f, 0.3f), new(0.7f, 0.42f));
        if (stage > 2)
            block -= Outline.Polygon(0, new(-0.7f, -0.7f), new(-0.7f, -0.2f), new(-0.42f, -0.3f), new(-0.3f, -0.44f), new(-0.36f, -0.7f));
        // Moved by half its thickness, the block has its front at -0.62, where the frost lies. The
        // frost is a band 0.1 wide made from the block after cutting, so it follows the chips.
        var shape = Plate(block, 0.62f, 0.14f).Move(0, 0, -0.31f).Paint(IceTone)
            + Plate(block.Grow(-0.08f) - block.Grow(-0.18f), 0.05f, 0.02f).Move(0, 0, -0.62f).Paint(FrostTone)
            + Glint(0.09f, new(-0.4f, 0.08f), new(-0.08f, 0.4f)) + Glint(0.04f, new(-0.4f, -0.14f), new(-0.26f, 0));
        // The first crack starts at the inner tip of the chip, and the second branches off at one
        // of its points.
        if (stage > 1)
            shape += Crack(new(0.48f, 0.3f), new(0.22f, 0.2f), new(0.1f, 0.34f), new(-0.16f, 0.12f)) + Crack(new(0.22f, 0.2f), new(0.14f, -0.05f), new(0.24f, -0.2f));
        // These cracks run into the ends of the earlier ones, at (-0.16, 0.12) and (0.24, -0.2),
        // so the net looks grown.
        if (stage > 2)
            shape += Crack(new(-0.4f, -0.32f), new(-0.2f, -0.2f), new(-0.16f, 0.12f), new(-0.36f, 0.3f), new(-0.34f, 0.48f))
                + Crack(new(-0.2f, -0.2f), new(0.02f, -0.3f), new(0.08f, -0.5f)) + Crack(new(0.02f, -0.3f), new(0.24f, -0.2f), new(0.5f, -0.3f));
        return shape.FaceUp();
    }

    /// <summary>
    /// The lid must turn before it is moved, while its hinge is still at the origin; otherwise it
    /// would swing around the screw.
    /// </summary>
    public static Shape Cover(float angle) => CoverFrame() + CoverLid().Turn(angle, 0, 0).Transform(Matrix4x4.CreateTranslation(CoverHinge));

    public static Shape CoverFrame()
    {
        var ring = Lathe(0.03f, new(0.56f, 0), new(0.72f, 0), new(0.7f, 0.12f), new(0.58f, 0.12f), new(0.56f, 0));
        var hinge = Capsule(0.075f, 0.6f).Turn(0, 0, 90).Transform(Matrix4x4.CreateTranslation(CoverHinge));
        return (ring + hinge).Paint("4B5673");
    }

    /// <summary>A dome over the screw's head; its origin is the hinge.</summary>
    public static Shape CoverLid()
    {
        var dome = Lathe(0.2f, new(0, 0.42f), new(0.5f, 0.42f), new(0.59f, 0.03f), new(0.66f, 0.03f), new(0.6f, 0.49f), new(0, 0.49f));
        var knob = Cylinder(0.2f, 0.1f, 0.05f).Move(0, 0.5f).Paint(new Color(0.85f, 0.85f, 0.85f));
        // Only z is shifted. The hinge's height of 0.1 is added in Cover, which lifts the rim from
        // 0.03 to 0.13, just above the ring's top at 0.12.
        return (dome + knob).Move(0, 0, -CoverHinge.Z);
    }

    public static Shape ChainLink() =>
        Loop(0.09f,
            new(0.26f, 0.2f, 0), new(0.18f, 0.38f, 0), new(0, 0.46f, 0), new(-0.18f, 0.38f, 0), new(-0.26f, 0.2f, 0),
            new(-0.26f, -0.2f, 0), new(-0.18f, -0.38f, 0), new(0, -0.46f, 0), new(0.18f, -0.38f, 0), new(0.26f, -0.2f, 0)).Paint("AEB8CC");

    /// <summary>The block on the board that holds the end of a chain.</summary>
    public static Shape AnchorBlock() =>
        (Plate(Outline.Square(1.1f, 0.25f), 0.34f, 0.1f).Move(0, 0, -0.17f).FaceUp()
            + Cylinder(0.36f, 0.16f, 0.05f).Move(0, 0.4f)).Paint("5D6A8C")
        + Tube(0.09f, new(-0.2f, 0.4f, 0), new(-0.18f, 0.68f, 0), new(0, 0.82f, 0), new(0.18f, 0.68f, 0), new(0.2f, 0.4f, 0)).Paint("D5DCEA");

    /// <summary>What smooth ice mirrors of a window.</summary>
    static Shape Glint(float width, params Vector2[] points) => Plate(Outline.Line(width, points), 0.02f, 0.01f).Move(0, 0, -0.63f).Paint(CrackTone);

    /// <summary>
    /// Lies on the front that the ice has before FaceUp, so it must be added before that turn.
    /// </summary>
    static Shape Crack(params Vector2[] points) => Plate(Outline.Line(0.03f, points), 0.02f, 0.01f).Move(0, 0, -0.62f).Paint(CrackTone);
}
