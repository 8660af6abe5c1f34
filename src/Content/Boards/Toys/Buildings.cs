/*
 * Builds five boards of buildings, each in a method that fills a new BoardPlan, from the outer
 * pieces inwards with Layer calls between the groups. Walls and towers are moved out along
 * negative Z, towards the player, and then turned around the upright axis, so one distance serves
 * every direction; the order of those two calls matters. Road builds its list in parallel, so the
 * methods share no changing state, only the helper Panes, which cuts a cross out of a window.
 * Counting one screw for each Hang, the boards have 12, 33, 36, 36 and 21 screws, all multiples of
 * three.
 */
using Game;
using static Content.Boards.Hues;
using static Content.Boards.Places;

namespace Content.Boards.Toys;

internal static class Buildings
{
    public static BoardPlan House()
    {
        var house = new BoardPlan("house", Red, Blue, Green);
        // Despite its name, y goes into Move as X: the four ribs run from front to back and lie
        // side by side across the slope.
        var tiles = Shape.Join(new[] { -1.05f, -0.35f, 0.35f, 1.05f }.Select(y => Solids.Capsule(0.07f, 3.7f).Turn(90, 0, 0).Move(y, 0)));
        // The roof's 42 degrees must match the gable, which falls from 2.73 to 1.42 over a width
        // of 1.5, about 41 degrees. The screws are placed from above, where up means backwards, so
        // Column sets them 1.1 before and behind the middle.
        foreach (var side in new[] { -1, 1 })
            house.Plate(Outline.Rectangle(2.9f, 3.9f, 0.2f), Cherry).Lay(90, 0, 0).With(tiles.Scale(side, 1, 1).Move(0, 0.14f), Coral).Turn(0, 0, -42 * side).At(1.12f * side, 1f).Screws(Side.Top, Column(2, 2.2f));
        house.Plate(Outline.Rectangle(0.95f, 1.5f, 0.3f), Bark).At(0, -1.65f, -1.72f).Sticker(Outline.Circle(0.1f).Move(0.25f, -0.1f), Sun).Sticker(Outline.Heart(0.4f).Move(0, -0.45f), Sand).Hang(0.35f);
        house.Solid(Solids.Box(0.6f, 1.3f, 0.6f), Coral).At(1.1f, 2.16f, 0.6f).With(Solids.Box(0.8f, 0.22f, 0.8f).Move(0, 0.62f), Snow).Hang(0.2f);
        house.Layer();
        // Front and back share this outline; its upper three points carry the slope of the roof.
        var gable = Outline.Polygon(0.12f, new(-1.5f, -1.4f), new(1.5f, -1.4f), new(1.5f, 1.42f), new(0, 2.73f), new(-1.5f, 1.42f));
        // The floor belongs to the front gable alone. Moved by 1.36 from the wall at Z -1.4 it
        // ends up near the middle of the house, so it goes when this piece goes.
        house.Plate(gable, Cream).At(0, -1, -1.4f).Joined(Solids.Box(2.36f, 0.2f, 2.4f).Move(0, -1.26f, 1.36f), Sand).Sticker(Outline.Circle(0.46f).Move(0, 0.95f), Snow).Sticker(Panes(Outline.Circle(0.35f)).Move(0, 0.95f), Sea, 0.09f).Screws(Sides(1.05f, 0.1f));
        house.Plate(gable, Cream).At(0, -1, -1.4f).Around(180).Sticker(Outline.Square(1.1f, 0.1f).Move(0, -0.4f), Snow).Sticker(Panes(Outline.Square(0.9f, 0.06f)).Move(0, -0.4f), Sea, 0.09f).Screws(Sides(1.05f, 0.1f));
        // The walls are 2.4 wide and fit between the gables at -1.4 and 1.4. The window's frame
        // ends at -0.35 + 0.5 = 0.15, well below the height of 0.62 given to Hang.
        foreach (var side in new[] { 90, 270 })
            house.Plate(Outline.Rectangle(2.4f, 2.5f, 0.12f), Lemon).At(0, -1.15f, -1.35f).Around(side)
                .Sticker(Outline.Square(1, 0.1f).Move(0, -0.35f), Snow).Sticker(Panes(Outline.Square(0.8f, 0.06f)).Move(0, -0.35f), Sea, 0.09f)
                .With(Solids.Box(1.2f, 0.22f, 0.25f).Move(0, -0.9f, -0.24f), Bark).With(Solids.Ball(0.14f).Move(0, -0.75f, -0.26f) + Solids.Ball(0.14f).Move(0.38f, -0.75f, -0.26f).Both(), Cherry).Hang(0.62f);
        // There are no second colours, and none are asked for: the house is second in Road's list,
        // among the three teaching boards that are skipped when the others come again.
        return house;
    }

