/*
 * Builds the garden as a room plan: a fixed lawn with hedge and fence along its +x and +z sides,
 * and the furniture that stands on it. Plan calls one factory per piece and gives each its place;
 * the factories model around the origin with the face to −z. Model callbacks run while the plan is
 * built, but the motion callbacks are only stored and run when Furnishing dresses a scene object.
 * Parts that move are limbs, modelled relative to their joint, and each clip loops, so its last
 * pose must match the first or the jump must be out of sight. Nothing here keeps mutable state,
 * which matters because Home builds its room plans in parallel.
 */
using static Content.Boards.Hues;
using static Content.Rooms.Props;
using static Content.Solids;

namespace Content.Rooms;

/// <summary>A lawn behind the house, with a hedge for walls.</summary>
static class Garden
{
    /// <summary>
    /// Half the side of the lawn, and the x and z at which the two hedges stand. Fence, stripes,
    /// edge shadows and the place of the lanterns are derived from it, but the other furniture has
    /// fixed coordinates and won't follow a change.
    /// </summary>
    const float Hedge = Shell.Reach;
    const string Pond = "5CC8EE";

    /// <summary>
    /// Home.Pack puts the stickers of all rooms into one dictionary by name, and a duplicate key
    /// throws, so a furnishing's name must not recur in another room. The names also identify the
    /// pictures in the bundle. Lanterns stand 0.33 before the fence, which is at Hedge − 0.42.
    /// </summary>
    public static RoomPlan Plan() => new("room-garden", Lawn(),
        Swing().At(-1.5f, 2.9f),
        Blanket().At(-0.6f, -0.6f),
        Tree().At(3, 3),
        Water().At(2.9f, 0),
        Flowers().At(-3.95f, 1.6f, 90),
        Kennel().At(2.8f, -3.05f, 62),
        Lanterns().Hang(-1.4f, 0, Hedge - 0.75f),
        Dog().At(-3.1f, -1.3f, 40));

    static Model Lawn()
    {
        // Stripe i is centred at Width * ((i + 0.5) / 6 − 0.5): the first at −5/12 of the width,
        // the last at +5/12, so together they fill the lawn from edge to edge for any count.
        const int Stripes = 6;
        const float Width = Hedge * 2;
        var lawn = new Model();
        // Moved by 0.18 towards the hedges: the earth ends 0.15 outside the lawn on the open sides
        // but 0.51 on the others, where the hedge box needs 0.35. The turf's top is at −0.005,
        // just under the stripes at 0.002.
        lawn.Toy(Box(Width + 0.66f, 0.62f, Width + 0.66f, 0.16f).Paint("C08557").Move(0.18f, -0.5f, 0.18f) + Box(Width + 0.74f, 0.3f, Width + 0.74f, 0.13f).Paint("6FCB62").Move(0.18f, -0.155f, 0.18f));
        // As the mower left it.
        lawn.Cloth(Shape.Join(Enumerable.Range(0, Stripes).Select(i => Flat(Outline.Rectangle(Width / Stripes, Width), 0.002f).Move(Width * ((i + 0.5f) / Stripes - 0.5f), 0).Paint(i % 2 == 0 ? "8FDD72" : "7DD268"))));
        (float X, float Z, float Size)[] stones = [(-4, -4.05f, 0.42f), (-3.35f, -3.25f, 0.46f)];
        lawn.Toy(Shape.Join(stones.Select(stone => Cylinder(stone.Size, 0.1f, 0.04f).Scale(1.1f, 1, 0.9f).Move(stone.X, 0.04f, stone.Z))).Paint("E9E2D6"));
        var side = Side();
        // Scaling by −1 and then turning by 90 degrees swaps x and z, so the second wall mirrors
        // the first across the diagonal. Turning alone would put the wrong end of the hedge and
        // fence into the corner.
        lawn.Cloth(side.Hedge.Move(0, 0, Hedge)).Cloth(side.Hedge.Scale(-1, 1, 1).Turn(0, 90, 0).Move(Hedge, 0));
        lawn.Toy(side.Fence.Move(0, 0, Hedge - 0.42f)).Toy(side.Fence.Scale(-1, 1, 1).Turn(0, 90, 0).Move(Hedge - 0.42f, 0));
        // Flat layers need heights of their own or they flicker: stripes at 0.002, these edge
        // shadows at 0.008, the shadows of the furniture from 0.01 up.
        return lawn.Shade(Soft.Shade(Outline.Rectangle(Width, 0.5f), 0.5f, 0.28f).Move(0, 0.008f, Hedge - 0.3f) + Soft.Shade(Outline.Rectangle(0.5f, Width), 0.5f, 0.28f).Move(Hedge - 0.3f, 0.008f));
    }

