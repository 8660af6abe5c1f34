/*
 * Checks how textures answer for single pixels, inside and beyond their edges, and how a packed
 * picture is read and resized without a window. The first test uses a flag of three coloured rows,
 * the second a painted coin.
 */
using Content.Painting;

namespace Tests;

public class TextureTests
{
    // Red over green over blue, two pixels wide.
    static readonly byte[] s_flag = [255, 0, 0, 255, 255, 0, 0, 255, 0, 255, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 0, 0, 255, 255];

    [Theory]
    [InlineData(false, 0, 0, "#00F")]
    [InlineData(false, 1, 2, "#F00")]
    [InlineData(false, -5, 3, "#F00")]
    [InlineData(false, 2, -1, "#00F")]
    [InlineData(true, 5, 3, "#00F")]
    [InlineData(true, -4, -2, "#0F0")]
    public void Pixels_count_from_the_lower_left_and_go_on_beyond_the_edges(bool repeats, int x, int y, string color)
    {
        var texture = Texture.FromPixels("flag", 2, 3, s_flag);
        // Without repeating, (-5, 3) is held at the edge pixel (0, 2), red. With it, (-4, -2)
        // wraps to (0, 1), green, so negative remainders have to be brought back into range.
        texture._repeats = repeats;

        Assert.Equal(Color.Hex(color), texture.GetPixel(x, y));
    }

    [Fact]
    public void A_packed_picture_tells_its_pixels_and_comes_in_other_sizes_without_a_window()
    {
        var coin = Pictures.All["coin"];
        var texture = Texture.FromPng("coin", coin.Width, coin.Height, coin.ToPng());
        var middle = texture.GetPixel(coin.Width / 2, coin.Height / 2);

        var small = texture.Resized(16, 0);

        // A height of 0 still gives one row, so there are 16 * 1 pixels of 4 bytes.
        Assert.Equal((16, 1, 64), (small.Width, small.Height, small.Pixels!.Length));
        // The coin is opaque in its middle and leaves the corner of the picture clear.
        Assert.Equal((1f, 0f), (middle.A, texture.GetPixel(0, 0).A));
        Assert.True(middle.R > middle.B);
        Assert.False(Texture.Target("view", 8, 8).IsReadable);
        Assert.Throws<InvalidOperationException>(() => Texture.Target("view", 8, 8).GetPixel(0, 0));
    }
}
