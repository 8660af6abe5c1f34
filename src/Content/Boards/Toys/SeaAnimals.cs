/*
 * Builds the boards of four sea creatures, each method returning a new BoardPlan that it fills
 * piece by piece. A plan is written from the outside in: pieces added before a call to Layer lie
 * over or around those that follow, and the last group holds the core. The front is at negative Z,
 * and the fish, the turtle and the whale look towards negative X. Both sides of a body come from
 * loops over turns or over Halves, so one chain of calls serves them both. Again ends each method
 * with pairs whose first hue is used in the plan.
 */
using static Content.Boards.Hues;
using static Content.Boards.Places;

namespace Content.Boards.Toys;

internal static class SeaAnimals
{
    public static BoardPlan Fish()
    {
        var fish = new BoardPlan("fish", Red, Blue, Yellow, Green);
        // Each point pairs a radius with a place along the axis, from tail to head. Halves takes
        // the array as it is and Seen turns it into a side view, so both must share it: (0.25, -2)
        // becomes X = 2 and Y = (0.25 + 0.14) * 1.15 = 0.45.
        Vector2[] wall = [new(0.25f, -2), new(0.8f, -1.2f), new(1.2f, 0), new(1.12f, 1.1f), new(0.62f, 1.95f), new(0.18f, 2.3f)];
        // Serves both the cut of the fins and the Stretch of the hull. With two different values
        // the fins would no longer follow its edge.
        const float Taller = 1.15f;
        // The fins grow out of the body: they end where it begins.
        var body = Outline.Polygon(0, [.. Seen(Taller), .. Seen(-Taller).Reverse()]).Grow(0.05f);
        fish.Plate(Outline.Polygon(0.25f, new(-0.45f, 0), new(0.95f, 1.4f), new(0.6f, 0), new(0.95f, -1.4f)), Coral, 0.36f).At(2.35f, 0).Screws((0.5f, 0.7f), (0.5f, -0.7f));
        // Subtracting the body, which was grown by 0.05, leaves that much room between fin and
        // hull.
        fish.Plate(Outline.Polygon(0.25f, new(-0.95f, 0.8f), new(-0.6f, 1.9f), new(0.45f, 2.5f), new(1.6f, 2.2f), new(1.3f, 0.8f)) - body, Coral, 0.36f).Hang(0.05f);
        fish.Plate(Outline.Polygon(0.22f, new(-0.5f, -0.8f), new(-0.35f, -1.75f), new(0.75f, -2.5f), new(1.35f, -2.2f), new(1, -0.8f)) - body, Coral, 0.36f).Hang(0.05f);
        // Around swings a piece about the upright axis after At has placed it, so half a turn
        // reverses X. The second flipper starts at -0.3 to end at 0.3, level with the first, and
        // its last tilt changes sign for the same reason.
        foreach (var side in new[] { 0, 180 })
            fish.Solid(Solids.Ball(1).Scale(0.6f, 0.36f, 0.14f), Coral).Turn(0, -20, side == 0 ? -14 : 14).At(side == 0 ? 0.3f : -0.3f, -0.35f, -1.38f).Around(side).Hang(0);
        fish.Layer();
        foreach (var half in fish.Halves(Tangerine, wall))
            half.Stretch(1, Taller, 0.9f).Print(Outline.Rectangle(0.5f, 4).Move(-0.55f, 0) + Outline.Rectangle(0.45f, 4).Move(0.85f, 0), Snow).Print(Outline.Arc(0.4f, 0.09f, 195, 300).Move(-1.8f, 0.05f), Ink)
                .With(Solids.Ball(0.36f).Scale(1, 1, 0.45f).Turn(0, 18, 0).Move(-1.4f, 0.35f, -0.93f), Snow).With(Solids.Ball(0.2f).Scale(1, 1.15f, 0.5f).Move(-1.45f, 0.35f, -1.06f), Ink)
                .Screws((-1.05f, -0.45f), (0.15f, 0.65f), (1.3f, 0.1f));
        fish.Layer();
        fish.Solid(Solids.Cylinder(0.5f, 2.6f, 0.2f).Turn(0, 0, 90), Sun).Smile(0, 0, 0.55f).Screws(Sides(0.75f)).Screws(Side.Back, (0, 0));
        fish.HideStar(Tangerine, LevelEffects.Bubbles);
        return fish.Again((Tangerine, Violet), (Coral, Lilac));

        // The edge of the body, whose wall is as thick as that of every hull, from tail to head.
        IEnumerable<Vector2> Seen(float up) => Rod.Smooth(wall).Select(point => new Vector2(-point.Y, (point.X + 0.14f) * up));
    }

