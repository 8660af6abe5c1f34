namespace Tests;

/// <summary>Meshes and bodies that the physics tests share.</summary>
static class Forms
{
    /// <summary>An upright plate with a hole in its middle: not convex, and hollow like a real one.</summary>
    public static Mesh Ring(float outer, float inner, float thickness)
    {
        const int sides = 16;
        var vertices = new List<Vector3>();
        var triangles = new List<int>();
        for (var i = 0; i < sides; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / sides);
            foreach (var (radius, z) in new[] { (outer, -1), (outer, 1), (inner, 1), (inner, -1) })
                vertices.Add(new(cos * radius, sin * radius, z * thickness / 2));
        }
        for (var i = 0; i < sides; i++)
            for (var edge = 0; edge < 4; edge++)
            {
                var (a, b) = (i * 4 + edge, i * 4 + (edge + 1) % 4);
                var (c, d) = ((a + 4) % (sides * 4), (b + 4) % (sides * 4));
                triangles.AddRange([a, c, b, b, c, d]);
            }
        var mesh = new Mesh();
        mesh.Set([.. vertices], [.. triangles]);
        return mesh;
    }

    /// <summary>A square of side 1 that faces the viewer, with texture coordinates from corner to corner.</summary>
    public static Mesh Square()
    {
        var mesh = new Mesh();
        mesh.Set([new(-.5f, -.5f, 0), new(-.5f, .5f, 0), new(.5f, .5f, 0), new(.5f, -.5f, 0)], [0, 1, 2, 0, 2, 3],
            uvs: [new(0, 0), new(0, 1), new(1, 1), new(1, 0)]);
        return mesh;
    }

    public static SceneObject Box(string name, Vector3 position, Vector3 size)
    {
        var box = new SceneObject(name);
        box.Transform.Position = position;
        box.Add<BoxCollider>(collider => collider._size = size);
        return box;
    }
}
