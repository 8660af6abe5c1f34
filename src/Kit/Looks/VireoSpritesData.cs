namespace Kit;

/// <summary>The pictures that the game packs for the kit.</summary>
public sealed class VireoSpritesData : Asset
{
    [Authored] internal List<VireoSprite> _sprites = [];

    public IReadOnlyList<VireoSprite> Sprites => _sprites;
}
