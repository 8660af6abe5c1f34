/*
 * Lays out the floating island: a list of things with their places, and the ground they stand on.
 * AddIsland shows the ground and adds one empty anchor for each entry of Things, without calling
 * its Make; DecorationGarden makes the furnishings from the same list. The position in the list is
 * the slot number on both sides, so moving an entry changes its slot. Things builds a new array at
 * each read.
 */
using Content.Rooms;
using static Content.Boards.Hues;
using static Content.Rooms.Props;
using static Content.Solids;

namespace Content.Decoration;

/// <summary>An island in the sky, which players make a garden: the ground, and the place of each thing on it.</summary>
static class SkyGarden
{
    /// <summary>Each thing with its place; those nearer to the player have a smaller z.</summary>
    public static (Func<Furnishing> Make, Transform Place)[] Things =>
    [
        (Garden.Flowers, At(-2.3f, -9, 6)),
        (GardenThings.Mushrooms, At(5.3f, -6, -20)),
        (GardenThings.Campfire, At(-0.8f, -5.4f)),
        (Garden.Blanket, At(0.1f, -0.9f, 14, 0.9f)),

        (Garden.Tree, At(-4.9f, 5.8f)),
        (GardenThings.Tent, At(-5.6f, 1.3f, 26)),
        (GardenThings.Beehive, At(6.7f, -1.6f)),
        (Garden.Swing, At(4.2f, 6.2f, -18)),

        (Garden.Water, At(5.4f, 2, 8)),
        (GardenThings.Well, At(-5.9f, -2.7f, 24)),
        (Garden.Kennel, At(-4.7f, -6.4f, 30)),
        (Garden.Lanterns, At(-0.1f, 3.4f, 0, 0.92f)),

        (GardenThings.Arch, At(1.9f, -8.7f, -8)),
        (GardenThings.Windmill, At(-0.5f, 8.4f, 8, 1.2f)),
        (LivingRoom.Cat, At(3.3f, -3.7f, -30)),
        (GardenThings.Balloon, new Transform { _position = new(6.9f, 5.1f, 9.5f) }),
    ];

    /// <summary>The bare island with an anchor for each thing.</summary>
    public static (SceneObject Island, Transform[] Slots) AddIsland(this SceneObject parent)
    {
        var island = parent.AddChild("island");
        Ground().ShowOn(island.AddChild("ground"), throwsShadow: false);
        // Anchors are named from 1, and the returned array keeps the list's order, so slot n is at
        // index n - 1.
        return (island, [.. Things.Select((thing, i) => island.AddChild($"place {i + 1}", thing.Place).Transform)]);
    }

    /// <summary>
    /// Takes x and z and puts the thing on the ground at y = 0, with turn in degrees about the
    /// upright axis. What floats, like the balloon at a height of 5.1, needs a Transform of its
    /// own.
    /// </summary>
    static Transform At(float x, float z, float turn = 0, float size = 1) =>
        new() { _position = new(x, 0, z), _rotation = Angles.FromEuler(0, turn, 0), _scale = new(size) };

    static Model Ground()
    {
        const float Thick = 0.9f;
        var shore = Outline.Curve(72, share =>
        {
            var (sin, cos) = MathF.SinCos(share * MathF.Tau);
            // The waves fit 5 and 8 whole times into the circle, so the shore closes without a
            // step; a broken number would leave a notch. Together they change the radius by at
            // most 4.5 percent. At share 0 the wave is 1 + 0.025 * sin 1 = 1.021, and x is 8.47.
            var wave = 1 + 0.025f * MathF.Sin(share * MathF.Tau * 5 + 1) + 0.02f * MathF.Sin(share * MathF.Tau * 8);
            return new(cos * 8.3f * wave, sin * 11 * wave);
        });
        var ground = new Model();
        // Lowered by half its thickness, so that its upper face is at 0, where the anchors are.
        ground.Toy(Plate(shore, Thick, 0.3f).FaceUp().Move(0, -Thick / 2).Paint("6FCB62"));
        ground.Cloth(Flat(shore.Grow(-0.55f), 0.004f).Paint("86D96F") + Flat(shore.Grow(-1.7f), 0.007f).Paint("93E077"));
        // Earth and rock, ever smaller.
        (float Size, float Depth, float Height, string Colour)[] layers = [(0.95f, 1.5f, 1.5f, "C08557"), (0.78f, 2.7f, 1.5f, "A9714A"), (0.55f, 3.9f, 1.6f, "94614A"), (0.3f, 5.1f, 1.6f, "7F5344")];
        // Neighbouring layers must overlap, or sky would show between them: the first reaches from
        // -0.75 to -2.25, into both the ground, which ends at -0.9, and the second, which starts
        // at -1.95.
        foreach (var (size, depth, height, colour) in layers)
            ground.Toy(Plate(shore.Scale(size), height, 0.4f).FaceUp().Move(0, -depth).Paint(colour));
        // A way from the shore to the middle.
        (float X, float Z, float Size)[] stones = [(2.1f, -9.9f, 0.5f), (1.9f, -8.6f, 0.46f), (1.9f, -7.3f, 0.5f), (1.7f, -6, 0.46f), (1.4f, -4.7f, 0.5f)];
        ground.Toy(Shape.Join(stones.Select(stone => Cylinder(stone.Size, 0.1f, 0.04f).Scale(1.15f, 1, 0.85f).Move(stone.X, 0.04f, stone.Z))).Paint("EFE8DA"));
        (float X, float Z)[] tufts = [(-7, -1.6f), (-6.4f, 3), (7.3f, 3.6f), (-2.3f, -2.9f), (5.2f, -8), (-6.2f, -6.3f), (2.2f, 2.2f), (-2.6f, 6)];
        // Four blades a quarter turn apart make a tuft, and i * 25 turns each tuft a little
        // further, so that they don't look alike.
        ground.Toy(Shape.Join(tufts.SelectMany((tuft, i) => Enumerable.Range(0, 4).Select(blade => Frond(0.55f, 0.2f, 0.4f, blade % 2 == 0 ? Leaf : Forest).Turn(-50, blade * 90 + i * 25, 0).Move(tuft.X, 0, tuft.Z)))));
        return ground;
    }
}
