/*
 * Packs one bundle with the assets the live-operations kit reads: a table of sprites by key, two
 * lists of avatars, and two objects with switches. Pack does all the work, turning s_pictures and
 * Avatars.Faces into entries and giving each asset its address as the last argument.
 */
using System.Globalization;
using Content.ConfigTables;
using Kit;

namespace Content;

/// <summary>The pictures and settings that the live-operations kit finds under its own addresses.</summary>
sealed class KitLooks : IBundleAuthor
{
    /// <summary>
    /// The key is what the kit asks for, the picture is the name given to Art.Sprite. Keys may
    /// share a picture: booster_hammer, booster_add_hole and tl_hole all show the hammer. To change
    /// a look, change the picture; a changed key is no longer found under its old name.
    /// </summary>
    static readonly (string Key, string Picture)[] s_pictures =
    [
        ("Gold_001", "coin"),
        ("Gold_002", "coin-pile"),
        ("Gold_003", "coin-heap"),
        ("Gold_004", "coin-bag"),
        ("Gold_005", "chest-blue-open"),
        ("Gold_006", "chest-gold-open"),
        ("Gold_gift", "gift"),
        ("coin-new", "coin"),
        ("coins", "coin"),
        ("bank", "piggy-bank"),
        ("booster_hammer", "hammer"),
        ("booster_add_hole", "hammer"),
        ("tl_hole", "hammer"),
        ("booster_broom", "broom"),
        ("booster_clean", "broom"),
        ("booster_refresh", "shuffle"),
        ("booster_limited_hole", "timed-hole"),
        ("booster_limited_box", "timed-box"),
        ("pass", "pass"),
        ("no_ads", "no-ads"),
        ("open_boxes", "extra-box"),
        ("rv", "sign-video"),
        ("offer-gold", "offer-gold"),
        ("offer-purple", "offer-purple"),
        ("chest-gold", "chest-gold"),
        ("chest-gold-open", "chest-gold-open"),
        ("chest-gold-front", "chest-gold-front"),
    ];

    public void Pack(Package package)
    {
        var bundle = package.Bundle("QuorvinVireo");
        bundle.Add("VireoSpritesData", new VireoSpritesData
        {
            _sprites = [.. s_pictures.Select(entry => new VireoSprite(entry.Key, Art.Sprite(entry.Picture)))],
        }, "QuorvinVireo/VireoSpritesData");
        // The list keeps the order of Avatars.Faces. Ids become text by the invariant culture, so
        // they read the same whatever language the device is set to.
        bundle.Add("QvoAvatars", new AvatarListProvider
        {
            _orderedIds = [.. Avatars.Faces.Select(face => new SpriteWithId(face.Id.ToString(CultureInfo.InvariantCulture), Art.Sprite(Avatars.PictureOf(face))))],
        }, AvatarListProvider.USER_PATH);
        // The kit brings no pictures of its own.
        bundle.Add("BuiltinQvoAvatars", new AvatarListProvider(), AvatarListProvider.BUILTIN_PATH);
        // Coins fly as single ones, however they are heaped up in the shop.
        bundle.Add("QvoOverrides", new QvoOverrides { _offferRewardCustomParticles = true, _passRewardCustomParticles = true }, "QuorvinVireo/QvoOverrides");
        bundle.Add("Settings", new QvoSettings { useBuiltInCollectAnimation = true }, "QuorvinVireo/Settings");
    }
}
