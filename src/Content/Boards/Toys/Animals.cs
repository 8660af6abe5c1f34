/*
 * Builds five animal boards, each in a method that fills a new BoardPlan and returns it. Road
 * builds its list in parallel, so the methods share no changing state. Within a method the outer
 * pieces come first, and a Layer call leads on to what lies further in. Lower Z is nearer to the
 * player, and factors of way, 1 or -1, mirror a piece. Counting one screw for each Hang, the
 * boards have 15, 24, 27, 24 and 21 screws, all multiples of three, which a single screw more or
 * less would end.
 */
using Game;
using static Content.Boards.Hues;
using static Content.Boards.Places;

namespace Content.Boards.Toys;

internal static class Animals
{
    /// <summary>There is a mouse in it.</summary>
    public static BoardPlan Cat()
    {
        var cat = new BoardPlan("cat", Red, Blue, Yellow, Green);
        foreach (var way in new[] { 1, -1 })
        {
            // Two halves of 178 degrees leave a gap of 2 degrees at both seams, so the halves of
            // the ring don't touch.
            cat.Shell(178, Berry, new(0.92f, 0.02f), new(0.92f, 0.16f)).Around(way > 0 ? 0 : 180).Hang(0);
            cat.Solid(Solids.Ball(0.45f).Scale(1, 0.75f, 1.1f), Cream).At(0.58f * way, -2.65f, -1.72f).Hang(0);
        }
        // The screw places must lie on the tube as it is drawn here: (1.75, -2.42) is close to the
        // stretch between its second and third points, and the tube is only 0.24 thick to each
        // side.
        cat.Solid(Solids.Tube(0.24f, new(0.5f, -2.6f, 1.45f), new(1.5f, -2.55f, 1.3f), new(2.15f, -1.9f, 0.9f), new(1.95f, -1.05f, 0.8f), new(2.25f, -0.45f, 0.8f)), Coral).Screws((1.75f, -2.42f), (2.02f, -1.25f));
        cat.Layer();
        // One ear serves four times: Both mirrors it, and a copy at 0.65 of its size, moved 0.2
        // towards the player, shows as the rose inside.
        var ear = Solids.Cone(0.46f, 0.05f, 0.85f, 0.08f).Scale(1, 1, 0.6f);
        // The profile begins at -52 degrees instead of Ball's usual -84, which leaves the head
        // open below. The rim's radius is 1.15 * cos 52 = 0.71 before stretching, wide enough for
        // the mouse, whose radius is 0.5.
        cat.Shell(180, Tangerine, Ball(1.15f, -52, 84)).Stretch(1.2f, 0.95f, 1).At(0, 1.3f).With(ear.Turn(0, 0, -22).Move(0.83f, 1.08f).Both(), Tangerine).With(ear.Scale(0.65f).Turn(0, 0, -22).Move(0.81f, 1, -0.2f).Both(), Rose)
            .Print(Outline.Ellipse(0.95f, 0.62f).Move(0, -0.42f), Cream).Print((Outline.Line(0.05f, new(0.65f, -0.36f), new(1.05f, -0.28f)) + Outline.Line(0.05f, new(0.65f, -0.5f), new(1.05f, -0.56f))).Both(), Ink)
            .Print((Outline.Arc(0.11f, 0.06f, 180, 350).Move(0.11f, -0.42f)).Both(), Ink).Print(Outline.Ellipse(0.24f, 0.16f).Move(0, -0.3f), Berry).Eyes(0, 0, 0.46f, 1.2f).Screws(Sides(0.36f, 0.6f));
        // The back half repeats the profile, stretch and height of the front half; change them
        // together, or the head no longer closes.
        cat.Shell(180, Tangerine, Ball(1.15f, -52, 84)).Stretch(1.2f, 0.95f, 1).At(0, 1.3f).Around(180).Screws(Sides(0.45f, 0.1f));
        var stripe = Outline.Line(0.16f, new(-0.45f, 0), new(0.45f, 0));
        // The front carries the cream belly with its screws in a column, the back three stripes at
        // -0.5, -0.9 and -1.3, with the screws below them at -1.9.
        foreach (var side in new[] { 0, 180 })
        {
            var body = cat.Shell(180, Tangerine, new(0.14f, -2.98f), new(0.6f, -2.93f), new(1.2f, -2.6f), new(1.42f, -1.9f), new(1.15f, -0.85f), new(0.75f, -0.1f)).Around(side);
            if (side == 0)
                body.Print(Outline.Ellipse(1.4f, 1.9f).Move(0, -1.6f), Cream).Screws((0, -0.95f), (0, -1.75f));
            else
                body.Print(stripe.Move(0, -0.5f) + stripe.Move(0, -0.9f) + stripe.Move(0, -1.3f), Coral).Screws(Sides(0.55f, -1.9f));
        }
        cat.Layer();
        // The rose copy is thinner, 0.6 * 0.128 = 0.077 to each side, but moved 0.1 forward it
        // reaches 0.177 and stands out of the grey ear's 0.128.
        var mouseEar = Solids.Ball(0.32f).Scale(1, 1, 0.4f);
        cat.Solid(Solids.Capsule(0.5f, 3.4f), Ash).At(0, -0.5f).With(mouseEar.Move(0.45f, 1.72f).Both(), Ash).With(mouseEar.Scale(0.6f).Move(0.45f, 1.72f, -0.1f).Both(), Rose).Smile(0, 1, 0.72f).Hang(0.1f);
        // The fur takes the mouse's Ash while the mouse turns to Sand, so the two still differ in
        // the second colours, which Road uses in odd rounds.
        return cat.Again((Tangerine, Ash), (Coral, Stone), (Berry, Violet), (Ash, Sand));
    }

