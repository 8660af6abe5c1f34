/*
 * Makes the coloured shapes that stand beside the paths, put together from a few turned solids at
 * the end of the class: Bulb, Dome, Post and Hat. Faces, doors and fruit are on the side of
 * negative z, towards the player, as MapPlan.Grow turns a thing by 35 degrees at most. Grow also
 * sifts by the height of the shape, so a change of size here changes where a thing may stand: a
 * fir of 2.3 at size 1 needs (2.3 - 0.3) / 0.6, or about 3.3, between itself and the path.
 */
using static Content.Boards.Hues;
using static Content.Solids;

namespace Content.Maps;

/// <summary>
/// What grows and stands in the lands of the maps, each on the origin. There are hundreds of them, so they have few corners.
/// </summary>
static class Plants
{
    public static Shape Fir(string colour, string tip = "")
    {
        // Without a tip both colours are the same, and the blend below has no effect.
        var (green, top) = (Color.Hex(colour), Color.Hex(tip == "" ? colour : tip));
        // The tiers give foot, radius and height. The blend starts anew every 0.55 above 0.4, and
        // squaring keeps most of it near the first colour: at 1.4, the top of the lowest tier, 1.0
        // % 0.55 leaves 0.45, and 0.9 squared is 0.81 of the way to the tip's colour.
        return Trunk(0.5f, Bark) + Shape.Join(new[] { (0.4f, 0.85f, 1f), (0.95f, 0.68f, 0.9f), (1.45f, 0.48f, 0.85f) }.Select(tier =>
            Hat(tier.Item2, tier.Item3).Move(0, tier.Item1))).Paint(point => Color.Lerp(green, top, MathF.Pow(Math.Clamp((point.Y - 0.4f) % 0.55f / 0.5f, 0, 1), 2)));
    }

    /// <summary>
    /// The crown runs from dark at a height of 0.7 to light at 2.2.
    /// </summary>
    public static Shape Tree(string light, string dark) => Trunk(0.8f, Cocoa)
        + (Bulb(0.8f).Move(0, 1.5f) + Bulb(0.55f).Move(0.55f, 1.2f, -0.1f) + Bulb(0.5f).Move(-0.55f, 1.15f, -0.15f)).Paint(point => Color.Lerp(Color.Hex(dark), Color.Hex(light), (point.Y - 0.7f) / 1.5f));

    /// <summary>
    /// The fruits are set by hand on the front of the crown that Tree makes, so they must move
    /// whenever its bulbs do.
    /// </summary>
    public static Shape FruitTree(string fruit) => Tree("9BE074", "4BA556")
        + Shape.Join(new Vector3[] { new(0.22f, 1.8f, -0.64f), new(-0.25f, 1.45f, -0.74f), new(0.66f, 1.3f, -0.58f), new(-0.62f, 1.05f, -0.6f), new(0.05f, 2.18f, -0.3f) }.Select(place => Bulb(0.13f).Move(place.X, place.Y, place.Z))).Paint(fruit);

    /// <summary>
    /// Leaning by 7 degrees carries the top of the trunk about 0.18 sideways, which is why the
    /// leaves are moved to 0.18, 1.52. The leaves droop by 16 and 30 degrees in turn.
    /// </summary>
    public static Shape Palm() => Post(0.09f, 1.5f).Turn(0, 0, -7).Paint(Wood)
        + Shape.Join(Enumerable.Range(0, 6).Select(i => Bulb(0.14f).Scale(1.1f, 0.35f, 4).Move(0, 0, 0.5f).Turn(i % 2 == 0 ? 16 : 30, i * 60, 0))).Move(0.18f, 1.52f).Paint("4FB56A") + (Bulb(0.1f).Move(0.08f, 1.42f, -0.1f) + Bulb(0.1f).Move(0.28f, 1.42f, -0.08f)).Paint(Cocoa);

    /// <summary>
    /// Only one arm is shaped; Both adds its counterpart on the other side.
    /// </summary>
    public static Shape Cactus(string colour) => (Bulb(0.2f).Scale(1, 2.6f, 1).Move(0, 0.5f) + (Bulb(0.1f).Scale(1, 2, 1).Move(0.31f, 0.68f) + Bulb(0.08f).Scale(2, 1, 1).Move(0.2f, 0.5f)).Both()).Paint(colour) + Bulb(0.08f).Move(0, 1.02f).Paint(Berry);

    public static Shape Bush(string light, string dark) =>
        (Bulb(0.42f).Move(0, 0.26f) + Bulb(0.3f).Move(0.36f, 0.18f) + Bulb(0.28f).Move(-0.36f, 0.16f)).Paint(point => Color.Lerp(Color.Hex(dark), Color.Hex(light), point.Y / 0.6f));

