using Newtonsoft.Json;

namespace Kit;

/// <summary>What the player gets for a claim, in the order in which it is shown and given.</summary>
public sealed class CallToActionList
{
    [JsonProperty("iconId")] public string? IconId { get; set; }
    [JsonProperty("actions")] public List<CallToAction>? Actions { get; set; }
    [JsonProperty("id")] public string? Id { get; set; }
    [JsonProperty("theme")] public string? Theme { get; set; }
    [JsonProperty("description")] public string? Description { get; set; }

    /// <summary>The pictures of all actions that have one.</summary>
    [JsonIgnore] public string[]? Sprites => Actions?.Select(action => action.Sprite).OfType<string>().Where(sprite => sprite != "").ToArray();

    /// <summary>Rewards that were given already, to be shown.</summary>
    public static CallToActionList Of(IEnumerable<RewardModel> rewards) => new()
    {
        Actions = [.. rewards.Select(static reward => new CallToAction
        {
            Type = reward.RewardType, Sprite = reward.SpriteKey, Parameters = new() { [CallToAction.AMOUNT] = reward.GetIntegerValue() },
        })],
    };
}
