/*
 * Checks the rules of themed events without their screens: seasons, tries, rewards, collections
 * and the entrances that lead to them. A TestPlayer supplies the player and moves the days on with
 * ComeBack. A new day or season takes effect in RefreshOpenActivity, so the tests call it after
 * the time has moved and then read OpenActivity again. Tries and wins are made directly on a
 * RuntimeActivity, while rewards are claimed through the ThemeAttributes or come late through
 * LateRewards.
 */
using Game;
using Game.ConfigTables;
using Runtime;
using Services;

namespace Tests;

public sealed class ThemeTests : IDisposable
{
    const int Valentine = (int)EThemeGroup.kVDay, Winter = 1;

    readonly TestPlayer _player = new();

    static ThemeMgr Themes => ThemeMgr.Instance;
    static ThemeAttributes Attributes => Themes.Attributes;

    public void Dispose() => _player.Dispose();

    [Fact]
    public void A_season_that_comes_again_is_all_to_be_played_again()
    {
        Themes.RefreshOpenActivity();
        var theme = Themes.OpenActivity!;
        Assert.Equal((Valentine, 14), (theme.Config.Gp, Themes.GetOpenLeftDays()));
        WinAll(theme);
        // Claim hands the reward out, so this line empties the season's rewards as well as
        // checking them.
        Assert.All(theme.GetAllThemeRewards(), reward => Assert.True(Attributes.Claim(reward)));
        var winter = Attributes.GetActivityByGroup(Winter)!;
        WinAll(winter);

        // Looked at on every day, also in those between the seasons.
        for (var day = 1; day <= EventCalendar.SeasonDays; day++)
        {
            _player.ComeBack(TimeSpan.FromDays(1));
            Themes.RefreshOpenActivity();
        }

        // Fetched again, since the refreshes may have put another object in its place.
        theme = Themes.OpenActivity!;
        Assert.Equal((Valentine, 0), (theme.Config.Gp, theme.GetCompleteCount()));
        var coins = TestPlayer.Data.GetPropCount(EPropType.kGold);
        // The numbers are unused and just cause two claims: the first succeeds because the season
        // is new, the second is refused.
        Assert.Equal([true, false], new[] { 1, 2 }.Select(_ => Attributes.Claim(theme.GetAllThemeRewards()[0])));
        Assert.True(TestPlayer.Data.GetPropCount(EPropType.kGold) > coins);
        // Starting Valentine anew must leave the wins of the winter theme alone.
        Assert.Equal(winter.GetAreaCount(), Attributes.GetActivityByGroup(Winter)!.GetCompleteCount());
        Assert.Empty(_player.Errors);
    }

    /// <summary>
    /// Fourteen days are left at the start, so 15 days lead past the end of the season, and
    /// SeasonDays + 1 into its next round.
    /// </summary>
    [Theory]
    [InlineData(15)]
    [InlineData(EventCalendar.SeasonDays + 1)]
    public void What_was_reached_in_a_season_is_given_once_though_the_player_comes_too_late(int days)
    {
        Themes.RefreshOpenActivity();
        var theme = Themes.OpenActivity!;
        for (var i = 0; i < 6; i++)
            theme.SetChallengeFinish();
        Assert.True(Attributes.Claim(theme.GetAllThemeRewards()[0]));
        Assert.Empty(LateRewards.Pop());
        var (hammers, promised) = (TestPlayer.Data.GetPropCount(EPropType.kAddHole), theme.GetAllThemeRewards()[1].RewardsArray[1]);

        _player.ComeBack(TimeSpan.FromDays(days));
        Themes.RefreshOpenActivity();
        // The second refresh must not give the reward again.
        Themes.RefreshOpenActivity();
        // The first reward was claimed in time, so just the second one comes late.
        Assert.Equal([new("booster_hammer", promised)], LateRewards.Pop());
        Assert.Equal(hammers + promised, TestPlayer.Data.GetPropCount(EPropType.kAddHole));
    }

    [Fact]
    public void Only_lost_tries_count_and_the_next_day_brings_new_ones()
    {
        Themes.RefreshOpenActivity();
        var theme = Themes.OpenActivity!;
        theme.AddChallengeCount();
        theme.AddChallengeCount();
        theme.SetChallengeFinish();
        // Two tries were begun and the win gave one back, which leaves 1.
        Assert.Equal((1, 1), (theme.GetChallengeCount(), theme.GetCompleteCount()));

        _player.ComeBack(TimeSpan.FromDays(1));
        Themes.RefreshOpenActivity();
        Assert.Equal((0, 1), (Themes.OpenActivity!.GetChallengeCount(), Themes.OpenActivity.GetCompleteCount()));
        Themes.OpenActivity.RevertChallengeCount();
        // From 0, reverting doesn't go below zero but sets the maximum less one, which leaves a
        // single free try.
        Assert.Equal(Attributes.GetMaxChallengeCount() - 1, Themes.OpenActivity.GetChallengeCount());
    }

