/*
 * Checks the flow operations that act on the camera: switching to another view, following a
 * target, and changing between perspective and orthographic projection. Stage sets up a director
 * and two views ten units apart, so the director's x tells how far a blend has come. A test runs
 * one operation as a flow, lets time pass, and compares the flow's completion with what the camera
 * shows.
 */
using Toolbox;
using static Tests.Flows;

namespace Tests;

public class FlowCameraTests
{
    [Theory]
    [InlineData(BlendStyle.Cut, 0f)]
    [InlineData(BlendStyle.Linear, 1f)]
    [InlineData(BlendStyle.Custom, 0.5f)]
    public void The_camera_goes_over_to_another_view_in_its_time_and_back(BlendStyle style, float seconds)
    {
        using var app = TestApp.New();
        var (director, near, far) = Stage();
        // This half second applies to the row with the Custom style; the Linear row takes 1 second
        // and the Cut none.
        director._customBlends = [new("near", "far", new(BlendStyle.Linear, 0.5f))];
        app.Step();
        Assert.Equal(0f, director.Transform.Position.X);

        var flow = Run(new SwitchCamera { switchCamera = far, switchStyle = style });
        app.Step();
        // The new view counts as live from the first step, even while the picture is still halfway
        // between the two.
        Assert.Equal((seconds == 0f, far), (flow.IsCompleted, director.Live));
        app.Run(seconds / 2);
        Assert.Equal(seconds == 0f ? 10f : 5f, director.Transform.Position.X, 0.3f);
        app.Run(seconds / 2 + 0.05f);
        Assert.Equal((true, 10f), (flow.IsCompleted, director.Transform.Position.X));

        Run(new SwitchCamera { switchCamera = near, switchStyle = BlendStyle.Cut });
        app.Step();
        Assert.Equal(0f, director.Transform.Position.X);
    }

    [Theory]
    [InlineData(false, 14f)]
    [InlineData(true, 7f)]
    public void A_view_follows_from_where_it_stands_or_at_a_fixed_offset(bool isFixed, float place)
    {
        using var app = TestApp.New();
        var (director, near, _) = Stage();
        var ball = new SceneObject("ball");
        ball.Transform.Position = new(-10, 0, 0);
        Run(new SetFollowTarget { Camera = near, Target = ball, IsFixOffset = isFixed, FixedOffset = new(3, 0, 0) });
        // The ball moves after the operation has run, so the distance was taken with the ball at
        // -10 and the view at 0. The view keeps those 10 units and lands at 14; with the fixed
        // offset it is 4 + 3 = 7.
        ball.Transform.Position = new(4, 0, 0);
        app.Step();
        Assert.Equal(place, director.Transform.Position.X);
    }

    [Fact]
    public void The_picture_loses_its_perspective_without_a_jump()
    {
        using var app = TestApp.New();
        var (director, _, far) = Stage();
        app.Step();
        var before = director.Camera.Projection;
        var flow = Run(new SwitchProjection { Target = far.Object, Orthographic = true });
        Assert.Equal(before, director.Camera.Projection);
        app.Run(0.5f);
        // This cell is 1 with perspective and 0 without, so 0.5 means the blend is halfway.
        Assert.Equal(0.5f, director.Camera.Projection.M34, 0.05f);
        app.Run(0.6f);
        Assert.Equal((true, far.Lens.Projection, CameraDirector.UpdateMethod.LateFrame), (flow.IsCompleted, director.Camera.Projection, director.Updates));

        flow = Run(new SwitchProjection { Target = far.Object });
        app.Run(0.5f);
        // Skipping breaks off the blend. The changed field of view must then reach the camera,
        // which shows that no leftover blend holds the projection.
        flow.Skip(1);
        app.Run(0.6f);
        far.Lens.FieldOfView = 20;
        app.Step();
        Assert.Equal(far.Lens.Projection, director.Camera.Projection);

        director.DestroyNow();
        // With the director gone the operation finishes at once and leaves the camera as it is.
        Assert.True(Run(new SwitchProjection { Target = far.Object, Orthographic = true }).IsCompleted);
        Assert.False(director.Camera.IsOrthographic);
    }

    static (CameraDirector Director, VirtualCamera Near, VirtualCamera Far) Stage()
    {
        var eye = new SceneObject("eye");
        eye.Add<Camera>();
        return (eye.Add<CameraDirector>(), View("near", 0, 10), View("far", 10, 5));
    }

    /// <summary>
    /// The higher priority makes a view live at the start, so near with 10 wins over far with 5.
    /// </summary>
    static VirtualCamera View(string name, float x, int priority)
    {
        var view = new SceneObject(name, new Transform { _position = new(x, 0, 0) });
        view.Add<Camera>().Enabled = false;
        return view.Add<VirtualCamera>(v => v._priority = priority);
    }
}
