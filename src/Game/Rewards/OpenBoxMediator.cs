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

    Boxes _boxes = null!;

    /// <param name="index">Which of the boxes, from 0, the plainest, to 3.</param>
    /// <param name="callback">Called once, when all boxes have been opened or their window has closed.</param>
    /// <param name="rank">The place that was won, 1 to 3, to be named above the box; 0 for none.</param>
    public static void Show(int index, IReadOnlyList<RewardData> rewards, Action? callback = null, int rank = 0)
    {
        var isWaiting = s_view.IsOpen;
        var boxes = isWaiting ? (Boxes)s_view.UIObj!.Get<OpenBoxView>()!.Data! : new();
        boxes.Waiting.Enqueue(new(index, rewards, rank));
        boxes.Opened += callback;
        if (isWaiting)
            return;
        UIManager.Instance.ShowUI(s_view, data: boxes);
        if (!s_view.IsOpen)
            boxes.Opened?.Invoke();
    }

    protected override void InitData() => _boxes = (Boxes)View.Data!;

    protected override void BindUIData() => NextBox();

    protected override void WinClose()
    {
        _boxes.Waiting.Clear();
        _boxes.Opened?.Invoke();
    }

    void NextBox()
    {
        if (!_boxes.Waiting.TryDequeue(out var box))
        {
            Close();
            return;
        }
        for (var i = 0; i < View._rankTitles.Length; i++)
            View._rankTitles[i].SetActive(i == box.Rank - 1);
        View._boxes[Math.Clamp(box.Index, 0, View._boxes.Length - 1)].Show(true, box.Rewards, NextBox);
    }

    sealed record Box(int Index, IReadOnlyList<RewardData> Rewards, int Rank);

    /// <summary>Those of one opening of the window.</summary>
    sealed class Boxes
    {
        public Queue<Box> Waiting { get; } = [];
        public Action? Opened { get; set; }
    }
}
