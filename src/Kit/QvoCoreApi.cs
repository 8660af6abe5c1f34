using System.Diagnostics.CodeAnalysis;

namespace Kit;

/// <summary>What the game calls: <c>QuorvinVireo.Api.SetRewardType(…)</c>.</summary>
public static class QvoCoreApi
{
    extension(QuorvinVireo sdk)
    {
        /// <summary>Says how a type of reward is paid out. A later action replaces the earlier one.</summary>
        public void SetRewardType(string typeId, IRewardAction rewardAction) => sdk.SetRewardType(typeId, rewardAction);

        public bool TryGetRewardAction(string? typeId, [NotNullWhen(true)] out IRewardAction? rewardAction) =>
            sdk.TryGetRewardAction(typeId, out rewardAction);
    }
}