    /// <summary>
    /// Seen from its side, with the beak to the left, so front and back show the same duck
    /// mirrored, instead of a face and a back.
    /// </summary>
    public static BoardPlan Duck()
    {
        var duck = new BoardPlan("duck", Red, Blue, Green, Purple, White);
        // What reaches into its head is only looked at, or the head would push the beak away.
        duck.Solid(Solids.Ball(0.55f).Scale(1, 0.5f, 1.05f), Tangerine).At(-2.6f, 1.2f)
            .With(Solids.Ball(0.5f).Scale(1.3f, 0.45f, 1).Move(0.45f, 0) + Solids.Ball(0.45f).Scale(1.05f, 0.32f, 0.95f).Move(0.14f, -0.26f), Tangerine).Hang(0);
        var wing = Solids.Turned(new(0, -1.05f), new(0.6f, -0.55f), new(0.5f, 0.4f), new(0, 1.25f)).Scale(1, 1, 0.4f);
        foreach (var way in new[] { 1, -1 })
        {
            // The second pass is turned by 180 degrees, which swaps left and right. Multiplying X
            // by way undoes that: the cheek at -0.5 in front and at 0.5 behind is on the beak's
            // side both times.
            var side = way > 0 ? 0 : 180;
            duck.Solid(wing.Turn(0, 0, -62 * way), Sun).At(0.55f * way, -0.75f, -1.68f).Around(side).Screws((-0.4f * way, -0.15f), (0.4f * way, 0.2f));
            // Turned first and moved afterwards, so both halves share the centre at X -1. The wing
            // is moved before its turn, which is why its 0.55 needs the factor.
            duck.Shell(180, Lemon, Ball(1.05f)).Around(side).At(-1, 1.5f)
                .Print(Outline.Ellipse(0.4f, 0.26f).Move(-0.5f * way, -0.2f), Coral).Eye(-0.4f * way, 0.2f, 1.5f).Screws((0.25f * way, 0.55f), (0.35f * way, -0.35f));
        }
        duck.Layer();
        // As with the head, the turn comes before the move; otherwise the halves would stand at X
        // 0.2 and -0.2 and not meet.
        foreach (var side in new[] { 0, 180 })
            duck.Shell(180, Lemon, Ball(1.42f)).Stretch(1.55f, 0.95f, 1).Around(side).At(0.2f, -1).Screws((-1.3f, 0.1f), (0, -0.85f), (1.45f, 0.1f));
        duck.Solid(Solids.Cone(0.55f, 0.08f, 1, 0.1f).Turn(0, 0, -50), Sun).At(2.5f, -0.05f).Screws((-0.1f, -0.1f)).Screws(Side.Back, (0.1f, -0.1f));
        duck.Layer();
        duck.Solid(Solids.Cylinder(0.6f, 1.8f, 0.2f), Coral).At(-0.1f, -1).Screws((0, 0.4f), (0, -0.4f)).Screws(Side.Back, (0, 0.4f), (0, -0.4f)).Screws(Side.Left, (0, 0)).Screws(Side.Right, (0, 0)).Screws(Side.Bottom, (0, 0));
        duck.HideChick(LevelEffects.Petals);
        return duck.Again((Lemon, Rose), (Sun, Berry));
    }

