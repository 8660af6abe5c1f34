using Runtime;

namespace Game.ConfigTables;

/// <summary>One day of the login calendar.</summary>
public sealed record DailyDefine
{
    public int Id { get; init; }

    /// <summary>2 marks the box that ends the week.</summary>
    public int DayType { get; init; }

    public int Day { get; init; }
    public int RewardType { get; init; }

    /// <summary>The amount, or for a skin its id; for a bundle pairs of reward type and amount.</summary>
    public IReadOnlyList<int> RewardNumArray { get; init; } = [];
}

public sealed class DailyConfig : ConfigTable<DailyDefine>
{
    public DailyDefine? GetDailyByID(int id) => Find(id);
}
