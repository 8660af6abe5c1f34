/*
 * Builds the living room as a plan: a shell with a floor of boards and the furnishings in it, each
 * made by a method of its own and placed by Plan. The methods fill models with shapes by look,
 * such as toy, cloth or glow, and add limbs for what moves. A limb turns, moves or stretches about
 * its own pivot, and each clip ends in the pose it began with, so it can start over without a
 * jump. Placement and shape are mostly independent, but the lamp's light depends on where Plan
 * puts the lamp.
 */
using static Content.Boards.Hues;
using static Content.Rooms.Props;
using static Content.Solids;

namespace Content.Rooms;

/// <summary>Warm and sunny.</summary>
static class LivingRoom
{
    /// <summary>
    /// Besides placing what hangs, it tells the lamp how far away the walls are.
    /// </summary>
    const float Wall = Shell.Reach;

    /// <summary>
    /// At takes x and z on the floor, Hang takes x, y and z. The lamp's 3.35 and 3.4 are repeated
    /// inside Lamp, so change them in both places.
    /// </summary>
    public static RoomPlan Plan() => new("room-living", Shell.Room(Shell.Boards("E7AE72", "DFA263", "EDB87F", "E2A86B"), ["A6E4DE", "BCEEE8"], "FFFAF0"),
        Rug().At(-0.6f, -0.6f),
        Sofa().At(-0.5f, 3.3f),
        Lamp().At(3.35f, 3.4f),
        Window().Hang(Wall, 3.1f, 0.9f, 90),
        Plant().At(-3.6f, 3.5f),
        Television().At(3.75f, -2.2f, 90),
        Painting().Hang(-0.5f, 4.05f, Wall - 0.08f),
        Cat().At(-3.2f, -0.2f, 35));

    /// <summary>
    /// The rings must run from the largest to the smallest: each is a full disc 0.01 above the one
    /// before, and covers its middle. What stays visible of the first is the band between 2.1 and
    /// 2.6.
    /// </summary>
    static Furnishing Rug() => new Furnishing("living-rug").Looks(m =>
    {
        (float Radius, string Colour)[] rings = [(2.6f, Mint), (2.1f, Cream), (1.95f, "5CC9A7"), (1.3f, Cream), (1.15f, Lemon)];
        // Lies between -0.01 and 0.07, so its top stays under the lowest ring at 0.08.
        m.Cloth(Plate(Outline.Circle(2.75f), 0.08f, 0.03f).FaceUp().Move(0, 0.03f).Paint("FFFFFF"));
        foreach (var (i, (radius, colour)) in rings.Index())
            m.Cloth(Flat(Outline.Circle(radius), 0.08f + i * 0.01f).Paint(colour));
        // Sixteen dots, 22.5 degrees apart, reach from 2.18 to 2.5 and so stay within the outer
        // band. At 0.1 they share their height with the ring of 1.95, which they don't touch.
        m.Cloth(Flat(Outline.Circle(0.16f).AtEach(Round(16, 2.34f)), 0.1f).Paint("FFFFFF"));
        m.Shade(Soft.Shade(Outline.Circle(2.75f), 0.25f, 0.3f).Move(0, 0.01f));
    });

    static Furnishing Sofa() => new Furnishing("living-sofa").Looks(m =>
    {
        var foot = Cone(0.09f, 0.14f, 0.36f, 0.04f);
        // Two feet on one side, front and back, and their mirror images make four.
        m.Toy((foot.Move(1.75f, 0.18f, 0.6f) + foot.Move(1.75f, 0.18f, -0.6f)).Both().Paint(Bark));
        // The mirroring belongs to the arm alone. Seat and back are centred and already span both
        // sides.
        m.Cloth((Box(4.1f, 0.55f, 1.7f, 0.2f).Move(0, 0.6f) + Box(4, 1.6f, 0.62f, 0.29f).Move(0, 1.28f, 0.62f) + Box(0.64f, 1, 1.78f, 0.3f).Move(2.02f, 0.96f).Both()).Paint("F9705F"));
        // One seat cushion and one back cushion, mirrored together. Each seat cushion runs from
        // 0.01 to 1.69, which leaves a narrow gap in the middle and ends just before the arm at
        // 1.7.
        m.Cloth((Box(1.68f, 0.42f, 1.32f, 0.2f).Move(0.85f, 1, -0.12f) + Box(1.58f, 0.95f, 0.42f, 0.2f).Turn(-12, 0, 0).Move(0.84f, 1.6f, 0.36f)).Both().Paint("FF8E7C"));
        // A cushion is made lying flat, so it's stood up before it's leant back and turned.
        var pillow = Cushion(0.95f, 0.42f, 0.95f).FacePlayer();
        m.Cloth(pillow.Turn(-20, 24, 8).Move(-1.35f, 1.62f, -0.02f).Paint(Lemon) + pillow.Scale(0.9f).Turn(-20, -18, -6).Move(1.4f, 1.6f, -0.02f).Paint("5CC9C2"));
        // A blanket over the arm.
        m.Cloth((Box(0.78f, 0.09f, 0.8f, 0.04f).Move(2.02f, 1.49f, -0.2f) + Box(0.09f, 0.75f, 0.8f, 0.04f).Move(2.4f, 1.14f, -0.2f)).Paint(Cream)
            + (Box(0.8f, 0.1f, 0.1f, 0.04f).Move(2.02f, 1.5f, -0.2f) + Box(0.1f, 0.76f, 0.1f, 0.04f).Move(2.41f, 1.14f, -0.2f)).Paint(Lemon));
        m.Shade(Soft.Shade(Outline.Rectangle(4.5f, 1.8f, 0.4f)).Move(0, 0.012f));
    });