    /// <summary>
    /// Fractions are dropped: 50 percent of 7 is 3.5 and gives 3.
    /// </summary>
    [Theory]
    [InlineData(50, 7, 3)]
    [InlineData(100, 7, 7)]
    [InlineData(60, 5, 3)]
    public void Rewards_wait_at_their_share_of_the_levels(int percent, int levels, int needed) =>
        Assert.Equal(needed, ThemeAttributes.CalculateNeedCount(percent, levels));

    [Fact]
    public void A_friend_joins_at_the_end_of_the_road()
    {
        ((List<ThemeRewardDefine>)ConfigPool.Get<ThemeRewardConfig>().Datas).Add(new() { Id = 1, Gp = Winter, Progress = 100, RewardsArray = [(int)ERewardType.kHouseRole, 4] });
        var winter = Attributes.GetActivityByGroup(Winter)!;
        Assert.Null(winter.FindUnlockHouseRole(winter.GetAreaCount() - 1));
        // The call also unlocks the role: the player has it afterwards, and asking a second time
        // gives null.
        var friend = winter.FindUnlockHouseRole(winter.GetAreaCount())!;
        Assert.True(TestPlayer.Data.CheckUnlockHouseRole(friend.Id));
        Assert.Null(winter.FindUnlockHouseRole(winter.GetAreaCount()));
    }

    [Fact]
    public void Collections_open_with_the_product_that_holds_them()
    {
        GameIAPMgr.Instance.AddPurchasedProduct(CollectionProducts.OfPage(1), isNew: true);
        GameIAPMgr.Instance.AddPurchasedProduct(CollectionProducts.Of(9), isNew: true);
        // The activities learn of purchases through this refresh. Page 1 brings groups 2 to 5, and
        // 9 was bought alone.
        Themes.RefreshActivityPurchased();
        Assert.Equal([2, 3, 4, 5, 9], Themes.GetCollectionActivities().Where(theme => theme.IsActivityPurchased()).Select(theme => theme.Config.Gp));

        var byVideo = Attributes.GetActivityByGroup(7)!;
        // Looked at before each video is counted, so the collection must not open before the last
        // one.
        for (var i = 0; i < byVideo.GetRVMax(); i++)
        {
            Assert.DoesNotContain(byVideo, Themes.GetEnableActivities());
            byVideo.AddRVCount();
        }
        Assert.Contains(byVideo, Themes.GetEnableActivities());
    }

    [Fact]
    public void No_level_that_is_sold_is_in_two_collections()
    {
        var boards = Themes.GetCollectionActivities().SelectMany(static theme => Enumerable.Range(0, theme.GetAreaCount()).Select(level => theme.GetAreaRecord(level)!.FindBoard())).ToArray();
        Assert.Equal(64, boards.Length);
        Assert.Distinct(boards);
    }

    [Theory]
    [InlineData(12, "flowers")]
    [InlineData(11, "any")]
    public void Widgets_dress_for_their_theme(int group, string design)
    {
        var root = new SceneObject("entrances");
        // ToList builds the three entrances once; left lazy, each pass over them would add three
        // more to the root.
        var entrances = new[] { ("any", EThemeGroup.kNone), ("hearts", EThemeGroup.kVDay), ("flowers", EThemeGroup.kWDay) }.Select(entrance =>
        {
            var item = root.AddChild(entrance.Item1, new RectTransform());
            return item.Add<ThemeEntrance>(e => (e._group, e._btn_theme) = (entrance.Item2, item.Add<Button>()));
        }).ToList();
        var wrapper = root.Add<ThemeEntranceWrapper>(w => w._entrances = entrances);
        var entered = 0;

        // Group 12 has a design of its own, while 11 has none here and falls back to the entrance
        // for kNone.
        wrapper.Refresh(Attributes.GetActivityByGroup(group), () => entered++);
        Assert.Equal(design, entrances.Single(entrance => entrance.Object.IsActive).Name);
        // All three are clicked, but the two hidden ones must not enter the theme.
        entrances.ForEach(entrance => entrance._btn_theme.Click());
        Assert.Equal(1, entered);

        // A condition that refuses the theme hides the whole wrapper, not just its entrances.
        wrapper.Refresh(Attributes.GetActivityByGroup(group), () => { }, _ => false);
        Assert.False(root.IsActive);
    }

    /// <summary>
    /// Each win takes back the try counted just before it, so the tries don't add up.
    /// </summary>
    static void WinAll(RuntimeActivity theme)
    {
        for (var level = 0; level < theme.GetAreaCount(); level++)
        {
            theme.AddChallengeCount();
            theme.SetChallengeFinish();
        }
    }
}
