/*
 * Keeps a batch's vertices and indices on the graphics card, found again through the batch's
 * Upload. Of comes before Draw: it refills the buffer when the revisions differ, and Draw then
 * only picks a range of indices. GraphicsMemory disposes of the piece.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Window.Drawing;

/// <summary>The triangles of a batch on the graphics card; sent again only after a change.</summary>
sealed class DrawnBatch : IDisposable
{
    readonly GraphicsMemory _memory;
    readonly TriangleBuffer _buffer = MakeBuffer();
    int _revision = -1;

    DrawnBatch(GraphicsMemory memory) => _memory = memory;

    /// <summary>
    /// Nine floats, 36 bytes a vertex; Of sends the batch's vertices as raw bytes, so their layout
    /// must match.
    /// </summary>
    public static TriangleBuffer MakeBuffer() => new([(3, Rlgl.FLOAT), (2, Rlgl.FLOAT), (4, Rlgl.FLOAT)]);

    public static DrawnBatch Of(VertexBatch batch, GraphicsMemory memory)
    {
        if (batch.Upload is not DrawnBatch drawn || drawn._memory != memory)
        {
            drawn = new(memory);
            batch.Upload = drawn;
            memory.Keep(batch, drawn);
        }
        if (drawn._revision == batch.Revision)
            return drawn;
        drawn._revision = batch.Revision;
        drawn._buffer.Fill(MemoryMarshal.AsBytes(batch.Vertices), batch.Vertices.Length, batch.Indices);
        return drawn;
    }

    public void Draw(in BatchPart part) => _buffer.Draw(part.FirstIndex, part.IndexCount);

    public void Dispose()
    {
        _buffer.Dispose();
        _revision = -1;
    }
}
