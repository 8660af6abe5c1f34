/*
 * Names the kinds of levels as constant strings and maps a theme's group number to one of them.
 * OfTheme looks the group up in a private array, so the order of that array is the mapping.
 * VsqAnalyticsMgr builds level ids and stored keys from these strings, which ties saved progress
 * and attempts to their spelling.
 */
namespace Game;

/// <summary>The kinds of levels, in the words of the analytics.</summary>
public static class VsqGameType
{
    public const string main = "main";
    public const string challenge = "challenge";
    public const string xmas_theme = "xmas_theme";
    public const string collection_fruits = "collection_fruits";
    public const string collection_farms = "collection_farms";
    public const string collection_pets = "collection_pets";
    public const string collection_shops = "collection_shops";
    public const string vday_theme = "vday_theme";
    public const string collection_cny = "collection_cny";
    public const string collection_foods = "collection_foods";
    public const string collection_jttw = "collection_jttw";
    public const string collection_music = "collection_music";
    public const string psd_theme = "psd_theme";
    public const string wday_theme = "wday_theme";
    public const string easter_theme = "easter_theme";

    /// <summary>
    /// The position is the group less one: group 1 gives xmas_theme, group 6 vday_theme, group 13
    /// easter_theme, while 0 and 14 give null. An entry put in the middle would shift all groups
    /// after it.
    /// </summary>
    static readonly string[] s_themes =
    [
        xmas_theme, collection_fruits, collection_farms, collection_pets, collection_shops, vday_theme,
        collection_cny, collection_foods, collection_jttw, collection_music, psd_theme, wday_theme, easter_theme,
    ];

    /// <summary>The kind of a theme's levels by the theme's group, from 1; null for an unknown group.</summary>
    public static string? OfTheme(int group) => group >= 1 && group <= s_themes.Length ? s_themes[group - 1] : null;
}
