using static Content.Boards.Hues;
using static Content.Boards.Places;

namespace Content.Boards.Toys;

internal static class Things
{
    /// <summary>The lid is chained until the ribbon in front is gone.</summary>
    public static BoardPlan Gift()
    {
        var gift = new BoardPlan("gift", Red, Blue, Green, Purple, Cyan);
        var loop = Outline.Ellipse(1.5f, 0.95f) - Outline.Ellipse(0.75f, 0.4f);
        foreach (var way in new[] { 1, -1 })
            gift.Plate(loop, Sun).Turn(0, 0, 28 * way).At(1.05f * way, 2.15f).Hang(0.3f);
        gift.Solid(Solids.Ball(0.42f), Sun).At(0, 1.88f, -0.62f).Hang(0);
        var ribbons = Around(4).Select(side => gift.Plate(Outline.Rectangle(0.75f, 2.6f, 0.08f), Sun).At(0, -1.15f, -1.95f).Around(side).Hang(0.7f)).ToArray();
        gift.Layer();
        var dots = Outline.Circle(0.15f).AtEach((-1.1f, 1), (-0.7f, 0.35f), (-1.2f, -0.2f)).Both();
        var band = Solids.Box(0.75f, 0.85f, 4, 0.12f);
        var lid = gift.Solid(Solids.Box(3.9f, 0.75f, 3.9f, 0.15f), Berry).At(0, 1).With(band + band.Turn(0, 90, 0), Sun).Screws(Sides(1.4f)).Screws(Side.Back, Sides(1.4f));
        gift.Layer();
        foreach (var side in Around(4))
            gift.Plate(Outline.Rectangle(3.1f, 3, 0.12f), Rose).At(0, -1.05f, -1.6f).Around(side).Sticker(dots, Snow, 0.03f).Screws(Sides(1.1f, -0.9f));
        gift.Solid(Solids.Box(1.4f, 1.4f, 1.4f, 0.2f), Sky).At(0, -1).Screws((0, 0)).Screws(Side.Top, (0, 0));
        gift.Chain(locked: lid[0], key: ribbons[0][0]);
        return gift;
    }

    public static BoardPlan Snowman()
    {
        var snowman = new BoardPlan("snowman", Red, Blue, Green, Purple);
        snowman.Solid(Solids.Cylinder(0.62f, 0.95f, 0.08f), Ink).At(0, 3.17f).With(Solids.Cylinder(0.64f, 0.2f, 0.04f).Move(0, -0.3f), Cherry).Hang(0.1f);
        snowman.Solid(Solids.Cylinder(1.05f, 0.16f, 0.06f), Ink).At(0, 2.54f).Screws(Side.Top, (0.82f, 0));
        foreach (var way in new[] { 1, -1 })
            snowman.Plate(Outline.Line(0.3f, new(0, 0), new(1.1f * way, 0.7f)) + Outline.Line(0.24f, new(0.75f * way, 0.45f), new(1.2f * way, 0.3f)), Bark).At(1.48f * way, 0.1f, -0.1f).Hang(0);
        foreach (var side in new[] { 0, 180 })
            snowman.Shell(170, Cherry, new(1.13f, 0.8f), new(1.13f, 0.92f)).Around(side).Hang(0);
        snowman.Layer();
        snowman.Shell(176, Snow, Ball(0.85f)).At(0, 1.45f)
            .Smile(0, 0, 1.1f).With(Solids.Cone(0.14f, 0.02f, 0.7f, 0.02f).FacePlayer().Move(0, 0.06f, -1.25f), Tangerine).Screws(Sides(0.8f, 0.08f));
        snowman.Shell(176, Snow, Ball(0.85f)).At(0, 1.45f).Around(180).Screws(Sides(0.4f));
        foreach (var side in new[] { 0, 180 })
        {
            // In front they are the buttons of its coat.
            snowman.Shell(176, Snow, Ball(1.1f)).Around(side).Screws(side == 0 ? [(0, 0.22f), (0, -0.48f)] : Sides(0.5f));
            snowman.Shell(176, Snow, Ball(1.5f)).Stretch(1, 0.9f, 1).At(0, -1.75f).Around(side).Screws(side == 0 ? Column(2, 0.85f) : Sides(0.75f));
        }
        snowman.Layer();
        snowman.Solid(Solids.Cylinder(0.45f, 3.4f, 0.15f), Sky).At(0, -0.6f).Smile(0, -0.3f, 0.6f).Screws((0, 0.4f), (0, -1)).Screws(Side.Back, (0, -1));
        return snowman;
    }

