/*
 * Lists the avatar rows for the config database and derives from each row the name of its sprite.
 * Faces and frames share one table and are told apart by AvatarType alone.
 */
namespace Content.ConfigTables;

/// <summary>Faces and frames for the player's profile. The first of each is what everybody starts with.</summary>
static class Avatars
{
    const int Face = 0, Frame = 1;

    /// <summary>
    /// Filters the rows anew at each enumeration and keeps their order.
    /// </summary>
    public static IEnumerable<AvatarDefine> Faces => Rows.Where(row => row.AvatarType == Face);

    /// <summary>
    /// Takes what follows the slash: "Avatars/cat" becomes "avatar-cat". A path without a slash
    /// would throw here, so each row needs one.
    /// </summary>
    public static string PictureOf(AvatarDefine avatar) => "avatar-" + avatar.UserAvatar.Split('/')[1];

    /// <summary>
    /// Ids must stay unique across both kinds. Faces count from 0 and frames from 100, which leaves
    /// room for more faces.
    /// </summary>
    public static AvatarDefine[] Rows { get; } =
    [
        new() { Id = 0, AvatarType = Face, UserAvatar = "Avatars/cat" },
        new() { Id = 1, AvatarType = Face, UserAvatar = "Avatars/dog" },
        new() { Id = 2, AvatarType = Face, UserAvatar = "Avatars/bear" },
        new() { Id = 3, AvatarType = Face, UserAvatar = "Avatars/panda" },
        new() { Id = 4, AvatarType = Face, UserAvatar = "Avatars/fox" },
        new() { Id = 5, AvatarType = Face, UserAvatar = "Avatars/rabbit" },
        new() { Id = 6, AvatarType = Face, UserAvatar = "Avatars/frog" },
        new() { Id = 7, AvatarType = Face, UserAvatar = "Avatars/penguin" },
        new() { Id = 100, AvatarType = Frame, UserAvatar = "Avatars/frame" },
        new() { Id = 101, AvatarType = Frame, UserAvatar = "Avatars/frame-gold" },
        new() { Id = 102, AvatarType = Frame, UserAvatar = "Avatars/frame-blue" },
        new() { Id = 103, AvatarType = Frame, UserAvatar = "Avatars/frame-green" },
        new() { Id = 104, AvatarType = Frame, UserAvatar = "Avatars/frame-orange" },
        new() { Id = 105, AvatarType = Frame, UserAvatar = "Avatars/frame-pink" },
        new() { Id = 106, AvatarType = Frame, UserAvatar = "Avatars/frame-purple" },
        new() { Id = 107, AvatarType = Frame, UserAvatar = "Avatars/frame-teal" },
    ];
}
