using static Content.Boards.Hues;
using static Content.Boards.Places;

namespace Content.Boards.Toys;

internal static class Animals
{
    public static BoardPlan Cat()
    {
        var cat = new BoardPlan("cat", Red, Blue, Yellow, Green);
        var ears = Outline.Polygon(0.15f, new(-1.35f, 0.1f), new(-1.25f, 1.75f), new(-0.15f, 0.9f)).Both();
        var innerEars = Outline.Polygon(0.08f, new(-1.1f, 0.65f), new(-1.08f, 1.35f), new(-0.6f, 0.95f)).Both();
        cat.Plate(Outline.Ellipse(3.1f, 2.5f) + ears, Tangerine, 0.36f).At(0, 1.2f, -0.55f)
            .Sticker(Outline.Ellipse(0.3f, 0.4f).Move(0.55f, 0.1f).Both(), Ink).Sticker(Outline.Circle(0.07f).Move(0.6f, 0.18f) + Outline.Circle(0.07f).Move(-0.5f, 0.18f), Snow, 0.09f)
            .Sticker(Outline.Ellipse(1.15f, 0.7f).Move(0, -0.6f), Cream).Sticker(Outline.Ellipse(0.32f, 0.22f).Move(0, -0.42f), Berry, 0.1f).Sticker(innerEars, Rose)
            .Screws(Sides(1.15f, -0.25f)).Screws((0, 0.8f));
        cat.Plate(Outline.Rectangle(1.8f, 0.5f, 0.24f), Berry).At(0, -0.3f, -0.5f).Sticker(Outline.Circle(0.25f).Move(0, -0.2f), Sun, 0.12f).Screws(Sides(0.6f));
        foreach (var (x, _) in Sides(0.55f))
            cat.Plate(Outline.Ellipse(0.95f, 0.75f), Cream).At(x, -2.6f, -0.5f).Hang(0);
        cat.Layer();
        cat.Plate(Outline.Ellipse(1.3f, 1.5f), Cream).At(0, -1.4f, -0.32f).Screws(Column(2, 0.72f));
        cat.Layer();
        cat.Plate(Outline.Ellipse(2.7f, 3.5f) & Outline.Rectangle(3, 3).Move(0, 0.1f), Tangerine, 0.36f).At(0, -1.5f).Screws(Sides(1, -0.5f)).Screws(Side.Back, Sides(0.6f, 0.4f));
        cat.Plate(Outline.Arc(1, 0.55f, -110, 60), Coral).At(1.55f, -1.6f, 0.35f).Screws((0.95f, -0.2f), (0.4f, 0.9f));
        return cat;
    }

    /// <summary>Its stripes hide the screws of its body.</summary>
    public static BoardPlan Fish()
    {
        var fish = new BoardPlan("fish", Red, Blue, Yellow, Green) { Swings = false };
        var body = Outline.Ellipse(4.3f, 2.9f);
        foreach (var way in new[] { 1, -1 })
        {
            var side = way > 0 ? 0 : 180;
            foreach (var x in new[] { -0.15f, 0.95f })
                fish.Plate(body & Outline.Rectangle(0.65f, 4, 0.1f).Move(x * way, 0), Snow).At(0, 0, -BoardPlan.Step).Around(side).Screws((x * way, 0.75f), (x * way, -0.75f));
            fish.Plate(Outline.Circle(0.5f), Snow).At(-1.3f * way, 0.4f, -BoardPlan.Step).Around(side).Sticker(Outline.Circle(0.2f).Move(-0.2f * way, 0), Ink).Screws((0.18f * way, 0));
        }
        fish.Layer();
        fish.Plate(body, Tangerine, 0.4f).With(Solids.Torus(0.2f, 0.1f).Turn(0, 0, 90).Move(-2.1f, -0.25f), Berry).Screws((-0.15f, 0), (0.95f, 0.1f), (-1.2f, -0.6f)).Screws(Side.Back, (0.4f, 0));
        fish.Plate(Outline.Polygon(0.2f, new(-0.5f, 0), new(0.9f, 1.45f), new(0.6f, 0), new(0.9f, -1.45f)), Coral).At(2.35f, 0, 0.38f).Screws((0.45f, 0.7f), (0.45f, -0.7f));
        fish.Plate(Outline.Polygon(0.2f, new(-1, -0.5f), new(0.9f, -0.5f), new(1, 0.5f), new(-0.1f, 0.6f)), Coral).At(0, 1.7f, 0.38f).Screws((0.4f, 0.05f));
        fish.Plate(Outline.Polygon(0.2f, new(-0.5f, 0.5f), new(0.6f, 0.5f), new(0.8f, -0.5f)), Coral).At(0, -1.6f, 0.38f).Screws((0.3f, 0));
        return fish;
    }

