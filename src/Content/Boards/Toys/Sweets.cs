/*
 * Builds boards of sweets and a burger, each method filling a new BoardPlan from its outer pieces
 * to its core, with Layer between the groups. Round walls are made of equal shells set around the
 * upright axis, whose angles must add up to 360, such as three of 120 or four of 90. The shell at
 * turn 0 faces the player, so the loops single it out when only one piece should smile. Sprinkles
 * and Lattice return plain outlines that the plans move, scale or cut before they print them.
 */
using static Content.Boards.Hues;
using static Content.Boards.Places;

namespace Content.Boards.Toys;

internal static class Sweets
{
    public static BoardPlan IceCream()
    {
        var cone = new BoardPlan("ice cream", Red, Blue, Yellow, Green);
        cone.Solid(Solids.Ball(0.36f), Cherry).At(0, 2.8f).With(Solids.Tube(0.05f, new(0, 0.3f, 0), new(0.08f, 0.6f, 0), new(0.3f, 0.8f, 0)), Forest).Hang(0);
        cone.Solid(Solids.Capsule(0.25f, 1.9f), Sand).Turn(0, 0, -24).At(1.02f, 2.05f, 0.3f).With(Solids.Torus(0.24f, 0.05f).Repeat(4, ring => ring.Move(0, 0.3f)), Bark).Screws((0, 0.6f), (0, -0.15f));
        (string Colour, float X, float Y)[] scoops = [(Cocoa, 0, 1.5f), (Rose, -0.68f, 0.45f), (Mint, 0.68f, 0.45f)];
        foreach (var (colour, x, y) in scoops)
        {
            var scoop = cone.Solid(Solids.Ball(0.92f), colour).At(x, y, y > 1 ? -0.05f : 0)
                .Screws((x * 0.4f, x == 0 ? 0.52f : 0.05f)).Screws(Side.Back, (0, 0)).Screws(x < 0 ? Side.Left : Side.Right, (0, 0.2f));
            if (x == 0)
                scoop.Print(Outline.Ellipse(1.3f, 0.75f).Move(0, -0.1f), Cream).Smile(0, -0.08f, 0.85f).Ice(2);
            else
                scoop.Print(Sprinkles(), x < 0 ? Snow : Cocoa).Print(Side.Back, Sprinkles(), x < 0 ? Snow : Cocoa);
        }
        cone.Layer();
        // The crossed lines reach far beyond the cone, so each third cuts them with a triangle
        // that narrows to the tip at Y = -2.9.
        var waffle = Lattice(0.42f);
        foreach (var side in Around(3))
            cone.Shell(120, Sand, new(0.12f, -2.9f), new(1.2f, -0.35f)).Around(side).Print(waffle & Outline.Polygon(0, new(0, -2.9f), new(1, -0.4f), new(-1, -0.4f)), Wood).Screws((0, -0.75f), (0, -1.6f));
        return cone.Again((Cocoa, Lilac), (Rose, Cream), (Mint, Tangerine), (Snow, Coral));
    }

    public static BoardPlan Cake()
    {
        var cake = new BoardPlan("cake", Red, Blue, Yellow, Purple, Cyan, Green);
        foreach (var side in Around(3))
            cake.Solid(Solids.Capsule(0.2f, 1.2f), Sky).At(0, 2.15f, -0.65f).Around(side).With(Solids.Cone(0.13f, 0.02f, 0.34f, 0.03f).Move(0, 0.76f), Sun).Hang(0.1f);
        foreach (var side in Around(3))
            cake.Shell(120, Rose, new(1.2f, 0.35f), new(1.2f, 1.25f)).Around(side).Smile(0, 0.8f, 0.75f).Screws(Sides(0.82f, 0.8f));
        cake.Solid(Solids.Cylinder(1.05f, 0.3f, 0.1f), Cream).At(0, 1.35f).Screws(Side.Top, (0, 0));
        cake.Layer();
        // Each quarter carries its own 90 degrees of icing, which therefore comes away with it.
        // The icing starts at a radius of 2.16, outside the wall's 2, and ends at 1.2, where the
        // upper tier stands.
        foreach (var side in Around(4))
            cake.Shell(90, Cream, new(2f, -1.5f), new(2f, -0.35f)).Around(side).With(Icing(), Berry).Screws(Row(3, 0.75f, -1.2f));
        // Unlike the other pieces of this plan, the block gets neither Screws nor Hang.
        cake.Block(Solids.Cylinder(1.75f, 1.4f, 0.1f), Cocoa).At(0, -0.9f);
        cake.Layer();
        cake.Solid(Solids.Cylinder(2.5f, 0.36f, 0.14f), Snow).At(0, -2.06f).Screws(Side.Top, Ring(5, 2.25f));
        return cake.Again((Berry, Cocoa), (Rose, Sand), (Cocoa, Rose), (Sky, Coral));

        // Runs down over the edge.
        static Shape Icing() => Solids.Shell(90, 0.24f, new(2.16f, -0.75f), new(2.14f, -0.25f), new(1.8f, -0.02f), new(1.2f, 0));
    }

