namespace Content.Painting;

/// <summary>Every picture of the game by name. Nothing is painted before it is asked for.</summary>
internal static class Pictures
{
    public static IReadOnlyDictionary<string, Artwork> All { get; } =
        new[]
        {
            Buttons.All(), Panels.All(), Gauges.All(),
            Signs.All(), Treasures.All(), Boosters.All(), Places.All(), Chests.All(), Avatars.All(),
            Effects.All(), Backgrounds.All(), BoardTextures.All(), Title.All(), Rooms.All(), Themes.All(),
        }
            .SelectMany(family => family)
            .ToDictionary(picture => picture.Name);
}
