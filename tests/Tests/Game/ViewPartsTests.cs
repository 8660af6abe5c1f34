/*
 * Checks two small view parts in a running test app: the camera band that covers the screen beside
 * a cut-out, and objects that switch themselves off after a delay. Both are driven through app
 * state, the safe area in one case and the clock's scale in the other.
 */
using Content;
using Game;
using Runtime;

namespace Tests;

public class ViewPartsTests
{
    [Theory]
    [InlineData(0.95f, 0.9575f)]
    [InlineData(1f, 1f)]
    public void The_band_beside_a_cut_out_is_painted_by_its_own_camera(float safeTop, float below)
    {
        using var app = TestApp.New();
        new Template("interface", StartScenes.Interface()).Copy();
        // The area starts at 0.03, so taking that from the height puts its upper edge exactly at
        // safeTop. With safeTop 1 the band shrinks to nothing at 1.
        app.State<Picture>().SafeArea = new(0f, 0.03f, 1f, safeTop - 0.03f);
        new SceneObject("mask").Add<NotchMaskView>();
        app.Step();

        var band = UIRoot2d.Instance!.NotchMaskCam.Viewport;
        Assert.Equal(below, band.Y, 1e-4f);
        Assert.Equal(1f, band.Y + band.Height, 1e-4f);
    }

    [Fact]
    public void An_object_switches_itself_each_time_it_is_shown_or_only_once_and_in_game_time()
    {
        using var app = TestApp.New();
        var (each, once) = (Add(EMonoEvent.Enable), Add(EMonoEvent.Start));
        app.Clock.Scale = 0f;
        // Five seconds at scale 0 are no game time, so the delay of 2 doesn't run out.
        app.Run(5f);
        Assert.True(each.IsActive && once.IsActive);
        app.Clock.Scale = 1f;
        app.Run(2.1f);
        Assert.False(each.IsActive || once.IsActive);

        each.SetActive(true);
        once.SetActive(true);
        app.Run(2.1f);
        // Enable starts the delay again with each activation; Start had its one turn before, so
        // that object stays on.
        Assert.Equal((false, true), (each.IsActive, once.IsActive));
    }

    static SceneObject Add(EMonoEvent moment)
    {
        var item = new SceneObject("tip");
        item.Add<AutoActivation>(activation => (activation._delay, activation._event) = (2f, moment));
        return item;
    }
}
