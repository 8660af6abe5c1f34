using Content;
using Toolbox;

namespace Gallery;

/// <summary>Meshes that are made, dented, bent and morphed while one looks.</summary>
static class DeformingPage
{
    /// <summary>A cart goes round a road that is drawn along its way.</summary>
    public static void Road(Stage stage)
    {
        var ground = ScenePage.Open(stage).AddChild("ground", new Transform { _position = new(0, -0.2f, -2.2f), _rotation = Angles.FromEuler(-55, 0, 0) });
        var road = ground.AddChild("road");
        road.Add<MeshRenderer>();
        road.Add<ZynPathWrapper>(w =>
        {
            (w._rectSize, w._uvMethod, w._uvTile) = (new(0.55f, 0.12f), PathUvs.ByIndex, new(1, 24));
            w._mat = new("matte", Color.White) { _texture = Asphalt() };
        });
        var cart = ground.AddChild("cart");
        Show(cart, "body", Solids.Box(0.62f, 0.34f, 1.1f, 0.1f), "#FF5A3C").LocalPosition = new(0, 0.52f, 0);
        Show(cart, "cabin", Solids.Box(0.5f, 0.34f, 0.5f, 0.1f), "#FFE9C9").LocalPosition = new(0, 0.82f, -0.1f);
        for (var i = 0; i < 4; i++)
        {
            var wheel = Show(cart, "wheel", Solids.Cylinder(0.19f, 0.14f), "#2B3350");
            (wheel.LocalPosition, wheel.LocalAngles) = (new(i % 2 * 0.64f - 0.32f, 0.32f, i / 2 * 0.66f - 0.33f), new(0, 0, 90));
        }
        road.Add<ZynPathMagic>(p => (p._target, p._loop, p._waypoints) = (cart.Transform, true, Round(
            new(-2.3f, 0, -3.2f), new(-1.5f, 0, 0), new(-2.3f, 0, 3.2f), new(0, 0, 5), new(2.3f, 0, 3.2f), new(1.5f, 0, 0), new(2.3f, 0, -3.2f), new(0, 0, -4.8f))));
        // The road ends just before its start; the stop lies over the joint.
        var stop = Show(ground, "stop", Solids.Box(1.5f, 0.3f, 0.7f, 0.05f), "#FFD34D");
        (stop.LocalPosition, stop.LocalRotation) = (road.Get<ZynPathMagic>()!.ComputePositionAtPos(0.995f), road.Get<ZynPathMagic>()!.ComputeRotationAtPos(0));
    }

    /// <summary>A marble runs over a soft ball, whose dents close behind it.</summary>
    public static void Dents(Stage stage)
    {
        var root = ScenePage.Open(stage);
        var ball = Show(root, "ball", FineBall(2.6f).Turn(90, 0, 0), "#FF7FB0");
        ball.LocalAngles = new(-65, 0, 0);
        var finger = ball.Object.AddChild("finger").Transform;
        // It lies in the dent that it makes.
        Show(finger.Object, "marble", Solids.Ball(0.4f), "#3FA9FF").LocalPosition = new(0, -0.35f, 0);
        ball.Object.Add<MeshModifier>(m =>
            (m._verticeDirection, m._radius, m._repair, m._repairSpeed, m._targets) = (new(0, -0.07f, 0), 1f, true, 0.9f, [finger]));
        Motion.Value(0f, MathF.Tau, 4f, angle => finger.LocalPosition = new(1.3f * MathF.Cos(angle), 2.25f, 1.3f * MathF.Sin(angle)))
            .Eased(Ease.Linear).Loop().Bind(finger);
    }

