using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Newtonsoft.Json;
using Runtime;

namespace Kit;

/// <summary>A reward that can be given. How its type is paid out was registered by the game.</summary>
public sealed class RewardModel
{
    public RewardModel(ConfigReward config) => Config = config;

    [JsonConstructor]
    public RewardModel(string rewardType, string spriteKey, string[] arguments)
        : this(new ConfigReward { RewardType = rewardType, IconId = spriteKey, Arguments = arguments })
    {
    }

    public RewardModel(string rewardType, string spriteKey, int amount)
        : this(rewardType, spriteKey, [amount.ToString(CultureInfo.InvariantCulture)])
    {
    }

    /// <summary>All rewards of a setting.</summary>
    internal static RewardModel[] Of(IEnumerable<ConfigReward>? rewards) => [.. (rewards ?? []).Select(static reward => new RewardModel(reward))];

    /// <summary>Those that can be given. To be asked each time: features may say long after the start how theirs are given.</summary>
    internal static IReadOnlyList<RewardModel> Sound(RewardModel[] rewards) => Array.FindAll(rewards, static reward => reward.CanBeGiven);

    /// <summary>Those that the player has earned. What the game doesn't know yet waits for it.</summary>
    internal static IReadOnlyList<RewardModel> Owed(RewardModel[] rewards) => Array.FindAll(rewards, static reward => reward.CanBeGiven || !reward.TryGetRewardAction(out _));

    public event Action? OnGranted;

    [JsonIgnore] public ConfigReward Config { get; }

    /// <summary>The game knows how to give it, and there is something of it. What isn't so is never sold.</summary>
    [JsonIgnore] public bool CanBeGiven
    {
        get
        {
            try
            {
                return TryGetRewardAction(out var action) && action.IsWorthGiving(Arguments);
            }
            catch (Exception exception)
            {
                VireoLogger.LogException(exception, $"Nobody can tell how much of '{RewardType}' there is", TeamType.RemoteConfigTeam);
                return false;
            }
        }
    }

    /// <summary>An amount in it is written as the game's own are.</summary>
    [JsonIgnore] public string Title => int.TryParse(Config.TitleId, NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out var amount)
        ? GameUtil.Grouped(amount)
        : Config.TitleId;

    /// <summary>What stands below its picture: its title, the tier of a season, or how much of it there is.</summary>
    [JsonIgnore] public string DisplayTitle => Title is { Length: > 0 } title ? title
        : PassRewardAction.TierOf(Config) is { } tier ? PassTierModel.TitleOf(tier)
        : GetIntegerValue().GetFormatted();
    [JsonIgnore] public string Description => Config.DescriptionId;
    public string RewardType => Config.RewardType;
    public string SpriteKey => Config.IconId;
    public string[] Arguments => Config.Arguments;

    /// <summary>What can't be given now comes later. A failure is logged, and nothing else is lost by it.</summary>
    public void Grant()
    {
        try
        {
            if (WaitingRewards.GiveOrKeep(RewardType, Arguments))
                OnGranted?.Invoke();
        }
        catch (Exception exception)
        {
            VireoLogger.LogException(exception, $"Failed to Grant() the reward of type '{RewardType}'", TeamType.GameDeveloper);
        }
    }

    /// <summary>0 when nobody knows.</summary>
    public int GetIntegerValue()
    {
        try
        {
            if (TryGetRewardAction(out var action))
                return action.GetValue(Arguments);
            throw new KeyNotFoundException($"There is no reward action for '{RewardType}'.");
        }
        catch (Exception exception)
        {
            VireoLogger.LogException(exception, $"Failed to GetValue() for reward action of type '{RewardType}'", TeamType.GameDeveloper);
            return 0;
        }
    }

    public bool TryGetSprite([NotNullWhen(true)] out Sprite? sprite, out float scale) =>
        QuorvinVireo.Api.TryGetSprite(SpriteKey, out scale, out sprite);

    public bool TryGetTextColor(out Color color) => QuorvinVireo.Api.TryGetTextColor(SpriteKey, out color);

    public bool TryGetAnalyticalKey(out string key)
    {
        var isKnown = TryGetRewardAction(out var action);
        key = action?.AnalyticalPropertyKey ?? "";
        return isKnown;
    }

    public bool TryGetRewardAction([NotNullWhen(true)] out IRewardAction? action) =>
        QuorvinVireo.Api.TryGetRewardAction(RewardType, out action);
}
