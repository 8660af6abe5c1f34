namespace Game;

/// <summary>Shows a sprite by its address, once it is loaded.</summary>
public sealed class AddressableImage : Component
{
    [Authored] internal Image? _targetImage;

    public void LoadImage(string address) => UIUtility.LoadAddressableSprite(_targetImage, address);
}
