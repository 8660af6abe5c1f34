using Content.Rooms;
using Game;

namespace Content.Maps;

/// <summary>
/// The land of a themed event, with a path that winds away from the player from level to level. What grows beside it is
/// sown by a fixed chance, so that each land always looks the same.
/// </summary>
/// <param name="Ground">Two tones that run into each other.</param>
/// <param name="Path">The path and its edge.</param>
/// <param name="Mark">What leads along the path to where the player is.</param>
/// <param name="Things">What stands beside the path, in turn; what comes more often is named more often.</param>
sealed record MapPlan(string Name, (string Light, string Deep) Ground, (string Way, string Edge) Path, string Node, Func<Shape> Mark, Func<SceneObject, Particles>? Air, params Func<int, Shape>[] Things)
{
    public const int Layer = 9;

    const float Step = 4.6f, First = 2;

    /// <summary>The land from here on is seen, in windows of any shape.</summary>
    const float Near = -12, Side = 44;

    /// <summary>So far from the path something stands.</summary>
    const float Sown = 20;

    const float ChunkLength = 12;

    /// <summary>Things of one kind take turns by twos or by threes.</summary>
    const int Looks = 6;

    // From the eye to the ground below it, and how it looks down.
    const float EyeHeight = 17, Lean = 47;

    int Levels => ConfigTables.ThemedEvents.LevelsOn(Name);

    float Last => First + (Levels - 1) * Step;
    float Far => Last + Step + 28;

    /// <summary>The path leads a little beyond the last level, to its goal.</summary>
    float End => Last + 5.4f;

    /// <param name="growth">What <see cref="Grow"/> has brought forth.</param>
    public SceneObject Make(IEnumerable<Model> growth)
    {
        var map = SceneObject.Dormant(Name);
        new Model().Cloth(Land()).Cloth(Way(1.15f, 0.02f, Path.Edge) + Way(0.9f, 0.04f, Path.Way)).ShowOn(map.AddChild("land"), throwsShadow: false);
        foreach (var stretch in growth)
            stretch.ShowOn(map.AddChild("things"));
        var (points, nodes, node) = (map.AddChild("points"), map.AddChild("nodes"), new MapNode(Node));
        for (var level = 0; level < Levels; level++)
            node.AddTo(nodes, Place(First + level * Step));
        var goal = map.AddGoal(Place(End), Node);
        AddMarks(points);
        var view = map.AddChild("view", new Transform { _position = new(0, EyeHeight, FromNode), _rotation = Angles.FromEuler(Lean, 0, 0) });
        var eye = view.Add<CMCamera>(camera => (camera._fieldOfView, camera._nearClipPlane, camera._farClipPlane) = (34, 2, 120));
        Air?.Invoke(view);
        var mover = view.Add<CameraMover>(m => (m._maxForwardDist, m._maxBackwardDist, m._dragMoveRatio) = (Last, 0, 2.4f));
        map.Add<ThemeMap>(m =>
        {
            (m._nodeRoot, m._pointRoot, m._camMover, m._themeVCam) = (nodes.Transform, points.Transform, mover, eye);
            (m._focusOffset, m._goal, m._goalReached) = (FromNode, goal, MapGoal.Open);
        });
        map.SetLayers(Layer);
        return map;
    }

    /// <summary>From a node to the eye that has it a little below its middle.</summary>
    static float FromNode => -EyeHeight / MathF.Tan((Lean + 8) * MathF.PI / 180);

    static Vector3 Place(float z) => new(1.9f * MathF.Sin(z * 0.46f) + 0.5f * MathF.Sin(z * 0.17f + 1), 0, z);