    public static BoardPlan Teapot()
    {
        var teapot = new BoardPlan("teapot", Red, Yellow, Green, Purple, Orange);
        teapot.Solid(Solids.Ball(0.34f), Sun).At(0, 1.93f).Hang(0);
        teapot.Solid(Solids.Lathe(0.08f, new(0, -0.1f), new(1, -0.1f), new(0.75f, 0.28f), new(0, 0.42f)), Cream).At(0, 1.15f).Screws((0, 0.15f)).Screws(Side.Back, (0, 0.15f));
        teapot.Solid(Solids.Tube(0.3f, new(-1.4f, -0.7f, 0), new(-2.1f, -0.3f, 0), new(-2.3f, 0.5f, 0), new(-2.75f, 0.95f, 0)), Sea).Screws((-1.95f, -0.42f), (-2.4f, 0.6f));
        teapot.Solid(Solids.Tube(0.2f, new(1.45f, 0.6f, 0), new(2.3f, 0.75f, 0), new(2.65f, -0.1f, 0), new(2.2f, -0.95f, 0), new(1.4f, -1, 0)), Sea).Screws((2.3f, 0.62f), (2.3f, -0.85f));
        teapot.Layer();
        var petals = Outline.Circle(0.16f).AtEach(Ring(5, 0.22f));
        foreach (var side in Around(4))
        {
            var belly = teapot.Shell(87, Cream, Ball(1.68f, -62, 46)).At(0, -0.3f).Around(side);
            if (side == 0)
                belly.Smile(0, -0.1f, 1.15f).Screws((0.62f, 0.6f), (-0.62f, -0.9f));
            else
                belly.Print(petals, Rose).Print(Outline.Circle(0.12f), Sun).Screws((0.62f, 0.55f), (-0.62f, -0.85f));
        }
        teapot.Layer();
        teapot.Solid(Solids.Cylinder(1.1f, 0.3f, 0.1f), Sea).At(0, -2).Screws(Side.Bottom, Ring(3, 0.6f));
        teapot.Solid(Solids.Cylinder(0.8f, 2, 0.3f), Cocoa).At(0, -0.6f).Screws((0, 0.4f), (0, -0.4f)).Screws(Side.Back, (0, 0));
        return teapot;
    }

    public static BoardPlan Clock()
    {
        var clock = new BoardPlan("clock", Red, Blue, Yellow, Green, Purple, Pink);
        clock.Plate(Outline.Line(0.34f, new(0, 0), new(0, 1.25f)), Ink, 0.2f).At(0, -0.2f, -1.2f).Hang(0.2f);
        clock.Plate(Outline.Line(0.34f, new(0, 0), new(1.05f, -0.2f)), Cherry, 0.2f).At(0, -0.2f, -0.95f).Screws((0.08f, 0), (0.97f, -0.18f));
        foreach (var way in new[] { 1, -1 })
        {
            clock.Solid(Solids.Lathe(0.06f, new(0, -0.1f), new(0.85f, -0.1f), new(0.7f, 0.4f), new(0, 0.7f)).Turn(0, 0, -32 * way), Sun).At(1.25f * way, 1.95f).Screws(Sides(0.35f, 0.15f));
            clock.Solid(Solids.Capsule(0.22f, 1.1f).Turn(0, 0, 28 * way), Ash).At(1.55f * way, -2.55f).Hang(0);
        }
        clock.Layer();
        clock.Plate(Outline.Circle(1.75f), Cream).At(0, -0.2f, -0.6f)
            .Sticker(Outline.Rectangle(0.16f, 0.36f, 0.05f).Move(0, 1.45f) + Outline.Rectangle(0.16f, 0.36f, 0.05f).Move(0, -1.45f) + Outline.Rectangle(0.36f, 0.16f, 0.05f).Move(1.45f, 0).Both(), Ink)
            .Smile(0, -0.78f, 0.78f)
            .Screws(Ring(4, 1.2f, 45)).Ice(0);
        clock.Layer();
        foreach (var side in new[] { 0, 180 })
            clock.Plate(Outline.Ring(2.15f, 1.35f), Sea, 0.4f).At(0, -0.2f, -0.24f).Around(side).Screws(side == 0 ? Ring(4, 1.95f, 45) : Ring(5, 1.75f));
        clock.Plate(Outline.Circle(1.2f), Coral).At(0, -0.2f, -0.24f).Around(180).Screws(Ring(3, 0.6f));
        clock.Solid(Solids.Cylinder(0.9f, 0.5f, 0.1f).FacePlayer(), Lilac).At(0, -0.2f).Screws(Ring(2, 0.45f));
        return clock;
    }

