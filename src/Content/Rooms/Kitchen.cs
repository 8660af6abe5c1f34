/*
 * Builds the kitchen as a plan: a tiled shell and the furnishings that stand in it or hang on its
 * walls. Plan calls one method for each furnishing and gives the result its place, so the methods
 * share nothing but the wall distance. Each method fills a model with shapes sorted by look, solid
 * ones first and the soft shade last. Pieces that move are limbs with a pivot of their own, and
 * their shapes are measured from that pivot. The front of a thing is towards negative z, so
 * details lie at ever smaller z to stay visible.
 */
using static Content.Boards.Hues;
using static Content.Rooms.Props;
using static Content.Solids;

namespace Content.Rooms;

/// <summary>Fresh and bright; something is always on the stove.</summary>
static class Kitchen
{
    /// <summary>
    /// Serves as x for what hangs on the side wall, with a turn of 90, and as z for what hangs on
    /// the back wall.
    /// </summary>
    const float Wall = Shell.Reach;

    /// <summary>
    /// At takes x, z and a turn, Hang takes x, y, z and a turn. What is taken off Wall is half the
    /// depth of the thing: the clock is 0.2 deep and hangs 0.1 before the wall, so its back just
    /// touches it.
    /// </summary>
    public static RoomPlan Plan() => new("room-kitchen", Shell.Room(Shell.Tiles("FFFFFF", "A8DDF2"), ["FFE3A6", "FFEEC4"], "FFFFFF"),
        Stove().At(-0.4f, 3.75f),
        Fridge().At(3.6f, 3.6f, 20),
        Table().At(3, -2.5f, 60),
        Window().Hang(Wall, 3.5f, 0.4f, 90),
        Clock().Hang(-3.3f, 4.7f, Wall - 0.1f),
        Plant().Hang(Wall - 0.04f, 5.6f, -3, 90),
        Shelf().Hang(-0.4f, 4.5f, Wall),
        Bear().At(-3.2f, 0.6f, 45));

