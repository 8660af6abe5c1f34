/*
 * Answers the windows on the screen by tapping, and enters in _books what they pay, cost and
 * promise. Answer tries its handlers in a fixed order and stops at the first that returns true;
 * false means that the window isn't there or couldn't be used, and lets the next one try.
 * LeaveWindow comes after it, for windows that no handler has dealt with. Prices and rewards that
 * a tap may change are read before it, and most bookings wait until the tap has shown its effect.
 */
using System.Globalization;
using Bench;
using Game;

namespace Tests;

/// <summary>What the player reads in windows, and answers.</summary>
sealed partial class HonestPlayer
{
    /// <summary>What the player does in windows that they know. False when there is none.</summary>
    bool Answer() =>
        OnTop<WinLevelPopup>(TakeWin) || OnTop<RewardsPopup>(Close) || OnTop<PinataClaimView>(Smash)
        || OnTop<PinataRewardsView>(rewards => _finger.TryTap(rewards._btn_get)) || OnTop<DailyQuestPopup>(ReadTasks) || OnTop<StampView>(ReadStamps)
        || OnTop<BoxView>(OpenBox) || OnTop<LevelRetryPopup>(Lose) || OnTop<GiveupView>(GiveUp) || OnTop<SettingsPopup>(settings => _finger.TryTap(settings._giveUp) || Close(settings))
        || OnTop<ReviveOfferPopup>(Revive) || OnTop<TimesView>(times => _finger.TryTap(_random.Next(2) == 0 ? times._btn_rv : times._btn_close))
        || OnTop<ThemeView>(VisitMap) || OnTop<CalendarView>(VisitCalendar);

    /// <summary>
    /// The tap alone isn't enough: without the rewards in time this is false, and the later
    /// handlers get their turn.
    /// </summary>
    bool Smash(PinataClaimView pinatas) =>
        _finger.TryTap(pinatas._btn_smash) && _game.App.RunUntil(() => _game.App.Scenes.FindAll<PinataRewardsView>().Count > 0, timeout: 4f);

    bool OnTop<T>(Func<T, bool> answer) where T : Component => _game.App.Scenes.FindAll<T>().Exists(window => answer(window));

    bool Close(PopupView popup) => _finger.TryTap(popup._closeButton);

    /// <summary>
    /// The count goes up only when no closing control could be tapped. Once it passes 8, any
    /// control inside a window will do, so that a window without a way out doesn't hold the player
    /// forever.
    /// </summary>
    bool LeaveWindow() =>
        _finger.TapOne(static control => control.Object.Name.Contains("close", StringComparison.OrdinalIgnoreCase) || IsStoreQuestion(control)) || ++_patience > 8 && _finger.TapOne(IsInWindow);

    /// <summary>"Not now", below the stars that the store asks for.</summary>
    static bool IsStoreQuestion(Control control) => control.Object.Name == "later";

    static bool IsInWindow(Control control) => Way(control.Transform).Any(static name => name is "windows" or "popups" or "qvoWindowParent");

    static IEnumerable<string> Way(Transform? node)
    {
        for (; node != null; node = node.Parent)
            yield return node.Object.Name;
    }

    bool TakeWin(WinLevelPopup won)
    {
        var coins = won._multiplierCoinBar;
        var isMultiplied = _random.Next(3) == 0;
        if (!_finger.TryTap(isMultiplied ? coins._rvButton : coins._normalClaim))
            return _finger.TryTap(_random.Next(2) == 0 ? won._next : won._lobby) || _finger.TryTap(won._lobby) || _finger.TryTap(won._next);
        _game.App.Run(3f);
        // A normal claim that can't be used any more shows that the multiplied coins were paid.
        // Win books the level's reward itself, so only the difference is added here: 60 instead of
        // 20 earns 40.
        if (isMultiplied && !coins._normalClaim.Interactable)
        {
            _books.Earn(Read(coins._multipledGoldText) - Read(coins._normalGold), "multiplied");
            _books.Do("Multiply your coins times");
        }
        // What the last win has shown there stands until this one's coins are taken.
        if (won._next.Interactable && won._progress._progressBarReward.Object.IsActive)
            _books.Earn(CoinsIn(won._progress._progressBarReward.Object), "milestone");
        return true;
    }

    bool ReadTasks(DailyQuestPopup tasks)
    {
        if (!Finger.IsInReach(tasks._closeButton))
            return false;
        _game.App.Run(2f);
        // Something may have opened above the list meanwhile. True ends the turn without comparing
        // anything, and a later move reads the list again.
        if (!Finger.IsInReach(tasks._closeButton))
            return true;
        foreach (var task in _game.App.Scenes.FindAll<DailyQuestTaskView>())
            _books.CheckTask(task._taskDescription.Value, task._progressBarWithText._amount!.Value);
        // Late rewards may still bring tickets, so the count isn't compared until they are over.
        // "3/10" is read as 3.
        if (tasks._weeklyBarView.Object.IsActive && !_isPaidLate)
            _books.Check(tasks._weeklyBarView._progressBarWithText._amount!.Value.Split('/')[0], $"{_books.Tickets}", "tickets");
        // One claim for each call; the window is closed only when none can be tapped.
        foreach (var task in _game.App.Scenes.FindAll<DailyQuestTaskView>())
            if (_finger.TryTap(task._claimButton))
                return true;
        return Close(tasks);
    }

