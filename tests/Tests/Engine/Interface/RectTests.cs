/*
 * Checks how the canvas scales a design of 750 by 1334 to different screens, and how rectangles
 * follow their parents. It also covers windows with an order of their own inside fading groups,
 * and the reuse of an unchanged batch. Sizes are in design units, while PixelOf gives screen
 * pixels, so comparing the two tests the scale and the camera together.
 */
namespace Tests;

public class RectTests
{
    /// <summary>
    /// The smaller of the two screen ratios sets the scale. For 400 by 900 these are 400 / 750 =
    /// 0.533 and 900 / 1334 = 0.675, so the width stays 750 and the height becomes 900 / 0.533 =
    /// 1687.5.
    /// </summary>
    [Theory]
    [InlineData(750, 1334, 750, 1334)]
    [InlineData(1024, 1366, 1000.5f, 1334)]
    [InlineData(400, 900, 750, 1687.5f)]
    public void Every_screen_shows_at_least_the_whole_design(float screenWidth, float screenHeight, float width, float height)
    {
        using var sheet = new Sheet(screenWidth, screenHeight);
        var corner = sheet.Add("corner", 0, 0, 10, 10);
        var rect = (RectTransform)corner.Transform;
        rect.SetAnchors(Vector2.One, Vector2.One);
        sheet.App.Step();

        Assert.Equal(width, sheet.Canvas.Rect.Width, 0.5f);
        Assert.Equal(height, sheet.Canvas.Rect.Height, 0.5f);
        // Anchored to the parent's upper right corner without an offset, the item's middle must
        // fall on the last pixel of the screen.
        Assert.True(Vector2.Distance(new(screenWidth, screenHeight), sheet.PixelOf(corner)) < 0.1f);
    }

    /// <summary>
    /// On 1200 by 1600 a share of 0 scales by 1200 / 750 = 1.6, giving a height of 1000. A share of
    /// 1 scales by 1600 / 1334, giving a width of 1000.5.
    /// </summary>
    [Theory]
    [InlineData(0f, 750, 1000)]
    [InlineData(1f, 1000.5f, 1334)]
    public void The_design_can_fill_the_width_or_the_height_of_every_screen(float heightShare, float width, float height)
    {
        using var sheet = new Sheet(1200, 1600);
        sheet.Canvas.HeightShare = heightShare;
        Assert.Equal(width, sheet.Canvas.Rect.Width, 0.5f);
        Assert.Equal(height, sheet.Canvas.Rect.Height, 0.5f);
    }

    [Fact]
    public void A_rectangle_stretches_with_its_parent_and_keeps_its_place_under_another()
    {
        using var sheet = new Sheet();
        var outer = sheet.Add("outer", 100, 50, 400, 200);
        var inner = outer.AddChild("inner", RectTransform.Filling(10, 20, 30, 40));
        var rect = (RectTransform)inner.Transform;

        // The margins are left, bottom, right and top: 400 - 10 - 30 = 360 and 200 - 20 - 40 =
        // 140. The uneven margins move the middle by (10 - 30) / 2 and (20 - 40) / 2.
        Assert.Equal(new(360, 140), rect.Size);
        Assert.Equal(new(-10, -10), new Vector2(rect.LocalPosition.X, rect.LocalPosition.Y));
        ((RectTransform)outer.Transform).Width += 100;
        Assert.Equal(460, rect.Width);

        var before = sheet.PixelOf(inner);
        inner.Transform.SetParent(sheet.Add("other", -50, 0, 100, 100).Transform);
        Assert.True(Vector2.Distance(before, sheet.PixelOf(inner)) < 0.1f);
        var copy = inner.Copy(sheet.Root.Transform);
        Assert.Equal(rect.AnchoredPosition, ((RectTransform)copy.Transform).AnchoredPosition);
    }

    [Fact]
    public void A_window_with_its_own_order_fades_with_the_group_it_is_put_into()
    {
        using var sheet = new Sheet();
        var window = sheet.Add("window", 0, 0, 100, 100);
        var canvas = window.Add<Canvas>(c => (c._sortsItself, c._sortingOrder) = (true, 50));
        var layer = sheet.Add("layer", 0, 0, 100, 100);
        var group = layer.Add<CanvasGroup>();
        group.Opacity = 0.5f;
        Assert.Equal(1, Opacity());

        window.Transform.SetParent(layer.Transform);
        Assert.Equal(0.5f, Opacity());
        group.Opacity = 0.25f;
        Assert.Equal(0.25f, Opacity());
        // Only the layer's own picture is left in the sheet's canvas; the window still draws in
        // its own.
        Assert.Equal(4, sheet.Canvas.Batch(sheet.Camera).Vertices.Length);
        Assert.Equal(0, canvas.Batch(new SceneObject("other eye").Add<Camera>()).Vertices.Length);
        sheet.Canvas.Enabled = false;
        Assert.Equal(0, canvas.Batch(sheet.Camera).Vertices.Length);

        float Opacity() => canvas.Batch(sheet.Camera).Vertices[0].Color.A;
    }

    [Fact]
    public void An_unchanged_canvas_is_not_filled_again_and_allocates_nothing()
    {
        using var sheet = new Sheet();
        var item = sheet.Add("item", 0, 0, 100, 100);
        var text = item.AddChild("text", RectTransform.Filling()).Add<Text>();
        text.Value = "Level 12";
        // A few frames run first, so that one-time work such as filling the batch is over before
        // memory is measured.
        for (var i = 0; i < 3; i++)
            Frame();
        var revision = sheet.Canvas.Batch(sheet.Camera).Revision;

        Memory.AssertNoneTaken(Frame);
        Assert.Equal(revision, sheet.Canvas.Batch(sheet.Camera).Revision);

        item.Transform.LocalPosition += Vector3.UnitX;
        Assert.NotEqual(revision, sheet.Canvas.Batch(sheet.Camera).Revision);

        void Frame()
        {
            sheet.App.Step();
            sheet.Canvas.Batch(sheet.Camera);
        }
    }
}
