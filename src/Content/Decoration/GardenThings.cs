/*
 * Models the event's own garden pieces from simple solids, each as a Furnishing with a name, a
 * fixed look and, for some, a moving limb. A look is drawn into m by kind of surface: Toy, Cloth,
 * Glow, Light and Shade. Transforms apply in the order they are chained, so a shape is scaled and
 * painted about its own origin before it is moved or turned into place. The ground is y = 0 and
 * the front is towards negative z, which is why doors, flags and roses have negative z. Limbs are
 * modelled about their own pivot, and their clips end on the pose they began with, so they can
 * repeat without a jump.
 */
using Content.Rooms;
using static Content.Boards.Hues;
using static Content.Rooms.Props;
using static Content.Solids;

namespace Content.Decoration;

/// <summary>What grows and stands in the sky garden beside the furniture of the player's own garden.</summary>
static class GardenThings
{
    public static Furnishing Mushrooms() => new Furnishing("sky-mushrooms").Looks(m =>
    {
        (float X, float Z, float Size, string Colour)[] caps = [(0.1f, 0.2f, 1, Cherry), (-1, -0.2f, 0.62f, Tangerine), (0.95f, -0.45f, 0.5f, Rose)];
        foreach (var (x, z, size, colour) in caps)
        {
            // A profile of radius and height, spun about the upright axis: from the middle at 0.95
            // out to a rim of 1.02 and up to the top at 1.86.
            var cap = Turned(new(0, 0.95f), new(0.98f, 0.9f), new(1.02f, 1.08f), new(0.7f, 1.62f), new(0, 1.86f)).Paint(colour);
            (float Turn, float Lift)[] dots = [(-30, 34), (20, 24), (60, 44), (-75, 30), (0, 62), (150, 40), (-140, 34)];
            // Each dot is flattened, pushed 0.93 out to the front, then tilted up by Lift and
            // swung round by Turn, so it lies on the dome. A lift of 62 puts it at 0.98 + 0.93 *
            // sin 62° = 1.8, just below the top. Turning before pushing it out would only spin it
            // on the spot.
            var spots = Shape.Join(dots.Select(dot => Ball(0.16f).Scale(1, 1, 0.5f).Move(0, 0, -0.93f).Turn(dot.Lift, dot.Turn, 0).Move(0, 0.98f))).Paint("FFFFFF");
            var stem = Turned(new(0, 0), new(0.5f, 0.04f), new(0.36f, 0.5f), new(0.42f, 1), new(0, 1.02f));
            // Scaled before it is moved, so that size changes the mushroom and not its distance
            // from the middle.
            m.Toy((cap + spots).Scale(size).Move(x, 0, z));
            m.Cloth(stem.Smiling(Cream, 0, 0.52f, 0.42f).Scale(size).Move(x, 0, z));
            // Shades lie at 0.012, a little above the lawns of the island at 0.004 and 0.007; at
            // the same height they would flicker with the grass.
            m.Shade(Soft.Shade(Outline.Circle(0.75f * size), 0.5f).Move(x, 0.012f, z));
        }
    });

    /// <summary>
    /// The flame's pivot is at 0.4 and its shape starts at 0 there, so the clip stretches it
    /// upwards from the logs. It grows thinner as it grows taller, 0.92 wide at 1.16 high, which
    /// keeps its bulk about the same. The inner flame is moved 0.3 to the front: 0.3 + 0.36 = 0.66
    /// is just beyond the outer radius of 0.62, so it isn't hidden inside.
    /// </summary>
    public static Furnishing Campfire() => new Furnishing("sky-campfire").Looks(m =>
    {
        // Round gives flat places, so their Y becomes z here. Nine is odd, which leaves the first
        // and the last stone, neighbours in the ring, with the same colour.
        m.Toy(Shape.Join(Round(9, 1.05f).Select((place, i) => Ball(0.27f).Scale(1.1f, 0.75f, 1).Move(place.X, 0.1f, place.Y).Paint(i % 2 == 0 ? "C9CEDB" : "E4E2DC"))));
        // Four logs with the same slant, a quarter turn apart, cross at their middles at 0.34. The
        // extra 20 degrees keep them from standing square to the viewer.
        m.Toy(Shape.Join(Enumerable.Range(0, 4).Select(i => Capsule(0.14f, 1.5f).Turn(58, i * 90 + 20, 0).Move(0, 0.34f))).Paint(Bark));
        m.Light(Soft.Patch(Outline.Circle(1.3f), 1.6f, Color.Hex("FFA23C").WithAlpha(0.3f)).FaceUp().Move(0, 0.03f));
        m.Shade(Soft.Shade(Outline.Circle(1.1f), 0.4f).Move(0, 0.012f));
    })
        .Limb("flame", new(0, 0.4f, 0), m => m.Glow(Flame(0.62f, 1.7f, "FF8A1F", "FFC53D") + Flame(0.36f, 1.05f, "FFE48A", "FFFBE0").Move(0, 0, -0.3f)),
            (clip, path) => clip.Stretch(path, new(0, Vector3.One), new(0.35f, new(0.92f, 1.16f, 0.92f), Ease.InOutSine), new(0.6f, new(1.04f, 0.95f, 1.04f), Ease.InOutSine), new(0.95f, new(0.95f, 1.1f, 0.95f), Ease.InOutSine), new(1.3f, Vector3.One, Ease.InOutSine)));

