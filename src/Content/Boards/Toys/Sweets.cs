using static Content.Boards.Hues;
using static Content.Boards.Places;

namespace Content.Boards.Toys;

internal static class Sweets
{
    public static BoardPlan IceCream()
    {
        var cone = new BoardPlan("ice cream", Red, Blue, Yellow, Green);
        cone.Solid(Solids.Ball(0.36f), Cherry).At(0, 2.8f).Hang(0);
        cone.Plate(Outline.Rectangle(0.5f, 1.7f, 0.1f), Bark).Turn(0, 0, -24).At(1f, 2, 0.3f).Screws((0, 0.5f), (0, -0.15f));
        (string Colour, float X, float Y)[] scoops = [(Cocoa, 0, 1.5f), (Rose, -0.68f, 0.45f), (Mint, 0.68f, 0.45f)];
        foreach (var (colour, x, y) in scoops)
            cone.Solid(Solids.Ball(0.92f), colour).At(x, y, y > 1 ? -0.05f : 0)
                .Screws((x * 0.4f, 0.05f)).Screws(Side.Back, (0, 0)).Screws(x < 0 ? Side.Left : Side.Right, (0, 0.2f));
        cone.Pieces[^3].Ice(0);
        cone.Layer();
        foreach (var side in Around(3))
            cone.Shell(115, Sand, new(0.12f, -2.9f), new(1.2f, -0.35f)).Around(side).Screws((0, -0.75f), (0, -1.6f));
        return cone;
    }

    public static BoardPlan Cake()
    {
        var cake = new BoardPlan("cake", Red, Blue, Yellow, Purple, Cyan, Green);
        foreach (var side in Around(3))
            cake.Solid(Solids.Capsule(0.2f, 1.2f), Sky).At(0, 2.15f, -0.65f).Around(side).With(Solids.Cone(0.13f, 0.02f, 0.34f, 0.03f).Move(0, 0.76f), Sun).Hang(0.1f);
        foreach (var side in Around(3))
            cake.Shell(114, Rose, new(1.2f, 0.35f), new(1.2f, 1.25f)).Around(side).Screws(Sides(0.5f, 0.8f));
        cake.Solid(Solids.Cylinder(1.05f, 0.3f, 0.1f), Cream).At(0, 1.35f).Screws(Side.Top, (0, 0));
        cake.Layer();
        foreach (var side in Around(4))
            cake.Shell(86, Cream, new(2f, -1.5f), new(2f, -0.35f)).Around(side).With(Icing(), Berry).Screws(Row(3, 0.75f, -1.2f));
        cake.Block(Solids.Cylinder(1.75f, 1.4f, 0.1f), Cocoa).At(0, -0.9f);
        cake.Layer();
        cake.Solid(Solids.Cylinder(2.5f, 0.24f, 0.1f), Snow).At(0, -2).Screws(Side.Top, Ring(5, 2.25f));
        return cake;

        // Runs down over the edge.
        static Shape Icing() => Solids.Shell(86, 0.24f, new(2.16f, -0.75f), new(2.12f, -0.3f), new(1.9f, -0.2f));
    }

    public static BoardPlan Burger()
    {
        var burger = new BoardPlan("burger", Red, Blue, Green, Purple, Cyan);
        var seed = Solids.Ball(0.09f).Scale(1, 0.6f, 1.4f);
        foreach (var side in Around(4))
            burger.Shell(87, Sand, new(2, 0.75f), new(1.85f, 1.45f), new(1.2f, 2.05f), new(0.15f, 2.3f)).Around(side)
                .With(seed.Move(0.3f, 2.1f, -1.2f) + seed.Move(-0.35f, 2.28f, -0.85f), Cream).Screws(Sides(0.6f, 1.2f));
        burger.Layer();
        burger.Solid(Solids.Cylinder(2.15f, 0.22f, 0.1f), Leaf).At(0, 0.35f).Screws(Side.Top, Ring(3, 1));
        burger.Solid(Solids.Cylinder(2f, 0.3f, 0.12f), Cherry).At(0, 0.04f).Screws((0, 0)).Screws(Side.Back, (0, 0)).Screws(Side.Top, Ring(3, 1, 30));
        burger.Plate(Outline.Square(3.4f, 0.2f), Sun, 0.2f).Turn(90, 0, 0).Turn(0, 45, 0).At(0, -0.28f).Screws(Corners(1.45f, 1.45f));
        burger.Solid(Solids.Cylinder(2.1f, 0.62f, 0.2f), Cocoa).At(0, -0.74f).Screws((0, 0)).Screws(Side.Left, (0, 0)).Screws(Side.Right, (0, 0)).Screws(Side.Back, (0, 0));
        burger.Layer();
        burger.Solid(Solids.Lathe(0.25f, new(0, -2.1f), new(1.85f, -2.1f), new(2.1f, -1.15f), new(0, -1.15f)), Sand).Screws(Side.Bottom, Ring(3, 1.2f)).Screws(Side.Top, Ring(3, 1));
        return burger;
    }
}
