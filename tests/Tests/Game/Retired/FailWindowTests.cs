/*
 * Checks the single window for a lost level, which can buy the level back, spend a member's skip,
 * or go through the pages of giving up to a retry. Lose ends the level, lets the current popups
 * appear and opens the window through UIManager, closing those popups first unless a test wants
 * both. The two ways out then share one lost level, and the tests check coins, failures and the
 * level's state so that nothing is paid or booked twice.
 */
using Bench;
using Game;
using Runtime;

namespace Tests;

/// <summary>A lost level in its one window, page after page.</summary>
public sealed class FailWindowTests : IDisposable
{
    readonly RunningGame _game = new();

    public FailWindowTests() => _game.GoTo(5);

    public void Dispose() => _game.Dispose();

    static GameData Player => GameData.Instance;
    static int Coins => Player.GetPropCount(EPropType.kGold);

    [Fact]
    public void The_level_goes_on_for_its_whole_price_or_for_a_member_s_skip()
    {
        // One coin short of the price, so the first press below must neither revive nor take
        // anything.
        Player.SetPropCount(EPropType.kGold, LevelRevive.Price - 1, saveToCloud: false);
        var lost = Lose();
        Assert.False(lost._btn_gold_vip.Object.IsActive);
        lost._btn_gold.Click();
        Assert.Equal((true, LevelRevive.Price - 1), (_game.Context.IsOver, Coins));

        lost._gift._button.Click();
        lost._btn_gold.Click();
        lost._btn_gold.Click();
        // The gift adds its amount to price - 1, and one price is then taken, which leaves the
        // amount less 1. The second press on the gold button must not pay again.
        var left = ReviveGoldManager.Instance.GetRewardAmount() - 1;
        Assert.Equal((false, false, left), (_game.Context.IsOver, FailMediator.s_view.IsOpen, Coins));

        var adverts = RunningGame.Find<GameAdManager>();
        adverts.OnNoAdsVIPReward();
        // Read after membership is granted, so it is the full number that the label shows on both
        // sides of the slash.
        var skips = adverts.GetVIPLeftRVSkipCount();
        lost = Lose();
        Assert.Equal($"{skips}/{skips}", lost._lbl_gold_vip_skips.Value);
        lost._btn_gold_vip.Click();
        // The skip replaces the price: one skip fewer, the same coins and no failure.
        Assert.Equal((false, skips - 1, left, 0), (_game.Context.IsOver, adverts.GetVIPLeftRVSkipCount(), Coins, Player.GetFailNr(5)));
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void Who_refuses_every_way_back_has_lost_once_and_may_try_again()
    {
        Preferences.Current.SetInt("winStreakStage", 1);
        Preferences.Current.SetInt("winStreakCount", 8);
        var lost = Lose();
        lost._btn_close.Click();
        _game.App.Run(0.1f);
        // Closing the first page just leads to the page of losses; the failure is not booked until
        // the player gives up there.
        Assert.Equal((true, 0), (lost._losses._winStreakParent.Object.IsActive, Player.GetFailNr(5)));

        lost._btn_giveup_many.Click();
        Assert.Equal((1, 0, false), (Player.GetFailNr(5), Preferences.Current.GetInt("winStreakStage"), lost._btn_close_retry.Object.IsActive));
        _game.App.Run(3.5f);
        // The way to close without a retry is hidden at first and has appeared after 3.5 seconds.
        Assert.True(lost._btn_close_retry.Object.IsActive);
        lost._btn_retry.Click();
        _game.AwaitBoard();
        Assert.Equal((5, 1), (_game.Context.Id, Player.GetFailNr(5)));
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void Only_a_lost_level_is_bought_back_or_booked_and_once_whichever_windows_are_open()
    {
        // Enough for three revives, so a second payment for the same loss would succeed and show
        // up in the coins.
        Player.SetPropCount(EPropType.kGold, 3 * LevelRevive.Price, saveToCloud: false);
        var lost = Lose(isAlone: false);
        var popup = _game.App.Scenes.FindAll<LevelRevivePopup>().Single();
        lost._btn_gold.Click();
        popup._reviveUsingBox.Click();
        popup.OnCloseButtonPressed();
        _game.App.Run(1f);
        // The window was paid, so the popup's purchase and its refusal come too late: one price is
        // gone and no failure is booked.
        Assert.Equal((false, false, 2 * LevelRevive.Price, 0), (_game.Context.IsOver, RunningGame.Find<IPopupSystem>().IsAnyPopupOpen(), Coins, Player.GetFailNr(5)));

        lost = Lose(isAlone: false);
        lost._btn_close.Click();
        lost._btn_giveup_many.Click();
        popup._reviveUsingBox.Click();
        popup.OnCloseButtonPressed();
        _game.App.Run(1f);
        // Now the level was given up in the window, and the popup can neither buy it back nor book
        // a second failure.
        Assert.Equal((true, false, 2 * LevelRevive.Price, 1), (_game.Context.IsOver, RunningGame.Find<IPopupSystem>().IsAnyPopupOpen(), Coins, Player.GetFailNr(5)));
        lost._btn_retry.Click();
        _game.AwaitBoard();

        _game.Levels.Over(true);
        UIManager.Instance.ShowUI(FailMediator.s_view);
        lost = FailMediator.s_view.UIObj!.Get<FailView>()!;
        lost._btn_gold.Click();
        lost._btn_close.Click();
        lost._btn_giveup_many.Click();
        // A won level offers nothing to this window: the coins stay, and level 5 shows 0 failures,
        // where it had 1 before the win.
        Assert.Equal((true, 6, 2 * LevelRevive.Price, 0), (_game.Context.IsOver, Player.CurId, Coins, Player.GetFailNr(5)));
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void Levels_beside_the_main_road_end_with_the_next_of_four_words()
    {
        _game.Context.SetMode(ELevelMode.kChallenge);
        // A stored index beyond the four words still has to lead to one of them, and each loss to
        // the next.
        Preferences.Current.SetInt("failIconIndex", 5);
        foreach (var words in new[] { "ONE MORE TRY?", "NOOOOO!", "KEEP UP!", "ALMOST!" })
        {
            var lost = Lose();
            lost._btn_close.Click();
            lost._btn_close_many.Click();
            Assert.Equal((words, true), (lost._caption._words.Value, lost._btn_return.Object.IsActive));
            UIManager.Instance.CloseUI(FailMediator.s_view);
        }
    }

    /// <param name="isAlone">Without what players see nowadays.</param>
    FailView Lose(bool isAlone = true)
    {
        _game.Levels.Over(false);
        // Gives the current popups time to open, so that closing them all catches them.
        _game.App.Run(1f);
        if (isAlone)
            RunningGame.Find<IPopupSystem>().CloseAllPopups();
        UIManager.Instance.ShowUI(FailMediator.s_view);
        return FailMediator.s_view.UIObj!.Get<FailView>()!;
    }
}
