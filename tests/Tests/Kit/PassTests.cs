using Kit;
using Newtonsoft.Json.Linq;

namespace Tests;

public class PassTests
{
    static readonly DateTimeOffset s_start = TestApp.Start;

    /// <summary>Three milestones, called alike in all seasons, and a bonus for every three keys after them. Each reward counts how often it was given.</summary>
    static string Settings(params IEnumerable<(string Id, int LastDay)> seasons) => new JObject
    {
        ["qvoPassEnabled"] = true,
        ["qvoLevelGroups"] = JObject.Parse("{'levelGroups': [{'groupId': 'normal', 'keyRewards': 1}]}"),
        ["qvoPass"] = new JObject
        {
            ["events"] = new JArray(seasons.Select(season => JObject.Parse($$"""
                {
                    "base": {"id": "{{season.Id}}", "theme": "", "duration": -1, "endTime": "{{s_start.AddDays(season.LastDay):yyyy-MM-ddTHH:mm:ssZ}}"},
                    "tiers": {"free": {"enabled": true}, "premium": {"enabled": true, "iapId": "gem", "boosters": [{{Reward(season.Id + " gift")}}]} },
                    "bonusMilestone": {"maxClaimCount": -1, "rewards": [{{Reward(season.Id + " bonus")}}]},
                    "milestones": [{{string.Join(',', Enumerable.Range(1, 3).Select(i => $$"""
                        {"milestoneId": "m{{i}}", "requiredKeys": {{i * 3}}, "rewards": {
                            "free": {"items": [{{Reward($"{season.Id} free {i}")}}]}, "premium": {"items": [{{Reward($"{season.Id} premium {i}")}}]} } }
                        """))}}]
                }
                """))),
        },
    }.ToString();

    static string Reward(string name) => $$"""{"rewardType": "note", "arguments": ["{{name}}"]}""";

    static void Prepare(QuorvinVireo api)
    {
        api.SetLevelGroupMapping(static _ => "normal");
        api.SetRewardType("note", new Note());
        api.SetRewardType("pass", new PassRewardAction());
        api.SetPurchaseType("iap", new IAP_PurchaseAction());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whatever_becomes_of_clock_settings_and_program_each_reward_comes_once(int seed)
    {
        (string Id, int LastDay)[] seasons = [("a", 10), ("b", 20), ("c", 30)];
        var (random, keys, bought) = (new Random(seed), seasons.ToDictionary(season => season.Id, _ => 0), new HashSet<string>());
        using var kit = new TestKit(Settings(seasons), Prepare);
        for (var step = 0; step < 300; step++)
        {
            var pass = kit.Api.Pass();
            switch (random.Next(12))
            {
                case 0:
                    kit.Pass(TimeSpan.FromHours(random.Next(24)));
                    break;
                case 1:
                    VireoTime.DebugOffsetPref = random.Next(2) == 0 ? TimeSpan.Zero : TimeSpan.FromDays(random.Next(-40, 40));
                    kit.Restart();
                    break;
                case 2:
                    // The settings drop a season soon after its end.
                    kit.Restart(Settings(seasons.Where(season => season.LastDay >= (VireoTime.Now - s_start.UtcDateTime).TotalDays - random.Next(3)).DefaultIfEmpty(("d", 99))));
                    break;
                case 3:
                    ClaimOwed(pass);
                    break;
                case 4 when pass.FirstActivePass is { PremiumTier: { } premium } season && keys.ContainsKey(season.ID) && random.Next(3) == 0:
                    premium.SetAsPurchased();
                    bought.Add(season.ID);
                    break;
                case 5:
                    foreach (var season in pass.Seasons)
                        season.Milestones.Milestones[random.Next(3)].TryClaimAll();
                    break;
                case 6:
                    foreach (var season in pass.Seasons)
                        season.BonusMilestone.TryClaim();
                    break;
                default:
                    foreach (var season in pass.Seasons.Where(season => season.CurrentActive && keys.ContainsKey(season.ID)))
                        keys[season.ID]++;
                    kit.Api.NotifyLevel("", 7);
                    break;
            }
        }
        // Each season gets its turn, and then all are over.
        foreach (var day in new[] { 5, 15, 25, 50 })
        {
            VireoTime.DebugOffsetPref = s_start.AddDays(day) - ((ManualTime)kit.App.Options.TimeProvider).GetUtcNow();
            kit.Restart(Settings(seasons));
            foreach (var season in kit.Api.Pass().Seasons)
            {
                season.Milestones.TryClaimAll();
                while (season.BonusMilestone.PossibleClaimCount > 0)
                    season.BonusMilestone.TryClaim();
            }
            ClaimOwed(kit.Api.Pass());
        }

        foreach (var (season, earned) in keys)
        {
            for (var i = 1; i <= 3; i++)
            {
                Assert.Equal((season, i, earned >= i * 3 ? 1 : 0), (season, i, Preferences.Current.GetInt($"{season} free {i}")));
                Assert.Equal((season, i, earned >= i * 3 && bought.Contains(season) ? 1 : 0), (season, i, Preferences.Current.GetInt($"{season} premium {i}")));
            }
            Assert.Equal((season, Math.Max(0, earned - 9) / 3), (season, Preferences.Current.GetInt($"{season} bonus")));
        }
        Assert.Contains(keys.Values, earned => earned > 9);
        Assert.Empty(kit.Errors);

        static void ClaimOwed(Pass pass)
        {
            PassUnclaimedRewardsSnapshot.ClaimPreviousSeasonMilestoneRewards();
            pass.ClaimBonus(pass.LastKnownSeasonId());
        }
    }

    sealed class Note : IRewardAction
    {
        public string AnalyticalPropertyKey => "hc";
        public bool IsOwned() => false;
        public bool IsMultipliable() => true;
        public int GetValue(string[] arguments) => 1;
        public void Grant(string[] arguments, int multiplier) => Preferences.Current.SetInt(arguments[0], Preferences.Current.GetInt(arguments[0]) + 1);
    }
}