    public static BoardPlan Guitar()
    {
        var guitar = new BoardPlan("guitar", Red, Blue, Yellow, Green, White);
        var body = (Outline.Circle(1.65f).Move(0, -1.6f) + Outline.Circle(1.25f).Move(0, 0.05f)).Fill(0.6f);
        var peg = Solids.Capsule(0.1f, 0.4f).Turn(0, 0, 90);
        guitar.Plate(Outline.Rectangle(1.3f, 0.4f, 0.1f), Cocoa).At(0, -2.2f, -0.66f).Screws(Sides(0.35f));
        guitar.Plate(Outline.Rectangle(0.62f, 3.2f, 0.1f), Cocoa).At(0, 1.35f, -0.66f).Screws(Column(3, 1.1f));
        guitar.Plate(Outline.Rectangle(1.05f, 0.95f, 0.2f), Bark).At(0, 3, -0.4f).With((peg.Move(0.62f, 0.22f) + peg.Move(0.62f, -0.22f)).Both(), Ash).Hang(0.1f);
        guitar.Layer();
        guitar.Plate(Outline.Ring(0.72f, 0.4f), Bark, 0.14f).At(0, -0.75f, -0.5f).Screws((-0.56f, 0), (0.56f, 0));
        guitar.Layer();
        guitar.Plate(body.Grow(-0.12f), Sand).At(0, 0, -0.28f).Screws(Sides(1.1f, -1.7f)).Screws(Sides(0.8f, 0.35f)).Screws((0, 0.5f), (0, -2.2f));
        guitar.Plate(body, Wood).At(0, 0, 0.04f).Screws(Side.Back, Corners(0.7f, 0.4f)).Screws(Side.Back, Sides(0.9f, -1.4f)).Screws(Side.Back, Sides(0.6f, -2.4f)).Screws((0, -1.5f), (0, 0.3f));
        return guitar;
    }

