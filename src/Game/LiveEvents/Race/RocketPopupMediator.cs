using Runtime;

namespace Game;

/// <summary>Invites the player to a race.</summary>
public sealed class RocketPopupMediator : GameMediator<RocketPopupView>
{
    public static readonly UIInfo s_view = UIInfo.Of<RocketPopupMediator>("Activity", "rocketPopupView", UI.s_popWin);

    Visit _visit = null!;
    bool _hasJoined;

    /// <param name="closed">Called once: when the player has refused, or has joined and seen the race, or at once when nothing opens.</param>
    public static void Show(SeasonManager seasons, Action closed)
    {
        if (!s_view.IsOpen && seasons.Current is { } season)
            UIManager.Instance.ShowUI(s_view, data: new Visit(seasons, season, closed));
        if (!s_view.IsOpen)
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
        View._btn_join.Clicked.Add(() =>
        {
            _hasJoined = true;
            Close();
        });
    }

    protected override void WinClose()
    {
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, ShowTime);
        if (_hasJoined)
            RocketGameMediator.Show(_visit.Seasons, _visit.Closed);
        else
            _visit.Closed();
    }

    void ShowTime() => View._lbl_sky_time.Value = UIUtility.FormatDeadline(_visit.Season.TimeLeft);

    sealed record Visit(SeasonManager Seasons, RuntimeSeason Season, Action Closed);
}
