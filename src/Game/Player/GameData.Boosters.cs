namespace Game;

/// <summary>What the player can spend: boosters, tickets and coins.</summary>
public sealed partial class GameData
{
    const string DelayedGold = "delayGoldCount";

    int _arrivedGold;

    /// <summary>Whether the game has coins; without them some rewards are others.</summary>
    public bool IsGoldEnabled { get; set; } = true;

    // What a purchase of boosters gives and costs.
    public int RVBuyBoosterCount { get; set; } = 1;
    public int GoldBuyBoosterCount { get; set; } = 3;
    public int GoldBuyHoleCost { get; set; } = 300;
    public int GoldBuyCleanCost { get; set; } = 300;
    public int GoldBuyRefreshCost { get; set; } = 300;
    public int GoldUnlockBoxCost { get; set; } = 500;
    public int RVRewardGoldInBooster { get; set; } = 250;

    // Uses that a video gives in the running level.
    public int RVFreeHoleCount { get; set; }
    public int RVFreeHammerCount { get; set; }
    public int RVFreeCleanCount { get; set; }

    /// <summary>Whether an empty booster button keeps its label, instead of offering a video.</summary>
    public bool HasPropDialog { get; set; } = true;

    /// <summary>Whether changes are told under <see cref="CrossConst.LEVEL_PROPS"/>. Off while several rewards fly in.</summary>
    public bool IsPropNotifyEnabled { get; private set; } = true;

    public int GetPropCount(EPropType type) => Math.Max(0, CountKey(type) is { } key ? Stored.GetInt(key) : 0);

    /// <summary>Sets a count. What is missing then counts as spent.</summary>
    public void SetPropCount(EPropType type, int count, bool saveToCloud)
    {
        if (CountKey(type) is { } key)
        {
            Stored.Together(() =>
            {
                AddPropConsume(type, GetPropCount(type) - count, saveToCloud: true);
                Stored.SetInt(key, Math.Max(0, count));
            });
            Report(IsBooster(type) ? VsqAnalyticsMgr.Instance.SyncBooster : VsqAnalyticsMgr.Instance.SyncBalanceSoft);
        }
        if (saveToCloud)
            SocialManager.Instance.MarkGameDataDirty(isInAdvance: false);
    }

    /// <summary>Adds to what was ever spent. Count and spent together only grow, so that two devices can tell who is ahead.</summary>
    public void AddPropConsume(EPropType type, int count, bool saveToCloud)
    {
        if (count <= 0)
            return;
        if (ConsumeKey(type) is { } key)
            Stored.SetInt(key, Sum(GetConsume(type), count));
        if (saveToCloud)
            SocialManager.Instance.MarkGameDataDirty(isInAdvance: false);
    }

    /// <summary>Gives or, with a negative value, takes. Nothing falls below 0.</summary>
    public void AddPropCount(EPropType type, int value, bool reportChange = false, string triggeredBy = "", string source = "", string uiName = "")
    {
        // The hammer was two boosters once, and only one of them has a button.
        if (type == EPropType.kRemoveBlock && value > 0)
            type = EPropType.kAddHole;
        var old = GetPropCount(type);
        var count = Sum(old, value);
        if (count == old)
            return;
        SetPropCount(type, count, saveToCloud: true);
        Tell(CrossConst.PROP_AMOUNT_UPDATE, (type, value));
        if (IsPropNotifyEnabled)
            Tell(CrossConst.LEVEL_PROPS);
        if (reportChange)
            Report(() => VsqAnalyticsMgr.Instance.ReportBoosterAmountChanged(triggeredBy, source, uiName, source, type, count - old));
    }

    /// <summary>Switched on again, it tells once what has changed meanwhile.</summary>
    public void SetPropNotifyEnabled(bool enabled)
    {
        if (IsPropNotifyEnabled == enabled)
            return;
        IsPropNotifyEnabled = enabled;
        if (enabled)
            Tell(CrossConst.LEVEL_PROPS);
    }

    /// <summary>Gives coins that are counted when they have flown in. They are the player's from now on, whatever happens to the flight.</summary>
    public int AddDelayGoldCount(int value)
    {
        var delayed = Sum(Stored.GetInt(DelayedGold), value);
        Stored.SetInt(DelayedGold, delayed);
        return delayed;
    }