    /// <summary>
    /// One wall along x around the origin, with +z pointing out of the garden; Lawn places it
    /// twice. Sizes and heights of the leaf balls vary by remainders instead of chance, so every
    /// build looks the same: the first three balls of the lower row are scaled by 2.6, 3.1 and
    /// 2.85.
    /// </summary>
    static (Shape Hedge, Shape Fence) Side()
    {
        const int Pickets = 13;
        // The row of pickets is 0.5 shorter than the hedge and runs from −Hedge + 0.1 to Hedge −
        // 0.4, so it stops where the fence of the other wall crosses at Hedge − 0.42.
        const float Step = (Hedge * 2 - 0.5f) / Pickets;
        // Round enough for what is seen of them over the fence.
        var leaves = Box(Hedge * 2, 1.6f, 0.5f, 0.2f).Move(0, 0.8f, 0.1f) + Shape.Join(
            from row in Enumerable.Range(0, 2)
            from i in Enumerable.Range(0, 9)
            select Ball(0.29f).Scale(2.6f + (i * 5 + row) % 3 * 0.25f).Scale(1, 1, 0.55f).Move(i * 1.08f - 4.3f + row % 2 * 0.4f, 1.5f + row * 0.92f + (i * 7 + row * 3) % 4 * 0.06f, 0.1f));
        var picket = Plate(Outline.Polygon(0.05f, new(-0.2f, 0), new(0.2f, 0), new(0.2f, 1.5f), new(0, 1.8f), new(-0.2f, 1.5f)), 0.1f, 0.04f);
        var fence = Shape.Join(Enumerable.Range(0, Pickets).Select(i => picket.Move(Step * (i + 0.5f) - Hedge + 0.1f, 0.06f, -0.06f))) + Box(Hedge * 2 - 0.5f, 0.16f, 0.08f, 0.03f).Move(-0.1f, 0.5f, 0.06f) + Box(Hedge * 2 - 0.5f, 0.16f, 0.08f, 0.03f).Move(-0.1f, 1.2f, 0.06f);
        // The blend is 0 at the ground and 1 at a height of 3.2, with a little of the depth mixed
        // in.
        return (leaves.Paint(point => Color.Lerp(Color.Hex("2F8A58"), Color.Hex("74CF6B"), (point.Y + point.Z * 0.3f) / 3.2f)), fence.Paint("FFFFFF"));
    }

