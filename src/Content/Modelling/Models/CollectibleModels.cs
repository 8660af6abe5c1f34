/*
 * Shapes the two collectibles, a sweet and a blossom, from simple solids. Both are modelled
 * upright in x and y, then laid down with FaceUp and raised a little, so changes to their outlines
 * belong before that call. Stripe draws the sweet's red pattern from the same Radius as its ball.
 */
using Content.Rooms;
using static Content.Boards.Hues;
using static Content.Solids;

namespace Content;

/// <summary>What lies in the place of a screw's head until somebody picks it up.</summary>
static class CollectibleModels
{
    const float Radius = 0.36f;

    /// <summary>A striped sweet in its paper.</summary>
    public static Shape Sweet()
    {
        // Only the right wing is drawn, and Both adds its counterpart. It starts at 0.26, inside
        // the ball of 0.36, so no gap shows.
        var paper = Plate(Outline.Polygon(0.03f, new(0.26f, 0.05f), new(0.58f, 0.25f), new(0.53f, 0.1f), new(0.63f, 0), new(0.53f, -0.1f), new(0.58f, -0.25f), new(0.26f, -0.05f)), 0.13f, 0.05f);
        var stripes = Enumerable.Range(0, 5).Select(Stripe).Aggregate((a, b) => a + b);
        return (Ball(Radius).Scale(1, 1, 0.72f).Printed(Snow, (stripes, Cherry)) + paper.Both().Paint(Cherry)).Turn(0, 0, 32).Scale(1.26f).FaceUp().Move(0, 0.27f);
    }

    /// <summary>A flower with five petals.</summary>
    public static Shape Blossom()
    {
        // Painted after the move, so Y counts from the flower's middle: 0.125 is pure lilac, about
        // 0.54 pure violet.
        var petal = Ball(0.235f).Scale(0.95f, 1.1f, 0.5f).Turn(16, 0, 0).Move(0, 0.3f).Paint(point => Color.Lerp(Color.Hex(Lilac), Color.Hex(Violet), point.Y * 2.4f - 0.3f));
        var flower = Shape.Join(Enumerable.Range(0, 5).Select(i => petal.Turn(0, 0, i * 72)));
        return (flower + Ball(0.17f).Scale(1, 1, 0.7f).Move(0, 0, -0.1f).Paint(Sun)).Scale(1.1f).FaceUp().Move(0, 0.2f);
    }

    /// <summary>From the middle to the edge, ever further round.</summary>
    static Outline Stripe(int number)
    {
        const int Steps = 8;
        const float Twist = 70, Width = 36;
        var there = Enumerable.Range(1, Steps).Select(i => At(i, 0));
        var back = Enumerable.Range(1, Steps).Select(i => At(i, Width)).Reverse();
        // Out along one side and back along the other, from a single point in the middle.
        return Outline.Polygon(0, [default, .. there, .. back]);

        Vector2 At(int step, float turn)
        {
            var share = step / (float)Steps;
            // Five stripes stand 72 degrees apart and are 36 wide, so red and white share the ball
            // equally.
            var (sin, cos) = MathF.SinCos((number * 72 + turn + share * Twist) * MathF.PI / 180);
            return new Vector2(cos, sin) * (share * Radius * 0.97f);
        }
    }
}
