using Runtime;

namespace Game;

/// <summary>Brings this device together with the player's others, by way of their copy in the cloud.</summary>
public sealed partial class GameData
{
    readonly StoredRecord<CloudBooks> _cloudBooks = new("cloudBooks", static () => new("", new(), new()));

    /// <summary>
    /// Joins the cloud's copy with what happened on this device, and gives the copy that belongs into the cloud now. What the
    /// player has here stays as it is until <see cref="ApplyGameData"/>.
    /// </summary>
    public CloudGameData SyncGameData(CloudGameData cloud, string account)
    {
        var (books, progress, products) = (_cloudBooks.Value, Progress, GameIAPMgr.Instance.GetPurchasedProducts());
        var copy = books.Account == account && cloud.HasShares
            ? books.Copy.Join(cloud).Add(Device.Current.Id, progress - books.Counted, products)
            : cloud.Meet(Device.Current.Id, progress, products);
        copy = copy with { Profile = CloudProfile.Later(copy.Profile, Profile) };
        _cloudBooks.Value = new(account, copy, progress);
        return copy;
    }

    /// <summary>
    /// Gives the player what their devices have achieved together, as far as it's known here. It changes their level and
    /// their coins, so it belongs to the start.
    /// </summary>
    public void ApplyGameData()
    {
        var books = _cloudBooks.Value;
        if (books.Account is not { Length: > 0 })
            return;
        SyncDelayGoldCountAtStart();
        var copy = books.Copy.Add(Device.Current.Id, Progress - books.Counted, []);
        // What was paid for elsewhere belongs to the player here too.
        foreach (var product in copy.Game.PurchasedProducts ?? [])
            GameIAPMgr.Instance.AddPurchasedProduct(product, isNew: false);
        Stored.Together(() =>
        {
            SetCurId(copy.Game.Level, saveToCloud: false);
            foreach (var kind in SaveGameData.Kinds)
            {
                // Both at once: a count that falls is no purchase here.
                var (total, consumed) = copy.Game[kind];
                Stored.SetInt(ConsumeKey(kind)!, consumed);
                Stored.SetInt(CountKey(kind)!, total - consumed);
            }
            _cloudBooks.Value = books with { Copy = copy, Counted = Progress };
        });
        Wear(CloudProfile.Later(copy.Profile, Profile));
        Report(VsqAnalyticsMgr.Instance.SyncBooster);
        Report(VsqAnalyticsMgr.Instance.SyncBalanceSoft);
        Tell(CrossConst.LEVEL_PROPS);
    }

    SaveGameData Progress
    {
        get
        {
            var progress = new SaveGameData { Level = CurId };
            foreach (var kind in SaveGameData.Kinds)
                progress[kind] = (Sum(GetPropCount(kind), GetConsume(kind)), GetConsume(kind));
            // Coins that still fly are the player's already.
            var (coins, spent) = progress[EPropType.kGold];
            progress[EPropType.kGold] = (Sum(coins, Stored.GetInt(DelayedGold)), spent);
            return progress;
        }
    }
}