    /// <summary>
    /// The lid's pivot repeats the place of the pot: x 0.4, and the pot's base at 1.96 plus its rim
    /// at 0.46 gives 2.42. Move one and the other must follow. The lid rattles until 0.5 and then
    /// lies still until 1.9.
    /// </summary>
    static Furnishing Stove() => new Furnishing("kitchen-stove").Looks(m =>
    {
        // Shapes are centred on their place, so the top plate, 0.16 high at 1.84, ends at 1.92.
        // Everything on the stove is stacked from that height.
        m.Toy(Box(4.6f, 1.7f, 1.4f, 0.08f).Move(0, 0.92f).Paint("6CCBB5") + Box(4.8f, 0.16f, 1.56f, 0.06f).Move(0, 1.84f).Paint(Cream) + Box(4.4f, 0.2f, 1.2f, 0.04f).Move(0, 0.1f).Paint(Forest));
        m.Toy((Box(1.26f, 1.3f, 0.1f, 0.05f).Move(1.56f, 0.98f, -0.72f)).Both().Paint("84D9C6") + (Capsule(0.04f, 0.5f).Turn(0, 0, 90).Move(1.56f, 1.42f, -0.82f)).Both().Paint(Sun));
        m.Toy(Box(1.6f, 1.5f, 0.16f, 0.06f).Move(0, 0.95f, -0.7f).Paint("FFFFFF") + Box(1.2f, 0.74f, 0.08f, 0.04f).Move(0, 0.74f, -0.8f).Paint(Ink));
        // Painted after the move, so the colour goes by height above the floor: 0.5 is the deep
        // orange, 1 the light one, and the middle at 0.74 gets 0.48 of the way. Its front at -0.86
        // clears the dark pane, which ends at -0.84.
        m.Glow(Plate(Outline.Rectangle(1.02f, 0.56f, 0.08f), 0.02f, 0).Move(0, 0.74f, -0.85f).Paint(point => Color.Lerp(Color.Hex("FF8A3C"), Color.Hex("FFD27A"), (point.Y - 0.5f) / 0.5f)));
        m.Toy(Shape.Join(new[] { -0.5f, -0.17f, 0.17f, 0.5f }.Select(x => Cylinder(0.08f, 0.08f, 0.03f).FacePlayer().Move(x, 1.42f, -0.8f))).Paint(Cherry));
        // One burner under the pot at 0.4 and its mirror image under the kettle at -0.4. Each ends
        // at 1.96, where pot and kettle begin.
        m.Toy((Cylinder(0.34f, 0.04f, 0.01f).Move(0.4f, 1.94f).Both()).Paint(Ink));
        // The handle is mirrored while the pot is still at the origin, and only then moved along.
        // Mirrored after the move, the second handle would land at -0.82 beside the kettle.
        m.Toy(Lathe(0.04f, new(0, 0), new(0.34f, 0), new(0.36f, 0.46f), new(0.32f, 0.46f), new(0.3f, 0.06f), new(0, 0.06f)).Move(0.4f, 1.96f).Paint(Cherry) + (Capsule(0.05f, 0.3f).Turn(0, 0, 90).Move(0.42f, 0)).Both().Move(0.4f, 2.3f).Paint(Ink));
        // The kettle hums along.
        m.Toy(Turned(new(0, 0), new(0.34f, 0.06f), new(0.32f, 0.36f), new(0.14f, 0.56f), new(0, 0.58f)).Smiling(Sea, 0, 0.24f, 0.36f).Move(-0.4f, 1.96f, -0.05f)
            + (Tube(0.045f, new(-0.24f, 0.42f, 0), new(-0.2f, 0.78f, 0), new(0.2f, 0.78f, 0), new(0.24f, 0.42f, 0)) + Tube(0.06f, new(0.3f, 0.2f, 0), new(0.46f, 0.34f, 0), new(0.54f, 0.48f, 0))).Move(-0.4f, 1.96f, -0.05f).Paint(Navy));
        m.Toy(Box(0.7f, 0.06f, 0.5f, 0.02f).Move(1.6f, 1.95f, -0.1f).Paint(Wood) + Ball(0.15f).Move(1.48f, 2.1f, -0.1f).Paint(Cherry) + Ball(0.14f).Move(1.76f, 2.1f, 0).Paint(Leaf));
        m.Toy(Mug(Coral).Move(-1.4f, 1.92f, -0.2f) + Mug(Lemon).Move(-1.85f, 1.92f, 0.1f));
        // Lifted a little, since at 0 it would share a plane with the floor and flicker. As a
        // shade it goes into a mesh apart from the solid one and throws no shadow.
        m.Shade(Soft.Shade(Outline.Rectangle(4.6f, 1.4f, 0.2f)).Move(0, 0.012f));
    }).Limb("lid", new(0.4f, 2.42f, 0), m => m.Toy(Lathe(0.03f, new(0, 0), new(0.37f, 0), new(0.3f, 0.1f), new(0, 0.14f)).Paint("FF7A72") + Ball(0.07f).Move(0, 0.18f).Paint(Ink)),
        (clip, path) => clip.Turn(path, new(0, default), new(0.12f, new(0, 0, 7), Ease.OutQuad), new(0.26f, default, Ease.InQuad), new(0.36f, new(4, 0, -5), Ease.OutQuad), new(0.5f, default, Ease.InQuad), new(1.9f, default)));

