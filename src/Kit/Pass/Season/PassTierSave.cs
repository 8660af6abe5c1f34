/*
 * Holds whether a tier was bought; PassTierModel loads and saves it.
 */
using Newtonsoft.Json;

namespace Kit;

public sealed class PassTierSave : ISave
{
    [JsonProperty("purchased")] public bool Purchased { get; set; }
}