    /// <summary>
    /// Widest at 0.3 of its height, and coloured from low at the foot to high at the tip. The paint
    /// divides by height, which must not be 0, and is applied before any caller moves the shape, so
    /// point.Y still counts from the foot.
    /// </summary>
    static Shape Flame(float radius, float height, string low, string high) =>
        Turned(new(0, 0), new(radius * 0.9f, height * 0.12f), new(radius, height * 0.3f), new(radius * 0.5f, height * 0.66f), new(0, height)).Paint(point => Color.Lerp(Color.Hex(low), Color.Hex(high), point.Y / height));

    public static Furnishing Tent() => new Furnishing("sky-tent").Looks(m =>
    {
        const int Stripes = 7;
        // Strips are centred on z = 0: i - 3 runs from -3 to 3, so the cloth reaches from -1.7 to
        // 1.7, and an odd count gives both ends the same colour. Each slab of 2.95 leans by 35
        // degrees, which brings its upper end to about x = 0.02, y = 2.41. There it meets its
        // mirror image under the ridge pole at 2.42; a new angle or length needs a new offset too.
        const float Long = 3.4f, Strip = Long / Stripes;
        // Two slanting sides of striped cloth.
        for (var i = 0; i < Stripes; i++)
            m.Cloth((Box(0.12f, 2.95f, Strip, 0.04f).Turn(0, 0, 35).Move(0.87f, 1.2f)).Both().Move(0, 0, (i - (Stripes - 1) / 2f) * Strip).Paint(i % 2 == 0 ? Sea : "FFFFFF"));
        var wall = Outline.Polygon(0.04f, new(-1.62f, 0), new(1.62f, 0), new(0, 2.3f));
        // The back wall is whole, the front one has a doorway cut out. The cutting triangle starts
        // at -0.3, below the wall's own foot, so the opening runs through the lower edge and
        // leaves no sill.
        m.Cloth(Plate(wall, 0.08f, 0.02f).Move(0, 0.02f, 1.55f).Paint("CFEFFF") + Plate(wall - Outline.Polygon(0.1f, new(-0.75f, -0.3f), new(0.75f, -0.3f), new(0, 1.85f)), 0.08f, 0.02f).Move(0, 0.02f, -1.5f).Paint("CFEFFF"));
        m.Toy(Capsule(0.07f, 3.8f).FaceUp().Move(0, 2.42f).Paint(Wood) + Capsule(0.05f, 1).Move(0, 2.8f, -1.75f).Paint(Wood) + Plate(Outline.Polygon(0.03f, new(0, -0.24f), new(0.72f, 0), new(0, 0.24f)), 0.05f, 0.02f).Move(0.04f, 3.06f, -1.75f).Paint(Coral));
        m.Cloth(Cushion(1.5f, 0.3f, 2.4f).Move(0, 0.14f, -0.2f).Paint(Lemon));
        m.Shade(Soft.Shade(Outline.Rectangle(3.3f, 3.4f, 0.1f)).Move(0, 0.012f));
    });

