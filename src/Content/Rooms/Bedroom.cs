/*
 * Furnishes the bedroom: Plan sets the shell and places what the other methods build. Each of
 * those returns a Furnishing made of still shapes sorted by surface, with its shadow among them.
 * Only the stars in the window and the rabbit's head are limbs with a clip. Heights are written
 * out as numbers, so things that rest on one another depend on each other's sizes.
 */
using static Content.Boards.Hues;
using static Content.Rooms.Props;
using static Content.Solids;

namespace Content.Rooms;

/// <summary>It's evening, and the lights are on.</summary>
static class Bedroom
{
    const float Wall = Shell.Reach;
    const string Dusk = "8E7BE0";

    /// <summary>
    /// Shelves hang on the back wall, so they need no turn, while the window on the right wall is
    /// turned by 90. Armchair and rabbit stand at odd angles, and their shadows turn with them.
    /// </summary>
    public static RoomPlan Plan() => new("room-bedroom", Shell.Room(Shell.Boards("D9B596", "D0AA8B", "E0BEA0", "D4B092"), ["BBAAF2", "C7B8F6"], "F6F0FF"),
        Bed().At(-1.6f, 2.35f),
        Rug().At(-0.6f, -0.6f),
        Window().Hang(Wall, 3.5f, 1.6f, 90),
        Wardrobe().At(3.75f, -2.6f, 90),
        Lamp().At(1.6f, 3.8f),
        Shelves().Hang(-1.4f, 4.2f, Wall),
        Armchair().At(3.1f, 0.75f, 68),
        Rabbit().At(2.2f, -3.2f, 50));

    static Furnishing Bed() => new Furnishing("bedroom-bed").Looks(m =>
    {
        // The high end stands at positive z, towards the back wall, and the low end faces the
        // room.
        m.Toy((Plate(Outline.Rectangle(3.5f, 2.1f, 0.5f), 0.3f, 0.12f).Move(0, 1.15f, 1.95f) + Plate(Outline.Rectangle(3.4f, 1, 0.3f), 0.26f, 0.1f).Move(0, 0.62f, -1.95f) + Box(3.2f, 0.4f, 4, 0.1f).Move(0, 0.45f)).Paint(Wood));
        // The front of the low end is at -2.08. The heart, 0.1 thick and centred at -2.1, is half
        // sunk in it, so no gap shows behind it.
        m.Toy(Plate(Outline.Heart(0.8f), 0.1f, 0.04f).Move(0, 0.65f, -2.1f).Paint(Cream));
        m.Cloth(Box(3.14f, 0.5f, 3.8f, 0.22f).Move(0, 0.8f).Paint("FFFFFF"));
        // The blanket, turned back at its upper end.
        m.Cloth(Box(3.36f, 0.56f, 2.7f, 0.26f).Move(0, 0.88f, -0.5f).Paint(Dusk) + Box(3.4f, 0.6f, 0.55f, 0.24f).Move(0, 0.9f, 0.72f).Paint("D9CFFF"));
        (float X, float Z, float Size)[] stars = [(-1.1f, -0.3f, 1), (-0.2f, -1.1f, 0.8f), (0.7f, -0.4f, 1.1f), (1.2f, -1.3f, 0.8f), (-1, -1.45f, 0.7f), (0.2f, 0.15f, 0.7f)];
        // The blanket's top is at 0.88 + 0.28 = 1.16, and the stars lie 0.01 above it. From z =
        // 0.445 on, the turned-back part rises to 1.2 and would cover a star.
        m.Cloth(Shape.Join(stars.Select(star => Flat(Outline.Star(5, 0.17f * star.Size, 0.09f * star.Size), 1.17f).Move(star.X, 0, star.Z))).Paint(Lemon));
        m.Cloth((Cushion(1.35f, 0.5f, 0.85f).Turn(-24, 0, 0).Move(0.78f, 1.28f, 1.42f)).Both().Paint("FFFFFF") + Cushion(0.8f, 0.36f, 0.6f).Turn(-32, 8, 0).Move(0, 1.42f, 1.05f).Paint(Rose));
        m.Shade(Soft.Shade(Outline.Rectangle(3.7f, 4.2f, 0.4f)).Move(0, 0.012f));
    });

