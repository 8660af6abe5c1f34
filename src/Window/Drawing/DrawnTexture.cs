using System.Buffers;
using Raylib_cs;
using SkiaSharp;

namespace Window.Drawing;

/// <summary>A texture on the graphics card. Its colours are multiplied by their alpha, which keeps soft edges free of dark seams.</summary>
sealed unsafe class DrawnTexture : IDisposable
{
    readonly GraphicsMemory _memory;
    int _revision = -1;
    (int Width, int Height) _size;

    DrawnTexture(GraphicsMemory memory) => _memory = memory;

    public uint Id { get; private set; }

    /// <summary>Unpacks a picture beside the frames: the one in which it is first seen would stand still for that long.</summary>
    public static void Unpack(Texture texture)
    {
        if (texture.Png.Length == 0)
            return;
        var unpacked = new Lazy<SKBitmap?>(() => Unpack(texture.Png));
        texture.Upload = unpacked;
        Task.Run(() => unpacked.Value);
    }

    public static DrawnTexture Of(Texture texture, GraphicsMemory memory, out bool isNew)
    {
        var unpacked = texture.Upload as Lazy<SKBitmap?>;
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

    void Load(Texture texture, Lazy<SKBitmap?>? unpacked)
    {
        _revision = texture.Revision;
        var changes = texture.Changes;
        texture.Changes = default;
        if (texture.Pixels is { } pixels)
        {
            if (TryMakeRoom(texture.Width, texture.Height, texture.Repeats))
                changes = new(0, 0, texture.Width, texture.Height);
            Put(pixels, (int)changes.X, (int)changes.Y, (int)changes.Width, (int)changes.Height);
        }
        else
        {
            using var picture = unpacked == null ? Unpack(texture.Png) : unpacked.Value;
            if (picture == null)
            {
                Journal.Error($"The picture of texture '{texture.Name}' can't be read.");
                return;
            }
            TryMakeRoom(picture.Width, picture.Height, texture.Repeats);
            Rlgl.UpdateTexture(Id, 0, 0, picture.Width, picture.Height, PixelFormat.UncompressedR8G8B8A8, (void*)picture.GetPixels());
        }
        int mipmaps;
        Rlgl.GenTextureMipmaps(Id, _size.Width, _size.Height, PixelFormat.UncompressedR8G8B8A8, &mipmaps);
    }

    static SKBitmap? Unpack(byte[] png)
    {
        using var data = SKData.CreateCopy(png);
        using var codec = SKCodec.Create(data);
        return codec == null ? null : SKBitmap.Decode(codec, new(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
    }

    /// <summary>False when there is room of this size already, with the pixels of before in it.</summary>
    bool TryMakeRoom(int width, int height, bool repeats)
    {
        if (Id != 0 && _size == (width, height))
            return false;
        if (Id != 0)
            Rlgl.UnloadTexture(Id);
        Id = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        _size = (width, height);
        var wrap = repeats ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_WRAP_T, wrap);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
        return true;
    }

    // Only the part that changed: a new letter or two shouldn't cost as much as all of them.
    void Put(byte[] pixels, int x, int y, int width, int height)
    {
        var part = ArrayPool<byte>.Shared.Rent(width * height * 4);
        for (var row = 0; row < height; row++)
        {
            var source = pixels.AsSpan(((y + row) * _size.Width + x) * 4, width * 4);
            var target = part.AsSpan(row * width * 4, width * 4);
            for (var i = 0; i < source.Length; i += 4)
            {
                var alpha = source[i + 3];
                target[i] = (byte)(source[i] * alpha / 255);
                target[i + 1] = (byte)(source[i + 1] * alpha / 255);
                target[i + 2] = (byte)(source[i + 2] * alpha / 255);
                target[i + 3] = alpha;
            }
        }
        fixed (byte* data = part)
            Rlgl.UpdateTexture(Id, x, y, width, height, PixelFormat.UncompressedR8G8B8A8, data);
        ArrayPool<byte>.Shared.Return(part);
    }
}
