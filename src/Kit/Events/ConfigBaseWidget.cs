using Newtonsoft.Json;

namespace Kit;

public sealed record ConfigBaseWidget
{
    [JsonProperty("showWidget")] public bool ShowWidget { get; init; } = true;
    [JsonProperty("showTimerOnWidget")] public bool ShowTimerOnWidget { get; init; } = true;

    /// <summary>The containers in which the widget stands.</summary>
    [JsonProperty("widgetParentIds")] public string[]? WidgetParentIds { get; init; } = [];

    /// <summary>Its place among the others there; -1 leaves it where it is.</summary>
    [JsonProperty("widgetPriority")] public int WidgetPriority { get; init; } = -1;
}
