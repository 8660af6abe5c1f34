/*
 * Fills one way to pay and passes its flow on when the button is clicked. Init can be called
 * again: it replaces the callback, price and reward view, while the click listener is added in
 * OnFirstFrame and looks up the current callback at each click.
 */
namespace Game;

/// <summary>One way to pay: its price, and the reward for choosing it while there is one.</summary>
public sealed class PurchasePreferenceChoiceView : Component
{
    [Authored] internal EPurchaseFlowType _flow;
    [Authored] internal Button? _purchase;
    [Authored] internal Text? _priceText;

    /// <summary>Only there with a reward on it.</summary>
    [Authored] internal SceneObject? _sticker;
    [Authored] internal Transform? _rewardHolder;
    [Authored] internal string _rewardViewVariant = "";

    Action<EPurchaseFlowType>? _purchaseSelected;

    public void Init(Action<EPurchaseFlowType> purchaseSelected, string price, RewardViewFactory rewardViewFactory, IPurchaseFlowPreferenceController preferences)
    {
        _purchaseSelected = purchaseSelected;
        _priceText!.Value = price;
        // ToArray copies the children, as destroying them changes the list being walked. Without
        // this step a second Init would leave the old reward beside the new one.
        foreach (var old in _rewardHolder!.Children.ToArray())
            old.Object.DestroyNow();
        // The first reward alone is shown; a null or empty list hides the sticker, just as no
        // reward does.
        var reward = preferences.HasRewardForFlow(_flow) ? preferences.GetRewardsForFlow(_flow)?.FirstOrDefault() : null;
        _sticker!.SetActive(reward != null);
        if (reward != null)
            rewardViewFactory.Get(_rewardViewVariant, reward, RewardViewFactory.EPrefix.Plus, _rewardHolder).Forget();
    }

    protected override void OnFirstFrame() => _purchase!.Clicked.Add(() => _purchaseSelected?.Invoke(_flow));
}
