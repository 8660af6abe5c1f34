using Game;

namespace Content;

/// <summary>What the tasks of the daily quests say, and what they show, by their kinds.</summary>
static class QuestTasks
{
    /// <summary>In the order of the screws. The names that the settings use are older than the colours that players see.</summary>
    static readonly (string Setting, string Seen)[] s_colors =
    [
        ("red", "red"), ("orange", "blue"), ("yellow", "yellow"), ("green", "green"), ("teal", "pink"), ("blue", "purple"),
        ("pink", "orange"), ("purple", "light blue"), ("maroon", "brown"), ("gray", "white"), ("dark_green", "grey"),
    ];

    static readonly (string Kind, string Text, string Picture)[] s_tasks =
    [
        ("login", "Come back to the lobby", "home"),
        ("win_level", "Win {0} levels", "trophy"),
        ("win_level_first_attempt", "Win {0} levels on the first try", "crown"),
        ("watch_ad_multiply", "Multiply your coins {0} times", "coin-heap"),
        ("unlock_box", "Open {0} locked boxes", "extra-box"),
        ("claim_coins", "Earn {0} coins", "coin-bag"),
        ("spend_coins", "Spend {0} coins", "shop"),
        ("use_booster:hammer", "Use the hammer {0} times", "hammer"),
        ("use_booster:broom", "Sweep {0} times", "broom"),
        ("use_booster:refresh", "Shuffle {0} times", "shuffle"),
        .. s_colors.Select(static (color, i) => ($"unscrew:{color.Setting}", $"Unscrew {{0}} {color.Seen} screws", $"screw-{i + 1}")),
    ];

    public static TaskDescriptions Descriptions() => new() { _description = s_tasks.ToDictionary(static task => task.Kind, static task => task.Text) };

    public static Dictionary<string, Sprite> Pictures() => s_tasks.ToDictionary(static task => task.Kind, static task => Art.Sprite(task.Picture));
}
