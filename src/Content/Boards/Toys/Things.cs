/*
 * Builds boards shaped like everyday objects and toys, such as a gift, a clock or a television,
 * with each method returning its own new BoardPlan. Calls to Layer split a plan from the outside
 * in, so moving a piece across one changes what it covers. Calls on a piece change it in place:
 * one kept in a variable can take more prints and screws later, and Gift and TreasureChest keep
 * some to chain them at the end. Loops over way mirror a part by multiplying X by 1 or -1, while
 * loops over side turn it around the upright axis.
 */
using Game;
using static Content.Boards.Hues;
using static Content.Boards.Places;

namespace Content.Boards.Toys;

internal static class Things
{
    /// <summary>The lid is chained until the ribbon in front is gone. A rabbit waits inside.</summary>
    public static BoardPlan Gift()
    {
        var gift = new BoardPlan("gift", Red, Blue, Green, Purple, Cyan);
        // The smaller ellipse cuts the hole, which leaves a loop of the bow.
        var loop = Outline.Ellipse(1.5f, 0.95f) - Outline.Ellipse(0.75f, 0.4f);
        foreach (var way in new[] { 1, -1 })
            gift.Plate(loop, Sun).Turn(0, 0, 28 * way).At(1.05f * way, 2.15f).Hang(0.3f);
        gift.Solid(Solids.Ball(0.42f), Sun).At(0, 1.88f, -0.62f).Hang(0);
        // ToArray does more than allow the index below: Select is lazy, and without it the ribbons
        // would be added only when first read, after the calls to Layer. The first element is the
        // ribbon at turn 0, in front.
        var ribbons = Around(4).Select(side => gift.Plate(Outline.Rectangle(0.75f, 2.6f, 0.08f), Sun).At(0, -1.15f, -1.95f).Around(side).Hang(0.7f)).ToArray();
        gift.Layer();
        var dots = Outline.Circle(0.15f).AtEach((-1.1f, 1), (-0.7f, 0.35f), (-1.2f, -0.2f)).Both();
        // The band is 4 long and 0.85 high against the lid's 3.9 and 0.75, so it stands out by
        // 0.05 all round. A copy turned by 90 degrees makes the cross.
        var band = Solids.Box(0.75f, 0.85f, 4, 0.12f);
        var lid = gift.Solid(Solids.Box(3.9f, 0.75f, 3.9f, 0.15f), Berry).At(0, 1).With(band + band.Turn(0, 90, 0), Sun).Screws(Sides(1.4f)).Screws(Side.Back, Sides(1.4f));
        gift.Layer();
        foreach (var side in Around(4))
        {
            var wall = gift.Plate(Outline.Rectangle(3.1f, 3.12f, 0.12f), Rose).At(0, -0.99f, -1.6f).Around(side).Sticker(dots, Snow, 0.03f).Screws(Sides(1.1f, -0.9f));
            // The floor is part of the front wall and is placed from that wall's centre: Z = -1.6
            // + 1.56 = -0.04 puts it under the middle of the box, at Y = -0.99 - 1.42 = -2.41.
            if (side == 0)
                wall.Joined(Solids.Box(2.84f, 0.2f, 2.86f).Move(0, -1.42f, 1.56f), Berry);
        }
        gift.Solid(Solids.Ball(0.95f), Sky).At(0, -1.1f).With(Solids.Ball(1).Scale(0.2f, 0.55f, 0.14f).Turn(0, 0, -12).Move(0.42f, 1.08f).Both(), Sky).Smile(0, -0.1f, 1.1f).Screws((0, 0.52f)).Screws(Side.Back, (0, 0));
        // Both pieces are named by their first fastening, the lid by its first front screw and the
        // front ribbon by what it hangs from. The chain comes last, as both pieces have to exist.
        gift.Chain(locked: lid[0], key: ribbons[0][0]);
        gift.HideRabbit(LevelEffects.Confetti);
        return gift.Again((Rose, Lemon), (Berry, Tangerine), (Sun, Snow), (Snow, Tangerine));
    }

