using Runtime;

namespace Game;

/// <summary>Keeps the player's copy in the cloud and this device in step. Neither is ever set back.</summary>
public sealed partial class GameData
{
    static readonly EPropType[] s_shared =
        [EPropType.kGold, EPropType.kAddHole, EPropType.kRemoveBlock, EPropType.kCleanScrews, EPropType.kRefresh];

    /// <summary>Writes the player's state into the copy. False when the copy is ahead, in anything.</summary>
    public bool SyncGameData(SaveGameData? data)
    {
        if (data == null || CurId < data.Level || s_shared.Any(type => GetTotal(type) < data[type].Total))
            return false;
        data.Level = CurId;
        foreach (var type in s_shared)
            data[type] = (GetTotal(type), GetConsume(type));
        data.PurchasedProducts = [.. (data.PurchasedProducts ?? []).Union(GameIAPMgr.Instance.GetPurchasedProducts())];
        return true;
    }

    /// <summary>Takes over what the copy is ahead in.</summary>
    public void ApplyGameData(SaveGameData? data)
    {
        // Paid for, whatever the rest of the copy says.
        foreach (var product in data?.PurchasedProducts ?? [])
            GameIAPMgr.Instance.AddPurchasedProduct(product, isNew: false);
        if (data == null || data.Level < 1)
            return;
        if (data.Level > LevelSequence.Longest || s_shared.Any(type => data[type] is var (total, consumed) && (consumed < 0 || total < consumed)))
        {
            Log.Error("The copy of the game in the cloud makes no sense, it's left alone.");
            return;
        }
        Stored.Together(() =>
        {
            SetCurId(Math.Max(CurId, data.Level), saveToCloud: false);
            foreach (var type in s_shared)
                if (data[type] is var (total, consumed) && GetTotal(type) < total)
                {
                    // Both at once: a count that falls is no purchase here.
                    Stored.SetInt(ConsumeKey(type)!, consumed);
                    Stored.SetInt(CountKey(type)!, total - consumed);
                }
        });
        Report(VsqAnalyticsMgr.Instance.SyncBooster);
        Report(VsqAnalyticsMgr.Instance.SyncBalanceSoft);
        Tell(CrossConst.LEVEL_PROPS);
    }

    /// <summary>All that was ever earned.</summary>
    static int GetTotal(EPropType type) => Sum(Math.Max(0, Stored.GetInt(CountKey(type)!)), GetConsume(type));
}
