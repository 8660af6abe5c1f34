using System.Buffers;
using System.Diagnostics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Window.Drawing;

/// <summary>A texture on the graphics card. Its colours are multiplied by their alpha.</summary>
sealed unsafe class DrawnTexture : IDisposable
{
    const int BandLength = 256 * 1024;
    const uint EverySecondChannel = 0x00FF00FF;
    const uint Half = 0x00800080;

    readonly GraphicsMemory _memory;
    int _revision = -1;
    (int Width, int Height) _size;

    DrawnTexture(GraphicsMemory memory) => _memory = memory;

    public uint Id { get; private set; }

    /// <summary>Unpacks a picture beside the frames: the one in which it is first seen would stand still for that long.</summary>
    /// <param name="done">Is called on the worker.</param>
    public static void Unpack(Texture texture, Action<Texture> done)
    {
        if (texture.Png.Length == 0)
            return;
        var unpacked = new Lazy<UnpackedPicture?>(() => UnpackedPicture.From(texture));
        texture.Upload = unpacked;
        Task.Run(() =>
        {
            _ = unpacked.Value;
            done(texture);
        });
    }

    /// <summary>Another number as soon as its pixels change. What cameras draw is new in every frame.</summary>
    public static long Fingerprint(Texture? texture) =>
        texture == null ? 0 : texture.IsTarget ? Stopwatch.GetTimestamp() : (long)texture.Id << 32 | (uint)texture.Revision;

    public static DrawnTexture Of(Texture texture, GraphicsMemory memory, out bool isNew)
    {
        var unpacked = texture.Upload as Lazy<UnpackedPicture?>;
        if (texture.Upload is not DrawnTexture drawn || drawn._memory != memory)
        {
            drawn = new(memory);
            texture.Upload = drawn;
            memory.Keep(texture, drawn);
        }
        isNew = drawn._revision != texture.Revision;
        if (isNew)
            drawn.Load(texture, unpacked);
        return drawn;
    }

    public void Dispose()
    {
        if (Id != 0)
            Rlgl.UnloadTexture(Id);
        Id = 0;
        _revision = -1;
    }

    void Load(Texture texture, Lazy<UnpackedPicture?>? unpacked)
    {
        _revision = texture.Revision;
        var changes = texture.Changes;
        texture.Changes = default;
        if (texture.Pixels is { } pixels)
        {
            LoadPixels(texture, pixels, changes);
            return;
        }
        using var picture = unpacked == null ? UnpackedPicture.From(texture) : unpacked.Value;
        if (picture == null)
            Journal.Error($"The picture of texture '{texture.Name}' can't be read.");
        else
            MakeRoom(picture.Width, picture.Height, texture, picture.Pixels, picture.Levels);
    }

    void LoadPixels(Texture texture, byte[] pixels, Rect changes)
    {
        if (Id == 0 || _size != (texture.Width, texture.Height))
        {
            MakeRoom(texture.Width, texture.Height, texture, pixels: null, levels: 1);
            changes = new(0, 0, texture.Width, texture.Height);
        }
        Put(pixels, (int)changes.X, (int)changes.Y, (int)changes.Width, (int)changes.Height);
        if (texture.IsShownInItsSize)
            return;
        int levels;
        Rlgl.GenTextureMipmaps(Id, _size.Width, _size.Height, PixelFormat.UncompressedR8G8B8A8, &levels);
    }

    void MakeRoom(int width, int height, Texture texture, void* pixels, int levels)
    {
        if (Id != 0)
            Rlgl.UnloadTexture(Id);
        // The library names smaller levels only after the first: a driver in software would keep that one twice until it's drawn.
        var isFilledAlone = levels == 1;
        Id = isFilledAlone
            ? Rlgl.LoadTexture(pixels, width, height, PixelFormat.UncompressedR8G8B8A8, levels)
            : Rlgl.LoadTexture(null, 1, 1, PixelFormat.UncompressedR8G8B8A8, 1);
        _size = (width, height);
        var wrap = texture.Repeats ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_WRAP_T, wrap);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_MIN_FILTER, texture.IsShownInItsSize ? Rlgl.TEXTURE_FILTER_LINEAR : Rlgl.TEXTURE_FILTER_MIP_LINEAR);
        if (!isFilledAlone)
            GraphicsDriver.Fill(Id, width, height, pixels, levels);
    }

    // Only the part that changed: a new letter or two shouldn't cost as much as all of them.
    void Put(byte[] pixels, int x, int y, int width, int height)
    {
        // In bands: fresh memory for a whole page would take longer than its pixels.
        var rows = Math.Clamp(BandLength / (width * 4), 1, height);
        var band = ArrayPool<byte>.Shared.Rent(rows * width * 4);
        for (var top = y; top < y + height; top += rows)
        {
            var count = Math.Min(rows, y + height - top);
            for (var row = 0; row < count; row++)
                MultiplyByAlpha(pixels.AsSpan(((top + row) * _size.Width + x) * 4, width * 4), band.AsSpan(row * width * 4, width * 4));
            fixed (byte* data = band)
                Rlgl.UpdateTexture(Id, x, top, width, count, PixelFormat.UncompressedR8G8B8A8, data);
        }
        ArrayPool<byte>.Shared.Return(band);
    }

    static void MultiplyByAlpha(ReadOnlySpan<byte> source, Span<byte> target)
    {
        if (!source.ContainsAnyExcept((byte)0))
        {
            target.Clear();
            return;
        }
        var from = MemoryMarshal.Cast<byte, uint>(source);
        var to = MemoryMarshal.Cast<byte, uint>(target);
        for (var i = 0; i < from.Length; i++)
        {
            var alpha = from[i] >> 24;
            // Two channels at a time; the product is divided by 255, rounded.
            var even = (from[i] & EverySecondChannel) * alpha + Half;
            var odd = (from[i] >> 8 & EverySecondChannel | 0x00FF0000) * alpha + Half;
            to[i] = (even + (even >> 8 & EverySecondChannel)) >> 8 & EverySecondChannel | odd + (odd >> 8 & EverySecondChannel) & ~EverySecondChannel;
        }
    }
}
