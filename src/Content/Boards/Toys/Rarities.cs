/*
 * Builds the collection toys as board plans, one method for each, with no state shared between
 * them. Outer parts come first and Layer() closes a group, so the order of the statements is the
 * order of the puzzle's layers. A part is described as if it faced the player, with negative depth
 * towards them; Around then swings it to its side together with its additions, prints and screws.
 * Points given to With, Print and Screws count from the part's own place. Suitcase and Drum finish
 * with a hidden figure from Friends.
 */
using Game;
using static Content.Boards.Hues;
using static Content.Boards.Places;

namespace Content.Boards.Toys;

/// <summary>Toys that only a collection has: each begins with one of them.</summary>
internal static class Rarities
{
    public static BoardPlan Strawberry()
    {
        var berry = new BoardPlan("strawberry", Blue, Yellow, Purple, White, Orange);
        var petals = Solids.Ball(0.3f).Scale(0.85f, 1, 0.45f).Move(0, 0.38f).Repeat(5, petal => petal.Turn(0, 0, 72));
        // The petals are pushed back by 0.06, so the Sun middle stands out in front of them.
        berry.Solid(Solids.Ball(0.27f).Scale(1, 1, 0.7f), Sun).Turn(0, -18, 0).At(0.95f, 2.05f, -1.3f).With(petals.Move(0, 0, 0.06f), Snow).Hang(0);
        // The tilt of -112 is put on the shape and not on the part, so the part's own axes stay
        // upright for whatever is added to a leaf later.
        var leaf = Solids.Turned(new(0, -0.95f), new(0.5f, -0.25f), new(0.42f, 0.4f), new(0, 1.15f)).Scale(1, 1, 0.26f).Turn(-112, 0, 0);
        // ToArray makes the lazy Select run here, once, so that all five leaves join the plan
        // before the layer closes. Left lazy, the leaves would be added late, or again with each
        // pass. Odd leaves sit 0.03 higher, which keeps most overlapping neighbours apart.
        var crown = Around(5, 36).Select((side, i) => berry.Solid(leaf, i % 2 == 0 ? Leaf : Forest).At(0, 1.95f + i % 2 * 0.03f, -0.95f).Around(side).Hang(Side.Top, 0)).ToArray();
        // Leaf 2 is the one at 180 degrees, 36 + 2 * 72. It lies 0.95 from the axis, so a stem at
        // depth 0.9 to 0.95 in its own measure rises from the middle of the berry.
        crown[2].With(Solids.Tube(0.17f, new(0, 0, 0.9f), new(0.02f, 0.5f, 0.92f), new(-0.3f, 1, 0.95f)), Forest);
        berry.Layer();
        var seed = Outline.Ellipse(0.11f, 0.19f);
        // These seeds go on all four quarters and leave the centre free for the smile. The
        // quarters without a face get two more at (-0.45, 0.15) and (0.45, 0.15).
        var seeds = seed.AtEach((-0.75f, 0.95f), (0.75f, 0.95f), (-0.9f, -0.75f), (0.9f, -0.75f), (-0.35f, -1.25f), (0.4f, -1.3f), (0, -2.2f), (0, 0.85f));
        foreach (var side in Around(4))
        {
            var part = berry.Shell(90, Cherry, new(0.14f, -2.75f), new(0.95f, -2f), new(1.7f, -0.7f), new(1.95f, 0.5f), new(1.5f, 1.4f), new(0.5f, 1.7f), new(0.14f, 1.76f)).Around(side).Print(seeds, Lemon);
            if (side == 0)
                part.Smile(0, 0.1f, 1.25f).Screws(Sides(0.42f, 0.95f)).Screws((0, -1.65f));
            else
                part.Print(seed.AtEach((-0.45f, 0.15f), (0.45f, 0.15f)), Lemon).Screws((0, 0.35f), (0, -0.7f), (0, -1.75f));
        }
        berry.Layer();
        berry.Solid(Solids.Turned(new(0, -1.6f), new(0.85f, -0.5f), new(0.95f, 0.4f), new(0, 1.2f)), Rose).At(0, -0.1f).Smile(0, 0, 0.9f).Screws((0, 0.62f)).Screws(Side.Back, (0, 0.4f), (0, -0.5f));
        return berry;
    }