    static Furnishing Lamp() => new Furnishing("living-lamp").Looks(m =>
    {
        m.Toy(Lathe(0.05f, new(0, 0), new(0.5f, 0), new(0.46f, 0.1f), new(0.07f, 0.16f), new(0, 0.16f)).Paint(Wood) + Capsule(0.055f, 3.2f).Move(0, 1.7f).Paint(Wood));
        // The outline goes up the outside and down the inside, 0.03 to 0.04 further in, which
        // gives the shade a thickness and leaves it open below and above.
        var shade = Lathe(0.02f, new(0.78f, 3), new(0.5f, 3.95f), new(0.47f, 3.93f), new(0.74f, 3));
        // Palest at the height of the bulb, 3.35, and warmer with the distance from it: 0.58 of
        // the way at the lower rim and all of it at the upper one, 3.95.
        m.Glow(shade.Paint(point => Color.Lerp(Color.Hex("FFF3C4"), Color.Hex("FFC76B"), Math.Abs(point.Y - 3.35f) / 0.6f)) + Ball(0.26f).Move(0, 3.35f).Paint("FFFBE0"));
        m.Shade(Soft.Shade(Outline.Circle(0.5f), 0.4f).Move(0, 0.012f));
        // What it throws on the two walls and on the floor.
        var pool = Soft.Patch(Outline.Circle(1), 1.7f, Color.Hex("FFB14A").WithAlpha(0.3f));
        // Measured from the lamp, so its place in the plan is taken off the wall's: 3.4 for the
        // back wall and 3.35 for the side one. Another 0.02 keeps the light in front of the walls.
        // This holds only while the lamp stands there unturned.
        m.Light(pool.Move(0, 3.4f, Wall - 3.4f - 0.02f) + pool.Turn(0, 90, 0).Move(Wall - 3.35f - 0.02f, 3.4f, 0) + Soft.Patch(Outline.Circle(0.7f), 1, Color.Hex("FFB14A").WithAlpha(0.16f)).FaceUp().Move(0, 0.02f));
    });

    /// <summary>
    /// The cloud's pivot is the window's own origin, so its outline uses the same coordinates as
    /// the hills. It drifts from -0.5 to 0.7 by time 9 and is back at 18.
    /// </summary>
    static Furnishing Window() => Windows.Make("living-window", "FFFFFF", "FFCB5C", "FFE08F", view =>
    {
        view.Glow(Windows.Sky("6EC3FF", "D9F6FF"));
        // The hills overlap between -0.3 and 0.6, and each has its own number for Behind. The
        // cloud takes the next one.
        view.Glow(Windows.Behind(Outline.Ellipse(2.6f, 1.3f).Move(-0.7f, -1.15f), 1).Paint("8EDC7C") + Windows.Behind(Outline.Ellipse(2.4f, 1).Move(0.9f, -1.15f), 2).Paint("6CC96F"));
        view.Toy(Pot(0.2f, 0.28f, Coral, Coral).Move(0.75f, -1.34f, -0.2f) + Ball(0.2f).Move(0.75f, -0.96f, -0.2f).Paint(Leaf));
    }).Limb("cloud", default, m => m.Glow(Windows.Behind((Outline.Circle(0.2f) + Outline.Circle(0.27f).Move(0.27f, 0.08f) + Outline.Circle(0.18f).Move(0.55f, 0) + Outline.Rectangle(0.6f, 0.2f, 0.09f).Move(0.27f, -0.1f)).Move(-0.4f, 0.62f), 3).Paint("FFFFFF")),
        (clip, path) => clip.Move(path, new(0, new(-0.5f, 0, 0)), new(9, new(0.7f, 0.04f, 0)), new(18, new(-0.5f, 0, 0))));

