/*
 * Sets up three lit scenes that share one opening step, which hides the canvas, places the camera
 * and adds a light and a wall. The first builds a single tentacle mesh, weights it to a chain of
 * bones and uses it for three tentacles with different materials. The second places sprites at
 * chosen depths around a solid plate. The third puts a dormant sticker pattern together for its
 * logic component and adds a marble that can be dragged along a rail.
 */
using Content;
using Toolbox;

namespace Gallery;

/// <summary>Things that stand in the world without being rigid or solid: surfaces that bend with their bones, and sprites.</summary>
static class ScenePage
{
    /// <summary>
    /// The mesh, its weights and the bone chain are all derived from this count and the length
    /// below, so they stay in step when either changes.
    /// </summary>
    const int BoneCount = 6;
    const float BoneLength = 1f;
    /// <summary>
    /// In degrees for each bone, to either side.
    /// </summary>
    const float Sway = 7f;

    /// <summary>Tentacles that sway for ever, one of them in every look.</summary>
    public static void Bending(Stage stage)
    {
        var root = Open(stage);
        var mesh = Tentacle();
        AddTentacle(root, mesh, new(-2.6f, -4, 0), new Material("plastic", Color.Hex("#FF7A2E")));
        AddTentacle(root, mesh, new(0, -4, 0), new Material("metal", Color.Hex("#DDE2EC")));
        // The second look is an outline, given as a further material for the same mesh.
        AddTentacle(root, mesh, new(2.6f, -4, 0), new Material("plastic", Color.Hex("#B25CFF")), new Material("outline", Color.Hex("#FFF28C")) { IsSeeThrough = true });
    }

    /// <summary>Sprites before, behind and across solid things, in their own and in other sizes.</summary>
    public static void Sprites(Stage stage)
    {
        var root = Open(stage);
        var plate = root.AddChild("plate").Add<MeshRenderer>(r =>
            (r._mesh, r._materials) = (Solids.Plate(Outline.Rectangle(4, 2, 0.5f), 0.4f, 0.1f).ToMesh("plate"), [new("plastic", Color.Hex("#3FA9FF"))]));
        plate.Transform.Position = new(0, 1, 0);
        // The camera looks towards greater z, so this star at -0.5 is in front of the plate and
        // the next one at 0.5 is behind it.
        Add("star", new(-1.9f, 2, -0.5f));
        Add("star", new(1.9f, 2, 0.5f));
        // Turned by 60 degrees at the depth of the plate, so that it cuts across the plate's lower
        // edge.
        Add("coin", new(0, 0, 0)).Transform.LocalAngles = new(0, 60, 0);
        Add("coin", new(-2.2f, 4.6f, 0)).Size = new(3);
        Add("heart", new(2.2f, 4.6f, 0)).Opacity = 0.4f;
        // The heart after it is nearer to the camera, but this coin has the higher sorting order:
        // depth and order disagree here on purpose of comparison.
        Add("coin", new(-0.3f, -3, 0)).SortingOrder = 1;
        Add("heart", new(0.3f, -3, -0.5f));
        Add("panel", new(0, -5.4f, 0)).Size = new(6, 1.6f);

        SpriteRenderer Add(string name, Vector3 place)
        {
            var sprite = root.AddChild(name).Add<SpriteRenderer>(s => s._sprite = stage.Sprite(name));
            sprite.Transform.Position = place;
            return sprite;
        }
    }

    /// <summary>A sticker that is moved, turned and scaled, and a marble that keeps to its rail.</summary>
    public static void Stickers(Stage stage)
    {
        var root = Open(stage);
        stage.Camera.Object.Add<WorldTouches>();
        // The pattern that the logic component gets as its prefab. Its scale of 3 also applies to
        // all its children.
        var sticker = SceneObject.Dormant("sticker", new() { _position = new(0, 1.5f, 0), _scale = new(3) });
        sticker.Add<SpriteRenderer>();
        sticker.Add<BoxCollider>();
        sticker.Add<VoskSprite>();
        sticker.AddChild("Normal", new() { _position = new(0, 0, -1) });
        // Slightly larger than the sticker and a little behind it, so that it shows as a border.
        AddSprite(sticker, "Frame", "card-blue", new(0, 0, 0.05f), 1.15f);
        AddCorner("Change", "button-round-blue", "sign-refresh");
        AddCorner("Remove", "button-round-red", "sign-close");
        root.AddChild("logic").Add<SpriteLogic>(logic => (logic.m_prefab, logic.m_sprite) = (sticker, stage.Sprite("avatar-fox")));
        AddSolid("rail", Solids.Box(6, 0.3f, 0.3f, 0.1f), "#FFF1D6");
        var marble = AddSolid("marble", Solids.Ball(0.6f), "#FF5A5A");
        // The same radius as the ball, so that what can be touched matches what is seen.
        marble.Add<SphereCollider>(c => c._radius = 0.6f);
        marble.Add<ZynDragable3d>(drag => drag.lockAxis = EAxis.kY);

        void AddCorner(string name, string face, string sign)
        {
            // Scales multiply down the chain: 0.3 of a sticker at 3 makes the corner 0.9, and the
            // sign at 0.6 of that comes to 0.54.
            var corner = AddSprite(sticker, name, face, default, 0.3f);
            corner.Add<BoxCollider>(c => c._size = new(0.9f, 0.9f, 0.1f));
            AddSprite(corner, "sign", sign, new(0, 0.03f, -0.05f), 0.6f);
        }

        SceneObject AddSprite(SceneObject parent, string name, string picture, Vector3 place, float scale)
        {
            var item = parent.AddChild(name, new() { _position = place, _scale = new(scale) });
            item.Add<SpriteRenderer>(s => s._sprite = stage.Sprite(picture));
            return item;
        }

        SceneObject AddSolid(string name, Shape shape, string color)
        {
            // The rail and the marble get the same place, so the marble sits on the middle of the
            // rail.
            var item = root.AddChild(name, new() { _position = new(0, -4, 0) });
            item.Add<MeshRenderer>(r => (r._mesh, r._materials) = (shape.ToMesh(name), [new("plastic", Color.Hex(color))]));
            return item;
        }
    }