    /// <summary>A starfish rides on it, and it guards a pearl.</summary>
    public static BoardPlan Crab()
    {
        var crab = new BoardPlan("crab", Blue, Yellow, Green, Purple);
        crab.Solid(Solids.Plate(Outline.Star(5, 0.62f, 0.34f, 0.12f), 0.3f, 0.14f), Sun).At(0, 1.3f, -0.55f).Hang(0);
        // The wedge opens upwards and its tip ends at -0.2. The claw's screws at -0.42 are thus
        // below the cut, in whole material; a deeper wedge would reach them.
        var claw = (Outline.Ellipse(1.45f, 1.7f) - Outline.Polygon(0.04f, new(-0.12f, -0.2f), new(-0.5f, 1.3f), new(0.3f, 1.3f))).Soften(0.1f);
        // Here way is 1 for the right and -1 for the left. Every x and every sideways tilt is
        // multiplied by it, while the claw outline, which is not symmetric, has to be mirrored.
        foreach (var way in new[] { 1, -1 })
        {
            crab.Solid(Solids.Plate(way > 0 ? claw : claw.Mirror(), 0.7f, 0.3f), Cherry).Turn(0, 0, -8 * way).At(2.25f * way, 1.35f, -0.25f)
                .With(Solids.Tube(0.2f, new(-0.75f * way, -1.5f, 0.2f), new(-0.05f * way, -1.35f, 0.1f), new(0, -0.7f, 0)), Coral).Screws((0, -0.42f)).Screws(Side.Back, (0, -0.42f));
            // The legs at depths -0.75 and 0.75 move inwards by 0.75 * 0.35, about 0.26, because
            // the rounded body is narrower there; the middle leg stays put. Its depth of 0 is not
            // above zero, so it comes off to the front. The two tubes of a leg meet at the knee,
            // near (2.1, -0.9).
            foreach (var deep in new[] { -0.75f, 0, 0.75f })
                crab.Solid(Solids.Tube(0.17f, new(2.1f * way, -0.9f, 0), new(2.42f * way, -1.3f, 0), new(2.36f * way, -1.95f, 0)), Coral).With(Solids.Tube(0.17f, new(1.3f * way, -1, 0), new(1.75f * way, -0.78f, 0), new(2.12f * way, -0.92f, 0)), Coral).At(-Math.Abs(deep) * 0.35f * way, 0, deep).Hang(deep > 0 ? Side.Back : Side.Front, 0.1f);
        }
        crab.Layer();
        // The stalk ends at height 1.35, inside the eyeball of radius 0.36 around 1.6, so no gap
        // shows between them.
        var stalk = Solids.Tube(0.12f, new(0.5f, 0.75f, -0.45f), new(0.55f, 1.35f, -0.55f));
        foreach (var side in new[] { 0, 180 })
        {
            // Two half shells of 180 degrees enclose the pearl. Stretch flattens the ball to a
            // half height of about 1.19, which still clears the pearl's radius of 0.78 since both
            // are centred at -0.35.
            var half = crab.Shell(180, Cherry, Ball(1.35f)).Stretch(1.45f, 0.88f, 1).At(0, -0.35f).Around(side).Print(Outline.Ellipse(3.2f, 1.1f).Move(0, -1), Cream).Print(Side.Bottom, Outline.Rectangle(3.1f, 0.24f), Cream);
            if (side == 0)
                half.With(stalk.Both(), Cherry).With(Solids.Ball(0.36f).Move(0.56f, 1.6f, -0.6f).Both(), Snow).With(Solids.Ball(0.19f).Scale(1, 1.2f, 0.6f).Move(0.55f, 1.6f, -0.9f).Both(), Ink)
                    .Print(Outline.Arc(0.42f, 0.1f, 205, 335).Move(0, 0.2f), Ink).Print(Outline.Ellipse(0.42f, 0.26f).Move(0.95f, 0.1f).Both(), Blush).Screws(Sides(1.1f, 0.55f)).Screws((0, -0.65f));
            else
                half.Print(Outline.Circle(0.2f).AtEach((-0.6f, 0.5f), (0.55f, 0.6f)) + Outline.Circle(0.13f).AtEach((0, 0.75f), (1.1f, 0.25f), (-1.1f, 0.2f)), Coral).Screws(Sides(0.75f)).Screws((0, 0.25f));
        }
        crab.Layer();
        // The pearl is fixed from three sides, so the board has to be turned to free it. Its gold
        // is tied to this part, the only one in the last layer.
        crab.Solid(Solids.Ball(0.78f), Snow).At(0, -0.35f).Smile(0, -0.05f, 0.85f).Screws((0, 0.45f)).Screws(Side.Back, Sides(0.35f)).Screws(Side.Top, (0, 0)).Pays(ERewardType.kGold, 10);
        return crab;
    }

