/*
 * Checks that goods are handed over once for each payment, whatever fails or dies in between. Open
 * builds a kit with a seller that counts goods in the preferences, Buy runs one purchase to its
 * end, and Restart brings the kit up again on the stored state. The store has to be ready before
 * its answer is set or a count is read, because owed goods arrive during the start. The last test
 * goes further and restarts from copies of the data taken at many moments of a purchase.
 */
using Kit;
using Services;

namespace Tests;

public class CashierTests
{
    /// <summary>A gem that the store sells.</summary>
    internal const string Products = """
        {"qvoIapProducts": {"products": [{"id": "gem", "androidInfo": {"productId": "store.gem", "price": 1.99}}]}}
        """;

    /// <summary>A shop that counts what it hands over, and fails as often as it's told.</summary>
    static TestKit Open(Func<int> failures) => new(Products, api =>
    {
        api.SetPurchaseType("iap", new IAP_PurchaseAction());
        // Asked anew at each start of the kit, so a test can let the first run fail and later ones
        // succeed.
        var left = failures();
        api.Cashier.AddSeller("shop", goods =>
        {
            // The gem is written before the failure is thrown, so a failed delivery leaves a
            // change behind that the cashier must take back. The test of late delivery relies on
            // this when it expects 0.
            Preferences.Current.SetInt(goods, Preferences.Current.GetInt(goods) + 1);
            if (left-- > 0)
                throw new InvalidOperationException("The shelf is stuck.");
        });
    });

    /// <summary>
    /// The amount is a product id for "iap" and a price for "cash". The result is "bought" or the
    /// reason of the failure, and an empty string means that no answer has come yet.
    /// </summary>
    static string Buy(TestKit kit, string payment, string amount = "")
    {
        Assert.True(kit.Api.TryGetPurchaseAction(payment, out var action));
        var end = "";
        kit.Api.Cashier.Buy("shop", "gems", action, amount, () => end = "bought", reason => end = reason);
        Assert.True(kit.App.RunUntil(() => end != ""));
        return end;
    }

    [Theory]
    [InlineData("free", "", PurchaseFailure.None, "bought")]
    [InlineData("iap", "gem", PurchaseFailure.None, "bought")]
    [InlineData("iap", "gem", PurchaseFailure.UserCancelled, "UserCancelled")]
    [InlineData("iap", "pearl", PurchaseFailure.None, "VireoProductDoesNotExist")]
    public void Goods_come_once_and_only_when_the_price_is_paid(string payment, string amount, PurchaseFailure answer, string end)
    {
        using var kit = Open(() => 0);
        Assert.True(kit.App.RunUntil(() => LocalStore.Current.IsReady));
        LocalStore.Current.Answer = answer;

        Assert.Equal(end, Buy(kit, payment, amount));

        kit.App.Run(1f);
        // Counting after a restart proves that the goods were stored, and that the start doesn't
        // hand them over again.
        kit.Restart();
        Assert.True(kit.App.RunUntil(() => LocalStore.Current.IsReady));
        Assert.Equal(end == "bought" ? 1 : 0, Preferences.Current.GetInt("gems"));
    }

    [Fact]
    public void What_was_paid_and_not_handed_over_comes_with_the_next_start()
    {
        var failures = 1;
        // The first start gets 1 failure, the following ones 0 and -1, which both mean none.
        using var kit = Open(() => failures--);
        Assert.True(kit.App.RunUntil(() => LocalStore.Current.IsReady));
        LocalStore.Current.Answer = PurchaseFailure.None;

        Assert.Equal("delivery_failed", Buy(kit, "iap", "gem"));
        Assert.Equal(0, Preferences.Current.GetInt("gems"));

        // The first start delivers what is owed; the second must leave the count at 1.
        for (var start = 0; start < 2; start++)
        {
            kit.Restart();
            Assert.True(kit.App.RunUntil(() => LocalStore.Current.IsReady));
            Assert.Equal(1, Preferences.Current.GetInt("gems"));
        }
    }