    public static BoardPlan Snowman()
    {
        var snowman = new BoardPlan("snowman", Red, Blue, Green, Purple);
        snowman.Solid(Solids.Cylinder(0.62f, 0.95f, 0.08f), Ink).At(0, 3.17f).With(Solids.Cylinder(0.64f, 0.2f, 0.04f).Move(0, -0.3f), Cherry).Hang(0.1f);
        snowman.Solid(Solids.Cylinder(1.05f, 0.16f, 0.06f), Ink).At(0, 2.54f).Screws(Side.Top, (0.82f, 0));
        // Each X is multiplied by way, so one description gives both arms. The tube starts at
        // -0.55, on the side of the body, and joins the flat twig to it.
        foreach (var way in new[] { 1, -1 })
            snowman.Plate(Outline.Line(0.3f, new(0, 0), new(1.1f * way, 0.7f)) + Outline.Line(0.24f, new(0.75f * way, 0.45f), new(1.2f * way, 0.3f)), Bark).At(1.48f * way, 0.1f, -0.1f)
                .With(Solids.Tube(0.14f, new(-0.55f * way, -0.35f, 0), new(0.1f * way, 0.06f, 0)), Bark).Hang(0);
        foreach (var side in new[] { 0, 180 })
            snowman.Shell(180, Cherry, new(1.13f, 0.8f), new(1.13f, 0.92f)).Around(side).Hang(0);
        snowman.Layer();
        // FacePlayer points the cone forwards before Move sets it in front of the face; moving it
        // first would let the turn carry it elsewhere.
        snowman.Shell(180, Snow, Ball(0.85f)).At(0, 1.45f)
            .Smile(0, 0, 1.1f).With(Solids.Cone(0.14f, 0.02f, 0.7f, 0.02f).FacePlayer().Move(0, 0.06f, -1.25f), Tangerine).Screws(Sides(0.8f, 0.08f));
        // The back half needs no other position, since with X and Z at 0 half a turn leaves its
        // centre where it is.
        snowman.Shell(180, Snow, Ball(0.85f)).At(0, 1.45f).Around(180).Screws(Sides(0.4f));
        foreach (var side in new[] { 0, 180 })
        {
            // In front they are the buttons of its coat.
            snowman.Shell(180, Snow, Ball(1.1f)).Around(side).Screws(side == 0 ? [(0, 0.22f), (0, -0.48f)] : Sides(0.5f));
            // Stretch lowers the ball before At places it, so its half height is 1.5 * 0.9 = 1.35
            // around Y = -1.75. Front and back differ only in their screws.
            snowman.Shell(180, Snow, Ball(1.5f)).Stretch(1, 0.9f, 1).At(0, -1.75f).Around(side).Screws(side == 0 ? Column(2, 0.85f) : Sides(0.75f));
        }
        snowman.Layer();
        // The core is 3.4 high around -0.6, from -2.3 to 1.1, so it passes through the body and up
        // into the head.
        snowman.Solid(Solids.Cylinder(0.45f, 3.4f, 0.15f), Sky).At(0, -0.6f).Smile(0, -0.3f, 0.6f).Screws((0, 0.4f), (0, -1)).Screws(Side.Back, (0, -1));
        return snowman.Again((Snow, Cream), (Cherry, Violet), (Sky, Rose));
    }

    public static BoardPlan Teapot()
    {
        var teapot = new BoardPlan("teapot", Red, Yellow, Green, Purple, Orange);
        teapot.Solid(Solids.Ball(0.34f), Sun).At(0, 1.9f).Hang(0);
        // The lid's rim has a radius of 1.2, just more than the opening of the belly below it,
        // which is about 1.17.
        teapot.Solid(Solids.Lathe(0.08f, new(0, -0.1f), new(1.2f, -0.1f), new(0.85f, 0.28f), new(0, 0.42f)), Cream).At(0, 1.15f).Screws((0, 0.15f)).Screws(Side.Back, (0, 0.15f));
        // The spout and the handle are tubes whose points are given in the plan's own coordinates,
        // without At, so moving the belly doesn't move them.
        teapot.Solid(Solids.Tube(0.3f, new(-1.4f, -0.7f, 0), new(-2.1f, -0.3f, 0), new(-2.3f, 0.5f, 0), new(-2.75f, 0.95f, 0)), Sea).Screws((-1.95f, -0.42f), (-2.4f, 0.6f));
        teapot.Solid(Solids.Tube(0.2f, new(1.45f, 0.6f, 0), new(2.3f, 0.75f, 0), new(2.65f, -0.1f, 0), new(2.2f, -0.95f, 0), new(1.4f, -1, 0)), Sea).Screws((2.3f, 0.62f), (2.3f, -0.85f));
        teapot.Layer();
        // Five circles around a centre form a flower. They reach in to 0.06 from its middle, so
        // the Sun dot of 0.12 has to be printed after them to lie on top.
        var petals = Outline.Circle(0.16f).AtEach(Ring(5, 0.22f));
        foreach (var side in Around(4))
        {
            // The two angles cut the ball off at both ends. At 46 degrees it ends 1.68 * sin 46 =
            // 1.21 above its centre, at Y = 0.91 under the lid, and at -62 it ends 1.48 below, at
            // -1.78 above the foot.
            var belly = teapot.Shell(90, Cream, Ball(1.68f, -62, 46)).At(0, -0.3f).Around(side);
            if (side == 0)
                belly.Smile(0, -0.1f, 1.15f).Screws((0.62f, 0.6f), (-0.62f, -0.9f));
            else
                belly.Print(petals, Rose).Print(Outline.Circle(0.12f), Sun).Screws((0.62f, 0.55f), (-0.62f, -0.85f));
        }
        teapot.Layer();
        teapot.Solid(Solids.Cylinder(1.1f, 0.3f, 0.1f), Sea).At(0, -2).Screws(Side.Bottom, Ring(3, 0.6f));
        teapot.Solid(Solids.Cylinder(0.8f, 2, 0.3f), Cocoa).At(0, -0.6f).Screws((0, 0.4f), (0, -0.4f)).Screws(Side.Back, (0, 0));
        return teapot.Again((Cream, Rose), (Sea, Berry), (Rose, Snow));
    }