    internal static Furnishing Swing() => new Furnishing("garden-swing").Looks(m =>
    {
        // An upside-down V for one end of the frame; Both adds its mirror image on the other side.
        var legs = Tube(0.09f, new(0, 0.05f, -0.95f), new(0, 3.1f, 0), new(0, 0.05f, 0.95f));
        m.Toy((legs.Move(2.1f, 0)).Both().Paint("FFFFFF") + Capsule(0.09f, 4.3f).Turn(0, 0, 90).Move(0, 3.05f).Paint("FFFFFF"));
        // A striped roof with a scalloped edge.
        const int Stripes = 9;
        // Nine strips of 0.52 make a roof 4.68 wide, a bit more than the bar of 4.3. The odd count
        // gives both ends the same colour.
        for (var i = 0; i < Stripes; i++)
            m.Cloth((Box(0.52f, 0.1f, 2.3f, 0.04f) + Plate(Outline.Circle(0.26f) + Outline.Rectangle(0.52f, 0.2f).Move(0, 0.1f), 0.07f, 0.03f).Move(0, -0.16f, -1.12f)).Turn(-9, 0, 0).Move((i - (Stripes - 1) / 2f) * 0.52f, 3.3f).Paint(i % 2 == 0 ? Coral : "FFFFFF"));
        m.Shade(Soft.Shade(Outline.Rectangle(3.8f, 1.4f, 0.4f), 0.7f, 0.3f).Move(0, 0.012f));
    }).Limb("seat", new(0, 3, 0), m =>
    {
        // All ropes start at x, 0, 0, on the axis the seat turns around, so their upper ends stay
        // at the bar while it swings. They end at −2, inside the seat, which reaches from −2.22 to
        // −1.88.
        m.Toy(Shape.Join(from x in new[] { -1.6f, 1.6f } from z in new[] { -0.5f, 0.45f } select Tube(0.03f, default, new(0, -2, z)).Move(x, 0)).Paint(Ash));
        m.Cloth(Box(3.5f, 0.34f, 1.2f, 0.15f).Move(0, -2.05f).Paint("4FB9C9") + Box(3.5f, 1.1f, 0.32f, 0.15f).Turn(-12, 0, 0).Move(0, -1.45f, 0.6f).Paint("67CBD9"));
        m.Cloth(Cushion(0.85f, 0.4f, 0.85f).FacePlayer().Turn(-16, 16, 8).Move(-1.05f, -1.5f, 0.2f).Paint(Lemon) + Cushion(0.8f, 0.38f, 0.8f).FacePlayer().Turn(-16, -14, -6).Move(1.1f, -1.52f, 0.2f).Paint(Coral));
    }, (clip, path) => clip.Turn(path, new(0, new(-5, 0, 0)), new(1.6f, new(6, 0, 0), Ease.InOutSine), new(3.2f, new(-5, 0, 0), Ease.InOutSine)));

    /// <summary>Ready for a picnic.</summary>
    internal static Furnishing Blanket() => new Furnishing("garden-blanket").Looks(m =>
    {
        // Fields with odd x and odd z are left out, and the white cloth shows through. Of 64
        // fields, 16 are dark (both even), 32 light (one odd) and 16 white.
        const int Fields = 8;
        const float Size = 4.6f, Field = Size / Fields;
        m.Cloth(Plate(Outline.Square(Size + 0.24f, 0.1f), 0.06f, 0.025f).FaceUp().Move(0, 0.03f).Paint("FFFFFF"));
        m.Cloth(Shape.Join(
            from x in Enumerable.Range(0, Fields)
            from z in Enumerable.Range(0, Fields)
            where x % 2 == 0 || z % 2 == 0
            select Flat(Outline.Square(Field), 0.07f).Move((x - (Fields - 1) / 2f) * Field, 0, (z - (Fields - 1) / 2f) * Field).Paint(x % 2 == z % 2 ? "F4635F" : "FFA9A2")));
        var basket = Box(1.1f, 0.55f, 0.75f, 0.1f).Move(0, 0.3f).Paint(Sand) + Box(1.16f, 0.12f, 0.81f, 0.05f).Move(0, 0.58f).Paint(Wood) + Tube(0.05f, new(-0.5f, 0.6f, 0), new(-0.36f, 1.05f, 0), new(0.36f, 1.05f, 0), new(0.5f, 0.6f, 0)).Paint(Wood)
            + Ball(0.16f).Move(-0.2f, 0.7f, 0).Paint(Cherry) + Ball(0.16f).Move(0.1f, 0.7f, 0.1f).Paint(Leaf) + Capsule(0.12f, 0.8f).Turn(0, 0, 60).Move(0.25f, 0.82f, -0.1f).Paint("E8B070");
        m.Toy(basket.Turn(0, -30, 0).Move(1.65f, 0.06f, -1.6f));
        // The shadow turns by +30 where the basket turns by −30: an outline's y becomes z when it
        // lies flat, which reverses the direction. Change both together. Its height of 0.08 keeps
        // it above the fields at 0.07.
        m.Shade(Soft.Shade(Outline.Square(Size), 0.25f, 0.26f).Move(0, 0.01f) + Soft.Shade(Outline.Rectangle(1.1f, 0.75f, 0.1f).Turn(30), 0.3f).Move(1.65f, 0.08f, -1.6f));
    });

