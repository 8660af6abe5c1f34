/*
 * Builds the places of the levels from models that are made once for a whole land. MapPlan.Make
 * creates a single MapNode with the land's colour and calls AddTo for each level, so the nodes
 * share these models. They all start out alike, with both stones, the star, the number 1 and the
 * attention marks in place; AddTo hands these parts to a ThemeNode, through which the nodes can
 * come to differ.
 */
using Content.Rooms;
using Game;
using static Content.Solids;

namespace Content.Maps;

/// <summary>The place of a level on a map: a stone with its number, and a board with a picture of its land behind it.</summary>
/// <param name="colour">Of the stones that the player has reached.</param>
sealed class MapNode(string colour)
{
    /// <summary>Turned to the player, who looks from above.</summary>
    const float Lean = 34;

    /// <summary>
    /// Lies at 0.05, just above the path, whose upper layer MapPlan puts at 0.04.
    /// </summary>
    readonly Model _ground = new Model().Shade(Soft.Shade(Outline.Ellipse(1.9f, 1.5f), 0.4f, 0.36f).Move(0, 0.05f, 0.1f));
    readonly Model _reached = Stone(colour, "FFFFFF"), _ahead = Stone("C3CBDD", "E9EDF6");
    readonly Model _star = new Model().Toy(TokenModels.Star());
    /// <summary>
    /// The board spans 0.82 to 2.18 in height and its front is at -0.07; AddSign places the picture
    /// and the name by these numbers.
    /// </summary>
    readonly Model _sign = new Model().Toy((Cylinder(0.07f, 1.1f, 0.03f).Move(0, 0.55f) + Plate(Outline.Rectangle(1.9f, 1.36f, 0.2f), 0.14f, 0.05f).Move(0, 1.5f)).Paint(Boards.Hues.Wood));
    /// <summary>
    /// The tip points down, half a unit below the origin.
    /// </summary>
    readonly Model _arrow = new Model().Toy((Plate(Outline.Polygon(0.08f, new(-0.42f, 0), new(0.42f, 0), new(0, -0.5f)) + Outline.Rectangle(0.34f, 0.5f, 0.06f).Move(0, 0.2f), 0.24f, 0.08f)).Paint("FF4D5E"));

    public void AddTo(SceneObject nodes, Vector3 place)
    {
        var node = nodes.AddChild("node", new Transform { _position = place });
        _ground.ShowOn(node.AddChild("ground"));
        // Comes to -18 degrees, which tips the top towards the player, who is at negative z. The
        // number hangs on the stone and tips with it.
        var stone = node.AddChild("stone", new Transform { _position = new(0, 0.34f, 0), _rotation = Angles.FromEuler(-90 + Lean + 38, 0, 0) });
        var (reached, ahead) = (AddStone("reached", _reached), AddStone("ahead", _ahead));
        var number = AddNumber(stone);
        var (sign, picture, name) = AddSign(node);
        var finish = node.AddChild("finish", new Transform { _position = new(0.72f, 0.72f, -0.42f), _rotation = Angles.FromEuler(Lean, 0, -10), _scale = new(0.62f) });
        _star.ShowOn(finish);
        node.Add<ThemeNode>(n => (n._img_icon, n._lbl_no, n._lbl_day, n._reached, n._ahead, n._obj_finish, n._attention) = (picture, number, name, reached, ahead, finish, AddAttention(node)));

        SceneObject AddStone(string name, Model model)
        {
            var look = stone.AddChild(name);
            model.ShowOn(look);
            return look;
        }
    }

    /// <summary>
    /// The rim's profile ends at radius 0.76, so the disc of 0.78 closes the top and slips a little
    /// under the rim, leaving no gap.
    /// </summary>
    static Model Stone(string face, string rim) =>
        new Model().Toy(Lathe(0.08f, new(0.95f, -0.2f), new(0.92f, 0.12f), new(0.76f, 0.14f)).Paint(rim) + Rooms.Props.Flat(Outline.Circle(0.78f), 0.135f).Paint(face));

    static Text AddNumber(SceneObject stone)
    {
        // At a scale of 0.01 the sheet of 140 by 100 measures 1.4 by 1 on the stone, and 0.15
        // lifts it just over the rim at 0.14.
        var top = stone.AddChild("top", new Transform { _position = new(0, 0.15f, 0), _rotation = Angles.FromEuler(90, 0, 0), _scale = new(0.01f) });
        var sheet = top.AddChild("number", new RectTransform { _sizeDelta = new(140, 100) });
        sheet.Add<Canvas>(canvas => canvas._receivesTouches = false);
        return sheet.AddHeadline("1", 76, Paints.Night, RectTransform.Filling());
    }

    (SceneObject Sign, SpriteRenderer Picture, Text Name) AddSign(SceneObject node)
    {
        var sign = node.AddChild("sign", new Transform { _position = new(0, 0, 0.95f), _rotation = Angles.FromEuler(12, 0, 0) });
        _sign.ShowOn(sign);
        var picture = sign.AddChild("picture", new Transform { _position = new(0, 1.5f, -0.09f) }).Add<SpriteRenderer>(sprite => (sprite._sprite, sprite._size) = (Art.Sprite("area-village"), new(1.68f, 1.12f)));
        // Reaches from 0.97 to 1.37 in height and so lies across the lower part of the picture,
        // which begins at 0.94.
        var sheet = sign.AddChild("name", new Transform { _position = new(0, 1.17f, -0.14f), _scale = new(0.01f) }).AddChild("sheet", new RectTransform { _sizeDelta = new(170, 40) });
        // Over the picture.
        sheet.Add<Canvas>(canvas => (canvas._receivesTouches, canvas._sortingOrder) = (false, 1));
        return (sign, picture, sheet.AddHeadline("LEVEL 1", 30, Paints.Night, RectTransform.Filling()));
    }

    /// <summary>An arrow that hops over the next level, and a ring that spreads on the ground around it.</summary>
    SceneObject AddAttention(SceneObject node)
    {
        var attention = node.AddChild("attention");
        var arrow = attention.AddChild("arrow", new Transform { _position = new(0, 2.9f, 0.9f), _rotation = Angles.FromEuler(Lean / 2, 0, 0) });
        _arrow.ShowOn(arrow);
        attention.AddChild("ring", new Transform { _position = new(0, 0.12f, 0), _rotation = Angles.FromEuler(90, 0, 0) })
            .Add<SpriteRenderer>(ring => (ring._sprite, ring._size) = (Art.Sprite("ring"), new(4.2f)));
        // The clip sets the whole position, so x and z are repeated here. Even at its lowest the
        // arrow's tip stays at about 2.3, clear of the leaning board.
        Vector3 low = new(0, 2.8f, 0.9f), high = new(0, 3.25f, 0.9f);
        // The arrow ends where it began, and the ring has faded out by 1.6 seconds, so its leap
        // back to the small size is not seen when the loop starts over.
        attention.Add<Animator>(animator => animator._controller = new AnimatorController("attention").State(new AnimationClip("hop")
            .Move("arrow", new(0, low), new(0.4f, high, Ease.OutQuad), new(0.8f, low, Ease.InQuad), new(1.2f, high, Ease.OutQuad), new(1.6f, low, Ease.InQuad))
            .Scale("ring", new(0, 0.45f), new(1.6f, 1))
            .Track("ring", static (SpriteRenderer ring) => ring.Opacity, new(0, 1), new(0.6f, 0.9f), new(1.6f, 0)).Loop()));
        return attention;
    }
}
