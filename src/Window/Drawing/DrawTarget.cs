using Raylib_cs;

namespace Window.Drawing;

/// <summary>
/// What cameras draw onto: the window, or a texture. A texture is drawn at twice its size, which smooths its edges,
/// unless the caller wants each pixel just once; and turned over, so that its first row is the top one as in every other texture.
/// </summary>
sealed unsafe class DrawTarget : IDisposable
{
    public const int Fine = 2;

    readonly GraphicsMemory? _memory;
    readonly uint _frame;
    readonly int _scale;

    DrawTarget(int width, int height) => (Width, Height, _scale) = (width, height, 1);

    public DrawTarget(int width, int height, GraphicsMemory? memory, int fineness = Fine)
    {
        (Width, Height, _scale, _memory) = (width, height, fineness, memory);
        _frame = Rlgl.LoadFramebuffer();
        Texture = MakeTexture();
        Rlgl.FramebufferAttach(_frame, Texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Depths = Rlgl.LoadTextureDepth(width * _scale, height * _scale, false);
        Rlgl.FramebufferAttach(_frame, Depths, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
    }

    public int Width { get; }
    public int Height { get; }
    public uint Texture { get; }

    /// <summary>How far away each fine pixel of a texture is.</summary>
    public uint Depths { get; }

    public Rect Area => new(0, 0, Width, Height);
    public bool IsTurnedOver => _frame != 0;

    public static DrawTarget Window(int width, int height) => new(width, height);

    public static DrawTarget Of(Texture texture, GraphicsMemory memory)
    {
        if (texture.Upload is DrawTarget target && target._memory == memory)
            return target;
        target = new(texture.Width, texture.Height, memory);
        texture.Upload = target;
        memory.Keep(texture, target);
        return target;
    }

    /// <summary>Sends what follows here, into this area and not beyond it.</summary>
    public void Open(Rect area)
    {
        if (_frame != 0)
            Rlgl.EnableFramebuffer(_frame);
        else
            Rlgl.DisableFramebuffer();
        var (x, y, width, height) = ToCard(area);
        Rlgl.Viewport(x, y, width, height);
        Clip(area);
    }

    /// <summary>Sends what follows here, onto nothing.</summary>
    public void Clear()
    {
        Open(Area);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>An empty texture that takes all its pixels.</summary>
    public uint MakeTexture()
    {
        var texture = Rlgl.LoadTexture(null, Width * _scale, Height * _scale, PixelFormat.UncompressedR8G8B8A8, 1);
        var filter = _scale == Fine ? Rlgl.TEXTURE_FILTER_LINEAR : Rlgl.TEXTURE_FILTER_NEAREST;
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, filter);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, filter);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        return texture;
    }

    /// <summary>Copies its colours, with their smooth edges, onto a texture made by <see cref="MakeTexture"/>; false where the driver can't.</summary>
    public bool TryCopyTo(uint texture)
    {
        Open(Area);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(texture);
        return GraphicsDriver.TryCopy(Width * _scale, Height * _scale);
    }

    /// <summary>Keeps what follows inside this area.</summary>
    public void Clip(Rect area)
    {
        var (x, y, width, height) = ToCard(area);
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(x, y, width, height);
    }

    /// <summary>The pixels of an area, rows from the top.</summary>
    public byte[] Read(Rect area)
    {
        var (x, y, width, height) = ((int)area.X, (int)area.Y, (int)area.Width, (int)area.Height);
        var result = new byte[width * height * 4];
        var all = IsTurnedOver
            ? (byte*)Rlgl.ReadTexturePixels(Texture, Width * _scale, Height * _scale, PixelFormat.UncompressedR8G8B8A8)
            : Rlgl.ReadScreenPixels(Width, Height);
        for (var row = 0; row < height; row++)
            for (var column = 0; column < width; column++)
                if (x + column is var fromX && fromX >= 0 && fromX < Width && Height - y - height + row is var fromY && fromY >= 0 && fromY < Height)
                    ReadPixel(all, fromX, fromY, result.AsSpan((row * width + column) * 4, 4));
        Raylib.MemFree(all);
        return result;
    }

    public void Dispose()
    {
        if (_frame == 0)
            return;
        Rlgl.UnloadFramebuffer(_frame);
        Rlgl.UnloadTexture(Texture);
    }

    // The mean of the fine pixels, with the alpha taken out of the colours again.
    void ReadPixel(byte* all, int x, int y, Span<byte> result)
    {
        var sum = stackalloc int[4];
        for (var dy = 0; dy < _scale; dy++)
            for (var dx = 0; dx < _scale; dx++)
                for (var channel = 0; channel < 4; channel++)
                    sum[channel] += all[((y * _scale + dy) * Width * _scale + x * _scale + dx) * 4 + channel];
        if (sum[3] == 0)
            return;
        for (var channel = 0; channel < 3; channel++)
            result[channel] = (byte)Math.Min(255, (sum[channel] * 255 + sum[3] / 2) / sum[3]);
        result[3] = (byte)(sum[3] / (_scale * _scale));
    }

    (int X, int Y, int Width, int Height) ToCard(Rect area)
    {
        var y = IsTurnedOver ? Height - area.Y - area.Height : area.Y;
        var (left, low) = (Round(area.X), Round(y));
        return (left, low, Round(area.X + area.Width) - left, Round(y + area.Height) - low);
    }

    int Round(float value) => (int)MathF.Round(value * _scale);
}
