using Runtime;

namespace Game.ConfigTables;

/// <summary>What the player gets on the way through a themed event.</summary>
public sealed record ThemeRewardDefine
{
    public int Id { get; init; }
    public int Gp { get; init; }

    /// <summary>The reward type and its amount, or the id of what is given.</summary>
    public IReadOnlyList<int> RewardsArray { get; init; } = [];

    /// <summary>The share of the event's levels, in percent.</summary>
    public int Progress { get; init; }

    /// <summary>Null for a row that names no reward.</summary>
    public RewardData? ToReward() => RewardsArray is [var type, var amount, ..] ? RewardData.Create(type, amount) : null;
}

public sealed class ThemeRewardConfig : ConfigTable<ThemeRewardDefine>
{
    public ThemeRewardDefine? GetThemeRewardByID(int id) => Find(id);
}
