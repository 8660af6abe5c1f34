using Runtime;

namespace Game.ConfigTables;

/// <summary>How easy the player found the last levels, up to a certain level.</summary>
public sealed record SuccessDifficultyDefine
{
    public int Id { get; init; }

    /// <summary>The last level for which this row holds.</summary>
    public int Lvid { get; init; }

    /// <summary>How many earlier scores are added up; below 0 nothing is judged.</summary>
    public int Monitor { get; init; }

    public int Extrahard { get; init; }

    /// <summary>The highest sum that counts as this hard; so too for the next.</summary>
    public int Superhard { get; init; }

    public int Hard { get; init; }
    public int Normal { get; init; }
    public int Easy { get; init; }
}

public sealed class SuccessDifficultyConfig : ConfigTable<SuccessDifficultyDefine>
{
    public SuccessDifficultyDefine? GetSuccessDifficultyByID(int id) => Find(id);
}