    public static BoardPlan Elephant()
    {
        var elephant = new BoardPlan("elephant", Red, Yellow, Green, Pink);
        var ear = (Outline.Ellipse(1.75f, 2.2f) + Outline.Ellipse(1.1f, 1.1f).Move(-0.3f, -0.7f)).Fill(0.3f);
        // The trunk has no At, so its points are places on the board. It begins at the face of the
        // head, which belongs to the next layer.
        elephant.Solid(Solids.Tube(0.3f, new(0, 0.95f, -1.15f), new(0, 0.45f, -1.75f), new(0, -0.35f, -1.95f), new(0.12f, -0.85f, -2.25f), new(0.3f, -0.75f, -2.75f)), Ash).Hang(0.15f);
        foreach (var way in new[] { 1, -1 })
        {
            var flap = way > 0 ? ear : ear.Mirror();
            // Growing by -0.26 shrinks the outline, which leaves an Ash rim of that width around
            // the Rose. The print is made from the flap already mirrored, so both ears match.
            elephant.Plate(flap, Ash, 0.36f).Turn(0, 14 * way, 0).At(1.95f * way, 1.45f, 0.1f).Print(flap.Grow(-0.26f), Rose).Screws((0.1f * way, 0.5f), (0.1f * way, -0.45f));
            elephant.Solid(Solids.Ball(0.66f).Scale(1, 1, 0.8f), Ash).At(1.05f * way, -2.45f, -1.35f).Print(Outline.Ellipse(0.62f, 0.62f).Move(0, -0.05f), Cream).Hang(0);
            elephant.Solid(Solids.Capsule(0.38f, 1.7f).Turn(0, 0, 34 * way), Ash).At(1.6f * way, -0.8f, -0.3f).Screws((0, 0));
        }
        elephant.Layer();
        elephant.Solid(Solids.Ball(1.25f).Scale(1.08f, 0.98f, 0.95f), Ash).At(0, 1.45f).Eyes(0, 0.2f, 0.6f, 1.25f).Print(Outline.Ellipse(0.36f, 0.24f).Move(0.86f, -0.2f).Both(), Blush)
            .Screws(Sides(0.36f, 0.78f)).Screws(Side.Back, Sides(0.5f)).Screws(Side.Top, (0, 0));
        foreach (var side in new[] { 0, 180 })
        {
            // The neck ends at height 0.24 and the head's lowest point is 1.45 - 1.225 = 0.225, so
            // the head just dips into the opening. Moving either one alone opens a gap or makes
            // them collide.
            var body = elephant.Shell(180, Ash, new(0.14f, -2.85f), new(0.7f, -2.72f), new(1.3f, -2.25f), new(1.5f, -1.35f), new(1.2f, -0.4f), new(0.7f, 0.24f)).Around(side);
            if (side == 0)
                body.Print(Outline.Ellipse(1.8f, 1.7f).Move(0, -1.45f), Snow).Screws((0, -1.3f), (0, -2));
            else
                body.With(Solids.Tube(0.09f, new(0, -1.9f, -1.5f), new(0.1f, -2.2f, -1.85f), new(0.3f, -2.1f, -2.1f)) + Solids.Ball(0.18f).Move(0.34f, -2.05f, -2.15f), Stone).Screws(Sides(0.55f, -1.1f));
        }
        elephant.Layer();
        elephant.Solid(Solids.Cylinder(0.6f, 2.1f, 0.2f), Sky).At(0, -1.2f).Smile(0, 0.1f, 0.7f).Screws((0, -0.45f)).Screws(Side.Back, (0, 0.4f), (0, -0.4f));
        return elephant;
    }

