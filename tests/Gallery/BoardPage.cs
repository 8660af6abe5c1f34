using Content;

namespace Gallery;

/// <summary>The things of a level under the game's light, as they are or with all plates in another look.</summary>
static class BoardPage
{
    const int Layer = 1;

    static readonly string[] s_colors = ["#F23B3B", "#FFB60F", "#22B84A", "#1F7BFF", "#A246F0", "#FF62B4"];

    public static Action<Stage> With(Material? look = null, bool keepsColor = false) => stage =>
    {
        stage.Camera.Mask = 1;
        (stage.Camera.Clear, stage.Camera.Depth) = (CameraClear.Depth, 1);
        var root = new SceneObject("board");
        var camera = root.AddChild("camera").Add<Camera>(c => (c._fieldOfView, c._mask, c._background) = (30, 1 << Layer, Color.Hex("#7FB8E8")));
        camera.Transform.Position = new(0, -2.5f, -27);
        camera.Transform.LookAt(new(0, -0.8f, 0));
        root.AddChild("light").Add<Light>().Transform.LookAt(new(0.4f, -0.75f, 0.85f));
        AddBoard(root.Transform);
        foreach (var plate in AddPlates(root.Transform))
            if (look != null)
                plate.Materials = keepsColor ? [.. plate.Materials, look] : [look];
        AddBoxes(root.Transform);
        root.SetLayers(Layer);
    };

    static void AddBoard(Transform root)
    {
        Add(root, Solids.Plate(Outline.Rectangle(30, 30), 0.5f), "matte", "#7CC0F2", new(0, 0, 2)).ThrowsShadow = false;
        Add(root, Solids.Plate(Outline.Rectangle(6.6f, 7.6f, 0.7f), 0.6f, 0.16f), "plastic", "#FFEFD2", new(0, 1.3f, 0.5f));
        Stand(Add(root, Models.All["hole"], "plastic", "#FFFFFF", new(-2.6f, 4.4f, 0.2f)));
        AddScrew(root, new(2.7f, 4.2f, 0.2f), 3, "metal");
    }

    static List<MeshRenderer> AddPlates(Transform root)
    {
        List<MeshRenderer> plates =
        [
            Add(root, Solids.Plate(Outline.Rectangle(4.8f, 1.5f, 0.6f), 0.32f, 0.1f), "plastic", "#3FA9FF", new(-0.5f, 3, 0), 14),
            Add(root, Solids.Plate(Outline.Rectangle(1.5f, 5.4f, 0.6f), 0.32f, 0.1f), "plastic", "#FF7A2E", new(1.3f, 1.2f, -0.36f)),
            Add(root, Solids.Plate(Outline.Rectangle(4.6f, 1.4f, 0.6f), 0.32f, 0.1f), "metal", "#DDE2EC", new(-0.5f, -0.8f, 0), -8),
            Add(root, Solids.Plate(Outline.Star(5, 1.3f, 0.75f, 0.2f), 0.32f, 0.1f), "plastic", "#B25CFF", new(-1.3f, 0.9f, 0), 10),
        ];
        AddScrew(root, new(-2.2f, 2.6f, -0.16f), 0, "plastic");
        AddScrew(root, new(1.3f, 3.2f, -0.52f), 1, "plastic");
        AddScrew(root, new(1.3f, -0.8f, -0.52f), 2, "metal");
        AddScrew(root, new(-2.2f, -0.55f, -0.16f), 4, "metal");
        AddScrew(root, new(-1.3f, 0.9f, -0.16f), 5, "plastic");
        AddRope(root, new(-2.2f, 2.6f, -0.5f), new(1.3f, 3.2f, -0.86f));
        return plates;
    }

    static void AddBoxes(Transform root)
    {
        for (var box = 0; box < 2; box++)
        {
            var place = new Vector3(box * 3.9f - 1.95f, -4.5f, 0.2f);
            Stand(Add(root, Models.All["box"], "plastic", s_colors[box * 2], place));
            foreach (var hole in TableModels.BoxHoles[..(box + 1)])
                AddScrew(root, place + new Vector3(hole, 0), box * 2, "plastic");
        }
        for (var i = 0; i < 5; i++)
            Stand(Add(root, Models.All["waiting_hole"], "plastic", "#F4F1FF", new(i * 1.4f - 2.8f, -6.4f, 0.2f)));
        AddScrew(root, new(-2.8f, -6.4f, 0.2f), 5, "plastic");
    }

    static void AddRope(Transform root, Vector3 from, Vector3 to)
    {
        var rope = root.Object.AddChild("rope").Add<LineRenderer>(l => (l._startWidth, l._endWidth, l._materials) = (0.16f, 0.16f, [Of("plastic", "#FFD9A0")]));
        var points = new Vector3[24];
        for (var i = 0; i < points.Length; i++)
        {
            var share = i / (points.Length - 1f);
            points[i] = Vector3.Lerp(from, to, share) - new Vector3(0, 1.2f, 0.2f) * MathF.Sin(share * MathF.PI);
        }
        rope.SetPoints(points);
    }

    static void AddScrew(Transform root, Vector3 place, int color, string shader) => Stand(Add(root, Models.All["screw"], shader, s_colors[color], place));

    // Models with a seat have their head at +y; here it looks at the player.
    static void Stand(MeshRenderer thing) => thing.Transform.LocalAngles = new(-90, 0, 0);

    static MeshRenderer Add(Transform root, Shape shape, string shader, string color, Vector3 place, float angle = 0)
    {
        var thing = Add(root, shape.ToMesh("plate"), shader, color, place);
        thing.Transform.LocalAngles = new(0, 0, angle);
        return thing;
    }

    static MeshRenderer Add(Transform root, Mesh mesh, string shader, string color, Vector3 place)
    {
        var thing = root.Object.AddChild(mesh.Name);
        thing.Transform.LocalPosition = place;
        return thing.Add<MeshRenderer>(r => (r._mesh, r._materials) = (mesh, [Of(shader, color)]));
    }

    static Material Of(string shader, string color) => new(shader, Color.Hex(color));
}
