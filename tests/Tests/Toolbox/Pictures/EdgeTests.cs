/*
 * Checks how pixels become shapes and colours: the outline that SpriteEdgeDetector walks, the
 * corner markers that AdvancePathsCreator sets, and the colour that PixelCatcher reads. Shapes are
 * written as text, and Picture turns them into sprites whose pixels fall on whole units, so
 * expected points can be read off the rows. Each test opens its own app before it makes scene
 * objects, and closes it at the end.
 */
using Toolbox;

namespace Tests;

public class EdgeTests
{
    // Seen from above: the last row is the lowest. One pixel is one unit, and the pivot the lower left corner.
    [Theory]
    [InlineData("....|....", "")]
    [InlineData("....|..#.", "20")]
    [InlineData("....|####|####|####|####", "00 10 20 30 31 32 33 23 13 03 02 01")]
    [InlineData("###|###|###", "00 10 20 21 22 12 02 01")]
    [InlineData("...#|...#|.###", "10 20 30 31 32")]
    // Both arms start at the head.
    [InlineData("..#|.#.|#..|.#.", "01 10 01 12 23 12")]
    public void The_outline_goes_once_around_the_shape(string rows, string expected)
    {
        using var app = TestApp.New();
        var path = new List<Vector3>();
        new SceneObject("star").Add<SpriteEdgeDetector>().DetectTexture(Picture(rows), 0, path);
        // A point becomes two digits, x and then y, so "20" is column 2 of the lowest row. This is
        // only readable while coordinates stay below 10.
        Assert.Equal(expected, string.Join(' ', path.Select(point => $"{point.X:0}{point.Y:0}")));
    }

    [Fact]
    public void An_outline_is_smoothed_and_stands_where_its_object_does()
    {
        using var app = TestApp.New();
        var star = new SceneObject("star");
        star.Add<SpriteRenderer>(r => r._sprite = Picture("....|####|####|####|####"));
        var detector = star.Add<SpriteEdgeDetector>();
        detector.SmoothCount = 1;
        detector.Detect();
        star.Transform.Position = new(0, 0, 5);
        // The block has 12 outline points, and one smoothing pass leaves 6. The first lies midway
        // between 00 and 10, at (0.5, 0). The object moves after Detect, so the z of 5 shows that
        // world points are worked out when they are asked for.
        Assert.Equal((6, new(0.5f, 0, 0), new(0.5f, 0, 5)),
            (detector.GetEdgePoints(false).Count, detector.GetEdgePoints(false)[0], detector.GetEdgePoints(true)[0]));
        detector.SmoothCount = 2;
        // Detection starts from the picture again: two passes take 12 points to 6 and then to 3.
        detector.Detect();
        Assert.Equal(3, detector.GetEdgePoints(false).Count);

        // Half clear pixels are gone with a cutoff of 1.
        star.Get<SpriteRenderer>()!.Sprite = Picture("+#");
        (detector.AlphaCutoff, detector.SmoothCount) = (2f, -1);
        detector.Detect();
        Assert.Equal([new(1, 0, 0)], detector.GetEdgePoints(false));

        star.Get<SpriteRenderer>()!.Sprite = Sprite.Of(Texture.Target("screen", 4, 4));
        Assert.Contains("does not allow read/write", Assert.Throws<InvalidOperationException>(detector.Detect).Message);
        star.Get<SpriteRenderer>()!.DestroyNow();
        Assert.Contains("no SpriteRenderer component on \"star\".", Assert.Throws<InvalidOperationException>(detector.Detect).Message);
        // The failed detections left the last outline in place, with its one point.
        Assert.Single(detector.GetEdgePoints(false));
    }