    /// <summary>Petals around a middle, on a stem.</summary>
    public static Shape Flower(string petals, string middle = Sun) => Stem(0.42f)
        + (Shape.Join(Rooms.Props.Round(5, 0.1f).Select(place => Bulb(0.07f).Scale(1, 0.5f, 1).Move(place.X, 0, place.Y))).Paint(petals) + Bulb(0.07f).Move(0, 0.03f).Paint(middle)).Turn(-25, 0, 0).Move(0, 0.44f);

    public static Shape Tulip(string colour) => Stem(0.5f) + Bulb(0.13f).Scale(0.85f, 1.1f, 0.85f).Move(0, 0.12f).Move(0, 0.46f).Paint(colour);

    public static Shape Mushroom(string colour)
    {
        const float Wide = 0.34f, High = 0.27f;
        var dot = Spin([new(new(0.075f, 0), Vector2.UnitY), new(new(0, 0.015f), Vector2.UnitY)], 6);
        // One dot on top and five around, 72 degrees apart. As 0.68 and 0.76 squared add up to
        // 1.04, the ring lies just outside the cap and is not swallowed by it. The tilt of 38
        // degrees fits this cap's slope and does not follow Wide or High.
        var dots = dot.Move(0, High) + dot.Scale(1.15f).Turn(0, 0, -38).Move(Wide * 0.68f, High * 0.76f).Repeat(5, next => next.Turn(0, 72, 0));
        return Post(0.12f, 0.4f).Paint(Cream) + Dome(Wide, High).Move(0, 0.34f).Paint(colour) + dots.Move(0, 0.34f).Paint(Snow);
    }

    /// <summary>Blades of grass, or icicles that lost their way.</summary>
    public static Shape Tuft(string colour) => Shape.Join(Rooms.Props.Round(5, 0.07f).Append((0, 0)).Select((place, i) =>
        Spin([new(new(0.035f, 0), Vector2.UnitX), new(new(0, 0.24f + i % 3 * 0.06f), Vector2.UnitX)], 4).Turn(place.Y * 260, 0, -place.X * 260).Move(place.X, 0, place.Y))).Paint(colour);

    public static Shape Rock(string colour = Ash) => (Bulb(0.36f).Scale(1, 0.66f, 0.85f) + Bulb(0.2f).Move(0.32f, -0.02f, -0.1f)).Move(0, 0.1f).Paint(colour);

    /// <summary>
    /// The door and the windows are centred on the front wall at -0.5, so half of their thickness,
    /// 0.03, stands out. The roof reaches 0.04 down into the walls, so no gap shows.
    /// </summary>
    public static Shape House(string roof, string wall = Cream) => Block(1.2f, 0.9f, 1).Move(0, 0.45f).Paint(wall)
        + Plate(Outline.Polygon(0.04f, new(-0.85f, 0), new(0.85f, 0), new(0, 0.75f)), 1.25f, 0.05f).Move(0, 0.86f).Paint(roof)
        + Block(0.3f, 0.5f, 0.06f).Move(0, 0.26f, -0.5f).Paint(Bark) + (Block(0.22f, 0.22f, 0.06f).Move(0.38f, 0.52f, -0.5f)).Both().Paint(Sky) + Block(0.18f, 0.5f, 0.18f).Move(0.42f, 1.45f, 0.2f).Paint(Coral);

    /// <summary>
    /// The nose is made upright, so it has to be turned to the player before it is moved to the
    /// face.
    /// </summary>
    public static Shape Snowman() => (Bulb(0.45f).Move(0, 0.38f) + Bulb(0.3f).Move(0, 0.98f)).Paint("FFFFFF") + (Dome(0.3f, 0.04f).Move(0, 1.2f) + Post(0.19f, 0.26f).Move(0, 1.2f) + Dome(0.19f, 0.03f).Move(0, 1.46f)).Paint(Ink)
        + Hat(0.05f, 0.26f).FacePlayer().Move(0, 0.98f, -0.28f).Paint(Tangerine) + Bulb(0.3f).Scale(1, 0.28f, 1).Move(0, 0.74f).Paint(Cherry) + (Bulb(0.035f).Move(0.1f, 1.06f, -0.27f)).Both().Paint(Ink);

    public static Shape Gift(string paper, string ribbon) => Block(0.6f, 0.5f, 0.6f).Move(0, 0.25f).Paint(paper) + (Block(0.12f, 0.53f, 0.63f) + Block(0.63f, 0.53f, 0.12f)).Move(0, 0.25f).Paint(ribbon) + (Bulb(0.11f).Scale(1.2f, 0.7f, 0.6f).Turn(0, 0, 25).Move(0.11f, 0.56f)).Both().Paint(ribbon);

