/*
 * Packs the info popup of the theme "decoration-garden" in three steps, the second with the
 * event's token as its picture.
 */
namespace Content;

/// <summary>The popups of the decoration event.</summary>
sealed class DecorationPopups : IBundleAuthor
{
    public void Pack(Package package) => package.AddInfoPopup("decoration-garden", "How it works",
        ("box-1", "Fill boxes in the levels and find tokens."),
        ("", "Bring the tokens here and choose what to build."),
        ("gift", "Finish a place, and a reward is yours!"));
}
