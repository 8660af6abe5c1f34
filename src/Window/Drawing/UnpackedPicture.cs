using SkiaSharp;

namespace Window.Drawing;

/// <summary>
/// The pixels of a packed picture with all their halvings, as far as it's ever shown smaller, one after the other as the card takes them.
/// Colours are multiplied by their alpha, which keeps soft edges free of dark seams.
/// </summary>
sealed unsafe class UnpackedPicture : IDisposable
{
    const uint EverySecondChannel = 0x00FF00FF;
    const uint Half = 0x00020002;

    readonly SKData _pixels;

    UnpackedPicture(int width, int height, bool isHalved)
    {
        (Width, Height) = (width, height);
        var count = 0L;
        for (Levels = 1; ; Levels++)
        {
            count += (long)width * height;
            if (!isHalved || width == 1 && height == 1)
                break;
            (width, height) = Halve(width, height);
        }
        _pixels = SKData.Create(count * sizeof(uint));
    }

    public int Width { get; }
    public int Height { get; }
    public int Levels { get; }
    public void* Pixels => (void*)_pixels.Data;

    /// <summary>Null for what is no picture.</summary>
    public static UnpackedPicture? From(Texture texture)
    {
        using var data = SKData.CreateCopy(texture.Png);
        using var codec = SKCodec.Create(data);
        if (codec == null)
            return null;
        var form = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var picture = new UnpackedPicture(form.Width, form.Height, isHalved: !texture.IsShownInItsSize);
        if (codec.GetPixels(form, picture._pixels.Data) is SKCodecResult.Success or SKCodecResult.IncompleteInput)
        {
            picture.FillLevels();
            return picture;
        }
        picture.Dispose();
        return null;
    }

    public void Dispose() => _pixels.Dispose();

    static (int Width, int Height) Halve(int width, int height) => (Math.Max(1, width / 2), Math.Max(1, height / 2));

    void FillLevels()
    {
        var (width, height) = (Width, Height);
        var large = (uint*)Pixels;
        for (var level = 1; level < Levels; level++)
        {
            var small = large + (long)width * height;
            var (right, below) = (width > 1 ? 1 : 0, height > 1 ? width : 0);
            var (smallWidth, smallHeight) = Halve(width, height);
            for (var y = 0; y < smallHeight; y++)
            {
                var from = large + (long)y * 2 * width;
                var to = small + (long)y * smallWidth;
                for (var x = 0; x < smallWidth; x++, from += 2)
                    to[x] = Mean(from[0], from[right], from[below], from[below + right]);
            }
            large = small;
            (width, height) = (smallWidth, smallHeight);
        }
    }

    // Two channels at a time, with room between them for their sums.
    static uint Mean(uint a, uint b, uint c, uint d)
    {
        var even = (a & EverySecondChannel) + (b & EverySecondChannel) + (c & EverySecondChannel) + (d & EverySecondChannel) + Half;
        var odd = (a >> 8 & EverySecondChannel) + (b >> 8 & EverySecondChannel) + (c >> 8 & EverySecondChannel) + (d >> 8 & EverySecondChannel) + Half;
        return even >> 2 & EverySecondChannel | (odd >> 2 & EverySecondChannel) << 8;
    }
}
