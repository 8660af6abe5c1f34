namespace Kit;

/// <summary>A reward as a chest names it.</summary>
public sealed record ChestRewardModel(Sprite? Sprite, string Title);
