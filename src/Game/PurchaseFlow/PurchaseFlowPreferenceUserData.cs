namespace Game;

/// <param name="AvailableRewardsForFlowChoice">Whether the reward for choosing a way is still to be paid.</param>
sealed record PurchaseFlowPreferenceUserData(EPurchaseFlowType FlowType, IReadOnlyDictionary<EPurchaseFlowType, bool> AvailableRewardsForFlowChoice);
