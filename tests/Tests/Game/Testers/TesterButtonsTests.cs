using Bench;
using Game;
using Kit;

namespace Tests;

public sealed class TesterButtonsTests : IDisposable
{
    readonly ButtonList _buttons = new();
    RunningGame _game = new();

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
        foreach (var (day, next) in new[] { (3, 2), (0, 2), (29, 2), (28, 6), (1, 0) })
        {
            _buttons.Press("Go to daily gift", day);
            Assert.Equal(next, gifts.GetSignInIndex());
        }

        // It's the 7th.
        _buttons.Press("Win challenges up to day", 0);
        Assert.Equal(0, ChallengeManager.Instance.GetChallengeCompleteCount());
        _buttons.Press("Win challenges up to day", 31);
        Assert.Equal(7, ChallengeManager.Instance.GetChallengeCompleteCount());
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
        _game = _game.Restart(seed: 2);
        Assert.Equal(1, GameData.Instance.CurId);
        _game.AwaitBoard();
    }

    /// <summary>A panel of which only the buttons matter.</summary>
    sealed class ButtonList : IDebugPanel
    {
        readonly Dictionary<string, Action<int>> _buttons = [];

        public void Press(string label, int number = 0) => _buttons[label](number);

        public void CreateDebugButton(string label, Action action) => _buttons[label] = _ => action();
        public void CreateNumberButton(string label, Func<int> usual, Action<int> action) => _buttons[label] = action;
        public void CreateSection(string title) { }
        public void CreateStatus(string prefix, Func<object?> value) { }
        public void CreateConsoleMessage(object message, MessageType type) { }
        public void ShowBadIntegrationIndicator() { }
        public void OpenCustomWindow(Template window) { }
        public void OpenDebugWindow() { }
        public void CloseDebugWindow() { }
    }
}
