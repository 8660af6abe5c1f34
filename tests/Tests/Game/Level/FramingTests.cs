/*
 * Checks the zoom steps, the slider and the opening show of GameplayCameraController. The
 * constructor gives it three scales, 1.2, 1 and 0.8, and Begin starts a level whose own camera has
 * an angle of 40. The steps therefore stand at 48, 40 and 32 degrees, from widest to closest, and
 * the tests read them from _view. Zooms take time, so the app has to run before an angle is
 * checked.
 */
using Game;
using Runtime;

namespace Tests;

public sealed class FramingTests : IDisposable
{
    readonly App _app = TestApp.New();
    readonly GameplayContext _context = new();
    readonly GameplayCameraController _camera;
    readonly CMCamera _view;
    readonly DragRotator _pivot;

    public FramingTests()
    {
        _pivot = new SceneObject("pivot").Add<DragRotator>();
        _view = new SceneObject("view").Add<CMCamera>();
        _context.SetLevelData(new() { DragRotator = _pivot });
        _camera = new(_context);
        _camera.Init(new() { VCam = _view, CamScaleArray = [1.2f, 1f, 0.8f], DefCamScaleIndex = 0, ChallengeCamScale = 0.5f });
    }

    public void Dispose() => _app.Dispose();

    /// <summary>
    /// The challenge scale of 0.5 halves the distance from 1: 1.2 becomes 1.1 and 0.8 becomes 0.9.
    /// </summary>
    [Theory]
    [InlineData(ELevelMode.kNormal, 1.2f, 0.8f)]
    [InlineData(ELevelMode.kChallenge, 1.1f, 0.9f)]
    public void Levels_of_the_calendar_zoom_less(ELevelMode mode, float widest, float closest)
    {
        Begin(mode);
        Assert.Equal((widest, closest), (_camera.GameCamScaleArray[0], _camera.GameCamScaleArray[^1]));
    }

    [Fact]
    public void A_zoom_beyond_the_last_step_tells_the_player_and_changes_nothing()
    {
        Begin();
        var tips = new List<object?>();
        CrossCtxEvtManager.AddEvtListener(CrossConst.ZOOM_CAMERA_TIP, tips.Add);

        // Begin leaves the zoom at the widest step, so one step back is already beyond the end.
        // The tip carries false at the wide end and true at the close one.
        _camera.ZoomCamera(-1, adjust: false, control: true);
        Assert.Equal([false], tips);
        _camera.ZoomCamera(2, adjust: false, control: true);
        _app.Run(0.5f);
        Assert.Equal((32f, 1f), (_view.FieldOfView, _camera.GetZoomProgress()));
        _camera.ZoomCamera(1, adjust: false, control: true);
        Assert.Equal([false, true], tips);
    }

    [Fact]
    public void The_slider_sets_any_zoom_between_the_steps()
    {
        Begin();
        _camera.ZoomCamera(2, adjust: false, control: true);
        _app.Run(0.1f);
        // Set while the zoom to the closest step is still running. The slider has to win: the
        // middle of three steps is index 1, 40 degrees, and half a second later the view is still
        // there.
        _camera.SetZoomProgress(0.5f);
        _app.Run(0.5f);
        Assert.Equal((40f, 1), (_view.FieldOfView, _camera.CurCamScaleIndex));
        Assert.Equal(0.5f, _camera.GetZoomProgress(), 3);
    }

    [Theory]
    [InlineData(false, 32f)]
    [InlineData(true, 40f)]
    public void The_view_comes_closer_with_each_layer_until_the_player_chooses_it(bool hasChosen, float angle)
    {
        _context.SetAreaId(2);
        Begin();
        if (hasChosen)
            _camera.ZoomCamera(1, adjust: false, control: true);
        _app.Run(0.5f);
        // Without a choice the view ends at the closest step, 40 * 0.8 = 32. After the player's
        // own zoom to the middle it stays at 40.
        _camera.ZoomCameraProportionalValue();
        _app.Run(1.1f);
        Assert.Equal(angle, _view.FieldOfView, 0.01f);
    }

    [Fact]
    public void A_level_shows_itself_before_the_player_may_turn_it()
    {
        Begin();
        _camera.ZoomCameraMin();
        var isDone = false;
        _camera.ProductShow(() => isDone = true);

        _app.Run(0.4f);
        // During the show the slider has no effect: the angle stays at 48 and the pivot cannot be
        // turned yet.
        _camera.SetZoomProgress(1f);
        Assert.Equal((false, false, 48f), (isDone, _pivot.Enabled, _view.FieldOfView));

        _app.Run(2f);
        // The view ends at the place of the level's own camera, which Begin put at -20.
        Assert.Equal((true, true, -20f), (isDone, _pivot.Enabled, _view.Transform.Position.Z));
        // A quaternion and its negative are the same turn, hence the absolute value.
        Assert.Equal(1f, MathF.Abs(Quaternion.Dot(_pivot.Transform.Rotation, Quaternion.Identity)), 4);
    }

    [Fact]
    public void A_level_that_goes_on_is_seen_as_close_as_it_was_left()
    {
        // Has to be set before Begin. The show then ends on this step although ZoomCameraMin was
        // called before it.
        _context.SetInitCamScaleIndex(2);
        Begin();
        _camera.ZoomCameraMin();
        _camera.ProductShow(() => { });
        _app.Run(2.4f);
        Assert.Equal((2, 32f), (_camera.CurCamScaleIndex, _view.FieldOfView));
    }

    /// <summary>
    /// The mode is set before the scales are worked out, since they depend on it. The slider at 0
    /// then puts the view at the widest step, where the tests start.
    /// </summary>
    void Begin(ELevelMode mode = ELevelMode.kNormal)
    {
        _context.SetMode(mode);
        _context.SetIsBegan(true);
        _camera.SetupGameScaleArray();
        var own = new SceneObject("own").Add<CMCamera>(view => view._fieldOfView = 40);
        own.Transform.Position = new(0, 0, -20);
        _camera.BeginCameraSetup(own);
        _camera.SetZoomProgress(0f);
    }
}
