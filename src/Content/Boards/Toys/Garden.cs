using static Content.Boards.Hues;
using static Content.Boards.Places;

namespace Content.Boards.Toys;

internal static class Garden
{
    /// <summary>Each tap picks a petal.</summary>
    public static BoardPlan Flower()
    {
        var flower = new BoardPlan("flower", Red, Blue);
        flower.Plate(Outline.Circle(0.85f), Sun, 0.36f).At(0, 1.1f, -0.5f).Screws((0, 0));
        for (var i = 0; i < 5; i++)
        {
            var (x, y) = Ring(5, 1.55f)[i];
            flower.Plate(Outline.Ellipse(1.55f, 1.9f), i % 2 == 0 ? Rose : Coral).Turn(0, 0, 72 * i).At(x, 1.1f + y, i % 2 * 0.04f).Screws((0, 0.3f));
        }
        flower.Plate(Outline.Rectangle(0.5f, 3f, 0.25f), Leaf).At(0, -1.9f, 0.45f).Screws((0, 0.6f), (0, -1f));
        flower.Plate(Outline.Ellipse(1.9f, 0.95f), Forest).Turn(0, 0, 28).At(1.05f, -2.1f, 0.1f).Screws((0.2f, 0));
        return flower;
    }

    public static BoardPlan Fir()
    {
        var fir = new BoardPlan("fir", Red, Yellow, Blue, Pink, White);
        fir.Plate(Outline.Star(5, 0.75f, 0.42f, 0.08f), Sun, 0.4f).At(0, 2.75f).Screws((0, 0));
        (float Wide, float Low)[] skirts = [(1.3f, 1.1f), (1.8f, -0.2f), (2.25f, -1.6f)];
        for (var i = 0; i < 3; i++)
        {
            var (wide, low) = skirts[i];
            foreach (var side in Around(4, i * 45))
                fir.Shell(87, i % 2 == 0 ? Leaf : Forest, new(wide, low), new(wide * 0.62f, low + 0.62f), new(0.25f, low + 1.25f)).Around(side).Screws((0, low + 0.35f));
        }
        fir.Layer();
        fir.Solid(Solids.Cylinder(0.42f, 1.5f), Bark).At(0, -2.2f).Screws((0, -0.25f)).Screws(Side.Back, (0, -0.25f));
        return fir;
    }

    public static BoardPlan Mushroom()
    {
        var mushroom = new BoardPlan("mushroom", Red, Blue, Yellow, Green);
        var dot = Solids.Ball(0.3f).Scale(1, 1, 0.35f);
        foreach (var side in Around(5))
            mushroom.Shell(70, Cherry, new(2.3f, 0.1f), new(2.2f, 0.9f), new(1.4f, 1.85f), new(0.15f, 2.2f)).Around(side)
                .With(dot.Turn(20, 0, 0).Move(-0.55f, 1.15f, -2.05f) + dot.Scale(0.8f).Turn(45, 0, 0).Move(0.3f, 1.75f, -1.6f), Snow).Screws((0.35f, 0.6f));
        mushroom.Layer();
        mushroom.Solid(Solids.Cylinder(1.85f, 0.24f, 0.1f), Sand).At(0, 0.02f).Screws(Side.Bottom, Sides(1.5f));
        foreach (var side in Around(4))
            mushroom.Shell(86, Cream, new(1.15f, -2.4f), new(0.95f, -1.6f), new(0.9f, -0.4f)).Around(side).Screws((0, -1), (0, -2.1f));
        return mushroom;
    }
}