    /// <summary>A window's glass behind its cross.</summary>
    static Outline Panes(Outline window) => window - Outline.Rectangle(0.09f, 9) - Outline.Rectangle(9, 0.09f);

    /// <summary>
    /// Striped shells stand around a stone core of radius 0.8, which must stay narrower than the
    /// narrowest shell, 0.94 at the top.
    /// </summary>
    public static BoardPlan Lighthouse()
    {
        var tower = new BoardPlan("lighthouse", Red, Blue, Yellow, Green, Cyan, Purple, Orange) { ExtraHole = Locks.UntilLevel(50) };
        tower.Solid(Solids.Cone(0.85f, 0.06f, 0.9f, 0.08f), Cherry).At(0, 2.6f).Hang(0);
        foreach (var side in Around(3))
            tower.Shell(120, Lemon, new(0.58f, 1.55f), new(0.58f, 2)).Around(side).Hang(0);
        tower.Solid(Solids.Cylinder(1.05f, 0.26f, 0.1f), Ink).At(0, 1.15f).With(Solids.Cylinder(0.9f, 0.26f).Move(0, -0.24f), Stone).Screws(Side.Top, Sides(0.82f));
        for (var band = 0; band < 4; band++)
        {
            // These are radii at the lower and upper edge, not heights. The first band goes from
            // 1.3 to 1.21 and the last from 1.03 to 0.94, so each begins with the radius at which
            // the one below ended.
            var (low, high) = (1.3f - band * 0.09f, 1.3f - (band + 1) * 0.09f);
            // The bands begin at -2.1, -1.3, -0.5 and 0.3. The shell's profile holds these heights
            // itself, so no At follows, and window and screws add 0.25 to reach its middle.
            var height = -2.1f + band * 0.8f;
            // Each band starts 20 degrees further round, so the seams of neighbouring bands don't
            // line up.
            foreach (var side in Around(2, band * 20))
                tower.Shell(180, band % 2 == 0 ? Cherry : Snow, new(low, height), new(high, height + 0.5f)).Around(side)
                    .Print(Outline.Rectangle(0.26f, 0.4f, 0.13f).Move(0, height + 0.25f), band % 2 == 0 ? Cocoa : Ash).Screws(Sides(0.55f, height + 0.25f));
        }
        tower.Layer();
        tower.Solid(Solids.Cylinder(1.9f, 0.45f, 0.15f), Ash).At(0, -2.75f).Screws((0, 0)).Screws(Side.Left, (0, 0)).Screws(Side.Right, (0, 0)).Screws(Side.Back, (0, 0));
        tower.Solid(Solids.Cylinder(0.8f, 3.3f, 0.1f), Stone).At(0, -0.75f).Screws((0, 1), (0, 0), (0, -1)).Screws(Side.Back, (0, 1), (0, 0), (0, -1)).Screws(Side.Top, (0, 0));
        return tower.Again((Cherry, Berry), (Cocoa, Cream));
    }