    public static BoardPlan Duck()
    {
        var duck = new BoardPlan("duck", Red, Blue, Green, Purple, White);
        duck.Solid(Solids.Ball(0.45f).Scale(1.2f, 0.6f, 1.1f), Tangerine).At(-2.58f, 1.25f).Hang(0);
        foreach (var way in new[] { 1, -1 })
        {
            var side = way > 0 ? 0 : 180;
            duck.Plate(Outline.Polygon(0.4f, new(-1 * way, 0.5f), new(1.2f * way, 0.7f), new(0.7f * way, -0.6f), new(-0.6f * way, -0.6f)), Sun).At(0.55f * way, -0.85f, -1.62f).Around(side).Screws((-0.35f * way, 0.1f), (0.5f * way, 0.2f));
            duck.Shell(174, Lemon, Ball(1)).Around(side).At(-0.95f, 1.45f).With(Solids.Ball(0.17f).Scale(1, 1.2f, 0.5f).Move(-0.38f * way, 0.2f, -1.05f), Ink).Screws((0.3f * way, 0.3f), (0.1f * way, -0.5f));
        }
        duck.Layer();
        foreach (var side in new[] { 0, 180 })
            duck.Shell(174, Lemon, Ball(1.42f)).Stretch(1.55f, 0.95f, 1).Around(side).At(0.2f, -1).Screws((-1.3f, 0.1f), (0, -0.75f), (1.4f, 0.1f));
        duck.Solid(Solids.Cone(0.55f, 0.08f, 1, 0.1f).Turn(0, 0, -50), Sun).At(2.5f, -0.05f).Screws((-0.1f, -0.1f)).Screws(Side.Back, (0.1f, -0.1f));
        duck.Layer();
        duck.Solid(Solids.Cylinder(0.6f, 1.8f, 0.2f), Coral).At(-0.1f, -1).Screws((0, 0.4f), (0, -0.4f)).Screws(Side.Back, (0, 0.4f), (0, -0.4f)).Screws(Side.Left, (0, 0)).Screws(Side.Right, (0, 0)).Screws(Side.Bottom, (0, 0));
        return duck;
    }

    /// <summary>Its wings are tied together.</summary>
    public static BoardPlan Butterfly()
    {
        var butterfly = new BoardPlan("butterfly", Red, Blue, Yellow, Purple, Orange, Green) { LayerColours = [Rose, Sky, Lemon, Lilac] };
        var upper = Outline.Polygon(0.7f, new(0.1f, -0.3f), new(2.6f, -0.4f), new(2.9f, 2.4f), new(1.4f, 2.2f));
        var lower = Outline.Polygon(0.6f, new(0.1f, 0.1f), new(2.2f, 0.1f), new(1.9f, -1.9f), new(0.9f, -2));
        var feeler = Solids.Tube(0.06f, new(0.1f, 2.1f, 0), new(0.35f, 2.6f, 0), new(0.75f, 2.85f, 0)) + Solids.Ball(0.12f).Move(0.75f, 2.85f);
        foreach (var way in new[] { 1, -1 })
        {
            butterfly.Plate(Outline.Ellipse(1.15f, 1.3f), Snow).At(1.85f * way, 1.35f, -BoardPlan.Step).Hang(0.1f);
            butterfly.Plate(Outline.Circle(0.5f), Snow).At(1.3f * way, -1.2f, -BoardPlan.Step).Hang(0.1f);
        }
        butterfly.Plate(Outline.Rectangle(0.6f, 3.6f, 0.3f) + Outline.Circle(0.5f).Move(0, 1.7f), Snow, 0.4f).At(0, 0, -0.55f).With(feeler.Both(), Ink).Screws((0, 1.7f), (0, 0.3f), (0, -1.1f));
        butterfly.Layer();
        Piece Wing(int way) => butterfly.Plate(way > 0 ? upper : upper.Mirror(), Snow).At(0, 0, way * 0.01f)
            .Screws((0.75f * way, 0.35f), (1.9f * way, 0.05f), (1.85f * way, 1.5f)).Screws(Side.Back, (-1.4f * way, 0.8f), (-2.3f * way, 0.9f));
        var (right, left) = (Wing(1), Wing(-1));
        butterfly.Layer();
        foreach (var way in new[] { 1, -1 })
            butterfly.Plate(way > 0 ? lower : lower.Mirror(), Snow).At(0, 0, 0.35f).Screws((0.8f * way, -0.75f), (1.3f * way, -1.4f)).Screws(Side.Back, (-1.5f * way, -0.9f));
        butterfly.Plate(Outline.Ellipse(0.7f, 2.2f), Snow).At(0, -0.2f, 0.4f).Hang(Side.Back);
        butterfly.Tie(right[1], left[1]);
        return butterfly;
    }