    bool ReadStamps(StampView card)
    {
        _game.App.Run(1f);
        _books.Check(card._lbl_progress.Value.Split('/')[0], $"{_books.Stamps}", "stamps");
        // Read before the claim, which may change the card: "4/10" has 10 places.
        var (coins, places) = (Read(card._lbl_rewardNum), int.Parse(card._lbl_progress.Value.Split('/')[1], CultureInfo.InvariantCulture));
        if (card._fx_star.IsActive && _finger.TryTap(card._btn_claim))
        {
            _books.Earn(coins, "stamp card");
            // Stamps beyond a full card stay: 12 on a card of 10 leave 2.
            _books.Stamps -= places;
            _game.App.Run(4f);
            return true;
        }
        return _finger.TryTap(card._btn_close);
    }

    bool OpenBox(BoxView offer)
    {
        var price = Read(offer._lblGoldCost);
        var locked = CountLocked();
        var isPaid = _random.Next(3) > 0;
        if (!_finger.TryTap(isPaid ? offer._btnGold : _random.Next(2) == 0 ? offer._btnRV : offer._btnClose))
            return false;
        _game.App.Run(0.5f);
        // The same number of locked boxes means that nothing was opened, be it closed or not paid
        // for. The window was answered all the same, but nothing is booked.
        if (CountLocked() == locked)
            return true;
        if (isPaid)
            _books.Spend(price, "box");
        CountOpened();
        return true;
    }

    static int CountLocked() => Desktop.Instance!.BoxQueue.ScrewBoxList.Count(static box => box.BoxState == EBoxState.kRVLock);

    void CountOpened()
    {
        _books.Do("Open locked boxes");
        if (RunningGame.Find<StampManager>().IsStampEnabled())
            _books.Stamps++;
    }

    bool Revive(ReviveOfferPopup lost)
    {
        if (!Finger.IsInReach(lost._closeButton))
            return false;
        var (price, hasBox) = (Read(lost._reviveBoxLabel), lost._boxOffer.IsActive);
        // A guard that fails falls through to default: 2 and 3 close the window, and so do 0 and 1
        // when their button can't be tapped.
        switch (_random.Next(4))
        {
            case 0 when _finger.TryTap(lost._reviveUsingBox):
                _game.App.Run(1.5f);
                // Still over after the wait, so the revival didn't take place and costs nothing.
                if (Level.IsOver)
                    return true;
                _books.Spend(price, "revival");
                if (hasBox)
                    CountOpened();
                return true;
            case 1 when _finger.TryTap(lost._addHoleRvButton):
                return true;
            default:
                return Close(lost);
        }
    }

    bool Lose(LevelRetryPopup lost)
    {
        // Noted even when the tap below fails; in a set, a repeated entry changes nothing. Win
        // removes it and then doesn't count a first try.
        _lost.Add(_level!);
        return _finger.TryTap(_random.Next(2) == 0 ? lost._retry : lost._closeButton);
    }

    bool GiveUp(GiveupView question)
    {
        if (_random.Next(2) == 0)
            return _finger.TryTap(question._btn_continue);
        var level = _level!;
        if (!_finger.TryTap(question._btn_giveup))
            return false;
        _lost.Add(level);
        return true;
    }

    bool VisitMap(ThemeView map)
    {
        foreach (var reward in map._rewards.Where(static reward => reward.Object.IsActive && reward._ready.IsActive))
        {
            // Read before the tap, booked only after it has succeeded; otherwise the next reward
            // is tried.
            var coins = CoinsIn(reward._reward.Object);
            if (!_finger.TryTap(reward._btn_reward))
                continue;
            _books.Earn(coins, "map");
            return true;
        }
        return _finger.TryTap(_random.Next(3) > 0 ? map._btn_challenge : map._btn_home);
    }

    bool VisitCalendar(CalendarView calendar)
    {
        if (!Finger.IsInReach(calendar._closeButton))
            return false;
        // Two times in three it tries to start, then the video; when both fail, or the third time,
        // it closes.
        return _random.Next(3) > 0 && (_finger.TryTap(calendar._startButton) || _finger.TryTap(calendar._videoButton)) || _finger.TryTap(calendar._closeButton);
    }

    // Of all rewards, coins alone have nothing but a number.
    static int CoinsIn(SceneObject window) => AmountIn(window, "coins") + window.GetAllInChildren<RewardItem>().Select(static item => item.Amount!)
        .Where(static amount => amount.Value.Length > 0 && amount.Value.All(static letter => char.IsDigit(letter) || letter == ',')).Sum(Read);

    static int AmountIn(SceneObject window, string key) =>
        window.GetAllInChildren<RewardView>().Where(reward => reward.RewardKey == key).Sum(static reward => Read(reward._amount!));

    /// <summary>
    /// "x1,200" gives 1200 and "+50" gives 50. Text without a number throws.
    /// </summary>
    static int Read(Text text) => int.Parse(text.Value.Trim('x', '+'), NumberStyles.AllowThousands, CultureInfo.InvariantCulture);
}
