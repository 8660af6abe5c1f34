using System.Diagnostics.CodeAnalysis;

namespace Kit;

public sealed partial class QuorvinVireo
{
    readonly Dictionary<string, IRewardAction> _rewardActions = [];

    internal void SetRewardType(string typeId, IRewardAction rewardAction)
    {
        if (!string.IsNullOrEmpty(typeId))
            _rewardActions[typeId] = rewardAction;
    }

    internal bool TryGetRewardAction(string? typeId, [NotNullWhen(true)] out IRewardAction? rewardAction)
    {
        rewardAction = null;
        return !string.IsNullOrEmpty(typeId) && _rewardActions.TryGetValue(typeId, out rewardAction);
    }
}