    internal static Furnishing Tree() => new Furnishing("garden-tree").Looks(m =>
    {
        // The trunk ends at 3.4, above the crown's joint at 3.2, so its top stays hidden in the
        // leaves as they sway.
        m.Cloth((Lathe(0.1f, new(0, 0), new(0.6f, 0), new(0.36f, 0.5f), new(0.28f, 3.4f), new(0, 3.4f)) + Tube(0.14f, new(0, 2.3f, 0), new(-0.5f, 2.9f, -0.3f), new(-0.8f, 3.6f, -0.4f))).Paint(Bark));
        // Somebody lives here.
        m.Toy(Box(0.6f, 0.66f, 0.5f, 0.06f).Move(0, 1.95f, -0.5f).Paint(Sea) + (Box(0.52f, 0.08f, 0.66f, 0.03f).Turn(0, 0, -38).Move(0.18f, 2.36f, -0.52f)).Both().Paint(Cherry) + Plate(Outline.Circle(0.13f), 0.03f, 0).Move(0, 2, -0.76f).Paint(Ink) + Capsule(0.03f, 0.2f).FacePlayer().Move(0, 1.78f, -0.84f).Paint(Wood));
        m.Shade(Soft.Shade(Outline.Circle(1.3f), 0.9f, 0.32f).Move(0, 0.012f));
    }).Limb("crown", new(0, 3.2f, 0), m =>
    {
        (float X, float Y, float Z, float Size)[] leaves = [(0, 1.6f, 0, 1.5f), (-1.1f, 0.9f, -0.5f, 1.05f), (0.7f, 0.8f, -0.9f, 1.05f), (0.3f, 0.9f, 0.8f, 1), (-0.6f, 1.9f, -0.6f, 0.95f), (0.6f, 2.2f, -0.2f, 0.9f), (-0.2f, 0.7f, -1.05f, 0.85f)];
        // A small ball scaled up keeps the coarse surface of the small one, as in HomeStage.Puff.
        // The division makes Size the final radius.
        m.Cloth(Shape.Join(leaves.Select(leaf => Ball(0.49f).Scale(leaf.Size / 0.49f).Move(leaf.X, leaf.Y, leaf.Z))).Paint(point => Color.Lerp(Color.Hex("3FA35F"), Color.Hex("A4E36F"), point.Y / 3.2f)));
        (float X, float Y, float Z)[] apples = [(-1.3f, 0.7f, -1.45f), (-0.4f, 1.55f, -1.62f), (0.7f, 1.1f, -1.95f), (-1.85f, 1.3f, -1), (0.1f, 0.35f, -1.85f), (-0.95f, 2.3f, -1.4f), (0.3f, 2.5f, -1.15f)];
        // These places are fitted by hand to the leaf balls on the player's side. The third apple
        // is 1.09 from the centre of a ball of radius 1.05, so about half of it shows; move a ball
        // and its apples must follow.
        m.Toy(Shape.Join(apples.Select(apple => Ball(0.2f).Move(apple.X, apple.Y, apple.Z))).Paint(Cherry));
    }, (clip, path) => clip.Turn(path, new(0, default), new(2.4f, new(1.2f, 0, 1.6f), Ease.InOutSine), new(5, new(-0.8f, 0, -1.2f), Ease.InOutSine), new(7, default, Ease.InOutSine)));

