namespace Kit;

/// <summary>A picture, and the name by which others know it.</summary>
public sealed record SpriteWithId(string Id, Sprite Sprite);