    public static BoardPlan Clock()
    {
        var clock = new BoardPlan("clock", Red, Blue, Yellow, Green, Purple, Pink);
        // Both hands start at (0, 0) of their outlines, and At puts that point on the middle of
        // the dial, (0, -0.2). They differ in depth, -1.2 and -0.95, so one passes in front of the
        // other.
        clock.Plate(Outline.Line(0.34f, new(0, 0), new(0, 1.25f)), Ink, 0.2f).At(0, -0.2f, -1.2f).Hang(0.2f);
        clock.Plate(Outline.Line(0.34f, new(0, 0), new(1.05f, -0.2f)), Cherry, 0.2f).At(0, -0.2f, -0.95f).Screws((0.08f, 0), (0.97f, -0.18f));
        foreach (var way in new[] { 1, -1 })
        {
            // The tilt is multiplied by way as well as the position, which makes the two bells
            // lean apart and, below, the two feet.
            clock.Solid(Solids.Turned(new(0, -0.15f), new(0.82f, 0), new(0.62f, 0.5f), new(0, 0.75f)).Turn(0, 0, -32 * way), Sun).At(1.25f * way, 1.95f).Screws(Sides(0.35f, 0.15f));
            clock.Solid(Solids.Capsule(0.22f, 1.1f).Turn(0, 0, 28 * way), Ash).At(1.48f * way, -2.42f).Hang(0);
        }
        clock.Layer();
        // In the sticker, Both belongs to the last rectangle only, as a call binds tighter than
        // the plus. It doubles the mark at the right to the left, while those at the top and the
        // bottom are written out.
        clock.Plate(Outline.Circle(1.75f), Cream).At(0, -0.2f, -0.6f)
            .Sticker(Outline.Rectangle(0.16f, 0.36f, 0.05f).Move(0, 1.45f) + Outline.Rectangle(0.16f, 0.36f, 0.05f).Move(0, -1.45f) + Outline.Rectangle(0.36f, 0.16f, 0.05f).Move(1.45f, 0).Both(), Ink)
            .Smile(0, -0.78f, 0.78f)
            .Screws(Ring(4, 1.2f, 45)).Ice(0);
        clock.Layer();
        // The front ring has its screws at 1.95, outside the dial's radius of 1.75, so the dial
        // doesn't cover them. Those at the back sit at 1.75, halfway between the ring's edges of
        // 1.35 and 2.15. Only the front ring holds the present.
        foreach (var side in new[] { 0, 180 })
        {
            var rim = clock.Plate(Outline.Ring(2.15f, 1.35f), Sea, 0.4f).At(0, -0.2f, -0.24f).Around(side).Screws(side == 0 ? Ring(4, 1.95f, 45) : Ring(5, 1.75f));
            if (side == 0)
                rim.Present(ERewardType.kGold, 10, Side.Top);
        }
        // This disc fills the hole of the back ring with 0.15 to spare, 1.2 against 1.35, and so
        // shares its depth.
        clock.Plate(Outline.Circle(1.2f), Coral).At(0, -0.2f, -0.24f).Around(180).Screws(Ring(3, 0.6f));
        clock.Solid(Solids.Cylinder(0.9f, 0.5f, 0.1f).FacePlayer(), Lilac).At(0, -0.2f).Screws(Ring(2, 0.45f));
        return clock.Again((Sea, Tangerine), (Sun, Ash), (Coral, Mint));
    }

