/*
 * Checks what greets the player on entering the lobby during a season, and that the lobby's queue
 * of popups still comes to its end when the player goes off to the season's map. GoToLobby just
 * publishes the event; each test then waits for the window or for HasCompletedAutopopupQueue. The
 * last test leaves the queue aside and buys the season's pack from the map.
 */
using Bench;
using Game;
using Runtime;
using Services;

namespace Tests;

/// <summary>The first way into the lobby on a day of a season.</summary>
public sealed class GreetingTests : IDisposable
{
    readonly RunningGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Resolved from the lobby's scope at each use. It throws when the scope doesn't hold a lobby,
    /// so a test fails there and not at a later null.
    /// </summary>
    static LobbyUIController Lobby =>
        ScopeRegistry.Instance.TryResolveInScope<LobbyUIController>(LobbyUiInstaller.SCOPE_NAME, out var lobby) ? lobby : throw new InvalidOperationException("There is no lobby.");

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_season_greets_once_a_day_and_the_lobby_goes_on_when_the_player_is_back_from_it(bool isEntered)
    {
        GameData.Instance.SetCurId(3, saveToCloud: false);
        RunningGame.Find<BankManager>().SetOpened();
        GoToLobby();
        _game.Await(() => LoveMediator.s_view.IsOpen);
        _game.App.Run(1f);
        var greeting = LoveMediator.s_view.UIObj!.Get<LoveView>()!;
        Assert.False(Lobby.HasCompletedAutopopupQueue);

        (isEntered ? greeting._btn_start : greeting._refusals[0]).Click();
        _game.App.Run(2f);
        // Entering the season holds the queue back, since the player is away on the map. A refusal
        // lets it finish at once.
        Assert.Equal((isEntered, !isEntered), (ThemeMgr.Instance.IsActived, Lobby.HasCompletedAutopopupQueue));
        // This leads back from the map, after which the queue has to finish. When the player
        // refused, it is finished already.
        ThemeMgr.Instance.GotoBack();
        _game.Await(() => Lobby.HasCompletedAutopopupQueue);

        GoToLobby();
        // The same day's second visit gets three seconds in which a greeting could appear, and
        // none may.
        _game.App.Run(3f);
        Assert.False(LoveMediator.s_view.IsOpen);
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void A_season_that_is_won_greets_no_more()
    {
        ThemeMgr.Instance.RefreshOpenActivity();
        // Challenges are finished one by one until the season counts as won, whatever number it
        // asks for.
        while (!ThemeMgr.Instance.OpenActivity!.IsWon)
            ThemeMgr.Instance.OpenActivity.SetChallengeFinish();
        GoToLobby();
        _game.Await(() => Lobby.HasCompletedAutopopupQueue);
        Assert.False(LoveMediator.s_view.IsOpen);
    }

    [Fact]
    public void The_lobby_goes_on_when_the_player_has_left_its_celebration_for_the_map()
    {
        GameData.Instance.SetCurId(16, saveToCloud: false);
        RunningGame.Find<BankManager>().SetOpened();
        GameData.Instance.IsShowRoomCompleted = true;
        GoToLobby();
        // The lobby clears the flag itself, which shows that it has taken up the celebration. The
        // player then leaves for the map in the middle of it.
        _game.Await(() => !GameData.Instance.IsShowRoomCompleted);
        _game.App.Scenes.FindAll<ThemeEntrance>().Single()._btn_theme.Click();
        _game.App.Run(5f);
        Assert.True(ThemeMgr.Instance.IsActived);
        ThemeMgr.Instance.GotoBack();
        _game.AwaitLobby();
        // The celebration was cut off by the map, and a queue still waiting for its end would
        // never complete.
        _game.Await(() => Lobby.HasCompletedAutopopupQueue);
    }

    [Fact]
    public void The_map_of_a_season_shows_its_pack_to_those_who_don_t_have_it()
    {
        ThemeMgr.Instance.RefreshOpenActivity();
        ThemeMgr.Instance.Active(ThemeMgr.Instance.OpenActivity!);
        var offer = _game.App.Scenes.FindAll<ThemeOfferEntrance>().Single();
        offer._btn_entrance.Click();
        Assert.True(ValentineMediator.s_view.IsOpen);
        // Opening the pack by hand also marks its popup as opened for this season.
        Assert.True(GameData.Instance.IsThemePopOpened((int)EThemeGroup.kVDay));

        // The local store is told to let the purchase succeed. The entrance must then hide itself,
        // as the player owns the pack.
        LocalStore.Current.Answer = PurchaseFailure.None;
        ValentineMediator.s_view.UIObj!.Get<ValentineView>()!._product.btn_buy.Click();
        _game.Await(() => !offer.Object.IsActiveSelf);
    }

    static void GoToLobby() => GameCtxEvtManager.PubEvt(NotificationHotfix.TRY_BACK, EFuncType.kLogin);
}
