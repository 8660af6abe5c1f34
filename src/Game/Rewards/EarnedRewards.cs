using System.Globalization;
using Kit;
using Runtime;

namespace Game;

/// <summary>
/// Gives the player rewards by their keys: at once, or when a window shows them. Those that wait outlive the program, and
/// each is given once.
/// </summary>
public sealed class EarnedRewards(IRewardRegistry registry)
{
    /// <summary>Gives what the game can give of them; false, and nothing is marked, when it can give none.</summary>
    /// <param name="feature">Whose rewards they are, for the log.</param>
    /// <param name="mark">Marks them as given, in the same stored step.</param>
    public static bool TryGive(string feature, IReadOnlyList<RewardModel> rewards, Action? mark = null) =>
        TryGiveWith(feature, [.. rewards.Select(static reward => (reward.Key, new[] { reward.Amount.ToString(CultureInfo.InvariantCulture) }))], mark);

    /// <param name="rewards">Their keys, and all that each needs to know.</param>
    /// <inheritdoc cref="TryGive(string, IReadOnlyList{RewardModel}, Action)"/>
    public static bool TryGiveWith(string feature, IReadOnlyList<(string Key, string[] Arguments)> rewards, Action? mark = null)
    {
        var gifts = rewards.Where(reward => CanGive(feature, reward.Key, reward.Arguments)).ToArray();
        if (gifts.Length == 0 && rewards.Count > 0)
            return false;
        Preferences.Current.Together(() =>
        {
            foreach (var gift in gifts)
                WaitingRewards.GiveOrKeep(gift.Key, gift.Arguments);
            mark?.Invoke();
        });
        return true;
    }

    /// <summary>Whether the game can give this. What it can't is logged.</summary>
    /// <param name="arguments">All that the reward needs to know.</param>
    /// <inheritdoc cref="TryGive(string, IReadOnlyList{RewardModel}, Action)"/>
    public static bool CanGive(string feature, string key, string[] arguments)
    {
        if (!QuorvinVireo.Api.TryGetRewardAction(key, out var action))
            Log.Error($"[{feature}] Failed to find reward action for type. Type = {key}");
        else if (!action.IsWorthGiving(arguments))
            Log.Error($"[{feature}] {string.Join(", ", arguments)} of '{key}' is no reward.");
        else
            return true;
        return false;
    }

    /// <summary>Keeps rewards for the window that will show them. To be called in one stored step with what earned them.</summary>
    /// <returns>The id by which they are handed out.</returns>
    public string Keep(string feature, IReadOnlyList<RewardModel> rewards, params string[] flags)
    {
        var id = Guid.NewGuid().ToString("N");
        registry.Register(id, new(feature, rewards, flags));
        return id;
    }

    /// <summary>What a feature has kept and not handed out: a crash or a closed window may have come between.</summary>
    public IReadOnlyList<string> WaitingOf(string feature) => registry.GetIdsOf(feature);

    /// <summary>What was kept under this id; null once it has been handed out.</summary>
    public RewardRegistryEntry? Get(string id) => registry.Get(id);

    /// <summary>Gives what was kept under this id. Asked again, it gives nothing and is content.</summary>
    public bool HandOut(string id) =>
        registry.Get(id) is not { } entry || TryGive(entry.Theme, entry.Rewards, () => registry.Unregister(id));
}
