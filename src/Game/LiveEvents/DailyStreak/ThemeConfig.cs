/*
 * Holds the content addresses of the streak's badge and popups, with defaults for those that the
 * JSON leaves out. WithoutGaps makes a copy in which Known has swapped each address that the
 * content lacks for its default, so the app's content must be available by then.
 */
using Newtonsoft.Json;
using Runtime;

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

    /// <summary>The same, with the usual look of whatever nobody has packed: without a button there would be no streak.</summary>
    public ThemeConfig WithoutGaps()
    {
        // A new instance carries just the defaults from the initialisers above. Each address is
        // checked by itself, so one missing popup doesn't cost the theme its other looks.
        var usual = new ThemeConfig();
        return new()
        {
            BadgeAddress = Known(BadgeAddress, usual.BadgeAddress),
            OptInPopupAddress = Known(OptInPopupAddress, usual.OptInPopupAddress),
            InfoPopupAddress = Known(InfoPopupAddress, usual.InfoPopupAddress),
            MainPopupAddress = Known(MainPopupAddress, usual.MainPopupAddress),
            PresentationPopupAddress = Known(PresentationPopupAddress, usual.PresentationPopupAddress),
            WinPopupAddress = Known(WinPopupAddress, usual.WinPopupAddress),
        };
    }

    static string Known(string address, string usual)
    {
        if (App.Current.Content.Has(address))
            return address;
        // The default is returned without a check of its own, so it has to be among the content
        // that the game comes with.
        Log.Error($"There is no '{address}' for the daily streak. It looks as usual.");
        return usual;
    }
}