    public static BoardPlan Camera()
    {
        var camera = new BoardPlan("camera", Red, Blue, Yellow, Green, Pink, White) { Swings = false };
        camera.Solid(Solids.Cylinder(0.62f, 0.3f, 0.08f).FacePlayer(), Ink).At(0, -0.3f, -1.95f).With(Solids.Ball(0.5f).Scale(1, 1, 0.25f).Move(0, 0, -0.14f), Sky).Screws((0, 0));
        camera.Plate(Outline.Ring(1.05f, 0.5f), Ash).At(0, -0.3f, -1.5f).Screws(Ring(3, 0.78f));
        camera.Plate(Outline.Ring(1.42f, 0.6f), Ink).At(0, -0.3f, -1.02f).Screws(Ring(4, 1.02f));
        camera.Solid(Solids.Cylinder(0.38f, 0.35f, 0.1f), Cherry).At(-1.8f, 1.6f).Screws(Side.Top, (0, 0));
        camera.Solid(Solids.Box(1.5f, 0.65f, 1.1f, 0.2f), Ash).At(0, 1.7f).Sticker(Outline.Rectangle(1, 0.32f, 0.1f), Lemon).Screws(Side.Top, Sides(0.4f));
        camera.Layer();
        camera.Plate(Outline.Rectangle(4.9f, 1.7f, 0.2f), Coral).At(0, -0.35f, -0.62f).Screws(Corners(2, 0.45f)).Screws((0, 0));
        camera.Plate(Outline.Rectangle(3.4f, 2, 0.25f), Ink).At(0, -0.2f, -0.95f).Around(180).Sticker(Outline.Rectangle(2.2f, 1.4f, 0.1f), Sky).Screws(Corners(1.4f, 0.65f));
        camera.Layer();
        camera.Solid(Solids.Box(5.2f, 2.9f, 0.9f, 0.3f), Cream).Screws(Sides(2.2f, 1.1f)).Screws(Side.Back, Corners(2.2f, 1.05f)).Screws((-1, 0), (1, 0), (0, -0.5f)).Screws(Side.Back, (0, 0));
        return camera;
    }

    /// <summary>The lids on its chest open and close with every screw.</summary>
    public static BoardPlan Robot()
    {
        var robot = new BoardPlan("robot", Red, Blue, Yellow, Green, Orange, White, Purple);
        robot.Solid(Solids.Ball(0.28f), Cherry).At(0, 2.75f).With(Solids.Cylinder(0.08f, 0.6f, 0.02f).Move(0, -0.45f), Ash).Hang(0);
        robot.Plate(Outline.Rectangle(1.7f, 1.1f, 0.3f), Ink).At(0, 1.5f, -0.95f).Sticker(Outline.Circle(0.2f).Move(0.55f, 0.12f).Both(), Lemon).Sticker(Outline.Rectangle(0.7f, 0.12f, 0.05f).Move(0, -0.32f), Mint).Hang(0.25f);
        robot.Plate(Outline.Rectangle(1.9f, 1.5f, 0.2f), Sun).At(0, -0.55f, -1.15f).Screws(Corners(0.65f, 0.42f)).Lids(0, 1, 2, 3);
        foreach (var way in new[] { 1, -1 })
        {
            robot.Solid(Solids.Cylinder(0.35f, 0.4f, 0.1f).Turn(0, 0, 90), Coral).At(1.37f * way, 1.5f).Hang(way > 0 ? Side.Right : Side.Left, 0);
            robot.Solid(Solids.Capsule(0.34f, 2.1f), Ash).At(1.85f * way, -0.6f).With(Solids.Ball(0.4f).Move(0, -1), Coral).Screws((0, 0.6f), (0, -0.3f)).Screws(Side.Back, (0, 0.1f));
            robot.Solid(Solids.Box(0.85f, 1.1f, 1.1f, 0.2f), Coral).At(0.65f * way, -2.4f).Screws((0, -0.1f)).Screws(Side.Back, (0, -0.1f));
        }
        robot.Layer();
        robot.Solid(Solids.Box(2.2f, 1.6f, 1.5f, 0.3f), Sky).At(0, 1.5f).Screws(Side.Back, Sides(0.6f)).Screws(Sides(0.5f));
        foreach (var side in new[] { 0, 180 })
            robot.Plate(Outline.Rectangle(2.9f, 2.3f, 0.3f), Sea).At(0, -0.65f, -0.72f).Around(side).Screws(side == 0 ? Sides(1.2f, 0.8f) : Corners(0.9f, 0.7f));
        robot.Layer();
        robot.Solid(Solids.Box(1.9f, 1.7f, 0.8f, 0.2f), Lilac).At(0, -0.65f).Screws(Corners(0.5f, 0.4f)).Screws(Side.Back, (0, 0));
        return robot;
    }

