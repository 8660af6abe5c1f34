/*
 * Passes trigger names from the model straight to the badge's animator, from Follow until the base
 * class calls Leave when the part's life ends.
 */
namespace Game;

/// <summary>Lets a badge move as its feature wishes.</summary>
public sealed class BadgeAnimationTriggerComponent : BadgeComponentView<BadgeAnimationTriggerComponentModel>
{
    [Authored] internal Animator _animator = null!;

    protected override void Follow(BadgeAnimationTriggerComponentModel model) => model.TriggerSet += _animator.SetTrigger;
    protected override void Leave(BadgeAnimationTriggerComponentModel model) => model.TriggerSet -= _animator.SetTrigger;
}
