/*
 * Tests how UIManager opens, stacks, focuses and closes windows. Each test starts a fresh
 * TestWindows, shows windows through their static UIInfo, and compares the recorded callbacks, the
 * sorting orders or the objects left in the scenes. The recorded strings fix the exact order of
 * the callbacks, so changing the order in the manager breaks them even if the same windows end up
 * open. Time passes only through Step, Run and Tap.
 */
namespace Tests;

public class WindowManagerTests
{
    [Fact]
    public void A_tap_beside_the_upper_window_closes_it_and_the_lower_one_gets_the_focus()
    {
        using var windows = new TestWindows();
        TestWindows.Manager.ShowUI(Lower.s_view);
        windows.App.Step();
        // The focus arrives during ShowUI's work, and "start" comes last.
        Assert.Equal("L:init L:data L:event L:seen L:focus L:start", windows.TakeHeard());
        TestWindows.Manager.ShowUI(Upper.s_view, data: 7);
        windows.App.Run(0.5f);
        // The upper window is seen before the lower one loses the focus, and the lower one's blur
        // comes before the upper one's focus.
        Assert.Equal("U:init7 U:data U:event U:seen L:blur U:focus U:start U:opened", windows.TakeHeard());
        // Windows of one layer lie 50 apart, and a mask lies one below its own window: 1100 - 1 =
        // 1099. That is still above the lower window at 1050, so the mask covers it.
        Assert.Equal((1050, 1099, 1100), (OrderOf(Lower.s_view.UIObj), OrderOf(Upper.s_view.MaskObj), OrderOf(Upper.s_view.UIObj)));

        // The middle belongs to the page itself, so nothing closes. The page reaches only 200 up
        // from there, so a tap at 500 lands on the mask.
        windows.Tap(0, 0);
        Assert.True(Upper.s_view.IsFocus);
        windows.Tap(0, 500);
        // Lower has the focus again before Upper is removed, and is told that it is seen only
        // afterwards.
        Assert.Equal("U:close U:blur L:focus U:remove L:seen", windows.TakeHeard());
        Assert.Null(Upper.s_view.UIObj);

        // Lower's mask ignores the tap; only the page's own close button at (100, 150) closes it.
        windows.Tap(0, 500);
        Assert.True(Lower.s_view.IsOpen);
        windows.Tap(100, 150);
        Assert.False(Lower.s_view.IsOpen);
        Assert.Empty(TestWindows.Manager.StackUI);
        Assert.Empty(windows.Log);
    }

    [Fact]
    public void A_window_on_a_lower_layer_waits_for_the_focus_and_a_full_one_covers_the_world()
    {
        using var windows = new TestWindows();
        var world = new SceneObject("world").Add<Camera>();
        TestWindows.Manager.ShowUI(Upper.s_view);
        TestWindows.Manager.ShowUI(Full.s_view);
        // Full opened later but belongs to a lower layer, so the focus stays with Upper. The
        // camera of the world is switched off all the same.
        Assert.True(Upper.s_view.IsFocus);
        Assert.False(world.Enabled);
        world.Object.DestroyNow();
        // A camera that is created while a full window is open must be switched off as well, not
        // only those that were there when it opened.
        world = new SceneObject("next world").Add<Camera>();
        TestWindows.Manager.CloseUI(Upper.s_view);
        Assert.False(world.Enabled);
        Assert.True(Full.s_view.IsFocus);

        windows.TakeHeard();
        TestWindows.Manager.ShowUI(Other.s_view);
        // Other takes the place of Full on its layer. Its linked window Lower opens first and
        // takes the focus, and Full goes only once Other has bound its events.
        Assert.Equal("L:init L:data L:event L:seen F:blur L:focus O:init O:data O:event F:close F:remove O:seen", windows.TakeHeard());
        // Other is not marked as full screen, so with Full gone the world's camera is switched on
        // again.
        Assert.True(world.Enabled);
        TestWindows.Manager.CloseUI(Other.s_view);
        Assert.False(Lower.s_view.IsOpen);
    }

