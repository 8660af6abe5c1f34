/*
 * Checks that windows which become ready during a level stay away from it and are shown in the
 * lobby afterwards. Three models, an offer, the welcome of the pass and a question, are popped
 * while level 12 is played, and none may appear. The level is then lost, and the test clears the
 * lobby window by window until the three have opened.
 */
using Bench;
using Kit;

namespace Tests;

public class LateWindowTests
{
    [Fact]
    public void What_was_loaded_too_late_leaves_the_level_alone_and_comes_in_the_lobby()
    {
        using var game = new RunningGame();
        game.GoTo(12);
        game.Await(static () => GenericOffers.TryGetOffer("starter", out _));
        var offer = GenericOffers.Offers["starter"];
        // The offer is made active by hand, so that the test doesn't depend on the trigger that
        // would bring it.
        offer.AddActivationDate("test", VireoTime.Now);
        offer.TrySwitchActiveState();
        var welcome = new PassStartModel(new()
        {
            Base = new() { Id = "welcome", Theme = "default", Duration = -1, Window = new(), Widget = new() { ShowWidget = false } },
            PassID = QuorvinVireo.Api.Pass().SeasonId()!,
        });
        var question = new RateUSModel(new() { Base = new() { Id = "question", Theme = "default", Duration = -1, Window = new(), Widget = new() { ShowWidget = false } } });
        Assert.Equal((false, false, false), (IsSeen(offer), IsSeen(welcome), IsSeen(question)));

        // Nobody asks for them again: what the trigger had to give is spent.
        var seen = new List<BaseEventModel>();
        // Listens from here on, after the tries in the level, so that the list holds what opens
        // later.
        QuorvinVireo.Api.WindowController.OpenWindowEvent += seen.Add;
        // But the next day brings the same offer.
        ((ManualTime)game.App.Options.TimeProvider).Advance(TimeSpan.FromDays(1));
        game.Levels.Over(false);
        // Other news of the lobby comes first.
        game.Await(() =>
        {
            game.AwaitLobby();
            // A window that stays open would hold up the next one, so whatever is shown gets
            // hidden on each look.
            QuorvinVireo.Api.WindowController.CurrentlyShownWindow.OrNull()?.Hide();
            return seen.Contains(offer) && seen.Contains(welcome) && seen.Contains(question) && !QuorvinVireo.Api.WindowController.IsBusy;
        });
        // The offer had two reasons to come, the one kept from the level and the new day, but may
        // open once.
        Assert.Single(seen, offer);
        Assert.Empty(game.Faults);

        bool IsSeen(BaseEventModel model)
        {
            var windows = QuorvinVireo.Api.WindowController;
            // Clears the way first, so that a window already open can't be what keeps this one
            // from showing.
            windows.CurrentlyShownWindow.OrNull()?.Hide();
            game.App.Run(2f);
            model.ForcePop();
            return game.App.RunUntil(() => windows.GetOrCreateController(model)!.IsWindowShown, timeout: 4f);
        }
    }
}
