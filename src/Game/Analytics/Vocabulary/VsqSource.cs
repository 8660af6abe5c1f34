/*
 * Constant names for the places that events give as their source. VsqAnalyticsMgr.GetLevelUISource
 * picks among main_screen, lobby and three names of levels by the state of the gameplay context;
 * its other reports take the source from their callers.
 */
namespace Game;

/// <summary>Where something happened, in the words of the analytics.</summary>
public static class VsqSource
{
    /// <summary>
    /// Also the answer of GetLevelUISource when there is no gameplay context, or when its mode is
    /// none of the three that are told apart.
    /// </summary>
    public const string main_screen = "main_screen";
    public const string previous_level = "previous_level";
    public const string weekly_quest = "weekly_quest";
    public const string daily_reward = "daily_reward";
    public const string win_streak = "win_streak";
    public const string challenge_wins = "challenge_wins";
    /// <summary>
    /// Given for kNormal only once the level is entered; before that the source is lobby.
    /// </summary>
    public const string main_level = "main_level";
    public const string lobby = "lobby";

    /// <summary>The lobby once more: some reports of live events have always had it in this spelling.</summary>
    public const string loby = "loby";

    public const string shop = "shop";
    public const string challenge_level = "challenge_level";
    public const string collection_level = "collection_level";
    /// <summary>
    /// Sent for levels of mode kTheme in just this spelling, whichever group the theme belongs to.
    /// </summary>
    public const string themem_level = "themem_level";
    public const string chase = "chase";
    public const string level_race = "level_race";
    public const string battle_pass = "battle_pass";
    public const string stamp_card_widget = "stamp_card_widget";
    public const string stamp_card_popup = "stamp_card_popup";
    public const string meta_room_main_screen = "meta_room_main_screen";
    public const string meta_room_shop = "meta_room_shop";
    public const string daily_level_streak = "daily_level_streak";
}