    static Furnishing Fridge() => new Furnishing("kitchen-fridge").Looks(m =>
    {
        // The second box is narrower than the body but 0.04 deeper, so all that shows of it is a
        // thin seam between the two doors, 0.02 proud of the front.
        m.Toy(Box(1.9f, 4.1f, 1.6f, 0.3f).Move(0, 2.1f).Paint("FF8A73") + Box(1.8f, 0.05f, 1.64f, 0.02f).Move(0, 2.9f).Paint("D9604C"));
        m.Toy((Capsule(0.055f, 0.6f).Move(-0.68f, 3.32f, -0.9f) + Capsule(0.055f, 1).Move(-0.68f, 2.2f, -0.9f)).Paint("F2F5FB"));
        m.Toy((Plate(Outline.Star(5, 0.16f, 0.08f, 0.02f), 0.05f, 0.02f).Move(0.5f, 3.5f, -0.82f).Paint(Lemon) + Plate(Outline.Heart(0.26f), 0.05f, 0.02f).Move(0.15f, 3.3f, -0.82f).Paint("FFFFFF")));
        // The lines are copied first and then turned by the same -5 as the paper, so they stay
        // parallel to it. They lie 0.014 further forward, or the paper would hide them.
        m.Toy(Plate(Outline.Rectangle(0.66f, 0.5f, 0.03f).Turn(-5), 0.02f, 0.005f).Move(0.25f, 2.3f, -0.82f).Paint("FFFFFF") + Plate(Outline.Rectangle(0.4f, 0.05f).AtEach((0, 0.1f), (0, 0), (0, -0.1f)).Turn(-5), 0.02f, 0).Move(0.25f, 2.3f, -0.834f).Paint(Ash));
        m.Toy(Shape.Join(from x in new[] { -0.7f, 0.7f } select Cylinder(0.1f, 0.12f, 0.03f).Move(x, 0.06f, -0.5f)).Paint(Ink));
        m.Shade(Soft.Shade(Outline.Rectangle(1.9f, 1.6f, 0.3f)).Move(0, 0.012f));
    });

    static Furnishing Table() => new Furnishing("kitchen-table").Looks(m =>
    {
        // The top ends at 1.47, from where the mug and the cake's plate are stacked.
        m.Toy(Cylinder(1.15f, 0.14f, 0.06f).Move(0, 1.4f).Paint("FFFFFF") + Lathe(0.05f, new(0, 0), new(0.62f, 0), new(0.5f, 0.1f), new(0.1f, 0.3f), new(0.1f, 1.36f), new(0, 1.36f)).Paint(Wood));
        // A cake with cherries, one slice gone.
        m.Toy(Cylinder(0.62f, 0.05f, 0.02f).Move(0, 1.5f).Paint(Mint) + Cylinder(0.46f, 0.36f, 0.05f).Move(0, 1.7f).Paint("FFE3B0") + Cylinder(0.48f, 0.12f, 0.05f).Move(0, 1.9f).Paint(Rose));
        // Six cherries 60 degrees apart, the first at the back. At height 2 they sink slightly
        // into the icing, which ends at 1.96.
        m.Toy(Shape.Join(Enumerable.Range(0, 6).Select(i => MathF.SinCos(i * MathF.Tau / 6)).Select(turn => Ball(0.075f).Move(turn.Sin * 0.32f, 2, turn.Cos * 0.32f))).Paint(Cherry));
        m.Toy(Mug(Sea).Move(-0.75f, 1.47f, -0.25f));
        // Two stools.
        var stool = Cylinder(0.42f, 0.18f, 0.07f).Move(0, 0.86f).Paint(Coral) + Shape.Join(Enumerable.Range(0, 3).Select(i => Cone(0.05f, 0.06f, 0.85f, 0.02f).Turn(9, 0, 0).Move(0, 0.42f, -0.24f).Turn(0, i * 120, 0))).Paint(Wood);
        // One stool, placed twice. The shades below repeat these two offsets and must change with
        // them.
        m.Toy(stool.Move(-1.2f, 0, -0.7f) + stool.Move(1.25f, 0, -0.55f));
        m.Shade((Soft.Shade(Outline.Circle(0.9f), 0.6f) + Soft.Shade(Outline.Circle(0.36f), 0.3f).Move(-1.2f, 0, -0.7f) + Soft.Shade(Outline.Circle(0.36f), 0.3f).Move(1.25f, 0, -0.55f)).Move(0, 0.012f));
    });

    static Furnishing Window() => Windows.Make("kitchen-window", "FFFFFF", "FF8A73", "FFB0A0", view =>
    {
        view.Glow(Windows.Sky("7FD0FF", "FFF3D0"));
        view.Glow(Windows.Behind(Outline.Circle(0.28f).Move(-0.5f, 0.6f), 1).Paint("FFE27A") + Windows.Behind(Outline.Ellipse(3, 1.2f).Move(0.2f, -1.3f), 1).Paint("7ED492"));
        // The middle pot is lemon, the outer two coral. Each has six leaves 60 degrees apart in
        // alternating greens, starting just above the earth.
        foreach (var (i, x) in new[] { -0.9f, 0, 0.9f }.Index())
            view.Toy(Pot(0.2f, 0.3f, i == 1 ? Lemon : Coral, "FFFFFF").Move(x, -1.34f, -0.22f) + Shape.Join(Enumerable.Range(0, 6).Select(leaf => Frond(0.36f, 0.16f, 0.4f, leaf % 2 == 0 ? Leaf : Forest).Turn(-40, leaf * 60, 0))).Move(x, -1.05f, -0.22f));
    });

