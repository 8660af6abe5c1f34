namespace Content.ConfigTables;

/// <summary>The pictures that the tables name, where the game looks for them.</summary>
sealed class TablePictures : IBundleAuthor
{
    static readonly (string Name, string Picture)[] s_tasks =
    [
        ("task_levels", "flag"),
        ("task_boxes", "extra-box"),
        ("task_login", "calendar"),
        ("task_time", "clock"),
        ("task_continue", "heart"),
        ("skin_classic", "screw"),
        ("skin_drill", "drill"),
        ("skin_golden", "trophy"),
    ];

    public void Pack(Package package)
    {
        var customer = package.Bundle("Customer");
        foreach (var (name, picture) in s_tasks)
            customer.Add(name, Art.Sprite(picture));
        // As rewards they are shown one by one.
        foreach (var icon in Furniture.Rows.Select(piece => piece.Icon).Distinct())
            customer.Add(icon, PictureOf(icon));
        foreach (var avatar in Avatars.Rows)
            package.Bundle("Avatars").Add(avatar.UserAvatar, Art.Sprite("avatar-" + avatar.UserAvatar.Split('/')[1]), avatar.UserAvatar);

        var furniture = Furniture.Rows.Select(piece => piece.Icon).Concat(Decorations.Rows.Select(piece => piece.Icon));
        var characters = Characters.Rows.Select(character => character.Role);
        customer.Add("rooms", Set("rooms", furniture.Concat(characters)));
        customer.Add("collections", Set("collections", ThemedEvents.Rows.Select(theme => theme.GpIcon)));
        customer.Add("AreaImage", Set("AreaImage", ThemedEvents.Landscapes));
        foreach (var landscape in ThemedEvents.Landscapes)
            package.Bundle("AreaImage").Add(landscape, Art.Sprite(landscape));
    }

    static SpriteSet Set(string name, IEnumerable<string> pictures) => new()
    {
        Name = name,
        _sprites = pictures.Distinct().ToDictionary(picture => picture, PictureOf),
    };

    static Sprite PictureOf(string icon) => Art.Sprite(icon.Replace("role_", "friend-", StringComparison.Ordinal));
}
