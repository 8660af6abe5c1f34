/*
 * Checks the size, slicing, fading and resending of sprites through their world bounds and the
 * batch built for a camera. The tests share one frame picture of 40 by 20 pixels at 10 pixels per
 * unit, which makes a sprite of 4 by 2 units with borders of 1 and 0.5.
 */
namespace Tests;

public class SpriteRendererTests
{
    static readonly Sprite s_frame = new()
    {
        _texture = Texture.FromPixels("frame", 40, 20, new byte[40 * 20 * 4]), _area = new(0, 0, 40, 20),
        _border = new(10, 5, 10, 5), _pivot = new(0, 1), _pixelsPerUnit = 10,
    };

    [Fact]
    public void A_sprite_hangs_on_its_pivot_and_grows_without_stretching_its_border()
    {
        using var app = TestApp.New();
        var camera = new SceneObject("camera").Add<Camera>();
        var sprite = new SceneObject("sprite").Add<SpriteRenderer>(s => s._sprite = s_frame);
        sprite.Transform.Position = new(1, 1, 5);
        // The pivot (0, 1) is the upper left corner, so from (1, 1) the sprite reaches right to 5
        // and down to -1.
        Assert.Equal((new Vector3(1, -1, 5), new Vector3(5, 1, 5)), (sprite.WorldBounds.Min, sprite.WorldBounds.Max));

        sprite.Size = new(10, 4);

        Assert.Equal(new(11, -3, 5), sprite.WorldBounds.Max with { Y = sprite.WorldBounds.Min.Y });
        var corners = sprite.Batch(camera).Vertices.ToArray();
        // The borders keep their width of 1 while the middle grows from 2 to 8 units.
        Assert.Equal([1f, 2f, 10f, 11f], corners.Select(corner => corner.Position.X).Distinct().Order());
        Assert.Equal([-3f, -2.5f, 0.5f, 1f], corners.Select(corner => corner.Position.Y).Distinct().Order());
        var inner = corners.First(corner => corner.Position is { X: 2f, Y: 0.5f });
        // The border takes 10 of 40 and 5 of 20 pixels, a quarter each; the second value counts
        // from the top.
        Assert.Equal(new(0.25f, 0.25f), inner.Uv);
    }

    [Fact]
    public void A_sprite_fades_and_is_sent_to_the_screen_again_only_after_a_change()
    {
        using var app = TestApp.New();
        var camera = new SceneObject("camera").Add<Camera>();
        var sprite = new SceneObject("sprite").Add<SpriteRenderer>(s => s._sprite = s_frame);
        sprite.FadeTo(0.5f, 0.1f);
        // Runs past the end of the fade, so no change is left that could raise the revision below.
        app.Run(0.2f);
        Assert.Equal(0.5f, sprite.Batch(camera).Vertices[0].Color.A);

        var seen = sprite.Batch(camera).Revision;
        app.Run(0.1f);
        Assert.Equal(seen, sprite.Batch(camera).Revision);
        sprite.Transform.Position = new(0, 1, 0);
        Assert.NotEqual(seen, sprite.Batch(camera).Revision);
        sprite.Opacity = 0;
        Assert.Equal(0, sprite.Batch(camera).Parts.Length);
    }
}
