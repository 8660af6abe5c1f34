using System.Diagnostics.CodeAnalysis;

namespace Kit;

/// <summary>The pictures that players can have. The server knows them by their ids alone.</summary>
public interface IAvatarProvider
{
    bool TryGetSprite(string? avatarId, [NotNullWhen(true)] out Sprite? sprite);

    Sprite[] GetAllSprites();

    /// <summary>The first id of a picture that has several.</summary>
    bool TryGetAvatarId(Sprite? sprite, [NotNullWhen(true)] out string? avatarId);

    IReadOnlyList<string> GetOrderedAvatarIds();
}
