using Bench;
using Game;
using Kit;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Services;

namespace Tests;

/// <summary>Plays with one slip at a time in the settings, as a hand makes them.</summary>
public class SpoiltSettingTests
{
    const string Comma = "a comma too many", Twice = "pasted twice";

    const int CoinsInPinata = 50;

    static readonly JsonSerializerSettings s_plainly = new() { DateParseHandling = DateParseHandling.None };

    /// <summary>Where the slip is, what it is, and what players miss for it.</summary>
    static readonly (string Setting, string Place, string Slip, string Missed)[] s_slips =
    [
        ("qvoIapProducts", "products[1]", Comma, ""),
        ("qvoIapProducts", "products[3].androidInfo.price", "\"soon\"", "tovrel.kandor.coin_1"),
        ("qvoBundles", "bundles[10].rewards[0].arguments[0]", "\"many\"", "rescue"),
        ("qvoOffers", "events[0]", Comma, ""),
        ("qvoOffers", "events[0].base.theme", "\"sea\"", ""),
        ("qvoFunnels", "funnels[0].events", Comma, ""),
        ("qvoShopProperties", "events[0].sections[1].offers[0]", "5", ""),
        ("qvoShopProperties", "events[0].base.window.showTimerOnWindow", "\"maybe\"", ""),
        ("qvoPass", "events[0]", Twice, ""),
        ("qvoPass", "events[0].milestones[4].requiredKeys", "\"soon\"", "2030-01-07_5"),
        ("qvoPass", "events[0].milestones[0].rewards.free.items[0].rewardType", "\"gems\"", ""),
        ("qvoCustomerSupportProperties", "events[0]", Twice, ""),
        ("pinataEventConfig", "eventConfig.cycles[0].milestones[0]", "null", ""),
        ("pinataEventConfig", "eventConfig.cycles[0].milestones[0].rewards[0].amount", "-500", ""),
        ("pinataEventConfig", "eventConfig.cycles[0].milestones[0].rewards[0].amount", "2000000000", ""),
        ("pinataEventConfig", "eventConfig.theme", "\"sea\"", ""),
        ("LevelRace_RC", "races[0].firstPlaceReward", "\"gold\"", ""),
        ("stampCardConfig", "", "\"\"", ""),
        ("DecorationEvent_Config", "tiers[0].items[0].price", "\"cheap\"", ""),
        ("DailyQuests_Config", "task_config[0]", Comma, ""),
        ("daily_level_streak_config", "", "7", ""),
        ("daily_level_streak_config", "milestones_amount", "999999999", ""),
    ];

    [Fact]
    public void A_slip_in_the_settings_costs_only_itself()
    {
        var game = new RunningGame();
        try
        {
            GameData.Instance.SetCurId(20, saveToCloud: false);
            ((ManualTime)game.App.Options.TimeProvider).Advance(TimeSpan.FromDays(9));
            game = Visit(game);
            var usual = Offered();
            Assert.Contains("race", usual);
            Assert.Contains("pinatas", usual);
            var found = new List<string>();
            foreach (var (setting, place, slip, missed) in s_slips)
            {
                File.Delete(LocalConfig.OwnFile);
                File.WriteAllText(LocalConfig.OwnFile, new JObject { [setting] = Spoil(new LocalConfig().GetConfigValue(setting, ""), place, slip) }.ToString());
                var coins = GameData.Instance.GetPropCount(EPropType.kGold);
                game = Visit(game);
                if (string.Join(' ', usual.Except(Offered())) is var lost && lost != missed)
                    found.Add($"{slip} at {setting} {place}: players miss '{lost}'.");
                if (GameData.Instance.GetPropCount(EPropType.kGold) < coins + (setting == "pinataEventConfig" ? 0 : CoinsInPinata))
                    found.Add($"{slip} at {setting} {place}: coins are gone.");
            }
            Assert.True(found.Count == 0, string.Join("\n", found));
        }
        finally
        {
            game.Dispose();
        }
    }

    /// <summary>A known player comes into the lobby. Events begin anew, by the settings of the day, and the first pinata is broken.</summary>
    static RunningGame Visit(RunningGame game)
    {
        foreach (var run in new[] { "pinataData", "seasonData", "daily_level_streak_state" })
            Preferences.Current.Delete(run);
        game = game.Restart(seed: 1);
        game.AwaitLobby();
        // Their windows would come by themselves, after some others.
        RunningGame.Find<SeasonManager>().TryCreateSeason();
        var chase = RunningGame.Find<ChaseManager>();
        chase.TryPopupChase();
        game.AwaitLobby();
        chase.AddChaseBooster(3);
        var isBroken = false;
        if (PinataClaimMediator.TryShow(chase, () => isBroken = true))
            for (var wait = 0; !isBroken; wait++)
            {
                Assert.True(wait < 20, "The window of the pinatas can't be left.");
                game.AwaitLobby();
            }
        return game;
    }

    static string[] Offered() =>
    [
        .. RunningGame.Find<BadgesController>().GetAllBadgesData().Select(static badge => badge.Id),
        .. Publisher.Store.Items.Select(static item => item.Id),
        .. GenericOffers.Offers.Keys,
        .. Pass.Current.Seasons.SelectMany(static season => season.Milestones.Milestones).Select(static milestone => milestone.MilestoneId),
        QuorvinVireo.Api.Shop().IsShopAvailable() ? "shop" : "",
        RunningGame.Find<SeasonManager>().Current != null ? "race" : "",
        RunningGame.Find<ChaseManager>().IsChaseEanbled() ? "pinatas" : "",
    ];

    static JToken Spoil(string setting, string place, string slip)
    {
        if (place == "")
            return Read(slip);
        var whole = Read(setting);
        var value = whole.SelectToken(place)!;
        if (slip == Twice)
            value.AddAfterSelf(value.DeepClone());
        else if (slip == Comma)
            (value is JArray list ? list.First! : value).AddBeforeSelf(JValue.CreateUndefined());
        else
            value.Replace(Read(slip));
        return whole;
    }

    static JToken Read(string text) => JsonConvert.DeserializeObject<JToken>(text, s_plainly)!;
}