    /// <summary>A small pond. Its fish jumps.</summary>
    internal static Furnishing Water() => new Furnishing("garden-pond").Looks(m =>
    {
        // The stones and the shadow follow this outline too. The fish starts and ends its jump at
        // y −0.5 within it, so its leap back to the start of the loop happens below the surface.
        // Its move keys are whole positions that replace the joint, not offsets from it.
        var shore = Outline.Ellipse(1.75f, 2.7f) + Outline.Circle(0.65f).Move(0.2f, 0.9f);
        m.Toy(Flat(shore, 0.03f).Paint(point => Color.Lerp(Color.Hex(Pond), Color.Hex("A5ECFB"), point.Z / 2.4f + 0.5f)) + Flat(Outline.Ellipse(0.6f, 0.07f).AtEach((-0.3f, 0.4f), (0.35f, -0.5f), (0.1f, 0.85f)), 0.036f).Paint("E2FAFF"));
        // The loop with the most points is taken as the shore. MaxBy gives null only if there are
        // no loops.
        var edge = shore.Loops.Select(loop => loop.ToArray()).MaxBy(loop => loop.Length)!;
        const int Stones = 17;
        for (var i = 0; i < Stones; i++)
        {
            // Multiplying before dividing spreads the stones over the whole loop: with 40 points,
            // stone 16 gets point 37, while 40 / 17 first would end at 32. Spacing goes by points,
            // not by length.
            var place = edge[i * edge.Length / Stones];
            // Size and colour repeat every three stones. With 17, the last has remainder 1 and its
            // neighbour, the first, has 0, so no two alike meet where the ring closes.
            m.Toy(Ball(0.1f).Scale(2.7f + i % 3 * 0.4f).Scale(1, 0.72f, 1).Move(place.X, 0.05f, place.Y).Paint(i % 3 == 0 ? "D9DDE8" : i % 3 == 1 ? "C4CADB" : "EAE6DD"));
        }
        var pad = Outline.Circle(0.3f) - Outline.Polygon(0, new(0, 0), new(0.4f, 0.16f), new(0.4f, -0.16f));
        m.Toy(Plate(pad, 0.04f, 0.015f).FaceUp().Move(-0.35f, 0.06f, -0.75f).Paint(Leaf) + Plate(pad.Turn(130), 0.04f, 0.015f).FaceUp().Move(0.4f, 0.06f, 0.8f).Paint(Forest));
        // Each petal is moved outwards before it is turned, so the turns of 60 degrees carry it
        // around the centre of the blossom instead of spinning it in place.
        m.Toy(Shape.Join(Enumerable.Range(0, 6).Select(i => Ball(0.1f).Scale(0.7f, 0.7f, 1.6f).Move(0, 0, -0.13f).Turn(-32, i * 60, 0))).Move(0.4f, 0.15f, 0.8f).Paint(Rose) + Ball(0.06f).Move(0.4f, 0.2f, 0.8f).Paint(Lemon));
        m.Shade(Soft.Shade(shore, 0.45f, 0.26f).Move(0, 0.01f));
    }).Limb("fish", new(0.45f, -0.5f, -0.2f), m => m.Toy((Ball(0.2f).Scale(1.5f, 0.9f, 0.7f) + (Ball(0.14f).Scale(0.7f, 1.4f, 0.4f)).Move(-0.36f, 0)).Paint(Tangerine) + Ball(0.035f).Move(0.18f, 0.05f, -0.12f).Paint(Ink)),
        (clip, path) => clip.Move(path, new(0, new(0.45f, -0.5f, -0.2f)), new(0.45f, new(0.12f, 0.85f, -0.2f), Ease.OutQuad), new(0.9f, new(-0.25f, -0.5f, -0.2f), Ease.InQuad), new(5.5f, new(-0.25f, -0.5f, -0.2f)))
            .Turn(path, new(0, new(0, 180, -60)), new(0.9f, new(0, 180, 70)), new(5.5f, new(0, 180, 70))));

