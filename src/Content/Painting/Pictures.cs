namespace Content.Painting;

/// <summary>Every picture of the game by name. Nothing is painted before it is asked for.</summary>
internal static class Pictures
{
    static readonly Artwork[][] s_families =
    [
        [.. Buttons.All(), .. Panels.All(), .. Stalls.All(), .. Gauges.All(), .. Effects.All()],
        [.. Signs.All(), .. Places.All()],
        [.. Treasures.All(), .. Boosters.All(), .. Obstacles.All()],
        [.. Pinatas.All(), .. Parties.All()],
        [.. FlowerPinatas.All()],
        [.. Racers.All()],
        [.. Chests.All(), .. Avatars.All(), .. Friends.All()],
        [.. Title.All(), .. Backgrounds.All(), .. BoardTextures.All(), .. Themes.All()],
        [.. Seasons.All(), .. SeasonPacks.All()],
    ];

    /// <summary>Pictures that are often seen together, since a screen needs the whole page of each picture on it.</summary>
    public static IReadOnlyList<Artwork[]> Groups { get; } =
    [
        [.. s_families.SelectMany(family => family.Where(Everyday.Has))],
        .. s_families.Select(family => family.Where(picture => !Everyday.Has(picture)).ToArray()),
    ];

    public static IReadOnlyDictionary<string, Artwork> All { get; } = Groups.SelectMany(group => group).ToDictionary(picture => picture.Name);
}
