/*
 * Plays levels of the whole game and checks what surrounds the board: boosters, tutorials,
 * windows, shop and boxes, and when they make the level rest. A test usually goes to a level, lets
 * time run or awaits a window, clicks its controls, and compares the player's counts and the
 * level's context with what the screen shows. Windows of the mediators are reached through their
 * static s_view, and the screen itself through View. Faults gathers errors on the way, so many
 * tests end by checking that it is empty.
 */
using Bench;
using Game;
using Kit;
using Runtime;

namespace Tests;

/// <summary>The screen around a level of the whole game.</summary>
public sealed class LevelScreenTests : IDisposable
{
    /// <summary>
    /// Not readonly, because Kill ends this game and returns the one that takes its place; Dispose
    /// then ends the latest.
    /// </summary>
    RunningGame _game = new();

    static GameData Player => GameData.Instance;

    /// <summary>
    /// Searched anew at each use, because the view can change with the level. Single throws if
    /// there is no view or more than one, so a test that expects none has to search by itself.
    /// </summary>
    LevelView View => _game.App.Scenes.FindAll<LevelView>().Single();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_new_booster_belongs_to_the_player_at_once_and_is_introduced_only_once()
    {
        _game.GoTo(2);
        AwaitIntroduction();
        // Something else takes the screen: the level goes on, and the booster is still to be introduced.
        UIManager.Instance.CloseUI(UnlockPropMediator.s_view);
        _game.App.Run(1f);
        // Closing the window without a press gives nothing, so the same introduction has to come
        // again on the next visit.
        Assert.Equal(0, Player.GetPropCount(EPropType.kAddHole));
        _game.GoTo(2);
        AwaitIntroduction();

        // The first press hands over the booster, and the second, after a short wait, puts it to
        // use.
        Press();
        Assert.Equal(1, Player.GetPropCount(EPropType.kAddHole));
        _game.App.Run(0.7f);
        Press();
        Assert.True(_game.Context.IsRemoveBlock);
        Assert.True(View._bgTitHammer!.IsActive);
        Assert.False(View._plGroup!.IsActive);
        View._btnCloseHammer!.Click();
        // Leaving the hammer mode costs nothing: the mode is off and the one hammer is still
        // there.
        Assert.Equal((false, 1), (_game.Context.IsRemoveBlock, Player.GetPropCount(EPropType.kAddHole)));

        // Once the booster has been handed over, five seconds in the same level must pass without
        // the window.
        _game.GoTo(2);
        _game.App.Run(5f);
        Assert.False(UnlockPropMediator.s_view.IsOpen);
        Assert.Empty(_game.Faults);

        void AwaitIntroduction() => _game.Await(() => UnlockPropMediator.s_view.IsOpen);
        void Press() => UnlockPropMediator.s_view.UIObj!.GetAllInChildren<Button>().Last().Click();
    }

