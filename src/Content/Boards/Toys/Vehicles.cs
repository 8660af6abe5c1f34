/*
 * Builds nine toy vehicles as board plans out of solids, shells, plates and printed outlines. Each
 * method stands alone: it creates a BoardPlan, adds pieces through chained calls and returns the
 * plan, with no state shared between methods. Layer() parts one group of pieces from the next, and
 * the groups run broadly from the outside of the toy inwards, so the order of the statements is
 * part of the design. Every plan but the rocket is returned through Again, where each pair starts
 * with a colour that the plan already uses.
 */
using Game;
using static Content.Boards.Hues;
using static Content.Boards.Places;

namespace Content.Boards.Toys;

/// <summary>
/// Here x runs to the right, y up and negative z towards the player, so a piece for the near face
/// gets a negative z before Around turns it into place. Angles are in degrees. The colours given to
/// the constructors are a separate set from those on the pieces: Red or Blue never paints a hull
/// here, while Cherry or Sea does.
/// </summary>
internal static class Vehicles
{
    /// <summary>
    /// Fins, nose and hull surround one core. The core is 3.7 long and centred at -0.4, so it
    /// reaches from -2.25 to 1.45 and backs both the hull, which ends at 0.4, and the nose, which
    /// starts at 0.76.
    /// </summary>
    public static BoardPlan Rocket()
    {
        var rocket = new BoardPlan("rocket", Red, Blue, Yellow, Green);
        var fin = Outline.Polygon(0.15f, new(-0.2f, 1), new(0.95f, -0.1f), new(0.95f, -1), new(-0.2f, -0.6f));
        // The fins start at 60 and the shells at 0, with 120 between neighbours, so the fins stand
        // at 60, 180 and 300, half a step from the middles of the hull parts.
        foreach (var side in Around(3, 60))
            rocket.Solid(Solids.Plate(fin, 0.36f, 0.16f), Tangerine).Turn(0, 90, 0).At(0, -1.9f, -1.5f).Around(side).Hang(0.15f);
        // Each shell spans 120 degrees and three of them close the circle, so a change of count
        // needs a matching change of span.
        foreach (var side in Around(3))
            rocket.Shell(120, Cherry, new(1.1f, 0.76f), new(0.95f, 1.4f), new(0.63f, 2.1f), new(0.16f, 2.62f)).Around(side).Hang(0.05f);
        foreach (var side in Around(3))
        {
            var hull = rocket.Shell(120, Snow, new(0.95f, -2f), new(1.15f, -1.2f), new(1.2f, -0.3f), new(1.13f, 0.4f)).Around(side).Screws((0, 0.1f), (0, -1.5f));
            // Only the part at angle 0 gets the porthole. The sky circle of 0.36 is printed after
            // the tangerine one of 0.45 and leaves a rim of 0.09; in the reverse order the larger
            // circle would cover it.
            if (side == 0)
                hull.Print(Outline.Circle(0.45f).Move(0, -0.7f), Tangerine).Print(Outline.Circle(0.36f).Move(0, -0.7f), Sky).Smile(0, -0.7f, 0.42f);
            else
                hull.Print(Outline.Star(5, 0.36f, 0.2f, 0.04f).Move(0, -0.7f), Sun);
        }
        rocket.Layer();
        // The added Sun shape follows the core's offset of -0.4, so its profile from -1.6 down to
        // -2.75 ends up between -2 and -3.15, right below the hull's lower edge at -2.
        rocket.Solid(Solids.Cylinder(0.66f, 3.7f, 0.2f), Navy).At(0, -0.4f)
            .With(Solids.Turned(new(0, -2.75f), new(0.3f, -2.3f), new(0.5f, -1.9f), new(0, -1.6f)), Sun).Print(Outline.Ellipse(1.15f, 0.85f).Move(0, -0.05f), Cream).Smile(0, -0.05f, 0.75f).Screws((0, 0.8f)).Screws(Side.Left, (0, 0)).Screws(Side.Right, (0, 0));
        return rocket;
    }

