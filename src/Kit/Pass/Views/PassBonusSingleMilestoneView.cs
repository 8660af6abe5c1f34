/*
 * Turns claim counts into coins and shows them as progress towards the maximum, without claiming
 * anything. Show runs at each change that the base class follows. A click opens the purchase while
 * the bonus is locked, shakes the milestone counter while milestones are missing, and does nothing
 * afterwards.
 */
namespace Kit;

/// <summary>A bonus of coins that the game pays out itself, so that it only counts here.</summary>
public sealed class PassBonusSingleMilestoneView : BasePassBonusMilestoneView
{
    [Authored] internal SceneObject _purchaseButtonHolder = null!;
    [Authored] internal ProgressBarWithText _progressBar = null!;

    /// <summary>Filled with the coins of a claim, and its keys.</summary>
    [Authored] internal string _lockedText = "";
    [Authored] internal string _unlockedNotReachedText = "";
    [Authored] internal string _reachedInProgressText = "";
    [Authored] internal string _bankCompletedText = "";

    protected override void Show(EPassBonusMilestonState state)
    {
        // Without rewards this is 0, which makes the total 0 as well and so hides the bar.
        var coins = Model.Rewards is [var first, ..] ? first.GetIntegerValue() : 0;
        // With 20 coins a claim, 4 claims of at most 10 give 80 of 200.
        var (now, all) = (Model.PossibleClaimCount * coins, Model.MaxClaimCount * coins);
        var isFull = all > 0 && now >= all;
        _purchaseButtonHolder.SetActive(state == EPassBonusMilestonState.Locked);
        // Compares by the enum's order, so moving its members changes when the bar shows.
        _progressBar.Object.SetActive(all > 0 && !isFull && state > EPassBonusMilestonState.UnlockedAndNotReached);
        if (all > 0)
            _progressBar.SetProgress(now, now, all, speed: 0f).Forget();
        _descriptionTexts.Write(Format(isFull ? _bankCompletedText : TextOf(state), coins, Model.PassModel.BonusMilestoneDeltaPoint));
    }

    protected override void OnClaimClick()
    {
        if (Model.State == EPassBonusMilestonState.Locked)
            Window.OpenPurchaseView();
        else if (Model.State == EPassBonusMilestonState.UnlockedAndNotReached)
            _milestoneCounterObject.Transform.ShakeRotation(new(0, 0, 8), 0.4f).Unscaled();
    }

    /// <summary>
    /// Show asks for this only while the bonus isn't full.
    /// </summary>
    string TextOf(EPassBonusMilestonState state) => state switch
    {
        EPassBonusMilestonState.Locked => _lockedText,
        EPassBonusMilestonState.UnlockedAndNotReached => _unlockedNotReachedText,
        _ => _reachedInProgressText,
    };
}
