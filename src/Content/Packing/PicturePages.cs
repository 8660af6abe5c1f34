using System.Security.Cryptography;
using System.Text;
using Content.Painting;
using SkiaSharp;

namespace Content;

/// <summary>
/// Gathers the painted pictures on large pages, a group on its own, since the screen draws many pictures of one page at a stroke.
/// Big and repeating ones have a page to themselves.
/// </summary>
internal static class PicturePages
{
    // Four icons by four. A page reaches the graphics card within one frame, which should stay short.
    const int PageSize = 1056;
    const int LargestShared = 700;

    // The rim repeats a picture's edge, so that its neighbours don't shine through when it is drawn smaller or between pixels.
    const int Rim = 3;

    public static void Fill(BundleDraft draft, string workshop)
    {
        var pages = Pictures.All.Values.Where(IsAlone).Select(artwork => new Page([new(artwork, 0, 0)], artwork.Width, artwork.Height))
            .Concat(Pictures.Groups.SelectMany(group => Arrange(group.Where(artwork => !IsAlone(artwork)))))
            .ToArray();
        var textures = pages.AsParallel().AsOrdered().Select(page => ToTexture(page, workshop)).ToArray();
        for (var i = 0; i < pages.Length; i++)
            foreach (var (artwork, x, y) in pages[i].Pictures)
                draft.Add(artwork.Name, new Sprite
                {
                    _texture = textures[i],
                    _area = new(x, y, artwork.Width, artwork.Height),
                    _border = artwork.Border,
                    _pixelsPerUnit = artwork.PixelsPerUnit,
                });
        foreach (var old in Directory.GetFiles(workshop, "page-*.png"))
            if (Shelf.IsOld(old))
                File.Delete(old);
    }

    static bool IsAlone(Artwork artwork) => artwork.Repeats || Math.Max(artwork.Width, artwork.Height) > LargestShared;

    // In rows of falling height: little is lost, and the order doesn't depend on anything but the pictures.
    static List<Page> Arrange(IEnumerable<Artwork> artworks)
    {
        var pages = new List<Page>();
        var (x, y, row) = (0, 0, 0);
        foreach (var artwork in artworks.OrderByDescending(artwork => artwork.Height).ThenBy(artwork => artwork.Name, StringComparer.Ordinal))
        {
            var (width, height) = (artwork.Width + 2 * Rim, artwork.Height + 2 * Rim);
            if (x + width > PageSize)
                (x, y, row) = (0, y + row, 0);
            if (pages.Count == 0 || y + height > PageSize)
            {
                pages.Add(new([], PageSize, 0));
                (x, y, row) = (0, 0, 0);
            }
            pages[^1].Pictures.Add(new(artwork, x + Rim, y + Rim));
            (x, row) = (x + width, Math.Max(row, height));
            pages[^1] = pages[^1] with { Height = y + row };
        }
        return pages;
    }

    static Texture ToTexture(Page page, string workshop)
    {
        var kept = Path.Combine(workshop, $"page-{page.Fingerprint()}.png");
        Package.Place(kept, () => Paint(page));
        var first = page.Pictures[0].Artwork;
        var texture = Texture.FromPng($"page-{first.Name}", page.Width, page.Height, File.ReadAllBytes(kept), first.Repeats);
        // The backgrounds, which are the largest pictures and fill the screen.
        texture._isShownInItsSize = IsAlone(first) && !first.Repeats;
        return texture;
    }

    static byte[] Paint(Page page)
    {
        using var surface = SKSurface.Create(new SKImageInfo(page.Width, page.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        foreach (var (artwork, x, y) in page.Pictures)
        {
            using var image = artwork.Paint();
            using var stretched = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, SKMatrix.CreateTranslation(x, y));
            using var paint = new SKPaint { Shader = stretched };
            surface.Canvas.DrawRect(x - Rim, y - Rim, artwork.Width + 2 * Rim, artwork.Height + 2 * Rim, paint);
        }
        using var whole = surface.PeekPixels();
        using var png = whole.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub | SKPngEncoderFilterFlags.Up, 6));
        return png!.ToArray();
    }

    sealed record Page(List<Placed> Pictures, int Width, int Height)
    {
        /// <summary>Changes with every mark on the page.</summary>
        public string Fingerprint()
        {
            var marks = string.Join(' ', Pictures.Select(placed => $"{placed.Artwork.Fingerprint()} {placed.X} {placed.Y}"));
            return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"{Width} {Height} {marks}")), 0, 8);
        }
    }

    readonly record struct Placed(Artwork Artwork, int X, int Y);
}