    /// <summary>The keep is chained to the wall.</summary>
    public static BoardPlan Castle()
    {
        var castle = new BoardPlan("castle", Red, Blue, Yellow, Purple, Green, Orange, Cyan, White) { ExtraHole = Locks.UntilLevel(50) };
        var window = Outline.Rectangle(0.24f, 0.44f, 0.11f).Move(0, 0.85f);
        // The corners are at 45, 135, 225 and 315 degrees. At a distance of 2.1 that puts a tower
        // 2.1 * 0.71 = 1.48 from the middle in both X and Z, the number that the yard's cut-outs
        // use, too.
        foreach (var corner in Around(4, 45))
        {
            castle.Solid(Solids.Cone(0.78f, 0.05f, 1.3f, 0.08f), Violet).At(0, 1.2f, -2.1f).Around(corner).Hang(0);
            // The tower itself is turned by 45 degrees, so windows printed at 45 and -45 look
            // straight out along the two neighbouring walls.
            castle.Solid(Solids.Cylinder(0.58f, 2.9f, 0.1f), Cream).At(0, -0.95f, -2.1f).Around(corner)
                .Print(Angles.Around(Vector3.UnitY, 45), window, Bark).Print(Angles.Around(Vector3.UnitY, -45), window, Bark).Screws(Column(3, 0.85f));
        }
        var crenels = Outline.Rectangle(0.34f, 0.4f).Move(0, 0.95f) + Outline.Rectangle(0.34f, 0.4f).Move(0.62f, 0.95f).Both();
        var wall = Outline.Rectangle(1.75f, 1.7f) + crenels;
        var gateway = wall - Outline.Rectangle(0.8f, 1.1f, 0.38f).Move(0, -0.6f);
        // The gateway is open up to -0.05 and 0.4 to each side, so the screws sit above it at
        // 0.75. The piece is kept because the chain needs one of them.
        var front = castle.Plate(gateway, Sand).At(0, -1.55f, -1.5f).Screws(Sides(0.62f, 0.75f));
        foreach (var side in new[] { 90, 180, 270 })
            castle.Plate(wall, Sand).At(0, -1.55f, -1.5f).Around(side).Screws(Sides(0.5f, 0.4f));
        castle.Layer();
        // Wider than the gateway, 0.95 against 0.8, and placed behind the front wall.
        castle.Plate(Outline.Rectangle(0.95f, 1, 0.3f), Bark).At(0, -1.8f, -1.15f).Hang(0.1f);
        castle.Solid(Solids.Cone(1f, 0.05f, 1.5f, 0.08f), Berry).At(0, 2.1f).Screws((0, -0.35f)).Screws(Side.Back, (0, -0.35f));
        // It is only looked at: as a body between walls and towers it would hold back what falls.
        var yard = Solids.Plate(Outline.Square(2.62f) - Outline.Circle(0.64f).AtEach(Corners(1.48f, 1.48f)), 0.1f).Turn(90, 0, 0).Move(0, -1.95f) + Solids.Cylinder(0.92f, 0.3f, 0.12f).Move(0, -1.8f);
        // The yard's cut-outs have a radius of 0.64 around towers of 0.58, which leaves 0.06 of
        // air.
        var keep = castle.Solid(Solids.Cylinder(0.75f, 3.4f, 0.1f), Lilac).At(0, -0.4f).With(yard, Leaf).Screws((0, 1.3f), (0, 0.4f)).Screws(Side.Back, (0, 1.3f), (0, 0.4f), (0, -0.5f)).Screws(Side.Left, (0, 0), (0, -0.9f)).Screws(Side.Right, (0, 0), (0, -0.9f)).Pays(ERewardType.kPropAddHole, 1);
        // The indices follow the order in which screws were given: keep[0] is the one at (0, 1.3),
        // front[1] the right one of Sides. The key sits on an outer piece and the locked screw
        // further in; reordering the Screws calls would chain others.
        castle.Chain(locked: keep[0], key: front[1]);
        return castle.Again((Cream, Ash), (Sand, Stone), (Violet, Rose), (Lilac, Cream));
    }

