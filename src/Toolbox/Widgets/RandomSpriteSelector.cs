namespace Toolbox;

/// <summary>Shows another of its pictures each time it appears.</summary>
public sealed class RandomSpriteSelector : Component
{
    [Authored] internal Sprite[] _sprites = [];

    readonly Random _random;

    // Its own chance, so that a picture never changes what the rules draw.
    public RandomSpriteSelector() => _random = new(Id);

    protected override void OnEnabled()
    {
        if (_sprites.Length == 0)
            Journal.Warn("RandomSpriteSelector has no sprites assigned.", this);
        else if (Get<Image>() is { } image)
            image.Sprite = _sprites[_random.Next(_sprites.Length)];
    }
}
