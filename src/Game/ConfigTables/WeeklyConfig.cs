using Runtime;

namespace Game.ConfigTables;

/// <summary>A task for the week.</summary>
public sealed record WeeklyDefine
{
    public int Id { get; init; }

    /// <summary>What is counted. The first row of each kind becomes a task.</summary>
    public int Type { get; init; }

    /// <summary>Its picture, in the set "Customer".</summary>
    public string Icon { get; init; } = "";

    public int Parameter { get; init; }

    /// <summary>How many it takes.</summary>
    public int Value { get; init; }

    /// <summary>Stars for doing it.</summary>
    public int Reward { get; init; }

    /// <summary>Shown to the player, with {0} in the place of the number.</summary>
    public string Des { get; init; } = "";
}

public sealed class WeeklyConfig : ConfigTable<WeeklyDefine>
{
    public WeeklyDefine? GetWeeklyByID(int id) => Find(id);
}