    /// <summary>Two of its horses are tied together.</summary>
    public static BoardPlan Carousel()
    {
        var carousel = new BoardPlan("carousel", Red, Blue, Purple, Orange, Green) { FirstBoxes = [Red, Blue, Green] };
        carousel.Solid(Solids.Ball(0.32f), Sun).At(0, 3.05f).Hang(0);
        // The angles are multiples of 60, so those at 0, 120 and 240 are Cherry and the ones
        // between them Cream.
        foreach (var side in Around(6))
            carousel.Shell(60, side % 120 == 0 ? Cherry : Cream, new(2.35f, 1.35f), new(1.5f, 1.95f), new(0.25f, 2.6f)).Around(side).Hang(0.05f);
        // ToArray is needed: Select is lazy, and adding the plates is a side effect. Without it
        // they would be added only when the horses are read, and again at each reading. Opposite
        // horses share a colour, as 45 and 225 both leave 45.
        var horses = Around(4, 45).Select(side => carousel.Plate(Horse() + Mane(), side % 180 < 90 ? Lilac : Mint).At(0, -0.65f, -1.8f).Around(side)
            .With(Solids.Capsule(0.07f, 3.1f).Move(0, 0.3f, 0.16f), Sun).BothSides(horse => horse.Print(Mane(), Snow).Print(Outline.Ellipse(0.44f, 0.34f).Move(0, 0.24f), Cherry).Print(Outline.Ellipse(0.12f, 0.17f).Move(-0.8f, 0.7f), Ink)).Screws(Sides(0.4f))).ToArray();
        // These are the two horses at the front, at 45 and 315 degrees. The right screw of the
        // left one is tied to the left screw of the right one, across the gap between them.
        carousel.Tie(horses[0][1], horses[3][0]);
        carousel.Layer();
        foreach (var side in Around(4))
            carousel.Shell(90, Rose, new(0.95f, -1.7f), new(0.95f, 0.9f)).Around(side).Screws((0, 0.35f), (0, -1));
        carousel.Layer();
        // The lights read FirstBoxes, so a change to the first boxes above shows here as well.
        carousel.Solid(Solids.Cylinder(2.35f, 0.4f, 0.15f), Sea).At(0, -2.1f).Lights(carousel.FirstBoxes, -0.95f, 0).Lights(carousel.FirstBoxes, 0.95f, 0).Screws((0, 0)).Screws(Side.Left, (0, 0)).Screws(Side.Right, (0, 0)).Screws(Side.Back, (0, 0)).Screws(Side.Bottom, (0, 0));
        carousel.Solid(Solids.Cylinder(0.55f, 3.2f, 0.1f), Sun).At(0, -0.2f).Screws(Column(3, 0.9f)).Screws(Side.Back, Column(3, 0.9f)).Screws(Side.Left, (0, 0)).Screws(Side.Right, (0, 0));
        carousel.HideStar(Sun, LevelEffects.Confetti);
        return carousel.Again((Cherry, Berry), (Rose, Lemon), (Sea, Rose), (Mint, Cream), (Lilac, Tangerine));

        // It gallops to the left.
        static Outline Horse() => (Outline.Ellipse(1.35f, 0.72f)
            + Outline.Line(0.56f, new(-0.42f, 0.12f), new(-0.66f, 0.62f)) + Outline.Line(0.46f, new(-0.66f, 0.74f), new(-1.02f, 0.5f)) + Outline.Polygon(0.04f, new(-0.74f, 0.85f), new(-0.6f, 1.22f), new(-0.46f, 0.82f))
            + Outline.Line(0.22f, new(-0.42f, -0.15f), new(-0.86f, -0.3f), new(-0.8f, -0.66f)) + Outline.Line(0.22f, new(-0.36f, -0.2f), new(-0.5f, -0.82f))
            + Outline.Line(0.24f, new(0.46f, -0.12f), new(0.62f, -0.48f), new(0.94f, -0.7f)) + Outline.Line(0.22f, new(0.36f, -0.2f), new(0.36f, -0.82f))).Fill(0.06f);

        // Mane and tail. It is joined to the horse's outline and also printed on it, so the snowy
        // picture ends exactly at the plate's edge.
        static Outline Mane() => Outline.Line(0.2f, new(-0.56f, 0.95f), new(-0.36f, 0.66f), new(-0.24f, 0.3f)) + Outline.Line(0.26f, new(0.6f, 0.2f), new(0.92f, 0.12f), new(1, -0.3f));
    }