    /// <summary>The lid is chained until a band in front is gone.</summary>
    public static BoardPlan TreasureChest()
    {
        var chest = new BoardPlan("treasure chest", Red, Blue, Green, Purple, White, Pink);
        var bands = new[] { -1.5f, 1.5f }.Select(x => chest.Plate(Outline.Rectangle(0.55f, 1.9f, 0.1f), Sun, 0.24f).At(x, -1.35f, -1.92f).Screws(Column(2, 1))).ToArray();
        foreach (var x in new[] { -1.5f, 1.5f })
            chest.Plate(Outline.Rectangle(0.55f, 1.9f, 0.1f), Sun, 0.24f).At(x, -1.35f, -1.92f).Around(180).Hang(0.3f);
        chest.Layer();
        var hoop = Solids.Shell(176, 0.42f, new(1.55f, -0.25f), new(1.55f, 0.25f));
        var lid = chest.Shell(176, Wood, new(1.5f, -2.3f), new(1.5f, 2.3f)).Lay(0, 0, 90).Lay(90, 0, 0).At(0, -0.15f).With((hoop.Move(0, 1.5f) + hoop.Move(0, -1.5f)).Turn(0, 0, 90).Turn(90, 0, 0), Sun).Screws(Sides(0.75f, 0.7f)).Screws(Side.Back, Sides(0.75f, 0.7f));
        chest.Layer();
        foreach (var side in new[] { 0, 180 })
            chest.Plate(Outline.Rectangle(4.6f, 1.9f, 0.12f), Wood).At(0, -1.35f, -1.5f).Around(side).Sticker(Outline.Rectangle(4.3f, 0.08f).AtEach((0, 0.3f), (0, -0.3f)), Bark, 0.02f).Screws(Sides(0.6f));
        foreach (var side in new[] { 90, 270 })
            chest.Plate(Outline.Rectangle(2.6f, 1.9f, 0.12f), Bark).At(0, -1.35f, -2.15f).Around(side).Screws(Sides(0.7f));
        chest.Layer();
        var coin = Solids.Cylinder(0.42f, 0.14f, 0.05f);
        chest.Solid(Solids.Box(3.6f, 1, 2.3f, 0.3f), Sun).At(0, -1.25f).With(coin.Turn(20, 0, 15).Move(-0.9f, 0.6f, -0.4f) + coin.Turn(-25, 0, 10).Move(0.3f, 0.58f, 0.5f) + coin.Turn(10, 0, -25).Move(1.1f, 0.6f, -0.3f), Lemon)
            .Screws(Side.Top, (-1.2f, 0.5f), (0.2f, -0.4f), (1.2f, 0.6f)).Screws(Side.Bottom, Sides(1)).Screws((0, 0));
        chest.Chain(locked: lid[0], key: bands[0][0]);
        return chest;
    }

