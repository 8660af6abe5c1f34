namespace Game;

/// <summary>The way to the pinatas of a cycle: a bar that fills, and over it a box with rewards for each of them.</summary>
public sealed class ChaseMilestones : Component
{
    [Authored] internal Slider _sdr_collect = null!;

    /// <summary>The share of the bar that lies under the picture at its beginning.</summary>
    [Authored] internal float _sdr_origin = 0.09f;

    /// <summary>As wide as the way of the boxes.</summary>
    [Authored] internal RectTransform _box_range = null!;

    /// <summary>A longer cycle gets copies of the last one.</summary>
    [Authored] internal List<RewardBox> _reward_boxes = [];

    ChaseManager _chaseManager = null!;

    public void Construct(ChaseManager chaseManager) => _chaseManager = chaseManager;

    /// <summary>The first pinata that needs more than this, and how much more; -1 and 0 when there is none.</summary>
    public static (int Index, int Left) FindNext(ChaseCycleConfig cycle, int currency)
    {
        for (var i = 0; i < cycle.milestones.Count; i++)
            if (cycle.milestones[i].TotalCurrencyNeededForReward > currency)
                return (i, cycle.milestones[i].TotalCurrencyNeededForReward - currency);
        return (-1, 0);
    }

    /// <summary>Shows a cycle in which so much is collected.</summary>
    public void Refresh(ChaseCycleConfig cycle, int currency)
    {
        _sdr_collect.SetSilently(FixSliderProgress(currency, cycle.TotalCurrencyNeededForComplete));
        while (_reward_boxes.Count < cycle.milestones.Count)
            _reward_boxes.Add(_reward_boxes[^1].Object.Copy(_reward_boxes[^1].Transform.Parent).Get<RewardBox>()!);
        for (var i = 0; i < _reward_boxes.Count; i++)
        {
            _reward_boxes[i].Object.SetActive(i < cycle.milestones.Count);
            if (i < cycle.milestones.Count)
                RefreshMilestone(cycle, currency, _reward_boxes[i], cycle.milestones[i]);
        }
    }

    /// <summary>Lets the bar run up to what is collected by now.</summary>
    /// <param name="callback">Called when it's there, unless the window closes before.</param>
    public void Collect(ChaseCycleConfig cycle, int currency, float delay, float duration, Action callback) =>
        Motion.Value(_sdr_collect.Value, FixSliderProgress(currency, cycle.TotalCurrencyNeededForComplete), duration, _sdr_collect.SetSilently)
            .Eased(Ease.InOutQuad).Delay(delay).Unscaled().Bind(this).Then(() =>
            {
                Refresh(cycle, currency);
                callback();
            });

    internal float FixSliderProgress(int cur, int max) =>
        cur < 1 || max < 1 ? 0f : _sdr_origin + Math.Clamp((float)cur / max, 0f, 1f) * (1f - _sdr_origin);

    void RefreshMilestone(ChaseCycleConfig cycle, int currency, RewardBox box, MileStoneConfig milestone)
    {
        var place = (RectTransform)box.Transform;
        var share = FixSliderProgress(milestone.TotalCurrencyNeededForReward, cycle.TotalCurrencyNeededForComplete);
        place.AnchoredPosition = place.AnchoredPosition with { X = _box_range.Width * share };
        var state = _chaseManager.IsMilestoneRewarded(milestone.milestoneNumber) ? ERewardState.Claimed
            : currency >= milestone.TotalCurrencyNeededForReward ? ERewardState.Claimable
            : ERewardState.NotClaimable;
        // Pinatas are broken elsewhere.
        box.Refresh(-1, milestone.ConvertToRewardDatas(), () => state, static _ => { }, tip: true);
    }
}