    internal static Furnishing Flowers() => new Furnishing("garden-flowers").Looks(m =>
    {
        m.Toy(Box(3.4f, 0.5f, 0.95f, 0.1f).Move(0, 0.24f).Paint(Wood) + Box(3.2f, 0.1f, 0.75f, 0.04f).Move(0, 0.48f).Paint(Cocoa));
        m.Shade(Soft.Shade(Outline.Rectangle(3.4f, 0.95f, 0.1f), 0.4f).Move(0, 0.012f));
    })
        .Limb("row", new(0, 0.5f, 0.16f), m => Plant(m, 5, 0.95f, [Sun, Coral, "FFFFFF"]), (clip, path) => Bow(clip, path, 3.6f))
        .Limb("front-row", new(0, 0.5f, -0.2f), m => Plant(m, 6, 0.5f, [Rose, Lilac, Lemon]), (clip, path) => Bow(clip, path, 3));

    /// <summary>
    /// Colours repeat when there are more flowers than colours; an empty list would throw at the
    /// remainder.
    /// </summary>
    static void Plant(Model bed, int count, float height, string[] colours)
    {
        var petals = Outline.Triangulate([.. Outline.Circle(0.11f).AtEach(Round(7, 0.16f)).Loops]);
        for (var i = 0; i < count; i++)
        {
            // Centres the row on the joint: five flowers stand 0.62 apart, from −1.24 to 1.24,
            // within the soil's width of 3.2.
            var x = (i - (count - 1) / 2f) * 3.1f / count;
            // Reads as (i * 3) % 4, which gives steps 0, 3, 2, 1, 0: from a height of 0.95 the
            // stems reach 0.95, 1.16, 1.09, 1.02 and 0.95.
            var top = height + i * 3 % 4 * 0.07f;
            bed.Toy(Capsule(0.035f, top).Move(x, top / 2).Paint(Forest) + Frond(0.42f, 0.18f, 0.5f, Leaf).Turn(-30, i * 70, 0).Move(x, 0.04f) + Frond(0.4f, 0.18f, 0.5f, "4FB56A").Turn(-30, i * 70 + 170, 0).Move(x, 0.04f));
            // They look to where the sun is: over the player's shoulder.
            bed.Toy((Face(petals, 0, -1).Paint(colours[i % colours.Length]) + Ball(0.1f).Scale(1, 1, 0.6f).Move(0, 0, -0.04f).Paint(colours[i % colours.Length] == Sun ? Cocoa : Sun)).Turn(35, -40, 0).Move(x, top));
        }
    }

    /// <summary>
    /// Starts and ends upright, so the loop has no jump. The two rows take 3.6 and 3 seconds and so
    /// meet in step only every 18.
    /// </summary>
    static void Bow(AnimationClip clip, string path, float seconds) =>
        clip.Turn(path, new(0, default), new(seconds * 0.35f, new(3, 0, 2.5f), Ease.InOutSine), new(seconds * 0.75f, new(-2, 0, -2), Ease.InOutSine), new(seconds, default, Ease.InOutSine));