    /// <summary>Its bees are always on their way.</summary>
    public static Furnishing Beehive() => new Furnishing("sky-beehive").Looks(m =>
    {
        (float Radius, float Height)[] rings = [(0.72f, 0.95f), (0.84f, 1.25f), (0.8f, 1.55f), (0.66f, 1.83f), (0.42f, 2.07f)];
        // Rings are 0.34 high and at most 0.3 apart, so they overlap and no gap shows. The lowest
        // starts at 0.95 - 0.17 = 0.78, right on the board, whose top is at 0.77.
        m.Toy(Shape.Join(rings.Select((ring, i) => Lathe(0.14f, new(0, -0.17f), new(ring.Radius, -0.17f), new(ring.Radius, 0.17f), new(0, 0.17f)).Move(0, ring.Height).Paint(i % 2 == 0 ? Sun : "FFD45E"))));
        m.Toy(Plate(Outline.Circle(0.2f), 0.08f, 0.03f).Move(0, 1.2f, -0.84f).Paint(Cocoa) + Box(1.7f, 0.14f, 1.5f, 0.05f).Move(0, 0.7f).Paint(Wood));
        // Two x and two z values give the four legs. They are 0.66 high and reach a little into
        // the board, which starts at 0.63.
        m.Toy(Shape.Join(from x in new[] { -0.66f, 0.66f } from z in new[] { -0.55f, 0.55f } select Cone(0.08f, 0.1f, 0.66f, 0.02f).Move(x, 0.33f, z)).Paint(Bark));
        m.Shade(Soft.Shade(Outline.Rectangle(1.7f, 1.5f, 0.2f), 0.5f).Move(0, 0.012f));
    })
        .Limb("bees", new(0, 1.7f, 0), m => m.Toy(Bee().Move(0, 0.2f, -1.35f) + Bee().Turn(0, 130, 0).Move(1.1f, -0.25f, 0.85f)),
            (clip, path) => clip.Turn(path, new(0, default), new(4.5f, new(0, -360, 0), Ease.Linear)));

    /// <summary>
    /// The stripes come from the x of the stretched body, which ends near 0.26: ink from -0.09 to
    /// 0.05 and again beyond 0.17, sun between. Painting before the Scale would move them.
    /// </summary>
    static Shape Bee() => Ball(0.19f).Scale(1.35f, 1, 1).Paint(point => MathF.Abs(point.X + 0.02f) < 0.07f || point.X > 0.17f ? Color.Hex(Ink) : Color.Hex(Sun))
        + (Ball(0.13f).Scale(0.8f, 0.25f, 1.2f).Turn(20, 0, 0).Move(0, 0.2f, 0.12f) + Ball(0.13f).Scale(0.8f, 0.25f, 1.2f).Turn(-20, 0, 0).Move(0, 0.2f, -0.12f)).Paint("F2FBFF");

    /// <summary>
    /// The bucket's pivot is at 2.1, the height of the crossbar, so it swings from there by 7
    /// degrees to each side. Its bottom hangs 1.02 lower, at 1.08, just clear of the stones, which
    /// end at 1.05.
    /// </summary>
    public static Furnishing Well() => new Furnishing("sky-well").Looks(m =>
    {
        const int Stones = 11;
        // Every stone is pushed to the front and then turned to its place, so Round only supplies
        // the count. The middle course is turned by half a stone, 360 / 11 / 2 = 16.4 degrees, so
        // that its joints don't line up with those above and below.
        foreach (var row in Enumerable.Range(0, 3))
            m.Toy(Shape.Join(Round(Stones, 1).Select((_, i) => Box(0.6f, 0.34f, 0.3f, 0.1f).Move(0, 0.2f + row * 0.34f, -1).Turn(0, (i + row % 2 * 0.5f) * 360 / Stones, 0).Paint((i + row) % 3 == 0 ? "C9CEDB" : (i + row) % 3 == 1 ? "DDDAD4" : "B9C0D2"))));
        // Both mirrors only the post it is chained to, not the water or the crossbar. The bar is
        // 2.3 long and so reaches just past the posts at 1.05 on either side.
        m.Toy(Cylinder(0.9f, 0.1f, 0.02f).Move(0, 0.72f).Paint("5CC8EE") + Capsule(0.09f, 2.7f).Move(1.05f, 1.4f).Both().Paint(Wood) + Capsule(0.08f, 2.3f).Turn(0, 0, 90).Move(0, 2.1f).Paint(Bark));
        m.Toy((Box(1.72f, 0.14f, 2.1f, 0.05f).Turn(0, 0, -36).Move(0.66f, 2.9f)).Both().Paint(Coral) + Box(0.3f, 0.18f, 2.16f, 0.07f).Move(0, 3.36f).Paint("FFFFFF"));
        m.Shade(Soft.Shade(Outline.Circle(1.1f), 0.55f).Move(0, 0.012f));
    })
        .Limb("bucket", new(0, 2.1f, -0.1f), m => m.Toy(Capsule(0.025f, 0.62f).Move(0, -0.3f).Paint(Sand) + Lathe(0.03f, new(0, 0), new(0.24f, 0), new(0.32f, 0.42f), new(0.26f, 0.42f), new(0.2f, 0.1f), new(0, 0.1f)).Move(0, -1.02f).Paint(Wood)),
            (clip, path) => clip.Turn(path, new(0, new(0, 0, -7)), new(1.4f, new(0, 0, 7), Ease.InOutSine), new(2.8f, new(0, 0, -7), Ease.InOutSine)));

