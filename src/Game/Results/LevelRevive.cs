namespace Game;

/// <summary>
/// The ways back into a lost level, with the board as it stands: for coins, which open another box or sweep the waiting
/// holes, for a video that a member may skip, which does the same, or for a watched one, which opens one more hole.
/// </summary>
public sealed class LevelRevive(
    GameplayContext context, ILevelManager levels, PowerupInteractionController powerups, GameplayAnalyticsBlackboard blackboard, WeeklyManager weekly, GameAdManager adverts)
{
    /// <summary>In coins.</summary>
    public static int Price => RevivePriceManager.Instance.GetRevivePrice();

    /// <summary>The box that the coins open; without one they sweep the holes.</summary>
    public static ScrewBox? LockedBox => Desktop.Instance.OrNull()?.BoxQueue.FindRVLockBox();

    public static bool HasHole => Desktop.Instance.OrNull()?.HoleQueue.HasRvReviveHole() == true;

    /// <summary>The level is lost, and waits for the player's answer.</summary>
    public bool IsPossible => context.IsRevivable;

    static GameData Player => GameData.Instance;

    /// <summary>False when nothing has happened: the player has too few coins and sees the shop, or the level goes on already.</summary>
    public bool PayWithCoins(VsqPurchaseInfo info, string placement)
    {
        if (!IsPossible)
            return false;
        var price = Price;
        if (Player.GetPropCount(EPropType.kGold) < price)
        {
            ShopMediator.Show();
            return false;
        }
        RecordPlayDataMgr.Instance.Pay(() =>
        {
            Player.AddPropCount(EPropType.kGold, -price);
            GoOn(VsqPaymentCurrency.hc);
        });
        VsqAnalyticsMgr.Instance.ReportPurchase(info, placement, VsqPaymentCurrency.hc, price, []);
        blackboard.RevivesWithCoins++;
        return true;
    }

    /// <summary>False when nothing has happened: no skip is left today, or the level goes on already.</summary>
    public bool PayWithSkip(VsqPurchaseInfo info, string placement)
    {
        if (!IsPossible || adverts.GetVIPLeftRVSkipCount() == 0)
            return false;
        RecordPlayDataMgr.Instance.Pay(() =>
        {
            adverts.OnNoAdsRVSkipped(context.Mode, Player.CurId);
            GoOn(VsqPaymentCurrency.vip);
        });
        VsqAnalyticsMgr.Instance.ReportPurchase(info, placement, VsqPaymentCurrency.vip, 0, []);
        return true;
    }

    /// <summary>The player has bought an offer that leads back. False when the level goes on already.</summary>
    public bool GoOnByOffer()
    {
        if (!IsPossible)
            return false;
        RecordPlayDataMgr.Instance.Pay(() => GoOn(VsqPaymentCurrency.real_money));
        return true;
    }

    /// <summary>After the video, whose button has reported it. False when there is no hole left to open, or the level goes on already.</summary>
    public bool AddHole()
    {
        var isAdded = false;
        if (IsPossible)
            RecordPlayDataMgr.Instance.Pay(() =>
            {
                isAdded = Desktop.Instance.OrNull()?.HoleQueue.AddRvReviveHole() == true;
                if (isAdded)
                    levels.Continue();
            });
        if (!isAdded)
            return false;
        blackboard.IsReachedRvReviveLimit = !HasHole;
        return true;
    }

    /// <param name="source">How it's paid, for the stamp that comes with an opened box.</param>
    void GoOn(string source)
    {
        var box = LockedBox;
        levels.Continue();
        weekly.AddTaskProgress(EWeeklyTaskType.kUseContinue, 1);
        if (box == null)
        {
            powerups.UseProp(EPropType.kCleanScrews, useCount: 0, propReport: false);
            return;
        }
        var boxes = Desktop.Instance!.BoxQueue;
        boxes.OnBoxUnlocked(box, isContinue: true, showFx: false, diffColor: false);
        boxes.GiveStamp(box, source);
        blackboard.RevivesExtraBox++;
    }
}
