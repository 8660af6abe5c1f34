using Kit;

namespace Game;

/// <summary>
/// What may open or happen by itself when the player comes into the lobby, in this order. Each entry tells whether it
/// has taken its turn; the next one follows when it calls back, which it does once its window is closed, whichever way.
/// <code>
/// next => PinataClaimMediator.TryShow(chase, next),
/// bank.TryPopUp,
/// </code>
/// </summary>
public sealed class LobbyPopups(
    QRVVireoOffersBridge offers, QRVVireoPassBridge pass, DailyLevelStreakManager streak, BankManager bank, BankIntroduction bankIntroduction,
    LevelProgressBarUIController progressBar, TryClaimWelcomeBackGiftCommand welcomeBack, LateRewards lateRewards, SeasonManager seasons, ChaseManager chase,
    ILevelPreview level)
{
    internal IReadOnlyList<Func<Action, bool>> All { get; set; } =
    [
        static next => ThemeMgr.Instance.TryReturn(next),
        static next => UpdateRollMediator.TryShow(next),
        welcomeBack.Execute,
        static next => HomeRoom.Instance?.TryShowCompleted(next) == true,
        streak.TryShowPendingLosePopup,
        streak.TryShowPendingWinPopup,
        pass.ShowUnclaimedRewards,
        pass.ShowUnclaimedBonus,
        pass.ShowSeasonStartPopup,
        pass.ShowFtue,
        next => PinataClaimMediator.TryShow(chase, next),
        next => WinMediator.TryShow(level, next),
        // Its window tells the lobby itself when it's closed.
        _ => chase.TryPopupChase(),
        seasons.TryOpenRace,
        seasons.TryPopupRace,
        bankIntroduction.TryShow,
        bank.TryPopUp,
        CallsBack(LoveMediator.Show),
        CallsBack(GirlMediator.Show),
        CallsBack(PsdMediator.Show),
        CallsBack(EggMediator.Show),
        lateRewards.TryShow,
        static _ => InviteWelcome.Say(),
        progressBar.TryClaimReward,
        // They come when they are due; nobody waits for them.
        _ =>
        {
            QuorvinVireo.Api.HoldsWindows = false;
            offers.StartShowOffers();
            return false;
        },
    ];

    /// <summary>One that also calls back when it has nothing to show.</summary>
    static Func<Action, bool> CallsBack(Action<Action> show) => next =>
    {
        show(next);
        return true;
    };
}
