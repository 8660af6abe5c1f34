namespace Game;

/// <summary>Shows the picture and the amount in several places, for motions that need copies of them.</summary>
public sealed class RewardViewMultiImage : RewardView
{
    [Authored] internal List<Text> _repeatedAmount = [];
    [Authored] internal List<Image> _repeatedImage = [];

    public override void Load(string text, string key, Sprite? icon)
    {
        base.Load(text, key, icon);
        foreach (var amount in _repeatedAmount)
            amount.Value = text;
        foreach (var image in _repeatedImage)
            (image.Sprite, image.Enabled) = (icon, icon != null);
    }
}
