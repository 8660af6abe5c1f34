using Game;
using Kit;
using Services;

namespace Tests;

public class ShippedOffersTests
{
    [Theory]
    [InlineData(12, 0, "")]
    [InlineData(12, 1, "starter revive")]
    [InlineData(12, 4, "chain revive")]
    [InlineData(12, 5, "chain weekend revive")]
    [InlineData(12, 8, "starter revive")]
    [InlineData(12, 13, "chain weekend revive")]
    [InlineData(3, 5, "")]
    public void Offers_come_and_go_with_the_days_but_not_on_the_first_nor_for_beginners(int level, int day, string expected)
    {
        using var app = TestApp.New(out var log);
        app.SetState(new LocalConfig());
        var kit = QuorvinVireo.Api;
        KitRewards.Register(kit);
        kit.SetPurchaseType("iap", new IAP_PurchaseAction());
        kit.SetProperty("level", level);
        app.Await(Start());
        QvoCoreApi.SetGameAsReady(kit);

        for (var today = 0; ; today++)
        {
            QvoCoreApi.FireTrigger(kit, "App_open");
            app.Run(2f);
            if (today == day)
                break;
            ((ManualTime)app.Options.TimeProvider).Advance(TimeSpan.FromDays(1));
            app.Run(2f);
        }

        Assert.Equal(expected, string.Join(' ', kit.Offers().GetActiveOffers().Where(id => !id.StartsWith("shop_", StringComparison.Ordinal))));
        Assert.True(kit.Shop().IsShopAvailable());

        // A lost level brings help, to the same players.
        QvoCoreApi.FireTrigger(kit, "BTL_level_fail");
        app.Run(2f);
        Assert.Equal(expected != "", kit.Offers().GetActiveOffers().Contains("rescue"));
        Assert.Empty(log.Where(entry => entry.Level == JournalLevel.Error).Select(entry => entry.Text));

        async Task<bool> Start()
        {
            await QvoCoreApi.Initialize(kit);
            return true;
        }
    }
}
