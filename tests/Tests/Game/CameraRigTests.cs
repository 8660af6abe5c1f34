/*
 * Exercises the camera parts on small scenes built by hand: the brain that copies the focused view
 * to the real camera, blending between two views, the room given up to a banner, and dragging
 * against a limit. Each test opens its own app and moves time by stepping it, since changes to
 * views, layout and input are checked after a step.
 */
using Game;

namespace Tests;

public class CameraRigTests
{
    [Fact]
    public void The_camera_follows_the_view_in_focus_within_the_same_frame()
    {
        using var app = TestApp.New();
        var camera = new SceneObject("eye").Add<Camera>();
        var brain = camera.Object.Add<CMBrain>();
        var (near, far) = (View(0, 30), View(10, 60));
        // Focus takes effect at once, without a step. Later changes to the focused view arrive
        // with the next step.
        brain.SetFocus(near);
        Assert.Equal((0f, 30f), (camera.Transform.Position.Z, camera.FieldOfView));

        near.FieldOfView = 40;
        near.Transform.Position = new(0, 0, 2);
        far.FieldOfView = 50;
        app.Step();
        Assert.Equal((2f, 40f), (camera.Transform.Position.Z, camera.FieldOfView));

        brain.SetFocus(far);
        // The view that lost the focus is changed as well, to show that it no longer reaches the
        // camera.
        near.FieldOfView = 20;
        app.Step();
        Assert.Equal((10f, 50f), (camera.Transform.Position.Z, camera.FieldOfView));
    }

    [Theory]
    [InlineData(-1f, 0f, 30f)]
    [InlineData(0.5f, 5f, 45f)]
    [InlineData(1.5f, 10f, 60f)]
    public void A_view_between_two_others_never_lies_beyond_them(float share, float z, float angle)
    {
        using var app = TestApp.New();
        var (view, changes) = (View(3, 3), 0);
        view.onCameraChanged += _ => changes++;
        // The share is held between 0 and 1: -1 gives the first view and 1.5 the second, while 0.5
        // gives depth 5 and angle 45. The listener must hear one change, not one for the position
        // and another for the angle.
        view.LerpFrom(View(0, 30), View(10, 60), share, location: true);
        Assert.Equal((z, angle, 1), (view.Transform.Position.Z, view.FieldOfView, changes));
    }

    [Fact]
    public void The_banner_takes_its_band_from_cameras_and_from_the_interface()
    {
        using var app = TestApp.New();
        (app.State<Picture>().ScreenSize, app.State<Picture>().SafeArea) = (new(1000, 2000), new(0, 0.03f, 1, 0.97f));
        var manager = new SceneObject("banner").Add<BannerAreaMgr>();
        var camera = new SceneObject("eye").Add<Camera>();
        var upperHalf = new SceneObject("board").Add<Camera>(c => c._viewport = new(0, 0.5f, 1, 0.5f));
        upperHalf.Object.Add<BannerAreaCamera>();
        var canvas = new SceneObject("canvas", new RectTransform()).Add<Canvas>(c => (c._camera, c._designSize) = (camera, new(500, 1000)));
        var panel = canvas.Object.AddChild("panel", RectTransform.Filling());
        panel.Add<BannerAreaUI>();
        app.Step();

        manager.OnBannerChanged(true);
        // This camera gets its component after the banner has appeared, so it must pick up the
        // present state on its own. The upper half had its component before and learns of the
        // banner by the change.
        camera.Object.Add<BannerAreaCamera>();
        // The band is taken from the bottom: 0.13 + 0.87 = 1, so the upper edge stays where it
        // was.
        Assert.Equal((0.13f, 0.87f), (camera.Viewport.Y, MathF.Round(camera.Viewport.Height, 5)));
        Assert.Equal(0.87f, ShareOfScreen(), 0.001f);
        Assert.Equal((0.55f, 1f), (MathF.Round(upperHalf.Viewport.Y, 2), upperHalf.Viewport.Max.Y));

        app.State<Picture>().ScreenSize = new(1000, 3000);
        app.Step();
        Assert.Equal(0.87f, ShareOfScreen(), 0.001f);

        manager.OnBannerChanged(false);
        Assert.Equal(new(0, 0, 1, 1), camera.Viewport);
        Assert.Equal(new(0, 0.5f, 1, 0.5f), upperHalf.Viewport);
        Assert.Equal(1f, ShareOfScreen());

        // A ratio and not a height, so it can be compared before and after the screen changes its
        // shape.
        float ShareOfScreen() => ((RectTransform)panel.Transform).Height / ((RectTransform)canvas.Transform).Height;
    }

    [Fact]
    public void Dragging_pulls_the_camera_beyond_its_limit_only_for_a_while()
    {
        using var app = TestApp.New();
        var camera = new SceneObject("eye").Add<Camera>();
        var mover = camera.Object.Add<CameraMover>();
        mover.InitMover(null, null);
        Input.Current.Move(new(100, 100));
        Input.Current.Press();
        // The press gets a frame of its own, so that the following move counts as a drag from
        // (100, 100).
        app.Step();
        Input.Current.Move(new(100, 700));
        app.Step();
        app.Step();
        var farthest = camera.Transform.Position.Z;
        // The overshoot passes, so the lowest depth is collected frame by frame. The pointer is
        // not released, and still the camera comes back to -1 in the end.
        for (var i = 0; i < 30; i++)
        {
            app.Step();
            farthest = Math.Min(farthest, camera.Transform.Position.Z);
        }
        app.Run(3f);
        Assert.True(farthest < -1.1f, $"It gave only {farthest}.");
        Assert.Equal(-1f, camera.Transform.Position.Z, 0.01f);
    }

    /// <summary>
    /// Depth and angle differ between the views of a test, and by them the assertions tell which
    /// view the camera shows.
    /// </summary>
    static CMCamera View(float z, float angle)
    {
        var view = new SceneObject("view").Add<CMCamera>(c => c._fieldOfView = angle);
        view.Transform.Position = new(0, 0, z);
        return view;
    }
}
