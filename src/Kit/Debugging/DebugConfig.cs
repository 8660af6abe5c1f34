using Newtonsoft.Json;

namespace Kit;

/// <summary>How testers open the panel: by taps into the upper left corner of the screen.</summary>
public sealed record DebugConfig
{
    [JsonProperty("showOpenButton")] public bool ShowOpenButton { get; init; } = true;
    [JsonProperty("enableSecretTaps")] public bool EnableSecretTaps { get; init; } = true;
    [JsonProperty("requiredTaps")] public int RequiredTaps { get; init; } = 5;

    /// <summary>The longest time between two of them, in seconds.</summary>
    [JsonProperty("tapTimeWindow")] public float TapTimeWindow { get; init; } = 3f;

    /// <summary>The share of the screen, across and down.</summary>
    [JsonProperty("tapZoneSize")] public float TapZoneSize { get; init; } = 0.06f;
    [JsonProperty("showTapZoneInEditor")] public bool ShowTapZoneInEditor { get; init; }
}