    /// <summary>A rope ties its sails together.</summary>
    public static BoardPlan SailingBoat()
    {
        var boat = new BoardPlan("sailing boat", Red, Blue, Yellow, Green);
        // The stripe is wider than the sail on purpose, because it is cut to the sail's shape when
        // the sticker is made.
        var stripe = Outline.Rectangle(4, 0.36f);
        // The two stripes have their centres at -0.55 and 0.2. The & keeps only what lies inside a
        // slightly narrower triangle, so they follow the slope of the sail without hanging over
        // its edge. The order of the three screws matters, as Tie picks one by index.
        var mainsail = boat.Plate(Outline.Polygon(0.15f, new(0, -1.7f), new(0, 1.8f), new(-1.9f, -1.7f)), Snow).At(-0.22f, 1f, -0.1f)
            .Sticker((stripe + stripe.Move(0, 0.75f)).Move(0, -0.55f) & Outline.Polygon(0.1f, new(-0.09f, -1.7f), new(-0.09f, 1.8f), new(-1.78f, -1.7f)), Coral, 0.04f).Screws((-0.4f, 0.62f), (-1.3f, -1.3f), (-0.4f, -1.3f));
        var jib = boat.Plate(Outline.Polygon(0.15f, new(0, -1.4f), new(0, 1.4f), new(1.75f, -1.4f)), Sun).At(0.22f, 0.7f, -0.1f).Sticker(Outline.Star(5, 0.3f, 0.17f, 0.03f).Move(0.5f, -0.3f), Snow).Screws((0.35f, 0.35f), (1.1f, -1.05f));
        // The half turn comes after the placing, so the far ring starts at x = -1 and is turned to
        // x = 1. Both rings thus hang at the same end of the boat, on opposite sides.
        foreach (var side in new[] { 0, 180 })
            boat.Solid(Solids.Torus(0.36f, 0.15f).FacePlayer(), Snow).At(side == 0 ? 1 : -1, -1.75f, -1.4f).Around(side).Hang(0.35f);
        boat.Layer();
        boat.Plate(Outline.Ellipse(4.6f, 1.7f), Sand, 0.24f).Lay(90, 0, 0).At(0, -1.2f).Screws(Side.Top, Sides(1.6f));
        boat.Solid(Solids.Cylinder(0.17f, 4.4f, 0.05f), Bark).At(0, 1.13f, 0.12f).With(Solids.Plate(Outline.Polygon(0.06f, new(0, -0.3f), new(0.85f, 0), new(0, 0.3f)), 0.12f).Move(0.1f, 1.75f), Cherry).Screws(Side.Back, (0, 0.9f), (0, -0.6f));
        // The shell is made upright, with its length along y. The first Lay brings that length to
        // the horizontal and the second rolls the curved side down, so the two must stay in this
        // order. Front and back are printed and screwed separately, with the same numbers.
        boat.Shell(168, Sea, new(0.12f, -2.75f), new(0.75f, -2), new(1.1f, -0.7f), new(1.1f, 0.8f), new(0.75f, 2), new(0.12f, 2.75f)).Lay(0, 0, 90).Lay(-90, 0, 0).At(0, -1.3f)
            .Print(Outline.Rectangle(6, 0.18f).Move(0, -0.28f), Snow).Print(Side.Back, Outline.Rectangle(6, 0.18f).Move(0, -0.28f), Snow)
            .Screws((-1.2f, -0.55f), (0, -0.55f), (1.9f, -0.4f)).Screws(Side.Back, (-1.2f, -0.55f), (0, -0.55f), (1.9f, -0.4f)).Screws(Side.Bottom, (0, 0));
        // The indexes count screws in the order they were given: mainsail[2] is (-0.4, -1.3) and
        // jib[1] is (1.1, -1.05). With the sails' own offsets they lie at heights -0.3 and -0.35,
        // so the rope runs almost level. A screw inserted before either one would move the rope.
        boat.Tie(mainsail[2], jib[1]);
        return boat.Again((Sea, Violet), (Coral, Lilac), (Sun, Rose), (Cherry, Violet));
    }

