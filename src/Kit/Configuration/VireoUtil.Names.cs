using System.Globalization;

namespace Kit;

public static partial class VireoUtil
{
    /// <summary>A time from the settings: below zero it never ends, and without a known unit it counts minutes.</summary>
    public static TimeSpan CreateTimeSpan(float value, string? unit)
    {
        if (value < 0)
            return TimeSpan.MaxValue;
        if (string.IsNullOrEmpty(unit))
            VireoLogger.LogWarning(string.Create(CultureInfo.InvariantCulture, $"Time type was empty or null! Will fallback to use '{value}' as minutes!"));
        var milliseconds = value * (unit?.ToLowerInvariant() switch
        {
            "seconds" => 1e3,
            "hours" => 3.6e6,
            "days" => 8.64e7,
            _ => 6e4,
        });
        return milliseconds < TimeSpan.MaxValue.TotalMilliseconds ? TimeSpan.FromMilliseconds(Math.Round(milliseconds)) : TimeSpan.MaxValue;
    }

    /// <summary>"offers-", with which the names of all themes of a feature begin.</summary>
    public static string GetFeatureThemePrefix(EFeature feature) => feature.ToString().ToLowerInvariant() + "-";

    public static string GetThemeName(EFeature feature, string theme) => GetFeatureThemePrefix(feature) + theme.ToLowerInvariant();

    /// <summary>Where a view of a theme lies: "offers-halloween/sale-badge". Empty without a theme.</summary>
    public static string GetPrefabAddressableName(EFeature feature, string? theme, EViewType viewType)
    {
        if (!string.IsNullOrEmpty(theme))
            return GetPrefabAddressableName(feature, theme, QvoExtensions.ToKebabCase(viewType));
        VireoLogger.LogWarning($"Theme specified was empty or null! [{feature}] [{viewType}]");
        return "";
    }

    public static string GetPrefabAddressableName(EFeature feature, string theme, string viewType) =>
        $"{GetThemeName(feature, theme)}/{viewType.ToLowerInvariant()}";

    /// <summary>All kinds of windows have the same place in their theme.</summary>
    public static string ResolveWindowPrefabAddress(EFeature feature, string? theme, EViewType windowsType) =>
        GetPrefabAddressableName(feature, theme, EViewType.Window);
}
