namespace Content.ConfigTables;

/// <summary>
/// Single values of the whole game. Rewards are written as type#amount#type#amount, with the numbers of ERewardType:
/// 1 hammer, 3 broom, 5 coins, 6 shuffle, 106 and 107 a timed box and hole.
/// </summary>
static class Globals
{
    const int LastLevelWithoutChallenges = 9;

    public static GlobalDefine[] Rows { get; } =
    [
        // Lives
        Value(10002, 5), // at most
        Value(10003, 300), // seconds until the next one
        Value(20004, 250), // coins for a new one

        // Prices in coins
        Value(10035, "300#300#300"), // a pack of hammers, of brooms, of shuffles
        Value(10034, 3), // boosters in a pack
        Value(10036, 250), // going on after a loss
        Value(10037, 150), // opening a locked box
        Value(20013, 8), // a level that nothing asks for: locked boxes can be opened wherever there are some
        Value(20014, 60), // seconds in an offer of more time
        Value(20015, 200), // its price

        // What a video gives
        Value(10033, 1), // boosters
        Value(10040, 75), // coins that no booster offer gives or shows

        // The first start
        Value(20001, 500), // coins

        // On the road
        Value(10010, LastLevelWithoutChallenges),
        Value(10017, "5#300#1#1"), // a finished room
        Value(10018, "25:5:100#50:6:1#75:3:1#100:5:500"), // challenges of a month: percent:type:amount
        Value(10029, 10), // levels from one gift to the next

        // Boxes for wins in a row: how many wins, what is inside
        Value(10024, 3, "5#50"),
        Value(10025, 6, "5#100#6#1"),
        Value(10026, 10, "5#200#1#1#3#1"),

        // Boxes for the week's stars: how many stars, what is inside
        Value(10006, 10, "5#150"),
        Value(10007, 25, "3#2"),
        Value(10008, 40, "5#600"),

        // Themed events
        Value(10019, 3), // tries a day
        Value(10020, 3), // more tries for videos

        // The piggy bank. It fills by the second number up to the level of the first one, then by the third.
        Value(10027, 12), // the level from which it's there
        Value(10022, 7), // days open
        Value(10023, 2), // days closed
        Value(10038, 2000), // coins when full
        Value(10039, "30#100#60"),
        Value(10021, 15), // tickets when full, in a game without coins
        Value(10031, "7#3#2"),
    ];

    static GlobalDefine Value(int key, int number) => new() { Id = key, IntValue = number };
    static GlobalDefine Value(int key, string text) => new() { Id = key, StrValue = text };
    static GlobalDefine Value(int key, int number, string text) => new() { Id = key, IntValue = number, StrValue = text };
}
