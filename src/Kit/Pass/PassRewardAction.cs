using System.Globalization;

namespace Kit;

/// <summary>Gives the player a tier of the running season, from whatever feature. The argument says which: 0, 1, or another for all.</summary>
public sealed class PassRewardAction : IRewardAction
{
    public const string Type = "pass";

    public string AnalyticalPropertyKey => Type;

    public bool IsOwned() => false;

    public bool IsMultipliable() => false;

    public int GetValue(string[] arguments) =>
        arguments is [var first, ..] && int.TryParse(first, CultureInfo.InvariantCulture, out var value) ? value : 0;

    public bool IsWorthGiving(string[] arguments) => arguments.Length > 0;

    public bool Grant(string[] arguments, int multiplier)
    {
        if (Pass.Current.FirstActivePass is not { } season)
            return Refuse("no active pass season");
        if (!season.IsEnabled)
            return Refuse("pass is not enabled");
        if (!season.IsActive)
            return Refuse("pass season is not active");
        if (arguments is not [var argument, ..])
            return Refuse("arguments is null or empty");
        if (season.GetTier(TierOf(argument)) is not { } tier)
            return Refuse($"the season has no {TierOf(argument)}");
        tier.SetAsPurchased();
        return true;
    }

    /// <summary>What the player calls the tier that a reward of this value gives.</summary>
    public static string TitleOf(int value) => PassTierModel.TitleOf(TierOf(value.ToString(CultureInfo.InvariantCulture)));

    /// <summary>A row of the season as a reward; none for the one that buys all.</summary>
    internal static RewardModel? RewardOf(EPassTier tier) => tier switch
    {
        EPassTier.Premium => new(Type, "", 0),
        EPassTier.PremiumPlus => new(Type, "", 1),
        _ => null,
    };

    /// <summary>None for a reward of another type.</summary>
    internal static EPassTier? TierOf(ConfigReward reward) => reward is { RewardType: Type, Arguments: [var tier, ..] } ? TierOf(tier) : null;

    static EPassTier TierOf(string argument) => argument switch
    {
        "0" => EPassTier.Premium,
        "1" => EPassTier.PremiumPlus,
        _ => EPassTier.BuyAll,
    };

    static bool Refuse(string reason)
    {
        VireoLogger.LogError($"PassRewardAction: {reason}, cannot grant pass reward", TeamType.GameDeveloper);
        return false;
    }
}
