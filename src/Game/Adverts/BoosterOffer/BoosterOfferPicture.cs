/*
 * Hands the booster type of a badge's collect model to the icon changer in Follow; Leave has
 * nothing to undo.
 */
namespace Game;

/// <summary>Shows which booster an offer brings.</summary>
public sealed class BoosterOfferPicture : BadgeComponentView<BadgeCollectComponentModel>
{
    [Authored] internal PropIconChanger _picture = null!;

    protected override void Follow(BadgeCollectComponentModel model) => _picture.ChangeIcon(model.PropType);

    protected override void Leave(BadgeCollectComponentModel model) { }
}
