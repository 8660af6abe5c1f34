/*
 * Covers the sale of locked boxes in two parts. The first asks SaleDays whether a moment falls
 * within its dates and hours. The second buys a pack through the badge and its window in a running
 * game, restarts the program and then begins the level anew, comparing gold, locked boxes and
 * packs along the way.
 */
using System.Globalization;
using Bench;
using Game;

namespace Tests;

public class BoxSaleTests
{
    [Theory]
    [InlineData("2030-01-06T23:59:59", "", "", false)]
    [InlineData("2030-01-07T00:00:00", "", "", true)]
    [InlineData("2030-01-07T23:59:59", "", "", true)]
    [InlineData("2030-01-08T00:00:00", "", "", false)]
    [InlineData("2030-01-07T09:59:59", "10:00", "12:00", false)]
    [InlineData("2030-01-07T12:00:00", "10:00", "12:00", true)]
    [InlineData("2030-01-07T12:00:30", "10:00", "12:00", false)]
    public void Boxes_are_on_sale_on_whole_days_or_at_some_of_their_hours(string now, string start, string end, bool isOn)
    {
        using var app = TestApp.New(out var log);
        // The first schedule has an unreadable start date. It must be logged as one error and
        // skipped, while the second still counts. Both ends are inclusive: 7 January to 7 January
        // covers that whole day, and an end of 12:00 admits 12:00:00 but not 12:00:30.
        var days = new SaleDays(new()
        {
            Schedules = [new() { StartDate = "soon", EndDate = "2030-01-30" }, new() { StartDate = "2030-01-07", EndDate = "2030-01-07" }],
            StartTime = start,
            EndTime = end,
        });
        Assert.Equal(isOn, days.Contains(DateTime.Parse(now, CultureInfo.InvariantCulture)));
        Assert.Single(log, static entry => entry.Level == JournalLevel.Error);
    }

    [Fact]
    public void A_pack_opens_two_boxes_for_its_price_and_both_outlive_the_program()
    {
        // Not a using variable, because Kill replaces the game and the finally block has to
        // dispose of the latest one.
        var game = new RunningGame();
        try
        {
            game.GoTo(12);
            var sale = RunningGame.Find<BoxesSaleManager>();
            sale.UseTestConfig();
            var (locked, packs) = (CountLockedBoxes(), sale.GetAvailableCount());
            // Exactly one price in gold, so the purchase leaves 0 and the next BuyBoxPack is
            // refused.
            GameData.Instance.SetPropCount(EPropType.kGold, sale.Price.NewPrice, saveToCloud: false);
            Press();
            Assert.Equal((0, locked - BoxesSaleManager.BoxCount, packs - 1), (GameData.Instance.GetPropCount(EPropType.kGold), CountLockedBoxes(), sale.GetAvailableCount()));
            Assert.False(sale.BuyBoxPack());

            game = game.Kill(seed: 2);
            RunningGame.Find<BoxesSaleManager>().UseTestConfig();
            Assert.Equal((0, locked - BoxesSaleManager.BoxCount), (GameData.Instance.GetPropCount(EPropType.kGold), CountLockedBoxes()));

            // The level begins anew with all its boxes locked, and there is one more pack.
            game.GoTo(12);
            Assert.True(RunningGame.Find<BoxesSaleManager>().CheckUnlockBoxPack());
            // No gold has been added since it fell to 0, so this press opens nothing although a
            // pack is available.
            Press();
            Assert.Equal(locked, CountLockedBoxes());
            Assert.Empty(game.Faults);
        }
        finally
        {
            game.Dispose();
        }

        void Press()
        {
            RunningGame.Find<BadgesController>().GetBadgeData("BoxSale/badge")!.Clicked!();
            game.App.Scenes.FindAll<BoxBonanzaView>().Single()._btn_money.Click();
            game.App.Run(1f);
        }
    }

    static int CountLockedBoxes() => Desktop.Instance!.BoxQueue.ScrewBoxList.Count(static box => box.BoxState == EBoxState.kRVLock);
}
