using Game;

namespace Gallery;

/// <summary>The piggy bank in the lobby, in each of its states.</summary>
static class BankPage
{
    public static Action<Stage> With(int coins) => In(bank =>
    {
        bank.SetOpened();
        bank.AddBankProgress(coins);
        BankMediator.Show(bank, VsqTriggeredBy.pop_up);
    });

    public static void Resting(Stage stage) => In(static bank =>
    {
        bank.SetOpened();
        bank.SetClosed();
        BankMediator.Show(bank, VsqTriggeredBy.pop_up);
    })(stage);

    /// <summary>The player has just come far enough.</summary>
    public static void New(Stage stage)
    {
        Preferences.Current.Delete("bankData");
        StartPage.Lobby(12)(stage);
        // By itself it would come after other events.
        if (ScopeRegistry.Instance.TryResolveInScope<BankIntroduction>(LobbyUiInstaller.SCOPE_NAME, out var introduction))
            introduction.TryShow(static () => { });
    }

    /// <summary>A level was won, which soon brings coins for the bank.</summary>
    public static Action<Stage> Collecting(int coins) => stage =>
    {
        Preferences.Current.Delete("bankData");
        Preferences.Current.SetInt("winStreakStage", 0);
        StartPage.Level(13)(stage);
        var bank = StartPage.Find<BankManager>();
        bank.SetOpened();
        bank.AddBankProgress(coins);
        stage.App.Run(4f);
        StartPage.Find<ILevelManager>().Over(success: true);
    };

    static Action<Stage> In(Action<BankManager> show) => stage =>
    {
        Preferences.Current.Delete("bankData");
        StartPage.Game(12)(stage);
        StartPage.CloseWindows(stage);
        show(StartPage.Find<BankManager>());
    };
}