    public static BoardPlan Burger()
    {
        var burger = new BoardPlan("burger", Red, Blue, Green, Purple, Cyan) { ExtraHole = Locks.UntilLevel(50) };
        // The seeds are placed as seen from the front of a quarter, and the same outline is
        // printed on all four.
        var seeds = Outline.Ellipse(0.13f, 0.2f).AtEach((0.5f, 1.95f), (-0.5f, 1.9f), (0, 2.1f), (0.25f, 1.72f), (-0.2f, 1.75f));
        foreach (var side in Around(4))
        {
            var bun = burger.Shell(90, Sand, new(2, 0.75f), new(1.85f, 1.45f), new(1.2f, 2.05f), new(0.15f, 2.3f)).Around(side).Print(seeds, Cream).Screws(Sides(0.95f, 1.15f));
            if (side == 0)
                bun.Smile(0, 1.2f, 0.9f);
        }
        burger.Layer();
        // The fillings are stacked with small gaps. The Leaf disc, 0.22 high at 0.35, ends at
        // 0.24, and the Cherry one, 0.3 high at 0.04, begins at 0.19. A thicker slice means moving
        // its neighbours.
        burger.Solid(Solids.Cylinder(2.15f, 0.22f, 0.1f), Leaf).At(0, 0.35f).Screws(Side.Top, Ring(3, 1));
        burger.Solid(Solids.Cylinder(2f, 0.3f, 0.12f), Cherry).At(0, 0.04f).Screws((0, 0)).Screws(Side.Back, (0, 0)).Screws(Side.Top, Ring(3, 1, 30));
        // The first turn lays the square flat and the second, about the upright axis, points its
        // corners to the front and the sides. Its half diagonal is about 2.4, or 2.3 with the
        // rounding, so the corners stick out past the Leaf disc's 2.15.
        burger.Plate(Outline.Square(3.4f, 0.2f), Sun, 0.2f).Turn(90, 0, 0).Turn(0, 45, 0).At(0, -0.28f).Screws(Corners(1.45f, 1.45f));
        burger.Solid(Solids.Cylinder(2.1f, 0.62f, 0.2f), Cocoa).At(0, -0.74f).Screws((0, 0)).Screws(Side.Left, (0, 0)).Screws(Side.Right, (0, 0)).Screws(Side.Back, (0, 0));
        burger.Layer();
        burger.Solid(Solids.Lathe(0.25f, new(0, -2.1f), new(1.85f, -2.1f), new(2.1f, -1.15f), new(0, -1.15f)), Sand).Screws(Side.Bottom, Ring(3, 1.2f)).Screws(Side.Top, Ring(3, 1));
        return burger.Again((Sand, Rose), (Cocoa, Bark));
    }

    /// <summary>Whorls of icing on a cake in a paper cup.</summary>
    public static BoardPlan Cupcake()
    {
        var cupcake = new BoardPlan("cupcake", Red, Blue, Yellow, Green, Purple);
        cupcake.Solid(Solids.Ball(0.42f), Cherry).At(0, 2.3f).With(Solids.Tube(0.05f, new(0, 0.35f, 0), new(0.05f, 0.65f, 0), new(0.3f, 0.85f, 0)), Forest).Hang(0);
        cupcake.Solid(Solids.Turned(new(0, -0.45f), new(0.72f, -0.3f), new(0.5f, 0.25f), new(0, 0.5f)), Snow).At(0, 1.42f).Screws((0, -0.1f)).Screws(Side.Back, (0, -0.1f));
        cupcake.Solid(Solids.Torus(0.72f, 0.44f), Rose).At(0, 0.6f).Print(Sprinkles(), Sun).Screws(Sides(0.55f)).Screws(Side.Back, Sides(0.55f));
        // The sprinkles are stretched to 1.8 and flattened to 0.7, as this ring is wider than the
        // one above.
        cupcake.Solid(Solids.Torus(1.1f, 0.52f), Snow).At(0, -0.28f).Print(Sprinkles().Scale(1.8f, 0.7f), Sky).Print(Side.Back, Sprinkles().Scale(1.8f, 0.7f), Sky).Screws(Sides(0.9f)).Screws(Side.Back, Sides(0.9f));
        cupcake.Layer();
        // The pleats reach from Y = -3.3 to -0.3, so they run past both edges of the cup, which
        // spans -2.9 to -1.05.
        var pleats = Outline.Rectangle(0.1f, 3).AtEach(Row(7, 0.36f)).Move(0, -1.8f);
        foreach (var side in Around(4))
        {
            var cup = cupcake.Shell(90, Sky, new(1.05f, -2.9f), new(1.45f, -1.05f)).Around(side);
            // The floor of the cup belongs to the front quarter alone; the others are wall only.
            if (side == 0)
                cup.Joined(Solids.Cylinder(0.88f, 0.12f).Move(0, -2.83f), Sea).Smile(0, -1.85f, 1.05f).Screws((0, -1.3f), (0, -2.55f));
            else
                cup.Print(pleats, Sea).Screws((0, -1.45f), (0, -2.4f));
        }
        cupcake.Layer();
        cupcake.Solid(Solids.Cone(0.75f, 1, 1.7f, 0.15f), Cocoa).At(0, -1.9f).Print(Outline.Ellipse(1.1f, 0.7f).Move(0, 0.15f), Cream).Smile(0, 0.15f, 0.75f).Screws((0, -0.5f)).Screws(Side.Back, (0, 0));
        return cupcake.Again((Sky, Rose), (Sea, Berry), (Rose, Mint), (Cocoa, Wood));
    }

