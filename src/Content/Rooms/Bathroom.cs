/*
 * Furnishes the bathroom: Plan sets the shell and places what the other methods build. Each of
 * those returns a Furnishing whose Looks holds the still shapes, sorted by surface, with shadows
 * laid on as flat shapes of their own. Parts that move are Limbs with their own pivot and clip,
 * and these clips end in the pose they began with. Shapes are modelled around the furnishing's own
 * origin with the front towards negative z, and Plan then moves and turns them.
 */
using static Content.Boards.Hues;
using static Content.Rooms.Props;
using static Content.Solids;

namespace Content.Rooms;

/// <summary>Rosy and clean, with foam up to the rim.</summary>
static class Bathroom
{
    const float Wall = Shell.Reach;
    const string Water = "53C3DA", Gold = "FFC94F";

    /// <summary>
    /// At takes a place on the floor and an optional turn, Hang also a height. A turn of 90 brings
    /// the back of a piece, its positive z, to the wall on the right. Sink works out its wall
    /// shadow from the 3.8 given here, so change both together.
    /// </summary>
    public static RoomPlan Plan() => new("room-bathroom", Shell.Room(Shell.Tiles("FFFFFF", "B4EBDD"), ["FFBFCD", "FFCDD8"], "FFFFFF"),
        Tub().At(-1.5f, 3.1f),
        Mat().At(-0.6f, -0.6f),
        Sink().At(3.8f, 0.95f, 90),
        Washer().At(3.55f, -2.75f, 90),
        Window().Hang(-1.5f, 4.4f, Wall),
        Rack().At(2.55f, 3.95f),
        Towels().Hang(Wall, 4.9f, -2.75f, 90),
        Panda().At(-3.3f, 0.3f, 45));

    static Furnishing Tub() => new Furnishing("bathroom-tub").Looks(m =>
    {
        // The outline runs from the underside up the outer wall, over the rim and down to an inner
        // floor at 1.3, so only the top is hollow. Rim and water below take the same scale of 1.7
        // by 0.8; otherwise they would no longer fit the oval.
        m.Toy(Lathe(0.08f, new(0, 0.3f), new(0.9f, 0.3f), new(1.2f, 0.8f), new(1.28f, 1.5f), new(1.14f, 1.5f), new(1.1f, 1.3f), new(0, 1.3f)).Scale(1.7f, 1, 0.8f).Paint(Water));
        m.Toy(Torus(1.27f, 0.1f).Scale(1.7f, 1, 0.8f).Move(0, 1.52f).Paint("FFFFFF"));
        m.Toy(Shape.Join(from x in new[] { -1.3f, 1.3f } from z in new[] { -0.55f, 0.55f } select Ball(0.22f).Move(x, 0.2f, z)).Paint(Gold));
        // At this height the inner wall stands at about 1.12, so a disc of 1.14 sinks its edge
        // into the wall and leaves no gap.
        m.Toy(Cylinder(1.14f, 0.04f, 0.01f).Scale(1.7f, 1, 0.8f).Move(0, 1.4f).Paint("BDEFFF"));
        // The handle is put together around the origin, a bar along z with a ball at either end,
        // and only then moved as one to the tap.
        m.Toy((Tube(0.075f, new(2, 1.5f, 0), new(2, 2.15f, 0), new(1.75f, 2.3f, 0), new(1.5f, 2.1f, 0)) + (Capsule(0.05f, 0.3f).Turn(90, 0, 0) + Ball(0.09f).Move(0, 0, 0.16f) + Ball(0.09f).Move(0, 0, -0.16f)).Move(2, 1.85f)).Paint(Gold));
        // The foam is coloured by height, from pale blue at 1.4, the level of the water, to white
        // at 1.8.
        m.Cloth(Foam(26).Paint(point => Color.Lerp(Color.Hex("D8EFFF"), Color.White, (point.Y - 1.4f) / 0.4f)));
        m.Shade(Soft.Shade(Outline.Ellipse(3.9f, 1.7f)).Move(0, 0.012f));
    })
        .Limb("duck", new(0.72f, 1.46f, -0.12f), m => m.Toy(Duck().Turn(0, 35, 0)),
            (clip, path) => clip.Move(path, new(0, new(0.72f, 1.46f, -0.12f)), new(1.5f, new(0.8f, 1.54f, -0.08f), Ease.InOutSine), new(3.2f, new(0.72f, 1.46f, -0.12f), Ease.InOutSine)).Turn(path, new(0, new(0, 0, -4)), new(1.6f, new(3, 12, 4), Ease.InOutSine), new(3.2f, new(0, 0, -4), Ease.InOutSine)))
        .Limb("bubble", default, m => m.Glow(Ball(0.11f).Paint("F2FCFF")), (clip, path) => Rise(clip, path, new(-0.9f, 1.6f, -0.3f), 0))
        .Limb("other-bubble", default, m => m.Glow(Ball(0.08f).Paint("FFE9F2")), (clip, path) => Rise(clip, path, new(-0.2f, 1.6f, -0.5f), 1.6f));

