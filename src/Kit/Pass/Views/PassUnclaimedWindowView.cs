using System.Collections;

namespace Kit;

/// <summary>Gives out what a season still owes. However the player leaves it, they take everything along, out of a chest.</summary>
public class PassUnclaimedWindowView : BaseEventWindowView
{
    [Authored] internal Button _ctaButton = null!;

    /// <summary>Comes when the window has gone.</summary>
    [Authored] internal Template? _chestPopup;

    IReadOnlyList<RewardModel> _claimed = [];
    bool _hasPrevious;

    protected PassFeatureModel? Season => Pass.Current.GetPassById(Unclaimed.PassID);

    PassUnclaimedModel Unclaimed => (PassUnclaimedModel)Model!;

    public override void Init(BaseEventModel model)
    {
        base.Init(model);
        _ctaButton.Clicked.Add(Hide);
    }

    protected override void OnShow()
    {
        base.OnShow();
        QuorvinVireo.Api.Broadcaster.Broadcast(new PassPromotionViewedEvent("app_opened", "lobby", "season_pass_unclaimed_rewards"));
    }

    protected override void OnHide()
    {
        _hasPrevious = PassUnclaimedRewardsSnapshot.HasPreviousSeasonRewards;
        _claimed = Claim();
    }

    protected override IEnumerator HideAnimationCoroutine()
    {
        yield return Present(_claimed);
        // What this window was in the way of may come now.
        if (_hasPrevious)
            Unclaimed.RefireTrigger();
    }

    protected virtual IReadOnlyList<RewardModel> Claim() =>
        _hasPrevious ? PassUnclaimedRewardsSnapshot.ClaimPreviousSeason() : Season?.Milestones.TryClaimAll() ?? [];

    /// <summary>Shows what was claimed, until the player has seen it.</summary>
    protected virtual async Task Present(IReadOnlyList<RewardModel> rewards)
    {
        if (rewards.Count == 0 || _chestPopup == null)
            return;
        var popup = _chestPopup.Copy(Transform.Parent);
        popup.SetActive(true);
        var isOpened = false;
        var chest = popup.GetInChildren<QvoChestAnimation>()!;
        chest.ChestOpenedEvent += () => isOpened = true;
        chest.SetUp(CallToActionList.Of(rewards), new());
        chest.ShowChest();
        await Frames.Until(() => isOpened || popup.IsMissing(), Life);
        popup.Destroy();
    }
}
