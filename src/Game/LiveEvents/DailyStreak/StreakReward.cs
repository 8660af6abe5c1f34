using System.Globalization;
using Newtonsoft.Json;
using Runtime;

namespace Game;

/// <summary>A reward by its key. The first argument is the amount.</summary>
public sealed record StreakReward
{
    [JsonProperty("type")] public string Type { get; init; } = "";
    [JsonProperty("arguments")] public IReadOnlyList<string> Arguments { get; init; } = [];

    /// <summary>0 when there is none.</summary>
    [JsonIgnore] public int Amount => TryReadAmount(out var amount) ? amount : 0;

    /// <summary>The amount that popups show of all of them.</summary>
    public static string GetFirstRewardAmount(IReadOnlyList<StreakReward> rewards) => rewards switch
    {
        [var first, ..] when first.TryReadAmount(out var amount) => GameUtil.Grouped(amount),
        [{ Arguments: [var text, ..] }, ..] => text,
        _ => "",
    };

    /// <summary>The first argument of the first reward of this kind that has any; empty when there is none.</summary>
    public static string GetRewardValue(IReadOnlyList<StreakReward> rewards, string rewardType) =>
        rewards.FirstOrDefault(reward => reward.Type == rewardType && reward.Arguments.Count > 0)?.Arguments[0] ?? "";

    /// <summary>What each of the winners gets. Nobody goes empty-handed for a remainder.</summary>
    public StreakReward ShareOf(int winners) => !TryReadAmount(out var amount) ? this : this with
    {
        Arguments = [Math.Max(0, (amount + winners - 1L) / winners).ToString(CultureInfo.InvariantCulture), .. Arguments.Skip(1)],
    };

    bool TryReadAmount(out int amount)
    {
        amount = 0;
        return Arguments is [var first, ..] && int.TryParse(first, CultureInfo.InvariantCulture, out amount);
    }
}