    /// <summary>
    /// The leaves' pivot at 0.65 is just below the top of the earth, so they sway from where they
    /// grow and their lower ends stay hidden.
    /// </summary>
    static Furnishing Plant() => new Furnishing("living-plant").Looks(m =>
    {
        m.Toy(Pot(0.55f, 0.8f, Cream, "FFFFFF") + Cone(0.02f, 0.02f, 0.01f));
        m.Shade(Soft.Shade(Outline.Circle(0.5f), 0.45f).Move(0, 0.012f));
    }).Limb("leaves", new(0, 0.65f, 0), m =>
    {
        string[] greens = ["4FB56A", "66C66B", "3E9A5C"];
        for (var i = 0; i < 11; i++)
        {
            // The golden angle keeps leaves from standing right above each other, and each is 0.1
            // lower than the last, from 1.7 down to 0.7. Leaf 4 is turned by 550, which is 190,
            // and ends its stem at 1.3.
            var (turn, lift) = (i * 137.5f, 1.7f - i * 0.1f);
            var stem = Tube(0.035f, default, new(0, lift * 0.6f, 0.12f), new(0, lift, 0.35f));
            // The leaf starts at 0.33, slightly inside the stem's end at 0.35, so no gap shows.
            // The turn comes last and takes stem and leaf round together. Lower leaves droop
            // differently, as the tilt goes from -18 to 12.
            m.Toy((stem.Paint(Forest) + Frond(0.95f, 0.62f, 0.55f, greens[i % 3]).Turn(-18 + i * 3, 0, 0).Move(0, lift, 0.33f)).Turn(0, turn, 0));
        }
    }, (clip, path) => clip.Turn(path, new(0, default), new(2.1f, new(1.6f, 0, 2), Ease.InOutSine), new(4.4f, new(-1.2f, 0, -1.4f), Ease.InOutSine), new(6, default, Ease.InOutSine)));

    static Furnishing Television() => new Furnishing("living-television").Looks(m =>
    {
        // Only the outer doors are mirrored. The middle one is centred, and its mirror image would
        // lie exactly on it.
        m.Toy(Box(3.1f, 0.75f, 0.95f, 0.1f).Move(0, 0.62f).Paint(Wood) + (Box(0.98f, 0.56f, 0.08f, 0.05f).Move(1, 0.62f, -0.47f).Both() + Box(0.88f, 0.56f, 0.08f, 0.05f).Move(0, 0.62f, -0.47f)).Paint("E8B078"));
        m.Toy((Ball(0.06f).Move(0.62f, 0.62f, -0.54f).Both() + Ball(0.06f).Move(0, 0.62f, -0.54f)).Paint(Cream) + (Cone(0.06f, 0.1f, 0.3f, 0.03f).Move(1.35f, 0.14f, 0.3f).Both() + Cone(0.06f, 0.1f, 0.3f, 0.03f).Move(1.35f, 0.14f, -0.3f).Both()).Paint(Bark));
        m.Toy(Box(2.5f, 1.6f, 0.3f, 0.14f).Move(0, 2, 0.1f).Paint(Ink) + Box(0.9f, 0.14f, 0.5f, 0.05f).Move(0, 1.06f, 0.1f).Paint(Ink));
        // Begins where the casing ends, at -0.05. Painted after the move, so the colour goes by
        // height above the floor: the screen's 1.32 to 2.68 covers nearly the whole blend.
        m.Glow(Plate(Outline.Rectangle(2.26f, 1.36f, 0.1f), 0.02f, 0).Move(0, 2, -0.06f).Paint(point => Color.Lerp(Color.Hex("7FE3D0"), Color.Hex("5AA8FF"), (point.Y - 1.3f) / 1.4f)));
        m.Toy(Pot(0.19f, 0.26f, Coral, Coral).Move(-1.3f, 1) + Ball(0.21f).Move(-1.3f, 1.38f).Paint(Leaf));
        m.Toy(Books(0.5f, (0.12f, 0.5f, Cherry), (0.15f, 0.44f, Sun), (0.12f, 0.52f, Sea)).Move(1.28f, 1, 0.1f));
        m.Shade(Soft.Shade(Outline.Rectangle(3.2f, 1, 0.3f)).Move(0, 0.012f));
    });

