/*
 * Builds one screw puzzle per plant, each method filling a new BoardPlan and returning it. Parts
 * go in from the outside inwards, and Layer() closes the group added so far, so moving a part
 * across that call changes its group. A part gets either Hang or Screws, not both. Rings of shells
 * must fill the circle: the angle given to Shell times the count given to Around is 360. All but
 * Flower end in Again, which pairs colours of the plan with others.
 */
using Game;
using static Content.Boards.Hues;
using static Content.Boards.Places;

namespace Content.Boards.Toys;

internal static class Garden
{
    /// <summary>Each tap picks a petal. What is left then is held from behind, and teaches to turn the board.</summary>
    public static BoardPlan Flower()
    {
        var flower = new BoardPlan("flower", Red, Blue);
        flower.Solid(Solids.Ball(0.95f).Scale(1, 1, 0.4f), Sun).At(0, 1.15f, -0.55f).Eyes(0, 0.26f, 0.5f)
            .Print(Outline.Arc(0.52f, 0.09f, 222, 318), Ink).Print(Outline.Ellipse(0.24f, 0.17f).Move(0.66f, -0.08f).Both(), Coral)
            .With(Solids.Cylinder(0.82f, 0.56f, 0.1f).FacePlayer().Move(0, 0, 0.4f), Sun).Hang(0);
        for (var i = 0; i < 5; i++)
        {
            var (x, y) = Ring(5, 1.55f)[i];
            // Petals turn in the same 72 degree steps as the ring, around the middle's height of
            // 1.15. Petals 0, 2 and 4 are Rose at depth 0, while 1 and 3 are Coral at 0.04. As the
            // count is odd, petals 4 and 0 are neighbours that share colour and depth.
            flower.Solid(Solids.Ball(1).Scale(0.8f, 0.97f, 0.22f), i % 2 == 0 ? Rose : Coral).Turn(0, 0, 72 * i).At(x, 1.15f + y, i % 2 * 0.04f).Hang(0.1f);
        }
        flower.Layer();
        flower.Solid(Solids.Capsule(0.22f, 3.4f), Leaf).At(0, -0.5f, 0.35f).Hang(Side.Back, 0);
        flower.Solid(Solids.Ball(1).Scale(0.85f, 0.4f, 0.16f), Forest).Turn(0, 0, 26).At(0.98f, -1.5f, 0.3f).Hang(Side.Back, 0);
        flower.Solid(Pot(), Tangerine).At(0, -2.85f, 0.35f).Hang(Side.Back, 0.36f);
        return flower;
    }

    public static BoardPlan Mushroom()
    {
        var mushroom = new BoardPlan("mushroom", Blue, Yellow, Green, Purple, Pink);
        var dots = Outline.Circle(0.3f).Move(-0.42f, 1.25f) + Outline.Circle(0.2f).Move(0.35f, 1.62f) + Outline.Circle(0.16f).Move(0.05f, 0.75f);
        foreach (var side in Around(5))
        {
            // Shell points are radius and height, here from the rim at (2.3, 0.1) up to the crown
            // at (0.15, 2.2). Another number of slices needs another angle than 72, or the cap
            // gapes or overlaps.
            var slice = mushroom.Shell(72, Cherry, new(2.3f, 0.1f), new(2.2f, 0.9f), new(1.4f, 1.85f), new(0.15f, 2.2f)).Around(side).Print(dots, Snow).Screws((0.65f, 0.5f), (-0.65f, 0.5f));
            if (side == 0)
                slice.Present(ERewardType.kGold, 10, Side.Front, 0.1f, 1.5f);
        }
        mushroom.Layer();
        // This disc closes the cap from below. Its screws at radius 1.45 lie between the stem,
        // 1.22 at its widest, and the disc's edge at 1.85.
        mushroom.Solid(Solids.Cylinder(1.85f, 0.24f, 0.1f), Sand).At(0, 0.02f).Screws(Side.Bottom, Ring(3, 1.45f));
        foreach (var side in Around(4))
        {
            var stem = mushroom.Shell(90, Cream, new(0.14f, -2.62f), new(0.85f, -2.6f), new(1.22f, -2.35f), new(1.05f, -1.5f), new(0.95f, -0.4f)).Around(side);
            if (side == 0)
                stem.Smile(0, -1.3f, 0.95f).Screws((0, -0.7f), (0, -2.15f));
            else
                stem.Screws((0, -1), (0, -2.1f));
        }
        return mushroom.Again((Cherry, Wood), (Snow, Cream));
    }