    /// <summary>Its keeper waits inside.</summary>
    public static BoardPlan Shop()
    {
        var shop = new BoardPlan("shop", Red, Blue, Yellow, Green, Purple);
        // Six circles of radius 0.325, spaced 0.65, sit on the cloth's lower edge at -0.4 and span
        // just its width: 6 * 0.65 = 3.9. Width, radius and spacing must change together.
        var cloth = Outline.Rectangle(3.9f, 1.2f).Move(0, 0.2f) + Outline.Circle(0.325f).AtEach(Row(6, 0.65f, -0.4f));
        // Three stripes at -1.3, 0 and 1.3 are shifted by 0.325 to -0.975, 0.325 and 1.625, which
        // puts them on every second scallop. The back needs the mirrored set, as x runs the other
        // way there.
        var stripes = (Outline.Rectangle(0.65f, 1.2f).Move(0, 0.2f) + Outline.Circle(0.325f).Move(0, -0.4f)).AtEach(Row(3, 1.3f)).Move(0.325f, 0);
        shop.Solid(Solids.Plate(cloth, 0.24f, 0.08f), Snow).Turn(38, 0, 0).At(0, 0.55f, -2.02f).Print(stripes, Coral).Print(Side.Back, stripes.Mirror(), Coral).Screws(Sides(1.3f, 0.35f));
        shop.Solid(Solids.Plate(Outline.Rectangle(2.3f, 0.85f, 0.4f), 0.3f, 0.12f), Sun).At(0, 1.75f, -1.75f).Print(Outline.Heart(0.5f), Cherry).Screws(Sides(0.78f));
        shop.Solid(Solids.Lathe(0.06f, new(0, -0.4f), new(0.34f, -0.4f), new(0.46f, 0.2f), new(0, 0.2f)), Bark).At(-1.25f, -2.35f, -2.05f)
            .With(Solids.Ball(0.25f).Move(-0.2f, 0.4f) + Solids.Ball(0.25f).Move(0.2f, 0.38f) + Solids.Ball(0.27f).Move(0, 0.56f), Leaf).With(Solids.Ball(0.12f).Move(-0.2f, 0.5f, -0.2f) + Solids.Ball(0.12f).Move(0.2f, 0.45f, -0.22f) + Solids.Ball(0.12f).Move(0, 0.7f, -0.2f), Rose).Hang(0);
        shop.Plate(Outline.Rectangle(0.95f, 1.75f, 0.16f), Sea).At(0.95f, -1.75f, -1.82f).Sticker(Outline.Rectangle(0.6f, 0.75f, 0.1f).Move(0, 0.3f), Snow, 0.03f).Sticker(Outline.Circle(0.09f).Move(-0.32f, -0.3f), Sun).Hang(0.3f);
        // The third roof screw is at x = -0.6, away from the chimney, which covers x from 0.9 to
        // 1.5.
        shop.Solid(Solids.Box(4.1f, 0.4f, 3.7f, 0.16f), Coral).At(0, 2.55f).With(Solids.Box(0.6f, 0.8f, 0.6f).Move(1.2f, 0.4f, 0.8f), Sand).Screws(Side.Top, Sides(1.2f, -0.6f)).Screws(Side.Top, (-0.6f, 0.7f));
        shop.Layer();
        var pane = Outline.Rectangle(1.5f, 1.1f, 0.14f);
        var wall = Outline.Rectangle(3.5f, 5, 0.12f);
        // Later prints cover earlier ones, so the frame, the pane grown by 0.1, goes first, then
        // the pane, then the flower. The window sits at -0.7 and its frame ends at x = 0.15, clear
        // of the door, which begins at 0.475.
        shop.Plate(wall, Cream).At(0, -0.2f, -1.5f).Print(pane.Grow(0.1f).Move(-0.7f, -0.95f), Bark).Print(pane.Move(-0.7f, -0.95f), Sky).Print(Outline.Ellipse(0.36f, 0.4f).AtEach((-1.1f, -1.2f), (-0.3f, -1.2f)), Rose).Print(Outline.Ellipse(0.36f, 0.4f).Move(-0.7f, -1.2f), Sun).Screws(Sides(1.2f, 0.25f));
        var bricks = Outline.Rectangle(0.46f, 0.18f, 0.05f).AtEach((-1.15f, -1.6f), (-0.55f, -1.95f), (1.1f, -1.2f), (0.55f, -1.75f), (-1.2f, 0.4f), (1.25f, 0.15f), (0.1f, 1.75f), (-0.4f, 1.4f));
        shop.Plate(wall, Cream).At(0, -0.2f, -1.5f).Around(180).Print(bricks, Sand).Print(pane.Grow(0.1f), Bark).Print(pane, Sky).Screws(Sides(1.1f, 1.2f));
        // A side wall is 2.6 wide and so reaches 1.3 to either side, which fits it between the
        // front and back walls at 1.5.
        foreach (var side in new[] { 90, 270 })
            shop.Plate(Outline.Rectangle(2.6f, 5, 0.12f), Lemon).At(0, -0.2f, -1.6f).Around(side).Print(pane.Grow(0.1f).Move(0, 0.3f), Bark).Print(pane.Move(0, 0.3f), Sky).Screws((0, 1.7f), (0, -1.5f));
        shop.Layer();
        shop.Solid(Solids.Ball(0.9f), Wood).At(0, -0.9f).With(Solids.Ball(0.3f).Move(0.65f, 0.75f).Both(), Wood).With(Solids.Lathe(0.05f, new(0, 0.7f), new(0.42f, 0.75f), new(0.6f, 1.35f), new(0, 1.45f)), Snow).Smile(0, 0, 1.1f).Hang(0.5f);
        shop.Solid(Solids.Box(3, 0.3f, 2.5f, 0.1f), Bark).At(0, -2.5f).Screws(Side.Bottom, Ring(3, 0.8f));
        return shop;
    }

