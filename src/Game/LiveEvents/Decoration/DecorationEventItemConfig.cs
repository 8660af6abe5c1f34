using Newtonsoft.Json;

namespace Game;

/// <summary>A thing for the room.</summary>
public sealed record DecorationEventItemConfig
{
    [JsonProperty("item_id")] public string ItemId { get; init; } = "";

    /// <summary>In tokens. A price below nothing would pay the player.</summary>
    [JsonProperty("price")] public int Price { get; init => field = Math.Max(0, value); }
}
