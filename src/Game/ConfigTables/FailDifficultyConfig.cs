using Runtime;

namespace Game.ConfigTables;

/// <summary>How a level is played after the player failed it.</summary>
public sealed record FailDifficultyDefine
{
    /// <summary>The play mode in which the level was failed.</summary>
    public int Id { get; init; }

    /// <summary>The play mode after the first failure.</summary>
    public int Fail1 { get; init; }

    public int Fail2 { get; init; }
    public int Fail3 { get; init; }
    public int Fail4 { get; init; }
    public int Fail5 { get; init; }

    /// <summary>After the sixth failure and all that follow.</summary>
    public int Fail6 { get; init; }
}

public sealed class FailDifficultyConfig : ConfigTable<FailDifficultyDefine>
{
    public FailDifficultyDefine? GetFailDifficultyByID(int id) => Find(id);
}
