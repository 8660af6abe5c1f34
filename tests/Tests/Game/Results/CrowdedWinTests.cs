using Bench;
using Game;
using Kit;

namespace Tests;

/// <summary>A win on a day on which everything that runs beside the levels has something to say.</summary>
public sealed class CrowdedWinTests : IDisposable
{
    /// <summary>What the player may see, and where it wants to be tapped.</summary>
    static readonly (string Name, Func<Control?> WayOn)[] s_windows =
    [
        ("furniture", static () => Find<RoomItem>()?._lbl_btn_tap),
        ("piggy bank", static () => Find<BankView>()?._btn_close),
        ("treasure of the day", static () => Find<DailyLevelStreakWinPopup>()?._claimButton),
        ("wins in a row", static () => Find<WinLevelPopup>()?._winStreakBanner._confirmClaim),
        ("coins", static () => Find<WinLevelPopup>()?._multiplierCoinBar._normalClaim),
        ("result", static () => Find<WinLevelPopup>()?._lobby),
        ("pinatas", static () => Find<ChaseMainPopup>()?._closeButton),
        ("race", static () => Find<RocketPopupView>()?._btn_close),
        ("milestone", static () => Find<RewardsPopup>()?._closeButton),
    ];

    RunningGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <param name="level">The first one has a milestone behind it; the other one finishes a room, which is shown in the lobby at once.</param>
    [Theory]
    [InlineData(69, "furniture, piggy bank, treasure of the day, wins in a row, coins, result, pinatas, race, piggy bank, milestone")]
    [InlineData(36, "furniture, treasure of the day, pinatas, race, piggy bank")]
    public void Everything_has_its_turn_and_the_player_comes_back_to_the_lobby_and_plays_on(int level, string expected)
    {
        BeginBusyDay(level);
        _game.Levels.Over(true);
        var finger = new Finger(_game.App, new(1));
        var seen = new List<string>();
        SpinWait.SpinUntil(() =>
        {
            _game.App.Run(0.1f);
            // Offers and greetings come when they are due, and the season pass only to those who don't know it.
            finger.TryTap(Find<OfferWindowView>()?._closeButton);
            finger.TryTap(Find<OfferView>()?._refusals[0]);
            finger.TryTap(Find<FtueHandView>() is { _hand.IsActive: true } ? Find<PassWidgetView>()?._button : null);
            finger.TryTap(Find<PassInfoView>()?._button);
            finger.TryTap(Find<PassWindowView>()?._closeButton);
            // A window that is leaving may take another tap.
            foreach (var (name, wayOn) in s_windows)
                if (finger.TryTap(wayOn()) && seen.LastOrDefault() != name)
                    seen.Add(name);
            if (string.Join(", ", seen) == expected && _game.IsInLobby && !finger.TryTap(Find<LobbyView>()?._startButton))
                finger.TryTap(Find<LobbyView>()?._hardStartButton);
            return _game.Context is { IsStarted: true, Id: var next } && next == level + 1;
        }, TimeSpan.FromMinutes(1));

        Assert.Equal(expected, string.Join(", ", seen));
        Assert.Equal((true, level + 1), (_game.Context.IsStarted, _game.Context.Id));
        Assert.Empty(_game.Faults);
    }

    static T? Find<T>() where T : Component => App.Current.Scenes.FindAll<T>().FirstOrDefault();

    void BeginBusyDay(int level)
    {
        ((ManualTime)_game.App.Options.TimeProvider).Advance(TimeSpan.FromDays(9));
        // They weren't away, or a gift would wait for them.
        RunningGame.Find<AwayTimeTrackController>().SaveTime();
        var now = _game.App.Clock.UtcNow;
        GameData.Instance.SetCurId(level, saveToCloud: false);
        var stored = Preferences.Current;
        stored.SetInt("winStreakCount", 4);
        stored.SetText("bankData", $$"""{"num": {{BankTerms.Read(isGoldEnabled: true).Capacity - 10}}, "state": 1, "openDate": "{{now.AddDays(-1):yyyy-MM-dd HH:mm:ss}}"}""");
        stored.SetText("daily_level_streak_state", $$"""
            {
              "Phase": 2, "StartUnix": {{now.AddHours(-19).ToUnixTimeSeconds()}}, "EndUnix": {{now.AddHours(5).ToUnixTimeSeconds()}},
              "NextEventEarliestUnix": 0, "PlayerMilestone": 6, "OptedIn": true, "IsLossNotificationPending": false, "LostFromTimeout": false,
              "RewardClaimed": false, "CompetitorsAtMilestone": [95, 80, 60, 42, 28, 16, 3],
              "EventConfig": {"final_rewards": [{"type": "coins", "arguments": ["1000"]}]}
            }
            """);
        _game = _game.Kill(seed: 2);
        _game.GoTo(level);
    }
}
