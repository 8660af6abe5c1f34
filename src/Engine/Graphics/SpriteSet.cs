namespace Engine;

/// <summary>Sprites that are loaded together and then found by their names in the set.</summary>
public sealed class SpriteSet : Asset
{
    [Authored] internal Dictionary<string, Sprite> _sprites = [];

    public IReadOnlyDictionary<string, Sprite> Sprites => _sprites;

    public Sprite? Find(string name) => _sprites.GetValueOrDefault(name).OrNull();
}