    /// <summary>It covers the left end, and thins out towards the duck.</summary>
    static Shape Foam(int count) => Shape.Join(Enumerable.Range(0, count).Select(i =>
    {
        // A step of 2.4 radians is close to the golden angle, so the balls spread without lining
        // up in rows.
        var (sin, cos) = MathF.SinCos(i * 2.4f);
        // The root keeps the balls evenly dense over the area; without it they would crowd in the
        // middle. Ball 0 sits at the centre, ball 25 of 26 at 0.98 of the reach.
        var reach = MathF.Sqrt(i / (float)count);
        // Balls get smaller and lower towards the edge, and i % 3 varies them a little. Ball 25
        // has a radius of 0.34 - 0.157 - 0.03, about 0.15. The foam's centres stay left of x = 0,
        // clear of the duck at 0.72.
        return Ball(0.34f - 0.16f * reach - i % 3 * 0.03f).Move(-0.95f + cos * reach * 0.95f, 1.46f + (1 - reach) * 0.16f, sin * reach * 0.72f);
    }));

    /// <summary>
    /// The bubble waits at its start, almost without size, until late, then grows and rises for 2.6
    /// s. It has shrunk again at late + 2.55, so its way back to the start goes unseen. For the
    /// keys to stay in order before the end at 5 s, late must be below 2.4; the second bubble uses
    /// 1.6.
    /// </summary>
    static void Rise(AnimationClip clip, string path, Vector3 from, float late) => clip
        .Move(path, new(0, from), new(late, from), new(late + 2.6f, from + new Vector3(0.25f, 1.9f, -0.1f), Ease.OutSine), new(5, from))
        .Stretch(path, new(0, new(0.01f)), new(late, new(0.01f)), new(late + 0.4f, Vector3.One, Ease.OutBack), new(late + 2.4f, new(1.2f)), new(late + 2.55f, new(0.01f)), new(5, new(0.01f)));

    /// <summary>
    /// The duck looks towards negative z, with the tail behind. Its belly reaches 0.11 below its
    /// origin, so at the limb's height of 1.46 it dips to 1.35, under the water at 1.4.
    /// </summary>
    static Shape Duck() => Ball(0.34f).Scale(1, 0.8f, 1.2f).Move(0, 0.16f).Paint(Lemon) + Cone(0.12f, 0.02f, 0.3f, 0.02f).Turn(50, 0, 0).Move(0, 0.36f, 0.42f).Paint(Lemon)
        + Ball(0.25f).Move(0, 0.58f, -0.16f).Printed(Lemon, (Outline.Circle(0.04f).AtEach((-0.1f, 0.64f), (0.1f, 0.64f)), Ink))
        + Ball(0.1f).Scale(1, 0.5f, 1).Move(0, 0.55f, -0.42f).Paint(Tangerine);

    static Furnishing Mat() => new Furnishing("bathroom-mat").Looks(m =>
    {
        // Neighbouring petals are about 1.32 apart and 1.7 wide, so they overlap and the edge has
        // no gaps.
        var flower = Outline.Circle(1.7f) + Outline.Circle(0.85f).AtEach(Round(8, 1.72f));
        // The white plate ends at 0.05 + 0.07 = 0.12, and the two flat layers lie at 0.13 and
        // 0.14. Layers at one height would flicker through each other.
        m.Cloth(Plate(flower, 0.14f, 0.06f).FaceUp().Move(0, 0.05f).Paint("FFFFFF") + Flat(flower.Grow(-0.22f), 0.13f).Paint("FFD98A") + Flat(Outline.Circle(1.75f), 0.14f).Paint("FFF3C9"));
        m.Shade(Soft.Shade(flower, 0.25f, 0.3f).Move(0, 0.01f));
    });