    public static BoardPlan Balloon()
    {
        // These five layer colours are the same five that Again replaces at the end, so keep both
        // lists in step when one changes.
        var balloon = new BoardPlan("balloon", Red, Blue, Yellow, Green, Purple) { LayerColours = [Coral, Sun, Wood, Mint, Lilac] };
        // Three shells of 60 degrees cover only half the circle. The first pass sets them at 0,
        // 120 and 240, the second at 60, 180 and 300 in the next layer, so the gaps of one ring
        // are filled by the other.
        foreach (var first in new[] { 0, 60 })
        {
            foreach (var side in Around(3, first))
                balloon.Shell(60, Snow, new(0.5f, -0.95f), new(1.5f, 0), new(1.95f, 1), new(1.6f, 2), new(0.25f, 2.75f)).Around(side).Screws((0, 1.9f), (0, 0.95f), (0, 0)).Bursts();
            balloon.Layer();
        }
        var weave = Outline.Rectangle(0.3f, 0.1f, 0.03f).AtEach((-0.4f, -2.25f), (0, -2.25f), (0.4f, -2.25f), (-0.4f, -2.85f), (0, -2.85f), (0.4f, -2.85f));
        foreach (var side in Around(4))
        {
            var wicker = balloon.Shell(90, Snow, new(0.72f, -3), new(0.82f, -2.1f)).Around(side).Print(weave, Ash).Hang(0);
            // The basket's round floor is shared by the four quarters, so it is joined to just one
            // of them; without the test there would be four floors in the same place.
            if (side == 0)
                wicker.Joined(Solids.Cylinder(0.54f, 0.12f).Move(0, -2.93f), Ash);
        }
        // One rope stands at a corner, and Repeat turns each copy a further 90 degrees to reach
        // all four. Around the post at -1.5 the ropes span -2.15 to -0.85, which bridges the
        // basket's rim at -2.1 and the envelope's lower edge at -0.95.
        var rope = Solids.Tube(0.04f, new(0.5f, -0.65f, -0.5f), new(0.5f, 0.65f, -0.5f));
        balloon.Solid(Solids.Cylinder(0.2f, 1.5f), Snow).At(0, -1.5f).With(rope.Repeat(4, next => next.Turn(0, 90, 0)), Ash).Screws((0, 0)).Screws(Side.Back, (0, 0));
        balloon.HideChick(LevelEffects.Confetti);
        return balloon.Again((Coral, Rose), (Sun, Cream), (Wood, Violet), (Mint, Leaf), (Lilac, Tangerine));
    }

    public static BoardPlan Aeroplane()
    {
        var plane = new BoardPlan("aeroplane", Red, Blue, Yellow, Green);
        plane.Solid(Solids.Ball(1).Scale(0.14f, 1.5f, 0.24f), Sun).At(-3.15f, 0.05f).With(Solids.Turned(new(0, -0.3f), new(0.32f, -0.1f), new(0.3f, 0.15f), new(0, 0.55f)).Turn(0, 0, 90), Cherry).Hang(Side.Left, 0);
        // For way = 1 the wing lies at z = -2.45, nearer the player, and for -1 at 2.45. The near
        // outline is turned by 180 so that the wings point opposite ways, and the stripe and top
        // screws take their sign from way to be mirrored with them.
        foreach (var way in new[] { 1, -1 })
            plane.Plate(Outline.Polygon(0.45f, new(-0.95f, 1.5f), new(-0.6f, -1.4f), new(0.55f, -1.4f), new(1, 1.5f)), Cherry, 0.32f).Lay(90, 0, 0).Lay(0, way > 0 ? 180 : 0, 0).At(-0.3f, -0.25f, -2.45f * way)
                .Print(Side.Top, Outline.Rectangle(4, 0.3f).Move(0, way * -0.85f), Snow).Screws(Side.Top, Sides(0.35f, way * -0.25f)).Screws(Side.Bottom, (0, 0));
        plane.Plate(Outline.Polygon(0.25f, new(-0.85f, -0.6f), new(0.7f, -0.6f), new(0.85f, 0.95f), new(0.2f, 0.95f)), Cherry).At(2.25f, 1.2f).Hang(0.05f);
        plane.Plate(Outline.Rectangle(0.85f, 2.9f, 0.35f), Cherry).Lay(90, 0, 0).At(2.35f, 0.35f).Screws(Side.Top, Column(2, 2));
        plane.Layer();
        // Four circles 0.52 apart are centred on zero and then moved by 0.55, which gives x =
        // -0.23, 0.29, 0.81 and 1.33.
        var windows = Outline.Circle(0.17f).AtEach(Row(4, 0.52f, 0.4f)).Move(0.55f, 0);
        // The stone windows, grown by 0.06, have to be printed before the sky ones so that a thin
        // rim stays visible. The cockpit pane is added to the sky print alone and so has no rim.
        foreach (var half in plane.Halves(Snow, new(0.14f, -2.75f), new(0.5f, -1.9f), new(0.88f, -0.6f), new(1.02f, 0.8f), new(0.9f, 2f), new(0.2f, 2.75f)))
            half.Print(windows.Grow(0.06f), Stone).Print(windows + Outline.Polygon(0.1f, new(-1.5f, 0.1f), new(-2.3f, 0.1f), new(-2.1f, 0.55f), new(-1.5f, 0.62f)), Sky)
                .Print(Outline.Arc(0.35f, 0.07f, 200, 290).Move(-2, 0), Ink).Screws((-1.15f, -0.15f), (0.9f, -0.12f), (1.75f, 0.05f));
        plane.Layer();
        plane.Solid(Solids.Cylinder(0.5f, 4, 0.1f).Turn(0, 0, 90), Stone).Screws(Row(3, 1)).Screws(Side.Back, Sides(0.7f));
        return plane.Again((Snow, Cream), (Cherry, Violet), (Sun, Rose));
    }

