/*
 * Starts the kit on the shipped settings with a clock moved by hand, then checks that a season is
 * active and has the expected days left, that its price and rewards are above zero, and that no
 * error was logged.
 */
using Game;
using Kit;
using Services;

namespace Tests;

public class ShippedPassTests
{
    /// <summary>
    /// Seasons of 56 days follow one another without a gap: day 200 is 32 days into the fourth (200
    /// - 3 * 56), which leaves 24.
    /// </summary>
    [Theory]
    [InlineData(0, 56)]
    [InlineData(55, 1)]
    [InlineData(56, 56)]
    [InlineData(200, 24)]
    public void A_season_runs_on_every_day_and_can_give_and_sell_what_it_promises(int day, int daysLeft)
    {
        using var app = TestApp.New(out var log);
        app.SetState(new LocalConfig());
        // The value is dropped; what counts is that the start is read before the clock moves.
        _ = EventCalendar.Current.SeasonStart;
        ((ManualTime)app.Options.TimeProvider).Advance(TimeSpan.FromDays(day) - App.Current.Clock.UtcNow.TimeOfDay);
        var kit = QuorvinVireo.Api;
        KitRewards.Register(kit);
        kit.SetPurchaseType("iap", new IAP_PurchaseAction());
        kit.SetProperty("level", 12);
        var starting = QvoCoreApi.Initialize(kit);
        Assert.True(app.RunUntil(() => starting.IsCompleted));
        QvoCoreApi.SetGameAsReady(kit);
        QvoCoreApi.FireTrigger(kit, "Pass_open");

        Assert.True(kit.Pass().IsSeasonActive());
        Assert.Equal(daysLeft, Math.Ceiling(kit.Pass().SeasonTimeLeft().TotalDays));
        var season = kit.Pass().FirstActivePass!;
        Assert.True(season.PremiumTier!.PriceUSD > 0);
        Assert.All(
            season.Milestones.Milestones.SelectMany(milestone => milestone.FreeRewards.Concat(milestone.PremiumRewards)).Concat(season.PremiumTier.ReadOnlyRewards),
            reward => Assert.True(reward.GetIntegerValue() > 0));
        Assert.Empty(log.Where(entry => entry.Level == JournalLevel.Error).Select(entry => entry.Text));
    }
}
