namespace Kit;

/// <summary>A picture under the name by which settings ask for it.</summary>
/// <param name="TextColor">Of the amount beside it; none for the usual one.</param>
public sealed record VireoSprite(string Key, Sprite Sprite, float Scale = 1f, Color? TextColor = null);