    /// <summary>With the mirror over it.</summary>
    static Furnishing Sink() => new Furnishing("bathroom-sink").Looks(m =>
    {
        // The parts overlap a little in height: the base ends at 0.26 where the cabinet starts at
        // 0.225, and the cabinet ends at 1.675 inside the top, which starts at 1.64.
        m.Toy(Box(2.5f, 1.45f, 1.1f, 0.1f).Move(0, 0.95f).Paint("FF8FA8") + Box(2.7f, 0.16f, 1.24f, 0.06f).Move(0, 1.72f).Paint("FFFFFF") + Box(2.3f, 0.24f, 0.9f, 0.05f).Move(0, 0.14f).Paint(Berry));
        // Both adds the mirror image across x = 0, so one door and one knob are enough. It has to
        // come after Move, or the copies would fall together in the middle.
        m.Toy((Box(1.06f, 1.1f, 0.08f, 0.04f).Move(0.58f, 0.96f, -0.56f)).Both().Paint("FFA6BA") + Ball(0.07f).Move(0.16f, 1.1f, -0.64f).Both().Paint(Gold));
        // The water lies 0.22 above the foot of the bowl, where the inner wall is at about 0.41
        // and the outer at 0.52. Its radius of 0.46 hides the edge between them.
        m.Toy(Lathe(0.04f, new(0, 0), new(0.3f, 0), new(0.6f, 0.3f), new(0.52f, 0.32f), new(0.3f, 0.12f), new(0, 0.1f)).Move(0, 1.78f, -0.08f).Paint("FFFFFF") + Cylinder(0.46f, 0.02f, 0.005f).Move(0, 2, -0.08f).Paint("A6E7FA"));
        m.Toy((Tube(0.05f, new(0, 1.8f, 0.44f), new(0, 2.4f, 0.44f), new(0, 2.52f, 0.24f), new(0, 2.4f, 0.06f)) + Ball(0.07f).Move(0.24f, 1.9f, 0.42f).Both()).Paint(Gold));
        m.Toy(Mug(Sea).Move(-0.95f, 1.8f) + (Capsule(0.03f, 0.6f).Turn(0, 0, 14).Move(-0.9f, 2.16f)).Paint(Lemon) + (Capsule(0.03f, 0.6f).Turn(0, 0, -16).Move(-1, 2.16f)).Paint(Cherry));
        m.Toy(Turned(new(0, 0), new(0.16f, 0.04f), new(0.17f, 0.3f), new(0.06f, 0.42f), new(0, 0.44f)).Smiling(Mint, 0, 0.18f, 0.22f).Move(0.95f, 1.8f) + (Capsule(0.03f, 0.2f).Move(0.95f, 2.3f) + Capsule(0.03f, 0.18f).FacePlayer().Move(0.95f, 2.4f, -0.06f)).Paint("FFFFFF"));
        // Light slides over the glass.
        var glass = Outline.Circle(0.94f);
        m.Toy(Torus(1, 0.1f).FacePlayer().Move(0, 3.95f, 0.6f).Paint(Gold));
        // Smaller z is nearer to the player. The front of the glass is at 0.60 and that of the
        // streaks at 0.585, so they show on top of it.
        m.Glow(Plate(glass, 0.04f, 0).Move(0, 3.95f, 0.62f).Paint("BFEAFB") + Plate(Outline.Line(0.22f, new(-0.7f, -0.5f), new(0.5f, 0.7f)) + Outline.Line(0.09f, new(-0.4f, -0.65f), new(0.68f, 0.43f)), 0.02f, 0).Move(0, 3.95f, 0.595f).Paint("E6F8FF"));
        // The wall shadow belongs on the wall, not on the sink. Turned by 90 and placed at x =
        // 3.8, this depth puts it at Wall - 0.01, just in front of the wall.
        m.Shade(Soft.Shade(Outline.Rectangle(2.5f, 1.1f, 0.2f)).Move(0, 0.012f) + Soft.WallShade(Outline.Circle(1), 0.3f).Move(0.06f, 3.87f, Wall - 3.8f - 0.01f));
    });

