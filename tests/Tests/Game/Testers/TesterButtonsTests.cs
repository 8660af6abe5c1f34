/*
 * Presses the tester buttons in a running game and checks what they do to levels, coins, gifts,
 * events and the saved player. ButtonList stands in for the debug panel: actions are registered
 * there under their labels, and Press calls them directly. Where a press just sets something
 * going, the tests run the app or await the board or lobby before they look. The test that forgets
 * the player replaces the game, and Dispose ends whichever one is current.
 */
using Bench;
using Game;
using Kit;

namespace Tests;

public sealed class TesterButtonsTests : IDisposable
{
    readonly ButtonList _buttons = new();
    RunningGame _game = new();

    /// <summary>
    /// Field initializers run before this body, so the game is already built when the panel is set.
    /// </summary>
    public TesterButtonsTests() => DebugPanel.Instance = _buttons;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Any_level_can_be_reached_and_ended()
    {
        _buttons.Press("Go to level", 12);
        _game.App.Run(0.5f);
        _game.AwaitBoard();
        Assert.Equal(12, _game.Context.Id);

        _buttons.Press("Win level");
        Assert.True(_game.Context.IsOver);
        _game.AwaitLobby();
        Assert.Equal(13, GameData.Instance.CurId);
        // The next board stands behind the lobby, and isn't played yet.
        _buttons.Press("Win level");
        Assert.False(_game.Context.IsOver);

        // A number below the first level isn't refused, it leads to level 1.
        _buttons.Press("Go to level", -5);
        _game.App.Run(0.5f);
        _game.AwaitBoard();
        Assert.Equal(1, _game.Context.Id);
    }

    [Fact]
    public void Numbers_out_of_range_change_nothing()
    {
        var player = GameData.Instance;
        var coins = player.GetPropCount(EPropType.kGold);
        _buttons.Press("Add coins", -50);
        Assert.Equal(coins, player.GetPropCount(EPropType.kGold));
        _buttons.Press("Add coins", 50);
        _buttons.Press("Give or take coins", -20);
        Assert.Equal(coins + 30, player.GetPropCount(EPropType.kGold));

        Assert.True(ScopeRegistry.Instance.TryResolveInScope<DailyLoginManager>(EngagementFeaturesInstaller.SCOPE_NAME, out var gifts));
        // Day 3 gives index 2 and day 28 gives (28 - 1) % 7 = 6, while 0 and 29 are out of range
        // and leave the index at 2.
        foreach (var (day, next) in new[] { (3, 2), (0, 2), (29, 2), (28, 6), (1, 0) })
        {
            _buttons.Press("Go to daily gift", day);
            Assert.Equal(next, gifts.GetSignInIndex());
        }

        // It's the 7th.
        _buttons.Press("Win challenges up to day", 0);
        Assert.Equal(0, ChallengeManager.Instance.GetChallengeCompleteCount());
        // The current day is the limit: asked for 31, the wins stop at 7.
        _buttons.Press("Win challenges up to day", 31);
        Assert.Equal(7, ChallengeManager.Instance.GetChallengeCompleteCount());
    }

    [Fact]
    public void What_is_not_on_today_begins_at_a_press()
    {
        var (stamps, sale, bar) = (RunningGame.Find<StampManager>(), RunningGame.Find<BoxesSaleManager>(), RunningGame.Find<LevelProgressBarManager>());
        foreach (var (label, tell) in new (string, Func<object>)[]
        {
            ("Start stamp card", () => stamps.IsStampEnabled()),
            ("Start box sale", () => sale.CheckActivity()),
            ("Start level progress bar", () => bar.IsActiveForLevel(1)),
            ("Start timed boosters", static () => TimeLimitedBoostersManager.Instance.IsTimeLimitedHoleEnabled()),
        })
        {
            var before = tell();
            _buttons.Press(label);
            // Equals compares the boxed values; == on two objects would compare references and
            // differ even if nothing had changed.
            Assert.True(!before.Equals(tell()), label);
        }
        _buttons.Press("Change price of revival");
        Assert.Equal(300, LevelRevive.Price);
    }

    [Fact]
    public void A_tried_chase_invites_in_the_lobby_and_ends_when_it_is_told_to()
    {
        GameData.Instance.SetCurId(12, saveToCloud: false);
        _buttons.Press("Win level");
        _game.AwaitLobby();
        var (chase, popups) = (RunningGame.Find<ChaseManager>(), RunningGame.Find<IPopupSystem>());
        popups.ShowPopup(new SettingsPopupData(SettingsPopup.Address)).Forget();
        _game.App.Run(1f);
        // With a popup and the panel both open, starting the chase has to close the two of them.
        _buttons.IsOpen = true;
        _buttons.Press("Start chase for flowers");
        _game.App.Run(1f);
        Assert.Single(_game.App.Scenes.FindAll<ChaseMainPopup>());
        Assert.False(popups.IsPopupOpen(SettingsPopup.Address) || _buttons.IsOpen);

        _buttons.Press("End chase in 15 seconds");
        _game.App.Run(10f);
        Assert.False(chase.IsActiveTimeOut());
        // 10 and 6 seconds make 16, just past the 15 that the button grants.
        _game.App.Run(6f);
        Assert.True(chase.IsActiveTimeOut());
    }

    [Fact]
    public void A_forgotten_player_begins_anew()
    {
        GameData.Instance.SetCurId(40, saveToCloud: true);
        _game.App.Run(1f);
        _buttons.Press("Forget this player and quit");
        _game.App.Run(1f);
        Assert.True(_game.App.IsQuitting);
        _game.App.Dispose();
        // The field has to take the new game, or Dispose would go to the one that has already
        // ended.
        _game = _game.Restart(seed: 2);
        Assert.Equal(1, GameData.Instance.CurId);
        _game.AwaitBoard();
    }

    /// <summary>A panel of which only the buttons matter.</summary>
    sealed class ButtonList : IDebugPanel
    {
        readonly Dictionary<string, Action<int>> _buttons = [];

        public bool IsOpen { get; set; }

        /// <summary>
        /// Throws for a label that wasn't registered. A plain button ignores the number.
        /// </summary>
        public void Press(string label, int number = 0) => _buttons[label](number);

        /// <summary>
        /// A label registered a second time replaces the earlier action.
        /// </summary>
        public void CreateDebugButton(string label, Action action) => _buttons[label] = _ => action();
        /// <summary>
        /// The usual number is dropped, so a press without a number passes 0.
        /// </summary>
        public void CreateNumberButton(string label, Func<int> usual, Action<int> action) => _buttons[label] = action;
        public void CreateSection(string title) { }
        public void CreateStatus(string prefix, Func<object?> value) { }
        public void CreateConsoleMessage(object message, MessageType type) { }
        public void ShowBadIntegrationIndicator() { }
        public void OpenCustomWindow(Template window) { }
        public void OpenDebugWindow() => IsOpen = true;
        public void CloseDebugWindow() => IsOpen = false;
    }
}
