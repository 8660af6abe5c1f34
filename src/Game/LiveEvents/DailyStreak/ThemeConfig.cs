using Newtonsoft.Json;

namespace Game;

/// <summary>The addresses of what the daily streak shows.</summary>
public sealed record ThemeConfig
{
    [JsonProperty("badge_address")] public string BadgeAddress { get; init; } = "DailyLevelStreak/badge";
    [JsonProperty("opt_in_popup_address")] public string OptInPopupAddress { get; init; } = "DailyLevelStreak/opt-in-popup";
    [JsonProperty("info_popup_address")] public string InfoPopupAddress { get; init; } = "DailyLevelStreak/info-popup";
    [JsonProperty("main_popup_address")] public string MainPopupAddress { get; init; } = "DailyLevelStreak/main-popup";
    [JsonProperty("presentation_popup_address")] public string PresentationPopupAddress { get; init; } = "DailyLevelStreak/presentation-popup";
    [JsonProperty("win_popup_address")] public string WinPopupAddress { get; init; } = "DailyLevelStreak/win-popup";
}
