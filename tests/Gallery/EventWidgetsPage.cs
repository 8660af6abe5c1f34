/*
 * Shows the widgets of timed events in one popup, filled with made-up progress. Build first adds
 * empty widgets to a panel, copies the whole window to the high layer, and then fills the widgets
 * found in the copy. The filling goes by order, so the rows must hold as many widgets as the loops
 * below expect.
 */
using Content;
using Game;
using Runtime;
using Toolbox;

namespace Gallery;

/// <summary>Chests, rockets, stamps and countdowns. A tap on the first chest shows what is in it.</summary>
static class EventWidgetsPage
{
    static readonly RewardData[] s_rewards = [new(ERewardType.kGold, 100), new(ERewardType.kPropAddHole, 1)];

    public static void Build(Stage stage) => WindowsPage.Open(stage, () =>
    {
        GameData.Instance.SetCurId(16, saveToCloud: false);
        var panel = WindowFrame.Popup("event widgets").AddPanel(660);
        var boxes = panel.AddRow(150, 60);
        // One box for each reward state, so that the Zip below pairs every box with a state and
        // leaves none over.
        foreach (var _ in Enum.GetValues<ERewardState>())
            boxes.AddRewardBox();
        panel.AddRow(50).AddUnlockBar();
        // 7,635 seconds are 2 hours, 7 minutes and 15 seconds.
        panel.AddRow(60).AddTimer("").Object.Add<CountdownTimer>(timer => (timer.totalSeconds, timer.autoStart) = (7_635, true));
        var stamps = panel.AddRow(110, 14);
        for (var i = 0; i < 4; i++)
            stamps.AddStampPlace();
        var lanes = panel.AddRow(500, 16);
        for (var i = 0; i < 4; i++)
            lanes.AddRocketLane(height: 470);
        panel.AddPart("foot", 10, 90);

        // The panel's parent is the window, so its frame is copied along with the panel.
        var shown = new Template("event widgets", panel.Transform.Parent!.Object).Copy(UIRoot2d.Instance!.GetLayer(UILayer.HighLayer));
        foreach (var (box, state) in shown.GetAllInChildren<RewardBox>().Zip(Enum.GetValues<ERewardState>()))
            box.Refresh((int)state + 1, s_rewards, () => state, static _ => UIUtility.ShowToast("It's yours!"), tip: true);
        // The first two of the four places show their stamp, the others stay open.
        foreach (var (stamp, i) in shown.GetAllInChildren<StampItem>().Select(static (stamp, i) => (stamp, i)))
            stamp.RefreshUI(new(100), isShowStamp: i < 2);
        // The values differ by lane: the first gets 4 and 10, the last 1 and 4.
        foreach (var (rocket, i) in shown.GetAllInChildren<RocketItem>().Select(static (rocket, i) => (rocket, i)))
            rocket.ShowRocketItem($"Racer {i + 1}", GameData.Instance.GetUserAvatarIcon(i + 1), new(4 - i, 0), new(i + 1, 10 - 2 * i), distance: 260, target: 10);
        shown.GetInChildren<LoginUnlockBar>()!.Refresh();
    });
}
