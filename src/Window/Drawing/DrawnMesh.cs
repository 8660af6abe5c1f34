/*
 * Weaves a mesh's separate arrays into one buffer on the graphics card and draws ranges of it. Of
 * reloads the buffer when the revisions differ; Draw reads the ranges from the mesh itself, so Of
 * must have seen its latest change.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Window.Drawing;

/// <summary>A mesh on the graphics card, with all its parts in one buffer.</summary>
sealed unsafe class DrawnMesh : IDisposable
{
    readonly GraphicsMemory _memory;
    readonly TriangleBuffer _buffer = MakeBuffer();
    int _revision = -1;

    DrawnMesh(GraphicsMemory memory) => _memory = memory;

    /// <summary>
    /// Must match Corner field by field: 12 + 12 + 8 + 4 = 36 bytes.
    /// </summary>
    public static TriangleBuffer MakeBuffer() => new([(3, Rlgl.FLOAT), (3, Rlgl.FLOAT), (2, Rlgl.FLOAT), (4, Rlgl.UNSIGNED_BYTE)]);

    public static DrawnMesh Of(Mesh mesh, GraphicsMemory memory)
    {
        if (mesh.Upload is not DrawnMesh drawn || drawn._memory != memory)
        {
            drawn = new(memory);
            mesh.Upload = drawn;
            memory.Keep(mesh, drawn);
        }
        if (drawn._revision != mesh.Revision)
            drawn.Load(mesh);
        return drawn;
    }

    /// <summary>Draws one part, or the whole mesh for part -1.</summary>
    public void Draw(Mesh mesh, int part)
    {
        if (part < 0 || mesh.PartCount == 1)
        {
            _buffer.Draw(0, mesh.Triangles.Length);
            return;
        }
        // A part ends where the next begins, the last one with the indices: starts 0 and 30 of 90
        // give part 1 60 indices from 30.
        var start = mesh._partStarts[part];
        var end = part + 1 < mesh.PartCount ? mesh._partStarts[part + 1] : mesh.Triangles.Length;
        _buffer.Draw(start, end - start);
    }

    public void Dispose()
    {
        _buffer.Dispose();
        _revision = -1;
    }

    void Load(Mesh mesh)
    {
        _revision = mesh.Revision;
        var count = mesh.Vertices.Length;
        var corners = (Corner*)NativeMemory.Alloc((nuint)count, (nuint)sizeof(Corner));
        // Shorter arrays are filled up: normals point upwards, texture coordinates are zero,
        // colours are opaque white.
        for (var i = 0; i < count; i++)
            corners[i] = new(
                mesh.Vertices[i],
                i < mesh.Normals.Length ? mesh.Normals[i] : Vector3.UnitY,
                i < mesh.Uvs.Length ? mesh.Uvs[i] : default,
                i < mesh.Colors.Length ? Pack(mesh.Colors[i]) : uint.MaxValue);
        _buffer.Fill(new(corners, count * sizeof(Corner)), count, mesh.Triangles);
        NativeMemory.Free(corners);
    }

    /// <summary>
    /// Red takes the lowest byte, so on a little-endian machine the bytes lie as R, G, B, A.
    /// </summary>
    static uint Pack(Color color) =>
        Channel(color.R) | Channel(color.G) << 8 | Channel(color.B) << 16 | Channel(color.A) << 24;

    /// <summary>
    /// The clamp keeps a channel out of its neighbour's bits; adding a half rounds, so 0.5 gives
    /// 128.
    /// </summary>
    static uint Channel(float value) => (uint)(Math.Clamp(value, 0f, 1f) * 255f + 0.5f);

    readonly record struct Corner(Vector3 Position, Vector3 Normal, Vector2 Uv, uint Color);
}
