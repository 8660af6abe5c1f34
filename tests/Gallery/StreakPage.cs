/*
 * Opens the popups of the streak with invented numbers, and the lobby for a player in or out of
 * it. The popups go through PopupsPage.Open and take their addresses from one shared ThemeConfig;
 * At supplies the standing that some of them show. Lobby instead starts the game, and Join puts
 * the player's state into a saved record beforehand.
 */
using Game;
using Runtime;

namespace Gallery;

/// <summary>The popups of the daily streak.</summary>
static class StreakPage
{
    static readonly ThemeConfig s_addresses = new();

    public static void Invitation(Stage stage) => PopupsPage.Open(stage, static () =>
        new DailyLevelStreakOptInPopupData(s_addresses.OptInPopupAddress, 7, static () => { }, onStart: static () => { }));

    /// <summary>
    /// The callback answers 45 seconds at each call, so the time left stands still. Invitation
    /// passes a start callback in its place.
    /// </summary>
    public static void Waiting(Stage stage) => PopupsPage.Open(stage, static () =>
        new DailyLevelStreakOptInPopupData(s_addresses.OptInPopupAddress, 7, static () => { }, cooldown: static () => TimeSpan.FromSeconds(45)));

    public static void Info(Stage stage) => PopupsPage.Open(stage, static () => new(s_addresses.InfoPopupAddress));

    public static void Presentation(Stage stage) => PopupsPage.Open(stage, static () =>
        new DailyLevelStreakPresentationPopupData(s_addresses.PresentationPopupAddress, At(0), static () => { }));

    public static void Won(Stage stage) => PopupsPage.Open(stage, static () =>
        new DailyLevelStreakWinPopupData(s_addresses.WinPopupAddress, new([Coins("143")], 7), 357, static () => { }));

    /// <param name="milestones">7 as the game ships.</param>
    public static Action<Stage> Road(int milestone, EStreakLevelOutcome outcome = EStreakLevelOutcome.None, bool isNew = false, int milestones = 7) => stage => PopupsPage.Open(stage, () =>
        new DailyLevelStreakMainPopupData(
            s_addresses.MainPopupAddress, At(milestone) with { MilestonesTotal = milestones }, outcome, static () => new(5, 7, 30), static () => { }, showTutorial: isNew));

    /// <summary>The way there: a badge that invites the player, or leads to where they are.</summary>
    public static Action<Stage> Lobby(int? milestone = null) => stage =>
    {
        // The record has to be saved before the game starts below, as the game is to begin with
        // it.
        if (milestone is { } reached)
            Join(reached);
        StartPage.AskForNoRating();
        StartPage.Game(12)(stage);
        // It would introduce itself in the level.
        StartPage.Find<BankManager>().SetOpened();
        StartPage.CloseWindows(stage);
    };

    /// <summary>The game begins with a player who takes part.</summary>
    public static void Join(int milestone)
    {
        // Read once for both ends, so that they lie exactly 50,000 seconds apart, a little under
        // 14 hours.
        var now = App.Current.Clock.UtcNow.ToUnixTimeSeconds();
        SavedRecord.Save("daily_level_streak_state", new StreakStateData
        {
            Phase = EStreakPhase.OptedIn,
            StartUnix = now,
            EndUnix = now + 50_000,
            PlayerMilestone = milestone,
            CompetitorsAtMilestone = [95, 80, 60, 42, 28, 16, 5],
            EventConfig = new() { FinalRewards = [Coins("1000")] },
        });
    }

    /// <summary>
    /// The third value halves with each milestone and rounds down: 100 at 0, 12 at 3, 0 at 7.
    /// </summary>
    static StreakSnapshot At(int milestone) => new(milestone, 7, 100 >> milestone, 100, [Coins("1000")], 0);

    static StreakReward Coins(string amount) => new() { Type = "coins", Arguments = [amount] };
}
