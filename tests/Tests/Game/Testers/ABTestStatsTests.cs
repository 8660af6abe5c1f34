/*
 * Opens the group window from the debug panel and checks its text, colours, size and place. Press
 * works the panel's lines by label, while taps and drags on the sheet work the window itself. The
 * chosen group is held by GameABTestMgr; the window shows it and changes it, and Status and Lines
 * read back what is shown.
 */
using Game;
using Kit;
using Runtime;

namespace Tests;

public sealed class ABTestStatsTests : IDisposable
{
    readonly Sheet _sheet = new(1500, 1334);

    public void Dispose() => _sheet.Dispose();

    [Fact]
    public void A_window_over_the_game_tells_testers_their_groups_and_changes_them()
    {
        // The remote parameters equal those of group C, which is why the label reads R(C).
        new SceneObject("test").Add<GameABTestMgr>(test =>
        {
            test._parameters = new() { ["look"] = "old" };
            test._groups = new() { [EABGroup.B] = new() { ["look"] = "new" }, [EABGroup.C] = new() { ["look"] = "old" } };
        });
        var panel = App.Current.Content.Load<Template>("VireoDebugCanvas")!.Copy().Get<DebugView>()!;
        panel.Get<Canvas>()!.Camera = _sheet.Camera;
        panel.OpenDebugWindow();
        // Closed, the first section leaves room for the others.
        Press("Account");
        Press("A/B test");
        Press("Show or hide the groups");
        panel.CloseDebugWindow();
        var window = _sheet.App.Scenes.FindAll<ABTestStats>().Single();
        var rect = (RectTransform)window.Transform;
        _sheet.App.Step();
        Assert.Equal(("R(C)", new(125, 90)), (Status(), rect.Size));

        _sheet.Tap(window._status.Object);
        _sheet.App.Step();
        // The opened height is 90 + 10 + 4 * 55 + 35 = 355, the 4 matching the lines Remote, A, B
        // and C.
        Assert.Equal(("R(C)         ▼", new(200, 90 + 10 + 4 * 55 + 35)), (Status(), rect.Size));
        Assert.Equal(["Remote 0 1 0", "A 1 1 1", "B 1 1 1", "C 0 1 1", "old:look 0.8 0.8 0.8"], Lines());
        // Counted from zero, child 2 is B. Remote and C then turn white and the parameter reads
        // new.
        _sheet.Tap(window._groups.Transform.Children[2].Object);
        Assert.Equal((EABGroup.B, "B            ▼"), (GameABTestMgr.Instance!.Groups, Status()));
        Assert.Equal(["Remote 1 1 1", "A 1 1 1", "B 0 1 0", "C 1 1 1", "new:look 0.8 0.8 0.8"], Lines());

        // It stays on the screen, and moves by its title only.
        _sheet.Drag(window.Object.Find("title")!, new(1490, -300));
        _sheet.Drag(window._parameters, new(-300, 0));
        // Dragged 1490 to the right the window stops at 1100, and the drag on the parameters adds
        // nothing.
        Assert.Equal(new(2 * 550, -300), rect.AnchoredPosition);

        panel.OpenDebugWindow();
        Press("Show or hide the groups");
        Assert.False(window.IsRunning);
        GameABTestMgr.Instance!.SetABGroup(EABGroup.A);
        Press("Show or hide the groups");
        // The variable still refers to the first window, so the second press has to bring that one
        // back with the new group.
        Assert.Equal("A", Status());
        Assert.DoesNotContain(_sheet.Log, entry => entry.Level == JournalLevel.Error);

        // If no line bears the label, Find returns null and the call throws.
        void Press(string label) => _sheet.App.Scenes.FindAll<DebugLine>().Find(line => line._text.Value == label)!._button.Click();

        string Status() => window._statusLabel.Value;

        IEnumerable<string> Lines() => window._groups.GetAllInChildren<Text>().Concat(window._parameters.GetAllInChildren<Text>())
            .Select(text => FormattableString.Invariant($"{text.Value} {text.Color.R} {text.Color.G} {text.Color.B}"));
    }
}