    [Fact]
    public void Each_outline_of_a_sprite_gets_markers_on_its_corners()
    {
        using var app = TestApp.New();
        var sign = new SceneObject("sign");
        sign.Transform.Position = new(10, 0, 1);
        sign.Add<SpriteRenderer>(r => r._sprite = Picture("#####|#...#|#...#|#####|.....|.#..."));
        sign.Add<AdvancePathsCreator>().CreatePaths();
        var shapes = sign.Transform.Children.Select(shape => (shape.Name, Corners(shape))).ToArray();
        Assert.Equal(["shape0", "shape1", "shape2"], shapes.Select(shape => shape.Name));
        // Corners are counted here, not pixels: the lone pixel in column 1 of the lowest row gives
        // 10 11 20 21. The frame gives one shape for its outside and one for its hole. They are
        // sorted because the order of the shapes isn't fixed here.
        Assert.Equal(["02 06 52 56", "10 11 20 21", "13 15 43 45"], shapes.Select(shape => shape.Item2).Order());
        var ball = sign.Find("shape2/3")!;
        Assert.Equal((0.02f, Vector3.One), (ball.Transform.LocalScale.X, ball.Get<MeshRenderer>()!.Mesh!.Bounds.Size));

        // Takes off the 10 by which the sign stands aside. Sorting makes the first corner and the
        // direction of the walk irrelevant.
        static string Corners(Transform shape) =>
            string.Join(' ', shape.Children.Select(marker => $"{marker.Position.X - 10:0}{marker.Position.Y:0}").Order());
    }

    [Theory]
    [InlineData(ViewAxis.kXY, 0.5f, 0.5f, 9f, 1)]
    [InlineData(ViewAxis.kXY, 3.5f, 1.5f, 9f, 8)]
    [InlineData(ViewAxis.kXZ, 3.5f, 9f, 0.5f, 4)]
    [InlineData(ViewAxis.kXY, 4f, 2f, 0f, 8)]
    [InlineData(ViewAxis.kXY, -7f, 1.2f, 0f, 5)]
    public void The_colour_under_a_place_is_read(ViewAxis axis, float x, float y, float z, int expected)
    {
        using var app = TestApp.New();
        // The corners lie 8 by 4 by 4 units apart over 4 by 2 pixels, so a pixel measures 2 units
        // and the cases count in pixels: (3.5, 1.5) is column 3 of the upper row, which holds 8.
        // Places outside take the nearest pixel, so (-7, 1.2) reads 5. The axis across the view is
        // ignored.
        var (corner, far) = (new SceneObject("corner").Transform, new SceneObject("far").Transform);
        (corner.Position, corner.LocalScale, far.Position) = (new(20, 10, 10), new(2), new(28, 14, 14));
        var catcher = new SceneObject("picture").Add<PixelCatcher>(c => (c._viewAxis, c._leftBottomTrans, c._rightTopTrans) = (axis, corner, far));
        // The upper row comes first in the bytes, so 1 to 4 lie at the bottom. The number is kept
        // in the red channel.
        var pixels = new byte[] { 5, 6, 7, 8, 1, 2, 3, 4 }.SelectMany(number => new byte[] { number, 0, 0, 255 }).ToArray();
        var color = catcher.GetPixelFromTexture2D(Texture.FromPixels("picture", 4, 2, pixels), new Vector3(20, 10, 10) + 2 * new Vector3(x, y, z));
        Assert.Equal(expected, color.R * 255f, 0.01f);
    }

    /// <summary>
    /// Rows must be equally long, since the first one sets the width. The pivot and scale put the
    /// lower left pixel at (0, 0).
    /// </summary>
    static Sprite Picture(string text)
    {
        var rows = text.Split('|');
        var pixels = rows.SelectMany(row => row.SelectMany(sign => new byte[] { 255, 255, 255, sign switch { '#' => 255, '+' => 200, _ => 0 } }));
        var sprite = Sprite.Of(Texture.FromPixels("picture", rows[0].Length, rows.Length, [.. pixels]));
        (sprite._pivot, sprite._pixelsPerUnit) = (Vector2.Zero, 1f);
        return sprite;
    }
}