    /// <summary>It has a heart.</summary>
    public static BoardPlan Guitar()
    {
        var guitar = new BoardPlan("guitar", Red, Blue, Yellow, Green, White);
        // One outline shapes the front, the back and the frame between them, so a change here
        // reshapes them together. The heart and the screws have fixed places and must be checked
        // against it.
        var body = (Outline.Circle(1.7f).Move(0, -1.55f) + Outline.Circle(1.25f).Move(0, 0.15f)).Fill(0.6f);
        guitar.Solid(Solids.Capsule(0.2f, 1.5f).Turn(0, 0, 90), Cocoa).At(0, -2.5f, -0.85f).Screws(Sides(0.42f));
        var frets = Outline.Rectangle(0.7f, 0.06f).AtEach(Column(5, 0.55f)).Move(0, 0.1f);
        guitar.Solid(Solids.Plate(Outline.Rectangle(0.72f, 3.1f, 0.16f), 0.3f, 0.1f), Cocoa).At(0, 1.65f, -0.82f).Print(frets, Sand).Screws(Column(3, 1.1f));
        // A peg is built for the right side, with its knob outwards. Two of them are joined before
        // Both mirrors them, which gives four.
        var peg = Solids.Capsule(0.09f, 0.5f).Turn(0, 0, 90) + Solids.Ball(0.15f).Move(0.3f, 0);
        guitar.Solid(Solids.Plate(Outline.Polygon(0.3f, new(-0.45f, -0.6f), new(0.45f, -0.6f), new(0.72f, 0.55f), new(-0.72f, 0.55f)), 0.36f, 0.16f), Berry).At(0, 3.3f, -0.5f).With((peg.Move(0.8f, 0.25f) + peg.Move(0.7f, -0.2f)).Both(), Sun).Hang(0.1f);
        guitar.Layer();
        foreach (var side in new[] { 0, 180 })
        {
            // The faces are 0.36 thick at a depth of 0.47, so they end 0.29 from the middle and
            // just clear the frame, whose half thickness is 0.26.
            var face = guitar.Solid(Solids.Plate(body, 0.36f, 0.16f), side == 0 ? Tangerine : Wood).At(0, 0, -0.47f).Around(side);
            if (side == 0)
                face.Print(Outline.Circle(0.62f).Move(0, -0.4f), Sand).Print(Outline.Circle(0.48f).Move(0, -0.4f), Cocoa).Smile(0, -1.62f, 1.15f).Screws(Sides(0.85f, 0.45f)).Screws(Sides(1.25f, -1.55f)).Screws((0, -0.4f));
            else
                face.Print(Outline.Star(5, 0.55f, 0.32f, 0.06f).Move(0, -1.4f), Sand).Screws(Sides(0.7f, 0.5f)).Screws(Sides(1.1f, -1.4f)).Screws((0, -2.55f));
        }
        guitar.Layer();
        // The same outline shrunk by 0.4 is cut from one shrunk by 0.06. That leaves a hollow
        // frame 0.34 wide, a little inside the edge of the faces, with room for the heart.
        guitar.Solid(Solids.Plate(body.Grow(-0.06f) - body.Grow(-0.4f), 0.52f, 0.08f), Wood).Screws(Side.Left, (0, 0.15f), (0, -1.55f)).Screws(Side.Right, (0, 0.15f), (0, -1.55f)).Screws(Side.Bottom, (0, 0));
        guitar.Solid(Solids.Plate(Outline.Heart(1.9f), 0.5f, 0.2f), Rose).At(0, -1.4f).Smile(0, -0.1f, 0.7f).Screws((0, 0.42f)).Screws(Side.Back, Sides(0.4f, 0.2f)).Bursts(LevelEffects.Hearts);
        return guitar.Again((Tangerine, Violet), (Wood, Lilac), (Berry, Sun), (Sand, Rose));
    }