    public static BoardPlan Fir()
    {
        var fir = new BoardPlan("fir", Red, Yellow, Blue, Pink, White, Purple);
        fir.Plate(Outline.Star(5, 0.75f, 0.42f, 0.08f), Sun, 0.4f).At(0, 3.03f).Hang(0.05f).Bursts(LevelEffects.Snow);
        (float Wide, float Low)[] skirts = [(1.3f, 1.1f), (1.8f, -0.2f), (2.25f, -1.6f)];
        for (var i = 0; i < 3; i++)
        {
            var (wide, low) = skirts[i];
            // Each tier starts 45 degrees further round, so the seams of the middle tier fall
            // halfway across the panels above and below it.
            foreach (var side in Around(4, i * 45))
            {
                // The panel grows from its rim alone: (1.8, -0.2) gives a top at height 1.05, just
                // under the next rim at 1.1. Changing Low in skirts can therefore make tiers
                // collide.
                var skirt = fir.Shell(90, i % 2 == 0 ? Leaf : Forest, new(wide, low), new(wide * 0.62f, low + 0.62f), new(0.25f, low + 1.25f)).Around(side);
                if (i == 0)
                    skirt.Hang(0.1f);
                else
                    skirt.Screws(Sides(i * 0.35f + 0.35f, low + 0.32f));
            }
        }
        fir.Layer();
        fir.Solid(Solids.Cylinder(0.42f, 4.6f), Bark).At(0, -0.65f).Screws((0, -1.8f), (0, 0)).Screws(Side.Back, (0, -1.8f), (0, 0), (0, 1.2f)).Screws(Side.Left, (0, 1.2f));
        return fir.Again((Leaf, Mint), (Forest, Leaf), (Sun, Coral));
    }

    public static BoardPlan Cactus()
    {
        var cactus = new BoardPlan("cactus", Red, Blue, Yellow, Purple, Pink);
        var petals = Solids.Ball(0.3f).Scale(0.8f, 1, 0.5f).Move(0, 0.36f).Repeat(5, petal => petal.Turn(0, 0, 72));
        cactus.Solid(Solids.Ball(0.3f), Sun).At(0, 2.98f).With(petals, Rose).Hang(0);
        foreach (var way in new[] { 1, -1 })
        {
            var low = way > 0 ? 0.35f : -0.35f;
            // The arm has no At, so its points are board coordinates, mirrored by way. The back
            // screw has its sign flipped because x runs the other way when seen from behind;
            // otherwise it would miss the arm.
            cactus.Solid(Solids.Tube(0.36f, new(1.25f * way, low, 0), new(1.75f * way, low + 0.08f, 0), new(1.95f * way, low + 0.5f, 0), new(1.95f * way, low + 1.15f, 0)), Forest).Screws((1.7f * way, low + 0.1f), (1.95f * way, low + 1)).Screws(Side.Back, (-1.95f * way, low + 0.8f));
        }
        cactus.Layer();
        var prickles = Outline.Line(0.06f, new(-0.09f, 0.08f), new(0, 0), new(0.09f, 0.08f)).AtEach((-0.35f, 1.5f), (0.35f, 1.15f), (-0.45f, 0.75f), (0.4f, 0.2f), (-0.4f, -0.45f), (0.45f, -0.8f), (0, 1.9f));
        foreach (var side in Around(3))
        {
            var part = cactus.Shell(120, Leaf, new(0.82f, -1.45f), new(0.98f, -0.4f), new(0.98f, 0.9f), new(0.75f, 1.8f), new(0.15f, 2.3f)).Around(side);
            if (side == 0)
                part.Smile(0, 0.75f, 1.1f).Screws((0, 1.5f), (0, -0.1f), (0, -1));
            else
                part.Print(prickles, Cream).Screws((0, 1.35f), (0, 0.45f), (0, -0.6f));
        }
        // Scaling lifts the rim of the pot to heights 0.27 to 0.81, so screws at 0.52 sit in the
        // rim on both faces.
        cactus.Solid(Pot().Scale(1.5f, 1.35f, 1.5f), Tangerine).At(0, -2.4f).Print(Outline.Rectangle(4, 0.16f).Move(0, -0.3f), Cream).Print(Side.Back, Outline.Rectangle(4, 0.16f).Move(0, -0.3f), Cream).Screws(Sides(0.75f, 0.52f)).Screws(Side.Back, Sides(0.75f, 0.52f));
        cactus.Layer();
        cactus.Solid(Solids.Cylinder(0.5f, 3, 0.2f), Mint).At(0, 0.3f).Smile(0, 0.15f, 0.65f).Screws((0, 0.8f), (0, -0.5f)).Screws(Side.Back, (0, 0.2f)).Screws(Side.Left, (0, 0));
        // Cream is both a replacement and a colour to replace. The pot and its bands stay apart
        // only if each colour is swapped once; swapped in turn, Tangerine would pass through Cream
        // to Coral as well.
        return cactus.Again((Leaf, Mint), (Forest, Leaf), (Tangerine, Cream), (Cream, Coral), (Rose, Sun), (Sun, Coral));
    }

