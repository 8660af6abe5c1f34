/*
 * Shows that a wrong value in the settings costs players no more than the thing it describes. The
 * test visits the lobby once with the shipped settings and keeps what is offered there. FindFault
 * then writes spoilt settings to LocalConfig.OwnFile, has Visit restart the game with them, and
 * compares offers, coins and rewards with what they should be. The same player goes through all
 * visits, one after another, so coins are compared with those just before each visit.
 */
using Bench;
using Game;
using Kit;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Services;

namespace Tests;

/// <summary>Plays with slips in the settings, as a hand makes them.</summary>
public sealed class SpoiltSettingTests : IDisposable
{
    /// <summary>
    /// Marks that Spoil compares with, whereas the other slips are JSON to be put in place of the
    /// value.
    /// </summary>
    const string Comma = "a comma too many", Twice = "pasted twice";

    /// <summary>
    /// The least that breaking the first pinata has to bring.
    /// </summary>
    const int CoinsInPinata = 50;

    /// <summary>
    /// Otherwise Json.NET would turn strings that look like dates into dates, and might write them
    /// back in another form.
    /// </summary>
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
        ("qvoPassStart", "events[0].base.id", "\"\"", ""),
        ("qvoCustomerSupportProperties", "events[0]", Twice, ""),
        ("pinataEventConfig", "eventConfig.cycles[0].milestones[0]", "null", ""),
        ("pinataEventConfig", "eventConfig.cycles[0].milestones[0].rewards[0].amount", "-500", ""),
        ("pinataEventConfig", "eventConfig.cycles[0].milestones[0].rewards[0].amount", "2000000000", ""),
        ("pinataEventConfig", "eventConfig.theme", "\"sea\"", ""),
        ("LevelRace_RC", "races[0].firstPlaceReward", "\"gold\"", ""),
        ("LevelRace_RC", "races[0].levelTarget", "0", ""),
        ("stampCardConfig", "", "\"\"", ""),
        ("stampCardConfig", "BoxesStampCardFeature.ConfigurableValues.StampsPerCycle[0]", "0", ""),
        ("DecorationEvent_Config", "currency_earn_perLevel[0].weight", "2147483647", ""),
        ("DecorationEvent_Config", "tiers[0].items[0].price", "\"cheap\"", ""),
        ("DailyQuests_Config", "task_config[0]", Comma, ""),
        ("DailyQuests_Config", "task_config[3].task_rewards[0].reward_key", "null", ""),
        ("DailyQuests_Config", "refresh_interval_hours", "2147483647", ""),
        ("WeeklyQuests_Config", "refresh_interval_days", "1e12", ""),
        ("DecorationEvent_Config", "theme_id", "\"gardn\"", ""),
        ("DecorationEvent_Config", "meta_currency_id", "\"tokn\"", ""),
        ("qvoPass", "events[0].base.widget.widgetParentIds", "[\"pass_wigdet\"]", ""),
        ("daily_level_streak_config", "", "7", ""),
        ("daily_level_streak_config", "", "{\"theme\": {\"badge_address\": \"badge\"}}", ""),
        ("daily_level_streak_config", "milestones_amount", "999999999", ""),
    ];

    /// <summary>
    /// Each Visit puts a restarted game here, and Dispose ends the latest.
    /// </summary>
    RunningGame _game = new();
    string[] _usual = [];

    [Fact]
    public void A_slip_in_the_settings_costs_only_itself()
    {
        GameData.Instance.SetCurId(20, saveToCloud: false);
        ((ManualTime)_game.App.Options.TimeProvider).Advance(TimeSpan.FromDays(9));
        Visit();
        _usual = Offered();
        // Unless the race and the pinatas are running at first, slips in their settings couldn't
        // be seen to cost them.
        Assert.Contains("race", _usual);
        Assert.Contains("pinatas", _usual);

        // One game for a slip in each setting. Only when something is amiss, each has to show whether it's to blame.
        var games = s_slips.GroupBy(static slip => slip.Setting).SelectMany(static same => same.Index()).GroupBy(static slip => slip.Index, static slip => slip.Item);
        // Index numbers the slips within their own setting, so the first game takes the first slip
        // of each setting, the second game the second, and so on. The four slips of qvoPass thus
        // fall into four games. A setting never comes twice in one game, which the JObject in
        // FindFault wouldn't accept.
        Assert.All(games, slips =>
        {
            // Plays each slip of a failed game alone and lists the guilty ones. If none fails
            // alone, the fault of them all together is told.
            if (FindFault([.. slips]) is { } fault)
                Assert.Fail(string.Join('\n', slips.Select(slip => FindFault(slip)).OfType<string>().DefaultIfEmpty(fault)));
        });
    }

    public void Dispose() => _game.Dispose();

    string? FindFault(params (string Setting, string Place, string Slip, string Missed)[] slips)
    {
        // Goes first, so that the shipped values are read without the slips of the last game.
        File.Delete(LocalConfig.OwnFile);
        var shipped = new LocalConfig();
        var spoilt = new JObject(slips.Select(slip => new JProperty(slip.Setting, Spoil(shipped.GetConfigValue(slip.Setting, ""), slip.Place, slip.Slip))));
        File.WriteAllText(LocalConfig.OwnFile, spoilt.ToString());
        var coins = GameData.Instance.GetPropCount(EPropType.kGold);
        Visit();
        // Only what has gone counts; something offered in addition is no fault.
        var missed = _usual.Except(Offered()).ToHashSet();
        // A slip in the first pinata may cost what's in it.
        var won = slips.Any(static slip => slip.Place.Contains("milestones[0]")) ? 0 : CoinsInPinata;
        // The first fault that applies is told. The loss must match exactly: a price of "soon" has
        // to cost that one product, and it's a fault too if the product is still there. Slips with
        // an empty Missed may cost nothing.
        var fault =
            !missed.SetEquals(slips.Select(static slip => slip.Missed).Where(static missed => missed != "")) ? $"players miss '{string.Join(' ', missed)}'" :
            GameData.Instance.GetPropCount(EPropType.kGold) < coins + won ? "coins are gone" :
            RunningGame.Find<SeasonManager>().Current is { IsRankRewardable: true } || RunningGame.Find<StampManager>().CheckFinishCircle() ? "there are rewards for nothing" :
            null;
        return fault == null ? null : $"{string.Join(", ", slips.Select(static slip => $"{slip.Slip} at {slip.Setting} {slip.Place}"))}: {fault}";
    }

    /// <summary>A known player comes into the lobby. Events begin anew, by the settings of the day, and the first pinata is broken.</summary>
    void Visit()
    {
        // Deleted before the restart, so that the new game finds no event under way and reads the
        // settings for a new one.
        foreach (var run in new[] { "pinataData", "seasonData", "daily_level_streak_state" })
            Preferences.Current.Delete(run);
        _game = _game.Restart(seed: 1);
        _game.AwaitLobby();
        // Their windows would come by themselves, after some others.
        RunningGame.Find<SeasonManager>().TryCreateSeason();
        RunningGame.Find<SeasonManager>().BeginCurrentRace();
        var chase = RunningGame.Find<ChaseManager>();
        chase.TryPopupChase();
        _game.AwaitLobby();
        chase.AddChaseBooster(3);
        // Set by the callback once the window is done. If TryShow gives false there is no window,
        // and nothing to wait for.
        var isBroken = false;
        if (PinataClaimMediator.TryShow(chase, () => isBroken = true))
            for (var wait = 0; !isBroken; wait++)
            {
                // Each round lets the game get back to the lobby, at most twenty times, so a
                // window that is stuck fails the test instead of hanging it.
                Assert.True(wait < 20, "The window of the pinatas can't be left.");
                _game.AwaitLobby();
            }
    }

    /// <summary>
    /// A feature that is off gives an empty string, so that its name is missing from the list and
    /// FindFault can tell it by name.
    /// </summary>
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
        // An empty place means that the slip takes the place of the whole setting.
        if (place == "")
            return Read(slip);
        var whole = Read(setting);
        // The place must exist in the shipped setting: SelectToken gives null for one that
        // doesn't, and the next step would throw.
        var value = whole.SelectToken(place)!;
        // An undefined value is what Json.NET reads between two commas. It goes in as the first
        // entry of a list, but before any other value, which must then be an entry of a list
        // itself, as events[0] is: a property can't hold two values.
        if (slip == Twice)
            value.AddAfterSelf(value.DeepClone());
        else if (slip == Comma)
            (value is JArray list ? list.First! : value).AddBeforeSelf(JValue.CreateUndefined());
        else
            value.Replace(Read(slip));
        return whole;
    }

    /// <summary>
    /// Slips are read as JSON too, so "5" becomes a number, while text needs quotes of its own.
    /// </summary>
    static JToken Read(string text) => JsonConvert.DeserializeObject<JToken>(text, s_plainly)!;
}