    /// <summary>It has just taken a picture.</summary>
    public static BoardPlan Camera()
    {
        // FirstBoxes must hold hues from the list given to the constructor, and its order is also
        // the order of the stripes on the front.
        var camera = new BoardPlan("camera", Red, Blue, Yellow, Green, Pink, Purple, Orange) { Swings = false, FirstBoxes = [Red, Yellow, Green, Blue] };
        // The lens, the ring behind it and the middle screw of the front share the centre (0, 0.3)
        // at depths of -2, -1.5 and -1, so each covers the next. Move one and the others have to
        // follow.
        camera.Solid(Solids.Cylinder(1.15f, 0.5f, 0.16f).FacePlayer(), Ink).At(0, 0.3f, -2).With(Solids.Ball(0.52f).Scale(1, 1, 0.35f).Move(0, 0, -0.2f), Sea).With(Solids.Ball(0.13f).Scale(1, 1, 0.4f).Move(-0.17f, 0.2f, -0.34f), Snow).Screws(Ring(3, 0.82f));
        camera.Solid(Solids.Cylinder(0.4f, 0.4f, 0.14f), Cherry).At(-1.6f, 1.93f).Screws(Side.Top, (0, 0));
        camera.Solid(Solids.Box(1.3f, 0.7f, 0.4f, 0.18f), Lemon).At(1.35f, 1.4f, -1.45f).Screws((0, 0));
        camera.Solid(Solids.Plate(Outline.Rectangle(2.5f, 2.1f, 0.14f), 0.16f), Snow).At(0, -2.45f, -0.95f).Print(Outline.Rectangle(2.1f, 1.3f, 0.08f).Move(0, 0.02f), Sky).Smile(0, -0.05f, 1).Screws(Sides(1, -0.8f));
        camera.Layer();
        camera.Solid(Solids.Cylinder(1.5f, 0.34f, 0.14f).FacePlayer(), Ash).At(0, 0.3f, -1.5f).Screws(Ring(4, 1.1f, 45));
        camera.Layer();
        // The stripes are 0.22 wide and as far apart, so they touch. The 1.5 is half of one less
        // than the four boxes: it centres them at -0.33, -0.11, 0.11 and 0.33, and has to change
        // with their number.
        var front = camera.Solid(Solids.Plate(Outline.Rectangle(4.5f, 3.7f, 0.7f), 0.5f, 0.2f), Cream).At(0, 0, -1);
        // The rainbow below the lens tells which boxes come first.
        foreach (var (i, colour) in camera.FirstBoxes.Index())
            front.Print(Outline.Rectangle(0.22f, 2.2f).Move((i - 1.5f) * 0.22f, -0.9f), colour);
        front.Screws(Sides(1.75f, -1.3f)).Screws((-1.75f, 1.3f), (0, 0.3f));
        // The back has the same shape and depth as the front and is swung round by 180 degrees.
        // The Ink rectangle is printed first, so that 0.15 of it remains as a frame around the Sky
        // one.
        camera.Solid(Solids.Plate(Outline.Rectangle(4.5f, 3.7f, 0.7f), 0.5f, 0.2f), Cream).At(0, 0, -1).Around(180).Print(Outline.Rectangle(2.3f, 1.7f, 0.3f), Ink).Print(Outline.Rectangle(2, 1.4f, 0.2f), Sky).Smile(0, 0, 0.95f).Screws(Corners(1.75f, 1.3f));
        camera.Layer();
        // The case is 1.48 deep, so its faces lie at 0.74, while the plates before and behind it
        // end at 1 - 0.25 = 0.75.
        camera.Solid(Solids.Box(4.3f, 3.5f, 1.48f, 0.35f), Coral).Screws(Side.Left, Column(2, 1.6f)).Screws(Side.Right, Column(2, 1.6f)).Screws(Side.Top, (1.2f, 0)).Screws((-1, 0.6f), (1, 0.6f), (0, -0.8f)).Screws(Side.Back, Sides(0.8f)).Screws(Side.Bottom, (0, 0.1f));
        return camera.Again((Cream, Ash), (Ash, Snow), (Coral, Navy));
    }

