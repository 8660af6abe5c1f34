/*
 * Copies the memory of an array to the stream and back in one go, without a call for each element.
 * Shape.Make chooses it when Fits accepts the element type; other arrays go to ListShape. The
 * bytes have the layout and byte order of the running machine.
 */
using System.Runtime.InteropServices;

namespace Engine.Storage;

/// <summary>Arrays of plain numbers and vectors, stored as one block of bytes.</summary>
sealed class BlockShape(Type element) : Shape
{
    /// <summary>
    /// The element type is known only at run time, so the generic helper is closed over it by
    /// reflection, once per shape.
    /// </summary>
    readonly IBlock _block = (IBlock)Activator.CreateInstance(typeof(Block<>).MakeGenericType(element))!;

    public override bool IsShared => false;

    public static bool Fits(Type element) =>
        element == typeof(byte) || element == typeof(short) || element == typeof(int) || element == typeof(float)
        || element == typeof(Vector2) || element == typeof(Vector3) || element == typeof(Vector4) || element == typeof(Color)
        || element == typeof(Matrix4x4) || element == typeof(BoneWeights);

    public override void Write(StoreWriter writer, object? value)
    {
        // 0 stands for null and 1 for an empty array; three elements are stored as 4.
        writer.Data.Write7BitEncodedInt(value == null ? 0 : ((Array)value).Length + 1);
        if (value != null)
            writer.Data.Write(_block.Bytes((Array)value));
    }

    public override object? Read(StoreReader reader)
    {
        var length = reader.Data.Read7BitEncodedInt() - 1;
        if (length < 0)
            return null;
        // Checked before memory is taken, and in long so that the product can't overflow: ten
        // Vector3 need 120 bytes.
        if ((long)length * _block.Size > reader.Data.BaseStream.Length - reader.Data.BaseStream.Position)
            throw new EndOfStreamException("An array is longer than its file.");
        var array = Array.CreateInstance(element, length);
        // The span lies over the array's own memory, so reading into it fills the array.
        reader.Data.BaseStream.ReadExactly(_block.Bytes(array));
        return array;
    }

    public override object? Copy(object? value) => ((Array?)value)?.Clone();

    interface IBlock
    {
        int Size { get; }
        Span<byte> Bytes(Array array);
    }

    sealed class Block<T> : IBlock where T : unmanaged
    {
        public int Size => Marshal.SizeOf<T>();
        public Span<byte> Bytes(Array array) => MemoryMarshal.AsBytes(((T[])array).AsSpan());
    }
}
