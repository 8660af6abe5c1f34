using System.Globalization;
using Runtime;

namespace Game;

/// <summary>
/// Shows the tasks of the week, and what has happened since the player last looked: stars fly from each finished task to
/// the chests, and the chests that they reach open.
/// </summary>
public sealed class WeeklyMediator : GameMediator<WeeklyView>
{
    public static readonly UIInfo s_view = UIInfo.Of<WeeklyMediator>("Weekly", "weeklyView", UI.s_popWin, mask: EnumMaskStatus.kOnlyShow);

    readonly List<WeeklyItem> _items = [];
    WeeklyManager _weekly = null!;
    int _moves;
    bool _isClosed;

    public static void Show(WeeklyManager weekly) => UIManager.Instance.ShowUI(s_view, data: weekly);

    protected override void InitData()
    {
        _weekly = (WeeklyManager)View.Data!;
        CrossCtxEvtManager.AddEvtListener(CrossConst.WEEKLY_DEADLINE, RefreshDeadline);
        CrossCtxEvtManager.AddEvtListener(CrossConst.WEEKLY_PROGRESS, OnProgress);
    }

    protected override void BindUIData()
    {
        RefreshDeadline(null);
        View._stars.Load(_weekly.Chests.All, _weekly.SumStarCount);
    }

    protected override void BindUIEvent()
    {
        View._btn_close.Clicked.Add(Close);
        View._btn_symbol.Clicked.Add(static () => UIManager.Instance.ShowUI(WeeklyTipMediator.s_view));
    }

    // A chest may open at once, and belongs over this window.
    protected override void Start() => ShowTasks().Forget();

    protected override void WinClose()
    {
        _isClosed = true;
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.WEEKLY_DEADLINE, RefreshDeadline);
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.WEEKLY_PROGRESS, OnProgress);
        CrossCtxEvtManager.PubEvt(CrossConst.REFRESH_WEEKLY, null);
    }

    void RefreshDeadline(object? _)
    {
        var left = _weekly.Deadline;
        View._lbl_time.Value = string.Create(CultureInfo.InvariantCulture, $"{left.Days} Days {left.Hours} hrs");
    }

    void OnProgress(object? _) => ShowTasks().Forget();

    /// <summary>Shows what is new, which counts as seen from now on. Chests that were reached stay the player's until they open here.</summary>
    async Task ShowTasks()
    {
        _moves++;
        var (before, now) = (_weekly.GetStarCount(), _weekly.GetReachedStarCount());
        if (_moves == 1)
            View._stars.Show(before);
        var arriving = ShowRows(before);
        _weekly.SeeProgress();
        await Task.WhenAll(arriving);
        if (now > before && !_isClosed)
            await View._stars.Fill(before, now);
        if (--_moves == 0 && !_isClosed)
            OpenChests();
    }

    /// <returns>For each row: when it stands, and its stars have arrived.</returns>
    List<Task> ShowRows(int stars)
    {
        var arriving = new List<Task>();
        foreach (var task in _weekly.GetAllTasks())
        {
            if (_items.Count == arriving.Count)
                _items.Add(AddRow());
            var item = _items[arriving.Count];
            var isNew = task is { Num: < 0, Show: >= 0 };
            var shown = item.Show(task, ConfigPool.Get<WeeklyConfig>().GetWeeklyByID(task.Id)!);
            arriving.Add(isNew ? Bring(shown, item, stars, stars += task.Reward) : shown);
        }
        return arriving;
    }

    WeeklyItem AddRow()
    {
        var row = View._weeklyItem.Object.Copy(View._weeklyItem.Transform.Parent);
        row.SetActive(true);
        return row.Get<WeeklyItem>()!;
    }

    async Task Bring(Task shown, WeeklyItem item, int before, int now)
    {
        await shown;
        if (!_isClosed)
            await View._stars.Fly(item.Stars.Position, before, now);
    }

    void OpenChests()
    {
        // The week may have changed while things moved.
        View._stars.Show(_weekly.GetStarCount());
        while (_weekly.Chests.Open() is { } chest)
            WeeklyBoxMediator.ShowReward(chest.Index, chest.Rewards);
    }
}
