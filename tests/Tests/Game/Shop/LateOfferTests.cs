/*
 * Activates a loaded offer while a level is being played and checks that its window stays away
 * until the lost level has led back to the lobby.
 */
using Bench;
using Kit;

namespace Tests;

public class LateOfferTests
{
    [Fact]
    public void An_offer_that_was_loaded_too_late_leaves_the_level_alone()
    {
        using var game = new RunningGame();
        game.GoTo(12);
        Assert.True(game.App.RunUntil(static () => GenericOffers.TryGetOffer("starter", out _), timeout: 60f));
        var offer = GenericOffers.Offers["starter"];
        offer.AddActivationDate("test", VireoTime.Now);
        offer.TrySwitchActiveState();
        Assert.False(IsSeen());

        game.Levels.Over(false);
        game.AwaitLobby();
        Assert.True(IsSeen());
        Assert.Empty(game.Faults);

        // Hides the window on show first, so that only one which ForcePop brings within four
        // seconds counts as seen.
        bool IsSeen()
        {
            var windows = QuorvinVireo.Api.WindowController;
            windows.CurrentlyShownWindow.OrNull()?.Hide();
            game.App.Run(2f);
            offer.ForcePop();
            return game.App.RunUntil(() => windows.GetOrCreateController(offer)!.IsWindowShown, timeout: 4f);
        }
    }
}
