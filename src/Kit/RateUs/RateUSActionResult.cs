namespace Kit;

/// <param name="PostRateText">Thanks the player whose stars stay in the game.</param>
public readonly record struct RateUSActionResult(RateUSActionType ActionType, string PostRateText = "");
