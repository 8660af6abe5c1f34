/*
 * Draws the bonus in two ways, chosen by the model's ForceCoinsBank. A repeatable bonus offers a
 * claim button and a bar towards the next claim; a bank has no button here and shows its saved
 * coins against its size. The base class calls Show at each change, and Show derives everything
 * from the model anew, so the view keeps no state of its own. A click leads to the purchase while
 * locked, and otherwise claims if something is claimable.
 */
namespace Kit;

/// <summary>A bonus that can be claimed again and again, or a bank that saves up coins until the season is over.</summary>
public sealed class PassBonusMilestoneView : BasePassBonusMilestoneView
{
    /// <summary>
    /// Stands for a bank without a maximum; BankSize returns it, and Show then leaves the total out
    /// of the bar's text.
    /// </summary>
    const int NoLimit = 99_999_999;

    [Authored] internal SceneObject _claimButtonObject = null!;
    [Authored] internal SceneObject _shineObject = null!;
    [Authored] internal SceneObject _claimCountObject = null!;
    [Authored] internal Text[] _claimCountTexts = [];
    [Authored] internal SceneObject _barObject = null!;
    [Authored] internal Image _barFill = null!;
    [Authored] internal Text[] _barTexts = [];

    /// <summary>Those of the bar's texts that lie on the fill of a bank. They take the place of the others when it has come this far.</summary>
    [Authored] internal Text[] _coinsBarFillTexts = [];
    [Authored] internal float _coinsBarFillPercent = 0.75f;

    /// <summary>What flies when it's claimed.</summary>
    [Authored] internal PassRewardView _rewardView = null!;

    /// <summary>Filled with the tier that is missing; for a bank with the coins of a claim and its keys.</summary>
    [Authored] internal string _lockedText = "";
    [Authored] internal string _unlockedNotReachedText = "";
    [Authored] internal string _unlockedReachedNoPointsText = "";
    [Authored] internal string _unlockedReachedClaimableText = "";
    [Authored] internal string _claimedText = "";
    [Authored] internal string _bankText = "";
    [Authored] internal string _fullBankText = "";
    [Authored] internal string _unlockAfterFreeTier = "FREE";
    [Authored] internal string _unlockAfterPremiumTier = "THE PREMIUM PASS";
    [Authored] internal string _unlockAfterPlusTier = "THE PREMIUM PLUS PASS";
    [Authored] internal string _unlockAfterFallback = "THE BATTLE PASS";

    protected override void Show(EPassBonusMilestonState state)
    {
        var isBank = Model.ForceCoinsBank;
        var isClaimable = state == EPassBonusMilestonState.UnlockedAndReachedEndlessClaimable;
        var isLocked = state == EPassBonusMilestonState.Locked;
        _descriptionTexts.Write(isBank ? DescribeBank(state) : Format(TextOf(state), NameOf(Model.UnlocksAfter)));
        _shineObject.SetActive(isClaimable);
        _claimButtonObject.SetActive(!isBank && (isLocked || isClaimable));
        // A single claim needs no count, so "x2" is the lowest that appears.
        _claimCountObject.SetActive(isClaimable && !isBank && Model.PossibleClaimCount > 1);
        _claimCountTexts.Write(Format("x{0}", Model.PossibleClaimCount));
        // Hidden in the other states, though its fill and texts are still written below.
        _barObject.SetActive(state == EPassBonusMilestonState.UnlockedAndReachedEndlessNoPoints);
        // With 50 coins a claim, 3 claims reached and at most 10, a bank shows 150 of 500 and is
        // filled to 0.3.
        var (amount, all) = isBank ? (Model.ReachedClaimCount * Model.ClaimRewardCoins, BankSize) : (Model.EndlessLeftValue, Model.EndlessRightValue);
        // The lower bound of 1 keeps a total of zero from dividing.
        _barFill.FillAmount = amount / (float)Math.Max(1, all);
        _barTexts.Write(all == NoLimit ? Format("{0:N0}", amount) : Format("{0:N0}/{1:N0}", amount, all));
        // Outside a bank the condition is false, whatever the fill.
        _barTexts.Choose(_coinsBarFillTexts, isBank && _barFill.FillAmount >= _coinsBarFillPercent);
        // Only the first reward is shown; without rewards the view keeps what it had.
        if (Model.Rewards is [var first, ..])
            _rewardView.Init(first, enableShine: false);
    }

    protected override void OnClaimClick()
    {
        // The lock is checked before the kind of bonus, so a locked bank leads to the purchase
        // too.
        if (Model.State == EPassBonusMilestonState.Locked)
        {
            Window.OpenPurchaseView();
        }
        else if (Model is { ForceCoinsBank: false, PossibleClaimCount: > 0 })
        {
            Model.TryClaim();
            _rewardView.CreateCollectEffect().Forget();
        }
    }

    /// <summary>
    /// A maximum of zero or less means no limit.
    /// </summary>
    int BankSize => Model.MaxClaimCount < 1 ? NoLimit : Model.MaxClaimCount * Model.ClaimRewardCoins;

    string DescribeBank(EPassBonusMilestonState state)
    {
        // A bank without a limit is never full. The full text takes precedence over the locked
        // one.
        var isFull = Model.MaxClaimCount > 0 && Model.ReachedClaimCount >= Model.MaxClaimCount;
        var text = isFull ? _fullBankText : state == EPassBonusMilestonState.Locked ? _lockedText : _bankText;
        // The first value is the missing tier's name while locked and the coins of one claim
        // otherwise; the second is the same in both cases.
        return Format(text, state == EPassBonusMilestonState.Locked ? NameOf(Model.UnlocksAfter) : Model.ClaimRewardCoins, Model.PassModel.BonusMilestoneDeltaPoint);
    }

    /// <summary>
    /// Only for a bonus that isn't a bank. States without a text of their own, such as the one with
    /// the bar, share the last.
    /// </summary>
    string TextOf(EPassBonusMilestonState state) => state switch
    {
        EPassBonusMilestonState.Locked => _lockedText,
        EPassBonusMilestonState.UnlockedAndNotReached => _unlockedNotReachedText,
        EPassBonusMilestonState.Claimed => _claimedText,
        EPassBonusMilestonState.UnlockedAndReachedEndlessClaimable => _unlockedReachedClaimableText,
        _ => _unlockedReachedNoPointsText,
    };

    string NameOf(EPassBonusMilestoneUnlockedAfter tier) => tier switch
    {
        EPassBonusMilestoneUnlockedAfter.Free => _unlockAfterFreeTier,
        EPassBonusMilestoneUnlockedAfter.Premium => _unlockAfterPremiumTier,
        EPassBonusMilestoneUnlockedAfter.PremiumPlus => _unlockAfterPlusTier,
        _ => _unlockAfterFallback,
    };
}