    /// <summary>The lids on its chest open and close with every screw.</summary>
    public static BoardPlan Robot()
    {
        var robot = new BoardPlan("robot", Red, Blue, Yellow, Green, Orange, White, Purple);
        robot.Solid(Solids.Ball(0.3f), Cherry).At(0, 3.15f).With(Solids.Cylinder(0.08f, 0.6f, 0.02f).Move(0, -0.45f), Ash).Hang(0);
        // The numbers given to Lids count the places from Corners, so both have to be changed
        // together.
        robot.Solid(Solids.Plate(Outline.Rectangle(1.95f, 1.6f, 0.4f), 0.34f, 0.12f), Sun).At(0, -0.75f, -1.72f).Screws(Corners(0.52f, 0.42f)).Lids(0, 1, 2, 3);
        foreach (var way in new[] { 1, -1 })
        {
            robot.Solid(Solids.Cylinder(0.42f, 0.4f, 0.16f).Turn(0, 0, 90), Coral).At(1.6f * way, 1.65f).Hang(way > 0 ? Side.Right : Side.Left, 0);
            // The arm's X values carry way themselves, as the piece has no At. The back screw has
            // the opposite sign to reach the same arm from behind.
            robot.Solid(Solids.Tube(0.28f, new(1.55f * way, -0.1f, 0), new(2.1f * way, -0.4f, 0), new(2.2f * way, -1.1f, -0.1f), new(2 * way, -1.7f, -0.3f)), Ash)
                .With(Solids.Ball(0.42f).Move(1.98f * way, -1.8f, -0.32f), Coral).Screws((1.8f * way, -0.22f), (2.2f * way, -1)).Screws(Side.Back, (-2.2f * way, -1));
            robot.Solid(Solids.Ball(0.75f).Scale(0.95f, 0.72f, 1.2f), Coral).At(0.78f * way, -2.75f, -0.15f).Screws((0, 0)).Screws(Side.Back, (0, 0));
        }
        robot.Layer();
        // The screen is printed twice, first grown by 0.1 in Snow and then in Ink, which leaves a
        // pale rim around it.
        var screen = Outline.Rectangle(2.05f, 1.15f, 0.5f).Move(0, -0.05f);
        robot.Solid(Solids.Box(2.75f, 1.9f, 1.8f, 0.65f), Sky).At(0, 1.65f).Print(screen.Grow(0.1f), Snow).Print(screen, Ink)
            .Print((Outline.Ellipse(0.3f, 0.4f).Move(0.5f, 0.1f)).Both() + Outline.Arc(0.26f, 0.1f, 205, 335).Move(0, -0.1f), Mint)
            .Screws(Side.Back, Sides(0.6f)).Screws(Side.Top, Sides(0.75f));
        // Front and back are the same half shell; only the screws differ, and the back joins two
        // rows into one list.
        foreach (var side in new[] { 0, 180 })
            robot.Shell(180, Sea, new(0.8f, -2.2f), new(1.35f, -1.7f), new(1.45f, -0.7f), new(1.2f, 0.1f), new(0.7f, 0.45f)).Around(side).With(Solids.Cylinder(0.72f, 0.1f).Move(0, -2.16f), Sea).Screws(side == 0 ? Sides(0.45f, -0.75f) : [.. Sides(0.6f, -0.35f), .. Sides(0.6f, -1.4f)]);
        robot.Layer();
        robot.Solid(Solids.Plate(Outline.Heart(1.7f), 0.7f, 0.3f), Rose).At(0, -0.8f).Smile(0, -0.05f, 0.7f).Screws(Sides(0.42f, 0.4f)).Screws(Side.Back, (0, 0));
        return robot.Again((Sky, Rose), (Sea, Berry), (Coral, Cream));
    }

    /// <summary>The lid is chained until a band in front is gone.</summary>
    public static BoardPlan TreasureChest()
    {
        var chest = new BoardPlan("treasure chest", Red, Blue, Green, Purple, White, Pink);
        // ToArray creates the bands at once, in this layer, and keeps them for the chain. The
        // first is the one at X = -1.5.
        var bands = new[] { -1.5f, 1.5f }.Select(x => chest.Plate(Outline.Rectangle(0.55f, 1.9f, 0.1f), Sun, 0.24f).At(x, -1.35f, -1.92f).Screws(Column(2, 1))).ToArray();
        foreach (var x in new[] { -1.5f, 1.5f })
            chest.Plate(Outline.Rectangle(0.55f, 1.9f, 0.1f), Sun, 0.24f).At(x, -1.35f, -1.92f).Around(180).Hang(0.3f);
        chest.Layer();
        // The hoops are built upright like the shell of the lid, so they need the same two turns,
        // 90 about Z and then 90 about X, to lie along it. Their offsets of 1.5 line them up with
        // the bands on the walls.
        var hoop = Solids.Shell(180, 0.42f, new(1.55f, -0.25f), new(1.55f, 0.25f));
        // The rectangle spans Y = 0.01 to 1.51 and keeps only the upper half of the disc. This end
        // is already turned to face sideways, so it skips the turns that the hoops get.
        var end = Solids.Plate(Outline.Circle(1.42f) & Outline.Rectangle(3, 1.5f).Move(0, 0.76f), 0.2f).Turn(0, 90, 0);
        var lid = chest.Shell(180, Wood, new(1.5f, -2.3f), new(1.5f, 2.3f)).Lay(0, 0, 90).Lay(90, 0, 0).At(0, -0.15f).With((hoop.Move(0, 1.5f) + hoop.Move(0, -1.5f)).Turn(0, 0, 90).Turn(90, 0, 0), Sun).With(end.Move(2.2f, 0) + end.Move(-2.2f, 0), Bark).Screws(Sides(0.75f, 0.55f)).Screws(Side.Back, Sides(0.75f, 0.7f));
        chest.Layer();
        foreach (var side in new[] { 0, 180 })
            chest.Plate(Outline.Rectangle(4.6f, 1.9f, 0.12f), Wood).At(0, -1.35f, -1.5f).Around(side).Sticker(Outline.Rectangle(4.3f, 0.08f).AtEach((0, 0.3f), (0, -0.3f)), Bark, 0.02f).Screws(Sides(0.6f));
        // The end walls use the same Z for distance, 2.15, and the turns of 90 and 270 carry it
        // over to X.
        foreach (var side in new[] { 90, 270 })
            chest.Plate(Outline.Rectangle(2.6f, 1.9f, 0.12f), Bark).At(0, -1.35f, -2.15f).Around(side).Screws(Sides(0.7f));
        chest.Layer();
        var coin = Solids.Cylinder(0.42f, 0.14f, 0.05f);
        // Each coin is tilted before it is moved, so that it leans in its own place on the heap.
        var coins = coin.Turn(20, 0, 15).Move(-0.9f, 0.6f, -0.4f) + coin.Turn(-25, 0, 10).Move(0.3f, 0.58f, 0.5f) + coin.Turn(10, 0, -25).Move(1.1f, 0.6f, -0.3f);
        chest.Solid(Solids.Box(3.6f, 1, 2.3f, 0.3f), Sun).At(0, -1.25f).With(coins, Lemon).With(Solids.Box(3.98f, 0.1f, 2.68f, 0.02f).Move(0, -0.46f), Bark)
            .Screws(Side.Top, (-1.2f, 0.5f), (0.2f, -0.4f), (1.2f, 0.6f)).Screws(Side.Bottom, Sides(1)).Screws((0, 0)).Pays(ERewardType.kGold, 40);
        // The key is the second screw of the left band, so the order of the bands and of their
        // screws matters here.
        chest.Chain(locked: lid[0], key: bands[0][1]);
        return chest.Again((Wood, Cocoa), (Bark, Wood));
    }