    /// <summary>Stalks that bend to and fro, over a ball that a tool makes into a box.</summary>
    public static void Bent(Stage stage)
    {
        var root = ScenePage.Open(stage);
        var stalk = Solids.Spin([
            .. Solids.Bow(0.28f, default, -90, 0, 8), .. Enumerable.Range(1, 19).Select(i => new EdgePoint(new(0.28f, i * 0.16f), Vector2.UnitX)),
            .. Solids.Bow(0.28f, new(0, 3.2f), 0, 90, 8)], 24);
        foreach (var (x, bend) in new[] { (-2.4f, 0.2f), (0f, 0.4f), (2.4f, -0.2f) })
        {
            var bender = Show(root, "stalk", stalk, "#5CCB5F").Object.Add<ZynBender>();
            bender.Transform.LocalPosition = new(x, 1.2f, 0);
            Motion.Value(bend, -bend, 1.6f, bender.BendObjectByValue).Eased(Ease.InOutSine).Loop(kind: LoopKind.Yoyo).Bind(bender);
        }

        var shape = Show(root, "shape", FineBall(1.7f), "#B25CFF");
        shape.LocalPosition = new(0, -3, 0);
        var tool = Show(root, "tool", Solids.Ball(0.25f), "#FFD34D");
        var ball = shape.Get<MeshRenderer>()!.Mesh!;
        var star = ball.Copy();
        star.SetVertices(Array.ConvertAll(ball._vertices, Swell));
        var morpher = shape.Object.Add<ShapesMorpher>(m =>
            (m._interpolatedMeshes, m._toolRaycastPoint, m._radius, m._strength, m._isNotMouse) = ([ball, star], tool, 4f, 0.01f, true));
        morpher.Finished += _ => Motion.After(2f, StartOver).Bind(morpher);
        Motion.Value(0f, 1f, 5f, MoveTool).Eased(Ease.Linear).Loop(kind: LoopKind.Yoyo).Bind(tool);

        void StartOver()
        {
            morpher.Reset();
            morpher.ToolPoint = tool;
        }

        void MoveTool(float share)
        {
            tool.LocalPosition = new(MathF.Sin(share * 40) * 1.6f, -4.6f + share * 3.2f, -1.8f);
            morpher.Manipulate();
        }
    }

    // Fine enough for dents and rays.
    static Shape FineBall(float radius) => Solids.Spin(Solids.Bow(radius, default, -90, 90, 60), 90);

    // Five rays around the middle, seen from the front.
    static Vector3 Swell(Vector3 place)
    {
        var ray = 1f + 0.35f * MathF.Cos(5f * MathF.Atan2(place.X, place.Y));
        return place * new Vector3(ray, ray, 0.7f);
    }

    static Transform Show(SceneObject parent, string name, Shape shape, string color)
    {
        var child = parent.AddChild(name);
        child.Add<MeshRenderer>(r => (r._mesh, r._materials) = (Join(shape.ToMesh(name)), [new("plastic", Color.Hex(color))]));
        return child.Transform;
    }

    // Faces that share their corners stay smooth when these move.
    static Mesh Join(Mesh mesh)
    {
        var places = mesh._vertices.Select(place => (MathF.Round(place.X, 3), MathF.Round(place.Y, 3), MathF.Round(place.Z, 3))).ToList();
        var numbers = places.Distinct().Select((place, i) => (place, i)).ToDictionary();
        var joined = new Mesh { Name = mesh.Name };
        joined.Set(
            [.. numbers.Keys.Select(place => new Vector3(place.Item1, place.Item2, place.Item3))],
            Array.ConvertAll(mesh._triangles, corner => numbers[places[corner]]));
        return joined;
    }

    // Each point is passed in the direction from the one before to the one after it.
    static List<Waypoint> Round(params Vector3[] points)
    {
        var waypoints = new List<Waypoint>();
        for (var i = 0; i < points.Length; i++)
        {
            var (before, after) = (points[(i + points.Length - 1) % points.Length], points[(i + 1) % points.Length]);
            var way = (after - before) / 6f;
            waypoints.Add(new()
            {
                Position = points[i],
                Rotation = Angles.Look(way, Vector3.UnitY).ToEuler(),
                InTangent = -way,
                OutTangent = way,
                Duration = Vector3.Distance(points[i], after) / 3f,
            });
        }
        return waypoints;
    }

    // The upper side of the road takes the second quarter of the picture, with a dashed line in its middle.
    static Texture Asphalt()
    {
        const int Width = 128, Height = 32;
        var pixels = new byte[Width * Height * 4];
        for (var i = 0; i < Width * Height; i++)
        {
            var (y, x) = Math.DivRem(i, Width);
            var shade = x is > 45 and < 51 && y < Height / 2 || x is 35 or 60 ? (byte)250 : (byte)92;
            (pixels[i * 4], pixels[i * 4 + 1], pixels[i * 4 + 2], pixels[i * 4 + 3]) = (shade, shade, (byte)Math.Min(255, shade + 14), 255);
        }
        var texture = Texture.FromPixels("asphalt", Width, Height, pixels);
        texture._repeats = true;
        return texture;
    }
}
