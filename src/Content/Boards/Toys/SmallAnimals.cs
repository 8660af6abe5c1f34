/*
 * Builds the boards of a butterfly, a bee and a snail, each as a new BoardPlan whose groups of
 * pieces, divided by Layer, run from the outermost to the innermost. The butterfly is a stack of
 * flat plates ordered by depth, whereas the other two wrap hulls or shells around a core.
 * Coordinates given for Side.Back are seen from behind, so their X has the opposite sign of the
 * same spot in front. Pieces that are needed again, such as the wings to be tied, are kept in
 * variables until the plan is finished.
 */
using static Content.Boards.Hues;
using static Content.Boards.Places;

namespace Content.Boards.Toys;

internal static class SmallAnimals
{
    /// <summary>Its wings are tied together.</summary>
    public static BoardPlan Butterfly()
    {
        // The plates below are all Snow, while the pairs given to Again start with these four
        // LayerColours. A change to this list has to be made there too.
        var butterfly = new BoardPlan("butterfly", Red, Blue, Yellow, Purple, Orange, Green) { LayerColours = [Rose, Mint, Lemon, Lilac] };
        var upper = (Outline.Ellipse(2.5f, 2.1f).Turn(38).Move(1.75f, 1.3f) + Outline.Ellipse(1.8f, 1.1f).Move(1.05f, 0.15f)).Fill(0.5f);
        var lower = (Outline.Ellipse(1.7f, 1.9f).Turn(-20).Move(1.3f, -1.05f) + Outline.Circle(0.32f).Move(1.5f, -2.05f)).Fill(0.3f);
        var feeler = Solids.Tube(0.06f, new(0.1f, 2.1f, 0), new(0.35f, 2.6f, 0), new(0.75f, 2.85f, 0)) + Solids.Ball(0.12f).Move(0.75f, 2.85f);
        foreach (var way in new[] { 1, -1 })
        {
            // Negative Z is nearer to the player, so these spots lie one Step in front of the
            // wings.
            butterfly.Plate(Outline.Ellipse(1.15f, 1.3f), Snow).At(1.85f * way, 1.35f, -BoardPlan.Step).Hang(0.1f);
            butterfly.Plate(Outline.Circle(0.5f), Snow).At(1.3f * way, -1.2f, -BoardPlan.Step).Hang(0.1f);
        }
        butterfly.Plate(Outline.Rectangle(0.6f, 3.6f, 0.3f) + Outline.Circle(0.5f).Move(0, 1.7f), Snow, 0.4f).At(0, 0, -0.55f).With(feeler.Both(), Ink).Smile(0, 1.93f, 0.55f).Screws((0, 1.35f), (0, 0.3f), (0, -1.1f));
        butterfly.Layer();
        // Builds one upper wing, with way as 1 for the right and -1 for the left. The wings lie at
        // Z = 0.01 and -0.01, so they never share a plane. For the right wing the back screw at X
        // = -1.4 sits at 1.4 as seen from the front.
        Piece Wing(int way) => butterfly.Plate(way > 0 ? upper : upper.Mirror(), Snow).At(0, 0, way * 0.01f)
            .Screws((0.75f * way, 0.35f), (1.9f * way, 0.05f), (1.85f * way, 1.5f)).Screws(Side.Back, (-1.4f * way, 0.8f), (-2.3f * way, 0.9f));
        var (right, left) = (Wing(1), Wing(-1));
        butterfly.Layer();
        foreach (var way in new[] { 1, -1 })
            butterfly.Plate(way > 0 ? lower : lower.Mirror(), Snow).At(0, 0, 0.35f).Screws((0.8f * way, -0.75f), (1.3f * way, -1.4f)).Screws(Side.Back, (-1.5f * way, -0.9f));
        butterfly.Plate(Outline.Ellipse(0.7f, 2.2f), Snow).At(0, -0.2f, 0.4f).Hang(Side.Back);
        // Index 1 is the second place in Wing, (1.9, 0.05) and its mirror image, so reordering the
        // points there would move the tie.
        butterfly.Tie(right[1], left[1]);
        butterfly.HideFlower(LevelEffects.Petals);
        return butterfly.Again((Rose, Tangerine), (Mint, Lilac), (Lemon, Cream), (Lilac, Rose));
    }

