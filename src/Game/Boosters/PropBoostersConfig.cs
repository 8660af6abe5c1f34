using Newtonsoft.Json;
using Runtime;

namespace Game;

/// <summary>What boosters cost where the studio sells them at other prices than the game's own.</summary>
sealed record PropBoostersConfig
{
    [JsonProperty("prop_booster_configs")] public IReadOnlyList<PropBoosterConfig?>? PropBoostersConfigs { get; init; }

    public static PropBoostersConfig Read() => RemoteRecord.Read("propBoosterConfig", new PropBoostersConfig());

    /// <summary>How many boosters are sold together, and the coins for them; null when the game's own price holds.</summary>
    public (int Amount, int Price)? Find(EPropType type)
    {
        if (PropTerms.Of(type)?.OfferName is not { } name || PropBoostersConfigs?.FirstOrDefault(offer => offer?.BoosterType == name) is not { } offer)
            return null;
        // It would take coins for nothing, or give them away.
        if (offer is { BundleAmount: > 0, PriceCoins: >= 0 })
            return (offer.BundleAmount, offer.PriceCoins);
        Log.Error($"The offer of {offer.BundleAmount} {name} for {offer.PriceCoins} coins makes no sense.");
        return null;
    }
}

sealed record PropBoosterConfig
{
    [JsonProperty("booster_type")] public string BoosterType { get; init; } = "";
    [JsonProperty("bundle_amount")] public int BundleAmount { get; init; }
    [JsonProperty("price_coins")] public int PriceCoins { get; init; }
}