    static Furnishing Washer() => new Furnishing("bathroom-washer").Looks(m =>
    {
        m.Toy(Box(2.1f, 2.2f, 1.7f, 0.18f).Move(0, 1.16f).Paint("FFFFFF") + Box(1.9f, 0.34f, 0.08f, 0.03f).Move(0, 1.98f, -0.84f).Paint("A9C8F5"));
        m.Toy((Cylinder(0.11f, 0.1f, 0.03f).FacePlayer().Move(0.68f, 1.98f, -0.9f)).Paint(Cherry) + (Cylinder(0.07f, 0.08f, 0.03f).FacePlayer().Move(0.4f, 1.98f, -0.9f)).Paint(Sun));
        m.Glow(Plate(Outline.Rectangle(0.5f, 0.16f, 0.04f), 0.02f, 0).Move(-0.55f, 1.98f, -0.9f).Paint("B6FFD9"));
        // The ring shares its centre with the drum limb, so move them together. It is open to 0.66
        // - 0.11 = 0.55 and covers the edge of the turning drum, which reaches 0.62.
        m.Toy(Torus(0.66f, 0.11f).FacePlayer().Move(0, 0.98f, -0.86f).Paint(Stone));
        // What comes next.
        m.Toy(Lathe(0.04f, new(0, 0), new(0.55f, 0), new(0.72f, 0.5f), new(0.64f, 0.5f), new(0.5f, 0.1f), new(0, 0.1f)).Scale(1.1f, 1, 0.9f).Move(0, 2.27f).Paint(Sand));
        // The laundry is placed by hand to stick out of the basket, and the thin box hangs over
        // its front edge.
        m.Cloth(Ball(0.34f).Move(-0.28f, 2.74f, -0.1f).Paint(Sea) + Ball(0.36f).Move(0.22f, 2.76f, -0.12f).Paint(Coral) + Ball(0.32f).Move(0, 2.8f, 0.24f).Paint(Lemon) + Box(0.26f, 0.5f, 0.07f, 0.03f).Turn(14, 0, 6).Move(0.3f, 2.6f, -0.66f).Paint(Coral));
        m.Shade(Soft.Shade(Outline.Rectangle(2.1f, 1.7f, 0.3f)).Move(0, 0.012f));
    }).Limb("drum", new(0, 0.98f, -0.86f), m => m.Toy(Plate(Outline.Circle(0.62f), 0.06f, 0.01f).Printed("7CC4F2",
            (Outline.Ellipse(0.6f, 0.42f).Move(-0.16f, -0.3f), Cherry), (Outline.Ellipse(0.4f, 0.5f).Move(0.32f, -0.14f), Lemon), (Outline.Ellipse(0.36f, 0.3f).Move(-0.36f, 0.08f), "FFFFFF"), (Outline.Circle(0.07f).AtEach((0.1f, 0.34f), (-0.12f, 0.42f), (0.3f, 0.3f)), "D9F4FF"))),
        (clip, path) => clip.Turn(path, new(0, default), new(2.4f, new(0, 0, -360), Ease.InOutSine), new(3, new(0, 0, -360)), new(5.4f, default, Ease.InOutSine), new(6, default)));

    /// <summary>
    /// The numbers given to Behind order the layers from far to near: the sun is 1, the sea 2, the
    /// glints on it 3 and the boat 4. The boat takes 10 s to cross and 10 s to come back.
    /// </summary>
    static Furnishing Window() => Windows.Make("bathroom-window", "FFFFFF", "6CCBE0", "9BE2F0", view =>
    {
        view.Glow(Windows.Sky("FFB59A", "FFF0C2"));
        view.Glow(Windows.Behind(Outline.Circle(0.34f).Move(0.4f, 0.1f), 1).Paint("FFFBE0") + Windows.Behind(Outline.Ellipse(3.4f, 1.3f).Move(0, -1.1f), 2).Paint("6FC9DC") + Windows.Behind(Outline.Ellipse(1.1f, 0.05f).AtEach((-0.5f, -0.75f), (0.5f, -0.6f), (0.2f, -0.95f)), 3).Paint("D9F6FA"));
    }).Limb("boat", default, m => m.Glow(Windows.Behind(Outline.Polygon(0.02f, new(-0.22f, -0.42f), new(0.22f, -0.42f), new(0.14f, -0.54f), new(-0.14f, -0.54f)), 4).Paint(Cherry) + Windows.Behind(Outline.Polygon(0.02f, new(-0.02f, -0.38f), new(0.2f, -0.38f), new(-0.02f, 0.02f)), 4).Paint("FFFFFF")),
        (clip, path) => clip.Move(path, new(0, new(-0.7f, 0, 0)), new(10, new(0.7f, 0.03f, 0), Ease.InOutSine), new(20, new(-0.7f, 0, 0), Ease.InOutSine)));