    public static BoardPlan Bee()
    {
        var bee = new BoardPlan("bee", Red, Blue, Green, White, Pink);
        // Here way tells front from back: 1 gives Z = -0.55 and hangs the wing in front, -1 gives
        // 0.55 and hangs it behind.
        foreach (var way in new[] { 1, -1 })
            bee.Solid(Solids.Turned(new(0, -0.9f), new(0.42f, -0.2f), new(0.62f, 0.5f), new(0, 1.1f)).Scale(1, 1, 0.34f), Sky).Lay(-20 * way, 0, -24).At(0.75f, 2.1f, -0.55f * way).Hang(way > 0 ? Side.Front : Side.Back);
        bee.Layer();
        var feeler = Solids.Tube(0.06f, new(0.3f, 0.8f, 0), new(0.4f, 1.35f, 0), new(0.75f, 1.6f, 0)) + Solids.Ball(0.15f).Move(0.75f, 1.6f);
        bee.Solid(Solids.Ball(1.05f), Sun).At(-1.85f, 0).With(feeler.Both(), Ink).Smile(0, -0.1f, 1.25f).Screws((0, 0.58f)).Screws(Side.Back, Sides(0.45f)).Screws(Side.Left, (0, 0));
        (float Low, float High, float From)[] bands = [(0.95f, 1.3f, -0.85f), (1.34f, 1.3f, -0.02f), (1.28f, 1.05f, 0.81f), (0.98f, 0.2f, 1.64f)];
        // Low is the radius at From and High the one 0.55 further to the tail, so High is the
        // smaller in the last band. X is negated because a hull runs from tail to head: the first
        // band gets (1.3, 0.3) and (0.95, 0.85). Bands start 0.83 apart, which leaves 0.28 between
        // them for the walls.
        foreach (var (i, (low, high, from)) in bands.Index())
            foreach (var half in bee.Halves(i % 2 == 0 ? Ink : Sun, new(high, -from - 0.55f), new(low, -from)))
            {
                if (i == 0)
                    half.With(Solids.Cylinder(0.94f, 0.12f).Turn(0, 0, 90).Move(-0.76f, 0), Ink);
                // From + 0.27 is about the middle of a band 0.55 wide. The last one, which tapers
                // to 0.2, hangs instead.
                if (i < 3)
                    half.Screws((from + 0.27f, 0.45f), (from + 0.27f, -0.45f));
                else
                    half.Hang(0.02f);
            }
        bee.Layer();
        bee.Solid(Solids.Cylinder(0.6f, 2.4f, 0.2f).Turn(0, 0, 90), Tangerine).At(0.6f, 0).With(Solids.Cone(0.3f, 0.03f, 1.2f, 0.04f).Turn(0, 0, -90).Move(1.75f, 0), Ink).Screws(Row(3, 0.8f)).Screws(Side.Back, Sides(0.6f)).Screws(Side.Top, (0, 0)).Screws(Side.Bottom, (0, 0));
        return bee.Again((Sun, Tangerine), (Tangerine, Cream), (Sky, Lemon));
    }

    public static BoardPlan Snail()
    {
        var snail = new BoardPlan("snail", Red, Blue, Cyan, Green, Purple);
        var stalk = Solids.Tube(0.1f, new(0.25f, 0.4f, 0), new(0.35f, 1, 0)) + Solids.Ball(0.2f).Move(0.36f, 1.1f);
        snail.Solid(Solids.Ball(0.8f), Lemon).At(-2.2f, -0.2f).With(stalk.Both(), Lemon).Smile(0, -0.05f, 0.95f).Screws((0, 0.45f)).Screws(Side.Back, (0, 0)).Screws(Side.Left, (0, 0));
        // The radius grows by 0.0285 and the angle by 0.33 radians a point. After 51 steps that is
        // about 2.7 turns and a radius of 1.5, still inside the shell's 1.72.
        var spiral = Outline.Line(0.24f, [.. Enumerable.Range(0, 52).Select(i => MathF.SinCos(i * 0.33f)).Select((turn, i) => new Vector2(turn.Cos, turn.Sin) * (0.05f + i * 0.0285f))]);
        // Both halves end up at X = 0.45, around the core, since half a turn reverses the -0.45 of
        // the second.
        foreach (var side in new[] { 0, 180 })
            snail.Shell(180, Coral, Ball(1.72f)).Stretch(1, 1, 0.72f).At(side == 0 ? 0.45f : -0.45f, 0.5f).Around(side).Print(spiral, Cream).Screws(Ring(4, 1.05f, 45)).Screws((0, 0));
        snail.Layer();
        // Thin at the tail, and up to the head at the other end.
        var foot = Solids.Turned(new(0, -3), new(0.36f, -1.9f), new(0.58f, 0), new(0.56f, 1.6f), new(0, 2.7f)).Scale(1.2f, 1, 0.9f).Turn(0, 0, 90).Bend(place => place + new Vector3(0, MathF.Pow(Math.Max(0, -0.8f - place.X), 2) * 0.32f, 0));
        // Bend lifts the foot only where X is below -0.8: at the head end, X = -2.7, by 1.9 * 1.9
        // * 0.32 = 1.16. Without the Max the square would lift the tail as well. The back screws
        // repeat the front ones with X reversed.
        snail.Solid(foot, Lemon).At(0, -1.8f).Screws((-1.5f, 0.1f), (0.2f, -0.1f), (1.7f, -0.05f)).Screws(Side.Back, (1.5f, 0.1f), (-0.2f, -0.1f), (-1.7f, -0.05f));
        snail.Layer();
        snail.Solid(Solids.Cylinder(0.9f, 0.9f, 0.2f).FacePlayer(), Rose).At(0.45f, 0.5f).Screws(Sides(0.45f)).Screws(Side.Back, Sides(0.45f)).Screws(Side.Top, (0, 0));
        return snail.Again((Coral, Sun), (Cream, Tangerine), (Lemon, Rose));
    }
}
