/*
 * Checks what the game counts from one calendar day to the next: login days, clock ticks, won
 * levels, sign-ins, purchases and the pause between offers. TestPlayer runs the game on a clock
 * set by hand: Wait moves the time alone, Run lets the game go on, and ComeBack restarts it on the
 * same folder, so values read after a ComeBack have survived a restart.
 */
using Game;
using Runtime;

namespace Tests;

public sealed class DaysTests : IDisposable
{
    readonly TestPlayer _player = new();

    static GameData Data => TestPlayer.Data;
    static SignInManager Card => SignInManager.Instance;

    public void Dispose() => _player.Dispose();

    // The first day is a Monday.
    [Theory]
    [InlineData("1", 2)]
    [InlineData("1 1 1 1 1", 6)]
    [InlineData("2", 1)]
    [InlineData("6", 1)]
    [InlineData("1 1 1 1 1 1 1", 1)]
    [InlineData("7", 1)]
    [InlineData("9 1", 2)]
    [InlineData("1 -1 1", 2)]
    public void Days_in_a_row_count_until_monday(string gaps, int loginDays)
    {
        // The starting Monday counts as 1. "9 1" leads to a Wednesday after a gap, which starts
        // again at 1, and then to Thursday with 2. Seven single days end on the next Monday, again
        // at 1.
        Data.RefreshDate();
        foreach (var days in gaps.Split(' '))
        {
            _player.ComeBack(TimeSpan.FromDays(int.Parse(days)));
            Data.RefreshDate();
            // A second refresh on the same day must not count that day twice.
            Data.RefreshDate();
        }
        Assert.Equal(loginDays, Preferences.Current.GetInt("loginDays"));
    }

    [Fact]
    public void The_clock_ticks_each_second_whatever_its_listeners_do()
    {
        var (seconds, days) = (0, 0);
        CrossCtxEvtManager.AddEvtListener(CrossConst.DAY_CHANGED, _ => days++);
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, () =>
        {
            seconds++;
            throw new InvalidOperationException();
        });

        // Two direct ticks and the two whole seconds in 2.5 make 4. The first tick also announces
        // the day, hence one day change. The listener throws on every tick, and neither later
        // ticks nor the day change may suffer from it.
        Data.OnSecondTimer();
        Data.OnSecondTimer();
        _player.Run(2.5f);
        Assert.Equal((4, 1), (seconds, days));

        _player.Wait(TimeSpan.FromDays(1));
        _player.Run(1f);
        Assert.Equal((5, 2, "2030-01-08"), (seconds, days, Data.GetCurDate()));
    }

    [Fact]
    public void Won_levels_are_counted_for_each_day_of_play()
    {
        // Days without play do not enter the average: 3, 5 and 4 wins on three days of play give
        // 12 / 3 = 4, although twelve calendar days pass.
        foreach (var won in new[] { 3, 5, 4 })
        {
            Data.SetLastD0Levels(won);
            _player.ComeBack(TimeSpan.FromDays(won));
            Assert.True(Data.IsFirstEnterForToday());
        }
        _player.ComeBack();

        Assert.False(Data.IsFirstEnterForToday());
        Assert.Equal((0, 4, 5, 4f), (Data.GetLastD0Levels(), Data.GetLastD1Levels(), Data.GetLastD2Levels(), Data.GetD7AvgLevels()));
    }

    [Fact]
    public void Each_day_signs_one_field_of_the_card()
    {
        Assert.Equal((false, 0, 0), (Card.IsSignIn(), Card.IsSignIn(0), Card.GetLastID()));
        for (var day = 0; day < 30; day++)
        {
            // The second sign-in on a day changes nothing. Once the day is over its field reads 2
            // instead of 1. GetBeginID moves on after six fields: after day 5 it is 6 / 6 = 1, and
            // after day 29 it is back at 0.
            Card.DoSignIn();
            Card.DoSignIn();
            Assert.Equal((true, 1, day == 29), (Card.IsSignIn(), Card.IsSignIn(day), Card.IsSignInAll()));
            _player.ComeBack(TimeSpan.FromDays(1));
            Assert.Equal((false, 2, (day + 1) % 30 / 6), (Card.IsSignIn(), Card.IsSignIn(day), Card.GetBeginID()));
        }
        // All 30 fields are signed by now, so another sign-in has no effect.
        Card.DoSignIn();
        Assert.False(Card.IsSignIn());

        Preferences.Current.SetText("SignIn", "0|0");
        _player.ComeBack();
        Assert.Equal((false, 0), (Card.IsSignInAll(), Card.IsSignIn(29)));
    }

    [Fact]
    public void Purchases_are_remembered_by_day_and_the_last_three_by_price()
    {
        Assert.Equal(("2000-01-01", "0", 0f), (Data.GetFtdDate(), Data.GetDaysSinceLastPurchase(), Data.GetPurchaseByWeight()));
        // The average covers the prices 2, 3 and 4 and is 3. The weighted one is 3.5, as it leans
        // towards the newest price.
        for (var price = 1; price <= 4; price++)
            Data.RecordProductPurchased(price);

        _player.ComeBack(TimeSpan.FromDays(1));
        Assert.Equal(("2030-01-07", 4, "1"), (Data.GetFtdDate(), Data.GetTotalPurchasses(), Data.GetDaysSinceLastPurchase()));
        Assert.Equal((3f, 3.5f), (Data.GetAveragePurchase(), Data.GetPurchaseByWeight()));
    }

    [Fact]
    public void Offers_wait_half_a_day()
    {
        Assert.False(Data.IsCanPopupAds());
        Data.SetCurId(10, saveToCloud: false);
        Assert.True(Data.IsCanPopupAds());
        Data.SetLastPopupAdsTimestamp();

        // Half a day is 43200 seconds: one second less is too early, and the exact second is
        // enough.
        _player.Wait(TimeSpan.FromSeconds(43199));
        Assert.False(Data.IsCanPopupAds());
        _player.Wait(TimeSpan.FromSeconds(1));
        Assert.True(Data.IsCanPopupAds());

        Assert.True(Data.IsCanPopupOnetime());
        GameIAPMgr.Instance.AddPurchasedProduct(GameIAPMgr.UnlockBoxesId, isNew: true);
        Assert.False(Data.IsCanPopupOnetime());
    }
}