    /// <summary>Its screen hides what is behind.</summary>
    public static BoardPlan Television()
    {
        var television = new BoardPlan("television", Red, Blue, Yellow, Green, Pink, Purple, Orange) { Swings = false, FirstBoxes = [Yellow, Red, Blue] };
        foreach (var way in new[] { 1, -1 })
        {
            // The rod is given from the ball's centre. Its foot is at X = 1.15 - 1.05 = 0.1 and Y
            // = 3.15 - 1.4 = 1.75, which is the top of the case, 3.5 high around 0.
            television.Solid(Solids.Ball(0.36f), Cherry).At(1.15f * way, 3.15f).With(Solids.Tube(0.09f, new(-1.05f * way, -1.4f, 0), new(0, 0, 0)), Stone).Screws((0, 0));
            // The front legs are fastened from the front and the back legs from behind, so each
            // pair can be reached from its own side.
            television.Solid(Solids.Cone(0.16f, 0.28f, 0.9f, 0.06f).Turn(0, 0, 14 * way), Bark).At(1.6f * way, -2.15f, -0.6f).Screws((0, 0));
            television.Solid(Solids.Cone(0.16f, 0.28f, 0.9f, 0.06f).Turn(0, 0, 14 * way), Bark).At(1.6f * way, -2.15f, 0.6f).Screws(Side.Back, (0, 0));
        }
        television.Solid(Solids.Cylinder(0.36f, 0.3f, 0.08f).FacePlayer(), Sun).At(1.95f, 0.88f, -1.15f).Screws((0, 0));
        television.Solid(Solids.Cylinder(0.36f, 0.3f, 0.08f).FacePlayer(), Sun).At(1.95f, 0.05f, -1.15f).Screws((0, 0));
        // The pins behind the screen come from the same Corners as its screws, so the two lists
        // must stay equal. They stand 0.25 further back, between the screen at -1.72 and the dark
        // plate at -1.25, whose screws the screen covers.
        television.Plate(Outline.Rectangle(3.2f, 2.6f, 0.6f), Sky, 0.24f).At(-0.55f, 0, -1.72f).With(Shape.Join(Corners(1.22f, 0.92f).Select(corner => Solids.Cylinder(0.15f, 0.3f, 0).FacePlayer().Move(corner.X, corner.Y, 0.25f))), Ink).Smile(0, -0.1f, 1.8f).Screws(Corners(1.22f, 0.92f));
        television.Layer();
        television.Plate(Outline.Rectangle(3.5f, 2.9f, 0.6f), Ink, 0.2f).At(-0.55f, 0, -1.25f).Screws((0, 0), (-0.9f, 0), (0.9f, 0));
        television.Plate(Outline.Rectangle(3.4f, 2, 0.4f), Bark, 0.4f).At(0, 0, -1.35f).Around(180).Sticker(Outline.Rectangle(1.6f, 0.12f, 0.05f).AtEach(Column(4, 0.3f)), Cocoa, 0.03f).Screws(Corners(1.35f, 0.65f));
        television.Layer();
        // The lights read the plan's own FirstBoxes, so they can't differ from it. Their X of 1.95
        // puts them in line with the two knobs above.
        television.Solid(Solids.Box(5, 3.5f, 2.1f, 0.5f), Tangerine).Lights(television.FirstBoxes, 1.95f, -1.04f, isColumn: true)
            .Screws(Side.Top, Sides(1.8f)).Screws(Side.Left, (0, 0)).Screws(Side.Right, (0, 0)).Screws(Side.Back, Sides(2.1f)).Screws((-1.5f, 0), (0.3f, 0));
        return television.Again((Tangerine, Mint), (Bark, Forest), (Cherry, Tangerine));
    }

