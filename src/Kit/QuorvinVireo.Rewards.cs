/*
 * Keeps two separate registers, reward actions by type and reward handlers by reward id, and pays
 * out claims. DefaultOnCallToAction passes each reward of a claim to WaitingRewards, and
 * SetRewardType tells WaitingRewards when a type has got its action. InvokeOnRewardGiven stands
 * apart from this and only informs the listeners of RewardGivenEvent.
 */
using System.Diagnostics.CodeAnalysis;

namespace Kit;

public sealed partial class QuorvinVireo
{
    readonly Dictionary<string, IRewardAction> _rewardActions = new() { ["test-cash"] = new TestReward() };
    readonly Dictionary<string, IRewardHandler> _rewardHandlers = [];

    /// <summary>Rewards were given; tells where in the world they are shown first.</summary>
    internal event Action<Vector3, IReadOnlyList<RewardGivenModel>>? RewardGivenEvent;

    /// <summary>Pays out a claim. The start-up sets the usual one.</summary>
    internal Action<CallToActionList, int>? OnCallToAction { get; set; }

    /// <summary>Where collected rewards fly to.</summary>
    internal Transform? CollectRewardHolder { get; set; }

    internal void SetRewardType(string typeId, IRewardAction rewardAction)
    {
        if (string.IsNullOrEmpty(typeId))
            return;
        // Stored before WaitingRewards is told, so that a lookup of this type already finds the
        // new action.
        _rewardActions[typeId] = rewardAction;
        WaitingRewards.TryAgainSoon(typeId);
    }

    internal bool TryGetRewardAction(string? typeId, [NotNullWhen(true)] out IRewardAction? rewardAction)
    {
        rewardAction = null;
        return !string.IsNullOrEmpty(typeId) && _rewardActions.TryGetValue(typeId, out rewardAction);
    }

    /// <summary>
    /// Takes the built-in "test-cash" away too, but leaves the reward handlers registered.
    /// </summary>
    internal void ClearAllRewardTypes() => _rewardActions.Clear();

    internal IEnumerable<string> GetRegisteredRewardTypeIds() => _rewardActions.Keys;

    /// <summary>
    /// A second handler for the same id replaces the first. The id must not be null, since the
    /// dictionary throws on it.
    /// </summary>
    internal void RegisterRewardHandler(string rewardId, IRewardHandler handler) => _rewardHandlers[rewardId] = handler;

    internal void UnregisterRewardHandler(string rewardId) => _rewardHandlers.Remove(rewardId);

    internal IRewardHandler? GetRewardHandler(string? rewardId)
    {
        if (string.IsNullOrEmpty(rewardId))
            VireoLogger.LogError("Reward id was null or empty!");
        else if (_rewardHandlers.TryGetValue(rewardId, out var handler))
            return handler;
        else
            VireoLogger.LogError($"Reward handler did not exist for reward id '{rewardId}'", TeamType.RemoteConfigTeamOrGameDeveloper);
        // Reached after either error above, so callers have to be ready for null.
        return null;
    }

    internal void InvokeOnRewardGiven(Vector3 startWorldPosition, IReadOnlyList<RewardGivenModel> rewards) =>
        App.Current.Journal.Tell(RewardGivenEvent, listener => listener(startWorldPosition, rewards));

    /// <summary>Gives every reward of a claim; one that fails keeps none of the others back.</summary>
    internal void DefaultOnCallToAction(CallToActionList ctaList, int multiplier)
    {
        foreach (var reward in (ctaList.Actions ?? []).Select(action => action.GetRewardData()))
        {
            // Caught for each reward separately: if the second of three throws in here, it is
            // logged with its type and the third is still handled.
            try
            {
                WaitingRewards.GiveOrKeep(reward.Type, QvoExtensions.ToArguments(reward.Parameters ?? []), multiplier);
            }
            catch (Exception exception)
            {
                VireoLogger.LogException(exception, $"Reward grant logic failed for reward with type '{reward.Type}'", TeamType.GameDeveloper);
            }
        }
    }
}
