/*
 * Stores the bonus claims already taken, which PassBonusMilestoneModel subtracts from those
 * earned.
 */
using Newtonsoft.Json;

namespace Kit;

public sealed class PassBonusMilestoneSave : ISave
{
    [JsonProperty("claimCount")] public int ClaimCount { get; set; }
}