    /// <summary>Covered with roses.</summary>
    public static Furnishing Arch() => new Furnishing("sky-arch").Looks(m =>
    {
        const int Leaves = 23;
        // Divided by Leaves - 1 so that the first point is at share 0 and the last at share 1,
        // both on the ground; this needs at least two leaves. The frame, leaves and roses all
        // follow these points.
        Vector3[] way = [.. Enumerable.Range(0, Leaves).Select(i => Along(i / (Leaves - 1f)))];
        m.Toy(Tube(0.1f, [.. way.Select(point => point with { Z = 0.32f })]).Paint("FFFFFF") + Tube(0.1f, [.. way.Select(point => point with { Z = -0.32f })]).Paint("FFFFFF"));
        // The points are about 0.37 apart and the balls 0.36 in radius, so they merge into a
        // hedge. The remainders of i vary size and depth in a fixed pattern, the same at each
        // build.
        m.Cloth(Shape.Join(way.Select((point, i) => Ball(0.36f).Scale(0.9f + i % 3 * 0.14f).Move(point.X, point.Y, i % 2 * 0.24f - 0.12f))).Paint(point => Color.Lerp(Color.Hex("3FA35F"), Color.Hex("8ADB6B"), point.Y / 3.4f)));
        string[] roses = [Rose, "FFFFFF", Coral, Lilac];
        m.Toy(Shape.Join(way.Select((point, i) => Ball(0.17f).Move(point.X * 1.02f, point.Y, -0.42f - i % 3 * 0.05f).Paint(roses[i % roses.Length]))));
        m.Shade(Soft.Shade(Outline.Circle(0.4f).AtEach((-1.35f, 0), (1.35f, 0)), 0.5f).Move(0, 0.012f));

        // Up on one side, over in a bow, and down on the other.
        static Vector3 Along(float share)
        {
            const float Width = 1.35f, Side = 1.9f;
            // The whole way is 1.9 + 1.35π + 1.9, about 8.04. Half of it is 4.02, which is 2.12
            // into the bow; 2.12 / 1.35 is a quarter turn, and that gives the top, (0, 3.25, 0).
            var length = share * (Side * 2 + MathF.PI * Width);
            if (length < Side)
                return new(-Width, length, 0);
            if (length > Side + MathF.PI * Width)
                return new(Width, Side * 2 + MathF.PI * Width - length, 0);
            // Length along the bow divided by its radius is the angle, from 0 to π. At both ends
            // the sine is 0 and x is -1.35 or 1.35, so the bow joins the straight sides without a
            // step.
            var (sin, cos) = MathF.SinCos((length - Side) / Width);
            return new(-cos * Width, Side + sin * Width, 0);
        }
    });

