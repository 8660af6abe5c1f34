using Newtonsoft.Json;

namespace Kit;

/// <summary>What was claimed of a milestone.</summary>
public sealed class PassMilestoneSave : ISave
{
    [JsonProperty("freeClaimed")] public bool FreeClaimed { get; set; }
    [JsonProperty("premiumClaimed")] public bool PremiumClaimed { get; set; }
    [JsonProperty("premiumPlusClaimed")] public bool PremiumPlusClaimed { get; set; }

    /// <summary>Seasons may call their milestones alike; older records don't say whose they are.</summary>
    [JsonProperty("seasonId")] public string? SeasonId { get; set; }

    public bool IsClaimed(EPassTier tier) => tier switch
    {
        EPassTier.Free => FreeClaimed,
        EPassTier.Premium => PremiumClaimed,
        EPassTier.PremiumPlus => PremiumPlusClaimed,
        _ => true,
    };

    public void SetClaimed(EPassTier tier)
    {
        FreeClaimed |= tier == EPassTier.Free;
        PremiumClaimed |= tier == EPassTier.Premium;
        PremiumPlusClaimed |= tier == EPassTier.PremiumPlus;
    }
}
