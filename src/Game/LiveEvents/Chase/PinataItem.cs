namespace Game;

/// <summary>How a pinata looks: whole, and in pieces.</summary>
public sealed class PinataItem
{
    [Authored] internal Sprite? mainSprite;
    [Authored] internal List<Sprite> partSprites = [];

    /// <param name="part">From 1; below that the whole one.</param>
    public Sprite? Find(int part) => part < 1 ? mainSprite : partSprites.ElementAtOrDefault(part - 1);
}
