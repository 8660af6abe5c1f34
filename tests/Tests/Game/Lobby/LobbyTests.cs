/*
 * Plays through the lobby in the running game: starting a level, the queue of popups, the tabs,
 * challenges, the season's map and the shop. The constructor enters the lobby at level 3, and
 * tests that need the challenges raise the id to 10 and call Enter again. Press sends a real touch
 * through camera and input, while Click on a button goes past them; where a covered or closing
 * window must not react, Press is the one to use. Find resolves from the lobby's scope at each
 * call.
 */
using System.Globalization;
using Bench;
using Game;
using Kit;
using Runtime;
using Services;

namespace Tests;

/// <summary>The lobby in the running game, with the player's finger.</summary>
public sealed class LobbyTests : IDisposable
{
    readonly RunningGame _game = new();

    public LobbyTests()
    {
        // Set before Enter, since the lobby shows the level it finds on entering.
        GameData.Instance.SetCurId(3, saveToCloud: false);
        Enter();
    }

    public void Dispose() => _game.Dispose();

    static LobbyView View => Find<LobbyView>();

    [Fact]
    public void The_toy_behind_the_lobby_becomes_the_level_and_its_end_leads_back()
    {
        // Kept to prove with Assert.Same that the level takes over this very object and doesn't
        // load another.
        var toy = _game.Context.LevelArea;
        Assert.Equal("Level 3", View._startLevelLabel.Value);

        Press(View._startButton);
        // The lobby is on its way out: a hasty tap on it counts no more.
        Press(View._settingsButton);
        _game.AwaitBoard();
        // The tap on the settings came too late, so no popup may have opened on the way to the
        // board.
        Assert.False(Find<IPopupSystem>().IsAnyPopupOpen());
        Assert.Same(toy, _game.Context.LevelArea);
        // The lobby may still be fading out when the board is ready; a second later it has to be
        // switched off.
        _game.App.Run(1f);
        Assert.False(View.Object.IsActive);

        Assert.NotNull(new BoardPlayer(_game.App, _game.Context).Play());
        _game.AwaitLobby();
        // The win has changed the id, so the label is compared with the current one and not with a
        // fixed number.
        Assert.Equal($"Level {GameData.Instance.CurId}", View._startLevelLabel.Value);
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void The_podium_is_seen_also_below_a_piece_that_hangs_through_the_floor()
    {
        // The piece is pushed 20 units down, far through the floor. The podium must still settle a
        // little above it, between 0.1 and 0.3, and not follow the piece.
        _game.App.Scenes.FindAll<Pian>()[0].Transform.Position -= new Vector3(0, 20, 0);
        _game.App.Run(3f);
        Assert.InRange(HomeRoom.Instance!._podium.LocalPosition.Y, 0.1f, 0.3f);
    }

    [Fact]
    public void Room_and_toy_stand_still_below_a_window_and_go_on_when_it_closes()
    {
        var rotator = _game.Context.LevelConfig.DragRotator!.Transform;
        var cloud = _game.App.Scenes.FindAll<Transform>().First(static node => node.Object.Name == "puff");
        Press(View._settingsButton);
        _game.App.Run(1f);

        // Taken one second after the tap, when the window is open and everything should have
        // stopped. Four seconds later both values must be exactly the same.
        var seen = (rotator.Rotation, cloud.Position);
        _game.App.Run(4f);
        Assert.Equal(seen, (rotator.Rotation, cloud.Position));

        Find<IPopupSystem>().CloseAllPopups();
        _game.App.Run(4f);
        Assert.NotEqual(seen.Rotation, rotator.Rotation);
        Assert.NotEqual(seen.Position, cloud.Position);
    }

    [Fact]
    public void A_gift_of_the_support_waits_until_the_player_is_in_the_lobby()
    {
        // The save isn't awaited, so the second that runs after it gives it time to finish before
        // the search for gifts.
        Publisher.PlayerData.Save("op_cs_1", """{"rewards": {"sorry": {"rewardType": "booster_broom", "arguments": ["2"]}}}""").Forget();
        _game.App.Run(1f);
        var gifts = QuorvinVireo.Api.CustomerSupport();
        Press(View._startButton);
        // It is found while the level comes.
        gifts.TriggerRescan();
        _game.AwaitBoard();
        // Three seconds on the board are time enough for the gift to appear in the wrong place.
        _game.App.Run(3f);
        Assert.False(gifts.IsWindowShown);

        Assert.NotNull(new BoardPlayer(_game.App, _game.Context).Play());
        _game.AwaitLobby();
        _game.Await(() => gifts.IsWindowShown);
        _game.App.Scenes.FindAll<CustomerSupportWindowView>().Single()._claimButton.Click();
        _game.Await(() => !gifts.IsWindowShown);
        // The two brooms of the gift arrive as two clean screws, and the player had none before.
        Assert.Equal(2, GameData.Instance.GetPropCount(EPropType.kCleanScrews));
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void Windows_open_by_themselves_one_after_the_other_and_only_while_the_player_is_there()
    {
        var (opened, close) = (new List<string>(), (Action?)null);
        // Each entry gets the action that lets the next one come, and returns whether it has taken
        // its turn. After false or an exception the queue goes on by itself; after true it waits
        // for the call of next.
        Find<LobbyPopups>().All =
        [
            _ => false,
            next => Open("gift", next),
            _ => throw new InvalidOperationException("A broken feature."),
            // It has nothing to say, and tells so at once.
            next =>
            {
                next();
                return true;
            },
            next => Open("race", next),
            next => Open("offer", next),
        ];
        var controller = Find<LobbyUIController>();
        // The start picture still lies over the lobby.
        GameData.Instance.IsLoginPopUpEnabled = false;
        // With the login popups still held back, Show must neither open anything nor report the
        // queue as done.
        controller.Show(waitForDelay: false, isTransition: false);
        Assert.Empty(opened);
        Assert.False(controller.HasCompletedAutopopupQueue);
        GameData.Instance.IsLoginPopUpEnabled = true;
        // The flag is raised first and the event sent second: the event is what makes the waiting
        // queue look again.
        CrossCtxEvtManager.PubNoArgEvt(CrossConst.LOGIN_SHOW_POPUP);
        Assert.Equal(["gift"], opened);
        // Closing the gift leads past the broken feature and the one that calls next at once, and
        // stops at the race. That early call must count once, or the offer would open here too.
        close!();
        Assert.Equal(["gift", "race"], opened);
        Assert.False(controller.HasCompletedAutopopupQueue);

        controller.Hide();
        // The race is closed after the lobby was left. Its next must do nothing, or the offer
        // would open over another screen.
        close();
        Assert.Equal(["gift", "race"], opened);

        // Left again before it has come.
        controller.Show(waitForDelay: true, isTransition: true);
        // Hidden before the delay of Show is over, so the second that follows must not open
        // anything.
        controller.Hide();
        _game.App.Run(1f);
        Assert.Equal(["gift", "race"], opened);

        // The race of the last visit closes over the gift of this one.
        var late = close;
        controller.Show(waitForDelay: false, isTransition: false);
        late();
        // The new visit begins the queue again with the gift. The old race's next belongs to the
        // former visit; if it moved this queue, a second race would stand behind the gift.
        Assert.Equal(["gift", "race", "gift"], opened);
        controller.Hide();
        _game.App.Run(1f);
        Assert.False(View.Object.IsActive);

        // It keeps next in close and doesn't call it, so the test decides when a window is closed.
        // Each new window replaces the action of the last.
        bool Open(string name, Action next)
        {
            opened.Add(name);
            close = next;
            return true;
        }
    }

    [Fact]
    public void The_tabs_lead_to_the_challenges_once_they_are_open()
    {
        var bar = _game.App.Scenes.FindAll<NavigationBarView>().Single();
        var challenges = bar.GetButtonById(ENavigationBarButtonId.Challenges)!;
        // At level 3 the tab is still locked: the tap leaves the lobby where it is and shows just
        // the tooltip.
        Press(challenges._select);
        Assert.Equal(ENavigationBarButtonState.Locked, challenges.CurrentState);
        Assert.True(View.Object.IsActive);
        _game.App.Run(0.3f);
        Assert.Equal(1f, challenges._tooltip!.Get<CanvasGroup>()!.Opacity);

        var news = Find<INotificationRegistry>();
        Assert.False(news.HasNotification(NotificationConstants.NAVBAR_CHALLENGES));
        GameData.Instance.SetCurId(10, saveToCloud: false);
        // Entering again renews the tabs, which now find level 10 and unlock the challenges with
        // their notification.
        Enter();
        Assert.Equal((ENavigationBarButtonState.Normal, true), (challenges.CurrentState, news.HasNotification(NotificationConstants.NAVBAR_CHALLENGES)));
        Press(challenges._select);
        _game.App.Run(1f);
        Assert.False(View.Object.IsActive);

        var calendar = Find<CalendarView>();
        Press(calendar._calendarItems.Find(item => item.Day == 3)!._btn_item);
        // Day 8 still lies ahead, so the tap is ignored and day 3 stays selected. A missed day
        // offers the video in place of the start button.
        Press(calendar._calendarItems.Find(item => item.Day == 8)!._btn_item);
        Assert.Equal((3, true, false), (calendar.SelectedDay, calendar._videoButton.Object.IsActive, calendar._startButton.Object.IsActive));
        Press(calendar._calendarItems.Find(item => item.Day == 7)!._btn_item);
        Press(calendar._startButton);
        _game.AwaitBoard();
        // The id is that of the challenge, counted from 1, and not the player's level 10.
        Assert.Equal((ELevelMode.kChallenge, 1), (_game.Context.Mode, _game.Context.Id));
        Assert.False(calendar.Object.IsActive);
        Assert.False(bar.Object.IsActive);
    }

    [Fact]
    public void A_video_opens_the_challenge_of_a_missed_day_whose_win_counts_for_that_day()
    {
        GameData.Instance.SetCurId(10, saveToCloud: false);
        Enter();
        CrossCtxEvtManager.PubEvt(CrossConst.HOME_SWITCH, EFuncType.kChallenge);
        _game.App.Run(1f);
        var calendar = Find<CalendarView>();
        Press(calendar._calendarItems.Find(item => item.Day == 3)!._btn_item);
        Press(calendar._videoButton);
        _game.Await(() => _game.Context is { Mode: ELevelMode.kChallenge, IsStarted: true });
        _game.Levels.Over(true);
        // The challenge was played on the 7th, but the win belongs to the day that was chosen in
        // the calendar.
        Assert.Equal((true, false), (ChallengeManager.Instance.IsDayChallengeCompleted(3), ChallengeManager.Instance.IsDayChallengeCompleted(7)));
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void A_gift_for_won_challenges_is_taken_once()
    {
        GameData.Instance.SetCurId(10, saveToCloud: false);
        // Seven wins are entered directly in the manager, enough for the first gift but not for
        // the second. Enter comes afterwards, so the calendar opens with them.
        for (var day = 1; day <= 7; day++)
        {
            ChallengeManager.Instance.OnChallengeBegin(day, out _);
            ChallengeManager.Instance.OnChallengeComplete();
        }
        Enter();
        CrossCtxEvtManager.PubEvt(CrossConst.HOME_SWITCH, EFuncType.kChallenge);
        _game.App.Run(1f);
        var (gifts, coins) = (Find<CalendarView>()._calendarRewards, GameData.Instance.GetPropCount(EPropType.kGold));
        // The first gift stands before the first '#', and its amount is the third part between
        // colons: a text shaped like "a:b:20#c" gives 20.
        var promised = int.Parse(GameData.Instance.GetGlobalStrValue(10018)!.Split('#')[0].Split(':')[2], CultureInfo.InvariantCulture);
        // The second one isn't reached and only shows what is in it.
        foreach (var gift in new[] { 0, 0, 1 })
            Press(gifts[gift]._btn_reward);
        // Two taps on the first gift pay the amount once. The second gift gets no check mark, but
        // its preview is open.
        Assert.Equal((coins + promised, true, false), (GameData.Instance.GetPropCount(EPropType.kGold), gifts[0]._img_ck.IsActive, gifts[1]._img_ck.IsActive));
        Assert.True(gifts[1]._preview.Object.IsActive);
    }

    [Fact]
    public void Nobody_is_led_to_the_pass_from_the_challenges_where_it_has_no_button()
    {
        GameData.Instance.SetCurId(10, saveToCloud: false);
        Enter();
        // It waits for the settings, and the player leaves them for another tab.
        Find<IPopupSystem>().ShowPopup(new SettingsPopupData(SettingsPopup.Address)).Forget();
        _game.App.Run(1f);
        var isOver = false;
        QuorvinVireo.Api.Pass().SetInternalLevel(10);
        // True means that the introduction was accepted; at this point it still waits behind the
        // settings.
        Assert.True(Find<QRVVireoPassBridge>().ShowFtue(() => isOver = true));
        CrossCtxEvtManager.PubEvt(CrossConst.HOME_SWITCH, EFuncType.kChallenge);
        _game.App.Run(2f);
        // The action must be called though nothing was shown, or whoever waits for the
        // introduction would be stuck.
        Assert.True(isOver);
        // A real touch has to reach the start button, so nothing may be left lying over the
        // calendar.
        Press(Find<CalendarView>()._startButton);
        _game.AwaitBoard();
        Assert.Equal(ELevelMode.kChallenge, _game.Context.Mode);
    }

    [Fact]
    public void The_map_of_a_season_gives_the_lobby_back_whoever_closes_it_and_stays_away_from_a_level()
    {
        // The canvas is held from the start, as the map switches this object off and must switch
        // the same one on again.
        var lobby = Find<LobbyCanvas>().Canvas;
        TapSeason();
        Assert.False(lobby.Enabled);
        // The lobby is entered without GotoBack, so the map is closed from outside and not by its
        // own way back.
        Enter();
        Assert.True(lobby.Enabled);

        Press(View._startButton);
        TapSeason();
        // The lobby is already on its way to the level, so the second tap must not open the map
        // over it.
        Assert.False(ThemeMgr.Instance.IsActived);
        _game.AwaitBoard();

        void TapSeason() => _game.App.Scenes.FindAll<ThemeEntrance>().Single()._btn_theme.Click();
    }

    [Fact]
    public void Seasons_follow_each_other_though_the_player_never_leaves_the_lobby()
    {
        Assert.True(ThemeMgr.Instance.IsVDayTheme());
        // A whole round of them, and the first one of the next.
        ((ManualTime)_game.App.Options.TimeProvider).Advance(TimeSpan.FromDays(EventCalendar.SeasonDays + 14));
        // Two seconds pass without another Enter: the lobby has to notice the new date by itself
        // and move on to the next season.
        _game.App.Run(2f);
        Assert.True(ThemeMgr.Instance.IsPsdTheme());
    }

    [Fact]
    public void The_shop_opens_by_its_tab_and_by_its_button_and_leads_back_home()
    {
        // The shop isn't ready at once, and a tap before that could not open it.
        _game.Await(QuorvinVireo.Api.Shop().IsShopAvailable);
        var bar = _game.App.Scenes.FindAll<NavigationBarView>().Single();
        Press(bar.GetButtonById(ENavigationBarButtonId.Shop)!._select);
        _game.App.Run(2f);
        // The shop takes the place of both the lobby's view and the room behind it, and both must
        // be back after the home tab.
        Assert.Equal((true, false, false), (IsShopShown(), View.Object.IsActive, HomeRoom.Instance!.IsShown));
        Press(bar.GetButtonById(ENavigationBarButtonId.Home)!._select);
        _game.App.Run(2f);
        Assert.Equal((false, true, true), (IsShopShown(), View.Object.IsActive, HomeRoom.Instance.IsShown));

        Press(_game.App.Scenes.FindAll<ShopWidgetView>().Single().Object.GetInChildren<Button>()!);
        _game.App.Run(2f);
        Assert.True(IsShopShown());
        _game.App.Scenes.FindAll<ShopWindowView>().Single()._closeButton!.Click();
        _game.App.Run(2f);
        Assert.Equal((false, true), (IsShopShown(), View.Object.IsActive));
        // No tab was touched this time, neither on the way in nor out, yet the bar must show home
        // as selected.
        Assert.Equal(ENavigationBarButtonState.Selected, bar.GetButtonById(ENavigationBarButtonId.Home)!.CurrentState);
        Assert.Empty(_game.Faults);

        static bool IsShopShown() => QuorvinVireo.Api.Shop().IsShopWindowShown();
    }

    /// <summary>
    /// It throws with the name of the type when the scope can't give it, so a failed test says what
    /// was missing.
    /// </summary>
    static T Find<T>() where T : class => ScopeRegistry.Instance.TryResolveInScope<T>(LobbyUiInstaller.SCOPE_NAME, out var found) ? found : throw new InvalidOperationException(typeof(T).Name);

    void Enter()
    {
        GameCtxEvtManager.PubEvt(NotificationHotfix.TRY_BACK, EFuncType.kLogin);
        _game.App.Run(1f);
        // The wait comes after a second of running, so that the event just sent has been worked
        // on.
        _game.AwaitLobby();
    }

    void Press(Button button)
    {
        // The middle of the button is turned into a place on the screen by the camera that shows
        // the interface, because the input knows just screen places.
        var place = Camera.Showing(UIRoot2d.RenderLayer)!.WorldToScreen(button.Transform.Position);
        Input.Current.Move(new(place.X, place.Y));
        Input.Current.Press();
        // One step while pressed and one after the release, so the game sees both as separate
        // states. Without the step between, the press would be gone before anything looked at it.
        _game.App.Step();
        Input.Current.Release();
        _game.App.Step();
    }
}
