/*
 * Puts sprites into bundles under the names that the config tables use, reading avatars, event
 * icons and landscapes from the tables themselves.
 */
namespace Content.ConfigTables;

/// <summary>The pictures that the tables name, where the game looks for them.</summary>
sealed class TablePictures : IBundleAuthor
{
    /// <summary>
    /// Each name on the left is packed with the sprite on the right.
    /// </summary>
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
        // "Avatars/cat" is added as "cat" with the sprite "avatar-cat", and its full path goes
        // along as the third argument.
        foreach (var avatar in Avatars.Rows)
            package.Bundle("Avatars").Add(Path.GetFileName(avatar.UserAvatar), Art.Sprite(Avatars.PictureOf(avatar)), avatar.UserAvatar);

        // Landscapes are packed twice: together in a set here, and one by one below.
        customer.Add("collections", Set("collections", ThemedEvents.Rows.Select(theme => theme.GpIcon)));
        customer.Add("AreaImage", Set("AreaImage", ThemedEvents.Landscapes));
        foreach (var landscape in ThemedEvents.Landscapes)
            package.Bundle("AreaImage").Add(landscape, Art.Sprite(landscape));
    }

    /// <summary>
    /// Distinct is needed because ToDictionary throws on a repeated key, as when two events share
    /// an icon.
    /// </summary>
    static SpriteSet Set(string name, IEnumerable<string> pictures) => new()
    {
        Name = name,
        _sprites = pictures.Distinct().ToDictionary(picture => picture, Art.Sprite),
    };
}
