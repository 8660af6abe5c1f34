/*
 * Checks two components that adjust what is drawn: one trims a camera's viewport to the safe area,
 * the other gives renderers their place in the drawing order. Both tests set up scene objects, let
 * one frame pass and read the results from the camera or the renderers.
 */
using Runtime;

namespace Tests;

public class SafeAreaTests
{
    /// <summary>
    /// The safe area reaches from 0.05 to 0.9. In the fourth row the bottom is 0.05 + 0.02 = 0.07
    /// and the top 0.9 - 0.1 = 0.8, which leaves 0.73. In the last row the top, 0.2, falls below
    /// the bottom, 0.55, and the height stops at 0 instead of turning negative.
    /// </summary>
    [Theory]
    [InlineData(false, false, 0f, 0f, 0f, 1f)]
    [InlineData(true, false, 0f, 0f, 0f, 0.9f)]
    [InlineData(false, true, 0f, 0f, 0.05f, 0.95f)]
    [InlineData(true, true, 0.1f, 0.02f, 0.07f, 0.73f)]
    [InlineData(true, true, 0.7f, 0.5f, 0.55f, 0f)]
    public void Cameras_keep_clear_of_the_notch_above_and_the_bar_below(
        bool top, bool bottom, float topOffset, float bottomOffset, float y, float height)
    {
        using var app = TestApp.New();
        app.State<Picture>().SafeArea = new(0f, 0.05f, 1f, 0.85f);
        new SceneObject("safe area").Add<SafeAreaMgr>(manager =>
        {
            (manager._isTopEnabled, manager._isBottomEnabled) = (top, bottom);
            (manager.TopOffset, manager.BottomOffset) = (topOffset, bottomOffset);
        });
        var item = new SceneObject("camera");
        var camera = item.Add<Camera>();
        item.Add<SafeAreaCamera>();
        app.Step();

        Assert.Equal(y, camera.Viewport.Y, 1e-4f);
        Assert.Equal(height, camera.Viewport.Height, 1e-4f);
    }

    [Fact]
    public void Meshes_that_share_a_material_are_drawn_in_a_fixed_order()
    {
        using var app = TestApp.New();
        var material = new Material("plastic", Color.White);
        var (plate, screw) = (new Mesh(), new Mesh());
        var shown = new[] { plate, plate, screw }.Select(mesh =>
        {
            var item = new SceneObject("thing");
            var renderer = item.Add<MeshRenderer>(r => (r.Mesh, r.Material) = (mesh, material));
            item.Add<RenderOrderModifier>();
            return renderer;
        }).ToArray();
        // ToArray has already made the three objects; a lazy sequence would create new ones at
        // each later use.
        app.Step();

        Assert.Same(shown[0].Material, shown[1].Material);
        Assert.NotSame(shown[0].Material, shown[2].Material);
        // The order goes by mesh: both plates share one material with 2051, and the screw gets
        // another with 2052, though all three began with the same one.
        Assert.Equal([2051, 2051, 2052], shown.Select(renderer => renderer.Material!.Order));
    }
}
