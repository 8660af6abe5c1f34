/*
 * Draws a milestone chest open or closed and hands its rewards to the shared tooltip controller on
 * a tap. Load supplies both the rewards and the controller; until then a tap does nothing.
 */
using System.Globalization;

namespace Game;

/// <summary>A chest on a progress bar. A tap shows what is in it.</summary>
public sealed class MilestoneChestView : Component
{
    [Authored] internal Transform? _closedRoot;
    [Authored] internal Transform? _openRoot;
    [Authored] internal Button? _button;
    [Authored] internal Text? _milestoneTargetTxt;
    /// <summary>
    /// In seconds, passed on with each tap; a negative value keeps the tooltip until another
    /// replaces it.
    /// </summary>
    [Authored] internal float _autoHideTime = 4f;

    /// <summary>The address of its tooltip's template.</summary>
    [Authored] internal string _tooltipStyle = "";

    [Authored] internal List<string> _tooltipText = [];
    [Authored] internal RectTransform? _tooltipRoot;

    IReadOnlyList<RewardModel> _rewardsCache = [];
    IChestTooltipController? _tooltipController;

    /// <summary>
    /// Can be called again to refresh the chest. Without a target the label keeps its text.
    /// </summary>
    public void Load(ERewardState state, IReadOnlyList<RewardModel> rewards, IChestTooltipController chestTooltipController, int? milestoneTarget = null)
    {
        (_rewardsCache, _tooltipController) = (rewards, chestTooltipController);
        if (_milestoneTargetTxt != null && milestoneTarget is { } target)
            _milestoneTargetTxt.Value = target.ToString(CultureInfo.InvariantCulture);
        // The two roots are opposites, so a Claimable chest still looks closed.
        _openRoot?.Object.SetActive(state == ERewardState.Claimed);
        _closedRoot?.Object.SetActive(state != ERewardState.Claimed);
    }

    protected override void OnFirstFrame() => _button?.Clicked.Add(ShowTooltip);

    void ShowTooltip() => _tooltipController?.Show(new()
    {
        Style = _tooltipStyle,
        TooltipRoot = _tooltipRoot!,
        Rewards = _rewardsCache,
        AdditionalParams = _tooltipText,
        AutoHideTime = _autoHideTime,
    });
}