    [Fact]
    public void New_players_learn_to_tap_then_to_turn_and_then_to_zoom()
    {
        _game.Await(() => View.IsClickScrewTutorialVisible);
        // The lesson about turning must stay away until the sixth tap is done. Six screws of nine
        // are then out, which leaves the three checked below.
        foreach (var petal in _game.Context.LevelArea!.FindAllHoles().Take(6))
        {
            Assert.False(View.IsRotateTutorialVisible);
            new BoardPlayer(_game.App, _game.Context).Tap(petal);
            _game.App.Run(1f);
        }
        Assert.Equal((false, true, 3), (View.IsClickScrewTutorialVisible, View.IsRotateTutorialVisible, _game.Context.LevelArea!.GetLeftScrewCount()));

        new BoardPlayer(_game.App, _game.Context).Turn(new(180, 0));
        Assert.Equal((false, true), (View.IsRotateTutorialVisible, View.IsZoomTutorialVisible));
        // What keeps taps from the board meanwhile hands the wheel on.
        Input.Current.Move(_game.App.State<Picture>().ScreenSize * new Vector2(0.5f, 0.7f));
        Input.Current.TurnWheel(1f);
        _game.App.Step();
        Assert.False(View.IsZoomTutorialVisible);
        // The lessons must leave the level in a state in which it can be played to its end.
        Assert.True(new BoardPlayer(_game.App, _game.Context).Play());
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void A_chain_goes_along_when_a_press_turns_the_board_back()
    {
        _game.GoTo(7);
        var player = new BoardPlayer(_game.App, _game.Context);
        _game.Await(() => UnlockPropMediator.s_view.IsOpen);
        // The introduction of this level has to be played through first, since it takes the
        // presses that the test needs for the board.
        while (UnlockPropMediator.s_view.IsOpen)
            player.Move();
        var board = _game.Context.LevelArea!.Transform;
        var chain = board.Object.GetInChildren<Chain>()!.Rope!;
        var hanging = Deepest();

        player.Turn(new(-150, 0));
        // The board starts with a forward Z of 1, so a value below -0.5 means that it has turned
        // by more than 120 degrees.
        Assert.True(board.Forward.Z < -0.5f);
        View._btnMiddle!.Click();
        _game.App.Run(2f);
        Assert.Equal(1f, board.Forward.Z, 3);
        // A chain that stayed behind in the world while the board turned back would now hang at
        // another depth.
        Assert.Equal(hanging, Deepest(), 0.05f);

        // Points of the chain are taken into the board's own space, so the turning of the board
        // itself drops out and only the chain's place on it is compared.
        float Deepest() => chain.Points.ToArray().Max(point => board.InversePoint(point).Z);
    }

    [Fact]
    public void What_holds_screws_back_is_explained_the_first_time()
    {
        _game.GoTo(5);
        _game.Await(() => View._plPropTip!.IsActive);
        Assert.StartsWith("Ice", View._lblPropTip!.Value, StringComparison.Ordinal);
        // A tap on such a screw shows that it's held.
        var held = _game.Context.LevelArea!.HoleList.First(static hole => hole.HoleIce != null);
        // The refused screw must still answer: a twentieth of a second later it stands a little
        // above its place.
        Assert.False(RunningGame.Find<ScrewInteractionController>().TakeScrewFromHole(held));
        _game.App.Run(0.05f);
        Assert.True(held.ScrewObj!.LocalPosition.Y > 0f);
        // On the second visit the tip must stay away, since it has been shown once.
        _game.GoTo(5);
        _game.App.Run(5f);
        Assert.False(View._plPropTip!.IsActive);
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void A_level_rests_while_the_player_is_asked_for_a_rating()
    {
        _game.GoTo(7);
        _game.Prepare(8);
        _game.Await(() => QuorvinVireo.Api.WindowController.CurrentlyShownWindow is RateUSWindowView);
        _game.App.Run(3f);
        // The level still rests after three seconds, so nothing but the player's answer ends the
        // pause.
        Assert.True(_game.Context.IsPause);
        // The next level may begin below the same question.
        _game.Levels.Restart();
        _game.App.Run(4f);
        // The new level has started, yet it takes over the pause from the window that is still
        // open.
        Assert.True(_game.Context is { IsStarted: true, IsPause: true });

        var window = (RateUSWindowView)QuorvinVireo.Api.WindowController.CurrentlyShownWindow!;
        window._closeButton!.Click();
        Assert.True(_game.App.RunUntil(() => !_game.Context.IsPause, timeout: 2f));
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void A_level_lost_below_a_question_to_the_player_is_played_on_when_it_is_bought_back()
    {
        _game.GoTo(7);
        _game.Prepare(8);
        _game.Await(() => QuorvinVireo.Api.WindowController.CurrentlyShownWindow is RateUSWindowView);
        // The level is lost while the question is still open, so two reasons to rest overlap. Once
        // it is bought back, neither may leave the pause behind.
        _game.Levels.Over(false);
        QuorvinVireo.Api.WindowController.CurrentlyShownWindow?.Hide();
        var revive = _game.Await<LevelRevivePopup>();
        _game.App.Run(1f);
        revive._addHoleRvButton.Click();
        _game.Await(() => !_game.Context.IsOver);
        _game.App.Run(1f);
        Assert.False(_game.Context.IsPause);
    }

    [Fact]
    public void The_screen_goes_with_its_level_and_comes_with_the_next()
    {
        _game.GoTo(9);
        Assert.True(ScopeRegistry.Instance.TryResolveInScope<LevelUIController>(GameplayUiInstaller.SCOPE_NAME, out var screen));
        screen.Hide();
        _game.App.Run(0.5f);
        // View can't be used here, because its Single would throw when the screen has gone.
        Assert.Empty(_game.App.Scenes.FindAll<LevelView>());
        _game.GoTo(10);
        Assert.Equal("Level 10", View._lblLevel!.Value);
        Assert.True(Desktop.Instance!.Object.IsActive);
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void What_falls_from_the_board_is_kept_by_whoever_leaves_before_it_lands()
    {
        _game.GoTo(9);
        _game.App.Run(4f);
        // The coins are read after the level has settled, so that later sums rest on a known
        // start.
        var (coins, next) = (Player.GetPropCount(EPropType.kGold), 0);
        Drop(ERewardType.kPropCleanScrews, 2);
        Drop(ERewardType.kGold, 40);
        Drop(ERewardType.kGold, 0);
        // The boosters belong to the player as soon as they drop, although no time has passed for
        // them to fly to their button.
        Assert.Equal(2, Player.GetPropCount(EPropType.kCleanScrews));
        Assert.False(View._cleanScrews!._ring!.IsActive);
        // The game is killed at once, before anything lands; the two boosters and the 40 coins
        // must be found in the next game, and the drop of 0 must add nothing.
        _game = _game.Kill(seed: 2);
        Assert.Equal((2, coins + 40), (Player.GetPropCount(EPropType.kCleanScrews), Player.GetPropCount(EPropType.kGold)));

        _game.App.Run(4f);
        Drop(ERewardType.kPropCleanScrews, 1);
        Drop(ERewardType.kGold, 5);
        _game.App.Run(3f);
        // Two boosters kept from the first game and one dropped in the second make three, and the
        // button shows that number once the flight is over.
        Assert.Equal("3", View._cleanScrews!._number!.Value);
        Assert.Equal(coins + 45, Player.GetPropCount(EPropType.kGold));
        Assert.Empty(_game.Faults);

        // Publishes the event itself, so no plate has to fall. The index keeps counting after the
        // kill, so the second game uses the fourth and fifth plates of its board.
        void Drop(ERewardType type, int count)
        {
            // Each plate gives once.
            var plate = _game.Context.LevelArea!.Pians[next++];
            plate._dropReward = new(type, count);
            CrossCtxEvtManager.PubEvt(CrossConst.PIAN_DROP_REWARD, plate);
        }
    }

    [Fact]
    public void A_press_on_a_booster_uses_it_sells_it_or_says_why_it_would_be_wasted()
    {
        _game.GoTo(9);
        _game.App.Run(4f);
        // No screw waits yet, so the press must only give the reason.
        View._cleanScrews!.Button.Click();
        Assert.Equal("There are no screw in the waiting holes", View._lblPropTip!.Value);
        var (amount, price) = PropBoostersConfig.Read().Find(EPropType.kRefresh)!.Value;
        var coins = Player.GetPropCount(EPropType.kGold);
        View._refresh!.Button.Click();
        _game.App.Scenes.FindAll<PropViewPopup>().Single()._buyButton.Click();
        // Buying takes exactly the price and gives the whole amount of the offer.
        Assert.Equal((coins - price, amount), (Player.GetPropCount(EPropType.kGold), Player.GetPropCount(EPropType.kRefresh)));
        _game.Await(() => !PropMediator.s_view.IsOpen);

        View._refresh.Button.Click();
        // Who clicks twice means it once.
        _game.App.Run(0.35f);
        View._refresh.Button.Click();
        // The second click, 0.35 seconds after the first, is swallowed, so the count falls by one
        // only.
        Assert.Equal((amount - 1, $"{amount - 1}"), (Player.GetPropCount(EPropType.kRefresh), View._refresh._number!.Value));
        _game.Levels.Over(false);
        // After the level is over a press must no longer use anything up.
        View._refresh.Button.Click();
        Assert.Equal(amount - 1, Player.GetPropCount(EPropType.kRefresh));
    }

    [Fact]
    public void A_level_rests_until_the_last_window_over_it_has_closed_and_takes_its_windows_along()
    {
        _game.GoTo(9);
        _game.App.Run(4f);
        PropMediator.Show(EPropType.kRefresh);
        _game.App.Step();
        _game.Levels.Pause();
        var offer = _game.App.Scenes.FindAll<PropViewPopup>().Single();
        // The purchase sets off a flight that would end by closing the window. This one is closed
        // by hand first and a second one opened, which must outlive that flight.
        offer._buyButton.Click();
        UIManager.Instance.CloseUI(PropMediator.s_view);
        PropMediator.Show(EPropType.kRefresh);
        _game.App.Run(2f);
        // The first one's flight, cut short, leaves the second window alone.
        Assert.Equal((true, true), (PropMediator.s_view.IsOpen, _game.Context.IsPause));
        // The pause asked for by hand ends here, but the window is a second reason to rest, so the
        // level stays paused.
        _game.Levels.Resume();
        Assert.True(_game.Context.IsPause);
        _game.Levels.Over(false);
        // The question whether to go on lets the level rest, too, as soon as it's there.
        RunningGame.Find<IPopupSystem>().CloseAllPopups();
        // The end of the level has closed the booster window, and no pause is left over once the
        // popups are gone as well.
        Assert.Equal((false, false), (PropMediator.s_view.IsOpen, _game.Context.IsPause));
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void The_shop_has_its_button_beside_every_level_which_rests_while_the_player_shops()
    {
        _game.GoTo(9);
        Visit();
        _game.GoTo(10);
        Visit();
        // The same visit follows a change of level and a reload, so the button has to find its
        // place below each new screen.
        _game.Reload();
        Visit();
        Assert.Empty(_game.Faults);

        void Visit()
        {
            var button = _game.Await<ShopWidgetView>();
            Assert.True(button.Transform.IsBelow(View.Transform));
            Assert.False(View._propGold!._addImg!.Object.IsActive);
            button._button!.Click();
            // Waiting for the pause before closing proves that the shop caused it; otherwise the
            // last wait could succeed without any pause.
            _game.Await(() => _game.Context.IsPause);
            QuorvinVireo.Api.Shop().CloseShopWindow();
            _game.Await(() => !_game.Context.IsPause);
        }
    }

    [Fact]
    public void A_level_rests_while_the_player_reads_about_the_pass_and_looks_at_it()
    {
        _game.GoTo(12);
        QuorvinVireo.Api.Pass().SetLevel(11);
        _game.Await(() => Find<PassWidgetView>() != null);
        Find<PassWidgetView>()!._button!.Click();
        _game.Await(() => Find<PassInfoView>() != null);
        Assert.True(_game.Context.IsPause);
        Find<PassInfoView>()!._button.Click();
        _game.Await(() => Find<PassWindowView>() != null);
        // One window hands over to the next here, and the level must not start to run between or
        // after them.
        _game.App.Run(3f);
        Assert.True(_game.Context.IsPause);
        Find<PassWindowView>()!._closeButton!.Click();
        Assert.True(_game.App.RunUntil(() => !_game.Context.IsPause, timeout: 2f));
        Assert.Empty(_game.Faults);

        // Returns null while there is no such view, so it can be asked again and again in a wait.
        T? Find<T>() where T : Component => _game.App.Scenes.FindAll<T>().FirstOrDefault();
    }

    [Fact]
    public void A_locked_box_opens_for_coins_for_a_video_and_for_members_as_long_as_it_is_locked()
    {
        _game.GoTo(40);
        _game.App.Run(4f);
        // The player gets exactly the price of one box, so the first purchase leaves 0 coins and
        // the second cannot be paid.
        Player.SetPropCount(EPropType.kGold, Player.GoldUnlockBoxCost, saveToCloud: false);
        var box = Press();
        Window()._btnGold.Click();
        Assert.Equal((EBoxState.kNormal, 0), (box.BoxState, Player.GetPropCount(EPropType.kGold)));

        box = Press();
        Window()._btnGold.Click();
        // Without enough coins the button leads to the shop; the box stays locked and its window
        // stays open behind it.
        Assert.Equal((true, EBoxState.kRVLock), (BoxMediator.s_view.IsOpen, box.BoxState));
        _game.Await(QuorvinVireo.Api.Shop().IsShopWindowShown);
        QuorvinVireo.Api.Shop().CloseShopWindow();
        Window()._btnRV.Click();
        _game.App.Run(3f);
        Assert.Equal((false, EBoxState.kNormal, false), (BoxMediator.s_view.IsOpen, box.BoxState, _game.Context.IsPause));

        // It was bought with all others while the window was open.
        _game.GoTo(41);
        _game.App.Run(4f);
        Player.SetPropCount(EPropType.kGold, 500, saveToCloud: false);
        Assert.True(ScopeRegistry.Instance.TryResolveInScope<GameAdManager>(EngagementFeaturesInstaller.SCOPE_NAME, out var adverts));
        adverts.OnNoAdsVIPReward();
        Press();
        // For members the button that skips the video takes the place of the one that plays it,
        // and all ten skips are left.
        Assert.Equal((true, false, "10/10"), (Window()._btnVip.Object.IsActive, Window()._btnRV.Object.IsActive, Window()._lblVipSkips.Value));
        Window()._btnVip.Click();
        Assert.Equal(9, adverts.GetVIPLeftRVSkipCount());
        Press();
        // The button is fetched while the window is open, because a click that comes after the
        // closing must not cost any of the 500 coins.
        var gold = Window()._btnGold;
        CrossCtxEvtManager.PubEvt(CrossConst.PRODUCT_PURCHASED, GameIAPMgr.UnlockBoxesId);
        Assert.False(BoxMediator.s_view.IsOpen);
        gold.Click();
        Assert.Equal(500, Player.GetPropCount(EPropType.kGold));
        Assert.Empty(_game.Faults);

        static BoxView Window() => BoxMediator.s_view.UIObj!.Get<BoxView>()!;

        ScrewBox Press()
        {
            // Each call takes the first box that is still locked, so one that was opened before is
            // not pressed again.
            var locked = Desktop.Instance!.BoxQueue.ScrewBoxList.First(box => box.BoxState == EBoxState.kRVLock);
            locked.OnClickRV();
            _game.App.Run(0.5f);
            return locked;
        }
    }

    [Fact]
    public void Before_the_board_only_buttons_take_taps()
    {
        _game.Levels.Clear();
        _game.Levels.Ready(2, ELevelMode.kTheme);
        _game.AwaitBoard();
        _game.Await(() => !_game.App.Scenes.FindAll<LiveOpsTab>().Exists(static tab => tab.IsOpen));
        Assert.True(View._themePbWrapper!.Object.IsActive);
        // Probes a grid with steps of 20 pixels. A point may hit nothing, but whatever it hits
        // must be a control or lie inside one, or else it would swallow taps meant for something
        // else.
        for (var x = 20; x < 750; x += 20)
            for (var y = 560; y < 1230; y += 20)
                if (TouchDispatcher.FindInterface(new(x, y), out _) is { } hit)
                    Assert.True(hit.GetInParents<Control>() != null, hit.Name);
    }

    [Fact]
    public void Nobody_pays_for_a_box_that_can_not_come()
    {
        _game.GoTo(40);
        _game.App.Run(4f);
        var (queue, sale) = (Desktop.Instance!.BoxQueue, RunningGame.Find<BoxesSaleManager>());
        Player.SetPropCount(EPropType.kGold, 5000, saveToCloud: false);
        sale.UseTestConfig();
        Assert.True(sale.CheckUnlockBoxPack());
        // With a single box left in the queue the offer, which was valid a moment ago, must
        // neither open nor sell.
        Leave(boxes: 1);
        RunningGame.Find<BadgesController>().GetBadgeData("BoxSale/badge")!.Clicked!();
        Assert.False(BoxBonanzaMediator.s_view.IsOpen);
        Assert.False(sale.BuyBoxPack());

        // The box is fetched before the queue is emptied, since it can't be found afterwards.
        var box = queue.FindRVLockBox()!;
        Leave(boxes: 0);
        Assert.Null(queue.FindRVLockBox());
        Assert.True(ScopeRegistry.Instance.TryResolveInScope<GameAdManager>(EngagementFeaturesInstaller.SCOPE_NAME, out var adverts));
        TryToPay(static window => window._btnGold);
        TryToPay(static window => window._btnRV);
        adverts.OnNoAdsVIPReward();
        TryToPay(static window => window._btnVip);
        Assert.Equal(10, adverts.GetVIPLeftRVSkipCount());

        // Opens the window for the same box and tries one way to pay. The window closes, but the
        // box stays locked and no coin is gone; the ten skips are checked after the last try.
        void TryToPay(Func<BoxView, Button> button)
        {
            BoxMediator.Show(box);
            _game.App.Run(0.5f);
            button(BoxMediator.s_view.UIObj!.Get<BoxView>()!).Click();
            _game.App.Run(2f);
            Assert.Equal((false, EBoxState.kRVLock, 5000), (BoxMediator.s_view.IsOpen, box.BoxState, Player.GetPropCount(EPropType.kGold)));
        }

        void Leave(int boxes)
        {
            // Takes boxes from the queue until the wanted number is left; 0 empties it.
            while (queue.BoxQueueDataList.Count > boxes)
                queue.Order.PopNext(EScrewType.kNone, 0, []);
        }
    }

    [Fact]
    public void Boosters_that_last_for_some_time_come_into_each_level_once()
    {
        TimeLimitedBoostersManager.Instance.AddTimeLimitedBox(1);
        TimeLimitedBoostersManager.Instance.AddTimeLimitedHole(1);
        // The first showing belongs to the level in which the boosters were given, and the next
        // level must bring its own.
        _game.Await(() => LimitedPromptMediator.s_view.IsOpen);
        _game.Await(() => !LimitedPromptMediator.s_view.IsOpen);
        _game.GoTo(9);
        _game.Await(() => LimitedPromptMediator.s_view.IsOpen);
        _game.Await(() => !LimitedPromptMediator.s_view.IsOpen);
        var table = Desktop.Instance!;
        Assert.True(table.BoxQueue.IsLimitedBoxUnlock());
        Assert.True(table.HoleQueue.IsLimitedHoleUnlock());
        // Both have come into this level already, so they must not be announced in it again.
        Assert.False(LimitedPromptMediator.ShouldShow(isBoxUnlock: true, isHoleUnlock: true));

        // The level is left while the cards are still shown.
        _game.GoTo(10);
        _game.Await(() => LimitedPromptMediator.s_view.IsOpen);
        // Closing everything cuts the showing short, and the three seconds after it would reveal
        // anything that still reaches for the closed window.
        UIManager.Instance.CloseAll();
        _game.App.Run(3f);
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void A_booster_that_lasts_for_some_time_comes_into_the_level_in_which_it_was_bought()
    {
        _game.GoTo(9);
        _game.App.Run(3f);
        _game.Levels.Pause();
        TimeLimitedBoostersManager.Instance.AddTimeLimitedBox(1);
        TimeLimitedBoostersManager.Instance.AddTimeLimitedHole(1);
        // While the level rests, the new boosters must wait; they come only after the resume
        // below.
        _game.App.Run(3f);
        Assert.False(LimitedPromptMediator.s_view.IsOpen);

        _game.Levels.Resume();
        _game.Await(static () => Desktop.Instance!.BoxQueue.IsLimitedBoxUnlock() && Desktop.Instance.HoleQueue.IsLimitedHoleUnlock());
        _game.Await(static () => !LimitedPromptMediator.s_view.IsOpen);
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void A_hard_level_is_announced_when_it_begins_and_not_when_it_goes_on()
    {
        // Looks through levels 8 to 67 for the first one with difficulty 2, since its number
        // depends on the tables. First throws if there is none.
        var hard = Enumerable.Range(8, 60).First(level => ConfigPool.Get<Game.ConfigTables.LevelConfig>().GetLevelByID(Player.GetLevelConfigId(level))!.Difficulty == 2);
        _game.GoTo(hard);
        _game.Await(() => View._plHard!.Object.IsActive);
        new BoardPlayer(_game.App, _game.Context).Move();
        _game.App.Run(3f);
        new BoardPlayer(_game.App, _game.Context).Move();
        _game.App.Run(3f);
        // Some screws are out, so the next game finds a level that is under way and not a fresh
        // one.
        Assert.True(_game.Context.LevelArea!.GetLeftScrewCount() < _game.Context.LevelArea.SumScrewCount);
        _game = _game.Kill(seed: 3);

        // RunUntil returns false when the time runs out, so the announcement must stay away for
        // four whole seconds.
        Assert.False(_game.App.RunUntil(() => View._plHard!.Object.IsActive, 4f));
    }
}