    /// <summary>It's filled with jam.</summary>
    public static BoardPlan Doughnut()
    {
        var doughnut = new BoardPlan("doughnut", Red, Blue, Yellow, Green, Purple) { ExtraHole = Locks.Video };
        // Both edges need whole numbers of waves to close, and 12 and 9 are also multiples of 3,
        // so the pattern repeats every 120 degrees and meets at the seams between the thirds.
        var icing = Outline.Curve(96, t => Polar(1.98f + 0.1f * MathF.Sin(t * 12 * MathF.Tau), t)) - Outline.Curve(96, t => Polar(1.04f - 0.06f * MathF.Sin(t * 9 * MathF.Tau), t));
        // Nine points from -0.416 to 0.416 of a turn, around a centre 1.5 from the axis. They
        // leave about 60 degrees of the ring's section open, on the side of the hole.
        var dough = Enumerable.Range(0, 9).Select(i => Polar(0.62f, (i - 4) * 0.104f) + new Vector2(1.5f, 0)).ToArray();
        var sprinkle = Outline.Rectangle(0.28f, 0.1f, 0.05f);
        for (var i = 0; i < 3; i++)
        {
            // Lay makes the axis point at the player before Turn spreads the thirds. The second
            // Mirrored undoes the first, so what follows is printed in front again.
            var third = doughnut.Shell(120, Sand, dough).Lay(-90, 0, 0).Turn(0, 0, 120 * i).Print(icing, Rose).Mirrored().Print(icing, Cocoa).Mirrored();
            if (i == 0)
                third.Smile(0, -1.45f, 0.95f);
            else
                third.Print(sprinkle.Turn(30).Move(-0.3f, -1.25f) + sprinkle.Turn(70).Move(0.4f, -1.7f), Sun).Print(sprinkle.Turn(-40).Move(0.25f, -1.3f), Sky).Print(sprinkle.Turn(-20).Move(-0.3f, -1.75f), Snow);
            // The point (1.04, -1.08) is 1.5 from the centre, on the middle line of the dough and
            // of the ring inside it.
            third.BothSides(half => half.Screws(Sides(1.04f, -1.08f))).Screws(Side.Bottom, Sides(0.7f));
        }
        doughnut.Layer();
        doughnut.Solid(Solids.Torus(1.5f, 0.3f).FacePlayer(), Cherry).Screws(Ring(3, 1.5f)).Screws(Side.Back, Ring(3, 1.5f));
        doughnut.HideHeart(LevelEffects.Hearts);
        return doughnut.Again((Rose, Cream), (Cocoa, Tangerine), (Sand, Cocoa));

        // Turn is a fraction of a full circle, not an angle: 0.25 gives (0, radius).
        static Vector2 Polar(float radius, float turn) => new(MathF.Cos(turn * MathF.Tau) * radius, MathF.Sin(turn * MathF.Tau) * radius);
    }

    static Outline Sprinkles()
    {
        // Every dash is turned while it still lies at the origin, then moved; in the other order
        // it would swing away from its place.
        var sprinkle = Outline.Line(0.07f, new(-0.08f, 0), new(0.08f, 0));
        return sprinkle.Turn(20).Move(-0.45f, 0.4f) + sprinkle.Turn(-50).Move(0.1f, 0.55f) + sprinkle.Turn(70).Move(0.5f, 0.3f)
            + sprinkle.Turn(-15).Move(-0.55f, -0.2f) + sprinkle.Turn(40).Move(0.45f, -0.35f) + sprinkle.Turn(95).Move(-0.1f, -0.5f);
    }

    /// <summary>Crossed lines, as on a wafer.</summary>
    static Outline Lattice(float distance)
    {
        // Nineteen lines, from -9 to 9 times the distance, so a smaller distance also covers less:
        // 0.42 reaches 3.78 to either side.
        var lines = Enumerable.Range(-9, 19).Select(i => Outline.Rectangle(0.06f, 9).Move(i * distance, 0)).Aggregate((a, b) => a + b);
        return lines.Turn(35) + lines.Turn(-35);
    }
}
