/*
 * Follows one player from a won level through the lobby, past the end of a pass season, and into
 * the next. The test collects points and one claim, moves the clock on by 60 days and restarts,
 * then compares windows and coins with what is owed. LeadThroughLobby runs the app while Answer
 * closes or claims each window it finds, and the list they share keeps the order in which the
 * windows first came up.
 */
using Bench;
using Game;
using Kit;

namespace Tests;

public class PassInLobbyTests
{
    [Fact]
    public void The_lobby_pays_out_a_season_that_ended_meanwhile_and_welcomes_the_player_to_the_next()
    {
        var game = new RunningGame();
        try
        {
            game.GoTo(12);
            game.Levels.Over(true);
            game.AwaitLobby();
            LeadThroughLobby(game);
            // The last milestone, and two claims of the bank.
            QuorvinVireo.Api.Pass().AddDebugPoints(241);
            QuorvinVireo.Api.Pass().FirstActivePass!.Milestones.Milestones[0].TryClaimAll();
            // Counted after the claim and before the clock moves, so the sum below holds only what
            // the restart pays out.
            var coins = GameData.Instance.GetPropCount(EPropType.kGold);
            ((ManualTime)game.App.Options.TimeProvider).Advance(TimeSpan.FromDays(60));

            // The result replaces the old game, so that the finally block disposes the one that is
            // running.
            game = game.Restart(1);
            Assert.Equal(["gift", "owed", "bank", "start"], LeadThroughLobby(game));

            // What waits for who was away, all that milestones give to everybody but the first 50, and two times 50 from the bank.
            Assert.Equal(coins + 200 + 1825 + 100, GameData.Instance.GetPropCount(EPropType.kGold));
            Assert.False(PassUnclaimedRewardsSnapshot.HasPreviousSeasonRewards);
            Assert.Equal(0, QuorvinVireo.Api.Pass().TotalPoints());
            Assert.Empty(game.Faults);
        }
        finally
        {
            game.Dispose();
        }
    }

    /// <summary>Answers whatever the pass opens by itself.</summary>
    /// <returns>What that was.</returns>
    static List<string> LeadThroughLobby(RunningGame game)
    {
        var seen = new List<string>();
        // The condition is never met on purpose: Answer runs at each check for the whole 30
        // seconds, and late windows are caught too.
        game.App.RunUntil(() =>
        {
            Answer(seen);
            return false;
        }, 30f);
        return seen;
    }

    static void Answer(List<string> seen)
    {
        var scenes = App.Current.Scenes;
        RunningGame.Find<BankManager>().SetOpened();
        if (RunningGame.Find<IPopupSystem>().IsPopupOpen(WelcomeBackPopup.Address) && scenes.FindAll<WelcomeBackPopup>().FirstOrDefault() is { } gift)
        {
            See("gift");
            gift._closeButton!.Click();
        }
        // A window that is still closing is found again at the next check, which is why Hide can
        // be called repeatedly.
        if (scenes.FindAll<PassUnclaimedWindowView>().FirstOrDefault() is { IsCloseAnimationFinished: false } owed)
        {
            See("owed");
            owed.Hide();
        }
        if (scenes.FindAll<BonusBankRewardScreenPopup>().FirstOrDefault() is { } bank && bank.Get<CanvasGroup>()!.BlocksTouches)
        {
            See("bank");
            bank._open!.Click();
            bank._claim!.Click();
        }
        if (scenes.FindAll<PassStartWindowView>().FirstOrDefault() is { IsCloseAnimationFinished: false } start)
        {
            See("start");
            start.Hide();
        }

        void See(string window)
        {
            // Without this check a window that takes several checks to close would be listed
            // several times.
            if (!seen.Contains(window))
                seen.Add(window);
        }
    }
}
