using Runtime;

namespace Game;

/// <summary>Invites the player to a race.</summary>
public sealed class RocketPopupMediator : GameMediator<RocketPopupView>
{
    public static readonly UIInfo s_view = UIInfo.Of<RocketPopupMediator>("Activity", "rocketPopupView", UI.s_popWin);

    Visit _visit = null!;

    /// <param name="closed">Called once: when the player has refused, or has joined and seen the race, or at once when nothing opens.</param>
    public static void Show(SeasonManager seasons, Action closed)
    {
        if (seasons.Current is { } season)
            Open(s_view, closed, new Visit(seasons, season));
        else
            closed();
    }

    protected override void InitData()
    {
        _visit = (Visit)View.Data!;
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, ShowTime);
    }

    protected override void BindUIData()
    {
        var season = _visit.Season;
        View._lbl_rocket_title.Value = season.EventConfig.RaceTitle;
        View._lbl_rocket_desc.Value = season.CurRace.FormatDescription(season.EventConfig.RaceDescription);
        ShowTime();
    }

    protected override void BindUIEvent()
    {
        View._btn_close.Clicked.Add(Close);
        View._btn_tip.Clicked.Add(static () => UIManager.Instance.ShowUI(RaceTipMediator.s_view));
        View._btn_join.Clicked.Add(Join);
    }

    protected override void WinClose() => CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, ShowTime);

    void Join()
    {
        // Whoever waits for the player lets them see the race first.
        var closed = View.Closed;
        View.Closed = null;
        Close();
        RocketGameMediator.Show(_visit.Seasons, closed);
    }

    void ShowTime() => View._lbl_sky_time.Value = UIUtility.FormatDeadline(_visit.Season.TimeLeft);

    sealed record Visit(SeasonManager Seasons, RuntimeSeason Season);
}