    public static Shape Heart(string colour) => Plate(Outline.Heart(0.9f), 0.34f, 0.14f).Paint(colour);

    /// <summary>A tree that bears a heart.</summary>
    public static Shape HeartTree(string colour) => Trunk(0.9f, Cocoa) + Heart(colour).Scale(1.7f, 1.7f, 1.9f).Move(0, 1.5f);

    /// <summary>
    /// Each smaller disc reaches 0.02 further forward than the one behind it, to 0.17, 0.19 and
    /// 0.21, so that all three show as rings.
    /// </summary>
    public static Shape Lollipop(string colour) => Post(0.05f, 1.2f).Paint("FFFFFF") + (Bulb(0.5f).Scale(1, 1, 0.34f).Paint(colour) + Bulb(0.3f).Scale(1, 1, 0.4f).Move(0, 0, -0.07f).Paint("FFFFFF") + Bulb(0.16f).Scale(1, 1, 0.5f).Move(0, 0, -0.13f).Paint(colour)).Move(0, 1.45f);

    /// <summary>Four leaves, for luck.</summary>
    public static Shape Clover(string colour) => Stem(0.4f) + Shape.Join(Enumerable.Range(0, 4).Select(i =>
        Plate(Outline.Heart(0.5f), 0.12f, 0.05f).Move(0, 0.27f).Turn(0, 0, 45 + i * 90))).Turn(52, 0, 0).Move(0, 0.5f).Paint(colour);

    public static Shape PotOfGold() => (Bulb(0.45f).Scale(1, 0.8f, 1).Move(0, 0.36f) + Post(0.42f, 0.12f).Move(0, 0.62f)).Paint(Ink) + (Post(0.36f, 0.14f).Move(0, 0.63f) + Post(0.15f, 0.07f).Turn(25, 0, 15).Move(0.14f, 0.78f, -0.06f) + Post(0.15f, 0.07f).Turn(-20, 0, -20).Move(-0.13f, 0.78f, -0.1f) + Post(0.15f, 0.07f).Move(0, 0.8f, 0.12f)).Paint(Sun);

    public static Shape Rainbow()
    {
        string[] colours = [Cherry, Tangerine, Sun, Leaf, Sea, Violet];
        // Each outline runs along the outer arc for the first half of t and back along the inner
        // one for the second: t 0.25 is the top at 1.78, t 0.75 the top at 1.6. Bands are 0.18
        // wide but only 0.17 apart, and the overlap closes the seams.
        return Shape.Join(colours.Select((colour, i) => Plate(Outline.Curve(24, t => t < 0.5f ? OnBow(1.78f - i * 0.17f, t) : OnBow(1.6f - i * 0.17f, 1 - t)), 0.3f, 0).Paint(colour)));
    }

    static Vector2 OnBow(float radius, float share) => new Vector2(MathF.Cos(share * MathF.Tau), MathF.Sin(share * MathF.Tau)) * radius;

    /// <summary>A painted egg.</summary>
    public static Shape Egg(string shell, string band)
    {
        const int Rows = 12;
        var edge = Bow(0.3f, default, -90, 90, Rows);
        // Every row is spun by itself from two neighbouring points, so its colour ends sharply at
        // the edge. The last row needs point 12, so the edge must have Rows + 1 points.
        var egg = Shape.Join(Enumerable.Range(0, Rows).Select(row => Spin(edge[row..(row + 2)], 12).Paint(row is 4 or 5 or 8 ? band : shell)));
        // Wider below and narrower above: the width is multiplied by 1.21 at the bottom, where y
        // is -0.3, and by 0.79 at the top.
        return egg.Bend(point => new(point.X * (1 - point.Y * 0.7f), point.Y * 1.3f, point.Z * (1 - point.Y * 0.7f))).Move(0, 0.38f);
    }

    public static Shape Rabbit(string colour) => (Bulb(0.36f).Scale(1, 1, 1.2f).Move(0, 0.32f) + Bulb(0.26f).Move(0, 0.78f, -0.22f) + (Bulb(0.08f).Scale(1, 2.8f, 0.6f).Turn(0, 0, -8).Move(0.11f, 1.14f, -0.18f)).Both()).Paint(colour) + Bulb(0.11f).Move(0, 0.36f, 0.44f).Paint("FFFFFF") + (Bulb(0.035f).Move(0.1f, 0.83f, -0.44f)).Both().Paint(Ink) + Bulb(0.035f).Move(0, 0.75f, -0.47f).Paint(Rose);

