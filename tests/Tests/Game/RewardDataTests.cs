/*
 * Checks how rewards are read from text, converted from boosters and bundle keys, and shown with a
 * picture and an amount, and how boosters limited by time run out. Reading needs no app; the other
 * tests create a TestApp or TestPlayer first, because pictures, logs and managers depend on it.
 * The last test moves the device clock and the game's own seconds separately, to show that
 * remaining time follows whichever of the two has used up more.
 */
using Game;
using Game.ConfigTables;
using Runtime;

namespace Tests;

public class RewardDataTests
{
    /// <summary>
    /// Type and amount are split at "#". A type that is no number becomes kNone, parts after the
    /// second are ignored, and an empty amount counts as 0.
    /// </summary>
    [Theory]
    [InlineData("5#100", ERewardType.kGold, 100)]
    [InlineData("abc#3#9", ERewardType.kNone, 3)]
    [InlineData("#", ERewardType.kNone, 0)]
    public void A_reward_is_read_from_its_type_and_amount(string text, ERewardType type, int amount) =>
        Assert.Equal(new RewardData(type, amount), RewardData.Create(text));

    /// <summary>
    /// Without a "#" there is no second part, and the result is null instead of a reward of kNone.
    /// </summary>
    [Theory]
    [InlineData("7")]
    [InlineData("")]
    [InlineData(null)]
    public void One_number_alone_is_no_reward(string? text) => Assert.Null(RewardData.Create(text));

    /// <summary>
    /// Boosters take the first prefix and gold the second; timed rewards take neither and read the
    /// amount as hours, so 25 becomes "1d 1h " with its closing space.
    /// </summary>
    [Theory]
    [InlineData(ERewardType.kPropAddHole, 2, "img_remove_block", "x2")]
    [InlineData(ERewardType.kPropRefreshScrews, 1500, "img_shuffle", "x1,500")]
    [InlineData(ERewardType.kGold, 500, "gold_003", "+500")]
    [InlineData(ERewardType.kTimeLimitedBox, 2, "img_limited_box", "2h ")]
    [InlineData(ERewardType.kTimeLimitedHole, 25, "img_limited_hole", "1d 1h ")]
    public void Each_reward_has_its_picture_and_its_amount(ERewardType type, int amount, string picture, string text)
    {
        using var app = TestApp.New();
        Assert.Equal(picture, RewardData.GetRewardMaterials(type, amount, gold_id: 3));
        Assert.Equal(text, RewardData.GetRewardNumberStr(type, amount, "x", "+"));
    }

    [Fact]
    public void Every_collectible_has_a_picture_as_a_reward()
    {
        using var player = new TestPlayer();
        // For a collectible the amount carries the id of the piece, which selects the picture; the
        // icon's name is just the message on failure.
        Assert.All(ConfigPool.Get<CollectConfig>().Datas, static piece =>
            Assert.True(App.Current.Content.Has("Customer", RewardData.GetRewardMaterials(ERewardType.kCollect, piece.Id, gold_id: 1)!), piece.Icon));
    }

    [Fact]
    public void Boosters_and_keys_become_the_rewards_that_mean_the_same()
    {
        using var app = TestApp.New(out var log);
        Assert.Equal(new(ERewardType.kPropRefreshScrews, 2), RewardData.CreatePropReward(EPropType.kRefresh, 2));
        Assert.Equal(
            [new(ERewardType.kPropAddHole, 1), new(ERewardType.kGold, 50)],
            RewardData.CreateFromRewardModel([new("booster_hammer", 1), new("coins", 50)]));
        // Known types convert silently; each of the two unknown ones below adds one entry to the
        // log.
        Assert.Empty(log);
        Assert.Null(RewardData.CreatePropReward(EPropType.kNone, 1));
        Assert.Equal(ERewardType.kNone, RewardData.ConvertToRewardType("bank"));
        Assert.Equal(2, log.Count);
    }

    [Fact]
    public void Time_with_a_booster_adds_up_and_the_device_clock_cannot_lengthen_it()
    {
        using var app = TestApp.New();
        var boosters = TimeLimitedBoostersManager.Instance;
        boosters.AddTimeLimitedHole(1);
        boosters.Begin();
        Pass(30 * 60);
        boosters.AddTimeLimitedHole(1);
        // 60 minutes less the 30 that passed, plus 60 more, makes 90.
        Assert.Equal(90 * 60, boosters.GetLimitedBoosterLeftSeconds(EPropType.kTimeLimitedHole));
        Assert.False(boosters.IsTimeLimitedBoxEnabled());

        // The game runs for a minute while the clock stands still.
        for (var i = 0; i < 30 * 60 + 60; i++)
            CrossCtxEvtManager.PubNoArgEvt(CrossConst.SECOND_CHANGED);
        // The first 1,800 seconds of play catch up with the 30 minutes the clock had already
        // moved; the other 60 shorten the 90 minutes to 89.
        Assert.Equal(89 * 60, boosters.GetLimitedBoosterLeftSeconds(EPropType.kTimeLimitedHole));
        Pass(2 * 60 * 60);
        Assert.False(boosters.IsTimeLimitedHoleEnabled());

        // Won while the clock was a year ahead, and used up since it is right again.
        Pass(365 * 24 * 60 * 60);
        boosters.AddTimeLimitedHole(1);
        Pass(-365 * 24 * 60 * 60);
        for (var i = 0; i < 2 * 60 * 60; i++)
            CrossCtxEvtManager.PubNoArgEvt(CrossConst.SECOND_CHANGED);
        // By the clock the hour still lies a year ahead, but 7,200 seconds of play are more than
        // its 3,600.
        Assert.False(boosters.IsTimeLimitedHoleEnabled());
        boosters.AddTimeLimitedHole(1);
        // The new hour starts whole: neither the wrong clock nor the overrun of the last one is
        // carried over.
        Assert.Equal(60 * 60, boosters.GetLimitedBoosterLeftSeconds(EPropType.kTimeLimitedHole));

        // Moves the device clock, backwards too when negative; seconds of play are published by
        // the loops above.
        void Pass(int seconds) => ((ManualTime)app.Options.TimeProvider).Advance(TimeSpan.FromSeconds(seconds));
    }
}