    public static BoardPlan Penguin()
    {
        var penguin = new BoardPlan("penguin", Red, Yellow, Green, Pink, Cyan) { ExtraHole = Locks.Video };
        foreach (var way in new[] { 1, -1 })
        {
            // The first turn swings the flipper sideways around the body, the second spreads it;
            // both angles change sign with the side. Column puts the screws at -0.55 and 0.55.
            penguin.Plate(Outline.Ellipse(0.75f, 2.3f), Navy).Turn(0, 65 * way, 0).Turn(0, 0, 14 * way).At(1.75f * way, -0.35f, -0.2f).Screws(Column(2, 1.1f));
            penguin.Solid(Solids.Ball(0.62f).Scale(0.9f, 0.4f, 1.2f), Tangerine).At(0.65f * way, -3f, -0.8f).Screws(Side.Top, (0, 0));
        }
        // A flat disc would stand off the round body at its rim, so the bend pushes points back by
        // the square of their distance: 1 to the side gives 1 / 3.5 = 0.29, and 1 up gives 1 / 2.7
        // = 0.37.
        var belly = Solids.Turned(new(0, -0.16f), new(0.55f, -0.16f), new(0.96f, -0.1f), new(1.02f, 0.02f), new(0.72f, 0.24f), new(0, 0.36f)).FacePlayer().Scale(1.05f, 1.42f, 1)
            .Bend(place => place with { Z = place.Z + place.X * place.X / 3.5f + place.Y * place.Y / 2.7f });
        penguin.Solid(belly, Snow).At(0, -0.95f, -1.98f).Screws((0, 0.7f), (0, -0.7f));
        penguin.Layer();
        penguin.Shell(180, Navy, Ball(1.15f)).At(0, 1.55f)
            .With(Solids.Ball(0.42f).Scale(1, 1.2f, 0.35f).Turn(0, -22, 0).Move(0.42f, 0.12f, -1.14f).Both(), Snow)
            .With(Solids.Ball(0.17f).Scale(1, 1.2f, 0.4f).Move(0.42f, 0.12f, -1.3f).Both(), Ink)
            .With(Solids.Cone(0.3f, 0.04f, 0.7f, 0.04f).FacePlayer().Move(0, -0.15f, -1.5f), Tangerine).Screws(Sides(0.34f, 0.8f));
        penguin.Shell(180, Navy, Ball(1.15f)).At(0, 1.55f).Around(180).Screws(Sides(0.45f, 0.1f));
        // Row spreads the three screws to -0.8, 0 and 0.8 on both halves.
        foreach (var side in new[] { 0, 180 })
            penguin.Shell(180, Navy, Ball(1.55f)).Stretch(1, 1.15f, 1).At(0, -0.95f).Around(side).Screws(Row(3, 0.8f)).Ice(1);
        penguin.Layer();
        penguin.Solid(Solids.Cylinder(0.6f, 3, 0.2f), Sea).At(0, -0.3f).Screws(Column(3, 0.8f, 0)).Screws(Side.Back, Column(3, 0.8f, 0)).Screws(Side.Left, (0, 0)).Screws(Side.Right, (0, 0)).Screws(Side.Bottom, (0, 0));
        return penguin.Again((Navy, Stone));
    }

