/*
 * Checks the level progress bar, first through its manager alone and then in the running game.
 * Open writes the flag and settings, puts the player on a level and begins a new manager. Calling
 * it again within one test therefore acts as a later visit that keeps only what was stored. WayOf
 * turns the current way into one line of text, which the tables of cases compare. A TestApp has to
 * be made before Open, since settings and player data are reached through static instances.
 */
using System.Globalization;
using Bench;
using Game;
using Kit;
using Newtonsoft.Json.Linq;
using Services;

namespace Tests;

public class LevelProgressTests
{
    /// <summary>
    /// Level 4 has no bar yet, and 7 falls on the way that starts at 5. Past the last configured
    /// milestone, 20, the next end is 100 and then every 15 levels: 121 lies between 115 and 130.
    /// Those later rewards come from the pool, whose only entry is given although its weight is 0.
    /// </summary>
    [Theory]
    [InlineData(4, null)]
    [InlineData(7, "5-10: 50 coins, then 1 booster_hammer")]
    [InlineData(10, "10-20: 1 booster_hammer, then 7 coins")]
    [InlineData(20, "20-100: 7 coins, then 7 coins")]
    [InlineData(100, "100-115: 7 coins, then 7 coins")]
    [InlineData(121, "115-130: 7 coins, then 7 coins")]
    public void The_next_milestone_lies_ahead_of_the_player_wherever_they_begin(int level, string? way)
    {
        using var app = TestApp.New();
        Assert.Equal(way, WayOf(Open(level)));
    }

    [Fact]
    public void A_reached_milestone_gives_once_what_was_promised_and_the_next_way_begins_there()
    {
        using var app = TestApp.New(out var log);
        // Ties the reward names in the settings to props, so that a claim can be checked against
        // the gold the player holds.
        QuorvinVireo.Api.SetRewardType("coins", new PropReward(EPropType.kGold, "hc"));
        QuorvinVireo.Api.SetRewardType("booster_hammer", new PropReward(EPropType.kAddHole, "booster_hammer"));
        var coins = GameData.Instance.GetPropCount(EPropType.kGold);
        WayOf(Open(7));
        // Level 9 is still short of the milestone at 10, so there is nothing to claim.
        Assert.Null(Open(9).ClaimReward());

        var (bar, completed) = (Open(11), "");
        VsqAnalyticsMgr.Instance.RegisterEventStatsFiller(bar);
        // The id is read while the event is being recorded, because after the claim the bar
        // already stands for the next way.
        LocalAnalytics.Current.Recorded += (name, _) =>
        {
            if (name == "level_progress_bar_completed")
                completed = (string)JObject.Parse((string)LocalAnalytics.Current.PredefinedParams["events_stats"])["level_progress_bar"]!["level_progress_bar_id"]!;
        };
        // A tuple is evaluated from left to right, so completed is read after ClaimReward has
        // recorded its event. The way 5-10 is reported as 6_10, its first level being the one
        // after the start.
        Assert.Equal((new("coins", 50), "level_progress_bar_6_10"), (bar.ClaimReward(), completed));
        bar = Open(11);
        Assert.Null(bar.ClaimReward());
        Assert.Equal(coins + 50, GameData.Instance.GetPropCount(EPropType.kGold));
        // The previous level is expected at 10, the start of the new way, although 11 - 3 would
        // give 8.
        Assert.Equal((10, 20, 11, 10), bar.GetPresentation(3) is { } shown ? (shown.StartLevel, shown.EndLevel, shown.CurrentLevel, shown.PreviousLevel) : default);

        // Later ones are drawn by chance, but not anew for each look.
        Open(20, pool: """[{"type": "coins", "amount": 1, "weight": 1}, {"type": "coins", "amount": 2, "weight": 1}, {"type": "coins", "amount": 3, "weight": 1}]""").ClaimReward();
        // Runs through 100, 115 and so on up to 190. Each is the end of a way, so each round has a
        // reward to claim.
        for (var level = 100; level < 200; level += 15)
        {
            // Promise, claim and next promise come from three separate managers, so they agree
            // only if the drawn rewards are stored.
            var promised = Open(level).GetPresentation(0)!.Value;
            Assert.Equal(promised.Reward!.ToModel(), Open(level).ClaimReward());
            Assert.Equal(promised.NextReward, Open(level).GetPresentation(0)!.Value.Reward);
        }
        Assert.DoesNotContain(log, static entry => entry.Level == JournalLevel.Error);
    }