    /// <summary>Its screen hides what is behind.</summary>
    public static BoardPlan Television()
    {
        var television = new BoardPlan("television", Red, Blue, Yellow, Green, Pink, Purple) { Swings = false };
        foreach (var way in new[] { 1, -1 })
        {
            television.Solid(Solids.Ball(0.36f), Cherry).At(1.15f * way, 3.15f).With(Solids.Tube(0.09f, new(-1.05f * way, -1.4f, 0), new(0, 0, 0)), Stone).Screws((0, 0));
            television.Solid(Solids.Cone(0.16f, 0.28f, 0.9f, 0.06f).Turn(0, 0, 14 * way), Bark).At(1.6f * way, -2.35f, -0.6f).Screws((0, 0));
            television.Solid(Solids.Cone(0.16f, 0.28f, 0.9f, 0.06f).Turn(0, 0, 14 * way), Bark).At(1.6f * way, -2.35f, 0.6f).Screws(Side.Back, (0, 0));
        }
        television.Solid(Solids.Cylinder(0.36f, 0.3f, 0.08f).FacePlayer(), Sun).At(1.95f, 0.75f, -1.35f).Screws((0, 0));
        television.Solid(Solids.Cylinder(0.36f, 0.3f, 0.08f).FacePlayer(), Sun).At(1.95f, -0.1f, -1.35f).Screws((0, 0));
        television.Plate(Outline.Rectangle(3.2f, 2.6f, 0.6f), Sky, 0.24f).At(-0.55f, 0, -1.72f).Smile(0, -0.1f, 1.8f).Screws(Corners(1.22f, 0.92f));
        television.Layer();
        television.Plate(Outline.Rectangle(3.5f, 2.9f, 0.6f), Ink, 0.2f).At(-0.55f, 0, -1.25f).Screws((0, 0), (-0.9f, 0), (0.9f, 0));
        television.Plate(Outline.Rectangle(3.4f, 2, 0.4f), Bark, 0.4f).At(0, 0, -1.35f).Around(180).Sticker(Outline.Rectangle(1.6f, 0.12f, 0.05f).AtEach(Column(4, 0.3f)), Cocoa, 0.03f).Screws(Corners(1.35f, 0.65f));
        television.Layer();
        television.Solid(Solids.Box(5, 3.5f, 2.1f, 0.5f), Tangerine).Sticker(Outline.Rectangle(0.8f, 0.08f, 0.03f).AtEach((1.95f, -0.75f), (1.95f, -0.95f), (1.95f, -1.15f)), Bark, 0.03f)
            .Screws(Side.Top, Sides(1.8f)).Screws(Side.Left, (0, 0)).Screws(Side.Right, (0, 0)).Screws(Side.Back, Sides(2.1f)).Screws((-1.5f, 0), (0.3f, 0));
        return television;
    }

    public static BoardPlan Globe()
    {
        var globe = new BoardPlan("globe", Red, Yellow, Purple, Orange, White);
        var frame = Solids.Tube(0.17f, [.. Enumerable.Range(0, 9).Select(i => MathF.SinCos((-90 + i * 22.5f) * MathF.PI / 180)).Select(turn => new Vector3(turn.Cos * 2.35f, turn.Sin * 2.35f, 0))]);
        globe.Solid(frame, Ash).At(0, 0.6f).Screws((2.28f, 0.6f), (2.1f, -1.05f)).Screws(Side.Back, (-2.28f, 0.6f));
        globe.Layer();
        Outline[] lands =
        [
            (Outline.Ellipse(1.1f, 0.85f).Move(0.05f, 0.75f) + Outline.Ellipse(1, 0.8f).Move(0.1f, 0) + Outline.Ellipse(0.6f, 1).Move(0.2f, -0.5f)).Fill(0.2f),
            (Outline.Ellipse(1.5f, 0.95f).Move(0.1f, 0.8f) + Outline.Ellipse(0.5f, 0.7f).Move(-0.2f, 0.2f)).Fill(0.15f) + Outline.Ellipse(0.9f, 0.55f).Move(0.25f, -0.75f),
            (Outline.Ellipse(1.1f, 0.8f).Move(-0.15f, 0.85f) + Outline.Ellipse(0.75f, 1.1f).Move(0.15f, -0.45f) + Outline.Line(0.2f, new(0, 0.5f), new(0.2f, 0))).Fill(0.2f),
        ];
        foreach (var (i, side) in Around(6).Index())
            globe.Shell(58, Sea, Ball(1.85f)).At(0, 0.6f).Around(side).Print(lands[i % 3], Leaf).Screws((0, 1.2f), (0, -1.2f));
        globe.Layer();
        globe.Solid(Solids.Lathe(0.1f, new(0, -0.5f), new(1.35f, -0.5f), new(1.2f, -0.15f), new(0.3f, 0.1f), new(0.3f, 0.5f), new(0, 0.5f)), Bark).At(0, -2.4f).Screws(Side.Bottom, Ring(3, 0.8f));
        globe.Solid(Solids.Ball(0.95f), Rose).At(0, 0.6f).Screws((0, 0)).Screws(Side.Back, (0, 0)).Screws(Side.Left, (0, 0)).Screws(Side.Right, (0, 0)).Screws(Side.Top, (0, 0)).Screws(Side.Bottom, (0, 0));
        return globe;
    }
}
