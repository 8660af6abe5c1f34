/*
 * Checks the offer of help that follows a lost level, on both ways out of the result: back to the
 * lobby or into the next try. The constructor brings a game to level 12 on its second day, and
 * Lose ends the level and leaves the result until the window of the "rescue" offer is up. The
 * tests then look at the state of the level behind it.
 */
using Bench;
using Game;
using Kit;
using Services;

namespace Tests;

public sealed class HelpAfterLossTests : IDisposable
{
    readonly RunningGame _game = new();

    public HelpAfterLossTests()
    {
        // Nothing is sold on the first day.
        ((ManualTime)_game.App.Options.TimeProvider).Advance(TimeSpan.FromDays(1));
        _game.GoTo(12);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Who_gives_up_a_lost_level_is_offered_help_in_the_lobby()
    {
        Lose(toLobby: true);
        Assert.False(_game.Context.IsEntered);
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void Help_that_is_bought_before_the_next_try_works_in_it()
    {
        var offer = Lose(toLobby: false);
        // The next try has started already but stands still while the offer is open.
        Assert.True(_game.Context is { IsStarted: true, IsPause: true });

        LocalStore.Current.Answer = PurchaseFailure.None;
        var bundle = offer.Object.GetInChildren<PurchaseBundleView>()!;
        // Kept to compare with the popup of thanks, which must show the same picture for coins.
        var coins = bundle.Object.GetAllInChildren<OfferRewardView>().Single(static reward => reward.Model?.RewardType == "coins").Sprite;
        bundle.OnClickBuy();
        var thanks = _game.Await<RewardsPopup>();
        _game.App.Run(3f);
        Assert.False(LimitedPromptMediator.s_view.IsOpen);
        Assert.Same(coins, thanks.Object.GetAllInChildren<RewardView>().Single(static reward => reward.RewardKey == "coins")._icon!.Sprite);
        thanks.OnCloseButtonPressed();
        _game.Await(static () => Desktop.Instance!.BoxQueue.IsLimitedBoxUnlock());
        _game.AwaitBoard();
        // The level goes on only after the thanks are closed and the limited box has been
        // unlocked.
        Assert.False(_game.Context.IsPause);
        Assert.Empty(_game.Faults);
    }

    OfferWindowView Lose(bool toLobby)
    {
        _game.Levels.Over(false);
        OfferWindowView? offer = null;
        // Runs repeatedly: leaves the result if it is there, then looks at the window that is
        // shown. Another window, or none, means going on waiting.
        _game.Await(() =>
        {
            _game.LeaveResult(toLobby);
            offer = QuorvinVireo.Api.WindowController.CurrentlyShownWindow as OfferWindowView;
            return offer?.Model!.ID == "rescue";
        });
        return offer!;
    }
}