    public static BoardPlan FerrisWheel()
    {
        // Height of the hub, shared by the stars, supports, cabins and wheel. They stay concentric
        // only while all of them use it; the base has its own fixed height.
        const float Middle = 0.35f;
        var wheel = new BoardPlan("ferris wheel", Red, Blue, Green, Purple, White);
        foreach (var side in new[] { 0, 180 })
        {
            wheel.Solid(Solids.Plate(Outline.Star(5, 0.72f, 0.42f, 0.12f), 0.32f, 0.14f), Sun).At(0, Middle, -1.28f).Around(side).Hang(0);
            // The screws sit on the slanted legs: at height -2.25 the middle of a leg is at x =
            // 1.45 * 2.35 / 3.2, about 1.06.
            wheel.Plate(Outline.Line(0.34f, new(-1.45f, -3.1f), new(0, 0.1f), new(1.45f, -3.1f)) + Outline.Circle(0.42f), side == 0 ? Sea : Navy).At(0, Middle, -0.88f).Around(side).Screws(Sides(1.05f, -2.25f));
        }
        string[] colours = [Cherry, Sun, Mint, Sky, Lilac, Tangerine];
        // The index picks the cabin's colour, so colours needs at least as many entries as the
        // ring has places. Cabins are moved but not turned, which keeps them upright all round the
        // wheel.
        foreach (var (i, (x, y)) in Ring(6, 2.3f).Index())
            wheel.Solid(Solids.Lathe(0.1f, new(0, -0.42f), new(0.3f, -0.42f), new(0.52f, 0.08f), new(0, 0.08f)), colours[i]).At(x, Middle + y)
                .With(Solids.Cone(0.56f, 0.05f, 0.3f, 0.05f).Move(0, 0.58f), colours[i]).With(Solids.Capsule(0.05f, 0.5f).Move(0.34f, 0.25f).Both(), Snow).Hang(0);
        wheel.Layer();
        // Three bars through the centre make six spokes. Each reaches 1.75 from the hub and ends
        // inside the rim, which runs from 1.5 to 1.9; the screws at 1.7 are in the middle of that
        // rim.
        var spokes = Outline.Rectangle(0.16f, 3.5f) + Outline.Rectangle(0.16f, 3.5f).Turn(60) + Outline.Rectangle(0.16f, 3.5f).Turn(120);
        wheel.Plate(Outline.Ring(1.9f, 1.5f) + spokes + Outline.Circle(0.45f), Rose, 0.4f).At(0, Middle).With(Solids.Cylinder(0.2f, 1.5f).Turn(90, 0, 0), Ash).Screws(Ring(3, 1.7f, 0)).Screws(Side.Back, Ring(3, 1.7f, 0));
        wheel.Solid(Solids.Box(3.9f, 0.34f, 2.5f, 0.14f), Leaf).At(0, -3.05f).Screws(Side.Top, (-0.9f, 0), (0.9f, 0)).Screws(Side.Bottom, (0, 0));
        return wheel;
    }