    /// <summary>Its driver has a surfboard on the roof.</summary>
    public static BoardPlan Car()
    {
        var car = new BoardPlan("car", Blue, Yellow, Green, Pink, Purple, White, Cyan);
        // The wheel centres at x = 1.55 and -1.55, y = -1.5 are repeated in the arches cut from
        // the body below. A wheel of 0.75 in an arch of 0.9 leaves 0.15 of room, so move or resize
        // both together.
        foreach (var side in new[] { 0, 180 })
            foreach (var (x, _) in Sides(1.55f))
                car.Solid(Solids.Cylinder(0.75f, 0.5f, 0.18f).FacePlayer(), Ink).At(x, -1.5f, -1.55f).Around(side).With(Solids.Cylinder(0.46f, 0.14f, 0.06f).FacePlayer().Move(0, 0, -0.22f), Snow).Hang(0);
        // Repeat puts the two roof bars at x = 0 and 1.5, and the Move after it centres them at
        // -0.75 and 0.75 under the board.
        car.Solid(Solids.Ball(1).Scale(2.1f, 0.14f, 0.52f), Sun).At(0.25f, 1.95f).With(Solids.Capsule(0.09f, 1.5f).Turn(90, 0, 0).Repeat(2, rack => rack.Move(1.5f, 0)).Move(-0.75f, -0.2f), Stone)
            .Print(Side.Top, Outline.Rectangle(5, 0.16f), Coral).Screws(Side.Top, Sides(0.95f)).Present(ERewardType.kGold, 10, Side.Top);
        car.Layer();
        var pane = Outline.Rectangle(1.05f, 0.72f, 0.26f);
        var rearPane = Outline.Rectangle(1.15f, 0.62f, 0.24f).Move(0, 0.58f);
        foreach (var side in new[] { 0, 180 })
        {
            // The rear of the car is at positive x. On the shell turned by 180 degrees that end is
            // its own left, so the side is swapped to bring both parts of the rear window
            // together. The x offset changes sign for the same reason: -0.25 becomes 0.25 after
            // the turn.
            var rear = side == 0 ? Side.Right : Side.Left;
            car.Shell(180, Cherry, Ball(1.28f, 0, 80)).Stretch(1.35f, 1.15f, 0.85f).At(side == 0 ? 0.25f : -0.25f, 0.08f).Around(side)
                .Glass(pane.Move(0.64f, 0.56f).Both()).Glass(rear, rearPane).Screws((0, 1.12f), (0, 0.4f));
        }
        car.Layer();
        var body = Outline.Polygon(0.6f, new(-2.75f, -1.5f), new(2.75f, -1.5f), new(2.65f, 0.12f), new(-2.65f, 0.12f)) - Outline.Circle(0.9f).Move(1.55f, -1.5f).Both();
        foreach (var side in new[] { 0, 180 })
        {
            // This is the sign of a half's own x that points to the front, at the left of the
            // board. The turned half needs the opposite sign, or its headlight would end up at the
            // rear; the coral print uses the other end of each half.
            var ahead = side == 0 ? -1 : 1;
            // Each half is 1.2 thick and centred 0.61 from the middle, so its inner face stops
            // 0.01 short of it and the halves keep a gap of 0.02.
            var half = car.Solid(Solids.Plate(body, 1.2f, 0.3f), Cherry).At(0, 0, -0.61f).Around(side)
                .Print(side == 0 ? Side.Right : Side.Left, Outline.Ellipse(0.4f, 0.52f).Move(0, -0.45f), Coral)
                .With(Solids.Ball(0.38f).Scale(0.5f, 1, 1).Move(2.72f * ahead, -0.38f), Snow).With(Solids.Ball(0.21f).Scale(0.5f, 1.15f, 1).Move(2.83f * ahead, -0.38f), Ink)
                .Print(Outline.Rectangle(0.32f, 0.1f, 0.05f).Move(0.1f, -0.28f), Snow).Screws((0, -0.75f), (-2.3f, -0.35f), (2.3f, -0.35f));
            // The plate belongs on the centre line, so only one half carries it. Its z of 0.61
            // cancels the half's own -0.61, and the darker box sits a little further out to show
            // on the white one.
            if (side == 0)
                half.With(Solids.Box(0.12f, 0.36f, 1, 0.04f).Move(2.72f, -0.72f, 0.61f), Snow).With(Solids.Box(0.04f, 0.12f, 0.66f, 0).Move(2.78f, -0.72f, 0.61f), Ink);
        }
        foreach (var way in new[] { 1, -1 })
            car.Solid(Solids.Capsule(0.24f, 2.1f).FacePlayer(), Snow).At(2.75f * way, -1.6f).Screws(way > 0 ? Side.Right : Side.Left, Sides(0.6f));
        car.Layer();
        car.Solid(Solids.Ball(0.62f), Wood).At(0.2f, 0.75f).With(Solids.Ball(0.22f).Move(0.48f, 0.5f).Both(), Wood).Smile(0, -0.02f, 0.8f).Screws((0, 0.4f)).Screws(Side.Back, (0, 0));
        car.Solid(Solids.Box(5.1f, 0.4f, 1.6f, 0.15f), Ash).At(0, -1.85f).With(Solids.Cylinder(0.13f, 2.7f).FacePlayer().Move(1.55f, 0.33f).Both(), Stone).Screws(Side.Top, Row(4, 1.1f)).Screws(Side.Bottom, Row(4, 1.1f));
        return car.Again((Cherry, Tangerine), (Sun, Mint), (Coral, Snow));
    }