    public static BoardPlan Windmill()
    {
        var mill = new BoardPlan("windmill", Red, Blue, Yellow, Green, Pink, Orange, Purple) { LateBox = 0.33f };
        mill.Solid(Solids.Ball(0.42f).Scale(1, 1, 0.7f), Sun).At(0, 1.15f, -1.85f).Hang(0);
        var sail = Outline.Rectangle(0.9f, 1.8f, 0.1f) - Outline.Rectangle(0.3f, 0.42f, 0.05f).AtEach((-0.2f, 0.58f), (0.2f, 0.58f), (-0.2f, -0.58f), (0.2f, -0.58f));
        for (var i = 0; i < 4; i++)
        {
            // The sail's middle stands 1.5 from the hub, for the first one at (1.06, 1.06). Its
            // turn is the ring's angle plus 90, here 135, which points its own up towards the hub;
            // that is why the pole is moved by a positive 0.2, inwards.
            var (x, y) = Ring(4, 1.5f, 45)[i];
            mill.Plate(sail, i % 2 == 0 ? Cherry : Snow, 0.32f).Turn(0, 0, 45 + 90 * i + 90).At(x, 1.15f + y, -1.55f).With(Solids.Capsule(0.07f, 2.5f).Move(0, 0.2f, 0.1f), Bark).Hang(0.02f);
        }
        // The sails cover the cap in front, so its screws are placed from the back and the sides.
        mill.Solid(Solids.Turned(new(0, -0.5f), new(1.12f, -0.36f), new(0.9f, 0.35f), new(0, 0.9f)), Cherry).At(0, 1.45f).With(Solids.Cylinder(0.13f, 0.9f).FacePlayer().Move(0, -0.3f, -1.25f), Bark).Screws(Side.Back, Sides(0.45f, -0.1f)).Screws(Side.Left, (0, -0.1f)).Screws(Side.Right, (0, -0.1f)).Ice(2);
        mill.Layer();
        var bricks = Outline.Rectangle(0.4f, 0.16f, 0.05f).AtEach((-0.4f, -0.2f), (0.35f, -1.2f), (-0.3f, -2.6f), (0.45f, -2.4f));
        foreach (var side in Around(4))
        {
            var wall = mill.Shell(90, Cream, new(1.5f, -3), new(1.2f, -1), new(0.98f, 0.8f)).Around(side);
            // The front's screws are level with the top of the door, -2.5 + 0.65 = -1.85, and
            // clear of it at 0.82 to each side. On the other walls they sit above and below the
            // window, which spans -1.13 to -0.38.
            if (side == 0)
                wall.Print(Outline.Rectangle(0.9f, 1.3f, 0.4f).Move(0, -2.5f), Bark).Print(Outline.Circle(0.08f).Move(0.25f, -2.5f), Sun).Smile(0, -1.3f, 0.95f).Joined(Solids.Cylinder(1.3f, 0.16f).Move(0, -2.88f), Wood).Screws(Sides(0.82f, -1.85f));
            else
                wall.Print(bricks, Sand).Print(Outline.Rectangle(0.6f, 0.75f, 0.28f).Move(0, -0.75f), Snow).Print(Panes(Outline.Rectangle(0.45f, 0.6f, 0.2f)).Move(0, -0.75f), Sea).Screws((0, 0.1f), (0, -1.9f));
        }
        mill.Layer();
        mill.Solid(Solids.Cylinder(0.55f, 3, 0.2f), Lilac).At(0, -1.2f).Screws((0, 0.5f), (0, -0.5f)).Screws(Side.Back, (0, 0.5f), (0, -0.5f)).Ice(0);
        // The pairs form a chain, Cream to Snow to Lilac to Rose, so each must be read against the
        // first colours; applied one after another they would turn the walls Rose.
        return mill.Again((Cream, Snow), (Snow, Lilac), (Sand, Ash), (Cherry, Violet), (Lilac, Rose));
    }
}
