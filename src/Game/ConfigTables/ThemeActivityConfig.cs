using Runtime;

namespace Game.ConfigTables;

/// <summary>A themed event.</summary>
public sealed record ThemeActivityDefine
{
    public int Id { get; init; }

    /// <summary>The group under which its areas and rewards are found.</summary>
    public int Gp { get; init; }

    /// <summary>1 runs between the dates; any other one as soon as it's set up.</summary>
    public int OpenType { get; init; }

    /// <summary>Its picture, in the set "collections".</summary>
    public string GpIcon { get; init; } = "";

    public string GpName { get; init; } = "";

    /// <summary>Its map, in the bundle "Themes".</summary>
    public string Map { get; init; } = "";

    /// <summary>In Unix seconds, like the end, or relative to the player's first day: see <see cref="Services.EventCalendar"/>.</summary>
    public string StartDate { get; init; } = "";
    public string EndDate { get; init; } = "";
}

public sealed class ThemeActivityConfig : ConfigTable<ThemeActivityDefine>
{
    public ThemeActivityDefine? GetThemeActivityByID(int id) => Datas.FirstOrDefault(theme => theme.Id == id);
}
