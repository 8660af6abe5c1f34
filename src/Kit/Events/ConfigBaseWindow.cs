/*
 * Holds an event's window settings as read from JSON. BaseEventModel copies them in its
 * constructor. A key missing from the JSON keeps its initialiser here, but where the whole section
 * is null the model makes its own record, with ShowWindowOnTrigger and ShowTimerOnWindow off.
 */
using Newtonsoft.Json;

namespace Kit;

public sealed record ConfigBaseWindow
{
    [JsonProperty("showWindowOnTrigger")] public bool ShowWindowOnTrigger { get; init; } = true;
    [JsonProperty("showTimerOnWindow")] public bool ShowTimerOnWindow { get; init; } = true;
    [JsonProperty("showCloseButton")] public bool ShowCloseButton { get; init; } = true;
    [JsonProperty("canBackgroundCloseWindow")] public bool CanBackgroundCloseWindow { get; init; }

    /// <summary>The least time between two shows that triggers bring.</summary>
    [JsonProperty("cooldownWindow")] public float CooldownWindow { get; init; }
    /// <summary>
    /// The unit of CooldownWindow; the model turns the two into one time span, so neither means
    /// anything alone.
    /// </summary>
    [JsonProperty("cooldownWindowType")] public string? CooldownWindowType { get; init; } = "Hours";

    /// <summary>In seconds.</summary>
    [JsonProperty("showCloseButtonDelay")] public float ShowCloseButtonDelay { get; init; }

    /// <summary>
    /// With -1 there is no limit. Shows are counted by day in the event's save, once a window has
    /// closed.
    /// </summary>
    [JsonProperty("maxShowsPerDay")] public int MaxShowsPerDay { get; init; } = -1;
    [JsonProperty("headerText")] public string? HeaderText { get; init; } = "";
    [JsonProperty("subheaderText")] public string? SubheaderText { get; init; } = "";

    /// <summary>The smallest comes first.</summary>
    [JsonProperty("priority")] public int Priority { get; init; }

    [JsonProperty("windowsType")] public EViewType WindowsType { get; init; }

    /// <summary>Whether the window stays in the scene after it was closed.</summary>
    [JsonProperty("isWindowCached")] public bool IsWindowCached { get; init; } = true;
}