    /// <summary>A candle burns in it.</summary>
    public static BoardPlan Pumpkin()
    {
        var pumpkin = new BoardPlan("pumpkin", Red, Blue, Green, Yellow, White, Purple, Pink) { LateBox = 0.33f };
        pumpkin.Solid(Solids.Lathe(0.06f, new(0, -0.75f), new(0.72f, -0.75f), new(0.34f, 0.3f), new(0.08f, 1.05f), new(0, 1.05f)), Violet).At(0.05f, 2.35f).With(Solids.Cylinder(0.74f, 0.26f, 0.05f).Move(0, -0.58f), Sun).Hang(0).Bursts(LevelEffects.Stars);
        pumpkin.Solid(Solids.Cylinder(1.45f, 0.3f, 0.12f), Violet).At(0, 1.42f).Screws(Side.Top, Ring(3, 1.1f, 30));
        pumpkin.Layer();
        var eyes = Outline.Polygon(0.07f, new(0.18f, 0), new(0.72f, 0), new(0.45f, 0.5f)).Both();
        // The two squares cut teeth: one notches the upper edge at -0.02, the other the lower edge
        // at -0.3.
        var mouth = Outline.Polygon(0.06f, new(-0.85f, 0.12f), new(-0.45f, -0.3f), new(0.45f, -0.3f), new(0.85f, 0.12f), new(0.4f, -0.02f), new(-0.4f, -0.02f)) - Outline.Square(0.18f).AtEach((-0.2f, -0.02f), (0.25f, -0.3f));
        var ribs = Outline.Line(0.06f, new(0.85f, 0.9f), new(1.2f, -0.5f), new(0.9f, -1.8f)).Both();
        foreach (var side in Around(4))
        {
            var part = pumpkin.Shell(90, Tangerine, new(0.14f, -2.02f), new(0.75f, -1.94f), new(1.7f, -1.6f), new(2.2f, -0.5f), new(1.9f, 0.65f), new(0.75f, 1.12f)).Around(side);
            if (side == 0)
                part.Print(eyes.Scale(1.35f).Move(0, -0.35f), Ink).Print(mouth.Scale(1.45f).Move(0, -0.85f), Ink).Screws(Sides(0.55f, 0.65f)).Screws((0, -1.6f));
            else
                part.Print(ribs, Coral).Screws((0, 0.55f), (0, -0.4f), (0, -1.35f)).Ice(1);
        }
        pumpkin.Layer();
        pumpkin.Solid(Solids.Cylinder(1.3f, 0.25f, 0.1f), Bark).At(0, -1.72f).Screws(Side.Top, Ring(3, 0.95f));
        // The flame's points count from the candle's centre. It starts at 0.85, just over the
        // candle's top at 0.8.
        pumpkin.Solid(Solids.Cylinder(0.5f, 1.6f, 0.12f), Cream).At(0, -0.75f).With(Solids.Turned(new(0, 0.85f), new(0.2f, 1.05f), new(0.12f, 1.35f), new(0, 1.6f)), Tangerine).Screws((0, 0.3f)).Screws(Side.Back, (0, 0.3f));
        return pumpkin.Again((Tangerine, Cream), (Coral, Sand), (Violet, Berry));
    }

