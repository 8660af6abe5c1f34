using Content.Boards;
using Game;

namespace Content.ConfigTables;

/// <summary>Side roads with a map of their own: one that is always open, four seasons, and collections to buy.</summary>
static class ThemedEvents
{
    public const int Winter = 1, Valentine = 6, Clover = 11, Flowers = 12, Easter = 13;

    const int Always = 0, Season = 1, Collection = 2;

    /// <summary>One season follows the other, so that there always is one.</summary>
    const int DaysPerSeason = 14;

    /// <summary>On the way through each of them. Friends would be a poor prize: no screen shows them.</summary>
    static readonly (int Percent, ERewardType Type, int Amount)[] s_rewards =
        [(30, ERewardType.kGold, 200), (60, ERewardType.kPropAddHole, 2), (100, ERewardType.kGold, 600)];

    static readonly Theme[] s_all =
    [
        new(Winter, "theme-christmas", "Winter Wonders", "map-winter", Always, Levels: 12),
        new(2, "theme-fruits", "Fruits", "map-village", Collection, Levels: 8),
        new(3, "theme-farm", "On the Farm", "map-village", Collection, Levels: 8),
        new(4, "theme-pets", "Pets", "map-village", Collection, Levels: 8),
        new(5, "theme-shops", "Little Shops", "map-village", Collection, Levels: 8),
        new(Valentine, "theme-valentine", "Valentine's Day", "map-valentine", Season, Levels: 10, FirstDay: 0),
        new(7, "theme-new-year", "New Year", "map-village", Collection, Levels: 8),
        new(8, "theme-foods", "Street Food", "map-village", Collection, Levels: 8),
        new(9, "theme-journey", "Journey", "map-village", Collection, Levels: 8),
        new(10, "theme-music", "Music", "map-village", Collection, Levels: 8),
        new(Clover, "theme-clover", "St Patrick's Day", "map-clover", Season, Levels: 10, FirstDay: 14),
        new(Flowers, "theme-flowers", "Women's Day", "map-flowers", Season, Levels: 10, FirstDay: 28),
        new(Easter, "theme-easter", "Easter", "map-easter", Season, Levels: 10, FirstDay: 42),
    ];

    public static string[] Landscapes { get; } =
        ["area-village", "area-forest", "area-beach", "area-snow", "area-city", "area-desert", "area-candy", "area-space"];

    public static IEnumerable<ThemeActivityDefine> Rows => s_all.Select(theme => new ThemeActivityDefine
    {
        Id = theme.Group,
        Gp = theme.Group,
        OpenType = theme.Kind,
        GpIcon = theme.Icon,
        GpName = theme.Name,
        Map = theme.Map,
        StartDate = theme.Kind == Season ? $"{{unix+{theme.FirstDay}}}" : "",
        EndDate = theme.Kind == Season ? $"{{unix+{theme.FirstDay + DaysPerSeason}}}" : "",
    });

    public static IEnumerable<ThemeActivityDefine> Seasons => Rows.Where(static theme => theme.OpenType == Season);

    /// <summary>So many levels stand on a map; shorter events leave some of them out.</summary>
    public static int LevelsOn(string map) => s_all.Where(theme => theme.Map == map).Max(static theme => theme.Levels);

    public static IEnumerable<ThemeAreaDefine> Areas =>
        from theme in s_all
        from level in Enumerable.Range(0, theme.Levels)
        select new ThemeAreaDefine
        {
            Id = theme.Group * 100 + level + 1,
            Gp = theme.Group,
            // They share the boards of the calendar.
            Block = Road.Challenge(level + 1).Board.Rules,
            Area = Landscapes[(theme.Group + level) % Landscapes.Length],
            Difficulty = level < theme.Levels / 2 ? 1 : 2,
            Reward = 40 + level * 10,
        };

    public static IEnumerable<ThemeRewardDefine> Rewards =>
        from theme in s_all
        from reward in s_rewards
        select new ThemeRewardDefine
        {
            Id = theme.Group * 1000 + reward.Percent,
            Gp = theme.Group,
            Progress = reward.Percent,
            RewardsArray = [(int)reward.Type, reward.Amount],
        };

    sealed record Theme(int Group, string Icon, string Name, string Map, int Kind, int Levels, int FirstDay = 0);
}
