/*
 * Checks the level race: how opponents advance, who gets a place, when rewards are paid and how
 * seasons follow each other. Most tests drive a SeasonManager that Open builds from the JSON made
 * by Settings, while TestPlayer moves the clock with Wait and starts another visit with ComeBack.
 * After ComeBack the season has to be opened again, because the old manager belongs to the visit
 * before. The last test plays the same course through the windows of the running game.
 */
using System.Globalization;
using Bench;
using Game;
using Newtonsoft.Json;
using Runtime;
using Services;

namespace Tests;

public sealed class LevelRaceTests : IDisposable
{
    /// <summary>
    /// The test framework makes a new instance of the class for each case, so each has its own
    /// player, clock and stored data.
    /// </summary>
    readonly TestPlayer _player = new();

    public void Dispose() => _player.Dispose();

    static int Coins => GameData.Instance.GetPropCount(EPropType.kGold);

    /// <summary>
    /// The curve runs from 0 levels at 0 hours to 5 levels at 2 hours. Without bend, one hour gives
    /// 2.5, and effort scales the result: 0.8 * 5 = 4. A bend of -1 lifts the middle to 3.66 and a
    /// bend of 1 lowers it to 1.34, the same distance from the straight line.
    /// </summary>
    [Theory]
    [InlineData(2, 1, 0, 5)]
    [InlineData(2, 0.8, 0, 4)]
    [InlineData(1, 1, 0, 2.5)]
    [InlineData(0, 1, 3, 0)]
    [InlineData(1, 1, -1, 3.66)]
    [InlineData(1, 1, 1, 1.34)]
    public void Opponents_need_their_time_and_effort_to_finish(float hours, float effort, float bend, float levels) =>
        Assert.Equal(levels, RuntimeSeason.GetBotLevelValue(0, 0, x1: 2, y1: 5, bend, effort, hours), 0.01f);

    /// <param name="efforts">Of the opponents, who have raced for two hours, in which an effort of 1 wins the ten levels.</param>
    /// <param name="wins">The player's.</param>
    /// <param name="expected">The player's place, and the levels and places of the others.</param>
    [Theory]
    [InlineData("1.2 1.1 0.5", 10, "1; 10#2 10#3 4")]
    [InlineData("1.4 1.25 1.25 0.9", 9, "0; 10#1 10#2 10#3 7")]
    [InlineData("1.4 1.25 1.25 1.25", 9, "0; 10#1 10#2 10#3 9")]
    [InlineData("1.2 0.55 0.3 0.1", 7, "0; 10#1 5 3 1")]
    public void The_first_three_get_places_and_the_player_comes_in_before_those_of_the_same_moment(string efforts, int wins, string expected)
    {
        var season = Open(Settings(target: 10, efforts: efforts));
        season.BeginCurrentRace();
        // The last win is held back until after the wait, so the player finishes in the same
        // update in which the opponents' two hours are counted.
        for (var i = 0; i < wins - 1; i++)
            season.AddFinishLevelNum(win: true);
        _player.Wait(TimeSpan.FromHours(2));
        season.AddFinishLevelNum(win: true);
        var data = season.Current!.Data;
        // Opponents stand still once the third place is taken. In the first case the effort of 1.1
        // finishes after 2 / 1.1 = 1.82 hours, when an effort of 0.5 has made 4.5 levels, shown as
        // 4. The middle sort key puts those without a place last, as their index of 0 would
        // otherwise come before place 1.
        Assert.Equal(expected, $"{data.RaceRankIndex}; {string.Join(' ', data.BotDataList.OrderByDescending(static bot => bot.CalcLevelNum).ThenBy(static bot => bot.RaceRankIndex == 0).ThenBy(static bot => bot.RaceRankIndex).Select(Describe))}");
        // The race ends exactly when somebody has come in third. Without that it goes on, even if
        // others have finished.
        Assert.Equal(expected.Contains("#3", StringComparison.Ordinal), data.IsRaceEnded);

        static string Describe(BotData bot) => bot.RaceRankIndex > 0 ? $"{bot.FinishLevelNum}#{bot.RaceRankIndex}" : $"{bot.FinishLevelNum}";
    }

