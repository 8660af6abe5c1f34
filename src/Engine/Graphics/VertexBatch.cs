using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One corner of a batch, in world space, as the screen takes it. Texture coordinates start at the upper left.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct BatchVertex(Vector3 Position, Vector2 Uv, Color Color);

/// <summary>
/// A run of triangles drawn with one texture and one shader. A clip rectangle, in the screen's pixels with y upwards,
/// cuts it; an empty one doesn't. Shaders: "" shows texture × colour, "grey" the same without its colours.
/// </summary>
public readonly record struct BatchPart(Texture? Texture, string Shader, Rect Clip, int FirstIndex, int IndexCount)
{
    /// <summary>The mask whose picture cuts it as well.</summary>
    public Mask? Shape { get; init; }
}

/// <summary>Triangles that code fills anew when something changed; the lists keep their memory.</summary>
public sealed class VertexBatch
{
    readonly List<BatchVertex> _vertices = [];
    readonly List<int> _indices = [];
    readonly List<BatchPart> _parts = [];

    public ReadOnlySpan<BatchVertex> Vertices => CollectionsMarshal.AsSpan(_vertices);
    public ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(_indices);
    public ReadOnlySpan<BatchPart> Parts => CollectionsMarshal.AsSpan(_parts);

    /// <summary>Grows when the triangles were filled anew.</summary>
    public int Revision { get; private set; }

    /// <summary>What the window keeps for it.</summary>
    internal object? Upload { get; set; }

    public void Clear()
    {
        _vertices.Clear();
        _indices.Clear();
        _parts.Clear();
        Revision++;
    }

    public void AddQuad(in BatchVertex a, in BatchVertex b, in BatchVertex c, in BatchVertex d, Texture? texture, string shader = "", Rect clip = default)
    {
        var first = _vertices.Count;
        _vertices.Add(a);
        _vertices.Add(b);
        _vertices.Add(c);
        _vertices.Add(d);
        Extend(texture, shader, clip, null, 6);
        _indices.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
    }

    public void AddTriangles(ReadOnlySpan<BatchVertex> vertices, ReadOnlySpan<int> indices, Texture? texture, string shader = "", Rect clip = default) =>
        AddTriangles(vertices, indices, 0, texture, shader, clip, null);

    /// <summary>Adds a piece of a larger mesh, whose indices count the vertices from <paramref name="firstVertex"/> on.</summary>
    internal void AddTriangles(ReadOnlySpan<BatchVertex> vertices, ReadOnlySpan<int> indices, int firstVertex, Texture? texture, string shader, Rect clip, Mask? shape)
    {
        var first = _vertices.Count - firstVertex;
        _vertices.AddRange(vertices);
        Extend(texture, shader, clip, shape, indices.Length);
        foreach (var index in indices)
            _indices.Add(first + index);
    }

    // Neighbours of the same look become one run, so that a window full of pictures is a few draw calls.
    void Extend(Texture? texture, string shader, Rect clip, Mask? shape, int count)
    {
        if (_parts.Count > 0 && _parts[^1] is var last && last.Texture == texture && last.Shader == shader && last.Clip == clip && last.Shape == shape)
            _parts[^1] = last with { IndexCount = last.IndexCount + count };
        else
            _parts.Add(new(texture, shader, clip, _indices.Count, count) { Shape = shape });
    }
}