    public static BoardPlan Globe()
    {
        var globe = new BoardPlan("globe", Red, Yellow, Purple, Orange, White, Pink, Green, Cyan) { LateBox = 0.33f };
        // Nine points from -90 to 90 degrees, 22.5 apart, make a half circle on the right from
        // pole to pole. The screws below lie on it: (2.28, 0.6) is about 2.36 from the centre.
        var frame = Solids.Tube(0.17f, [.. Enumerable.Range(0, 9).Select(i => MathF.SinCos((-90 + i * 22.5f) * MathF.PI / 180)).Select(turn => new Vector3(turn.Cos * 2.35f, turn.Sin * 2.35f, 0))]);
        globe.Solid(frame + Solids.Capsule(0.12f, 0.8f).Move(0, 2.1f) + Solids.Capsule(0.12f, 0.8f).Move(0, -2.1f), Ash).At(0, 0.6f).Screws((2.28f, 0.6f), (2.1f, -1.05f)).Screws(Side.Back, (-2.28f, 0.6f));
        globe.Layer();
        Outline[] lands =
        [
            (Outline.Ellipse(1.1f, 0.85f).Move(0.05f, 0.75f) + Outline.Ellipse(1, 0.8f).Move(0.1f, 0) + Outline.Ellipse(0.6f, 1).Move(0.2f, -0.5f)).Fill(0.2f),
            (Outline.Ellipse(1.5f, 0.95f).Move(0.1f, 0.8f) + Outline.Ellipse(0.5f, 0.7f).Move(-0.2f, 0.2f)).Fill(0.15f) + Outline.Ellipse(0.9f, 0.55f).Move(0.25f, -0.75f),
            (Outline.Ellipse(1.1f, 0.8f).Move(-0.15f, 0.85f) + Outline.Ellipse(0.75f, 1.1f).Move(0.15f, -0.45f) + Outline.Line(0.2f, new(0, 0.5f), new(0.2f, 0))).Fill(0.2f),
        ];
        // Six slices share three outlines, so opposite ones, such as 1 and 4, show the same land.
        // Slice 0 smiles, and 1, 3 and 5 get a third screw and ice.
        foreach (var (i, side) in Around(6).Index())
        {
            var slice = globe.Shell(60, Sea, Ball(1.85f)).At(0, 0.6f).Around(side).Print(lands[i % 3], Leaf).Screws((0, 1.2f), (0, -1.2f));
            if (side == 0)
                slice.Smile(0, 0.05f, 0.95f);
            else if (i % 2 == 1)
                slice.Screws((0, 0)).Ice(2);
        }
        globe.Layer();
        globe.Solid(Solids.Lathe(0.1f, new(0, -0.5f), new(1.35f, -0.5f), new(1.2f, -0.15f), new(0.3f, 0.1f), new(0.3f, 0.5f), new(0, 0.5f)), Bark).At(0, -2.4f).Screws(Side.Bottom, Ring(3, 0.8f));
        // The core is centred at Y = 0.6, as are the slices and the frame, so raising the globe
        // means changing all three.
        globe.Solid(Solids.Ball(0.95f), Rose).At(0, 0.6f).Screws((0, 0)).Screws(Side.Back, (0, 0)).Screws(Side.Left, (0, 0)).Screws(Side.Right, (0, 0)).Screws(Side.Top, (0, 0)).Screws(Side.Bottom, (0, 0));
        return globe.Again((Sea, Sand), (Leaf, Wood), (Bark, Cocoa));
    }
}
