/*
 * Checks the daily login gift at the level of its manager, without a whole game. Open installs the
 * services anew and begins a manager, which has to find its place in saved data, and Take claims
 * the gift of the day. The date is not noticed by itself: after each Wait the tests call
 * GameData.RefreshDate, as Open does too.
 */
using Game;
using Game.ConfigTables;

namespace Tests;

public sealed class DailyLoginTests : IDisposable
{
    readonly TestPlayer _player = new();
    DailyLoginManager _login;

    /// <summary>
    /// The player is made by the field initializer, which runs before this body, so the services
    /// find it in place.
    /// </summary>
    public DailyLoginTests() => _login = Open();

    public void Dispose() => _player.Dispose();

    static bool IsFlagged => Find<INotificationRegistry>().HasNotification(NotificationConstants.NAVBAR_HOME);

    [Fact]
    public void Each_day_brings_the_next_gift_once_and_a_missed_one_costs_nothing()
    {
        Assert.Equal((0, true), (_login.GetSignInIndex(), IsFlagged));
        Assert.Equal([true, false], [Take(), Take()]);
        Assert.Equal((1, false), (_login.GetSignInIndex(), IsFlagged));
        // The index of the gift just taken is saved, while GetSignInIndex already tells the next
        // one.
        Assert.Equal("""{"Index":0,"Date":"2030-01-07"}""", Preferences.Current.GetText("dailyData"));

        _player.ComeBack(TimeSpan.FromDays(3));
        _login = Open();
        for (var day = 1; day < 7; day++)
        {
            Assert.Equal((day, true), (_login.GetSignInIndex(), IsFlagged));
            Assert.True(Take());
            // They stay in the lobby over midnight.
            _player.Wait(TimeSpan.FromDays(1));
            GameData.Instance.RefreshDate();
        }
        // After the seventh gift the row begins again at the first.
        Assert.Equal((0, true), (_login.GetSignInIndex(), IsFlagged));
    }

    /// <summary>
    /// One or two days back no gift comes, however often the clock swings to and fro, and the next
    /// one is due on 8 January. After 400 days back the clock stands in December 2028, and the day
    /// after that already brings a gift.
    /// </summary>
    [Theory]
    [InlineData(-1, false)]
    [InlineData(-2, false)]
    [InlineData(-400, true)]
    public void A_date_that_comes_again_brings_no_second_gift_and_a_wrong_clock_keeps_none_back(int days, bool comesTomorrow)
    {
        Assert.True(Take());
        for (var i = 0; i < 3; i++)
        {
            _player.Wait(TimeSpan.FromDays(days));
            GameData.Instance.RefreshDate();
            Assert.False(Take());
            if (comesTomorrow)
                break;
            _player.Wait(TimeSpan.FromDays(-days));
            GameData.Instance.RefreshDate();
            Assert.False(Take());
        }
        _player.Wait(TimeSpan.FromDays(1));
        GameData.Instance.RefreshDate();
        Assert.True(Take());
    }

    [Fact]
    public void A_gift_that_can_not_be_given_is_not_taken()
    {
        Assert.Throws<InvalidOperationException>(() => _login.DoDailySignIn(static _ => throw new InvalidOperationException("The disk is full.")));
        // The exception leaves index and day as they were, so the same gift can be claimed again.
        Assert.Equal((0, false), (_login.GetSignInIndex(), _login.IsDailySignIn()));
        Assert.True(Take());
    }

    /// <summary>
    /// Day 2 leads to index 1 and day 7 to index 6, while day 8 wraps round to 0. Day 1 also ends
    /// at index 1. The gift of that day is then open, although one was taken just before.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 1)]
    [InlineData(7, 6)]
    [InlineData(8, 0)]
    public void Testers_go_to_a_day(int day, int index)
    {
        Take();
        _login.SetSignInReachDay(day);
        Assert.Equal((index, false), (_login.GetSignInIndex(), _login.IsDailySignIn()));
    }

    [Fact]
    public void The_last_day_brings_a_skin_once_and_then_always_the_bundle()
    {
        DailyDefine Row(int kind, ERewardType type, params int[] amounts) => new() { DayType = kind, RewardType = (int)type, RewardNumArray = amounts };
        var owned = new List<int>();
        // The bundle is read in pairs of kind and amount: 1, 50 and 3, 2. The last 9 has no
        // partner and is dropped. Contains is bound to the list, so a skin added later counts as
        // owned.
        var gifts = new DailyGifts([Row(1, ERewardType.kGold, 200), Row(2, ERewardType.kBox, 1, 50, 3, 2, 9), Row(2, ERewardType.kSkin, 1003)], owned.Contains);
        Assert.Equal([new(ERewardType.kSkin, 1003)], DailyGifts.GetRewards(gifts.GetBox()!));
        owned.Add(1003);
        Assert.Equal([new(ERewardType.kPropAddHole, 50), new(ERewardType.kPropCleanScrews, 2)], DailyGifts.GetRewards(gifts.GetBox()!));
        // There are more days than rows.
        Assert.Equal([new(ERewardType.kGold, 400)], DailyGifts.GetRewards(gifts.GetDay(5)!, multiplier: 2));
    }

    static DailyLoginManager Open()
    {
        new SceneObject("services").Add<ProjectInstaller>();
        new SceneObject("badges").Add<ClientInstaller>();
        new SceneObject("features").Add<EngagementFeaturesInstaller>();
        GameData.Instance.RefreshDate();
        var login = Find<DailyLoginManager>();
        login.Begin();
        return login;
    }

    static T Find<T>() where T : class =>
        ScopeRegistry.Instance.TryResolveInScope<T>(EngagementFeaturesInstaller.SCOPE_NAME, out var service) ? service : throw new InvalidOperationException(typeof(T).Name);

    /// <summary>
    /// Relies on the callback being called before DoDailySignIn returns. Without a call the answer
    /// stays false.
    /// </summary>
    bool Take()
    {
        var isTaken = false;
        _login.DoDailySignIn(isThere => isTaken = isThere);
        return isTaken;
    }
}
