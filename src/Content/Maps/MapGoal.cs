/*
 * Builds the wrapped gift that MapPlan.Make sets just past the last level, and the animation that
 * opens it. AddGoal hangs the lid, the treasure and the burst on one object as children, and the
 * clips from Motions find them there by name. The gift starts closed: MapPlan hands the returned
 * animator and the state name in Open to ThemeMap, and nothing in this class starts the opening.
 */
using Content.Rooms;
using Runtime;
using static Content.Boards.Hues;
using static Content.Solids;

namespace Content.Maps;

/// <summary>The gift at a map's end. It opens for players who have won all levels.</summary>
static class MapGoal
{
    public const string Open = "open";

    const string Lid = "lid", Treasure = "treasure", Burst = "burst";

    const float Width = 1.56f, Height = 1.1f, Ribbon = 0.32f;

    public static Animator AddGoal(this SceneObject map, Vector3 place, string paper)
    {
        var goal = map.AddChild("goal", new Transform { _position = place, _rotation = Angles.FromEuler(0, 24, 0) });
        // The block is centred on its origin, so half its height lifts it onto the ground. The
        // ribbon rises 0.02 above the box, so the brown square lies at 0.03 to cover it, and the
        // closed lid, which reaches down to 1.07, hides the square.
        new Model().Toy(Wrapped(Width, Height, paper).Move(0, Height / 2) + Props.Flat(Outline.Rectangle(Width - 0.2f, Width - 0.2f, 0.04f), Height + 0.03f).Paint("8A4A1C")).ShowOn(goal);
        new Model().Toy(Wrapped(Width + 0.16f, 0.34f, paper) + Bow()).ShowOn(goal.AddChild(Lid, new Transform { _position = s_closed }));
        new Model().Toy(Coins()).ShowOn(goal.AddChild(Treasure, new Transform { _position = new(0, Height, 0) }));
        AddBurst(goal);
        return goal.Add<Animator>(animator => animator._controller = Art.Once(Motions));
    }

    static readonly Vector3 s_closed = new(0, Height + 0.14f, 0), s_thrown = new(0.5f, Height + 2.2f, 0.2f), s_aside = new(1.36f, 0.8f, 0.1f);

    /// <summary>
    /// The bands stand out 0.02 above and below and 0.03 at their ends; flush with the paper, the
    /// faces would flicker.
    /// </summary>
    static Shape Wrapped(float width, float height, string paper) =>
        Props.Block(width, height, width).Paint(paper) + (Props.Block(Ribbon, height + 0.04f, width + 0.06f) + Props.Block(width + 0.06f, height + 0.04f, Ribbon)).Paint(Sun);

    static Shape Bow() => (Ball(0.27f).Scale(1.3f, 0.8f, 0.6f).Turn(0, 0, 25).Move(0.29f, 0.32f)).Both().Paint(Sun) + Ball(0.15f).Move(0, 0.28f).Paint(Tangerine);

    /// <summary>A heap of coins with a star on it.</summary>
    static Shape Coins()
    {
        var coin = Cylinder(0.27f, 0.11f, 0.03f).Paint("F0A020") + Props.Flat(Outline.Circle(0.19f), 0.06f).Paint("FFE268");
        // A coin is tilted first, then moved out, then turned around the middle, so that it leans
        // in relation to the heap.
        return Ball(0.6f).Scale(1, 0.3f, 1).Paint("E08A18")
            + Shape.Join(Enumerable.Range(0, 7).Select(i => coin.Turn(i % 3 * 14 - 14, 0, i % 2 * -16 - 6).Move(0.44f, 0.1f + i % 2 * 0.05f).Turn(0, i * 360 / 7f, 0)))
            + Shape.Join(Enumerable.Range(0, 3).Select(i => coin.Turn(i * 9 - 9, 0, i * -8).Move(0.17f, 0.25f + i * 0.05f).Turn(0, i * 120 + 20, 0)))
            + TokenModels.Star().Scale(0.62f).Turn(18, -24, 0).Move(0, 0.72f);
    }

    static void AddBurst(SceneObject goal)
    {
        var burst = goal.AddChild(Burst, new Transform { _position = new(0, Height + 0.3f, 0) });
        // Stays off until the open clip shows it at 0.8 seconds, just after the lid has come
        // loose.
        burst.SetActive(false);
        burst.Add<ZynAudio>(audio => audio._clip = Art.Clip("reward"));
        burst.Add<Particles>(fx =>
        {
            (fx._duration, fx._bursts, fx._stray) = (0.2f, [new(0, 34)], 46);
            (fx._speed, fx._drag, fx._gravity, fx._life) = (new(4, 9), 1.6f, new(0, -8, 0), new(0.8f, 1.6f));
            (fx._size, fx._angle, fx._spin) = (new(0.3f, 0.6f), new(0, 360), new(-220, 220));
            (fx._sprites, fx._sizeOverLife) = ([Art.Sprite("particle-star")], Curve.Line(0, 1, 1, 0));
            fx._colors = new(new(0, Color.Hex("#FFE14D")), new(0.5f, Color.Hex("#FFB02E")), new(1, Color.White));
        });
    }

    /// <summary>
    /// The closed state has only the treasure to hide, since the lid and the burst are already
    /// built as closed. In the open clip the repeated values up to 0.6 and 0.75 hold the parts
    /// still; without them the lid would creep away from the start.
    /// </summary>
    static AnimatorController Motions() => new AnimatorController("goal")
        .State("closed", new AnimationClip("closed").Scale(Treasure, new ClipKey<float>(0, 0)))
        .State(new AnimationClip(Open)
            .Stretch("", new(0, Vector3.One), new(0.6f, Vector3.One), new(0.75f, new(1.1f, 0.86f, 1.1f), Ease.OutQuad), new(1.1f, Vector3.One, Ease.OutBack))
            .Move(Lid, new(0, s_closed), new(0.75f, s_closed), new(1.1f, s_thrown, Ease.OutQuad), new(1.5f, s_aside, Ease.InQuad))
            .Turn(Lid, new(0, default), new(0.75f, default), new(1.5f, new(0, 0, -68)))
            .Scale(Treasure, new(0, 0), new(0.75f, 0), new(1.2f, 1, Ease.OutBack))
            .Show(Burst, new(0, false), new(0.8f, true)));
}