    public static BoardPlan Popcorn()
    {
        var popcorn = new BoardPlan("popcorn", Blue, Green, Purple, Pink, Orange);
        var puff = Solids.Ball(0.3f).Move(0.36f, 0, 0.05f).Repeat(5, next => next.Turn(0, 0, 72));
        popcorn.Solid(Solids.Ball(0.62f), Cream).With(puff.Scale(1.45f), Cream).At(0, 2f).Hang(0);
        // The offset of 30 puts each puff above a seam between two stripes. Six is even, so the
        // two colours alternate without a clash where the ring closes, and the turn of 50 * i
        // keeps the puffs from looking alike.
        foreach (var (i, side) in Around(6, 30).Index())
            popcorn.Solid(Solids.Ball(0.56f), i % 2 == 0 ? Lemon : Cream).With(puff.Scale(1.3f).Turn(0, 0, 50 * i), i % 2 == 0 ? Lemon : Cream).At(0, 1.02f + i % 2 * 0.16f, -1.2f).Around(side).Hang(0);
        popcorn.Layer();
        foreach (var (i, side) in Around(6).Index())
        {
            // Two points give a straight wall that widens from radius 1.2 at the bottom to 1.75 at
            // the top. The cone of the next layer, 0.98 to 1.2, fits inside.
            var stripe = popcorn.Shell(60, i % 2 == 0 ? Snow : Cherry, new(1.2f, -2.9f), new(1.75f, 0.6f)).Around(side);
            if (i == 0)
                stripe.Smile(0, -0.9f, 1).Screws((0, 0.15f), (0, -2.2f));
            else
                stripe.Screws((0, -0.3f), (0, -2));
        }
        popcorn.Layer();
        popcorn.Solid(Solids.Cone(0.98f, 1.2f, 3.3f, 0.1f), Sun).At(0, -1.15f).With(Solids.Cylinder(1.08f, 0.2f).Move(0, -1.58f), Snow).Smile(0, 0.1f, 0.9f).Screws((0, 0.7f)).Screws(Side.Back, (0, 0.4f));
        return popcorn;
    }

    /// <summary>A rabbit travels in it.</summary>
    public static BoardPlan Suitcase()
    {
        var suitcase = new BoardPlan("suitcase", Red, Yellow, Green, Purple, Cyan);
        // Front, back and frame are all cut from this outline, so a change of size here keeps them
        // aligned, but the straps, screws and clothes have their own numbers.
        var side = Outline.Rectangle(4.9f, 3.5f, 0.6f);
        suitcase.Solid(Solids.Tube(0.2f, new(-0.75f, -0.3f, 0), new(-0.7f, 0.3f, 0), new(0, 0.45f, 0), new(0.7f, 0.3f, 0), new(0.75f, -0.3f, 0)), Cocoa).At(0, 1.95f).Hang(0.3f);
        suitcase.Plate(Outline.Rectangle(0.75f, 1.15f, 0.2f).Hole(0, 0.36f, 0.1f), Rose, 0.16f).Turn(0, 0, 10).At(-0.5f, 1.2f, -1.42f).With(Solids.Tube(0.05f, new(0, 0.36f, -0.05f), new(0, 0.75f, 0.35f), new(-0.05f, 1.05f, 1.3f)), Cream).Sticker(Outline.Heart(0.4f).Move(0, -0.2f), Snow, 0.03f).Hang(0.1f);
        foreach (var back in new[] { 0, 180 })
            foreach (var x in new[] { -1.35f, 1.35f })
                suitcase.Plate(Outline.Rectangle(0.5f, 3.6f, 0.1f), Cocoa, 0.2f).At(x, -0.4f, -1.4f).Around(back).Sticker(Outline.Rectangle(0.66f, 0.5f, 0.1f).Move(0, 0.65f) - Outline.Rectangle(0.36f, 0.22f, 0.05f).Move(0, 0.65f), Sun, 0.08f).Hang(0.1f);
        suitcase.Layer();
        // Both upper screws are right of the centre, as the luggage tag and the star take up the
        // left. All the screws also keep clear of the straps, which cover 1.1 to 1.6 on each side.
        suitcase.Plate(side, Tangerine, 0.36f).At(0, -0.4f, -1.08f).Smile(0, -0.25f, 1.2f).Print(Outline.Star(5, 0.36f, 0.2f, 0.04f).Turn(12).Move(-2, 0.95f), Cream).Print(Outline.Circle(0.38f).Move(2, -1), Cream).Print(Outline.Heart(0.42f).Move(2, -1), Berry).Screws((0.6f, 1.15f), (2, 0.95f)).Screws(Sides(0.55f, -1.25f));
        suitcase.Plate(side, Tangerine, 0.36f).At(0, -0.4f, -1.08f).Around(180).Print(Outline.Circle(0.62f), Sky).Print(Outline.Circle(0.24f).Move(0.22f, 0.2f), Sun).Print(Outline.Ellipse(0.95f, 0.5f).Move(0, -0.3f) & Outline.Circle(0.56f), Leaf).Screws(Sides(0.55f, 1.15f)).Screws(Sides(0.55f, -1.25f));
        suitcase.Layer();
        // Taking the smaller outline from the larger leaves a frame 0.35 wide. Its half depth of
        // 0.88 fits between the inner faces of the two sides at 0.9, so a deeper frame would run
        // into them.
        suitcase.Solid(Solids.Plate(side.Grow(-0.05f) - side.Grow(-0.4f), 1.76f, 0.1f), Wood).At(0, -0.4f).Screws(Side.Left, (0, 0)).Screws(Side.Right, (0, 0)).Screws(Side.Bottom, Sides(1));
        string[] clothes = [Sea, Rose, Mint];
        // Each piece is 0.3 narrower and 0.78 higher than the last; at 0.7 tall, that leaves gaps
        // of 0.08. The lowest rests at -1.75, the inner edge of the frame.
        for (var i = 0; i < 3; i++)
            suitcase.Solid(Solids.Box(3.2f - i * 0.3f, 0.7f, 1.3f, 0.25f), clothes[i]).At(0, -1.4f + i * 0.78f).Hang(0.02f);
        suitcase.HideRabbit(LevelEffects.Confetti);
        return suitcase;
    }