    /// <summary>
    /// The bow, ears, arms and feet lie outside the head and body, which in turn enclose the rose
    /// cylinder.
    /// </summary>
    public static BoardPlan Bear()
    {
        var bear = new BoardPlan("bear", Red, Blue, Yellow, Green, Pink);
        bear.Solid(Solids.Plate(Outline.Polygon(0.22f, new(-1, 0.55f), new(0, 0.1f), new(1, 0.55f), new(1, -0.55f), new(0, -0.1f), new(-1, -0.55f)), 0.36f, 0.16f), Cherry).At(0, 0.1f, -1.42f).Hang(0);
        foreach (var way in new[] { 1, -1 })
        {
            bear.Solid(Solids.Ball(0.52f).Scale(1, 1, 0.6f), Wood).At(1.12f * way, 2.72f, 0.1f).Print(Outline.Circle(0.3f), Sand).Hang(0);
            // The screws follow the arm's axis. Turned by 38 degrees it runs along (-0.62, 0.79),
            // so 0.32 up it lies at (-0.2, 0.25) and 0.53 down it lies at (0.32, -0.42). A new
            // angle needs new places.
            bear.Solid(Solids.Capsule(0.4f, 1.9f).Turn(0, 0, 38 * way), Wood).At(1.72f * way, -0.75f, -0.25f).Screws((-0.2f * way, 0.25f), (0.32f * way, -0.42f)).Screws(Side.Back, (0, 0));
            bear.Solid(Solids.Ball(0.68f).Scale(1, 1.05f, 0.75f), Wood).At(1.02f * way, -2.62f, -1.5f)
                .Print(Outline.Ellipse(0.62f, 0.5f).Move(0, -0.12f) + Outline.Circle(0.11f).AtEach((-0.3f, 0.28f), (0, 0.4f), (0.3f, 0.28f)), Sand).Hang(0);
        }
        bear.Layer();
        bear.Solid(Solids.Ball(1.25f).Scale(1.12f, 0.95f, 0.95f), Wood).At(0, 1.55f).With(Solids.Ball(0.5f).Scale(1.1f, 0.8f, 0.6f).Move(0, -0.32f, -1.05f), Sand).With(Solids.Ball(0.15f).Scale(1.3f, 0.9f, 0.8f).Move(0, -0.16f, -1.36f), Ink)
            .Eyes(0, 0.12f, 0.52f, 1.25f).Print(Outline.Ellipse(0.32f, 0.2f).Move(0.86f, -0.25f).Both(), Coral).Screws(Sides(0.36f, 0.72f)).Screws(Side.Back, Sides(0.5f)).Screws(Side.Top, (0, 0));
        foreach (var side in new[] { 0, 180 })
        {
            var body = bear.Shell(180, Wood, new(0.14f, -2.78f), new(0.6f, -2.68f), new(1.2f, -2.3f), new(1.42f, -1.4f), new(1.2f, -0.4f), new(0.7f, 0.2f)).Around(side);
            // The tail is added to the back half at Z -1.5 in its own frame; the half turn brings
            // it behind the bear.
            if (side == 0)
                body.Print(Outline.Ellipse(1.7f, 1.8f).Move(0, -1.35f), Sand).Print(Outline.Heart(0.5f).Move(0, -1.2f), Cherry).Screws((0, -0.65f), (0, -1.8f));
            else
                body.With(Solids.Ball(0.4f).Move(0, -2.1f, -1.5f), Wood).Screws(Sides(0.55f, -1));
        }
        bear.Layer();
        bear.Solid(Solids.Cylinder(0.6f, 2.2f, 0.2f), Rose).At(0, -1.2f).Smile(0, 0, 0.7f).Screws((0, 0.55f), (0, -0.6f)).Screws(Side.Back, (0, 0.4f), (0, -0.5f));
        return bear.Again((Wood, Snow), (Sand, Cream), (Cherry, Violet));
    }

