using Newtonsoft.Json;

namespace Game;

/// <summary>How far the player is on the stamp card.</summary>
sealed record StampLocalData
{
    /// <summary>The card that this is about; another one begins anew.</summary>
    [JsonProperty] public string currentEventId { get; init; } = "";

    /// <summary>Counted from 1; behind the last one when everything has been paid.</summary>
    [JsonProperty] public int currentCircle { get; init => field = Math.Max(1, value); } = 1;

    /// <summary>Stamps of this cycle. What is too much counts in the next one.</summary>
    [JsonProperty] public int currentNum { get; init; }

    /// <summary>Those of the full card, while the player hasn't taken them. Its terms may be gone when its days are over.</summary>
    [JsonProperty] public int owedCoins { get; init; }

    /// <summary>The analytics know that this cycle has begun.</summary>
    [JsonProperty] public bool startReported { get; init; }
}