    public static BoardPlan Drum()
    {
        var drum = new BoardPlan("drum", Cyan, Yellow, Green, Pink, Purple);
        // One lies on the skin, the other leans on it.
        foreach (var (way, lean, height) in new[] { (1, 3, 1.72f), (-1, 9, 1.9f) })
            drum.Solid(Solids.Capsule(0.13f, 3.2f).Turn(0, 0, 90), Wood).Turn(0, 30 * way, lean).At(0, height, 0.35f * way).With(Solids.Ball(0.28f).Scale(1.3f, 1, 1).Move(1.6f, 0), Sand).Hang(Side.Top, 0);
        // Each hoop is two halves, 0.4 high, with the screw at mid height. At radius 2.22 they go
        // around the walls at 1.9 and hide the edges, so they belong to the outer layer.
        foreach (var high in new[] { 1.2f, -2.2f })
            foreach (var side in new[] { 0, 180 })
                drum.Shell(180, Sun, new(2.22f, high), new(2.22f, high + 0.4f)).Around(side).Screws((0, high + 0.2f));
        drum.Layer();
        drum.Solid(Solids.Cylinder(1.95f, 0.26f, 0.1f), Cream).At(0, 1.35f).Screws(Side.Top, Ring(3, 1.2f, 180));
        var cord = Outline.Line(0.11f, new(-1.75f, -1.75f), new(-0.85f, 1.15f), new(0, -1.75f), new(0.85f, 1.15f), new(1.75f, -1.75f));
        foreach (var side in Around(4))
        {
            // Angles 0 and 180 are Cherry, 90 and 270 are Sea, so neighbours differ. Only the
            // front goes without the cord, which would cross its face.
            var part = drum.Shell(90, side % 180 == 0 ? Cherry : Sea, new(1.9f, -2.1f), new(1.9f, 1.1f)).Around(side);
            if (side == 0)
                part.Smile(0, -0.3f, 1.4f).Screws(Sides(0.8f, 0.55f));
            else
                part.Print(cord, Snow).Screws((0, 0.6f), (0, -0.8f));
        }
        drum.Layer();
        drum.Solid(Solids.Cylinder(1.95f, 0.26f, 0.1f), Wood).At(0, -2.2f).Screws(Side.Bottom, Ring(3, 1.2f));
        drum.Solid(Solids.Ball(0.95f), Rose).At(0, -0.6f).Smile(0, -0.1f, 1.1f).Hang(0.5f);
        // The heart goes in after all the layers, inside the drum with the ball.
        drum.HideHeart(LevelEffects.Hearts);
        return drum;
    }
}
