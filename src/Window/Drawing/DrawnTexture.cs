using System.Buffers;
using Raylib_cs;
using Image = Raylib_cs.Image;

namespace Window.Drawing;

/// <summary>A texture on the graphics card. Its colours are multiplied by their alpha, which keeps soft edges free of dark seams.</summary>
sealed unsafe class DrawnTexture : IDisposable
{
    readonly GraphicsMemory _memory;
    int _revision = -1;
    (int Width, int Height) _size;

    DrawnTexture(GraphicsMemory memory) => _memory = memory;

    public uint Id { get; private set; }

    public static DrawnTexture Of(Texture texture, GraphicsMemory memory, out bool isNew)
    {
        if (texture.Upload is not DrawnTexture drawn || drawn._memory != memory)
        {
            drawn = new(memory);
            texture.Upload = drawn;
            memory.Keep(texture, drawn);
        }
        isNew = drawn._revision != texture.Revision;
        if (isNew)
            drawn.Load(texture);
        return drawn;
    }

    public void Dispose()
    {
        if (Id != 0)
            Rlgl.UnloadTexture(Id);
        Id = 0;
        _revision = -1;
    }

    void Load(Texture texture)
    {
        _revision = texture.Revision;
        var changes = texture.Changes;
        texture.Changes = default;
        if (texture.Pixels != null && Id != 0 && _size == (texture.Width, texture.Height) && changes.Size != new Vector2(texture.Width, texture.Height))
        {
            PutPart(texture.Pixels, (int)changes.X, (int)changes.Y, (int)changes.Width, (int)changes.Height);
            return;
        }
        var image = texture.Pixels is { } pixels ? FromPixels(texture, pixels) : FromPng(texture);
        if (image.Data == null)
        {
            Journal.Error($"The picture of texture '{texture.Name}' can't be read.");
            return;
        }
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8A8);
        Raylib.ImageAlphaPremultiply(ref image);
        Put(image, texture.Repeats);
        Raylib.UnloadImage(image);
    }

    void Put(Image image, bool repeats)
    {
        if (Id != 0 && _size == (image.Width, image.Height))
        {
            Rlgl.UpdateTexture(Id, 0, 0, image.Width, image.Height, image.Format, image.Data);
        }
        else
        {
            if (Id != 0)
                Rlgl.UnloadTexture(Id);
            Id = Rlgl.LoadTexture(image.Data, image.Width, image.Height, image.Format, 1);
            _size = (image.Width, image.Height);
        }
        MakeMipmaps();
        var wrap = repeats ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_WRAP_T, wrap);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
    }

    // A new letter or two shouldn't cost as much as all of them.
    void PutPart(byte[] pixels, int x, int y, int width, int height)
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
        MakeMipmaps();
    }

    void MakeMipmaps()
    {
        int mipmaps;
        Rlgl.GenTextureMipmaps(Id, _size.Width, _size.Height, PixelFormat.UncompressedR8G8B8A8, &mipmaps);
    }

    static Image FromPixels(Texture texture, byte[] pixels)
    {
        fixed (byte* data = pixels)
        {
            var borrowed = new Image
            {
                Data = data, Width = texture.Width, Height = texture.Height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8,
            };
            return Raylib.ImageCopy(borrowed);
        }
    }

    static Image FromPng(Texture texture) => texture.Png.Length == 0 ? default : Raylib.LoadImageFromMemory(".png", texture.Png);
}