    static Furnishing Rug() => new Furnishing("bedroom-rug").Looks(m =>
    {
        // Twelve circles of radius 0.62 sit about 1.11 apart on the rim, less than their width of
        // 1.24, so the cloud has a closed, wavy edge.
        var cloud = Outline.Circle(2.15f) + Outline.Circle(0.62f).AtEach(Round(12, 2.15f));
        m.Cloth(Plate(cloud, 0.14f, 0.06f).FaceUp().Move(0, 0.05f).Paint("FFFFFF") + Flat(cloud.Scale(0.8f), 0.13f).Paint("FFD3E4"));
        m.Shade(Soft.Shade(cloud, 0.25f, 0.3f).Move(0, 0.01f));
    });

    static Furnishing Window() => Windows.Make("bedroom-window", "FFFFFF", "F58FB4", "FFB4CF", view =>
    {
        view.Glow(Windows.Sky("3A3B96", "9C6FD6"));
        // The moon is a disc with a slightly smaller one cut out, shifted to the left and up,
        // which leaves a sickle at the lower right.
        view.Glow(Windows.Behind(Outline.Circle(0.36f).Move(0.55f, 0.68f) - Outline.Circle(0.32f).Move(0.38f, 0.78f), 1).Paint("FFF1B8"));
        // The darker hill has the higher layer and stands in front. The moon can share layer 1
        // with the other hill, as they don't touch: one ends at 0.32, the other at -0.7.
        view.Glow(Windows.Behind(Outline.Ellipse(2.8f, 1).Move(-0.6f, -1.2f), 1).Paint("5E51B8") + Windows.Behind(Outline.Ellipse(2.2f, 0.8f).Move(1, -1.2f), 2).Paint("4B4299"));
    })
        .Limb("stars", default, m => m.Glow(Windows.Behind(Outline.Star(4, 0.09f, 0.035f).AtEach((-0.75f, 0.85f), (-0.25f, 0.45f), (-0.9f, 0.1f)), 3).Paint("FFF7D6")), (clip, path) => Twinkle(clip, path, 0))
        .Limb("other-stars", default, m => m.Glow(Windows.Behind(Outline.Star(4, 0.07f, 0.03f).AtEach((0.1f, 0.95f), (0.85f, 0), (-0.45f, -0.1f), (0.25f, 0.3f)), 3).Paint("FFF7D6")), (clip, path) => Twinkle(clip, path, 1.3f));

    /// <summary>
    /// The stars go out for 0.2 s in each run of 4.6 s. With late at 0 that is from 1.4 to 1.6 s,
    /// with 1.3 from 2.7 to 2.9 s, so the two groups don't blink together. A late of 3 or more
    /// would put keys past the end.
    /// </summary>
    static void Twinkle(AnimationClip clip, string path, float late) =>
        clip.Show(path, new(0, true), new(late + 1.4f, false), new(late + 1.6f, true), new(4.6f, true));

    static Furnishing Wardrobe() => new Furnishing("bedroom-wardrobe").Looks(m =>
    {
        m.Toy(Box(2.7f, 4.3f, 1.2f, 0.16f).Move(0, 2.3f).Paint("7CCFC4") + Box(2.9f, 0.2f, 1.36f, 0.08f).Move(0, 4.5f).Paint("FFFFFF") + Box(2.8f, 0.24f, 1.3f, 0.08f).Move(0, 0.2f).Paint("FFFFFF"));
        // Each door starts 0.64 - 0.57 = 0.07 from the middle, which leaves a gap of 0.14 between
        // the two.
        m.Toy((Plate(Outline.Rectangle(1.14f, 3.7f, 0.12f), 0.12f, 0.05f).Move(0.64f, 2.4f, -0.62f)).Both().Paint("93DCD2"));
        // Taking a smaller rectangle from a larger one leaves a frame 0.06 wide. It stands out a
        // little from the door, whose front is at -0.68.
        m.Toy((Plate(Outline.Rectangle(0.8f, 2, 0.4f) - Outline.Rectangle(0.68f, 1.88f, 0.34f), 0.05f, 0.02f).Move(0.64f, 2.9f, -0.69f)).Both().Paint("FFFFFF") + Ball(0.085f).Move(0.16f, 2, -0.74f).Both().Paint(Sun));
        // What didn't fit in.
        m.Cloth(Box(1.1f, 0.5f, 0.8f, 0.1f).Move(-0.55f, 4.84f).Paint(Coral) + Box(1.14f, 0.12f, 0.84f, 0.05f).Move(-0.55f, 5.1f).Paint(Cherry));
        // The ball rests on the top board, which ends at 4.6: its centre is at 5 and its half
        // height is 0.42 * 0.94, about 0.395.
        m.Cloth(Ball(0.42f).Scale(1, 0.94f, 1).Move(0.65f, 5).Printed(Sea, (Outline.Rectangle(0.9f, 0.16f), "FFFFFF")));
        m.Shade(Soft.Shade(Outline.Rectangle(2.8f, 1.2f, 0.3f)).Move(0, 0.012f));
    });