    static Furnishing Clock() => new Furnishing("kitchen-clock").Looks(m =>
    {
        // The face ends at -0.13, the marks at -0.15, and the hands turn before them with the
        // minutes in front. The minute hand goes round once by time 60, evenly, while the hour
        // hand has no clip and stays put.
        m.Toy(Cylinder(0.62f, 0.2f, 0.08f).FacePlayer().Paint(Cherry) + Plate(Outline.Circle(0.5f), 0.06f, 0.01f).Move(0, 0, -0.1f).Smiling("FFFFFF", 0, -0.12f, 0.42f));
        m.Toy(Plate(Outline.Rectangle(0.04f, 0.1f).AtEach((0, 0.4f), (0, -0.4f)) + Outline.Rectangle(0.1f, 0.04f).AtEach((0.4f, 0), (-0.4f, 0)), 0.02f, 0.005f).Move(0, 0, -0.14f).Paint(Ink));
        // The clock hangs 0.1 before the wall, so 0.085 puts the shade 0.015 in front of it.
        m.Shade(Soft.WallShade(Outline.Circle(0.6f), 0.3f).Move(0.06f, -0.08f, 0.085f));
    })
        .Limb("minutes", new(0, 0, -0.16f), m => m.Toy(Plate(Outline.Line(0.05f, new(0, 0), new(0, 0.36f)), 0.03f, 0.01f).Paint(Ink)), (clip, path) => clip.Turn(path, new(0, default), new(60, new(0, 0, -360), Ease.Linear)))
        .Limb("hours", new(0, 0, -0.14f), m => m.Toy(Plate(Outline.Line(0.06f, new(0, 0), new(0.2f, 0.12f)), 0.03f, 0.01f).Paint(Ink)));

    /// <summary>It hangs from an arm on the wall.</summary>
    static Furnishing Plant() => new Furnishing("kitchen-plant").Looks(m =>
    {
        // The arm ends at z -0.95, and the basket's pivot sits at that end, so the basket swings
        // from its hook.
        m.Toy((Box(0.12f, 0.5f, 0.08f, 0.03f) + Tube(0.05f, new(0, 0.12f, 0), new(0, 0.3f, -0.5f), new(0, 0.24f, -0.95f)) + Ball(0.08f).Move(0, 0.24f, -0.95f)).Paint(Wood));
    }).Limb("basket", new(0, 0.2f, -0.95f), m =>
    {
        m.Toy(Shape.Join(Enumerable.Range(0, 3).Select(i => Tube(0.018f, default, new(0, -0.8f, -0.36f)).Turn(0, i * 120, 0))).Paint(Cream));
        m.Toy(Turned(new(0, -1.45f), new(0.36f, -1.3f), new(0.46f, -0.95f), new(0.42f, -0.8f), new(0, -0.8f)).Paint("FFFFFF"));
        // Steps of 137.5 degrees, the golden angle, keep leaves from lining up. Length repeats
        // every three leaves and tilt every four. Leaf 7 is 1.15 long, tilted by 12, turned by
        // 962.5, which is 242.5, and starts at -0.73.
        for (var i = 0; i < 20; i++)
            m.Toy(Frond(0.9f + i % 3 * 0.25f, 0.4f, 0.9f, i % 2 == 0 ? Leaf : "4FB56A").Turn(-30 + i % 4 * 14, i * 137.5f, 0).Move(0, -0.78f + i % 3 * 0.05f));
    }, (clip, path) => clip.Turn(path, new(0, default), new(2, new(2, 0, 2.5f), Ease.InOutSine), new(4.2f, new(-1.5f, 0, -2), Ease.InOutSine), new(6, default, Ease.InOutSine)));