    /// <summary>
    /// The sails hang on a pivot in front of the tower and turn at an even speed, since any easing
    /// would show as a stop once in each round. They reach 2.35 from the hub at 3.55, so their tips
    /// pass 1.2 above the ground.
    /// </summary>
    public static Furnishing Windmill() => new Furnishing("sky-windmill").Looks(m =>
    {
        m.Toy(Lathe(0.08f, new(0, 0), new(1.35f, 0), new(0.9f, 3.5f), new(0, 3.5f)).Paint("FFF3DC") + Lathe(0.06f, new(0, 0), new(1.5f, 0), new(1.44f, 0.5f), new(0, 0.5f)).Paint("C9CEDB") + Torus(0.94f, 0.1f).Move(0, 3.45f).Paint(Wood));
        m.Toy(Turned(new(0, 3.4f), new(1.12f, 3.46f), new(0.86f, 4.2f), new(0.3f, 4.85f), new(0, 4.95f)).Paint(Coral) + Ball(0.15f).Move(0, 5).Paint(Sun));
        // The wall narrows from 1.35 to 0.9 over a height of 3.5, a slant of about 7 degrees. The
        // door, and the window below, are tilted by the same 7 to lie flat on it; a change of the
        // tower's profile needs new tilts and depths.
        m.Toy(Plate(Outline.Circle(0.36f).Move(0, 0.7f) + Outline.Rectangle(0.72f, 0.8f).Move(0, 0.3f), 0.16f, 0.04f).Turn(7, 0, 0).Move(0, 0.5f, -1.27f).Paint(Wood) + Ball(0.06f).Move(0.2f, 0.95f, -1.4f).Paint(Sun));
        m.Glow(Plate(Outline.Circle(0.24f), 0.06f, 0).Turn(7, 0, 0).Move(0, 2.25f, -1.08f).Paint("FFE9A0"));
        m.Shade(Soft.Shade(Outline.Circle(1.5f), 0.8f).Move(0, 0.012f));
    })
        .Limb("sails", new(0, 3.55f, -1.25f), m =>
        {
            m.Toy(Ball(0.24f).Paint(Sun) + Capsule(0.09f, 0.5f).FaceUp().Move(0, 0, 0.2f).Paint(Wood));
            for (var i = 0; i < 4; i++)
                m.Cloth((Box(0.12f, 2.3f, 0.08f, 0.03f).Move(0, 1.2f).Paint(Wood) + Box(0.62f, 1.7f, 0.05f, 0.02f).Move(0.34f, 1.45f, 0.02f).Paint(i % 2 == 0 ? "FFFFFF" : Lemon)).Turn(0, 0, i * 90 + 20));
        }, (clip, path) => clip.Turn(path, new(0, default), new(9, new(0, 0, -360), Ease.Linear)));

    /// <summary>It waits beside the island, for whoever wants to see the world.</summary>
    public static Furnishing Balloon() => new Furnishing("sky-balloon")
        .Limb("balloon", default, m =>
        {
            // Must be a multiple of the number of colours, here 12 for 3, or two stripes of one
            // colour would meet where the circle closes.
            const int Stripes = 12;
            string[] colours = [Coral, "FFFFFF", Lemon];
            var silk = Turned(new(0, 1.3f), new(0.5f, 1.36f), new(1.5f, 2.8f), new(1.62f, 3.7f), new(1.1f, 4.7f), new(0, 5.05f));
            // The angle as a share of the circle is -0.5 to 0.5; adding 1 keeps it positive, so
            // the remainder is a valid index. The extra 0.004 moves the stripe edges off the axes:
            // at x = 0 in front of the centre the result is 12.048, not a 12 that rounding could
            // turn into 11. That is stripe 12, and 12 % 3 picks the first colour.
            m.Toy(silk.Paint(point => Color.Hex(colours[(int)((MathF.Atan2(point.X, point.Z) / MathF.Tau + 1.004f) * Stripes) % colours.Length])));
            m.Toy(Torus(0.52f, 0.08f).Move(0, 1.36f).Paint(Violet));
            // The profile goes up the outside and down again inside, which leaves the basket open
            // with a floor 0.2 thick.
            m.Cloth(Lathe(0.08f, new(0, -0.4f), new(0.5f, -0.4f), new(0.62f, 0.3f), new(0.52f, 0.3f), new(0.42f, -0.2f), new(0, -0.2f)).Paint(Sand) + Torus(0.6f, 0.08f).Move(0, 0.3f).Paint(Wood));
            m.Toy(Shape.Join(Round(4, 1).Select(place => Tube(0.025f, new(place.X * 0.56f, 0.3f, place.Y * 0.56f), new(place.X * 0.5f, 1.36f, place.Y * 0.5f)))).Paint(Bark));
        }, (clip, path) => clip.Move(path, new(0, default), new(2.6f, new(0.1f, 0.45f, 0), Ease.InOutSine), new(5.2f, default, Ease.InOutSine)));
}
