/*
 * Prepares the saved win streak, starts a level, lets it run for two seconds and then ends it as
 * won or lost.
 */
using Game;

namespace Gallery;

/// <summary>How a level ends in the running game. Each tap lets it go on.</summary>
static class ResultsPage
{
    public static Action<Stage> With(bool isWon, int level = 5, int winsInARow = 0, bool hasOffer = false, bool hasBank = false) => stage =>
    {
        Preferences.Current.SetInt("winStreakCount", winsInARow);
        // Five wins or more mean stage 1, so 4 gives 0 and 5 gives 1.
        Preferences.Current.SetInt("winStreakStage", winsInARow < 5 ? 0 : 1);
        if (!isWon)
            StreakPage.Join(milestone: 3);
        StartPage.Level(level)(stage);
        stage.App.Run(2f);
        if (hasBank)
            StartPage.Find<BankManager>().SetOpened();
        // When the offer isn't found, the level ends without it and nothing is reported.
        if (hasOffer && Kit.GenericOffers.TryGetOffer("revive", out var offer))
        {
            offer.AddActivationDate("gallery", Kit.VireoTime.Now);
            offer.TrySwitchActiveState();
        }
        StartPage.Find<ILevelManager>().Over(isWon);
        stage.App.Run(isWon ? 2f : 0f);
    };
}
