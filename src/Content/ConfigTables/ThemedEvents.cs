using Content.Boards;
using Game;

namespace Content.ConfigTables;

/// <summary>Side roads with a map of their own: one that is always open, four seasons, and collections to buy.</summary>
static class ThemedEvents
{
    public const int Winter = 1, Valentine = 6, Clover = 11, Flowers = 12, Easter = 13;

    public const string Hearts = "Sweet Hearts", Luck = "Lucky Days", Blossoms = "Flower Days", Eggs = "Egg Hunt";

    const int Always = 0, Season = 1, Collection = 2;

    /// <summary>One season follows the other, so that there always is one.</summary>
    const int DaysPerSeason = 14;

    /// <summary>On the way through each of them. Friends would be a poor prize: no screen shows them.</summary>
    static readonly (int Percent, ERewardType Type, int Amount)[] s_rewards =
        [(30, ERewardType.kGold, 200), (60, ERewardType.kPropAddHole, 2), (100, ERewardType.kGold, 600)];

    /// <summary>
    /// What follows the rare toy with which each begins. Everything in a collection is what its name says. Toys that are in
    /// two of them have other colours in the later one.
    /// </summary>
    static readonly (int Group, string Icon, string Name, string Map, string[] Toys)[] s_collections =
    [
        (2, "theme-fruits", "In the Garden", "map-orchard", ["cactus", "bee", "butterfly", "fir", "pineapple", "snail", "pumpkin"]),
        (3, "theme-sea", "By the Sea", "map-beach", ["fish", "whale", "penguin", "turtle", "lighthouse", "treasure chest", "octopus"]),
        (4, "theme-pets", "Animal Friends", "map-meadow", ["bee", "duck", "butterfly", "penguin", "snail", "turtle", "owl"]),
        (5, "theme-shops", "Little Shops", "map-village", ["clock", "cupcake", "guitar", "cake", "television", "camera", "globe"]),
        (7, "theme-fair", "Fun Fair", "map-fair", ["doughnut", "burger", "flying saucer", "robot", "castle", "train", "carousel"]),
        (8, "theme-foods", "Snack Time", "map-sweets", ["teapot", "fish", "cake", "pineapple", "doughnut", "pumpkin", "burger"]),
        (9, "theme-journey", "Journey", "map-desert", ["submarine", "aeroplane", "balloon", "helicopter", "flying saucer", "globe", "train"]),
        (10, "theme-music", "Toy Box", "map-playroom", ["aeroplane", "bear", "guitar", "car", "treasure chest", "robot", "carousel"]),
    ];

    static readonly Theme[] s_all =
    [
        .. new Theme[]
        {
            new(Winter, "theme-christmas", "Winter Wonders", "map-winter", Always, Board: 1, Levels: 12),
            new(Valentine, "theme-valentine", Hearts, "map-valentine", Season, Board: 5, Levels: 10, FirstDay: 0),
            new(Clover, "theme-clover", Luck, "map-clover", Season, Board: 14, Levels: 10, FirstDay: 14),
            new(Flowers, "theme-flowers", Blossoms, "map-flowers", Season, Board: 22, Levels: 10, FirstDay: 28),
            new(Easter, "theme-easter", Eggs, "map-easter", Season, Board: 30, Levels: 10, FirstDay: 42),
        }.Concat(s_collections.Select(static (collection, i) => new Theme(collection.Group, collection.Icon, collection.Name, collection.Map, Collection, BoardsOf(i)))).OrderBy(static theme => theme.Group),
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
    public static int LevelsOn(string map) => s_all.Where(theme => theme.Map == map).Max(static theme => theme.Boards.Length);

    public static IEnumerable<ThemeAreaDefine> Areas =>
        from theme in s_all
        from level in Enumerable.Range(0, theme.Boards.Length)
        select new ThemeAreaDefine
        {
            Id = ThemeAreaDefine.IdOf(theme.Group, theme.Boards[level]),
            Gp = theme.Group,
            Block = Road.ThemeBoard(theme.Boards[level]).Rules,
            Area = Landscapes[(theme.Group + level) % Landscapes.Length],
            Difficulty = level < theme.Boards.Length / 2 ? 1 : 2,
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

    static int[] BoardsOf(int collection) =>
        [ThemeAreaDefine.FirstRare + collection, .. s_collections[collection].Toys.Select(toy => Road.ChallengeWith(toy, time: s_collections.Take(collection).Count(earlier => earlier.Toys.Contains(toy))))];

    /// <param name="Boards">For each level the challenge whose board it shares, or the number of a rare one.</param>
    sealed record Theme(int Group, string Icon, string Name, string Map, int Kind, int[] Boards, int FirstDay = 0)
    {
        /// <summary>With a row of boards, from this one on.</summary>
        public Theme(int Group, string Icon, string Name, string Map, int Kind, int Board, int Levels, int FirstDay = 0)
            : this(Group, Icon, Name, Map, Kind, [.. Enumerable.Range(Board, Levels)], FirstDay)
        {
        }
    }
}
