using Newtonsoft.Json;

namespace Game;

/// <summary>The player's progress as the cloud keeps it. Totals are what was ever earned, so they only grow.</summary>
public sealed record SaveGameData
{
    [JsonProperty("lv", Order = -2)] public int Level { get; set; }
    [JsonProperty("totalGold")] int _totalGold;
    [JsonProperty("consumeGold")] int _consumeGold;
    [JsonProperty("totalAddHole")] int _totalAddHole;
    [JsonProperty("consumeAddHole")] int _consumeAddHole;
    [JsonProperty("totalRemoveBlock")] int _totalRemoveBlock;
    [JsonProperty("consumeRemoveBlock")] int _consumeRemoveBlock;
    [JsonProperty("totalCleanScrew")] int _totalCleanScrew;
    [JsonProperty("consumeCleanScrew")] int _consumeCleanScrew;
    [JsonProperty("totalRefreshScrew")] int _totalRefreshScrew;
    [JsonProperty("consumeRefreshScrew")] int _consumeRefreshScrew;
    [JsonProperty("purchasedProducts")] public List<string>? PurchasedProducts { get; set; }

    /// <summary>What was earned, and what was spent of it.</summary>
    public (int Total, int Consumed) this[EPropType type]
    {
        get => type switch
        {
            EPropType.kGold => (_totalGold, _consumeGold),
            EPropType.kAddHole => (_totalAddHole, _consumeAddHole),
            EPropType.kRemoveBlock => (_totalRemoveBlock, _consumeRemoveBlock),
            EPropType.kCleanScrews => (_totalCleanScrew, _consumeCleanScrew),
            EPropType.kRefresh => (_totalRefreshScrew, _consumeRefreshScrew),
            _ => default,
        };
        set
        {
            switch (type)
            {
                case EPropType.kGold: (_totalGold, _consumeGold) = value; break;
                case EPropType.kAddHole: (_totalAddHole, _consumeAddHole) = value; break;
                case EPropType.kRemoveBlock: (_totalRemoveBlock, _consumeRemoveBlock) = value; break;
                case EPropType.kCleanScrews: (_totalCleanScrew, _consumeCleanScrew) = value; break;
                case EPropType.kRefresh: (_totalRefreshScrew, _consumeRefreshScrew) = value; break;
            }
        }
    }
}