    static Furnishing Rack() => new Furnishing("bathroom-rack").Looks(m =>
    {
        m.Toy(Shape.Join(from x in new[] { -0.95f, 0.95f } from z in new[] { -0.36f, 0.36f } select Capsule(0.06f, 3.7f).Move(x, 1.85f, z)).Paint(Wood));
        // The tops of the boards are at 0.45, 1.65 and 2.85, and the things below are placed by
        // these heights. Whoever moves a board must move its load too.
        m.Toy(Shape.Join(new[] { 0.4f, 1.6f, 2.8f }.Select(y => Box(2, 0.1f, 0.84f, 0.04f).Move(0, y))).Paint("E8B078"));
        string[] towels = [Mint, "FFFFFF", Coral];
        foreach (var (i, colour) in towels.Index())
            m.Cloth(Capsule(0.24f, 0.9f).FacePlayer().Move(-0.54f + i * 0.54f, 0.7f).Paint(colour));
        // The fourth roll rests in the dip between the first two: 0.27 across and 0.4 up make a
        // distance of 0.48, twice the radius of 0.24.
        m.Cloth(Capsule(0.24f, 0.9f).FacePlayer().Move(-0.27f, 1.1f).Paint(Lemon));
        m.Toy(Turned(new(0, 0), new(0.2f, 0.05f), new(0.22f, 0.45f), new(0.09f, 0.62f), new(0, 0.64f)).Smiling(Sea, 0, 0.28f, 0.3f).Move(-0.5f, 1.65f) + Cylinder(0.1f, 0.14f, 0.03f).Move(-0.5f, 2.34f).Paint("FFFFFF"));
        m.Toy(Cylinder(0.17f, 0.5f, 0.05f).Move(0, 1.9f).Paint(Rose) + Cylinder(0.12f, 0.12f, 0.03f).Move(0, 2.2f).Paint(Gold) + Ball(0.3f).Scale(1, 0.8f, 1).Move(0.52f, 1.88f).Paint(Lemon));
        m.Toy(Pot(0.3f, 0.42f, "FFFFFF", Water).Move(0.1f, 2.85f));
        // Each frond is 137.5 degrees further round than the last, with three lengths and four
        // tilts in turn. Frond 5 is 1.2 long, tilts by -52 + 14 = -38 and is dark.
        for (var i = 0; i < 13; i++)
            m.Toy(Frond(0.8f + i % 3 * 0.2f, 0.28f, 0.8f, i % 2 == 0 ? Leaf : Forest).Turn(-52 + i % 4 * 14, i * 137.5f, 0).Move(0.1f, 3.2f));
        m.Shade(Soft.Shade(Outline.Rectangle(2, 0.84f, 0.2f)).Move(0, 0.012f));
    });

    static Furnishing Towels() => new Furnishing("bathroom-towels").Looks(m =>
    {
        // The rail runs 0.3 in front of the wall. The towels' pivots lie on it, so they swing
        // about the rail and not about their own middles.
        m.Toy(Capsule(0.05f, 2.5f).Turn(0, 0, 90).Move(0, 0, -0.3f).Paint(Gold) + (Capsule(0.05f, 0.34f).FacePlayer().Move(1.1f, 0, -0.16f)).Both().Paint(Gold));
        m.Shade(Soft.WallShade(Outline.Rectangle(2, 1.4f, 0.2f), 0.35f).Move(0.05f, -0.75f, -0.01f));
    })
        .Limb("towel", new(-0.5f, 0, -0.3f), m => m.Cloth(Towel(1.5f, Water, "FFFFFF")), (clip, path) => clip.Turn(path, new(0, default), new(2.2f, new(2.5f, 0, 1), Ease.InOutSine), new(4.6f, default, Ease.InOutSine)))
        .Limb("small-towel", new(0.52f, 0, -0.3f), m => m.Cloth(Towel(1.1f, Lemon, Coral)), (clip, path) => clip.Turn(path, new(0, default), new(1.8f, new(3.5f, 0, -1), Ease.InOutSine), new(3.9f, default, Ease.InOutSine)));

