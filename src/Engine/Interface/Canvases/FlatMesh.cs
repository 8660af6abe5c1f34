using System.Runtime.InteropServices;

namespace Engine;

public readonly record struct FlatVertex(Vector2 Position, Vector2 Uv, Color Color);

/// <summary>The triangles of one part of the interface, seen from the pivot of its rectangle.</summary>
public sealed class FlatMesh
{
    readonly List<FlatVertex> _vertices = [];
    readonly List<int> _indices = [];
    readonly List<Run> _runs = [];

    internal ReadOnlySpan<FlatVertex> Vertices => CollectionsMarshal.AsSpan(_vertices);
    internal ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(_indices);
    internal ReadOnlySpan<Run> Runs => CollectionsMarshal.AsSpan(_runs);

    public void Clear()
    {
        _vertices.Clear();
        _indices.Clear();
        _runs.Clear();
    }

    /// <summary>What follows shows this texture.</summary>
    public void Use(Texture? texture)
    {
        if (_runs.Count == 0 || _runs[^1].Texture != texture)
            _runs.Add(new(texture, _vertices.Count, _indices.Count));
    }

    /// <summary>An upright rectangle; the texture's coordinates count from its upper left corner.</summary>
    public void AddRect(Rect place, Rect uv, Color color) => AddQuad(
        new(place.Min, new(uv.X, uv.Y + uv.Height), color), new(new(place.X, place.Max.Y), uv.Min, color),
        new(place.Max, new(uv.X + uv.Width, uv.Y), color), new(new(place.Max.X, place.Y), uv.Max, color));

    /// <summary>Four corners, clockwise.</summary>
    public void AddQuad(FlatVertex a, FlatVertex b, FlatVertex c, FlatVertex d)
    {
        var first = _vertices.Count;
        _vertices.Add(a);
        _vertices.Add(b);
        _vertices.Add(c);
        _vertices.Add(d);
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first, first + 2, first + 3);
    }

    /// <summary>Adds a corner for <see cref="AddTriangle"/> and tells its number.</summary>
    public int AddVertex(Vector2 position, Vector2 uv, Color color)
    {
        _vertices.Add(new(position, uv, color));
        return _vertices.Count - 1;
    }

    public void AddTriangle(int a, int b, int c)
    {
        _indices.Add(a);
        _indices.Add(b);
        _indices.Add(c);
    }

    internal readonly record struct Run(Texture? Texture, int FirstVertex, int FirstIndex);
}