    /// <summary>Tells the features, once they have begun, of coins that arrived before them.</summary>
    public void TellArrivedGold()
    {
        var arrived = _arrivedGold;
        _arrivedGold = 0;
        if (arrived > 0)
            Tell(CrossConst.PROP_AMOUNT_UPDATE, (EPropType.kGold, arrived));
    }

    public void SyncDelayGoldCount() => Stored.Together(() =>
    {
        var delayed = Stored.GetInt(DelayedGold);
        Stored.SetInt(DelayedGold, 0);
        AddPropCount(EPropType.kGold, delayed);
    });

    /// <summary>The coins for one purchase of a booster.</summary>
    public int GetGoldBuyBoosterCost(EPropType type) => type switch
    {
        EPropType.kRefresh => GoldBuyRefreshCost,
        EPropType.kCleanScrews => GoldBuyCleanCost,
        _ => GoldBuyHoleCost,
    };

    /// <summary>Tickets of older versions, which can be changed into coins.</summary>
    public int GetRollCount() => GetPropCount(EPropType.kAdRoll) + GetPropCount(EPropType.kReviveRoll);

    public void ResetRollCount()
    {
        SetPropCount(EPropType.kAdRoll, 0, saveToCloud: true);
        SetPropCount(EPropType.kReviveRoll, 0, saveToCloud: true);
    }

    public bool IsAdRollFreeUsed() => Stored.GetInt("adRollFreeUsed") == 1;
    public void SetAdRollFreeUsed() => Stored.SetInt("adRollFreeUsed", 1);

    /// <summary>Whether the player has never opened a locked box.</summary>
    public bool GetUnlockedBoxFirst() => Stored.GetInt("UnlockedBoxFirst") == 0;
    public void SetUnlockedBoxFirst() => Stored.SetInt("UnlockedBoxFirst", 1);

    /// <summary>Whether the player has come far enough to open boxes.</summary>
    public bool GetUnlockedBoxLevel() => CurId >= GetGlobalIntValue(20013);

    void ReadPrices()
    {
        RVBuyBoosterCount = Configured(10033, RVBuyBoosterCount);
        GoldBuyBoosterCount = Configured(10034, GoldBuyBoosterCount);
        GoldUnlockBoxCost = Configured(10037, GoldUnlockBoxCost);
        RVRewardGoldInBooster = Configured(10040, RVRewardGoldInBooster);
        var prices = (GetGlobalStrValue(10035) ?? "").Split('#', StringSplitOptions.RemoveEmptyEntries);
        GoldBuyHoleCost = Price(0, GoldBuyHoleCost);
        GoldBuyCleanCost = Price(1, GoldBuyCleanCost);
        GoldBuyRefreshCost = Price(2, GoldBuyRefreshCost);

        int Price(int index, int usual) => index < prices.Length && TryRead(prices[index], out var price) && price >= 0 ? price : usual;
    }

    int Configured(int key, int usual) => FindGlobal(key)?.IntValue ?? usual;

    // The program ended before the coins had flown in.
    void SyncDelayGoldCountAtStart()
    {
        if (Stored.GetInt(DelayedGold) is not 0 and var delayed)
            Stored.Together(() =>
            {
                Stored.SetInt("goldCount", Sum(GetPropCount(EPropType.kGold), delayed));
                Stored.SetInt(DelayedGold, 0);
                _arrivedGold += delayed;
            });
    }

    void GrantStartingGold()
    {
        if (Stored.GetInt("init_gold_added") != 0 || FindGlobal(20001) is not { } gift)
            return;
        Stored.Together(() =>
        {
            // A player who has played without coins before may own more already.
            SetPropCount(EPropType.kGold, Math.Max(gift.IntValue, GetPropCount(EPropType.kGold)), saveToCloud: true);
            Stored.SetInt("init_gold_added", 1);
        });
    }

    static int GetConsume(EPropType type) => ConsumeKey(type) is { } key ? Stored.GetInt(key) : 0;

    static int Sum(int count, int change) => (int)Math.Clamp((long)count + change, 0, int.MaxValue);

    static bool IsBooster(EPropType type) => type.GetBoosterName() != "";

    static string? CountKey(EPropType type) => PropTerms.Of(type)?.CountKey;

    static string? ConsumeKey(EPropType type) => PropTerms.Of(type)?.ConsumeKey;
}