    /// <summary>It wears sunglasses.</summary>
    public static BoardPlan Pineapple()
    {
        var pineapple = new BoardPlan("pineapple", Red, Blue, Pink, White, Purple, Green, Cyan) { LateBox = 0.33f };
        var glass = Outline.Rectangle(1.05f, 0.74f, 0.28f).Move(0.66f, 0).Both();
        // The bridge reaches 0.25 to each side and the lenses begin at 0.135, so they overlap and
        // form one plate.
        pineapple.Plate(glass + Outline.Rectangle(0.5f, 0.16f).Move(0, 0.14f), Ink, 0.2f).At(0, -0.55f, -1.85f).Sticker(Outline.Line(0.09f, new(-0.1f, -0.1f), new(0.1f, 0.12f)).AtEach((0.6f, 0), (-0.5f, 0)), Snow, 0.04f).Hang(0.05f);
        var leaf = Solids.Turned(new(0, -0.85f), new(0.34f, -0.25f), new(0.22f, 0.45f), new(0, 1)).Scale(1, 1, 0.52f);
        // Of the angles 0, 72, 144, 216 and 288, the test picks 0, 144 and 288 for Leaf.
        foreach (var side in Around(5))
            pineapple.Solid(leaf, side % 144 == 0 ? Leaf : Forest).Turn(-20, 0, 0).At(0, 1.75f, -0.72f).Around(side).Hang(0);
        pineapple.Solid(leaf.Scale(1.2f) + leaf.Scale(1.2f).Turn(0, 90, 0), Leaf).At(0, 2.15f).Hang(0.2f);
        pineapple.Layer();
        // Two sets of slanted strips cross into a net, and the intersection trims them to heights
        // -3 to 1.1.
        var net = (Outline.Rectangle(0.07f, 9).AtEach(Row(15, 0.5f)).Turn(40) + Outline.Rectangle(0.07f, 9).AtEach(Row(15, 0.5f)).Turn(-40)).Move(0, -1.2f) & Outline.Rectangle(2.4f, 4.1f).Move(0, -0.95f);
        foreach (var side in Around(4))
        {
            var part = pineapple.Shell(90, Sun, new(0.14f, -3.12f), new(0.75f, -2.98f), new(1.42f, -2.35f), new(1.6f, -1.3f), new(1.35f, 0), new(0.65f, 0.75f), new(0.14f, 0.95f)).Around(side).Print(net, Tangerine);
            if (side == 0)
                part.Print(Outline.Arc(0.3f, 0.1f, 200, 340).Move(0, -1.25f), Ink).Screws((0, 0.25f), (0, -2.2f));
            else
                part.Screws((0, 0), (0, -1.1f), (0, -2.2f)).Ice(1);
        }
        pineapple.Layer();
        pineapple.Solid(Solids.Cylinder(0.7f, 2.9f, 0.2f), Lemon).At(0, -1.15f).Smile(0, 0.1f, 0.8f).Screws((0, 0.8f), (0, -0.6f)).Screws(Side.Back, (0, 0.4f));
        return pineapple.Again((Sun, Mint), (Tangerine, Leaf), (Leaf, Forest));
    }

    /// <summary>
    /// The profile starts and ends at radius 0, which closes the pot above and below. The step from
    /// 0.8 to 0.98 at height 0.2 makes the rim.
    /// </summary>
    static Shape Pot() => Solids.Lathe(0.08f, new(0, -0.65f), new(0.62f, -0.65f), new(0.8f, 0.2f), new(0.98f, 0.2f), new(0.98f, 0.6f), new(0, 0.6f));
}