    public static BoardPlan Turtle()
    {
        var turtle = new BoardPlan("turtle", Red, Blue, Yellow, Pink, White, Purple, Orange);
        turtle.Shell(360, Leaf, new(0.9f, 1.3f), new(0.1f, 1.5f)).Screws(Side.Top, Ring(3, 0.5f));
        // The turns are 0, 72, 144, 216 and 288, of which 0, 144 and 288 are multiples of 144 and
        // get Forest. Five plates can't alternate all the way round, so the neighbours at 288 and
        // 0 share a hue.
        foreach (var side in Around(5))
            turtle.Shell(72, side % 144 == 0 ? Forest : Leaf, new(2.1f, -0.1f), new(1.8f, 0.75f), new(1.15f, 1.2f)).Around(side).Print(Outline.Regular(6, 0.34f, 0.06f).Move(0, 0.75f), Mint).Screws(Sides(0.6f, 0.4f));
        turtle.Layer();
        turtle.Solid(Solids.Ball(0.78f).Scale(1.1f, 1, 1), Mint).At(-2.55f, 0.4f).With(Solids.Tube(0.4f, new(0.1f, -0.3f, 0), new(0.55f, -0.45f, 0)), Mint)
            .BothSides(head => head.Eye(-0.35f, 0.2f, 1.2f).Print(Outline.Arc(0.2f, 0.07f, 200, 320).Move(-0.42f, -0.15f), Ink).Screws((0.12f, -0.2f))).Screws(Side.Top, (0, 0));
        // Starting at 45 degrees puts the legs on the diagonals, clear of the head at negative X
        // and the tail at positive X.
        foreach (var side in Around(4, 45))
            turtle.Solid(Solids.Tube(0.42f, new(0, 0.05f, 0.6f), new(0, 0, 0.1f), new(0, -0.2f, -0.4f)), Mint).At(0, -1, -2.35f).Around(side)
                .Print(Side.Front, Outline.Ellipse(0.2f, 0.26f).AtEach(Row(3, 0.3f, -0.24f)), Cream).Screws(Side.Top, (0, 0.3f));
        turtle.Solid(Solids.Cylinder(2.1f, 0.3f, 0.12f), Sand).At(0, -0.45f).With(Solids.Cone(0.24f, 0.04f, 0.8f, 0.04f).Turn(0, 0, -100).Move(2.35f, -0.05f), Mint).Screws(Side.Bottom, Ring(5, 1.3f)).Screws(Side.Top, Ring(5, 1.2f));
        return turtle.Again((Leaf, Sand), (Forest, Wood), (Mint, Leaf), (Sand, Cream));
    }