    /// <summary>A lit scene before a wall, seen straight from the front.</summary>
    internal static SceneObject Open(Stage stage)
    {
        // The canvas would otherwise be drawn along with the scene.
        stage.Canvas.Object.SetActive(false);
        (stage.Camera.IsOrthographic, stage.Camera.FieldOfView) = (false, 30);
        stage.Camera.Transform.Position = new(0, 0, -27);
        var root = new SceneObject("scene");
        root.AddChild("light").Add<Light>().Transform.LookAt(new(0.4f, -0.75f, 0.85f));
        root.AddChild("wall", new Transform { _position = new(0, 0, 2) }).Add<MeshRenderer>(r =>
            (r._mesh, r._materials, r._throwsShadow) = (Solids.Plate(Outline.Square(30), 0.5f).ToMesh("wall"), [new("matte", Color.Hex("#7CC0F2"))], false));
        return root;
    }

    /// <summary>
    /// Hangs a chain of bones under a new object and skins the shared mesh to it. Each tentacle has
    /// bones of its own, so the mesh can be used again.
    /// </summary>
    static void AddTentacle(SceneObject root, Mesh mesh, Vector3 place, params Material[] looks)
    {
        var tentacle = root.AddChild("tentacle", new Transform { _position = place });
        var bones = new Transform[BoneCount];
        for (var i = 0; i < BoneCount; i++)
        {
            // Each bone is a child of the one before, so the turns add up: at the start the sixth
            // leans by 6 times 7, or 42 degrees.
            var parent = i == 0 ? tentacle : bones[i - 1].Object;
            bones[i] = parent.AddChild("bone", new Transform { _position = new(0, i == 0 ? 0 : BoneLength, 0), _rotation = Angles.FromEuler(0, 0, -Sway) }).Transform;
            // Swings from -7 to 7 degrees and back without end. Each bone starts 0.15 seconds
            // after its parent, the last one 0.75 seconds late, which makes a wave run up to the
            // tip.
            bones[i].RotateLocalTo(new Vector3(0, 0, Sway), 1.3f).Eased(Ease.InOutSine).Delay(i * 0.15f).Loop(kind: LoopKind.Yoyo);
        }
        // The bones must be in the order in which the mesh was weighted, from the foot to the tip.
        tentacle.Add<SkinnedRenderer>(r => (r._mesh, r._rootBone, r._bones, r._materials) = (mesh, bones[0], bones, looks));
    }

    // It grows from the origin upwards, with a ball at its tip.
    static Mesh Tentacle()
    {
        var length = BoneCount * BoneLength;
        // Forty points from 0 to 6. The division is done in floats; in whole numbers all but the
        // last would be 0.
        var path = Enumerable.Range(0, 40).Select(i => new Vector3(0, i / 39f * length, 0));
        var mesh = (Solids.Tube(0.35f, [.. path]) + Solids.Ball(0.7f).Move(0, length)).ToMesh("tentacle");
        // The matrices undo the height of each bone in the straight pose: bone 3 stands at 3, so
        // its matrix moves down by 3.
        mesh.SetBones(
            [.. mesh._vertices.Select(vertex => HoldAt(vertex.Y / BoneLength - 0.5f))],
            [.. Enumerable.Range(0, BoneCount).Select(i => Matrix4x4.CreateTranslation(0, -i * BoneLength, 0))]);
        return mesh;
    }

    /// <summary>
    /// Shares a vertex between two neighbouring bones, with the height counted from the middle of
    /// the first one. A vertex at 3.2 comes in as 2.7 and lies 0.7 of the way from bone 2 to bone
    /// 3. Near the foot the height is negative and clamps to bone 0 alone. The top of the ball, at
    /// 6.7, clamps to bone 4 with a share of 1, which means bone 5; the limit of BoneCount - 2
    /// keeps bone + 1 within the chain.
    /// </summary>
    static BoneWeights HoldAt(float height)
    {
        var bone = Math.Clamp((int)height, 0, BoneCount - 2);
        return BoneWeights.Between(bone, bone + 1, Math.Clamp(height - bone, 0, 1));
    }
}
