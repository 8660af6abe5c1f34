using Newtonsoft.Json;

namespace Game;

/// <summary>How the player wants to be seen, on all of their devices.</summary>
/// <param name="Changed">In minutes since 1970; 0 when it was chosen before this was written down.</param>
public sealed record CloudProfile(
    [property: JsonProperty("name")] string Name, [property: JsonProperty("avatar")] int Avatar, [property: JsonProperty("frame")] int Frame,
    [property: JsonProperty("changed")] int Changed)
{
    /// <summary>It has a name, and a time after which the player can still choose another.</summary>
    [JsonIgnore]
    public bool IsWhole => Name is { Length: > 0 } && Changed < int.MaxValue;

    /// <summary>The one that was chosen last; null when the player has never chosen.</summary>
    public static CloudProfile? Later(CloudProfile? one, CloudProfile? other) =>
        one == null || other?.Changed > one.Changed ? other : one;
}