    /// <summary>A bear drives it.</summary>
    public static BoardPlan Train()
    {
        var train = new BoardPlan("train", Red, Blue, Yellow, Green, Orange, White, Purple, Pink);
        var spokes = Outline.Rectangle(0.9f, 0.1f) + Outline.Rectangle(0.1f, 0.9f);
        foreach (var side in new[] { 0, 180 })
        {
            foreach (var (x, _) in Row(3, 1.45f))
                train.Solid(Solids.Cylinder(0.66f, 0.36f, 0.14f).FacePlayer(), Cherry).At(x - 0.15f, -1.95f, -1.22f).Around(side).Print(Outline.Ring(0.5f, 0.42f) + spokes, Sun).Hang(0);
            // The opening is centred at 0.1 + 0.48 = 0.58, which frames the bear's head at 0.5. As
            // the walls are turned after placing, the far one starts at -1.65 to end up at 1.65,
            // under the roof.
            train.Solid(Solids.Plate(Outline.Rectangle(1.9f, 2.6f, 0.35f) - Outline.Rectangle(1.2f, 1.05f, 0.35f).Move(0, 0.48f), 0.34f, 0.12f), Leaf).At(side == 0 ? 1.65f : -1.65f, 0.1f, -1.02f).Around(side).Screws(Sides(0.55f, -0.75f));
        }
        train.Solid(Solids.Ball(1).Scale(1.35f, 0.36f, 1.45f), Forest).At(1.65f, 1.62f).Screws(Side.Top, Corners(0.6f, 0.6f)).Present(ERewardType.kGold, 15, Side.Top);
        // The three puffs rise and drift to the right, away from the train's front.
        train.Solid(Solids.Lathe(0.1f, new(0, -0.6f), new(0.3f, -0.6f), new(0.36f, 0.1f), new(0.58f, 0.2f), new(0.58f, 0.55f), new(0, 0.55f)), Ink).At(-1.75f, 1.25f).With(Solids.Ball(0.36f).Move(0.05f, 0.75f) + Solids.Ball(0.44f).Move(0.4f, 1.15f) + Solids.Ball(0.3f).Move(0.9f, 1.35f), Snow)
            .Screws((0, 0.35f)).Screws(Side.Back, (0, 0.35f));
        train.Solid(Solids.Capsule(0.38f, 1), Sun).At(-0.45f, 0.9f).Screws(Side.Top, (0, 0));
        train.Layer();
        // Its front looks ahead, to the left.
        train.Solid(Solids.Cylinder(1.05f, 0.4f, 0.18f).FacePlayer(), Cream).At(0, -0.2f, -2.55f).Around(90).Smile(0, -0.02f, 1.15f).Screws(Sides(0.42f, 0.62f)).Screws(Sides(0.42f, -0.66f));
        // The bands lie 1.175 either side of the boiler's middle. With half its length at 1.45,
        // each band is 0.275 in from an end.
        var bands = Outline.Rectangle(0.14f, 4).AtEach(Row(2, 2.35f));
        // The boiler's left end is at -0.85 - 1.45 = -2.3, while the back of the face lies at
        // -2.35, so lengthening the boiler soon makes them overlap.
        train.Solid(Solids.Cylinder(0.94f, 2.9f, 0.12f).Turn(0, 0, 90), Sea).At(-0.85f, -0.2f).Print(bands, Sun).Print(Side.Back, bands, Sun).Screws(Row(3, 0.75f, 0.1f)).Screws(Side.Back, Row(3, 0.75f, 0.1f));
        train.Layer();
        var bear = Solids.Ball(0.2f).Move(0.4f, 0.5f).Both();
        train.Solid(Solids.Ball(0.6f), Wood).At(1.65f, 0.5f).With(bear, Wood).BothSides(head => head.Smile(0, -0.08f, 0.75f)).Screws(Side.Top, (0, 0));
        // The rod is 0.55 below the chassis at -1.4, which puts it at -1.95, the height of the
        // wheels. At 2.4 long it reaches 1.2 to each side, into wheels centred at 1.22.
        var axle = Solids.Box(0.3f, 0.7f, 1.7f, 0.1f).Move(0, -0.35f) + Solids.Cylinder(0.14f, 2.4f).FacePlayer().Move(0, -0.55f);
        train.Solid(Solids.Box(5.4f, 0.5f, 1.9f, 0.2f), Stone).At(0, -1.4f).With(axle.Move(-1.45f, 0) + axle + axle.Move(1.45f, 0), Ink)
            .Screws(Side.Right, Sides(0.5f)).Screws(Side.Bottom, (-0.73f, 0), (0.73f, 0), (2.15f, 0)).Screws(Side.Top, (-2, 0), (1, 0)).Screws(Side.Left, (0, 0));
        // Forest turns into Cherry while Cherry turns into Navy, so the roof and the wheels stay
        // different only if each colour is replaced once, by its own pair.
        return train.Again((Sea, Mint), (Leaf, Coral), (Forest, Cherry), (Cherry, Navy));
    }