    /// <summary>
    /// The sine is positive in four of eight sectors of 45 degrees around the pole: 20 degrees
    /// gives sin 80 and the colour, 60 gives sin 240 and white.
    /// </summary>
    public static Shape Parasol(string colour) => Post(0.035f, 1.1f).Paint(Wood) + Hat(0.68f, 0.34f).Move(0, 0.95f).Paint(point => MathF.Sin(MathF.Atan2(point.X, point.Z) * 4) > 0 ? Color.Hex(colour) : Color.White) + Bulb(0.06f).Move(0, 1.3f).Paint(colour);

    public static Shape BeachBall(string colour) => Bulb(0.36f).Turn(24, 0, 18).Paint(point => MathF.Sin(MathF.Atan2(point.X, point.Z) * 3) > 0 ? Color.Hex(colour) : Color.White).Move(0, 0.34f);

    public static Shape Starfish(string colour) => Plate(Outline.Star(5, 0.26f, 0.12f, 0.04f), 0.08f, 0.03f).Turn(90, 0, 0).Move(0, 0.05f).Paint(colour);

    public static Shape Tent(string colour) => Post(0.6f, 0.55f).Paint(Cream) + Hat(0.78f, 0.6f).Move(0, 0.52f).Paint(colour) + Bulb(0.08f).Move(0, 1.14f).Paint(Sun) + Block(0.26f, 0.42f, 0.06f).Move(0, 0.21f, -0.58f).Paint(colour);

    public static Shape Lamp(string colour) => Post(0.045f, 1.25f).Paint(Ink) + Bulb(0.15f).Move(0, 1.34f).Paint(colour);

    public static Shape Cupcake(string cream) => Post(0.3f, 0.34f).Paint(Sand) + (Bulb(0.35f).Scale(1, 0.62f, 1).Move(0, 0.42f) + Bulb(0.2f).Move(0, 0.62f)).Paint(cream) + Bulb(0.09f).Move(0, 0.86f).Paint(Cherry);

    /// <summary>A tower of toy bricks that somebody has left.</summary>
    public static Shape Blocks(string left, string right, string top) => Block(0.42f, 0.42f, 0.42f).Turn(0, 12, 0).Move(-0.25f, 0.21f).Paint(left)
        + Block(0.42f, 0.42f, 0.42f).Turn(0, -20, 0).Move(0.26f, 0.21f).Paint(right) + Block(0.42f, 0.42f, 0.42f).Turn(0, 35, 0).Move(0, 0.63f).Paint(top);

    static Shape Trunk(float height, string colour) => Post(0.1f, height).Paint(colour);
    static Shape Stem(float height) => Post(0.025f, height).Paint(Leaf);
    /// <summary>
    /// Centred on its origin, so callers lift it by half its height to stand it on the ground.
    /// </summary>
    static Shape Block(float width, float height, float depth) => Rooms.Props.Block(width, height, depth);

    /// <summary>
    /// The corners follow the radius given here, not the size after Scale: 0.14 gets 6 sides, 0.3
    /// gets 10, and from 0.35 on it is 16, with finer steps from pole to pole.
    /// </summary>
    static Shape Bulb(float radius) => Spin(Bow(radius, default, -90, 90, radius < 0.35f ? 5 : 8), radius switch { < 0.15f => 6, < 0.35f => 10, _ => 16 });
    /// <summary>
    /// A flat underside, then a quarter circle stretched to radius and height. Normals are divided
    /// by the stretch, not multiplied, to stay upright to the surface: on a dome of 0.3 by 0.04
    /// they point almost straight up. Neither measure may be zero.
    /// </summary>
    static Shape Dome(float radius, float height) => Spin([new(default, -Vector2.UnitY), new(new(radius, 0), -Vector2.UnitY), .. Bow(1, default, 0, 90, 3).Select(point => new EdgePoint(point.Position * new Vector2(radius, height), Vector2.Normalize(point.Normal / new Vector2(radius, height))))], 11);
    /// <summary>
    /// Narrows to 0.8 of its radius at the top. The profile has no point on the axis, unlike those
    /// of Dome and Hat, so it describes the side alone.
    /// </summary>
    static Shape Post(float radius, float height) => Spin([new(new(radius, 0), Vector2.UnitX), new(new(radius * 0.8f, height), Vector2.UnitX)], 7);

    static Shape Hat(float radius, float height)
    {
        // The side runs from (radius, 0) to (0, height), so (height, radius) is at right angles to
        // it. The rim comes twice in the profile, with a normal for each face, which keeps its
        // edge sharp.
        var slope = Vector2.Normalize(new(height, radius));
        return Spin([new(default, -Vector2.UnitY), new(new(radius, 0), -Vector2.UnitY), new(new(radius, 0), slope), new(new(0, height), slope)], 11);
    }
}
