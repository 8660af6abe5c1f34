/*
 * Puts a reward's picture and text into two authored children, both of which must be set before
 * Setup runs.
 */
namespace Kit;

/// <summary>A reward in a tooltip.</summary>
public sealed class TooltipReward : Component
{
    [Authored] internal Image? _rewardIcon;
    [Authored] internal Text? _rewardAmount;

    public void Setup(Sprite? icon, string text) => (_rewardIcon!.Sprite, _rewardAmount!.Value) = (icon, text);
}
