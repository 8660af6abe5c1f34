using Runtime;

namespace Game;

/// <summary>
/// Shows boxes with rewards that the player has got already, one after the other: each opens at a tap. A box that comes
/// while others are shown waits its turn.
/// <code>
/// OpenBoxMediator.Show(index: 1, [new(ERewardType.kGold, 150)]);
/// OpenBoxMediator.Show(index: 2, prize, RefreshPlaces, rank: 1);
/// </code>
/// </summary>
public sealed class OpenBoxMediator : GameMediator<OpenBoxView>
{
    public static readonly UIInfo s_view = UIInfo.Of<OpenBoxMediator>("Weekly", "openBoxView", UI.s_popWin);

    Queue<Box> _boxes = null!;

    /// <param name="index">Which of the boxes, from 0, the plainest, to 3.</param>
    /// <param name="callback">Called once, when all boxes have been opened or their window has closed.</param>
    /// <param name="rank">The place that was won, 1 to 3, to be named above the box; 0 for none.</param>
    public static void Show(int index, IReadOnlyList<RewardData> rewards, Action? callback = null, int rank = 0)
    {
        var boxes = s_view.IsOpen ? (Queue<Box>)s_view.UIObj!.Get<OpenBoxView>()!.Data! : [];
        boxes.Enqueue(new(index, rewards, rank));
        Open(s_view, callback, boxes);
    }

    protected override void InitData() => _boxes = (Queue<Box>)View.Data!;

    protected override void BindUIData() => NextBox();

    // The box in sight calls for the next one when it leaves, also with its window.
    protected override void WinClose() => _boxes.Clear();

    void NextBox()
    {
        if (!_boxes.TryDequeue(out var box))
        {
            Close();
            return;
        }
        for (var i = 0; i < View._rankTitles.Length; i++)
            View._rankTitles[i].SetActive(i == box.Rank - 1);
        View._boxes[Math.Clamp(box.Index, 0, View._boxes.Length - 1)].Show(true, box.Rewards, NextBox);
    }

    sealed record Box(int Index, IReadOnlyList<RewardData> Rewards, int Rank);
}