    /// <summary>Over a rail at the origin.</summary>
    static Shape Towel(float length, string colour, string stripe) =>
        (Box(0.86f, length, 0.07f, 0.03f).Move(0, 0.05f - length / 2, -0.08f) + Box(0.86f, length * 0.8f, 0.07f, 0.03f).Move(0, 0.05f - length * 0.4f, 0.08f) + Box(0.86f, 0.08f, 0.22f, 0.035f).Move(0, 0.06f)).Paint(colour)
        + Box(0.87f, 0.12f, 0.09f, 0.03f).Move(0, 0.24f - length, -0.08f).Paint(stripe);

    /// <summary>Fresh from the tub, a cap over its ears.</summary>
    static Furnishing Panda() => new Furnishing("role_panda").Looks(m =>
    {
        m.Cloth(Turned(new(0, 0.1f), new(0.64f, 0.28f), new(0.7f, 0.8f), new(0.44f, 1.4f), new(0, 1.55f)).Paint("FFFFFF") + Ball(0.25f).Scale(1, 0.8f, 1.3f).Move(0.34f, 0.2f, -0.3f).Both().Paint(Ink));
        // Only one arm is part of the still body. The other is a limb, moved up before it is
        // tilted so that it swings from the shoulder.
        m.Cloth(Torus(0.5f, 0.16f).Scale(1, 0.9f, 0.9f).Move(0, 1.28f).Paint(Rose) + Capsule(0.17f, 0.8f).Turn(0, 0, 26).Move(0.66f, 0.98f, -0.1f).Paint(Ink));
        // The shadow belongs to the still part, so it stays on the floor while head and arm move.
        m.Shade(Soft.Shade(Outline.Circle(0.6f), 0.45f).Move(0, 0.012f));
    })
        .Limb("head", new(0, 1.42f, 0), m =>
        {
            // Later prints cover earlier ones, so the order is dark patches, white of the eyes,
            // pupils. Another order would hide the eyes.
            m.Cloth(new Boards.Piece(Boards.Form.Of(Ball(0.58f).Scale(1.08f, 0.9f, 0.92f).Move(0, 0.36f)), "FFFFFF")
                .Print(Outline.Ellipse(0.26f, 0.32f).Turn(24).Move(-0.24f, 0.38f) + Outline.Ellipse(0.26f, 0.32f).Turn(-24).Move(0.24f, 0.38f), Ink)
                .Print(Outline.Circle(0.075f).AtEach((-0.21f, 0.4f), (0.21f, 0.4f)), "FFFFFF").Print(Outline.Circle(0.042f).AtEach((-0.2f, 0.39f), (0.2f, 0.39f)), Ink)
                .Print(Outline.Ellipse(0.14f, 0.09f).Move(0, 0.26f), Ink).Print(Outline.Arc(0.07f, 0.03f, 200, 340).Move(0, 0.2f), Ink).Look);
            m.Cloth(Ball(0.18f).Move(0.46f, 0.72f).Both().Paint(Ink));
            // Cap and band are part of the head limb, measured from the neck at 1.42, so they sway
            // with it.
            m.Cloth(Ball(0.5f).Scale(1, 0.62f, 0.94f).Move(0, 0.82f).Paint(Water) + Torus(0.47f, 0.08f).Scale(1, 1, 0.94f).Move(0, 0.74f).Paint("FFFFFF"));
        }, (clip, path) => clip.Turn(path, new(0, default), new(1.3f, new(0, 0, 5), Ease.InOutSine), new(2.9f, new(0, 0, -5), Ease.InOutSine), new(4.2f, default, Ease.InOutSine)))
        .Limb("arm", new(-0.42f, 1.22f, -0.12f), m => m.Cloth(Capsule(0.17f, 0.78f).Move(0, 0.3f).Turn(0, 0, 38).Paint(Ink)),
            (clip, path) => clip.Turn(path, new(0, default), new(0.5f, new(0, 0, 22), Ease.InOutSine), new(1, default, Ease.InOutSine), new(1.5f, new(0, 0, 22), Ease.InOutSine), new(2, default, Ease.InOutSine), new(5.4f, default)));
}