    public static BoardPlan Penguin()
    {
        var penguin = new BoardPlan("penguin", Red, Yellow, Green, Pink, Cyan);
        foreach (var way in new[] { 1, -1 })
        {
            penguin.Plate(Outline.Ellipse(0.75f, 2.3f), Navy).Turn(0, 65 * way, 0).Turn(0, 0, 14 * way).At(1.75f * way, -0.35f, -0.2f).Screws(Column(2, 1.1f));
            penguin.Solid(Solids.Ball(0.62f).Scale(0.9f, 0.4f, 1.2f), Tangerine).At(0.65f * way, -3f, -0.8f).Screws(Side.Top, (0, 0));
        }
        penguin.Plate(Outline.Ellipse(2, 2.8f), Snow).At(0, -0.95f, -1.92f).Screws((0, 0.75f), (0, -0.75f));
        penguin.Layer();
        penguin.Shell(178, Navy, Ball(1.15f)).At(0, 1.55f)
            .With(Solids.Ball(0.42f).Scale(1, 1.2f, 0.35f).Turn(0, -22, 0).Move(0.42f, 0.12f, -1.14f).Both(), Snow)
            .With(Solids.Ball(0.17f).Scale(1, 1.2f, 0.4f).Move(0.42f, 0.12f, -1.3f).Both(), Ink)
            .With(Solids.Cone(0.3f, 0.04f, 0.7f, 0.04f).FacePlayer().Move(0, -0.15f, -1.5f), Tangerine).Screws(Sides(0.34f, 0.8f));
        penguin.Shell(178, Navy, Ball(1.15f)).At(0, 1.55f).Around(180).Screws(Sides(0.45f, 0.1f));
        foreach (var side in new[] { 0, 180 })
            penguin.Shell(178, Navy, Ball(1.55f)).Stretch(1, 1.15f, 1).At(0, -0.95f).Around(side).Screws(Row(3, 0.8f)).Ice(side == 0 ? 0 : 1);
        penguin.Layer();
        penguin.Solid(Solids.Cylinder(0.6f, 3, 0.2f), Sea).At(0, -0.3f).Screws(Column(3, 0.8f, 0)).Screws(Side.Back, Column(3, 0.8f, 0)).Screws(Side.Left, (0, 0)).Screws(Side.Right, (0, 0)).Screws(Side.Bottom, (0, 0));
        return penguin;
    }

    public static BoardPlan Turtle()
    {
        var turtle = new BoardPlan("turtle", Red, Blue, Yellow, Pink, White, Purple, Orange);
        turtle.Shell(360, Leaf, new(0.9f, 1.3f), new(0.1f, 1.5f)).Screws(Side.Top, Ring(3, 0.5f));
        foreach (var side in Around(5))
            turtle.Shell(69, side % 144 == 0 ? Forest : Leaf, new(2.1f, -0.1f), new(1.8f, 0.75f), new(1.15f, 1.2f)).Around(side).Screws(Sides(0.6f, 0.4f));
        turtle.Layer();
        turtle.Solid(Solids.Ball(0.78f).Scale(1.1f, 1, 1), Mint).At(-2.55f, 0.4f).With((Solids.Ball(0.14f).Move(0, 0, 0.55f) + Solids.Ball(0.14f).Move(0, 0, -0.55f)).Move(-0.5f, 0.25f), Ink).Screws((0, 0.1f)).Screws(Side.Back, (0, 0.1f)).Screws(Side.Top, (0, 0));
        foreach (var side in Around(4, 45))
            turtle.Solid(Solids.Ball(0.62f).Scale(0.9f, 0.5f, 1.3f), Mint).At(0, -0.97f, -2.4f).Around(side).Screws(Side.Top, (0, 0));
        turtle.Solid(Solids.Cylinder(2.1f, 0.3f, 0.12f), Sand).At(0, -0.45f).Screws(Side.Bottom, Ring(5, 1.3f)).Screws(Side.Top, Ring(5, 1.2f));
        return turtle;
    }
}
