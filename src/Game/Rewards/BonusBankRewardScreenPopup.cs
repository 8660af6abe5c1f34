using Kit;
using Runtime;

namespace Game;

/// <summary>The coins that the season pass has saved up: the player opens the chest, and takes them.</summary>
public sealed class BonusBankRewardScreenPopup : PopupView
{
    [Authored] internal Button? _open;
    [Authored] internal Button? _claim;
    [Authored] internal Text? _coinsCollected;
    [Authored] internal Animator? _rewardAnimator;
    [Authored] internal string _openTrigger = "";
    [Authored] internal string _claimTrigger = "";
    [Authored] internal float _claimDuration = 1f;

    bool _isClaimed;

    public override string PopupName => "bonus_bank_reward_popup";

    public override void Show(PopupData popupData)
    {
        base.Show(popupData);
        _isClaimed = false;
        if (popupData is not BonusBankRewardScreenPopupData data)
            return;
        _coinsCollected!.Value = GameUtil.Grouped(data.CoinsEarned);
        Broadcaster.Instance?.Broadcast(new PassPromotionViewedEvent("autospawn", data.Source, "season_pass_bonus_bank_rewards"));
    }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        _open!.Clicked.Add(() => _popupAnimator?.SetTrigger(_openTrigger));
        _claim!.Clicked.Add(() => Claim().Forget());
    }

    // Closing pays the coins out, so it happens once, and goes on while game time stands still.
    async Task Claim()
    {
        if (_isClaimed)
            return;
        _isClaimed = true;
        _popupAnimator?.SetTrigger(_claimTrigger);
        _rewardAnimator?.SetTrigger(_claimTrigger);
        await Frames.RealSeconds(_claimDuration);
        OnCloseButtonPressed();
    }
}
