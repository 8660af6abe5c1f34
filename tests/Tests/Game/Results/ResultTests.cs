/*
 * Ends levels in a running game by win, loss or giving up, and checks the popups that follow
 * together with what is booked: current level, coins, failures and wins in a row. The constructor
 * brings each test to level 5, and Levels.Over then decides the outcome without playing the board.
 * Tests answer popups by clicking their buttons and use Await for whatever takes frames. Adverts,
 * purchases, analytics and settings come from local services, which a test sets up before the step
 * that uses them. Two tests replace _game to see what outlives the program.
 */
using Bench;
using Game;
using Kit;
using Runtime;
using Services;

namespace Tests;

/// <summary>How levels end in the running game.</summary>
public sealed class ResultTests : IDisposable
{
    /// <summary>
    /// Replaced by the tests that kill or restart the game, so later steps and Dispose work on the
    /// new instance.
    /// </summary>
    RunningGame _game = new();

    public ResultTests() => _game.GoTo(5);

    public void Dispose() => _game.Dispose();

    static GameData Player => GameData.Instance;
    static int Coins => Player.GetPropCount(EPropType.kGold);

    [Fact]
    public void A_win_is_the_players_before_they_see_it_even_if_the_program_dies()
    {
        var coins = Coins;
        // Read before the level ends, because the game started after Kill has a context of its
        // own.
        var reward = _game.Context.Reward;
        _game.Levels.Over(true);
        // The test runs no frames between the win and the kill, so Over itself must have left
        // enough behind for level 6 and the coins to be there afterwards.
        _game = _game.Kill(seed: 2);

        Assert.Equal((6, coins + reward), (Player.CurId, Coins));
    }

    [Fact]
    public void A_board_without_screws_is_won_when_the_player_comes_back_to_it()
    {
        var player = new BoardPlayer(_game.App, _game.Context);
        while (!_game.Context.LevelArea!.IsAllTakeCompleted)
            player.Move();
        // The screws are gone but the win has not been declared yet; the restart has to fall into
        // this gap.
        Assert.False(_game.Context.IsOver);
        _game = _game.Restart(seed: 2);
        // The last box leaves the table behind the lobby.
        _game.Await(() => _game.IsInLobby);
        _game.App.Run(3f);
        // No move is made after entering, so the win must come from finding the board already
        // empty.
        AreaMgr.Instance.EnterMainLevel(RunningGame.Find<ILevelPreview>());
        _game.Await(() => _game.Context.IsOver);

        Assert.Equal(6, Player.CurId);
    }

    [Fact]
    public void A_level_begins_and_a_win_leads_to_its_result_though_nobody_can_be_told_of_them()
    {
        // Both ways of telling others now throw: the recorder on every event and the feature
        // whenever it is asked for its statistics.
        LocalAnalytics.Current.Recorded += static (name, _) => throw new ServiceException($"no place for {name}");
        VsqAnalyticsMgr.Instance.RegisterEventStatsFiller(new FailingFeature());
        // The constructor began its level before the failing parts were in place, so a level has
        // to begin again with them.
        _game.GoTo(5);
        _game.Levels.Over(true);

        _game.Await<WinLevelPopup>();
    }

