using static Content.Boards.Hues;
using static Content.Boards.Places;

namespace Content.Boards.Toys;

internal static class Garden
{
    /// <summary>Each tap picks a petal.</summary>
    public static BoardPlan Flower()
    {
        var flower = new BoardPlan("flower", Red, Blue);
        flower.Plate(Outline.Circle(0.85f), Sun, 0.36f).At(0, 1.1f, -0.5f).Hang(0);
        for (var i = 0; i < 5; i++)
        {
            var (x, y) = Ring(5, 1.55f)[i];
            flower.Plate(Outline.Ellipse(1.55f, 1.9f), i % 2 == 0 ? Rose : Coral).Turn(0, 0, 72 * i).At(x, 1.1f + y, i % 2 * 0.04f).Hang(0.1f);
        }
        flower.Plate(Outline.Rectangle(0.5f, 3f, 0.25f), Leaf).At(0, -1.9f, 0.45f).Screws((0, 0.6f), (0, -1f));
        flower.Plate(Outline.Ellipse(1.9f, 0.95f), Forest).Turn(0, 0, 28).At(1.05f, -2.1f, 0.1f).Hang(0.1f);
        return flower;
    }

    public static BoardPlan Mushroom()
    {
        var mushroom = new BoardPlan("mushroom", Red, Blue, Yellow, Green, Purple);
        var dot = Solids.Ball(0.3f).Scale(1, 1, 0.35f);
        foreach (var side in Around(5))
            mushroom.Shell(70, Cherry, new(2.3f, 0.1f), new(2.2f, 0.9f), new(1.4f, 1.85f), new(0.15f, 2.2f)).Around(side)
                .With(dot.Turn(20, 0, 0).Move(-0.55f, 1.15f, -2.05f) + dot.Scale(0.8f).Turn(45, 0, 0).Move(0.3f, 1.75f, -1.6f), Snow).Screws((0.6f, 0.55f), (-0.6f, 0.4f));
        mushroom.Layer();
        mushroom.Solid(Solids.Cylinder(1.85f, 0.24f, 0.1f), Sand).At(0, 0.02f).Screws(Side.Bottom, Ring(3, 1.45f));
        foreach (var side in Around(4))
            mushroom.Shell(86, Cream, new(1.15f, -2.4f), new(0.95f, -1.6f), new(0.9f, -0.4f)).Around(side).Screws((0, -1), (0, -2.1f));
        return mushroom;
    }

    public static BoardPlan Fir()
    {
        var fir = new BoardPlan("fir", Red, Yellow, Blue, Pink, White, Purple);
        fir.Plate(Outline.Star(5, 0.75f, 0.42f, 0.08f), Sun, 0.4f).At(0, 3.12f).Hang(0.05f);
        (float Wide, float Low)[] skirts = [(1.3f, 1.1f), (1.8f, -0.2f), (2.25f, -1.6f)];
        for (var i = 0; i < 3; i++)
        {
            var (wide, low) = skirts[i];
            foreach (var side in Around(4, i * 45))
            {
                var skirt = fir.Shell(87, i % 2 == 0 ? Leaf : Forest, new(wide, low), new(wide * 0.62f, low + 0.62f), new(0.25f, low + 1.25f)).Around(side);
                if (i == 0)
                    skirt.Hang(0.1f);
                else
                    skirt.Screws(Sides(i * 0.35f + 0.35f, low + 0.32f));
            }
        }
        fir.Layer();
        fir.Solid(Solids.Cylinder(0.42f, 4.6f), Bark).At(0, -0.65f).Screws((0, -1.8f), (0, 0)).Screws(Side.Back, (0, -1.8f), (0, 0), (0, 1.2f)).Screws(Side.Left, (0, 1.2f));
        return fir;
    }
}
