/*
 * Checks coins, boosters, lives, bought products and win boxes: that counts stay within their
 * range, that nothing earned is lost or given twice, and that a changed clock does no harm. The
 * tests change GameData, then read it again at once or after ComeBack, which restarts the game on
 * the same folder. Promised.FirstCoins is what a new player owns, and sums are reckoned from it.
 */
using Game;
using Runtime;
using Services;

namespace Tests;

public sealed class ResourcesTests : IDisposable
{
    readonly TestPlayer _player = new();

    static GameData Data => TestPlayer.Data;
    static int Gold => Data.GetPropCount(EPropType.kGold);

    public void Dispose() => _player.Dispose();

    [Fact]
    public void The_first_coins_come_once_and_coins_in_flight_are_never_lost()
    {
        Assert.Equal(Promised.FirstCoins, Gold);
        Data.AddPropCount(EPropType.kGold, 50 - Gold);
        // The 30 delayed coins are not synced before the game closes, yet the restart finds 50 +
        // 30 = 80.
        Assert.Equal(30, Data.AddDelayGoldCount(30));

        _player.ComeBack();
        Assert.Equal(80, Gold);
        Data.AddDelayGoldCount(20);
        Data.SyncDelayGoldCount();
        // The second sync finds nothing left to add, so the 20 coins count once.
        Data.SyncDelayGoldCount();
        Assert.Equal(100, Gold);

        _player.ComeBack();
        Assert.Equal(100, Gold);
    }

    [Theory]
    [InlineData(EPropType.kAddHole, 5, -2, 3)]
    [InlineData(EPropType.kGold, 200, -500, 0)]
    [InlineData(EPropType.kReviveRoll, 4, 1, 5)]
    [InlineData(EPropType.kGold, int.MaxValue, 5, int.MaxValue)]
    public void A_count_neither_overflows_nor_falls_below_nothing(EPropType type, int owned, int change, int left)
    {
        Data.SetPropCount(type, owned, saveToCloud: false);
        var told = new List<object?>();
        // The message carries the change that was asked for, not the one that fitted: taking 500
        // from 200 coins tells -500. When the count stays the same, as at the largest int, nothing
        // is told.
        CrossCtxEvtManager.AddEvtListener(CrossConst.PROP_AMOUNT_UPDATE, told.Add);

        Data.AddPropCount(type, change);

        Assert.Equal(left, Data.GetPropCount(type));
        Assert.Equal(owned == left ? [] : [(type, change)], told);
    }

    [Fact]
    public void A_price_below_nothing_is_none()
    {
        // The settings must be there before Begin. Their negative prices are not used, and the
        // prices are 100 and 65.
        LocalConfig.Current.Set("addBoxConfig", """{"boxPrice":-50}""");
        LocalConfig.Current.Set("addHoleConfig", """{"boosterPrice":-50}""");
        AddBoxManager.Instance.Begin();
        AddHoleManager.Instance.Begin();
        Assert.Equal((100, 65), (AddBoxManager.Instance.Price, AddHoleManager.Instance.Price));
    }

    [Fact]
    public void A_window_that_fails_on_the_news_takes_nothing_away()
    {
        // The listener throws while the rewards are handed out. Both must be counted all the same,
        // and any error in the log must be this one.
        CrossCtxEvtManager.AddEvtListener(CrossConst.LEVEL_PROPS, _ => throw new InvalidOperationException("broken window"));

        Data.AddRewards([new(ERewardType.kGold, 10), new(ERewardType.kPropCleanScrews, 1)]);

        Assert.Equal((Promised.FirstCoins + 10, 1), (Gold, Data.GetPropCount(EPropType.kCleanScrews)));
        Assert.All(_player.Errors, error => Assert.Contains("broken window", error));
    }

    [Fact]
    public void A_bought_product_gives_what_it_holds_and_stays_the_players()
    {
        var pack = GameIAPMgr.BeginnerPacks[0];
        Data.AddProductRewards(pack);
        // An id the game does not know must not stop anything, and it is remembered as purchased
        // too.
        Data.AddProductRewards("tovrel.kandor.unheard_of");

        _player.ComeBack();
        Assert.True(Gold > 500);
        Assert.True(GameIAPMgr.Instance.IsProductPurchased(pack));
        Assert.True(Data.IsProductPurchased("tovrel.kandor.unheard_of"));
        Assert.False(GameIAPMgr.Instance.IsProductPurchased(GameIAPMgr.UnlockBoxesId));
    }

    [Fact]
    public void Lives_come_back_with_time_even_when_the_clock_was_set_back()
    {
        Data.RefreshPower();
        Assert.Equal(5, Data.GetCurPower());
        Data.ReduceCurPower();
        Data.ReduceCurPower();
        Data.ReduceCurPower();

        // Three of five lives are gone. 650 seconds bring back two and leave 50 towards the next,
        // so 249 more make 299, one second short.
        Pass(650);
        Assert.Equal(4, Data.GetCurPower());
        Pass(249);
        Assert.Equal(4, Data.GetCurPower());
        _player.Wait(TimeSpan.FromDays(-30));
        // This refresh meets a clock 30 days in the past. From here a life takes no more than the
        // usual 300 seconds, not 30 days.
        Pass(0);
        Pass(300);
        Assert.Equal(5, Data.GetCurPower());

        void Pass(int seconds)
        {
            _player.Wait(TimeSpan.FromSeconds(seconds));
            Data.RefreshPower();
        }
    }

    [Fact]
    public void Time_won_with_lives_adds_up_and_ends()
    {
        Data.AddReward(new(ERewardType.kInfiniteLifeSeconds, 3600));
        Data.AddReward(new(ERewardType.kInfiniteLifeSeconds, 3600));
        Assert.Equal(7200, Data.GetInfiniteLeftSeconds());

        _player.ComeBack(TimeSpan.FromHours(3));
        // After three hours the 7200 seconds are over. The time left stops at 0, but
        // IsInfiniteLife still says true, so it does not tell whether time is left.
        Assert.Equal((true, 0L), (Data.IsInfiniteLife(), Data.GetInfiniteLeftSeconds()));
        // New time counts from now, not from the end that lies an hour back.
        Data.AppendInfiniteLife(60);
        Assert.Equal(60, Data.GetInfiniteLeftSeconds());
        _player.Wait(TimeSpan.FromDays(-30));
        Data.RefreshPower();
        // With the clock set back, the time left stays at 60 seconds and does not grow by 30 days.
        Assert.Equal(60, Data.GetInfiniteLeftSeconds());
    }

    [Fact]
    public void Wins_in_a_row_earn_boxes_that_a_loss_leaves()
    {
        // The count starts again after ten wins, so the eleventh makes it 1. The boxes earned on
        // the way are still there after ClearCurWinTimes.
        for (var win = 1; win <= 11; win++)
            Data.SetCurWinTimes(Data.GetCurWinTimes() + 1);
        Assert.Equal(1, Data.GetCurWinTimes());
        Data.ClearCurWinTimes();

        Assert.Equal([1, 1, 1], Enumerable.Range(0, 3).Select(Data.GetCurWinBoxCountByPhase));
        Assert.Equal(Data.GetCurWinRewards(phase: 1, multi: 1).Select(static reward => reward with { num = 2 * reward.num }), Data.GetCurWinRewards(phase: 1, multi: 2));
    }
}