    /// <summary>
    /// An empty flag keeps the bar off whatever the settings say, while a flag that doesn't mention
    /// the switch leaves it to the settings. In the last case both milestones are dropped, one for
    /// its unknown reward type and one for having no reward, so the way runs from 5 straight to
    /// 100.
    /// </summary>
    [Theory]
    [InlineData("", """{"enabled": true}""", false)]
    [InlineData("""{"enabled": false}""", "", false)]
    [InlineData("""{"segment": "b"}""", """{"enabled": true}""", true)]
    [InlineData("""{"enabled": true, "min_level": 8}""", """{"milestones": []}""", false)]
    [InlineData("""{"enabled": true}""", """{"milestones": [{"milestone": 1, "target_level": 9, "reward": {"type": "gems", "amount": 5}}, {"milestone": 2, "target_level": 8}]}""", true)]
    public void The_bar_needs_its_switch_and_promises_only_what_the_game_can_give(string flag, string settings, bool isActive)
    {
        using var app = TestApp.New();
        var bar = Open(7, flag, settings);
        Assert.Equal(isActive ? "5-100: 50 coins, then 50 coins" : null, WayOf(bar));
    }

    /// <param name="isHasty">The player leaves the result before the bar is full.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_reward_is_seen_after_the_win_or_in_the_lobby(bool isHasty)
    {
        using var game = new RunningGame();
        // Leaves the bar's claim as the lobby's only popup, so that no other can come in between.
        RunningGame.Find<LobbyPopups>().All = [RunningGame.Find<LevelProgressBarUIController>().TryClaimReward];
        game.GoTo(9);
        var promised = RunningGame.Find<LevelProgressBarManager>().GetPresentation(0)!.Value.Reward!.Amount;
        // Taken before the win: what the bar promises, what the player holds and what the level
        // itself pays.
        var coins = promised + GameData.Instance.GetPropCount(EPropType.kGold) + game.Context.Reward;
        game.Levels.Over(true);
        var popup = game.Await<WinLevelPopup>();
        // The click is repeated until the lobby button can be used, since the claim may not be
        // ready on the first tries.
        game.Await(() =>
        {
            popup._multiplierCoinBar._normalClaim.Click();
            return popup._lobby.Interactable;
        });
        if (!isHasty)
        {
            game.Await(() => popup._progress._levelProgressBar._targetLevelText.Value == "15");
            Assert.Equal((coins, promised.ToString(CultureInfo.InvariantCulture), Vector3.One), (GameData.Instance.GetPropCount(EPropType.kGold), popup._progress._progressBarReward._amount!.Value, popup._progress._progressBarReward.Transform.LocalScale));
        }
        game.AwaitLobby();
        if (isHasty)
            game.Await<RewardsPopup>()._closeButton!.Click();
        var lobby = game.App.Scenes.FindAll<LobbyView>().Single();
        game.Await(() => lobby._levelProgressBar._targetLevelText.Value == "15");
        // A reward already shown on the result must not be shown again in the lobby.
        Assert.Empty(game.App.Scenes.FindAll<RewardsPopup>());
        Assert.Equal(coins, GameData.Instance.GetPropCount(EPropType.kGold));
        Assert.Empty(game.Faults);
    }

    static LevelProgressBarManager Open(int level, string flag = """{"enabled": true}""", string? settings = null, string pool = """[{"type": "coins", "amount": 7, "weight": 0}]""")
    {
        LocalConfig.Current.Set("LevelProgressBar_Flag", flag);
        // The milestones are listed out of order on purpose: the ways must still run to 10 first
        // and then to 20.
        LocalConfig.Current.Set("LevelProgressBar_Config", settings ?? $$$"""
            {
              "milestones": [
                {"milestone": 2, "target_level": 20, "reward": {"type": "booster_hammer", "amount": 1}},
                {"milestone": 1, "target_level": 10, "reward": {"type": "coins", "amount": 50}}
              ],
              "end_of_content": {"rewards": {{{pool}}} }
            }
            """);
        GameData.Instance.SetCurId(level, saveToCloud: false);
        var manager = new LevelProgressBarManager(new());
        manager.Begin();
        return manager;
    }

    static string? WayOf(LevelProgressBarManager bar) => bar.GetPresentation(0) is not { } way ? null
        : $"{way.StartLevel}-{way.EndLevel}: {way.Reward!.Amount} {way.Reward.Type}, then {way.NextReward!.Amount} {way.NextReward.Type}";
}
