using Content.Boards;

namespace Content.ConfigTables;

/// <summary>
/// The main road, ten levels at a time: a hard one in the middle and at the end, and a bonus level before the end.
/// </summary>
static class Levels
{
    public const int Count = 200;
    const int FirstId = 10001;

    /// <summary>For a usual level. Six of them pay for a box: see <see cref="Globals"/>.</summary>
    const int Coins = 25;

    public static IEnumerable<LevelDefine> Rows { get; } = [.. Enumerable.Range(1, Count).Select(Row)];

    static LevelDefine Row(int number)
    {
        var step = (number - 1) % 10 + 1;
        var isHard = Road.IsHard(number);
        var isBonus = number > 10 && step == 8;
        return new()
        {
            Id = FirstId + number - 1,
            LevelType = number <= Road.TeachingBoards ? 1 : 0,
            Reward = isBonus ? Coins * 4 : isHard ? Coins * 2 : Coins,
            Block = Road.MainLevel(number).Board.Rules,
            Bonus = isBonus ? 1 : 0,
            ChallengeId = Challenges.FirstId + (number - 1) % Challenges.Count,
            Difficulty = isHard ? 2 : 1,
        };
    }
}
