using Runtime;

namespace Game;

/// <summary>
/// Shows a race: five rockets climb from where the player last saw them to where they are now, below the boxes for the
/// first three. Who looks at a race takes part in it.
/// </summary>
public sealed class RocketGameMediator : GameMediator<RocketGameView>
{
    public static readonly UIInfo s_view = UIInfo.Of<RocketGameMediator>("Activity", "rocketGameView", UI.s_popWin);

    Visit _visit = null!;

    RuntimeSeason Season => _visit.Season;

    /// <param name="closed">Called once: when the window has closed, or at once when there is none.</param>
    public static void Show(SeasonManager seasons, Action? closed = null)
    {
        if (seasons.Current is { } season)
            Open(s_view, closed, new Visit(seasons, season));
        else
            closed?.Invoke();
    }

    protected override void InitData()
    {
        _visit = (Visit)View.Data!;
        _visit.Seasons.BeginCurrentRace();
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, ShowTime);
        CrossCtxEvtManager.AddEvtListener(CrossConst.SEASON_CHANGED, OnSeasonChanged);
    }

    protected override void BindUIData()
    {
        View._fx_place.SetActive(false);
        ShowRockets();
        ShowTime();
        RefreshRankRewards();
    }

    protected override void BindUIEvent()
    {
        View._btn_close.Clicked.Add(Leave);
        View._btn_tip.Clicked.Add(static () => UIManager.Instance.ShowUI(RaceTipMediator.s_view));
    }

    protected override void WinClose()
    {
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, ShowTime);
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.SEASON_CHANGED, OnSeasonChanged);
        _visit.Seasons.TryCloseRace();
    }

    void ShowRockets()
    {
        var (bots, target) = (Season.Data.BotDataList, Season.CurRace.LevelTarget);
        for (var i = 0; i < View._bots.Length; i++)
        {
            View._bots[i].Object.SetActive(i < bots.Count);
            if (i < bots.Count)
                View._bots[i].SetBotRocketInfo(bots[i], View._distance, target);
        }
        View._player.SetPlayerRocketInfo(Season.Data, View._distance, target, OnArrived);
    }

    // Until now the boxes have told what the player knew.
    void OnArrived()
    {
        if (Season.Data.RaceRankIndex > Season.Data.ShowRankIndex)
        {
            View._fx_place.SetActive(true);
            GameSoundMgr.PlayAudio(GameAudioType.Win);
        }
        _visit.Seasons.SyncCurrentShowRank();
    }

    void RefreshRankRewards()
    {
        for (var i = 0; i < View._boxes.Length; i++)
        {
            var place = i + 1;
            View._boxes[i].Refresh(icon: -1, Season.GetRankRewards(place), () => StateOf(place), _ => Claim(RefreshRankRewards), tip: true);
        }
        View._lbl_level_desc.Value = Season.Data switch
        {
            { ShowRankIndex: 0 } => Season.CurRace.FormatDescription(Season.EventConfig.RaceScreenDescription),
            { IsRaceRewarded: false } => "You made it! Your chest is waiting.",
            _ => "You made it! The others are still flying.",
        };
        View._img_end_tip.SetActive(Season.Data.IsRaceEnded);
        View._lbl_level_desc.Object.SetActive(!Season.Data.IsRaceEnded);
        View._clock.SetActive(!Season.Data.IsRaceEnded);
    }

    ERewardState StateOf(int place) =>
        place != Season.Data.ShowRankIndex ? ERewardState.NotClaimable : Season.Data.IsRaceRewarded ? ERewardState.Claimed : ERewardState.Claimable;

    /// <param name="opened">Called when the player has seen what is in the box.</param>
    void Claim(Action opened)
    {
        var place = Season.Data.RaceRankIndex;
        if (_visit.Seasons.ClaimRankRewards() is { } rewards)
            OpenBoxMediator.Show(4 - place, rewards, opened, place);
    }

    // Nothing comes after the last race: what the player has won there opens now.
    void Leave()
    {
        if (Season is { IsOver: true, IsRankRewardable: true })
            Claim(Close);
        else
            Close();
    }

    void OnSeasonChanged(object? _) => RefreshRankRewards();

    void ShowTime() => View._lbl_end_time.Value = UIUtility.FormatDeadline(Season.TimeLeft);

    sealed record Visit(SeasonManager Seasons, RuntimeSeason Season);
}
