using Runtime;

namespace Game.ConfigTables;

/// <summary>A challenge level. They are played in the order of the rows, over and over.</summary>
public sealed record ChallengeDefine
{
    public int Id { get; init; }

    /// <summary>Its picture, in the set "AreaImage".</summary>
    public string Level { get; init; } = "";

    /// <summary>The rule set of the board.</summary>
    public int Block { get; init; }

    /// <summary>Coins for winning it.</summary>
    public int Reward { get; init; }

    public int ThreeMinReward { get; init; }
    public int FiveMinReward { get; init; }

    /// <summary>Shown beside the coins: type#amount.</summary>
    public string ExtraReward { get; init; } = "";

    public int Difficulty { get; init; }
}

public sealed class ChallengeConfig : ConfigTable<ChallengeDefine>
{
    public ChallengeDefine? GetChallengeByID(int id) => Find(id);
}
