using Runtime;

namespace Game.ConfigTables;

/// <summary>A level of a themed event. They are played in the order of the rows, over and over.</summary>
public sealed record ThemeAreaDefine
{
    public int Id { get; init; }
    public int Gp { get; init; }

    /// <summary>The rule set of the board.</summary>
    public int Block { get; init; }

    /// <summary>Its picture, in the set "AreaImage".</summary>
    public string Area { get; init; } = "";

    public int Difficulty { get; init; }

    /// <summary>Coins for winning it.</summary>
    public int Reward { get; init; }
}

public sealed class ThemeAreaConfig : ConfigTable<ThemeAreaDefine>
{
    public ThemeAreaDefine? GetThemeAreaByID(int id) => Find(id);
}
