/*
 * Packs sprites from Art into bundles under fixed lookup names, so that one picture can serve
 * several names. Pack walks two tables: s_byName fills the Customer bundle by plain name,
 * s_byAddress fills CoreGameplay by short name and full address. Two single sprites for other
 * bundles follow.
 */
namespace Content;

/// <summary>The pictures of rewards and boosters under the names by which the game's rules ask for them.</summary>
sealed class RewardPictures : IBundleAuthor
{
    static readonly (string Name, string Picture)[] s_byName =
    [
        ("gold_001", "coin"),
        ("gold_002", "coin-pile"),
        ("gold_003", "coin-heap"),
        ("gold_004", "coin-bag"),
        ("gold_005", "chest-blue-open"),
        ("gold_006", "chest-gold-open"),
        ("img_remove_block", "hammer"),
        ("img_clean_screws", "broom"),
        ("img_shuffle", "shuffle"),
        ("img_roll_ad", "extra-hole"),
        ("img_roll_revive", "heart"),
        ("img_limited_box", "timed-box"),
        ("img_limited_hole", "timed-hole"),
        ("img_box_01", "chest-blue"),
        ("img_box_02", "chest-wood"),
        ("img_box_04", "chest-gold"),
        ("img_box_05", "gift"),
    ];

    /// <summary>
    /// Each address needs a slash, because Pack takes the part behind it as the name.
    /// </summary>
    static readonly (string Address, string Picture)[] s_byAddress =
    [
        ("CoreGameplay/gold_icon", "coin"),
        ("CoreGameplay/bank", "piggy-bank"),
        ("CoreGameplay/hammer_icon", "hammer"),
        ("CoreGameplay/broom_icon", "broom"),
        ("CoreGameplay/refresh_icon", "shuffle"),
        ("CoreGameplay/limited_hole_icon", "timed-hole"),
        ("CoreGameplay/limited_box_icon", "timed-box"),
        ("CoreGameplay/no_ads_icon", "no-ads"),
        ("CoreGameplay/open_boxes_icon", "extra-box"),
        ("CoreGameplay/collections_icon", "collections"),
        ("CoreGameplay/membership_icon", "crown"),
    ];

    public void Pack(Package package)
    {
        foreach (var (name, picture) in s_byName)
            package.Bundle("Customer").Add(name, Art.Sprite(picture));
        // "CoreGameplay/gold_icon" is split into two parts and added as "gold_icon", with the
        // whole address beside it. An address without a slash would throw here, as there would be
        // no second part.
        foreach (var (address, picture) in s_byAddress)
            package.Bundle("CoreGameplay").Add(address.Split('/')[1], Art.Sprite(picture), address);
        package.Bundle("Common").Add("alpha", Art.Sprite("alpha"));
        // Shown wherever a picture is missing.
        package.Bundle("res_uicommon").Add("btn_com_1009", Art.Sprite("sign-question"));
    }
}