    internal static Furnishing Kennel() => new Furnishing("garden-kennel").Looks(m =>
    {
        var front = Outline.Polygon(0.06f, new(-0.85f, 0), new(0.85f, 0), new(0.85f, 1.2f), new(0, 2), new(-0.85f, 1.2f));
        // The door is cut through the full depth of 1.9, and the dark board behind it closes the
        // hole so that it looks like an inside.
        m.Toy(Plate(front - (Outline.Circle(0.42f).Move(0, 0.78f) + Outline.Rectangle(0.84f, 0.8f).Move(0, 0.4f)), 1.9f, 0.05f).Move(0, 0.04f).Paint("FFD9A0") + Plate(Outline.Rectangle(1.2f, 1.5f), 0.1f, 0.02f).Move(0, 0.78f, 0.5f).Paint(Cocoa));
        // The slope of 43 degrees follows the gable, which rises 0.8 over 0.85. Change it with the
        // outline above.
        m.Toy((Box(1.42f, 0.16f, 2.3f, 0.07f).Turn(0, 0, -43).Move(0.52f, 1.7f)).Both().Paint("F0524F") + Box(0.34f, 0.2f, 2.36f, 0.08f).Move(0, 2.2f).Paint("FFFFFF"));
        m.Toy(Plate(Outline.Circle(0.13f).AtEach((-0.17f, 0), (0.17f, 0)) + Outline.Rectangle(0.34f, 0.13f), 0.06f, 0.025f).Move(0, 1.5f, -0.98f).Paint("FFFFFF"));
        // The profile goes out, up to the rim at 0.24 and back down to 0.12 at the axis, which
        // makes the bowl hollow.
        m.Toy(Lathe(0.04f, new(0, 0), new(0.42f, 0), new(0.34f, 0.24f), new(0.26f, 0.24f), new(0.22f, 0.12f), new(0, 0.12f)).Move(1.2f, 0, -0.6f).Paint(Sea) + Ball(0.2f).Scale(1, 0.5f, 1).Move(1.2f, 0.17f, -0.6f).Paint(Bark));
        m.Shade(Soft.Shade(Outline.Rectangle(1.9f, 2, 0.1f)).Move(0, 0.012f) + Soft.Shade(Outline.Circle(0.36f), 0.25f).Move(1.2f, 0.012f, -0.6f));
    });

    /// <summary>A string of them between two posts.</summary>
    internal static Furnishing Lanterns() => new Furnishing("garden-lanterns").Looks(m =>
        m.Toy((Capsule(0.08f, 5.3f).Move(2.75f, 2.6f) + Ball(0.15f).Move(2.75f, 5.3f)).Both().Paint("FFFFFF")))
        .Limb("string", new(0, 5.2f, 0), m =>
        {
            string[] colours = ["FF9A8C", "FFE08A", "8FE3C0", "9CCBFF", "FFB3D1"];
            // Nine points from −1 to 1 along the string, times 2.75 to reach the posts.
            m.Toy(Tube(0.025f, [.. Enumerable.Range(0, 9).Select(i => i / 4f - 1).Select(x => new Vector3(x * 2.75f, Sag(x), 0))]).Paint(Ink));
            foreach (var (i, colour) in colours.Index())
            {
                // Fits exactly five colours, from −0.8 to 0.8. A sixth would hang at 1.2, beyond
                // the post at 1.
                var x = (i - 2) * 0.4f;
                // Measured from the string above it, so all lanterns shade alike however low they
                // hang: about 0.77 of the pale tone at the bottom and 0.3 at the top.
                m.Glow(Ball(0.3f).Scale(1, 0.86f, 1).Move(x * 2.75f, Sag(x) - 0.38f).Paint(point => Color.Lerp(Color.Hex(colour), Color.Hex("FFFBE8"), 0.75f - (point.Y - Sag(x) + 0.62f) * 0.9f)));
                m.Toy((Cylinder(0.13f, 0.07f, 0.02f).Move(0, -0.11f) + Cylinder(0.11f, 0.07f, 0.02f).Move(0, -0.65f)).Move(x * 2.75f, Sag(x)).Paint(Wood));
                m.Light(Soft.Patch(Outline.Circle(0.24f), 0.5f, Color.Hex(colour).WithAlpha(0.22f)).Move(x * 2.75f, Sag(x) - 0.38f, -0.05f));
            }
        }, (clip, path) => clip.Turn(path, new(0, new(-5, 0, 0)), new(2, new(6, 0, 0), Ease.InOutSine), new(4, new(-5, 0, 0), Ease.InOutSine)));

