/*
 * Checks the ways a Camera converts between world, screen and viewport. The first test sends a
 * point to its pixel and back, and compares that with the view and projection matrices. The second
 * checks how the visible height grows when the picture is narrower than the least aspect.
 */
namespace Tests;

public class CameraTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_point_is_found_again_through_its_pixel(bool isOrthographic)
    {
        using var app = TestApp.New();
        var camera = new SceneObject("camera").Add<Camera>(c =>
        {
            c._isOrthographic = isOrthographic;
            c._viewport = new(0.5f, 0, 0.5f, 1);
        });
        camera.Transform.Position = new(1, 2, -10);
        camera.Transform.EulerAngles = new(10, 20, 0);
        var point = new Vector3(2, 3, 4);

        var screen = camera.WorldToScreen(point);
        var ray = camera.RayThrough(new(screen.X, screen.Y));
        var projected = Vector4.Transform(Vector4.Transform(point, camera.View), camera.Projection);

        Assert.True((camera.ScreenToWorld(screen) - point).Length() < 1e-3f);
        Assert.True(Vector3.Cross(ray.Direction, point - ray.Origin).Length() < 1e-3f);
        // The viewport is the right half of a screen 750 wide, so x runs from 375 to 750 and maps
        // to -1 to 1.
        Assert.Equal((screen.X - 375) / 375 * 2 - 1, projected.X / projected.W, 3);
        Assert.Equal(screen.Y / 1334 * 2 - 1, projected.Y / projected.W, 3);
        Assert.True(camera.WorldToScreen(point + camera.Transform.Right).X > screen.X);
    }

    [Theory]
    [InlineData(750, 2f)]
    [InlineData(1500, 2f)]
    [InlineData(375, 4f)]
    public void A_slim_view_shows_more_above_and_below_instead_of_less_at_its_sides(int width, float height)
    {
        using var app = TestApp.New();
        app.State<Picture>().ScreenSize = new(width, 750);
        var camera = new SceneObject("camera").Add<Camera>(c => (c._fieldOfView, c._leastAspect) = (90, 1));

        // At 90 degrees and distance 1 the height is 2 * tan(45°) = 2. A width of 375 gives an
        // aspect of 0.5, half the least one, so the height doubles to 4. The wide screen keeps 2.
        Assert.Equal(height, camera.HeightAt(1), 3);
        Assert.Equal(height / 2, camera.ViewportToWorld(new(0, 1, 1)).Y, 3);
    }
}
