/*
 * Adds up rewards by key into one compact JSON object; null or an empty list gives {}.
 */
using Newtonsoft.Json.Linq;

namespace Game;

public static class RewardModelUtils
{
    /// <summary>The amounts by their keys, for reports: {"coins":100,"booster_clean":2}.</summary>
    public static string AsJsonDictionary(IReadOnlyList<RewardModel>? rewardModels)
    {
        var amounts = new JObject();
        // Repeated keys add up: coins 100, then coins 50, give 150.
        foreach (var (key, amount) in rewardModels ?? [])
            amounts[key] = (amounts.Value<int?>(key) ?? 0) + amount;
        return amounts.ToString(Newtonsoft.Json.Formatting.None);
    }
}