    /// <summary>
    /// A parabola for the hanging string, where −1 and 1 are the posts: 0 there, −0.55 in the
    /// middle, −0.462 at 0.4. String and lanterns both use it and so stay together.
    /// </summary>
    static float Sag(float along) => (along * along - 1) * 0.55f;

    /// <summary>Its tail never rests.</summary>
    static Furnishing Dog() => new Furnishing("role_dog").Looks(m =>
    {
        m.Cloth(Turned(new(0, 0.02f), new(0.58f, 0.16f), new(0.6f, 0.6f), new(0.38f, 1.15f), new(0, 1.3f)).Printed("E3A567", (Outline.Ellipse(0.56f, 0.9f).Move(0, 0.62f), Cream)));
        m.Cloth((Capsule(0.15f, 0.85f).Turn(8, 0, 4).Move(0.22f, 0.44f, -0.46f)).Both().Paint("E3A567") + (Ball(0.18f).Scale(1, 0.66f, 1.3f).Move(0.22f, 0.12f, -0.58f)).Both().Paint(Cream) + (Ball(0.3f).Scale(0.8f, 0.9f, 1.3f).Move(0.46f, 0.26f, 0)).Both().Paint("E3A567"));
        // The collar lies around the neck at 1.12, close to the head's joint at 1.16, and covers
        // the seam between the still body and the moving head.
        m.Toy(Torus(0.42f, 0.08f).Move(0, 1.12f).Paint(Cherry) + Ball(0.1f).Move(0, 1, -0.46f).Paint(Sun));
        m.Shade(Soft.Shade(Outline.Circle(0.6f), 0.45f).Move(0, 0.012f));
    })
        .Limb("head", new(0, 1.16f, -0.04f), m =>
        {
            // The ball is centred 0.38 above the joint and is about 0.5 high from its centre, so
            // it dips 0.12 into the collar and no gap opens when the head tilts by 14 degrees.
            m.Cloth(Ball(0.54f).Scale(1.06f, 0.92f, 0.94f).Move(0, 0.38f).Printed("E3A567", (Outline.Ellipse(0.3f, 0.86f).Move(0, 0.5f), Cream), (Outline.Circle(0.065f).AtEach((-0.22f, 0.46f), (0.22f, 0.46f)), Ink)));
            m.Cloth(Ball(0.24f).Scale(1.25f, 0.85f, 0.9f).Move(0, 0.24f, -0.4f).Paint(Cream) + Ball(0.09f).Scale(1.2f, 0.8f, 0.8f).Move(0, 0.37f, -0.6f).Paint(Ink) + Ball(0.11f).Scale(0.9f, 1.3f, 0.5f).Move(0, 0.03f, -0.54f).Paint("FF8FA0"));
            m.Cloth((Ball(0.2f).Scale(0.6f, 1.8f, 1).Turn(0, 0, 16).Move(0.56f, 0.42f)).Both().Paint(Bark));
        }, (clip, path) => clip.Turn(path, new(0, default), new(1.2f, default), new(1.5f, new(0, 0, 14), Ease.OutBack), new(3.2f, new(0, 0, 14)), new(3.5f, default, Ease.InOutSine), new(5, new(0, -14, 0), Ease.InOutSine), new(6.4f, new(0, -14, 0)), new(7, default, Ease.InOutSine)))
        .Limb("tail", new(0, 0.34f, 0.5f), m => m.Cloth(Tube(0.11f, default, new(0, 0.2f, 0.34f), new(0, 0.62f, 0.42f)).Paint("E3A567")),
            (clip, path) => clip.Turn(path, new(0, new(0, 0, -28)), new(0.22f, new(0, 0, 28), Ease.InOutSine), new(0.44f, new(0, 0, -28), Ease.InOutSine)));
}