    /// <summary>Its portholes have lids.</summary>
    public static BoardPlan Submarine()
    {
        var submarine = new BoardPlan("submarine", Red, Blue, White);
        submarine.Solid(Solids.Tube(0.17f, new(0, -0.7f, 0), new(0, 0.45f, 0), new(-0.12f, 0.65f, 0), new(-0.5f, 0.68f, 0)), Ash).At(0.35f, 2.6f).Screws((0, -0.4f), (0, 0.35f));
        submarine.Solid(Solids.Box(1.7f, 0.9f, 0.9f, 0.35f), Tangerine).At(0.2f, 1.42f).Screws(Sides(0.5f)).Screws(Side.Back, Sides(0.5f));
        foreach (var side in new[] { 0, 180 })
            foreach (var (x, _) in Row(3, 1.35f))
            {
                var porthole = submarine.Plate(Outline.Circle(0.5f), Tangerine).At(x, -0.25f, -1.42f).Around(side).Sticker(Outline.Circle(0.32f), Sky)
                    .With(Solids.Cylinder(0.4f, 0.3f).FacePlayer().Move(0, 0, 0.25f), Tangerine).Hang(0).Lids(0);
                // On each side the row gives x = -1.35, 0 and 1.35, so the middle porthole starts
                // with its lid closed and the outer two with theirs open. An even count would have
                // no porthole at zero and so none closed.
                porthole[0].IsCoverOpen = x != 0;
            }
        // Two overlapping ellipses make the blades. The quarter turn faces them along the hull,
        // and x = 3.1 keeps them clear of the hull's end at 2.75.
        submarine.Plate(Outline.Ellipse(0.5f, 1.1f).Move(0, 0.75f) + Outline.Ellipse(0.5f, 1.1f).Move(0, -0.75f), Ash, 0.2f).With(Solids.Ball(0.26f), Tangerine).Turn(0, 90, 0).At(3.1f, -0.25f).Hang(0.7f);
        submarine.Layer();
        // The hull, its core, the portholes and the propeller share an axis at y = -0.25, so shift
        // them all together.
        foreach (var half in submarine.Halves(Lemon, new(0.14f, -2.75f), new(0.6f, -2.3f), new(1.02f, -1.2f), new(1.08f, 0.4f), new(0.95f, 1.7f), new(0.5f, 2.5f), new(0.14f, 2.75f)))
            half.At(0, -0.25f).Print(Outline.Rectangle(6, 0.16f).Move(0, -0.72f), Tangerine).Eye(-2.15f, 0.2f, 1.3f).Print(Outline.Arc(0.24f, 0.07f, 205, 335).Move(-2.15f, -0.12f), Ink)
                .Screws((-0.68f, 0.62f), (0.68f, 0.62f), (2.02f, 0.1f));
        submarine.Layer();
        submarine.Solid(Solids.Cylinder(0.6f, 3.6f, 0.15f).Turn(0, 0, 90), Cherry).At(0, -0.25f).Screws(Row(3, 0.95f)).Screws(Side.Back, Sides(0.6f));
        return submarine.Again((Lemon, Mint), (Tangerine, Violet), (Ash, Cream));
    }

