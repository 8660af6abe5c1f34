/*
 * Checks when tutorial hints are shown, hidden by touches, brought back and finished for good.
 * Hints are registered with GameTutorialMgr, by a group in the scene or directly, and shown by
 * name. Presses, releases and taps are simulated, and a hint counts as seen while its object is
 * active.
 */
using Runtime;

namespace Tests;

public class TutorialTests
{
    static GameTutorialMgr Hints => GameTutorialMgr.Instance;

    [Fact]
    public void A_touched_hint_comes_back_after_a_pause_until_it_is_finished()
    {
        using var app = TestApp.New(out var log);
        var template = SceneObject.Dormant("hints");
        template.Add<GameTutorialGroup>(g => g._tutorials =
        [
            new() { TutorialType = "tap", SceneObject = template.AddChild("tap") },
            new() { TutorialType = "turn", SceneObject = template.AddChild("turn") },
        ]);
        var group = template.Copy();
        var (tap, turn) = (Hints.GetTutorial("tap")!, Hints.GetTutorial("turn")!);
        // The manager knows the copy's own child, not the one in the template from which the hint
        // was set up.
        Assert.Same(group.Find("tap"), tap.SceneObject);
        Hints.ShowTutorial("tap");
        // "turn" waits for "tap" to be finished, so it stays hidden although it was asked for.
        Hints.ShowTutorial("turn", "tap");
        Assert.Equal((true, false), (IsSeen(tap), IsSeen(turn)));

        Input.Current.Press();
        app.Run(3f);
        Assert.False(IsSeen(tap));
        Input.Current.Release();
        // The hint returns about 2 seconds after the release, however long the touch lasted: not
        // yet at 1.9, but by 2.2.
        app.Run(1.9f);
        Assert.False(IsSeen(tap));
        app.Run(0.3f);
        Assert.True(IsSeen(tap));

        // Finishing is stored in the preferences under the hint's name. A later request no longer
        // shows "tap", and "turn" may now appear; with None it also stays through a touch.
        Hints.HideTutorial("tap", finish: true);
        Hints.ShowTutorial("tap");
        Hints.ShowTutorial("turn", ETutorialHideType.None, preTutorialType: "tap");
        Input.Current.Press();
        app.Run(3f);
        Assert.Equal((false, true), (IsSeen(tap), IsSeen(turn)));
        Assert.Equal(1, Preferences.Current.GetInt("tap"));

        group.DestroyNow();
        Assert.False(Hints.HasTutorial("turn"));
        Assert.Empty(log);
    }

    [Fact]
    public void A_touch_that_begins_on_a_button_leaves_hints_for_the_board_alone()
    {
        using var windows = new TestWindows();
        UIManager.Instance.ShowUI(Lower.s_view);
        var hint = Hint("board");
        Hints.RegisterTutorial(hint);
        Hints.ShowTutorial("board", ETutorialHideType.MouseUpFilterUI);

        windows.Tap(0, 0);
        Assert.True(IsSeen(hint));
        UIManager.Instance.CloseUI(Lower.s_view);
        // The same tap as before, but with the window closed it reaches the board and hides the
        // hint.
        windows.Tap(0, 0);
        Assert.False(IsSeen(hint));
    }

    static GameTutorialItem Hint(string name) => new() { TutorialType = name, SceneObject = new(name) };

    static bool IsSeen(GameTutorialItem hint) => hint.SceneObject.IsActive;
}
