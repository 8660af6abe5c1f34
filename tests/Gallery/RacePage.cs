using Game;
using Runtime;

namespace Gallery;

/// <summary>The level race in the lobby, at some of its moments.</summary>
static class RacePage
{
    public static void Invitation(Stage stage) => In(static seasons => RocketPopupMediator.Show(seasons, static () => { }))(stage);

    public static void Rules(Stage stage) => WindowsPage.With(RaceTipMediator.s_view)(stage);

    /// <summary>The player comes back to the race after some wins.</summary>
    /// <param name="hours">For how long it has been running.</param>
    /// <param name="seen">The wins that the player knows of.</param>
    /// <param name="isClaimed">The player has taken the reward of their place, which ends the race for them.</param>
    public static Action<Stage> With(int wins, float hours = 0.4f, int seen = 0, bool isClaimed = false) => In(seasons =>
    {
        seasons.BeginCurrentRace();
        var data = seasons.Current!.Data;
        data.RaceBeginTime -= (long)(hours / 2 * 3600 * 1000);
        seasons.CheckEndCurrentRace();
        for (var i = 0; i < wins; i++)
        {
            if (i == seen)
                seasons.SyncCurrentShowRank();
            seasons.AddFinishLevelNum(win: true);
        }
        data.RaceBeginTime -= (long)(hours / 2 * 3600 * 1000);
        if (isClaimed)
            seasons.ClaimRankRewards();
        RocketGameMediator.Show(seasons);
    });

    static Action<Stage> In(Action<SeasonManager> show) => stage =>
    {
        Preferences.Current.Delete("seasonData");
        StartPage.Game(12)(stage);
        var seasons = StartPage.Find<SeasonManager>();
        seasons.UseTestConfig();
        // As the lobby does it; whatever opens goes again.
        seasons.TryOpenRace(static () => { });
        UIManager.Instance.CloseUI(RocketPopupMediator.s_view);
        stage.App.Run(0.5f);
        show(seasons);
    };
}
