using Runtime;

namespace Game.ConfigTables;

/// <summary>A level of the main road. They are played in the order of the rows.</summary>
public sealed record LevelDefine
{
    public int Id { get; init; }
    public string Level { get; init; } = "";

    /// <summary>0 when it may come again after the last row.</summary>
    public int LevelType { get; init; }

    /// <summary>Coins for winning it.</summary>
    public int Reward { get; init; }

    public string Icon { get; init; } = "";

    /// <summary>The rule set of the board.</summary>
    public int Block { get; init; }

    /// <summary>1 for a bonus level.</summary>
    public int Bonus { get; init; }

    public int LimitSeconds { get; init; }
    public int ThreeMinReward { get; init; }
    public int FiveMinReward { get; init; }

    /// <summary>The challenge offered with it.</summary>
    public int ChallengeId { get; init; }

    public int Fixlevel { get; init; }

    /// <summary>2 is announced as a hard level.</summary>
    public int Difficulty { get; init; }
}

/// <summary>The table of the main levels. What the play scene sets for every level is a <see cref="Game.LevelConfig"/>.</summary>
public sealed class LevelConfig : ConfigTable<LevelDefine>
{
    public LevelDefine? GetLevelByID(int id) => Find(id);
}