    Shape Land()
    {
        const int Columns = 44, Rows = 72;
        return Shape.OfRows([.. Enumerable.Range(0, Rows + 1).Select(row => Enumerable.Range(0, Columns + 1).Select(column =>
        {
            // Closer together near the path.
            var across = column / (float)Columns * 2 - 1;
            var (x, z) = (Side * MathF.Pow(MathF.Abs(across), 1.7f) * MathF.Sign(across), float.Lerp(Near, Far, row / (float)Rows));
            var tone = 0.5f + 0.25f * MathF.Sin(x * 0.5f + MathF.Sin(z * 0.3f) * 2) + 0.25f * MathF.Sin(z * 0.42f + x * 0.13f);
            return new Vertex(new(x, HeightAt(x, z), z), NormalAt(x, z), default, Color.Lerp(Color.Hex(Ground.Light), Color.Hex(Ground.Deep), tone));
        }).ToArray())]);
    }

    /// <summary>Flat around the path, with hills further away.</summary>
    static float HeightAt(float x, float z)
    {
        var away = Math.Clamp((MathF.Abs(x) - 5) / 9, 0, 1);
        return away * away * (1.4f + 1.1f * MathF.Sin(z * 0.31f + x * 0.2f) + 0.6f * MathF.Sin(x * 0.55f));
    }

    static Vector3 NormalAt(float x, float z)
    {
        const float Near = 0.2f;
        return Vector3.Normalize(new(HeightAt(x - Near, z) - HeightAt(x + Near, z), 2 * Near, HeightAt(x, z - Near) - HeightAt(x, z + Near)));
    }

    /// <summary>It grows narrow beyond the last level.</summary>
    Shape Way(float width, float height, string colour) => Shape.OfRows([.. Enumerable.Range(0, 201).Select(i =>
    {
        var z = float.Lerp(Near, End, i / 200f);
        var place = Place(z) + Vector3.UnitY * height;
        var half = width * MathF.Sqrt(Math.Clamp((End - z) / 4, 0, 1));
        return new[] { -half, half }.Select(side => new Vertex(place + Vector3.UnitX * side, Vector3.UnitY)).ToArray();
    })]).Paint(colour);

    /// <summary>All that stands beside the path, a model for each stretch of it.</summary>
    public Model[] Grow()
    {
        var things = Array.ConvertAll(Things, static thing => Array.ConvertAll([.. Enumerable.Range(0, Looks)], i => thing(i)));
        var stretches = new List<Model>();
        var chance = new Random(Name.Sum(letter => letter));
        var count = 0;
        var taken = new List<(Vector2 Place, float Radius)>();
        for (var start = Near; start < Far; start += ChunkLength)
        {
            var chunk = new Model();
            for (var z = start; z < start + ChunkLength; z += 1.3f)
                foreach (var side in new[] { -1, 1 })
                    for (var x = 1.8f + chance.NextSingle(); x < Sown; x += 1.3f + x * 0.28f + chance.NextSingle())
                        Sow(chunk, side * x, z + chance.NextSingle());
            stretches.Add(chunk);
        }
        return [.. stretches.AsParallel().AsOrdered().Select(static stretch => stretch.Make("things"))];

        // Small things near the path, large ones behind.
        void Sow(Model chunk, float away, float z)
        {
            var (thing, size) = (things[(int)(chance.NextSingle() * things.Length)][count++ % Looks], 0.75f + chance.NextSingle() * 0.5f);
            var (height, x) = (thing.Bounds.Size.Y * size, Place(z).X + away);
            var (spot, radius) = (new Vector2(x, z), thing.Bounds.Size.X * size * 0.45f);
            if (height > 0.3f + MathF.Abs(away) * 0.6f || height < MathF.Abs(away) * 0.09f || taken.Exists(other => Vector2.Distance(other.Place, spot) < other.Radius + radius))
                return;
            taken.Add((spot, radius));
            chunk.Toy(thing.Scale(size).Turn(0, (chance.NextSingle() - 0.5f) * 70, 0).Move(x, HeightAt(x, z) - 0.03f, z));
        }
    }

    void AddMarks(SceneObject points)
    {
        var mark = new Model().Toy(Mark());
        for (var z = First + 1.3f; z < Last; z += 0.82f)
            if ((z - First) % Step is > 1.1f and < Step - 1.1f)
                mark.ShowOn(points.AddChild("point", new Transform { _position = Place(z) + Vector3.UnitY * 0.06f }));
    }
}
