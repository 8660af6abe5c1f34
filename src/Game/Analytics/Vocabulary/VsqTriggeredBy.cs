/*
 * Constant names for the causes that events report. They are plain data for the receiver, except
 * that VsqAnalyticsMgr.GameplayEnd compares its trigger with complete to tell a win from a
 * failure.
 */
namespace Game;

/// <summary>What made something happen, in the words of the analytics.</summary>
public static class VsqTriggeredBy
{
    public const string direct_widget = "direct_widget";
    public const string pop_up = "pop_up";
    public const string level_box = "level_box";
    public const string level_booster = "level_booster";
    public const string begin_theme = "begin_theme";
    public const string end_level = "end_level";
    public const string start_event = "start_event";
    public const string end_event = "end_event";
    /// <summary>
    /// The one value that GameplayEnd takes for a win: the attempt then counts even if no screw was
    /// removed, and a main level raises the count of won levels in GameData.
    /// </summary>
    public const string complete = "complete";
    public const string failed = "failed";
    public const string exit_to_menu = "exit_to_menu";
    public const string exit_game = "exit_game";
    /// <summary>
    /// Goes out with the coins of a won level; it isn't the trigger that ends a level as won.
    /// </summary>
    public const string level_won = "level_won";
    public const string level_box_sale = "level_box_sale";
    public const string level_failed = "level_failed";
    public const string coin_balance_widget = "coin_balance_widget";
    public const string monthly_challenge = "monthly_challenge";
    public const string manual = "manual";
    public const string autospawn = "autospawn";
    public const string milestone_completed = "milestone_completed";
    public const string event_completed = "event_completed";
    public const string app_opened = "app_opened";
    public const string quit = "quit";
}
