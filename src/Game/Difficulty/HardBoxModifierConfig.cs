using Newtonsoft.Json;

namespace Game;

/// <summary>More hard boxes from a share of the screws on.</summary>
/// <param name="IsIncreaseBoxesFromExistingTriggers">Also gives one more to each rule that the level has already.</param>
public sealed record HardBoxModifierConfig(
    [property: JsonProperty("completionPercentage")] float CompletionPercentage,
    [property: JsonProperty("numberOfHardBoxes")] int NumberOfHardBoxes,
    [property: JsonProperty("isIncreaseBoxesFromExistingTriggers")] bool IsIncreaseBoxesFromExistingTriggers = false);