    static Furnishing Shelf() => new Furnishing("kitchen-plates").Looks(m =>
    {
        m.Toy(Box(3.4f, 0.14f, 0.6f, 0.05f).Move(0, 0, -0.32f).Paint(Wood) + (Box(0.1f, 0.4f, 0.4f, 0.04f).Move(1.3f, -0.2f, -0.22f)).Both().Paint(Bark));
        string[] plates = [Sea, Coral, Mint];
        // Plates 0.8 wide in steps of 0.88 stand at -1.2, -0.32 and 0.56. The last ends at 0.96,
        // close to the jar that begins at 1.02, so a fourth would run into it.
        foreach (var (i, colour) in plates.Index())
            m.Toy(Plate(Outline.Circle(0.4f), 0.06f, 0.02f).Printed("FFFFFF", (Outline.Ring(0.36f, 0.28f), colour), (Outline.Heart(0.26f), colour)).Turn(-10, 0, 0).Move(-1.2f + i * 0.88f, 0.46f, -0.2f));
        m.Toy(Lathe(0.04f, new(0, 0), new(0.26f, 0), new(0.28f, 0.42f), new(0.2f, 0.52f), new(0, 0.52f)).Smiling(Lemon, 0, 0.22f, 0.34f).Move(1.3f, 0.07f, -0.34f) + Cylinder(0.22f, 0.1f, 0.03f).Move(1.3f, 0.64f, -0.34f).Paint(Wood));
        // Fits into the gap between the wall at 0 and the back of the board at -0.02.
        m.Shade(Soft.WallShade(Outline.Rectangle(3.4f, 0.3f, 0.1f), 0.35f).Move(0.05f, -0.14f, -0.012f));
    });

    /// <summary>The cook. He tastes as he goes.</summary>
    static Furnishing Bear() => new Furnishing("role_bear").Looks(m =>
    {
        // The apron comes before the heart, as later prints cover earlier ones.
        m.Cloth(Turned(new(0, 0.1f), new(0.66f, 0.3f), new(0.7f, 0.85f), new(0.42f, 1.45f), new(0, 1.6f)).Printed(Wood, (Outline.Ellipse(1.1f, 1.15f).Move(0, 0.72f), "FFFFFF"), (Outline.Heart(0.3f).Move(0, 0.72f), Cherry)));
        m.Cloth((Ball(0.26f).Scale(1, 0.8f, 1.3f).Move(0.34f, 0.2f, -0.12f) + Capsule(0.17f, 0.8f).Turn(0, 0, 32).Move(0.68f, 1.02f, -0.1f)).Both().Paint(Wood));
        m.Shade(Soft.Shade(Outline.Circle(0.6f), 0.45f).Move(0, 0.012f));
    }).Limb("head", new(0, 1.5f, 0), m =>
    {
        // Heights count from the neck at 1.5. That is inside the body, which ends at 1.6, so no
        // gap opens when the head tilts.
        m.Cloth((Ball(0.2f).Move(0.4f, 0.72f)).Both().Paint(Wood) + (Ball(0.12f).Move(0.4f, 0.73f, -0.12f)).Both().Paint(Cream));
        // Moved before it gets its face, so the smile's height of 0.34 is that of the moved head's
        // centre.
        m.Cloth(Ball(0.56f).Scale(1.06f, 0.92f, 0.92f).Move(0, 0.34f).Smiling(Wood, 0, 0.34f, 0.62f));
        m.Cloth(Cylinder(0.34f, 0.26f, 0.04f).Move(0, 0.9f).Paint("FFFFFF") + (Ball(0.27f).Move(0.2f, 1.15f) + Ball(0.27f).Move(-0.2f, 1.15f) + Ball(0.27f).Move(0, 1.18f, -0.18f) + Ball(0.27f).Move(0, 1.18f, 0.18f)).Paint("FFFFFF"));
    }, (clip, path) => clip.Turn(path, new(0, default), new(1.1f, new(0, 0, 4), Ease.InOutSine), new(2.4f, new(0, 0, -4), Ease.InOutSine), new(3.6f, default, Ease.InOutSine)));
}
