/*
 * Feeds pointer, finger and wheel input to a DragRotator and a PinchScaler and checks what they
 * report and how far they turn or zoom. The constructor hooks each handler of the rotator to
 * _told, so the list holds the events in the order of their arrival. Drag plays a whole gesture in
 * three frames, and Front gives the direction in which the board then looks.
 */
using Game;

namespace Tests;

public sealed class TurningTests : IDisposable
{
    static readonly Vector2 s_middle = new(375, 667);

    readonly App _app = TestApp.New();
    readonly DragRotator _pivot;
    readonly List<string> _told = [];

    public TurningTests()
    {
        _pivot = new SceneObject("pivot").Add<DragRotator>();
        _pivot.ResetLocation();
        _pivot.ClickHandler += () => _told.Add("tap");
        _pivot.DownHandler += () => _told.Add("down");
        _pivot.CancelHandler += () => _told.Add("up");
        _pivot.RotateHandler += () => _told.Add("turn");
    }

    /// <summary>What the player looks at: the front of a board looks to the viewer at first.</summary>
    Vector3 Front => -_pivot.Transform.Forward;

    public void Dispose() => _app.Dispose();

    /// <summary>
    /// One pixel of movement still counts as a tap, which is told after "up"; 30 pixels make a
    /// turn, and no tap follows.
    /// </summary>
    [Theory]
    [InlineData(1, 0, new[] { "down", "up", "tap" })]
    [InlineData(30, 0, new[] { "down", "turn", "up" })]
    public void A_press_is_a_tap_unless_the_finger_moves_on(int right, int up, string[] told)
    {
        Drag(s_middle, new(right, up));
        Assert.Equal(told, _told);
    }

    [Fact]
    public void The_board_follows_the_finger_runs_on_and_comes_to_rest()
    {
        Drag(s_middle, new(60, 10));
        var atRelease = Front;
        // The 10 pixels upwards leave no trace in Y: a drag that goes mainly sideways turns the
        // board sideways only.
        Assert.True(atRelease.X > 0.01f && MathF.Abs(atRelease.Y) < 1e-4f);

        _app.Run(2f);
        var atRest = Front;
        Assert.True(atRest.X > atRelease.X);
        _app.Run(1f);
        Assert.Equal(atRest.X, Front.X, 3);
    }

    [Theory]
    [InlineData(1 / 30f)]
    [InlineData(1 / 120f)]
    public void A_drag_turns_the_board_equally_far_on_slow_and_fast_machines(float frame)
    {
        Drag(s_middle, new(0, 40), frame);
        // The time after the release belongs to the measure, since the board runs on. The sine of
        // 18 degrees is about 0.31.
        _app.Run(3f, frame);
        // 40 pixels are 0.45 units, each worth 40 degrees.
        Assert.Equal(MathF.Sin(18 * MathF.PI / 180), Front.Y, 0.02f);
    }

    [Fact]
    public void A_locked_board_hears_the_finger_but_stands_still()
    {
        _pivot.IsRotatable = false;
        Drag(s_middle, new(60, 0));
        Assert.Equal(["down", "up"], _told);
        // Neither "turn" nor "tap" was told: the finger moved too far for a tap, even though the
        // board did not follow.
        Assert.Equal(-1f, Front.Z);
    }

    [Fact]
    public void A_second_finger_ends_the_drag_without_a_tap()
    {
        Input.Current.PutFinger(1, s_middle);
        _app.Step();
        Input.Current.PutFinger(2, s_middle + new Vector2(90, 0));
        _app.Step();
        Input.Current.LiftFinger(1);
        Input.Current.LiftFinger(2);
        _app.Run(0.1f);
        Assert.DoesNotContain("tap", _told);
        Assert.Contains("up", _told);
    }

    [Fact]
    public void A_board_that_is_switched_off_lets_go_of_the_finger_without_a_tap()
    {
        Input.Current.PutFinger(1, s_middle);
        _app.Step();
        // Switching off tells "up" at once. The board is on again before the finger lifts, so the
        // lift reaches a working rotator and must add nothing.
        _pivot.Enabled = false;
        _pivot.Enabled = true;
        Input.Current.LiftFinger(1);
        _app.Run(0.1f);
        Assert.Equal(["down", "up"], _told);
    }

    [Fact]
    public void Left_alone_the_board_turns_by_itself_until_it_is_touched()
    {
        // The board starts to turn between 1.9 and 2.9 seconds of rest. A touch starts the wait
        // anew, so 1.9 seconds after it the board has hardly moved.
        _app.Run(1.9f);
        Assert.Equal(0f, Front.X);
        _app.Run(1f);
        var turned = Front.X;
        Assert.NotEqual(0f, turned);

        Drag(s_middle, default);
        _app.Run(1.9f);
        Assert.Equal(turned, Front.X, 2);
    }

    /// <summary>
    /// From 40 degrees, three steps change the angle by about 10. Ten steps out stop at the limit
    /// of 60, and thirty steps in stop at 20.
    /// </summary>
    [Theory]
    [InlineData(3, 0.1f, true, 30f)]
    [InlineData(-3, 0.1f, true, 50f)]
    [InlineData(-10, 0f, true, 60f)]
    [InlineData(30, 0.1f, true, 20f)]
    [InlineData(3, 0.1f, false, 40f)]
    public void The_wheel_zooms_within_its_limits(int steps, float pause, bool isScaleable, float angle)
    {
        var view = new SceneObject("view").Add<CMCamera>(v => v._fieldOfView = 40);
        var zoom = new SceneObject("zoom").Add<PinchScaler>(z => (z._scaleVCam, z._scaleParam) = (view, 10 / 1.8f));
        zoom.SetFovClamp(20, 60);
        zoom.IsScaleable = isScaleable;
        // The player makes the window larger.
        _app.State<Picture>().ScreenSize *= 2f;
        for (var i = 0; i < Math.Abs(steps); i++)
        {
            Input.Current.TurnWheel(Math.Sign(steps));
            _app.Run(pause);
        }
        _app.Run(1f);
        Assert.Equal(angle, view.FieldOfView, 2f);
    }

    /// <summary>
    /// Press, move and release each get a frame of their own, so the rotator sees where the finger
    /// began before it sees it move.
    /// </summary>
    void Drag(Vector2 from, Vector2 way, float frame = 1 / 60f)
    {
        Input.Current.Move(from);
        Input.Current.Press();
        _app.Step(frame);
        Input.Current.Move(from + way);
        _app.Step(frame);
        Input.Current.Release();
        _app.Step(frame);
    }
}
