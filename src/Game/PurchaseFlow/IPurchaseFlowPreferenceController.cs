namespace Game;

/// <summary>Remembers how the player likes to pay. Choosing the provider outside the store earns a reward, once.</summary>
public interface IPurchaseFlowPreferenceController
{
    /// <summary>Whether the player has a choice at all.</summary>
    bool IsEnabled { get; }

    /// <summary>Of the popup in which the player chooses.</summary>
    string PopupAddress { get; }

    /// <summary>None: the player wants to be asked.</summary>
    EPurchaseFlowType PreferedFlow { get; }

    /// <summary>Null when there is no such setting.</summary>
    IReadOnlyList<RewardModel>? GetRewardsForFlow(EPurchaseFlowType flow);

    bool HasRewardForFlow(EPurchaseFlowType flow);

    /// <summary>Pays the reward out unless it was paid before.</summary>
    void AwardRewardForFlow(EPurchaseFlowType flow);

    void SetFlow(EPurchaseFlowType flow);
    void ClearFlow();
}