    static Furnishing Lamp() => new Furnishing("bedroom-lamp").Looks(m =>
    {
        // A small table, and the moon on it.
        m.Toy(Box(1.1f, 0.12f, 1, 0.05f).Move(0, 1.28f).Paint(Wood) + Box(1, 0.42f, 0.9f, 0.06f).Move(0, 1).Paint("E8B078") + Ball(0.06f).Move(0, 1, -0.48f).Paint(Cream));
        m.Toy(Shape.Join(from x in new[] { -0.4f, 0.4f } from z in new[] { -0.34f, 0.34f } select Cone(0.05f, 0.07f, 0.85f, 0.02f).Move(x, 0.42f, z)).Paint(Bark));
        m.Toy(Cylinder(0.24f, 0.08f, 0.03f).Move(0.1f, 1.38f).Paint("FFFFFF") + Books(0.5f, (0.14f, 0.5f, Cherry)).Turn(0, 0, 90).Move(0.1f, 1.34f, 0));
        m.Glow(Ball(0.42f).Smiling("FFE9A8", 0, 0, 0.5f).Turn(0, 45, 0).Move(0.1f, 1.82f));
        // This patch stands upright behind the moon, at z = 3.8 + 0.68 = 4.48 in the room. It is
        // tied to the lamp's place in Plan, so check it when the lamp is moved.
        var pool = Soft.Patch(Outline.Circle(0.9f), 1.8f, Color.Hex("FFB45C").WithAlpha(0.34f));
        // The second, fainter patch lies on the floor at 0.02, above the shadow at 0.012.
        m.Light(pool.Move(0.1f, 1.9f, 0.68f) + Soft.Patch(Outline.Circle(0.5f), 0.5f, Color.Hex("FFD27A").WithAlpha(0.2f)).FaceUp().Move(0, 0.02f));
        m.Shade(Soft.Shade(Outline.Rectangle(1.1f, 1, 0.2f), 0.5f).Move(0, 0.012f));
    });

    static Furnishing Shelves() => new Furnishing("bedroom-shelves").Looks(m =>
    {
        // The origin is on the wall, and the boards reach out to negative z. Their tops are at
        // 0.07 and 1.27, the heights at which the things below are placed.
        m.Toy((Box(3, 0.14f, 0.62f, 0.05f).Move(0, 0, -0.33f) + Box(2, 0.14f, 0.62f, 0.05f).Move(0.5f, 1.2f, -0.33f)).Paint(Wood));
        m.Toy(Books(0.44f, (0.16f, 0.8f, Cherry), (0.13f, 0.7f, Sun), (0.18f, 0.84f, Sea), (0.13f, 0.66f, Mint), (0.15f, 0.76f, Coral)).Move(-1.35f, 0.07f, -0.33f));
        m.Toy(Books(0.44f, (0.14f, 0.62f, Violet), (0.16f, 0.74f, Tangerine), (0.13f, 0.68f, Leaf)).Move(0.9f, 1.27f, -0.33f));
        // The fins are mirrored while the rocket still stands at the origin, and Move then takes
        // it up as one. Mirrored after the move, they would be set about the middle of the shelf,
        // which happens to be x = 0 here.
        m.Toy((Turned(new(0, 0.1f), new(0.16f, 0.18f), new(0.17f, 0.55f), new(0.1f, 0.72f), new(0, 0.74f)).Printed("FFFFFF", (Outline.Circle(0.08f).Move(0, 0.48f), Sea))
            + Turned(new(0, 0.66f), new(0.13f, 0.68f), new(0.06f, 0.88f), new(0, 0.94f)).Paint(Cherry) + (Plate(Outline.Polygon(0.02f, new(0, 0), new(0.16f, -0.12f), new(0.12f, 0.24f)), 0.05f, 0.02f).Move(0.12f, 0.14f)).Both().Paint(Tangerine)).Move(0, 1.27f, -0.33f));
        // Steps of 80 degrees meet no direction twice in nine fronds: after a full round they fall
        // between the earlier ones, 40 degrees apart.
        m.Toy(Pot(0.2f, 0.3f, "FFFFFF", "FFFFFF").Move(0.5f, 0.07f, -0.33f) + Shape.Join(Enumerable.Range(0, 9).Select(i => Frond(0.6f, 0.26f, 0.9f, i % 2 == 0 ? Leaf : Forest).Turn(-40 + i % 3 * 15, i * 80, 0))).Move(0.5f, 0.38f, -0.33f));
        m.Shade(Soft.WallShade(Outline.Rectangle(3, 0.3f, 0.1f), 0.35f).Move(0.05f, -0.14f, -0.012f) + Soft.WallShade(Outline.Rectangle(2, 0.3f, 0.1f), 0.35f).Move(0.55f, 1.06f, -0.012f));
    });