    [Fact]
    public void A_video_multiplies_the_coins_by_what_the_pointer_showed_at_the_press()
    {
        var coins = Coins;
        _game.Levels.Over(true);
        var bar = _game.Await<WinLevelPopup>()._multiplierCoinBar;
        _game.Await(() => bar._rvButton.Interactable && bar._normalClaim.Interactable);
        // No ending is set for the advert, so the test leaves it by the button named "leave"
        // further down.
        LocalAdverts.Current.Ending = null;
        // The press must come while the pointer stands on 3; the payment below is checked against
        // that factor.
        _game.Await(() => bar.AppliedMultiplier == 3f);
        bar._rvButton.Click();
        var place = bar._pointer.LocalAngles;
        _game.App.Run(1f);
        // A second later the pointer has not moved, so the factor of the press still holds while
        // the advert runs.
        Assert.Equal(place, bar._pointer.LocalAngles);
        _game.App.Run(8f);
        _game.App.Scenes.FindAll<Button>().Single(static button => button.Object.Name == "leave").Click();
        _game.App.Run(1f);

        // The factor covers the whole reward and is not added to it: a reward of 20 would make 60,
        // not 80.
        Assert.Equal(coins + 3 * _game.Context.Reward, Coins);
        // Both buttons are pressed once more to show that a reward already paid is not paid again.
        bar._normalClaim.Click();
        bar._rvButton.Click();
        Assert.Equal(coins + 3 * _game.Context.Reward, Coins);
        _game.AwaitBoard();
        Assert.Equal(6, _game.Context.Id);
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void The_coins_of_a_win_are_counted_when_they_have_flown_in()
    {
        _game.Levels.Over(true);
        var popup = _game.Await<WinLevelPopup>();
        var (claim, counter) = (popup._multiplierCoinBar._normalClaim, popup._rewards._counter._countTxt!);
        _game.Await(() => claim.Interactable);
        // The counter still shows this value 0.6 seconds after the claim, and the new total by 2.6
        // seconds.
        var before = counter.Value;
        claim.Click();
        _game.App.Run(0.6f);
        Assert.Equal(before, counter.Value);
        _game.App.Run(2f);
        Assert.Equal(GameUtil.FormatCurrencyNum(Coins), counter.Value);
    }

    [Fact]
    public void Every_third_win_reminds_those_who_know_it_of_a_season_s_pack_on_their_way_to_the_lobby()
    {
        var theme = (int)EThemeGroup.kVDay;
        ThemeMgr.Instance.RefreshOpenActivity();
        _game.Levels.Over(true);
        // The player has not seen the pack yet, so this win leaves the count at 0.
        Assert.Equal(0, Player.GetThemePassLevels(theme));
        _game.AwaitBoard();
        // Showing the window once makes the pack known to the player; it is closed at once so that
        // it does not stand in the way.
        ValentineMediator.Show(pop: false, null);
        UIManager.Instance.CloseUI(ValentineMediator.s_view);
        // With two wins counted, the next one is the third; the count is back at 0 once the
        // reminder is open.
        Player.SetThemePassLevels(theme, 2);

        _game.Levels.Over(true);
        _game.Await(() =>
        {
            // The condition also does the work: each poll tries to leave the result again until
            // the reminder opens.
            _game.LeaveResult(toLobby: true);
            return ValentineMediator.s_view.IsOpen;
        });
        // The reminder holds up the way to the lobby for as long as it is not refused.
        _game.App.Run(3f);
        Assert.Equal((false, 0), (_game.IsInLobby, Player.GetThemePassLevels(theme)));
        ValentineMediator.s_view.UIObj!.Get<ValentineView>()!._refusals[0].Click();
        _game.AwaitLobby();
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void A_lost_level_goes_on_for_coins_and_is_booked_only_when_it_is_given_up()
    {
        // Exactly the price, so paying once leaves 0 coins and the second loss finds nothing to
        // pay with.
        Player.SetPropCount(EPropType.kGold, LevelRevive.Price, saveToCloud: false);
        Preferences.Current.SetInt("winStreakStage", 1);
        _game.Levels.Over(false);
        var revive = _game.Await<LevelRevivePopup>();
        var boxes = CountLockedBoxes();
        revive._reviveUsingBox.Click();
        _game.Await(() => !revive.Object.IsActive);
        // Going on takes the price, unlocks one box and books no failure.
        Assert.Equal((0, false, boxes - 1, 0), (Coins, _game.Context.IsOver, CountLockedBoxes(), Player.GetFailNr(5)));

        // This time there are no coins, but a video.
        _game.Levels.Over(false);
        _game.Await<LevelRevivePopup>()._reviveUsingBox.Click();
        Assert.True(_game.Context.IsOver);
        // This is the reference from the first loss, so the test relies on the popup object being
        // used again.
        revive._closeButton!.Click();
        var lose = _game.Await<LevelLosePopup>();
        lose._addHoleRvButton.Click();
        _game.Await(() => !lose.Object.IsActive);
        Assert.Equal((false, 0), (_game.Context.IsOver, Player.GetFailNr(5)));
        // The weekly task counts the ways back that were paid for.
        Assert.Equal(1, RunningGame.Find<WeeklyManager>().GetAllTasks().Single(static task => task.Id == 8).Num);

        _game.Levels.Over(false);
        _game.Await<LevelRevivePopup>()._closeButton!.Click();
        _game.Await<LevelLosePopup>()._closeButton!.Click();
        _game.Await<LevelRetryPopup>();
        // Refusing both popups books a single failure and sets the streak stage from 1 to 0.
        Assert.Equal((1, 0), (Player.GetFailNr(5), Preferences.Current.GetInt("winStreakStage")));
        _game.AwaitBoard();
        Assert.Equal((5, 1), (_game.Context.Id, Player.GetFailNr(5)));
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void An_offer_that_is_bought_after_a_loss_leads_back_into_the_level()
    {
        _game.Await(() => GenericOffers.TryGetOffer("revive", out _) && LocalStore.Current.IsReady);
        var offer = GenericOffers.Offers["revive"];
        // The offer needs a date that makes it due before its state can switch to active.
        offer.AddActivationDate("test", VireoTime.Now);
        offer.TrySwitchActiveState();
        LocalStore.Current.Answer = PurchaseFailure.None;
        // Worked out before the purchase: what the player has now plus what the bundle promises.
        var coins = Coins + Promised.Coins(offer.BundleModels[0].RewardModels);
        _game.Levels.Over(false);
        var revive = _game.Await<LevelRevivePopup>();
        var boxes = CountLockedBoxes();
        _game.Await(() => revive._offerRoot.IsActive);
        revive._offerRoot.GetInChildren<PurchaseBundleView>()!.OnClickBuy();
        _game.Await(() => !revive.Object.IsActive);

        // The purchase revives like a payment does, with one box unlocked, but no price is taken
        // from the coins.
        Assert.Equal((coins, false, boxes - 1), (Coins, _game.Context.IsOver, CountLockedBoxes()));
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void Who_gives_up_loses_the_level_and_their_wins_in_a_row_and_comes_back_to_the_lobby()
    {
        // Values other than 0, so that the reset after giving up can be seen.
        Player.SetCurWinTimes(2);
        Preferences.Current.SetInt("winStreakStage", 1);
        UIManager.Instance.ShowUI(GiveupMediator.s_view);
        var view = _game.Await<GiveupView>();
        view._btn_continue.Click();
        _game.Await(() => !GiveupMediator.s_view.IsOpen);
        Assert.False(_game.Context.IsOver);

        UIManager.Instance.ShowUI(GiveupMediator.s_view);
        _game.Await<GiveupView>()._btn_giveup.Click();
        // A context that is previewed but not entered is the level shown behind the lobby, no
        // longer the one given up.
        _game.Await(() => _game.Context is { IsPreviewed: true, IsEntered: false, IsBegan: true });
        Assert.Equal((5, 1, 0, 0), (Player.CurId, Player.GetFailNr(5), Player.GetCurWinTimes(), Preferences.Current.GetInt("winStreakStage")));
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void Every_third_advert_between_levels_brings_an_offer_that_waits_for_the_player()
    {
        // An advert after every level with no rest between them; the count of 2 below makes the
        // next one the third.
        LocalConfig.Current.Set("interstitials", """{"everyLevels":1,"restSeconds":0}""");
        Preferences.Current.SetInt("adInterstitialTimes", 2);
        _game.Levels.Over(true);
        _game.Await(() =>
        {
            _game.LeaveResult();
            return ReviveMediator.s_view.IsOpen;
        });
        // Left alone for five seconds, the offer must still be open for the purchase.
        _game.App.Run(5f);
        LocalStore.Current.Answer = PurchaseFailure.None;
        _game.Await<ReviveView>()._product.Current!.product!.btn_buy.Click();
        var thanks = _game.Await<RewardsPopup>();
        _game.App.Run(5f);

        // The offer has closed, but the thanks stay open and the next level does not begin until
        // they are closed.
        Assert.Equal((false, true, true), (ReviveMediator.s_view.IsOpen, thanks.Object.IsActive, _game.Context.IsOver));
        thanks._closeButton!.Click();
        _game.AwaitBoard();
        Assert.Equal(6, _game.Context.Id);
        Assert.Empty(_game.Faults);
    }

    /// <summary>
    /// Needs a board, since Desktop.Instance is taken to exist. Tests compare the count before and
    /// after a revive.
    /// </summary>
    static int CountLockedBoxes() => Desktop.Instance!.BoxQueue.ScrewBoxList.Count(static box => box.BoxState == EBoxState.kRVLock);

    sealed class FailingFeature : IAnalyticsEventStatsFiller
    {
        public void FillEventStats(IDictionary<string, object?> stats) => throw new InvalidOperationException("out of order");
    }
}
