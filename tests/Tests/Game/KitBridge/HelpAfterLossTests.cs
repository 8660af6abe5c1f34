using Bench;
using Kit;

namespace Tests;

public class HelpAfterLossTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_has_lost_is_offered_help_in_the_lobby_or_before_the_next_try(bool toLobby)
    {
        using var game = new RunningGame();
        // Nothing is sold on the first day.
        ((ManualTime)game.App.Options.TimeProvider).Advance(TimeSpan.FromDays(1));
        game.GoTo(12);

        game.Levels.Over(false);
        game.Await(() =>
        {
            game.LeaveResult(toLobby);
            return QuorvinVireo.Api.WindowController.CurrentlyShownWindow is OfferWindowView { Model.ID: "rescue" };
        });
        Assert.Equal(!toLobby, game.Context is { IsStarted: true, IsPause: true });

        game.AwaitBoard();
        game.App.Run(1f);
        Assert.False(game.Context.IsPause);
        Assert.Empty(game.Faults);
    }
}