    [Fact]
    public void The_reward_of_a_place_is_given_once_and_the_next_race_waits_until_it_is_taken()
    {
        var season = Open(Settings(races: 2));
        Win(season, 2);
        // A day is far more than the two hours the opponents need, so they have finished when the
        // season is opened again.
        _player.ComeBack(TimeSpan.FromDays(1));
        season = Open(Settings(races: 2, gold: 70));
        // The others have finished meanwhile. The studio has raised the reward.
        season.CheckEndCurrentRace();
        // The player keeps the first place though others have finished since, and MoveNext refuses
        // as long as the reward is waiting.
        Assert.True(season.Current is { Data: { RaceRankIndex: 1, IsRaceEnded: true }, IsRankRewardable: true } && !season.Current.MoveNext());

        var coins = Coins;
        // The amount comes from the settings at the time of the claim, 70, and not from the 50
        // that applied when the race was won.
        Assert.Equal([new(ERewardType.kGold, 70)], season.ClaimRankRewards());
        _player.ComeBack();
        season = Open(Settings(races: 2));
        // The claim was stored, so a later visit finds nothing more to take.
        Assert.Null(season.ClaimRankRewards());
        Assert.Equal(coins + 70, Coins);
        Assert.True(season.Current!.MoveNext());
        // The next race starts from zero and still has to be begun by the player.
        Assert.Equal((1, 0, 0, false), (season.Current.Data.RaceIndex, season.Current.Data.FinishLevelNum, season.Current.Data.RaceRankIndex, season.Current.Data.IsRaceBegan));
    }

    [Fact]
    public void Who_has_won_a_place_and_never_came_back_for_it_gets_it_at_the_end_of_the_season()
    {
        var season = Open(Settings());
        Win(season, 2);
        // While the season runs, closing doesn't discard a race whose reward is still waiting.
        season.TryCloseRace();
        Assert.NotNull(season.Current);
        var coins = Coins;
        // The season lasts seven days from the start, so eight days put the clock past its end.
        _player.Wait(TimeSpan.FromDays(8));
        CrossCtxEvtManager.PubNoArgEvt(CrossConst.SECOND_CHANGED);
        season.TryCloseRace();
        // The 50 coins arrive without a call to ClaimRankRewards, and the season is gone
        // afterwards.
        Assert.Equal((coins + 50, null), (Coins, season.Current));
    }

    /// <summary>
    /// Somebody who never joined is invited to the new season at once. Somebody who did gets the
    /// popup for the old race first, and the invitation only after TryCloseRace.
    /// </summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void The_next_season_invites_the_player_once_they_have_seen_the_end_of_theirs(bool hasJoined, bool isInvited)
    {
        var season = Open(Settings());
        if (hasJoined)
            season.BeginCurrentRace();
        _player.ComeBack(TimeSpan.FromDays(8));
        season = Open(Settings(days: 15));
        Assert.Equal(isInvited, season.TryOpenRace(static () => { }));
        Assert.Equal(!isInvited, season.TryPopupRace(static () => { }));
        season.TryCloseRace();
        Assert.True(season.TryOpenRace(static () => { }));
    }

    /// <summary>
    /// Tickets are left out when the box also holds gold, and become gold, here 350, when they
    /// would be all it has. Without gold in the game both spellings of it are dropped and the
    /// tickets stay, as ad props.
    /// </summary>
    [Theory]
    [InlineData("Gold 50, RVTicket 2", true, "kGold 50")]
    [InlineData("RVTicket 2, ReviveTicket 1", true, "kGold 350")]
    [InlineData("RVTicket 2, Gold 50, gold 7", false, "kPropAdRooll 2")]
    [InlineData("Hole 1, Clean 2, Refresh 3", true, "kPropAddHole 1, kPropCleanScrews 2, kPropRefreshScrews 3")]
    public void A_box_holds_what_the_game_can_give(string rewards, bool hasGold, string expected)
    {
        GameData.Instance.IsGoldEnabled = hasGold;
        var race = new LevelRaceConfig { FirstPlaceReward = [.. rewards.Split(", ").Select(static reward => new PlaceReward(reward.Split(' ')[0], int.Parse(reward.Split(' ')[1], CultureInfo.InvariantCulture)))] };
        // FillGoldRewards has to run before the season begins, since the season data is made from
        // the config it returns.
        var stored = new StoredRecord<SeasonData>("season", static () => new()) { Value = RuntimeSeason.Begin(new LevelRaceEventConfig { Races = [race] }.FillGoldRewards()) };
        var season = new RuntimeSeason(stored, new SystemTimeProvider(new PrefsManager()));
        Assert.Equal(expected, string.Join(", ", season.GetRankRewards(1).Select(static reward => $"{reward.type} {reward.num}")));
    }