    public static BoardPlan Helicopter()
    {
        var copter = new BoardPlan("helicopter", Blue, Yellow, Green, White, Purple, Orange) { LateBox = 0.33f };
        // The rotor, the cabin halves and the core all use x = -0.6; moving one alone would take
        // the rotor off the cabin's middle.
        copter.Solid(Solids.Plate(Outline.Rectangle(6, 0.5f, 0.24f) + Outline.Rectangle(0.5f, 6, 0.24f), 0.18f, 0.08f).FaceUp(), Navy).At(-0.6f, 2.2f).With(Solids.Cylinder(0.15f, 0.6f).Move(0, -0.35f), Stone).Hang(Side.Top, 0);
        copter.Solid(Solids.Plate(Outline.Rectangle(1.5f, 0.3f, 0.14f) + Outline.Rectangle(0.3f, 1.5f, 0.14f), 0.3f, 0.1f), Navy).Turn(0, 0, 30).At(2.75f, 0.8f, -0.42f).Hang(0);
        copter.Solid(Solids.Cone(0.2f, 0.42f, 2.1f, 0.1f).Turn(0, 0, 82), Cherry).At(1.75f, 0.4f).With(Solids.Plate(Outline.Polygon(0.12f, new(0.6f, 0), new(1.15f, 0), new(1.4f, 1.1f), new(0.95f, 1.1f)), 0.2f), Sun).Screws((-0.5f, 0), (0.3f, 0.1f)).Screws(Side.Back, (0, 0));
        // Each strut rises 0.75 from the skid and leans 0.35 inwards. Repeat and the Move after it
        // place the pair at -0.6 and 0.3 along the skid.
        foreach (var side in new[] { 0, 180 })
            copter.Solid(Solids.Tube(0.17f, new(-1.75f, 0.25f, 0), new(-1.5f, 0, 0), new(1.3f, 0, 0)), Stone).At(side == 0 ? -0.5f : 0.5f, -2.1f, -1).Around(side)
                .With((Solids.Tube(0.09f, new(0, 0, 0), new(0, 0.75f, 0.35f))).Repeat(2, strut => strut.Move(0.9f, 0)).Move(-0.6f, 0), Stone).Screws((-0.9f, 0), (0.8f, 0));
        copter.Layer();
        var (pane, windscreen) = (Outline.Rectangle(0.8f, 0.8f, 0.3f).Move(-0.42f, 0.48f), Outline.Rectangle(1.7f, 0.95f, 0.4f).Move(0, 0.64f));
        // The halves are kept in a variable because the lamp is added to the first one after the
        // loop. Both are cut with the same windscreen on the left, where they meet, so the opening
        // runs across the seam.
        var hull = copter.Halves(Cherry, new(0.13f, -1.42f), new(0.5f, -1.28f), new(1.15f, -0.7f), new(1.45f, 0.3f), new(1.15f, 1.35f), new(0.13f, 1.95f));
        foreach (var half in hull)
            half.At(-0.6f, 0).Glass(pane).Glass(Side.Left, windscreen).Print(Outline.Arc(0.4f, 0.08f, 220, 320).Move(-0.95f, -0.35f), Ink).Print(Outline.Rectangle(1.1f, 0.18f, 0.08f).Move(0.6f, -0.55f), Sun)
                .Screws((0.3f, 0.85f), (0.7f, -0.05f), (-0.25f, -1.02f));
        // Its lamp, where the halves meet.
        hull[0].With(Solids.Ball(0.22f).Scale(0.6f, 1, 1).Move(-2, 0), Sun);
        copter.Layer();
        copter.Solid(Solids.Cylinder(0.65f, 2, 0.2f).Turn(0, 0, 90), Lemon).At(-0.6f, 0).Smile(0, 0.02f, 0.5f).Screws(Sides(0.72f)).Screws(Side.Back, Sides(0.5f)).Screws(Side.Top, (0, 0)).Screws(Side.Bottom, (0, 0));
        return copter.Again((Cherry, Berry), (Sun, Cream));
    }

