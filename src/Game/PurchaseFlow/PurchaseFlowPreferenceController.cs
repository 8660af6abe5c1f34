/*
 * Keeps the player's way to pay and the flags for unpaid rewards in one stored record. The
 * constructor reads the feature switch and, only if it is on, the remote rewards. SetFlow stores
 * the choice alone; AwardRewardForFlow is a separate call that offers the rewards when the flag is
 * set and they are known, with a callback that clears the flag.
 */
using Runtime;
using Services;

namespace Game;

public sealed class PurchaseFlowPreferenceController : IPurchaseFlowPreferenceController
{
    const string SAVE_KEY = "prefered_purchase_flow";
    const string REMOTE_CONFIG_REWARD_KEY = "directPurchaseRewards";
    const string REMOTE_CONFIG_FF_KEY = "PurchasePreference_FF";

    /// <summary>
    /// The default has a flag for ThirdParty alone, so HasRewardForFlow is false for None and
    /// Native.
    /// </summary>
    readonly StoredRecord<PurchaseFlowPreferenceUserData> _stored = new(SAVE_KEY, static () => new(EPurchaseFlowType.None, NewRewards()));
    readonly IReadOnlyList<RewardModel>? _directPurchaseRewards;

    public PurchaseFlowPreferenceController()
    {
        IsEnabled = Publisher.Config.GetConfigValue(REMOTE_CONFIG_FF_KEY, true);
        if (!IsEnabled)
            return;
        _directPurchaseRewards = RemoteRecord.Read(REMOTE_CONFIG_REWARD_KEY, new RewardModelPurchasePreference(null)).Rewards;
        if (_directPurchaseRewards == null)
            Log.Warn("[PurchaseFlowPreferenceController] Failed to fetch remote config for direct purchase");
    }

    public bool IsEnabled { get; }
    public string PopupAddress => "CoreGameplay/purchase_method";
    public EPurchaseFlowType PreferedFlow => Data.FlowType;

    PurchaseFlowPreferenceUserData Data => _stored.Value;

    public IReadOnlyList<RewardModel>? GetRewardsForFlow(EPurchaseFlowType flow) =>
        flow == EPurchaseFlowType.ThirdParty ? _directPurchaseRewards : [];

    public bool HasRewardForFlow(EPurchaseFlowType flow) => Data.AvailableRewardsForFlowChoice.GetValueOrDefault(flow);

    /// <summary>
    /// Only the flow changes; the reward flags stay, so ClearFlow doesn't make a paid reward due
    /// again.
    /// </summary>
    public void SetFlow(EPurchaseFlowType flow) => _stored.Value = Data with { FlowType = flow };

    public void ClearFlow() => SetFlow(EPurchaseFlowType.None);

    public void AwardRewardForFlow(EPurchaseFlowType flow)
    {
        // With the feature off the rewards stay null and nothing is paid, even while the flag is
        // still true.
        if (HasRewardForFlow(flow) && GetRewardsForFlow(flow) is { } rewards)
            EarnedRewards.TryGive(nameof(PurchaseFlowPreferenceController), rewards, () =>
                _stored.Value = Data with { AvailableRewardsForFlowChoice = new Dictionary<EPurchaseFlowType, bool>(Data.AvailableRewardsForFlowChoice) { [flow] = false } });
    }

    static Dictionary<EPurchaseFlowType, bool> NewRewards() => new() { [EPurchaseFlowType.ThirdParty] = true };
}