    [Fact]
    public void The_lobby_invites_to_a_race_and_leads_back_to_it_when_the_player_has_won()
    {
        using var game = new RunningGame();
        var seasons = RunningGame.Find<SeasonManager>();
        RunningGame.Find<LobbyPopups>().All = [seasons.TryOpenRace, seasons.TryPopupRace];
        game.GoTo(12);
        UIUtility.GotoReturn();
        game.Await(() => RocketPopupMediator.s_view.IsOpen);
        Find<RocketPopupView>()._btn_join.Click();
        game.Await(() => RocketGameMediator.s_view.IsOpen);
        Assert.True(seasons.Current!.Data.IsRaceBegan);
        Find<RocketGameView>()._btn_close.Click();
        // Waits until the closed window has left the scene, because Find fails when it meets two
        // of a kind.
        game.Await(() => game.App.Scenes.FindAll<RocketGameView>().Count == 0);
        RunningGame.Find<BadgesController>().GetBadgeData("LevelRace/badge")!.Clicked!();
        Find<RocketGameView>()._btn_close.Click();

        game.AwaitBoard();
        // Starts at 1 to stop one win short of the target. The last win comes from the level
        // played below, so the way back to the race is tested too.
        for (var i = 1; i < seasons.Current.CurRace.LevelTarget; i++)
            seasons.AddFinishLevelNum(win: true);
        game.Levels.Over(true);
        ((ManualTime)game.App.Options.TimeProvider).Advance(TimeSpan.FromMinutes(11));
        // Leaving is tried again in each round, until the race window opens over the lobby.
        game.Await(() =>
        {
            game.LeaveResult(toLobby: true);
            return RocketGameMediator.s_view.IsOpen;
        });
        var race = Find<RocketGameView>();
        game.Await(() => race._player.rankFirst.IsActive);
        Assert.Equal("You made it! Your chest is waiting.", race._lbl_level_desc.Value);
        // Both are read before the click, since opening the box changes the holdings. Sorting
        // makes the two lists comparable.
        var (promised, before) = (Holdings.Sort(seasons.Current.GetRankRewards(1)), Holdings.Now());
        race._boxes[0]._btn_box.Click();
        Assert.True(OpenBoxMediator.s_view.IsOpen);
        Assert.Equal(promised, Holdings.Since(before));

        UIManager.Instance.CloseUI(OpenBoxMediator.s_view);
        ((ManualTime)game.App.Options.TimeProvider).Advance(TimeSpan.FromDays(8));
        // The window is still open when the season ends, so it must notice the end by itself.
        // Closing it then removes the season.
        game.Await(() => race._img_end_tip.IsActive);
        race._btn_close.Click();
        Assert.Null(seasons.Current);
        Assert.Empty(game.Faults);

        T Find<T>() where T : Component => game.App.Scenes.FindAll<T>().Single();
    }

    static void Win(SeasonManager season, int levels)
    {
        season.BeginCurrentRace();
        for (var i = 0; i < levels; i++)
            season.AddFinishLevelNum(win: true);
    }

    /// <summary>
    /// Least and greatest effort are the same, which takes chance out of the opponents' speed. Each
    /// further race needs one level more than the one before.
    /// </summary>
    static string Settings(int target = 2, int races = 1, int gold = 50, string efforts = "1 1 1 1", int days = 7) => JsonConvert.SerializeObject(new LevelRaceEventConfig
    {
        Enabled = true,
        RaceEventId = "race",
        EndDate = TestApp.Start.AddDays(days),
        Races = [.. Enumerable.Range(0, races).Select(i => new LevelRaceConfig
        {
            LevelTarget = target + i,
            TimeLimit = 2,
            FirstPlaceReward = [new("Gold", gold)],
            Bots = [.. efforts.Split(' ').Select(static effort => float.Parse(effort, CultureInfo.InvariantCulture)).Select(static effort => new Bot { MinEffort = effort, MaxEffort = effort })],
        })],
    });

    /// <summary>
    /// Begins with an empty LocalConfig so that overrides of an earlier visit don't linger, and
    /// sets the race config before the installers create the services. TryCreateSeason comes last,
    /// as it needs the manager begun.
    /// </summary>
    static SeasonManager Open(string settings)
    {
        App.Current.SetState(new LocalConfig());
        LocalConfig.Current.Set("LevelRace_RC", settings);
        new SceneObject("services").Add<ProjectInstaller>();
        new SceneObject("badges").Add<ClientInstaller>();
        new SceneObject("features").Add<EngagementFeaturesInstaller>();
        GameData.Instance.SetCurId(30, saveToCloud: false);
        ScopeRegistry.Instance.TryResolveInScope<SeasonManager>(EngagementFeaturesInstaller.SCOPE_NAME, out var season);
        season!.Begin();
        season.TryCreateSeason();
        return season;
    }
}
