using Newtonsoft.Json;

namespace Game;

/// <summary>What waits for a player who stayed away for long, and what long means.</summary>
sealed record WelcomeBackGiftConfig
{
    [JsonProperty("enabled")] public bool Enabled { get; init; }
    [JsonProperty("number_of_inactive_days")] public int NumberOfInactiveDays { get; init; } = 7;
    [JsonProperty("rewards")] public IReadOnlyList<RewardModel> Rewards { get; init; } = [];
}