    [Fact]
    public void What_nobody_can_hand_over_is_owed_until_somebody_can()
    {
        using var kit = Open(() => 0);
        Assert.True(kit.App.RunUntil(() => LocalStore.Current.IsReady));
        LocalStore.Current.Answer = PurchaseFailure.None;
        // Bought straight from the store, with an order for a seller nobody has added, so the
        // payment stays undelivered.
        kit.App.Await(LocalStore.Current.Buy("store.gem", new() { Order = new("closed shop", "gems") }));
        kit.App.Run(1f);

        kit.Restart();
        // Added before the store is ready, so the seller is there when the owed order comes up.
        kit.Api.Cashier.AddSeller("closed shop", static goods => Preferences.Current.SetInt(goods, 1));
        Assert.True(kit.App.RunUntil(() => LocalStore.Current.IsReady));
        Assert.Equal(1, Preferences.Current.GetInt("gems"));
        Assert.Empty(LocalStore.Current.Undelivered);
    }

    [Theory]
    [InlineData("iap", "gem")]
    [InlineData("cash", "3")]
    public void Whenever_the_program_dies_the_player_has_what_was_paid_for_and_no_more(string payment, string amount)
    {
        var (isPaid, isOver, deaths) = (false, false, new List<(bool IsPaid, DirectoryInfo Folder)>());
        var (handedOver, told) = (0, 0);
        TestKit? kit = null;
        // Pairs a copy of the stored data with whether the payment had gone through by then, which
        // decides what a restart from it must show.
        void Note() => deaths.Add((isPaid, kit!.TakeRest()));
        using var shop = kit = new(Products, api =>
        {
            // The first to hear of a payment, before anything is handed over.
            Publisher.Store.PurchaseFinished += _ =>
            {
                isPaid = true;
                Note();
            };
            api.SetPurchaseType("iap", new IAP_PurchaseAction());
            api.SetPurchaseType("cash", new Cash_PurchaseAction());
            api.Cashier.HandedOverLate += _ => told++;
            api.Cashier.AddSeller("shop", goods =>
            {
                handedOver++;
                Preferences.Current.SetInt(goods, Preferences.Current.GetInt(goods) + 1);
                // Restarts hand over goods too, and adding to the list while the loop below goes
                // through it would throw.
                if (!isOver)
                    Note();
            });
        });
        Assert.True(kit.App.RunUntil(() => LocalStore.Current.IsReady));
        LocalStore.Current.Answer = PurchaseFailure.None;
        TestCashReward.Pref = 10;

        Note();
        Assert.Equal("bought", Buy(kit, payment, amount));
        // Cash raises no store event, so it counts as paid only once Buy has returned. A copy
        // taken while the cash goods are handed over must therefore restart with 0 gems and all 10
        // in cash.
        isPaid = true;
        // Copies from the next frames catch whatever is still being written after the purchase has
        // ended.
        for (var frame = 0; frame < 5; frame++)
        {
            Note();
            kit.App.Step();
        }
        (isOver, handedOver) = (true, 0);

        foreach (var (wasPaid, rest) in deaths)
        {
            for (var start = 0; start < 2; start++)
            {
                // The first start uses the copy, the second goes on from what the first left.
                // Goods delivered twice would show as 2.
                kit.Restart(rest: start == 0 ? rest : null);
                Assert.True(kit.App.RunUntil(() => LocalStore.Current.IsReady));
                kit.App.Run(0.2f);
                Assert.Equal(wasPaid ? 1 : 0, Preferences.Current.GetInt("gems"));
                Assert.Equal(wasPaid && payment == "cash" ? 7 : 10, TestCashReward.Pref);
                // Both counts run on over all restarts: each late delivery is announced once, and
                // the purchase itself never as late.
                Assert.Equal(handedOver, told);
            }
        }
    }
}
