/*
 * Keeps one mesh's corners and indices in graphics buffers and draws ranges of them. Filling picks
 * indexed or corner-by-corner storage from the corner count, makes new buffers when the present
 * ones are missing or too small, then uploads; drawing follows the storage chosen last. Nothing is
 * allocated on the card before the first fill, and until then drawing does nothing.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Window.Drawing;

/// <summary>
/// Corners and indices on the graphics card. The room grows in doubles and is filled anew in place.
/// Indices have 16 bits there; larger surfaces are stored corner by corner instead.
/// </summary>
sealed unsafe class TriangleBuffer : IDisposable
{
    readonly (int Count, int Type)[] _attributes;
    readonly int _stride;
    uint _array;
    uint _corners;
    uint _indices;
    /// <summary>
    /// In bytes, while the index room counts indices.
    /// </summary>
    int _cornerRoom;
    int _indexRoom;
    bool _isIndexed;

    public TriangleBuffer((int Count, int Type)[] attributes)
    {
        _attributes = attributes;
        foreach (var (count, type) in attributes)
            _stride += count * SizeOf(type);
    }

    /// <summary>Fills it with a triangle that covers nothing.</summary>
    public TriangleBuffer Empty()
    {
        Fill(new byte[3 * _stride], 3, [0, 1, 2]);
        return this;
    }

    public void Fill(ReadOnlySpan<byte> corners, int count, ReadOnlySpan<int> indices)
    {
        // 65,536 corners still fit, as their highest index is 65,535. One more, and each index
        // gets a full copy of its corner, so the room needed follows the indices.
        _isIndexed = count <= ushort.MaxValue + 1;
        var size = _isIndexed ? corners.Length : indices.Length * _stride;
        if (_array == 0 || size > _cornerRoom || indices.Length > _indexRoom)
            MakeRoom(size, indices.Length);
        if (_isIndexed)
        {
            fixed (byte* data = corners)
                Rlgl.UpdateVertexBuffer(_corners, data, corners.Length, 0);
            FillIndices(indices);
        }
        else
        {
            FillUnindexed(corners, indices);
        }
    }

    /// <summary>
    /// The range counts indices in both cases: unindexed corners lie in index order, so the same
    /// numbers fit.
    /// </summary>
    public void Draw(int first, int count)
    {
        if (count == 0 || _array == 0)
            return;
        Rlgl.EnableVertexArray(_array);
        if (_isIndexed)
            Rlgl.DrawVertexArrayElements(first, count, null);
        else
            Rlgl.DrawVertexArray(first, count);
    }

    public void Dispose()
    {
        if (_array == 0)
            return;
        Rlgl.UnloadVertexArray(_array);
        Rlgl.UnloadVertexBuffer(_corners);
        Rlgl.UnloadVertexBuffer(_indices);
        _array = 0;
    }

    void MakeRoom(int size, int indexCount)
    {
        // What is filled once gets exactly its room; what grew before will grow again.
        var isGrowing = _array != 0;
        // Sets the array to zero, so growth has to be noted before.
        Dispose();
        // With room for 300 bytes, a need of 400 makes 800.
        _cornerRoom = isGrowing ? Math.Max(size, _cornerRoom) * 2 : size;
        _indexRoom = isGrowing ? Math.Max(indexCount, _indexRoom) * 2 : indexCount;
        _array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_array);
        _corners = Rlgl.LoadVertexBuffer(null, _cornerRoom, true);
        var offset = 0;
        for (var i = 0; i < _attributes.Length; i++)
        {
            var (count, type) = _attributes[i];
            // Bytes reach the shader scaled, 255 as 1. Three floats and then four bytes give a
            // stride of 16 and offsets 0 and 12.
            Rlgl.SetVertexAttribute((uint)i, count, type, type == Rlgl.UNSIGNED_BYTE, _stride, offset);
            Rlgl.EnableVertexAttribute((uint)i);
            offset += count * SizeOf(type);
        }
        _indices = Rlgl.LoadVertexBufferElement(null, _indexRoom * sizeof(ushort), true);
    }

    void FillIndices(ReadOnlySpan<int> indices)
    {
        var small = (ushort*)NativeMemory.Alloc((nuint)indices.Length, sizeof(ushort));
        for (var i = 0; i < indices.Length; i++)
            small[i] = (ushort)indices[i];
        // The index buffer's binding belongs to the enabled vertex array; without this, the upload
        // would change that of another.
        Rlgl.EnableVertexArray(_array);
        Rlgl.UpdateVertexBufferElements(_indices, small, indices.Length * sizeof(ushort), 0);
        NativeMemory.Free(small);
    }

    void FillUnindexed(ReadOnlySpan<byte> corners, ReadOnlySpan<int> indices)
    {
        var all = (byte*)NativeMemory.Alloc((nuint)indices.Length, (nuint)_stride);
        for (var i = 0; i < indices.Length; i++)
            corners.Slice(indices[i] * _stride, _stride).CopyTo(new(all + (long)i * _stride, _stride));
        Rlgl.UpdateVertexBuffer(_corners, all, indices.Length * _stride, 0);
        NativeMemory.Free(all);
    }

    /// <summary>
    /// Any type but float counts as one byte.
    /// </summary>
    static int SizeOf(int type) => type == Rlgl.FLOAT ? sizeof(float) : sizeof(byte);
}
