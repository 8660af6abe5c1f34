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
}

public sealed class ThemeRewardConfig : ConfigTable<ThemeRewardDefine>
{
    public ThemeRewardDefine? GetThemeRewardByID(int id) => Find(id);
}
