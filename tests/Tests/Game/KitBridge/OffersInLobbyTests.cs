/*
 * Checks offers where they meet the lobby: goods that were paid for but not handed over before the
 * game ended, and a sale that starts while the game stays open. The first test buys, breaks the
 * delivery, changes the settings and restarts on the same saved data. The second wins a level on
 * two different days and looks at the sale after each visit to the lobby.
 */
using Bench;
using Game;
using Kit;
using Runtime;
using Services;

namespace Tests;

public sealed class OffersInLobbyTests : IDisposable
{
    /// <summary>
    /// Not readonly, because a restart returns another game, and that is the one to dispose of at
    /// the end.
    /// </summary>
    RunningGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <param name="isWayBack">It led back into a lost level, which is gone by then.</param>
    /// <param name="settings">What has changed before the next start.</param>
    [Theory]
    [InlineData("shop_small", false, "{}")]
    [InlineData("shop_small", false, "{'qvoShopBundles': {'bundles': [{'bundleId': 'shop_small', 'rewards': [{'rewardType': 'coins', 'iconId': 'Gold_003', 'arguments': ['1']}]}]}}")]
    [InlineData("revive", true, "{}")]
    [InlineData("revive", true, "{'qvoOffers': {'events': []}, 'qvoBundles': {'bundles': []}}")]
    public void Who_paid_when_the_game_ended_finds_the_goods_in_the_lobby_whatever_became_of_the_offer(string offer, bool isWayBack, string settings)
    {
        _game.GoTo(6);
        _game.Await(() => GenericOffers.Offers.ContainsKey(offer) && LocalStore.Current.IsReady);
        LocalStore.Current.Answer = PurchaseFailure.None;
        // The store takes the payment, but the seller that should hand over the goods throws, as
        // if the game had ended between the two.
        QuorvinVireo.Api.Cashier.AddSeller("offers", static _ => throw new IOException("The power is gone."));
        var pack = GenericOffers.Offers[offer];
        pack.BundleModels[0].Purchase(pack, new(ETriggeredBy.Empty));
        _game.App.Run(1f);
        var rewards = pack.BundleModels[0].RewardModels;
        // Worked out before the restart, from the offer as it was bought. Afterwards the settings
        // may promise 1 coin, or may not know the offer at all.
        var coins = GameData.Instance.GetPropCount(EPropType.kGold) + Promised.Coins(rewards);

        // Has to be written before the restart, since the new game reads it when it starts.
        File.WriteAllText(LocalConfig.OwnFile, settings);
        _game = _game.Restart(seed: 2);
        // Other news of the lobby comes first.
        _game.Await(() =>
        {
            _game.AwaitLobby();
            return _game.App.Scenes.FindAll<RewardsPopup>().Count == 1;
        });

        Assert.Equal(rewards.Count, _game.App.Scenes.FindAll<RewardView>().Count);
        // The way back into the level is worth nothing once the level is gone, so its price in
        // coins is added to the goods.
        Assert.Equal(coins + (isWayBack ? LevelRevive.Price : 0), GameData.Instance.GetPropCount(EPropType.kGold));
        // The late delivery must count the purchase once, neither losing it nor adding a second.
        Assert.Equal(1, GameData.Instance.GetTotalPurchasses());
    }

    [Fact]
    public void The_weekend_sale_comes_also_when_the_game_was_open_since_monday()
    {
        var visits = 0;
        // The event comes when the lobby has gone through what opens by itself, so the count tells
        // when a visit is complete.
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.LOBBY_AUTOPOPUP_QUEUE_COMPLETED, () => visits++);
        foreach (var isWeekend in new[] { false, true })
        {
            _game.GoTo(6);
            // Five days after a Monday is a Saturday. The clock moves in the same running game,
            // without a restart.
            if (isWeekend)
                ((ManualTime)_game.App.Options.TimeProvider).Advance(TimeSpan.FromDays(5));
            _game.Levels.Over(true);
            // Taken before the lobby is reached, so that the loop waits for this visit and not for
            // an earlier one.
            var before = visits;
            _game.Await(() =>
            {
                _game.AwaitLobby();
                _game.App.Scenes.FindAll<RewardsPopup>().ForEach(static popup => popup.OnCloseButtonPressed());
                return visits > before;
            });
            _game.App.Run(1f);
            Assert.Equal(isWeekend, GenericOffers.Offers["weekend"].IsActive);
        }
    }
}