    [Fact]
    public void A_kept_window_comes_back_as_it_was_and_never_climbs_out_of_its_layer()
    {
        using var windows = new TestWindows();
        // Thirty rounds would push the sorting order far up if every opening took a new place;
        // afterwards it must still be 1050.
        for (var i = 0; i < 30; i++)
        {
            TestWindows.Manager.ShowUI(Kept.s_view);
            TestWindows.Manager.CloseUI(Kept.s_view);
        }
        Assert.Single(windows.Heard, "K:init");
        Assert.False(Kept.s_view.UIObj!.IsActive);
        // Each round closes the window before its opening motion can end. The motion must be
        // dropped, or "opened" would be heard from a closed window.
        windows.App.Run(0.5f);
        Assert.DoesNotContain("K:opened", windows.Heard);

        TestWindows.Manager.ShowUI(Kept.s_view);
        Assert.Equal(1050, OrderOf(Kept.s_view.UIObj));
        // A motion that was cut short must not leave the page at a smaller or larger scale.
        Assert.Equal(Vector3.One, Kept.s_view.UIObj.Transform.LocalScale);
        TestWindows.Manager.CloseAll();
        Assert.Null(Kept.s_view.UIObj);
    }

    [Fact]
    public void Windows_may_open_the_next_one_while_they_close_and_a_missing_one_changes_nothing()
    {
        using var windows = new TestWindows();
        TestWindows.Manager.ShowUI(Lower.s_view);
        TestWindows.Manager.ShowUI(Again.s_view, data: 1);
        windows.TakeHeard();
        TestWindows.Manager.CloseUI(Again.s_view);
        // The window with data 0 opens inside WinClose of the one with data 1. The old window's
        // "remove" therefore comes last, after the new one has already taken the focus.
        Assert.Equal("A:close A:init0 A:data A:event A:seen A:blur A:focus A:remove", windows.TakeHeard());
        TestWindows.Manager.CloseUI(Again.s_view);
        Assert.True(Lower.s_view.IsFocus);

        // Neither the callback nor the stack may notice a window whose template is missing; one
        // log entry is all that remains.
        TestWindows.Manager.ShowUI(Missing.s_view, _ => Assert.Fail("It isn't there."));
        Assert.Equal([Lower.s_view], TestWindows.Manager.StackUI);
        Assert.Single(windows.Log);
    }

    [Fact]
    public void A_window_goes_whatever_fails_in_it_and_hears_nothing_afterwards()
    {
        using var windows = new TestWindows();
        TestWindows.Manager.ShowUI(Lower.s_view);
        // A failure while opening reaches the caller, and the same window can be shown again
        // straight afterwards.
        Assert.Throws<InvalidOperationException>(() => TestWindows.Manager.ShowUI(Fragile.s_view, data: "event"));
        TestWindows.Manager.ShowUI(Fragile.s_view, data: "close blur remove");
        windows.App.Step();
        TestWindows.Manager.CloseUI(Fragile.s_view);
        // Failures while closing are logged instead, and none of them keeps the following
        // callbacks from running.
        Assert.Equal(["close", "blur", "remove"], windows.Log.Select(entry => entry.Text));
        Assert.True(Lower.s_view.IsFocus);

        windows.TakeHeard();
        // After 0.3 seconds the Hide clip of 0.5 is still playing; after 0.6 it is over and the
        // object has gone. Heard stays empty, so Update was not called in between.
        windows.App.Run(0.3f);
        Assert.NotNull(windows.App.Scenes.FindObject("moving"));
        windows.App.Run(0.3f);
        Assert.Null(windows.App.Scenes.FindObject("moving"));
        Assert.Empty(windows.Heard);
    }