    static Furnishing Armchair() => new Furnishing("bedroom-armchair").Looks(m =>
    {
        m.Toy(Shape.Join(from x in new[] { -0.6f, 0.6f } from z in new[] { -0.5f, 0.5f } select Cone(0.07f, 0.1f, 0.34f, 0.03f).Move(x, 0.17f, z)).Paint(Bark));
        // Both belongs to the last box alone, the armrest; seat and back are made once.
        m.Cloth((Box(1.7f, 0.5f, 1.5f, 0.2f).Move(0, 0.56f) + Box(1.6f, 1.7f, 0.5f, 0.25f).Turn(-8, 0, 0).Move(0, 1.3f, 0.6f) + Box(0.42f, 0.72f, 1.4f, 0.2f).Move(0.78f, 0.88f).Both()).Paint("F58FB4"));
        // The armrests leave 2 * (0.78 - 0.21) = 1.14 between them, just the width of this seat
        // cushion.
        m.Cloth(Box(1.14f, 0.34f, 1.15f, 0.16f).Move(0, 0.92f, -0.12f).Paint("FFB4CF") + Cushion(0.7f, 0.32f, 0.7f).FacePlayer().Turn(-18, 0, 8).Move(0, 1.38f, 0.2f).Paint(Lemon));
        m.Shade(Soft.Shade(Outline.Rectangle(1.8f, 1.5f, 0.4f), 0.5f).Move(0, 0.012f));
    });

    /// <summary>It looks around before it goes to sleep.</summary>
    static Furnishing Rabbit() => new Furnishing("role_rabbit").Looks(m =>
    {
        m.Cloth(Turned(new(0, 0.02f), new(0.6f, 0.14f), new(0.62f, 0.6f), new(0.36f, 1.15f), new(0, 1.3f)).Printed("FFFFFF", (Outline.Ellipse(0.6f, 0.75f).Move(0, 0.5f), "FFE3EE")));
        m.Cloth((Ball(0.24f).Scale(0.9f, 0.6f, 1.4f).Move(0.32f, 0.14f, -0.42f) + Ball(0.16f).Scale(0.8f, 1.4f, 0.8f).Turn(20, 0, 24).Move(0.42f, 0.78f, -0.3f)).Both().Paint("FFFFFF"));
        m.Cloth(Ball(0.2f).Move(0, 0.3f, 0.6f).Paint("FFFFFF"));
        m.Shade(Soft.Shade(Outline.Circle(0.55f), 0.45f).Move(0, 0.012f));
    }).Limb("head", new(0, 1.15f, -0.04f), m =>
    {
        // One ear serves for both sides, each tilted about its own middle before it is moved to
        // its place. The head rests for 2 s, turns 16 degrees to one side until 4 s, then 12 to
        // the other, and is back at 6.4 s with a pause until 8.
        var ear = Plate(Outline.Ellipse(0.3f, 1), 0.14f, 0.06f).Printed("FFFFFF", (Outline.Ellipse(0.16f, 0.74f), Rose));
        m.Cloth((ear.Turn(0, 0, -10).Move(0.2f, 1.05f) + ear.Turn(0, 0, 16).Move(-0.24f, 1.02f)));
        m.Cloth(Ball(0.52f).Scale(1.08f, 0.92f, 0.94f).Move(0, 0.32f).Smiling("FFFFFF", 0, 0.3f, 0.62f));
    }, (clip, path) => clip.Turn(path, new(0, default), new(2, default), new(2.5f, new(0, 16, 4), Ease.InOutSine), new(4, new(0, 16, 4)), new(4.5f, new(0, -12, -3), Ease.InOutSine), new(5.8f, new(0, -12, -3)), new(6.4f, default, Ease.InOutSine), new(8, default)));
}
