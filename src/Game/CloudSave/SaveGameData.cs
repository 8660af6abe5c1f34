/*
 * Holds a level and, for each kind of prop, a pair of running totals, in a form that
 * Newtonsoft.Json writes and reads. The indexer maps a kind to its two fields. Combine goes
 * through Kinds and merges two records pair by pair; addition, subtraction and Later differ only
 * in the function they give it. CloudGameData uses them to sum the devices' shares, to join two
 * states of one device and to find how far a device is ahead.
 */
using Newtonsoft.Json;

namespace Game;

/// <summary>How far a player has come, and what was ever earned and spent. Totals are what was earned, so they only grow.</summary>
public sealed record SaveGameData
{
    /// <summary>What the player can earn and spend on any device.</summary>
    public static IReadOnlyList<EPropType> Kinds { get; } =
        [.. PropTerms.All.Where(static terms => terms.ConsumeKey != null).Select(static terms => terms.Type)];

    /// <summary>
    /// The order puts it before the other properties in the JSON, whose default order is -1.
    /// </summary>
    [JsonProperty("lv", Order = -2)] public int Level { get; set; }
    /// <summary>
    /// Private, yet saved because of the attribute. The names in quotes are the stored format:
    /// after renaming one, older copies would read as 0 there.
    /// </summary>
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

    /// <summary>Known of the player, not of a single device.</summary>
    [JsonProperty("purchasedProducts", NullValueHandling = NullValueHandling.Ignore)] public IReadOnlyList<string>? PurchasedProducts { get; init; }

    /// <summary>What was earned, and what was spent of it.</summary>
    public (int Total, int Consumed) this[EPropType type]
    {
        // A kind that gets a ConsumeKey joins Kinds by itself, so it needs a pair of fields and a
        // case both here and in the setter; otherwise Combine throws.
        get => type switch
        {
            EPropType.kGold => (_totalGold, _consumeGold),
            EPropType.kAddHole => (_totalAddHole, _consumeAddHole),
            EPropType.kRemoveBlock => (_totalRemoveBlock, _consumeRemoveBlock),
            EPropType.kCleanScrews => (_totalCleanScrew, _consumeCleanScrew),
            EPropType.kRefresh => (_totalRefreshScrew, _consumeRefreshScrew),
            _ => throw Missing(type),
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
                default: throw Missing(type);
            }
        }
    }

    /// <summary>
    /// Adds as long, so that too large a sum stops at the limit instead of turning negative:
    /// 2,000,000,000 twice gives 2,147,483,647.
    /// </summary>
    public static SaveGameData operator +(SaveGameData one, SaveGameData other) => one.Combine(other, static (a, b) => Clamp((long)a + b));
    /// <summary>
    /// Differences may be negative, as 5 - 8 stays -3. The level isn't subtracted.
    /// </summary>
    public static SaveGameData operator -(SaveGameData one, SaveGameData other) => one.Combine(other, static (a, b) => Clamp((long)a - b));

    /// <summary>The later of two states of the same device.</summary>
    public static SaveGameData Later(SaveGameData one, SaveGameData other) => one.Combine(other, Math.Max);

    /// <summary>
    /// Returns a new record and leaves both operands as they were. PurchasedProducts isn't carried
    /// over, so whoever needs it sets it on the result, as CloudGameData does.
    /// </summary>
    SaveGameData Combine(SaveGameData other, Func<int, int, int> combine)
    {
        // The higher level counts whatever the function is, since levels reached on two devices
        // don't add up: 12 and 9 give 12.
        var result = new SaveGameData { Level = Math.Max(Level, other.Level) };
        foreach (var kind in Kinds)
            result[kind] = (combine(this[kind].Total, other[kind].Total), combine(this[kind].Consumed, other[kind].Consumed));
        return result;
    }

    static ArgumentException Missing(EPropType type) => new($"The copy in the cloud has no place for {type}.");

    static int Clamp(long value) => (int)Math.Clamp(value, int.MinValue, int.MaxValue);
}