    /// <summary>Its pupils are screws.</summary>
    public static BoardPlan Owl()
    {
        var owl = new BoardPlan("owl", Red, Blue, Yellow, Green, Purple);
        foreach (var way in new[] { 1, -1 })
        {
            // The turn of 22 degrees lets each disc follow the curve of the body instead of facing
            // straight ahead.
            owl.Solid(Solids.Cylinder(0.68f, 0.24f, 0.1f).FacePlayer(), Snow).Turn(0, -22 * way, 0).At(0.66f * way, 1.15f, -1.42f).Print(Outline.Ring(0.52f, 0.4f), Sun).Print(Outline.Circle(0.24f), Ink).Hang(0);
            // Scaled to 0.35 in X, the wing is thin sideways and shows its broad face to the right
            // or left, so its screws are placed from there.
            owl.Solid(Solids.Turned(new(0, -1.35f), new(0.45f, -0.7f), new(0.75f, 0.3f), new(0, 1.05f)).Scale(0.35f, 1, 1), Bark).Turn(0, 0, 8 * way).At(1.88f * way, -0.65f).Screws(way > 0 ? Side.Right : Side.Left, (0, 0.35f), (0, -0.5f));
            owl.Solid(Solids.Ball(0.36f).Scale(1.1f, 0.6f, 1.2f), Tangerine).At(0.55f * way, -2.6f, -1.15f).Hang(0);
        }
        owl.Solid(Solids.Capsule(0.3f, 5).Turn(0, 0, 90), Cocoa).At(0, -3.1f, -0.85f).With(Solids.Ball(0.4f).Scale(1, 0.5f, 0.2f).Turn(0, 0, 35).Move(2.3f, 0.4f), Leaf).Screws(Sides(1.8f)).Screws(Side.Back, Sides(1.2f)).Present(ERewardType.kGold, 10, Side.Top, -1.35f);
        owl.Layer();
        // The rows of feathers leave a space between -0.75 and -1.75, where the front's two screws
        // sit at -1.3.
        var feathers = Outline.Arc(0.22f, 0.08f, 200, 340).AtEach((0, -0.35f), (-0.5f, -0.35f), (0.5f, -0.35f), (-0.26f, -0.75f), (0.26f, -0.75f), (0, -1.9f), (-0.4f, -1.75f), (0.4f, -1.75f));
        // Only the right tuft, leaning outwards; the front half adds it through Both, the back
        // half has none.
        var tuft = Solids.Cone(0.36f, 0.04f, 0.8f, 0.06f).Turn(0, 0, -28).Move(0.85f, 2.2f);
        foreach (var side in new[] { 0, 180 })
        {
            var body = owl.Shell(180, Wood, new(0.14f, -2.56f), new(0.7f, -2.46f), new(1.35f, -1.88f), new(1.55f, -0.7f), new(1.42f, 0.7f), new(1.05f, 1.8f), new(0.2f, 2.3f)).Around(side);
            if (side == 0)
                body.With(tuft.Both(), Bark).With(Solids.Cone(0.24f, 0.03f, 0.5f, 0.04f).Turn(155, 0, 0).Move(0, 0.65f, -1.68f), Tangerine).Print(Outline.Ellipse(2, 2.5f).Move(0, -1.1f), Cream).Print(feathers, Sand).Screws(Sides(0.45f, -1.3f)).Screws((0, 1.95f));
            else
                body.Screws(Sides(0.6f, 0.9f)).Screws((0, -0.4f), (0, -1.5f));
        }
        owl.Layer();
        owl.Solid(Solids.Cylinder(0.65f, 3.4f, 0.2f), Sun).At(0, -0.3f).Smile(0, 0.05f, 0.8f).Screws((0, 0.8f)).Screws(Side.Back, (0, -0.5f));
        owl.HideChick(LevelEffects.Stars);
        return owl.Again((Wood, Ash), (Bark, Stone), (Cream, Snow), (Sand, Ash));
    }
}
