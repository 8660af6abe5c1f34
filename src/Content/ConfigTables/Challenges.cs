/*
 * Computes the challenge table once, one row for each index, with reward, difficulty and booster
 * derived from the week and day within it.
 */
using System.Globalization;
using Content.Boards;
using Game;

namespace Content.ConfigTables;

/// <summary>One for each day of four months, a little harder every week. Sundays give a booster on top.</summary>
static class Challenges
{
    public const int Count = 124;
    public const int FirstId = 1;

    /// <summary>
    /// Must stand above Rows, since static initialisers run in textual order and Row reads it.
    /// </summary>
    static readonly ERewardType[] s_extras = [ERewardType.kPropRefreshScrews, ERewardType.kPropCleanScrews, ERewardType.kPropAddHole];

    public static IEnumerable<ChallengeDefine> Rows { get; } = [.. Enumerable.Range(0, Count).Select(Row)];

    static ChallengeDefine Row(int index)
    {
        // Index 34 is week 4, day 6: reward 60, difficulty 2, and one of s_extras[4 % 3], the
        // second booster.
        var (week, day) = Math.DivRem(index, 7);
        return new()
        {
            Id = FirstId + index,
            Level = ThemedEvents.Landscapes[index % ThemedEvents.Landscapes.Length],
            Block = Road.Challenge(index + 1).Board.Rules,
            Reward = 40 + week * 5,
            ExtraReward = day == 6 ? string.Create(CultureInfo.InvariantCulture, $"{(int)s_extras[week % s_extras.Length]}#1") : "",
            Difficulty = week < 4 ? 1 : 2,
        };
    }
}
