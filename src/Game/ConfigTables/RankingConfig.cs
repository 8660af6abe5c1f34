/*
 * Ties a province to an amount; the lookup goes by the row's own Id, not by ProvinceId.
 */
using Runtime;

namespace Game.ConfigTables;

/// <summary>A province's place in the ranking.</summary>
public sealed record RankingDefine
{
    public int Id { get; init; }
    public int ProvinceId { get; init; }
    public int Amount { get; init; }
}

public sealed class RankingConfig : ConfigTable<RankingDefine>
{
    public RankingDefine? GetRankingByID(int id) => Find(id);
}