    static Furnishing Painting() => new Furnishing("living-painting").Looks(m =>
    {
        // The smaller rectangle is cut out to make a frame. The picture is 0.04 larger than the
        // opening each way, so its edges are tucked behind the frame.
        m.Toy(Plate(Outline.Rectangle(2.3f, 1.7f, 0.1f) - Outline.Rectangle(1.96f, 1.36f, 0.05f), 0.2f, 0.06f).Paint(Sun));
        // A plate of its own: as a print it would lose a corner when its triangles are thinned out.
        var water = Plate(Outline.Rectangle(2, 0.45f).Move(0, -0.475f), 0.06f, 0).Move(0, 0, -0.03f);
        // Reaches down to -0.48, but the water lies 0.01 further forward and begins at -0.25, so
        // only the top of the hull shows.
        var boat = Outline.Polygon(0.05f, new(-0.62f, -0.2f), new(0.62f, -0.2f), new(0.4f, -0.48f), new(-0.4f, -0.48f));
        var sail = Outline.Polygon(0.04f, new(-0.06f, -0.14f), new(-0.06f, 0.56f), new(-0.56f, -0.14f));
        var smallSail = Outline.Polygon(0.04f, new(0.04f, -0.14f), new(0.04f, 0.4f), new(0.44f, -0.14f));
        m.Toy(Plate(Outline.Rectangle(2, 1.4f), 0.06f, 0).Move(0, 0, -0.02f).Printed("FFE3B8", (sail, Coral), (smallSail, Leaf), (boat, Cherry)) + water.Paint(Sea));
        m.Shade(Soft.WallShade(Outline.Rectangle(2.3f, 1.7f, 0.1f), 0.3f).Move(0.06f, -0.08f, -0.005f));
    });

    /// <summary>Asleep on its cushion, the tail around its paws.</summary>
    internal static Furnishing Cat() => new Furnishing("role_cat").Looks(m =>
    {
        // The rim rises to 0.36 around a hollow at 0.2, in which the belly's pivot lies.
        m.Cloth(Lathe(0.14f, new(0, 0.02f), new(0.98f, 0.02f), new(1.1f, 0.34f), new(0.72f, 0.36f), new(0.62f, 0.2f), new(0, 0.2f)).Paint(Lilac));
        m.Shade(Soft.Shade(Outline.Circle(1), 0.4f).Move(0, 0.012f));
    })
        .Limb("belly", new(0.14f, 0.22f, 0.06f), m =>
        {
            var stripes = Outline.Rectangle(0.13f, 0.9f, 0.06f).AtEach((-0.34f, 0.05f), (0, 0.1f), (0.34f, 0.05f));
            // Printed only reaches the front, so the piece is made here to put the stripes on top.
            // The pivot is near the bottom of the belly, so a breath swells it mostly upwards. The
            // head moves at the same times, 1.4 and 3.2.
            m.Cloth(new Boards.Piece(Boards.Form.Of(Ball(0.7f).Scale(1, 0.72f, 0.86f).Move(0, 0.4f)), Tangerine).Print(Boards.Side.Top, stripes, "B9511A").Look);
        }, (clip, path) => clip.Stretch(path, new(0, Vector3.One), new(1.4f, new(1.03f, 1.09f, 1.03f), Ease.InOutSine), new(3.2f, Vector3.One, Ease.InOutSine)))
        .Limb("head", new(-0.3f, 0.28f, -0.5f), m =>
        {
            var ear = Plate(Outline.Polygon(0.05f, new(-0.22f, 0), new(0.22f, 0), new(0.02f, 0.42f)), 0.12f, 0.04f);
            // The tip of the ear is off centre, so the second ear is flipped in x as well as
            // turned the other way.
            m.Cloth((ear.Turn(0, 0, 18).Move(-0.26f, 0.56f) + ear.Scale(-1, 1, 1).Turn(0, 0, -18).Move(0.26f, 0.56f)).Paint(Tangerine));
            // The muzzle comes first, so that nose and mouth lie over it. Arcs from about 200 to
            // 340 degrees are the lower part of a circle, which makes the eyes look closed.
            m.Cloth(Ball(0.44f).Scale(1.1f, 0.86f, 0.9f).Move(0, 0.34f).Printed(Tangerine,
                (Outline.Ellipse(0.44f, 0.3f).Move(0, 0.2f), Cream), (Outline.Arc(0.08f, 0.035f, 200, 340).AtEach((-0.2f, 0.4f), (0.2f, 0.4f)), Ink),
                (Outline.Ellipse(0.09f, 0.06f).Move(0, 0.29f), Rose), (Outline.Arc(0.045f, 0.025f, 190, 350).AtEach((-0.045f, 0.24f), (0.045f, 0.24f)), Ink)));
        }, (clip, path) => clip.Turn(path, new(0, default), new(1.4f, new(-2.5f, 0, 0), Ease.InOutSine), new(3.2f, default, Ease.InOutSine)))
        .Limb("tail", new(0.7f, 0.42f, 0), m => m.Cloth(Tube(0.11f, default, new(0.14f, -0.06f, -0.4f), new(-0.14f, -0.1f, -0.78f), new(-0.55f, -0.08f, -0.86f)).Paint("F58A35")).Cloth(Ball(0.14f).Move(-0.55f, -0.08f, -0.86f).Paint(Cream)),
            (clip, path) => clip.Turn(path, new(0, default), new(3.4f, default), new(3.7f, new(0, -7, 0), Ease.OutSine), new(4.1f, default, Ease.InOutSine), new(7, default)));
}