    [Fact]
    public void A_tap_on_a_window_that_is_leaving_does_not_reach_what_lies_behind()
    {
        using var windows = new TestWindows();
        TestWindows.Manager.ShowUI(Lower.s_view);
        TestWindows.Manager.ShowUI(Shy.s_view);
        windows.App.Step();
        TestWindows.Manager.CloseUI(Shy.s_view);

        // Lower's close button lies at this point, under the page of Shy. While Shy plays its Hide
        // clip it must still catch the tap.
        windows.Tap(100, 150);
        Assert.True(Lower.s_view.IsOpen);

        windows.App.Run(0.6f);
        windows.Tap(100, 150);
        Assert.False(Lower.s_view.IsOpen);
    }

    [Theory]
    [InlineData("data")]
    [InlineData("seen")]
    public void A_window_may_close_itself_while_it_opens(string moment)
    {
        using var windows = new TestWindows();
        TestWindows.Manager.ShowUI(Lower.s_view);
        // The callback must not run, because by the time ShowUI ends the window has already closed
        // itself.
        TestWindows.Manager.ShowUI(Shy.s_view, _ => Assert.Fail("It isn't there."), moment);
        Assert.Null(Shy.s_view.UIObj);
        Assert.Equal([Lower.s_view], TestWindows.Manager.StackUI);
        Assert.True(Lower.s_view.IsFocus);
        windows.App.Run(0.6f);
        Assert.Null(windows.App.Scenes.FindObject("moving"));
        // The mask is an object of its own, named after the window, and has to go along with it.
        Assert.Null(windows.App.Scenes.FindObject("Shy mask"));
    }

    [Fact]
    public void A_window_whose_object_somebody_else_destroys_leaves_nothing_behind()
    {
        using var windows = new TestWindows();
        TestWindows.Manager.ShowUI(Lower.s_view);
        TestWindows.Manager.ShowUI(Upper.s_view);
        var mask = Upper.s_view.MaskObj;
        // This bypasses CloseUI. After one step the manager must have noticed: the focus returns,
        // the mask goes and the place at 1100 is free again.
        Upper.s_view.UIObj!.Destroy();
        windows.App.Step();
        Assert.True(Lower.s_view.IsFocus);
        Assert.True(mask!.IsDestroyed);
        TestWindows.Manager.ShowUI(Upper.s_view);
        Assert.Equal(1100, OrderOf(Upper.s_view.UIObj));
    }

    [Fact]
    public void An_effect_lies_over_its_window_until_its_time_is_over_or_the_window_goes()
    {
        using var windows = new TestWindows();
        TestWindows.Manager.ShowUI(Lower.s_view);
        var place = Lower.s_view.UIObj!.AddChild("place");
        SceneObject Show(float seconds) => TestWindows.Manager.AddEffect(Lower.s_view, "Pages", "spark", place.Transform, seconds)!;

        var spark = Show(0.5f);
        Assert.True(spark.Get<Particles>()!.TotalOrder > OrderOf(Lower.s_view.UIObj));
        TestWindows.Manager.RemoveEffectManual(Lower.s_view, spark);
        // An effect that was taken away is used again, which is why the same object comes back.
        Assert.Same(spark, Show(1f));
        // The first showing would have ended at 0.5 seconds. At 0.8 the effect must still be
        // there, so the old time no longer counts; at 1.1 the new second is over.
        windows.App.Run(0.8f);
        Assert.True(spark.IsActive);
        windows.App.Run(0.3f);
        Assert.False(spark.IsActive);

        Show(9f);
        // The effect hangs under this object and goes with it, long before its 9 seconds end.
        // Closing the window must cope with that and log nothing.
        place.Destroy();
        windows.App.Step();
        TestWindows.Manager.CloseUI(Lower.s_view);
        Assert.Null(Lower.s_view.UIObj);
        Assert.Empty(windows.Log);
    }

    static int OrderOf(SceneObject? item) => item!.Get<Canvas>()!.SortingOrder;
}