    public static BoardPlan Whale()
    {
        var whale = new BoardPlan("whale", Red, Yellow, Green, Orange, Pink);
        // The tube bends to the right only; Both adds its mirror image, so the jet falls to either
        // side of the capsule.
        var jet = Solids.Tube(0.2f, new(0, -0.5f, 0), new(0, 0.2f, 0), new(0.3f, 0.75f, 0), new(0.85f, 0.8f, 0), new(1.1f, 0.35f, 0));
        whale.Solid(jet.Both() + Solids.Capsule(0.24f, 1.7f).Move(0, 0.35f), Sky).At(-0.75f, 2.15f).Hang(0.05f).Bursts(LevelEffects.Bubbles);
        var fluke = Outline.Polygon(0.3f, new(-0.35f, 0), new(0.3f, 1.5f), new(1, 1.3f), new(0.75f, 0));
        // Its halves rise a little, so that they are seen from beside it.
        var lobe = Solids.Plate(fluke, 0.34f, 0.09f).Turn(62, 0, 0);
        // A plate lies flat after a turn of 90 degrees, so 62 leaves each lobe 28 degrees short of
        // that. The negative Z scale mirrors the second lobe to the far side.
        whale.Solid(lobe + lobe.Scale(1, 1, -1), Sea).At(2.45f, 1.05f).With(Solids.Tube(0.36f, new(-0.55f, -1, 0), new(0.1f, -0.7f, 0), new(0.3f, -0.05f, 0)), Sea).Screws(Side.Top, (0.5f, 0.85f), (0.5f, -0.85f));
        foreach (var side in new[] { 0, 180 })
            whale.Solid(Solids.Ball(1).Scale(0.8f, 0.36f, 0.16f), Navy).Turn(0, 0, side == 0 ? -28 : 28).At(side == 0 ? -0.1f : 0.1f, -1, -1.62f).Around(side).Hang(0);
        whale.Layer();
        // The white belly is a rectangle 2 high around Y = -1.5, so its upper edge is at -0.5. The
        // print on the left side has the same height and offset, which keeps the edge level around
        // the head.
        foreach (var half in whale.Halves(Sea, new(0.25f, -2.15f), new(0.75f, -1.5f), new(1.3f, -0.4f), new(1.55f, 0.8f), new(1.32f, 1.95f), new(0.7f, 2.5f), new(0.14f, 2.62f)))
            half.Print(Outline.Rectangle(7, 2).Move(0, -1.5f), Snow).Print(Side.Bottom, Outline.Rectangle(4.5f, 0.5f).Move(-0.31f, 0), Snow).Print(Side.Left, Outline.Rectangle(3, 2).Move(0, -1.5f), Snow).Print(Outline.Rectangle(2.4f, 0.07f).AtEach((-0.9f, -0.85f), (-0.9f, -1.1f)), Ash)
                .Eye(-1.55f, 0.15f, 1.5f).Print(Outline.Ellipse(0.36f, 0.22f).Move(-1.2f, -0.2f), Rose).Print(Outline.Arc(0.3f, 0.08f, 210, 330).Move(-1.85f, -0.12f), Ink)
                .Screws((-0.5f, 0.75f), (0.5f, 0.1f), (1.45f, 0.1f));
        whale.Layer();
        whale.Solid(Solids.Cylinder(0.7f, 2.8f, 0.2f).Turn(0, 0, 90), Rose).At(-0.4f, 0).Screws(Row(3, 0.85f)).Screws(Side.Back, Row(3, 0.85f)).Screws(Side.Bottom, (0, 0));
        return whale.Again((Sea, Violet), (Navy, Lilac));
    }

    public static BoardPlan Octopus()
    {
        var octopus = new BoardPlan("octopus", Red, Blue, Yellow, Green, Orange);
        // Eight arms stand 45 degrees apart from 22.5 on, so none points straight ahead. The
        // remainder by 90 is 22.5 or 67.5 in turn, which makes Violet and Lilac alternate.
        foreach (var side in Around(8, 22.5f))
            octopus.Solid(Solids.Tube(0.28f, new(0, -0.75f, -0.85f), new(0, -1.6f, -1.3f), new(0, -2.45f, -1.75f), new(0, -2.55f, -2.35f), new(0, -2, -2.6f)), side % 90 < 45 ? Violet : Lilac).Around(side).Hang(0.1f);
        octopus.Solid(Solids.Cylinder(0.62f, 0.5f, 0.12f), Snow).At(0.1f, 3.1f).With(Solids.Cylinder(0.66f, 0.16f, 0.05f).Move(0, -0.17f), Navy).Hang(0);
        octopus.Layer();
        foreach (var side in Around(4))
        {
            // Four shells of 90 degrees close the head. The one at 0 faces the player and takes
            // the smile, the others take the spots.
            var head = octopus.Shell(90, Violet, new(1.25f, -0.6f), new(1.75f, 0.35f), new(1.65f, 1.5f), new(1, 2.4f), new(0.15f, 2.7f)).Around(side);
            if (side == 0)
                head.Smile(0, 0.75f, 1.35f).Screws(Sides(0.42f, 1.6f)).Screws((0, -0.1f));
            else
                head.Print(Outline.Circle(0.22f).AtEach((-0.5f, 0.6f), (0.45f, 1)) + Outline.Circle(0.14f).Move(-0.2f, 1.2f), Lilac).Screws(Sides(0.42f, 1.6f)).Screws((0, 0.1f));
        }
        octopus.Layer();
        octopus.Solid(Solids.Cylinder(0.75f, 2.2f, 0.2f), Violet).At(0, 0.6f).Smile(0, -0.35f, 0.9f).Screws((0, 0.35f)).Screws(Side.Left, (0, 0)).Screws(Side.Right, (0, 0));
        octopus.HideStar(Coral, LevelEffects.Bubbles);
        return octopus.Again((Violet, Berry), (Lilac, Rose));
    }
}
