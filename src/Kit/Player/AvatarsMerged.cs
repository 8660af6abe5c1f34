/*
 * Flattens the given lists into one array when constructed, and answers lookups by scanning it
 * from the front, so the earlier list wins where an id or a picture occurs twice.
 */
using System.Diagnostics.CodeAnalysis;

namespace Kit;

/// <summary>Several lists of pictures as one. A missing list adds nothing.</summary>
public sealed class AvatarsMerged(params AvatarListProvider?[] lists) : IAvatarProvider
{
    readonly SpriteWithId[] _orderedIds = [.. lists.SelectMany(list => list?.Sprites ?? [])];

    /// <summary>
    /// A known id whose entry holds no picture gives false too, since the sprite alone decides.
    /// </summary>
    public bool TryGetSprite(string? avatarId, [NotNullWhen(true)] out Sprite? sprite) =>
        (sprite = _orderedIds.FirstOrDefault(avatar => avatar.Id == avatarId)?.Sprite) != null;

    public Sprite[] GetAllSprites() => [.. _orderedIds.Select(avatar => avatar.Sprite)];

    public bool TryGetAvatarId(Sprite? sprite, [NotNullWhen(true)] out string? avatarId) =>
        (avatarId = _orderedIds.FirstOrDefault(avatar => avatar.Sprite == sprite)?.Id) != null;

    public IReadOnlyList<string> GetOrderedAvatarIds() => [.. _orderedIds.Select(avatar => avatar.Id)];
}
