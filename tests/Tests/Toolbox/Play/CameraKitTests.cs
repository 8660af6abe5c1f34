/*
 * Checks the helpers around a camera: the one that circles a target, the one that shakes the
 * picture, and the one that fits the view to the screen. Each test sets up its own app, feeds it
 * input or time in steps, and then reads the camera's place, viewport or size.
 */
using Runtime;
using Toolbox;

namespace Tests;

public class CameraKitTests
{
    /// <summary>
    /// Angles are compared around the circle: 350 is -10, which lies 55 from 45 but 170 from 180,
    /// so it becomes 45. Whole turns are dropped first, so -725 is -5 and stays within its limits.
    /// </summary>
    [Theory]
    [InlineData(350, 45, 180, 45)]
    [InlineData(100, 45, 180, 100)]
    [InlineData(181, 45, 180, 180)]
    [InlineData(44, 45, 180, 45)]
    [InlineData(181, -180, 180, -179)]
    [InlineData(-725, -10, 10, -5)]
    public void An_angle_stops_at_the_nearer_limit(float angle, float min, float max, float expected) =>
        Assert.Equal(expected, FollowTrackingCamera.ClampAngle(angle, min, max), 0.001f);

    [Fact]
    public void The_camera_circles_around_its_target_and_comes_nearer()
    {
        using var app = TestApp.New();
        var target = new SceneObject("target");
        var eye = new SceneObject("eye", new Transform { _position = new(0, 10, 0), _rotation = Angles.FromEuler(90, 90, 0) });
        eye.Add<Camera>();
        var camera = eye.Add<FollowTrackingCamera>(c => (c._minZoomFac, c._minRotX, c._maxRotX) = (4, 10, 80));
        app.Step();
        (camera.Target, camera.CanZoom, camera.DoRotate) = (target.Transform, true, true);
        // The eye looked straight down, but its pitch may not pass 80, so it is set down at that
        // angle as soon as the target is given. A yaw of 90 looks along +X, which puts the eye on
        // the -X side, still 10 away.
        TableTop.Near(new(-10 * MathF.Cos(80 * MathF.PI / 180), 10 * MathF.Sin(80 * MathF.PI / 180), 0), eye.Transform.Position);

        Input.Current.Move(new(300, 300));
        Input.Current.Press();
        app.Step();
        Input.Current.Move(new(380, 340));
        app.Step();
        Input.Current.Release();
        target.Transform.Position = new(5, 0, 0);
        app.Run(0.1f);
        Assert.InRange(eye.Transform.EulerAngles.X, 60f, 79.9f);
        Assert.InRange(eye.Transform.EulerAngles.Y, 90.1f, 120f);
        // Neither the turn nor the target's own move changes the distance.
        Assert.Equal(10f, Vector3.Distance(eye.Transform.Position, target.Transform.Position), 0.01f);

        for (var i = 0; i < 200; i++)
        {
            Input.Current.TurnWheel(0.2f);
            app.Step();
        }
        // The eye stops near 6 and not at 4, which fits a limit of 4 taken off the first distance
        // of 10.
        Assert.InRange(Vector3.Distance(eye.Transform.Position, target.Transform.Position), 5.99f, 7f);
        Assert.Same(camera, FollowTrackingCamera.Instance);
    }

    [Fact]
    public void A_shaken_picture_comes_back_to_its_own_place()
    {
        using var app = TestApp.New();
        var area = new Rect(0, 0.1f, 1, 0.8f);
        var camera = new SceneObject("eye").Add<Camera>(c => c._viewport = area);
        // The second shake starts while the first still has 0.1 s to go. The viewport to come back
        // to must stay the one from before the first, or the last check would find a shifted
        // picture.
        for (var i = 0; i < 2; i++)
        {
            CameraShake.Instance.Shake(camera, level: 3, duration: 0.2f);
            app.Run(0.1f);
            Assert.NotEqual(area, camera.Viewport);
            Assert.InRange(camera.Viewport.X, -0.005f, 0.01f);
            Assert.Equal(area.Max.Y, camera.Viewport.Max.Y, 0.0001f);
        }
        app.Run(0.2f);
        Assert.Equal((area, false), (camera.Viewport, CameraShake.Instance.IsShake));
    }

    [Theory]
    [InlineData(750, 1334, 5f)]
    [InlineData(750, 2001, 7.5f)]
    [InlineData(1500, 1334, 5f)]
    public void A_slim_screen_shows_more_of_the_world(int width, int height, float size)
    {
        using var app = TestApp.New();
        app.State<Picture>().ScreenSize = new(width, height);
        new SceneObject("game").Add<GameApp>().Enabled = false;
        var camera = new SceneObject("eye").Add<Camera>(c => c._isOrthographic = true);
        camera.Object.Add<CamAdjust>();
        app.Step();
        // The width in view is kept on slimmer screens: 7.5 * 750 / 2001 equals 5 * 750 / 1334,
        // about 2.81 to each side. A wider screen leaves the size at 5.
        Assert.Equal(size, camera.OrthographicSize, 0.001f);
    }
}