    /// <summary>The screws are its lights.</summary>
    public static BoardPlan Saucer()
    {
        var saucer = new BoardPlan("flying saucer", Red, Yellow, Green, Orange, White, Blue, Pink) { ExtraHole = Locks.Video };
        // Only the right feeler is described; Both adds its mirror image. The ball at (0.52, 1.35)
        // caps the tube's end at (0.5, 1.25).
        var feeler = Solids.Tube(0.06f, new(0.25f, 0.7f, 0), new(0.5f, 1.25f, 0)) + Solids.Ball(0.16f).Move(0.52f, 1.35f);
        saucer.Solid(Solids.Ball(0.95f).Scale(1.05f, 1, 0.9f), Mint).At(0, 1.45f).With(feeler.Both(), Forest).Smile(0, 0, 1.2f).Screws((0, 0.6f)).Screws(Side.Back, Sides(0.4f));
        foreach (var side in Around(3))
            saucer.Solid(Solids.Capsule(0.17f, 1.3f), Stone).At(0, -1.75f, -1.2f).Around(side).With(Solids.Ball(0.3f).Scale(1, 0.6f, 1).Move(0, -0.62f), Sun).Hang(0);
        saucer.Layer();
        // The angles go up in steps of 60, so the remainder is zero at 0, 120 and 240 and the two
        // colours alternate around the rim.
        foreach (var side in Around(6))
            saucer.Shell(60, side % 120 == 0 ? Lilac : Violet, new(2.85f, 0), new(2.2f, 0.5f), new(1.2f, 0.75f)).Around(side).Screws(Sides(0.55f, 0.3f));
        saucer.Layer();
        // The four lower quarters start at 45, so their middles fall at 45, 135, 225 and 315.
        foreach (var side in Around(4, 45))
            saucer.Shell(90, Navy, new(0.9f, -1), new(2, -0.75f), new(2.75f, -0.3f)).Around(side).Screws((0, -0.6f), (0, -0.85f - 0.05f));
        saucer.Layer();
        saucer.Solid(Solids.Cylinder(1.6f, 0.3f, 0.12f), Lemon).At(0, 0).Screws(Side.Top, Ring(4, 1)).Screws(Side.Bottom, Ring(3, 0.9f));
        // Lilac and Violet are both replaced and used as replacements. Their own pairs come first,
        // so even when applied in turn no colour would be changed twice.
        return saucer.Again((Lilac, Ash), (Violet, Stone), (Mint, Lilac), (Forest, Violet));
    }
}
